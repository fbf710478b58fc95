/*
 * Collects cash donations day by day, ranks the donors when a day is settled and lets each of them
 * claim votes once. A gift is booked under the next day to be settled; when the settlement time
 * passes, that day becomes the settled one and its gifts form the ranking. No step moves the data,
 * since settledDay is worked out from the clock whenever it is needed. The scheduled job only
 * raises the red point, and claiming or finding nothing to claim clears it.
 */
import { RedPointType } from '../../src/boot/main/RedPointType.ts';
import { ItemId } from '../../src/core/shared/itemTypes.ts';
import { donationBounds, perMille, VoteKind } from '../../src/social/charity/terms.ts';
import {
  corner,
  dayOf,
  diceFor,
  due,
  give,
  happened,
  kindOf,
  midnight,
  MoneyEvent,
  on,
  pay,
  type Player,
  ranking,
  refuse,
  settingIn,
  share,
  table,
} from '../kit/index.ts';
import { bankSetting, debtOf } from '../market/loans.ts';
import { clearRedPoint, raiseRedPoint, redPoints } from '../redPoints.ts';
import { wornFrame } from '../role/frames.ts';

declare module '../kit/happenings.ts' {
  interface Happenings {
    /** `count` is the cash. */
    charityDonation: { count: number };
  }
}

const VOTE_ITEMS = { [VoteKind.Election]: ItemId.Ballot, [VoteKind.Impeachment]: ItemId.ImpeachTicket };
/** One place in so many is lucky, and each day it is another. */
const LUCKY_EVERY = 7;

/** Days are counted by the date on which they are settled. */
const charity = corner('charity', () => ({
  gifts: {} as Record<number, number | undefined>,
  claimedDay: 0,
  /** A day on which the company is lucky whatever its place. */
  luckyDay: 0,
}));

const settlementTime = (): number => settingIn('System', 'Charity_Rank_Settlement_Time');
/**
 * Shifts the clock back by the settlement time before taking the date. If that time is 10:00, then
 * at 09:59 on day 20 the settled day is still 19, and from 10:00 it is 20.
 */
const settledDay = (player: Player): number => dayOf(player.seconds - settlementTime());
/**
 * Days divisible by three pay in impeachment tickets, the others in ballots: 21 gives tickets, 22
 * and 23 give ballots.
 */
const voteKindOf = (day: number): VoteKind => (day % 3 ? VoteKind.Election : VoteKind.Impeachment);

/** Most rivals give something every day, by their size. */
function giftOf(donor: Player, day: number): number {
  // Gifts of companies other than rivals are read from storage. A rival's are not stored but drawn
  // from dice made for his rid and the day, so the amount has to come out the same whenever it is
  // asked for. At level 30 with a draw of 5 he gives 900 * 5 * 1000 = 4,500,000.
  if (kindOf(donor) !== 'rival') return charity(donor).gifts[day] ?? 0;
  const dice = diceFor('charity', donor.role.rid, day);
  return dice.chance(0.7) ? donor.role.company_level ** 2 * dice.between(1, 12) * 1000 : 0;
}

/** The donors of the settled day; those beyond the table's last place have rank 0. */
function donorsFor(player: Player) {
  const day = settledDay(player);
  const lastPlace = Math.max(...table('CharityRank').map(({ Rank }) => Rank));
  // A gift of 0 becomes null, so that whoever gave nothing takes no place. Luck goes by the true
  // place, even where the rank sent is 0: on day 23, 23 % 7 is 2, so places 2, 9 and 16 are lucky.
  return ranking(player.world, (donor) => giftOf(donor, day) || null).map(({ player: donor, rank, score }) => ({
    ...cardOf(donor),
    yesterday_money: score,
    vote_type: voteKindOf(day),
    rank: rank > lastPlace ? 0 : rank,
    lucky: Number(rank % LUCKY_EVERY === day % LUCKY_EVERY || charity(donor).luckyDay === day),
  }));
}

function cardOf(donor: Player) {
  const { rid, nick, head, company_level } = donor.role;
  return { rid, nick, head, company_level, hanger_id: wornFrame(donor) };
}
/**
 * Undefined for a player who gave nothing on the settled day; callers must handle that.
 */
const placeOf = (player: Player) => donorsFor(player).find(({ rid }) => rid === player.role.rid);
const hasClaimed = (player: Player): boolean => charity(player).claimedDay === settledDay(player);

const settles = due('charity-settles', (player) => raiseRedPoint(player, RedPointType.Charity));

on('GReqCharityYesterdayRank', (_, player) => ({ list: donorsFor(player).filter(({ rank }) => rank) }));

on('GReqCharityInfo', (_, player) => {
  const day = settledDay(player);
  const place = placeOf(player);
  // Only a donor of the settled day who has not claimed yet has votes waiting. For anyone else,
  // opening the page puts out the red point.
  const votesWait = !!place && !hasClaimed(player);
  if (!votesWait) clearRedPoint(player, RedPointType.Charity);
  // Stands in for a player without a place. The donation_money sent below is separate from it: it
  // is what he has given towards the coming settlement, day + 1.
  const unplaced = { ...cardOf(player), yesterday_money: 0, vote_type: voteKindOf(day), rank: 0, lucky: 0 };
  return {
    charity_info: {
      ...(place ?? unplaced),
      donation_money: giftOf(player, day + 1),
      state: Number(hasClaimed(player)),
    },
    lucky_state: 0,
  };
});

on('GReqCharityDonation', ({ money }, player) => {
  if (debtOf(player) > bankSetting('Loan_Limit_CharityDonation')) refuse('refused.donationOnLoan');
  const least = settingIn('SystemScroll', 'Charity_Donate_Min');
  const [minimum, maximum] = donationBounds(
    player.role.cash,
    least,
    settingIn('SystemScroll', 'Charity_Donate_Max_Rate'),
  );
  // The negated test also catches NaN, which would pass both comparisons with the bounds.
  if (!(money > 0) || money < minimum || money > maximum) refuse('refused.donation');
  pay(player, { cash: money }, MoneyEvent.CharityDonation);

  const day = settledDay(player);
  // Replaces the record with two days only, so older gifts fall away and it cannot grow. Gifts of
  // one day add up: 1,000,000 followed by 2,000,000 is booked as 3,000,000.
  charity(player).gifts = { [day]: giftOf(player, day), [day + 1]: giftOf(player, day + 1) + money };
  const time = settlementTime();
  // One job is enough however often he gives before the settlement. With settlement at 10:00, a
  // gift at 09:00 falls due at 10:00 the same day, and one at 11:00 at 10:00 the next.
  if (!settles.pending(player).length) settles.at(player, midnight(player.seconds - time, 1) + time, {});
  happened(player, 'charityDonation', { count: money });
  return {};
});

on('GReqCharityGetVotes', (_, player) => {
  const { rank, vote_type, lucky, yesterday_money } = placeOf(player) ?? refuse('charity.gaveNothing');
  if (hasClaimed(player)) refuse('charity.claimedAlready');
  // Donors beyond the last place arrive here with rank 0, so the table needs a row of that rank as
  // well as one for each place.
  const num = table('CharityRank').find(({ Rank }) => Rank === rank)!.Vote;
  give(player, { item: [{ id: VOTE_ITEMS[vote_type], num }] }, MoneyEvent.CharityReward);
  const feedback = perMille(yesterday_money, settingIn('System', 'Charity_Feedback_Percent'));
  if (lucky) give(player, { cash: feedback }, MoneyEvent.CharityluckyUserAddCash);
  // Holds the day and not a flag, so the claim opens again by itself when the next day is settled.
  charity(player).claimedDay = settledDay(player);
  clearRedPoint(player, RedPointType.Charity);
  return {};
});

export const charityShare = share('charity', [], (player, { kind }) => {
  if (kind !== 'tycoon') return;
  const day = settledDay(player);
  // Gives the tycoon a settled, lucky gift that he can claim at once. Since no job announces it,
  // the red point is set directly below.
  Object.assign(charity(player), { gifts: { [day]: 18_000_000 }, luckyDay: day });
  redPoints(player).types.push(RedPointType.Charity);
});
