import { expect } from 'vitest';
import { gamesOf } from '../../practice/competition/games.ts';
import { company } from '../../practice/company.ts';
import { chooseSeason } from '../../practice/kit/index.ts';
import type { Lumo } from '../../src/lumo.generated.ts';
import { enterCompany } from '../support/company.ts';
import { journey } from '../support/journey.ts';

declare const lumo: Lumo;

const SITE = { x: 6, y: 6 };

journey('a shop opens in the business competition, and the company has paid nothing for it', async ({ game }) => {
  chooseSeason(game.practice.world, 'games');
  const { page, player, faults, account } = await enterCompany(game, 'tycoon');
  const { world } = game.practice;
  const boss = world.player(world.find(account)!);
  const real = () => [boss.role.cash, boss.role.gold, company(boss).shops.map(({ building_id }) => building_id)];
  const before = real();
  const atRest = () =>
    page.waitForFunction(
      () => !lumo.SceneData.IsChanging && !lumo.UpManager.havePanel && !lumo.EffectManager.m_bIsLock,
    );

  await player.tap('MenuPanel.ActivityBcBtn');
  await player.see('BcMain.list_item.list.0');
  await player.photograph('the business competition');
  await player.tap('BcMain.btn_enter');
  await page.waitForFunction(() => lumo.SceneData.inBcMap);
  await atRest();
  await page.waitForFunction(({ x, y }) => !!lumo.SceneData.GetBlockData(x, y), SITE);
  await player.frames(60);
  await player.photograph('the map of the competition');

  await page.evaluate(({ x, y }) => {
    lumo.ApplicationFacade.sendNotification(lumo.SceneOperCommand.BLOCK_INFO, lumo.TileGID.create(y, x));
  }, SITE);
  await player.tap('BcBlockInfo.BtnBuild');
  await player.tap('BlockLayout.shelf.list.3');
  await player.frames(5);
  if (await page.evaluate(() => lumoTest!.rect('UIDialog'))) await player.tap('UIDialog.btnOk');
  await player.photograph('a shop paid for in points');
  await player.tap('BlockLayout.imgConfirm');
  await atRest();
  await player.photograph('a shop in the competition');
  expect(gamesOf(boss)[0].holdings.shops.some(({ x, y }) => x === SITE.x && y === SITE.y)).toBe(true);

  await player.tap('ToolBarPanel.BcBackBtn');
  await player.see('BcMain.list_item.list.0');
  expect(await page.evaluate(() => lumo.SceneData.inBcMap)).toBe(false);
  expect(real()).toEqual(before);
  expect(faults).toEqual([]);
});
