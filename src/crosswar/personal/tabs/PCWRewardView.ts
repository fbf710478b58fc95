/*
 * Joins two config tables into one list of prizes for PCWRewardItem and answers taps on their
 * icons. The placings keep their own Type, and the race prizes are numbered on after them, which
 * is how the row tells them apart. A tap on the war's coin leads to the shop tab, a tap on another
 * reward explains it.
 */
import type { ActivityReItem } from '../../../activity/awards/ActivityReItem.ts';
import { ActivityRewardType } from '../../../core/shared/ActivityRewardType.ts';
import { text } from '../../../core/words.ts';
import type { DisplayObject } from '../../../engine/display/DisplayObject.ts';
import { TouchEvent } from '../../../engine/events.ts';
import { Collection } from '../../../engine/kit/Collection.ts';
import type { Label } from '../../../engine/kit/Label.ts';
import type { List } from '../../../engine/kit/List.ts';
import { lumo } from '../../../lumo.ts';
import { BasePanel } from '../../../ui/panel/BasePanel.ts';
import { PointRule } from '../stages.ts';
import { SHOP_TAB, WAR_COIN } from '../terms.ts';
import { PCWRewardItem, PLACINGS, type WarPrize } from './PCWRewardItem.ts';

/** What the last eight win, and what enough points earn in each race. */
export class PCWRewardView extends BasePanel {
  declare lbl_hint: Label;
  declare list_reward: List;

  constructor(viewData?: unknown) {
    super(viewData);
    this.initApp('CrossWar/CrossWarRewardSkin');
  }

  override onCreate(): void {
    super.onCreate();
    const { SingleCompetitionRankReward, SingleCompetitionPointReward } = lumo.Config;
    // The table mixes exchange rules with prizes, and only the prizes are kept. Its Type, a
    // PointRule, is then replaced by the row's numbering: Stage 1 becomes 4 + 1 = 5 and Stage 2
    // becomes 6.
    const forPoints = Object.values(SingleCompetitionPointReward)
      .filter(({ Type }) => Type === PointRule.Prize)
      .map(({ Stage, NeedPoint, Reward }) => ({ Type: PLACINGS + Stage, NeedPoint, Reward }));
    this.lbl_hint.text = text('soloWar.rewardsHint');
    this.list_reward.rowClass = PCWRewardItem;
    this.list_reward.dataSource = new Collection<WarPrize>([
      ...Object.values(SingleCompetitionRankReward),
      ...forPoints,
    ]);
    // One listener on the list serves all the icons, so explain has to find out which of them was
    // touched.
    this.listen(this.list_reward, TouchEvent.TAP, ({ target }) => this.explain(target));
  }

  /** The reward's icon that an object is, or lies in. */
  isActivityReItemChild(object: DisplayObject | null): ActivityReItem | null {
    return lumo.ActivityReItem.around(object);
  }

  private explain(touched: DisplayObject | null): void {
    const icon = this.isActivityReItemChild(touched);
    // itemId goes through Number, so that an id held as a string still equals WAR_COIN.
    const isWarCoin = icon?.itemType === ActivityRewardType.Coin && Number(icon.itemId) === WAR_COIN;
    // A touch beside the icons finds none, and then neither branch does anything.
    if (isWarCoin) lumo.UpManager.currentTagPanal?.selectTab(SHOP_TAB);
    else icon?.explain();
  }
}
