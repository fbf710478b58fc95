// What the mall charges and what a recharge brings. The practice server counts the same way.
import type { GResLimitBuyShopInfo } from '../../../../data/schema/messages.d.ts';

/** Rows of the mall's table with this type are never on sale. */
const UNLISTED = 1;
/** The price factor of no card, in thousandths. */
export const FULL_PRICE = 1000;

interface Shelf {
  Type: number;
  SaleStartTime: number;
  SaleEndTime: number;
}

export const isTimed = (row: Shelf): boolean => row.SaleStartTime !== 0 && row.SaleEndTime !== 0;

export const isOnSale = (row: Shelf, now: number): boolean =>
  row.Type !== UNLISTED && (!isTimed(row) || (row.SaleStartTime <= now && now < row.SaleEndTime));

/** How many more the player may buy of a line of the limited shop. */
export const stockOf = (line: Pick<GResLimitBuyShopInfo, 'limit_buy_number' | 'buy_number'>): number =>
  line.limit_buy_number ? Math.max(0, line.limit_buy_number - line.buy_number) : Infinity;

export const cardFits = (card: { GoodsPriceMin: number; GoodsPriceMax: number }, price: number): boolean =>
  card.GoodsPriceMin <= price && price <= card.GoodsPriceMax;

/** Multiplied first: a fraction that is a hair too large would be rounded up to a coin more. */
export const discounted = (price: number, thousandths: number): number => Math.ceil((price * thousandths) / FULL_PRICE);

/** The thousandths that come on top of every recharge for one who has paid so much in all. */
export function loyaltyRate(tiers: readonly { Recharge: number; RechargeGiftPercent: number }[], paid: number): number {
  const reached = tiers.find(
    (tier, index) =>
      tier.RechargeGiftPercent && tier.Recharge <= paid && paid < (tiers[index + 1]?.Recharge ?? Infinity),
  );
  return reached?.RechargeGiftPercent ?? 0;
}

/** The gold that comes beside the goods' own. */
export function bonusGold(
  { Gold, Gift, FirstChargeTimes }: { Gold: number; Gift: number; FirstChargeTimes: number },
  isFirst: boolean,
  loyalty: number,
): number {
  return isFirst && FirstChargeTimes > 1 ? Gold * (FirstChargeTimes - 1) : Gift + Math.floor((Gold * loyalty) / 1000);
}
