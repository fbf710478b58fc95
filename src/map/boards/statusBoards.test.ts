import { beforeEach, expect, test, vi } from 'vitest';
import { land, MapStage } from '../../../tests/support/mapStage.ts';
import { standIn } from '../../../tests/support/standIn.ts';
import { setReporter } from '../../engine/report.ts';
import { lumo } from '../../lumo.ts';
import { BuildingType, NpcBuildType } from '../../ui/sharedEnums.ts';
import { BuildingNameBoardState as Board } from './BuildingNameBoardState.ts';
import { EventBoardItem } from './EventBoardItem.ts';
import type { IBoardItem } from './IBoardItem.ts';
import { ImageBoardItem } from './ImageBoardItem.ts';
import type { MapBlock } from '../blocks/MapBlock.ts';
import type { MapBase } from '../ground/MapBase.ts';

const SHOP = 1003;
const ME = 7;

let game: MapStage;
/** Everything goes well there, until a test says otherwise. */
let shop: Record<string, unknown>;
/** What the formulas say of that shop. */
let facts: Record<string, unknown>;

beforeEach(() => {
  setReporter(() => {});
  game = new MapStage();
  shop = { building_id: 1, building_type: SHOP, level: 3, x: 30, y: 30, scale_size: 3, inventory: 5, income: 0 };
  facts = { popularity: 9, keeper: {}, staff: [1], limit: 1, satisfaction: 900 };
  const fact = (name: string, otherwise?: unknown) => () => facts[name] ?? otherwise;
  standIn({
    ShopData: {
      ShopDataList: { 1: shop },
      // Any id but 1 is a shop without data, which the 99 further down relies on.
      GetShopData: (id: number) => (id === 1 ? shop : undefined),
      getHotState: fact('hot', 0),
      isShopMaxLv: fact('highest', false),
      isShopCanUpgrade: fact('upgrade', false),
      CalculatePopularityLevel: fact('popularity'),
      hasChargeEmpty: fact('empty', false),
      isRunningByShop: () => true,
      CalculateCompetition: fact('strength', 0),
      // These four add up to 100, beside which the speech tests set populations of 95, 50 and 20.
      GetBaseReceivePopulation: () => 40,
      GetShopSizePopulation: () => 30,
      GetSkillAddPopulation: () => 20,
      GetShopLevelPop: () => 10,
    },
    StaffData: {
      isShopStaffNotFull: fact('lacksStaff', false),
      GetShopkeeperData: fact('keeper'),
      GetBuildStaffList: fact('staff'),
    },
    ConfigBuildingShop: { GetShopType: () => 1, GetShopStaffUpperLimit: fact('limit'), getTypeLan: () => '' },
  } as object);
  // Just high enough to hear of the lesser troubles; at 11 the same shop keeps silent about them.
  lumo.RoleData.CompanyLevel = 12;
  lumo.Utils.jumpArea(2, 30, 30, 1, { closePopups: false, animate: false });
});

const inTown = { createBuildType: BuildingType.Shop, buildType: SHOP, level: 1 };

/** The map's block with that shop. */
function shopBlock(): MapBlock {
  // Answers the latest request of this id with one piece of land that holds the shop. The block is
  // fetched after that, when the shop is on it.
  game.asked
    .findLast(({ id }) => id === 1106001)!
    .answer({ occupied_datas: [land(30, 30, ME, [1, SHOP])], unlocked_datas: [] });
  return lumo.MapBlockManager.getBlock(30, 30)!;
}

function boardOf(building = inTown, buildingId = 1): ImageBoardItem {
  // The id goes in first, because setInfo already looks up the state by it.
  const board = Object.assign(new ImageBoardItem(), { buildingId });
  board.setInfo(building);
  return board;
}

test('a shop tells the most urgent thing first', () => {
  const close = lumo.SceneData.isSuspend;
  // Runs from the least urgent to the most. Nothing is undone between the rows, so each new
  // trouble has to win over all those above it.
  const troubles: [Board, () => unknown][] = [
    [Board.NONE, () => {}],
    [Board.NotEnoughCharge, () => Object.assign(facts, { empty: true }, { level: (shop.level = 2) })],
    [Board.LowPopularity, () => (facts.popularity = 3)],
    [Board.ShopCanUpgrade, () => (facts.upgrade = true)],
    [Board.PopulationOverload, () => (facts.hot = 1)],
    [Board.NoShopKeeper, () => (facts.keeper = null)],
    [Board.NotEnoughStaff, () => (facts.lacksStaff = true)],
    [Board.Stockout, () => (shop.inventory = 0)],
    [Board.Mortgage, () => (shop.mortgage_time = 1)],
    [Board.Suspend, () => (lumo.SceneData.isSuspend = () => true)],
    [Board.INFO, () => (shop.income = '5')],
  ];
  const told = troubles.map(([, add]) => {
    add();
    return boardOf().showState;
  });
  // Put back before the check, so that a failure does not leave later tests with a suspended
  // company.
  lumo.SceneData.isSuspend = close;
  expect(told).toEqual(troubles.map(([state]) => state));
  // Small companies hear only of what stops a shop.
  Object.assign(shop, { income: 0, mortgage_time: 0, inventory: 5 });
  // Missing staff and keeper, the waiting upgrade and the low popularity are all still set; the
  // level alone silences them.
  lumo.RoleData.CompanyLevel = 11;
  expect([boardOf().showState, boardOf(inTown, 99).showState]).toEqual([Board.NONE, Board.NONE]);
});

test('neither income nor news on the map of the competition; the square shows its prize', () => {
  const board = boardOf();
  board.refresh(SHOP, { state: Board.Event });
  expect([board.groupMain.visible, board.working, board.groupBg.visible]).toEqual([true, true, false]);
  lumo.SceneData.show(lumo.AppConfig.MAP_BC);
  // The same news as before, so only the change of map can hide it.
  board.refresh(SHOP, { state: Board.Event });
  expect([board.groupMain.visible, board.working]).toEqual([false, false]);

  let prize: string | null = 'FSquare_Cup_png';
  standIn({ SquareModule: { isSquareReward: () => prize } } as object);
  const square = { createBuildType: BuildingType.Npc, buildType: NpcBuildType.EntrepreneursSquare, level: 1 };
  const cup = boardOf(square);
  // NONE counts as no state, so the square asks for its prize instead of hiding.
  cup.refresh(square.buildType, { state: Board.NONE });
  expect([cup.showState, cup.imgIcon.source]).toEqual([Board.SquareIcon, prize]);
  prize = null;
  cup.refresh(square.buildType, { state: Board.NONE });
  expect(cup.groupMain.visible).toBe(false);
});

test('a board pulses at its own scale, rests and pulses again until it is put away', () => {
  // Out of stock, so the board has something to show and plays the warning pulse.
  shop.inventory = 0;
  const board = game.stage.addChild(boardOf());
  board.setScale(2, 2);
  // The longest rest: a second and a half.
  const random = vi.spyOn(Math, 'random').mockReturnValue(0);
  board.triggerAnim();
  // Just short of the first step's 217 ms, when scaleY is almost down to 0.8 * 2 = 1.6.
  game.time.advance(215);
  expect(board.scaleY).toBeCloseTo(1.6, 1);
  // 915 ms in all, past the 867 that the four steps take, so the board rests at its own scale.
  game.time.advance(700);
  expect([board.scaleX, board.scaleY]).toEqual([2, 2]);
  // Watched from here on, so the first round is not counted. The rest ends at about 867 + 1500 =
  // 2367 ms, and the clock goes on to 2425.
  const pulse = vi.spyOn(board, 'triggerWarnAnim');
  game.time.advance(1510);
  expect(pulse).toHaveBeenCalledTimes(1);
  // Leaving the stage has to call off the running round; the 5000 ms that follow would hold
  // further ones.
  board.removeFromParent();
  game.time.advance(5000);
  expect([pulse.mock.calls.length, board.showState]).toEqual([1, Board.NONE]);
  random.mockRestore();
});

test('a board hangs above a high sign, and stays there while it pulses', () => {
  shop.inventory = 0;
  const block = shopBlock();
  const footOver = (sign: number): number => {
    block.shop!.signTop = sign;
    block.setItemPos();
    return footOf(block.item!);
  };
  const footOf = ({ globalBounds: { y, height } }: IBoardItem): number => y + height;
  const { scale } = lumo.Utils.getMapObject() as unknown as MapBase;
  // A sign below the board's reach lifts nothing, so -100 and 0 give the same foot. Between 600
  // and 700 the foot rises by the full 100, times the scale of the map.
  expect([footOver(-100), footOver(600) - footOver(700)]).toEqual([footOver(0), expect.closeTo(100 * scale)]);
  const foot = footOver(700);
  // By now the pulse has squeezed the board almost fully, which would show if the foot moved with
  // it.
  game.time.advance(215);
  expect(footOf(block.item!)).toBeCloseTo(foot);
});

// ── Speech bubble ────────────────────────────────────────────────────────────────────────────────────────────────

/** Which remark was chosen when only one is true. */
function remark(): number {
  const board = Object.assign(new EventBoardItem(), { buildingId: 1 });
  const said = vi.spyOn(board, 'setEventTip').mockImplementation(() => {});
  board.setInfo(inTown);
  // The last digit is dropped, so 640163 would count as 640160 and any wording of a remark will
  // do.
  return Math.floor(Number(said.mock.calls[0][0]) / 10) * 10;
}

test.each([
  ['crowded', () => (shop.population = 95), 640100],
  ['empty', () => (shop.population = 20), 640110],
  ['weak beside others', () => Object.assign(shop, { total_competiveness: 100 }), 640140],
  ['short of staff', () => (facts.limit = 2), 640150],
  ['without a keeper', () => (facts.keeper = null), 640160],
  ['disliked', () => (shop.satisfaction = 100), 640170],
])('a shop that is %s says so', (_, change, sentences) => {
  Object.assign(shop, { population: 50, satisfaction: 900 });
  // With nothing wrong, a remark from either of these two groups is right.
  expect([640180, 640220]).toContain(remark());
  change();
  expect(remark()).toBe(sentences);
});

/** An own shop on the map, whose news have just been tapped. */
function tapNews(): { bubble: EventBoardItem; state: () => string } {
  const block = shopBlock();
  // The icon for news comes first, as it would before a tap; the bubble then takes its place on
  // the block.
  block.refresh({ state: Board.Event });
  block.addBoardItem(Board.EventTip);
  return { bubble: block.item as EventBoardItem, state: () => block.item!.constructor.name };
}

test('the bubble types its sentence, stays a while and hands its place back', () => {
  Object.assign(shop, { population: 50, satisfaction: 900 });
  vi.spyOn(lumo.Language, 'getLanguageNum').mockReturnValue('0123456789' as never);
  const { bubble, state } = tapNews();
  game.time.advance(520);
  game.time.advance(250);
  expect(bubble.eventText.text).toBe('01234');
  game.time.advance(300);
  expect([bubble.eventText.text, bubble.alpha, state()]).toEqual(['0123456789', 1, 'EventBoardItem']);
  // The config gives the time in seconds.
  const hold = 1000 * Number(lumo.Config.BuildingSystem.Status_Show_Time.Value);
  // Close to the end of the stay, with the bubble still there; 150 ms later the icon must be back.
  game.time.advance(hold + 400);
  expect(state()).toBe('EventBoardItem');
  game.time.advance(150);
  expect([state(), bubble.parent]).toEqual(['ImageBoardItem', null]);
});

test('what was put right on the page that the tap opened is no longer complained about after it', () => {
  Object.assign(shop, { population: 50, satisfaction: 900 });
  facts.keeper = null;
  vi.spyOn(lumo.Language, 'getLanguageNum').mockImplementation(String);
  // Pretends that a page is open over the map.
  const page = vi.spyOn(lumo.UpManager, 'havePanel', 'get').mockReturnValue(true);
  const { bubble } = tapNews();
  // Texts are replaced by their own numbers, so the word tells which remark was chosen.
  const subject = () => Math.floor(Number(bubble.word) / 10) * 10;
  expect(subject()).toBe(640160);
  game.time.advance(1000);
  // The keeper is hired while the page is open, and the remark is checked only after it has
  // closed.
  facts.keeper = {};
  page.mockReturnValue(false);
  game.time.advance(100);
  expect([640180, 640220]).toContain(subject());
});

test('with nothing to say the bubble goes at once; one that was put away never comes back', () => {
  // An empty table leaves no remark to choose from.
  lumo.GameConfig.getInstance().parseConfig('BuildingStatus', []);
  Object.assign(shop, { population: 50 });
  const silent = tapNews();
  game.time.advance(20);
  expect(silent.state()).toBe('ImageBoardItem');
  const { bubble } = tapNews();
  // The second bubble is already up, so a call from here on could only come from one that was put
  // away.
  const back = vi.spyOn(lumo.MapBlock.prototype, 'refreshBoardEvent');
  bubble.removeFromParent();
  game.time.advance(20_000);
  expect(back).not.toHaveBeenCalled();
  (lumo.Utils.getMapObject() as unknown as MapBase).destory();
});
