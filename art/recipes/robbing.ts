/*
 * Builds a duel between two sides: a stage split by a bolt, the bands laid over its lower edge,
 * the letters between them and the badges for the outcome. For each stage, half is drawn twice
 * over the full width, and the second is clipped to the area right of the bolt. WIDTH, SIDE, BAND
 * and CORNER are shared by stage and bands, which must agree to line up.
 */
import { palette, shade } from '../paint/colour.ts';
import { icon } from '../paint/icon.ts';
import { circle, clipped, ellipse, gradient, path, polygon, rect, starPoints, stroke } from '../paint/svg.ts';
import type { Point, Svg } from '../paint/svg.ts';
import { field, iconPicture } from '../paint/widgets.ts';
import { picture, pictures, type Recipe } from '../recipe.ts';

const WHITE = '#ffffff';
const NIGHT = '#14263f';
const WIDTH = 658;
const BAND = 80;
const SIDE = 246;
/**
 * A band's clipping shape is as wide as the whole stage and starts this far above it, so just one
 * rounded corner falls inside the picture: the lower left with from at 0, the lower right with 246
 * - 658 = -412.
 */
const CORNER = 22;

/** One company's half: rays from behind its boss, over a row of towers. */
function half(height: number, [light, dark]: string[], middle: number): Svg {
  const { define, fill } = gradient([
    [0, light],
    [1, dark],
  ]);
  const towers = Array.from({ length: 13 }, (_, n) => {
    // Heights look irregular but are fixed by the number: 0 gives 50, 1 gives 86, 2 gives 122, and
    // none exceeds 140.
    const tall = 50 + ((n * 37) % 11) * 9;
    return rect(n * 52 - 6, height - BAND - tall, 46, tall, NIGHT, 0, { opacity: 0.18 });
  });
  const rays = polygon(starPoints(middle, height - 200, 520, 60, 14), WHITE, { opacity: 0.13 });
  return define + rect(0, 0, WIDTH, height, fill) + rays + towers.join('');
}

/** The player's blue and the other side's red, split by a bolt, over the band that names them. */
const stage = (height: number): Recipe =>
  picture(
    WIDTH,
    height,
    () => {
      // The same points serve as the edge of the right half and as the visible stroke, so the line
      // always covers the join. They start at -10 to keep the stroke's end out of sight.
      const bolt: Point[] = [
        [362, -10],
        [318, height * 0.36],
        [346, height * 0.38],
        [300, height],
      ];
      const right = polygon([...bolt, [WIDTH, height], [WIDTH, -10]], '#000000');
      // The band follows the bolt and hides its lowest 80.
      return clipped(
        rect(0, 0, WIDTH, height, '#000000', CORNER),
        half(height, ['#58b8f5', '#2172c0'], SIDE / 2) +
          clipped(right, half(height, ['#ff8f86', '#cc3a58'], WIDTH - SIDE / 2)) +
          stroke(bolt, '#fff3c4', 7) +
          rect(0, height - BAND, WIDTH, BAND, palette.edge) +
          ellipse(WIDTH / 2, height - BAND + 6, 80, 24, '#ffe9a0', { opacity: 0.45 }),
      );
    },
    { alone: true },
  );

/** Lies over the boss's figure, which stands behind it. */
const band = (colour: string, from: number): Recipe =>
  picture(SIDE, BAND, () =>
    clipped(
      rect(from, -CORNER, WIDTH, BAND + CORNER, '#000000', CORNER),
      rect(0, 0, SIDE, BAND, palette.edge) + rect(0, 0, SIDE, 5, colour),
    ),
  );

function versus(): Svg {
  const letters = 'M22 30L36 72L52 30M92 34C80 24 62 30 64 42C66 54 88 48 88 62C88 75 68 77 58 68';
  // Both passes trace the same path, so 20 under 11 leaves an even border of 4.5.
  const drawn = (colour: string, width: number) =>
    path(letters, 'none', {
      stroke: colour,
      'stroke-width': width,
      'stroke-linecap': 'round',
      'stroke-linejoin': 'round',
    });
  return polygon(starPoints(56, 52, 54, 38, 12), WHITE) + drawn('#7a4306', 20) + drawn(palette.yellow, 11);
}

const outcome = (colour: string, sign: string): Recipe =>
  picture(48, 48, () => circle(24, 24, 24, WHITE) + circle(24, 24, 21, colour) + icon(sign, 9, 9, 30));

export const robbing = pictures('FRobbed', {
  FRobbed_Stage500_png: stage(500),
  FRobbed_Stage380_png: stage(380),
  FRobbed_Stage290_png: stage(290),
  FRobbed_BandMy_png: band(palette.blue, 0),
  FRobbed_BandOther_png: band(palette.red, SIDE - WIDTH),
  FRobbed_Vs_png: picture(112, 106, versus),
  FRobbed_Wait_png: field(palette.frame, 16),
  FRobbed_Clock_png: iconPicture('hourglass-not-done', 40),
  FRobbed_Lure_png: iconPicture('magnet', 116),
  FRobbed_Uproar_png: iconPicture('loudspeaker', 84),
  FRobbed_ForSale_png: iconPicture('label', 48),
  FRobbed_Ruin_png: iconPicture('derelict-house', 84),
  FRobbed_Won_png: outcome(palette.green, 'trophy'),
  FRobbed_Lost_png: outcome(shade(palette.red, 0.5), 'broken-heart'),
});
