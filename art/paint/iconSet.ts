import { createRequire } from 'node:module';
import type { Svg } from './svg.ts';
import { clerks } from './things/clerks.ts';
import { errands } from './things/errands.ts';
import { houses } from './things/houses.ts';
import { money } from './things/money.ts';
import { office } from './things/office.ts';
import { pockets } from './things/pockets.ts';
import { pleasures } from './things/pleasures.ts';
import { prizes } from './things/prizes.ts';
import { tools } from './things/tools.ts';
import { painted, type Toy } from './things/toys.ts';

interface IconSet {
  icons: Record<string, { body: string } | undefined>;
  aliases?: Record<string, { parent: string } | undefined>;
}

const require = createRequire(import.meta.url);
let iconSet: IconSet | undefined;

/** Another version may draw its things otherwise. */
export const iconSetVersion = (require('@iconify-json/fluent-emoji/package.json') as { version: string }).version;

/** The game's own things, which it shows most. */
const toys: Record<string, Toy | undefined> = {
  ...money,
  ...prizes,
  ...office,
  ...houses,
  ...errands,
  ...tools,
  ...pockets,
  ...clerks,
};

const drawings: Record<string, Svg> = {};

/** The drawing of a thing, in a square of 32. */
export function iconDrawing(name: string): Svg {
  const toy = toys[name] ?? pleasures[name];
  if (toy) return (drawings[name] ??= painted(name, toy));
  iconSet ??= require('@iconify-json/fluent-emoji/icons.json') as IconSet;
  // Plain people have yellow skin.
  const found =
    iconSet.icons[`${name}-medium-light`] ??
    iconSet.icons[name] ??
    iconSet.icons[iconSet.aliases?.[name]?.parent ?? ''];
  if (!found) throw new Error(`the icon set has no "${name}"`);
  return found.body;
}
