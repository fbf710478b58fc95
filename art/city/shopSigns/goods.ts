/*
 * Draws signs for shops that sell goods or services, each exported function returning one picture
 * as an SVG string. Three coordinate systems meet here: flat drawings with y going down, solids
 * placed by column, row and base height, and wall callbacks that draw within a given length and
 * height. The project function turns a column, row and height into a flat point, which lets loose
 * shapes sit on the solids. Shapes are joined from back to front, since later ones cover earlier
 * ones. Larger columns and smaller rows lie nearer the viewer, which decides the order in the
 * solid pictures.
 */
import { car } from '../car.ts';
import { shade } from '../../paint/colour.ts';
import { type Wall } from '../house.ts';
import { onRightWall, project } from '../../paint/iso.ts';
import {
  at,
  circle,
  curve,
  ellipse,
  path,
  polygon,
  rect,
  starPoints,
  stroke,
  type Point,
  type Svg,
} from '../../paint/svg.ts';
import { white, outlined, lathed, ball, cutOut, box, openBox, disc, turnedBy } from './shapes.ts';

function blossom(x: number, y: number, r: number, colour: string, foot: Point): Svg {
  // Nine petals at 40 degrees complete the circle. Odd petals keep the plain colour and even ones
  // are darker, so petals 8 and 0, which meet, are both dark.
  const petals = Array.from({ length: 9 }, (_, n) =>
    turnedBy(n * 40, x, y, ellipse(x, y - r * 0.64, r * 0.31, r * 0.42, n % 2 ? colour : shade(colour, 0.87))),
  );
  const leaf = (side: number): Svg => {
    // The leaves grow 8 below the middle of the stem. For a head at (-26, -50) and a foot at (-10,
    // 0) that is (-18, -17).
    const [lx, ly] = [(x + foot[0]) / 2, (y + foot[1]) / 2 + 8];
    return path(curve`M${lx} ${ly}q${side * 6} -14 ${side * 20} -12q${-side * 2} 13 ${-side * 20} 12z`, '#5cbf5a');
  };
  // The stem goes first so the petals cover its upper end. The heart is normally yellow, but a
  // blossom of exactly that yellow gets a brown one, or it would not stand out.
  return (
    stroke([foot, [x, y]], '#3f9a4a', 5) +
    leaf(1) +
    leaf(-1) +
    petals.join('') +
    ball(x, y, r * 0.36, colour === '#ffc93d' ? '#8a5230' : '#ffc93d')
  );
}

export const flowers = (): Svg =>
  blossom(-26, -50, 22, '#ffc93d', [-10, 0]) +
  blossom(27, -44, 20, '#b783e8', [10, 0]) +
  blossom(1, -74, 26, '#ff5f8f', [0, 0]);

export function openBook(): Svg {
  const page = (side: number): Svg => {
    // Every horizontal distance passes through x, so side -1 gives the left page and 1 its mirror
    // image.
    const x = (n: number): number => n * side;
    const leaf = (by: number, fill: string): Svg =>
      path(
        curve`M0 ${-8 + by}Q${x(22)} ${-24 + by} ${x(46)} ${-14 + by}L${x(42)} ${-66 + by}Q${x(20)} ${-74 + by} 0 ${-56 + by}z`,
        fill,
      );
    const lines = [0, 1, 2, 3].map((n) =>
      path(
        curve`M${x(6)} ${-50 + n * 10}q${x(14)} -11 ${x(32)} -8`,
        'none',
        outlined(side < 0 ? '#9fb3c4' : '#b9c8d4', 2.6),
      ),
    );
    // The same outline is painted three times, 8 and 4 lower and then in place, so the cover and
    // the page block show as thin edges beneath the top page.
    return leaf(8, '#b23a3a') + leaf(4, '#d9cdb8') + leaf(0, side < 0 ? '#fffdf5' : '#efe6d6') + lines.join('');
  };
  // The ribbon comes last because it covers the line at x = 0 where the two pages meet.
  return page(-1) + page(1) + path('M-4 -57l0 34l5 -6l5 6l0 -34z', '#f0533f');
}

export function dress(): Svg {
  const pink = '#ff5f9e';
  const dots = [
    [-19, -18],
    [-4, -14],
    [12, -19],
    [25, -14],
    [-11, -31],
    [5, -32],
    [0, -66],
  ];
  // The stand and hanger precede the dress, which hides their middle parts. The belt follows the
  // shading and highlight so that it covers where they cross the waist.
  return (
    ellipse(0, -1, 20, 10, '#8fa3b0') +
    ellipse(0, -4, 20, 10, '#dfe7ec') +
    rect(-2.5, -20, 5, 17, '#8fa3b0') +
    path('M0 -88v-5q7 -2 5 -8t-10 -1', 'none', { ...outlined('#6f8496', 3), 'stroke-linecap': 'round' }) +
    path('M-22 -79L0 -90L22 -79', 'none', { ...outlined('#c98d5f', 5), 'stroke-linecap': 'round' }) +
    path(
      'M-19 -84L-10 -86Q0 -66 10 -86L19 -84L17 -64Q12 -56 12 -50L40 -12Q28 -2 20 -8Q10 2 0 -6Q-10 2 -20 -8Q-28 -2 -40 -12L-12 -50Q-12 -56 -17 -64z',
      pink,
    ) +
    path('M10 -86L19 -84L17 -64Q12 -56 12 -50L40 -12Q28 -2 20 -8Q14 -2 8 -3L3 -50L4 -74z', shade(pink, 0.86)) +
    path('M-10 -46L-26 -14L-18 -11L-6 -46z', shade(pink, 1.4)) +
    path('M-13 -54H13L13 -46H-13z', '#ffd23f') +
    dots.map(([x, y]) => circle(x, y, 2.8, white)).join('')
  );
}

export function phone(): Svg {
  // With a fill it returns just the outline in that one colour; without one, the full drawing.
  // Both must keep the same 50 by 90 shape, which also matches the size passed to cutOut.
  // Coordinates start at the top left here. Icons fill three columns row by row: n = 5 is column
  // 2, row 1, at (33, 29).
  const screen = (fill?: string): Svg =>
    fill
      ? rect(0, 0, 50, 90, fill, 8)
      : rect(0, 0, 50, 90, '#22364a', 8) +
        rect(3.5, 6, 43, 76, '#4db5ff', 4) +
        rect(3.5, 46, 43, 36, '#8a6af0', 4) +
        ['#ffd23f', '#ff6f91', white, '#4cd08a', '#ff9a3c', '#2fd0e0', white, '#ffd23f', '#ff6f91']
          .map((colour, n) => rect(8 + (n % 3) * 12.5, 14 + Math.floor(n / 3) * 15, 9.5, 10.5, colour, 3))
          .join('') +
        rect(12, 66, 26, 9, white, 4.5);
  return box(20, 58, 5, '#7f929e') + at(0, -4, cutOut(50, 90, 8, '#101d2a', screen));
}

export function diamond(): Svg {
  const [top, girdle, foot] = [-86, -64, -10];
  const table = [-24, -9, 9, 24];
  const edge = [-44, -18, 18, 44];
  const facets: Svg[] = [];
  const light = ['#8ee6ff', '#e2faff', '#6fcdf8', '#3aa9ea'];
  // Four points on each line bound three facets, so n + 1 stays within the arrays. For n = 0 the
  // upper facet joins -24 and -9 at the top to -18 and -44 at the girdle, and the lower one
  // narrows to the foot.
  for (let n = 0; n < 3; n++) {
    facets.push(
      polygon(
        [
          [table[n], top],
          [table[n + 1], top],
          [edge[n + 1], girdle],
          [edge[n], girdle],
        ],
        ['#c9f4ff', '#ffffff', '#9be3fb'][n],
      ),
      polygon(
        [
          [edge[n], girdle],
          [edge[n + 1], girdle],
          [0, foot],
        ],
        light[n === 1 ? 2 : n === 0 ? 0 : 3],
      ),
    );
  }
  const spark = (x: number, y: number, r: number): Svg => polygon(starPoints(x, y, r, r * 0.22, 4), white);
  // The translucent triangle is a glint on the left lower facet. Its tip at (-10, -38) stays just
  // inside that facet, whose right edge is at about x -9.3 at that height.
  return (
    lathed(
      [
        [22, 0],
        [18, 5],
        [12, 16],
      ],
      '#f0b83a',
      '#c98f1e',
    ) +
    facets.join('') +
    polygon(
      [
        [-44, girdle],
        [-18, girdle],
        [-10, -38],
      ],
      '#e2faff',
      { 'fill-opacity': 0.7 },
    ) +
    spark(-34, -80, 13) +
    spark(38, -46, 9)
  );
}

/**
 * The lowest ellipse is offset by 4 to give the turntable a visible edge, and the smaller ones on
 * top leave rings. The car must be last to stand on them.
 */
export const showroomCar = (): Svg =>
  ellipse(0, 4, 47, 27, '#6f8496') +
  ellipse(0, 0, 47, 27, '#eef4f8') +
  ellipse(0, 0, 40, 23, '#ffd35c') +
  ellipse(0, 0, 37, 21, '#d5e2ea') +
  at(0, -2, car({ colour: '#f0402f', body: 'sport' }, 'Right'), 1.9);

export function scissors(): Svg {
  // Each half is drawn upright and turned 21 degrees about (0, -46), the point where the blades
  // cross. The loop is shifted against side, which spreads the handles as the blades open.
  const half = (side: number): Svg =>
    turnedBy(
      side * 21,
      0,
      -46,
      polygon(
        [
          [-7, -46],
          [-6, -98],
          [2, -92],
          [8, -46],
        ],
        side < 0 ? '#c7d6e2' : '#eef5fa',
      ) +
        polygon(
          [
            [0, -46],
            [1, -94],
            [3, -92],
            [6, -46],
          ],
          side < 0 ? '#a9bccb' : '#cddbe6',
        ) +
        rect(-4, -48, 8, 20, '#ff4f7b', 3) +
        ellipse(side * -6, -14, 14, 17, 'none', outlined('#c9305c', 9)) +
        ellipse(side * -6 - 1, -15, 14, 17, 'none', outlined('#ff5f8a', 5.5)),
    );
  // The screw sits on the shared pivot, so it stays centred whatever the opening angle, and it is
  // painted last to cover the crossing.
  return half(-1) + half(1) + circle(0, -46, 4.5, '#ffd35c');
}

export function camera(): Svg {
  const front: Wall = (side, length, height) =>
    rect(0, 0, length, height * 0.26, side.tint('#dfe7ee')) +
    (side.isLeft ? '' : rect(length - 16, height * 0.36, 11, 8, '#fff3b0', 2));
  // The lens parts follow on from each other along the columns: the body ends at 16, the first
  // ring adds 9 to reach 25, the second adds 6 to reach 31, and the glass lies at 31.2, just in
  // front. Its circle centre, 11 in from -11 and 11 down from 32, falls on row 0 at height 21, the
  // centre of the rings.
  return (
    box(32, 74, 50, '#3c4a5c', { wall: front, roof: '#eef3f7' }) +
    box(16, 24, 10, '#3c4a5c', { base: 50, roof: '#5b6c80' }) +
    box(8, 8, 5, '#ee3f46', { base: 50, row: -26 }) +
    disc(16, 21, 20, 9, '#1f2b38', '#55687c') +
    disc(25, 21, 15, 6, '#2b3947', '#132433') +
    onRightWall(
      31.2,
      -11,
      32,
      circle(11, 11, 10.5, '#2f7fd0') + circle(11, 11, 6, '#123a66') + circle(7.5, 7, 3.2, white),
    )
  );
}

export function laptop(): Svg {
  // Only the wall that is not the left one shows the display; the left wall is the thin edge of
  // the lid and returns an empty string.
  const screen: Wall = (side, length, height) =>
    side.isLeft
      ? ''
      : rect(3, 3, length - 6, height - 6, '#18385a', 2) +
        rect(5, 5, length - 10, height - 10, '#2fa8e8', 2) +
        polygon(
          [
            [5, height - 5],
            [length * 0.36, height * 0.36],
            [length * 0.62, height - 5],
          ],
          '#7fe0c0',
        ) +
        polygon(
          [
            [length * 0.36, height - 5],
            [length * 0.66, height * 0.5],
            [length - 5, height - 5],
          ],
          '#4cc38a',
        ) +
        circle(length * 0.76, height * 0.28, 6, '#ffe066');
  const keys = [0, 1, 2, 3].flatMap((line) =>
    [0, 1, 2, 3, 4, 5, 6].map((key) => {
      // Keys run away from the lid in four lines of seven. Rows go from -33 to 25.2 and each key
      // is 7.6 long, ending at 32.8, so the block is nearly centred on the 78 long base.
      const [column, row] = [-14 + line * 8, -33 + key * 9.7];
      // The corners are projected at height 6, the top of the base, so the keys lie flat on it. A
      // new base height needs the same value here.
      return polygon(
        [
          project(column, row, 6),
          project(column + 6, row, 6),
          project(column + 6, row + 7.6, 6),
          project(column, row + 7.6, 6),
        ],
        '#34495c',
      );
    }),
  );
  return (
    box(56, 78, 6, '#b9c8d4', { column: 4, roof: '#e6eef3' }) +
    box(5, 78, 58, '#9fb2c0', { column: -22, base: 5, wall: screen }) +
    keys.join('')
  );
}

export function cross(): Svg {
  // Two bars 24 wide cross in a 76 square, leaving 26 on each side. The inset shrinks every edge
  // equally: with 4, the upright bar becomes 16 wide and 68 tall, which leaves a border around the
  // inner cross.
  const plus = (inset: number, fill: string): Svg =>
    rect(26 + inset, inset, 24 - 2 * inset, 76 - 2 * inset, fill, 4) +
    rect(inset, 26 + inset, 76 - 2 * inset, 24 - 2 * inset, fill, 4);
  return (
    box(16, 30, 8, '#8fa3b0') +
    at(
      0,
      -6,
      cutOut(76, 76, 14, '#16794f', (fill) =>
        fill ? plus(0, fill) : plus(0, '#eafff4') + plus(4, '#22b573') + rect(32, 10, 5, 20, '#7fe8b8', 2.5),
      ),
    )
  );
}

export function motorbike(): Svg {
  // A wheel has a plain version in one fill and a detailed one, like the whole drawing. Centres at
  // 17 and 71 with radius 17 span 0 to 88 and reach down to 61, exactly the size given to cutOut.
  const wheel = (x: number, fill?: string): Svg =>
    fill
      ? circle(x, 44, 17, fill)
      : circle(x, 44, 17, '#26333f') +
        circle(x, 44, 11, '#e3ecf2') +
        circle(x, 44, 8, '#8fa3b0') +
        circle(x, 44, 3, '#ffd35c');
  const body = (colour: string, seat: string): Svg =>
    path('M20 40Q16 22 34 22L52 18Q66 14 68 26L62 40Z', colour) +
    path('M4 22Q20 10 36 22L32 28Q16 24 4 28Z', seat) +
    path('M60 12L70 8L82 40L76 42Z', '#cddbe6');
  return (
    box(26, 96, 7, '#ffc53d', { roof: '#fff0b8' }) +
    at(
      0,
      -6,
      cutOut(88, 61, 9, '#26333f', (fill) =>
        fill
          ? wheel(17, fill) + wheel(71, fill) + body(fill, fill)
          : wheel(17) +
            wheel(71) +
            body('#f0402f', '#26333f') +
            path('M30 40h26l-4 8h-18z', '#9fb2c0') +
            path('M38 24l14 -4q8 -1 8 6z', '#ff8a6b') +
            stroke(
              [
                [60, 10],
                [52, 6],
              ],
              '#26333f',
              4,
            ) +
            circle(70, 16, 6, '#fff3b0'),
      ),
    )
  );
}

export function clockTower(): Svg {
  const face: Wall = (side, length, height) =>
    rect(0, 0, length, 3, side.tint('#d9b45a')) +
    circle(length / 2, height * 0.5, length * 0.45, side.tint('#b98a2e')) +
    circle(length / 2, height * 0.5, length * 0.38, side.tint(white)) +
    Array.from({ length: 12 }, (_, n) => {
      // Angles start at twelve o'clock, so sine gives x and negative cosine gives y; n = 3 lands
      // directly to the right. Using length for both distances keeps the ring round on a wall that
      // is taller than it is wide.
      const angle = (n * Math.PI) / 6;
      return circle(
        length / 2 + Math.sin(angle) * length * 0.31,
        height * 0.5 - Math.cos(angle) * length * 0.31,
        1.3,
        '#2f5f55',
      );
    }).join('') +
    stroke(
      [
        [length / 2, height * 0.5 - length * 0.24],
        [length / 2, height * 0.5],
        [length / 2 + length * 0.18, height * 0.5 + 4],
      ],
      '#1d3f38',
      3,
    );
  // The cornice starts at high and is 4 thick, so the roof begins at high + 4, and r is half the
  // cornice's width of 54. The shaft ends at 57, one above the cornice's underside, which closes
  // the joint.
  const [high, r, peak] = [56, 27, 92];
  const p = (c: number, d: number, z: number): Point => project(c, d, z);
  // Only the two roof faces towards the viewer are drawn, at row -r and column r. They share the
  // edge from the near corner to the peak.
  return (
    box(50, 50, 5, '#f0dfae') +
    box(44, 44, high - 4, '#3f8f7f', { base: 5, wall: face }) +
    box(54, 54, 4, '#e6c468', { base: high }) +
    polygon([p(-r, -r, high + 4), p(r, -r, high + 4), p(0, 0, peak)], '#b98a2e') +
    polygon([p(r, -r, high + 4), p(r, r, high + 4), p(0, 0, peak)], '#f2c94c') +
    ball(0, -peak - 2, 4, '#ffe38a')
  );
}

export function sofa(): Svg {
  const colour = '#ffc12e';
  const cushion = (row: number): Svg => box(30, 26, 9, shade(colour, 1.12), { column: 8, row, base: 17 });
  // The order runs from back to front: feet, backrest, far arm, seat, cushions, pillow, near arm.
  // The near arm at row -37 has to be last so it overlaps the seat. Parts meet exactly, with the
  // seat spanning rows -32 to 32 and each arm 10 more, while cushions start at 17, one below the
  // seat's top of 18.
  return (
    [-34, 34].map((row) => box(4, 4, 5, '#8a5a3a', { column: 20, row })).join('') +
    box(14, 84, 50, colour, { column: -16, base: 4, roof: shade(colour, 1.35) }) +
    box(36, 10, 32, colour, { column: 6, row: 37, base: 4, roof: shade(colour, 1.35) }) +
    box(32, 64, 14, shade(colour, 0.94), { column: 7, base: 4 }) +
    cushion(14) +
    cushion(-14) +
    at(...project(-2, 16, 38), turnedBy(12, 0, 0, rect(-10, -12, 20, 20, '#ee5a7a', 5))) +
    box(36, 10, 32, colour, { column: 6, row: -37, base: 4, roof: shade(colour, 1.35) })
  );
}

export function robot(): Svg {
  const face: Wall = (side, length, height) =>
    side.isLeft
      ? circle(length / 2, height * 0.48, 10, side.tint('#8fa3b0')) +
        circle(length / 2, height * 0.48, 6, side.tint('#ff9a3c'))
      : rect(5, 8, length - 10, height * 0.5, '#14304a', 8) +
        circle(length * 0.31, height * 0.42, 6.5, '#3ff0ff') +
        circle(length * 0.69, height * 0.42, 6.5, '#3ff0ff') +
        circle(length * 0.31, height * 0.39, 2.4, white) +
        circle(length * 0.69, height * 0.39, 2.4, white) +
        rect(length * 0.24, height * 0.78, length * 0.52, 5, '#ff8a4a', 2.5);
  // Height 66 is the roof of the body, its base of 8 plus 58, so this is the roof's centre. The
  // antenna is placed from it and must move if either number changes.
  const [x, y] = project(0, 0, 66);
  return (
    box(26, 34, 8, '#7f929e') +
    box(46, 64, 58, '#dfe9f1', { base: 8, wall: face, roof: '#f8fbfd' }) +
    rect(x - 2, y - 18, 4, 19, '#8fa3b0') +
    ball(x, y - 23, 7.5, '#ff4f5e')
  );
}

export function bags(): Svg {
  const bag = (width: number, depth: number, height: number, colour: string, mark: string): Svg => {
    const handle = (column: number, tone: string): Svg => {
      // The handle is fixed at 0.22 of the depth either side of the middle, on the bag's top edge.
      // For depth 40 that is rows -8.8 and 8.8, and both control points lie 24 higher to form the
      // loop.
      const [a, b] = [project(column, -depth * 0.22, height), project(column, depth * 0.22, height)];
      return path(
        curve`M${a[0]} ${a[1]}C${a[0]} ${a[1] - 24} ${b[0]} ${b[1] - 24} ${b[0]} ${b[1]}`,
        'none',
        outlined(tone, 3.4),
      );
    };
    // The left wall shows a narrow darker wedge as a fold, widening from a point at the top to 10
    // at the bottom. The other wall carries the stripe and star.
    const heart: Wall = (side, length, tall) =>
      side.isLeft
        ? polygon(
            [
              [length / 2, 0],
              [length / 2 + 5, tall],
              [length / 2 - 5, tall],
            ],
            side.tint(shade(colour, 0.84)),
          )
        : rect(0, tall * 0.62, length, tall * 0.1, mark) + polygon(starPoints(length / 2, tall * 0.36, 10, 4.8), mark);
    // The bag is painted between its handles, so it covers part of the far one and the near one
    // lies over its front.
    return (
      handle(-width / 2, shade(mark, 0.8)) + openBox(width, depth, height, colour, '', heart) + handle(width / 2, mark)
    );
  };
  return at(17, -14, bag(18, 40, 58, '#3fa9ea', white)) + at(-12, 6, bag(20, 46, 46, '#f0436a', '#ffe066'));
}

export function yacht(): Svg {
  // Adding by to each absolute y shifts the whole hull without changing its form. The white copy
  // is drawn 3 higher than the blue one, which remains visible as a strip along the bottom.
  const hull = (by: number, fill: string): Svg =>
    path(
      curve`M-44 ${-24 + by}Q-10 ${-14 + by} 44 ${-26 + by}Q36 ${2 + by} 18 ${2 + by}H-24Q-38 ${0 + by} -44 ${-24 + by}z`,
      fill,
    );
  return (
    ellipse(0, 0, 48, 22, '#3fb4e6') +
    ellipse(0, -1, 42, 17, '#8fdcf6') +
    hull(0, '#1d5a9c') +
    hull(-3, white) +
    path('M-41 -18Q-8 -8 42 -20L41 -15Q-8 -3 -39 -12z', '#f0436a') +
    rect(-2, -100, 4, 82, '#a9733f') +
    path('M5 -98Q38 -58 34 -28L5 -24z', '#ffffff') +
    path('M5 -62Q30 -48 35 -40L34 -28L5 -24z', '#ff6b5e') +
    path('M-5 -92Q-28 -52 -32 -26L-5 -23z', '#d9ecf8') +
    path('M0 -104l-14 5l14 5z', '#ffc53d')
  );
}

export function jet(): Svg {
  // Lays a polygon level at height z from column and row pairs, so wings can be described as seen
  // from above.
  const flat = (points: readonly (readonly [number, number])[], z: number, fill: string): Svg =>
    polygon(
      points.map(([column, row]) => project(column, row, z)),
      fill,
    );
  // It comes towards the player's right along the columns.
  const hull = (width: number, up: number, fill: string): Svg => {
    // The body is one thick line along row 0, from column -44 to 40. Repeating it with other
    // widths and offsets gives the shadow, the highlight and the stripe; a positive up moves the
    // line up the screen.
    const [a, b] = [project(-44, 0, 30), project(40, 0, 30)];
    return stroke(
      [
        [a[0], a[1] - up],
        [b[0], b[1] - up],
      ],
      fill,
      width,
    );
  };
  const glass = [0, 1, 2, 3, 4].map((n) => {
    const [x, y] = project(-28 + n * 12, 0, 32);
    return circle(x - 3, y + 4, 2.3, '#2f6fa8');
  });
  // The far wing, on positive rows, comes before the hull and the near wing after it, so the body
  // hides one root and the other wing crosses the body. The red strip reuses the near wing's front
  // edge and lies slightly higher, at 27.4 against 27.
  return (
    rect(-3, -26, 6, 26, '#8fa3b0') +
    ellipse(0, 0, 18, 10, '#b9c8d4') +
    flat(
      [
        [-2, 6],
        [12, 6],
        [-14, 54],
        [-24, 54],
      ],
      30,
      '#dbe7ef',
    ) +
    hull(21, -2, '#a9bccb') +
    hull(19, 0, '#f4f9fc') +
    hull(6, 5, white) +
    hull(3.4, -6, '#f0436a') +
    flat(
      [
        [-2, -5],
        [12, -5],
        [-14, -54],
        [-24, -54],
      ],
      27,
      '#c2d3df',
    ) +
    flat(
      [
        [6, -5],
        [12, -5],
        [-14, -54],
        [-17, -54],
      ],
      27.4,
      '#f0436a',
    ) +
    polygon([project(-46, 0, 36), project(-28, 0, 36), project(-46, 0, 64), project(-54, 0, 64)], '#f0436a') +
    flat(
      [
        [-46, 0],
        [-38, 0],
        [-48, 20],
        [-54, 20],
      ],
      36,
      '#dbe7ef',
    ) +
    flat(
      [
        [-46, 0],
        [-38, 0],
        [-48, -20],
        [-54, -20],
      ],
      36,
      '#c2d3df',
    ) +
    glass.join('') +
    at(...project(42, 0, 33), path('M-5 -6q8 0 11 6l-9 1z', '#2b4a66'))
  );
}
