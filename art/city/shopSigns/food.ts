/*
 * Draws signs of food and drink, with each exported function building one picture as an SVG string
 * and returning it. A picture is a concatenation of shapes, and later shapes cover earlier ones,
 * so the order of the terms is the depth order and reordering them changes what is hidden. Raw
 * shapes use y going down, with the ground near 0 and tall things at negative y. The profiles
 * given to lathed and band are instead [radius, height] pairs with height counted upwards, so a
 * rim at height 52 is matched by an ellipse at y -52. No state is shared between the functions.
 */
import { shade } from '../../paint/colour.ts';
import { type Wall } from '../house.ts';
import { SLOPE } from '../../paint/iso.ts';
import { at, circle, curve, ellipse, path, polygon, rect, stroke, type Point, type Svg } from '../../paint/svg.ts';
import { white, outlined, lathed, band, ball, box, openBox, disc, steam, turnedBy } from './shapes.ts';

export function groceries(): Svg {
  // The crust, highlight and three cuts are built upright around x and then turned together about
  // (x, -50), so they stay aligned at any lean.
  const loaf = (x: number, lean: number): Svg =>
    turnedBy(
      lean,
      x,
      -50,
      rect(x - 7, -96, 14, 60, '#c97a35', 7) +
        rect(x - 6, -95, 9, 58, '#eba85a', 5) +
        [-84, -72, -60]
          .map((y) =>
            stroke(
              [
                [x - 4, y + 4],
                [x + 4, y - 2],
              ],
              '#fbe0ae',
              3,
            ),
          )
          .join(''),
    );
  // The stalks fan out from one shared pivot at (14, -48). The upright stalk has lean 0, which is
  // falsy, and so takes the lighter green.
  const leek = [-12, 0, 12].map((lean) =>
    turnedBy(lean, 14, -48, rect(10, -84, 8, 40, lean ? '#4cae52' : '#7fd06a', 4)),
  );
  const inside =
    loaf(-8, -10) +
    leek.join('') +
    ball(-24, -54, 11, '#f0533f') +
    ball(1, -48, 11, '#ffb52e') +
    ball(28, -50, 9, '#f0533f');
  // Sizes are fractions of the wall, so the label follows the box dimensions. The band covers 0.34
  // to 0.74 of the height, which puts its middle, and the circle, at 0.54.
  const front: Wall = (side, length, height) =>
    rect(0, height * 0.34, length, height * 0.4, side.tint('#3aa57c')) +
    circle(length / 2, height * 0.54, height * 0.13, side.tint(white));
  return openBox(38, 46, 42, '#e2ac6c', inside, front);
}

export function croissant(): Svg {
  // The pairs run from the tips inwards and 0 comes last, so each segment overlaps the one outside
  // it and the middle lies on top.
  const pieces = [-3, 3, -2, 2, -1, 1, 0].map((n) => {
    // The segments drop and shrink away from the centre: n = 0 gives (0, -34) with radius 25,
    // while n = 3 gives (40.5, -7.9) with radius 12.4 and a turn of 51 degrees.
    const [x, y, r] = [n * 13.5, -34 + n * n * 2.9, 25 - Math.abs(n) * 4.2];
    return turnedBy(
      n * 17,
      x,
      y,
      ellipse(x, y, r * 0.62, r, '#b8662a') +
        ellipse(x - 1.5, y - 2, r * 0.5, r * 0.86, '#e89a45') +
        ellipse(x - 3, y - r * 0.34, r * 0.26, r * 0.42, '#ffd58c'),
    );
  });
  return pieces.join('');
}

export function cup(): Svg {
  // A wide dark ring under a narrower light one gives the handle an edge. It must be painted
  // before the body, which then hides the half of the ring that would show inside the cup.
  const handle =
    ellipse(34, -34, 13, 12, 'none', outlined('#d9c4ad', 7)) +
    ellipse(33, -35, 13, 12, 'none', outlined('#fff7ea', 3.5));
  return (
    ellipse(0, -1, 44, 44 * SLOPE, '#cbb298') +
    ellipse(0, -5, 44, 44 * SLOPE, '#fff7ea') +
    ellipse(0, -5, 28, 28 * SLOPE, '#e6d5c0') +
    handle +
    lathed(
      [
        [15, 6],
        [27, 10],
        [33, 30],
        [34, 52],
      ],
      '#fff3e0',
    ) +
    band([32, 20], [33.6, 38], '#c2574a') +
    ellipse(0, -52, 30, 30 * SLOPE, '#6f3f25') +
    ellipse(-3, -53, 20, 9, '#b97f4e') +
    path('M-3 -46c-14 -6 -10 -13 0 -8c10 -5 14 2 0 8z', '#fbe6c4') +
    steam(-10, -66, 26) +
    steam(9, -68, 30)
  );
}

export function noodles(): Svg {
  // Each strand is 28 wide but starts only 10 after the previous one, so they overlap. The t
  // command mirrors the control point, turning the first arch into a dip without a kink.
  const strand = [-20, -10, 0, 10, 20].map((x) =>
    path(curve`M${x - 8} -46q8 -9 16 0t12 1`, 'none', { ...outlined('#ffe08a', 4), 'stroke-linecap': 'round' }),
  );
  return (
    lathed(
      [
        [18, 0],
        [18, 7],
      ],
      '#a52f2a',
    ) +
    lathed(
      [
        [17, 6],
        [36, 10],
        [44, 30],
        [45, 46],
      ],
      '#e5483f',
      '#fff2dc',
    ) +
    ellipse(0, -46, 40, 40 * SLOPE, '#d98a35') +
    strand.join('') +
    ellipse(-18, -52, 11, 7, white) +
    ellipse(-18, -52, 5.5, 3.6, '#ffab2e') +
    ellipse(17, -53, 10, 6, '#f7a0b5') +
    ellipse(17, -53, 5, 3, white) +
    [-9, 0, 9].map((x) => circle(x, -40, 2.6, '#58b25d')).join('') +
    stroke(
      [
        [0, -52],
        [34, -98],
      ],
      '#8a5230',
      4.4,
    ) +
    stroke(
      [
        [8, -50],
        [46, -92],
      ],
      '#a9683f',
      4.4,
    ) +
    steam(-18, -64, 28)
  );
}

export function popcorn(): Svg {
  const [low, high, top] = [20, 31, 56];
  // Gives a point on the tub's edge at radius r and height z. Positive sines move the point down
  // the screen, so angles between 0 and PI trace the front half.
  const rim = (r: number, angle: number, z: number): Point => [Math.cos(angle) * r, Math.sin(angle) * r * SLOPE - z];
  const stripes = Array.from({ length: 9 }, (_, n) => {
    // The angles run from PI down to 0, so stripes go from left to right. Stripe 0 covers PI to
    // 8/9 PI, and neighbours share an edge exactly, leaving no gap.
    const [a, b] = [Math.PI * (1 - n / 9), Math.PI * (1 - (n + 1) / 9)];
    // The corners go round the outline, low a, low b, high b, high a; swapping two of them would
    // make the stripe cross itself. Stripes 0, 1, 7 and 8 are darkened to make the tub look round.
    return polygon(
      [rim(low, a, 0), rim(low, b, 0), rim(high, b, top), rim(high, a, top)],
      shade(n % 2 ? white : '#ee3f46', n < 2 ? 0.86 : n > 6 ? 0.84 : 1),
    );
  });
  const corn = [
    [-24, -60, 11],
    [24, -60, 11],
    [-10, -74, 13],
    [12, -74, 13],
    [0, -86, 11],
    [-16, -58, 11],
    [0, -60, 13],
    [15, -57, 11],
    [-28, -52, 7],
    [29, -52, 7],
  ] as const;
  // The stripes come last so that the front of the tub covers the lower kernels, which makes the
  // popcorn appear to sit inside.
  return (
    ellipse(0, -top, high, high * SLOPE, '#c9a24a') +
    corn
      .map(
        ([x, y, r]) =>
          circle(x + 1, y + 1.5, r, '#e8b94a') +
          circle(x, y, r * 0.93, '#fff0b8') +
          circle(x - r * 0.3, y - r * 0.3, r * 0.4, white),
      )
      .join('') +
    stripes.join('')
  );
}

export function iceCream(): Svg {
  // Both strokes of a pair leave the same top point and end 4 either side of n * 2. For n = 3 they
  // run from x 18 to 10 and to 2, and strokes from different pairs cross as a lattice.
  const net = [-3, -2, -1, 0, 1, 2, 3].flatMap((n) => [
    stroke(
      [
        [n * 6, -44],
        [n * 2 + 4, -10],
      ],
      '#c77f3a',
      1.4,
    ),
    stroke(
      [
        [n * 6, -44],
        [n * 2 - 4, -10],
      ],
      '#c77f3a',
      1.4,
    ),
  ]);
  return (
    lathed(
      [
        [17, 0],
        [11, 5],
        [8, 8],
      ],
      '#f07fa8',
    ) +
    lathed(
      [
        [6, 6],
        [24, 46],
      ],
      '#eba857',
    ) +
    net.join('') +
    ball(-17, -54, 18, '#ff9cc0') +
    ball(17, -54, 18, '#8fe0c2') +
    ball(0, -74, 19, '#fff1cf') +
    path('M-16 -80q16 -22 32 0q-2 9 -6 4q-4 8 -9 0q-5 9 -10 1q-5 4 -7 -5z', '#8a4f32') +
    ball(2, -96, 6.5, '#f0334a')
  );
}

export function burger(): Svg {
  const frill = Array.from({ length: 9 }, (_, n) => {
    // The half step centres each leaf in its ninth of the front arc, so n = 4 lands on PI / 2, the
    // point nearest the viewer.
    const angle = Math.PI * (1 - (n + 0.5) / 9);
    return circle(Math.cos(angle) * 41, Math.sin(angle) * 41 * SLOPE - 27, 6, n % 2 ? '#6fce54' : '#52b043');
  });
  const seeds = [
    [-18, -62],
    [-5, -69],
    [10, -67],
    [22, -57],
    [-27, -52],
    [-9, -57],
    [7, -53],
  ] as const;
  // Layers are stacked from the bottom up. The patty starts at height 12 while the bun below ends
  // at 14, and this overlap keeps a gap from showing.
  return (
    lathed(
      [
        [34, 0],
        [41, 2],
        [42, 14],
      ],
      '#e09a48',
    ) +
    lathed(
      [
        [42, 12],
        [43, 24],
      ],
      '#7a3f24',
    ) +
    ellipse(0, -26, 43, 43 * SLOPE, '#ffcb3d') +
    polygon(
      [
        [-30, -10],
        [-14, -3],
        [-21, 8],
      ],
      '#ffcb3d',
    ) +
    polygon(
      [
        [8, -3],
        [27, -9],
        [20, 7],
      ],
      '#f5b52a',
    ) +
    ellipse(0, -27, 41, 41 * SLOPE, '#52b043') +
    frill.join('') +
    band([41, 30], [41, 36], '#ee4a3c') +
    lathed(
      [
        [42, 36],
        [43, 52],
        [33, 70],
        [10, 71],
      ],
      '#eda24c',
      'none',
    ) +
    seeds.map(([x, y]) => ellipse(x, y, 3, 2, '#fff0cf')).join('')
  );
}

export function pizza(): Svg {
  const [r, y] = [45, -22];
  // Here k is a fraction of the radius, so one formula serves the rim, the cheese edge and the
  // toppings. The vertical part is squashed by SLOPE to lie flat.
  const point = (angle: number, k = 1): Point => [Math.cos(angle) * r * k, y + Math.sin(angle) * r * SLOPE * k];
  const piece = (from: number, to: number, k: number, fill: string): Svg => {
    const [a, b] = [point(from, k), point(to, k)];
    // The large-arc flag must be 1 when the sector is wider than PI, or the arc would take the
    // short way round. The main pizza spans 1.72 PI and sets it; the loose slice spans 0.28 PI and
    // does not.
    return path(
      curve`M0 ${y}L${a[0]} ${a[1]}A${r * k} ${r * k * SLOPE} 0 ${to - from > Math.PI ? 1 : 0} 1 ${b[0]} ${b[1]}z`,
      fill,
    );
  };
  // The missing wedge from 2.22 PI to 2.5 PI is the same as 0.22 PI to 0.5 PI, the range of the
  // loose slice below. Change both together.
  const [from, to] = [Math.PI * 0.5, Math.PI * 2.22];
  const part = (a: number, b: number): Svg =>
    at(0, 7, piece(a, b, 1, '#a8612c')) + piece(a, b, 1, '#e2a04e') + piece(a, b, 0.86, '#ffd44f');
  // Pairs are an angle in units of PI and a fraction of the radius. Angles must stay between 0.5
  // and 2.22 or a topping would float over the gap.
  const topping = [
    [0.7, 0.6],
    [1.05, 0.62],
    [1.4, 0.6],
    [1.75, 0.6],
    [2.08, 0.58],
    [1.22, 0.25],
  ].map(([angle, k]) => {
    const [x, ty] = point(angle * Math.PI, k);
    return ellipse(x, ty + 1, 7.5, 4.6, '#b02f24') + ellipse(x, ty, 7.5, 4.6, '#e5483f');
  });
  const leaves = [
    [0.9, 0.4],
    [1.58, 0.42],
    [1.92, 0.3],
  ].map(([angle, k]) => ellipse(...point(angle * Math.PI, k), 5, 2.6, '#3f9a56'));
  // The loose slice is drawn in its original place and then shifted by (10, -16). Its topping sits
  // at 0.36 PI, halfway between the two cuts, and moves with it.
  return (
    lathed(
      [
        [26, 0],
        [22, 12],
      ],
      '#b9c8d4',
    ) +
    ellipse(0, -12, 49, 49 * SLOPE, '#8a5a3a') +
    part(from, to) +
    topping.join('') +
    leaves.join('') +
    at(10, -16, part(Math.PI * 0.22, Math.PI * 0.5) + ellipse(...point(Math.PI * 0.36, 0.56), 7.5, 4.6, '#e5483f'))
  );
}

export function teapot(): Svg {
  const colour = '#e8523f';
  // Handle and spout come before the body so that it covers their roots. The lid starts at height
  // 53, just under the body's top at 54, to avoid a seam.
  return (
    ellipse(-33, -32, 15, 17, 'none', outlined(shade(colour, 0.8), 7)) +
    path('M24 -20Q42 -24 42 -48L52 -52Q54 -16 26 -8z', shade(colour, 0.8)) +
    lathed(
      [
        [18, 0],
        [36, 6],
        [38, 34],
        [30, 52],
        [16, 54],
      ],
      colour,
      shade(colour, 0.7),
    ) +
    band([36, 22], [37, 30], '#ffd867') +
    lathed(
      [
        [18, 53],
        [17, 60],
        [6, 64],
      ],
      shade(colour, 1.1),
    ) +
    ball(0, -69, 6.5, '#ffd867')
  );
}

export function sushi(): Svg {
  // The piece is built level and tilted by the caller, so the rice, fish and stripes need no
  // slanted coordinates.
  const piece = (fish: string, stripe: string): Svg =>
    rect(-30, -24, 60, 22, '#d9dde2', 11) +
    rect(-30, -26, 60, 21, '#fffdf8', 11) +
    path('M-35 -17Q-36 -42 -10 -42H14Q36 -42 36 -18Q30 -24 20 -24H-22Q-30 -24 -35 -17z', shade(fish, 0.82)) +
    path('M-34 -22Q-34 -43 -10 -43H14Q34 -43 35 -23Q28 -28 20 -28H-22Q-28 -28 -34 -22z', fish) +
    [-20, -5, 10, 24].map((x) => path(`M${x} -29q-2 -8 5 -13`, 'none', outlined(stripe, 3))).join('');
  // The farther, smaller piece is painted first. Its dark wrap is added inside the turned group
  // and therefore tilts with it.
  return (
    box(44, 84, 5, '#a9683f', { base: 5, roof: '#dca26a' }) +
    at(14, -14, turnedBy(-29, 0, 0, piece('#ffd34d', '#fff0b0') + rect(-5, -44, 10, 40, '#22402f', 2)), 0.86) +
    at(-8, 0, turnedBy(-29, 0, 0, piece('#ff7a45', '#ffd9c0')), 0.95)
  );
}

export function crab(): Svg {
  const red = '#f4452f';
  // Multiplying x by side, -1 or 1, mirrors the leg. Higher n starts lower and reaches less far:
  // the knee is at 42 for n = 0 and at 36 for n = 2.
  const leg = (side: number, n: number): Svg =>
    stroke(
      [
        [side * 24, -20 + n * 4],
        [side * (42 - n * 3), -22 + n * 9],
        [side * (44 - n * 4), -6 + n * 6],
      ],
      shade(red, 0.8),
      5.5,
    );
  const claw = (side: number): Svg =>
    stroke(
      [
        [side * 26, -30],
        [side * 40, -44],
        [side * 34, -56],
      ],
      shade(red, 0.86),
      8,
    ) +
    path(
      curve`M${side * 26} -58Q${side * 20} -88 ${side * 36} -92L${side * 36} -74L${side * 48} -88Q${side * 54} -62 ${side * 38} -54Q${side * 30} -52 ${side * 26} -58z`,
      side < 0 ? shade(red, 1.12) : red,
    );
  const eye = (x: number): Svg =>
    stroke(
      [
        [x, -44],
        [x, -56],
      ],
      shade(red, 0.8),
      4,
    ) +
    circle(x, -58, 6.5, white) +
    circle(x + 1, -57, 3.4, '#22161a');
  // Legs, claws and eye stalks all begin inside the body's outline, so the body has to follow them
  // to hide the joins.
  return (
    [-1, 1].flatMap((side) => [0, 1, 2].map((n) => leg(side, n))).join('') +
    claw(-1) +
    claw(1) +
    eye(-10) +
    eye(10) +
    ellipse(0, -26, 34, 23, shade(red, 0.78)) +
    ellipse(-1, -29, 32, 20, red) +
    ellipse(-9, -38, 14, 6, shade(red, 1.45)) +
    path('M-11 -22q11 9 22 0', 'none', { ...outlined('#7a1a12', 3), 'stroke-linecap': 'round' })
  );
}

export function wine(): Svg {
  const bottle =
    lathed(
      [
        [15, 0],
        [15, 30],
        [15, 50],
        [6, 60],
        [5.5, 84],
      ],
      '#2f7a4a',
      'none',
    ) +
    band([15, 14], [15, 38], '#fff2d6') +
    circle(0, -18, 6, '#a82c50') +
    lathed(
      [
        [6.4, 72],
        [6.4, 88],
      ],
      '#c2335a',
    );
  // The wine's profile stays inside the bowl's, about 20 against 22 at the widest, which leaves a
  // border of glass visible around it. The rim ellipse repeats the bowl's last point, radius 16 at
  // height 66.
  const glass =
    ellipse(0, -1, 15, 8, '#c9dbe6') +
    rect(-2, -26, 4, 26, '#dcecf5') +
    lathed(
      [
        [4, 24],
        [22, 32],
        [22, 48],
        [16, 66],
      ],
      '#e9f5fb',
      'none',
    ) +
    lathed(
      [
        [4, 26],
        [19.5, 33],
        [20, 46],
      ],
      '#b8224f',
      '#e0476f',
    ) +
    ellipse(0, -66, 16, 16 * SLOPE, 'none', outlined(white, 2)) +
    stroke(
      [
        [-13, -58],
        [-15, -46],
      ],
      white,
      3,
    );
  // Bottle and glass are each drawn around x = 0 and only placed and scaled here, so moving one
  // does not touch its own coordinates.
  return disc(-24, 21, 22, 26, '#a9683f', '#dca26a') + at(-20, 4, bottle, 1.04) + at(24, 8, glass, 1.05);
}
