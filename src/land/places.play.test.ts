import { expect, test } from 'vitest';
import { districtSide, livingClans, presidentOf } from '../../practice/clan/clans.ts';
import { company } from '../../practice/company.ts';
import { addLand } from '../../practice/land/holdings.ts';
import { associate, partyOf } from '../../practice/public/associations.ts';
import { raisePublic } from '../../practice/public/share.ts';
import { play } from '../../tests/support/play.ts';
import { text } from '../core/words.ts';
import { lumo } from '../lumo.ts';
import type { LocationTip } from '../ui/icons/LocationTip.ts';

type Game = Awaited<ReturnType<typeof play>>;

const TOWN = 1;
const BLOCK_TAB = 500001;

const shownLand = () => JSON.stringify(lumo.SceneData.CellGameData);

async function visit(game: Game, rid = game.world.rivals[0].role.rid): Promise<void> {
  lumo.RoleModule.GReqDreamVisit(rid);
  await game.until(() => lumo.SceneData.visitId === rid);
  await game.wait(2000);
}

/** As from the list of shops. */
async function openTownShop(game: Game) {
  const shop = Object.values(lumo.ShopData.ShopDataList).find(({ map_type }) => map_type === TOWN)!;
  lumo.SceneData.isClickBlock = false;
  lumo.ShopData.OPEN_SITUATION_DATA = { ...shop };
  lumo.ShopCommand.showSituationPanel();
  await game.wait();
  await game.tap(text(BLOCK_TAB));
  return { shop, view: game.view(lumo.BlockInfo) };
}

test('on a visit the player’s own shop stays his, and the host’s on the same place stays where it is', async () => {
  const game = await play();
  await visit(game);
  const land = shownLand();
  const { shop, view } = await openTownShop(game);
  expect(view.lblNick.text).toBe(lumo.RoleData.Nick);
  expect(lumo.SceneData.GetBlockData(shop.x, shop.y)!.roleInfo.nick).toContain(
    game.manners.heard(game.world.rivals[0].role.nick),
  );
  await game.tap(view.GroupRemoveBtn);
  await game.tap(game.view(lumo.RemoveView).btnConfirm);
  expect(lumo.ShopData.GetShopData(shop.building_id)).toBeFalsy();
  expect(shownLand()).toBe(land);
});

test('a town shop moves within the town while a district is on show', async () => {
  const game = await play({
    given: (player) => void addLand(player, company(player), { map_type: TOWN, x: 4, y: 6 }),
  });
  const { shop, view } = await openTownShop(game);
  await game.tap(view.GroupMoveBtn);
  await game.tap(game.view(lumo.BlockMoveView).BtnBuild);
  await game.tap(game.view(lumo.BlockMoveDescView).BtnMove);
  expect([shop.x, shop.y]).toEqual([4, 6]);
});

test('whoever is not let into a clan’s district stays where he is, and one visit leaves nothing to the next', async () => {
  const game = await play();
  const { MapModel, SceneData } = lumo;
  const { id: clan_id, map_level } = livingClans(game.world).find(({ id }) => id !== lumo.ClanInfo.ClanId)!;
  const land = shownLand();
  game.refuse('GReqEnterMap');
  MapModel.visitOtherClanMap(clan_id, map_level);
  await game.wait(3000);
  expect([SceneData.isOnlyLook, shownLand(), game.shows(lumo.UIDialog)]).toEqual([false, land, false]);

  await visit(game);
  MapModel.visitOtherClanMap(clan_id, map_level);
  await game.until(() => SceneData.clanId === clan_id);
  expect([SceneData.visitId, SceneData.MapType]).toEqual([0, lumo.AppConfig.MAP_CITY_E]);
  await game.skip({ minutes: 10 });
  await visit(game);
  expect([SceneData.clanId, SceneData.MapType]).toEqual([0, TOWN]);
});

test('a visitor who follows the place of a block or a building stays with his host', async () => {
  const game = await play();
  const { MapModel, SceneData } = lumo;
  const follow = async (tip: LocationTip) => {
    await game.tap(tip.m_pGroup);
    await game.wait(3000);
    return [SceneData.visitId, SceneData.clanId];
  };
  const { rid } = game.world.rivals[0].role;
  await visit(game, rid);
  await game.open(lumo.SceneOperCommand.BLOCK_INFO, lumo.TileGID.create(4, 6));
  expect(await follow(game.view(lumo.BlockInfo).locationTip)).toEqual([rid, 0]);

  const clan = livingClans(game.world).find(({ id }) => id !== lumo.ClanInfo.ClanId)!;
  const owner = presidentOf(game.world, clan)!;
  const [park, square] = [2001, 2002].map((type) => raisePublic(owner, { map_type: 50, x: 3, y: 3 }, type));
  associate(owner, partyOf(owner, park.public_id), partyOf(owner, square.public_id));
  MapModel.visitOtherClanMap(clan.id, clan.map_level);
  await game.until(() => SceneData.clanId === clan.id);
  await game.wait(2000);
  await game.open(lumo.SceneOperCommand.BLOCK_INFO, lumo.TileGID.create(4, 6));
  expect(await follow(game.view(lumo.BlockInfo).locationTip)).toEqual([0, clan.id]);
  for (const tip of ['locationTip', 'partnerTip'] as const) {
    const tile = lumo.TileGID.create(park.y, park.x);
    lumo.PublicData.SetShopBuildingId(owner.role.rid, park.public_id, 50, 0, park.x, park.y, tile);
    await game.wait(1000);
    expect(await follow(game.view(lumo.PublicBuildingInfoPanel)[tip])).toEqual([0, clan.id]);
  }
});

test('the place of a shop in another clan’s district leads into a district of its size', async () => {
  const game = await play();
  const { MapModel, SceneData, ShopData } = lumo;
  const clan = livingClans(game.world).find(({ id }) => id !== lumo.ClanInfo.ClanId)!;
  clan.map_level = 3;
  const owner = presidentOf(game.world, clan)!;
  const shop = company(owner).shops.find(({ map_type }) => map_type === 50)!;
  ShopData.OPEN_SITUATION_DATA = { ...shop, rid: owner.role.rid };
  lumo.ShopCommand.showSituationPanel();
  await game.wait();
  await game.tap(game.view(lumo.SituationPanel).m_pLocationTip.m_pGroup);
  await game.until(() => SceneData.clanId === clan.id);
  expect(MapModel.getMapTileMaxGid(0, 50).row).toBe(districtSide(clan));
});

test('a visitor opens up no land', async () => {
  const game = await play();
  await visit(game);
  await game.open(lumo.SceneOperCommand.BLOCK_UnLock, lumo.TileGID.create(6, 4));
  await game.tap(game.view(lumo.BlockUnLock).BtnSilver);
  expect([game.toasts.at(-1), game.requests.includes('GReqLandUnlock')]).toEqual([text(731499), false]);
});

test('whoever is back before the land of a map has come still gets it', async () => {
  const game = await play();
  const { AppConfig, SceneData, Utils } = lumo;
  const shop = Object.values(lumo.ShopData.ShopDataList).find(({ map_type }) => map_type === SceneData.MapType)!;
  const go = async ({ map_type, x, y, server_id }: Pick<typeof shop, 'map_type' | 'x' | 'y' | 'server_id'>) => {
    Utils.jumpArea(map_type, y, x, server_id);
    await game.until(() => SceneData.MapType === map_type && Utils.getMapObject());
    await game.wait(1000);
  };
  const leave = () => go({ map_type: AppConfig.MAP_ISLAND, x: 3, y: 3, server_id: 0 });
  await leave();
  game.hold('GReqLandList');
  await go(shop);
  await leave();
  await go(shop);
  expect(SceneData.GetBlockData(shop.x, shop.y)).toBeFalsy();
  await game.release('GReqLandList');
  expect(SceneData.GetBlockData(shop.x, shop.y)).toBeTruthy();
});
