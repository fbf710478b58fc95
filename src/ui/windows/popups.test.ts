import { viewNamed } from '../panel/viewNames.ts';
import { afterEach, beforeEach, expect, onTestFinished, test, vi } from 'vitest';
import { standIn } from '../../../tests/support/standIn.ts';
import { UiStage } from '../../../tests/support/uiStage.ts';
import { selects } from '../../core/selection.ts';
import { whereabouts } from '../../core/whereabouts.ts';
import { Group } from '../../engine/display/Group.ts';
import { lumo } from '../../lumo.ts';
import { BaseMediator } from '../panel/BaseMediator.ts';
import { BasePanel } from '../panel/BasePanel.ts';
import { PopUpComponent } from '../panel/PopUpComponent.ts';
import { TITLE_BAR } from '../skins/look.ts';
import { FOOT_BAR } from './bars.ts';
import { UpManager } from './UpManager.ts';

let ui: UiStage;
let log: string[];

class Panel extends BasePanel {
  constructor(readonly title: string) {
    super();
    this.init2();
    this.width = 600;
    this.height = 500;
    this.addChild(new PopUpComponent());
  }

  override onCreate(): void {
    super.onCreate();
    log.push(`create ${this.title}`);
  }

  override mediator(): BaseMediator {
    return new BaseMediator(this, `panel ${this.title}`);
  }

  override regNotification(): string[] {
    return ['news'];
  }

  override onrefresh(): void {
    log.push(`refresh ${this.title}`);
  }

  override onBack(): void {
    log.push(`back ${this.title}`);
  }

  override onDestroy(): void {
    super.onDestroy();
    log.push(`destroy ${this.title}`);
  }
}

class First extends Panel {
  constructor() {
    super('first');
  }
}

class Second extends Panel {
  constructor() {
    super('second');
  }
}

beforeEach(() => {
  ui = new UiStage();
  log = [];
  standIn({ First, Second } as never);
});

afterEach(() => UpManager.closeAll(false));

const open = (title: string): Panel => {
  const panel = new Panel(title);
  UpManager.popView(panel, title);
  ui.time.advance(100);
  return panel;
};
const titles = (): string[] =>
  [...UpManager.panels, UpManager.CurrentPanel].map((p) => (p as Panel | null)?.title ?? '-');

test('a second popup covers the first; one step back destroys it at once and brings the first back', () => {
  const a = open('a');
  const b = open('b');
  expect([a.visible, a.touchChildren, titles()]).toEqual([false, false, ['a', 'b']]);
  log = [];
  ui.tap(PopUpComponent.getBackBtn(b)!);
  expect(log).toEqual(['destroy b', 'refresh a', 'back a']);
  expect([a.visible, a.touchChildren, b.stage, titles()]).toEqual([true, true, null, ['a']]);
});

test('whatever is looked at on top, and whichever goes below, a popup on view finds its own building selected', () => {
  const model = { building: 1 };
  selects(model, ['building']);
  open('a');
  model.building = 2;
  const b = open('b');
  b.atEnd(() => (model.building = 0));
  model.building = 3;
  open('c');
  UpManager.dismiss(b);
  expect(model.building).toBe(3);
  const asked = whereabouts.now();
  ui.tap(PopUpComponent.getBackBtn(UpManager.CurrentPanel)!);
  expect(model.building).toBe(1);
  model.building = 4;
  whereabouts.onBehalfOf(asked, () => open('too late'));
  expect([titles(), model.building]).toEqual([['a'], 1]);
});

test('an old answer asks nothing of a player who has gone elsewhere, but tells him what there is to tell', () => {
  const asked = whereabouts.now();
  ui.tap(PopUpComponent.getBackBtn(open('a'))!);
  ui.time.advance(400);
  const isShown = (ask: () => void): boolean => {
    whereabouts.onBehalfOf(asked, ask);
    return UpManager.havePanel;
  };
  expect([isShown(() => UpManager.dialog('sure?')), isShown(() => UpManager.tell('sold'))]).toEqual([false, true]);
});

test('the ways out of a whole screen, and what stands at its foot, are away only while a window half covers them', () => {
  const place = (height: number, style: number): Panel => {
    const panel = Object.assign(new Panel(`${height}`), { height });
    UpManager.popView(panel, '', style);
    return panel;
  };
  const scene = place(1334, UpManager.STYLE_MAIN_FULL);
  const [bar, foot] = [scene.addChild(new Group()), scene.addChild(new Group())];
  Object.assign(bar, { name: TITLE_BAR, height: 100 });
  Object.assign(foot, { name: FOOT_BAR, y: 1234, width: 750, height: 100 });
  place(600, UpManager.STYLE_UP);
  expect([bar.visible, foot.alpha]).toEqual([true, 1]);
  const high = place(1200, UpManager.STYLE_UP);
  expect([bar.visible, foot.alpha]).toEqual([false, 0]);
  UpManager.tell('sold');
  expect(bar.visible).toBe(false);
  UpManager.dismiss(high);
  expect([bar.visible, foot.alpha]).toEqual([true, 1]);
});

test('the title of a window is away only while a small one half covers it', () => {
  const below = Object.assign(new Panel('below'), { height: 1200 });
  UpManager.popView(below);
  const title = PopUpComponent.getPopUpComponent(below)!;
  const seenUnder = (height: number): boolean => {
    UpManager.popSmallView(Object.assign(new Panel(`${height}`), { height }));
    const isSeen = title.visible;
    UpManager.history();
    return isSeen;
  };
  expect([seenUnder(1100), title.visible, seenUnder(600)]).toEqual([false, true, true]);
});

test('panels hear their notifications from their creation to their end', () => {
  const panel = new Panel('a');
  const news = (): void => lumo.ApplicationFacade.getInstance().sendNotification('news');
  news();
  UpManager.popView(panel);
  news();
  UpManager.history(false);
  news();
  expect(log).toEqual(['create a', 'refresh a', 'destroy a']);
});

test('the last popup fades before it goes, and a second tap meanwhile does nothing', () => {
  const panel = open('a');
  UpManager.history();
  ui.time.advance(100);
  UpManager.history();
  UpManager.close();
  expect(panel.stage).not.toBeNull();
  ui.time.advance(250);
  expect([panel.stage, UpManager.havePanel]).toEqual([null, false]);
  expect(log.filter((line) => line === 'destroy a')).toHaveLength(1);
});

test('a popup opened while another fades stays open', () => {
  open('a');
  UpManager.close();
  ui.time.advance(100);
  const b = open('b');
  ui.time.advance(300);
  expect(titles()).toEqual(['b']);
  expect([b.visible, b.touchChildren, UpManager.m_pMask!.visible]).toEqual([true, true, true]);
});

test('a tap beside the popup goes back, unless a dialog asks something', () => {
  open('a');
  UpManager.dialog('sure?');
  ui.time.advance(400);
  ui.tapAt(20, 20);
  ui.time.advance(400);
  expect(UpManager.panelSize).toBe(1);
  UpManager.history(false);
  ui.tapAt(20, 20);
  ui.time.advance(400);
  expect(UpManager.havePanel).toBe(false);
});

test('a tap that was meant for a celebration does not close what lies below it', () => {
  open('a');
  ui.time.advance(400);
  lumo.EffectManager.endedAt = ui.time.now();
  onTestFinished(() => void (lumo.EffectManager.endedAt = -Infinity));
  ui.tapAt(20, 20);
  ui.time.advance(400);
  expect(titles()).toEqual(['a']);
  ui.tapAt(20, 20);
  ui.time.advance(400);
  expect(UpManager.havePanel).toBe(false);
});

test('a second tap beside a popup does not close the next one, which has come as the first went', () => {
  open('a');
  ui.time.advance(400);
  ui.tapAt(20, 20);
  ui.time.advance(300);
  open('b');
  ui.tapAt(20, 20);
  ui.time.advance(400);
  expect(titles()).toEqual(['b']);
});

test('closing stops at the uppermost main view, and keeps the others below it', () => {
  for (const name of ['First', 'Second']) UpManager.popFullMainView(viewNamed(name));
  open('popup');
  UpManager.close(false);
  expect(titles()).toEqual(['first', 'second']);
  // A main view that is open already comes to the top instead of opening twice.
  UpManager.popFullMainView(viewNamed('First'));
  expect(titles()).toEqual(['second', 'first']);
  UpManager.close(false, true);
  expect(titles()).toEqual(['second']);
});

test('a main view that stays is whole, whatever fades below it', () => {
  open('popup');
  UpManager.popFullMainView(viewNamed('First'));
  ui.time.advance(100);
  UpManager.close();
  ui.time.advance(400);
  const { alpha, touchChildren } = UpManager.CurrentPanel!;
  expect([titles(), alpha, touchChildren]).toEqual([['first'], 1, true]);
});

test('the city has its buildings back when all has gone, though something opened while the last one faded', () => {
  const showObjects = vi.fn();
  vi.spyOn(lumo.Utils, 'getMapObject').mockReturnValue({ showObjects } as never);
  open('a');
  UpManager.close();
  ui.time.advance(50);
  UpManager.dialog('sure?');
  UpManager.history(false);
  ui.time.advance(400);
  expect([UpManager.havePanel, showObjects.mock.lastCall]).toEqual([false, [true]]);
});

test('for a new login, nothing stays open, whatever lay covered', () => {
  UpManager.popFullMainView(viewNamed('First'));
  open('popup');
  UpManager.lastWord('over', () => {});
  UpManager.closeAll(false);
  expect(UpManager.CurrentPanel).toBeInstanceOf(lumo.UIDialog);
  UpManager.clear();
  expect([UpManager.panelSize, UpManager.CurrentPanel]).toEqual([0, null]);
});

test('tabs make their pages when first chosen, and a locked tab leaves the caller’s lists alone', () => {
  const limit = vi.spyOn(lumo.ConfigFunctionLimit, 'GetTabLimitIndex').mockReturnValue(0);
  const tabs = ['one', 'two', 'three'];
  const views = ['Missing', 'First', 'Second'].map(viewNamed);
  UpManager.tabView('title', tabs, views, 2);
  limit.mockRestore();
  const view = lumo.UpManager.currentTagPanal!;
  expect([tabs.length, view.viewStrs, view.curViewIndex]).toEqual([3, ['First', 'Second'], 1]);
  expect([view.width, view.height]).toEqual([630, 692]);
  expect(log).toEqual(['create second']);
  ui.tap(view.getTabWithIndex(0)!);
  ui.tap(view.getTabWithIndex(1)!);
  expect(log).toEqual(['create second', 'create first', 'refresh second']);
  expect(view.SelectView!.name).toBe('Second');

  UpManager.tabView('title', ['one', 'two'], ['First', 'Second'].map(viewNamed), 0);
  expect([UpManager.panelSize, UpManager.currentTagPanal]).toEqual([0, view]);
  UpManager.closeAll(false);
  expect(log.slice(-2).sort()).toEqual(['destroy first', 'destroy second']);
});

test('what stands already turns to what it is asked for, and keeps its pages for the same thing', () => {
  class Page extends First {
    override onCreate(): void {
      log.push(`create for ${(this.viewData as { id: number }).id}`);
    }
  }
  standIn({ Page } as never);
  const openers = [
    (id: number) => UpManager.tabView('title', ['one', 'two'], ['Page', 'Second'].map(viewNamed), 0, { id }),
    (id: number) => UpManager.popFullMainView(viewNamed('Page'), 'title', { id }),
  ];
  for (const openFor of openers) {
    log = [];
    openFor(1);
    openFor(1);
    expect(log.filter((line) => !/^(refresh|back) /.test(line))).toEqual(['create for 1']);
    open('above');
    log = [];
    openFor(2);
    expect(log).toEqual(['destroy first', 'create for 2']);
    expect([UpManager.panelSize, UpManager.panels.map((panel) => (panel as Panel).title)]).toEqual([1, ['above']]);
    UpManager.closeAll(false);
  }
});

test('on a low screen a high popup shrinks until its way out is on the screen', () => {
  ui.stage.resizeTo(750, 1000);
  for (const open of [UpManager.popView, UpManager.popSmallView]) {
    const view = new First();
    view.height = 1300;
    open(view);
    const { y, height } = view.globalBounds;
    expect([Math.round(y), Math.round(height)]).toEqual([0, 1000]);
  }
  const whole = UpManager.tabFullView('title', ['one'], [viewNamed('First')])!;
  expect(whole.scaleX).toBe(1);
});

test('on a high screen large popups are seen to begin as high as on a low one, whatever their place', () => {
  ui.stage.resizeTo(750, 1450);
  const seen = [1092, 1000, 600].map((height) => {
    const view = new First();
    view.height = height;
    UpManager.popView(view);
    return [view.globalBounds.y, view.y];
  });
  expect(seen).toEqual([
    [121, 725],
    [167, 725],
    [425, 725],
  ]);
});

test('a name that no view answers to opens nothing and says so', () => {
  const told = vi.spyOn(lumo.MessageTip, 'AddMessageInfo2Tag');
  UpManager.popFullMainView(viewNamed('NoSuchView'));
  expect([UpManager.havePanel, told.mock.calls.length]).toEqual([false, 1]);
});
