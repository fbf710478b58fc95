/*
 * Shows the gift bags of one round in a row that scrolls sideways, with the gold spent so far. The
 * owner hands over the bags and the gold separately, so the gold can be renewed without building
 * the row again. A tap on a bag sends its title and rewards on to another panel.
 */
import type { Image } from '../../../../engine/kit/Image.ts';
import { List } from '../../../../engine/kit/List.ts';
import type { Scroller } from '../../../../engine/kit/Scroller.ts';
import type { AnySkin } from '../../../../engine/skin/skin.ts';
import { markup, notify, rich, text } from '../../../../core/words.ts';
import { lumo } from '../../../../lumo.ts';
import { sideArrows } from '../../../../ui/controls/sideArrows.ts';
import type { GResExtraRewardInfo } from '../../../../net/messages.ts';
import { CComponent } from '../../../../ui/panel/CComponent.ts';
import type { Rich } from '../../../../ui/pieces/Rich.ts';

const TEXT = { spent: 716812, names: 716930 };
const BAGS_IN_VIEW = 4;

export interface GiftBag extends GResExtraRewardInfo {
  /** From 1. */
  number: number;
}

/**
 * Texts are numbered from 1 above the base, so bag 1 has text 716931.
 */
export const bagName = (number: number): string => text(TEXT.names + number);

/** The gift bags of a round, each for so much gold spent in it. */
export class ExtraRewardList extends CComponent {
  declare list_extra_reward: List;
  declare scroller: Scroller;
  declare Img_Left: Image;
  declare Img_Right: Image;
  declare lbl_curInput: Rich;

  /**
   * Made in childrenCreated, so setExtraListData must not be called before that.
   */
  declare private showArrows: () => void;

  protected override usualSkin(): AnySkin {
    return lumo.ExtraRewardListSkin;
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    this.list_extra_reward.rowClass = lumo.IndianaExtraRewardItem;
    this.showArrows = sideArrows(this, {
      scroller: this.scroller,
      left: this.Img_Left,
      right: this.Img_Right,
      // Four bags fit, so arrows are wanted from the fifth on. Before the first setExtraListData
      // there may be no data, which counts as 0.
      scrolls: () => (this.list_extra_reward.dataSource?.length ?? 0) > BAGS_IN_VIEW,
    });
    this.listen(this.list_extra_reward, List.ITEM_TAP, ({ item }) => {
      const { number, rewards } = item as GiftBag;
      notify(lumo.ActivityCommand.ShowExtraRewardPanel, { title: bagName(number), rewards });
    });
  }

  setExtraListData(bags: readonly GResExtraRewardInfo[]): void {
    // The number comes from the place in the list, so the order of the bags decides their names.
    // The bags are copied, and the caller's stay as they are.
    this.list_extra_reward.dataSource = bags.map((bag, place): GiftBag => ({ ...bag, number: place + 1 }));
    this.later(this.showArrows);
  }

  setCurCost(gold: number): void {
    const { getRichGold, ConvertNumberCommon } = lumo.Utils;
    this.lbl_curInput.text = rich(TEXT.spent) + markup(getRichGold()) + ConvertNumberCommon(gold);
  }
}
