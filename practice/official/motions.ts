// A vote on a holder, be it an impeachment or a referendum: from its start to his fall or acquittal.
import { SecretaryType } from '../../src/core/shared/SecretaryType.ts';
import { Side } from '../../src/official/holding/rules.ts';
import { OfficialDelateType as Kind } from '../../src/official/model/enums.ts';
import { findClan, membersOf } from '../clan/clans.ts';
import { membership } from '../clan/membership.ts';
import { remind, remindFellows } from '../clan/posts.ts';
import {
  corner,
  dueInWorld,
  happened,
  isOpenTo,
  MINUTE,
  MsgRule,
  type Player,
  rivalsAct,
  sendMail,
  when,
  type World,
} from '../kit/index.ts';
import { announce, Notice, who } from '../social/chat.ts';
import {
  type Holding,
  holdings,
  holdingsOf,
  isRival,
  News,
  postRow,
  putOnBoard,
  tellOfficials,
  UNCHALLENGED,
  unseat,
} from './government.ts';
import { LAST_ROUND } from './polls.ts';

/** Seconds between the end of a vote and the next. */
const RESTART_WAIT = 10;
/**
 * Seconds from the start of a vote until rivals cast theirs, in a lively world.
 */
const RIVALS_VOTE_AFTER = 25;
/**
 * Votes that a rival in office casts for himself as soon as a vote on him starts.
 */
const DEFENCE = 2;

declare module '../kit/happenings.ts' {
  interface Happenings {
    /** Told of a holder on whom the vote has failed. */
    acquitted: { holding: Holding };
  }
}

interface Motion {
  /**
   * Who voted and how. The sums stand in the holding's `agree` and `oppose`, and `castBallot`
   * keeps both in step.
   */
  ballots: { rid: number; side: Side; num: number; time: number; isPrivate: boolean }[];
  /** It ends at its time. Until a player takes part it is only drawn out, so that it waits for him. */
  isBinding: boolean;
}

interface OfHolding {
  unique_id: number;
}

/** The last vote on each holding, by its unique id. */
export const motions = corner('official-motions', () => ({ on: {} as Record<number, Motion | undefined> }));

/**
 * Undefined once the holder has left office. The timers below carry only the id and look the
 * holding up again, so a late one does nothing.
 */
const find = (world: World, id: number): Holding | undefined =>
  holdings(world).find(({ unique_id }) => unique_id === id);
const isReferendum = ({ against_type }: Holding): boolean => against_type === Kind.Public;

/**
 * A motion must be on record for the holding, so `startMotion` comes first.
 */
export function castBallot(voter: Player, holding: Holding, side: Side, num: number, isPrivate = false): void {
  const { world, role } = voter;
  holding[side === Side.Agree ? 'agree' : 'oppose'] += num;
  motions(world).on[holding.unique_id]!.ballots.push({ rid: role.rid, side, num, time: world.seconds, isPrivate });
}

/** With the side that won the challenge it is a referendum. A rival defends himself at once. */
export function startMotion(starter: Player, holding: Holding, favoured?: Side): void {
  const { world, role } = starter;
  const { unique_id, official_id } = holding;
  const holder = world.playerOf(holding.rid)!;
  const against_type = favoured ? Kind.Public : Kind.Delate;
  // `UNCHALLENGED` goes in first to clear the tallies of an earlier vote; the fields after it then
  // describe the new one.
  Object.assign(holding, UNCHALLENGED, { against_type, impeacher_rid: role.rid, referendum_state: favoured ?? 0 });
  // Must stand before the rival's defence below and before `bindMotion`, which both read it. It
  // also replaces the ballots of an earlier vote.
  motions(world).on[unique_id] = { ballots: [], isBinding: false };
  drawOut(world, holding);
  const post = [[MsgRule.Official, official_id] as const, String(unique_id)];
  if (isRival(holder)) castBallot(holder, holding, Side.Oppose, DEFENCE);
  else if (favoured) sendMail(holder, SecretaryType.MOfficialPublicVote, { detail: post });
  else sendMail(holder, SecretaryType.MOfficialDelate, { detail: [...who(starter), ...post] });
  remind(starter, favoured ? SecretaryType.PublicVoting2 : SecretaryType.InitiateImpeachment2, ...post);
  if (!favoured) remindFellows(holder, SecretaryType.RClanMemberBeImpeached, ...post);
  // Between two rivals the vote is neither announced nor bound, so it is drawn out until something
  // calls `bindMotion`.
  if (isRival(starter) && isRival(holder)) return;
  const told = [...who(holder), [MsgRule.Official, official_id] as const, String(official_id), String(unique_id)];
  announce(world.present, favoured ? Notice.FacesReferendum : Notice.Impeached, told);
  bindMotion(world, holding);
  if (world.isLively) rivalsComeToVote.after(world, RIVALS_VOTE_AFTER, { unique_id });
}

/**
 * Gives the vote its full length again, counted from now. Ballots and tallies stay.
 */
function drawOut(world: World, holding: Holding): void {
  const { ImpeachTime, ReferendumTime } = postRow(holding.official_id);
  endIn(world, holding, isReferendum(holding) ? ReferendumTime : ImpeachTime);
}

/** From now on the vote runs to its end. */
export function bindMotion(world: World, holding: Holding): void {
  const motion = motions(world).on[holding.unique_id]!;
  // A second call leaves the end where it is, so further votes cannot put it off.
  if (motion.isBinding) return;
  motion.isBinding = true;
  endIn(world, holding, LAST_ROUND);
}

function endIn(world: World, holding: Holding, seconds: number): void {
  const { unique_id } = holding;
  // The end set before must go, or the vote would still be settled at the old time.
  voteEnds.cancel(world, { unique_id });
  holding.impeach_time = voteEnds.after(world, seconds, { unique_id });
}

/** Three of different clans, one of whom keeps his clan out of it. The holder's own clan stands by him. */
export function rivalsVote(world: World, holding: Holding): void {
  const ownClan = membership(world.playerOf(holding.rid)!).clan_id;
  // The holder may be a rival himself and has cast his defence already, so he is left out.
  const voters = world.rivals.filter(({ role }) => role.rid !== holding.rid).slice(0, 3);
  voters.forEach((voter, n) => {
    // If none of the three is of the holder's clan, they vote for, against and for, the last in
    // private: 2 to 1. A clan fellow in first or last place votes against instead.
    const side = n === 1 || membership(voter).clan_id === ownClan ? Side.Oppose : Side.Agree;
    castBallot(voter, holding, side, 1, n === 2);
  });
}

const rivalsComeToVote = dueInWorld('official-rivals-vote', (world, { unique_id }: OfHolding) => {
  const holding = find(world, unique_id);
  if (!holding) return;
  rivalsVote(world, holding);
  tellOfficials(world);
});

/**
 * An impeachment needs enough votes and enough of a lead. With 5 as the number and 2 as the lead,
 * 5 to 3 carries and 5 to 4 does not.
 */
function carries(holding: Holding): boolean {
  const { SuccessImpeachNumber, SuccessImpeachOverNumber, ReferendumAddiction } = postRow(holding.official_id);
  if (!isReferendum(holding)) {
    return holding.agree >= SuccessImpeachNumber && holding.agree - holding.oppose >= SuccessImpeachOverNumber;
  }
  // Weights count in thousandths, and the side that won the challenge gets the extra. With an
  // extra of 100 for the agreeing side, 10 to 10 gives 11000 against 10000 and carries, while 10
  // to 11 gives 11000 on both sides and fails, as a tie keeps the holder in office.
  const weight = (side: Side): number => 1000 + (holding.referendum_state === Number(side) ? ReferendumAddiction : 0);
  return holding.agree * weight(Side.Agree) > holding.oppose * weight(Side.Oppose);
}

/**
 * Settles a vote whose time is up: letters first, then the fall or the acquittal, and the update
 * last, so that it shows the outcome.
 */
const voteEnds = dueInWorld('official-vote-ends', (world, { unique_id }: OfHolding): void => {
  const holding = find(world, unique_id);
  if (!holding) return;
  // Nobody has bound the vote yet, so it starts its full length anew instead of being counted.
  if (!motions(world).on[unique_id]?.isBinding) return drawOut(world, holding);
  const [holder, hasCarried] = [world.playerOf(holding.rid)!, carries(holding)];
  const [carried, failed] = isReferendum(holding)
    ? [SecretaryType.MOfficialPublicWin, SecretaryType.MOfficialPublicLose]
    : [SecretaryType.MOfficialDelateWin, SecretaryType.MOfficialDelateLose];
  // The impeacher's company may be gone by now, and rivals get no letters.
  for (const party of [holder, world.playerOf(holding.impeacher_rid)]) {
    if (!party || isRival(party)) continue;
    sendMail(party, hasCarried ? carried : failed, { detail: [[MsgRule.Official, holding.official_id]] });
  }
  if (!isReferendum(holding)) {
    // The clan hears that an impeachment is over whichever way it went.
    remindFellows(holder, SecretaryType.RClanOfficialImpeach, [MsgRule.Official, holding.official_id]);
  }
  if (hasCarried) {
    putOnBoard(isReferendum(holding) ? News.VotedOut : News.Impeached, holder, holding.official_id);
    unseat(world, holding);
  } else {
    // The holding keeps its tallies for these seconds, so the update below still shows the result;
    // the timer then clears them. The happening is told at once.
    acquitted.after(world, RESTART_WAIT, { unique_id });
    happened(holder, 'acquitted', { holding });
  }
  tellOfficials(world);
});

const acquitted = dueInWorld('official-acquitted', (world, { unique_id }: OfHolding) => {
  const holding = find(world, unique_id);
  if (!holding) return;
  // Only the holding is cleared. The motion stays on record, which is how rivals know that this
  // holding has had its vote.
  Object.assign(holding, UNCHALLENGED);
  tellOfficials(world);
});

// Runs for every way out of office, whether voted out, expired or replaced, so no motion outlives
// its holding.
when('unseated', ({ world }, { holding }) => void delete motions(world).on[holding.unique_id]);

// Once in a term a rival tries the player, then those of his clan, with too few friends to succeed by themselves.
rivalsAct('official-rival-impeaches', 20 * MINUTE, (rival, player) => {
  if (!isOpenTo(player, 'Official')) return;
  const { world } = player;
  const clan = findClan(world, membership(player).clan_id);
  const others = clan ? membersOf(world, clan).filter((member) => member !== rival) : [];
  const holding = [player, ...others]
    .flatMap(holdingsOf)
    .find(({ unique_id, impeach_shield }) => impeach_shield <= world.seconds && !motions(world).on[unique_id]);
  if (!holding) return;
  startMotion(rival, holding);
  // Comes after `startMotion`, which sets the tallies to 0 and opens the list of ballots.
  castBallot(rival, holding, Side.Agree, 1);
  tellOfficials(world);
});
