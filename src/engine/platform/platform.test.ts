import { afterEach, expect, test, vi } from 'vitest';
import { Rect } from '../geometry.ts';
import { fitStage, lateness } from './Screen.ts';
import { storage } from './storage.ts';
import { allowedText, StillTextField, type FieldListener } from './TextField.ts';

afterEach(() => vi.unstubAllGlobals());

test.each([
  ['the design screen', 375, 667, 2, { width: 375, left: 0, stageHeight: 1334, pixelsPerUnit: 1 }],
  ['a tall phone', 390, 844, 3, { width: 390, left: 0, stageHeight: 1623, pixelsPerUnit: 1.56 }],
  ['a tablet', 768, 1024, 2, { width: 768, left: 0, stageHeight: 1000, pixelsPerUnit: 2 }],
  ['a desktop window', 1600, 900, 1, { width: 506, left: 547, stageHeight: 1334, pixelsPerUnit: 506 / 750 }],
])('the stage fits %s', (_name, width, height, pixels, expected) => {
  expect(fitStage(width, height, pixels)).toMatchObject({ ...expected, height, stageWidth: 750 });
});

test.each([
  ['a busy page', 9650, 350],
  ['a clock that is a little ahead', 10_000.1, 0],
  ['no time', 0, 0],
  ['the time since 1970', Date.UTC(2026, 0), 0],
  ['the time since the device was started', 4000, 0],
])('how late the page hears of a finger: %s', (_, timeStamp, late) => {
  expect(lateness(timeStamp, 10_000)).toBe(late);
});

test('storage keeps texts', () => {
  const kept = new Map<string, string>();
  vi.stubGlobal('localStorage', {
    getItem: (key: string) => kept.get(key) ?? null,
    setItem: (key: string, text: string) => kept.set(key, text),
    removeItem: (key: string) => kept.delete(key),
  });
  storage.write('a', 'x');
  expect(storage.read('a')).toBe('x');
  storage.remove('a');
  expect(storage.read('a')).toBe('');
});

const refuse = () => {
  throw new Error('not for this page');
};

test.each([
  ['missing', {}],
  ['blocked', { get: refuse }],
  ['full', { value: { getItem: refuse, setItem: refuse, removeItem: refuse } }],
])('%s storage reads "" and ignores writes', (_name, property) => {
  vi.stubGlobal('localStorage', undefined);
  Object.defineProperty(globalThis, 'localStorage', { configurable: true, ...property });
  storage.write('a', 'x');
  storage.remove('a');
  expect(storage.read('a')).toBe('');
});

test.each([
  ['text', 4, '你好👍🏽世界', '你好👍🏽'],
  ['number', 0, '１２a3-', '123'],
  ['number', 2, 'x1y2z3', '12'],
  ['decimal', 0, '-１2。5e.0', '12.50'],
  ['password', 0, ' 12 ab ', ' 12 ab '],
] as const)('a %s of at most %i characters', (kind, maxLength, typed, kept) => {
  expect(allowedText(typed, { kind, maxLength })).toBe(kept);
});

test('one text is edited at a time, and each is told once that it is over', () => {
  const field = new StillTextField();
  const told: string[] = [];
  const listener = (name: string): FieldListener => ({
    changed: (text) => told.push(`${name} ${text}`),
    entered: () => told.push(`${name} enter`),
    closed: () => told.push(`${name} closed`),
  });
  const look = { box: new Rect(), size: 24, colour: 0, font: '', bold: false, align: 'left', lines: 'one' } as const;
  const options = { text: '', kind: 'number', maxLength: 0 } as const;
  const first = field.edit(look, options, listener('first'));
  field.type('1a');
  field.edit(look, options, listener('second'));
  first.close();
  field.type('2');
  field.enter();
  field.leave();
  expect(field.type('3')).toBe(false);
  expect(told).toEqual(['first 1', 'first closed', 'second 2', 'second enter', 'second closed']);
});
