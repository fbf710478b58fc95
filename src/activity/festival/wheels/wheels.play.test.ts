import { expect, test } from 'vitest';
import { rollFor } from '../../../../practice/activity/wheels.ts';
import { chooseSeason, itemCount, type Player } from '../../../../practice/kit/index.ts';
import { coinPrizes } from '../../../../practice/rules/37-coin-wheel.ts';
import { play } from '../../../../tests/support/play.ts';
import { ActivityTyps } from '../../../core/shared/activityTypes.ts';
import { lumo } from '../../../lumo.ts';

async function open(type: ActivityTyps, given: (player: Player) => unknown = () => {}) {
  const game = await play({
    given(player, world) {
      chooseSeason(world, 'sales');
      player.role.gold = 5000;
      given(player);
    },
  });
  await game.open(lumo.ActivityCommand.LanternAndLover, type);
  return game;
}

/** The slot under the pointer, told from where the slots are on the screen. */
const shownSlot = (view: {
  RewardsGroup: { children: readonly { localToGlobal(x: number, y: number): { y: number } }[] };
}) => {
  const heights = view.RewardsGroup.children.map((slot) => slot.localToGlobal(65, 75).y);
  return heights.indexOf(Math.min(...heights));
};

test('the coin wheel stops on each prize that the server can name', async () => {
  const game = await open(ActivityTyps.CoinLuckyRoller);
  const view = game.view(lumo.CoinLuckyRoller);
  for (const [slot, [id, count]] of coinPrizes.entries()) {
    const had = itemCount(game.player, id);
    game.world.dice.load(rollFor(coinPrizes, slot));
    await game.tap(view.OneRadioBtn);
    await game.until(() => game.shows(lumo.ShowRandomItemList));
    expect([slot, shownSlot(view), itemCount(game.player, id) - had]).toEqual([slot, slot, count]);
    expect(lumo.BagData.GetNum(id)).toBe(itemCount(game.player, id));
    await game.close();
  }
});
