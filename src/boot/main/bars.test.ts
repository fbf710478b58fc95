/*
 * Checks the tool bar and the menu bar on a simulated stage, with real task, chat and command code
 * beside small fakes for shops, scene, socket and messages. The lists opened, toasts, claims and
 * gains collect what the bars ask of others. A test sets level, scene and table rows, shows a bar,
 * then sends notifications or taps and moves the simulated time on. The order matters: a bar reads
 * level, map and tables while it builds its buttons, so later changes need a notification to show.
 */
import { beforeEach, describe, expect, test } from 'vitest';
import { loadTexts, UiStage } from '../../../tests/support/uiStage.ts';
import '../../register.ts';
import { ActivityCommand } from '../../activity/ActivityCommand.ts';
import { MallCommand } from '../../activity/reward/mall/MallCommand.ts';
import { CompanyCommand } from '../../company/CompanyCommand.ts';
import { Rect } from '../../engine/geometry.ts';
import { lumo } from '../../lumo.ts';
import { BankCommand } from '../../market/bank/BankCommand.ts';
import { BuildingCommand } from '../../shop/BuildingCommand.ts';
import * as chat from '../../social/ChatConfig.ts';
import { ConfigTask } from '../../task/ConfigTask.ts';
import { ConfigTaskNew } from '../../task/ConfigTaskNew.ts';
import { TaskData } from '../../task/TaskData.ts';
import { TaskState } from '../../task/TaskState.ts';
import type { GPanel } from '../../ui/panel/GPanel.ts';
import { fill } from '../../ui/skins/look.ts';
import type { MainButton } from './MainButton.ts';

/**
 * Imports run before this line, which relies on them to have put these three into lumo.
 */
const { RoleData, GameConfig, GameMain } = lumo;
type MenuPanel = InstanceType<typeof lumo.MenuPanel>;
type ToolBarPanel = InstanceType<typeof lumo.ToolBarPanel>;

const shops = { ExpIncome: 0, ShopDataList: {}, hasZeroInventory: () => false, getHotState: () => 0 };
/**
 * The same object is handed to lumo for every test and changed in place, so beforeEach has to put
 * back each field that a test sets.
 */
const scene = { LandList: [], MapType: 1, inBcMap: false, isOnlyLook: false, clanId: 0 };
let ui: UiStage;
let opened: string[];
let toasts: (string | number)[];
let claims: number[];
/**
 * The callback is kept and not called, so a test decides when a flying gain reaches its figure.
 */
let gains: { amount: number; arrive: () => void }[];

/**
 * Makes a row of the FunctionLimit table. In the tests below, type 4 keeps a button away under the
 * given level, and type 3 shows it grey.
 */
const limit = (Index: number, Type: number, FuncName: string, CompanyLevel: number) => ({
  Index,
  Type,
  FuncName,
  CompanyLevel,
});

beforeEach(() => {
  ui = new UiStage();
  loadTexts();
  // Has to come before the fakes are made: the two toast functions are bound to the array that
  // exists at that moment, and would go on filling the old one.
  [opened, toasts, claims, gains] = [[], [], [], []];
  shops.ExpIncome = 1000;
  Object.assign(scene, { MapType: 1, inBcMap: false, isOnlyLook: false, clanId: 0 });
  Object.assign(lumo, {
    ActivityCommand,
    BankCommand,
    BuildingCommand,
    CompanyCommand,
    MallCommand,
    ...chat,
    ConfigTask,
    ConfigTaskNew,
    TaskData,
    TaskState,
    SceneData: scene,
    ClanInfo: { ClanId: 3 },
    SuperFundModule: { isOpenSuperFundActivity: () => false },
    GroupBuyMudule: { checkGrouponActivityIsOpen: () => false },
    LimitTimeGiftData: { isOpenLimitTimeGift: () => false },
    ShopData: shops,
    MainTaskModule: {
      GReqTaskNewGetAward: (task: number) => claims.push(task),
      openTaskMainView: () => opened.push('tasks'),
    },
    MessageTip: { AddMessageInfo: toasts.push.bind(toasts), AddMessageError2Tag: toasts.push.bind(toasts) },
    CSocket: { requestWithCallback() {} },
    ProtoBuilder: { newClazz: (protocol: number) => ({ protocol }) },
    GainEffectManager: {
      getInstance: () => ({
        AddMessage: (_: number, amount: number, arrive: () => void) => gains.push({ amount, arrive }),
      }),
    },
  });
  const facade = lumo.ApplicationFacade.getInstance();
  // Each of these names gets a command that only notes that it ran, so a test sees where a tap
  // leads without opening a view.
  for (const name of ['company', 'role_money_info', 'mall_recharge', 'loan_panel', 'chat_main']) {
    facade.registerCommand(
      name,
      class {
        execute(): void {
          opened.push(name);
        }
      },
    );
  }
  lumo.AppConfig.is_focus = 1;
  // These stores live in lumo and outlast a test, so buttons, dots, tasks and limits of the one
  // before are emptied here.
  lumo.MenuBtnData.clear();
  lumo.RedPoint.setDataList([]);
  TaskData.MainTaskList = [];
  GameConfig.getInstance().parseConfig('FunctionLimit', []);
  // 99 lies above every company level used here, so nothing that waits for it opens.
  GameConfig.getInstance().parseConfig('System', [{ Key: 'Lucky_Store_Open_Level', Value: 99 }]);
  Object.assign(RoleData, { CompanyLevel: 12, VipLevel: 0, Nick: '晨光', Cash: 0, Silver: 5, Gold: 6, BindingGold: 7 });
});

/**
 * The names come in the order of the children, so comparing them checks the places of the buttons
 * too.
 */
const names = (group: { children: readonly { name: string }[] }): string[] => group.children.map(({ name }) => name);

describe('the tool bar', () => {
  function show(): ToolBarPanel {
    lumo.ToolBarPanel.show();
    // A few frames pass so that the bar is created and laid out before anything on it is read.
    ui.time.frames(3);
    return GameMain.getToolBar() as ToolBarPanel;
  }
  const button = (bar: ToolBarPanel, name: string): MainButton => (bar as unknown as Record<string, MainButton>)[name];

  test('shows what the level, the map and pending celebrations allow', () => {
    // At level 12 only TradeBtn, which needs 13, is missing from the row below.
    const rows = [limit(1, 4, 'TradeBtn', 13), limit(2, 4, 'MapBtn', 6), limit(3, 4, 'ClanBtn', 5)];
    GameConfig.getInstance().parseConfig('FunctionLimit', rows);
    const bar = show();
    expect(names(bar.ToolBarMenu)).toEqual(['StockBtn', 'CompanyBtn', 'ShopBtn', 'StaffBtn', 'ClanBtn']);
    // The outer buttons are raised only in a row of six, so five share one height and the set
    // holds a single value.
    expect(new Set(bar.ToolBarMenu.children.map(({ y }) => y)).size).toBe(1);
    expect(names(bar.LefIconMenu)).toEqual(['MapBtn', 'SecretaryBtn']);
    expect(button(bar, 'MapBtn').labelDisplay.text).toBe(lumo.Language.getLanguage(500101));

    RoleData.CompanyLevel = 13;
    const celebrations = ['TradeBtn'];
    // The level now suffices, but a button whose celebration is pending is still held back, so the
    // rebuild gives five again.
    lumo.EffectsNotify.buttonsToCome = celebrations;
    lumo.ApplicationFacade.sendNotification('ResetBtn');
    expect(bar.ToolBarMenu.numChildren).toBe(5);
    // Empties the very array that the panel reads, so the next rebuild lets TradeBtn in.
    celebrations.pop();
    lumo.ApplicationFacade.sendNotification('ResetBtn');
    const heights = bar.ToolBarMenu.children.map(({ y }) => y);
    // With six buttons the first and the last stand 18 higher, which means a smaller y than their
    // neighbours have.
    expect([heights[1] - heights[0], heights[4] - heights[5]]).toEqual([18, 18]);
  });

  // The map's button needs level 6 here. In the clan's district the way back therefore shows at 5
  // and gives way to the map at 6, while somebody who only looks gets it even at 12.
  test.each([
    ['a clan district below the level of the map', { MapType: 50 }, 5, ['BackBtn', 'SecretaryBtn'], 0],
    ['a clan district', { MapType: 50 }, 6, ['MapBtn', 'SecretaryBtn'], 0],
    ["somebody else's town", { isOnlyLook: true }, 12, ['BackBtn', 'SecretaryBtn'], 3],
    ['the competition', { MapType: 81, inBcMap: true }, 12, ['BcBackBtn'], 1],
  ])('at the sides in %s', (_, where, level, left, right) => {
    GameConfig.getInstance().parseConfig('FunctionLimit', [limit(1, 4, 'MapBtn', 6)]);
    Object.assign(scene, where);
    RoleData.CompanyLevel = level;
    const bar = show();
    expect(names(bar.LefIconMenu)).toEqual(left);
    // Athletics come at level 7, whatever the table says.
    expect(bar.RightIconMenu.numChildren).toBe(right || 2);
  });

  test('a grey button says its level, the others open their view', () => {
    GameConfig.getInstance().parseConfig('FunctionLimit', [limit(1, 3, 'ShopBtn', 20)]);
    const bar = show();
    expect(button(bar, 'ShopBtn').imgIcon.source).toBe('gray_FMainUI_ShopBtn_png');
    // Level 12 is short of 20, so execute stops at the level check: a toast appears and no view
    // opens.
    ui.tap(button(bar, 'ShopBtn'));
    ui.tap(button(bar, 'CompanyBtn'));
    expect([opened, toasts]).toEqual([['company'], ['公司达到20级后开放']]);
  });

  test('a dot goes with the last notice of its button', () => {
    const bar = show();
    const has = (name: string): boolean => button(bar, name).redSpot.visible;
    const say = lumo.ApplicationFacade.sendNotification;
    const { Car, Auction, Travel } = lumo.RedPointType;
    for (const type of [Car, Auction, Travel]) say('ShowRedPoint', { red_point_type: type });
    // Auction still keeps BusinessBtn lit. Hiding any type also asks the boats about TradeBtn,
    // which puts its dot out although Travel is still stored.
    say('HideRedPoint', Car);
    // The boats alone decide about trade, until all dots are drawn again.
    expect([has('BusinessBtn'), has('TradeBtn')]).toEqual([true, false]);
    say('HideRedPoint', Auction);
    // The full refresh asks the boats first and then lights the button of each stored type, so
    // Travel brings the dot of TradeBtn back.
    say('UPDATE_RED_POINT_UI');
    expect([has('BusinessBtn'), has('TradeBtn')]).toEqual([false, true]);
  });

  test("the secretary's dot outlives a change of the map", () => {
    const bar = show();
    lumo.SecretaryData.Secre_Red = true;
    lumo.ApplicationFacade.sendNotification('SecretaryPop');
    // The rebuild throws the button away together with its dot; the new one has to take it from
    // SecretaryData.
    lumo.ApplicationFacade.sendNotification('ResetBtn');
    expect(button(bar, 'SecretaryBtn').redSpot.visible).toBe(true);
    // SecretaryData is shared between the tests and not reset by beforeEach.
    lumo.SecretaryData.Secre_Red = false;
  });

  test('stands on the lower edge, also when the window changes', () => {
    const bar = show();
    ui.stage.resizeTo(750, 1000);
    // The panel's y is the stage height less its own height and gestureBar, so this sum holds with
    // a gestureBar of 0.
    expect(bar.y + bar.height).toBe(1000);
  });

  describe('the task strip', () => {
    const rows = [
      { TaskId: 1001, isshow: 1, Key: 'staffIdentity', Condition: { value: 10 } },
      { TaskId: 2001, isshow: 1, Key: 'land', Condition: { type: 1, value: 3 } },
      { TaskId: 37001, isshow: 0, Key: 'shopEnvirsAddition', Condition: { type: 25, value: 2 } },
    ];
    // Puts new entry objects in the list and tells the bar. The strip compares entries by
    // identity, so even the same numbers count as a newer list.
    const tasks = (...states: [task: number, progress: number, state: number][]): void => {
      TaskData.MainTaskList = states.map(([task_id, progress, state]) => ({ task_id, progress, state, Order: 1 }));
      lumo.ApplicationFacade.sendNotification('UpdateToolBarTaskInfo');
    };

    beforeEach(() => GameConfig.getInstance().parseConfig('TaskNew', rows));

    test('shows the first task, how far it is, and how many there are', () => {
      const { taskInfo } = show();
      expect(taskInfo.visible).toBe(false);
      // Task 37001 comes first but has isshow 0, so the strip passes over it to 1001. The number
      // on the icon still counts the whole list, which makes 3.
      tasks([37001, 0, 0], [1001, 12, 0], [2001, 0, 0]);
      const { progressBar, lblTaskGuide, lblTaskNum, imgState } = taskInfo;
      expect([taskInfo.visible, lblTaskGuide.text, lblTaskNum.text]).toEqual([true, '招聘10名员工', '3']);
      // A progress of 12 against a target of 10 is capped, so the bar is just full.
      expect([progressBar.label.text, progressBar.share]).toEqual(['10/10', 1]);
      expect(imgState.source).toBe('FMainUI_TaskInfo_Multi_png');
      expect(ConfigTaskNew.getDescription(37001)).toContain('2.5%');
    });

    test('a complete task is claimed once, by the strip or its icon, and again when that was refused', () => {
      const { taskInfo } = show();
      tasks([1001, 10, 1]);
      ui.tap(taskInfo.groupInfo);
      // For a complete task the icon lets the tap go on to the strip, where haveGetBonus already
      // bars a second claim. The list of tasks stays closed.
      ui.tap(taskInfo.imgState);
      expect([claims, opened]).toEqual([[1001], []]);
      // Same numbers, new object: the strip takes it for a refusal and allows another claim.
      tasks([1001, 10, 1]);
      ui.tap(taskInfo.imgState);
      tasks([2001, 3, 1]);
      ui.tap(taskInfo.groupInfo);
      expect(claims).toEqual([1001, 1001, 2001]);
      // No longer complete, so the icon keeps the tap to itself and opens the list.
      tasks([2001, 2, 0]);
      ui.tap(taskInfo.imgState);
      expect(opened).toEqual(['tasks']);
    });

    test('nothing can be done while only looking', () => {
      const { taskInfo } = show();
      tasks([1001, 10, 1]);
      // Set after the strip was filled, because the scene is read at the time of the tap. A clanId
      // above 0 chooses message 321414 instead of 731499, and the complete task remains unclaimed.
      Object.assign(scene, { isOnlyLook: true, clanId: 4 });
      ui.tap(taskInfo.groupInfo);
      expect([toasts, claims]).toEqual([[321414], []]);
    });
  });

  test("the chat's line shows what was said last, as plain characters", () => {
    const bar = show();
    // Finds the rich text among the children by its getLabel and reads the source it was last
    // given. As JSON it can be searched whatever its structure.
    const text = (): string => {
      const lines = bar.grpChat.children.flatMap((child) => ('getLabel' in child ? [child] : []));
      return JSON.stringify((lines[0] as unknown as { m_pOldText: string }).m_pOldText);
    };
    const say = (chat_data: string, nick: string): void =>
      lumo.ApplicationFacade.sendNotification('main_chat_recv', {
        chat_type: 2,
        chat_msg: { chat_data },
        chat_role: { nick },
      });
    say('你好 <b>', '<i>小明');
    const said = text();
    expect(said).toContain('[世界]');
    // The opening brackets come out full-width, so neither a nick nor a message can bring in
    // markup of its own.
    expect(said).toContain('＜i＞小明：你好 ＜b>');
    // A message without words is dropped before anything is written, so the line before it stays.
    say('', '小红');
    expect(text()).toBe(said);
  });
});

describe('the menu bar', () => {
  function show(): MenuPanel {
    lumo.MenuPanel.show();
    ui.time.frames(3);
    return GameMain.getMenuPanel() as MenuPanel;
  }
  const say = lumo.ApplicationFacade.sendNotification;

  test('a loss counts down at once, a gain once it has arrived', () => {
    const bar = show();
    const shown = (): string[] => [bar.cptGold.lb_Num.text, bar.cptSiliver.lb_Num.text, bar.cptCash.lb_Num.text];
    // Gold rises from 6 by 100 and waits for its arrival, so the figure still says 6. Silver falls
    // from 5 to 0 at once. Cash is set without a gain, because the notification carries false.
    Object.assign(RoleData, { Gold: 106, Silver: 0, Cash: 300 });
    say('menu_update', false);
    ui.time.advance(2000);
    expect([shown(), gains.map(({ amount }) => amount)]).toEqual([['6', '0', '300'], [100]]);
    // Spent while it was flying: the figure ends at what there is now.
    RoleData.Gold = 50;
    say('menu_update');
    ui.time.advance(2000);
    gains[0].arrive();
    ui.time.advance(600);
    // Counting on by the 100 that were announced would have ended at 106; the figure has to follow
    // the role's present gold.
    expect(shown()).toEqual(['50', '0', '300']);
    // More time must not bring a late step that moves the figure again.
    ui.time.advance(2000);
    expect(shown()).toEqual(['50', '0', '300']);
  });

  test('cash that is set while the figure still counts stays as it was set', () => {
    const bar = show();
    RoleData.Cash = 5000;
    say('menu_update');
    gains[0].arrive();
    // Stops in the midst of the count towards 5000, so the new amount meets a figure that is still
    // moving.
    ui.time.advance(700);
    RoleData.Cash = 4000;
    say('menu_update', false);
    ui.time.advance(2000);
    expect(bar.cptCash.lb_Num.text).toBe('4,000');
  });

  test('a high window leaves one row of money above it, a low one all, and whatever is away comes back', () => {
    const bar = show();
    lumo.ToolBarPanel.show();
    const { UpManager } = lumo;
    const { ToolBarMenu } = GameMain.getToolBar() as ToolBarPanel;
    const areButtonsPainted = (): boolean => ToolBarMenu.children.every(({ alpha }) => alpha > 0);
    // Something may be away by being invisible or by being transparent; both count. The three are
    // the company's name, the gold and the round buttons.
    const shown = (): boolean[] =>
      [bar.lblCompany, bar.cptGold, bar.m_gpBtn].map(({ visible, alpha }) => visible && alpha > 0);
    // Opens a window of the given height through UpManager, the way by which the bars learn of it.
    const open = (height: number): GPanel => {
      const panel = new lumo.GPanel();
      Object.assign(panel, { width: 720, height });
      panel.addChild(Object.assign(new lumo.PopupFrame(), fill));
      panel.addChild(new lumo.PopUpComponent());
      UpManager.popView(panel, '', UpManager.STYLE_UP, false, true);
      return panel;
    };
    open(500);
    expect([shown(), areButtonsPainted()]).toEqual([[true, true, true], true]);
    // The low window now lies over a high one. What the high one covers must stay away, although
    // the topmost window alone would leave room for it.
    open(1100);
    open(500);
    expect([shown(), areButtonsPainted()]).toEqual([[false, true, false], false]);
    UpManager.closeAll();
    // Closing does not bring things back at once; they are there again 400 milliseconds later.
    expect(shown()).toEqual([false, true, false]);
    ui.time.advance(400);
    expect([shown(), areButtonsPainted()]).toEqual([[true, true, true], true]);
    // Its pictures may come, or its content change, while it is open.
    const growing = open(500);
    ui.time.frames(3);
    // The window grows without being opened again, so the bars have to notice the new height by
    // themselves.
    growing.height = 1100;
    ui.time.frames(3);
    expect([shown(), areButtonsPainted()]).toEqual([[false, true, false], false]);
  });

  test('a window whose foot only touches the buttons below it leaves them all', () => {
    lumo.ToolBarPanel.show();
    ui.time.frames(3);
    const { ToolBarMenu, taskInfo } = GameMain.getToolBar() as ToolBarPanel;
    // The smallest y is the upper edge of the highest button, from which the feet below are
    // measured.
    const top = Math.min(...ToolBarMenu.children.map((button) => button.globalBounds.y));
    const isWholeBelow = (foot: number): boolean => {
      lumo.ToolBarPanel.keepBeside([new Rect(0, 0, 750, foot)]);
      return ToolBarMenu.children.every(({ alpha }) => alpha > 0);
    };
    // For the row, 18 of the window's foot are forgiven. A foot at top + 15 ends 3 above the
    // buttons and leaves them; one at top + 40 reaches 22 into them.
    expect([isWholeBelow(top + 15), isWholeBelow(top + 40)]).toEqual([true, false]);
    // The task's strip above them begins with its words.
    isWholeBelow(taskInfo.globalBounds.y + 15);
    // The strip is not part of the row and forgives only 12, so a foot 15 below its edge covers 3
    // of it.
    expect(taskInfo.alpha).toBe(0);
    // Between the outer ones, which stand higher, the others are not left alone.
    ToolBarMenu.getChildAt(0)!.y -= 18;
    // The forgiven 18 put the foot at top - 15. That covers 3 of the raised first button and
    // nothing of the others, yet the whole row has to go.
    isWholeBelow(top + 3);
    expect(ToolBarMenu.children.some(({ alpha }) => alpha > 0)).toBe(false);
  });

  test('fractions of income are not counted', () => {
    const bar = show();
    shops.ExpIncome = 1000.6;
    say('menu_update');
    // From 1000 to 1000.6 no whole unit is added, so the figure stays and no gain is announced.
    expect([bar.cptPreIncome.lb_Num.text, gains]).toEqual(['1,000', []]);
  });

  test('the signs on a bar lead elsewhere than the bar', () => {
    const bar = show();
    // Three parts of the money bars are tapped in turn, and each has to open a view of its own.
    ui.tap(bar.cptGold.btn_Add2);
    ui.tap(bar.cptSiliver.img_Icon);
    ui.tap(bar.cptSiliver.lb_Num);
    expect(opened).toEqual(['mall_recharge', 'loan_panel', 'role_money_info']);
    lumo.AppConfig.IsShowPay = 0;
    say('menu_update');
    // Set back before the check, so that a failure here does not carry over into later tests.
    lumo.AppConfig.IsShowPay = 1;
    expect(bar.cptGold.btn_Add.visible).toBe(false);
  });

  test('activities fill the grid from the right, and hide in the arrow', () => {
    const button = (name: string, point = false) => ({
      name,
      icon: 'a_png',
      lan: name,
      visible: () => true,
      point: () => point,
      effct: () => false,
      command: () => opened.push(name),
    });
    const bar = show();
    const shownNames = (): string[] => bar.m_gpActBtn.children.filter(({ visible }) => visible).map(({ name }) => name);
    // Only act1 and act2 ask for a dot, which gives the 2 on the arrow's counter.
    for (let i = 1; i <= 8; i++) lumo.MenuBtnData.AddBtn(button(`act${i}`, i < 3), true);
    const [first, , , , , , seventh] = bar.m_gpActBtn.children as MainButton[];
    const column = 100 - first.width / 2;
    // The seventh stands in the column of the first, one button and a gap of 10 lower: a row holds
    // six.
    expect([first.x, seventh.x, seventh.y - first.y]).toEqual([column, column, first.height + 10]);
    expect(bar.m_lblBtnNum.text).toBe('2');
    ui.tap(first);
    expect(opened).toEqual(['act1']);

    ui.tap(bar.m_gpArrow);
    // The second tap comes before any time has passed. It must not turn the movement round, so all
    // are hidden in the end.
    ui.tap(bar.m_gpArrow);
    ui.time.advance(3000);
    expect([shownNames(), bar.m_gpNewAct.visible]).toEqual([[], true]);
    ui.tap(bar.m_gpArrow);
    // One that goes while they come does not hold up the others.
    lumo.MenuBtnData.RemoveBtn('act1');
    ui.time.advance(3000);
    // With act1 gone, one dot is left to count and seven buttons come out, act2 at their head.
    expect([bar.m_lblBtnNum.text, shownNames()[0], shownNames().length]).toEqual(['1', 'act2', 7]);
    ui.tap(bar.m_gpArrow);
    ui.time.advance(3000);
    expect(shownNames()).toEqual([]);
  });

  test('the gift for staying online counts down to its red spot', () => {
    // The fake stores the seconds that the bar reports back, so the gift can be received once the
    // bar itself has counted down to 0.
    const award = { lack_time: 2 };
    Object.assign(lumo, {
      OnlineAwardData: {
        isOpen: () => true,
        canReceive: () => award.lack_time === 0,
        getOLAwardData: () => award,
        updateTime: (seconds: number) => (award.lack_time = seconds),
      },
    });
    const bar = show();
    const gift = bar.m_gpActBtn.getChildByName('OLAwardBtn') as MainButton;
    expect(gift.labelDisplay.text).toBe('00:00:02');
    ui.time.advance(1000);
    expect(gift.labelDisplay.text).toBe('00:00:01');
    ui.time.advance(1000);
    // At zero the clock gives way to a text, and the red spot appears without any notification.
    expect([gift.labelDisplay.text, gift.redSpot.visible]).toEqual([lumo.Language.getLanguage(722501), true]);
  });

  test('a new bar takes the place of the old one, and alone hears the news', () => {
    const old = show();
    RoleData.Nick = '新名';
    const bar = show();
    // The old bar has left the stage and the level holds one child, so they are not stacked.
    expect([old.stage, lumo.ApplicationMediator.app().menuLevel.numChildren]).toEqual([null, 1]);
    // The new bar was built with the name before this one, so only a notification that reaches it
    // can explain the change.
    RoleData.Nick = '再新';
    say('menu_update');
    expect(bar.lblCompany.text).toBe('再新');
  });
});
