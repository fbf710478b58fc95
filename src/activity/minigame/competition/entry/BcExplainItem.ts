/*
 * Draws one explained figure: its name and amount in two colours, a description and a picture.
 * Apart from the amount, these follow from the index alone, so a new figure needs its two texts
 * and its picture under the next index.
 */
import { ListItemRenderer } from '../../../../core/ListItemRenderer.ts';
import { text } from '../../../../core/words.ts';
import type { Image } from '../../../../engine/kit/Image.ts';
import type { Label } from '../../../../engine/kit/Label.ts';
import { lumo } from '../../../../lumo.ts';
import type { Rich } from '../../../../ui/pieces/Rich.ts';

export interface Explained {
  /** From 1. */
  index: number;
  value: number;
}

/** Plus ten times the index. */
const TEXT = { name: 370401, description: 370402 };

export class BcExplainItem extends ListItemRenderer<Explained> {
  declare label_type: Rich;
  declare label_des: Label;
  declare img_icon: Image;

  constructor() {
    super();
    this.skinName = lumo.Utils.getAppSkin('activity/BusinessCompetition', 'BcExplainItemSkin');
  }

  protected override dataChanged(): void {
    if (!this.data) return;
    const { index, value } = this.data;
    const amount = lumo.Utils.ConvertNumberCommon(value);
    // Index 2 gives 370401 + 20 = 370421 for the name and 370422 for the description below.
    const name = text(TEXT.name + 10 * index);
    this.label_type.text = `<color=#8A7452>${name}</color><color=#C36C6C>${amount}</color>`;
    this.label_des.text = text(TEXT.description + 10 * index);
    this.img_icon.source = `FActivity_BcDesc${index}_png`;
  }
}
