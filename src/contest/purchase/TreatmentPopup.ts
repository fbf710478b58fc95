/*
 * Holds what the popups for different treatment have in common. On creation it fills three lines
 * about the effects and ties the button to switchOn, which the subclass supplies. Naming the
 * subject, reporting an obstacle and finishing are left for the subclass to call; of these only
 * finish closes the popup.
 */
import { NumberUtil } from '../../core/NumberUtil.ts';
import { markup, rich, text } from '../../core/words.ts';
import type { Image } from '../../engine/kit/Image.ts';
import type { Label } from '../../engine/kit/Label.ts';
import { lumo } from '../../lumo.ts';
import type { ComButton } from '../../ui/controls/ComButton.ts';
import { BasePanel } from '../../ui/panel/BasePanel.ts';
import type { Rich } from '../../ui/pieces/Rich.ts';
import { inRed, percentOf } from './wording.ts';

const TEXT = {
  done: 350154,
  alreadyOn: 350155,
  noClan: 350156,
  ours: 350209,
  theirs: 350210,
  span: 350211,
  of: 350212,
};

const change = (key: string): string => NumberUtil.ConvertNumberPrecent(percentOf(key));

/** Says what different treatment does, and asks the president for his word. */
export abstract class TreatmentPopup extends BasePanel {
  declare imgSubject: Image;
  declare lblSubject: Label;
  declare lblOurs: Rich;
  declare lblTheirs: Rich;
  declare lblSpan: Rich;
  declare btnOpen: ComButton;

  protected abstract switchOn(): void;

  override onCreate(): void {
    super.onCreate();
    this.lblOurs.text = rich(TEXT.ours, markup`<color=#218D00>${change('Difference_Power_Price_Decrease')}</color>`);
    this.lblTheirs.text = rich(TEXT.theirs, inRed(change('Difference_Power_Price_Increase')));
    // The span is written out here, while the two percentages above come from settings, so a
    // different duration has to be entered here by hand.
    this.lblSpan.text = rich(TEXT.span, inRed(' 2h '));
    // The subclass's own switchOn is what gets tied to the button.
    this.tap(this.btnOpen, this.switchOn);
  }

  protected showSubject(picture: string, name: string): void {
    this.imgSubject.source = picture;
    this.lblSubject.text = text(TEXT.of, name);
  }

  protected sayAlreadyOn(): void {
    lumo.MessageTip.AddMessageInfo2Tag(TEXT.alreadyOn);
  }

  protected sayNoClan(): void {
    lumo.MessageTip.AddMessageError2Tag(TEXT.noClan);
  }

  protected finish(): void {
    lumo.MessageTip.AddMessageInfo2Tag(TEXT.done);
    lumo.UpManager.dismiss(this);
  }
}
