import { expect } from 'vitest';
import type { Lumo } from '../../src/lumo.generated.ts';
import { enterCompany } from '../support/company.ts';
import { journey } from '../support/journey.ts';

declare const lumo: Lumo;

journey('the cup over the square leads in, and is claimed', async ({ game }) => {
  const { page, player, faults } = await enterCompany(game);
  await page.evaluate(() => {
    const { X, Y } = Object.values(lumo.Config.RoleNpc).find((npc) => npc?.NpcType === 3007)!;
    const town = { mapType: lumo.AppConfig.MAP_TOWN, serverId: 0, offsetX: 0, offsetY: 0 };
    lumo.ApplicationFacade.sendNotification(lumo.MapCommand.MAP_CHANGE, { ...town, col: X, row: Y });
  });
  const findCup = () =>
    page.waitForFunction(() => {
      for (const { item } of lumo.MapBlockManager.m_pBlocks.values()) {
        if (item?.showState !== lumo.BuildingNameBoardState.SquareIcon) continue;
        const { x, y, width, height } = item.globalBounds;
        return { x: x + width / 2, y: y + height / 2 };
      }
      return null;
    });
  await findCup();
  await player.caughtUp();
  await player.photograph('the cup over the square');
  await player.tap((await (await findCup()).jsonValue())!);
  await player.tap('SquareView.AcceptBtn');
  await expect.poll(() => page.evaluate(() => lumo.SquareModule.GetCupCdTime(1))).toBeGreaterThan(0);
  await player.photograph('the square');
  expect(faults).toEqual([]);
});
