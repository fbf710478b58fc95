/*
 * Gives tiles for different sorts of gifts one skin and one way to show a reward. A subclass
 * either fills the parts itself or hands a reward to showReward, which finds picture and name by
 * the reward's type and formats the amount.
 */
import { ActivityRewardType } from '../../core/shared/ActivityRewardType.ts';
import { ListItemRenderer } from '../../core/ListItemRenderer.ts';
import { text } from '../../core/words.ts';
import type { Image } from '../../engine/kit/Image.ts';
import type { Label } from '../../engine/kit/Label.ts';
import { lumo } from '../../lumo.ts';

/** Beside the kinds of rewards that all features know. */
export const SOCIAL_POINTS = 4;
const SOCIAL_POINTS_NAME = 725194;

/** Something good on a tile: its picture, its name, and how much of it. */
export abstract class GiftTile<Gift> extends ListItemRenderer<Gift> {
  declare img_event: Image;
  declare lbl_name: Label;
  declare lbl_num: Label;
  declare img_hasGet: Image;

  constructor() {
    super();
    this.skinName = lumo.Utils.getAppSkin('FamousBanquet', 'FBMainEventItemSkin');
  }

  /**
   * Hides the taken mark too, so a subclass that wants the mark must set it after this call.
   */
  protected showReward({ type, id = 0, num }: { type: number; id?: number; num: number }): void {
    const isPoints = type === SOCIAL_POINTS;
    this.img_event.source = isPoints ? 'FB_SocialPoint_png' : pictureOf(type, id);
    this.lbl_name.text = isPoints ? text(SOCIAL_POINTS_NAME) : lumo.IconHelper.ActivityRewardName(type, id);
    this.lbl_num.text = lumo.Utils.ConvertNumberCommon(num);
    this.img_hasGet.visible = false;
  }
}

function pictureOf(type: number, id: number): string {
  if (type === ActivityRewardType.Item) return lumo.IconHelper.getItemIcon(id);
  // Whatever is neither an item nor a coin gets a car's picture, so a new type needs its own case
  // here.
  return type === ActivityRewardType.Coin ? lumo.Utils.getCoinIconSrc(id) : lumo.IconHelper.getCarIcon(id);
}
