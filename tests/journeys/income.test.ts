/*
 * Looks for a board on the map that offers income, taps it once, and checks that the income of all
 * shops moved into cash. The requests seen by the practice server show that a single one did it.
 */
import { expect } from 'vitest';
import type { lumo as Lumo } from '../../src/lumo.ts';
import type { Point } from '../support/player.ts';
import { enterCompany } from '../support/company.ts';
import { journey } from '../support/journey.ts';

declare const lumo: typeof Lumo;

journey('one touch on a bag of money brings the income of all shops', async ({ game }) => {
  const { page, player, faults, account } = await enterCompany(game);
  const money = () =>
    page.evaluate(() => {
      const shops = Object.values(lumo.GameData.ShopList as Record<string, { income: number }>);
      return { cash: Number(lumo.RoleData.Cash), income: shops.reduce((sum, shop) => sum + Number(shop.income), 0) };
    });
  await player.caughtUp();
  /** The first board on the screen that offers income. */
  const bag = await page.waitForFunction((): Point | null => {
    for (const { item } of lumo.MapBlockManager.m_pBlocks.values()) {
      if (item?.showState !== lumo.BuildingNameBoardState.INFO) continue;
      const { x, y, width, height } = item.globalBounds;
      const middle = { x: x + width / 2, y: y + height / 2 };
      // Keeps to the middle of the screen, where the bars at its edges don't catch the tap.
      if (middle.x > 120 && middle.x < 620 && middle.y > 300 && middle.y < 1050) return middle;
    }
    return null;
  });
  const before = await money();
  expect(before.income).toBeGreaterThan(0);

  await player.tap((await bag.jsonValue())!);
  // Cash and income are compared together: 1,000 in cash with 50 waiting must become 1,050 and 0,
  // with nothing lost in between.
  await expect.poll(money).toEqual({ cash: before.cash + before.income, income: 0 });
  await player.photograph('income collected');
  const asked = game.practice.control.requests({ account }).filter((name) => name === 'GReqShopIncomeCollect');
  expect(asked).toHaveLength(1);
  expect(faults).toEqual([]);
});
