// The sums of the charity and its lottery. The practice server reckons by the same lines.

export enum LotteryKind {
  Little = 1,
  Big = 2,
  Super = 3,
}

export const lotteryKinds = [LotteryKind.Little, LotteryKind.Big, LotteryKind.Super];

export enum VoteKind {
  Election = 18,
  Impeachment = 19,
}

export const votePictures: Record<number, string | undefined> = {
  [VoteKind.Election]: 'Vote_png',
  [VoteKind.Impeachment]: 'Impeach_png',
};

const DAY = 86400;

export const perMille = (amount: number, share: number): number => Math.floor((amount * share) / 1000);

/** What can be given out of so much cash. Whoever is too poor to choose has a minimum of 0, and gives the maximum. */
export function donationBounds(cash: number, least: number, share: number): [minimum: number, maximum: number] {
  if (least >= cash) return [0, Math.max(0, Math.floor(cash))];
  const most = perMille(cash, share);
  return least > most ? [0, least] : [least, most];
}

/** Seconds until the day is settled, which is so many seconds after the local midnight. */
export function untilSettlement(now: Date, settlement: number): number {
  const passed = now.getHours() * 3600 + now.getMinutes() * 60 + now.getSeconds();
  return settlement - passed + (passed > settlement ? DAY : 0);
}

type Shares = Record<`${'First' | 'Second' | 'Third'}${'Pool' | 'ExtraGold'}`, number>;

/** The first, second and third prize out of a pool. */
export const prizesOf = (gold: number, shares: Shares): number[] =>
  (['First', 'Second', 'Third'] as const).map(
    (prize) => perMille(gold, shares[`${prize}Pool`]) + shares[`${prize}ExtraGold`],
  );
