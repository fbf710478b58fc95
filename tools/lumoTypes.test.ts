import { mkdirSync, mkdtempSync, readFileSync, rmSync, writeFileSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { dirname, join } from 'node:path';
import { afterEach, beforeEach, expect, test } from 'vitest';
import { registeredNames, writeLumoTypes } from './lumoTypes.ts';

let src: string;

beforeEach(() => void (src = mkdtempSync(join(tmpdir(), 'lumo-'))));
afterEach(() => rmSync(src, { recursive: true }));

function put(file: string, text: string): void {
  mkdirSync(dirname(join(src, file)), { recursive: true });
  writeFileSync(join(src, file), text);
}

test('classes, enums and constants of the game are declared; types, helpers, tests and the engine are not', () => {
  put('main.ts', 'export const Main = 1;');
  put('engine/Image.ts', 'export class Image {}');
  put('shop/shop.test.ts', 'export class Fake {}');
  put(
    'shop/ShopData.ts',
    'export class ShopData {} export interface Shop {} export type Id = number; export function help() {}',
  );
  put(
    'land/Land.tsx',
    'enum State { Free } const List = []; class Own {} export { State, List }; export type { Own };',
  );
  const out = join(src, 'out.ts');
  writeLumoTypes(src, out);
  expect(readFileSync(out, 'utf8').split('\n').slice(1)).toEqual([
    'export interface Lumo {',
    "  List: typeof import('./land/Land.tsx').List;",
    "  ShopData: typeof import('./shop/ShopData.ts').ShopData;",
    "  State: typeof import('./land/Land.tsx').State;",
    '}',
    '',
    '/** What can be shown. */',
    'export interface LumoWidgets {',
    '}',
    '',
    "/** The tags of skins, beside the engine's own. */",
    'export interface LumoTags {',
    '}',
    '',
  ]);
});

test('classes that can be shown are found through all they extend', () => {
  put('engine/display/Box.ts', 'export class DisplayObject {} export class Box extends DisplayObject {}');
  put('ui/Row.ts', 'export class Row<T = number> extends Box {}');
  put('shop/ShopRow.ts', 'export class ShopRow extends Row<string> {} export class ShopData extends Map {}');
  const out = join(src, 'out.ts');
  writeLumoTypes(src, out);
  expect(readFileSync(out, 'utf8')).toMatch(/LumoWidgets {\n  Row: .*\n  ShopRow: .*\n}/);
});

test('skins are offered what some skin names', () => {
  put('engine/display/Box.ts', 'export class DisplayObject {} export class Box extends DisplayObject {}');
  put('ui/Row.ts', 'export class Row extends Box {}');
  put('ui/Bar.ts', 'export class Bar extends Box {}');
  put('ui/skins.tsx', "import { Row } from './Row.ts';\nexport const A = skin<Row>(({ Group, Bar }) => <Bar />);");
  const out = join(src, 'out.ts');
  writeLumoTypes(src, out);
  expect(readFileSync(out, 'utf8')).toMatch(/LumoTags {\n  Bar: .*\n}/);
});

test('a class is declared whatever its first letter', () => {
  put('staff/cell.ts', 'export class skillCell {}\nexport const skillCount = 3;\nexport function skillName() {}');
  expect([...registeredNames(src).keys()]).toEqual(['skillCell']);
});

test('two files that export one name are refused, and both are named', () => {
  put('shop/Row.ts', 'export class Row {}');
  put('staff/Row.ts', 'export class Row {}');
  expect(() => registeredNames(src)).toThrow(/Row .*shop\/Row\.ts.*staff\/Row\.ts/);
});
