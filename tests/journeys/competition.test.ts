/*
 * Enters the separate map of the business competition, builds a shop on a fixed block, staffs it,
 * appoints a director to a public building and finds the player in the local ranking. Taps go
 * through the interface where they can, while notifications open the panels of a given block or
 * shop. Results are read from the page and from the practice world. The real company's cash, gold
 * and shops are compared at the end with their state before the start.
 */
import { expect } from 'vitest';
import { gamesOf, START_POINTS } from '../../practice/competition/games.ts';
import { company } from '../../practice/company.ts';
import { chooseSeason } from '../../practice/kit/index.ts';
import type { Lumo } from '../../src/lumo.generated.ts';
import { enterCompany } from '../support/company.ts';
import { journey } from '../support/journey.ts';

declare const lumo: Lumo;

const SITE = { x: 6, y: 6 };

journey(
  'a shop of the business competition opens, earns and is ranked, and costs the company nothing',
  async ({ game }) => {
    chooseSeason(game.practice.world, 'games');
    const { page, player, faults, account } = await enterCompany(game, 'tycoon');
    const { world } = game.practice;
    const boss = world.player(world.find(account)!);
    // Read afresh at each call, so the values from before and after can be compared; a shop gained
    // or lost would show in the list of buildings.
    const real = () => [boss.role.cash, boss.role.gold, company(boss).shops.map(({ building_id }) => building_id)];
    const before = real();
    // Nothing may be changing, open, locked or playing, since a panel or effect could catch the
    // next tap.
    const atRest = () =>
      page.waitForFunction(() => {
        const { m_bIsLock, m_bIsPlaying } = lumo.EffectManager;
        return !lumo.SceneData.IsChanging && !lumo.UpManager.havePanel && !m_bIsLock && !m_bIsPlaying;
      });

    await player.tap('MenuPanel.ActivityBcBtn');
    await player.see('BcMain.list_item.list.0');
    await player.photograph('the business competition');
    await player.tap('BcMain.btn_enter');
    await page.waitForFunction(() => lumo.SceneData.inBcMap);
    await atRest();
    // Being on the map isn't enough: the notification below needs the data of this very block.
    await page.waitForFunction(({ x, y }) => !!lumo.SceneData.GetBlockData(x, y), SITE);
    await player.frames(60);
    await player.photograph('the map of the competition');

    await page.evaluate(({ x, y }) => {
      // The row comes first in create, hence y before x.
      lumo.ApplicationFacade.sendNotification(lumo.SceneOperCommand.BLOCK_INFO, lumo.TileGID.create(y, x));
    }, SITE);
    await player.tap('BcBlockInfo.BtnBuild');
    await player.see('BlockLayout.shelf.list.3');
    // The shelf knows by now which shops would compete with others, and a dialog says so.
    await player.caughtUp();
    await player.tap('BlockLayout.shelf.list.3');
    // The dialog appears only if the chosen shop would compete with others, so it is confirmed
    // only when it is there.
    if (await page.evaluate(() => lumo.UpManager.CurrentPanel instanceof lumo.UIDialog))
      await player.tap('UIDialog.btnOk');
    await player.photograph('a shop paid for in points');
    await player.tap('BlockLayout.imgConfirm');
    await atRest();
    await player.photograph('a shop in the competition');
    expect(gamesOf(boss)[0].holdings.shops.some(({ x, y }) => x === SITE.x && y === SITE.y)).toBe(true);

    const figures = () => page.evaluate(() => lumo.ActivityBcData.FileData[1].game!);
    const { bc_points, incomme } = await figures();
    // Building has cost points, but without staff the shop earns nothing yet.
    expect([bc_points < START_POINTS, incomme]).toEqual([true, 0]);
    await page.evaluate(({ x, y }) => {
      const { ActivityBcCommand, ActivityBcData, ApplicationFacade } = lumo;
      const shop = Object.values(ActivityBcData.shopList!).find((one) => one.x === x && one.y === y);
      ApplicationFacade.sendNotification(ActivityBcCommand.BC_CREATE_ADJUST_IN, shop);
    }, SITE);
    await player.tap('BcStaffAdjustIn.Btn_Com');
    // Polled, because the income changes only after the server has answered.
    await expect.poll(async () => (await figures()).incomme).toBeGreaterThan(0);
    await atRest();

    await player.tap('ToolBarPanel.BcBuildingBtn');
    await player.tap('BcPublicListPanel.list.list.0.imgIcon');
    await player.see('PublicBuildingInfoPanel');
    await page.evaluate(() => {
      const { ApplicationFacade, ConfigBuildingPublic, PublicCommand, PublicData } = lumo;
      // Chooses the first director listed for the type of the open building, which the panel of
      // the next notification then works with.
      PublicData.tmp_data = ConfigBuildingPublic.GetDirectorListWithType(PublicData.building_type)[0];
      ApplicationFacade.sendNotification(PublicCommand.PublicStaffPosition);
    });
    await player.tap('DepartmentStallPanel.m_pJobBtn');
    await expect.poll(() => gamesOf(boss)[0].holdings.publics.map((one) => one.director_num)).toContain(1);
    await player.frames(60);
    await player.photograph('a director in the competition');
    // Clears the panels left open, so that the button back can be reached.
    await page.evaluate(() => lumo.UpManager.closeAll(false));
    await atRest();

    await player.tap('ToolBarPanel.BcBackBtn');
    await player.see('BcMain.list_item.list.0');
    expect(await page.evaluate(() => lumo.SceneData.inBcMap)).toBe(false);
    await page.evaluate(() => lumo.UpManager.currentTagPanal?.selectTab(2));
    await player.see('BcLocalRank.rank_richLab');
    await expect
      .poll(() => page.evaluate(() => (lumo.ActivityBcData.localRankList ?? []).map(({ rid }) => rid)))
      .toContain(boss.role.rid);
    expect(real()).toEqual(before);
    expect(faults).toEqual([]);
  },
);
