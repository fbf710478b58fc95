// What a young server adds: goals on the very first ones, packs for a single recharge, and a contest a day on all others.
import { ClanPosition } from '../../src/core/shared/clanTypes.ts';
import { IGoldType } from '../../src/core/shared/paidGoods.ts';
import { sells } from '../cashier/orders.ts';
import { clanLevelOf } from '../clan/clans.ts';
import { clanOf, membership } from '../clan/membership.ts';
import { company } from '../company.ts';
import {
  corner,
  dayOf,
  every,
  give,
  type Goods,
  incomeOf,
  kindOf,
  MINUTE,
  MoneyEvent,
  type Player,
  ranking,
  refuse,
  type Row,
  seasonal,
  seasonOf,
  sendReward,
  table,
  when,
} from '../kit/index.ts';
import { staffOf } from '../staff/roster.ts';
import { measure } from '../task/measures.ts';
import { wornFrame } from '../role/frames.ts';

const KIND = { pack: 1, goal: 4 };
const tasksOf = (kind: number): Row<'NewServerGoalTask'>[] =>
  table('NewServerGoalTask').filter(({ Type }) => Type === kind);

// ── Goals ──────────────────────────────────────────────────────────────────────────────────────────────────────────

const goals = corner('new-server-goals', () => ({ paid: [] as number[] }));

/** Nobody claims a goal: what is reached is paid. */
function payGoals(player: Player): void {
  if (seasonOf(player).name !== 'pioneers') return;
  for (const { SubType, TaskKey, Condition, Reward } of tasksOf(KIND.goal)) {
    if (goals(player).paid.includes(SubType) || measure(player, TaskKey, Condition.type) < Condition.value) continue;
    goals(player).paid.push(SubType);
    sendReward(player, 'newServer.goal', Reward);
  }
}

/** As a sum of bits. */
export function paidGoals(player: Player): number {
  payGoals(player);
  return goals(player).paid.reduce((mask, goal) => mask + 2 ** goal, 0);
}

every('new-server-goals', MINUTE, (player) => {
  if (player.world.isLively) payGoals(player);
});

// ── Packs for a single recharge ────────────────────────────────────────────────────────────────────────────────────

const packs = seasonal('new-server-packs', () => ({ waiting: [] as number[] }));

const packOf = (type: number): Row<'NewServerGoalTask'> =>
  tasksOf(KIND.pack).find(({ SubType }) => SubType === type) ?? refuse('refused.notOnSale');

export const packStates = (player: Player): number[] =>
  tasksOf(KIND.pack).map(({ SubType }) => Number(packs(player).waiting.includes(SubType)));

export function claimPack(player: Player, type: number): void {
  const own = packs(player);
  if (!own.waiting.includes(type)) refuse('refused.giftNotEarned');
  give(player, packOf(type).Reward, MoneyEvent.AccumulateRechargeReceive);
  own.waiting = own.waiting.filter((one) => one !== type);
}

sells(IGoldType.nsSingle, {
  check(player, { SubType }) {
    if (player.seconds > seasonOf(player).serverOpened + packOf(SubType).Time) refuse('refused.notOnSale');
    if (packs(player).waiting.includes(SubType)) refuse('refused.boughtAlready');
  },
  deliver(player, { SubType }) {
    packs(player).waiting.push(SubType);
    player.push('GResNewServerRechargePosition', { position: packStates(player) });
  },
});

// ── A contest a day ────────────────────────────────────────────────────────────────────────────────────────────────

export const CLAN_CONTEST = 4;
const LISTED = 50;
const COUNTED: Record<number, (player: Player) => number | null> = {
  1: (player) => company(player).shops.length,
  2: (player) => company(player).lands.length,
  3: (player) => staffOf(player).length,
  [CLAN_CONTEST]: clanLevelOf,
  5: ({ role }) => role.cash,
  6: incomeOf,
};

/** The best of the contests that are over, by their type. */
const results = seasonal('new-server-contests', () => ({
  final: {} as Record<number, { rid: number; score: number }[] | undefined>,
}));

export function standingsOf(viewer: Player, type: number) {
  const { world } = viewer;
  const count = COUNTED[type] ?? refuse('refused.notOnSale');
  const final = results(world).final[type]?.flatMap(({ rid, score }) => {
    const player = world.playerOf(rid);
    return player ? [{ player, score }] : [];
  });
  return final?.map((one, place) => ({ ...one, rank: place + 1 })) ?? ranking(world, count).slice(0, LISTED);
}

export const contestantOf = (player: Player) => {
  const { rid, nick, head, company_level } = player.role;
  return { rid, nick, head, company_level, head_url: 0, hanger_id: wornFrame(player) };
};

const within = (rank: number) => (row: { StartRank: number; EndRank: number }) =>
  row.StartRank <= rank && rank <= row.EndRank;

function prizeOf(player: Player, type: number): Goods | undefined {
  const standings = standingsOf(player, type);
  if (type !== CLAN_CONTEST) {
    const rank = standings.find((one) => one.player === player)?.rank ?? 0;
    return table('NewServerRank').find((row) => row.Type === type && within(rank)(row))?.Reward;
  }
  const { clan_id, position } = membership(player);
  const rank = standings.find((one) => clan_id && clanOf(one.player).clan_id === clan_id)?.rank ?? 0;
  const row = table('NewServerRankClan').find(within(rank));
  if (position === ClanPosition.President) return row?.PresidentReward;
  return position === ClanPosition.VicePresident ? row?.VicePresidentReward : row?.MemberReward;
}

when('newDay', (player) => {
  const { name, serverOpened } = seasonOf(player);
  const type = dayOf(player.seconds) - dayOf(serverOpened) - 1;
  if (name !== 'opening' || !COUNTED[type] || kindOf(player) === 'rival') return;
  results(player.world).final[type] ??= standingsOf(player, type).map((one) => {
    return { rid: one.player.role.rid, score: one.score };
  });
  const prize = prizeOf(player, type);
  if (prize) sendReward(player, 'newServer.contest', prize);
});
