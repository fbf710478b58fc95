import { ListItemRenderer } from '../../core/ListItemRenderer.ts';
import { text } from '../../core/words.ts';
import type { Label } from '../../engine/kit/Label.ts';
import { lumo } from '../../lumo.ts';

const QUESTIONS = 90057000;

export interface FortuneAnswer {
  fortune_type: number;
  /** 1 or 2. */
  id: number;
}

export class FamousBanquetFortuneItem extends ListItemRenderer<FortuneAnswer> {
  declare lbl_answer: Label;

  constructor() {
    super();
    this.skinName = lumo.Utils.getAppSkin('FamousBanquet', 'FamousBanquetFortuneItem');
  }

  protected override dataChanged(): void {
    if (this.data) this.lbl_answer.text = text(QUESTIONS + 10 * this.data.fortune_type + this.data.id + 1);
  }
}
