// Three ways to be rid of a holder: impeachment, referendum and recall.
import { ItemId } from '../../src/core/shared/itemTypes.ts';
import { SecretaryType } from '../../src/core/shared/SecretaryType.ts';
import { referendumTickets, Side } from '../../src/official/holding/rules.ts';
import { OfficialDelateType as Kind } from '../../src/official/model/enums.ts';
import { isPresident, listsPost, needsNoPost, treeOf } from '../../src/official/model/posts.ts';
import type { Requests } from '../../data/schema/messages.d.ts';
import { membership } from '../clan/membership.ts';
import { attackerWon, fight, sideOf } from '../contest/battle.ts';
import {
  corner,
  happened,
  MoneyEvent,
  MsgRule,
  on,
  pay,
  type Player,
  refuse,
  sendMail,
  table,
  tried,
  when,
} from '../kit/index.ts';
import {
  asOfficial,
  candidaciesOf,
  holdersOf,
  type Holding,
  holdingIn,
  holdings,
  holdingsOf,
  isRival,
  News,
  officialSetting,
  POST_HAS_CHANGED,
  postRow,
  putOnBoard,
  requireHolding,
  tellOfficials,
  unseat,
} from '../official/government.ts';
import { bindMotion, castBallot, motions, startMotion } from '../official/motions.ts';

declare module '../kit/happenings.ts' {
  interface Happenings {
    impeachNum: { count?: number };
  }
}

/** The last challenge that the player fought. */
const challenge = corner('official-challenge', () => ({ unique_id: 0, isWon: false }));

/**
 * Both opening a motion and voting on one are paid in this item, one ticket for one vote in vote.
 */
const payTickets = (player: Player, num: number): void =>
  pay(player, { item: [{ id: ItemId.ImpeachTicket, num }] }, MoneyEvent.OfficialImpeachReward);

/** The player's holding, if he is the president of this holder's tree. */
function presidencyOver(player: Player, { official_id }: Holding): Holding | undefined {
  // Searches only the tree of the given holder, so presiding over another tree gives no power
  // here.
  const own = holdingIn(player, treeOf(official_id));
  return own && isPresident(own.official_id) ? own : undefined;
}

/** Another's holding that no shield guards. */
function requireTarget({ world, role }: Player, unique_id: number): Holding {
  const holding = requireHolding(world, unique_id);
  if (holding.rid === role.rid) refuse(741266);
  // The shield is a time, not a flag: it guards while it lies ahead of the clock and has ended
  // once the two are equal.
  if (holding.impeach_shield > world.seconds) refuse(POST_HAS_CHANGED);
  return holding;
}

/**
 * Any impeach_time other than 0 blocks a new motion, even one that has passed. The rest of the
 * term must be longer than the vote: with 3600 seconds left and a vote of 3600 it is refused, with
 * 3601 it goes ahead. Otherwise the holding could end before its vote does.
 */
function requireRoomForVote({ seconds }: Player, { impeach_time, end_time }: Holding, lasts: number): void {
  if (impeach_time) refuse(POST_HAS_CHANGED);
  if (end_time - seconds <= lasts) refuse(741265);
}

/**
 * Call it after the holding has changed, since both the notice to the officials and the answer
 * report the state at that moment.
 */
function told({ world }: Player, holding: Holding) {
  tellOfficials(world);
  return { official: asOfficial(world, holding) };
}

/**
 * Serves impeachments and referendums alike. The kind must match the motion's, so that a ballot
 * sent by the one request cannot count in the other. All refusals over the motion, level, side and
 * amount come before tickets are taken.
 */
function vote(player: Player, kind: Kind, { unique_id, vote_type, vote_count }: Requests[1112005]) {
  const holding = requireHolding(player.world, unique_id);
  const level = officialSetting('Vote_Limit_Level');
  if (holding.impeach_time <= player.seconds || holding.against_type !== kind) refuse(POST_HAS_CHANGED);
  if (player.role.company_level < level) refuse(741089, level);
  if (!(vote_type in Side)) refuse(741201);
  if (!(vote_count > 0)) refuse('refused.nothingToBack');
  payTickets(player, vote_count);
  castBallot(player, holding, vote_type, vote_count);
  bindMotion(player.world, holding);
  return told(player, holding);
}

// ── Impeachment ────────────────────────────────────────────────────────────────────────────────────────────────────

function mayImpeach(player: Player, holding: Holding): boolean {
  const { ImpeachNeedPresident: needed, ImpeachNeedOfficial: posts } = postRow(holding.official_id);
  const { clan_id, position } = membership(player);
  if (presidencyOver(player, holding)) return true;
  if (needed > 0) return clan_id > 0 && position <= needed;
  return needsNoPost(posts) || holdingsOf(player).some(({ official_id }) => listsPost(posts, official_id));
}

on('GReqImpeach', ({ unique_id }, player) => {
  const holding = requireTarget(player, unique_id);
  const { ImpeachTime, NeedVote } = postRow(holding.official_id);
  requireRoomForVote(player, holding, ImpeachTime);
  if (!mayImpeach(player, holding)) refuse(741098);
  // The opener pays the row's NeedVote in tickets, not a number of his own choosing. It follows
  // the checks of target, term and right, which would otherwise refuse someone who had already
  // paid.
  payTickets(player, NeedVote);
  startMotion(player, holding);
  return told(player, holding);
});

on('GReqImpeachVote', (request, player) => {
  const answer = vote(player, Kind.Delate, request);
  // Reached only if vote did not refuse. Votes in a referendum do not count towards this
  // happening.
  happened(player, 'impeachNum', {});
  return answer;
});

on('GReqImpeachRecord', ({ rid, official_id }, _, world) => {
  // The request names the holder by post and rid because holdersOf may give several for one post.
  // The motion itself is kept by the holding's unique_id.
  const { unique_id } = holdersOf(world, official_id).find((one) => one.rid === rid) ?? refuse(POST_HAS_CHANGED);
  return {
    list: (motions(world).on[unique_id]?.ballots ?? []).flatMap(({ rid, side, num, time, isPrivate }) => {
      const voter = world.playerOf(rid);
      if (!voter) return [];
      const { clan_id, clan_name } = membership(voter);
      // The client gets 1 for agreement and 0 for anything else, not the values of Side.
      const type = side === Side.Agree ? 1 : 0;
      return [{ type, rid, num, time, nick: voter.role.nick, ...(isPrivate ? {} : { clan_id, clan_name }) }];
    }),
  };
});

// ── Referendum ─────────────────────────────────────────────────────────────────────────────────────────────────────

function officersInClan(player: Player): number {
  const [{ world }, { clan_id }] = [player, membership(player)];
  return holdings(world).filter(({ rid }) => clan_id && membership(world.playerOf(rid)!).clan_id === clan_id).length;
}

/**
 * Run for the battle and again for the referendum itself, because levels, clans, shields and
 * candidacies can change between the two requests.
 */
function requireReferendum(player: Player, unique_id: number): Holding {
  const [{ world, role }, { clan_id }] = [player, membership(player)];
  const holding = requireTarget(player, unique_id);
  const { ElectNeedCompanyLevel, ReferendumTime } = postRow(holding.official_id);
  const runsOne = holdings(world).some((one) => one.against_type === Kind.Public && one.impeacher_rid === role.rid);
  requireRoomForVote(player, holding, ReferendumTime);
  if (role.company_level < ElectNeedCompanyLevel) refuse(741293, ElectNeedCompanyLevel);
  if (!clan_id) refuse(741294);
  // One referendum at a time, and none while standing for a post; requireStanding holds the other
  // half of this rule.
  if (runsOne || candidaciesOf(player).length) refuse(741295);
  // The player's clan is known to be set by now, so two companies without a clan cannot be taken
  // for clan mates.
  if (membership(world.playerOf(holding.rid)!).clan_id === clan_id) refuse(741298);
  return holding;
}

on('GReqOfficialReferendumPunishment', (_, player) => ({ clanOfficerNumber: officersInClan(player) }));

on('GReqOfficialReferendumBattle', ({ unique_id }, player, world) => {
  const { rid } = requireReferendum(player, unique_id);
  const battle = fight(sideOf(player), sideOf(world.playerOf(rid)!));
  // Only the latest fight is kept. A new one overwrites the old result, won or lost, and a fight
  // against another holder makes the earlier one worthless.
  Object.assign(challenge(player), { unique_id, isWon: attackerWon(battle) });
  return { battle, unique_id };
});

on('GReqReferendum', ({ unique_id }, player) => {
  const [holding, fought] = [requireReferendum(player, unique_id), challenge(player)];
  // The stored challenge must be against this very holding. After a referendum has begun it is 0,
  // so this also stops the same fight from being used twice.
  if (fought.unique_id !== unique_id) refuse('refused.noChallenge');
  const base = postRow(holding.official_id).ReferendumNeedVote;
  // The price follows from the row's base, the number of posts in the player's clan and the
  // punishment table. GReqOfficialReferendumPunishment tells the client the same number of posts
  // beforehand.
  payTickets(player, referendumTickets(base, officersInClan(player), table('OfficialReferendumPunishment')));
  // A lost battle does not prevent the referendum. It changes the side handed to startMotion from
  // Agree to Oppose.
  startMotion(player, holding, fought.isWon ? Side.Agree : Side.Oppose);
  // Spends the fight: another referendum needs another battle.
  fought.unique_id = 0;
  return told(player, holding);
});

on('GReqReferendumVote', (request, player) => vote(player, Kind.Public, request));

// ── Recall ─────────────────────────────────────────────────────────────────────────────────────────────────────────

function recall(president: Player, unique_id: number): void {
  const { world } = president;
  const holding = requireTarget(president, unique_id);
  const presidency = presidencyOver(president, holding) ?? refuse(POST_HAS_CHANGED);
  const holder = world.playerOf(holding.rid)!;
  // The count is kept on the president's holding, not on the player. With Recall_Count 3 he may
  // recall at counts 0, 1 and 2, and is refused at 3.
  if (presidency.depost_num >= officialSetting('Recall_Count')) refuse(741323);
  // Only a running referendum protects the holder here; a running impeachment does not stop a
  // recall.
  if (holding.against_type === Kind.Public && holding.impeach_time > world.seconds) refuse(741326);
  pay(president, { gold: officialSetting('Recall_CostGold') }, MoneyEvent.OfficialDepose);
  presidency.depost_num++;
  // Holder and post are written to the board before unseat takes the holding away.
  putOnBoard(News.Recalled, holder, holding.official_id);
  unseat(world, holding);
  // Rivals get no letter; only a holder who is not one does.
  if (!isRival(holder)) {
    sendMail(holder, SecretaryType.MOfficialRecall, { detail: [[MsgRule.Official, holding.official_id]] });
  }
  tellOfficials(world);
}

on('GReqOfficialDepose', ({ unique_id }, player) => recall(player, unique_id));

// A rival who presides does not keep a player under him who has tried to be rid of him.
when('acquitted', (holder, { holding }) => {
  const accuser = holder.world.playerOf(holding.impeacher_rid);
  // Stays empty unless the accuser still exists, is no rival and holds a post in the same tree as
  // the acquitted holder.
  const post = accuser && !isRival(accuser) && holdingIn(accuser, treeOf(holding.official_id));
  // Recall checks for itself that the holder presides, has recalls left and faces no shield. Any
  // of these may refuse, which is why it runs inside tried.
  if (post && isRival(holder)) tried(() => recall(holder, post.unique_id));
});
