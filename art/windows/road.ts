import { picture, type Recipe } from '../recipe.ts';
import { shade } from '../paint/colour.ts';
import { sunburst } from '../paint/sunburst.ts';
import { clipped, gradient, rect, type Svg, tag } from '../paint/svg.ts';

// Where an event's tasks lie on a road: each row is one bend of it, with a stop for the prizes.

/** How high a row is. */
export const BEND = 232;

/** A line along the bend: from the stop before, at the other side, down to its own, which stands at the left. */
export const winding = (colour: string, width: number, more = {}): Svg =>
  tag('path', {
    d: `M500 -4V6C500 96 158 60 158 ${BEND - 20}V${BEND + 4}`,
    fill: 'none',
    stroke: colour,
    'stroke-width': width,
    ...more,
  });

/** In the light of a stage, or waiting in the colour of its event. */
export const [WAITING, LIT] = [
  ['#ffffff', '#d2d2d2'],
  ['#fff3a8', '#ffb52e'],
] as const;

export const lightOn = ([light, foot]: readonly [string, string]) =>
  gradient(
    [
      [0, light],
      [1, foot],
    ],
    'radial',
  );

const [WIDTH, HEIGHT] = [340, 172];

/** The outline of a stand, as wide and high as it is asked for, in one colour. */
export type Outline = (x: number, y: number, width: number, height: number, colour: string) => Svg;

const oval: Outline = (x, y, width, height, colour) => rect(x, y, width, height, colour, 46 - x);

/** What a stop's prizes stand on. */
export const stand = (light: readonly [string, string], outline = oval): Recipe =>
  picture(WIDTH, HEIGHT, () => {
    const { define, fill } = lightOn(light);
    return (
      define +
      outline(0, 8, WIDTH, HEIGHT - 8, shade(light[1], 0.6)) +
      outline(0, 0, WIDTH, HEIGHT - 13, '#ffffff') +
      clipped(
        outline(6, 6, WIDTH - 12, HEIGHT - 25, '#000000'),
        rect(0, 0, WIDTH, HEIGHT, fill) + sunburst(WIDTH / 2, HEIGHT / 2, 250, '#ffffff', 0.55, 18),
      )
    );
  });
