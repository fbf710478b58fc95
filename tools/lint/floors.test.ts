import { RuleTester } from 'oxlint/plugins-dev';
import { resolve } from 'node:path';
import { describe, it } from 'vitest';
import floors from './floors.js';

RuleTester.describe = describe;
RuleTester.it = it;

const tester = new RuleTester({ languageOptions: { parserOptions: { lang: 'ts' } } });
const at = (filename: string, code: string) => ({ filename: resolve(filename), code, name: `${filename}: ${code}` });
const wrong = (filename: string, code: string) => ({ ...at(filename, code), errors: 1 });

tester.run('imports-point-down', floors.rules['imports-point-down'], {
  valid: [
    at('src/engine/pixi/Painter.ts', `import { Sprite } from 'pixi.js';`),
    at('src/ui/Panel.ts', `import { Group } from '../engine/kit/Group.ts'; import { Utils } from '../core/Utils.ts';`),
    at(
      'src/shop/ShopData.ts',
      `import type { StaffData } from '../staff/StaffData.ts'; import { lumo } from '../lumo.ts';`,
    ),
    at('src/shop/Row.ts', `import { StaffRow } from '../staff/StaffRow.ts'; export class Row extends StaffRow {}`),
    at('src/shop/shop.test.ts', `import { StaffData } from '../staff/StaffData.ts';`),
    at('art/windows/crowns/city.ts', `import { tower } from '../../city/house.ts'; import { join } from 'node:path';`),
  ],
  invalid: [
    wrong('src/engine/kit/Image.ts', `import { Sprite } from 'pixi.js';`),
    wrong('src/engine/kit/Image.ts', `import { lumo } from '../../lumo.ts';`),
    wrong('src/core/Utils.ts', `import { ShopData } from '../shop/ShopData.ts';`),
    wrong('src/core/Utils.ts', `export class A extends Shop {} import { Shop } from '../shop/Shop.ts';`),
    wrong('src/core/Utils.ts', `export * from '../shop/ShopData.ts';`),
    wrong('src/core/Utils.ts', `const late = import('../shop/ShopData.ts');`),
    wrong('src/shop/Row.ts', `import { Row, sort } from '../staff/Row.ts'; export class Mine extends Row {}`),
    wrong('src/shop/ShopData.ts', `import { World } from '../../practice/world.ts';`),
    wrong('art/people/cast.ts', `import { tower } from '../city/house.ts';`),
  ],
});

tester.run('lumo-is-read-late', floors.rules['lumo-is-read-late'], {
  valid: [
    at('src/shop/A.ts', `class A { row = lumo.Row; open() { return lumo.B.open(); } } const f = () => lumo.C;`),
    at('src/shop/A.ts', `type Row = typeof lumo.Row;`),
  ],
  invalid: [
    wrong('src/shop/A.ts', `const data = lumo.ShopData;`),
    wrong('src/shop/A.ts', `class A { static data = lumo.ShopData; }`),
    wrong('src/shop/A.ts', `class A extends lumo.B {}`),
  ],
});
