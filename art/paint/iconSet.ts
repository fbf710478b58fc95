import { closeSync, openSync, readFileSync, readSync } from 'node:fs';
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

/** An icon, or another name for one. */
interface Entry {
  body?: string;
  parent?: string;
}

const require = createRequire(import.meta.url);
const SET = require.resolve('@iconify-json/fluent-emoji/icons.json');

/** Where each entry lies in the set's file. It has a hundred megabytes, of which the game needs a few. */
let places: Map<string, { from: number; to: number }> | undefined;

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
  return (drawings[name] ??= drawingOf(name));
}

function drawingOf(name: string): Svg {
  const toy = toys[name] ?? pleasures[name];
  if (toy) return painted(name, toy);
  // Plain people have yellow skin.
  const { body } = entryOf(`${name}-medium-light`);
  const plain = entryOf(name);
  const found = body ?? plain.body ?? entryOf(plain.parent).body;
  if (!found) throw new Error(`the icon set has no "${name}"`);
  return found;
}

function entryOf(name = ''): Entry {
  const place = (places ??= findEntries()).get(name);
  if (!place) return {};
  const bytes = Buffer.alloc(place.to - place.from);
  const file = openSync(SET, 'r');
  readSync(file, bytes, 0, bytes.length, place.from);
  closeSync(file);
  return JSON.parse(bytes.toString()) as Entry;
}

/** By the file's indents: entries stand two tabs deep. */
function findEntries(): NonNullable<typeof places> {
  const [begin, end] = ['\n\t\t"', '\n\t\t}'];
  const file = readFileSync(SET);
  const found: typeof places = new Map();
  for (let at = file.indexOf(begin); at >= 0; at = file.indexOf(begin, at + 1)) {
    const name = at + begin.length;
    const from = file.indexOf('{', name);
    found.set(file.toString('utf8', name, file.indexOf('"', name)), { from, to: file.indexOf(end, from) + end.length });
  }
  return found;
}
