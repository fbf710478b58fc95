// The bank's codes and formulas. The practice server reckons with the same.

export enum LoanType {
  Credit = 0,
  Pledge = 1,
}

/** Also the `status` of a credit loan. */
export enum RepayType {
  Whole = 0,
  Half = 1,
}

/** What the personal bank sells. These are not the numbers of the money types. */
export enum BankGoods {
  Silver = 1,
  Cash = 2,
}

/** Credit is lent in multiples of this. */
export const loanUnit = 10_000;
const LENT_SHARE = 0.5;

export function pledgeValue(
  type: { ShopCostPerSquare: number },
  level: { ShopCostCoefficient: number },
  size: { SizeWidth: number; SizeHeight: number },
): number {
  return (size.SizeWidth * size.SizeHeight * level.ShopCostCoefficient * type.ShopCostPerSquare * LENT_SHARE) / 1000;
}

/** From 23:55 to 00:04 the personal bank sells nothing. */
export function isClosingBooks(seconds: number): boolean {
  const time = new Date(seconds * 1000);
  return (time.getHours() === 23 && time.getMinutes() >= 55) || (time.getHours() === 0 && time.getMinutes() < 5);
}
