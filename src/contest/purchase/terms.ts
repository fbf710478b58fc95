// What client and practice server both reckon with.

/** The powers that an investor can hold in a centre. Each lowers his shops' buying price, and they add up. */
export enum PurchasePowerConfig {
  PPC_ABS = 1,
  PPC_FIRST = 2,
  PPC_STOCK = 3,
  PPC_TEN = 4,
}

/** The settings that say what each power takes off; by power, less one. */
export const powerDecreases = [
  'Absolute_Holder_Price_Decrease',
  'TopOne_Power_Price_Decrease',
  'Holder_Price_Decrease',
  'TopTen_Power_Price_Decrease',
] as const;

export const leadingInvestors = 10;

const { PPC_ABS, PPC_FIRST, PPC_STOCK, PPC_TEN } = PurchasePowerConfig;
const [DAY, AHEAD_OF_UTC] = [86400, 8 * 3600];
/** A clan cannot be restricted where one of its members holds more. */
const SAFE_SHARE = 0.3;

/** As a fraction; nothing of nothing is 0. */
export const shareOf = (cash: number, total: number): number => (total ? cash / total : 0);

export const shieldsClan = (cash: number, total: number): boolean => shareOf(cash, total) > SAFE_SHARE;

export function powersOf(share: number, rank: number, settingOf: (key: string) => number): PurchasePowerConfig[] {
  if (!share) return [];
  const held = {
    [PPC_ABS]: share > settingOf('Absolute_Holder_Ratio') / 1000,
    [PPC_FIRST]: rank === 1,
    [PPC_STOCK]: share > settingOf('Holder_Ratio') / 1000,
    [PPC_TEN]: rank >= 1 && rank <= leadingInvestors,
  };
  return [PPC_ABS, PPC_FIRST, PPC_STOCK, PPC_TEN].filter((power) => held[power]);
}

/** No different treatment outlasts the server's day, which ends at midnight UTC+8. */
export const restOfServerDay = (now: number): number => DAY - ((now + AHEAD_OF_UTC) % DAY);
