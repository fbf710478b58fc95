/*
 * Plays the fruit machine with loaded dice. One test draws each slot in turn and checks where the
 * light rests; the other covers a refused request and a page closed in the middle of a run. Both
 * start from open, with 9000 gold in the sales season.
 */
import { expect, test } from 'vitest';
import { rollFor } from '../../../../../practice/activity/wheels.ts';
import { chooseSeason } from '../../../../../practice/kit/index.ts';
import { fruitSlots } from '../../../../../practice/rules/37-fruit-machine.ts';
import { play } from '../../../../../tests/support/play.ts';
import { ActivityTyps } from '../../../../core/shared/activityTypes.ts';
import { lumo } from '../../../../lumo.ts';
import type { FruitRollerItem } from './FruitRollerItem.ts';

async function open() {
  const game = await play({
    manners: '',
    given(player, world) {
      chooseSeason(world, 'sales');
      player.role.gold = 9000;
    },
  });
  await game.open(lumo.ActivityCommand.LanternAndLover, ActivityTyps.FruitRoller);
  return { game, view: game.view(lumo.FruitRollerView) };
}

test('the light comes to rest on each prize that the server can name', async () => {
  const { game, view } = await open();
  const cells = view.rewardGroup.children as FruitRollerItem[];
  for (const slot of fruitSlots.keys()) {
    game.world.dice.load(rollFor(fruitSlots, slot));
    await game.tap(view.OneRadioBtn);
    expect(view.isRolling).toBe(true);
    await game.until(() => !view.isRolling);
    // isRolling falls when the request goes out, before the light has its final cell. 300 leaves
    // time for the answer, and is well below the 1000 after which the prizes appear.
    await game.wait(300);
    expect(cells.findIndex(({ selectState }) => selectState)).toBe(slot);
    await game.until(() => game.shows(lumo.FruitRollerItemList));
    await game.close();
  }
  expect(lumo.FruitRollerData.FruitMachineInfo?.wheel_times).toBe(10);
});

test('leaving while the light runs draws all the same; a refusal gives the buttons back', async () => {
  const { game, view } = await open();
  game.refuse('GReqUseFruitMachine');
  await game.tap(view.OneRadioBtn);
  // Longer than the longest run of 29 ticks, so the refusal has come by then.
  await game.wait(4000);
  expect([game.shows(lumo.FruitRollerItemList), view.isRolling]).toEqual([false, false]);
  // Both kinds of gold are added up, so it does not matter which one pays.
  const goldOf = ({ gold, binding_gold }: typeof game.player.role): number => gold + binding_gold;
  const gold = goldOf(game.player.role);
  game.world.dice.load(rollFor(fruitSlots, 4));
  await game.tap(view.OneRadioBtn);
  // Closes while the light still runs, so this draw comes from drawUnseen.
  await game.close();
  await game.until(() => game.shows(lumo.FruitRollerItemList));
  expect(goldOf(game.player.role)).toBe(gold - 20);
});
