import { beforeEach, expect, test, vi } from 'vitest';
import './index.ts';
import { DisplayObject } from '../display/DisplayObject.ts';
import { Stage } from '../display/Stage.ts';
import { TouchInput } from '../display/TouchInput.ts';
import { setReporter } from '../report.ts';
import { skin, useSkinSources } from '../skin/skin.ts';
import { ManualTime } from '../time/ManualTime.ts';
import { Tween } from '../time/Tween.ts';
import { Button } from './Button.ts';
import { Collection } from './Collection.ts';
import { Component } from './Component.ts';
import type { Image } from './Image.ts';
import { ItemRenderer } from './ItemRenderer.ts';
import { Label } from './Label.ts';
import { List } from './List.ts';
import { ProgressBar } from './ProgressBar.ts';
import { RadioButton, RadioGroup } from './RadioButton.ts';
import { Scroller } from './Scroller.ts';
import { StillTextField, useTextField } from '../platform/TextField.ts';
import { TextInput } from './TextInput.ts';
import { HSlider } from './Slider.ts';

let time: ManualTime;
let stage: Stage;
let touch: TouchInput;

beforeEach(() => {
  time = ManualTime.install();
  stage = new Stage();
  stage.start();
  touch = new TouchInput(stage);
});

function drag(fromY: number, toY: number, x = 100): void {
  touch.begin(1, x, fromY);
  for (let i = 1; i <= 10; i++) {
    time.frames();
    touch.move(1, x, fromY + ((toY - fromY) * i) / 10);
  }
  time.advance(200);
  touch.end(1, x, toY);
  time.advance(600);
}

class Card extends Component {
  declare title: Label;
  declare picture: Image;
  log: string[] = [];

  protected override childrenCreated(): void {
    this.log.push(`created ${this.title.text}`);
  }
}

const CardSkin = skin<Card>(({ Group, Image, Label }, { text }) => (
  <Group layout="column" gap={8} width={200}>
    <Image part="picture" width={20} height={20} states={{ big: { width: 60 } }} />
    <Label part="title" size={30} text={text(17)} states={{ big: { size: 40, visible: false } }} />
  </Group>
));

test('a skin fills its parts at once, off stage, and states go back to what was', () => {
  useSkinSources({ texts: (key) => `text ${key}` });
  const card = new Card();
  card.skin = CardSkin;
  expect(card.title.text).toBe('text 17');
  expect([card.width, card.title.y]).toEqual([200, 28]);
  card.currentState = 'big';
  expect([card.picture.width, card.title.size, card.title.visible]).toEqual([60, 40, false]);
  card.currentState = '';
  expect([card.picture.width, card.title.size, card.title.visible]).toEqual([20, 30, true]);
  stage.addChild(card);
  card.removeFromParent();
  stage.addChild(card);
  expect(card.log).toEqual(['created text 17']);
});

test('a state leaves nothing behind: neither a size that nobody wrote nor a setting', () => {
  const card = new Card();
  card.skin = skin<Card>(({ Group, Label }) => (
    <Group>
      <Label part="title" text="名字" states={{ big: { width: 300, maxLines: 1 } }} />
    </Group>
  ));
  card.currentState = 'big';
  card.currentState = '';
  card.title.text = '很长的名字';
  expect([card.title.width, card.title.maxLines]).toEqual([120, Infinity]);
});

test.each([
  ['is smaller where that saves a line', 'One more shop to go', 216, 1, 24],
  ['keeps its size where it wraps all the same', 'Who takes it when a duel ends in a tie?', 260, 2, 31],
  ['is smaller where two full lines are too high', 'Who takes it when a duel ends in a tie?', 260, 2, 26, 52],
  ['does not break a word', 'Encyclopaedias', 134, 1, 20],
])('a text that fits itself %s', (_, text, width, lines, lineHeight, maxHeight = Infinity) => {
  const label = new Label(text);
  Object.assign(label, { size: 26, fit: 'auto', lineSpacing: 0, width, maxHeight });
  expect([label.numLines, label.textHeight / lines]).toEqual([lines, lineHeight]);
});

test('an outlined text that shrinks is not cut, whatever its box', () => {
  const label = new Label('To a happy New Year!');
  Object.assign(label, { size: 60, stroke: 8, fit: 'shrink' });
  for (let width = 400; width < 600; width += 10) {
    expect(label['placedAt'](width, 80).lines[0].pieces[0].text).toBe(label.text);
  }
});

test('a link answers where it is seen', () => {
  const label = new Label();
  label.runs = [{ text: '公司', link: 'company' }];
  label.size = 20;
  label.width = 200;
  label.height = 200;
  label.verticalAlign = 'middle';
  label.fit = 'cut';
  label.textAlign = 'center';
  stage.addChild(label);
  const followed: string[] = [];
  label.on('link', (event) => followed.push(event.text));
  for (const [x, y] of [
    [5, 5],
    [100, 100],
  ]) {
    touch.begin(1, x, y);
    touch.end(1, x, y);
  }
  expect(followed).toEqual(['company']);
});

test('a broken element costs only itself', () => {
  class Broken extends DisplayObject {
    constructor() {
      super();
      throw new Error('no');
    }
  }
  useSkinSources({ widgets: (tag) => (tag === 'Broken' ? Broken : undefined) });
  const reported: string[] = [];
  const before = setReporter((message) => reported.push(message));
  const card = new Card();
  card.skin = skin<Card>((tags) => {
    const Bad = (tags as unknown as Record<string, typeof tags.Group>).Broken;
    return (
      <tags.Group>
        <Bad />
        <tags.Label part="title" />
      </tags.Group>
    );
  });
  setReporter(before);
  expect(card.title).toBeInstanceOf(Label);
  expect(reported).toEqual([expect.stringContaining('<Broken>')]);
});

interface Item {
  name: string;
}

class Row extends ItemRenderer<Item> {
  declare title: Label;
  fills = 0;

  protected override dataChanged(): void {
    this.fills++;
  }
}

const RowSkin = skin<Row>(({ Group, Label }, { data }) => (
  <Group width={300} height={50}>
    <Label part="title" text={data((item) => item.name)} />
  </Group>
));

function longList(length: number): { list: List; scroller: Scroller; source: Collection<Item> } {
  const source = new Collection(Array.from({ length }, (_, i) => ({ name: `row ${i}` })));
  const list = new List();
  list.gap = 0;
  list.rowClass = Row;
  list.rowSkin = RowSkin;
  list.dataSource = source;
  const scroller = new Scroller();
  scroller.width = 300;
  scroller.height = 400;
  scroller.viewport = list;
  stage.addChild(scroller);
  time.frames(2);
  return { list, scroller, source };
}

test('a long list keeps few rows and shows the right items wherever it is scrolled', () => {
  const { list, scroller, source } = longList(1000);
  expect(scroller.contentHeight).toBe(50_000);
  expect(list.numChildren).toBeLessThan(20);
  scroller.scrollY = 25_000;
  time.frames(2);
  const row = list.rowAt(500) as unknown as Row;
  expect(row.title.text).toBe('row 500');
  expect(row.localToGlobal().y).toBe(0);
  expect(list.rowAt(0)).toBeNull();
  expect(list.numChildren).toBeLessThan(24);

  source.source = source.source.filter((_, i) => i !== 500);
  time.frames(2);
  expect((list.rowAt(500) as unknown as Row).title.text).toBe('row 501');
  source.source = source.source.slice(0, 3);
  time.frames(2);
  expect(scroller.scrollY).toBe(0);
  expect(list.visibleRows).toHaveLength(3);
});

test('scrolling takes the tap from the row below; a plain tap selects', () => {
  const { list, scroller } = longList(100);
  const tapped: number[] = [];
  list.on(List.ITEM_TAP, (e) => tapped.push(e.itemIndex));
  drag(300, 100);
  expect(scroller.scrollY).toBeGreaterThan(150);
  expect(tapped).toEqual([]);
  scroller.scrollY = 0;
  time.frames(2);
  touch.begin(1, 50, 75);
  time.frames(3);
  touch.end(1, 50, 75);
  expect(tapped).toEqual([1]);
  expect(list.selectedIndex).toBe(1);
  // Pulled past its end, the content comes back.
  drag(100, 390);
  expect(scroller.scrollY).toBe(0);
});

test('the chosen item stays chosen wherever it stands, and while it is away no other is', () => {
  const { list } = longList(0);
  const shown: (string | undefined)[] = [];
  list.choice = { by: ({ name }: Item) => name, first: true, shows: (item: Item | null) => shown.push(item?.name) };
  const fill = (names: string): void => void (list.dataSource = [...names].map((name) => ({ name })));
  fill('abc');
  list.selectedIndex = 1;
  for (const names of ['cab', 'ac', '', 'cb']) fill(names);
  expect(shown).toEqual(['a', 'b', 'b', undefined, undefined, 'b']);
  // Two alike: the one that was tapped.
  fill('bcb');
  list.selectedIndex = 2;
  fill('bab');
  expect(list.selectedIndex).toBe(2);
  // Another subject.
  list.selectedIndex = -1;
  fill('xb');
  expect(shown.at(-1)).toBe('x');
});

const ends: Record<string, (scroller: Scroller) => void> = {
  'a drag': () => drag(300, 100),
  'some turns of the wheel': (scroller) => {
    for (let turn = 0; turn < 5; turn++) {
      scroller.wheel(0, 60);
      time.frames(3);
    }
  },
  'a throw that a touch stops': () => {
    touch.begin(1, 100, 350);
    for (let y = 300; y > 0; y -= 50) {
      time.frames();
      touch.move(1, 100, y);
    }
    touch.end(1, 100, 50);
    time.frames(3);
    touch.begin(1, 100, 200);
    touch.end(1, 100, 200);
  },
};

test('a list rolls as far as the finger threw it, however late a busy page hears of that', () => {
  const thrown = (late: number): number => {
    const { scroller } = longList(1000);
    const began = time.now();
    for (let step = 0; step < 6; step++) {
      time.frames();
      if (step) touch.move(1, 100, 350 - 50 * step, began + 17 * step);
      else touch.begin(1, 100, 350, began);
    }
    time.advance(late);
    touch.end(1, 100, 100, began + 100);
    time.advance(5000);
    return Math.round(scroller.scrollY);
  };
  const far = thrown(0);
  expect([far > 500, thrown(300)]).toEqual([true, far]);
});

test('a finger that rests on a list throws nothing when the platform takes it away', () => {
  const { scroller } = longList(1000);
  touch.begin(1, 100, 350);
  time.frames();
  touch.move(1, 100, 250);
  time.advance(500);
  const { scrollY } = scroller;
  touch.cancel(1);
  time.advance(1000);
  expect(scroller.scrollY).toBe(scrollY);
});

test.each(Object.keys(ends))('a scroller tells once that it rests after %s', (how) => {
  const { scroller } = longList(1000);
  const rested = vi.fn();
  scroller.on(Scroller.CHANGE_END, rested);
  ends[how](scroller);
  time.advance(1000);
  expect(rested).toHaveBeenCalledOnce();
});

test.each([true, false])('tiles run sideways in a set number of rows (rows used again: %s)', (virtual) => {
  class Tile extends ItemRenderer {
    constructor() {
      super();
      Object.assign(this, { width: 100, height: 50 });
    }
  }
  const { list, scroller } = longList(101);
  Object.assign(list, { layout: 'tile', rowCount: 2, gap: 10, rowClass: Tile, virtual });
  time.frames(2);
  expect([scroller.contentWidth, scroller.contentHeight]).toEqual([51 * 110 - 10, 110]);
  scroller.scrollX = 20 * 110;
  time.frames(2);
  expect(list.rowAt(43)!.localToGlobal()).toMatchObject({ x: 110, y: 60 });
  expect(list.numChildren < 30).toBe(virtual);
});

test('a line of tiles is as high as its highest', () => {
  class Tile extends ItemRenderer<Item> {
    protected override dataChanged(): void {
      Object.assign(this, { width: 100, height: this.data?.name === 'row 1' ? 80 : 50 });
    }
  }
  const { list } = longList(101);
  list.rowClass = Tile;
  list.setLayout({ layout: 'tile', columns: 2 });
  time.frames(2);
  expect([2, 4].map((index) => list.rowAt(index)!.y)).toEqual([80, 130]);
});

test('a wheel that is spun twice goes on the way it went', () => {
  const wheel = new DisplayObject();
  const seen: number[] = [];
  Tween.get(wheel)
    .to({ rotation: -1440 }, 100)
    .call(() => seen.push(wheel.rotation))
    .to({ rotation: -400 }, 400);
  time.advance(200);
  seen.push(Math.sign(wheel.rotation));
  time.advance(400);
  expect([...seen, wheel.rotation]).toEqual([0, -1, -40]);
});

test('of a scroller inside another, each takes the fingers that go its way', () => {
  const { scroller: outer, list } = longList(100);
  list.removeFromParent();
  const content = new Component();
  content.width = 300;
  content.height = 2000;
  outer.viewport = content;
  const inner = new Scroller();
  inner.width = 300;
  inner.height = 300;
  const wide = new Component();
  wide.width = 900;
  wide.height = 300;
  inner.viewport = wide;
  content.addChild(inner);
  time.frames(2);
  drag(250, 100);
  expect([inner.scrollX, outer.scrollY > 100]).toEqual([0, true]);
  outer.scrollY = 0;
  time.frames();
  touch.begin(1, 250, 100);
  for (let x = 250; x >= 50; x -= 20) {
    time.frames();
    touch.move(1, x, 100);
  }
  touch.end(1, 50, 100);
  expect([inner.scrollX > 100, outer.scrollY]).toEqual([true, 0]);
});

function slidable(): HSlider {
  const slider = new HSlider();
  slider.width = 200;
  slider.height = 40;
  slider.thumb = slider.addChild(new Component());
  slider.thumb.width = slider.thumb.height = 40;
  return slider;
}

test('a slider up to a fortune lets the finger find small amounts too', () => {
  const slider = stage.addChild(slidable());
  Object.assign(slider, { grows: true, minimum: 100, maximum: 123_456_789, value: 100 });
  time.frames();
  const values = [40, 100, 180, 300].map((x) => {
    touch.begin(1, slider.thumb!.x + 20, 20);
    touch.move(1, x, 20);
    touch.end(1, x, 20);
    return slider.value;
  });
  expect(values).toEqual([580, 110_000, 123_456_789, 123_456_789]);
  slider.value = 110_000;
  expect(slider.thumb!.x).toBeCloseTo(80, 0);
});

test('a slider inside a list keeps its finger', () => {
  const { scroller } = longList(100);
  const slider = slidable();
  (scroller.viewport as List).addChild(slider);
  const values: number[] = [];
  slider.on(HSlider.CHANGE, () => values.push(slider.value));
  time.frames();
  const { x, y } = slider.localToGlobal(20, 20);
  touch.begin(1, x, y);
  touch.move(1, x + 80, y + 60);
  touch.move(1, x + 500, y + 60);
  touch.end(1, x + 500, y + 60);
  expect(values).toEqual([50, 100]);
  expect(scroller.scrollY).toBe(0);
});

test('radio buttons of one name exclude one another', () => {
  const buttons = ['a', 'b'].map((value, i) => {
    const button = new RadioButton();
    button.groupName = 'choice';
    button.value = value;
    button.width = button.height = 50;
    button.x = i * 60;
    return stage.addChild(button);
  });
  const changed = vi.fn();
  RadioGroup.named('choice').on(RadioGroup.CHANGE, changed);
  buttons[0].selected = true;
  touch.begin(1, 70, 10);
  touch.end(1, 70, 10);
  expect(buttons.map((b) => b.selected)).toEqual([false, true]);
  expect(changed).toHaveBeenCalledOnce();
});

test('a progress bar slides to its value on stage and stays within its ends', () => {
  const bar = new ProgressBar();
  bar.width = 100;
  bar.height = 10;
  bar.thumb = bar.addChild(new Component());
  bar.value = 50;
  expect(bar.thumb.width).toBe(50);
  stage.addChild(bar);
  bar.value = 500;
  expect(bar.thumb.width).toBe(50);
  time.advance(600);
  expect([bar.value, bar.thumb.width]).toEqual([100, 100]);
  bar.maximum = 0;
  expect(bar.share).toBe(0);
});

test('a disabled button gets no taps', () => {
  const button = new Button();
  button.width = button.height = 50;
  stage.addChild(button);
  const tapped = vi.fn();
  button.on('touchTap', tapped);
  button.enabled = false;
  touch.begin(1, 10, 10);
  touch.end(1, 10, 10);
  button.enabled = true;
  time.advance(300);
  touch.begin(1, 10, 10);
  touch.end(1, 10, 10);
  expect(tapped).toHaveBeenCalledOnce();
});

test('a text is typed into the field, shown by the label, and let go with the panel', () => {
  const field = new StillTextField();
  useTextField(field);
  const input = new TextInput();
  input.maxChars = 3;
  input.skin = skin<TextInput>(({ Group, Label }) => (
    <Group width={200} height={40}>
      <Label part="textDisplay" width={200} />
      <Label part="promptDisplay" />
    </Group>
  ));
  input.prompt = 'name';
  stage.addChild(input);
  const changed = vi.fn();
  input.on(TextInput.CHANGE, changed);
  expect(input.promptDisplay!.visible).toBe(true);
  touch.begin(1, 10, 10);
  touch.end(1, 10, 10);
  field.type('晨星咖啡');
  expect([input.text, input.textDisplay.text, input.textDisplay.visible]).toEqual(['晨星咖', '晨星咖', false]);
  // The key that sends ends typing, unless somebody wants to hear of it.
  field.enter();
  expect(input.focused).toBe(false);
  const sent = vi.fn();
  input.on(TextInput.ENTER, sent);
  input.focus();
  field.enter();
  expect([input.focused, sent.mock.calls.length]).toEqual([true, 1]);
  input.removeFromParent();
  expect([input.focused, field.type('x'), input.text]).toEqual([false, false, '晨星咖']);
  expect(changed).toHaveBeenCalledOnce();
});

test('of a text of many lines a field shows no more than it has room for', () => {
  const input = Object.assign(new TextInput(), { multiline: true, text: `a${'\n'.repeat(60)}b` });
  input.skin = skin<TextInput>(({ Group, Label }) => (
    <Group width={200} height={100}>
      <Label part="textDisplay" left={10} right={10} top={10} bottom={10} />
    </Group>
  ));
  stage.addChild(input);
  time.frames();
  expect(input.textDisplay.mask).toMatchObject({ width: 180, height: 80 });
});
