/*
 * Draws a night river as a ground picture, and four lanterns, each unlit and lit, with the light,
 * matches and sweet dumplings that belong to them. Both states of a lantern use the same body,
 * ribs and fittings, so one can replace the other without its outline moving. The river is
 * assembled as one list from sky to rope, and its scattered things draw on one shared source of
 * chance. Gradients are used in two halves: a fill for the shapes and a definition that must be
 * put into the same picture.
 */
import { mix, shade } from '../paint/colour.ts';
import { icon } from '../paint/icon.ts';
import { dice } from '../paint/iso.ts';
import {
  circle,
  clipped,
  ellipse,
  gradient,
  group,
  path,
  type Point,
  polygon,
  rect,
  starPoints,
  stroke,
  type Svg,
} from '../paint/svg.ts';
import { moulded, raised } from '../paint/moulded.ts';
import { field } from '../paint/widgets.ts';
import { numbered, picture, pictures, type Recipe } from '../recipe.ts';

const [WIDTH, HEIGHT] = [690, 900];
const GOLD = '#ffd35c';
const soft = (opacity: number) => ({ 'fill-opacity': opacity });

/** Paper and charm of the four. */
const KINDS = [
  { paper: '#d8508c', charm: 'lotus' },
  { paper: '#e2662c', charm: 'tropical-fish' },
  { paper: '#3f8fc4', charm: 'rabbit' },
  { paper: '#c9303f', charm: 'dragon-face' },
] as const;

/**
 * The paper is centred on 75 and reaches from 46 to 176. The fill may be a plain colour or a
 * gradient.
 */
const body = (fill: string): Svg =>
  path('M75 46 C130 46 146 84 146 112 C146 144 126 176 75 176 C24 176 4 144 4 112 C4 84 20 46 75 46 Z', fill);
/**
 * The height radius of 65 around 111 gives 46 to 176 again, so the ribs meet at the very ends of
 * the paper. A changed body needs changed ribs.
 */
const ribs = (colour: string): Svg =>
  [20, 42, 60]
    .map((reach) => ellipse(75, 111, reach, 65, 'none', { stroke: colour, 'stroke-width': 2.5, 'stroke-opacity': 0.5 }))
    .join('');
/**
 * The collars lie over 46 and 176, where paper and ribs end, and hide those ends, so the fittings
 * must be painted last. The middle tassel is 34 long, the outer two 34 - 13 / 2 = 27.5.
 */
const fittings = (gold: string): Svg =>
  rect(73, 0, 4, 34, shade(gold, 0.7)) +
  moulded(rect(44, 29, 62, 19, gold, 6) + rect(44, 171, 62, 18, gold, 6), 4, '#6b2a00') +
  [62, 75, 88].map((x) => rect(x - 2, 188, 4, 34 - Math.abs(x - 75) / 2, gold, 2)).join('');

const unlit = ({ paper, charm }: (typeof KINDS)[number]): Recipe =>
  picture(150, 230, () => {
    // Mixing in a dark violet mutes the paper but keeps some of its own hue, so the four can be
    // told apart before they are lit.
    const dull = mix(paper, '#3a3558', 0.55);
    return (
      moulded(body(dull), 16, '#0c0824') +
      ribs('#201a38') +
      group(icon(charm, 40, 78, 70), undefined, { opacity: 0.55 }) +
      fittings('#b49a62')
    );
  });

const lit = ({ paper, charm }: (typeof KINDS)[number]): Recipe =>
  picture(150, 230, () => {
    // Pale in the middle, the colour reaches the full tone of the paper only at the rim, as if a
    // flame stood inside.
    const light = gradient(
      [
        [0, '#fffbe0'],
        [0.45, mix(paper, '#ffe08a', 0.6)],
        [1, paper],
      ],
      'radial',
    );
    return (
      light.define +
      moulded(body(light.fill), 13, shade(paper, 0.45)) +
      ribs(shade(paper, 0.75)) +
      raised(icon(charm, 35, 71, 80), 4, shade(paper, 0.4)) +
      fittings(GOLD)
    );
  });

/** A firework at its widest. */
const burst = (x: number, y: number, reach: number, colour: string): Svg[] =>
  Array.from({ length: 12 }, (_, n) => {
    // Twelve rays stand 30 degrees apart. As y grows downwards, the fourth, n = 3, points straight
    // down.
    const [right, down] = [Math.cos((n * Math.PI) / 6), Math.sin((n * Math.PI) / 6)];
    // Gives a point as path text, at a share of the way out. With a reach of 34 the ray runs from
    // 10.2 to 27.2, and the spark beyond it sits at 34.
    const at = (share: number): string => `${x + right * reach * share} ${y + down * reach * share}`;
    const ray = path(`M${at(0.3)} L${at(0.8)}`, 'none', {
      stroke: colour,
      'stroke-width': 3,
      'stroke-linecap': 'round',
    });
    return ray + circle(x + right * reach, y + down * reach, 2.6, colour);
  });

/** A river by night, with a bridge, roofs, and the rope on which the lanterns hang. */
const river = (): Recipe =>
  picture(
    WIDTH,
    HEIGHT,
    () => {
      // The last stop, at 0.62, falls at 558 of 900, just above the water at 566; below it the
      // colour stays the same.
      const sky = gradient([
        [0, '#17153f'],
        [0.45, '#3c2a72'],
        [0.62, '#8a4a86'],
      ]);
      const water = gradient([
        [0, '#5a3f86'],
        [1, '#141335'],
      ]);
      const moon = gradient(
        [
          [0, '#fff9d8', 0.9],
          [0.35, '#fff0b0', 0.3],
          [1, '#fff0b0', 0],
        ],
        'radial',
      );
      // One source serves the stars, then the floating lotuses, then the glints on the water, in
      // that order. Another roll added early on shifts everything that is drawn after it.
      const roll = dice(15);
      const stars = Array.from({ length: 70 }, () =>
        circle(roll() * WIDTH, roll() * 420, 0.8 + roll() * 1.8, '#ffffff', soft(0.4 + roll() * 0.6)),
      );
      // The roof overhangs the wall by 18 on either side and rises to a point 40 above it. There
      // is a window for each full 34 of width, and every third, from the first, is dark: a house
      // of 110 has three, one dark and two lit.
      const house = (x: number, y: number, wide: number): Svg =>
        rect(x, y, wide, 120, '#241b4b') +
        path(
          `M${x - 18} ${y + 6} Q${x + wide / 2} ${y - 16} ${x + wide / 2} ${y - 40} Q${x + wide / 2} ${y - 16} ${x + wide + 18} ${y + 6} Z`,
          '#1a1238',
        ) +
        Array.from({ length: Math.floor(wide / 34) }, (_, n) =>
          rect(x + 12 + n * 34, y + 24, 16, 22, n % 3 ? '#ffcf6a' : '#5a4684', 2),
        ).join('');
      // Each wall is 120 high and so ends below 566, the lowest at 596 and the highest at 568; the
      // water, painted later, hides every foot.
      const homes = [
        [-10, 452, 110],
        [96, 476, 84],
        [188, 462, 70],
        [438, 470, 88],
        [520, 448, 104],
        [622, 474, 90],
      ].map(([x, y, w]) => house(x, y, w));
      // What lies lower on the picture is nearer and so larger: about 16 at 600, up to about 47 at
      // 880.
      const floating = Array.from({ length: 12 }, () => {
        const [x, y] = [roll() * WIDTH, 600 + roll() * 280];
        const size = 14 + (y - 580) / 9;
        return (
          ellipse(x, y + size * 0.5, size, size * 0.24, '#ffce6a', soft(0.35)) +
          icon('lotus', x - size / 2, y - size / 2, size)
        );
      });
      // Listed from back to front, so the water must follow the hills and houses, and the bridge
      // the water. The rope sags from 150 to 188 in its middle at 345. The stars on it use the
      // same parabola: at x = 60 that gives about 163.5. Moving the rope means changing that
      // formula too.
      const all = [
        rect(0, 0, WIDTH, HEIGHT, sky.fill),
        ...stars,
        circle(622, 96, 170, moon.fill),
        moulded(circle(622, 96, 46, '#fff3c0'), 7, '#a8743a'),
        ...burst(474, 134, 34, '#ffd35c'),
        ...burst(420, 118, 20, '#ff9ec4'),
        path('M0 500 Q170 400 345 470 Q520 400 690 500 V600 H0 Z', '#2a1f55'),
        ...homes,
        rect(0, 566, WIDTH, HEIGHT - 566, water.fill),
        raised(moulded(path('M204 576 Q345 480 486 576 L454 576 Q345 522 236 576 Z', '#d9506a'), 6, '#3a0c2c'), 8),
        path('M210 566 Q345 480 480 566', 'none', { stroke: '#ffcf6a', 'stroke-width': 4 }),
        ...Array.from({ length: 40 }, () =>
          rect(roll() * WIDTH, 580 + roll() * 300, 20 + roll() * 50, 2, '#ffdf9a', 1, soft(0.25)),
        ),
        ...floating,
        path('M-10 150 Q345 226 700 150', 'none', { stroke: '#e8c27a', 'stroke-width': 5 }),
        ...[60, 180, 300, 420, 540, 650].map((x) =>
          polygon(starPoints(x, 150 + 38 * (1 - ((x - 345) / 355) ** 2), 7, 3), GOLD),
        ),
      ];
      // All three definitions stand outside the clip and before the shapes that refer to them. The
      // clip rounds the corners and cuts off what runs past the sides, such as the rope from -10
      // to 700.
      return (
        [sky, water, moon].map(({ define }) => define).join('') +
        clipped(rect(0, 0, WIDTH, HEIGHT, '#ffffff', 18), all.join(''))
      );
    },
    { alone: true },
  );

const firework = (x: number, y: number, reach: number, colour: string): Svg =>
  Array.from({ length: 12 }, (_, n) => {
    const [dx, dy] = [Math.cos((n * Math.PI) / 6), Math.sin((n * Math.PI) / 6)];
    // Odd rays are shortened to 0.72, so long and short ones alternate: with a reach of 52, the
    // short ones end at about 37.
    const far = reach * (n % 2 ? 0.72 : 1);
    const at = (share: number): Point => [x + dx * far * share, y + dy * far * share];
    return stroke([at(0.35), at(0.8)], colour, 3.5) + circle(...at(1), 3.2, '#ffffff');
  }).join('');

/** Sweet dumplings under fireworks: what the evening ends with. */
function feast(): Svg {
  // Each dumpling is moulded by itself, so each keeps its own rim where they overlap. The middle
  // one is last and lies in front.
  const dumplings = [
    [168, 84],
    [236, 84],
    [186, 72],
    [218, 71],
    [202, 86],
  ]
    .map(([x, y], n) => circle(x, y, 19, '#fff6ec'))
    .map((one) => moulded(one, 5, '#a87a6a'));
  // The second curve mirrors the bend of the first, so each wisp sways left, then right, and ends
  // at 7, still inside the picture.
  const steam = [176, 202, 228].map((x) =>
    path(`M${x} 44q-9 -10 0 -19t0 -18`, 'none', {
      stroke: '#ffffff',
      'stroke-width': 5,
      'stroke-linecap': 'round',
      'stroke-opacity': 0.4,
    }),
  );
  // The dark inside of the bowl comes before the dumplings and its front after them, so they seem
  // to sit in it.
  return (
    firework(60, 66, 52, '#ffd35c') +
    firework(114, 30, 26, '#ff8fb4') +
    firework(346, 62, 52, '#8fd8ff') +
    firework(292, 30, 26, '#ffd35c') +
    steam.join('') +
    ellipse(202, 90, 68, 20, shade('#d9303e', 0.6)) +
    dumplings.join('') +
    moulded(path('M132 88Q202 124 272 88Q268 146 222 154H182Q136 146 132 88z', '#e23c4a'), 9, '#5a0018') +
    path('M136 104Q202 138 268 104L266 112Q202 146 138 112z', GOLD)
  );
}

export const lanternGround = pictures('FLanternGround', { FLanterns_Ground_png: river() }, { scale: 1.5 });

/**
 * Every kind gives two pictures, with 0 for unlit and 1 for lit at the end of the name. The order
 * of the list fixes the first number, so a new kind belongs at the end.
 */
export const lanterns = pictures('FLanterns', {
  ...numbered(KINDS.length, (n) => [
    [`Lantern_${n}_0_png`, unlit(KINDS[n - 1])],
    [`Lantern_${n}_1_png`, lit(KINDS[n - 1])],
  ]),
  FLanterns_Light_png: picture(240, 240, () => {
    // The opacity falls to nothing at the circle's edge, which touches the sides of the picture,
    // so no rim shows.
    const light = gradient(
      [
        [0, '#ffe08a', 0.85],
        [0.5, '#ffb84a', 0.35],
        [1, '#ffb84a', 0],
      ],
      'radial',
    );
    return light.define + circle(120, 120, 120, light.fill);
  }),
  FLanterns_Match_png: picture(
    16,
    70,
    () => rect(5, 4, 6, 66, '#e0b074', 2) + rect(9, 4, 2, 66, '#b98447') + ellipse(8, 6, 6, 7, '#4a2a24'),
  ),
  FLanterns_Box_png: picture(
    64,
    64,
    () =>
      [14, 24, 34, 44]
        .map((x, n) => rect(x, 12 - (n % 2) * 5, 5, 30, '#e8c48e', 2) + circle(x + 2.5, 11 - (n % 2) * 5, 5, '#d9303e'))
        .join('') +
      rect(5, 26, 54, 34, '#8f1f30', 6) +
      rect(5, 24, 54, 32, '#d9303e', 6) +
      rect(5, 46, 54, 7, '#5a3a2c') +
      polygon(starPoints(32, 36, 9, 4), GOLD),
  ),
  FLanterns_Feast_png: picture(404, 160, feast),
  FLanterns_Plate_png: field('#1b1440', 24, { opacity: 0.72, border: '#e8c27a', borderWidth: 3 }),
});
