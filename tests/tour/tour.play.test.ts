import { afterAll, beforeAll, expect, test } from 'vitest';
import '../support/play.ts';
import { markup, rich, text } from '../../src/core/words.ts';
import { Group } from '../../src/engine/display/Group.ts';
import { TouchEvent } from '../../src/engine/events.ts';
import { Rect } from '../../src/engine/geometry.ts';
import { Box } from '../../src/engine/kit/Box.ts';
import { Collection } from '../../src/engine/kit/Collection.ts';
import { Component } from '../../src/engine/kit/Component.ts';
import { Image } from '../../src/engine/kit/Image.ts';
import { ItemRenderer } from '../../src/engine/kit/ItemRenderer.ts';
import { Label } from '../../src/engine/kit/Label.ts';
import { List } from '../../src/engine/kit/List.ts';
import { Scroller } from '../../src/engine/kit/Scroller.ts';
import { TextInput } from '../../src/engine/kit/TextInput.ts';
import { Mediator } from '../../src/engine/notify.ts';
import { clock } from '../../src/engine/time/Clock.ts';
import { Tween } from '../../src/engine/time/Tween.ts';
import { lumo } from '../../src/lumo.ts';
import { query, request, type RequestOptions } from '../../src/net/request.ts';
import { closeWindow } from '../../src/ui/panel/closeWindow.ts';
import { day } from './day.ts';
import { books, files, viewsWithoutSample } from './everySample.ts';
import { Planted } from './Planted.ts';
import type { Sample, ViewName } from './sample.ts';
import { tour } from './tour.ts';

type Plant = (panel: Planted, rival: string) => unknown;

const LONG = 'A sentence that is far too long for the little room it was given';
const LINES = Array.from({ length: 40 }, (_, n) => `Line ${n}`).join('\n');
const ask = (options: RequestOptions<unknown> = {}) => request(lumo.ConfigProto.GReqTitleList, {}, options);

beforeAll(() => void Object.assign(lumo, { Planted }));
afterAll(() => {
  Reflect.deleteProperty(lumo, 'Planted');
  lumo.ApplicationFacade.getInstance().removeMediator('planted');
});

function tourOf(plant: Plant, language: 'Cn' | 'En' = 'En', more: Partial<Sample> = {}): Promise<string[]> {
  const open: Sample['open'] = ({ rival }) => lumo.UpManager.popView(new Planted((panel) => plant(panel, rival)));
  return tour({ name: 'Planted', view: 'Planted' as ViewName, open, ...more }, language, books);
}

/** A button that takes something when it asks, and gives it back only with a good answer. */
const forgetful =
  (take: (button: Box) => unknown, giveBack: (button: Box) => unknown): Plant =>
  (panel) =>
    panel.button((button) => {
      take(button);
      ask({ answered: () => giveBack(button) });
    });

/** A button that asks one thing at a time, and is freed by an answer and by that failure alone. */
const freedBy =
  (failure: string): Plant =>
  (panel) => {
    let isBusy = false;
    panel.button(() => {
      if (isBusy) return;
      isBusy = true;
      ask({ answered: () => (isBusy = false), failed: (why) => (isBusy = why !== failure) });
    });
  };

/** It shows the purse and has a button that fills it, and looks again when the request ends in one of these ways. */
const purse =
  (...ends: ('answered' | 'failed')[]): Plant =>
  (panel) => {
    const label = panel.say(String(lumo.RoleData.Gold));
    // The money comes right after the answer.
    const look = () => clock.after(50, () => (label.text = String(lumo.RoleData.Gold)));
    const outcomes = Object.fromEntries(ends.map((end) => [end, look]));
    panel.button(() => request(lumo.ConfigProto.GReqUseRedeemCode, { code_id: 'lumo' }, outcomes));
  };

function scrolling(panel: Planted, label: Label): void {
  const content = new Group();
  content.addChild(label);
  panel.put(new Scroller(), { width: 400, height: 300, viewport: content, horizontalPolicy: 'off' });
}

/** A row that answers taps, and has a control of its own. */
function rowWith(panel: Planted, y: number): void {
  class Row extends ItemRenderer {
    constructor() {
      super();
      this.addChild(new Box(0, 400, 100));
      const link = Object.assign(this.addChild(new Box(0, 300, 30)), { name: 'link', y });
      link.on(TouchEvent.TAP, (event) => event.stopPropagation());
    }
  }
  const list = panel.put(new List(), { rowClass: Row, dataSource: new Collection([1]) });
  list.on(List.ITEM_TAP, () => {});
}

/** A row that is out of view at first has a button; a good answer to it closes the panel. */
function farButton(panel: Planted): void {
  class Row extends ItemRenderer<number> {
    protected override dataChanged(): void {
      this.removeChildren();
      this.addChild(Object.assign(new Label(`Row ${this.data}`), { height: 100 }));
      if (this.data !== 3) return;
      const buy = this.addChild(Object.assign(new Box(0, 200, 80), { name: 'buy', x: 200 }));
      buy.on(TouchEvent.TAP, () =>
        request(lumo.ConfigProto.GReqUseRedeemCode, { code_id: 'lumo' }, () => closeWindow(panel)),
      );
    }
  }
  const list = Object.assign(new List(), { rowClass: Row, dataSource: new Collection([1, 2, 3, 4, 5]) });
  panel.put(new Scroller(), { width: 400, height: 210, viewport: list, horizontalPolicy: 'off' });
}

/** A row of pictures in tiles that are 80 wide. */
const tiles =
  (width: number): Plant =>
  (panel) => {
    const row = panel.put(new Group());
    row.setLayout({ layout: 'row' });
    for (const source of ['FCommon_Gold_png', 'FCommon_Cash_png']) {
      const tile = row.addChild(Object.assign(new Group(), { width: 80, height: 100 }));
      tile.addChild(Object.assign(new Image(source), { width, height: 100, horizontalCenter: 0 }));
    }
  };

const FAULTS: Record<string, [Plant, RegExp, ('Cn' | 'En')?]> = {
  'a missing skin': [(p) => p.put(new Component(), { skinName: 'app/Nothing' }), /no skin "app\/Nothing"/],
  'a missing picture': [(p) => p.put(new Image('Nothing_png')), /no picture Nothing_png/],
  'a missing text': [(p) => p.say(text(987654321)), /no text 987654321/],
  '"undefined"': [(p) => p.say(`Level ${undefined}`), /words "Level undefined" shows "undefined"/],
  '"NaN"': [(p) => p.say(`${NaN}%`), /shows "NaN"/],
  'a bare placeholder': [(p) => p.say('Costs %d gold'), /shows "%d"/],
  'bare mark-up': [(p) => p.say('<b>Sold</b>'), /bare mark-up/],
  'Chinese in English': [(p) => p.say('购买'), /is Chinese/],
  'Chinese in a toast': [(p) => p.button(() => lumo.MessageTip.AddMessageInfo('已购买')), /tap on buy.*is Chinese/],
  'a text cut short': [(p) => p.say(LONG, { width: 200, fit: 'cut' }), /cut short/],
  'a broken word': [(p) => p.say('Headquarters', { width: 100 }), /in the middle of a word/],
  'a text beyond its window': [(p) => p.say(LONG), /runs out of its window/],
  'a text below its page': [
    (p) =>
      p
        .put(new Group(), { name: 'inPage', width: 300, height: 60 })
        .addChild(Object.assign(new Label('Low'), { y: 90 })),
    /runs out of its page/,
  ],
  'a question that is refused': [
    (p) => query(lumo.ConfigProto.GReqBuildingInfo, { building_id: 1 }, () => {}).for(p, {}),
    /didn't load.*the server refused what the window asked for/,
  ],
  'a text beyond its mask': [(p) => p.say('Half of this', { mask: new Rect(0, 0, 60, 40) }), /runs out of words/],
  'a text wider than its button': [
    (p) => [p.put(new Box(0, 80, 60), { x: 130 }), p.say('Switch account', { x: 90, y: 15 })],
    /runs out of the ground/,
  ],
  'a text wider than its list': [(p) => scrolling(p, new Label(LONG)), /runs out of Scroller/],
  'a shrunk text': [(p) => p.say('Almost fits in here', { width: 125, fit: 'shrink' }), /at size 1[2-5]/],
  'a text scaled down': [(p) => p.say('Tiny', { scaleX: 0.5, scaleY: 0.5 }), /at size 12/],
  'texts on each other': [(p) => [p.say('Price'), p.say('1,000', { x: 30 })], /"1,000" lies on words "Price"/],
  'a line that touches the next text': [
    (p) => [p.say('First\nSecond'), p.say('Tap to continue', { y: 54 })],
    /"Tap to continue" lies on words "First.*, or touches it/,
  ],
  'a text behind a button': [
    (p) => [p.say('How to do it:\nbuy a shop', { x: 230, y: 240 }), p.put(lumo.ComButton.getButton(200, 'Go'))],
    /"Go" lies on words "How to do it:/,
  ],
  'a picture wider than its tile': [tiles(130), /covers its neighbour/],
  'a figure that breaks for a tycoon': [
    (p) => p.say('8.65M', { width: 80 }),
    /with a tycoon's figures: words "865.43M" breaks/,
  ],
  'a tap that throws': [(p) => p.button(() => JSON.parse('')), /tap on buy.*JSON/],
  'a row whose middle leads elsewhere': [(p) => rowWith(p, 20), /link takes the taps into the middle of its row/],
  'a button locked by a refusal': [freedBy('silence'), /GReqTitleList refused: buy stays locked/],
  'a button locked by silence': [freedBy('refused'), /GReqTitleList unanswered: buy stays locked/],
  'a button that a tall phone pushes out of its window': [
    (p) => {
      p.put(new lumo.PopUpComponent(), { left: 0, right: 0 });
      const button = p.put(new Box(0, 100, 60), { name: 'buy', y: 300 });
      button.on(TouchEvent.TAP, () => {});
      p.resize = () => void (button.y = 300 + 4 * (p.stage!.height - 1334));
    },
    /on a tall phone: .*buy can no longer be tapped/,
  ],
  'a button left switched off': [
    forgetful(
      (button) => (button.touchEnabled = false),
      (button) => (button.touchEnabled = true),
    ),
    /refused: buy stays locked/,
  ],
  'a field emptied too early': [
    (panel) => {
      const field = panel.put(new TextInput(), { width: 300, height: 50, text: 'Hello' });
      panel.button(() => {
        if (field.text) ask();
        field.text = '';
      });
    },
    /refused: what was typed is gone/,
  ],
  'coins held back': [
    forgetful(
      () => lumo.PushNotify.stopPlayCoin(),
      () => lumo.PushNotify.startPlayCoin(),
    ),
    /money display stays held back/,
  ],
  'labels held back': [
    forgetful(
      () => (lumo.EffAddLabel.IsLock = true),
      () => (lumo.EffAddLabel.IsLock = false),
    ),
    /refused: income labels stay held back/,
  ],
  'money taken ahead': [
    forgetful(
      () => (lumo.RoleData.Silver -= 5),
      () => (lumo.RoleData.Silver += 5),
    ),
    /refused: money: the client has/,
  ],
  'a refusal taken for an answer': [
    (p) => {
      const label = p.say('Nothing yet');
      ask({ answered: () => (label.text = 'Three trades'), failed() {} });
    },
    /GReqTitleList refused: words shows "Nothing yet".*offer to ask again/,
  ],
  'a figure that only an answer renews': [
    purse('answered'),
    /answer to GReqUseRedeemCode lost: words shows "3650".*, and "3670".* when the sample is played again/,
  ],
  'a mask that stays': [
    forgetful(
      () => lumo.UpManager.showTransMask(),
      () => lumo.UpManager.hideTransMask(),
    ),
    /refused: Planted cannot be left/,
  ],
  'a lock behind a question': [
    (p) => p.button(() => lumo.UpManager.dialog('Sure?', (yes) => yes && ask({ hold: ['items'] }))),
    /items stay held back/,
  ],
  'no way out': [() => (lumo.UpManager.IsClickBackClose = false), /Planted cannot be left/],
  'a ticking timer': [(p) => lumo.Utils.createTimer(() => {}, p).start(), /a timer is left for Planted/],
  'a waiting timer': [(p) => p.remindLater(), /a timer is left that Planted started/],
  'a tween': [
    (p) => {
      const label = p.say('On');
      p.onDestroy = () => clock.callLater(() => Tween.get(label, { loop: true }).to({ alpha: 0.9 }, 500));
    },
    /a tween is left on/,
  ],
  'a frame listener': [(p) => clock.addFrame(p.resize, p), /a frame listener is left for Planted/],
  'a listener on the stage': [(p) => p.stage!.on('resize', p.resize, p), /listener to "resize" is left/],
  'a listener of nobody': [
    (p) => lumo.EventManager.addTouchTapListener(p.say('Go'), {}, () => {}),
    /left in the EventManager/,
  ],
  'a mediator': [
    (p) => lumo.ApplicationFacade.getInstance().registerMediator(new Mediator('planted', p)),
    /a mediator is left for Planted/,
  ],
  'a hidden city': [
    (p) => (p.onDestroy = () => clock.callLater(() => clock.callLater(() => lumo.UpManager.hiddenMapObject()))),
    /the city does not show/,
  ],
  'a name read as mark-up': [(p, rival) => lumo.Utils.setRichLabel(p.say(''), rival), /name as mark-up/, 'Cn'],
  'a name filled in': [
    (p, rival) => p.say('%s has %s shops'.replace('%s', rival).replace('%s', '3')),
    /fills in the "%s"/,
    'Cn',
  ],
  "a rival's name from the server": [
    (p) =>
      request(
        lumo.ConfigProto.PRO_REQ_LANDLIST,
        { map_type: 2, server_id: 1, x: 0, y: 0, width: 50, height: 50 },
        (lands) => lumo.Utils.setRichLabel(p.say(''), lands.occupied_datas.at(-1)!.role_info!.nick!),
      ),
    /name as mark-up/,
    'Cn',
  ],
};

test.each(Object.keys(FAULTS))('it finds %s', async (kind) => {
  const [plant, wanted, language] = FAULTS[kind];
  const panels: Planted[] = [];
  const found = await tourOf((panel, rival) => panels.push(panel) && plant(panel, rival), language);
  // The next test gets the same client.
  for (const panel of panels) {
    clock.removeFrame(panel.resize, panel);
    lumo.AppMediator.app().root.stage!.off('resize', panel.resize, panel);
  }
  expect(found.join('\n')).toMatch(wanted);
});

const HONEST: Record<string, [Plant, Partial<Sample>?]> = {
  'a link at the top of a row': [(p) => rowWith(p, 0)],
  'a text with a shadow': [(p) => [p.say('Sale', { x: 2, y: 2 }), p.say('Sale')]],
  'a text under a menu': [
    (p) => [
      p.say('Below', { x: 230, y: 280 }),
      p.put(new Box(0, 600, 600)),
      p.say('Above', { x: 230, y: 200 }),
      p.put(lumo.ComButton.getButton(200, 'Go')),
    ],
  ],
  'a text that ends in dots itself': [(p) => p.say('Waiting…', { width: 300, fit: 'cut' })],
  'a long list over a footer': [(p) => [scrolling(p, new Label(LINES)), p.say('Footer', { y: 320 })]],
  'pictures side by side': [tiles(80)],
  'a running text': [
    (p) => {
      const label = p.say(LONG);
      p.every(0.05, () => label.x--);
    },
  ],
  'a cut that is allowed': [
    (p) => p.say(LONG, { width: 200, fit: 'cut' }),
    { allow: { cut: { words: 'A preview.' } } },
  ],
  'a screen that is meant to stay': [() => (lumo.UpManager.IsClickBackClose = false), { stays: 'Meant.' }],
  'a request that undoes its change': [
    (p) =>
      p.button(() =>
        ask({
          hold: ['coins'],
          change: () => ((lumo.RoleData.Silver -= 5), () => (lumo.RoleData.Silver += 5)),
          answered: () => [(lumo.RoleData.Silver += 5), lumo.PushNotify.startPlayCoin()],
        }),
      ),
  ],
  'a figure that is read after a lost answer': [purse('answered', 'failed')],
  'a lost answer to a row that was scrolled to': [farButton],
  'a button that leads elsewhere': [
    (p) => p.button(() => lumo.ApplicationFacade.sendNotification(lumo.SettingCommand.SETTING)),
  ],
  'a button that logs out': [
    (p) => p.button(() => (lumo.AppMediator.app().root as InstanceType<typeof lumo.Client>).reloadGame()),
  ],
  'an escaped name': [
    (p, rival) => lumo.Utils.setRichLabel(p.say('', { width: 600 }), String(markup`<b>${rival}</b> ${rich('tip')}`)),
  ],
};

test.each(Object.keys(HONEST))('it lets %s pass', async (kind) => {
  const [plant, more] = HONEST[kind];
  expect([...(await tourOf(plant, 'Cn', more)), ...(await tourOf(plant, 'En', more))]).toEqual([]);
});

test('it finds what has not followed the day, or the purse', async () => {
  const today = (): string => lumo.Utils.dateFormat('MM.dd', lumo.Utils.getServerTime());
  const afterDay = (plant: (panel: Planted) => unknown): Promise<string[]> =>
    day(
      { name: 'Planted', view: 'Planted' as ViewName, open: () => lumo.UpManager.popView(new Planted(plant)) },
      books,
    );
  expect(await afterDay((panel) => panel.say(today()))).toEqual([
    expect.stringMatching(/after a day, words shows "01.05" .*, and "01.07" .* when the sample is played again/),
  ]);
  const follows = (panel: Planted): void => {
    const label = panel.say(today());
    panel.every(1000, () => (label.text = today()));
  };
  expect(await afterDay(follows)).toEqual([]);
  const isLate = (panel: Planted): void => {
    const price = panel.say('10');
    panel.onrefresh = () => (price.textColor = lumo.RoleData.Silver < 10 ? 0xff0000 : 0xffffff);
    panel.onrefresh();
  };
  expect(await afterDay(isLate)).toEqual([
    expect.stringMatching(/new money and goods, words shows "10" in #ffffff, and "10" in #ff0000 when/),
  ]);
});

test('it finds a sample that opens another screen, and a view without one', async () => {
  expect(await tourOf(() => {}, 'En', { open: () => {} })).toEqual([expect.stringMatching(/no Planted is shown/)]);
  expect(viewsWithoutSample(Object.values(files))).toContain('Planted');
});
