/** A row of `RechargeGift`, as far as the chain goes. */
interface RenewalStep {
  GiftId: number;
  NeedRechargeMoney: number;
}

/** The gift that a payment has reached: the first that is not taken yet. Without one the player stays where he is. */
export function reachedGift(steps: readonly RenewalStep[], current: number, paid: number): number {
  const reached = steps
    .filter(({ GiftId, NeedRechargeMoney }) => GiftId >= current && NeedRechargeMoney <= paid)
    .map(({ GiftId }) => GiftId);
  return reached.length ? Math.min(...reached) : current;
}
