/*
 * Paints one ticket-shaped picture from two colours and a list of icon names. The outline is used
 * twice: lowered and dark as the ticket's thickness, then as the mask that holds paper, rays,
 * scraps and gloss. Icons and tear-off dots are painted after the mask, so it doesn't trim them.
 */
import { picture, type Recipe } from '../recipe.ts';
import { mix, shade } from '../paint/colour.ts';
import { icon } from '../paint/icon.ts';
import { dice } from '../paint/iso.ts';
import { shine, softShadow } from '../paint/sceneParts.ts';
import { sunburst } from '../paint/sunburst.ts';
import { circle, clipped, gradient, path, rect, type Svg, times } from '../paint/svg.ts';

const [WIDTH, HEIGHT] = [658, 210];
/** Where the stub with the thing is torn off, and how deep the holes are along the edges. */
const [TEAR, HOLE] = [424, 13];

/** A ticket with toothed ends, so far down. */
function outline(down: number): string {
  // The 10 left over is room for the copy that lies 10 lower. Each side adds up to this height, 12
  // + 7 teeth of 176 / 7 + 12 = 200, so the path closes where it began.
  const high = HEIGHT - 10;
  const teeth = 7;
  const step = (high - 24) / teeth;
  const tooth = (way: 1 | -1): string => `a${step / 2} ${step / 2} 0 0 0 0 ${way * step}`.repeat(teeth);
  return (
    `M0 ${down + 12}V${down}H${TEAR - HOLE}a${HOLE} ${HOLE} 0 0 0 ${2 * HOLE} 0H${WIDTH}v12${tooth(1)}v12` +
    `H${TEAR + HOLE}a${HOLE} ${HOLE} 0 0 0 ${-2 * HOLE} 0H0v-12${tooth(-1)}Z`
  );
}

/** Makes something cheaper: room for words at the left, and at the right what they are about. */
export const coupon = (colour: string, second: string, [main, ...small]: readonly string[]): Recipe =>
  picture(WIDTH, HEIGHT, () => {
    const paper = gradient(
      [
        [0, shade(colour, 0.78)],
        [0.55, colour],
        [1, second],
      ],
      'right',
    );
    const gloss = gradient([
      [0, '#ffffff', 0.42],
      [0.12, '#ffffff', 0.1],
      [0.5, '#ffffff', 0],
    ]);
    // The seed comes from the colour: '#f0425c' gives 48 + 50 = 98. A short form such as '#abc'
    // has no fifth character, and the sum would be NaN.
    const roll = dice(colour.charCodeAt(2) + colour.charCodeAt(4));
    const [x, y] = [(TEAR + WIDTH) / 2 + 4, 98];
    const scrap = (n: number): Svg => {
      const [at, high] = [TEAR + 16 + roll() * 210, 10 + roll() * 176];
      return rect(at, high, 13, 7, ['#ffffff', '#ffe27a', '#ffb3d0', '#a8f0ff'][n % 4], 2, {
        transform: `rotate(${Math.round(roll() * 180)} ${Math.round(at)} ${Math.round(high)})`,
      });
    };
    // The first small thing stands at the left and any later one at the same place on the right,
    // so there is room for two. The main one lies over them.
    const things =
      small.map((thing, n) => icon(thing, x + (n ? 28 : -112), y + 16, 74)).join('') + icon(main, x - 76, y - 82, 152);
    return (
      paper.define +
      gloss.define +
      clipped(rect(0, HEIGHT - 30, WIDTH, 30, '#000000'), path(outline(10), shade(colour, 0.42))) +
      clipped(
        path(outline(0), '#000000'),
        rect(0, 0, WIDTH, HEIGHT, paper.fill) +
          sunburst(x, y, 300, mix(second, '#ffffff', 0.75), 0.6, 16) +
          shine(x, y, 130, '#fffbe0', 1) +
          times(18, scrap) +
          rect(0, 0, WIDTH, HEIGHT, gloss.fill),
      ) +
      times(11, (n) => circle(TEAR, 30 + n * 14, 3.4, '#ffffff', { 'fill-opacity': 0.8 })) +
      softShadow(x + 4, y + 78, 84, 0.5, shade(colour, 0.3)) +
      things
    );
  });
