/*
 * Draws the Christmas pictures: two snowy nights, a row of warmly dressed people and a few small
 * parts. winter paints sky, houses, snow and small trees, then calls the function it was given for
 * what stands in front, and lets the flakes fall over it all. festiveTree and gifts supply those
 * things in the same coordinates. Colours, house heights and flakes are drawn from dice, so the
 * order of the rolls is part of the picture.
 */
import { founders } from '../people/cast.ts';
import { company } from '../people/sideBySide.ts';
import type { Person } from '../people/person.ts';
import { staff } from '../people/workforce.ts';
import { shade } from '../paint/colour.ts';
import { icon } from '../paint/icon.ts';
import { dice } from '../paint/iso.ts';
import { moulded, raised } from '../paint/moulded.ts';
import { standing } from '../paint/sceneParts.ts';
import { tree } from '../city/plants.ts';
import { at, circle, clipped, curve, ellipse, gradient, path, rect, type Svg } from '../paint/svg.ts';
import { halo } from '../paint/sunburst.ts';
import { field, iconPicture } from '../paint/widgets.ts';
import { picture, pictures, type Recipe } from '../recipe.ts';

/**
 * The snow's path in winter has 690 and 900 written into it, so it must be changed along with
 * these.
 */
const [WIDTH, HEIGHT] = [690, 900];
const BAUBLES = ['#f0425c', '#ffc53d', '#3aa0e8', '#ffffff', '#f59a45'];
const soft = (opacity: number) => ({ 'fill-opacity': opacity });

/** A tall tree with a garland, baubles and a star; it stands on (x, y). */
function festiveTree(x: number, y: number, high: number): Svg {
  // Started anew for each tree, so two trees in one picture do not draw on each other's rolls.
  const roll = dice(24);
  const tiers = [0.16, 0.34, 0.52, 0.7].map((from, n) => {
    // The lowest tier comes first and the higher ones overlap it. For a tree of 400 standing at y
    // 506 it is 148 wide to each side and runs from 306 down to 442; the cap of 0.96 makes the
    // topmost start at 122, not above the tree's own height.
    const [wide, top, foot] = [high * (0.37 - n * 0.075), y - high * Math.min(0.96, from + 0.34), y - high * from];
    // Seven scallops from right to left, each dipping below the foot line. They must run this way,
    // because the tier's path goes from the tip to the right corner before it takes them up.
    const edge = Array.from(
      { length: 7 },
      (_, k) =>
        `Q${(x + wide - ((k + 0.5) * 2 * wide) / 7).toFixed(1)} ${(foot + high * 0.035).toFixed(1)} ${(x + wide - ((k + 1) * 2 * wide) / 7).toFixed(1)} ${foot.toFixed(1)}`,
    );
    const colour = ['#20633f', '#2a7a4b', '#338d57', '#43a367'][n];
    const garland = `M${x - wide * 0.84} ${foot - high * 0.035} Q${x} ${foot + high * 0.045} ${x + wide * 0.7} ${foot - high * 0.075}`;
    const balls = Array.from({ length: 6 - n }, (_, k) => {
      const along = (k + 0.5) / (6 - n);
      // The baubles sit in the middle of equal slots, six on the lowest tier and three on the
      // highest, and sag most at the centre. This only follows the garland by eye and is not
      // computed from it, so move both together.
      const [bx, by] = [
        x - wide * 0.74 + along * wide * 1.48,
        foot - high * 0.03 + Math.sin(along * Math.PI) * high * 0.024,
      ];
      const ball = BAUBLES[Math.floor(roll() * BAUBLES.length)];
      return (
        circle(bx, by, high * 0.05, ball, soft(0.22)) +
        moulded(circle(bx, by, high * 0.021, ball), high * 0.008, shade(ball, 0.35)) +
        circle(bx - high * 0.006, by - high * 0.008, high * 0.005, '#ffffff', soft(0.9))
      );
    });
    const tier = `M${x} ${top} L${x + wide} ${foot} ${edge.join(' ')} Z`;
    return (
      raised(moulded(path(tier, colour), high * 0.03, '#062c2a'), high * 0.02, '#041c24', 0.5) +
      clipped(path(tier, '#000000'), path(garland, 'none', { stroke: '#ffe08a', 'stroke-width': 6 })) +
      balls.join('')
    );
  });
  // The trunk goes in before the tiers, whose lowest foot at 0.16 of the height covers its top at
  // 0.18. The star reaches to 1.06 of the height, so leave room above.
  return (
    ellipse(x, y, high * 0.34, high * 0.05, '#2a4a72', soft(0.3)) +
    moulded(rect(x - high * 0.04, y - high * 0.18, high * 0.08, high * 0.18, '#8a5636'), high * 0.016, '#2c0c00') +
    tiers.join('') +
    halo(x, y - high * 0.98, high * 0.2, '#fff3b0', 1) +
    icon('star', x - high * 0.075, y - high * 1.06, high * 0.15)
  );
}

/** A snowy town by night; its houses stand on the horizon. */
const winter = (horizon: number, things: () => Svg): Recipe =>
  picture(
    WIDTH,
    HEIGHT,
    () => {
      // The stops follow the horizon: at 440 they fall at about 0.32 and 0.54. A horizon between
      // 150 and 852 keeps them in order and within 0 to 1.
      const sky = gradient([
        [0, '#152a5c'],
        [(horizon - 150) / HEIGHT, '#35649c'],
        [(horizon + 48) / HEIGHT, '#9cc4e0'],
      ]);
      const snow = gradient([
        [0, '#f5fbff'],
        [1, '#a9cbe6'],
      ]);
      // Houses, windows and flakes take their rolls from this one sequence in turn; one more roll
      // among the houses shifts everything after it.
      const roll = dice(25);
      const town = Array.from({ length: 11 }, (_, n) => {
        const [x, high] = [n * 66 - 14, 90 + roll() * 130];
        // Two columns of four. The last row ends 110 below the roof, which on the lowest house of
        // 90 is 20 under the horizon; the walls go down 40 below it, and the snow covers the rest.
        const windows = Array.from({ length: 8 }, (__, k) =>
          rect(
            x + 10 + (k % 2) * 22,
            horizon - high + 18 + Math.floor(k / 2) * 26,
            11,
            14,
            roll() > 0.35 ? '#ffdf8a' : '#31568a',
            2,
          ),
        );
        return (
          rect(x, horizon - high, 58, high + 40, '#23447a') +
          rect(x - 3, horizon - 6 - high, 64, 11, '#eaf5fd', 5) +
          windows.join('')
        );
      });
      const flakes = Array.from({ length: 110 }, () =>
        circle(roll() * WIDTH, roll() * 800, 1.4 + roll() * 3.6, '#ffffff', soft(0.5 + roll() * 0.5)),
      );
      // The flakes close the list so that snow also falls in front of the things, and the hill
      // follows the town to bury the feet of its houses.
      const all = [
        rect(0, 0, WIDTH, HEIGHT, sky.fill),
        ...town,
        path(
          curve`M0 ${horizon - 10}Q170 ${horizon - 50} 345 ${horizon - 22}Q520 ${horizon - 52} 690 ${horizon - 6}V900H0z`,
          snow.fill,
        ),
        ...[40, 118, 578, 652].map((x, n) => at(x, horizon + 20 + (n % 2) * 14, tree('frosted', 130 + (n % 3) * 16))),
        things(),
        ...flakes,
      ];
      return sky.define + snow.define + clipped(rect(0, 0, WIDTH, HEIGHT, '#ffffff', 18), all.join(''));
    },
    { alone: true },
  );

/**
 * Each shadow is laid just before its own gift, and a later gift covers an earlier one where they
 * touch.
 */
const gifts = (list: readonly (readonly [x: number, y: number, size: number])[]): Svg =>
  list
    .map(
      ([x, y, size]) =>
        ellipse(x + size / 2 + size * 0.05, y + size * 0.88, size * 0.52, size * 0.12, '#1c3a66', soft(0.4)) +
        icon('wrapped-gift', x, y, size),
    )
    .join('');

/** Dressed for a winter's evening in the street. */
const warm = (hatColour: string): Partial<Person> => ({
  hat: 'beanie',
  hatColour,
  holds: undefined,
  gesture: undefined,
  grasp: undefined,
});

/**
 * The poster's trees leave the middle free, from 104 + 148 = 252 to 588 - 148 = 440 at their
 * widest. People are picked by their place in staff and founders, so reordering those lists
 * changes who appears. warm is spread after the person, as its undefined values must clear what
 * the hands would hold.
 */
export const christmasGrounds = pictures(
  'FChristmasGrounds',
  {
    // The fairy's garden comes to lie in its middle.
    FChristmas_Poster_png: winter(440, () => festiveTree(104, 506, 400) + festiveTree(588, 506, 400)),
    // They stand before her garden, and the plate of letters before them.
    FChristmas_People_png: picture(WIDTH, 250, () =>
      company(270, [
        [{ ...staff[13], ...warm('#3aa0e8'), mood: 'laughs', turn: 0.9 }, 206, 0.4],
        [{ ...staff[20], ...warm('#f0425c'), mood: 'beams', turn: -0.9 }, 486, 0.4],
        [{ ...founders[5], ...warm('#2fae7c'), mood: 'beams', turn: 0.9 }, 106, 0.52],
        [{ ...founders[2], ...warm('#ffb52e'), mood: 'laughs', turn: -0.9 }, 586, 0.52],
      ]),
    ),
    FChristmas_Tree_png: winter(
      566,
      () =>
        festiveTree(345, 602, 490) +
        standing('snowman', 106, 612, 112) +
        gifts([
          [196, 542, 76],
          [452, 534, 88],
          [538, 556, 60],
        ]),
    ),
  },
  { scale: 1.5 },
);

export const christmas = pictures('FChristmas', {
  FChristmas_Plate_png: field('#b3263e', 24, { opacity: 0.94, border: '#ffd979', borderWidth: 4 }),
  FChristmas_Can_png: iconPicture('droplet', 60),
});
