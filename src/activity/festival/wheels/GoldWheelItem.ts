/*
 * Draws one prize slot of the gold wheel and switches its look. GoldWheelView fills it through
 * show, then sets state directly while the light runs.
 */
import { ActivityRewardType } from '../../../core/shared/ActivityRewardType.ts';
import type { Group } from '../../../engine/display/Group.ts';
import type { Image } from '../../../engine/kit/Image.ts';
import type { AnySkin } from '../../../engine/skin/skin.ts';
import { lumo } from '../../../lumo.ts';
import type { GoldWheelPrize } from '../../../net/messages.ts';
import { ActivityReItem } from '../../awards/ActivityReItem.ts';

export enum GoldWheelItemState {
  Normal = 0,
  Light = 1,
  /** Won, and out of the game. */
  Get = 2,
}

/** A slot of the gold wheel. */
export class GoldWheelItem extends ActivityReItem {
  declare img_BG: Image;
  declare img_light: Image;
  declare img_mask: Image;
  declare img_text: Group;

  /** The prize's number, by which the server names it. */
  index = 0;

  protected override usualSkin(): AnySkin {
    return lumo.GoldWheelItemSkin;
  }

  /**
   * Resets the state from the record, so a light left on by the last spin goes out here. A prize
   * counts as special when its times is above 0.
   */
  show({ index, item_id, item_num, times, is_reward }: GoldWheelPrize): void {
    this.setReward(ActivityRewardType.Item, item_id, lumo.Utils.ConvertNumberCommon2(item_num));
    this.index = index;
    this.special = times > 0;
    this.state = is_reward ? GoldWheelItemState.Get : GoldWheelItemState.Normal;
  }

  set special(isSpecial: boolean) {
    this.img_BG.source = isSpecial ? 'GoldWheel_ItemBG_1_png' : 'GoldWheel_ItemBG_0_png';
  }

  /**
   * Writes straight to the images and keeps no value to read back. Setting Normal or Light also
   * hides the mask of a won prize, so the running light must be given just the slots still to be
   * won.
   */
  set state(state: GoldWheelItemState) {
    this.img_light.visible = state === GoldWheelItemState.Light;
    this.img_mask.visible = this.img_text.visible = state === GoldWheelItemState.Get;
  }
}
