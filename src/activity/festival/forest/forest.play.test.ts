/*
 * Plays the forest event through its real views against a practice world: planting, fertilizing,
 * watering in both directions, claiming, refusals and the end of the event. The tests set up the
 * player's garden before the game starts, tap what a player would tap, and then compare the views
 * with the world's own state. The recovery of charges is also checked directly, without a view.
 */
import { expect, test } from 'vitest';
import { garden, GROWTH_OF_WATER, kinds, waterFor } from '../../../../practice/activity/forest.ts';
import { chooseSeason, type Player } from '../../../../practice/kit/index.ts';
import { play } from '../../../../tests/support/play.ts';
import { ActivityTyps } from '../../../core/shared/activityTypes.ts';
import { text } from '../../../core/words.ts';
import { lumo } from '../../../lumo.ts';
import type { RichForestHelpListItem } from './RichForestHelpListItem.ts';
import type { RichForestTaskItem } from './RichForestTaskItem.ts';
import type { RichForestWaterItem } from './RichForestWaterItem.ts';

/**
 * Starts a game with 500 gold and opens the forest page of the festival hub. `given` runs after
 * the gold is set, so a test may override it.
 */
async function open(given: (player: Player) => unknown = () => {}) {
  const game = await play({
    given(player, world) {
      chooseSeason(world, 'sales');
      player.role.gold = 500;
      given(player);
    },
  });
  await game.open(lumo.ActivityCommand.LanternAndLover, ActivityTyps.RichForest);
  return { game, view: game.view(lumo.RichForestActivityView) };
}

/**
 * Prepares a tree that is already planted; without a type it is tree one, the one the view opens
 * on.
 */
const planted =
  (growth: number, type = 1) =>
  (player: Player) =>
    Object.assign(garden(player).trees[type], { isPlanted: true, growth });

/**
 * Both kinds of gold are added up, so the result does not depend on which of them pays.
 */
const goldOf = ({ role }: Player): number => role.gold + role.binding_gold;

test('a tree is planted and fed, a rival waters it, and the player waters the rival’s', async () => {
  const { game, view } = await open();
  const { trees } = garden(game.player);
  const gold = goldOf(game.player);
  // Nothing is planted yet, so this must end in a message and cost nothing; the total spent is
  // compared further down.
  await game.tap(view.fertilizeBtn);
  expect(game.toasts.at(-1)).toBe(text(717854));

  await game.tap(view.plantBtn);
  expect(await game.confirm()).toContain(String(kinds[1].cost));
  expect([trees[1].isPlanted, view.img_tree.visible, view.plantBtn.visible]).toEqual([true, true, false]);

  await game.tap(view.fertilizeBtn);
  await game.confirm();
  await game.celebrate();
  // The first fertilizing gives 30 growth for 10 gold, on top of the price of the sapling.
  expect([trees[1].growth, gold - goldOf(game.player)]).toEqual([30, kinds[1].cost + 10]);

  // The rival needs a planted tree one as well, because the player waters it later on.
  const rival = game.world.rivals.find((one) => garden(one).trees[1].isPlanted)!;
  waterFor(rival, game.player, 1);
  await game.until(() => view.growProgress.value === 30 + GROWTH_OF_WATER);
  expect(game.row<RichForestHelpListItem>(view.m_helpList, 0).lbl_name.text).toContain(
    game.manners.heard(rival.role.nick),
  );
  // The goal of 40 is out of reach at 30 and becomes due only through the rival's watering.
  const tier = game.row<RichForestTaskItem>(view.m_taskListView.list, 0);
  expect(tier.getBtn.text).toBe(text(717811));
  await game.tap(tier.getBtn);
  expect([trees[1].taken, tier.hasGet.visible]).toEqual([[40], true]);

  await game.tap(view.waterBtn);
  const water = game.view(lumo.RichForestWaterView);
  await game.type(water.itemNameInput, rival.role.nick);
  await game.tap(water.searchBtn);
  // Taken just before the tap, so the difference holds this one watering and nothing else.
  const before = garden(rival).trees[1].growth;
  await game.tap(game.row<RichForestWaterItem>(water.m_itemList.list, 0).m_btn);
  await game.celebrate();
  expect(game.shows(lumo.RichForestWaterView)).toBe(false);
  // The player's tree reaches 48: 30 from fertilizing, then the rival's watering, and the rest for
  // having watered another's tree.
  expect([garden(rival).trees[1].growth - before, trees[1].growth]).toEqual([GROWTH_OF_WATER, 48]);

  await game.tap(view.waterBtn);
  const again = game.view(lumo.RichForestWaterView);
  // One of five charges is spent. After 90 seconds it is back and the countdown disappears, so the
  // line ends with the count.
  expect(again.lbl_waterTimes.text).toContain('4/5');
  await game.skip({ seconds: 90 });
  await game.until(() => again.lbl_waterTimes.text.endsWith('5/5'));
});

// Five charges at most, one back every 90 seconds. A clock that is one second ahead must neither
// take a charge away nor make the wait 91 seconds. At exactly 90 seconds, 3 become 4 and a whole
// new wait begins; at 180 both missing ones are back and there is no wait.
test.each([
  ['the first, half a minute ago', 30, 4, { left: 4, next: 60 }],
  ['the server’s clock is ahead', -1, 4, { left: 4, next: 90 }],
  ['the moment at which one comes back', 90, 3, { left: 4, next: 90 }],
  ['all are back', 180, 3, { left: 5, next: null }],
])('waterings come back: %s', async (_, ago, watering_times, expected) => {
  await play();
  const { RichForestData, Utils } = lumo;
  Object.assign(RichForestData, { operate_time: Utils.getServerTime() - ago, watering_times });
  expect(RichForestData.charges()).toEqual({ most: 5, ...expected });
  // A time of 0 means never watered, which counts as full even though the stored number of charges
  // is 0.
  Object.assign(RichForestData, { operate_time: 0, watering_times: 0 });
  expect(RichForestData.charges()).toEqual({ most: 5, left: 5, next: null });
});

test('a refused sapling can be asked for again, and a grown tree needs nothing', async () => {
  // Tree two is fully grown, while tree one, on which the view opens, is still unplanted.
  const { game, view } = await open(planted(400, 2));
  game.refuse('GReqPlantTreeBuy');
  await game.tap(view.plantBtn);
  await game.confirm();
  // After the refusal the record has to be current again, or the second tap on the button would do
  // nothing.
  expect([lumo.RichForestData.isTreeBuy, garden(game.player).trees[1].isPlanted]).toEqual([false, false]);
  await game.tap(view.plantBtn);
  await game.confirm();
  expect(garden(game.player).trees[1].isPlanted).toBe(true);

  // The tab is found by its name: 717806 + 2 is the text of tree two.
  await game.tap(text(717808));
  expect(view.lbl_progress.text).toBe(`${text(717803)}400/400`);
  await game.tap(view.waterBtn);
  await game.tap(view.fertilizeBtn);
  // In the order of the taps: first the message for watering, then the one for fertilizing.
  expect(game.toasts.slice(-2)).toEqual([text(717852), text(717851)]);
});

test('a tree that others have watered until it was fully grown is shown so', async () => {
  const { game, view } = await open(planted(10));
  await game.tap(view.waterBtn);
  const { list } = game.view(lumo.RichForestWaterView).m_itemList;
  // It has to be another player's tree with room to grow: an own tree would bring up a question,
  // and a full one would be turned down by the row itself.
  const place = game
    .view(lumo.RichForestWaterView)
    .m_itemList.items.findIndex(({ rid, growth, type }) => rid !== game.player.role.rid && growth < kinds[type].limit);
  const row = game.row<RichForestWaterItem>(list, place);
  const { rid, type } = row.data!;
  // Changed in the world only, after the list was loaded, so the row still believes there is room
  // and sends its request.
  garden(game.world.playerOf(rid)!).trees[type].growth = kinds[type].limit;
  await game.tap(row.m_btn);
  // The row is fetched anew on each try, since the reloaded list brings new data.
  await game.until(() => game.row<RichForestWaterItem>(list, place).data?.growth === kinds[type].limit);
});

test('a forest that has ended closes its hub', async () => {
  const { game } = await open(planted(10));
  // An end far in the past; asking `stillRuns` is then enough to close the hub and show the
  // message.
  lumo.LanternAndLoverData.festivalData[ActivityTyps.RichForest]!.end_time = 1;
  // Within a second the hub itself would turn to another page.
  expect(lumo.RichForestData.stillRuns()).toBe(false);
  await game.until(() => !game.shows(lumo.LanternAndLoverPanel));
  expect(game.toasts).toContain(text(744199));
});
