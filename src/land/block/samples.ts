/*
 * Sets up game windows about land, shops and public buildings, each under a name that a visitor
 * can open by. An entry is either a bare function that opens the window, or an object whose
 * arrange step first changes the practice company or world and whose open step then shows the
 * result. Openers reach their window through commands on the shared lumo object, and some first
 * write state there or jump to another map. Tiles come from the blocks held in SceneData or from
 * fixed coordinates.
 */
import { company } from '../../../practice/company.ts';
import { rivalBuys } from '../../../practice/land/rivals.ts';
import { groundOf, landAt } from '../../../practice/land/ground.ts';
import { addLand } from '../../../practice/land/holdings.ts';
import { blocksAround } from '../../../practice/land/surroundings.ts';
import { raisePublic } from '../../../practice/public/share.ts';
import { openShop } from '../../../practice/shop/share.ts';
import { triedElsewhere, type Sample, type Samples, type Visitor } from '../../../tests/tour/sample.ts';
import { IMiniMapType } from '../../core/shared/mapTypes.ts';
import type { Note } from '../../core/words.ts';
import { lumo } from '../../lumo.ts';
import type { MapListsInfo } from '../../map/blocks/MapListsInfo.ts';
import { BuildingType } from '../../ui/sharedEnums.ts';
import type { TileGID } from '../../core/TileGID.ts';

const FRONTIER = 2;
/** Of a shop's own window. */
const LAND_TAB = 3;

/**
 * Ownership is judged by role id alone; whether something stands on the block is a separate test,
 * so shop and idle blocks split the player's land without overlap.
 */
const isOwn = (block: MapListsInfo): boolean => block.roleInfo.rid === lumo.RoleData.RoleID;
const isOwnShop = (block: MapListsInfo): boolean => isOwn(block) && block.buildings.length > 0;
const isOwnIdle = (block: MapListsInfo): boolean => isOwn(block) && block.buildings.length === 0;
/**
 * Needs at least two buildings and cell data for the next column in the same row, so a block with
 * nothing loaded to its right is passed over.
 */
const isNeighbour = (block: MapListsInfo): boolean =>
  !isOwn(block) && block.buildings.length > 1 && lumo.BlockData.GetCellData(block.col + 1, block.row);

/** The block nearest to the middle of the screen that fits. */
function blockWhere(fits: (block: MapListsInfo) => boolean): TileGID {
  const { CellGameData, PosX, PosY } = lumo.SceneData;
  // Straight-line distance in cells from PosX and PosY: a block 3 columns and 4 rows away counts
  // as 5.
  const away = ({ col, row }: MapListsInfo): number => Math.hypot(col - PosX, row - PosY);
  const [block] = Object.values(CellGameData)
    .filter(fits)
    .sort((a, b) => away(a) - away(b));
  // At least one held block must fit, since reading row from an empty result throws. The row goes
  // first here, while GetCellData takes the column first.
  return lumo.TileGID.create(block.row, block.col);
}

async function tapBlock(game: Visitor, note: Note<TileGID>, fits: (block: MapListsInfo) => boolean) {
  // Set before the window opens, so whatever reads the flag during opening already finds it true.
  lumo.SceneData.isClickBlock = true;
  await game.open(note, blockWhere(fits));
}

async function goTo(game: Visitor, mapType: number, col: number, row: number): Promise<TileGID> {
  // The frontier is visited on server 1, other maps on 0. Like TileGID.create, jumpArea takes the
  // row before the column, the reverse of this function's own parameters.
  lumo.Utils.jumpArea(mapType, row, col, mapType === FRONTIER ? 1 : 0);
  // The jump is not awaited by itself, so this pause gives the map time to change before the
  // caller opens a window on the tile.
  await game.wait(3000);
  return lumo.TileGID.create(row, col);
}

const districtShop = () => Object.values(lumo.ShopData.ShopDataList).find(({ map_type }) => map_type === FRONTIER)!;

/** As from the last tab of the shop's panel. */
async function chooseSite(game: Visitor): Promise<void> {
  const { building_id, x, y, server_id } = districtShop();
  // The building and its tile are shared state, written before BLOCK_MOVE is sent; only the list
  // of free blocks travels with the command.
  lumo.BlockData.currentBuildingData = { building_id, type: BuildingType.Shop };
  lumo.SceneOperModel.tileGid = lumo.TileGID.create(y, x);
  const block_list = lumo.BlockData.getNullBlock(FRONTIER, server_id, IMiniMapType.Buy);
  await game.open(lumo.SceneOperCommand.BLOCK_MOVE, { block_list });
}

/** The strongest rival opens two shops like the player's next to it. */
const withCompetitors: Sample['arrange'] = (player, world) => {
  const shop = company(player).shops.find(({ map_type }) => map_type === FRONTIER)!;
  // On equal levels the later rival wins, because the comparison is strict.
  const rival = world.rivals.reduce((a, b) => (a.role.company_level > b.role.company_level ? a : b));
  const sites = blocksAround(groundOf(player, FRONTIER), shop, 2).filter(({ land }) => !land);
  for (const site of sites.slice(0, 2)) {
    // The purchase must come first: landAt then finds the rival's new land, on which the shop is
    // opened.
    rivalBuys(rival, site);
    openShop(rival, landAt(company(rival), site)!, shop.building_type - 1001, 4);
  }
};

const withPublics: Sample['arrange'] = (player, world) => {
  [2001, 2003, 2005].forEach((building_type, n) => {
    // The index spreads the buildings along one row: 2001 lands at x 20, 2003 at 21 and 2005 at
    // 22, all with y 22.
    const land = addLand(player, company(player), { map_type: FRONTIER, x: 20 + n, y: 22 });
    const { map_type, server_id, x, y } = land;
    const house = { building_type, level: 1, scale_size: 1, is_associated: false };
    const public_id = world.newId();
    // The building on the land and the entry in publics describe one house, so they share its id,
    // type, level and size.
    land.buildings = [{ ...house, building_id: public_id, pos_x: 0, pos_y: 0 }];
    const posts = { max_director_num: 1, director_num: 0, create_time: player.seconds };
    company(player).publics.push({ ...house, ...posts, public_id, map_type, server_id, x, y });
  });
};

const shopCompetition = (game: Visitor) =>
  game.open(lumo.SceneOperCommand.BlockCompetitionShop, districtShop().building_id);

/** The highest shop there is, from its own window. */
const tallShop: Sample = {
  arrange(player) {
    const [shop] = company(player).shops;
    const [building] = landAt(company(player), shop)!.buildings;
    // Size and level are held twice, in the shop's record and in the building on its land, and
    // both must agree.
    for (const one of [shop, building]) Object.assign(one, { scale_size: 3, level: 12 });
    Object.assign(building, { pos_x: 0, pos_y: 0 });
  },
  open: (game) => {
    lumo.ShopData.OPEN_SITUATION_DATA = { ...lumo.ShopData.shops[0] };
    return game.open(lumo.ShopCommand.SITUATION_VIEW, LAND_TAB);
  },
};

export const samples: Samples = {
  'BlockInfo.tall': tallShop,
  BlockInfo: (game) => tapBlock(game, lumo.SceneOperCommand.BLOCK_INFO, isOwnShop),
  'BlockInfo.empty': (game) => tapBlock(game, lumo.SceneOperCommand.BLOCK_INFO, isOwnIdle),
  'BlockInfo.neighbour': (game) => tapBlock(game, lumo.SceneOperCommand.BLOCK_INFO, isNeighbour),

  BlockBuy: (game) => tapBlock(game, lumo.SceneOperCommand.BLOCK_BUY, ({ roleInfo }) => !roleInfo.rid),
  'BlockBuy.town': { open: async (game) => game.open(lumo.SceneOperCommand.BLOCK_BUY, await goTo(game, 1, 1, 6)) },
  BlockUnLock: async (game) => game.open(lumo.SceneOperCommand.BLOCK_UnLock, await goTo(game, 1, 4, 6)),
  BlockAddPriceView: (game) => tapBlock(game, lumo.SceneOperCommand.BLOCK_ADDPRICE, isOwnShop),

  BlockCompetition: (game) => game.open(lumo.SceneOperCommand.BLOCK_COMPETITION, { tileGid: blockWhere(isOwnIdle) }),
  'BlockCompetition.empty': async (game) =>
    game.open(lumo.SceneOperCommand.BLOCK_COMPETITION, { tileGid: await goTo(game, 1, 2, 8) }),
  BlockRecommend: (game) => tapBlock(game, lumo.SceneOperCommand.BLOCK_RECOMMEND, isOwnIdle),
  BlockCompetitionShop: { arrange: withCompetitors, open: shopCompetition },
  'BlockCompetitionShop.empty': (game) => {
    const shop = Object.values(lumo.ShopData.ShopDataList).find(({ map_type }) => map_type === 1)!;
    return game.open(lumo.SceneOperCommand.BlockCompetitionShop, shop.building_id);
  },
  BlockCompetitionExplain: async (game) => {
    await shopCompetition(game);
    // The explanation is a tab of the competition window, so that window has to be open before the
    // tab is chosen.
    lumo.UpManager.currentTagPanal?.selectTab(1);
    await game.wait(400);
  },

  BlockMoveView: chooseSite,
  BlockMoveDescView: async (game) => {
    await chooseSite(game);
    // The description is reached by the button in the move window, which chooseSite must have
    // opened.
    await game.tap(game.view('BlockMoveView').BtnBuild);
  },
  RemoveView: (game) => game.open(lumo.SceneOperCommand.REMOVE_BUILDING, districtShop()),
  'RemoveView.member': (game) => {
    const tile = lumo.TileGID.create(3, 3, lumo.AppConfig.MAP_CITY_E);
    return game.open(lumo.SceneOperCommand.REMOVE_OTHER, { tile, nick: game.rival });
  },
  'RemoveView.block': (game) => game.open(lumo.SceneOperCommand.REMOVE_BLOCK, blockWhere(isOwnIdle)),

  LandView: (game) => game.open(lumo.BuildingCommand.LandView, { tabs: 1 }),
  'LandView.empty': {
    arrange(player) {
      // Keeps only land with something built on it, so the list of idle land comes out empty while
      // the shops keep their ground.
      company(player).lands = company(player).lands.filter(({ buildings }) => buildings.length);
    },
    open: (game) => game.open(lumo.BuildingCommand.LandView, { tabs: 1 }),
  },
  PublicListPanel: { arrange: withPublics, open: (game) => game.open(lumo.BuildingCommand.LandView) },
  'PublicListPanel.towers': {
    arrange(player) {
      const shop = company(player).shops.find(({ map_type }) => map_type === FRONTIER)!;
      for (const tower of [2071, 2072]) raisePublic(player, shop, tower, 1);
    },
    open: (game) => game.open(lumo.BuildingCommand.LandView),
    allow: triedElsewhere('m_pSortBtn'),
  },
  'PublicListPanel.empty': {
    // The void drops the value of the assignment, so the arrow function returns nothing.
    arrange: (player) => void (company(player).publics = []),
    open: (game) => game.open(lumo.BuildingCommand.LandView),
  },
};
