/*
 * Shows one way of joining a banquet: its picture and name, the social points and atmosphere it
 * adds, and its price. All of it is written in `dataChanged` from a single table row, and
 * `showPrice` fills the money icon and the figure together.
 */
import { ListItemRenderer } from '../../core/ListItemRenderer.ts';
import type { Row } from '../../core/tables/Config.ts';
import { text } from '../../core/words.ts';
import type { Image } from '../../engine/kit/Image.ts';
import type { Label } from '../../engine/kit/Label.ts';
import { lumo } from '../../lumo.ts';
import { showPrice } from '../prices.ts';

/**
 * `name` is a base: join type 3 reads text 725163. The other three are captions, of which two are
 * put before their figures in the same label.
 */
const TEXT = { name: 725160, price: 725170, social: 725171, atmosphere: 725172 };

export class FamousBanquetJoinItem extends ListItemRenderer<Row<'PartyJoin'>> {
  declare img_joinType: Image;
  declare lbl_name: Label;
  declare lbl_socialScore: Label;
  declare lbl_atmosphere: Label;
  declare lbl_cost_title: Label;
  declare img_money: Image;
  declare lbl_cost: Label;

  constructor() {
    super();
    this.skinName = lumo.Utils.getAppSkin('FamousBanquet', 'FamousBanquetJoinItemSkin');
  }

  protected override dataChanged(): void {
    if (!this.data) return;
    const { JoinType, SocialPointAdd, AtmosphereAdd, JoinCost } = this.data;
    this.lbl_cost_title.text = text(TEXT.price);
    this.img_joinType.source = `FB_JoinType_${JoinType}_png`;
    this.lbl_name.text = text(TEXT.name + JoinType);
    this.lbl_socialScore.text = text(TEXT.social) + SocialPointAdd;
    this.lbl_atmosphere.text = text(TEXT.atmosphere) + AtmosphereAdd;
    showPrice(JoinCost, this.img_money, this.lbl_cost);
  }
}
