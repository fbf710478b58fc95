/*
 * Plays the land editor from end to end against the practice server: blocks are opened, buildings
 * chosen, dragged, confirmed, planted, enlarged and cleared by taps. The helpers first set up a
 * player and bring the map to the site, then open the editor and choose from its shelf. After that
 * the checks compare what the server holds with what the client's records and the map show.
 * Several cases hold, lose or refuse an answer, or push news of the land in between, so the order
 * of taps, waits and releases is part of what is tested. Money, cards and map position are read
 * before the action, since they are compared with their later values.
 */
import { expect, test, vi } from 'vitest';
import { company, TOWN } from '../../../practice/company.ts';
import { give, itemCount, MoneyEvent, pay } from '../../../practice/kit/index.ts';
import { blockAt, landAt, squareFrom } from '../../../practice/land/ground.ts';
import { addLand, openLand } from '../../../practice/land/holdings.ts';
import { asRefresh } from '../../../practice/land/messages.ts';
import { rivalBuys } from '../../../practice/land/rivals.ts';
import { bareShop, emptyBlock, emptyPlot } from '../../../practice/land/sites.ts';
import type { Player } from '../../../practice/Player.ts';
import { play, type Playing } from '../../../tests/support/play.ts';
import { IEffectType } from '../../anim/celebration/IEffectType.ts';
import { IMiniMapType, ITileAction } from '../../core/shared/mapTypes.ts';
import { notify, text } from '../../core/words.ts';
import { lumo } from '../../lumo.ts';
import type { MapListsInfo } from '../../map/blocks/MapListsInfo.ts';
import type { CreateBuildings } from '../../map/buildings/CreateBuildings.ts';
import type { BlockLayout } from './BlockLayout.ts';
import { EXPANSION_CARD } from './costs.ts';
import { maxAddition } from './greenery.ts';

/**
 * Column and row are equal here, so a call that swapped them would go unnoticed on this site. The
 * cases that play on other blocks are the ones that tell the two apart.
 */
const SITE = { x: 4, y: 4 };
const [BAKERY, PARK, STADIUM, PARASOL, FOUNTAIN] = [1002, 2001, 2008, 4010, 4012];

/**
 * Gives items on the server side. The client learns of them by a message, so a grant in the middle
 * of a game needs a short wait before the editor counts them.
 */
const grant = (player: Player, id: number, num = 1) =>
  give(player, { item: [{ id, num }] }, MoneyEvent.BuildingShopAdd);
const drawingOf = (type: number): number => lumo.Config.BuildingPublic[type]!.NeedDrawing;
/**
 * Looked up anew at each call, so it can be used before and after a tap. It throws when the player
 * has no land on the site, so the land must be given first.
 */
const onServer = (game: Playing) => landAt(company(game.player), { map_type: TOWN, ...SITE })!.buildings;
const onMap = () => lumo.SceneData.GetBlockData(SITE.x, SITE.y)!.buildings;
/**
 * Cuts the records down to id and position, because the server's and the client's copies of one
 * building need not agree in their other fields.
 */
const places = (buildings: readonly { building_id: number; pos_x: number; pos_y: number }[]) =>
  buildings.map(({ building_id, pos_x, pos_y }) => [building_id, pos_x, pos_y]);
const sent = (game: Playing, name: string): number => game.requests.filter((one) => one === name).length;

/**
 * The preparation runs on the practice player before the game is looked at. The wait after the
 * jump gives the map time to arrive, and the editor can then be opened on the site.
 */
async function inTown(given: (player: Player) => unknown, manners?: string): Promise<Playing> {
  const game = await play({ given, manners });
  // The row goes before the column here, as it does in TileGID.create, while GetBlockData and
  // getBlock take the column first.
  lumo.Utils.jumpArea(TOWN, SITE.y, SITE.x, 0);
  await game.wait(3000);
  return game;
}

async function edit(game: Playing, { x, y } = SITE): Promise<BlockLayout> {
  // Callers give x as the column and y as the row; the order is turned round here and nowhere else
  // on the way.
  await game.open(lumo.SceneOperCommand.BLOCK_BUILD, lumo.TileGID.create(y, x));
  return game.view(lumo.BlockLayout);
}

/**
 * Tab 0 is taken to be open already and is not tapped, so this cannot lead back from another tab
 * to the first one. A question that follows the tap, such as the one about competition, is
 * answered with yes.
 */
async function choose(game: Playing, type: number, tab = 0): Promise<void> {
  const editor = game.view(lumo.BlockLayout);
  if (tab) await game.tap(editor.TabList.rowAt(tab)!);
  await game.tap(editor.shelf.reveal(type)!);
  if (game.shows(lumo.UIDialog)) await game.confirm();
}

/** By whole cells: columns run down to the right, rows up to the right. */
function drag(game: Playing, sprite: CreateBuildings, cols: number, rows: number): Promise<void> {
  const { scaleX } = game.view(lumo.BlockLayout).board;
  // A column adds 22.25 across and 12.58 down, a row 22.25 across and 12.58 up. So 3 columns and
  // -2 rows make 22.25 across and 62.9 down, before the scale of the board is applied.
  const by = { x: (cols + rows) * 22.25 * scaleX, y: (cols - rows) * 12.58 * scaleX };
  // The grip is the sprite's anchor in screen coordinates, worked out at each call, so a second
  // drag starts from where the first one left the building.
  return game.drag(sprite.localToGlobal(sprite.anchorX, sprite.anchorY), { by });
}

test('the arrow on a shop does not stay for the one that takes its place when the page is turned', async () => {
  const game = await inTown((player) => emptyBlock(player, SITE));
  const { shelf } = await edit(game);
  lumo.TaskGuide.pointAt(shelf.reveal(BAKERY)!.lblName);
  expect(lumo.TaskGuide.m_pTaskArrow!.visible).toBe(true);
  // Kept before the tap, because the shelf's own page has changed by the time the two are
  // compared.
  const { page } = shelf;
  await game.tap(shelf.imgRight);
  expect([shelf.page, lumo.TaskGuide.m_pTaskArrow!.visible]).toEqual([page + 1, false]);
});

test.each([1334, 1000])(
  'on a screen %i high, a bakery is dragged over the edge and back, and built',
  async (height) => {
    const game = await inTown((player) => emptyBlock(player, SITE));
    await game.resize(height);
    const map = lumo.Utils.getMapObject()!;
    const [before, cash] = [[map.x, map.y], game.player.role.cash];
    const editor = await edit(game);
    // The board has to lie exactly over the map's block: its origin is compared with the place of
    // cell 6, 6 on the same screen.
    const middle = map.getTilePos(lumo.SceneOperModel.currentTileVertex!, 6, 6);
    expect(editor.board.localToGlobal(0, 0)).toEqual(map.localToGlobal(middle.x, middle.y));

    await choose(game, BAKERY);
    const sprite = editor.board.m_pCreateBuilds!;
    await drag(game, sprite, 7, 0);
    // The colour matrix is the mark of a place where the building cannot stand. Confirming there
    // gives a notice and must not build, which the single shop and the single payment further down
    // confirm.
    expect(sprite.colourMatrix).not.toBeNull();
    await game.tap(editor.imgConfirm);
    expect(game.toasts).toContain(text(599998));
    // Both drags together make 2 columns and -3 rows. That leads from column 0, row 5 to the 2, 2
    // that the server is expected to store.
    await drag(game, sprite, -5, -3);
    expect(sprite.colourMatrix).toBeNull();
    await game.tap(editor.imgConfirm);

    const [shop] = onServer(game);
    expect(shop).toMatchObject({ building_type: BAKERY, pos_x: 2, pos_y: 2 });
    expect(places(onMap())).toEqual(places([shop]));
    // The price goes by ground: 49 cells times the price of one cell, the same product that
    // shopCost forms.
    expect(cash - game.player.role.cash).toBe(49 * lumo.Config.BuildingShop[BAKERY]!.ShopCostPerSquare);
    expect(lumo.ShopData.GetShopData(shop.building_id)).toMatchObject(SITE);
    // The panel is gone and the map is back where it was, yet the celebrations are still locked:
    // the lock lasts until the scaffold has done its work, which the next line waits for.
    expect([lumo.UpManager.havePanel, [map.x, map.y], lumo.EffectManager.m_bIsLock]).toEqual([false, before, true]);
    await game.until(() => !lumo.EffectManager.m_bIsLock);
  },
);

test.each(['refuse', 'lose'] as const)(
  'when the server is to %s a building, the editor stays and asks again',
  async (trouble) => {
    const game = await inTown((player) => emptyBlock(player, SITE));
    const editor = await edit(game);
    await choose(game, BAKERY);
    game[trouble]('GReqBuildingAdd');
    await game.tap(editor.imgConfirm);
    // Long enough for a request without an answer to be given up. Until then the locks may still
    // be held, and the second confirm would prove nothing.
    await game.wait(11_000);
    expect([editor.m_pIsClosed, lumo.EffectManager.m_bIsLock, lumo.EffAddLabel.IsLock]).toEqual([false, false, false]);
    await game.tap(editor.imgConfirm);
    // Exactly one building shows both that the failed attempt left nothing on the server and that
    // the second tap really asked again.
    expect(onServer(game)).toHaveLength(1);
  },
);

test('a building whose answer is late rises on the map, and leaves the window that is open by then', async () => {
  const game = await inTown((player) => emptyBlock(player, SITE));
  const editor = await edit(game);
  await choose(game, BAKERY);
  game.hold('GReqBuildingAdd');
  await game.tap(editor.imgConfirm);
  // The editor is left while the answer is still held back, so raise finds no editor of this plot.
  // It then adds the building to the map without closing a panel, and the bag stays open.
  await game.tap(editor.imgReturn);
  await game.open(lumo.BagCommand.BAG);
  await game.release('GReqBuildingAdd');
  expect([game.shows(lumo.BagItemPanel), places(onMap())]).toEqual([true, places(onServer(game))]);
  await game.until(() => !lumo.EffectManager.m_bIsLock);
});

test('the fireworks over a new shop are seen while its task is celebrated', async () => {
  const game = await inTown((player) => emptyBlock(player, SITE));
  // Watches how the map's node is told to rest or to go on, since the fireworks are drawn over the
  // map and would not be seen while it rests.
  const rest = vi.spyOn(lumo.ApplicationMediator.app().mapLevel.node, 'rest');
  const editor = await edit(game);
  await choose(game, BAKERY);
  await game.tap(editor.imgConfirm);
  await game.wait(1000);
  lumo.EffectManager.startupEffect(IEffectType.TaskFinish, { open: false });
  await game.until(() => lumo.EffectManager.getIsPlaying());
  expect(rest).toHaveBeenLastCalledWith(false);
  // The same celebration is started a second time once no building effect is running. Now the map
  // may rest, which shows that the fireworks were what kept it awake before.
  await game.until(() => !lumo.BuildingEffect.isAnyOn);
  lumo.EffectManager.startupEffect(IEffectType.TaskFinish, { open: false });
  expect(rest).toHaveBeenLastCalledWith(true);
});

test('news of the land before the answer and during the construction leaves one shop under its scaffold', async () => {
  const site = { ...SITE, map_type: TOWN };
  const game = await inTown((player) => emptyBlock(player, SITE));
  // Put together at each call from what the server holds at that moment, so the two pushes can
  // carry different states of the block.
  const tellOfLand = () => game.push('GResLandRefresh', asRefresh(blockAt(game.player, site)!, game.player));
  const editor = await edit(game);
  await choose(game, BAKERY);
  game.hold('GReqBuildingAdd');
  await game.tap(editor.imgConfirm);
  await tellOfLand();
  await game.release('GReqBuildingAdd');
  // The building may be told of by the news as well as by the answer; it must still be recorded
  // once.
  expect(onMap()).toHaveLength(1);
  await tellOfLand();
  const isShown = () => lumo.MapBlockManager.getBlock(SITE.x, SITE.y)!.visible;
  // The record is there but the block stays hidden, as the scaffold stands in its place. News that
  // showed the block too early would draw the finished shop through the construction.
  expect([onMap().length, isShown()]).toEqual([1, false]);
  await game.until(isShown);
});

test('what happens around the block while the editor is open is seen when it closes, and the signs keep their size', async () => {
  const game = await play();
  const { MapBlockManager, RoleData, SceneData } = lumo;
  // Narrowed to cells whose block is drawn, because the checks below read the sprites of these
  // blocks and not just their records.
  const shown = Object.values(SceneData.CellGameData).filter(({ col, row }) => MapBlockManager.getBlock(col, row));
  const idle = shown.find(({ roleInfo, buildings }) => roleInfo.rid === RoleData.RoleID && !buildings.length)!;
  const free = shown.find(({ roleInfo, isNpc }) => !roleInfo.rid && !isNpc)!;
  const shop = shown.find(({ roleInfo, buildings }) => roleInfo.rid === RoleData.RoleID && buildings.length)!;
  const signSize = () => MapBlockManager.getBlock(shop.col, shop.row)!.item!.m_pScaleX;
  const size = signSize();

  const editor = await edit(game, { x: idle.col, y: idle.row });
  // The signs are refreshed while the editor covers the map. If that happened at the editor's
  // scale, the sign of the shop would differ from the size noted before.
  MapBlockManager.updateBoard();
  await game.tap(editor.imgReturn);
  expect(signSize()).toBe(size);
  await edit(game, { x: idle.col, y: idle.row });
  // The purchase goes through the practice world while the editor is open, and the wait lets the
  // news come in. The shop layer is looked at after the return, when the map has to have caught
  // up.
  game.world.act(() => rivalBuys(game.world.rivals[0], { map_type: SceneData.MapType, x: free.col, y: free.row }));
  await game.wait(600);
  await game.tap(game.view(lumo.BlockLayout).imgReturn);
  expect(MapBlockManager.getBlock(free.col, free.row)!.m_pShopLayer.numChildren).toBe(1);
});

test('a shop changes only its own land, not that at the same place of another map', async () => {
  const game = await inTown((player) => emptyBlock(player, SITE));
  // A second piece of land with the same column and row but on map 3. Only the map type keeps it
  // apart from the site, so a lookup by place alone could change the wrong one.
  const elsewhere = { ...lumo.SceneData.LandList[0], ...SITE, map_type: 3, type: IMiniMapType.Buy };
  lumo.SceneData.addLandList(elsewhere);
  const editor = await edit(game);
  await choose(game, BAKERY);
  await game.tap(editor.imgConfirm);
  expect([lumo.BlockData.getBlockByPos(TOWN, SITE.x, SITE.y, 0)?.type, elsewhere.type]).toEqual([
    IMiniMapType.Shop,
    IMiniMapType.Buy,
  ]);
});

test('without idle staff the player is sent to hire, and nothing is built', async () => {
  const game = await inTown((player) => {
    emptyBlock(player, SITE);
    // Staff without a position are the idle ones. Keeping those that have one leaves nobody to run
    // a new shop.
    company(player).staff = company(player).staff.filter(({ position }) => position);
  });
  const editor = await edit(game);
  await choose(game, BAKERY);
  await game.tap(editor.imgConfirm);
  expect(await game.confirm()).toContain(text(599835));
  // The count of requests matters as much as the closed editor: the client has to stop before it
  // asks the server.
  expect([editor.m_pIsClosed, sent(game, 'GReqBuildingAdd')]).toEqual([true, 0]);
});

test('a swipe turns one page and chooses nothing, and the editor opens on that page again', async () => {
  const game = await inTown((player) => emptyBlock(player, SITE));
  const editor = await edit(game);
  await game.tap(editor.tabIndustry.rowAt(1)!);
  // The swipe begins on page 1 and is much shorter than a page, yet must settle on a whole one.
  // Scroll position, tab and page therefore all read 2, and the shop id stays 0 because a swipe is
  // no tap.
  await game.drag(editor.shelf.scroller, { by: { x: -60 } });
  await game.wait(400);
  expect([
    editor.shelf.scroller.scrollX / editor.shelf.scroller.width,
    editor.tabIndustry.selectedIndex,
    editor.m_pShopId,
  ]).toEqual([2, 2, 0]);
  await game.tap(editor.imgReturn);
  // This is a newly opened editor, so the page must have been kept outside the view that was
  // closed.
  expect((await edit(game)).shelf.page).toBe(2);
});

test('each industry tab shows the shops of the industry that it names', async () => {
  const game = await inTown((player) => emptyBlock(player, SITE));
  const { tabIndustry, shelf } = await edit(game);
  for (const page of [0, 1, 2, 3]) {
    const tab = tabIndustry.rowAt(page)!;
    await game.tap(tab);
    // A page holds ten offers, so page 2 covers the offers from 20 up to 29. Comparing sets
    // demands that all of them belong to one industry; an industry with more or fewer than ten
    // shops would shift the pages after it.
    const offers = shelf.offers.slice(10 * shelf.page, 10 * shelf.page + 10);
    const industries = offers.map(({ type }) => text(500290 + lumo.Config.BuildingShop[type]!.IndustryId));
    expect(new Set(industries)).toEqual(new Set([tabIndustry.selectedItem]));
  }
});

test('a park needs its drawing, and uses it up', async () => {
  const game = await inTown((player) => emptyBlock(player, SITE));
  const editor = await edit(game);
  const drawing = drawingOf(PARK);
  // The client is made to see an empty bag, whatever the player was given at the start. The spy
  // has to be removed again before the granted drawing can count.
  const owned = vi.spyOn(lumo.BagData, 'GetNum').mockReturnValue(0);
  await choose(game, PARK, 1);
  await game.tap(editor.imgConfirm);
  expect(game.read()).toContain(text(599883));
  await game.tap(game.view(lumo.UIDialog).btnClose);

  owned.mockRestore();
  grant(game.player, drawing);
  await game.wait(100);
  // Counted after the grant, since the player may own more than one; the building has to use up
  // exactly one of them.
  const held = itemCount(game.player, drawing);
  await game.tap(editor.imgConfirm);
  expect(lumo.PublicData.PublicDataList[onServer(game)[0].building_id]).toMatchObject({ building_type: PARK, ...SITE });
  expect(itemCount(game.player, drawing)).toBe(held - 1);
});

test('a large building takes the whole plot, from whichever of its blocks it is built', async () => {
  const game = await play({ like: 'tycoon', given: emptyPlot });
  grant(game.player, drawingOf(STADIUM));
  // The prepared plot is taken to be the last four entries of the land list. Starting from the
  // very last block checks that the building finds its whole plot from there.
  const last = lumo.SceneData.LandList.at(-1)!;
  lumo.Utils.jumpArea(last.map_type, last.y, last.x, last.server_id);
  await game.wait(4000);
  const editor = await edit(game, last);
  await choose(game, STADIUM, 1);
  expect(editor.board.isBig).toBe(true);
  await game.tap(editor.imgConfirm);
  // On the server each of the four blocks carries the building, so none of them can be built on
  // separately.
  expect(
    company(game.player)
      .lands.slice(-4)
      .map(({ buildings }) => buildings[0]?.building_type),
  ).toEqual(Array(4).fill(STADIUM));
  expect(lumo.SceneData.LandList.slice(-4).map(({ type }) => type)).toEqual(Array(4).fill(IMiniMapType.Building));

  // Four blocks have the building in their records, but one sprite is to stand for all of them.
  const drawn = () => [...lumo.MapBlockManager.m_pBlocks.values()].filter(({ shop }) => shop?.buildType === STADIUM);
  await game.until(() => !lumo.EffectManager.m_bIsLock);
  expect(drawn()).toHaveLength(1);
  // Asks each block in turn to be drawn anew. A block that did not know of its neighbours would
  // put up a second stadium here.
  for (const { x: col, y: row } of lumo.SceneData.LandList.slice(-4)) {
    notify(lumo.MapCommand.MAP_TILE_ACTION, { act: ITileAction.NPCOPEN, col, row });
    expect(drawn()).toHaveLength(1);
  }
});

/** Land for a stadium, and the drawing of one. */
const ownerOf = (plot: ReturnType<typeof squareFrom>) => (player: Player) => {
  grant(player, drawingOf(STADIUM));
  for (const place of plot) {
    openLand(player, place);
    addLand(player, company(player), place);
  }
};

test('a large building near the upper edge takes its own plot, and nothing from a far street', async () => {
  const plot = squareFrom({ map_type: 2, x: 6, y: 25 });
  const game = await play({ like: 'tycoon', given: ownerOf(plot) });
  lumo.Utils.jumpArea(2, 23, 9, 1);
  await game.wait(4000);
  await edit(game, { x: 7, y: 25 });
  await choose(game, STADIUM, 1);
  await game.tap(game.view(lumo.BlockLayout).imgConfirm);
  const isStadium = ({ buildings }: MapListsInfo) => buildings.some((one) => one.building_type === STADIUM);
  // Searches all the cells that the client knows, not just the plot, so a block of a far street
  // that was taken by mistake would turn up as well.
  const taken = Object.values(lumo.SceneData.CellGameData).filter(isStadium);
  // The order of the cells has no meaning, so both sides become texts such as 6,25 and are sorted
  // alike.
  expect(taken.map(({ col, row }) => [col, row].join()).sort()).toEqual(plot.map(({ x, y }) => [x, y].join()).sort());
});

test('news of the land during the construction of a large building leave nothing but its scaffold', async () => {
  const plot = squareFrom({ map_type: 2, x: 38, y: 38 });
  const game = await play({ like: 'tycoon', given: ownerOf(plot) });
  lumo.Utils.jumpArea(2, 40, 40, 1);
  await game.wait(4000);
  await edit(game, plot[0]);
  await choose(game, STADIUM, 1);
  await game.tap(game.view(lumo.BlockLayout).imgConfirm);
  const isSeen = () =>
    [...lumo.MapBlockManager.m_pBlocks.values()].some(({ shop, visible }) => visible && shop?.buildType === STADIUM);
  // The news names a single block of the four, in the middle of the construction. Drawing that
  // block from it would show the finished stadium beside its own scaffold.
  await game.push('GResLandRefresh', asRefresh(blockAt(game.player, plot[0])!, game.player));
  expect(isSeen()).toBe(false);
  await game.until(() => !lumo.EffectManager.m_bIsLock);
  expect(isSeen()).toBe(true);
});

test('a large building leaves its whole plot idle, whichever of its blocks is cleared', async () => {
  const game = await play({ like: 'tycoon', given: emptyPlot });
  grant(game.player, drawingOf(STADIUM));
  // The slice holds the same record objects as the land list. They are read again after the
  // removal, so the check relies on their being changed in place.
  const plot = lumo.SceneData.LandList.slice(-4);
  const last = plot.at(-1)!;
  lumo.Utils.jumpArea(last.map_type, last.y, last.x, last.server_id);
  await game.wait(4000);
  await edit(game, last);
  await choose(game, STADIUM, 1);
  await game.tap(game.view(lumo.BlockLayout).imgConfirm);
  await game.until(() => !lumo.EffectManager.m_bIsLock);
  await game.open(lumo.SceneOperCommand.BLOCK_INFO, lumo.TileGID.create(last.y, last.x));
  await game.tap(game.view(lumo.BlockInfo).GroupRemoveBtn);
  await game.tap(game.view(lumo.RemoveView).btnConfirm);
  expect(plot.map(({ type }) => type)).toEqual(Array(4).fill(IMiniMapType.Buy));
});

test('one key plants up to the maximum; the rise is celebrated; all can be cleared again', async () => {
  const game = await inTown((player) => bareShop(player, SITE, BAKERY));
  const { silver } = game.player.role;
  const editor = await edit(game);
  await game.tap(editor.OneKeyEnv);
  // The fill plants over some time, and its results are complete only when this flag has gone
  // down.
  await game.until(() => !editor.decorator.isOneKeyBuilding);
  expect([editor.decorator.effect_value, editor.envItem.imgMax.visible]).toEqual([maxAddition(), true]);
  const planted = editor.board.m_pCreateEnvItes.map(({ buildType }) => lumo.Config.BuildingEnvironment[buildType]!);
  const count = planted.length;
  // Items of one type share one row of the table, so the set counts types. More than one shows
  // that the fill does not repeat a single item.
  expect(new Set(planted).size).toBeGreaterThan(1);
  await game.tap(editor.imgConfirm);
  expect(silver - game.player.role.silver).toBe(planted.reduce((sum, { NeedSliver }) => sum + NeedSliver, 0));
  // One more than was planted, because the shop stands in the same list as its decorations.
  expect([onMap().length, places(onMap())]).toEqual([count + 1, places(onServer(game))]);
  expect(game.shows(lumo.EffectExpIncome)).toBe(true);
  // The celebration has to be over before the editor is opened again.
  await game.until(() => !game.shows(lumo.EffectExpIncome));

  const again = await edit(game);
  expect(again.OneKeyEnv.visible).toBe(false);
  game.refuse('GReqLandClearEnvirs');
  // The first round meets the refusal and must leave everything standing: shop and decorations,
  // count + 1. The second goes through and leaves the shop. Map, server and editor have to agree
  // both times, so nothing may vanish before the answer.
  for (const left of [count + 1, 1]) {
    await game.tap(again.imgRemove);
    await game.confirm();
    expect([onMap().length, onServer(game).length, again.board.m_pBuildLists.length]).toEqual([left, left, left]);
  }
  expect([again.decorator.effect_value, again.OneKeyEnv.visible]).toEqual([0, true]);
});

test('the tutorial points at no decoration where there is no shop yet', async () => {
  const game = await inTown((player) => emptyBlock(player, SITE));
  // Puts the guide into the middle of a lesson by hand, without playing the tasks that lead there.
  Object.assign(lumo.TaskData, { CurrTaskGuidanceId: 37000, IsGuiding: true });
  const editor = await edit(game);
  lumo.TaskGuide.pointAt(editor.OneKeyEnv);
  expect([editor.grpOneKey.visible, lumo.TaskGuide.m_pTaskArrow!.visible]).toEqual([false, false]);
});

test('the fill passes over a locked item, and ends', async () => {
  const game = await inTown((player) => bareShop(player, SITE, BAKERY));
  // Bound before the spy takes its place. Calling the method by name from inside the replacement
  // would call the replacement again, without end.
  const sizes = lumo.ConfigBuildingSize.GetConfigByShopId.bind(lumo.ConfigBuildingSize);
  vi.spyOn(lumo.ConfigBuildingSize, 'GetConfigByShopId').mockImplementation((type) =>
    sizes(type).map((size) => (type === PARASOL ? { ...size, NeedCompanyLevel: 99 } : size)),
  );
  const editor = await edit(game);
  await game.tap(editor.OneKeyEnv);
  // A fill that kept trying the locked parasol would never clear the flag, so reaching the next
  // line is part of the check.
  await game.until(() => !editor.decorator.isOneKeyBuilding);
  expect(new Set(editor.board.m_pCreateEnvItes.map((item) => item.buildType))).toEqual(new Set([4007]));
});

test('cancel takes items back one by one, and what was paid for arrives after the editor has closed', async () => {
  const game = await inTown((player) => bareShop(player, SITE, BAKERY));
  const editor = await edit(game);
  // This one is answered with a notice and does not join the queue. Of the three that do, two
  // cancels take back the last two, the parasol and 4007, and 4001 remains to be paid for.
  await choose(game, 4002);
  expect(game.toasts).toContain(text(599950));
  for (const type of [4001, 4007, PARASOL]) await choose(game, type);
  await game.tap(editor.imgCancel);
  await game.tap(editor.imgCancel);
  game.hold('GReqEnvironmentAdd');
  await game.tap(editor.imgConfirm);
  // The second tap falls while the first request is still under way and must not send another,
  // hence the single request below.
  await game.tap(editor.imgConfirm);
  await game.tap(editor.imgReturn);
  await game.release('GReqEnvironmentAdd');
  expect([sent(game, 'GReqEnvironmentAdd'), onMap().map((one) => one.building_type)]).toEqual([1, [BAKERY, 4001]]);
});

test('what was cleared away is gone from the map although nobody answered', async () => {
  const game = await inTown((player) => {
    const item = { building_id: 77, building_type: 4001, level: 1, scale_size: 1, pos_x: 10, pos_y: 0 };
    // Written straight into the server's land, so the decoration is there from the start and
    // nothing has been paid for it.
    bareShop(player, SITE, BAKERY).buildings.push({ ...item, is_associated: false });
  });
  const editor = await edit(game);
  // Here the server does clear the land and just its answer is missing, unlike a lost request,
  // which would change nothing. The client has to drop the decoration by itself after the wait.
  game.loseAnswer('GReqLandClearEnvirs');
  await game.tap(editor.imgRemove);
  await game.confirm();
  await game.wait(11_000);
  await game.tap(editor.imgReturn);
  expect([onMap().length, onServer(game).length]).toEqual([1, 1]);
});

test('an attraction costs gold, and another tab begins with an empty queue', async () => {
  const game = await inTown((player) => bareShop(player, SITE, BAKERY));
  const editor = await edit(game);
  // The default is worked out at each call, so the purse is read afresh. Silver comes from the
  // server, gold from the client, where both kinds are added as either may pay.
  const purse = ({ role } = game.player) => [role.silver, lumo.RoleData.Gold + lumo.RoleData.BindingGold];
  const [silver, gold] = purse();
  await choose(game, PARASOL);
  // Changing the tab must drop the parasol that was waiting. If it stayed in the queue, the silver
  // would fall too.
  await choose(game, FOUNTAIN, 1);
  await game.tap(editor.imgConfirm);
  if (game.shows(lumo.UIDialog)) await game.confirm();
  expect(purse()).toEqual([silver, gold - lumo.Config.BuildingEnvironment[FOUNTAIN]!.NeedGold]);
});

test('a standing shop is moved by each drop, and goes back when that is refused', async () => {
  const game = await inTown((player) => bareShop(player, SITE, BAKERY));
  const { board } = await edit(game);
  await drag(game, board.m_pBuildLists[0], 3, -2);
  // From column 0, row 5, the drag of 3 columns and -2 rows ends at 3, 3, on the map and on the
  // server alike.
  expect([onMap()[0], onServer(game)[0]]).toMatchObject(Array(2).fill({ pos_x: 3, pos_y: 3 }));
  game.refuse('GReqBuildingMove');
  await drag(game, board.m_pBuildLists[0], 1, 1);
  expect(board.m_pBuildLists[0].chunkGid).toMatchObject({ col: 3, row: 3 });
  // From 3, 3 this leads to column 7, where the shop does not fit. Such a drop sends nothing, so
  // the count stays at two: the move that was accepted and the one that was refused.
  await drag(game, board.m_pBuildLists[0], 4, 0);
  expect([board.m_pBuildLists[0].isRight, sent(game, 'GReqBuildingMove')]).toEqual([false, 2]);
});

test('a shop is enlarged for the cards that are shown, and has the block to itself', async () => {
  const game = await inTown((player) => {
    // A decoration that the enlarged shop has to push off the block.
    bareShop(player, SITE, BAKERY).buildings.push({
      building_id: 77,
      building_type: 4001,
      level: 1,
      scale_size: 1,
      pos_x: 10,
      pos_y: 0,
      is_associated: false,
    });
    grant(player, EXPANSION_CARD, 20);
  });
  const [{ building_id }, cards] = [onMap()[0], itemCount(game.player, EXPANSION_CARD)];
  const wish = {
    tileGid: lumo.TileGID.create(SITE.y, SITE.x),
    shopData: lumo.ShopData.GetShopData(building_id)!,
    isExpand: true,
  };
  await game.open(lumo.SceneOperCommand.EXPAND_BUILD, wish);
  const editor = game.view(lumo.BlockLayout);
  // Tries the third size first, which is still locked: the notice names the level it needs. The
  // choice stays at the second size, as the result shows.
  await game.tap(text(505003));
  expect(game.toasts).toContain(text(599847, lumo.ConfigBuildingSize.GetConfigByKey(BAKERY, 3)!.NeedCompanyLevel));
  await game.tap(editor.img_expandCf);
  // Formed before the question is confirmed, because the answer replaces the shop's record and the
  // name with its size is taken from there.
  const question = text(508772, lumo.ShopData.GetShopNameWithSize(building_id));
  expect(await game.confirm()).toContain(question);
  expect(cards - itemCount(game.player, EXPANSION_CARD)).toBe(editor.expendCost);
  // The lists must match in length too, so a single entry shows that the decoration has gone from
  // both sides.
  expect([onMap(), onServer(game)]).toMatchObject(Array(2).fill([{ building_id, scale_size: 2, pos_x: 0, pos_y: 3 }]));
  expect([lumo.ShopData.GetShopData(building_id)?.scale_size, lumo.UpManager.havePanel]).toEqual([2, false]);
});

test('the editor closes over the enlarged shop of a district, whose server the answer leaves out', async () => {
  const given = (player: Player) => grant(player, EXPANSION_CARD, 2000);
  const game = await play({ like: 'tycoon', manners: 'thrifty', given });
  const shop = lumo.ShopData.shops.find(({ map_type, scale_size }) => map_type > TOWN && scale_size === 1)!;
  // Taken out before the enlargement, as these values are what the new record is measured against.
  const { building_id, map_type, server_id, x, y } = shop;
  lumo.Utils.jumpArea(map_type, y, x, server_id);
  await game.wait(3000);
  const wish = { tileGid: lumo.TileGID.at(shop), shopData: shop, isExpand: true };
  await game.open(lumo.SceneOperCommand.EXPAND_BUILD, wish);
  await game.tap(game.view(lumo.BlockLayout).img_expandCf);
  if (game.shows(lumo.UIDialog)) await game.confirm();
  // The server id must survive although the answer does not repeat it. Without it the editor's
  // block would not be recognised as the one that was enlarged, and the editor would stay open.
  expect(lumo.ShopData.GetShopData(building_id)).toMatchObject({ scale_size: 2, server_id });
  expect(lumo.UpManager.havePanel).toBe(false);
});

test('the price of a larger shop follows the cards that are bought for it, also when they come late', async () => {
  const game = await inTown((player) => {
    bareShop(player, SITE, BAKERY);
    // Takes away every card the player owns, so that the price begins as one he cannot pay.
    pay(player, { item: [{ id: EXPANSION_CARD, num: itemCount(player, EXPANSION_CARD) }] }, MoneyEvent.BuildingShopAdd);
  }, 'late/1');
  const shopData = lumo.ShopData.GetShopData(onMap()[0].building_id)!;
  const tileGid = lumo.TileGID.create(SITE.y, SITE.x);
  await game.open(lumo.SceneOperCommand.EXPAND_BUILD, { tileGid, shopData, isExpand: true });
  const editor = game.view(lumo.BlockLayout);
  // The amount is the last run of the rich text. It is read through a function because the text
  // may be set anew when cards arrive.
  const colour = () => editor.card.lblRich.label.runs.at(-1)!.colour;
  const before = colour();
  await game.tap(editor.img_expandCf);
  await game.confirm();
  const { cb_gold_buy } = game.view(lumo.MallBuyTool);
  // Each tap buys one card, so as many taps are needed as the enlargement costs, each with its own
  // question if one is asked.
  for (let n = 0; n < editor.expendCost; n++) {
    await game.tap(cb_gold_buy);
    if (game.shows(lumo.UIDialog)) await game.confirm();
  }
  // The cards arrive later than the taps that bought them. The colour is compared after the bag
  // has enough, when the price must have changed without being opened again.
  await game.until(() => lumo.BagData.GetNum(EXPANSION_CARD) >= editor.expendCost);
  expect([before, colour()]).toEqual([0xff1c1c, 0xffffff]);
});

test('the guide points at a shop that has no competitor, and then at confirm; a competing one asks first', async () => {
  const game = await inTown((player) => {
    emptyBlock(player, SITE);
    // A bakery of the player's own on the neighbouring block makes another one on the site a
    // competitor.
    bareShop(player, { x: 3, y: 4 }, BAKERY);
  });
  const editor = await edit(game);
  // Tapped directly, since choose would say yes to the question that is to be read and declined
  // here.
  await game.tap(editor.shelf.reveal(BAKERY)!);
  expect(await game.cancel()).toContain(text(599837));
  // The guide has to pass over the competing bakery. The row it gives is therefore chosen without
  // a question, and the next node it gives is the confirm button.
  const row = editor.getGuideNode({ Param: 0 })!;
  await game.tap(row);
  expect([game.shows(lumo.UIDialog), editor.m_pShopId > 0]).toEqual([false, true]);
  expect(editor.getGuideNode({ Param: 0 })).toBe(editor.imgConfirm);
  await game.tap(editor.card.imgHelp);
  expect(editor.card.InfoConsumeHint.text).toContain(String(lumo.CompeteModel.CompeteData!.wealth_index));
});

test('who looks at parks while the guide wants a shop is led back to the shops, not to the park', async () => {
  const game = await inTown((player) => emptyBlock(player, SITE));
  const editor = await edit(game);
  await choose(game, PARK, 1);
  // A park is chosen, but it does not count as the wanted shop: the guide gives the first tab
  // instead of the confirm button.
  expect(editor.getGuideNode({ Param: 0 }) === editor.TabList.rowAt(0)).toBe(true);
});

test('a recommended shop is chosen, on its page', async () => {
  const game = await inTown((player) => emptyBlock(player, SITE));
  await game.open(lumo.SceneOperCommand.BLOCK_RECOMMEND_BUILD, {
    tileGid: lumo.TileGID.create(SITE.y, SITE.x),
    recommend: 1005,
  });
  if (game.shows(lumo.UIDialog)) await game.confirm();
  const editor = game.view(lumo.BlockLayout);
  // Pages count from 0 and industries from 1, with one industry to a page, so a shop of industry 3
  // is found on page 2.
  expect([editor.board.m_pCreateBuilds?.buildType, editor.shelf.page]).toEqual([
    1005,
    lumo.Config.BuildingShop[1005]!.IndustryId - 1,
  ]);
});
