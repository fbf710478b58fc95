/*
 * Checks on two festival pages that nothing is bought at a price that has gone out of date. Each
 * test makes a purchase, loses the request for the new record, tries again at once and finds that
 * nothing more is sent. Once a later record has come, the next purchase goes at its new price.
 */
import { expect, test } from 'vitest';
import { garden } from '../../../practice/activity/forest.ts';
import { chooseSeason, type Player } from '../../../practice/kit/index.ts';
import { play } from '../../../tests/support/play.ts';
import { ActivityTyps } from '../../core/shared/activityTypes.ts';
import { text } from '../../core/words.ts';
import { lumo } from '../../lumo.ts';

/**
 * The gold is set before `given` runs, so a test may still change it.
 */
async function open(type: ActivityTyps, given: (player: Player) => unknown = () => {}) {
  const game = await play({
    given(player, world) {
      chooseSeason(world, 'sales');
      player.role.gold = 900;
      given(player);
    },
  });
  await game.open(lumo.ActivityCommand.LanternAndLover, type);
  // Counts the requests of that name so far, not just whether there was one.
  const sent = (name: string): number => game.requests.filter((one) => one === name).length;
  return { game, sent };
}

test('after the free draw nothing is drawn until its price is known, even if the record gets lost', async () => {
  const { game, sent } = await open(ActivityTyps.Treasury);
  const page = game.view(lumo.TreasuryPanel);
  expect(page.m_lblOne.text).toBe(text(716507, 1));
  game.lose('GReqActivityConfigDetailed');
  await game.tap(page.m_gpOneTimes);
  await game.until(() => game.shows(lumo.ShowRandomItemList));
  await game.close();
  // An empty label means that the price is unknown; the tap that follows must send nothing, so the
  // count stays at 1.
  expect(page.m_lblOne.text).toBe('');
  await game.tap(page.m_gpOneTimes);
  expect(sent('GReqTreasure')).toBe(1);
  await game.until(() => page.m_lblOne.text === '20');
  await game.tap(page.m_gpOneTimes);
  expect(sent('GReqTreasure')).toBe(2);
});

test('a tree is not fed again at the price of the first time', async () => {
  const { game, sent } = await open(ActivityTyps.RichForest, (player) =>
    Object.assign(garden(player).trees[1], { isPlanted: true, growth: 10 }),
  );
  const view = game.view(lumo.RichForestActivityView);
  await game.tap(view.fertilizeBtn);
  game.lose('GReqActivityConfigDetailed');
  expect(await game.confirm()).toContain('10');
  await game.celebrate();
  await game.tap(view.fertilizeBtn);
  // Neither a question nor a second request: the page still holds the record from before the first
  // feeding.
  expect([game.shows(lumo.UIDialog), sent('GReqPlantTreeFertilizer')]).toEqual([false, 1]);
  await game.until(() => view.treeInfo!.fertilizer_times === 1);
  await game.tap(view.fertilizeBtn);
  // The first feeding cost 10; with `fertilizer_times` at 1 the question names 12.
  expect(await game.confirm()).toContain('12');
});
