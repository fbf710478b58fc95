/*
 * Gathers the ways to other screens from the task, goal and collection tables and from the hints
 * on shortages, then walks them one after another in a single game. Each must leave the starting
 * panel without a toast, and going back must return to it. The ways are kept in a map by their
 * text, so equal ones are walked once and a failure names its way.
 */
import { expect, test } from 'vitest';
import { play } from '../../../tests/support/play.ts';
import { goTo, taskJump } from '../../activity/tiers/goals.ts';
import { lumo } from '../../lumo.ts';
import { canJump, follow } from './jumps.ts';

/** Tables and hints name their screens in plain texts, which no compiler reads. */
test('every way that a task, a goal or a shortage offers opens a screen, and leads back', async () => {
  const game = await play({ like: 'tycoon' });
  const { Config, FailGuideType, FailGuideUtil, TaskCommand, TaskData, UpManager } = lumo;
  const send = (name = '', body?: unknown): void => lumo.ApplicationFacade.sendNotification(name, body);
  const ways = new Map<string, () => void>();

  const centre = [
    ...Object.values(Config.TaskDaily).map(({ OpenId, HView }) => [OpenId, HView] as const),
    ...Object.values(Config.TaskAchievement).map(({ UnityOpenId }) => [UnityOpenId, ''] as const),
  ];
  // Jumps to the map are left out, as they move the map instead of opening a panel. A plain text
  // other than "#" does pass canJump, but follow ignores it, so such a cell would fail below.
  for (const [jump, view] of centre)
    if (canJump(jump, view) && !JSON.stringify(jump).includes('map')) {
      ways.set(JSON.stringify(jump), () => follow(jump, 'first'));
    }
  for (const { OpenInterface } of Object.values(Config.ActivitySevenGoalTask)) {
    if (typeof OpenInterface !== 'object') continue;
    // An interface without a known operation gives no command; send then uses its default name, no
    // panel opens, and the test fails under this key.
    const { command, data } = TaskData.GetTaskOperation(OpenInterface);
    ways.set(`week ${OpenInterface.ui}`, () => send(command, data));
  }
  const counted = [Config.CollectTask, Config.MedalCollectTask, Config.SingleCollectTask];
  for (const { TaskKey } of counted.flatMap((table) => Object.values(table)))
    if (TaskKey !== 'onlineTime') ways.set(TaskKey, () => goTo(taskJump(TaskKey), TaskKey));
  for (const [kind, row] of Object.entries(FailGuideUtil.FailGuideTypeConfig))
    for (const [, name, values = []] of row.WayList)
      // A lease brings its boat along.
      if (name !== lumo.TradeCommand.TRADE_BOAT_BUY)
        ways.set(`${FailGuideType[Number(kind)]} ${name}`, () => send(name, values[0]));

  await game.open(TaskCommand.TASK_DAILY);
  const start = UpManager.CurrentPanel;
  for (const [way, go] of ways) {
    const toasts = game.toasts.length;
    go();
    await game.wait(200);
    expect([UpManager.CurrentPanel !== start, game.toasts.slice(toasts)], way).toEqual([true, []]);
    // Going back is part of the check and also prepares the next round, which compares with the
    // same starting panel.
    UpManager.history(false);
    expect(UpManager.CurrentPanel, way).toBe(start);
  }
});
