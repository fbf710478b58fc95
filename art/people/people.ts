import { picture, type Recipe } from '../recipe.ts';
import { mix } from '../paint/colour.ts';
import { haze, sunk } from '../paint/form.ts';
import { person, type Person } from './person.ts';
import { at, clipped, gradient, path, rect, type Svg } from '../paint/svg.ts';

/** A person from the waist up on nothing, as dialogs and the choice of a character show them. */
export const halfFigure = (who: Person): Recipe => picture(360, 440, () => person(who));

/** The same figure in the shade, as it listens to another. */
export const darkFigure = (who: Person): Recipe => picture(360, 440, () => sunk(person(who), '#16283c', 0.48));

/** A face in a square with round corners, before a lit wall on which its shadow falls. */
export const portrait = (who: Person, size: number, sky = '#8dcbee'): Recipe =>
  picture(size, size, () => {
    const wall = gradient(
      [
        [0, mix(sky, '#ffffff', 0.55)],
        [0.45, sky],
        [1, mix(sky, deep(sky), 0.85)],
      ],
      'across',
    );
    return clipped(
      rect(0, 0, size, size, '#000000', size * 0.17),
      wall.define + rect(0, 0, size, size, wall.fill) + at(0, 0, backdrop(sky), size / SHOWN) + face(who, size),
    );
  });

/** Darker without turning grey. */
const deep = (colour: string): string =>
  '#' +
  [1, 3, 5]
    .map((start) => parseInt(colour.slice(start, start + 2), 16))
    .map((channel) =>
      Math.round((channel * channel) / 255)
        .toString(16)
        .padStart(2, '0'),
    )
    .join('');

/** Rays from the light, and the shadow behind the head. */
const backdrop = (sky: string): Svg =>
  [
    [0, 70],
    [110, 150],
    [215, 300],
  ]
    .map(([from, to]) => path(`M-20 -20 L${from} 300 H${to} Z`, '#ffffff', { 'fill-opacity': 0.14 }))
    .join('') + haze(SHOWN / 2 + 18, 165, 122, 140, deep(deep(sky)), 0.55);

/** How much of the figure a portrait shows: the head, and where the shoulders begin. */
const SHOWN = 282;
/** What towers above the head is seen as well. */
const TALL: readonly unknown[] = [
  'bun',
  'quiff',
  'topknot',
  'updo',
  'twoBuns',
  'spikes',
  'crest',
  'sideParting',
  'curls',
  'shortCurls',
  'afro',
  'ringlets',
  'mop',
  'toque',
  'peaked',
  'beret',
  'turban',
];

/** The less there is above the brow, the nearer the face comes. */
function framing({ hat, cut }: Person): readonly [shown: number, top: number] {
  if (TALL.includes(hat ?? cut)) return [SHOWN, 4];
  if (hat) return [SHOWN, 14];
  if (cut === 'plaits') return [SHOWN, 24];
  return cut === 'shaven' || cut === 'bald' ? [246, 50] : [266, 22];
}

const face = (who: Person, size: number) => {
  const [shown, top] = framing(who);
  const scale = size / shown;
  return at((shown / 2 - 180) * scale, -top * scale, person({ ...who, holds: undefined, gesture: undefined }), scale);
};

const SKIES = [
  '#8dcbee',
  '#ffd27a',
  '#a9dfb4',
  '#f7b3c0',
  '#c9b6f2',
  '#8fdcd6',
  '#ffbe94',
  '#b9cde0',
  '#d9e08a',
  '#9db4f5',
];
/** Neighbours never stand before the same one. */
export const someSky = (number: number): string => SKIES[(number * 3) % SKIES.length];
