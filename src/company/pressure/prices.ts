// What public pressure costs. The practice server charges by the same functions.
type Rate = Readonly<Record<'Value1' | 'Value2', number>>;

const DAY = 86400;

/** In thousandths: with so much controversy a building is pulled down. */
export const FULL_CONTROVERSY = 1000;

interface CampaignTerms {
  /** Seconds for which the owner must have been away. */
  absence: number;
  /** Thousandths that each further day takes off the price. */
  dailyFall: number;
  leastGold: number;
  rate: Rate;
}

export const campaignTerms = (setting: (key: string) => number, rate: Rate): CampaignTerms => ({
  absence: setting('Public_Oppugn_Offline_Time'),
  dailyFall: setting('Public_Oppugn_Price_Des_Rate'),
  leastGold: setting('Public_Oppugn_Min_Gold'),
  rate,
});

export const wholeDays = (seconds: number): number => Math.max(0, Math.floor(seconds / DAY));

export function campaignGold(
  buildCash: number,
  away: number,
  { absence, dailyFall, leastGold, rate }: CampaignTerms,
): number {
  const fallen = ((buildCash * rate.Value2) / rate.Value1) * ((1000 - dailyFall) / 1000) ** wholeDays(away - absence);
  // Binary dust on a whole price must not be rounded up to a further coin.
  return Math.ceil(Math.max(Number(fallen.toFixed(6)), leastGold));
}

/** By the second, not by each step that has begun. */
export const campaignClearingGold = (seconds: number, { Value1, Value2 }: Rate): number =>
  Math.ceil((seconds * Value2) / Value1);
