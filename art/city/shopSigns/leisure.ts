/*
 * Draws the emblems of leisure trades as SVG strings, mostly by joining the solids of `shapes.ts`
 * with hand-set curves. A drawing is just its pieces added up, and a later piece covers an earlier
 * one, so the order of the terms is the depth of the picture. Each stands with its foot near (0,
 * 0) and reaches up into negative y. `shopSign` calls them without arguments, puts an outline
 * behind the result and scales it by the `high` it keeps for the sign, so a drawing that grows
 * taller needs that number raised with it.
 */
import { shade } from '../../paint/colour.ts';
import { onRightWall, project, SLOPE } from '../../paint/iso.ts';
import { tree } from '../plants.ts';
import { at, circle, curve, ellipse, path, polygon, rect, starPoints, stroke, type Svg } from '../../paint/svg.ts';
import { white, outlined, lathed, band, ball, box, disc, steam, turnedBy } from './shapes.ts';

/**
 * The discs run from the far end to the near one, and each begins about where the one before ends:
 * -42 + 7 = -35, then -34 + 11 = -23, then the bar from -22 to 20. The large plates reach down to
 * 34 - 28 = 6, just the height of the two blocks below them.
 */
export function dumbbell(): Svg {
  // Wall drawings are measured from their upper left corner, so row -r and height z + r bring the
  // centre of the circle to row 0 and height z, as in `disc`.
  const hub = (column: number, z: number, r: number): Svg => onRightWall(column, -r, z + r, circle(r, r, r, '#e3ecf2'));
  return (
    box(12, 34, 6, '#5b6c7a', { column: -25 }) +
    box(12, 34, 6, '#5b6c7a', { column: 25 }) +
    disc(-42, 34, 19, 7, '#ff9a2e') +
    disc(-34, 34, 28, 11, '#e5483f') +
    disc(-22, 34, 5, 42, '#a9b9c5') +
    disc(20, 34, 28, 11, '#e5483f') +
    disc(32, 34, 19, 7, '#ff9a2e') +
    hub(39.5, 34, 6)
  );
}

/**
 * Feet and body come first, then the head, then the bow, which hides where the two meet. The ears
 * end at -82 - 10 = -92, the height that `shopSign` reckons with.
 */
export function teddy(): Svg {
  const [fur, light] = ['#c98447', '#f4cf9c'];
  return (
    ball(-24, -8, 13, fur) +
    ball(24, -8, 13, fur) +
    ball(0, -24, 25, fur) +
    ellipse(0, -21, 14, 16, light) +
    ball(-25, -32, 10, fur) +
    ball(25, -32, 10, fur) +
    circle(-25, -6, 7, light) +
    circle(25, -6, 7, light) +
    ball(-20, -82, 10, fur) +
    ball(20, -82, 10, fur) +
    ball(0, -63, 27, fur) +
    ellipse(0, -55, 12, 10, light) +
    ellipse(0, -60, 5, 3.6, '#4a2c1c') +
    circle(-11, -67, 3.6, '#33201a') +
    circle(11, -67, 3.6, '#33201a') +
    path('M0 -39l-15 -8v16z', '#ee3f46') +
    path('M0 -39l15 -8v16z', '#d42f3a') +
    circle(0, -39, 4, '#ff6b6b')
  );
}

/**
 * The ears are mirrored ellipses turned 16 degrees in opposite directions, so that their lower
 * ends swing outwards. They follow the head in order to hang over it, and the eyes come after
 * them.
 */
export function dog(): Svg {
  const [fur, ear] = ['#f4c27c', '#a9683f'];
  return (
    rect(-34, -16, 22, 16, fur, 8) +
    rect(12, -16, 22, 16, shade(fur, 0.9), 8) +
    ball(0, -44, 34, fur) +
    ellipse(0, -32, 20, 17, '#fff4e0') +
    turnedBy(16, -32, -52, ellipse(-33, -48, 11, 25, ear)) +
    turnedBy(-16, 32, -52, ellipse(33, -48, 11, 25, shade(ear, 0.88))) +
    path('M-7 -28q7 6 14 0v10q-7 9 -14 0z', '#ff6f8c') +
    ellipse(0, -38, 8, 6, '#33201a') +
    ellipse(-2.5, -40, 2.6, 1.6, white) +
    circle(-14, -52, 5, '#33201a') +
    circle(14, -52, 5, '#33201a') +
    circle(-15.5, -54, 1.7, white) +
    circle(12.5, -54, 1.7, white)
  );
}

export function joystick(): Svg {
  const button = (column: number, row: number, colour: string): Svg => {
    // The 14 is the height of the box, which puts the button on its top; change both together, and
    // the foot of the stick with them.
    const [x, y] = project(column, row, 14);
    return (
      ellipse(x, y, 9, 5.2, shade(colour, 0.7)) +
      ellipse(x, y - 3, 9, 5.2, colour) +
      ellipse(x - 2, y - 4.4, 4, 2, shade(colour, 1.5))
    );
  };
  return (
    box(52, 60, 14, '#3b2f78', { roof: '#5d4bb8' }) +
    button(-14, 20, '#ffd23f') +
    button(4, 20, '#2fe0c8') +
    button(18, 6, '#ff6fa5') +
    at(
      ...project(-4, -10, 14),
      ellipse(0, 0, 16, 9.2, '#20184a') +
        rect(-4.5, -42, 9, 43, '#c9d6e0', 3) +
        rect(1, -42, 3.5, 43, '#8fa3b0', 1.5) +
        ball(0, -54, 20, '#f5364a'),
    )
  );
}

export function bowling(): Svg {
  // Without a top ellipse, since the head closes almost to a point at radius 3. The two red bands
  // lie round the neck, where the rings are 7 wide between the heights 52 and 62.
  const pin = (): Svg =>
    lathed(
      [
        [9, 0],
        [18, 12],
        [17, 34],
        [7, 52],
        [7, 62],
        [12, 70],
        [10, 84],
        [3, 86],
      ],
      '#fbfdff',
      'none',
    ) +
    band([8, 52], [7.6, 56], '#ee3f46') +
    band([7.8, 60], [8.6, 64], '#ee3f46');
  // The pin further back is smaller and comes first, and the ball covers the feet of both. The
  // finger holes need `join('')`: an array added to a string would put commas into the SVG.
  return (
    at(18, -14, pin(), 0.95) +
    at(-2, -4, pin(), 1.06) +
    ball(-20, -18, 24, '#5b4be0') +
    [
      [-14, -28],
      [-6, -25],
      [-12, -20],
    ]
      .map(([x, y]) => circle(x, y, 2.8, '#241c6e'))
      .join('')
  );
}

export function basketball(): Svg {
  // All seams are open curves in one path, which is why its fill is 'none'. They end close to the
  // ball's edge, 40 from (0, -45); a ball of another size needs them drawn anew.
  const seam = { ...outlined('#6b3212', 2.8) };
  return (
    lathed(
      [
        [26, 0],
        [20, 8],
      ],
      '#dfe7ec',
    ) +
    ball(0, -45, 40, '#f98a2c') +
    path('M-39 -50Q0 -30 39 -52M-4 -85Q18 -48 -2 -5M-26 -74Q0 -56 -24 -14M26 -75Q10 -50 30 -19', 'none', seam)
  );
}

export function microphone(): Svg {
  // Each n gives one upright and one level wire, and `flatMap` keeps them in a flat list for
  // `join`. The upright ones bulge away from the middle: for n = 14 the control point lies at 14 +
  // 11.2 = 25.2, so the wire itself gets to about 19.6, within the head's radius of 23.
  const mesh = [-14, -5, 5, 14].flatMap((n) => [
    path(curve`M${n} -96q${n * 0.8} 18 0 38`, 'none', outlined('#7d8fa0', 1.6)),
    path(curve`M-22 ${-77 + n}q22 9 44 0`, 'none', outlined('#7d8fa0', 1.6)),
  ]);
  const star = (x: number, y: number, r: number, colour: string): Svg => polygon(starPoints(x, y, r, r * 0.46), colour);
  // Only what is inside `turnedBy` leans, by 20 degrees about a point just above the foot; the
  // stand and the stars stay upright. The grip has no top of its own, because the collar from 54
  // to 62 covers its end at 56.
  return (
    lathed(
      [
        [24, 0],
        [24, 6],
      ],
      '#f5b83a',
    ) +
    turnedBy(
      20,
      0,
      -4,
      lathed(
        [
          [8, 4],
          [13, 56],
        ],
        '#4a2f6e',
        'none',
      ) +
        lathed(
          [
            [15, 54],
            [16, 62],
          ],
          '#ffd35c',
        ) +
        ball(0, -77, 23, '#cfdbe5') +
        mesh.join(''),
    ) +
    star(-28, -58, 14, '#ffd23f') +
    star(-22, -86, 9, '#ff8fc0')
  );
}

export function bath(): Svg {
  // The root follows the front half of an ellipse 43 wide and 22 deep to either side, so the lines
  // end on a curve like the tub's foot. At x = 0 a line runs from 20 to -2, at x = 28 from about
  // 14.7 to -7.3. An x beyond 43 would give NaN.
  const staves = [-28, -14, 0, 14, 28].map((x) =>
    stroke(
      [
        [x, -2 + Math.sqrt(1 - (x / 43) ** 2) * 22],
        [x, -24 + Math.sqrt(1 - (x / 43) ** 2) * 22],
      ],
      '#a8683a',
      1.8,
    ),
  );
  // The water has radius 38 in a rim of 43, which leaves an edge of wood to be seen. The steam
  // comes last, over everything, and the middle wisp rises highest, to -46 - 54 = -100.
  return (
    lathed(
      [
        [41, 0],
        [43, 26],
      ],
      '#d9985a',
      '#f2c48c',
    ) +
    staves.join('') +
    band([42, 8], [42.5, 13], '#ffd867') +
    ellipse(0, -26, 38, 38 * SLOPE, '#3fb9d6') +
    ellipse(-6, -28, 26, 12, '#8fe3f0') +
    ellipse(14, -26, 13, 8, '#ffc93d') +
    ball(19, -38, 8.5, '#ffd84d') +
    polygon(
      [
        [26, -39],
        [34, -36],
        [26, -34],
      ],
      '#f98a2c',
    ) +
    circle(21, -40, 1.7, '#33201a') +
    steam(-24, -42, 46, 7) +
    steam(-4, -46, 54, 7) +
    steam(17, -56, 40, 6)
  );
}

export function masks(): Svg {
  // Three layers give it thickness: a darker one set lower, the face, and a lighter left part.
  // Eyes are drawn once for each `side`, which flips the x values only; `glad` chooses the curves
  // of eyes and mouth.
  const mask = (colour: string, glad: boolean): Svg =>
    path('M-25 -52Q0 -62 25 -52Q28 -14 0 0Q-28 -14 -25 -52z', shade(colour, 0.7)) +
    path('M-25 -55Q0 -65 25 -55Q27 -18 0 -5Q-27 -18 -25 -55z', colour) +
    path('M-25 -55Q-12 -61 -6 -61Q-16 -30 -4 -8Q-27 -20 -25 -55z', shade(colour, 1.4)) +
    [-1, 1]
      .map((side) =>
        path(
          glad
            ? `M${side * 5} -38q${side * 6} -10 ${side * 13} -2q${side * -6} -2 ${side * -13} 2z`
            : `M${side * 5} -42q${side * 6} 10 ${side * 13} 4q${side * -8} 0 ${side * -13} -4z`,
          '#3a2230',
          outlined('#3a2230', 2),
        ),
      )
      .join('') +
    path(
      glad ? 'M-13 -28Q0 -10 13 -28Q0 -22 -13 -28z' : 'M-11 -16Q0 -30 11 -16Q0 -22 -11 -16z',
      '#3a2230',
      outlined('#3a2230', 2),
    );
  // Each mask is turned about its own foot before `at` moves it. The sad one comes first and a
  // little higher, so the larger glad one stands in front of it.
  return (
    rect(-24, -10, 4, 10, '#b98a2e') +
    rect(20, -10, 4, 10, '#b98a2e') +
    at(20, -24, turnedBy(12, 0, 0, mask('#7fb4f0', false)), 1) +
    at(-18, -4, turnedBy(-10, 0, 0, mask('#ffc93d', true)), 1.12)
  );
}

export function globe(): Svg {
  const land = '#57c46a';
  // The arm of the stand is a half circle: its ends are about 86 apart, more than twice the 42
  // asked for, and SVG then widens the radius to about 43. The plane is drawn lying level with its
  // nose to the right, then turned to climb, and set down where the dashed route ends.
  return (
    lathed(
      [
        [24, 0],
        [20, 5],
        [6, 12],
      ],
      '#e8a93a',
    ) +
    path('M-22 -84A42 42 0 0 0 22 -10', 'none', outlined('#d9952a', 6)) +
    ball(0, -48, 36, '#3aa9ee') +
    path('M-24 -70Q-8 -84 4 -78Q6 -66 -6 -62Q-10 -50 -20 -52Q-30 -58 -24 -70z', land) +
    path('M8 -58Q22 -68 31 -58Q36 -44 26 -34Q20 -26 15 -34Q4 -46 8 -58z', shade(land, 0.9)) +
    path('M-18 -42Q-6 -44 -4 -34Q-8 -20 -14 -18Q-24 -30 -18 -42z', land) +
    path('M-44 -30Q0 -4 45 -62', 'none', { ...outlined(white, 2.6), 'stroke-dasharray': '5 5' }) +
    at(
      44,
      -66,
      turnedBy(
        -38,
        0,
        0,
        polygon(
          [
            [-4, 0],
            [-12, -15],
            [-6, -15],
            [6, -1],
          ],
          '#e3ecf2',
        ) +
          polygon(
            [
              [-4, 0],
              [-12, 15],
              [-6, 15],
              [6, 1],
            ],
            '#c7d6e2',
          ) +
          rect(-17, -3.5, 34, 7, white, 3.5) +
          polygon(
            [
              [-16, 0],
              [-22, -8],
              [-17, -8],
              [-10, 0],
            ],
            '#f0436a',
          ),
      ),
    )
  );
}

export function beach(): Svg {
  const r = 42;
  // Eight slices share the angle from π at the left to 0 at the right, all meeting in the tip at
  // -84. The rim sinks towards the middle, from -52 at the ends to -52 + 15.1 = -36.9, which shows
  // the front of the canopy. Colours alternate, and the shade darkens from the fourth slice and
  // again from the seventh.
  const slices = Array.from({ length: 8 }, (_, n) => {
    const [a, b] = [Math.PI * (1 - n / 8), Math.PI * (1 - (n + 1) / 8)];
    return path(
      curve`M0 -84Q${Math.cos(a) * r * 0.75} -80 ${Math.cos(a) * r} ${-52 + Math.sin(a) * r * 0.36}L${Math.cos(b) * r} ${-52 + Math.sin(b) * r * 0.36}Q${Math.cos(b) * r * 0.75} -80 0 -84z`,
      shade(n % 2 ? white : '#ff5a5f', n < 3 ? 1 : n < 6 ? 0.95 : 0.84),
    );
  });
  // The pole goes up to -60 and is drawn before the canopy, whose rim hangs at about -36 there
  // after scaling, so its upper end stays hidden.
  return (
    ellipse(0, 0, 48, 26, '#f2d38e') +
    ellipse(12, 5, 30, 15, '#39bfe0') +
    ellipse(10, 4, 22, 9, '#8fe6f4') +
    at(-30, 4, tree('palm', 74)) +
    rect(4, -60, 3.6, 62, '#f6efe2') +
    at(6, -2, slices.join('') + circle(0, -86, 3.4, '#ffd35c'), 0.92) +
    ellipse(24, 8, 10, 5.5, 'none', outlined('#ff5a5f', 4.5))
  );
}
