/*
 * Fills a shared dialog skin with two choices of account and a way to close it. onCreate sets the
 * texts and the picture, then ties both choices to bind, which differs between them only in the
 * word it hands to NativeHelper.
 */
import { text } from '../../core/words.ts';
import type { Group } from '../../engine/display/Group.ts';
import type { Image } from '../../engine/kit/Image.ts';
import type { Label } from '../../engine/kit/Label.ts';
import { lumo } from '../../lumo.ts';
import { BasePanel } from '../../ui/panel/BasePanel.ts';
import { closeWindow } from '../../ui/panel/closeWindow.ts';
import type { CCButton } from '../../ui/controls/CCButton.ts';
import type { ComButton } from '../../ui/controls/ComButton.ts';
import { RichText } from '../../ui/text/RichText.ts';

/** Offers a guest of the app to tie the account to one of QQ or WeChat. */
export class BindingAccount extends BasePanel {
  declare lblTitle: Label;
  declare lblContent: Label;
  declare lbl_group: Group;
  declare imgAsker: Image;
  declare btnOk: ComButton;
  declare btnNo: ComButton;
  declare btnClose: CCButton;

  constructor() {
    super();
    this.initApp('common/UIDialogSkin');
  }

  override onCreate(): void {
    super.onCreate();
    const { EventManager, Sound } = lumo;
    this.btnOk.text = text(710064);
    this.btnNo.text = text(710065);
    this.btnOk.currentState = this.btnNo.currentState = 'Blue';
    this.lblTitle.text = text(265);
    const content = new RichText(this.lblContent);
    content.textAlign = true;
    content.text = text(710061);
    // The rich text was given lblContent above, before the group is emptied here; afterwards the
    // rich text is the one child put back.
    this.lbl_group.removeChildren();
    this.imgAsker.source = 'FNoticeScene_Binding_png';
    this.lbl_group.addChild(content);
    this.tap(this.btnOk, () => this.bind('qq'));
    // In spite of its name this button declines nothing: it is the second choice, WeChat. Leaving
    // without a choice goes through btnClose.
    this.tap(this.btnNo, () => this.bind('wx'));
    EventManager.addScaleListener(this.btnClose, 0.9, this, () => {
      Sound.play('BtnClick');
      closeWindow(this, false);
    });
  }

  private bind(kind: 'qq' | 'wx'): void {
    // The call to history comes first, so the panels have been dealt with before the native side
    // takes over.
    lumo.UpManager.history();
    lumo.NativeHelper.bindAccount(kind);
  }
}
