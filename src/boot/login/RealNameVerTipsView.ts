import { text } from '../../core/words.ts';
import type { Image } from '../../engine/kit/Image.ts';
import type { Label } from '../../engine/kit/Label.ts';
import { lumo } from '../../lumo.ts';
import { BasePanel } from '../../ui/panel/BasePanel.ts';
import type { CCButton } from '../../ui/controls/CCButton.ts';
import type { ComButton } from '../../ui/controls/ComButton.ts';

/** Players without a confirmed name may go on at this hour. */
const OPENING_HOUR = 8;
const DAY = 86400;

/** Asks a player of the app to confirm his name, and counts down to the hour at which he may play without. */
export class RealNameVerTipsView extends BasePanel {
  declare lblTitle: Label;
  declare imgAsker: Image;
  declare lblContent: Label;
  declare lblContent1: Label;
  declare btnOk: ComButton;
  declare btnNo: ComButton;
  declare btnClose: CCButton;

  private endTime = 0;

  constructor() {
    super();
    this.initApp('common/UIDialogSkin');
  }

  override onCreate(): void {
    super.onCreate();
    const { NativeHelper, UpManager, Utils } = lumo;
    UpManager.IsClickBackClose = false;
    this.lblTitle.text = text(130);
    this.btnClose.visible = false;
    this.imgAsker.source = 'FNoticeScene_Break_png';
    this.btnNo.visible = false;
    this.lblContent1.inLayout = false;
    this.btnOk.horizontalCenter = 0;
    this.btnOk.changeCurrentState('Yellow');
    this.btnOk.text = text(133);
    this.tap(this.btnOk, () => NativeHelper.onRealNameVerification(0));
    const isToday = Utils.getTimeHour(Utils.getServerTime()) < OPENING_HOUR;
    this.endTime = Utils.getCurDayTime(OPENING_HOUR, 0, 0) + (isToday ? 0 : DAY);
    this.every(1000, this.onTimer);
    this.onTimer();
    // The shell has confirmed the name.
    this.hear(lumo.OnlineMessageCommand.NameVerSucess, () => UpManager.dismiss(this));
  }

  /** However many the server has asked for, the confirmed name answers them all. */
  override leavesToAnother(): boolean {
    return false;
  }

  private onTimer(): void {
    const { Utils } = lumo;
    const left = Utils.formatTime(Math.max(0, this.endTime - Utils.getServerTime()));
    Utils.setRichLabel(this.lblContent, text(132, left));
  }
}
