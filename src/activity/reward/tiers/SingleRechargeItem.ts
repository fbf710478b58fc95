/*
 * Draws one recharge size and acts on its button. A tier with `money` brings its own price and
 * rewards; one without is looked up in the table by its `type`, and `moneyOf` and `rewardsOf` hide
 * that difference from the row and the page. Taking a reward goes through `SingleRechargeData`,
 * whose notification has the page redraw its rows.
 */
import { ListItemRenderer } from '../../../core/ListItemRenderer.ts';
import { ActivityRewardType } from '../../../core/shared/ActivityRewardType.ts';
import { notify, rich, text } from '../../../core/words.ts';
import type { Group } from '../../../engine/display/Group.ts';
import type { Image } from '../../../engine/kit/Image.ts';
import { lumo } from '../../../lumo.ts';
import type { ComButton } from '../../../ui/controls/ComButton.ts';
import type { Rich } from '../../../ui/pieces/Rich.ts';
import { prizesOf } from '../../awards/prizesOf.ts';
import { entriesOfCell } from '../../awards/RankRewardRow.ts';
import type { TypedRewardEntry } from '../../awards/rewardEntries.ts';
import { hasRoomForCars } from '../../awards/room.ts';
import { lightTray } from '../../hub/tray.ts';
import type { SingleTier } from './SingleRechargeData.ts';

const TEXT = { recharge: 732102, take: 732103, go: 732104, isOver: 732199 };
const { Car } = ActivityRewardType;
const COLOUR = 0x2f86d8;

/** The row of a tier that the server leaves to the table. */
const rowOf = ({ type }: SingleTier) => lumo.SingleRechargeData.tableTiers.find(({ Index }) => Number(Index) === type);

/**
 * From the table the price takes two steps: the tier's row names a `BuyGoldId`, and that entry
 * holds the `Money`. If either is missing, the result is 0.
 */
export const moneyOf = (tier: SingleTier): number =>
  tier.money || (lumo.Config.BuyGold[Number(rowOf(tier)?.BuyGoldId)]?.Money ?? 0);

/**
 * Must choose by `money` just as `moneyOf` does, or a row would pair one source's price with the
 * other's rewards.
 */
export const rewardsOf = (tier: SingleTier): TypedRewardEntry[] =>
  tier.money ? prizesOf(tier.rewards) : entriesOfCell(rowOf(tier)?.Reward);

/** One size of recharge. */
export class SingleRechargeItem extends ListItemRenderer<SingleTier> {
  declare tray: Image;
  declare label_condition: Rich;
  declare btn: ComButton;
  declare rewardGroup: Group;

  constructor() {
    super();
    this.skinName = lumo.Utils.getAppSkin('activity', 'SingleRechargeItemSkin');
  }

  /**
   * Needed only for the check of room before taking; table rewards are parsed and narrowed to
   * cars.
   */
  private get cars() {
    if (this.data?.money) return this.data.rewards?.cars;
    return lumo.ActivityData.ParseConfigReward(this.data && rowOf(this.data)?.Reward).filter(
      ({ type }) => type === Car,
    );
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    this.tap(this.btn, this.act);
  }

  protected override dataChanged(): void {
    if (!this.data) return;
    const { times } = this.data;
    // The count appears from two waiting rewards on: with `times` 3 it is added, with 1 the button
    // alone tells it.
    this.label_condition.text =
      rich(TEXT.recharge, lumo.Utils.ConvertNumberCommon(moneyOf(this.data))) +
      (times > 1 ? rich('tiers.times', times) : '');
    lightTray(this, times > 0 ? 'due' : 'short', COLOUR);
    this.btn.changeCurrentState(times > 0 ? 'SYellow' : 'SBlue');
    this.btn.text = text(times > 0 ? TEXT.take : TEXT.go);
    lumo.ActivityReItem.fill(this.rewardGroup, rewardsOf(this.data));
  }

  private act(): void {
    const { MallCommand, MessageTip, SingleRechargeData, UpManager, Utils } = lumo;
    if (!this.data) return;
    // The order matters: an activity that is over ends here even if rewards still wait. After
    // that, no waiting reward leads to the mall, and a waiting one is asked for only if its cars
    // have room.
    if (SingleRechargeData.end_time <= Utils.getServerTime()) {
      MessageTip.AddMessageInfo(text(TEXT.isOver));
      UpManager.close();
    } else if (this.data.times <= 0) notify(MallCommand.MALL_RECHARGE);
    else if (hasRoomForCars(this.cars)) {
      SingleRechargeData.getReward(this.data.type);
    }
  }
}
