import { expect, test } from 'vitest';
import { chooseSeason } from '../../../practice/kit/index.ts';
import { play } from '../../../tests/support/play.ts';
import { IEffectType } from '../../anim/celebration/IEffectType.ts';
import { ActivityTyps } from '../../core/shared/activityTypes.ts';
import { lumo } from '../../lumo.ts';

test('on a high screen, too, the water falls on the tree', async () => {
  const game = await play({ given: (_, world) => chooseSeason(world, 'sales') });
  await game.open(lumo.ActivityCommand.LanternAndLover, ActivityTyps.RichForest);
  const page = game.view(lumo.RichForestActivityView);
  /** How far below the page's edge the can comes up, 100 above the scene's middle. */
  const water = async (height: number): Promise<number> => {
    await game.resize(height);
    lumo.EffectManager.startupEffect(IEffectType.WaterTree);
    await game.wait(300);
    const scene = game.view(lumo.EffectWaterTree).m_pMainGroup;
    const { y } = scene.localToGlobal(0, scene.height / 2 - 100);
    await game.until(() => !game.shows(lumo.EffectWaterTree));
    return y - page.globalBounds.y;
  };
  const usual = await water(1334);
  expect(Math.abs((await water(1624)) - usual)).toBeLessThan(30);
});
