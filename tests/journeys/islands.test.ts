/*
 * Travels from the city to the islands, through the hotel on the player's own island, across the
 * sea by dragging, up to the overview and back again. Each change of map is awaited through its
 * type in the scene data. Points to tap are computed from the map as it stands, so they are taken
 * only after it has settled.
 */
import { expect } from 'vitest';
import type { lumo as Lumo } from '../../src/lumo.ts';
import type { IsLandsMap } from '../../src/map/islands/IsLandsMap.ts';
import type { ScaleIslandsMap } from '../../src/map/islands/ScaleIslandsMap.ts';
import { enterCompany } from '../support/company.ts';
import { journey } from '../support/journey.ts';

declare const lumo: typeof Lumo;

journey(
  'a visit to the islands: into the hotel, over the sea, up to see them all, and back to the city',
  async ({ game }) => {
    const { page, player, faults } = await enterCompany(game);
    const mapType = () => page.evaluate(() => lumo.SceneData.MapType);
    const isMap = (type: number) => expect.poll(mapType).toBe(type);
    const home = await mapType();

    await player.tap('ToolBarPanel.MapBtn');
    await player.tap('MapArea.IslandArea.imgArea');
    await isMap(11);
    // The own island is drawn as soon as its land has come.
    const island = () =>
      page.evaluate(() => {
        const map = lumo.Utils.getMapObject() as unknown as IsLandsMap | null;
        const { myIslandLocation: own } = lumo.IslandsModel;
        const drawn = map?.islandMapList.get(`${own?.islandX}_${own?.islandY}`);
        // Until the island is there the answer is [false], so polling for true goes on; later the
        // same call also gives the map's position.
        return drawn ? [drawn.m_pMapLayer.numChildren > 10, map!.x, map!.y] : [false];
      });
    await expect.poll(island).toContain(true);
    const [, x, y] = (await island()) as [boolean, number, number];

    await player.caughtUp();
    const hotel = await page.evaluate(() => {
      const map = lumo.Utils.getMapObject() as unknown as IsLandsMap;
      const own = [...map.islandMapList.values()].find((one) => one.isMyIsland())!;
      // The hotel is aimed at halfway between cells 4 and 5, in the island's own scale. With left
      // at 100, right at 140 and a scale of 0.5, x becomes 60.
      const [[left, top], [right, bottom]] = [4, 5].map((cell) => lumo.IslandsModel.getTilePos(cell, cell)!);
      return own.localToGlobal(((left + right) / 2) * own.scale, ((top + bottom) / 2) * own.scale);
    });
    await player.tap(hotel);
    await player.tap('DubaiHotelHallView.managerDesk');
    await player.tap('DubaiHotelView.btnUpgrade');
    await page.evaluate(() => lumo.UpManager.history());
    await player.tap('DubaiHotelHallView.exitDoor');
    // The drag needs the bare map, so the hall must be gone first.
    await expect.poll(() => page.evaluate(() => lumo.UpManager.havePanel)).toBe(false);

    await player.drag({ x: 500, y: 700 }, { x: 250, y: 600 });
    const [, newX, newY] = (await island()) as [boolean, number, number];
    // The finger went 250 to the left and 100 up; the map may glide further but not fall short.
    expect([newX <= x - 250, newY <= y - 100]).toEqual([true, true]);

    await player.tap('ToolBarPanel.ScaleIslandBtn');
    await isMap(110);
    const place = await page.waitForFunction(() => {
      const map = lumo.Utils.getMapObject() as unknown as ScaleIslandsMap | null;
      const own = lumo.IslandsModel.myIslandLocation!;
      const picture = map?.islandBgMapList?.get(`${own.islandX}_${own.islandY}`);
      const { x, y } = map?.getIslandPosition(own) ?? { x: 0, y: 0 };
      // Gives a point only once the picture has its texture; anything falsy until then keeps the
      // wait going.
      return picture?.texture && map!.localToGlobal(x + 298, y + 172);
    });
    await player.caughtUp();
    await player.tap((await place.jsonValue()) as { x: number; y: number });
    await expect.poll(() => page.evaluate(() => lumo.IslandsModel.isClickMyScaleIsland)).toBe(true);

    await player.see('RobIslandView');
    await player.tap('RobIslandView.btnVisit');
    await isMap(11);
    await player.tap('ToolBarPanel.MapBtn');
    // On the islands the picker is the only page, and its frame bears its name.
    await player.see('MapArea');
    await player.tap({ x: 375, y: 700 });
    await isMap(1);
    // Shows that the visit began on a map of another type than the islands.
    expect(home).toBeLessThan(11);
    expect(faults).toEqual([]);
  },
);
