/*
 * Draws four wide banners of one size, one for each festival. A function for each returns the
 * things of its scene as a string of SVG, and scene puts them on a gradient and clips them to a
 * rounded rectangle. Things may therefore run past the edges. Within a scene the order of the
 * joined strings is the order of the layers, and the main figures keep to the right.
 */
import { shade } from '../paint/colour.ts';
import { contour } from '../paint/form.ts';
import { icon } from '../paint/icon.ts';
import { dice } from '../paint/iso.ts';
import { doorPaper, papers } from '../scenery/luckyWords.ts';
import { moulded, raised } from '../paint/moulded.ts';
import { halo, sunburst } from '../paint/sunburst.ts';
import {
  at,
  circle,
  clipped,
  curve,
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
import { picture, pictures, type Recipe } from '../recipe.ts';

// Each festival has a scene of its own at the right, and calm ground for its words at the left.

const [WIDTH, HEIGHT] = [658, 250];
/**
 * Fades the fill and leaves a stroke as it is. The result goes in as the attributes of a shape.
 */
const soft = (opacity: number) => ({ 'fill-opacity': opacity });

/**
 * The drawing is passed as a function and run inside the callback of picture, so a call of scene
 * draws nothing by itself.
 */
const scene = (from: string, to: string, things: () => Svg): Recipe =>
  picture(WIDTH, HEIGHT, () => {
    const sky = gradient([
      [0, from],
      [1, to],
    ]);
    // The gradient is defined beside the clipped group, and the sky fills the whole banner before
    // the things are laid on it.
    return (
      sky.define + clipped(rect(0, 0, WIDTH, HEIGHT, '#ffffff', 18), rect(0, 0, WIDTH, HEIGHT, sky.fill) + things())
    );
  });

// ── Lovers' day: two stars who meet once a year, on a bridge of magpies ────────────────────────────────────────────

/** Stands at (0, 0) and looks to the right. */
const magpie = (x: number, y: number, facing: 1 | -1): Svg =>
  group(
    path('M-14 -14L-46 -4L-44 3L-10 -5z', '#2f4d9a') +
      ellipse(0, -12, 19, 12, '#1c1f45') +
      ellipse(6, -8, 12, 7, '#ffffff') +
      path('M10 -18Q-6 -24 -26 -8Q-6 -2 10 -18z', '#34509f') +
      path('M4 -17Q-6 -19 -12 -11Q-2 -9 4 -17z', '#ffffff') +
      circle(17, -21, 9, '#1c1f45') +
      path('M24 -25L37 -20L24 -17z', '#ffc53d') +
      circle(20, -23, 2, '#ffffff'),
    `translate(${x.toFixed(1)} ${y.toFixed(1)}) scale(${facing} 1)`,
  );

/** In wide sleeves, with a hand held out to the right. */
const lover = (robe: string, sash: string, hasBun: boolean): Svg =>
  moulded(path('M-10 -58Q-22 -20 -24 0H20Q16 -24 9 -58z', robe), 5, shade(robe, 0.3)) +
  moulded(path('M-3 -54Q18 -50 34 -52L36 -45Q26 -30 8 -34z', shade(robe, 1.1)), 3, shade(robe, 0.3)) +
  circle(37, -49, 4.5, '#f7d3b4') +
  rect(-14, -37, 26, 6, sash, 2) +
  moulded(circle(0, -68, 12, '#fbdcc0'), 3, '#a85a3a') +
  path('M-12 -66Q-15 -84 2 -82Q13 -80 11 -72Q0 -78 -5 -62Q-10 -60 -12 -66z', '#2b2140') +
  (hasBun ? circle(-4, -85, 7, '#2b2140') + circle(3, -84, 3.4, '#ff8fb4') : rect(-7, -92, 11, 12, '#2b2140', 3)) +
  circle(6, -68, 1.5, '#2b2140');

/**
 * The moon lies behind the lovers, and the clouds are painted after them, so that they hide the
 * hems at y 192. The birds come last and stand on the clouds.
 */
function magpieBridge(): Svg {
  const roll = dice(7);
  // A star takes four rolls in a fixed order: place along the band, height, radius, opacity.
  // Another roll in between would shift the stars that follow. Left of x 370 the opacity of 0.4 to
  // 1 falls to 0.08 to 0.2.
  const stars = Array.from({ length: 70 }, () => {
    const along = roll();
    // The band climbs from the lower left to the upper right, 60 to either side of its line. At
    // along = 0.5 the star is at x 329 and y 95, give or take 60.
    const [x, y] = [along * WIDTH, 190 - along * 190 + (roll() - 0.5) * 120];
    // They leave the words alone.
    return circle(x, y, 0.8 + roll() * 1.8, '#ffffff', soft((0.4 + roll() * 0.6) * (x < 370 ? 0.2 : 1)));
  });
  // A parabola with its top at (510, 190). As y grows downwards, both ends sink: 1 gives (660,
  // 236) and -1 gives (360, 236).
  const arch = (along: number): Point => [510 + along * 150, 190 + along * along * 46];
  const birds = [-1.08, -0.78, 0.7].map((along) => {
    const [x, y] = arch(along);
    // Birds on the left half look right and the one on the right half looks left, so they all face
    // the middle.
    return magpie(x, y - 10, along < 0 ? 1 : -1);
  });
  const clouds = Array.from({ length: 15 }, (_, n) => {
    // The 15 steps run from about -1.35 to 1.35, that is from x 308 to 712, and so the bridge
    // leaves the picture at the right.
    const [x, y] = arch((n - 7) / 5.2);
    return circle(x, y + 24, 25 + (n % 3) * 3, n % 2 ? '#f4d9ee' : '#ffffff');
  });
  // The second lover is mirrored, so that the hands meet below the heart: 472 + 37 = 509 for one
  // and 550 - 37 = 513 for the other.
  return (
    path('M-20 250L-20 150Q330 130 560 -20H690Q420 190 120 270z', '#ffffff', soft(0.07)) +
    stars.join('') +
    halo(510, 108, 190, '#fff2cf', 0.8) +
    moulded(circle(510, 108, 84, '#fff0c4'), 12, '#c98a4a') +
    circle(484, 84, 13, '#f6dfa6') +
    circle(548, 128, 18, '#f6dfa6') +
    circle(540, 70, 8, '#f6dfa6') +
    at(472, 192, lover('#e8558e', '#ffd980', true)) +
    group(lover('#3a7fd0', '#ffe9a3', false), 'translate(550 192) scale(-1 1)') +
    raised(icon('red-heart', 487, 40, 46), 4) +
    moulded(clouds.join(''), 7, '#7a3a8a') +
    raised(birds.join(''), 4)
  );
}

// ── Item hunt: a puzzle that lacks its last pieces ─────────────────────────────────────────────────────────────────

const [CELL, COLUMNS, ROWS] = [66, 4, 3];

/** The outline of a piece whose top left corner is at (0, 0): knobs go out or in by turns, and none at the rim. */
function outline(column: number, row: number): string {
  // Continues a path that already stands at from. A knob of 1 bulges out of the piece, -1 cuts
  // into it, and 0 gives a straight side.
  const side = (from: Point, to: Point, knob: number): string => {
    const [dx, dy] = [(to[0] - from[0]) / 100, (to[1] - from[1]) / 100];
    // Both measures are hundredths of the side. The corners run clockwise, so (dy, -dx) points out
    // of the piece. On the top side, with a knob of 1, point(50, 25) is (33, -16.5), above the
    // edge.
    const point = (along: number, out: number) =>
      `${(from[0] + dx * along + dy * out * knob).toFixed(1)} ${(from[1] + dy * along - dx * out * knob).toFixed(1)}`;
    // The curve is the same read from either end, with 38 against 62 and 28 against 72. Neighbours
    // trace their common side in opposite directions, and fit only because of this.
    return knob
      ? `L${point(38, 0)}C${point(44, 6)} ${point(28, 24)} ${point(50, 25)}C${point(72, 24)} ${point(56, 6)} ${point(62, 0)}L${point(100, 0)}`
      : `L${point(100, 0)}`;
  };
  // Alternates like a chessboard, so two pieces that share a side have opposite signs.
  const out = (column + row) % 2 ? 1 : -1;
  const corners: Point[] = [
    [0, 0],
    [CELL, 0],
    [CELL, CELL],
    [0, CELL],
  ];
  // In the order of the corners: top, right, bottom, left. Piece (0, 0) has out = -1, so its right
  // side gets -1 * -1 = 1, a knob. Piece (1, 0) has out = 1, and its left side gets -1, the hole
  // for that knob.
  const knobs = [row > 0, column < COLUMNS - 1, row < ROWS - 1, column > 0].map((has, n) =>
    has ? out * (n % 2 ? -1 : 1) : 0,
  );
  // The remainder leads the last side back to the first corner.
  return `M0 0${corners.map((from, n) => side(from, corners[(n + 1) % 4], knobs[n])).join('')}z`;
}

function puzzle(): Svg {
  const [wide, high] = [CELL * COLUMNS, CELL * ROWS];
  // The whole picture of the puzzle, used for the board and again for the loose pieces. Its
  // numbers are fixed for 264 by 198, so a change of CELL, COLUMNS or ROWS must be carried over to
  // them.
  const motif = clipped(
    rect(0, 0, wide, high, '#ffffff'),
    rect(0, 0, wide, high, '#ffcf5a') +
      Array.from({ length: 12 }, (_, n) => {
        // A turn is 30 degrees. The radius of 260 reaches past the farthest corner, about 173
        // away, so the rays have no visible end. Each is half a turn wide and leaves a gap as
        // wide.
        const edge = (turn: number): Point => [
          132 + 260 * Math.cos((turn * Math.PI) / 6),
          112 + 260 * Math.sin((turn * Math.PI) / 6),
        ];
        return polygon([[132, 112], edge(n), edge(n + 0.5)], '#ffe08f');
      }).join('') +
      path('M0 160Q70 136 132 150T264 144V198H0z', '#57b877') +
      raised(icon('wrapped-gift', 54, 12, 160), 7, '#7a4a00'),
  );
  // Whatever is in more is spread last and would replace the transform if it held one.
  const piece = (column: number, row: number, fill: string, more = {}): Svg =>
    path(outline(column, row), fill, { transform: `translate(${column * CELL} ${row * CELL})`, ...more });
  // Row by row: n = 5 gives column 1 and row 1.
  const all = Array.from({ length: COLUMNS * ROWS }, (_, n): Point => [n % COLUMNS, Math.floor(n / COLUMNS)]);
  // Sets both the holes in the board and what the loose pieces show, so the two agree.
  const missing: Point[] = [
    [0, 0],
    [3, 1],
  ];
  const loose = ([column, row]: Point, x: number, y: number, turn: number): Svg => {
    // Brings the middle of the cell to (0, 0), so that the piece turns and grows about itself. For
    // [3, 1] the shift is -231 and -99.
    const middle = `translate(${-(column + 0.5) * CELL} ${-(row + 0.5) * CELL})`;
    // The white piece serves as the clip for the motif, so a loose piece carries just the part
    // that its hole lacks. The shadow lies inside the turned group, and its offset turns with the
    // piece.
    return group(
      group(piece(column, row, '#0c3f66', soft(0.35)), `translate(4 9) ${middle}`) +
        group(
          moulded(clipped(piece(column, row, '#ffffff'), motif), 4, '#7a4a00') +
            piece(column, row, 'none', { stroke: '#ffffff', 'stroke-width': 3 }),
          middle,
        ),
      `translate(${x} ${y}) rotate(${turn}) scale(1.08)`,
    );
  };
  // Flat pieces cover the motif where one is missing, and the others get an outline. The filter
  // compares columns and rows, as the arrays in all and missing are different objects even for the
  // same cell.
  return (
    Array.from({ length: 9 }, (_, n) => rect(0, n * 31 + 12, WIDTH, 3, '#ffffff', 0, soft(0.05))).join('') +
    group(
      at(
        362,
        30,
        rect(-10, -4, wide + 20, high + 20, '#0c3f66', 14, soft(0.35)) +
          moulded(rect(-12, -12, wide + 24, high + 24, '#e8b878', 16), 5, '#5a2a08') +
          motif +
          missing.map(([column, row]) => piece(column, row, '#b99f77')).join('') +
          all
            .filter((one) => !missing.some(([column, row]) => column === one[0] && row === one[1]))
            .map(([column, row]) =>
              piece(column, row, 'none', { stroke: '#ffffff', 'stroke-width': 2, 'stroke-opacity': 0.8 }),
            )
            .join(''),
      ) +
        loose(missing[0], 368, 80, -16) +
        loose(missing[1], 602, 182, 14),
      'translate(82 18) scale(0.87)',
    )
  );
}

// ── Word hunt: the four words on a string before a red gate ────────────────────────────────────────────────────────

function gate(): Svg {
  const hung: Point[] = [
    [418, 92],
    [480, 160],
    [546, 92],
    [608, 160],
  ];
  const studs = Array.from({ length: 30 }, (_, n) => {
    // Six to a row, in five rows: n = 8 lands at x 518 and y 86.
    const [x, y] = [434 + (n % 6) * 42, 36 + Math.floor(n / 6) * 50];
    return circle(x, y, 8, '#f2b94a');
  });
  // The words beside it stand in the shade, into which the gate runs.
  const light = gradient(
    [
      [0, '#b0262e', 0],
      [0.5, '#b0262e', 1],
    ],
    'right',
  );
  return (
    light.define +
    rect(300, 0, 358, HEIGHT, light.fill) +
    rect(515, 0, 5, HEIGHT, '#8c1c24') +
    raised(moulded(studs.join(''), 2.4, '#6b2a00'), 3) +
    path('M368 22Q513 54 658 22', 'none', { stroke: '#ffd980', 'stroke-width': 4 }) +
    circle(368, 22, 7, '#ffd980') +
    hung
      .map(([x, y], n) => {
        // The height of the string at x, worked out from the curve drawn above: 22 at both ends
        // and 38 in the middle, at x 513. For x 418 it is about 31. If that path changes, these
        // numbers must follow, or the threads will not start on the string.
        const top = 22 + 32 * (1 - ((x - 513) / 145) ** 2) * 0.5;
        // The thread ends 46 above the centre, where the paper begins, and the paper is painted
        // over it. Neighbours lean 3 degrees to opposite sides.
        return (
          stroke(
            [
              [x, top],
              [x, y - 46],
            ],
            '#ffd980',
            3,
          ) +
          circle(x, top, 5, '#ffd980') +
          group(
            raised(doorPaper(n, 46), 7, '#2c0008', 0.6) +
              stroke(
                [
                  [0, 46],
                  [0, 62],
                ],
                shade(papers[n], 1.15),
                7,
              ),
            `translate(${x} ${y}) rotate(${n % 2 ? 3 : -3})`,
          )
        );
      })
      .join('')
  );
}

// ── Lucky pigs: a family on its way into the new year ──────────────────────────────────────────────────────────────

function pigs(): Svg {
  const blossoms = [
    [600, 34],
    [632, 62],
    [570, 20],
    [640, 20],
    [604, 74],
    [548, 44],
  ].map(([x, y], n) => icon('cherry-blossom', x - 14, y - 14, 24 + (n % 3) * 6));
  const coins = [
    [350, 196, 26],
    [496, 206, 22],
    [590, 214, 28],
  ].map(
    ([x, y, size]) =>
      ellipse(x + size / 2, y + size * 0.96, size * 0.5, 4, '#7a5a10', soft(0.25)) + icon('coin', x, y, size),
  );
  /** It sits, and holds the luck that it brings. */
  const pig = (x: number, foot: number, size: number): Svg => {
    // Made anew for each pig, which also puts the definition into its own drawing.
    const skin = gradient([
      [0, '#ffc4d4'],
      [1, '#ec6f95'],
    ]);
    // Kept apart because each part is used twice: joined for the outline round the whole body,
    // then moulded one by one.
    const [belly, legs, arms] = [
      ellipse(0, -36, 46, 38, skin.fill),
      [-27, 27].map((side) => ellipse(side, -8, 20, 12, '#f58bab')).join(''),
      path('M-42 -58Q-58 -34 -24 -26M42 -58Q58 -34 24 -26', 'none', {
        stroke: '#f793b0',
        'stroke-width': 17,
        'stroke-linecap': 'round',
      }),
    ];
    // The pig is drawn in units of 164 with its feet at y 0; x is its left edge and foot the
    // ground. The coin comes after the belly and before the arms, so that the arms hold it, and
    // the head covers the top of the body.
    return (
      ellipse(x + size / 2, foot - size * 0.03, size * 0.42, size * 0.07, '#4b6a14', soft(0.45)) +
      at(
        x + size / 2,
        foot,
        skin.define +
          contour(belly + legs + arms, 6, 6) +
          moulded(belly, 6, '#8a1f4c') +
          moulded(legs, 4, '#8a1f4c') +
          icon('coin', -23, -54, 46) +
          moulded(arms, 4, '#8a1f4c') +
          icon('pig', -62, -168, 124),
        size / 164,
      )
    );
  };
  // Rays and glow share this centre, behind the head of the largest pig.
  const sun: Point = [474, 120];
  return (
    sunburst(...sun, 420, '#ffffff', 0.5, 14) +
    halo(...sun, 190, '#fff6cf', 1) +
    path('M0 214Q160 170 330 196T658 180V250H0z', '#8cc152') +
    path('M0 232Q200 196 400 216T658 204V250H0z', '#a3d468') +
    path(curve`M658 10Q610 30 560 24M628 22Q618 50 600 66`, 'none', {
      stroke: '#7a4b30',
      'stroke-width': 7,
      'stroke-linecap': 'round',
    }) +
    blossoms.join('') +
    pig(382, 228, 164) +
    pig(524, 226, 84) +
    pig(598, 224, 60) +
    coins.join('') +
    polygon(starPoints(386, 70, 10, 3, 4), '#fff6d0')
  );
}

/**
 * The two colours are the ends of the gradient behind each scene. The drawings are passed without
 * being called, as scene expects.
 */
export const festivalHeads = pictures('FCollect', {
  FCollect_Lovers_png: scene('#2a2468', '#b0508f', magpieBridge),
  FCollect_Pieces_png: scene('#1b6fa3', '#3a9cc9', puzzle),
  FCollect_Words_png: scene('#7d1a26', '#5e1220', gate),
  FCollect_Pig_png: scene('#d98a1f', '#f3b84a', pigs),
});
