// An election, from its calling to the winners' taking office.
import { RedPointType } from '../../src/boot/main/RedPointType.ts';
import { SecretaryType } from '../../src/core/shared/SecretaryType.ts';
import { OfficialSettlementState, OfficialType, OfficialVoteType } from '../../src/official/model/enums.ts';
import { isPresident, postAbove, rankOfPost, treeOf } from '../../src/official/model/posts.ts';
import { membership } from '../clan/membership.ts';
import { remind } from '../clan/posts.ts';
import {
  corner,
  diceFor,
  dueInWorld,
  give,
  MINUTE,
  MoneyEvent,
  MsgRule,
  type Player,
  sendMail,
  when,
  type World,
} from '../kit/index.ts';
import { showsDots } from '../redPoints.ts';
import { who } from '../social/chat.ts';
import {
  candidaciesOf,
  type Candidate,
  government,
  holdersOf,
  holdingIn,
  isRival,
  News,
  type Poll,
  polls,
  postRow,
  putOnBoard,
  seat,
  tellOfficials,
  unseat,
} from './government.ts';

/** How long the voting goes on once a player has taken part. */
export const LAST_ROUND = 3 * MINUTE;
/** Between the count and the winners' taking office. */
const SWEARING_IN = 30;

interface OfPost {
  post: number;
}

/**
 * A post has at most one poll at a time, since callElection widens a standing one instead of
 * adding a second.
 */
export const pollFor = (world: World, post: number): Poll | undefined =>
  polls(world).find(({ official_id }) => official_id === post);

export const raisesCapital = (post: number): boolean => postRow(post).ElectType === Number(OfficialVoteType.Fund);

export const newCandidate = ({ role, world }: Player): Candidate => ({
  rid: role.rid,
  resource: 0,
  time: world.seconds,
  backers: [],
  seenBy: [],
});

/** The leader first; of equals, who got there earlier. */
export const standings = (world: World, { candidates }: Poll): Candidate[] =>
  candidates.filter(({ rid }) => world.playerOf(rid)).sort((a, b) => b.resource - a.resource || a.time - b.time);

/**
 * What counts as resource depends on the post: cash where capital is raised, votes elsewhere. The
 * time moves with each backing, so at equal totals the candidate whose last backing came earlier
 * stays ahead in the standings.
 */
export function back(candidate: Candidate, backer: Player, num: number, isPrivate = false): void {
  const time = backer.world.seconds;
  candidate.resource += num;
  candidate.time = time;
  candidate.backers.push({ rid: backer.role.rid, num, time, isPrivate });
}

/** Calls an election for so many more of a post's free seats, with a rival more than there are seats. */
export function callElection(world: World, post: number, seats = 1): Poll | undefined {
  // The column called Number is renamed here, or it would hide the global Number in this function.
  const { Number: all, ElectTime, CountTime } = postRow(post);
  const standing = pollFor(world, post);
  // Never more seats than are free: with 3 seats, 1 holder, a poll for 1 and 1 more asked for,
  // min(3 - 1, 1 + 1) gives 2.
  const people = Math.min(all - holdersOf(world, post).length, (standing?.people ?? 0) + seats);
  if (standing) standing.people = Math.max(standing.people, people);
  // A standing poll keeps its times and candidates and only its number of seats can grow. The
  // result is undefined only when there is no poll and no seat free.
  if (standing || people <= 0) return standing;
  const elect_end_time = world.seconds + ElectTime;
  const times = { elect_end_time, count_end_time: elect_end_time + CountTime };
  const candidates = rivalsFor(world, post, people + 1);
  const state = OfficialSettlementState.Unsettled;
  // No timer is set here. Until bind or declare is called, the end times are mere figures and
  // nothing in this file brings the poll to a close.
  government(world).polls.push({ official_id: post, people, state, ...times, candidates, isBinding: false });
  return pollFor(world, post);
}

/** The strongest who have something to gain, those first who stand for nothing else. A player can outdo each. */
function rivalsFor(world: World, post: number, count: number): Candidate[] {
  const { NeedCash, ElectNeedCompanyLevel } = postRow(post);
  const dice = diceFor('candidates', post, government(world).news.length);
  // Only a higher rank in the same tree counts as a gain; a post in the other tree does not
  // matter, and holding none counts as rank 0.
  const wouldRise = (rival: Player): boolean =>
    rival.role.company_level >= ElectNeedCompanyLevel &&
    rankOfPost(holdingIn(rival, treeOf(post))?.official_id ?? 0) < rankOfPost(post);
  // The shuffle has to come before the sort. Sorting is stable, so rivals with equally many
  // candidacies stay in their random order and the same ones are not picked each time.
  const willing = dice.shuffled(world.rivals.filter(wouldRise));
  willing.sort((a, b) => candidaciesOf(a).length - candidaciesOf(b).length);
  return willing.slice(0, count).map((rival) => {
    const candidate = newCandidate(rival);
    // A fund candidate backs himself with tenths of the fee: for a fee of 1000, a roll of 4 gives
    // 400 and one of 30 gives 3000. For other posts up to three rivals vote for him, and he may be
    // among them.
    if (raisesCapital(post)) back(candidate, rival, (NeedCash / 10) * dice.between(4, 30));
    else for (const backer of dice.shuffled(world.rivals).slice(0, 3)) back(candidate, backer, dice.between(1, 2));
    return candidate;
  });
}

/** From now on the election runs to its end. */
export function bind(world: World, poll: Poll, votingEnds: number, counting = postRow(poll.official_id).CountTime) {
  poll.isBinding = true;
  poll.elect_end_time = votingEnds;
  // With voting that ends at 1000 and a count of 60, the voting timer fires at 1001, just after
  // the last second of voting, and the count's timer at 1060.
  poll.count_end_time = votingEnds + counting;
  votingOver.at(world, votingEnds + 1, { post: poll.official_id });
  countEnds.at(world, poll.count_end_time, { post: poll.official_id });
}

/** Ends the count; the winners take office after so many seconds. */
export function declare(world: World, poll: Poll, wait = SWEARING_IN): void {
  // Set here as well, because a poll can be declared without having been bound first.
  poll.isBinding = true;
  poll.state = OfficialSettlementState.Settled;
  swearingIn.after(world, wait, { post: poll.official_id });
}

const votingOver = dueInWorld<OfPost>('election-voting', tellOfficials);

const countEnds = dueInWorld('election-count', (world, { post }: OfPost) => {
  // The timer carries only the post, so the poll is looked up again and may be gone by now, for
  // instance when its last free seat was filled in another way.
  const poll = pollFor(world, post);
  if (poll) declare(world, poll);
  tellOfficials(world);
});

const swearingIn = dueInWorld('election-swearing-in', (world, { post }: OfPost) => {
  const poll = pollFor(world, post);
  if (!poll) return;
  const kept = government(world);
  // The poll must leave the list before anyone is seated. Otherwise the 'seated' handler below
  // would lower its number of seats while the winners are being installed, and callElection would
  // return this old poll instead of opening a new one for the seats left over.
  kept.polls = kept.polls.filter(({ official_id }) => official_id !== post);
  const field = standings(world, poll);
  const hasEnough = ({ resource }: Candidate): boolean => resource >= postRow(post).SuccessElectMinVote;
  // As the field is sorted by resource, those with enough form its head, and everyone from
  // winners.length on is a loser. For 2 seats, a minimum of 20 and totals of 50, 30 and 10, the
  // first two win and the third is repaid.
  const winners = field.filter(hasEnough).slice(0, poll.people);
  for (const { rid } of winners) {
    install(world.playerOf(rid)!, post);
    tellOfWinner(world.playerOf(rid)!, poll);
  }
  // Without any winner the last argument is undefined, and repay then leaves out the mail that
  // names who came first.
  for (const loser of field.slice(winners.length)) repay(world.playerOf(loser.rid)!, loser, post, winners.at(0));
  // Seats that nobody had enough support for go straight into a new election.
  if (winners.length < poll.people) callElection(world, post, poll.people - winners.length);
  tellOfficials(world);
});

/** Posts that a player has won and not looked at. */
const wonPosts = corner('won-posts', () => ({ posts: [] as number[] }));
const dotOf = (post: number) => ({ red_point_type: RedPointType.Official, red_point_id: post });

showsDots((player) => wonPosts(player).posts.map(dotOf));

export const wonPostsAreSeen = (player: Player): void => void (wonPosts(player).posts = []);

function install(winner: Player, post: number): void {
  // The protection starts with the taking of office, not with the end of the count.
  seat(winner, post).impeach_shield = winner.world.seconds + postRow(post).ProtectTime;
  putOnBoard(News.Elected, winner, post);
  // Rivals need only the seat and the news; mail, red point and invitation are for players.
  if (isRival(winner)) return;
  sendMail(winner, SecretaryType.MOfficialElection, { detail: [[MsgRule.Official, post], String(post)] });
  wonPosts(winner).posts.push(post);
  winner.push('GResRedPointInfo', dotOf(post));
  if (postAbove(post)) invite(winner, postAbove(post));
}

/** Those of his clan hear of it, and whoever has voted. */
function tellOfWinner(winner: Player, { official_id: post, candidates }: Poll): void {
  // A company hears of it once at most: being in the winner's clan goes before having voted, and a
  // clan_id of 0 matches nobody.
  const { clan_id } = membership(winner);
  const isOfTrades = treeOf(post) === OfficialType.Trade;
  const about = [...who(winner), [MsgRule.Official, post] as const];
  for (const other of winner.world.companies.filter((one) => one !== winner)) {
    const hasVoted = candidates.some(({ backers }) => backers.some(({ rid }) => rid === other.role.rid));
    if (clan_id && membership(other).clan_id === clan_id) {
      remind(other, isOfTrades ? SecretaryType.RClanOfficialTrade : SecretaryType.RClanOfficialRegional, ...about);
    } else if (hasVoted && isPresident(post)) {
      const { ROfficialIndustryPresident, ROfficialDistrictPresident } = SecretaryType;
      remind(other, isOfTrades ? ROfficialIndustryPresident : ROfficialDistrictPresident, ...about);
    } else if (hasVoted) {
      const { ROfficialIndustry, ROfficialDistrict } = SecretaryType;
      remind(other, isOfTrades ? ROfficialIndustry : ROfficialDistrict, ...about, String(post));
    }
  }
}

/** A loser gets back his fee and his capital, and another chance. */
function repay(loser: Player, { resource }: Candidate, post: number, first?: Candidate): void {
  // Rivals get nothing back, in keeping with rivalsFor, which takes no fee from them.
  if (isRival(loser)) return;
  const { world } = loser;
  give(loser, { cash: postRow(post).NeedCash }, MoneyEvent.OfficialElectionFail);
  // Only capital is money. For posts decided by votes the resource is a count, and paying it out
  // would turn votes into cash.
  if (raisesCapital(post) && resource) give(loser, { cash: resource }, MoneyEvent.OfficialRaiseCapitalFail);
  if (first) {
    const detail = [[MsgRule.Official, post] as const, ...who(world.playerOf(first.rid)!), first.resource];
    sendMail(loser, SecretaryType.MOfficialElectionStatus, { detail });
  }
  invite(loser, post);
}

function invite(player: Player, post: number): void {
  // A poll has to be open, or on its way, before the mail asks the player to stand.
  makeWay(player.world, post);
  sendMail(player, SecretaryType.ROfficialElection, { detail: [[MsgRule.Official, post]], hidden: [post] });
}

/** Sees to it that a post can be stood for: where it is full, a rival retires. */
export function makeWay(world: World, post: number): void {
  // With a poll standing or a seat free this ends here. Otherwise one rival is unseated, and the
  // 'unseated' handler calls the election for his seat. If players hold all the seats, nothing
  // happens.
  if (pollFor(world, post) ?? callElection(world, post)) return;
  const retiring = holdersOf(world, post).find(({ rid }) => isRival(world.playerOf(rid)!));
  if (retiring) unseat(world, retiring);
}

// Each seat that falls vacant calls an election for one seat, or adds one to the standing poll as
// far as seats are free.
when('unseated', ({ world }, { holding }) => void callElection(world, holding.official_id));

// A new holder stands for nothing as low any more, and his seat is no longer to be had.
when('seated', (holder, { holding: { official_id: post } }) => {
  const { world, role } = holder;
  for (const poll of candidaciesOf(holder)) {
    // The same rank counts as beneath too, so the new holder also leaves any poll for the very
    // post he now has. Candidacies in the other tree stay.
    const isBeneath = treeOf(poll.official_id) === treeOf(post) && rankOfPost(poll.official_id) <= rankOfPost(post);
    if (isBeneath) poll.candidates = poll.candidates.filter(({ rid }) => rid !== role.rid);
  }
  const poll = pollFor(world, post);
  // Someone may be seated from outside the poll, so its seats are cut to those still free. A poll
  // that drops to 0 is removed by the next line.
  if (poll) poll.people = Math.min(poll.people, postRow(post).Number - holdersOf(world, post).length);
  government(world).polls = government(world).polls.filter(({ people }) => people > 0);
});
