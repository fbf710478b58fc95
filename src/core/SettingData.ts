import { lumo } from '../lumo.ts';
import { request } from '../net/request.ts';
import { Language } from './Language.ts';
import { isStoredOn, LocalData } from './LocalData.ts';

interface PushSetting {
  id: number;
  text: string;
  isOn: boolean;
}

/** The player's settings. Setters called without a value read what is stored. */
export class SettingData {
  static readonly IsEffectCrash = 'IsEffectCrash';
  /** Followed by the open id. */
  static readonly IsAgreeCb = 'IsAgreeCb_';

  static MusicIsPlay = true;
  static EffectIsPlay = true;
  /** 1 Chinese, 3 English. */
  static CurLanguageType = 1;
  static FriendPushState = true;
  /** Sound effects are off whatever the player chose: this device cannot bear them. */
  static IsCloseEffect = false;
  static PushList: PushSetting[] | null = null;

  static initSetting(): void {
    this.setMusicIsPlay(isStoredOn('MusicIsPlay'));
    this.setEffectIsPlay();
  }

  static setMusicIsPlay(isOn?: boolean): void {
    this.MusicIsPlay = isOn ?? isStoredOn('MusicIsPlay');
    if (isOn === undefined) return;
    LocalData.setData('MusicIsPlay', isOn);
    const sound = lumo.Sound;
    if (!isOn) sound.pause();
    else if (sound.curMusic && !(sound.isLoad(sound.curMusic) && sound.isPlay() !== undefined)) {
      // While music was off it was not even loaded.
      sound.loadSound(sound.curMusic, true);
    } else sound.resume();
  }

  static setEffectIsPlay(isOn?: boolean): void {
    this.EffectIsPlay = isOn ?? isStoredOn('EffectIsPlay');
    if (isOn === undefined) return;
    LocalData.setData('EffectIsPlay', isOn);
    if (isOn) lumo.Sound.fetch('BtnClick');
    else lumo.Sound.stopAllEffect();
  }

  /** Takes effect at the next login, when the texts are loaded again. */
  static setCurLanguageType(type?: number): void {
    this.CurLanguageType = type ?? Language.storedType();
    if (type !== undefined) LocalData.setData('LanguageType', type);
  }

  /** Shows the head picture of the player's platform account, or stops showing it. */
  static setHeadSwitch() {
    return request(lumo.ConfigProto.GReqUseHeadSwitch, { switch: lumo.RoleData.isHead ? 0 : 1 }, (answer) => {
      lumo.RoleData.isHead = answer.switch;
    });
  }

  static setWeChatPush() {
    return request(lumo.ConfigProto.GReqWechatPushSwitch, { switch: lumo.RoleData.WechatPush ? 0 : 1 }, (answer) => {
      lumo.RoleData.WechatPush = answer.switch;
    });
  }

  /** `quiet` takes over what the server already knows. */
  static setFriendPushState(isOn?: boolean, quiet = false): void {
    if (isOn !== undefined) this.FriendPushState = isOn;
    if (!quiet) lumo.SocialFriendsModule.SetFriendSetting(this.FriendPushState ? 1 : 2);
  }

  static getPushList(): PushSetting[] {
    this.PushList ??= Array.from({ length: 8 }, (_, id) => ({
      id,
      text: Language.getLanguageNum(321 + id),
      isOn: true,
    }));
    return this.PushList;
  }
}
