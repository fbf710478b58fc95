/*
 * Plays the district picker, the choice of a server and the small maps on a simulated stage, with
 * requests answered by hand. The setup replaces clan, permits, messages and journeys by recorders
 * or by values a test can change; tests then open a view, tap it, answer what it asked, and
 * compare what is shown, told or requested. Time passes only when a test moves it, so the order of
 * answers, frames and taps is part of what is tested.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import { hearNothingElse } from '../../../tests/support/hearNothingElse.ts';
import { MapStage } from '../../../tests/support/mapStage.ts';
import { standIn } from '../../../tests/support/standIn.ts';
import { loadTexts } from '../../../tests/support/uiStage.ts';
import type { DisplayObject } from '../../engine/display/DisplayObject.ts';
import { TextInput } from '../../engine/kit/TextInput.ts';
import { lumo } from '../../lumo.ts';
import type { GPanel } from '../../ui/panel/GPanel.ts';
import type { MapArea } from './MapArea.ts';
import type { MapDistrict } from './MapDistrict.ts';
import type { MapServerSelect } from './MapServerSelect.ts';
import type { MinimapTexture } from './MinimapTexture.ts';
import type { ThumbnailView } from './ThumbnailView.ts';

let game: MapStage;
/**
 * Collects message texts and the word "unlock" in the order they come, so one comparison also
 * proves that nothing else was said.
 */
const told: unknown[] = [];
const jumps: unknown[] = [];
const own = { level: 12, clan: 0, hasIsland: false, permits: 0 };

beforeEach(() => {
  game = new MapStage();
  loadTexts();
  // The models hang on one shared object, and what an earlier test loaded would otherwise show up
  // in the next.
  lumo.MiniMapModel.clearData();
  // Emptied in place, because the recorders push into these same arrays.
  told.length = jumps.length = 0;
  Object.assign(own, { level: 12, clan: 0, hasIsland: false, permits: 0 });
  standIn({
    ClanInfo: {
      get ClanId() {
        return own.clan;
      },
    },
    IslandsModel: { isOpenDubaiHotel: () => own.hasIsland, GReqIslandUnlock: () => told.push('unlock'), dubai_area: 1 },
    BagData: { GetNum: () => own.permits },
    BagCommand: { REFRESH_LIST: 'REFRESH_LIST' },
    MessageTip: {
      // Uses a helper declared further down. That works because it is called only while a test
      // runs, when the whole module has been evaluated.
      AddMessageInfo2Tag: (key: number) => told.push(text(key)),
      AddMessageError2Tag: (key: number) => told.push(text(key)),
    },
  } as object);
  // Writable, so that a test can set another level later, as the one about permits does with 20.
  Object.defineProperty(lumo.RoleData, 'CompanyLevel', { configurable: true, writable: true, value: own.level });
  lumo.SceneData.show(2, 1);
  // Keeps map, row, column and server and drops the options, so whether a journey is animated is
  // not compared anywhere here.
  vi.spyOn(lumo.Utils, 'jumpArea').mockImplementation((...place) => void jumps.push(place.slice(0, 4)));
  // A function returned from beforeEach runs after the test, and takes the spies off again.
  return () => vi.restoreAllMocks();
});

/**
 * Three frames pass before the view is handed back, so a test meets it on the stage and not half
 * built.
 */
function open<View extends GPanel>(view: View): View {
  lumo.ApplicationMediator.app().popUpLevel.addChild(view);
  game.time.frames(3);
  return view;
}

const text = (key: number): string => lumo.Language.getLanguageNum(key);
/**
 * Reduces requests to enter a district to pairs of map and server; an empty list means that nobody
 * has set out.
 */
const enterRequests = (): unknown[] =>
  game.asked.filter(({ id }) => id === 1106017).map(({ request }) => [request.map_type, request.server_id]);

// ── Districts ──────────────────────────────────────────────────────────────────────────────────────────────────

function openPicker(): MapArea {
  // Opens the picker and answers its question about wealth, with figures for maps 2 and 1 only. If
  // the view had not asked, the missing request would fail the test here. One more frame lets the
  // figures reach the labels.
  const view = open(new lumo.MapArea());
  const list = [
    { server_id: 1, map_type: 2, wealth_index: 77 },
    { server_id: 9, map_type: 1, wealth_index: 55 },
  ];
  game.asked.find(({ id }) => id === 1106012)!.answer({ list });
  game.time.frames(1);
  return view;
}

test('a finger on the edge of a plate means the district of that plate', () => {
  Object.assign(own, { level: 40, clan: 3, hasIsland: true });
  const view = openPicker();
  // Tries four points of each plate, 5 and 95 per cent across and down, and asks the stage what a
  // finger would hit there. A neighbour's island lying over a plate makes its district appear in
  // this list, so a failure names the map types concerned.
  const misled = view.children.filter((group) => {
    if (!(group instanceof lumo.MapDistrict)) return false;
    const { touchArea } = group;
    return [0.05, 0.95].some((x) =>
      [0.05, 0.95].some((y) => {
        const at = touchArea.localToGlobal(x * touchArea.width, y * touchArea.height);
        return !group.contains(view.stage!.touchAt(at.x, at.y) as DisplayObject);
      }),
    );
  });
  expect(misled.map((group) => (group as MapDistrict).mapType)).toEqual([]);
});

test('each district tells what it is worth, or what it takes to get there', () => {
  const { DreamIsland, EmpolderArea, DevelopmentArea, BusinessArea, ClanArea, IslandArea } = openPicker();
  // Wealth comes out as false where its group is hidden, which keeps a hidden figure apart from an
  // empty or zero one. The player stands in district 2 at level 12, hence one selected plate and
  // districts locked until 18 and 20.
  const shown = [DreamIsland, EmpolderArea, DevelopmentArea, BusinessArea, ClanArea, IslandArea].map((group) => [
    ...[group.currentState, group.imgArea.source, group.lblName.text],
    group.grpWealth.visible && group.labelWealth.text,
  ]);
  expect(shown).toEqual([
    // The town is known whatever server it names.
    ['default', 'DreamIsland_png', text(500101), '55'],
    ['selected', 'EmpolderArea_png', text(500102), '77'],
    // On several servers, each with a wealth of its own.
    ['default', 'DevelopmentArea_png', text(500103), false],
    ['locked', 'Gray_BusinessArea_png', `${text(500104)}\n（18级开放）`, false],
    ['locked', 'Gray_ClanArea_png', text(500200), false],
    ['locked', 'IslandArea_png', `${text(500111)}\n（20级开放）`, false],
  ]);
  // 3 x 3 blocks of (160 + 600) / 2 people.
  expect(EmpolderArea.lblBlock.text).toBe('人流 +3,420');
});

test('the districts have their names before anybody has told how rich they are', () => {
  // Figures left in the shared cache would be shown at once and hide the state before the answer.
  // Afterwards an empty list counts as an answer too: the wealth appears, as 0.
  lumo.WorldWealthCache.clear();
  const { DreamIsland } = open(new lumo.MapArea());
  expect([DreamIsland.lblName.text, DreamIsland.grpWealth.visible]).toEqual([text(500101), false]);
  game.asked.find(({ id }) => id === 1106012)!.answer({ list: [] });
  game.time.frames(1);
  expect([DreamIsland.grpWealth.visible, DreamIsland.labelWealth.text]).toEqual([true, '0']);
});

test('the clan’s district opens before the eyes of whom a clan takes in', () => {
  const { ClanArea } = openPicker();
  // Nothing is sent to the view; within 90 frames it has to notice the new clan by itself.
  own.clan = 5;
  game.time.frames(90);
  expect([ClanArea.currentState, ClanArea.imgArea.source]).toEqual(['default', 'ClanArea_png']);
});

test('a tap travels once; a district of several servers asks which', () => {
  const view = openPicker();
  // Swallows the notification, so the choice of a server does not open over the picker and the
  // next taps still reach the islands.
  const asked = vi.spyOn(lumo.ApplicationFacade, 'sendNotification').mockImplementation(() => {});
  game.tap(view.DevelopmentArea.imgArea);
  expect([asked.mock.calls.at(-1), enterRequests()]).toEqual([['map_server_select', 3], []]);
  // Two taps follow each other, but only the first sends a request, for the town on server 0; the
  // second comes while that journey is under way.
  game.tap(view.DreamIsland.imgArea);
  game.tap(view.EmpolderArea.imgArea);
  expect([enterRequests(), lumo.MapModel.needClosePop]).toEqual([[[1, 0]], true]);
});

// The second tap lands on an island and still sends no request, because it is spent on closing the
// tip.
test('a tip is read first: the next tap only puts it away', () => {
  const view = openPicker();
  game.tap(view.EmpolderArea.imgInfo);
  expect(view.MapInfoTips.visible).toBe(true);
  game.tap(view.DreamIsland.imgArea);
  expect([view.MapInfoTips.visible, enterRequests()]).toEqual([false, []]);
});

test('who is refused while visiting somebody stays there', () => {
  lumo.SceneData.show(1);
  const view = openPicker();
  game.tap(view.DreamIsland.imgArea);
  expect([told, jumps]).toEqual([[text(598909)], []]);
  // Now he visits clan 50 while belonging to none. The refusal must leave clanId at 50, or he
  // would have been taken out of the place he is visiting.
  lumo.SceneData.show(50, 0, { clanId: 50 });
  view.showGroup(view.ClanArea);
  game.tap(view.ClanArea.imgArea);
  expect([told.at(-1), jumps, lumo.SceneData.clanId]).toEqual([text(598910), [], 50]);
});

test('an island is opened with permits', () => {
  lumo.RoleData.CompanyLevel = 20;
  Object.assign(lumo.Config.MapDubaiAptitude, { 20: { Level: 20, NeedNum: 3, NeedGold: 100 } });
  own.permits = 2;
  const view = openPicker();
  expect([view.IslandArea.imgArea.source, view.IslandArea.lblBlock.text]).toEqual([
    'IslandArea_png',
    `${text(726061)}2/3`,
  ]);
  // This opens a tip, and the tap after it only closes the tip. That is why the helper below calls
  // onClickMap itself.
  game.tap(view.IslandArea.grp_blockInfo);
  expect(view.MapInfoAptitude.visible).toBe(true);
  game.tap(view.IslandArea.imgArea);
  // Catches the dialog instead of showing it and confirms it at once. Spying on the same method
  // again gives back the same spy, so the last call has to be read, not the first.
  const answer = (): void => {
    const shown = vi.spyOn(lumo.UpManager, 'dialogShow').mockImplementation(() => {});
    view.onClickMap(11);
    (shown.mock.calls.at(-1)![0] as unknown as { funcCallBack(ok: boolean): void }).funcCallBack(true);
  };
  answer();
  own.permits = 3;
  answer();
  // With 2 of 3 permits the confirmation leads to a message, with 3 of 3 to the request that
  // unlocks.
  expect(told).toEqual([text(726056), 'unlock']);
});

test('the servers of a district tell what the player has there', () => {
  // The one piece of land lies on server 8, so server 1 has to be listed with zeros and not be
  // left out.
  lumo.GameData.RoleLandList!.list = [{ x: 1, y: 2, map_type: 3, server_id: 8, type: 3 }] as never;
  lumo.WorldWealthCache.take([{ server_id: 8, map_type: 3, wealth_index: 55 }]);
  const view: MapServerSelect = open(new lumo.MapServerSelect(3));
  const rows = view.serverList.dataSource!;
  expect([0, 1].map((n) => rows.getItemAt(n))).toEqual([
    { text: '新城区1服', server_id: 1, landCount: 0, wealth: 0 },
    { text: '新城区8服', server_id: 8, landCount: 1, wealth: 55 },
  ]);
  game.tap(view.serverList.rowAt(1)!);
  expect(enterRequests()).toEqual([[3, 8]]);
});

// ── Small map ──────────────────────────────────────────────────────────────────────────────────────────────────

const { None, UnBuy, Shop, Building, MyShop } = lumo.IMiniMapType;

test('the bytes of a small map come column by column', () => {
  const { MiniMapModel } = lumo;
  // The width of 10 is the length of one column here, so 30 codes fill three columns from column
  // 10, row 20. Column 11, row 22 has index 1 * 10 + 2 = 12, and column 12, row 29 has 2 * 10 + 9
  // = 29. Column 13 and row 30 lie outside and must give None, although 10 would be a valid index.
  const codes = Uint8Array.from({ length: 30 }, (_, n) => (n === 12 ? Shop : n === 29 ? Building : UnBuy));
  MiniMapModel.MiniMapRes({ server_id: 1, map_type: 2, x: 10, y: 20, width: 10, miniMapDatas: codes });
  const at = (col: number, row: number) => MiniMapModel.getMiniData(1, 2, row, col);
  expect([at(11, 22), at(12, 29), at(10, 20), at(13, 20), at(10, 30)]).toEqual([Shop, Building, UnBuy, None, None]);
});

/** What is drawn, as "column,row colour". */
function cells(map: MinimapTexture, columns: number, rows: number): string[] {
  // The cells are in the first layer, after one child that is skipped. Rows count from below: with
  // two rows, a y of 185 gives 2 - 1 - 1 = row 0, and a y of 0 gives row 1.
  const [drawing] = map.children as unknown as { children: DisplayObject[] }[];
  return drawing.children.slice(1).map((cell) => {
    const { source } = cell as unknown as { source: string };
    const [col, row] = [(cell.x / 370) * columns, rows - 1 - (cell.y / 370) * rows].map(Math.round);
    return `${col},${row} ${source.replace(/Minimap_|_png/g, '')}`;
  });
}

test('own land has its own colours, land for sale none, and the rest of a window is grey', () => {
  const { MiniMapModel, MinimapTexture } = lumo;
  lumo.GameData.RoleLandList!.list = [{ x: 1, y: 0, map_type: 2, server_id: 1, type: 3 }] as never;
  MiniMapModel.MiniBlockList();
  // Two codes to a column: column 0 holds Shop and UnBuy, column 1 MyShop and Building. Cell 0,1
  // is for sale and is missing from the drawing, while column 2, for which no codes came, is grey.
  const codes = Uint8Array.of(Shop, UnBuy, MyShop, Building);
  MiniMapModel.MiniMapRes({ server_id: 1, map_type: 2, x: 0, y: 0, width: 2, miniMapDatas: codes });
  const map = new MinimapTexture(370, 370);
  map.create(1, 2, 3, 2);
  expect(cells(map, 3, 2)).toEqual(['0,0 green', '1,0 yellow', '1,1 otherPublic', '2,0 gray', '2,1 gray']);
  expect([map.getLandNum(), map.getLandNum(false), map.getBuildingNum(false), map.getBuyNum()]).toEqual([1, 1, 1, 3]);
});

test('a pin marks each neighbourhood in which the player has land', () => {
  const { MiniMapModel, MinimapTexture } = lumo;
  // Columns 1, 2 and 4 are near enough to share one pin, which stands at 1; column 9 gets its own.
  const columns = [1, 2, 4, 9];
  lumo.GameData.RoleLandList!.list = columns.map((x) => ({ x, y: 0, map_type: 2, server_id: 1, type: 3 })) as never;
  MiniMapModel.MiniBlockList();
  const codes = new Uint8Array(12).fill(Shop);
  MiniMapModel.MiniMapRes({ server_id: 1, map_type: 2, x: 0, y: 0, width: 1, miniMapDatas: codes });
  const map = new MinimapTexture(370, 370);
  map.create(1, 2, 12, 1);
  // The pins are the third layer of the map. Their x is turned back into a column by its share of
  // the width of 370.
  const [, , pins] = map.children as unknown as { children: DisplayObject[] }[];
  expect(pins.children.map(({ x }) => Math.floor((x / 370) * 12))).toEqual([1, 9]);
});

test('land outside the city is the player’s whatever server it names, but none is on a host’s map', () => {
  const { MiniMapModel, SceneData } = lumo;
  lumo.GameData.RoleLandList!.list = [{ x: 1, y: 0, map_type: 50, server_id: 7, type: 3 }] as never;
  // The land names server 7 and is looked up on server 0. It is found until the map of the visited
  // clan is requested; then the same block must give 0.
  SceneData.show(50, 0, { clanId: 77 });
  MiniMapModel.MiniBlockList();
  // The player's own clan shows its district in its panel, wherever he is.
  expect(MiniMapModel.getBlockType(0, 50, 0, 1)).toBe(3);
  MiniMapModel.MiniMapReq(50, 0, 0, 0, 9, 9);
  expect(MiniMapModel.getBlockType(0, 50, 0, 1)).toBe(0);
});

function openThumbnail(): ThumbnailView {
  // Set before the view is made, because it takes the player's place while it is being created.
  Object.assign(lumo.SceneData, { PosX: 31, PosY: 3 });
  return open(new lumo.ThumbnailView());
}

const asked = () => game.asked.filter(({ id }) => id === 1106002).map(({ request }) => request);

test('the thumbnail asks for the part around the player, and for each part once', () => {
  // Column 31 less half a part of 30 gives 16, and row 3 is too near the edge, so the part starts
  // at 0. One arrow step moves the start to 18 and causes a second request; the step back to 16
  // causes none.
  const view = openThumbnail();
  expect([view.InputX.text, view.InputY.text]).toEqual(['31', '3']);
  // No map has come that one could choose from.
  game.tap(view.minimapBg);
  game.tap(view.btn_addY);
  expect([view.InputX.text, view.InputY.text, told]).toEqual(['31', '3', []]);
  expect(asked()).toEqual([expect.objectContaining({ x: 16, y: 0, width: 30, height: 30, map_type: 2, server_id: 1 })]);
  game.asked.at(-1)!.answer({ server_id: 1, map_type: 2, x: 16, y: 0, width: 30, miniMapDatas: new Uint8Array(900) });
  game.tap(view.btn_addY);
  expect([view.InputX.text, asked().length, asked().at(-1).x]).toEqual(['33', 2, 18]);
  game.tap(view.btn_decY);
  expect([view.InputX.text, asked().length]).toEqual(['31', 2]);
  // Against the lower edge.
  for (let n = 0; n < 3; n++) game.tap(view.btn_decX);
  expect([told.includes(text(598915)), view.btn_decX.source]).toEqual([true, 'gray_FMap_Move1_png']);
  // A refresh begins anew at the player's place, so the arrow that was grey at the border is
  // usable again.
  view.onrefresh();
  expect(view.btn_decX.source).toBe('FMap_Move1_png');
});

test('a part whose answer was lost is asked for again, and so is one that was written down', () => {
  const view = openThumbnail();
  // Lets the pending request go without an answer. Its part is then no longer marked as asked for,
  // and the refresh requests column 16 a second time.
  hearNothingElse(game.time);
  view.onrefresh();
  game.asked.at(-1)!.answer({ server_id: 1, map_type: 2, x: 16, y: 0, width: 30, miniMapDatas: new Uint8Array(900) });
  view.InputX.text = '5';
  // Leaving the field brings the written place into view: 5 - 15 is below 0, so the part from
  // column 0 is requested.
  view.InputX.emit(TextInput.FOCUS_OUT);
  expect(asked().map(({ x }) => x)).toEqual([16, 16, 0]);
});

test('a held arrow goes on after a second', () => {
  const view = openThumbnail();
  game.asked.at(-1)!.answer({ server_id: 1, map_type: 2, x: 16, y: 0, width: 30, miniMapDatas: new Uint8Array(900) });
  const at: string[] = [];
  // The press itself moves two rows, from 3 to 5. After 700 milliseconds nothing more has
  // happened, and 600 later three further steps have led to 11.
  game.hold(view.btn_addX, () => {
    at.push(view.InputY.text);
    game.time.advance(700);
    at.push(view.InputY.text);
    game.time.advance(600);
    at.push(view.InputY.text);
  });
  // Two seconds after the release the row is still 11, so the timer has ended with the touch.
  game.time.advance(2000);
  expect([at, view.InputY.text]).toEqual([['5', '5', '11'], '11']);
});

// Covers both ends of the range, a fraction that is cut and not rounded, text that is no number,
// and an empty field, which is left as it is.
test.each([
  ['200', '60'],
  ['-4', '0'],
  ['7.9', '7'],
  ['abc', ''],
  ['', ''],
])('"%s" typed as a column becomes "%s"', (typed, shown) => {
  const view = openThumbnail();
  view.InputX.text = typed;
  view.onChang(view.InputX);
  expect(view.InputX.text).toBe(shown);
});

test('in a district the thumbnail leads no further than the last block', () => {
  const view = openThumbnail();
  view.InputX.text = view.InputY.text = '60';
  view.jump();
  // The order is map, row, column, server. 60 is accepted in the fields but lies one past the last
  // block, so both come out as 59.
  expect(jumps).toEqual([[2, 59, 59, 1]]);
});

test('in the town the thumbnail leads to blocks that exist', () => {
  lumo.SceneData.show(1);
  const view = openThumbnail();
  // Column 3 has no block in row 0 and leads to row 1, 9,9 is held to 6,6, and 2,4 passes
  // unchanged. The last entry has no column: it gives a message and no journey.
  for (const [x, y] of ['3,0', '9,9', '2,4', ',1'].map((place) => place.split(','))) {
    view.InputX.text = x;
    view.InputY.text = y;
    view.jump();
  }
  expect([jumps, told]).toEqual([
    [
      [1, 1, 3, 0],
      [1, 6, 6, 0],
      [1, 4, 2, 0],
    ],
    [text(16005)],
  ]);
});
