import { expect, test, vi } from 'vitest';
import { company } from '../../../practice/company.ts';
import type { Player } from '../../../practice/kit/index.ts';
import { bareShop } from '../../../practice/land/sites.ts';
import { staffIn, staffOf, unseat } from '../../../practice/staff/roster.ts';
import { progress } from '../../../practice/task/progress.ts';
import { followGuide } from '../../../tests/support/followGuide.ts';
import { play, type Playing, type PlayOptions } from '../../../tests/support/play.ts';
import { middleOf } from '../../../tests/support/play/looking.ts';
import { IMapBlockStatus } from '../../core/shared/mapTypes.ts';
import { notify } from '../../core/words.ts';
import type { DisplayObject } from '../../engine/display/DisplayObject.ts';
import type { Point } from '../../engine/geometry.ts';
import { resources } from '../../engine/resource/Resources.ts';
import { lumo } from '../../lumo.ts';
import { sideFor } from './arrowSides.ts';
import { shownMap } from './GuidePlaces.ts';

const TO_THE_SQUARE = 24001;
const TO_THE_SHOPS = 20001;
const IN_THE_CITY = 3009;
const ANYWHERE = { x: 375, y: 400 };

const arrow = () => lumo.TaskGuide.m_pTaskArrow!;
const pointedAt = () => (arrow().visible ? arrow().m_pCurrentNode : null);
const position = () => [lumo.TaskData.CurrTaskGuidanceId, lumo.TaskData.CurrTaskGuidanceStep];
const toolButton = (game: Playing, name: string): unknown => Reflect.get(game.view(lumo.ToolBarPanel), name);

async function awake(options: PlayOptions = {}): Promise<Playing> {
  const game = await play({ language: 'En', ...options });
  await game.until(() => lumo.TaskGuide.map_block_list_resp);
  await game.wait();
  return game;
}

const young = (opening = false, nick = 'Ada', manners?: string): Promise<Playing> =>
  awake({ like: 'unattended', opening, manners, given: ({ role }) => Object.assign(role, { secretary_id: 3, nick }) });

async function celebrate(game: Playing): Promise<void> {
  await game.push('GResEIClanCreate', { expected_income_info: { expected_income: 5 } });
  expect(pointedAt()).toBe(null);
  await game.celebrate();
}

const hearOut = (game: Playing) => followGuide(game, () => !lumo.TaskData.IsTalk);

test('the opening brings the investor, pays once over a reload, and ends at the task strip', async () => {
  const game = await young(true);
  const { cash } = game.player.role;
  const invested = cash + Number(lumo.Config.TaskSystem.InvestCash.Value);
  await followGuide(game, () => game.player.role.cash === invested);
  await game.reload();
  await game.until(() => lumo.TaskData.IsTalk);
  expect(await hearOut(game)).toContainEqual(expect.stringContaining('AcceptBtn'));
  expect([game.player.role.cash, progress(game.player).guide]).toEqual([invested, { index: 999, step: 102 }]);
  expect(pointedAt() === toolButton(game, 'taskInfo')).toBe(true);

  await game.reload();
  await game.until(() => lumo.TaskData.IsTalk);
  expect(await hearOut(game)).not.toContainEqual(expect.stringContaining('AcceptBtn'));
});

test('nobody speaks under a celebration', async () => {
  const game = await young(true);
  lumo.EffectManager.showCommonTextEffect('Well done');
  notify(lumo.MainTaskCommand.GuidanceDialogue, undefined);
  const dialogue = game.view(lumo.GuidanceDialogue);
  const bubble = dialogue.TalkGroup;
  await game.wait();
  expect([lumo.EffectManager.getIsPlaying(), bubble.visible]).toEqual([true, false]);
  await game.celebrate();
  await game.until(() => bubble.visible);

  // No name of the tool bar looks out below the bubble.
  const isSeen = () => game.view(lumo.ToolBarPanel).ToolBarMenu.children.map(({ alpha }) => alpha > 0);
  expect(isSeen()).toContain(false);
  dialogue.removeFromParent();
  expect(isSeen()).not.toContain(false);
});

test('nobody speaks before he can be seen, unless that takes long', async () => {
  const game = await young();
  let isComing = true;
  vi.spyOn(resources, 'comingSince').mockReturnValue(() => isComing);
  const speaks = async (after: number): Promise<boolean> => {
    notify(lumo.MainTaskCommand.GuidanceDialogue, undefined);
    await game.wait(after);
    return game.view(lumo.GuidanceDialogue).TalkGroup.visible;
  };
  expect([await speaks(800), await speaks(1300)]).toEqual([false, true]);
  isComing = false;
  expect(await speaks(200)).toBe(true);
});

test('nobody speaks under a celebration that begins while he is on his way', async () => {
  // While slow answers are waited for, he would arrive before it.
  const game = await young(false, 'Ada', '');
  vi.spyOn(resources, 'comingSince').mockReturnValue(() => true);
  notify(lumo.MainTaskCommand.GuidanceDialogue, undefined);
  const bubble = game.view(lumo.GuidanceDialogue).TalkGroup;
  await game.wait(900);
  lumo.EffectManager.showCommonTextEffect('Well done');
  await game.wait(400);
  expect([lumo.EffectManager.getIsPlaying(), bubble.visible]).toEqual([true, false]);
  await game.celebrate();
  await game.until(() => bubble.visible);
});

test('a tap completes the line and the next moves on; tags never show, and a nick is no mark-up', async () => {
  // While slow answers are waited for, the line would be completed by itself.
  const game = await young(true, '<b>Ada', '');
  const dialogue = game.view(lumo.GuidanceDialogue);
  await game.tap(ANYWHERE, { hold: 20, wait: 20 });
  expect(dialogue.WordLabel.text).toMatch(/＜b＞Ada, boss!.*secretary\.$/);
  expect(position()).toEqual([999, 2]);
  await game.tap(ANYWHERE, { hold: 20, wait: 20 });
  expect([position(), dialogue.NextIcon.visible, dialogue.right_img.source]).toEqual([
    [999, 3],
    false,
    'Black_PlayerHalf_Secretary3_png',
  ]);

  await followGuide(game, () => position()[1] === 6);
  await game.until(() => {
    expect(dialogue.WordLabel.text).not.toMatch(/[<>]|font/);
    return dialogue.NextIcon.visible;
  });
});

test('after a new shop the secretary waits until its task has been celebrated', async () => {
  const game = await young();
  const shops = Object.values(lumo.Config.TaskNew).find(({ Key }) => Key === lumo.TaskKey.shopNum)!;
  lumo.TaskData.CurrTaskGuidanceId = shops.TaskId;
  lumo.EffectManager.startupEffect(lumo.IEffectType.TaskFinish, { open: false });
  lumo.TaskGuide.showShopAdjustTalk();
  // Not for one frame.
  expect(lumo.UpManager.m_pMask!.alpha).toBe(0);
  const talk = game.view(lumo.GuidanceTalk);
  await game.until(() => {
    if (!lumo.EffectManager.getIsPlaying()) return true;
    expect(talk.TalkGroup.visible).toBe(false);
    return false;
  });
  await game.tap(ANYWHERE);
  expect(game.shows(lumo.GuidanceTalk)).toBe(true);
  await game.until(() => talk.TalkGroup.visible && talk.NextIcon.visible);
});

test('who taps on through her words does not press what opens under his finger', async () => {
  const game = await awake({
    like: 'unattended',
    given: ({ role }) => Object.assign(role, { secretary_id: 3, cash: 200_000 }),
  });
  await followGuide(game, () => game.shows(lumo.GuidanceTalk));
  const quick = { hold: 20, wait: 20 };
  while (!game.shows(lumo.StaffAdjustIn)) await game.tap(ANYWHERE, quick);
  const button = game.view(lumo.StaffAdjustIn).Btn_Com;
  for (let taps = 0; taps < 5; taps++) await game.tap(middleOf(button), quick);
  expect(game.requests.filter((name) => name.includes('StaffAdjust'))).toEqual([]);
  await game.wait(1000);
  await game.tap(button);
  expect(game.requests.filter((name) => name.includes('StaffAdjust'))).toHaveLength(1);
});

test('who closes the hiring list too early is led back, and hears the lines only once', async () => {
  const game = await young();
  await followGuide(game, () => game.shows(lumo.StaffHireList));
  await game.wait();
  while (lumo.UpManager.havePanel) await game.close();
  expect(pointedAt() === toolButton(game, 'StaffBtn')).toBe(true);
  await game.tap(game.view(lumo.ToolBarPanel).taskInfo);
  expect([lumo.TaskData.IsTalk, position()]).toEqual([false, [1001, 50]]);
  await followGuide(game, () => progress(game.player).claimed.includes(1001));
});

test('the map stays with the land that was bought for a task', async () => {
  const game = await awake({
    like: 'unattended',
    given(player) {
      player.role.secretary_id = 3;
      progress(player).claimed.push(1001);
    },
  });
  await followGuide(game, () => lumo.SceneData.LandList.length > 0);
  const jump = vi.spyOn(lumo.Utils, 'jumpArea');
  await game.until(() => !lumo.UpManager.havePanel);
  await game.wait(1000);
  expect(jump).not.toHaveBeenCalled();
});

test('a wrong tab brings the arrow to the right one', async () => {
  const game = await young();
  await followGuide(game, () => game.shows(lumo.StaffCenter));
  await game.wait();
  await game.tap(lumo.UpManager.getTabViewWithIndex(1));
  expect(pointedAt() === lumo.UpManager.getTabViewWithIndex(0)).toBe(true);
});

test('the arrow to a tab beside the cross points from below', async () => {
  const game = await awake();
  lumo.ShopData.OPEN_SITUATION_DATA = { ...Object.values(lumo.ShopData.ShopDataList)[0] };
  lumo.ShopCommand.showSituationPanel();
  await game.wait();
  const tabs = [1, 3].map((tab) => lumo.UpManager.getTabViewWithIndex(tab)!);
  const sides = tabs.map((tab) => sideFor(tab, { Id: 37001, Step: 51, Type: lumo.GuideType.PopTab }));
  expect(sides).toEqual([lumo.ArrowPos.TOP, lumo.ArrowPos.BOTTOM]);
});

test('a panel that refreshes under a dialogue does not cut it short', async () => {
  const game = await young();
  await game.open(lumo.StaffCommand.STAFF_HIRE);
  Object.assign(lumo.TaskData, { CurrTaskGuidanceId: 1001, CurrTaskGuidanceStep: 0, IsGuiding: true });
  lumo.TaskGuide.checkNextTalk();
  await game.wait();
  lumo.UpManager.refreshCurrentPanel();
  expect(position()).toEqual([1001, 2]);
});

test('on the upgrade page of a shop that is high enough, the arrow leads out', async () => {
  const game = await awake();
  const shop = Object.values(lumo.ShopData.ShopDataList).find(({ level }) => level >= 3)!;
  lumo.ShopData.OPEN_SITUATION_DATA = { ...shop };
  lumo.ShopCommand.showSituationPanel();
  await game.wait();
  await game.tap(game.view(lumo.SituationPanel).uButtomBtn1);
  Object.assign(lumo.TaskData, { CurrTaskGuidanceId: 12004, IsGuiding: true });
  lumo.UpManager.refreshCurrentPanel();
  await game.wait();
  expect([game.shows(lumo.ShopUpgradeLeft), pointedAt() === lumo.UpManager.getCloseBtn()]).toEqual([true, true]);
});

test('who takes the back button when his task is done is led out of the window below, too', async () => {
  const game = await awake({
    like: 'unattended',
    given(player) {
      player.role.secretary_id = 3;
      bareShop(player, { x: 1, y: 6 }, 1001);
      progress(player).claimed.push(1001, 2001, 3001, 4001, 37001);
    },
  });
  await followGuide(game, () => game.requests.includes('GReqShopPublicize'));
  const { getCloseBtn, getBackBtn } = lumo.UpManager;
  await game.until(() => pointedAt() && pointedAt() === getCloseBtn());
  const first = getCloseBtn();
  await game.tap(getBackBtn());
  expect([getCloseBtn() !== first, pointedAt() === getCloseBtn()]).toEqual([true, true]);
  await game.tap(getCloseBtn());
  await game.wait(500);
  expect(pointedAt() === toolButton(game, 'taskInfo')).toBe(true);
});

test.each(['complete', 'tycoon'] as const)('the company "%s" meets no tutorial', async (like) => {
  const game = await awake({ like });
  await game.wait(3000);
  expect([pointedAt(), lumo.TaskData.IsGuiding, game.shows(lumo.GuidanceDialogue)]).toEqual([null, false, false]);
});

test('a forced lead changes to the town, holds the map still, and lets it go afterwards', async () => {
  const game = await awake({ like: 'tycoon', given: (player) => (progress(player).guide = { index: 0, step: 0 }) });
  expect(lumo.SceneData.MapType).not.toBe(lumo.AppConfig.MAP_TOWN);
  await followGuide(game, () => lumo.TaskGuide.isForeGuide());
  await game.wait(1000);
  expect([lumo.SceneData.MapType, position()]).toEqual([lumo.AppConfig.MAP_TOWN, [65001, 50]]);

  const map = shownMap()!;
  const dragged = async (from: { x: number; y: number }): Promise<boolean> => {
    const { x, y } = map;
    await game.drag(from, { by: { x: 90, y: 90 } });
    return map.x !== x || map.y !== y;
  };
  await game.tap(middleOf(game.view(lumo.ToolBarPanel).taskInfo));
  expect([position(), await dragged({ x: 375, y: 200 })]).toEqual([[65001, 50], false]);

  // The lead ends in the black market, whose own tour follows at once.
  await followGuide(game, () => progress(game.player).guide.index === 64001 && !lumo.TaskGuide.isForeGuide());
  lumo.UpManager.closeAll(false);
  expect([arrow().m_pTaskFoceMove.parent, await dragged({ x: 375, y: 500 })]).toEqual([null, true]);
});

test('from the islands a guide leads back ashore, and looks for nothing among them', async () => {
  const { AppConfig, SceneData, StaffData, TaskGuidanceUtil, Utils } = lumo;
  const given = (player: Player) => {
    const { building_id } = company(player).shops.at(-1)!;
    for (const member of staffIn(player, building_id)) unseat(player, member);
  };
  const game = await awake({ like: 'tycoon', given });
  const sail = async () => {
    Utils.jumpArea(AppConfig.MAP_ISLAND, 3, 3, 0);
    await game.until(() => SceneData.MapType === AppConfig.MAP_ISLAND && Utils.getMapObject());
  };
  await sail();
  vi.spyOn(SceneData, 'LandList', 'get').mockReturnValue([]);
  TaskGuidanceUtil.runGuide(2001);
  await hearOut(game);
  await game.until(pointedAt);
  expect(SceneData.MapType).toBe(AppConfig.MAP_TOWN);

  await sail();
  const unkept = Object.values(lumo.ShopData.ShopDataList).filter(
    (shop) => !StaffData.GetShopkeeperData(shop.building_id),
  );
  expect(unkept.map(({ map_type }) => map_type)).toContain(AppConfig.MAP_ISLAND);
  expect(TaskGuidanceUtil.getNoKeeperShop()).toBe(undefined);
});

test.each([TO_THE_SQUARE, TO_THE_SHOPS])('on a visit guide %i waits, and goes on at home', async (guide) => {
  const game = await awake({ like: 'tycoon' });
  lumo.TaskGuidanceUtil.runGuide(guide);
  await hearOut(game);
  await game.until(pointedAt);
  const { rid } = game.world.rivals[0].role;
  lumo.RoleModule.GReqDreamVisit(rid);
  await game.until(() => lumo.SceneData.visitId === rid && !lumo.SceneData.IsChanging);
  await game.open(lumo.ChatCommand.CHAT);
  await game.close();
  await game.wait(2000);
  expect([lumo.SceneData.visitId, pointedAt()]).toEqual([rid, null]);
  // Also when he gives up a journey meanwhile.
  game.refuse('GReqEnterMap');
  lumo.MapModel.jumpArea(lumo.AppConfig.MAP_CITY_A, 1);
  await game.wait(500);
  lumo.MapModel.initMapWithGame();
  await game.until(pointedAt);
});

test('of two guides that a new level starts, the second runs', async () => {
  const game = await awake({ like: 'tycoon' });
  lumo.TaskData.ServerTaskGuidanceId = 0;
  lumo.TaskGuidanceUtil.isGuideToHeishi();
  lumo.TaskGuidanceUtil.isGuideToBourse();
  await followGuide(game, () => game.shows(lumo.ManagementListed));
});

test('after a celebration the arrow is back, and the player looks where he did', async () => {
  const game = await awake({ like: 'tycoon' });
  lumo.TaskGuidanceUtil.runGuide(TO_THE_SQUARE);
  await hearOut(game);
  await game.until(pointedAt);
  const target = pointedAt();
  await game.drag({ x: 375, y: 400 }, { by: { x: 120, y: 60 } });
  const view = () => [shownMap()!.x, shownMap()!.y];
  const look = view();
  await celebrate(game);
  expect([pointedAt() === target, view()]).toEqual([true, look]);
});

test('a shop in the city leaves the search for land in the town as it was', async () => {
  await young();
  const { AppConfig, ShopData, TaskGuidanceUtil } = lumo;
  const shop = { building_id: 99, map_type: AppConfig.MAP_CITY_A, server_id: 1, x: 60, y: 60 };
  ShopData.ShopDataList[99] = shop as (typeof ShopData.ShopDataList)[number];
  const hint = { x: 1, y: 5 };
  expect(TaskGuidanceUtil.getBlockWithStatus(IMapBlockStatus.Open, hint)).toMatchObject({ col: 1, row: 5 });
});

test('in a city the guide to a new shop leads to land that is for sale', async () => {
  const game = await awake({
    given: (player) => {
      const own = company(player);
      own.lands = own.lands.filter(({ buildings }) => buildings.length);
    },
  });
  lumo.MapModel.jumpArea(lumo.AppConfig.MAP_CITY_A, 1);
  await game.wait(4000);
  lumo.TaskGuidanceUtil.runGuide(IN_THE_CITY);
  await game.until(pointedAt);
  const { x, y } = pointedAt() as Point;
  await game.tap(shownMap()!.localToGlobal(x, y));
  expect(game.shows(lumo.BlockBuy)).toBe(true);
});

test("the bourse's tour goes from dialogue to tab, and its end is reported at any level", async () => {
  const game = await awake({
    like: 'tycoon',
    given: (player) => (progress(player).guide = { index: 64001, step: 351 }),
  });
  await followGuide(game, () => game.shows(lumo.ManagementListed));
  for (const tab of [0, 2]) {
    await game.wait();
    await hearOut(game);
    expect([pointedAt() === lumo.UpManager.getTabViewWithIndex(tab), arrow().isForeGuide()]).toEqual([true, true]);
    expect(game.obstacle(lumo.UpManager.getCloseBtn()!)).toMatch(/covered/);
    await celebrate(game);
    await game.tap(pointedAt()!);
  }
  await game.wait();
  expect(progress(game.player).guide.index).toBe(64001);
  await hearOut(game);
  await game.wait();
  expect([progress(game.player).guide, pointedAt()]).toEqual([{ index: 67001, step: 102 }, null]);
});

test('the arrow to a shop finds it in the corner of its block, too', async () => {
  const game = await awake({
    given(player) {
      for (const { buildings } of company(player).lands) Object.assign(buildings[0] ?? {}, { pos_x: 0, pos_y: 0 });
    },
  });
  lumo.TaskGuidanceUtil.runGuide(37000);
  await game.until(() => pointedAt());
  const { x, y } = pointedAt() as Point;
  const tip = shownMap()!.localToGlobal(x, y);
  const shops = Object.values(lumo.ShopData.ShopDataList).flatMap(
    (shop) => lumo.MapBlockManager.getBlock(shop.x, shop.y)?.shop?.globalBounds ?? [],
  );
  const shop = shops.find((box) => box.contains(tip.x, tip.y))!;
  expect(Math.abs(shop.x + shop.width / 2 - tip.x)).toBeLessThan(10);
});

test("a tap into the arrow's light opens the shop that it means, which stands below", async () => {
  const game = await awake();
  lumo.TaskGuidanceUtil.runGuide(37000);
  await game.until(() => pointedAt() && arrow().m_pLightGroup.visible);
  await game.tap(arrow().m_pLightGroup.localToGlobal(0, 0));
  expect(game.shows(lumo.SituationPanel)).toBe(true);
});

test.each(['lost', 'broken'] as const)('who has hired over a %s line is not asked to hire again', async (line) => {
  const game = await young();
  await followGuide(game, () => game.shows(lumo.StaffHireList) && arrow().m_pLightGroup.visible);
  const way = pointedAt() as DisplayObject;
  if (line === 'lost') {
    game.loseAnswer('GReqStaffHires');
    await game.tap(way);
    await game.wait(12_000);
  } else await game.breakLine(() => game.tap(way), 5000);
  await game.celebrate();
  const hired = staffOf(game.player).length;
  expect(hired).toBeGreaterThan(0);
  await followGuide(game, () => progress(game.player).claimed.includes(1001));
  expect(staffOf(game.player)).toHaveLength(hired);
});

test('an answer that comes after the guide has stopped points nowhere', async () => {
  const game = await awake();
  game.hold('GReqEnvironmentAddition');
  lumo.TaskGuidanceUtil.runGuide(37000);
  await game.wait();
  lumo.TaskGuide.stopGuide(true);
  await game.release('GReqEnvironmentAddition');
  expect([pointedAt(), lumo.TaskData.IsGuiding]).toEqual([null, false]);
});

test.each([
  [0, false],
  [1, true],
])('with GuideContinued %i, a guide whose arrow stays hidden goes on: %s', async (continued, goesOn) => {
  const game = await young();
  await followGuide(game, () => position()[1] === 50);
  const task = lumo.Config.TaskNew[1001];
  lumo.Config.TaskNew[1001] = { ...task, GuideContinued: continued };
  lumo.TaskGuide.hideArrow();
  await game.wait(2100);
  lumo.Config.TaskNew[1001] = task;
  expect(lumo.TaskData.IsGuiding).toBe(goesOn);
});

test.each([
  ['a dialogue that was open', true, 0],
  ['gifts that held the guide back', false, 2],
])('the next account sees nothing of %s', async (_, opening, gifts) => {
  const game = await young(opening);
  for (let id = 0; id < gifts; id++) {
    lumo.UpManager.popSmallView(new lumo.QQSeven({ id, flag: 0 }));
    await game.wait();
  }
  expect(lumo.TaskGuide.IsClose).toBe(gifts > 0);
  await game.changeAccount('complete');
  await game.wait(1000);
  const { IsGuiding, IsTalk } = lumo.TaskData;
  expect([lumo.TaskGuide.IsClose, IsGuiding, IsTalk, position()[0], pointedAt()]).toEqual([
    false,
    false,
    false,
    0,
    null,
  ]);
});
