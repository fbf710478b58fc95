import { expect, test } from 'vitest';
import { membership } from '../../../practice/clan/membership.ts';
import { company } from '../../../practice/company.ts';
import { itemCount } from '../../../practice/kit/index.ts';
import { blockAt, CLAN_DISTRICT, landAt } from '../../../practice/land/ground.ts';
import { addLand } from '../../../practice/land/holdings.ts';
import { asRefresh } from '../../../practice/land/messages.ts';
import { rivalBuys } from '../../../practice/land/rivals.ts';
import { townCounts } from '../../../practice/land/share.ts';
import { priceOf } from '../../../practice/land/surroundings.ts';
import { followLink, openLetter } from '../../../tests/support/mailbox.ts';
import { play } from '../../../tests/support/play.ts';
import { IMiniMapType, ITileAction } from '../../core/shared/mapTypes.ts';
import { SecretaryType } from '../../core/shared/SecretaryType.ts';
import { text } from '../../core/words.ts';
import { lumo } from '../../lumo.ts';
import type { BlockCompetitionItem } from '../competition/BlockCompetitionItem.ts';
import type { MapListsInfo } from '../../map/blocks/MapListsInfo.ts';
import { samples } from './samples.ts';
import type { Sample } from '../../../tests/tour/sample.ts';
import { FouceBuyState } from '../model/BlockData.ts';

type Game = Awaited<ReturnType<typeof play>>;

const [TOWN, FRONTIER, CONTRACT] = [1, 2, 9004];

/** Our server has no news for whoever did it himself; others have. */
const tellOf = ({ player }: Game, place: { map_type: number; x: number; y: number }) =>
  player.push('GResLandRefresh', asRefresh(blockAt(player, place)!, player));
const ownLand = (x: number, y: number, map = FRONTIER) => lumo.BlockData.getBlockByPos(map, x, y, 1);
const districtShop = () => Object.values(lumo.ShopData.ShopDataList).find(({ map_type }) => map_type === FRONTIER)!;

function shownBlock(fits: (block: MapListsInfo) => boolean) {
  const { CellGameData } = lumo.SceneData;
  const { row, col } = Object.values(CellGameData).find(
    (one) => fits(one) && lumo.MapModel.getTileVertex(one.col, one.row),
  )!;
  return { tile: lumo.TileGID.create(row, col), place: { map_type: FRONTIER, x: col, y: row } };
}

async function openFreeBlock(game: Game) {
  const free = shownBlock(({ roleInfo }) => !roleInfo.rid);
  await game.open(lumo.SceneOperCommand.BLOCK_BUY, free.tile);
  return { ...free, view: game.view(lumo.BlockBuy) };
}

async function goTo(game: Game, mapType: number, col: number, row: number) {
  lumo.Utils.jumpArea(mapType, row, col, mapType === FRONTIER ? 1 : 0);
  await game.wait(3000);
  return lumo.TileGID.create(row, col);
}

test('the highest shop there is leaves the tabs above its land free', async () => {
  const { arrange, open } = samples['BlockInfo.tall'] as Sample;
  const game = await play({ given: arrange });
  await open(game as never);
  const { preview } = game.view(lumo.BlockInfo);
  await game.until(() => preview.grpGround.scaleX < 1);
  const tabs = lumo.UpManager.currentTagPanal!.viewStrs.map((_, n) => lumo.UpManager.getTabViewWithIndex(n)!);
  expect(tabs.map((tab) => game.obstacle(tab))).toEqual(tabs.map(() => undefined));
});

test('a bought block is the company’s and its price is gone, even if the view closes before the answer', async () => {
  const game = await play({ manners: 'thrifty' });
  const cash = game.player.role.cash;
  const { place, view } = await openFreeBlock(game);
  game.hold('GReqLandBuy');
  await game.tap(view.BtnBuy);
  await game.tap(view.BtnBuy);
  await game.close();
  await game.release('GReqLandBuy');
  expect(game.player.role.cash).toBe(cash - priceOf(place));
  expect(ownLand(place.x, place.y)).toMatchObject({ type: IMiniMapType.Buy, land_valuation: priceOf(place) });
  expect(lumo.BlockData.GetCellData(place.x, place.y)).toBe(true);
});

test.each(['before', 'after'])(
  'one fence falls, and moves nothing else, if the land’s news come %s the answer',
  async (when) => {
    const sprites = () =>
      [...lumo.MapBlockManager.m_pBlocks.values()].flatMap(({ col, row, m_pShopLayer }) =>
        m_pShopLayer.children.map(({ x, y, rotation }) => [col, row, Math.round(x), Math.round(y), rotation].join()),
      );
    const game = await play();
    const { place, view } = await openFreeBlock(game);
    game.hold('GReqLandBuy');
    await game.tap(view.BtnBuy);
    if (when === 'before') tellOf(game, place);
    const answered = game.release('GReqLandBuy');
    if (when === 'after') tellOf(game, place);
    await answered;
    await game.wait(1000);
    const shown = sprites();
    lumo.ApplicationFacade.sendNotification(lumo.MapCommand.MAP_TILE_ACTION, { act: ITileAction.REFRESH });
    expect(shown.sort()).toEqual(sprites().sort());
  },
);

test('the main screen counts a new block whose price was told before it', async () => {
  const game = await play({ manners: 'early' });
  const counted = () => Number(game.view(lumo.MenuPanel).lblStaffNum.text);
  const before = counted();
  const { view } = await openFreeBlock(game);
  await game.tap(view.BtnBuy);
  expect(counted()).toBe(before + 1);
});

test('what was bought, and what was pulled down, is known although nobody answered', async () => {
  const game = await play();
  const { place, view } = await openFreeBlock(game);
  game.loseAnswer('GReqLandBuy');
  await game.tap(view.BtnBuy);
  await game.wait(11_000);
  expect(ownLand(place.x, place.y)).toMatchObject({ type: IMiniMapType.Buy });
  expect(lumo.BlockData.GetCellData(place.x, place.y)).toBe(true);

  // The land on offer has an owner now, so its information has taken the place.
  lumo.UpManager.closeAll(false);
  const { building_id, map_type, x, y } = districtShop();
  await game.open(lumo.SceneOperCommand.BLOCK_INFO, lumo.TileGID.create(y, x));
  await game.tap(game.view(lumo.BlockInfo).GroupRemoveBtn);
  game.loseAnswer('GReqLandClear');
  await game.tap(game.view(lumo.RemoveView).btnConfirm);
  tellOf(game, { map_type, x, y });
  await game.wait(11_000);
  expect([lumo.ShopData.GetShopData(building_id) ?? null, ownLand(x, y)!.type]).toEqual([null, IMiniMapType.Buy]);
  expect(lumo.BlockData.getBlockData(lumo.TileGID.create(y, x))!.buildings).toEqual([]);
});

test('a purchase that is confirmed late closes its own window, not the one on top', async () => {
  const game = await play();
  const { tile, view } = await openFreeBlock(game);
  game.hold('GReqLandBuy');
  await game.tap(view.BtnBuy);
  const { rid } = game.player.role;
  const occupied_data = { x: tile.col, y: tile.row, status: 2, role_info: { rid } };
  await game.push('GResLandRefresh', { map_type: FRONTIER, status: 2, occupied_data });
  expect(game.shows(lumo.BlockInfo)).toBe(false);
  await game.tap(view.BtnCompanyUp);
  const top = lumo.UpManager.CurrentPanel;
  await game.release('GReqLandBuy');
  expect([lumo.UpManager.CurrentPanel === top, lumo.UpManager.panels]).toEqual([true, []]);
});

test('nothing is bought before the price is known', async () => {
  const game = await play();
  game.lose('GReqLandBuyInfo');
  const { view } = await openFreeBlock(game);
  await game.tap(view.BtnBuy);
  expect(game.requests).not.toContain('GReqLandBuy');
});

test('when a rival buys the block on offer its information opens; another block changes nothing', async () => {
  const game = await play();
  const { place } = await openFreeBlock(game);
  const [rival] = game.world.rivals;
  game.world.act(() => rivalBuys(rival, { map_type: FRONTIER, x: 12, y: 30 }));
  await game.wait(600);
  expect(game.shows(lumo.BlockInfo)).toBe(false);
  game.world.act(() => rivalBuys(rival, place));
  await game.until(() => game.shows(lumo.BlockInfo));
  await game.until(() => game.view(lumo.BlockInfo).lblNick.text === lumo.BlockData.getBlockData()!.roleInfo.nick);
  expect(lumo.BlockData.getBlockData()!.roleInfo.rid).toBe(rival.role.rid);
});

test('a block that somebody takes over while it is looked at is his at once', async () => {
  const game = await play();
  const { place, tile } = shownBlock(({ roleInfo }) => roleInfo.rid === lumo.RoleData.RoleID);
  lumo.SceneData.isClickBlock = true;
  await game.open(lumo.SceneOperCommand.BLOCK_INFO, tile);
  const { BtnView, GroupRemoveBtn, lblNick } = game.view(lumo.BlockInfo);
  const nick = () => lumo.BlockData.getBlockData()!.roleInfo.nick;
  const seen = () => [BtnView.text, GroupRemoveBtn.visible, lblNick.text === nick()];
  const before = seen();
  game.world.act(() => {
    const { lands } = company(game.player);
    lands.splice(lands.indexOf(landAt(company(game.player), place)!), 1);
    rivalBuys(game.world.rivals[0], place);
  });
  await game.until(() => nick() !== lumo.RoleData.Nick && lblNick.text === nick());
  expect([before, seen()]).toEqual([
    [text(599035), true, true],
    [text(599038), false, true],
  ]);
});

test('land that is taken back while it is looked at can no longer be built on', async () => {
  const game = await play();
  const { place, tile } = shownBlock(
    ({ roleInfo, buildings }) => roleInfo.rid === lumo.RoleData.RoleID && !buildings.length,
  );
  lumo.SceneData.isClickBlock = true;
  await game.open(lumo.SceneOperCommand.BLOCK_INFO, tile);
  const { BtnBuild, GroupRemoveBtn } = game.view(lumo.BlockInfo);
  const offered = () => [BtnBuild.visible, GroupRemoveBtn.visible];
  const before = offered();
  await game.push('GResLandReset', { lands: [place] });
  expect([before, offered()]).toEqual([
    [true, true],
    [false, false],
  ]);
});

test('the price of a block is red until the purse can pay it', async () => {
  const game = await play({ given: (player) => (player.role.cash = 0) });
  const { view } = await openFreeBlock(game);
  const colour = () => view.lblCost.label.runs.at(-1)!.colour;
  const before = colour();
  await game.push('GResMoneyInfo', { cash: 1e8 });
  expect([before, colour()]).toEqual([0xff0000, 0xc66524]);
});

test('a district’s limit refuses the purchase', async () => {
  const game = await play({
    given: (player) => [10, 11].forEach((x) => addLand(player, company(player), { map_type: FRONTIER, x, y: 30 })),
  });
  await game.tap((await openFreeBlock(game)).view.BtnBuy);
  expect(game.toasts).toContain(text(599050));
  expect(game.requests).not.toContain('GReqLandBuy');
});

test('a town block is unlocked after a refusal, and bought for silver once the cash blocks are used up', async () => {
  const game = await play({ given: (player) => void (townCounts(player).dream_island_cash_buy_count = 8) });
  const silver = game.player.role.silver;
  const tile = await goTo(game, TOWN, 4, 6);
  await game.open(lumo.SceneOperCommand.BLOCK_UnLock, tile);
  game.refuse('GReqLandUnlock');
  await game.tap(game.view(lumo.BlockUnLock).BtnSilver);
  game.hold('GReqLandUnlock');
  await game.tap(game.view(lumo.BlockUnLock).BtnSilver);
  // A server may tell of the block before it answers.
  await game.push('GResLandRefresh', { map_type: TOWN, status: 1, unlocked_data: { x: 4, y: 6 } });
  await game.release('GReqLandUnlock');
  await game.until(() => game.shows(lumo.BlockBuy));
  await game.tap(game.view(lumo.BlockBuy).BtnBuy);
  expect([game.player.role.silver, lumo.RoleData.Silver]).toEqual([silver - 300, silver - 300]);
  expect([lumo.RoleData.UnlockDreamBlockCount, lumo.RoleData.RoleDetail?.dream_island_silver_buy_count]).toEqual([
    1, 1,
  ]);
  expect(ownLand(4, 6, TOWN)).not.toBeNull();
});

test('a block that was unlocked without an answer is not offered for unlocking again', async () => {
  const game = await play();
  await game.open(lumo.SceneOperCommand.BLOCK_UnLock, await goTo(game, TOWN, 4, 6));
  game.loseAnswer('GReqLandUnlock');
  await game.tap(game.view(lumo.BlockUnLock).BtnSilver);
  await game.wait(11_000);
  expect([game.shows(lumo.BlockUnLock), lumo.RoleData.UnlockDreamBlockCount]).toEqual([false, 1]);
});

test('capital makes its block worth more, whichever is looked at meanwhile', async () => {
  const game = await play();
  const { x, y } = districtShop();
  await game.open(lumo.SceneOperCommand.BLOCK_ADDPRICE, lumo.TileGID.create(y, x));
  const view = game.view(lumo.BlockAddPriceView);
  const worth = view.BlockWorth.text;
  view.SltProgress.setValue(2_000_000, true);
  lumo.SceneOperModel.tileGid = lumo.TileGID.create(1, 1);
  await game.tap(view.ConfirmBtn);
  expect(landAt(company(game.player), { map_type: FRONTIER, x, y })!.capital).toBe(2_000_000);
  expect(view.BlockWorth.text).not.toBe(worth);
  expect(view.SltProgress.getValue()).toBe(10_000);
});

test('as much capital can be added as the purse holds by now', async () => {
  const game = await play({ given: (player) => (player.role.cash = 500_000) });
  const { x, y } = districtShop();
  await game.open(lumo.SceneOperCommand.BLOCK_ADDPRICE, lumo.TileGID.create(y, x));
  const { SltProgress } = game.view(lumo.BlockAddPriceView);
  const ends = () => [SltProgress.getValue(), SltProgress.getMaximum()];
  SltProgress.setValue(300_000, true);
  await game.push('GResMoneyInfo', { cash: 400_000 });
  const chosen = ends();
  await game.push('GResMoneyInfo', { cash: 200_000 });
  expect([chosen, ends()]).toEqual([
    [300_000, 400_000],
    [200_000, 200_000],
  ]);
});

test('a shop moves for contracts, is pulled down, and its block is given up and offered again', async () => {
  const game = await play();
  const shop = districtShop();
  const { building_id, x, y } = shop;
  const contracts = itemCount(game.player, CONTRACT);
  const staff = lumo.StaffData.GetBuildStaffList(building_id);
  await goTo(game, FRONTIER, x + 9, y);
  lumo.ShopData.OPEN_SITUATION_DATA = { ...shop };
  await game.open(lumo.ShopCommand.SITUATION_VIEW, 3);
  await game.tap(game.view(lumo.BlockInfo).GroupMoveBtn);
  await game.tap(game.view(lumo.BlockMoveView).BtnBuild);
  const move = game.view(lumo.BlockMoveDescView);
  const site = move.viewData;
  const isSeen = () => Boolean(lumo.MapModel.getTileVertex(site.x, site.y));
  expect(isSeen()).toBe(false);
  game.refuse('GReqBuildingRelocate');
  await game.tap(move.BtnMove);
  await game.tap(move.BtnMove);
  expect(shop).toMatchObject({ x: site.x, y: site.y });
  expect([ownLand(x, y)!.type, ownLand(site.x, site.y)!.type]).toEqual([IMiniMapType.Buy, IMiniMapType.Shop]);
  expect(itemCount(game.player, CONTRACT)).toBeLessThan(contracts);
  await game.wait(6000);

  const tile = lumo.TileGID.create(site.y, site.x);
  expect(isSeen()).toBe(true);
  expect(lumo.BlockData.getBlockData(tile)!.buildings).toContainEqual(expect.objectContaining({ building_id }));
  for (const removal of ['GReqLandClear', 'GReqLandRemove']) {
    await game.open(lumo.SceneOperCommand.BLOCK_INFO, tile);
    await game.tap(game.view(lumo.BlockInfo).GroupRemoveBtn);
    await game.tap(game.view(lumo.RemoveView).btnConfirm);
    await game.until(() => !game.shows(lumo.RemoveView));
    expect(game.requests).toContain(removal);
  }
  expect(staff.length).toBeGreaterThan(0);
  expect(staff.filter((one) => one.building_id || one.is_manager)).toEqual([]);
  expect(company(game.player).staff.filter((one) => one.building_id === building_id)).toEqual([]);
  expect([lumo.ShopData.GetShopData(building_id) ?? null, ownLand(site.x, site.y)]).toEqual([null, null]);
  expect(blockAt(game.player, site)!.owner).toBeNull();
  expect(game.shows(lumo.BlockBuy)).toBe(true);
});

test('a shop that has moved although nobody answered keeps its staff', async () => {
  const game = await play();
  const shop = districtShop();
  const site = lumo.BlockData.getNullBlock(FRONTIER, shop.server_id, IMiniMapType.Buy)[0];
  const staff = lumo.StaffData.GetBuildStaffList(shop.building_id);
  game.loseAnswer('GReqBuildingRelocate');
  lumo.SceneOperModel.GReqShopRelocate(shop, site.x, site.y);
  await game.wait(11_000);
  expect(lumo.ShopData.GetShopData(shop.building_id)).toMatchObject({ x: site.x, y: site.y });
  expect(staff.length).toBeGreaterThan(0);
  expect(lumo.StaffData.GetBuildStaffList(shop.building_id)).toEqual(staff);
});

test('clearing a block of another map leaves the map on show as it is', async () => {
  const game = await play();
  const shop = Object.values(lumo.ShopData.ShopDataList).find(({ map_type }) => map_type === TOWN)!;
  const shown = JSON.stringify(lumo.SceneData.CellGameData);
  await game.open(lumo.SceneOperCommand.BLOCK_INFO, lumo.TileGID.create(shop.y, shop.x, TOWN));
  await game.tap(game.view(lumo.BlockInfo).GroupRemoveBtn);
  await game.tap(game.view(lumo.RemoveView).btnConfirm);
  expect(lumo.ShopData.GetShopData(shop.building_id)).toBeFalsy();
  expect(ownLand(shop.x, shop.y, TOWN)!.type).toBe(IMiniMapType.Buy);
  expect(JSON.stringify(lumo.SceneData.CellGameData)).toBe(shown);
});

test('contracts are counted although they arrive after the mall’s answer', async () => {
  const game = await play({ manners: 'late/1' });
  await game.open(lumo.SceneOperCommand.REMOVE_BUILDING, districtShop());
  const view = game.view(lumo.RemoveView);
  const owned = lumo.BagData.GetNum(lumo.RemoveView.NEED_PROP_ID);
  await game.tap(view.lblBuy);
  await game.tap(game.view(lumo.MallBuyTool).cb_gold_buy);
  await game.until(() => lumo.BagData.GetNum(lumo.RemoveView.NEED_PROP_ID) > owned);
  expect(view.lblCount.text).toBe(text(599096, owned + 1));
});

test('contracts bring back what a shop cost, and a pledged shop stays', async () => {
  const game = await play();
  const shop = districtShop();
  const record = () => company(game.player).shops.find(({ building_id }) => building_id === shop.building_id);
  const cash = game.player.role.cash;
  await game.open(lumo.SceneOperCommand.REMOVE_BUILDING, shop);
  const view = game.view(lumo.RemoveView);
  await game.tap(view.boxPay);
  record()!.mortgage_time = game.player.seconds;
  await game.tap(view.btnConfirm);
  expect(game.player.role.cash).toBe(cash);
  record()!.mortgage_time = 0;
  await game.tap(view.btnConfirm);
  expect(record()).toBeUndefined();
  expect(game.player.role.cash).toBeGreaterThan(cash);
});

test.each<[string, (block: MapListsInfo) => void, FouceBuyState]>([
  ['a neighbour’s shop', () => {}, FouceBuyState.Possible],
  ['a protected one', (block) => (block.protect_time = lumo.Utils.getServerTime() + 60), FouceBuyState.Protected],
  ['a public building', (block) => (block.buildings[0].building_type = 2001), FouceBuyState.PublicBuilding],
  ['one too many', () => lumo.BlockData.BlockDataList.forEach((land) => (land.state = 2)), FouceBuyState.LimitReached],
])('the takeover of %s', async (_, change, state) => {
  await play();
  const { BlockData, RoleData } = lumo;
  const { tile } = shownBlock(
    ({ roleInfo: { rid }, buildings, col, row }) =>
      rid !== RoleData.RoleID && buildings.length > 1 && BlockData.GetCellData(col + 1, row),
  );
  lumo.SceneOperModel.tileGid = tile;
  change(BlockData.getBlockData()!);
  expect(BlockData.InitFouceBuyState(tile)).toBe(state);
});

test('land outside the city is the player’s whatever server it names', async () => {
  await play({ given: (player) => void addLand(player, company(player), { map_type: TOWN, x: 4, y: 6 }) });
  ownLand(4, 6, TOWN)!.server_id = 7;
  expect(lumo.BlockData.getNullBlock(TOWN, 0, IMiniMapType.Buy)).toContain(ownLand(4, 6, TOWN));
  lumo.SceneData.removeLand(4, 6, TOWN, 0);
  expect(ownLand(4, 6, TOWN)).toBeNull();
});

test('a robbing that runs out does not bring the competitors over the window on top', async () => {
  const game = await play({ given: (samples.BlockCompetitionShop as Sample).arrange });
  await game.open(lumo.SceneOperCommand.BlockCompetitionShop, districtShop().building_id);
  const view = game.view(lumo.BlockCompetitionShop);
  const [shop] = view.m_pListView.items;
  const end_time = lumo.Utils.getServerTime() + 3;
  lumo.RobbedData.AddRobbedOtherInfo({ ...shop, nick: '', head: 1, population: 5, end_time });
  view.onrefresh();
  await game.open(lumo.BagCommand.BAG);
  await game.wait(5000);
  expect(game.shows(lumo.BagItemPanel)).toBe(true);
});

test('a tap opens its own window, though another one has asked the same about the competitor', async () => {
  const game = await play({ given: (samples.BlockCompetitionShop as Sample).arrange });
  await game.open(lumo.SceneOperCommand.BlockCompetitionShop, districtShop().building_id);
  const row = game.row<BlockCompetitionItem>(game.view(lumo.BlockCompetitionShop).m_pListView.list, 0);
  game.hold('GReqOtherShopInfo');
  await game.tap(row.btnRob);
  await game.tap(row.btnStrike);
  await game.release('GReqOtherShopInfo');
  expect([game.shows(lumo.StrikeShopPanel), lumo.UpManager.panelSize]).toEqual([true, 1]);
});

test('a big building can move only to where a whole plot is idle', async () => {
  await play();
  const idle = lumo.BlockData.getNullBlock(FRONTIER, 1, IMiniMapType.Buy);
  expect(lumo.BlockData.getCanBigPublicMoveBlock(idle)).toEqual([idle.at(-4)]);
});

test.each([
  [1, false],
  [5, true],
])('a clan member of rank %s resets a plain member’s block; it stays: %s', async (position, stays) => {
  const place = { map_type: CLAN_DISTRICT, x: 3, y: 3 };
  const game = await play();
  const member = game.world.rivals[20];
  Object.assign(membership(game.player), { ...membership(member), position });
  addLand(member, company(member), place);
  const tile = lumo.TileGID.create(3, 3, CLAN_DISTRICT);
  await game.open(lumo.SceneOperCommand.REMOVE_OTHER, { tile, nick: 'somebody' });
  await game.tap(game.view(lumo.RemoveView).btnConfirm);
  expect(landAt(company(member), place) !== undefined).toBe(stays);
});

test('idle land in a district is taken back when its time is up, and a letter says so', async () => {
  const place = { map_type: FRONTIER, x: 12, y: 30 };
  const game = await play({
    given: (player) => void (addLand(player, company(player), place).empty_time = player.seconds + 60),
  });
  expect(ownLand(12, 30)).not.toBeNull();
  await game.skip({ hours: 25 });
  await game.wait(500);
  expect(ownLand(12, 30)).toBeNull();
  const letter = await openLetter(game, SecretaryType.RBlockRecovery);
  expect(game.read(letter.text)).toContain(lumo.IconHelper.getAreaName(FRONTIER, 1));
  await followLink(game, letter.text, letter.links[0]);
  expect(game.shows(lumo.LandView)).toBe(true);
});

test('a tap on the foot of idle land in its list means that land, not the one below', async () => {
  const game = await play();
  await game.open(lumo.BuildingCommand.LandView, { tabs: 1 });
  const { list } = game.view(lumo.LandView);
  const meant: number[] = [];
  list.onItemTap((_, index) => void meant.push(index));
  const row = list.list.rowAt(0)!;
  await game.tap(row.localToGlobal(130, row.height - 12));
  expect(meant).toEqual([0]);
});

test('after a visit no land can be tapped until the way home is answered, and a lost answer can be asked for again', async () => {
  const game = await play();
  lumo.RoleModule.GReqDreamVisit(game.world.rivals[0].role.rid);
  await game.wait(3000);
  expect(lumo.SceneData.isOnlyLook).toBe(true);
  lumo.SceneData.changeMap();
  game.lose('GReqEnterMap');
  lumo.MapModel.gotoMapTown();
  for (const x of [200, 375, 550]) await game.tap({ x, y: 700 });
  expect(lumo.UpManager.CurrentPanel).toBeNull();
  await game.skip({ seconds: 11 });
  await game.confirm();
  await game.wait(3000);
  expect(lumo.SceneData.MapType).toBe(FRONTIER);
});
