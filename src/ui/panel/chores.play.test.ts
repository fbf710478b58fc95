import { expect, test, vi } from 'vitest';
import { play, type Playing } from '../../../tests/support/play.ts';
import { standInWhilePlayed } from '../../../tests/support/standIn.ts';
import { FeatureCommand } from '../../core/FeatureCommand.ts';
import { ListItemRenderer } from '../../core/ListItemRenderer.ts';
import { note, notify, text } from '../../core/words.ts';
import { Box } from '../../engine/kit/Box.ts';
import { Collection } from '../../engine/kit/Collection.ts';
import { List } from '../../engine/kit/List.ts';
import { Tween } from '../../engine/time/Tween.ts';
import { lumo } from '../../lumo.ts';
import type { MapBase } from '../../map/ground/MapBase.ts';
import { BaseMediator } from './BaseMediator.ts';
import { BasePanel } from './BasePanel.ts';
import { CComponent } from './CComponent.ts';
import { UpManager } from '../windows/UpManager.ts';
import { viewNamed } from './viewNames.ts';

const NEWS = note<string>('news');

class Sheet extends BasePanel {
  readonly button = this.addChild(new Box(0, 100, 100));

  constructor() {
    super();
    this.init2();
    this.width = this.height = 500;
  }
}

function open<Panel extends BasePanel>(panel: Panel): Panel {
  UpManager.popView(panel);
  return panel;
}

function listOf(rowClass: new () => ListItemRenderer<string>, items: string[]): List {
  const list = Object.assign(new List(), { width: 300, height: 300, rowClass, dataSource: new Collection(items) });
  return open(new Sheet()).addChild(list);
}

function broken(): never {
  throw new Error('planted');
}

const map = (): MapBase => lumo.Utils.getMapObject() as unknown as MapBase;
const cityShows = (): boolean => map().m_pObjectLayer.visible && !UpManager.m_pMask?.visible;
const notices = (game: Playing): number => game.toasts.filter((toast) => toast === text('viewFailed')).length;

// ── Chores ─────────────────────────────────────────────────────────────────────────────────────────────────────────

test.each([
  ['a panel', (panel: Sheet) => panel],
  ['a plain component', (panel: Sheet) => panel.addChild(new CComponent())],
  ['a row', (panel: Sheet) => panel.addChild(new ListItemRenderer())],
])('what %s starts ends with it, and a late answer starts nothing', async (_, ownerIn) => {
  const game = await play();
  const panel = open(new Sheet());
  const owner = ownerIn(panel);
  const calls = new Set<string>();
  const counter = { value: 0 };
  const start = (): void => {
    owner.hear(NEWS, (body) => calls.add(body));
    owner.every(100, () => calls.add('every'));
    owner.after(100, () => calls.add('after'));
    owner.later(() => calls.add('later'));
    owner.tap(panel.button, () => calls.add('tap'));
    owner.tween(counter, { loop: true }).to({ value: 1 }, 100);
    owner.addSprite(lumo.ImageEffectType.Eff_RedPa, panel);
  };
  start();
  Tween.get(panel.button, { loop: true }).wait(100);
  notify(NEWS, 'hear');
  await game.wait(500);
  await game.tap(panel.button);
  expect([...calls].sort()).toEqual(['after', 'every', 'hear', 'later', 'tap']);

  start();
  UpManager.history(false);
  start();
  calls.clear();
  notify(NEWS, 'hear');
  await game.wait(500);
  expect([...calls]).toEqual([]);
  expect([Tween.has(counter), Tween.has(panel.button)]).toEqual([false, false]);
  expect(lumo.ImageEffect.isUsedByName(lumo.ImageEffectType.Eff_RedPa)).toBeUndefined();
  expect(lumo.EventManager.getInstance().m_pEventLists.has(panel.button.hashCode)).toBe(false);
});

test('what a row starts for one item ends when it gets the next', async () => {
  const game = await play();
  const heard: unknown[] = [];
  class Row extends ListItemRenderer<string> {
    protected override dataChanged(): void {
      const item = this.data;
      this.hear(NEWS, () => heard.push(item));
    }
  }
  const list = listOf(Row, ['old']);
  await game.wait();
  game.row(list, 0).data = 'new';
  notify(NEWS, '');
  expect(heard).toEqual(['new']);
});

class Hearing extends Sheet {
  heard: unknown[] = [];

  override onCreate(): void {
    super.onCreate();
    this.hear(NEWS, (body) => this.heard.push(body));
  }
}

class Listing extends Sheet {
  heard: unknown[] = [];

  override mediator(): BaseMediator {
    return new BaseMediator(this, 'one name for all');
  }

  override regNotification(): string[] {
    return [NEWS];
  }

  override refreshPanel(body: unknown): void {
    this.heard.push(body);
  }
}

test.each([Hearing, Listing])('of several pages of one kind the one on view hears (%#)', async (Page) => {
  const game = await play();
  const Kind = Page as typeof Hearing;
  standInWhilePlayed({ Page1: class extends Kind {}, Page2: class extends Kind {} });
  UpManager.tabView('', ['1', '2'], ['Page1', 'Page2'].map(viewNamed));
  await game.wait();
  const tabs = UpManager.currentTagPanal!;
  notify(NEWS, 'a');
  await game.tap(tabs.getTabWithIndex(1));
  notify(NEWS, 'b');
  await game.tap(tabs.getTabWithIndex(0));
  notify(NEWS, 'c');
  const above = open(new Kind());
  notify(NEWS, 'd');
  UpManager.history();
  notify(NEWS, 'e');
  const pages = [0, 1].map((index) => tabs.getContentViewByIndex(index) as Hearing);
  UpManager.closeAll(false);
  notify(NEWS, 'f');
  expect([...pages, above].map(({ heard }) => heard.join(''))).toEqual(['ace', 'b', 'd']);
});

test('a covered panel hears what no panel of its kind above it listens for', async () => {
  await play();
  const heard: string[] = [];
  class Other extends Sheet {}
  const [covered, ofItsKind, other] = [new Sheet(), new Sheet(), new Other()].map(open);
  covered.hear(NEWS, () => heard.push('covered'));
  ofItsKind.hear(note('something else'), () => heard.push('of its kind'));
  other.hear(NEWS, () => heard.push('other'));
  notify(NEWS, '');
  UpManager.history();
  notify(NEWS, '');
  expect(heard).toEqual(['covered', 'other', 'covered']);
});

test('a command is registered for what it answers, and for nothing else', async () => {
  await play();
  const opened = vi.fn();
  class CarCommand extends FeatureCommand {
    static readonly OPEN = this.answers('test_open', (tab: number) => opened(tab));
    static readonly REFRESH = note('test_refresh');
  }
  new CarCommand().register();
  notify(CarCommand.OPEN, 2);
  const facade = lumo.ApplicationFacade.getInstance();
  expect([CarCommand.OPEN, opened.mock.calls]).toEqual(['test_open', [[2]]]);
  expect(facade.hasCommand(CarCommand.REFRESH)).toBe(false);
  facade.removeCommand(CarCommand.OPEN);
});

// Never called: the compiler is the judge.
function _refusedByTheCompiler(panel: Sheet): void {
  // @ts-expect-error a misspelt name
  UpManager.tabView('', ['', ''], ['SettingView', 'ServerPanell']);
  // @ts-expect-error data of another kind
  UpManager.tabOneView('', '', 'MapServerSelect', 'town');
  // @ts-expect-error one of the pages needs data
  UpManager.tabView('', ['', ''], ['SettingView', 'MapServerSelect']);
  // @ts-expect-error the view needs data
  UpManager.popFullMainView('MapServerSelect');
  // @ts-expect-error a widget, but no panel
  UpManager.newView('ComButton');
  // @ts-expect-error a body of another kind
  panel.hear(NEWS, (count: number) => count);
  // @ts-expect-error a body of another kind
  notify(lumo.SettingCommand.GOODS_GET, 5);
  UpManager.tabView('', ['', '', ''], ['SettingView', 'MapServerSelect', viewNamed('NoSuchView')], 0, 2);
}

// ── Faults ─────────────────────────────────────────────────────────────────────────────────────────────────────────

const crashes: Record<string, (game: Playing) => unknown> = {
  'it is made': () => open(Object.assign(new Sheet(), { onCreate: broken })),
  'it is made as a small popup': () => UpManager.popSmallView(Object.assign(new Sheet(), { onCreate: broken })),
  'its page is constructed': () => {
    class Page extends Sheet {
      part = broken();
    }
    standInWhilePlayed({ Page });
    UpManager.tabOneView('', '', viewNamed('Page'));
  },
  'it is uncovered': () => {
    open(Object.assign(new Sheet(), { onrefresh: broken }));
    open(new Sheet());
    UpManager.history();
  },
  'it hears': () => {
    open(new Sheet()).hear(NEWS, broken);
    notify(NEWS, '');
  },
  'its mediator hears': () => {
    open(Object.assign(new Listing(), { refreshPanel: broken }));
    notify(NEWS, '');
  },
  'a widget in it ticks': () => open(new Sheet()).addChild(new CComponent()).every(100, broken),
  'it is closed': () => {
    open(Object.assign(new Sheet(), { onDestroy: broken })).every(100, broken);
    UpManager.history(false);
  },
};

test.each(Object.keys(crashes))('a panel that throws while %s goes with a notice', async (moment) => {
  const game = await play();
  await game.wait(2000);
  crashes[moment](game);
  await game.wait(2500);
  expect([UpManager.havePanel, cityShows(), notices(game)]).toEqual([false, true, 1]);

  const below = open(new Sheet());
  crashes[moment](game);
  await game.wait(500);
  expect([UpManager.CurrentPanel === below, below.visible, below.touchChildren]).toEqual([true, true, true]);
  expect(lumo.AppMediator.app().popUpLevel.children.map((child) => child.hashCode)).toEqual([
    UpManager.m_pMask!.hashCode,
    below.hashCode,
  ]);
  game.excuse(/failed/);
});

test('rows that throw go with one notice, and the others stay', async () => {
  const game = await play();
  await game.wait(2000);
  class Row extends ListItemRenderer<string> {
    protected override dataChanged(): void {
      this.height = 50;
      if (this.data === 'bad') broken();
    }
  }
  const list = listOf(Row, ['good', 'bad', 'bad', 'good']);
  await game.wait();
  expect([0, 1, 2, 3].map((index) => list.rowAt(index)!.visible)).toEqual([true, false, false, true]);
  expect([UpManager.havePanel, notices(game)]).toEqual([true, 1]);
  game.excuse(/failed/);
});

// ── Popups over the city ───────────────────────────────────────────────────────────────────────────────────────────

test('the city is back when a popup was closed with its cross', async () => {
  const game = await play();
  await game.open(lumo.SettingCommand.SETTING);
  expect(cityShows()).toBe(false);
  await game.tap(UpManager.getCloseBtn());
  expect([UpManager.havePanel, cityShows()]).toEqual([false, true]);
});

test('the mask lies below the current panel, whatever else the layer holds', async () => {
  await play();
  const layer = lumo.AppMediator.app().popUpLevel;
  const panel = open(new Sheet());
  open(new Sheet());
  const ticker = layer.addChild(new Box(0));
  UpManager.history();
  const order = [UpManager.m_pMask!, panel, ticker].map((child) => layer.getChildIndex(child));
  expect(order).toEqual([0, 1, 2]);
});

test('on a high screen a window reaches further down, while title, tabs and foot keep their places from page to page', async () => {
  const game = await play();
  const { height } = game.stage;
  notify(lumo.StaffCommand.STAFF_CENTER);
  await game.wait();
  const view = UpManager.currentTagPanal!;
  const seen: [number, number][] = [];
  const see = ({ y, bottom } = view.globalBounds): unknown => seen.push([y, bottom]);
  try {
    await game.resize(1624);
    see();
    await game.tap(view.getTabWithIndex(1));
    see();
  } finally {
    await game.resize(height);
  }
  see();
  expect(seen).toEqual([
    [121, 1503],
    [121, 1503],
    [121, 1213],
  ]);
});

test('a lone page gets longer only where it scrolls', async () => {
  const game = await play();
  const grown: number[] = [];
  for (const name of ['StaffTrainUp', 'NSActivityNotice', 'StaffCenter'] as const) {
    UpManager.tabOneView('', '', name);
    await game.wait();
    const page = UpManager.currentTagPanal!.SelectView!;
    const { height } = page;
    await game.resize(1624);
    grown.push(page.height - height);
    await game.resize(1334);
    expect(page.height).toBe(height);
  }
  expect(grown).toEqual([190, 290, 0]);
});

test('so does the list of a popup, unless that is as high as what it holds', async () => {
  const game = await play();
  const grown: number[] = [];
  for (const popup of [new lumo.ChatMain(), new lumo.BriefcaseGetAward([])]) {
    lumo.UpManager.popView(popup);
    await game.wait();
    const { height } = popup;
    await game.resize(1624);
    grown.push(popup.height - height);
    await game.resize(1334);
    expect(popup.height).toBe(height);
  }
  expect(grown).toEqual([222, 0]);
});

test('popups, mask and town are fitted again when the window changes', async () => {
  const game = await play();
  const { width, height } = game.stage;
  lumo.Utils.jumpArea(lumo.AppConfig.MAP_TOWN, 0, 0, 0);
  await game.until(() => map() instanceof lumo.TownMap);
  await game.wait(3000);
  map().setPosition(0, -Infinity);
  const covered = open(new Sheet());
  const small = new Sheet();
  UpManager.popSmallView(small);
  try {
    game.stage.resizeTo(width, 1700);
    await game.wait();
    expect([covered.y, small.y, UpManager.m_pMask!.height]).toEqual([850, 850, 1700]);
    expect(map().y + map().height).toBe(1700);
  } finally {
    game.stage.resizeTo(width, height);
  }
});
