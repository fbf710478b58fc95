// The posts and the hall; standing for a post, and backing a candidate.
import { ItemId } from '../../src/core/shared/itemTypes.ts';
import { OfficialDelateType } from '../../src/official/model/enums.ts';
import { listsPost, needsNoPost, treeOf } from '../../src/official/model/posts.ts';
import { HIDDEN_AMOUNT } from '../../src/official/model/records.ts';
import { membership } from '../clan/membership.ts';
import {
  dueInWorld,
  happened,
  MINUTE,
  MoneyEvent,
  MsgRule,
  on,
  pay,
  type Player,
  refuse,
  type World,
} from '../kit/index.ts';
import {
  asOfficial,
  candidaciesOf,
  type Candidate,
  government,
  holdingIn,
  holdings,
  looksOf,
  officialSetting,
  type Poll,
  polls,
  POST_HAS_CHANGED,
  postRow,
  requireHolding,
  stateOfPosts,
  tellOfficials,
  updateOf,
} from '../official/government.ts';
import { motions } from '../official/motions.ts';
import {
  back,
  bind,
  LAST_ROUND,
  newCandidate,
  pollFor,
  raisesCapital,
  standings,
  wonPostsAreSeen,
} from '../official/polls.ts';
import { announce, Notice, who } from '../social/chat.ts';

declare module '../kit/happenings.ts' {
  interface Happenings {
    voteNum: { count?: number };
  }
}

enum Tip {
  Stands = 1,
  IsImpeached = 2,
  FacesReferendum = 3,
}

/** Seconds after which a player's supporters turn up. */
const SUPPORT_AFTER = 20;

/**
 * The viewer reads the true amount only for his own candidacy or for one whose seenBy holds his
 * rid, which GReqOfficialResearch adds against gold. Otherwise HIDDEN_AMOUNT goes out in its
 * place, so the real figure never leaves the server by this path.
 */
function asRank(viewer: Player, { official_id }: Poll, { rid, resource, time, seenBy }: Candidate) {
  const isKnown = rid === viewer.role.rid || seenBy.includes(viewer.role.rid);
  return { ...looksOf(viewer.world.playerOf(rid)!), official_id, time, resource: isKnown ? resource : HIDDEN_AMOUNT };
}

/**
 * Usable inside an expression because refuse does not return: callers get a real candidate or the
 * request ends here.
 */
const candidateIn = ({ candidates }: Poll, id: number): Candidate =>
  candidates.find(({ rid }) => rid === id) ?? refuse(POST_HAS_CHANGED);

on('GReqOfficialInfo', (_, player, world) => ({
  ...stateOfPosts(world),
  role_rank: candidaciesOf(player).map((poll) => asRank(player, poll, candidateIn(poll, player.role.rid))),
}));

on('GReqOfficialUpdate', (_, _player, world) => updateOf(world));

on('GReqOfficialInformation', ({ unique_id }, _, world) => ({
  official: asOfficial(world, requireHolding(world, unique_id)),
}));

// A post without a poll answers with an empty list, not with a refusal, so the page can still be
// opened.
on('GReqOfficialRankInfo', ({ official_id }, player, world) => {
  const poll = pollFor(world, official_id);
  return { official_ranks: poll ? standings(world, poll).map((one) => asRank(player, poll, one)) : [] };
});

// ── The hall ───────────────────────────────────────────────────────────────────────────────────────────────────────

/** What concerns the player and his clan. */
on('GReqOfficialMainUI', (_, player, world) => {
  wonPostsAreSeen(player);
  const { clan_id } = membership(player);
  // Gives a list of one or none, so that flatMap drops what does not concern the clan. The test of
  // clan_id comes before the comparison because two companies without a clan would otherwise count
  // as clan mates. A player without a clan therefore gets an empty list.
  const tip = (type: Tip, official_id: number, rid: number) => {
    const company = world.playerOf(rid);
    if (!company || !clan_id || membership(company).clan_id !== clan_id) return [];
    return [{ type, official_id, rid, nick: company.role.nick, position: membership(company).position }];
  };
  // A vote that only waits for a player is no news: it would keep the hall's suggestions away for good.
  const isWaiting = (unique_id: number): boolean => motions(world).on[unique_id]?.isBinding === false;
  // An impeach_time still ahead of the clock means that the vote runs. Zero and past times fall
  // out by the same comparison.
  const votes = holdings(world)
    .filter(({ impeach_time, unique_id }) => impeach_time > world.seconds && !isWaiting(unique_id))
    .flatMap(({ against_type, official_id, rid }) =>
      tip(against_type === OfficialDelateType.Public ? Tip.FacesReferendum : Tip.IsImpeached, official_id, rid),
    );
  // A rival's capital is his own affair: only where votes count can the clan help him.
  const candidacies = polls(world)
    .filter(({ elect_end_time, state }) => elect_end_time > world.seconds && !state)
    .flatMap(({ official_id, candidates }) =>
      candidates
        .filter(({ rid }) => rid === player.role.rid || !raisesCapital(official_id))
        .flatMap(({ rid }) => tip(Tip.Stands, official_id, rid)),
    );
  return { list: [...votes, ...candidacies] };
});

on('GReqOfficialScrollBarUI', (_, _player, world) => ({ scroll_bar: government(world).news }));

// ── Taking part ────────────────────────────────────────────────────────────────────────────────────────────────────

/** An election whose voting runs. With the first player in it, its last round begins. */
function enter(world: World, post: number): Poll {
  const poll = pollFor(world, post);
  // Refuses when there is no poll, when its state is already set, or when its end has come. An end
  // equal to the present second counts as over.
  if (!poll || poll.state || poll.elect_end_time <= world.seconds) return refuse(POST_HAS_CHANGED);
  // Happens once for a poll: whoever enters later finds it binding, so the deadline stays where
  // the first player's entry put it. The officials are told after bind, so that they can see the
  // new end.
  if (!poll.isBinding) {
    bind(world, poll, world.seconds + LAST_ROUND);
    tellOfficials(world);
    announce(world.present, Notice.LastOfRace, [[MsgRule.Official, post], LAST_ROUND / MINUTE]);
  }
  return poll;
}

/**
 * Only checks and changes nothing, so it has to run before any payment. The level and the
 * referendum have refusals of their own; clan position, lower post and a candidacy already under
 * way share the last one.
 */
function requireStanding(player: Player, post: number): void {
  const { ElectNeedCompanyLevel, ElectNeedPresident, ElectNeedOfficial, ElectTime } = postRow(post);
  const { position } = membership(player);
  const held = holdingIn(player, treeOf(post));
  // Whoever holds a post in the same tree needs one that the row lists, with more of its term left
  // than the election takes. With ElectTime 3600 and 4000 seconds left he may stand; with exactly
  // 3600 he may not. Whoever holds none passes only if the row asks for none.
  const hasPostBelow = held
    ? listsPost(ElectNeedOfficial, held.official_id) && held.end_time - player.world.seconds > ElectTime
    : needsNoPost(ElectNeedOfficial);
  // The counterpart of requireReferendum, which turns away a player who is standing somewhere.
  // Both tests are needed, or a player could do the two at once by choosing the order.
  const hasReferendum = holdings(player.world).some(
    ({ against_type, impeacher_rid }) =>
      against_type === OfficialDelateType.Public && impeacher_rid === player.role.rid,
  );
  if (player.role.company_level < ElectNeedCompanyLevel) refuse(741202, ElectNeedCompanyLevel);
  if (hasReferendum) refuse(741295);
  // Lower numbers are higher positions, and 0 does not qualify. With ElectNeedPresident 2,
  // positions 1 and 2 pass while 0 and 3 fail.
  const isFit = position > 0 && position <= ElectNeedPresident && hasPostBelow;
  if (!isFit || candidaciesOf(player).length) refuse('refused.cannotStand');
}

function requireBacking(player: Player, amount: number): void {
  const level = officialSetting('Vote_Limit_Level');
  if (player.role.company_level < level) refuse(741202, level);
  // Written as a negation so that NaN or a missing amount is refused too; a test for amount <= 0
  // would let both through.
  if (!(amount > 0)) refuse('refused.nothingToBack');
}

/** Members of several clans vote for a player, and one who keeps his clan out of it. */
const supportersCome = dueInWorld('election-supporters', (world, { post, rid }: { post: number; rid: number }) => {
  // Looks the candidate up again by post and rid, because the poll may have changed between the
  // order and its coming due. If he is gone, nothing happens.
  const candidate = pollFor(world, post)?.candidates.find((one) => one.rid === rid);
  if (!candidate) return;
  // At most three rivals give one vote each, fewer if the world has fewer. Only the first, n = 0,
  // has the last argument true.
  world.rivals.slice(0, 3).forEach((rival, n) => back(candidate, rival, 1, n === 0));
  tellOfficials(world);
});

on('GReqJoinElection', ({ official_id }, player, world) => {
  requireStanding(player, official_id);
  pay(player, { cash: postRow(official_id).NeedCash }, MoneyEvent.OfficialElection);
  // The candidacy is added to the poll that enter returns, so it can only land in an election that
  // still runs.
  enter(world, official_id).candidates.push(newCandidate(player));
  announce(world.present, Notice.StandsForPost, [...who(player), [MsgRule.Official, official_id], String(official_id)]);
  const { rid } = player.role;
  // Supporters come only in a lively world, and only where votes decide, since their single votes
  // would mean nothing as capital.
  if (world.isLively && !raisesCapital(official_id))
    supportersCome.after(world, SUPPORT_AFTER, { post: official_id, rid });
  return {};
});

// A player can raise capital only for himself: the candidate is looked up by his own rid, and
// whoever does not stand for this post is refused. The cash paid is the amount credited, one for
// one.
on('GReqRaiseCapital', ({ official_id, capital }, player, world) => {
  requireBacking(player, capital);
  if (!raisesCapital(official_id)) refuse(POST_HAS_CHANGED);
  pay(player, { cash: capital }, MoneyEvent.OfficialRaiseCapital);
  back(candidateIn(enter(world, official_id), player.role.rid), player, capital);
  return {};
});

// Here rid names any candidate of the poll, the player himself included. One ballot item buys one
// vote, and posts decided by capital are turned away.
on('GReqRaiseVote', ({ official_id, rid, vote_count }, player, world) => {
  requireBacking(player, vote_count);
  if (raisesCapital(official_id)) refuse(POST_HAS_CHANGED);
  pay(player, { item: [{ id: ItemId.Ballot, num: vote_count }] }, MoneyEvent.OfficialElection);
  back(candidateIn(enter(world, official_id), rid), player, vote_count);
  // One happening for each request, however many ballots it carried: five votes at once send the
  // same empty detail as one.
  happened(player, 'voteNum', {});
  return {};
});

on('GReqOfficialResearch', ({ official_id, rid }, player, world) => {
  const { seenBy } = candidateIn(pollFor(world, official_id) ?? refuse(POST_HAS_CHANGED), rid);
  // Comes before the payment, so looking at oneself or a second time at the same rival costs
  // nothing. The answer is empty either way; the amount appears when the rankings are next asked
  // for, through asRank.
  if (rid === player.role.rid || seenBy.includes(player.role.rid)) return {};
  pay(player, { gold: officialSetting('ViewCostGold') }, MoneyEvent.OfficialResearch);
  seenBy.push(player.role.rid);
  return {};
});

/** One's own backers only: another's would give away his amount. */
on('GReqRaiseRecord', ({ official_id }, player, world) => {
  // The lookup by the player's own rid is what keeps the list private: whoever is not a candidate
  // for this post is refused.
  const { backers } = candidateIn(pollFor(world, official_id) ?? refuse(POST_HAS_CHANGED), player.role.rid);
  return {
    list: backers.flatMap(({ rid, num, time, isPrivate }) => {
      const backer = world.playerOf(rid);
      if (!backer) return [];
      const { clan_id, clan_name } = membership(backer);
      // A private backer keeps his name and amount in the list; only the two clan fields are left
      // out.
      return [{ rid, num, time, nick: backer.role.nick, ...(isPrivate ? {} : { clan_id, clan_name }) }];
    }),
  };
});
