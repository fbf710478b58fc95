import { text } from '../../../core/words.ts';
import type { Image } from '../../../engine/kit/Image.ts';
import type { Label } from '../../../engine/kit/Label.ts';
import type { AnySkin } from '../../../engine/skin/skin.ts';
import { lumo } from '../../../lumo.ts';
import { CComponent } from '../../../ui/panel/CComponent.ts';
import type { Rich } from '../../../ui/pieces/Rich.ts';
import { letterOf } from './questions.ts';

const [PLAIN, RIGHT, WRONG] = [0x31587f, 0x209d0f, 0xce6c6c];

/** One of the four options of a question. */
export class KnowKeyItem extends CComponent {
  declare plate: Image;
  declare imgSelect: Image;
  declare imgLetter: Image;
  declare lblLetter: Label;
  declare lblKey: Rich;

  private words = '';

  protected override usualSkin(): AnySkin {
    return lumo.KnowKeyItemSkin;
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    this.reset();
  }

  initData(key: number, place: number): void {
    this.takeUsualSkin();
    this.words = text(key);
    this.plate.source = `FQuiz_Option${place}_png`;
    this.imgLetter.source = `FQuiz_Letter${place}_png`;
    this.lblLetter.text = `${letterOf(place)}.`;
    this.reset();
  }

  selectKey(isSelected: boolean): void {
    this.imgSelect.visible = isSelected;
  }

  /** Shows whether it is the right one. */
  publishKey(isRight: boolean): void {
    this.lblKey.textColor = this.lblLetter.textColor = isRight ? RIGHT : WRONG;
    this.lblKey.text = `${lumo.Utils.escapeRich(this.words)} [img]FKnow_right_${Number(isRight)}_png[/img] `;
  }

  reset(): void {
    this.selectKey(false);
    this.lblKey.textColor = this.lblLetter.textColor = PLAIN;
    this.lblKey.text = lumo.Utils.escapeRich(this.words);
  }
}
