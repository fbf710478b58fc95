/*
 * Runs the cups of the entrepreneur square, which are earned by company rank, population, company
 * level or clan income and pay cash or silver. A claim passes the cooldown check, then earnedStep,
 * then the matching table row and its payout; only after that does the cooldown start and the
 * claim count. This state is kept per player, and the main info request shows it beside figures
 * from the same helpers that decide a claim.
 */
import {
  CommonSquareCupType,
  cooldownFields,
  progressShare,
  solidarityTarget,
  SquareCupType,
  stepsAround,
  SuqareCupRewardCashType,
} from '../../src/social/square/cups.ts';
import { membership } from '../clan/membership.ts';
import { company, companyRank } from '../company.ts';
import { corner, give, incomeOf, MoneyEvent, on, type Player, refuse, settingIn, table, when } from '../kit/index.ts';
import { counts } from '../task/measures.ts';

const REFUSED = { unmet: 721097, cooling: 721098 };

type ByCup = Record<number, number | undefined>;

const square = corner('square', () => ({
  coolsUntil: {} as ByCup,
  claims: {} as ByCup,
  /** The threshold for which the clan's cup was last claimed. */
  clanStep: 0,
  yesterdayRank: 0,
}));

// Keeps the rank as it stands when the day turns, for trendOf to compare with the present one.
when('newDay', (player) => void (square(player).yesterdayRank = companyRank(player)));

// Answers for one cup, or with the sum over all cups when none is named.
counts('entrepreneurSquare', (player, cup) => {
  const { claims } = square(player);
  return cup ? (claims[cup] ?? 0) : Object.values(claims).reduce((sum: number, count = 0) => sum + count, 0);
});

const setting = (name: string): number => settingIn('System', `Npc_Entrepreneur_${name}`);

const populationOf = (player: Player): number => company(player).shops.reduce((sum, shop) => sum + shop.population, 0);

function clanIncomeOf(player: Player): number {
  const { clan_id } = membership(player);
  // Without this check, a player in no clan would be summed with the other companies that have
  // none.
  const members = clan_id ? player.world.companies.filter((one) => membership(one).clan_id === clan_id) : [];
  return members.reduce((sum, member) => sum + incomeOf(member), 0);
}

function trendOf(player: Player): number {
  const { yesterdayRank } = square(player);
  // A smaller rank is better, so moving from 8 to 5 gives 1 and from 5 to 8 gives -1. Until a rank
  // has been stored the trend is 0.
  return yesterdayRank && Math.sign(yesterdayRank - companyRank(player));
}

on('GReqESMainInfo', (_, player) => {
  const { coolsUntil, clanStep, yesterdayRank } = square(player);
  return {
    ...Object.fromEntries(Object.entries(cooldownFields).map(([cup, field]) => [field, coolsUntil[+cup] ?? 0])),
    population: populationOf(player),
    rank: companyRank(player),
    yesterday_rank: yesterdayRank,
    rise_flag: trendOf(player),
    expect_income: clanIncomeOf(player),
    expect_income_level: clanStep,
  };
});

/** The threshold whose award the company has earned, if any. */
function earnedStep(player: Player, cup: SquareCupType, thresholds: number[]): number | undefined {
  // Takes the last threshold the rank still meets, so the order of the table rows matters: with
  // 100, 50, 10 and rank 30 the result is 50.
  if (CommonSquareCupType.includes(cup)) return thresholds.findLast((place) => companyRank(player) <= place);
  if (cup === SquareCupType.ConstructionReward) return stepsAround(thresholds, populationOf(player))[0];
  if (cup === SquareCupType.ProgressiveReward) return stepsAround(thresholds, player.role.company_level)[0];
  const { clanStep } = square(player);
  // When no target is left, Infinity stands in for it, which no ordinary income reaches.
  const target = solidarityTarget(thresholds, clanStep) ?? Infinity;
  return target > clanStep && clanIncomeOf(player) >= target ? target : undefined;
}

on('GReqESReceiveAward', ({ award_type: cup }, player) => {
  const own = square(player);
  // A cup never claimed has no entry, counts as 0 and is ready at once.
  if ((own.coolsUntil[cup] ?? 0) > player.seconds) refuse(REFUSED.cooling);
  const rows = table('EntrepreneurSquare').filter(({ AwardType }) => AwardType === cup);
  const step = earnedStep(
    player,
    cup,
    rows.map(({ ConditionValue }) => ConditionValue),
  );
  // An undefined step matches no row, so a cup that is not earned is refused here as well.
  const row = rows.find(({ ConditionValue }) => ConditionValue === step) ?? refuse(REFUSED.unmet);
  const share =
    cup === SquareCupType.ProgressiveReward
      ? progressShare(trendOf(player), companyRank(player), setting('Progress_Ranking'), setting('First_Reward_Rate'))
      : 1000;
  if (!share) refuse(REFUSED.unmet);

  const money = row.GiftType === SuqareCupRewardCashType.SCRCT_CASH ? 'cash' : 'silver';
  // The share is in thousandths and the payout is rounded down: a GiftValue of 2505 with share 300
  // pays 751, and share 1000 pays it all.
  give(player, { [money]: Math.floor((row.GiftValue * share) / 1000) }, MoneyEvent.EntrepreneurSquareReceiveAward);
  own.coolsUntil[cup] = player.seconds + setting('Gift_Time');
  own.claims[cup] = (own.claims[cup] ?? 0) + 1;
  // Raises the bar for the next solidarity claim, as earnedStep accepts only a target above this
  // step.
  if (cup === SquareCupType.SolidarityReward) own.clanStep = row.ConditionValue;
  return {};
});
