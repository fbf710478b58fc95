/*
 * Works out what a cup asks, whether the player meets it and what it pays, for the view to show
 * and claim. offerOf takes the value from SquareModule and the thresholds from the configuration,
 * and leaves the progressive cup to progressOffer, which weighs the award by the trend in the
 * ranking. Cooldowns play no part here.
 */
import { figure, markup, rich, text } from '../../core/words.ts';
import { lumo } from '../../lumo.ts';
import { ConfigEntrepreneurSquare as Cups } from './ConfigEntrepreneurSquare.ts';
import { CompanyRankTrend, progressShare, SquareCupType, SuqareCupRewardCashType } from './cups.ts';
import { SquareModule } from './SquareModule.ts';

const TEXT = { name: 721020, population: 721061, rank: 721062, progress: 721065, clan: 721066, unranked: 340206 };
const YESTERDAY = { unranked: 721093, better: 721094, worse: 721095, same: 721096 };
const ARROWS: Record<number, string | undefined> = {
  [CompanyRankTrend.CRT_UP]: 'ArrowUp2',
  [CompanyRankTrend.CRT_Down]: 'ArrowDown2',
};

/** What a cup asks of the player as he stands, and what it would pay him. */
interface CupOffer {
  /** Mark-up. */
  condition: string;
  isMet: boolean;
  amount: number;
  kind: SuqareCupRewardCashType;
}

export const cupName = (type: SquareCupType): string => text(TEXT.name + type);

function award(type: SquareCupType, need?: number): Pick<CupOffer, 'amount' | 'kind'> {
  // The threshold reached is also the key of the award's row; without a row the offer is 0 in
  // cash.
  const row = Cups.GetConfigByKey(type, need);
  return { amount: Number(row?.GiftValue ?? 0), kind: row?.GiftType ?? SuqareCupRewardCashType.SCRCT_CASH };
}

export function offerOf(type: SquareCupType): CupOffer {
  if (type === SquareCupType.ProgressiveReward) return progressOffer();
  const value = SquareModule.valueFor(type);
  const [need, next] = Cups.GetNeedCondition(type, value);
  if (type === SquareCupType.ConstructionReward || type === SquareCupType.SolidarityReward) {
    const wording = type === SquareCupType.SolidarityReward ? TEXT.clan : TEXT.population;
    // Below the first threshold there is no need yet, so the next one is shown. With value 9 and
    // steps [undefined, 10] the text names 9 and 10, and the comparison with Infinity leaves the
    // condition unmet.
    const condition = rich(wording, figure(value), figure(need ?? next));
    return { ...award(type, need), condition, isMet: value >= (need ?? Infinity) };
  }
  // In a ranking the smaller number is better and 0 means no place: with a need of 500, place 320
  // meets it, while 501 and 0 do not.
  return {
    ...award(type, need),
    condition: rich(TEXT.rank, figure(need), value ? figure(value) : text(TEXT.unranked)),
    isMet: value > 0 && value <= (need ?? 0),
  };
}

function progressOffer(): CupOffer {
  const { CompanyLevel, CompanyLevelRank: rank } = lumo.RoleData;
  const [type, trend, limit] = [
    SquareCupType.ProgressiveReward,
    SquareModule.rise_flag,
    Cups.setting('Progress_Ranking'),
  ];
  const { amount, kind } = award(type, Cups.GetNeedCondition(type, CompanyLevel)[0]);
  // The share is per mille: an award of 2500 at 500 becomes 1250, rounded down. A share of 0
  // leaves the condition unmet, yet the full 2500 is still shown as what could be won.
  const share = progressShare(trend, rank, limit, Cups.setting('First_Reward_Rate'));
  // A steady trend has no entry in ARROWS and falls back to the balance arrow.
  const arrow = (of: number) => markup(lumo.Utils.getRichArrow(ARROWS[of] ?? 'ArrowBalance'));
  const place = figure(rank);
  return {
    condition: rich(TEXT.progress, figure(limit), place, arrow(trend), place, arrow(CompanyRankTrend.CRT_UP)),
    isMet: share > 0,
    amount: share ? Math.floor((amount * share) / 1000) : amount,
    kind,
  };
}

/** Today's place against yesterday's, in a sentence. */
export function sinceYesterday(): string {
  const { rank, yesterday_rank } = SquareModule;
  // This comes first because a missing place yesterday leaves nothing to compare.
  if (!yesterday_rank) return text(YESTERDAY.unranked);
  if (rank === yesterday_rank) return text(YESTERDAY.same, yesterday_rank);
  // A smaller number is the better place: 40 after 55 reads as better.
  return text(rank < yesterday_rank ? YESTERDAY.better : YESTERDAY.worse, yesterday_rank);
}
