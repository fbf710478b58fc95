import { mix, shade } from './colour.ts';
import { person, type Person } from './person.ts';
import { beams, framed, shine } from './places.ts';
import { type PlaceName, settingOf } from './sets.ts';
import { at, gradient, polygon, rect, type Svg } from './svg.ts';
import { goldDrift } from './treasure.ts';
import { raised } from './moulded.ts';
import { picture, type Recipe } from '../recipe.ts';

// Where the last prize of an event waits in the light: somebody shows it, words stand on the upper edge, and the way there
// runs along the lower one.

const [WIDTH, HEIGHT] = [658, 360];
/** The band for words, and where the one for the way begins. */
const [BAND, WAY] = [74, 292];
/** The middle of the prize. */
const PRIZE = [465, 184] as const;

export interface PrizeHead {
  place: PlaceName;
  colour: string;
  who: Person;
  /** In front of him. */
  before: Svg;
}

export const prizeHead = ({ place, colour, who, before }: PrizeHead): Recipe =>
  picture(
    WIDTH,
    HEIGHT,
    () => {
      const band = (y: number, high: number): Svg => {
        const { define, fill } = gradient([
          [0, shade(colour, 0.62)],
          [1, shade(colour, 0.42)],
        ]);
        return define + rect(0, y, WIDTH, high, fill);
      };
      const [x, y] = PRIZE;
      return framed(
        WIDTH,
        HEIGHT,
        at(x, WAY, settingOf(place)) +
          polygon(
            [
              [x - 40, BAND],
              [x + 40, BAND],
              [x + 190, WAY],
              [x - 190, WAY],
            ],
            mix(colour, '#fff6cf', 0.8),
            { 'fill-opacity': 0.3 },
          ) +
          beams([x, y], 230, 18, '#ffffff', 0.5) +
          shine(x, y, 168, '#fff6cf', 1) +
          raised(at(24, 62, person(who), 0.6), 7, shade(colour, 0.3), 0.45) +
          before +
          raised(
            goldDrift(WIDTH + 20, WAY + 14, 26, (at) => (at < 250 ? 8 : 18)),
            4,
            shade(colour, 0.3),
          ) +
          band(0, BAND) +
          rect(0, BAND - 4, WIDTH, 5, '#ffcf4a') +
          band(WAY, HEIGHT - WAY) +
          rect(0, WAY - 1, WIDTH, 5, '#ffcf4a'),
      );
    },
    { alone: true },
  );
