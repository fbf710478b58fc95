import { expect, test } from 'vitest';
import { company } from '../../practice/company.ts';
import { raisePublic } from '../../practice/public/share.ts';
import { employAt, holderOf, StaffPost } from '../../practice/staff/roster.ts';
import { play, type Playing } from '../../tests/support/play.ts';
import { text } from '../core/words.ts';
import { lumo } from '../lumo.ts';
import type { ShopAddress } from '../shop/model/records.ts';

const [PARK, CAROUSEL, DISTRICT] = [2001, 2058, 2];
const BLOCK_TAB = 500001;

const districtShops = () => lumo.ShopData.shops.filter(({ map_type }) => map_type === DISTRICT);
const back = (game: Playing) => game.tap(lumo.UpManager.getBackBtn()!);

async function openShop(game: Playing, shop: ShopAddress = lumo.ShopData.shops[0]) {
  lumo.ShopData.OPEN_SITUATION_DATA = { ...shop };
  await game.open(lumo.ShopCommand.SITUATION_VIEW, 0);
  return game.view(lumo.SituationPanel);
}

async function openOwnPublic(game: Playing, tab?: number) {
  const [building] = lumo.PublicData.buildings;
  const { building_id, map_type, server_id, x, y } = building;
  lumo.PublicData.SetShopBuildingId(game.player.role.rid, building_id, map_type, server_id, x, y);
  await game.open(lumo.PublicCommand.PublicBuildingInfoPanel, tab);
  return building;
}

/** Opens the card of somebody with a post in that building, asks who could replace him, and comes back. */
async function thinkOfReplacing(game: Playing, building: { building_id: number }): Promise<void> {
  const holder = lumo.StaffData.everybody.findLast(({ building_id }) => building_id === building.building_id)!;
  await game.open(lumo.StaffCommand.STAFF_INFO, holder);
  await game.tap(game.view(lumo.StaffInfoSub).Btn_Change);
  await back(game);
  await back(game);
}

/** Each opens a window of the building that it answers, looks at another one meanwhile, and comes back. */
const deeds = {
  async move(game: Playing) {
    const [below] = company(game.player).shops;
    await openShop(game, below);
    const park = await openOwnPublic(game);
    await game.tap(text(BLOCK_TAB));
    await thinkOfReplacing(game, lumo.PublicData.buildings[1]);
    await game.push('GResShopUpdate', { shop: [{ building_id: below.building_id, population: 5 }] });
    await game.tap(game.view(lumo.BlockInfo).GroupMoveBtn);
    await game.tap(game.view(lumo.BlockMoveView).BtnBuild);
    await game.tap(game.view(lumo.BlockMoveDescView).BtnMove);
    return park;
  },
  async remove(game: Playing) {
    const [shop, another] = districtShops();
    // As a tap on the map does.
    await openShop(game, { ...another, tile: lumo.TileGID.at(another) });
    await game.close();
    await game.open(lumo.SceneOperCommand.BlockCompetitionShop, shop.building_id);
    await back(game);
    await game.tap(text(BLOCK_TAB));
    await game.tap(game.view(lumo.BlockInfo).GroupRemoveBtn);
    await game.tap(game.view(lumo.RemoveView).btnConfirm);
    return shop;
  },
  async upgrade(game: Playing) {
    const [shop, another] = districtShops();
    await game.tap((await openShop(game, shop)).uButtomBtn1);
    await thinkOfReplacing(game, another);
    await game.tap(game.view(lumo.ShopUpgradeLeft).btnUpgrade);
    return shop;
  },
};

test.each(Object.entries(deeds))('to %s a building has nothing to do with one looked at meanwhile', async (_, deed) => {
  const game = await play({
    given(player) {
      const shops = company(player).shops.filter(({ map_type }) => map_type === DISTRICT);
      raisePublic(player, shops[0], PARK, 1);
      raisePublic(player, shops[0], CAROUSEL, 1);
      for (const shop of shops.slice(0, 2)) {
        for (let post = 1; post <= shop.level; post++) {
          const position = StaffPost.KEEPER + post;
          if (!holderOf(player, position, shop.building_id)) employAt(player, position, {}, { at: shop });
        }
      }
    },
  });
  const known = () => {
    const { shops, publics } = company(game.player);
    const all = [...shops, ...publics.map((one) => ({ ...one, building_id: one.public_id }))];
    return new Map(all.map(({ building_id, level, x, y }) => [building_id, [level, x, y].join()]));
  };
  const before = known();
  const { building_id } = await deed(game);
  const after = known();
  expect([...before.keys()].filter((id) => before.get(id) !== after.get(id))).toEqual([building_id]);
});

test("the way back from a shop's competitors leads past the shop to the list, however often they are looked at", async () => {
  const game = await play();
  await game.open(lumo.BuildingCommand.BUILDING_VIEW);
  await openShop(game);
  for (let times = 0; times < 2; times++) {
    await game.tap(game.view(lumo.SituationPanel).Competiveness);
    expect(lumo.ShopData.isShowCompetition).toBe(true);
    await back(game);
    expect(lumo.ShopData.isShowCompetition).toBe(false);
  }
  await back(game);
  expect(game.shows(lumo.BuildingListPanel1)).toBe(true);
});

test("a block's own window moves no building that was looked at before", async () => {
  const game = await play({ like: 'tycoon' });
  const building = await openOwnPublic(game);
  await game.close();
  await game.open(lumo.SceneOperCommand.BLOCK_INFO, lumo.TileGID.at(building));
  const { GroupMoveBtn, GroupRemoveBtn } = game.view(lumo.BlockInfo);
  expect([GroupMoveBtn.visible, GroupRemoveBtn.visible]).toEqual([false, true]);
});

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
