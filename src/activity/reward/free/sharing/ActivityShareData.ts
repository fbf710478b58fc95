import { freshAtLogout } from '../../../../core/atLogout.ts';
import { notify } from '../../../../core/words.ts';
import { lumo } from '../../../../lumo.ts';
import { ConfigProto } from '../../../../net/ConfigProto.ts';
import type { GResActivity, GResRewards, GResShareCheckReward } from '../../../../net/messages.ts';
import { request } from '../../../../net/request.ts';
import { noted } from '../../../data/noted.ts';

const BUTTON = 'ShareBtn';
const TEXT = { title: 722800, isOver: 722809 };
/** Only this publisher's app can share, from this version on. */
const [PUBLISHER, FIRST_VERSION] = ['orvantios', 20170510];

/** A reward for sharing the game from the app. */
export class ActivityShareData {
  static openData: GResActivity | null = null;
  static rewardData: GResRewards | null = null;
  static is_shared = false;
  static title = '';
  static des = '';
  static icon = '';
  static url = '';

  static readonly clear = freshAtLogout(this);

  static showMenuBtn(record: GResActivity): void {
    this.openData = record;
    if (!this.isShare() || !this.isOpen()) return;
    const button = {
      name: BUTTON,
      icon: lumo.AppConfig.OPEN_DATA ? 'FActivity_WanBaShare_png' : 'FActivity_Invite_png',
      lan: TEXT.title,
      visible: () => this.isOpen(),
      point: () => !this.is_shared,
      effct: () => false,
      command: () => this.open(),
    };
    lumo.MenuBtnData.AddBtn(button, true);
  }

  private static open(): void {
    if (this.isOpen()) return notify(lumo.ActivityCommand.ActivitySharePanel);
    lumo.MessageTip.AddMessageError2Tag(TEXT.isOver);
    lumo.MenuBtnData.RemoveBtn(BUTTON);
  }

  static isShare(): boolean {
    const { AppConfig, SourceUtils } = lumo;
    return SourceUtils.isIOS() && parseFloat(AppConfig.VERSION) >= FIRST_VERSION && AppConfig.PLATFORM === PUBLISHER;
  }

  static isOpen(): boolean {
    return this.openData !== null && this.openData.end_date > lumo.Utils.getServerTime();
  }

  static getRewardData({ rewards, is_shared, title, desc, icon, link }: GResShareCheckReward): void {
    Object.assign(this, { rewardData: rewards, is_shared, title, des: desc, icon, url: link });
    notify(lumo.ActivityCommand.ActivityShareRefresh);
    lumo.MenuBtnData.RefreshBtn(BUTTON);
  }

  static share(): void {
    lumo.NativeHelper.shareGame(this.title, this.des, this.icon, this.url);
  }

  /** The app tells that the game was shared. */
  static shareSucceed(): void {
    const answered = ({ is_shared }: { is_shared: boolean }): void => {
      if (!is_shared) return;
      this.is_shared = true;
      notify(lumo.ActivityCommand.ActivityShareRefresh);
      lumo.MenuBtnData.RefreshBtn(BUTTON);
    };
    request(ConfigProto.GReqShareGetReward, {}, noted(lumo.ActivityTyps.ShareReward, answered));
  }
}
