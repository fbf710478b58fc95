import { beforeEach, expect, test, vi } from 'vitest';
import { UiStage } from '../../../tests/support/uiStage.ts';
import { Rect } from '../../engine/geometry.ts';
import { Label } from '../../engine/kit/Label.ts';
import { setReporter } from '../../engine/report.ts';
import { resources } from '../../engine/resource/Resources.ts';
import { pictures, usePictures } from '../../engine/resource/pictures.ts';
import { Texture, TextureSource } from '../../engine/resource/Texture.ts';
import { lumo } from '../../lumo.ts';
import { CCRichLabelTextParser } from './CCRichLabelTextParser.ts';
import { CCRichText } from './CCRichText.ts';
import type { CCImage } from '../controls/CCImage.ts';
import { RichText } from './RichText.ts';
import { RichTextEvent } from './RichTextEvent.ts';

let ui: UiStage;
let place: Label;

beforeEach(() => {
  ui = new UiStage();
  const source = new TextureSource({ destroy: () => {} } as never, 36, 36);
  const coin = new Texture(source, new Rect(0, 0, 36, 36), 36, 36);
  const get = (key: string): Texture | null => (key === 'Coin_png' ? coin : null);
  usePictures({ get, load: (key, done) => done(get(key)) });
  place = ui.stage.addChild(new Label());
  Object.assign(place, { x: 100, y: 50, width: 240, size: 24, textColor: 0x112233 });
});

test.each([
  ['ab[img]Coin_png[/img]cd', ['ab', 'Coin_png*', 'cd'], 0],
  ['[img][/img]', ['', '*', ''], 0],
  ['a[img]Kxy', ['a', 'xy'], 1],
  ['<size=40>big</size><br>', ['big'], 0],
])('%j is cut into %j', (text, expected, faults) => {
  const reported: string[] = [];
  const before = setReporter((message) => reported.push(message));
  const elements = new CCRichLabelTextParser().parser(text);
  setReporter(before);
  expect(elements.map((e) => e.text + (e.type ? '*' : ''))).toEqual(expected);
  expect(reported).toHaveLength(faults);
});

test('what is cut out of one stretch keeps its style', () => {
  const text = lumo.Utils.parseLanRich('<color=#8A7452>ab[img]Coin_png[/img]</color>c<color=286892FF>d</color>');
  const styles = new CCRichLabelTextParser().parser(text).map((e) => [e.text, e.style?.colour]);
  expect(styles).toEqual([
    ['ab', 0x8a7452],
    ['Coin_png', 0x8a7452],
    ['', 0x8a7452],
    ['c', undefined],
    ['d', 0x286892],
  ]);
});

const picturesOf = (text: RichText): CCImage[] => text.children.filter((child) => child instanceof lumo.CCImage);

test('a rich text takes the place and style of its label', () => {
  const text = ui.stage.addChild(new RichText(place));
  text.text = '一<BR>二三[img]Coin_png[/img]四';
  expect(place.visible).toBe(false);
  expect([text.x, text.y, text.width]).toEqual([100, 50, 48 + 36 + 4 + 24]);
  expect([text.label!.numLines, text.label!.textColor]).toEqual([2, 0x112233]);
  const [coin] = picturesOf(text);
  expect([coin.x, coin.width]).toEqual([48, 36]);
  const secondLine = (text.height * 3) / 4;
  expect(Math.abs(coin.y + coin.height / 2 - secondLine)).toBeLessThan(3);

  text.textAlign = true;
  expect(text.x).toBe(100 + (240 - 112) / 2);
  text.text = '[img]Coin_png[/img][img]nowhere[/img][img]https://else.where/a.png[/img]';
  expect(picturesOf(text)).toHaveLength(1);
  expect(text.width).toBe(36);
});

test.each([
  ['most of it fits', 9, 0],
  ['too little of it fits', 10, 1],
])('a picture at the end of a line where %s', (_, letters, line) => {
  const text = ui.stage.addChild(new RichText(place));
  // 240 wide: nine letters leave 24, ten leave none.
  text.text = `${'字'.repeat(letters)}[img]Coin_png[/img]`;
  expect(text.label!.numLines).toBe(line + 1);
  expect(picturesOf(text)[0].x).toBe(line ? 0 : letters * 24);
});

/** The widget with links, and what each of its lines reads. */
const lined = (fill: (text: CCRichText) => void): { text: CCRichText; lines: string[]; pictures: CCImage[] } => {
  const text = ui.stage.addChild(new CCRichText(place));
  fill(text);
  const { children } = text.label!;
  const lines = children.filter((child) => child instanceof Label).map((label) => label.text);
  ui.time.frames(3);
  return { text, lines, pictures: children.filter((child) => child instanceof lumo.CCImage) };
};

test('a linked text breaks lines at line breaks and at its width, and knows its size two frames later', () => {
  const { text, lines } = lined((t) => (t.text = `一二<br>三\n${'字'.repeat(12)}`));
  expect(lines).toEqual(['一二三', '字'.repeat(10), '字字']);
  expect([text.width, text.height]).toEqual([240, 3 * 28 - 4]);
  text.textAlign = true;
  expect([text.x, text.y]).toEqual([100, 50 + (place.height - 80) / 2]);
});

test('a tap on a link bubbles up with what the writer put there', () => {
  const { text } = lined((t) => (t.text = "<color=ff0000>ab<clk=5,O'Neil>李</clk></color>"));
  const heard: string[] = [];
  ui.stage.on(RichTextEvent.Link, (event) => heard.push(event.text));
  const { x, y } = text.localToGlobal();
  ui.tapAt(x + 10, y + 10);
  ui.tapAt(x + 40, y + 10);
  expect(heard).toEqual(["5,O'Neil"]);
});

test('pictures go whole to the next line; high ones make room for what follows', () => {
  const { text, pictures } = lined((t) => {
    t.imageScale = 1.5;
    t.text = `${'字'.repeat(9)}[img]Coin_png[/img]二\n三[img]Coin_png[/img]`;
  });
  const labels = text.label!.children.filter((child) => child instanceof Label);
  expect(labels.map((label) => label.y)).toEqual([0, 28, 28 + 28 + 15]);
  // In the middle of their lines.
  expect(pictures.map(({ x, y, height }) => [x, y + height / 2])).toEqual([
    [0, labels[1].y + 12],
    [24, labels[2].y + 12],
  ]);
  expect(text.textHeight).toBe(3 * 28 + 30 - 4);
});

test.each([
  ['cut with dots', 1, true, ['字字字字字字字字字...'], 24],
  ['just cut', 2, false, ['字'.repeat(10), '字'.repeat(10)], 3 * 28 - 4],
])('a long text can be %s', (_, limit, dots, expected, height) => {
  const { text, lines } = lined((t) => {
    t.limitHeight(limit);
    if (dots) t.subText = '字'.repeat(25);
    else t.text = '字'.repeat(25);
  });
  expect([lines, text.textHeight]).toEqual([expected, height]);
});

test('only the newest text is shown, also when an older one waited for its pictures', () => {
  const waiting: (() => void)[] = [];
  vi.spyOn(resources, 'knows').mockReturnValue(true);
  vi.spyOn(resources, 'load').mockReturnValue();
  vi.spyOn(resources, 'loadItem').mockImplementation((_, done) => void waiting.push(() => done!(null)));
  const { text, lines } = lined((t) => (t.text = 'old[img]Late_png[/img]'));
  expect(lines).toEqual([]);
  text.text = 'new';
  waiting.forEach((arrive) => arrive());
  expect(text.label!.children.map((label) => (label as Label).text)).toEqual(['new']);
  text.text = 'last[img]Late_png[/img]';
  waiting.at(-1)!();
  expect(text.label!.children.map((label) => (label as Label).text)).toEqual(['last']);
  text.text = 'gone[img]Late_png[/img]';
  text.removeFromParent();
  waiting.at(-1)!();
  expect(text.label).toBeNull();
  vi.restoreAllMocks();
});

test('a text that had to go without its picture takes it in when it comes', () => {
  const coin = pictures().get('Coin_png');
  let [goOn, arrive] = [(): void => {}, (): void => {}];
  usePictures({ get: () => null, load() {} });
  vi.spyOn(resources, 'knows').mockReturnValue(true);
  vi.spyOn(resources, 'load').mockImplementation((_, done) => void (arrive = () => done(coin)));
  vi.spyOn(resources, 'loadItem').mockImplementation((_, done) => void (goOn = () => done!(null)));
  const { text } = lined((t) => (t.text = 'a[img]Coin_png[/img]b'));
  const seen = (): string => {
    ui.time.frames(3);
    return text.label!.children.map((child) => (child instanceof Label ? child.text.trim() : 'picture')).join();
  };
  goOn();
  expect(seen()).toBe('ab');
  usePictures({ get: () => coin, load() {} });
  arrive();
  expect(seen()).toMatch(/^a +b,picture$/);
  vi.restoreAllMocks();
});

test('a rich text that has left for good ignores what is still written to it', () => {
  const text = ui.stage.addChild(new RichText(place));
  text.text = 'a';
  text.removeFromParent();
  text.text = 'b';
  expect([text.text, text.numChildren]).toEqual(['', 0]);
  const kept = ui.stage.addChild(new RichText(place));
  kept.isclear = false;
  kept.text = 'a';
  kept.removeFromParent();
  kept.text = 'b';
  expect(kept.text).toBe('b');
});

test('what players write is shown as they wrote it', () => {
  const bad = '<color=ff0000>[img]Coin_png[/img]</color> %s 100% &lt;u&gt; <b & [x]';
  const text = ui.stage.addChild(new RichText(place));
  text.text = lumo.Utils.stringFormat('%s: %s', lumo.Utils.escapeRich(bad), 'hello');
  expect(picturesOf(text)).toHaveLength(0);
  expect(text.text).toBe('＜color=ff0000＞［img］Coin_png［/img］＜/color＞ ％s 100% ＆lt;u＆gt; ＜b & [x]: hello');
  text.text = lumo.Utils.escapeRich('长'.repeat(5000) + '\u202e');
  expect(text.label!.numLines).toBeGreaterThan(499);
});

test.each([
  ['[img]FChat_05_png[/img]', ['FChat_05_png']],
  ['[img]FCommon_Gold_png[/img]', []],
  ['[im<br>g]FCommon_Gold_png[/img]', []],
  ['[im<b<br>r>g]FCommon_Gold_png[/img]', []],
  ['[im<u></u>g]FCommon_Gold_png[/img]', []],
  ['&#9<br>1;img]FCommon_Gold_png[/img]', []],
])('the line %j of another player shows the pictures %j', (line, pictures) => {
  const elements = new lumo.CCRichLabelTextParser().parser(lumo.Utils.cleanRich(line));
  expect(elements.filter(({ type }) => type === lumo.RichElementType.image).map(({ text }) => text)).toEqual(pictures);
});

test('of the mark-up in lines of other players only the harmless stays', () => {
  const clean = lumo.Utils.cleanRich(
    "<color=209D0F>a</color><clk=15,7><u>b</u></clk><br><font size='200'>c</font><a href='x'>d</a>[img]http://x/y.png[/img][img]secret_png[/img]1 < 2 &#60;",
  );
  expect(clean).toBe(
    "<color=209D0F>a</color><clk=15,7><u>b</u></clk>＜font size='200'>c＜/font>＜a href='x'>d＜/a>［img］http://x/y.png［/img］［img］secret_png［/img］1 ＜ 2 ＆#60;",
  );
});
