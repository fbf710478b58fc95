import { createRequire } from 'node:module';
import { mix } from './colour.ts';
import { at, group, path, rect, tag, type Svg } from './svg.ts';
import { animals } from './things/animals.ts';
import { clerks } from './things/clerks.ts';
import { errands } from './things/errands.ts';
import { festival } from './things/festival.ts';
import { houses } from './things/houses.ts';
import { leisure } from './things/leisure.ts';
import { money } from './things/money.ts';
import { office } from './things/office.ts';
import { prizes } from './things/prizes.ts';
import { painted, type Toy } from './things/toys.ts';
import { travel } from './things/travel.ts';

interface IconSet {
  icons: Record<string, { body: string } | undefined>;
  aliases?: Record<string, { parent: string } | undefined>;
}

const require = createRequire(import.meta.url);
let iconSet: IconSet | undefined;

/** Another version may draw its things otherwise. */
export const iconSetVersion = (require('@iconify-json/fluent-emoji/package.json') as { version: string }).version;

/** Somebody seen from afar, in the square of 32: light falls on hair, face and shoulders from the top left. */
function bust(name: string, x: number, y: number, size: number, [hair, coat]: readonly [string, string]): Svg {
  const light = (part: string, colour: string): { define: Svg; fill: string } => {
    const id = `${name}-${part}`;
    const stops = [
      [0, mix(colour, '#ffffff', 0.45)],
      [0.5, colour],
      [1, mix(colour, '#24304a', 0.28)],
    ].map(([offset, shade]) => tag('stop', { offset, 'stop-color': shade }));
    const define = tag('radialGradient', { id, cx: 0.32, cy: 0.2, r: 0.95 }, stops.join(''));
    return { define, fill: `url(#${id})` };
  };
  const [skin, head, shoulders] = [light('skin', '#ffc79a'), light('hair', hair), light('coat', coat)];
  return at(
    x,
    y,
    tag('defs', {}, skin.define + head.define + shoulders.define) +
      path('M2 31C2 22 8 18.4 16 18.4S30 22 30 31Q30 32 29 32H3Q2 32 2 31Z', shoulders.fill) +
      path('M11.4 15H20.6V19.4Q16 24.4 11.4 19.4Z', '#f0a676') +
      path('M16 0.6C9 0.6 6.6 5.6 7.4 11.4L24.6 11.4C25.4 5.6 23 0.6 16 0.6Z', head.fill) +
      path('M8.4 9.4Q13 9.4 16.4 5.8Q19 9 23.6 9.4C24 15 20.8 18.6 16 18.6S8 15 8.4 9.4Z', skin.fill),
    size / 32,
  );
}

/** Things that the icon set lacks, in its style and its square of 32. */
const ours: Record<string, Svg | undefined> = {
  // The set has these in black only.
  'bust-in-silhouette': bust('bust', 1, 0.5, 30, ['#7a4a2c', '#3f8ff0']),
  'busts-in-silhouette':
    bust('behind', 12.6, 2, 19.4, ['#d9772e', '#2fb98a']) + bust('before', 0.4, 6.4, 24, ['#5b3a2a', '#3f8ff0']),
  'people-hugging':
    bust('friend', 13, 7.4, 19, ['#d9772e', '#2fb98a']) +
    bust('fellow', 0, 7.4, 21, ['#5b3a2a', '#8f6ee8']) +
    path('M17 9.6C13.4 7 11.6 5 11.6 3.2A2.8 2.8 0 0 1 17 2A2.8 2.8 0 0 1 22.4 3.2C22.4 5 20.6 7 17 9.6Z', '#f0425c'),
  'speaking-head':
    path(
      'M17 2.6H28.4a3 3 0 0 1 3 3V13a3 3 0 0 1 -3 3H23.6L19.4 20V16H17a3 3 0 0 1 -3 -3V5.6a3 3 0 0 1 3 -3Z',
      '#e0741f',
    ) +
    path(
      'M17 1.6H28.4a3 3 0 0 1 3 3V12a3 3 0 0 1 -3 3H23.6L19.4 19V15H17a3 3 0 0 1 -3 -3V4.6a3 3 0 0 1 3 -3Z',
      '#ffc23d',
    ) +
    [18.4, 22.7, 27].map((x) => tag('circle', { cx: x, cy: 8.3, r: 1.5, fill: '#ffffff' })).join('') +
    bust('speaker', 0.2, 8.6, 23, ['#4a3a5e', '#e8597a']),
  gavel: group(
    rect(14.3, 11.3, 3.4, 20.7, '#c98a4b', 1.7) +
      rect(6.7, 3.3, 18.6, 10, '#a5642f', 2) +
      rect(4.7, 2.3, 4, 12, '#7c4b23', 1.7) +
      rect(23.3, 2.3, 4, 12, '#7c4b23', 1.7) +
      rect(14, 3.3, 4, 10, '#f3c95b'),
    'translate(2 2) scale(0.9) rotate(-42 16 16)',
  ),
  'blue-lock':
    path('M7 15 V11 a9 9 0 0 1 18 0 V15 H20.5 V11 a4.5 4.5 0 0 0 -9 0 V15 Z', '#1b4f97') +
    rect(3.5, 13.5, 25, 17, '#2484f2', 4) +
    path('M16 18 a3 3 0 0 1 1.6 5.5 V27 H14.4 V23.5 A3 3 0 0 1 16 18 Z', '#ffffff'),
};

/** What people celebrate, play, keep and travel with. */
const pleasures: Record<string, Toy | undefined> = { ...festival, ...animals, ...leisure, ...travel };

/** The game's own things, which it shows most. */
const toys: Record<string, Toy | undefined> = { ...money, ...prizes, ...office, ...houses, ...errands, ...clerks };

/** The drawing of a thing, in a square of 32. */
export function iconDrawing(name: string): Svg {
  const toy = toys[name] ?? pleasures[name];
  if (toy) ours[name] ??= painted(name, toy);
  if (ours[name]) return ours[name];
  iconSet ??= require('@iconify-json/fluent-emoji/icons.json') as IconSet;
  const found = iconSet.icons[name] ?? iconSet.icons[iconSet.aliases?.[name]?.parent ?? ''];
  if (!found) throw new Error(`the icon set has no "${name}"`);
  return found.body;
}
