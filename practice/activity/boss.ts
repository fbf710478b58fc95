// The world boss: one for all companies, who comes back stronger when he is beaten.
import type { GResWorldBossUI } from '../../data/schema/messages.d.ts';
import { SecretaryType } from '../../src/core/shared/SecretaryType.ts';
import {
  corner,
  daily,
  dayOf,
  diceFor,
  dueInWorld,
  every,
  type Goods,
  kindOf,
  MINUTE,
  named,
  type Player,
  ranking,
  sendMail,
  share,
  table,
  when,
  type World,
} from '../kit/index.ts';
import { sideOf } from '../contest/battle.ts';
import { hoursOf, isOpenDay, setting } from './dailyHours.ts';

const BACK_AFTER = 3 * MINUTE;
/** So strong he becomes in a day. */
const TOP_LEVEL = 3;
const FREE_FIGHTS = 5;
const PLACES = 3;

const boss = corner('world-boss', () => ({ day: 0, level: 1, hp: 0, fighters: [] as number[] }));
/** What a company has done against him today. */
export const effort = daily('boss-effort', () => ({
  points: 0,
  fights: FREE_FIGHTS,
  bought: 0,
  taken: [] as number[],
}));
/** Who has the boss on screen, and what yesterday's points were. */
const watch = corner('boss-watch', () => ({ isOn: false, sawOpen: false, day: 0, points: 0 }));

when('login', (player) => void (watch(player).isOn = false));
export const watches = (player: Player, isOn: boolean): void =>
  void Object.assign(watch(player), { isOn, sawOpen: timeLeft(player) > 0 });

const rowOf = (level: number) => table('WorldBoss')[Math.min(level, table('WorldBoss').length) - 1];

/** Everybody hurts the same boss, but meets one of his own size, who also pays accordingly. */
export function metBy(player: Player) {
  const [head] = sideOf(player);
  const equals = table('WorldBoss').filter(({ NPC00 }) => NPC00 <= head!.score);
  return rowOf(Math.max(1, equals.length) + bossOf(player.world).level - 1);
}

/** Each day he begins anew. */
export function bossOf(world: World) {
  const state = boss(world);
  const day = dayOf(world.seconds);
  if (state.day !== day) Object.assign(state, { day, level: 1, hp: rowOf(1).Health, fighters: [] });
  return state;
}

/** Seconds of today's hours that are left; -1 before they begin. */
export function timeLeft(player: Player): number {
  if (!isOpenDay(player, 'World_Boss_Date_For_Week')) return -1;
  const [opens, closes] = hoursOf(player, 'World_Boss_Time');
  return player.seconds < opens ? -1 : Math.max(0, closes - player.seconds);
}

export function viewOf(player: Player): Partial<GResWorldBossUI> & { boss_info: object } {
  const { level, hp } = bossOf(player.world);
  const { points, fights, bought } = effort(player);
  return {
    boss_info: { current_hp: hp, total_hp: rowOf(level).Health, boss_level: metBy(player).Level },
    is_boss_killed: hp <= 0,
    def_point: points,
    left_time: timeLeft(player),
    pk_times: fights,
    bought_times: bought,
  };
}

export const watchers = (world: World): Player[] => world.present.filter((player) => watch(player).isOn);

/** Whoever waits on his page sees him come, and go. */
every('boss-hours', 5, (player) => {
  const own = watch(player);
  const isOpen = timeLeft(player) > 0;
  if (!own.isOn || own.sawOpen === isOpen) return;
  own.sawOpen = isOpen;
  player.push('GResWorldBossUI', viewOf(player));
});

const returns = dueInWorld('boss-returns', (world) => {
  const state = bossOf(world);
  if (state.hp > 0) return;
  const level = Math.min(state.level + 1, TOP_LEVEL);
  Object.assign(state, { level, hp: rowOf(level).Health, fighters: [] });
  for (const player of watchers(world)) player.push('GResWorldBossUI', viewOf(player));
});

const letter = (player: Player, words: string, goods: Goods): unknown =>
  sendMail(player, SecretaryType.MSystemGMReward, { brief: [named(words)], detail: [named(words)], goods });

/** Whoever helped to beat him is paid. Gives the points for the damage. */
export function hit(player: Player, damage: number): number {
  const { world } = player;
  const state = bossOf(world);
  state.hp = Math.max(0, state.hp - damage);
  if (!state.fighters.includes(player.role.rid)) state.fighters.push(player.role.rid);
  const points = 10 * damage;
  effort(player).points += points;
  Object.assign(watch(player), { day: dayOf(player.seconds), points: effort(player).points });
  for (const other of watchers(world)) other.push('GResWorldBossDelHP', { total_hp: state.hp });
  if (state.hp > 0) return points;
  for (const rid of state.fighters) {
    const helper = world.playerOf(rid);
    if (helper && kindOf(helper) !== 'rival') letter(helper, 'bossMail.beaten', metBy(helper).Reward as Goods);
  }
  returns.after(world, BACK_AFTER, {});
  return points;
}

// ── The ranking ────────────────────────────────────────────────────────────────────────────────────────────────────

/** Rivals have been at it since the morning, as well as under the player's eyes. */
function pointsOn(player: Player, day: number): number | null {
  const own = watch(player).day === day ? watch(player).points : 0;
  if (kindOf(player) !== 'rival') return own || null;
  if (player.role.company_level < setting('World_Boss_Open_Level')) return null;
  return own + 10 * diceFor('boss', player.role.rid, day).between(8, 90);
}

export const rankingOf = (player: Player, day = dayOf(player.seconds)) =>
  ranking(player.world, (other) => pointsOn(other, day));

when('newDay', (player) => {
  const place = rankingOf(player, dayOf(player.seconds) - 1).find((one) => one.player === player)?.rank ?? 0;
  if (!place || place > PLACES) return;
  const goods = table('WorldBossRankReward').find(({ Rank }) => Rank === place)?.Reward;
  letter(player, 'bossMail.place', goods as Goods);
});

export const bossShare = share('world-boss', [], (player, { kind }) => {
  if (kind !== 'tycoon') return;
  Object.assign(effort(player), { points: 420, fights: 3, taken: [1] });
  Object.assign(watch(player), { day: dayOf(player.seconds), points: 420 });
});
