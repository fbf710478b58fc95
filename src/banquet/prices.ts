import type { MoneyEvent } from '../core/MoneyEvent.ts';
import { MoneyTypeConfig } from '../core/MoneyTypeConfig.ts';
import type { Row } from '../core/tables/Config.ts';
import { text } from '../core/words.ts';
import type { Image } from '../engine/kit/Image.ts';
import type { Label } from '../engine/kit/Label.ts';
import { lumo } from '../lumo.ts';

const KINDS = [
  ['gold', MoneyTypeConfig.MTC_GOLD],
  ['silver', MoneyTypeConfig.MTC_SILVER],
  ['cash', MoneyTypeConfig.MTC_CASH],
] as const;

/** For a price in gold that a dialog of its own names: no second question follows. */
export function payAsTold(gold: number, reason: MoneyEvent, pay: () => unknown): void {
  lumo.MoneyManager.MoneyCheck(MoneyTypeConfig.MTC_GOLD, gold, reason, pay, '', true);
}

type Amounts = { readonly [Kind in (typeof KINDS)[number][0]]?: number };

/** A price is paid in the first kind of money that it names; null when it is free. */
export function priceOf(amounts: Amounts): { money: number; amount: number } | null {
  for (const [kind, money] of KINDS) {
    const amount = Number(amounts[kind] ?? 0);
    if (amount > 0) return { money, amount };
  }
  return null;
}

export function showPrice(amounts: Amounts, picture: Image, figure: Label): void {
  const price = priceOf(amounts);
  picture.visible = price !== null;
  if (price) picture.source = lumo.Utils.getCoinIconSrc(price.money);
  figure.text = price ? lumo.Utils.ConvertNumberCommon(price.amount) : text('banquet.free');
}

/** Each reward of a table's cell by name and number; empty where there is none. */
export function rewardWords(cell: Row<'PartyMysticalReward'>['Reward']): string {
  return lumo.ActivityData.ParseConfigReward(cell)
    .map(({ type, id = 0, num }) => `${lumo.IconHelper.ActivityRewardName(type, id)} x${num}`)
    .join('');
}
