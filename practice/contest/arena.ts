// The clan arena: a round for each window, in which players, rivals and the computer hold the posts.
import type { GResBattle, GResRoleClanArenaRecord } from '../../data/schema/messages.d.ts';
import { arenaHours } from '../../src/core/shared/clanHours.ts';
import { SecretaryType } from '../../src/core/shared/SecretaryType.ts';
import { boostOf } from '../activity/sales.ts';
import { membership } from '../clan/membership.ts';
import {
  corner,
  daily,
  diceFor,
  due,
  dueInWorld,
  kindOf,
  MINUTE,
  MsgRule,
  type Player,
  refuse,
  sendMail,
  table,
  valueIn,
  type World,
} from '../kit/index.ts';
import { attackerWon, computerSide, fight, keepBattle, type Side, sideOf } from './battle.ts';

const FREE_SEARCHES = 5;
const KEPT_RECORDS = 30;
/**
 * A player's newly won post is first attacked after four minutes. Later attacks follow at five
 * times that, every twenty minutes, while he holds it.
 */
const ATTACKED_AFTER = 4 * MINUTE;
const CLOSED = 'refused.arenaClosed';

export interface Post {
  type: number;
  /**
   * Counts from 1 within its type, and picks the computer's team for the post by the `Index` of
   * `ClanBattleNPC`.
   */
  position: number;
  /** 0 for the computer. */
  rid: number;
  /**
   * When the present holder took the post. Points are counted from here, so every change of holder
   * must reset it.
   */
  since: number;
}

const field = corner('arena-round', () => ({
  /** When the round ends, by the world's clock like all that is kept here; 0 between rounds. */
  end: 0,
  posts: [] as Post[],
  /** Points of posts that have changed hands since. */
  earned: [] as { type: number; rid: number; points: number }[],
}));

export const arena = corner('clan-arena', () => ({
  /** What the last search has found, until it is fought for. */
  found: null as Pick<Post, 'type' | 'position'> | null,
  /** The newest first. */
  records: [] as GResRoleClanArenaRecord[],
}));

export const searches = daily('arena-searches', () => ({ left: FREE_SEARCHES, made: 0, purchases: 0 }));

export const levelRow = (type: number) =>
  table('ClanBattleType').find(({ Type }) => Type === type) ?? refuse('refused.arenaLevel');

/**
 * Both bounds are inclusive.
 */
const rivalsFor = ({ world }: Player, type: number): Player[] => {
  const { MatchLowLevelMin, MatchHightLevelMin } = levelRow(type);
  return world.rivals.filter(
    ({ role }) => role.company_level >= MatchLowLevelMin && role.company_level <= MatchHightLevelMin,
  );
};

/** The round of this moment, which is dealt when it is first looked at. */
export function round(player: Player) {
  const { world } = player;
  const state = field(world);
  // Only the end of the window matters here. Without one, the state is returned as it is, with no
  // new round dealt.
  const [, , until] = arenaHours(String(valueIn('SystemStr', 'Clan_Battle_Time')), world.seconds);
  if (!until || state.end > world.seconds) return state;
  // Set before the posts are dealt, because the dice below are keyed on it.
  state.end = until.getTime() / 1000;
  roundEnds.at(world, state.end, {});
  state.posts = table('ClanBattleType').flatMap(({ Type: type, PostNum }) => {
    const dice = diceFor('arena', state.end, type);
    // `pop` takes each rival out of the list, so none gets two posts of one type; once it is
    // empty, the computer fills in. With seven posts, positions 1, 4 and 7 are the computer's.
    const rivals = dice.shuffled(rivalsFor(player, type));
    // Every third post is the computer's, and so is the last and weakest.
    return Array.from({ length: PostNum }, (_, n) => ({
      type,
      position: n + 1,
      rid: (PostNum - 1 - n) % 3 ? (rivals.pop()?.role.rid ?? 0) : 0,
      since: world.seconds - dice.between(3, 40) * MINUTE,
    }));
  });
  return state;
}

export function openRound(player: Player) {
  const state = round(player);
  return state.end > player.world.seconds ? state : refuse(CLOSED);
}

/**
 * Looking for the post goes through `round`, so it may deal a new one.
 */
export const postOf = (player: Player): Post | undefined =>
  round(player).posts.find(({ rid }) => rid === player.role.rid);

export function clanOfHolder({ world }: Player, { rid }: Pick<Post, 'rid'>): number {
  const holder = rid ? world.playerOf(rid) : undefined;
  return holder ? membership(holder).clan_id : 0;
}

/**
 * A computer's post reads as clan 0. Without the test of `rid` it would count as ours for a player
 * whose `clan_id` is 0.
 */
export const isOurs = (player: Player, post: Post): boolean =>
  post.rid > 0 && clanOfHolder(player, post) === membership(player).clan_id;

export const clanHoldsArenaPost = (player: Player): boolean => round(player).posts.some((post) => isOurs(player, post));

/** One each time that the clock's minute turns, as the client counts. */
const pointsOf = ({ seconds }: World, { since }: Post): number =>
  Math.floor(seconds / MINUTE) - Math.floor(since / MINUTE);

/** Who has earned what on a level; one company may stand there more than once. */
export function scoresOn(player: Player, type: number) {
  const { earned, posts } = field(player.world);
  // Copies, so that the points never end up on the posts themselves. A post taken a second before
  // the minute turns has its first point a second later.
  const running = posts.map((post) => ({ ...post, points: pointsOf(player.world, post) }));
  return [...earned, ...running].filter((score) => score.type === type && score.rid > 0);
}

/**
 * Adds up every spell on the level: 12 points from a post since lost and 3 from the one held now
 * make 15.
 */
export const ownScore = (player: Player, type: number): number =>
  scoresOn(player, type).reduce((sum, { rid, points }) => sum + (rid === player.role.rid ? points : 0), 0);

/**
 * An id without a company is also defended by the computer, so the table needs a row for every
 * position of every type.
 */
export function defenders(player: Player, { type, position, rid }: Post): Side {
  const holder = rid ? player.world.playerOf(rid) : undefined;
  if (holder) return sideOf(holder);
  return computerSide(table('ClanBattleNPC').find(({ Type, Index }) => Type === type && Index === position)!);
}

export function handOver(player: Player, post: Post, rid: number): void {
  const { world } = player;
  const [loser, winner] = [post.rid, rid].map((id) => world.playerOf(id));
  // The loser's points must be written down before the next line resets `since`, or his time at
  // the post would be lost.
  field(world).earned.push({ type: post.type, rid: post.rid, points: pointsOf(world, post) });
  Object.assign(post, { rid, since: world.seconds });
  if (loser) attack.cancel(loser);
  // Only a real player is attacked later, and only in a world whose rivals are allowed to act.
  if (winner && kindOf(winner) !== 'rival' && world.isLively) attack.after(winner, ATTACKED_AFTER, {});
}

export function record(player: Player, type: number, battle: GResBattle): void {
  // The first round is the boss's seat, the one that carries a company's `rid` and `nick`.
  const [{ attacker, defender }] = battle.rounds;
  const rid = attacker?.rid ?? 0;
  const nick = (rid === player.role.rid ? defender : attacker)?.nick ?? '';
  const record_id = keepBattle(player.world, battle);
  // `rid` is always the attacker's, while `nick` names the other side. `win_tag` tells whether the
  // attacker won, so 1 in a defender's record means that he lost.
  const entry = { record_id, rid, nick, type, win_tag: Number(attackerWon(battle)), time: player.seconds };
  arena(player).records = [entry, ...arena(player).records].slice(0, KEPT_RECORDS);
}

/** Another company fights for the player's post. */
export function attackPost(player: Player, post: Post, other: Player): GResBattle {
  // The other company comes first because it attacks, which also gives it the extra point between
  // equals.
  const battle = fight(sideOf(other), sideOf(player));
  record(player, post.type, battle);
  if (!attackerWon(battle)) return battle;
  handOver(player, post, other.role.rid);
  const { rid, nick } = other.role;
  sendMail(player, SecretaryType.RClanAreaFightRobbed, { detail: [[MsgRule.RoleId, rid], nick, String(post.type)] });
  return battle;
}

const attack = due('arena-attack', (player) => {
  const post = postOf(player);
  if (!post) return;
  const isSeated = (rival: Player): boolean => field(player.world).posts.some(({ rid }) => rid === rival.role.rid);
  // Candidates fit the level of the post, hold no post themselves and belong to another clan.
  const idle = rivalsFor(player, post.type).filter(
    (rival) => !isSeated(rival) && membership(rival).clan_id !== membership(player).clan_id,
  );
  if (idle.length) attackPost(player, post, player.world.dice.pick(idle));
  // `handOver` changes this same object, so the test sees whether the post was lost just now. If
  // it was not, the next attack is set.
  if (post.rid === player.role.rid) attack.after(player, 5 * ATTACKED_AFTER, {});
});

const roundEnds = dueInWorld('arena-round-over', (world) => {
  for (const player of world.companies.filter((company) => kindOf(company) !== 'rival')) {
    // Rounded down on each level separately: with a `UnitScore` of 10, 25 points pay for two units
    // and the other 5 are lost.
    const earned = table('ClanBattleType').reduce(
      (sum, { Type, UnitScore, SilverPerUnitScore }) =>
        sum + Math.floor(ownScore(player, Type) / UnitScore) * SilverPerUnitScore,
      0,
    );
    const silver = earned + boostOf(player, 'ClanAreanAddition', earned);
    if (silver) sendMail(player, SecretaryType.MClanFight, { goods: { silver } });
    attack.cancel(player);
    arena(player).found = null;
  }
  // Cleared only after everybody is paid, since `ownScore` reads the posts and the earned points
  // from here.
  Object.assign(field(world), { end: 0, posts: [], earned: [] });
});
