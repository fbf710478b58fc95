/*
 * Looks up the configured row of a hand type and lays out its prizes, for the table and the list
 * of hands alike.
 */
import { MoneyTypeConfig } from '../../../core/MoneyTypeConfig.ts';
import { ActivityRewardType } from '../../../core/shared/ActivityRewardType.ts';
import type { Group } from '../../../engine/display/Group.ts';
import { lumo } from '../../../lumo.ts';
import { entriesOfCell } from '../../awards/RankRewardRow.ts';

const { MTC_BINDING_GOLD, MTC_SILVER, MTC_CASH } = MoneyTypeConfig;
/**
 * The order in this list is the order on screen. Coins of a kind not named here are not shown.
 */
const MONEY: readonly number[] = [MTC_BINDING_GOLD, MTC_SILVER, MTC_CASH];

/**
 * Gives undefined for a type without a row, so callers read it with `?.`.
 */
export const rowOfHand = (type: number) =>
  Object.values(lumo.Config.ActivityRichPokerType).find(({ PokerType }) => PokerType === type);

/** What a hand wins: its items, then bound gold, silver and cash. */
export function showHandReward(group: Group, type: number): void {
  const entries = entriesOfCell(rowOfHand(type)?.Reward);
  lumo.ActivityReItem.fill(group, [
    ...entries.filter((one) => one.type === ActivityRewardType.Item),
    ...MONEY.flatMap((kind) => entries.filter((one) => one.type === ActivityRewardType.Coin && one.typeId === kind)),
  ]);
}
