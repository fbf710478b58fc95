/*
 * Draws two versions of one street scene, in which a magnet at the right pulls shoppers away. Both
 * come from the same builder and differ only in the hour, the pavement's colour and the people.
 * Each part is a piece of SVG text and the pieces are joined in painting order, so what comes
 * later covers what came before. A person's own settings are spread after the shared pose and win
 * over it.
 */
import { shade } from '../paint/colour.ts';
import { eventHosts } from '../scenery/eventHosts.ts';
import { tilted } from '../paint/icon.ts';
import { raised } from '../paint/moulded.ts';
import { person, type Person } from '../people/person.ts';
import { framed, type Hour, hours, softShadow, townAt } from '../paint/sceneParts.ts';
import { at, gradient, path, rect, type Svg, times } from '../paint/svg.ts';
import { staff } from '../people/workforce.ts';
import { picture, pictures } from '../recipe.ts';

/**
 * Many coordinates below are plain numbers made for this size and do not follow a change here: the
 * pavement, for one, runs from 212 to 342, just past the lower edge.
 */
const [WIDTH, HEIGHT] = [632, 330];

/** With his elbows on the scene's lower edge. */
const shopper = (middle: number, size: number, who: Person): Svg =>
  raised(
    at(
      middle - 180 * size,
      HEIGHT + 16 - 440 * size,
      person({ turn: 1, tilt: 9, look: 0.9, gesture: undefined, ...who }),
      size,
    ),
    6,
    '#123050',
    0.5,
  );

/** Customers whom a magnet draws away from the shop that stands at the left, in the light. */
const luring = (hour: Hour, pavement: string, shoppers: readonly Person[]) =>
  picture(
    WIDTH,
    HEIGHT,
    () => {
      const ground = gradient([
        [0, shade(pavement, 1.2)],
        [1, shade(pavement, 0.72)],
      ]);
      // One white line of the magnet's pull, running leftwards. For n = 0 it starts at 508, 34,
      // falls by 18 and is 9 wide; for n = 2 it starts at 492, 102, rises by 2 and is 7 wide.
      const pull = (n: number): Svg =>
        path(`M${508 - n * 8} ${34 + n * 34}q-46 ${6 - n * 4} -70 ${18 - n * 10}`, 'none', {
          stroke: '#ffffff',
          'stroke-width': 9 - n,
          'stroke-linecap': 'round',
          'stroke-opacity': 0.8,
        });
      return framed(
        WIDTH,
        HEIGHT,
        townAt({ ...hour, sun: [0.2, 0.62] }, WIDTH, HEIGHT, 214, 5) +
          ground.define +
          rect(0, 212, WIDTH, 130, ground.fill) +
          rect(0, 212, WIDTH, 5, '#ffffff', 0, { 'fill-opacity': 0.7 }) +
          softShadow(136, 292, 130) +
          times(3, pull) +
          shoppers.map((who, n) => shopper(266 + n * 104, 0.49, who)).join('') +
          raised(tilted('magnet', 562, 106, 170, 104), 8, '#3a0f2a'),
        14,
      );
    },
    { alone: true },
  );

/**
 * The order of the people is their order from the left, with middles at 266, 370 and 474. An
 * explicit `holds: undefined` clears whatever the spread entry may hold.
 */
export const lured = pictures(
  'FLuring',
  {
    FLuring_Won_png: luring(hours.morning, '#b9d2e6', [
      { ...staff[24], mood: 'beams', holds: 'shopping-bags' },
      { ...eventHosts.grandmother, mood: 'laughs', holds: 'wrapped-gift' },
      { ...eventHosts.pupil, mood: 'beams', holds: 'shopping-bags' },
    ]),
    FLuring_Lost_png: luring(hours.sunset, '#e0b8b0', [
      { ...staff[3], mood: 'sad', holds: undefined, gesture: 'calls' },
      { ...eventHosts.heiress, mood: 'laughs', holds: 'shopping-bags' },
      { ...eventHosts.surfer, mood: 'beams', holds: 'wrapped-gift' },
    ]),
  },
  { soft: true, scale: 1.5 },
);
