/*
 * Paints the art of a stock exchange: night views of a business district, a trading floor,
 * rosettes, stairs, tiles and buttons. The wide views go through district, which paints sky and
 * towers and then lays the caller's drawing over them. Titles and sectors come from short lists,
 * whose order sets both the number in a file name and the colour. Window lights and price lines
 * follow from fixed numbers, so they are the same at each run.
 */
import { palette, shade } from '../paint/colour.ts';
import { company } from '../people/sideBySide.ts';
import { hosts } from '../people/presenters.ts';
import { icon, lit } from '../paint/icon.ts';
import { person } from '../people/person.ts';
import { beams, confetti, faced, framed, shine, softShadow } from '../paint/sceneParts.ts';
import {
  at,
  circle,
  clipped,
  ellipse,
  gradient,
  path,
  type Point,
  polygon,
  rect,
  starPoints,
  stroke,
  type Svg,
} from '../paint/svg.ts';
import { iconPicture, inner, itemWith, roundButton } from '../paint/widgets.ts';
import { picture, pictures } from '../recipe.ts';

const { blue, green, red, violet, orange, yellow } = palette;
/**
 * The width of the district views and of the printer, whose rails, towers and displays are
 * measured from it.
 */
const WIDTH = 658;
/**
 * Has to stay in the form of six hex digits, since openingBell appends 40 to it for a transparent
 * glow.
 */
const ICE = '#85f5ff';
/**
 * The height of each tower as a share of the picture. Thirteen towers in steps of 51, each 46
 * wide, end exactly at 658.
 */
const ROOFS = [0.3, 0.52, 0.38, 0.66, 0.44, 0.34, 0.58, 0.76, 0.48, 0.62, 0.4, 0.7, 0.5];
/**
 * Shares measured from the top, so a smaller number is a higher price: the line rises from 0.9 to
 * 0.14 with a few setbacks. The wall in openingBell and the display of the printer both use it.
 */
const CLIMB = [0.9, 0.78, 0.84, 0.62, 0.7, 0.5, 0.58, 0.3, 0.38, 0.14];

/** The financial district by night: dark enough for light letters. */
const district = (height: number, front: () => Svg = () => '') =>
  picture(
    WIDTH,
    height,
    () => {
      const sky = gradient(
        [
          [0, '#1b4f83'],
          [1, '#3a8ac6'],
        ],
        'across',
      );
      // Called by map, which passes the share and its place in the list.
      const tower = (share: number, n: number): Svg => {
        // A share of 0.3 in a view 216 high puts the roof at 151.2.
        const [x, top] = [n * 51, height * (1 - share)];
        // Three columns and six rows, of which a window is drawn when the sum divides by 4. In the
        // first tower these are windows 0, 4, 8, 12 and 16. The last two digits of the colour make
        // them faint enough for letters to stay readable.
        const windows = Array.from({ length: 18 }, (_, w) =>
          (w * 7 + n * 3) % 4 ? '' : rect(x + 8 + (w % 3) * 12, top + 10 + Math.floor(w / 3) * 20, 6, 9, '#ffe08a2e'),
        );
        // The tower keeps the full height of the view and so runs out at the bottom, where the
        // clip cuts it.
        return rect(x, top, 46, height, '#0b2f5a4d', 3) + windows.join('');
      };
      // The gradient is defined before the rectangle that is filled with it. The caller's drawing
      // comes last but inside the clip, so it may overshoot the edges as well.
      return clipped(
        rect(0, 0, WIDTH, height, '#fff', 18),
        sky.define + rect(0, 0, WIDTH, height, sky.fill) + ROOFS.map(tower).join('') + front(),
      );
    },
    { alone: true },
  );

/** The market opens: somebody rings the great bell above the rail, and the index climbs on the wall. */
function openingBell(): Svg {
  // The y of the rail's upper edge. The person is placed from it too, so both move together.
  const rail = 186;
  // Turns the shares into points: the first is 30, 160.2 and the last 309, 116.1, left of the
  // bell, which starts at 352.
  const line = CLIMB.map((y, n): Point => [30 + n * 31, 108 + y * 58]);
  // The line is stroked twice, broad and faint, then thin and bright, which makes it glow. The
  // exclamation mark holds as long as CLIMB isn't empty. Spreading the host first lets the
  // undefined entries after it empty his hands for the cheer. The rail follows the person and
  // covers what is below it.
  return (
    beams([432, 84], 420, 24, '#ffe9a8', 0.3) +
    shine(432, 90, 150, '#ffe27a', 0.95) +
    stroke(line, `${ICE}40`, 10) +
    stroke(line, ICE, 4) +
    circle(...line.at(-1)!, 8, '#ffffff') +
    company(rail + 34, [
      [{ ...hosts.Investor.who, holds: undefined, grasp: undefined, gesture: 'cheers', turn: -0.8, tilt: 5 }, 570, 0.5],
    ]) +
    rect(422, -6, 20, 26, '#f0a92a', 4, { stroke: '#4a2408', 'stroke-width': 3.5 }) +
    icon('bell', 352, 12, 160) +
    faced('#c23a55', 'down', (fill) => rect(-6, rail, WIDTH + 12, 40, fill)) +
    rect(0, rail + 4, WIDTH, 4, '#ffffff', 2, { 'fill-opacity': 0.45 })
  );
}

/** Above the trading floor: a light on the great bell, and the rail before it. */
function balcony(): Svg {
  // One outline for the bell's mount, the posts and the rail, so they look like one piece of work.
  const ink = { stroke: '#4a2408', 'stroke-width': 3.5 };
  // Posts start at 214 and the rail reaches down to 220, so drawing the rail later hides their
  // upper ends. They run on to 264, past the lower edge of a view 256 high.
  return (
    beams([558, 96], 560, 26, '#ffe9a8', 0.24) +
    shine(558, 100, 170, '#ffe27a', 0.95) +
    at(400, 0, confetti(258, 190, 24, 21, [yellow, red, green, '#ffffff', violet])) +
    rect(546, -6, 26, 26, '#f0a92a', 4, ink) +
    icon('bell', 464, 14, 190) +
    Array.from({ length: 14 }, (_, n) =>
      faced('#d58a45', 'right', (fill) => rect(8 + n * 49, 214, 18, 50, fill, 5, ink)),
    ).join('') +
    faced('#c23a55', 'down', (fill) => rect(-6, 198, WIDTH + 12, 22, fill, 8, ink)) +
    rect(0, 202, WIDTH, 4, '#ffffff', 2, { 'fill-opacity': 0.45 })
  );
}

/** The broker on the trading floor, and the room for what he says. */
const floor = picture(
  572,
  228,
  () => {
    // A rounded box from 154 to 562, with a tail on its left side that ends at 136, 128, beside
    // the broker.
    const says =
      'M172 10H544a18 18 0 0 1 18 18V200a18 18 0 0 1 -18 18H172a18 18 0 0 1 -18 -18V142L136 128L154 114V28a18 18 0 0 1 18 -18Z';
    // Six points, 14 apart. With a positive turn the line begins 44.8 below the screen's top and
    // ends 15.4 below it, so the price rises; otherwise the shares are flipped and it falls.
    const screenAt = (x: number, y: number, colour: string, turn: number): Svg =>
      rect(x, y, 92, 62, '#071a2e', 9, { stroke: '#6fa3cf', 'stroke-width': 4 }) +
      stroke(
        [0.8, 0.55, 0.66, 0.34, 0.46, 0.16].map((share, n): Point => [
          x + 12 + n * 14,
          y + 8 + 46 * (turn > 0 ? share : 1 - share),
        ]),
        colour,
        4.5,
      );
    // The broker is drawn before the bubble, so the bubble lies on top where they meet. Its path
    // is used twice, the first time moved by 2 and 5 as a shadow.
    return framed(
      572,
      228,
      faced('#1f5f9f', 'down', (fill) => rect(0, 0, 572, 228, fill)) +
        shine(80, 90, 160, '#8fe6ff', 0.75) +
        screenAt(8, 10, '#5ff0a8', 1) +
        at(-32, 46, person({ ...hosts.Broker.who, mood: 'smirks', gesture: 'points', tilt: 4 }), 0.55) +
        path(says, '#0a2038', { transform: 'translate(2 5)', 'fill-opacity': 0.4 }) +
        path(says, '#ffffff', { stroke: '#24405c', 'stroke-width': 4, 'stroke-linejoin': 'round' }),
    );
  },
  { alone: true },
);

/** A company's first day: the great bell, and room for the words at its left. */
const debut = district(
  340,
  () =>
    beams([500, 140], 520, 24, '#ffe9a8', 0.26) +
    shine(500, 150, 210, '#ffe27a', 0.95) +
    faced('#b9743f', 'down', (fill) => rect(0, 290, WIDTH, 60, fill)) +
    rect(0, 288, WIDTH, 5, '#ffe0ac') +
    softShadow(500, 300, 130, 0.5) +
    faced('#ffc53d', 'right', (fill) => ellipse(500, 300, 126, 18, fill, { stroke: '#5a3208', 'stroke-width': 4 })) +
    icon('bell', 396, 86, 212) +
    at(390, 0, confetti(268, 270, 32, 11, [yellow, red, green, '#ffffff', violet])),
);

/** A title in the light: its rosette lies over the middle. */
const honour = picture(
  572,
  276,
  () =>
    framed(
      572,
      276,
      faced('#2f6fd0', 'down', (fill) => rect(0, 0, 572, 276, fill)) +
        beams([286, 124], 400, 22, '#fff3c4', 0.4) +
        shine(286, 124, 190, '#ffe27a', 0.95) +
        softShadow(286, 254, 150, 0.5) +
        faced('#ffc53d', 'right', (fill) =>
          ellipse(286, 242, 150, 22, fill, { stroke: '#5a3208', 'stroke-width': 4 }),
        ) +
        faced('#d8405c', 'right', (fill) => ellipse(286, 235, 140, 17, fill)) +
        confetti(572, 220, 54, 4, [yellow, red, green, '#ffffff', violet]),
    ),
  { alone: true },
);

/** Those who sell and those who buy, between their orders. */
const duel = picture(548, 84, () => {
  // Half of 548 is 274, so the two sides meet in the middle, where the lightning bolt covers the
  // seam.
  const half = (x: number, colour: string): Svg => faced(colour, 'down', (fill) => rect(x, 0, 274, 84, fill), 0.72);
  return framed(
    548,
    84,
    half(0, '#2fa56a') +
      half(274, '#e2566c') +
      polygon(
        [
          [284, -4],
          [256, 46],
          [276, 46],
          [254, 88],
          [310, 34],
          [286, 34],
          [310, -4],
        ],
        '#ffe27a',
        { stroke: '#7a4a0c', 'stroke-width': 4, 'stroke-linejoin': 'round' },
      ) +
      shine(150, 44, 90, '#eaffd8', 0.7) +
      shine(400, 44, 90, '#ffe6dc', 0.7) +
      icon('bear', 110, 2, 82) +
      icon('ox', 360, 2, 82),
  );
});

/** Paper with holes along both edges and a dashed line where the next record begins. */
const tape = picture(
  160,
  60,
  () =>
    rect(0, 0, 160, 60, '#fffdf4') +
    rect(0, 0, 4, 60, '#d9d2bd') +
    rect(156, 0, 4, 60, '#d9d2bd') +
    [18, 142].map((x) => circle(x, 30, 6, '#1b4467')).join('') +
    Array.from({ length: 6 }, (_, n) => rect(34 + n * 16, 57, 9, 3, '#b9ad8c', 1)).join(''),
  { grid: [34, 4, 92, 8] },
);

/** The slot that the tape comes out of. */
const printer = picture(WIDTH, 76, () => {
  const body = gradient([
    [0, '#6f8fa8'],
    [1, '#2c4a63'],
  ]);
  // The paper starts inside the slot, at 60, and reaches the lower edge at 76, so a tape placed
  // right below seems to continue it. The price line runs from 478 to 613, within the small
  // display that spans 468 to 628.
  return (
    body.define +
    rect(0, 0, WIDTH, 76, body.fill, 18) +
    rect(14, 50, WIDTH - 28, 18, '#0c1f30', 9) +
    rect(28, 60, WIDTH - 56, 16, '#fffdf4') +
    circle(40, 26, 9, '#5ff0c0') +
    circle(68, 26, 9, '#ffc53d') +
    rect(WIDTH - 190, 14, 160, 24, '#0c1f30', 6) +
    stroke(
      CLIMB.map((y, n): Point => [WIDTH - 180 + n * 15, 17 + y * 17]),
      ICE,
      3,
    )
  );
});

/** The board that shows one stock's price. */
const screen = picture(
  120,
  120,
  () =>
    rect(0, 0, 120, 120, '#5f8fb8', 18) +
    rect(5, 5, 110, 108, '#081d33', 14) +
    Array.from({ length: 11 }, (_, n) => rect(10, 12 + n * 9, 100, 1, '#85f5ff', 0, { 'fill-opacity': 0.08 })).join(''),
  { grid: inner(120, 120, 24) },
);

/** By level: the sign of the title, and its colour. */
const TITLES = [
  ['seedling', green],
  ['abacus', blue],
  ['chart-increasing', violet],
  ['gem-stone', orange],
  ['ox', red],
  ['crown', yellow],
] as const;

/** A rosette that gains a star with every level. */
const rosette = (sign: string, colour: string, level: number) =>
  picture(200, 200, () => {
    // As many stars as the level, from one to six.
    const stars = Array.from({ length: level }, (_, n) => {
      // Spreads the stars evenly around zero, 0.36 radians apart: at level 3 the turns are -0.36,
      // 0 and 0.36, at level 1 there is a single 0.
      const turn = (n - (level - 1) / 2) * 0.36;
      // Sine gives x and cosine gives y, so a turn of zero points straight down, to 100, 168. The
      // stars thus gather along the lower rim.
      const corners = starPoints(100 + 76 * Math.sin(turn), 92 + 76 * Math.cos(turn), 15, 7);
      return polygon(corners, '#ffe27a', { stroke: '#b9770e', 'stroke-width': 2, 'stroke-linejoin': 'round' });
    });
    // The ribbons come first and hang out from behind the disc. The toothed edge also grows with
    // the level, from 10 points at level 1 to 20 at level 6. Sign and stars stay outside lit, on
    // top of the finished rosette.
    return (
      lit(
        path('M58 120L30 188L58 182L72 199L98 140ZM142 120L170 188L142 182L128 199L102 140Z', shade(colour, 0.7)) +
          polygon(starPoints(100, 92, 88, 78, 8 + 2 * level), '#f2b632') +
          circle(100, 92, 72, colour) +
          circle(100, 92, 57, shade(colour, 1.75)),
        0,
        0,
        200,
      ) +
      icon(sign, 59, 50, 82) +
      stars.join('')
    );
  });

/** The front of a stair, as high as its title is: only the tread keeps its size. */
const stair = (light: string, face: string, dark: string) =>
  picture(
    108,
    120,
    () => {
      // Runs from the face colour into the dark one over the front below the tread.
      const front = gradient([
        [0, face],
        [1, dark],
      ]);
      // The tread is drawn last, over the top of the front, and is 24 high. The grid leaves 26 at
      // the top, so the tread lies outside the part that stretches; a thicker tread would need a
      // larger number there.
      return (
        front.define +
        rect(1, 8, 106, 112, shade(dark, 0.42), 8) +
        rect(5, 12, 98, 105, front.fill, 5) +
        rect(5, 22, 6, 92, light, 2, { 'fill-opacity': 0.6 }) +
        rect(92, 22, 11, 94, shade(dark, 0.7), 3, { 'fill-opacity': 0.5 }) +
        rect(5, 22, 98, 6, shade(dark, 0.5), 0, { 'fill-opacity': 0.45 }) +
        rect(0, 0, 108, 24, shade(dark, 0.42), 9) +
        rect(3, 3, 102, 17, light, 6) +
        rect(9, 5, 90, 5, '#ffffff', 2.5, { 'fill-opacity': 0.65 })
      );
    },
    { grid: inner(108, 120, 12, 26) },
  );

/** A lit field of the market's board. */
const lamp = (colour: string) =>
  picture(
    120,
    120,
    () => {
      // The glass is derived from the one colour given, lighter at one end and darker at the
      // other.
      const glass = gradient([
        [0, shade(colour, 1.16)],
        [1, shade(colour, 0.72)],
      ]);
      // The glass ends at 114 of 120, and the dark ground below it shows as a thick lower edge.
      // Its corners have a radius of 22, which the grid's margin of 30 keeps whole.
      return (
        glass.define +
        rect(0, 0, 120, 120, shade(colour, 0.45), 22) +
        rect(3, 2, 114, 112, glass.fill, 20) +
        rect(12, 8, 96, 5, '#ffffff', 2.5, { 'fill-opacity': 0.4 })
      );
    },
    { grid: inner(120, 120, 30) },
  );

/**
 * The sign flips the x offsets: with 1 the tip lies 8 to the right of the middle, with -1 it lies
 * 8 to the left.
 */
const pageArrow = (way: 1 | -1) =>
  roundButton(68, blue, (middle) =>
    stroke(
      [
        [middle - 5 * way, middle - 14],
        [middle + 8 * way, middle - 1],
        [middle - 5 * way, middle + 12],
      ],
      '#ffffff',
      7,
    ),
  );

/**
 * Goes by the same index as PLATES, so the two lists must keep the same length and order: the
 * first sign gets red, the last green.
 */
const SECTORS = [red, orange, violet, green];

/** A sector's sign on a thick tile of its own colour. */
const sector = (sign: string, n: number): Svg => {
  // The index picks the colour, while the sign comes from the caller, who has to pass a matching
  // pair.
  const colour = SECTORS[n];
  // The coloured face ends at 116, and the 12 of dark ground left under it make the tile look
  // thick.
  return (
    rect(0, 0, 124, 128, shade(colour, 0.42), 26) +
    faced(colour, 'across', (fill) => rect(4, 4, 116, 112, fill, 22), 0.86) +
    shine(56, 52, 58, '#ffffff', 0.7) +
    rect(16, 9, 92, 5, '#ffffff', 2.5, { 'fill-opacity': 0.5 }) +
    icon(sign, 17, 15, 90)
  );
};

/** The four of them on a shelf. */
const sectors = (): Svg => PLATES.map((sign, n) => at(22 + n * 134, 34, sector(sign, n))).join('');

/** Where a sector's privilege building stands: on a lot of its own, in the light, under the name of its sector. */
const estate = (colour: string) =>
  picture(
    322,
    272,
    () =>
      rect(0, 0, 322, 272, shade(colour, 0.35), 22) +
      clipped(
        rect(4, 4, 314, 264, '#ffffff', 18),
        faced(colour, 'down', (fill) => rect(0, 0, 322, 272, fill), 0.62) +
          beams([161, 150], 330, 14, '#ffffff', 0.16) +
          shine(161, 150, 170, '#fffbe0', 0.95) +
          softShadow(161, 232, 150, 0.5, shade(colour, 0.25)) +
          rect(0, 0, 322, 54, shade(colour, 0.42)) +
          rect(0, 50, 322, 5, '#ffd24a') +
          rect(12, 8, 298, 4, '#ffffff', 2, { 'fill-opacity': 0.25 }),
      ),
    { alone: true },
  );

/**
 * Used by sectors further up, which works because that function is first called after this line.
 * It has to stay above bourse, which reads it at once.
 */
const PLATES = ['shopping-bags', 'steaming-bowl', 'ring', 'ferris-wheel'];

/**
 * The names count from 1 and the lists from 0, so each entry adds one. FBourse_Sectors_png borrows
 * just the drawing of a district 188 high, through draw, and puts the four tiles on it. They are
 * 134 apart from 22 on, so the last ends at 548 in a width of 572.
 */
export const bourse = pictures('FBourse', {
  ...Object.fromEntries(TITLES.map(([sign, colour], n) => [`FBourse_Title${n + 1}_png`, rosette(sign, colour, n + 1)])),
  ...Object.fromEntries(PLATES.map((sign, n) => [`FBourse_Plate${n + 1}_png`, iconPicture(sign, 110)])),
  ...Object.fromEntries(
    PLATES.map((sign, n) => [`FBourse_Sector${n + 1}_png`, picture(124, 128, () => sector(sign, n))]),
  ),
  ...Object.fromEntries(SECTORS.map((colour, n) => [`FBourse_Estate${n + 1}_png`, estate(colour)])),
  FBourse_Floor_png: district(216, openingBell),
  FBourse_Bell_png: district(256, balcony),
  FBourse_Screen_png: screen,
  FBourse_Broker_png: floor,
  FBourse_Duel_png: duel,
  FBourse_Honour_png: honour,
  FBourse_Debut_png: debut,
  /** The top title stands in the light, above the roofs. */
  FBourse_Climb_png: district(
    420,
    () => beams([600, 70], 620, 26, '#ffe9a8', 0.2) + shine(600, 80, 210, '#ffe27a', 0.95),
  ),
  FBourse_Tape_png: tape,
  FBourse_Printer_png: printer,
  FBourse_Step_png: stair('#7fb2dc', '#3f78ad', '#1d4a7c'),
  FBourse_StepGold_png: stair('#fff3b8', '#ffc845', '#c27a12'),
  FBourse_Lamp_png: lamp('#5b87ad'),
  FBourse_Sectors_png: picture(572, 188, () =>
    clipped(rect(0, 0, 572, 188, '#ffffff', 18), district(188).draw() + sectors()),
  ),
  FBourse_Left_png: pageArrow(-1),
  FBourse_Right_png: pageArrow(1),
  FBourse_Gift_png: iconPicture('wrapped-gift', 64),
  FBourse_Trades_png: iconPicture('receipt', 116),
  FBourse_Holdings_png: iconPicture('briefcase', 116),
  FBourse_Market_png: iconPicture('chart-increasing', 116),
  FBourse_Privilege_png: itemWith('office-building', 'crown'),
  FBourse_Ground_png: iconPicture('triangular-ruler', 40),
  FBourse_Reach_png: iconPicture('satellite-antenna', 40),
  FBourse_Residents_png: iconPicture('house-with-garden', 40),
  FBourse_Visitors_png: iconPicture('person-walking', 64),
  FBourse_People_png: iconPicture('busts-in-silhouette', 40),
  FBourse_Bought_png: iconPicture('scroll', 84),
  FBourse_Sold_png: iconPicture('money-bag', 84),
  FBourse_News_png: iconPicture('newspaper', 48),
  FBourse_Waiting_png: iconPicture('hourglass-not-done', 110),
});
