// Pieces of one kind, and words in sets: both come from tasks and go for prizes.
import { RedPointType } from '../../src/boot/main/RedPointType.ts';
import { ActivityTyps } from '../../src/core/shared/activityTypes.ts';
import { asRewards, DAY, type Goods, type Player, settingIn, table, when } from '../kit/index.ts';
import { type TaskEvent, taskEvent } from './collect.ts';

// ── Pieces ─────────────────────────────────────────────────────────────────────────────────────────────────────────

export const pieceId = (): number => settingIn('ActivitySystem', 'Single_Collect_Item_Id');

/** What so many pieces bring, and how often. */
export const PIECE_PRIZES: { pieces: number; limit: number; goods: Goods }[] = [
  { pieces: 3, limit: 5, goods: { silver: 100 } },
  { pieces: 5, limit: 3, goods: { item: [{ id: 9054, num: 3 }], cash: 20000 } },
  { pieces: 8, limit: 2, goods: { item: [{ id: 9053, num: 2 }] } },
  { pieces: 12, limit: 1, goods: { bindingGold: 50 } },
  { pieces: 20, limit: 1, goods: { item: [{ id: 9024, num: 1 }], car: [{ id: 4, etime: 3 * DAY }] } },
];

export const pieces = taskEvent(ActivityTyps.CollectItem, {
  button: 'CollectItem',
  tasks: () => table('SingleCollectTask'),
  rewards: () => table('SingleCollectReward'),
  tellFresh: (player) => player.push('GResSingleCollectTaskFresh', {}),
  details: (player, tell) =>
    tell('GResSingleCollectMessage', {
      tasks: pieces.records(player),
      exchanges: PIECE_PRIZES.map(({ pieces: formula, limit: condition, goods }, n) => ({
        type: n + 1,
        formula,
        condition,
        rewards: asRewards(goods),
        finish: pieces.made(player, n + 1),
      })),
    }),
});

// ── Words ──────────────────────────────────────────────────────────────────────────────────────────────────────────

/** The pigs bring words a day ahead of the hunt. Their tasks are in the same table, by numbers of their own. */
const tasksOf = (areForPigs: boolean) => table('CollectTask').filter(({ TaskId }) => TaskId % 1000 > 80 === areForPigs);

const tellWords =
  (event: () => TaskEvent) =>
  (player: Player, tell: Player['push']): void => {
    const targetOf = (id: number) => table('CollectTask').find(({ TaskId }) => TaskId === id)!.TargetId;
    tell('GResCollectWordMessage', {
      tasks: event()
        .records(player)
        .map(({ task_id, value, status }) => ({ task_id, value, status, target_id: targetOf(task_id) })),
      exchange: table('CollectActivity').map(({ Type: type }) => ({ type, limit: words.made(player, type) })),
    });
  };

export const words = taskEvent(ActivityTyps.CollectionWord, {
  button: 'CollectWord',
  tasks: () => tasksOf(false),
  rewards: () => table('CollectReward'),
  tellFresh: (player) =>
    player.push('GResRedPointInfo', { red_point_type: RedPointType.CollectActivity, red_point_id: 0 }),
  details: tellWords(() => words),
});

/** A season begins at midnight, and its tasks with it. */
when('newDay', (player) => {
  if (words.isOn(player)) player.push('GResCollectWordTaskFresh', {});
});

export const pigs = taskEvent(ActivityTyps.NewYearPig, {
  button: 'NewYearPigBtn',
  tasks: () => tasksOf(true),
  rewards: () => table('CollectReward'),
  // No notice makes the client ask for these.
  tellFresh: (player) => tellWords(() => pigs)(player, player.push.bind(player)),
  details: tellWords(() => pigs),
});

/** Both are claimed by one request. */
export function claimWords(player: Player, taskId: number): void {
  (pigs.isOn(player) ? pigs : words).claim(player, taskId);
}
