/*
 * Draws the pictures of a forest whose trees bear coins and gems, as SVG text, and hands them over
 * in two sets: the large clearing in one, the trees and smaller parts in the other. One `Kind` of
 * colours feeds the grown tree, the heap of fallen leaves and the sapling, so the three stay
 * alike. Within a drawing the shapes are joined as strings, and what comes later covers what came
 * before. Scattered details take their places from `dice` with a fixed seed, made anew inside the
 * drawing.
 */
import { mix, palette, shade } from '../paint/colour.ts';
import { icon } from '../paint/icon.ts';
import { dice } from '../paint/iso.ts';
import { framed } from '../paint/sceneParts.ts';
import { bush, type Leaves, tree } from '../city/plants.ts';
import { poster } from '../scenery/poster.ts';
import { sunburst } from '../paint/sunburst.ts';
import { at, circle, clipped, curve, ellipse, gradient, group, path, polygon, rect, type Svg } from '../paint/svg.ts';
import { field } from '../paint/widgets.ts';
import { numbered, picture, pictures, type Recipe } from '../recipe.ts';

/**
 * The paths of the clearing have this size written out in their own numbers, such as 690 for the
 * right edge, so a new size means redrawing them as well.
 */
const [WIDTH, HEIGHT] = [690, 900];
/**
 * Thins the fill alone; a stroke on the same shape keeps its strength.
 */
const soft = (opacity: number) => ({ 'fill-opacity': opacity });

// ── The three trees ──

interface Kind {
  /** From the shade below the crown to the light on top of it. */
  leaves: readonly [dark: string, middle: string, light: string, bright: string];
  bark: string;
  fruit: string;
}

/**
 * The place in this list is the number in the picture names, counted from 1: the violet kind with
 * gems becomes `RichForest_Tree3_png`. A new kind goes at the end, or the names of the others
 * shift.
 */
const KINDS: readonly Kind[] = [
  { leaves: ['#3a78a8', '#5b9fcb', '#8cc8e6', '#d3effb'], bark: '#8c8f9e', fruit: 'coin' },
  { leaves: ['#2c8a45', '#4aae55', '#83cf69', '#c9f09a'], bark: '#8f6242', fruit: 'coin' },
  { leaves: ['#6b3796', '#9557bd', '#bf86dd', '#ecc8fa'], bark: '#6f4a5a', fruit: 'gem-stone' },
];

/** What the crown is made of, back to front: place and reach. */
const CROWN = [
  [94, 146, 64],
  [236, 146, 64],
  [165, 92, 80],
  [62, 196, 44],
  [268, 196, 44],
  [165, 166, 74],
  [118, 206, 48],
  [212, 206, 48],
] as const;
/**
 * Centres in the tree's own picture. Each lies within a ball of `CROWN`, so that no fruit hangs in
 * the air; when a ball moves, these have to follow.
 */
const FRUITS = [
  [56, 192],
  [112, 118],
  [108, 206],
  [172, 52],
  [168, 146],
  [232, 112],
  [222, 208],
  [276, 178],
] as const;

/** A full-grown tree of 330 × 360 that bears money, drawn as the city's trees are. */
const moneyTree = ({ leaves: [dark, middle, light, bright], bark, fruit }: Kind): Recipe =>
  picture(330, 360, () => {
    const line = mix(dark, '#1d1238', 0.62);
    const outline = { stroke: mix(shade(bark, 0.6), '#1d1238', 0.5), 'stroke-width': 3.6, 'stroke-linejoin': 'round' };
    const trunk =
      ellipse(186, 350, 104, 9, '#12351c', soft(0.3)) +
      path(
        'M128 352Q152 316 146 244Q120 214 88 196L102 180Q136 194 154 210H178Q204 190 230 174L244 190Q206 214 188 246Q184 316 208 352Q168 342 128 352Z',
        bark,
        outline,
      ) +
      path(
        'M178 210Q204 190 230 174L244 190Q206 214 188 246Q184 316 208 352Q190 346 174 347Q184 290 166 210Z',
        shade(bark, 0.7),
      ) +
      path('M146 338Q160 300 153 244L160 242Q166 300 154 338Z', shade(bark, 1.3));
    // All is one crown, lit from the upper left: shade, leaves, and where the sun meets them.
    const ball = (x: number, y: number, r: number, colour: string): Svg => circle(x, y, r, colour);
    const roll = dice(17);
    const tufts = Array.from({ length: 46 }, (_, n) => {
      // The 46 tufts go round the eight balls in turn, so the first six balls get six and the last
      // two get five.
      const [x, y, r] = CROWN[n % CROWN.length];
      const [tx, ty] = [x + (roll() - 0.5) * r * 1.5, y + (roll() - 0.5) * r * 1.5];
      // Its place decides its light, along a slanting line across the crown: at (94, 100) the sum
      // is -0.43 - 0.38 = -0.81, hence bright, while at (236, 146) it is 0.43 - 0.03 = 0.40, hence
      // dull.
      return path(`M${tx.toFixed(1)} ${ty.toFixed(1)}q6 8 12 0q6 8 12 0`, 'none', {
        stroke: (tx - 165) / 165 + (ty - 150) / 130 < -0.25 ? bright : mix(middle, dark, 0.7),
        'stroke-width': 3.4,
        'stroke-linecap': 'round',
        'stroke-opacity': 0.75,
      });
    });
    // Laid in layers over the whole crown and not ball by ball, or the dark of one ball would
    // cover the light of its neighbour. Smaller circles are pushed up and to the left, which
    // leaves shade at the lower right: the ball of 80 at (165, 92) gets its middle tone at (157,
    // 81.6) with a radius of 68.8.
    const cushions = [
      ...CROWN.map(([x, y, r]) => ball(x, y, r, dark)),
      ...CROWN.map(([x, y, r]) => ball(x - r * 0.1, y - r * 0.13, r * 0.86, middle)),
      ...CROWN.filter(([, y]) => y < 170).map(([x, y, r]) => ball(x - r * 0.26, y - r * 0.32, r * 0.5, light)),
      ...tufts,
    ];
    // The joined balls are the clipping shape. The middle tone reaches about 2% past its ball at
    // the upper left, and tufts can stray further.
    const all = CROWN.map(([x, y, r]) => circle(x, y, r, '#000000')).join('');
    const money = FRUITS.map(
      ([x, y]) =>
        path(`M${x} ${y - 16}q-2 -10 3 -15`, 'none', { stroke: line, 'stroke-width': 2.4, 'stroke-linecap': 'round' }) +
        ellipse(x + 3, y + 5, 18, 17, line, soft(0.4)) +
        icon(fruit, x - 18, y - 18, 36),
    );
    // The trunk comes first so that the crown hides the ends of its branches. Circles 3.4 wider
    // than the balls then leave a rim round the outside alone, as the clipped leaves cover the
    // rest of them.
    return (
      trunk +
      CROWN.map(([x, y, r]) => circle(x, y, r + 3.4, line)).join('') +
      clipped(all, cushions.join('')) +
      money.join('')
    );
  });

const fallenLeaves = ({ leaves }: Kind, seed: number): Recipe =>
  picture(340, 80, () => {
    const roll = dice(seed);
    const all = Array.from({ length: 60 }, () => {
      // The square root spreads the leaves evenly over the area; without it they would crowd in
      // the middle. A roll of 0.25 gives 0.5, half way out, and a quarter of the area does lie
      // within that.
      const [angle, far] = [roll() * 2 * Math.PI, Math.sqrt(roll())];
      const [x, y] = [170 + Math.cos(angle) * far * 156, 42 + Math.sin(angle) * far * 30];
      // The right-hand transform acts first, so a leaf turns about its own centre and is then
      // moved. The index runs from 1 to 3, which leaves out the darkest tone.
      return group(
        ellipse(0, 0, 7, 3.4, leaves[1 + Math.floor(roll() * 3)]),
        `translate(${x.toFixed(1)} ${y.toFixed(1)}) rotate(${(roll() * 180).toFixed(0)})`,
      );
    });
    return ellipse(170, 44, 130, 24, '#1d4a24', soft(0.28)) + all.join('');
  });

/** A bed of earth with a sapling, and room below it for words. */
const sapling = ({ leaves: [dark, middle, light, bright] }: Kind): Recipe =>
  picture(210, 210, () => {
    const shine = gradient(
      [
        [0, bright],
        [0.6, light],
        [1, middle],
      ],
      'radial',
    );
    // Grows from the top of the stem at (105, 74), with its tip at (size, -0.3 × size), about 17°
    // above level. A turn of -76 thus points it almost straight up. The second path closes with a
    // straight line from tip to base, which reads as the midrib.
    const leaf = (turn: number, size: number): Svg =>
      group(
        path(curve`M0 0Q${size * 0.4} ${-size * 0.5} ${size} ${-size * 0.3}Q${size * 0.7} ${size * 0.2} 0 0z`, dark) +
          path(curve`M0 0Q${size * 0.4} ${-size * 0.5} ${size} ${-size * 0.3}z`, middle),
        `translate(105 74) rotate(${turn})`,
      );
    return [
      shine.define,
      circle(105, 107, 102, '#ffffff', soft(0.55)),
      circle(105, 105, 96, shade(dark, 0.8)),
      circle(105, 105, 89, shine.fill),
      ellipse(105, 112, 52, 13, '#6b4226'),
      ellipse(105, 109, 44, 9, '#8d5a35'),
      path('M102 110 Q100 88 104 70 H108 Q106 90 109 110 Z', '#5d8a3a'),
      leaf(-12, 42),
      leaf(-142, 36),
      leaf(-76, 34),
      icon('sparkles', 142, 34, 30),
    ].join('');
  });

// ── The clearing ──

/** A line of trees that stand on a slope; the far ones are paler. */
function wood(seed: number, y: number, size: number, count: number, haze: number): Svg {
  const roll = dice(seed);
  const kinds: Leaves[] = ['fir', 'linden', 'plane', 'birch', 'poplar'];
  const all = Array.from({ length: count }, (_, n) => {
    // Each tree keeps to the middle 70% of its own slot, so neighbours never change places. With
    // 15 trees a slot is 46 wide, and the first stands between 6.9 and 39.1.
    const x = (n + 0.5 + (roll() - 0.5) * 0.7) * (WIDTH / count);
    return at(
      x,
      y + (roll() - 0.5) * size * 0.16,
      tree(kinds[Math.floor(roll() * kinds.length)], size * (0.85 + roll() * 0.4)),
    );
  });
  return group(all.join(''), undefined, { opacity: 1 - haze });
}

const clearing = (): Recipe =>
  picture(
    WIDTH,
    HEIGHT,
    () => {
      const sky = gradient([
        [0, '#2f8f9b'],
        [0.3, '#7fd0b4'],
        [0.55, '#ffeeb0'],
      ]);
      const sun = gradient(
        [
          [0, '#fffbe0', 1],
          [0.25, '#fff2b0', 0.75],
          [1, '#fff2b0', 0],
        ],
        'radial',
      );
      const grass = gradient([
        [0, '#a9d860'],
        [0.3, '#6dbb4e'],
        [1, '#2c7a41'],
      ]);
      const earth = gradient([
        [0, '#1f5a35'],
        [1, '#123a26'],
      ]);
      // Flowers and motes draw on this one sequence, flowers first, so another number of flowers
      // also moves the motes.
      const roll = dice(12);
      // The beams share one source and fan out below: the first lands on 90 to 144, the last on
      // 630 to 684, with gaps of 36 between them.
      const beams = Array.from({ length: 7 }, (_, n) => {
        const x = 130 + n * 84;
        return polygon(
          [
            [352, 60],
            [x - 40 + n * 6, 520],
            [x + 14 + n * 6, 520],
          ],
          '#fff8cf',
          soft(0.13),
        );
      });
      const flowers = Array.from({ length: 70 }, () => {
        const [x, y] = [roll() * WIDTH, 420 + roll() * 180];
        const colour = ['#ffffff', '#ffe27a', '#ffb3c8', '#c9b6ff'][Math.floor(roll() * 4)];
        // Flowers grow towards the viewer, from a radius of 2.2 at the far edge to 4.2 at the near
        // one.
        return circle(x, y, 2.2 + (y - 420) / 90, colour);
      });
      const brook =
        path('M690 402 Q610 420 622 446 Q640 470 566 486 Q510 500 560 536 Q600 566 690 572 Z', '#7fd6e8') +
        path('M690 414 Q628 428 640 450 Q652 474 588 490 Q540 504 580 530 Q620 554 690 558 Z', '#b5ecf3', soft(0.7));
      const motes = Array.from({ length: 26 }, () =>
        circle(roll() * WIDTH, 90 + roll() * 380, 1.6 + roll() * 3, '#fffbd0', soft(0.75)),
      );
      // Runs from far to near: each wood is followed by the slope in front of it, and the dark
      // earth closes the lower part last.
      const all = [
        rect(0, 0, WIDTH, HEIGHT, sky.fill),
        circle(352, 150, 260, sun.fill),
        path('M0 330 Q120 250 250 312 Q380 236 520 306 Q620 262 690 318 V520 H0 Z', '#8ecb9c'),
        wood(3, 352, 92, 15, 0.42),
        path('M0 372 Q170 330 345 358 Q520 330 690 372 V640 H0 Z', '#86c95e'),
        wood(8, 392, 132, 11, 0.14),
        path('M0 414 Q345 366 690 414 V700 H0 Z', grass.fill),
        brook,
        ...beams,
        ellipse(352, 476, 196, 46, '#8fd05a'),
        ellipse(352, 470, 176, 36, '#b5e372'),
        ...flowers,
        at(28, 470, bush(70, '#ffd7e4')),
        at(660, 610, bush(84, '#fff0a8')),
        at(150, 520, bush(44)),
        icon('mushroom', 92, 470, 44),
        icon('rabbit', 556, 410, 54),
        icon('deer', 456, 356, 66),
        icon('butterfly', 606, 348, 30),
        ...motes,
        rect(0, 606, WIDTH, HEIGHT - 606, earth.fill, 0, soft(0.9)),
        path('M0 612 Q60 588 130 606 T270 604 T410 606 T550 602 T690 608 V640 H0 Z', '#1f5a35'),
      ];
      // A fill refers to its gradient's definition, so a new gradient has to join this list as
      // well.
      return (
        [sky, sun, grass, earth].map(({ define }) => define).join('') +
        clipped(rect(0, 0, WIDTH, HEIGHT, '#ffffff', 18), all.join(''))
      );
    },
    { alone: true },
  );

export const forestGround = pictures('FForestGround', { FForest_Ground_png: clearing() }, { scale: 1.5 });

export const forest = pictures('FForest', {
  ...numbered(KINDS.length, (n) => [
    [`RichForest_Tree${n}_png`, moneyTree(KINDS[n - 1])],
    [`RichForest_leaf${n}_png`, fallenLeaves(KINDS[n - 1], n)],
    [`RichForest_PlantBtn${n}_png`, sapling(KINDS[n - 1])],
  ]),
  FForest_Tab_png: field('#e6f3d3', 18),
  FForest_TabChosen_png: field(mix(palette.yellow, '#ffffff', 0.25), 18),
  FForest_Plate_png: field('#123a26', 16, { opacity: 0.78 }),
  FForest_Plot_png: picture(306, 150, () => {
    const sky = gradient([
      [0, '#7fd0fa'],
      [1, '#e8faff'],
    ]);
    // The hills run past the picture on the left, right and bottom, so that their ends stay out of
    // sight.
    return framed(
      306,
      150,
      sky.define +
        rect(0, 0, 306, 150, sky.fill) +
        sunburst(216, 70, 240, '#ffffff', 0.7, 16) +
        path('M-6 112Q150 84 312 108V160H-6Z', '#8fd45a') +
        path('M-6 130Q170 106 312 128V160H-6Z', '#74c048'),
    );
  }),
  FForest_Water_png: poster(
    '#2f8f5a',
    () =>
      at(470, 190, tree('linden', 150)) +
      at(600, 196, tree('cherry', 120)) +
      icon('droplet', 436, 40, 50) +
      icon('droplet', 556, 22, 40) +
      icon('rabbit', 520, 136, 54),
  ),
});
