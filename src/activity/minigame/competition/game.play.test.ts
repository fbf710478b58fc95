/*
 * Plays the building competition from the entrance to the mailed rewards against the practice
 * server. `inSeason` starts a player whose world is in the season of the games, `enter` goes
 * through the main window into the map, and `build` puts one building up with the editor. The
 * tests then compare what the client holds in `lumo`, what the server has saved, read through
 * `saved`, and what the windows show. Several of them hold, refuse or lose one named request to
 * see that the two sides agree afterwards.
 */
import { expect, test } from 'vitest';
import { company } from '../../../../practice/company.ts';
import { gamesOf, roundOf, START_POINTS } from '../../../../practice/competition/games.ts';
import { chooseSeason, inbox } from '../../../../practice/kit/index.ts';
import type { Player } from '../../../../practice/Player.ts';
import { play, type Playing } from '../../../../tests/support/play.ts';
import { text } from '../../../core/words.ts';
import { removeBuilding } from '../../../land/moving/removals.ts';
import { lumo } from '../../../lumo.ts';
import type { BcPublicListItem } from './holdings/BcPublicListItem.ts';

const SITE = { x: 6, y: 6 };
const BAKERY = 1002;
const PARK = 2001;

/** The saved games themselves, and the stopwatch of the online gift, which runs wherever the player is. */
const APART = ['competition', 'online-gift'];

/** All that the company has and has done. A glance can add a blank corner, so only those that stood before count. */
const realCompany = ({ role, corners }: Player, names: string[]): unknown =>
  structuredClone({ role, corners: names.map((name) => [name, corners[name]]) });

const inSeason = (manners?: string) =>
  play({ like: 'tycoon', given: (_, world) => chooseSeason(world, 'games'), manners });
/**
 * Read afresh at each call, so it shows what the server has at that moment; the first game here is
 * file 1 on the client.
 */
const saved = (game: Playing) => gamesOf(game.player)[0];

/**
 * Waits until the map is entered and the change of scene is over, then two seconds more, so the
 * tests start on a settled map.
 */
async function enter(game: Playing): Promise<void> {
  await game.open(lumo.ActivityBcCommand.BC_CREATE_MAIN_VIEW);
  await game.tap(game.view(lumo.BcMain).btn_enter);
  await game.until(() => lumo.SceneData.inBcMap && !lumo.SceneData.IsChanging);
  await game.wait(2000);
}

async function build(game: Playing, type: number, tab = 0, site = SITE): Promise<void> {
  // The tile is made from y first, then x.
  await game.open(lumo.SceneOperCommand.BLOCK_BUILD, lumo.TileGID.create(site.y, site.x));
  const editor = game.view(lumo.BlockLayout);
  if (tab) await game.tap(editor.TabList.rowAt(tab)!);
  await game.tap(editor.shelf.reveal(type)!);
  // A question may come up first; it is agreed to so that the building can be placed.
  if (game.shows(lumo.UIDialog)) await game.confirm();
  await game.tap(editor.imgConfirm);
  await game.until(() => !lumo.EffectManager.m_bIsLock);
}

test('a game is entered, built, staffed and left, and the real company has not changed', async () => {
  const game = await inSeason();
  await game.wait(500);
  // The names are taken before the game is entered; corners added later are left out of the
  // comparison.
  const corners = Object.keys(game.player.corners).filter((name) => !APART.includes(name));
  const before = realCompany(game.player, corners);
  await enter(game);
  expect(lumo.ActivityBcData.FileData[1].game?.bc_points).toBe(START_POINTS);

  await build(game, BAKERY);
  const shop = saved(game).holdings.shops.find(({ building_type }) => building_type === BAKERY)!;
  expect(shop).toMatchObject({ ...SITE, level: 5 });
  expect(saved(game).save.points).toBeLessThan(START_POINTS);
  expect(lumo.ActivityBcData.FileData[1].game?.bc_points).toBe(saved(game).save.points);
  // Four entries are expected in the new shop after the first two.
  expect(lumo.ActivityBcData.getShopManager(shop.building_id).slice(2)).toHaveLength(4);

  const poor = lumo.ActivityBcData.FileData[1].game!.incomme;
  await game.open(lumo.ActivityBcCommand.BC_CREATE_ADJUST_IN, lumo.ActivityBcData.GetShopData(shop.building_id));
  await game.tap(game.view(lumo.BcStaffAdjustIn).Btn_Com);
  expect(lumo.ActivityBcData.FileData[1].game!.incomme).toBeGreaterThan(poor);

  // While the player is on the map, `ShopData` must find the competition's shop and take the
  // pushed change.
  await game.push('GResShopUpdate', { shop: [{ building_id: shop.building_id, population: 9 }] });
  expect(lumo.ShopData.GetShopData(shop.building_id)?.population).toBe(9);

  await build(game, PARK, 1, { x: 5, y: 6 });
  const park = saved(game).holdings.publics.at(-1)!;
  await game.open(lumo.ActivityBcCommand.BC_CREATE_PUBLISH_LIST);
  const { list } = game.view(lumo.BcPublicListPanel);
  const place = list.items.findIndex(({ building_id }) => building_id === park.public_id);
  await game.tap(game.row<BcPublicListItem>(list.list, place).imgIcon);
  lumo.PublicData.tmp_data = lumo.ConfigBuildingPublic.GetDirectorListWithType(PARK)[0];
  await game.open(lumo.PublicCommand.PublicStaffPosition);
  expect(game.view(lumo.DepartmentStallPanel).btnHunt.visible).toBe(false);
  await game.tap(game.view(lumo.DepartmentStallPanel).m_pJobBtn);
  await game.celebrate();
  expect(lumo.ActivityBcData.getPublicStaffList(park.public_id)).toMatchObject([{ position: 300001 }]);
  expect(saved(game).holdings.publics.at(-1)).toMatchObject({ director_num: 1 });
  lumo.UpManager.closeAll(false);

  // A device that remembers no map.
  lumo.LocalData.setLastMapVisit(0, 0, 0, 0);
  // Taps the way out; the main window must come back although the last map visit has just been
  // zeroed.
  await game.tap(text(370302));
  await game.until(() => game.shows(lumo.BcMain));
  expect(lumo.SceneData.inBcMap).toBe(false);
  await game.wait(1000);
  expect(game.read()).toContain(lumo.Utils.ConvertNumberCommon(saved(game).save.points));
  await game.tap(text(370201));
  await game.tap(game.view(lumo.BcLocalRank).rank_label);
  expect(game.read()).toContain(game.player.role.nick);
  // After building, spending and staffing in the game, the real company must equal the copy made
  // at the start.
  expect(realCompany(game.player, corners)).toEqual(before);
});

test('a line lost on the way in is told, and the way out stays open when the clouds part', async () => {
  const game = await inSeason();
  await game.open(lumo.ActivityBcCommand.BC_CREATE_MAIN_VIEW);
  await game.tap(game.view(lumo.BcMain).btn_enter);
  await game.until(() => lumo.SceneData.IsChanging);
  // The line is cut after the change of scene has begun, so the loss falls into the middle of it.
  await game.cutLine();
  await game.until(() => !lumo.SceneData.IsChanging);
  await game.wait(2000);
  await game.confirm();
  await game.until(() => game.shows(lumo.LoadingUI));
});

test('who leaves the window while his game is loaded stays where he is, and can enter it later', async () => {
  const game = await inSeason();
  await game.open(lumo.ActivityBcCommand.BC_CREATE_MAIN_VIEW);
  // While this is held, the window is closed and another opened; on release the late answer must
  // not pull the player into the map.
  game.hold('GReqBcEnterMap');
  await game.tap(game.view(lumo.BcMain).btn_enter);
  await game.close();
  await game.open(lumo.SettingCommand.SETTING);
  await game.release('GReqBcEnterMap');
  await game.wait(2000);
  expect([game.shows(lumo.SettingView), lumo.SceneData.inBcMap]).toEqual([true, false]);
  await game.close();
  await enter(game);
});

test('a game that was set up although nobody said so is entered by the next tap', async () => {
  const game = await inSeason();
  await game.open(lumo.ActivityBcCommand.BC_CREATE_MAIN_VIEW);
  const view = game.view(lumo.BcMain);
  // The server sets the game up, but the client does not hear of it.
  game.loseAnswer('GReqBcInitConfigBuilding');
  await game.tap(view.btn_enter);
  await game.wait(11_000);
  await game.tap(view.btn_enter);
  await game.until(() => lumo.SceneData.inBcMap);
  // The second tap must enter without setting the game up again, so the request was made once.
  expect(game.requests.filter((name) => name === 'GReqBcInitConfigBuilding')).toHaveLength(1);
});

test('while one game is on its way in, another cannot mix with it', async () => {
  const game = await inSeason();
  // All games are set up first, so that the second one could be entered if nothing held it back.
  for (const { save } of gamesOf(game.player)) {
    lumo.ActivityBcModule.GReqBcInitConfigBuilding(save.type);
    await game.wait(300);
  }
  lumo.ActivityBcModule.getFileData(1);
  await game.until(() => lumo.ActivityBcData.FileData[1] !== undefined);
  // Asked for after the data of game 1 has come, but before its map is entered; this late request
  // must change nothing.
  lumo.ActivityBcModule.getFileData(2);
  await game.until(() => lumo.SceneData.inBcMap && !lumo.SceneData.IsChanging);
  const ids = saved(game).holdings.shops.map(({ building_id }) => String(building_id));
  // Both the visited file and the shops must belong to game 1; a mixture would show one from each.
  expect([lumo.ActivityBcData.curVisitFile, Object.keys(lumo.ActivityBcData.shopList!)]).toEqual([1, ids]);
});

// Each case leaves by another way: a cut line, a reload soon after the way out is tapped, and a
// change of account.
test.each<[string, (game: Playing) => Promise<void>]>([
  ['the line was cut', (game) => game.cutLine().then(() => game.reload())],
  [
    'the game was left for good among the clouds',
    (game) => game.tap(text(370302), { wait: 50 }).then(() => game.reload()),
  ],
  ['somebody else has logged in', (game) => game.changeAccount('complete')],
])('when %s, nothing of the competition stands for the real company', async (_, leave) => {
  const game = await inSeason();
  await enter(game);
  await leave(game);
  const { ActivityBcData, SceneData, ShopData } = lumo;
  const own = company(game.player).shops.map(({ building_id }) => building_id);
  expect([SceneData.inBcMap, ActivityBcData.curVisitFile, Object.keys(ActivityBcData.staffList)]).toEqual([
    false,
    null,
    [],
  ]);
  // Keys that are whole numbers come out of an object in ascending order, so the expected ids are
  // sorted likewise. The lists must match entirely, with no competition shop left over.
  expect(Object.keys(ShopData.ShopDataList).map(Number)).toEqual(own.sort((a, b) => a - b));
});

test('a refused staff move is taken back, here and on the map', async () => {
  const game = await inSeason();
  await enter(game);
  const [shop] = Object.values(lumo.ActivityBcData.shopList!);
  await game.open(lumo.ActivityBcCommand.BC_CREATE_ADJUST_IN, shop);
  const idle = lumo.ActivityBcData.GetIdleStaffList().length;
  // Applies to the first tap; the second one below goes through.
  game.refuse('GReqBcStaffAdjustInList');
  await game.tap(game.view(lumo.BcStaffAdjustIn).Btn_Com);
  // The idle count is back where it was, and the shop object held since before the move has no
  // staff again.
  expect([lumo.ActivityBcData.GetIdleStaffList().length, shop.staff_num]).toEqual([idle, 0]);
  await game.tap(game.view(lumo.BcStaffAdjustIn).Btn_Com);
  expect(saved(game).holdings.shops.map(({ staff_num }) => staff_num)).toContain(8);
});

test('what the server did although its answer was lost is found in its lists', async () => {
  const game = await inSeason();
  await enter(game);
  const [shop] = Object.values(lumo.ActivityBcData.shopList!);
  await game.open(lumo.ActivityBcCommand.BC_CREATE_ADJUST_IN, shop);
  const idle = lumo.ActivityBcData.GetIdleStaffList().length;
  game.loseAnswer('GReqBcStaffAdjustInList');
  await game.tap(game.view(lumo.BcStaffAdjustIn).Btn_Com);
  await game.wait(12_000);
  // Eight have moved: the client must have learnt it from the server's lists, as the answer did
  // not come.
  expect([lumo.ActivityBcData.GetIdleStaffList().length, shop.staff_num]).toEqual([idle - 8, 8]);
  expect(game.view(lumo.BcStaffAdjustIn).m_pShops.chosen).toBeUndefined();
  await game.close();

  game.loseAnswer('GReqBcBuildBuilding');
  await build(game, BAKERY);
  await game.wait(2000);
  const built = saved(game).holdings.shops.find(({ building_type }) => building_type === BAKERY)!;
  expect(lumo.ActivityBcData.GetShopData(built.building_id)).toMatchObject(SITE);
  expect(lumo.ActivityBcData.getShopManager(built.building_id).slice(2)).toHaveLength(4);
});

test('a double tap moves nobody into the next shop', async () => {
  const game = await inSeason();
  await enter(game);
  const shops = () => Object.values(lumo.ActivityBcData.shopList!);
  // No shop is named here, so a second accepted tap could fill the next one.
  await game.open(lumo.StaffCommand.STAFF_ADJUST_IN, {});
  game.hold('GReqBcStaffAdjustInList');
  // Both taps fall while the first move is unanswered.
  for (const _ of ['double', 'tap']) await game.tap(game.view(lumo.BcStaffAdjustIn).Btn_Com);
  await game.release('GReqBcStaffAdjustInList');
  expect(shops().filter(({ staff_num }) => staff_num > 0)).toHaveLength(1);
});

test.each(['thrifty', 'early'])('what is built can be pulled down, with manners %s', async (manners) => {
  const game = await inSeason(manners);
  await enter(game);
  // Reads the number of shops off the menu, as the player sees it.
  const counted = () => Number(game.view(lumo.MenuPanel).lblShopNum.text);
  const before = counted();
  await build(game, BAKERY);
  expect(counted()).toBe(before + 1);
  const shop = Object.values(lumo.ActivityBcData.shopList!).find((one) => one.building_type === BAKERY)!;
  removeBuilding(shop, 0);
  await game.wait(500);
  // The menu and the server's list are both compared with the number first read, so they must also
  // agree with each other.
  expect([counted(), saved(game).holdings.shops.length]).toEqual([before, before]);

  const standing = saved(game).holdings.publics.length;
  await build(game, PARK, 1);
  const park = saved(game).holdings.publics.at(-1)!;
  removeBuilding(lumo.ActivityBcData.publicBuildList[park.public_id], 0);
  await game.wait(500);
  expect(saved(game).holdings.publics).toHaveLength(standing);
});

test('when the time to play is over, a change leads out of the map, and the rewards come by mail', async () => {
  const game = await inSeason();
  await enter(game);
  const [shop] = Object.values(lumo.ActivityBcData.shopList!);
  await game.open(lumo.ActivityBcCommand.BC_CREATE_ADJUST_IN, shop);
  await game.tap(game.view(lumo.BcStaffAdjustIn).Btn_Com);
  const { play_end, end_time } = roundOf(game.player);
  // Goes five seconds past the end: with 600 seconds left, 605 are skipped.
  await game.skip({ seconds: play_end - game.player.seconds + 5 });
  // This change comes too late; instead of building, it must lead back to the main window with a
  // message.
  await build(game, BAKERY);
  await game.until(() => game.shows(lumo.BcMain));
  expect([game.toasts.at(-1), lumo.SceneData.inBcMap]).toEqual([text(719010), false]);
  await game.wait(1000);
  // What was asked for on the map is refused later still.
  await game.push('GResError', { error: 53003 });
  await game.wait(1000);
  expect(game.shows(lumo.BcMain)).toBe(true);
  await game.tap(game.view(lumo.BcMain).btn_enter);
  // Entering is refused with the text for a finished competition, and no file is opened.
  expect([game.toasts.at(-1), lumo.ActivityBcData.curVisitFile]).toEqual([text(370011), null]);

  await game.skip({ seconds: end_time - game.player.seconds + 5 });
  const letters = inbox(game.player).mails.map(({ type }) => type);
  // Both kinds of letter must be there; their order and other mail do not matter.
  expect(letters).toEqual(expect.arrayContaining([21612, 21613]));
});
