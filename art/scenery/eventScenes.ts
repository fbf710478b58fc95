import { picture, type Recipe } from '../recipe.ts';
import { mix, shade } from '../paint/colour.ts';
import { icon } from '../paint/icon.ts';
import { raised } from '../paint/moulded.ts';
import { person, type Person } from '../people/person.ts';
import { beams, faced, framed, shine } from '../paint/sceneParts.ts';
import { type PlaceName, settingOf } from './backdrops.ts';
import { at, gradient, polygon, rect, type Svg } from '../paint/svg.ts';
import { goldDrift } from './treasure.ts';

// The heads of events: somebody is busy in a place of the event's own, beside a thing in the light. Words stand on a calm band
// along the upper edge.

const WIDTH = 658;
const GOLD = '#ffcf4a';

interface EventScene {
  place: PlaceName;
  colour: string;
  who: Person;
  /** In front of him. */
  before?: Svg;
  /** He stands at the right, and the light at the left. */
  atRight?: boolean;
}

const band = (y: number, high: number, colour: string): Svg => {
  const { define, fill } = gradient([
    [0, shade(colour, 0.62)],
    [1, shade(colour, 0.42)],
  ]);
  return define + rect(0, y, WIDTH, high, fill);
};

/** The middle of the light. */
const lightOf = ({ atRight }: EventScene): number => (atRight ? WIDTH - 465 : 465);

/** A place from the lower edge of the words' band down to the ground, with a light at one side. */
function lit(top: number, ground: number, scene: EventScene): Svg {
  const { place, colour, who, before = '', atRight } = scene;
  const [x, y] = [lightOf(scene), (top + ground) / 2];
  return (
    at(x, ground, settingOf(place)) +
    polygon(
      [
        [x - 40, top],
        [x + 40, top],
        [x + 190, ground],
        [x - 190, ground],
      ],
      mix(colour, '#fff6cf', 0.8),
      { 'fill-opacity': 0.3 },
    ) +
    beams([x, y], 230, 18, '#ffffff', 0.5) +
    shine(x, y, 168, '#fff6cf', 1) +
    raised(at(atRight ? WIDTH - 240 : 24, ground - 230, person(who), 0.6), 7, shade(colour, 0.3), 0.45) +
    before
  );
}

/** With room for the last prize, and below it for the way there. */
export function prizeHead(scene: EventScene): Recipe {
  const [height, top, way] = [360, 74, 292];
  const { colour } = scene;
  const draw = (): Svg =>
    framed(
      WIDTH,
      height,
      lit(top, way, scene) +
        raised(
          goldDrift(WIDTH + 20, way + 14, 26, (x) => (x < 250 ? 8 : 18)),
          4,
          shade(colour, 0.3),
        ) +
        band(0, top, colour) +
        rect(0, top - 4, WIDTH, 5, GOLD) +
        band(way, height - way, colour) +
        rect(0, way - 1, WIDTH, 5, GOLD),
    );
  return picture(WIDTH, height, draw, { alone: true });
}

/** With a large thing that says what the event is about, and smaller ones at its feet. */
export function eventScene(scene: EventScene & { things: readonly [main: string, ...small: string[]] }): Recipe {
  const [top, height] = [74, 310];
  const [ground, { colour, things }] = [height - 18, scene];
  const [main, ...small] = things;
  const x = lightOf(scene);
  /** Beside the large one: outside, then towards him. */
  const sides = scene.atRight ? [x - 170, x + 96] : [x + 78, x - 196];
  const draw = (): Svg =>
    framed(
      WIDTH,
      height,
      lit(top, ground, scene) +
        faced(shade(colour, 0.8), 'down', (fill) => rect(-4, ground - 4, WIDTH + 8, 30, fill)) +
        rect(0, ground - 6, WIDTH, 5, GOLD) +
        raised(
          icon(main, x - 95, ground - 194, 190) +
            small.map((thing, n) => icon(thing, sides[n], ground - 88, 92)).join(''),
          7,
          shade(colour, 0.3),
          0.45,
        ) +
        band(0, top, colour) +
        rect(0, top - 4, WIDTH, 5, GOLD),
    );
  return picture(WIDTH, height, draw, { alone: true });
}

/** What lies under the words above a page, in a golden rim; it stretches. */
export const wordBand = (colour: string): Recipe =>
  picture(
    658,
    86,
    () => {
      const { define, fill } = gradient([
        [0, shade(colour, 0.86)],
        [1, shade(colour, 0.52)],
      ]);
      return (
        define +
        rect(0, 0, 658, 86, shade(colour, 0.3), 20) +
        rect(0, 0, 658, 81, GOLD, 20) +
        rect(4, 4, 650, 73, fill, 17)
      );
    },
    { grid: [40, 24, 578, 34] },
  );
