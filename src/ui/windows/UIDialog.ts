import type { Group } from '../../engine/display/Group.ts';
import type { Image } from '../../engine/kit/Image.ts';
import type { Label } from '../../engine/kit/Label.ts';
import { lumo } from '../../lumo.ts';
import type { CCButton } from '../controls/CCButton.ts';
import type { ComButton } from '../controls/ComButton.ts';
import { closeWindow } from '../panel/closeWindow.ts';
import { GPanel } from '../panel/GPanel.ts';
import { RichText } from '../text/RichText.ts';

type Answer = (ok: boolean) => unknown;

/** The game's one question: a title, one or two lines, and OK and Cancel. Fill it, then hand it to `UpManager.dialogShow`. */
export class UIDialog extends GPanel {
  declare lblTitle: Label;
  declare lblContent: Label;
  declare lblContent1: Label;
  declare lbl_group: Group;
  declare btnOk: ComButton;
  declare btnNo: ComButton;
  declare btnClose: CCButton;
  declare LeftLbl: Label;
  declare RightLbl: Label;
  declare CenterLbl: Label;
  declare imgContentBg: Image;
  /** Who asks, and about what. */
  declare imgAsker: Image;

  /** A question is for somebody who is still there; what leaves him no choice only tells him something. */
  override bringsNews = false;
  /** An empty text means the usual one. */
  titleStr = '';
  btnOkStr = '';
  btnNoStr = '';
  btnOkState = '';
  showClose = false;
  /** Told the answer, once the dialog has gone and the panel below stands again. The close button tells nothing. */
  funcCallBack: Answer | null = null;

  readonly m_pRichlabel_up: RichText;
  readonly m_pRichlabel_down: RichText;
  m_pLeftRich: RichText | null = null;
  m_pRightRich: RichText | null = null;
  m_pCenterRich: RichText | null = null;

  constructor() {
    super();
    this.initApp('common/UIDialogSkin');
    this.m_pRichlabel_up = new RichText(this.lblContent);
    this.m_pRichlabel_down = new RichText(this.lblContent1);
    this.m_pRichlabel_up.textAlign = this.m_pRichlabel_down.textAlign = true;
    this.lbl_group.removeChildren();
    this.lbl_group.addChild(this.m_pRichlabel_up);
    this.lbl_group.addChild(this.m_pRichlabel_down);
    this.setText('');
  }

  /** Both lines take mark-up: names of players go through `Utils.escapeRich` first. */
  setText(upper: string, lower = ''): void {
    const { m_pRichlabel_up: up, m_pRichlabel_down: down } = this;
    up.text = upper;
    down.text = lower;
    down.visible = down.inLayout = lower !== '';
  }

  hideCancel(): void {
    this.bringsNews = true;
    this.btnNo.visible = false;
    this.btnOk.horizontalCenter = 0;
  }

  setGoldButton(): void {
    this.btnOk.currentState = 'Yellow';
  }

  setLeftRich(text: string): void {
    this.m_pLeftRich ??= this.addFoot(this.LeftLbl);
    this.m_pLeftRich.text = text;
  }

  setRightRich(text: string): void {
    this.m_pRightRich ??= this.addFoot(this.RightLbl);
    this.m_pRightRich.text = text;
  }

  setCenterRich(text: string): void {
    this.m_pCenterRich ??= this.addFoot(this.CenterLbl);
    this.m_pCenterRich.text = text;
  }

  private addFoot(place: Label): RichText {
    this.currentState = 'footed';
    return this.addChild(new RichText(place));
  }

  showContentBg(show = true): void {
    this.imgContentBg.visible = show;
  }

  override onCreate(): void {
    super.onCreate();
    const text = (key: number, spare: string): string =>
      lumo.Language.getLanguage(key) || lumo.Language.getLanguage(spare);
    this.lblTitle.text = this.titleStr || text(720153, 'tip');
    this.btnClose.visible = this.showClose;
    this.btnOk.text = this.btnOkStr || text(720251, 'yes');
    if (!this.btnOkStr) this.btnOk.currentState = 'SBlue';
    this.btnNo.text = this.btnNoStr || text(720252, 'no');
    if (!this.btnNoStr) this.btnNo.currentState = 'SBlue';
    if (this.btnOkState) this.btnOk.currentState = this.btnOkState;

    const events = lumo.EventManager;
    events.addTouchTapListener(this.btnOk, this, () => this.answer(true));
    events.addTouchTapListener(this.btnNo, this, () => this.answer(false));
    events.addScaleListener(this.btnClose, 0.9, this, () => {
      lumo.Sound.play('BtnClick');
      this.close();
    });
    // It wants an answer: a tap beside it does not close it.
    lumo.UpManager.IsClickBackClose = false;
  }

  private answer(ok: boolean): void {
    this.close();
    this.funcCallBack?.(ok);
  }

  private close(): void {
    closeWindow(this, false);
  }
}
