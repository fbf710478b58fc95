/*
 * Asks the player a question with two buttons and hands the choice to the callback that came with
 * it. Both buttons go through answer(), which gives up the callback before calling it.
 */
import { text } from '../core/words.ts';
import type { Label } from '../engine/kit/Label.ts';
import { lumo } from '../lumo.ts';
import type { ComButton } from '../ui/controls/ComButton.ts';
import { BasePanel } from '../ui/panel/BasePanel.ts';

const TEXT = { agree: 741123, refuse: 741124, challenge: 741291, fightAgain: 732652 };

export interface OfficialQuestion {
  /** The key of a text. */
  title: number;
  /** HTML text. */
  msg: string;
  /** Told once which button it was; closing the dialog tells nothing. */
  callback?: ((agrees: boolean) => void) | null;
}

export class OfficialDialog extends BasePanel<OfficialQuestion> {
  declare ContentLabel: Label;
  declare AgreeBtn: ComButton;
  declare RefuseBtn: ComButton;

  private callback: OfficialQuestion['callback'];

  constructor(question: OfficialQuestion) {
    super(question);
    this.callback = question.callback;
    this.initApp('Official/OfficialDelateDialogSkin');
  }

  override onCreate(): void {
    super.onCreate();
    const { title, msg } = this.viewData;
    this.AgreeBtn.text = text(TEXT.agree);
    // The title also picks the wording: a challenge has its own text on the refusing button.
    this.RefuseBtn.text = text(title === TEXT.challenge ? TEXT.fightAgain : TEXT.refuse);
    lumo.Utils.setRichLabel(this.ContentLabel, msg);
    this.tap(this.AgreeBtn, () => {
      // history() is given no window, so it runs before the callback can open another. The
      // refusing button names this dialog to dismiss, and may answer first.
      lumo.UpManager.history();
      this.answer(true);
    });
    this.tap(this.RefuseBtn, () => {
      this.answer(false);
      lumo.UpManager.dismiss(this);
    });
  }

  private answer(agrees: boolean): void {
    const { callback } = this;
    // Cleared before the call, so a second tap finds null and tells nothing.
    this.callback = null;
    callback?.(agrees);
  }
}
