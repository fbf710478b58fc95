import { expect, test } from 'vitest';
import { company } from '../../practice/company.ts';
import { raisePublic } from '../../practice/public/share.ts';
import { play, type Playing } from '../../tests/support/play.ts';
import { text } from '../core/words.ts';
import { lumo } from '../lumo.ts';

const [PARK, CAROUSEL, DISTRICT] = [2001, 2058, 2];
const BLOCK_TAB = 500001;

async function openShop(game: Playing, shop = lumo.ShopData.shops[0]): Promise<void> {
  lumo.ShopData.OPEN_SITUATION_DATA = { ...shop };
  await game.open(lumo.ShopCommand.SITUATION_VIEW, 0);
}

async function openOwnPublic(game: Playing, tab?: number) {
  const [building] = lumo.PublicData.buildings;
  const { building_id, map_type, server_id, x, y } = building;
  lumo.PublicData.SetShopBuildingId(game.player.role.rid, building_id, map_type, server_id, x, y);
  await game.open(lumo.PublicCommand.PublicBuildingInfoPanel, tab);
  return building;
}

test('a block can still be decorated and its shop moved past midnight', async () => {
  const game = await play({ at: +new Date(2026, 4, 20, 23, 50) });
  const { MapType } = lumo.SceneData;
  lumo.SceneData.isClickBlock = true;
  await openShop(
    game,
    lumo.ShopData.shops.find(({ map_type, scale_size }) => map_type === MapType && scale_size < 3),
  );
  lumo.UpManager.currentTagPanal!.selectTab(3);
  const yesterday = game.view(lumo.BlockInfo);
  await game.skip({ minutes: 20 });
  const { BtnBuild, GroupMoveBtn } = game.view(lumo.BlockInfo);
  expect(BtnBuild).not.toBe(yesterday.BtnBuild);
  expect([BtnBuild.visible, GroupMoveBtn.visible]).toEqual([true, true]);
});

test('a building can still be moved when the window of a lost shop closes below its own', async () => {
  const game = await play({ like: 'tycoon' });
  const shop = lumo.ShopData.shops.find(({ map_type }) => map_type === DISTRICT)!;
  await openShop(game, shop);
  const { building_id } = await openOwnPublic(game);
  await game.tap(text(BLOCK_TAB));
  await game.push('GResLandReset', { lands: [{ map_type: shop.map_type, x: shop.x, y: shop.y }] });
  await game.until(() => !lumo.UpManager.panelSize);
  expect(lumo.BlockData.currentBuildingData?.building_id).toBe(building_id);
});

test("a rival's building still tells of him after an own one was looked at", async () => {
  const game = await play({
    given(player, world) {
      const site = company(player).shops.find(({ map_type }) => map_type === DISTRICT)!;
      raisePublic(world.rivals[0], site, PARK, 1);
      raisePublic(player, site, CAROUSEL, 2);
    },
  });
  const [rival] = game.world.rivals;
  const [{ public_id, map_type, x, y }] = company(rival).publics;
  lumo.PublicData.SetShopBuildingId(rival.role.rid, public_id, map_type, 1, x, y);
  await game.until(() => game.shows(lumo.PublicBuildingInfoPanel));
  const { lblName, lblOwner, lblDirectors, btnRemove } = game.view(lumo.PublicBuildingInfoPanel);
  const shown = () => [lblName.text, lblOwner.visible, lblDirectors.text, btnRemove.visible];
  const before = shown();
  await openOwnPublic(game, 1);
  expect(game.shows(lumo.PublicBuildingOfficer)).toBe(true);
  await game.tap(lumo.UpManager.getBackBtn()!);
  expect(game.shows(lumo.PublicBuildingInfoPanel)).toBe(true);
  expect(shown()).toEqual(before);
});
