/*
 * Drives the registry of menu buttons without a menu bar: what it would tell the bar is collected
 * in `sent`, and its order and looks are read from btnList. Time stands still unless a test moves
 * the server's clock and runs the timer queue by hand. Registry and queue are static, so both are
 * emptied before each test, or buttons and planned changes would reach the next one.
 */
import { beforeEach, expect, test } from 'vitest';
import { standIn } from '../../../tests/support/standIn.ts';
import { ManualTime } from '../../engine/time/ManualTime.ts';
import { lumo } from '../../lumo.ts';
import '../../register.ts';
import type { MenuButton } from './MenuBtnData.ts';
import { barButtons, builtInButtons } from './menuButtons.ts';

const { MenuBtnData, TimerQueue, Utils } = lumo;

let sent: [string, unknown][];

beforeEach(() => {
  const time = ManualTime.install();
  Utils.ServerTimeStamp = time.date();
  MenuBtnData.clear();
  TimerQueue.clear();
  sent = [];
  // AddBtn() reports each newly stored button to DotUtils, which has nothing to do here.
  standIn({
    ApplicationFacade: { sendNotification: (name: string, body?: unknown) => sent.push([name, body]) },
    DotUtils: { sendActivityDot: () => {} },
  });
});

/**
 * By default a button is visible, with neither spot nor glow, so a test names only what matters to
 * it.
 */
function button(name: string, look: Partial<MenuButton> = {}): MenuButton {
  const never = (): boolean => false;
  return { name, icon: 'own_png', lan: 7, visible: () => true, point: never, effct: never, command() {}, ...look };
}

/**
 * Reads the grid row by row: pos holds the column first, then the row.
 */
const order = (): string[] =>
  [...MenuBtnData.btnList!.values()]
    .sort((a, b) => a.pos![1] - b.pos![1] || a.pos![0] - b.pos![0])
    .map(({ name }) => name);

test('the server puts buttons in order; the others follow as they came', () => {
  for (const name of ['x', 'early', 'y', 'late', 'a', 'b', 'c']) {
    // The order may come after some of them.
    if (name === 'y') MenuBtnData.btnIndexList = { late: 0, early: 1 };
    MenuBtnData.AddBtn(button(name));
  }
  expect(order()).toEqual(['late', 'early', 'x', 'y', 'a', 'b', 'c']);
  // With six columns, a has place 4 and is the last of the five that stay outside. Place 5 ends
  // the first row, and place 6 wraps to column 0 of row 1.
  const cells = ['a', 'b', 'c'].map((name) => {
    const { pos, outside, outsidePos } = MenuBtnData.btnList!.get(name)!;
    return [pos, outside, outsidePos];
  });
  expect(cells).toEqual([
    [[4, 0], true, [4, 0]],
    [[5, 0], false, undefined],
    [[0, 1], false, undefined],
  ]);
});

test('a button comes, changes and goes with its activity', () => {
  // Shared by all three records through visible(), so one change opens or closes each of them.
  let isOpen = false;
  const activity = (icon: string): MenuButton => button('act', { icon, visible: () => isOpen });
  MenuBtnData.AddBtn(activity('closed_png'), true);
  isOpen = true;
  MenuBtnData.AddBtn(activity('first_png'), true);
  MenuBtnData.AddBtn(activity('second_png'), true);
  expect(MenuBtnData.btnList!.get('act')).toMatchObject({ icon: 'second_png', defIcon: 'second_png' });
  isOpen = false;
  MenuBtnData.RefreshBtn('act');
  // The first call removed the button, so this one finds none and tells the bar nothing.
  MenuBtnData.RefreshBtn('act');
  expect(sent).toEqual([
    ['MenuAddBtn', expect.objectContaining({ icon: 'first_png' })],
    ['MenuRefreshBtn', { name: 'act', type: 2, auto: false }],
    ['MenuRemoveBtn', 'act'],
  ]);
});

test('a button wears another look for a while, from the first tick after its time', () => {
  const look = (): unknown[] => {
    const { icon, lan } = MenuBtnData.btnList!.get('LanternAndLoverBtn')!;
    return [icon, lan, MenuBtnData.getNowTitle()];
  };
  // The clock must move before the queue runs, since due changes are judged by the new time.
  const tick = (count: number): void => {
    for (let i = 0; i < count; i++) {
      Utils.ServerTime += 30_000;
      TimerQueue.timer(30);
    }
  };
  Object.assign(lumo.Language.getInstance().getObject(), { 713001: '节日' });
  Utils.ServerTime = 500_000;
  expect(MenuBtnData.getNowTitle()).toBe('');
  MenuBtnData.AddBtn(button('LanternAndLoverBtn'));
  // Given out of order on purpose: AddTimeConfig() sorts by start.
  MenuBtnData.AddTimeConfig('LanternAndLoverBtn', [
    { start: 2500, end: 2600, icon: 'javascript:alert(1)', title: '七夕' },
    { start: 1000, end: 2000, icon: 'https://example.org/spring.png', title: '元宵' },
  ]);
  // 500 s plus 16 * 30 s is 980 s, still before 1000. The next tick reaches 1010 s, past the
  // change planned for 1001.
  tick(16);
  expect(look()).toEqual(['own_png', 7, '节日']);
  tick(1);
  expect(look()).toEqual(['https://example.org/spring.png', '元宵', '元宵']);
  // From 1010 s to 2030 s. The tick at exactly 2000 s does nothing yet, as the end is planned for
  // 2001.
  tick(34);
  expect(look()).toEqual(['own_png', 7, '节日']);
  // A picture may come from a notice, but never a script.
  tick(17);
  // At 2540 s the second entry runs: its icon is refused and the button's own stays, but its title
  // is taken.
  expect(look()).toEqual(['own_png', '七夕', '七夕']);
  tick(10);
  expect(look()).toEqual(['own_png', 7, '节日']);
  expect(TimerQueue.m_pQueue).toEqual([]);
  // One refresh for each start and end of the two entries; adding them sent nothing, as none was
  // running.
  expect(sent).toHaveLength(4);
});

test('what was planned for a button that was replaced only refreshes it', () => {
  Utils.ServerTime = 0;
  MenuBtnData.AddBtn(button('act'));
  MenuBtnData.AddTimeConfig('act', [{ start: 20, end: 90, icon: 'other_png' }]);
  // The new record has no timeConfig, but the change planned for second 21 stays in the queue.
  // When it comes due it finds no looks to put on, refreshes once and plans nothing more.
  MenuBtnData.AddBtn(button('act'));
  // Replacing the button has already sent a refresh, which is not what is tested.
  sent = [];
  Utils.ServerTime = 30_000;
  TimerQueue.timer(30);
  expect(sent).toEqual([['MenuRefreshBtn', { name: 'act', type: 2, auto: true }]]);
  expect([MenuBtnData.btnList!.get('act')!.icon, TimerQueue.m_pQueue]).toEqual(['own_png', []]);
});

test('without their features, the built-in activities are closed', () => {
  lumo.RoleData.CompanyLevel = 99;
  // The last key belongs to no button, and initBtn() passes over it silently.
  for (const key of ['ActBtn', 'DailyActivityBtn', 'ActivityRecharge', 'ActivityBcBtn', 'DoubleEleven', 'nothing']) {
    MenuBtnData.initBtn(key);
  }
  expect(sent).toEqual([]);
  MenuBtnData.initBtn('CollectWordBtn');
  // The key given to initBtn() and the name in the registry can differ.
  expect([...MenuBtnData.btnList!.keys()]).toEqual(['CollectWord']);
});

test('an activity that begins during the game brings its button, also one that the bar offers itself', () => {
  lumo.ActivityData.presellData = {} as never;
  MenuBtnData.initBtn('PresellBtn');
  // Not covered by the setup, so it is put back before the check, which could fail and end the
  // test.
  lumo.ActivityData.presellData = null;
  expect(sent).toEqual([['MenuAddBtn', expect.objectContaining({ name: 'PresellBtn' })]]);
});

test.each([false, true])('a hub has its red spot only when one of its activities asks for it: %s', (asks) => {
  type Entry = { needNotice?: boolean };
  const hub = {
    entries: [{}, {}] as Entry[],
    asks,
    openActList() {
      return this.entries;
    },
    mark(entry: Entry) {
      entry.needNotice = this.asks;
    },
  };
  // Without anyOnly the answer is the list itself, which is truthy even when no entry asks for a
  // spot. The false case therefore fails for a hub that takes the list as its answer.
  const GetActivityListNotice = (list: () => Entry[], mark: (entry: Entry) => void, anyOnly = false) => {
    list().forEach(mark);
    return anyOnly ? list().some(({ needNotice }) => needNotice) : list();
  };
  Object.assign(lumo, {
    ActivityData: { ...hub, UpdataActivityBtnNotice: hub.mark, GetActivityListNotice },
    LanternAndLoverData: { ...hub, updataNotice: hub.mark, checkF3Pop: () => false },
  });
  const festival = barButtons().find(({ name }) => name === 'LanternAndLoverBtn')!;
  expect([builtInButtons.ActBtn().point(false), festival.point(false)]).toEqual([asks, asks]);
});
