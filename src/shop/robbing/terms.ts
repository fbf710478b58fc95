// The terms of a duel over a shop. The practice server charges by the same functions.
type Rate = Readonly<Record<'Value1' | 'Value2', number>>;

export const TEAM_SEATS = 6;
export const SEAT_NUMBERS: readonly number[] = Array.from({ length: TEAM_SEATS }, (_, n) => n + 1);

/** The share of a shop's customers that each point of a won robbing takes. */
export const PERCENT_PER_POINT = 4;

/** Points may come with a sign; a tie is lost. */
export const isWon = (battle: Record<'atk_point' | 'def_point', number> | null): boolean =>
  !!battle && Math.abs(battle.atk_point) > Math.abs(battle.def_point);

/** Gold for each step of the cooldown that has begun. */
export const clearingGold = (seconds: number, { Value1, Value2 }: Rate): number => Math.ceil(seconds / Value1) * Value2;

/** So many thousandths of the shop's value, in gold. */
export function strikeGold(
  { ShopCostPerSquare }: { ShopCostPerSquare: number },
  { SizeWidth, SizeHeight }: { SizeWidth: number; SizeHeight: number },
  { ShopCostCoefficient }: { ShopCostCoefficient: number },
  share: number,
  { Value1, Value2 }: Rate,
): number {
  const thousandths = ShopCostPerSquare * SizeWidth * SizeHeight * ShopCostCoefficient;
  return Math.ceil((thousandths * share * Value2) / (1000 * 1000 * Value1));
}
