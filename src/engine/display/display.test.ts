import { beforeEach, expect, test, vi } from 'vitest';
import { EngineEvent, TouchEvent } from '../events.ts';
import { ManualTime } from '../time/ManualTime.ts';
import { Label } from '../kit/Label.ts';
import { Scroller } from '../kit/Scroller.ts';
import { pictures, usePictures } from '../resource/pictures.ts';
import { advancesIn } from '../text/measure.ts';
import { Container } from './Container.ts';
import { DisplayObject } from './DisplayObject.ts';
import { Group } from './Group.ts';
import { Stage } from './Stage.ts';
import { countOnce, TouchInput } from './TouchInput.ts';

let stage: Stage;
let time: ManualTime;

beforeEach(() => {
  time = ManualTime.install();
  stage = new Stage();
});

function box(width: number, height: number, touch = false): DisplayObject {
  const object = new DisplayObject();
  object.width = width;
  object.height = height;
  if (touch) object.touchEnabled = true;
  return object;
}

test('listeners are known by type, function, receiver and capture', () => {
  const object = new DisplayObject();
  const listener = vi.fn();
  const receiver = {};
  object.on('x', listener, receiver);
  object.on('x', listener, receiver);
  object.on('x', listener, {});
  object.dispatch(new EngineEvent('x'));
  expect(listener).toHaveBeenCalledTimes(2);
  object.off('x', listener, receiver);
  object.dispatch(new EngineEvent('x'));
  expect(listener).toHaveBeenCalledTimes(3);
});

test('leaving the stage is told once to each, whatever a clean-up takes away meanwhile', () => {
  const told: string[] = [];
  const outer = new Container();
  const inner = new Container();
  const leaf = new DisplayObject();
  outer.addChild(inner);
  inner.addChild(leaf);
  stage.addChild(outer);
  outer.on(DisplayObject.REMOVED_FROM_STAGE, () => {
    told.push('outer');
    inner.removeChildren();
    outer.removeChildren();
  });
  inner.on(DisplayObject.REMOVED_FROM_STAGE, () => told.push('inner'));
  leaf.on(DisplayObject.REMOVED_FROM_STAGE, () => told.push('leaf'));
  outer.removeFromParent();
  expect(told.sort()).toEqual(['inner', 'leaf', 'outer']);
});

test('a new order inside one parent is no leave, a new parent is', () => {
  const left = vi.fn();
  const [a, b, object] = [new Container(), new Container(), new DisplayObject()];
  stage.addChild(a);
  stage.addChild(b);
  a.addChild(object);
  a.addChild(new DisplayObject());
  object.on(DisplayObject.REMOVED_FROM_STAGE, left);
  a.addChildAt(object, 99);
  expect(a.getChildIndex(object)).toBe(1);
  expect(left).not.toHaveBeenCalled();
  b.addChild(object);
  expect(left).toHaveBeenCalledOnce();
  expect(object.stage).toBe(stage);
});

test('boxes exclude scale, and x and y place the anchor', () => {
  const object = box(100, 50);
  object.anchorX = 50;
  object.anchorY = 25;
  object.x = 200;
  object.y = 100;
  object.scaleX = object.scaleY = 2;
  stage.addChild(object);
  expect(object.width).toBe(100);
  expect(object.globalBounds).toMatchObject({ x: 100, y: 50, width: 200, height: 100 });
  object.rotation = 90;
  expect(object.localToGlobal(50, 25)).toEqual({ x: 200, y: 100 });
});

test('sizes and places are answered before any layout pass', () => {
  const group = new Group();
  const child = box(100, 40);
  child.horizontalCenter = 0;
  child.bottom = 10;
  group.addChild(child);
  expect([group.width, group.height]).toEqual([100, 50]);
  group.width = 300;
  group.height = 200;
  expect([child.x, child.y]).toEqual([100, 150]);
  child.left = 20;
  child.right = 30;
  child.horizontalCenter = null;
  child.width = NaN;
  expect([child.x, child.width]).toEqual([20, 250]);
  child.bottom = null;
  child.y = 7;
  expect(child.y).toBe(7);
});

test('a size that was read before follows all that it hangs on', () => {
  const layer = new Container();
  const child = layer.addChild(box(100, 40));
  const widths = [layer.width];
  const after = (change: () => void): void => {
    change();
    widths.push(layer.width);
  };
  after(() => (child.scaleX = 2));
  after(() => (child.rotation = 90));
  after(() => layer.addChild(box(10, 10)).placeBox(50, 0));
  after(() => layer.removeChild(child));
  expect(widths.map(Math.round)).toEqual([100, 200, 40, 100, 10]);

  const row = new Group();
  row.setLayout({ layout: 'row', gap: 0, snug: true });
  row.width = 300;
  const [growing, hidden, outside] = [new Group(), box(50, 10), box(100, 10)].map((one) => row.addChild(one));
  growing.grow = 1;
  expect(growing.width).toBe(150);
  hidden.visible = false;
  expect(growing.width).toBe(200);
  outside.inLayout = false;
  expect(growing.width).toBe(300);

  const scroller = new Scroller();
  scroller.width = 80;
  scroller.viewport = layer;
  expect(layer.width).toBe(10);
  scroller.horizontalPolicy = 'off';
  expect(layer.width).toBe(80);
});

test.each([
  { layout: 'row' as const, expected: [0, 0, 110, 0, 220, 0], size: [320, 50] },
  { layout: 'column' as const, expected: [0, 0, 0, 60, 0, 120], size: [100, 170] },
  { layout: 'tile' as const, expected: [0, 0, 110, 0, 0, 60], size: [210, 110] },
])('$layout layout', ({ layout, expected, size }) => {
  const group = new Group();
  group.setLayout({ layout, gap: 10, columns: 2 });
  const children = [box(100, 50), box(100, 50), box(100, 50)];
  for (const child of children) group.addChild(child);
  expect(children.flatMap((c) => [c.x, c.y])).toEqual(expected);
  expect([group.width, group.height]).toEqual(size);
});

test('a wrapped text in a column makes the column higher', () => {
  const column = new Group();
  column.setLayout({ layout: 'column', gap: 0, horizontalAlign: 'justify' });
  const label = new Label('一二三四五六七八九十');
  label.size = 20;
  label.lineSpacing = 0;
  column.addChild(label);
  expect(column.width).toBe(200);
  column.width = 100;
  expect(column.height).toBe(48);
});

test('words keep their places while they have an edge because pictures are still being drawn', () => {
  const before = pictures();
  usePictures({ ...before, lack: () => true });
  const label = Object.assign(new Label('a b c'), { textColor: 0xffffff });
  const shown = vi.spyOn(label.node, 'show');
  label.validateBox();
  const [{ text, style, width }] = shown.mock.lastCall![0]!.lines[0].pieces;
  usePictures(before);
  expect(style.stroke).toBeGreaterThan(0);
  expect([...text].reduce((sum, letter) => sum + advancesIn(style)(letter), 0)).toBe(width);
});

test('a touch goes to the uppermost object that wants it and bubbles from there', () => {
  const touch = new TouchInput(stage);
  const panel = new Group();
  panel.width = panel.height = 300;
  const button = box(100, 100, true);
  const picture = box(50, 50);
  panel.addChild(button);
  panel.addChild(picture);
  stage.addChild(panel);
  const taps: string[] = [];
  button.on(TouchEvent.TAP, () => taps.push('button'));
  panel.on(TouchEvent.TAP, (e) => taps.push(`panel ${e.localX}`));
  touch.begin(7, 20, 20);
  touch.end(7, 25, 20);
  expect(taps).toEqual(['button', 'panel 25']);

  // Released elsewhere: no tap, but the pressed object hears of it.
  const outside = vi.fn();
  button.on(TouchEvent.RELEASE_OUTSIDE, outside);
  touch.begin(7, 20, 20);
  touch.end(7, 500, 900);
  expect(outside).toHaveBeenCalledOnce();
  expect(taps).toHaveLength(2);

  // A picture takes touches as soon as somebody listens for them.
  time.advance(300);
  picture.on(TouchEvent.TAP, (e) => {
    taps.push('picture');
    e.stopPropagation();
  });
  touch.begin(7, 20, 20);
  touch.end(7, 20, 20);
  expect(taps.slice(2)).toEqual(['picture']);
});

test('a button that shrinks under the finger does not lose the tap on its edge', () => {
  const touch = new TouchInput(stage);
  const button = box(100, 100, true);
  stage.addChild(button);
  const tapped = vi.fn();
  button.on(TouchEvent.BEGIN, () => Object.assign(button, { restScale: 1, scaleX: 0.9, scaleY: 0.9 }));
  button.on(TouchEvent.TAP, tapped);
  touch.begin(1, 2, 50);
  touch.end(1, 2, 50);
  expect(tapped).toHaveBeenCalledOnce();
});

test('the second half of a double tap does not set off once more what counts once', () => {
  const touch = new TouchInput(stage);
  const button = stage.addChild(new Group());
  button.width = button.height = 100;
  // Its price takes touches too.
  const price = button.addChild(box(60, 100, true));
  price.x = 40;
  let taps = 0;
  const tapAfter = (ms: number, x = 20): number => {
    time.advance(ms);
    touch.begin(1, x, 20);
    touch.end(1, x, 20);
    return taps;
  };
  button.on(TouchEvent.TAP, () => taps++);
  expect([tapAfter(0), tapAfter(100)]).toEqual([1, 2]);
  button.on(TouchEvent.TAP, countOnce);
  expect([tapAfter(100), tapAfter(200, 60), tapAfter(50, 80), tapAfter(400, 80)]).toEqual([3, 3, 4, 5]);
});

test('the second half of a double tap does not reach what the first has opened or laid bare', () => {
  const touch = new TouchInput(stage);
  const taps: string[] = [];
  const named = (name: string, onTap = () => {}): DisplayObject => {
    const one = box(100, 100, true);
    one.on(TouchEvent.TAP, () => (taps.push(name), onTap()));
    return stage.addChild(one);
  };
  const tap = (): void => {
    touch.begin(1, 20, 20);
    touch.end(1, 20, 20);
  };
  named('donate');
  const dialog = named('close', () => stage.removeChild(dialog));
  tap();
  time.advance(200);
  tap();
  expect(taps).toEqual(['close']);
  time.advance(200);
  tap();
  expect(taps).toEqual(['close', 'donate']);
});

test.each([
  ['while the page still opened it, does not reach it', 450, 1],
  ['once it was there, does', 550, 2],
])('a tap on a window %s', (_, at, count) => {
  const touch = new TouchInput(stage);
  const button = stage.addChild(box(100, 100, true));
  const tapped = vi.fn();
  button.on(TouchEvent.TAP, () => {
    tapped();
    const opened = stage.addChild(box(100, 100, true));
    opened.on(TouchEvent.TAP, tapped);
    time.advance(500);
  });
  touch.begin(1, 20, 20, 0);
  touch.end(1, 20, 20, 0);
  time.advance(100);
  touch.begin(1, 20, 20, at);
  touch.end(1, 20, 20, at);
  expect(tapped).toHaveBeenCalledTimes(count);
});

test('what comes into sight long after a tap gets no second tap at once', () => {
  const touch = new TouchInput(stage);
  const tapped = vi.fn();
  const tapAfter = (ms: number): number => {
    time.advance(ms);
    touch.begin(1, 20, 20);
    touch.end(1, 20, 20);
    return tapped.mock.calls.length;
  };
  stage.addChild(box(100, 100, true));
  tapAfter(0);
  time.advance(500);
  stage.addChild(box(100, 100, true)).on(TouchEvent.TAP, tapped);
  stage.renewedAt = time.now();
  expect([tapAfter(250), tapAfter(100)]).toEqual([0, 1]);
});

test('fingers have small numbers that are used again', () => {
  const touch = new TouchInput(stage);
  const ids: number[] = [];
  stage.on(TouchEvent.BEGIN, (e) => ids.push(e.touchId));
  touch.begin(101, 1, 1);
  touch.begin(102, 2, 2);
  touch.end(101, 1, 1);
  touch.begin(103, 3, 3);
  expect(ids).toEqual([0, 1, 0]);
});
