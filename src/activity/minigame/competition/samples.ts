/*
 * Builds a practice plan for the shop competition and opens its windows one by one in the running
 * game. The `arrange` functions work on the practice data, the `open` functions on the game
 * itself. Windows that belong to the competition's map go through `onMap`, which enters the map
 * before the window's own steps run; those of the main view are reached by `openWindow` and a tab
 * number. The coordinates in `SHOPS` tie both halves together: several samples look up a shop or a
 * field by them, so a shop that moves there must move in those samples too.
 */
import { gamesOf, raise, settle, setUp } from '../../../../practice/competition/games.ts';
import { moveIn, seatDirector } from '../../../../practice/competition/staff.ts';
import { chooseSeason } from '../../../../practice/kit/index.ts';
import { type Sample, type Samples, Stuck, triedElsewhere, type Visitor } from '../../../../tests/tour/sample.ts';
import { lumo } from '../../../lumo.ts';

const MAP = 81;
/** Bakeries beside each other compete; the park lies between them and the rest. */
const SHOPS: [type: number, size: number, x: number, y: number, clerks: number][] = [
  [1002, 1, 6, 6, 8],
  [1010, 2, 7, 5, 12],
  [1004, 1, 5, 7, 3],
];
const PARK = 2001;

/**
 * The season without shops, for samples that need no plan of the player's own.
 */
const inSeason: Sample['arrange'] = (_, world) => chooseSeason(world, 'games');

/** A plan with some shops of its own, and a park with a director. */
const withPlan: Sample['arrange'] = (player, world) => {
  chooseSeason(world, 'games');
  const [game] = gamesOf(player);
  setUp(game);
  // Runs on through all the shops, so no clerk is placed twice: the first shop gets 60 to 67, the
  // second 68 to 79, the third 80 to 82.
  let next = 60;
  for (const [building_type, scale_size, x, y, clerks] of SHOPS) {
    const level = scale_size === 1 ? 5 : 8;
    const plan = { building_type, scale_size, level, pos_x: 0, pos_y: 0 };
    // The id is known once the shop is raised, and the clerks move in under it.
    const { building_id } = raise(game, { map_type: MAP, x, y }, plan);
    const ids = Array.from({ length: clerks }, () => next++);
    moveIn(game.holdings, building_id, ids);
  }
  const { building_id } = raise(
    game,
    { map_type: MAP, x: 6, y: 7 },
    { building_type: PARK, scale_size: 1, level: 1, pos_x: 0, pos_y: 0 },
  );
  seatDirector(game.holdings, 110, 300001, building_id);
  settle(player, game);
};

async function openWindow(game: Visitor, tab = 0): Promise<void> {
  await game.open(lumo.ActivityBcCommand.BC_CREATE_MAIN_VIEW);
  // Tab 0 counts as no choice, so the window stays as it opened.
  if (!tab) return;
  lumo.UpManager.currentTagPanal?.selectTab(tab);
  await game.wait(500);
}

async function enter(game: Visitor): Promise<void> {
  await openWindow(game);
  await game.wait(500);
  await game.tap(game.view('BcMain').btn_enter);
  await game.wait(5000);
  // Without this check the steps that follow would run outside the map and fail for a less obvious
  // reason.
  if (!lumo.SceneData.inBcMap) throw new Stuck('the competition is closed');
}

const onMap = (open: (game: Visitor) => unknown, allow?: Sample['allow']): Sample => ({
  like: 'tycoon',
  arrange: withPlan,
  allow,
  async open(game) {
    await enter(game);
    await open(game);
  },
});

async function openBlock(game: Visitor, x: number, y: number): Promise<void> {
  // No field is really tapped, so the flag is set by hand, before the command goes out.
  lumo.SceneData.isClickBlock = true;
  // The row comes first: field (5, 6) is asked for as `create(6, 5)`.
  await game.open(lumo.SceneOperCommand.BLOCK_INFO, lumo.TileGID.create(y, x));
}

/**
 * The `!` hides a miss: for a field without a shop the result is undefined.
 */
const shopAt = (x: number, y: number) =>
  Object.values(lumo.ActivityBcData.shopList ?? {}).find((shop) => shop.x === x && shop.y === y)!;

export const samples: Samples = {
  BcMain: { like: 'tycoon', arrange: withPlan, open: (game) => openWindow(game) },
  'BcMain.closed': { like: 'tycoon', open: (game) => openWindow(game) },
  BcMainReward: { like: 'tycoon', arrange: withPlan, open: (game) => openWindow(game, 1) },
  BcLocalRank: { like: 'tycoon', arrange: withPlan, open: (game) => openWindow(game, 2) },
  BcGlobalRank: { like: 'tycoon', arrange: inSeason, open: (game) => openWindow(game, 3) },

  'MenuPanel.competition': {
    like: 'tycoon',
    arrange: inSeason,
    open: enter,
    allow: {
      ...triedElsewhere('MenuPanel'),
      aged: { MenuPanel: 'Whoever plays it again is there already, and keeps the window above the bar.' },
    },
  },
  BcExplain: onMap((game) => game.open(lumo.ActivityBcCommand.BC_CREATE_DERECTION)),
  BmMiniMap: onMap((game) => game.open(lumo.ActivityBcCommand.BC_MINI_MAP)),
  BcBlockInfo: onMap((game) => openBlock(game, 6, 6)),
  'BcBlockInfo.fixed': onMap((game) => openBlock(game, 5, 5)),
  BcBlockCompetition: onMap(async (game) => {
    await openBlock(game, 6, 6);
    await game.tap(game.view('BcBlockInfo').BtnDiscard);
  }),
  BcBlockRecommend: onMap(async (game) => {
    // No shop of the plan stands on (5, 6).
    await openBlock(game, 5, 6);
    await game.tap(game.view('BcBlockInfo').BtnDiscard);
    lumo.UpManager.currentTagPanal?.selectTab(1);
    await game.wait(500);
  }),

  BcShopList: onMap((game) => game.open(lumo.ActivityBcCommand.BC_CREATE_SHOP_LIST)),
  BcPublicListPanel: onMap((game) => game.open(lumo.ActivityBcCommand.BC_CREATE_PUBLISH_LIST)),
  'SituationPanel.competition': onMap(async (game) => {
    // A copy, so that fields set on the panel's data do not change the entry in `shopList`.
    lumo.ShopData.OPEN_SITUATION_DATA = { ...shopAt(6, 6) };
    lumo.ShopCommand.showSituationPanel();
    await game.wait(1000);
  }),
  BcStaffAdjustIn: onMap((game) => game.open(lumo.ActivityBcCommand.BC_CREATE_ADJUST_IN, shopAt(5, 7))),
  BcStaffAdjustOut: onMap((game) => game.open(lumo.ActivityBcCommand.BC_CREATE_ADJUST_OUT, shopAt(6, 6))),
  BcManagerList: onMap(async (game) => {
    // The command carries no shop, so the choice is stored before the window opens.
    lumo.ShopData.SetShopBuildingId(shopAt(7, 5).building_id);
    await game.open(lumo.ActivityBcCommand.BC_CREATE_MANAGER_LIST);
  }),
  BcStaffInfo: onMap((game) => game.open(lumo.ActivityBcCommand.BC_STAFF_INFO, lumo.ActivityBcData.staffList[1])),
};
