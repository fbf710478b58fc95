// Who holds which post and which elections run: one government for the whole world.
import type { GResOfficialUpdate, Mansion } from '../../data/schema/messages.d.ts';
import { SecretaryType } from '../../src/core/shared/SecretaryType.ts';
import { OfficialDelateType, type OfficialSettlementState, OfficialType } from '../../src/official/model/enums.ts';
import { rankOfPost, treeOf } from '../../src/official/model/posts.ts';
import { findClan } from '../clan/clans.ts';
import { membership } from '../clan/membership.ts';
import {
  corner,
  dueInWorld,
  type Fields,
  happened,
  MsgRule,
  type Player,
  refuse,
  sendMail,
  settingIn,
  table,
  type World,
  writeArguments,
} from '../kit/index.ts';
import type { Argument } from '../kit/mail.ts';
import { insignia } from '../social/chat.ts';
import { wornFrame } from '../role/frames.ts';

/** The error code at which the client asks for the posts again. */
export const POST_HAS_CHANGED = 20007;
const NEWS_KEPT = 6;

/** What a holding reads while no vote runs against it. */
export const UNCHALLENGED = {
  impeach_time: 0,
  against_type: OfficialDelateType.Delate,
  impeacher_rid: 0,
  agree: 0,
  oppose: 0,
  referendum_state: 0,
};

export type Holding = typeof UNCHALLENGED & {
  unique_id: number;
  official_id: number;
  rid: number;
  end_time: number;
  impeach_shield: number;
  depost_num: number;
  enounce: string;
};

export interface Candidate {
  rid: number;
  /** Capital or votes. */
  resource: number;
  time: number;
  backers: { rid: number; num: number; time: number; isPrivate?: boolean }[];
  /** Who has paid to see the amount. */
  seenBy: number[];
}

export interface Poll {
  official_id: number;
  people: number;
  state: OfficialSettlementState;
  elect_end_time: number;
  count_end_time: number;
  candidates: Candidate[];
  /** It ends at its time. Until a player takes part it is only called again, so that it waits for him. */
  isBinding: boolean;
}

/** Lines of the hall's board. Each takes a company's name and a post. */
export enum News {
  Elected = 1,
  Impeached = 2,
  VotedOut = 3,
  Recalled = 4,
}

declare module '../kit/happenings.ts' {
  interface Happenings {
    seated: { holding: Holding };
    unseated: { holding: Holding };
  }
}

export const government = corner('government', () => ({
  holdings: [] as Holding[],
  polls: [] as Poll[],
  news: [] as { type: News; args: string }[],
}));

export const postRow = (post: number) =>
  table('Official').find(({ OfficialId }) => OfficialId === post) ?? refuse(POST_HAS_CHANGED);

export const officialSetting = (key: string): number => settingIn('OfficialSystem', key);

export const isRival = (company: Player): boolean => company.world.rivals.includes(company);

// ── Looking up ─────────────────────────────────────────────────────────────────────────────────────────────────────

/** Those whose company stands: one can be begun afresh at the desk. */
export const holdings = (world: World): Holding[] =>
  government(world).holdings.filter(({ rid }) => world.playerOf(rid));

export const holdersOf = (world: World, post: number): Holding[] =>
  holdings(world).filter(({ official_id }) => official_id === post);

export const holdingsOf = ({ world, role }: Player): Holding[] =>
  government(world).holdings.filter(({ rid }) => rid === role.rid);

export const holdingIn = (company: Player, tree: number): Holding | undefined =>
  holdingsOf(company).find(({ official_id }) => treeOf(official_id) === tree);

export const highestHolding = (company: Player): Holding | undefined =>
  holdingsOf(company).sort((a, b) => rankOfPost(b.official_id) - rankOfPost(a.official_id))[0];

export const requireHolding = (world: World, uniqueId: number): Holding =>
  holdings(world).find(({ unique_id }) => unique_id === uniqueId) ?? refuse(POST_HAS_CHANGED);

export const candidaciesOf = ({ world, role }: Player): Poll[] =>
  government(world).polls.filter(({ candidates }) => candidates.some(({ rid }) => rid === role.rid));

// ── Taking and leaving office ──────────────────────────────────────────────────────────────────────────────────────

/** Rivals are returned for term after term; a player's term ends. */
const termEnds = dueInWorld('official-term', (world, { unique_id }: { unique_id: number }) => {
  const holding = holdings(world).find((one) => one.unique_id === unique_id);
  if (!holding) return;
  const holder = world.playerOf(holding.rid)!;
  if (isRival(holder)) return void (holding.end_time = beginTerm(world, holding));
  unseat(world, holding);
  sendMail(holder, SecretaryType.MOfficialExpire, { detail: [[MsgRule.Official, holding.official_id]] });
  tellOfficials(world);
});

const beginTerm = (world: World, { unique_id, official_id }: Holding): number =>
  termEnds.after(world, postRow(official_id).InTime, { unique_id });

/**
 * Puts a company into a post, in place of the one it held in that tree. Where the post is full, the longest in it makes
 * way. Samples and tests begin here too. It is the caller who says `tellOfficials`.
 */
export function seat(company: Player, post: number): Holding {
  const { world, role } = company;
  const [former, others] = [holdingIn(company, treeOf(post)), holdersOf(world, post)];
  const ousted = others.length >= postRow(post).Number && former?.official_id !== post ? others[0] : undefined;
  const kept = government(world);
  const fresh = { ...UNCHALLENGED, end_time: 0, impeach_shield: 0, depost_num: 0, enounce: '' };
  kept.holdings.push({ ...fresh, unique_id: world.newId(), official_id: post, rid: role.rid });
  const holding = kept.holdings.at(-1)!;
  holding.end_time = beginTerm(world, holding);
  for (const gone of [ousted, former]) if (gone) unseat(world, gone);
  showInsignia(company);
  happened(company, 'seated', { holding });
  return holding;
}

/** Ends a holding; an election is called for the seat. It is the caller who says `tellOfficials`. */
export function unseat(world: World, holding: Holding): void {
  const kept = government(world);
  kept.holdings = kept.holdings.filter(({ unique_id }) => unique_id !== holding.unique_id);
  termEnds.cancel(world, { unique_id: holding.unique_id });
  const holder = world.playerOf(holding.rid);
  if (!holder) return;
  showInsignia(holder);
  happened(holder, 'unseated', { holding });
}

function showInsignia(company: Player): void {
  const trees = [OfficialType.Trade, OfficialType.Regional];
  insignia(company).officialIds = trees.map((tree) => holdingIn(company, tree)?.official_id ?? 0);
}

// ── Telling ────────────────────────────────────────────────────────────────────────────────────────────────────────

export function putOnBoard(type: News, company: Player, post: number): void {
  const kept = government(company.world);
  const args: Argument[] = [company.role.nick, [MsgRule.Official, post]];
  kept.news = [{ type, args: writeArguments(args) }, ...kept.news].slice(0, NEWS_KEPT);
}

export function looksOf(company: Player) {
  const { rid, nick, head, company_level } = company.role;
  const { clan_name } = membership(company);
  return { rid, nick, head, company_level, hanger_id: wornFrame(company), clan_name };
}

/** A holding as it is sent. */
export function asOfficial(world: World, holding: Holding) {
  const holder = world.playerOf(holding.rid)!;
  const { clan_id } = membership(holder);
  return {
    ...holding,
    ...looksOf(holder),
    clan_id,
    clan_level: findClan(world, clan_id)?.level ?? 0,
    impeacher: world.playerOf(holding.impeacher_rid)?.role.nick ?? '',
    rank_time: candidaciesOf(holder).at(0)?.elect_end_time ?? 0,
  };
}

/** The elections, of which those that nobody came to have been called again. */
export function polls(world: World): Poll[] {
  const all = government(world).polls;
  for (const poll of all.filter(({ isBinding, elect_end_time }) => !isBinding && elect_end_time <= world.seconds)) {
    const { ElectTime, CountTime } = postRow(poll.official_id);
    poll.elect_end_time = world.seconds + ElectTime;
    poll.count_end_time = poll.elect_end_time + CountTime;
  }
  return all;
}

export const stateOfPosts = (world: World) => ({
  official_systems: polls(world).map(({ official_id, people, state, elect_end_time, count_end_time }) => ({
    official_id,
    people,
    state,
    elect_end_time,
    count_end_time,
  })),
  officials: holdings(world).map((holding) => asOfficial(world, holding)),
});

const mansionLists: ((world: World) => Partial<Mansion>[])[] = [];

/** Says which mansions every update lists. */
export function listsMansions(list: (world: World) => Partial<Mansion>[]): void {
  mansionLists.push(list);
}

export const updateOf = (world: World): Fields<GResOfficialUpdate> => ({
  ...stateOfPosts(world),
  buildings: mansionLists.flatMap((list) => list(world)),
});

/** After every change of a post, an election or a mansion. */
export function tellOfficials(world: World): void {
  for (const player of world.present) player.push('GResOfficialUpdate', updateOf(world));
}
