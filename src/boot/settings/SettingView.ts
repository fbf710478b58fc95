/*
 * Shows switches for sound and notices, and buttons for language and account. Which groups appear
 * is settled once, in onCreate, from the platform and the system. A switch turns its button first
 * and then changes the setting, while onrefresh draws the buttons anew from the stored values. The
 * two switches that ask the server rely on this to fall back when it refuses.
 */
import { AppConfig } from '../../core/platform/AppConfig.ts';
import { notify } from '../../core/words.ts';
import type { Group } from '../../engine/display/Group.ts';
import type { Image } from '../../engine/kit/Image.ts';
import { lumo } from '../../lumo.ts';
import { BasePanel } from '../../ui/panel/BasePanel.ts';
import type { ComButton } from '../../ui/controls/ComButton.ts';
import type { Client } from '../Client.ts';

/** Elsewhere than in an app shell. */
const OTHER_SYSTEM = 3;

/** Sound, notices and language. */
export class SettingView extends BasePanel {
  declare scene: Image;
  declare cb_music_btn: ComButton;
  declare cb_sound_btn: ComButton;
  declare cb_friend_tip_btn: ComButton;
  declare cb_weixin_tip_btn: ComButton;
  declare cb_push_btn: ComButton;
  declare cb_select_language_btn: ComButton;
  declare cb_change_account_btn: ComButton;
  declare weixin_Group: Group;
  declare push_Group: Group;
  declare option_Group: Group;
  declare grpLanBtn: Group;

  constructor() {
    super();
    this.initApp('setting/SettingView');
  }

  override onCreate(): void {
    super.onCreate();
    const { SettingCommand, SettingData, Sound, SourceUtils } = lumo;
    const { weixin_Group: head, push_Group: push } = this;
    // Elsewhere the group keeps the visibility its skin gave it, so this only ever turns it on.
    // The checks for the shell and the scene must follow, as each reads or overrules the result of
    // the one before.
    if (SourceUtils.isOrvant()) head.visible = true;
    push.visible = SourceUtils.isOrvant();
    // In the shell the platform's picture is not to be had.
    if (lumo.BuyGoldData.OSType() !== OTHER_SYSTEM) head.visible = false;
    // Three rows of switches need its room.
    this.scene.visible = !(head.visible && push.visible);
    if (AppConfig.Reviewing) this.grpLanBtn.visible = false;
    this.cb_change_account_btn.visible = AppConfig.PLATFORM === 'temp';

    this.addSwitch(this.cb_music_btn, () => {
      // The flag is still the old one here, so this names the track just before the music goes on.
      if (!SettingData.MusicIsPlay) Sound.curMusic = 'Music1';
      SettingData.setMusicIsPlay(!SettingData.MusicIsPlay);
    });
    this.addSwitch(this.cb_sound_btn, () => SettingData.setEffectIsPlay(!SettingData.EffectIsPlay));
    this.addSwitch(this.cb_friend_tip_btn, () => SettingData.setFriendPushState(!SettingData.FriendPushState));
    // The server may refuse, and a second tap before its answer asks for nothing new.
    const asAnswered = { free: () => this.onrefresh() };
    this.addSwitch(this.cb_weixin_tip_btn, () => SettingData.setHeadSwitch().for(this, asAnswered));
    this.addSwitch(this.cb_push_btn, () => SettingData.setWeChatPush().for(this, asAnswered));
    const chooseLanguage = (): void => notify(SettingCommand.SETTING_LANGUAGE);
    this.tap(this.cb_select_language_btn, chooseLanguage);
    this.tap(this.cb_change_account_btn, this.changeAccount);
    // The buttons need their true state before the first tap, because addSwitch reads it from the
    // button.
    this.onrefresh();
  }

  /** The button turns at once. */
  private addSwitch(button: ComButton, change: () => void): void {
    this.tap(button, () => {
      // The new state is the opposite of what the button shows, not of what is stored: from SGreen
      // it goes to SRed and OFF.
      show(button, button.currentState !== 'SGreen');
      change();
    });
  }

  private changeAccount(): void {
    // In the native app the running client is reloaded; elsewhere the static method of Client
    // handles the change.
    if (lumo.NativeHelper.isNative()) (lumo.AppMediator.app().root as Client).reloadGame(true);
    else lumo.Client.switchAccount();
  }

  override onrefresh(): void {
    const { Config, Language, RoleData, SettingData } = lumo;
    show(this.cb_music_btn, SettingData.MusicIsPlay);
    show(this.cb_sound_btn, SettingData.EffectIsPlay);
    show(this.cb_friend_tip_btn, SettingData.FriendPushState);
    show(this.cb_weixin_tip_btn, Boolean(RoleData.isHead));
    show(this.cb_push_btn, Boolean(RoleData.WechatPush));
    // A language id without a configuration entry gives an empty caption.
    this.cb_select_language_btn.text = String(Config.LanguageType[SettingData.CurLanguageType]?.Text ?? '');
    this.cb_change_account_btn.text = Language.getLanguage('switchBtn');
  }
}

/**
 * State and caption change together here. The name SGreen is also what addSwitch takes to mean on.
 */
function show(button: ComButton, isOn: boolean): void {
  button.currentState = isOn ? 'SGreen' : 'SRed';
  button.text = isOn ? 'ON' : 'OFF';
}
