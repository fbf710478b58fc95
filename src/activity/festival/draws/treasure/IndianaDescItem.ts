/*
 * Shows one rule as a picture with its text, which is looked up by key each time the row gets new
 * data.
 */
import { ListItemRenderer } from '../../../../core/ListItemRenderer.ts';
import { text } from '../../../../core/words.ts';
import type { Image } from '../../../../engine/kit/Image.ts';
import type { Label } from '../../../../engine/kit/Label.ts';
import { lumo } from '../../../../lumo.ts';

export interface TreasureRule {
  lid: string;
  picture: string;
}

export class IndianaDescItem extends ListItemRenderer<TreasureRule> {
  declare img_rule: Image;
  declare label_tip: Label;

  constructor() {
    super();
    this.skinName = lumo.Utils.getAppSkin('activity/TimelimitIndiana', 'IndianaDescItem');
  }

  protected override dataChanged(): void {
    // A row may be without data, and then keeps what it showed.
    if (!this.data) return;
    this.img_rule.source = this.data.picture;
    this.label_tip.text = text(this.data.lid);
  }
}
