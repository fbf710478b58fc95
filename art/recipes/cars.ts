/*
 * Draws the cars in side view and the places where they are shown: an auction, a showroom and the
 * bays of a garage. A `Model` holds only outlines and measures, and `sideView` turns it into a
 * shaded car with depth, glass, lamps and wheels. The numbered car pictures and the auction scene
 * both go through that one function, so a change to it reaches them all. The scenes are stacks of
 * SVG strings in painting order, mostly clipped to rounded corners.
 */
import { paints } from '../city/car.ts';
import { shade } from '../paint/colour.ts';
import { icon, tinted } from '../paint/icon.ts';
import { hosts } from '../people/presenters.ts';
import { person } from '../people/person.ts';
import { beams, faced, framed, shine } from '../paint/sceneParts.ts';
import { chunky } from '../paint/moulded.ts';
import {
  at,
  circle,
  clipped,
  ellipse,
  gradient,
  path,
  polygon,
  rect,
  starPoints,
  stroke,
  type Svg,
} from '../paint/svg.ts';
import { halo, sunburst } from '../paint/sunburst.ts';
import { numbered, picture, pictures } from '../recipe.ts';

/** A thick little car that heads right, seen from its side and a little from before and above. Its wheels stand on y = 118. */
interface Model {
  /**
   * The base colour. Coat, depth, door lines, sill and window frames are all shaded from it, so
   * replacing this one value repaints the car. Stripe, `behind` and `extra` carry their own
   * colours and stay as they are.
   */
  paint: string;
  /** The side that is towards us. */
  body: string;
  /**
   * One path for each pane, in the same coordinates as `body`. An empty list is allowed and gives
   * an open car.
   */
  windows: string[];
  /** Upper and lower end of the windscreen. */
  screen: [number, number, number, number];
  /**
   * The x of each upright door line; its handle is placed 7 to the right.
   */
  doors: number[];
  /** Rear axle, front axle, radius. */
  wheels: [number, number, number];
  /** The ends of the body, and the height of the lamps. */
  lamps: [number, number, number];
  /** A stripe along the flank. */
  stripe?: string;
  /** What is seen over the side: roof racks, seats. */
  behind?: Svg;
  /**
   * Painted over body, panes and lamps, but under the two near wheels.
   */
  extra?: Svg;
}

const [INK, GOLD] = ['#2a2433', '#ffc93a'];
const GLASS = ['#c4f0ff', '#3f9be0', '#1c4f96'] as const;
/** So far the side that is turned away lies to the right and up. */
const [ASIDE, UP] = [17, 9];

/**
 * The lighter copy, 7 to the right and 4 up, is drawn first and shows as the far side of the case.
 * The straps sit at fixed shares of the width, so they suit a case of any width.
 */
const luggage = (x: number, y: number, wide: number, high: number, colour: string): Svg =>
  rect(x + 7, y - 4, wide, high, shade(colour, 1.3), 4) +
  rect(x, y, wide, high, colour, 4) +
  rect(x + wide * 0.24, y, 4, high, shade(colour, 0.66)) +
  rect(x + wide * 0.66, y, 4, high, shade(colour, 0.66));

// oxfmt-ignore
const models: Model[] = [
  { paint: '#ffbe1e', body: 'M12 98C6 76 22 62 46 58C54 30 78 20 104 20C134 20 150 36 158 57C184 60 197 72 197 90V98Q197 105 190 105H19Q12 105 12 98Z',
    windows: ['M58 56C64 38 78 30 98 30V56Z', 'M106 30C126 30 138 40 145 56H106Z'], screen: [133, 28, 157, 56], doors: [102], wheels: [54, 156, 22], lamps: [14, 194, 76] },
  { paint: '#22b873', body: 'M14 98V50Q14 42 19 36L30 22Q34 17 42 17H122Q131 17 137 25L156 54Q190 57 193 78V98Q193 105 186 105H21Q14 105 14 98Z',
    windows: ['M27 54L41 29H80V54Z', 'M88 29H124L142 54H88Z'], screen: [133, 21, 156, 54], doors: [84], wheels: [52, 154, 21], lamps: [15, 191, 74],
    stripe: '#ffffff' },
  { paint: '#2f8fec', body: 'M8 98V60L21 34Q25 27 34 27H130Q139 27 145 34L162 57Q195 60 199 80V98Q199 105 192 105H15Q8 105 8 98Z',
    windows: ['M20 57L31 37H62V57Z', 'M69 37H100V57H69Z', 'M107 37H134L149 57H107Z'], screen: [141, 30, 162, 57], doors: [66, 104], wheels: [48, 160, 21], lamps: [9, 197, 76],
    stripe: '#e8a45a', behind: luggage(44, 8, 46, 19, '#c9783a') + luggage(96, 14, 30, 13, '#f0425c') },
  { paint: '#ff8a1e', body: 'M20 88V26Q20 15 31 15H124Q133 15 136 23L147 50H188Q200 50 200 61V88Q200 96 193 96H27Q20 96 20 88Z',
    windows: ['M31 50V26H62V50Z', 'M70 26H102V50H70Z', 'M110 26H125L135 50H110Z'], screen: [134, 19, 146, 49], doors: [66, 106], wheels: [56, 160, 26], lamps: [20, 198, 66],
    behind: rect(6, 40, 20, 44, INK, 8) + rect(10, 48, 8, 28, '#8a93a8', 4) },
  { paint: '#b9c9da', body: 'M6 98Q2 72 36 66C56 40 78 32 106 32C134 32 150 44 164 62Q200 65 204 86V98Q204 105 197 105H13Q6 105 6 98Z',
    windows: ['M52 64C64 48 78 42 100 42V64Z', 'M108 42C128 42 138 50 149 64H108Z'], screen: [138, 39, 163, 61], doors: [104], wheels: [48, 162, 21], lamps: [8, 201, 78],
    stripe: '#2f8fec' },
  { paint: '#f0283f', body: 'M6 98Q0 64 36 60H62Q76 70 100 70H130Q198 62 205 88V98Q205 105 198 105H13Q6 105 6 98Z',
    windows: [], screen: [0, 0, 0, 0], doors: [106], wheels: [48, 162, 22], lamps: [8, 202, 78], stripe: '#ffffff',
    behind: path('M74 74L66 40Q70 32 80 34Q88 36 90 44L98 74Z', '#ffe0b0') + path('M92 72L86 42Q90 34 98 36Q106 38 108 46L114 72Z', '#e8b878') +
      path('M122 40L139 32L160 64L140 72Z', '#a9e4ff') + path('M122 40L139 32L160 64L140 72Z', 'none', { stroke: '#e8eef6', 'stroke-width': 5, 'stroke-linejoin': 'round' }) +
      stroke([[110, 56], [120, 72]], INK, 6) },
  { paint: '#39415e', body: 'M4 98V74L46 63C72 40 100 38 120 43C138 48 152 60 166 70Q200 73 208 91L207 98Q206 105 199 105H11Q4 105 4 98Z',
    windows: ['M62 64C76 50 94 47 108 49V66Z', 'M115 50C128 53 138 60 148 69L115 67Z'], screen: [134, 49, 164, 69], doors: [111], wheels: [47, 164, 22], lamps: [6, 204, 82],
    stripe: GOLD, behind: path('M2 46Q0 42 6 42L50 47Q54 48 53 53L34 55V68H24V55L6 53Q2 52 2 46Z', GOLD) },
  { paint: '#fff3dc', body: 'M2 98V68Q4 58 26 56L38 35Q42 28 50 28H146Q155 28 159 35L171 56Q203 58 207 76V98Q207 105 200 105H9Q2 105 2 98Z',
    windows: ['M36 56L46 38H68V56Z', 'M75 38H100V56H75Z', 'M107 38H130V56H107Z', 'M137 38H147L158 56H137Z'], screen: [155, 31, 170, 55], doors: [71, 103, 133], wheels: [42, 166, 21], lamps: [3, 205, 74],
    stripe: GOLD, extra: polygon(starPoints(203, 50, 9, 4), GOLD) },
];

/**
 * Everything but the line width and the small shift of one disc is a share of `r`, so a wheel of
 * any size keeps its look. The discs go from large to small, and the bolts must follow the light
 * one or it would hide them.
 */
const wheel = (x: number, y: number, r: number): Svg =>
  circle(x, y, r, INK) +
  circle(x, y, r * 0.86, '#4a4358') +
  circle(x + 0.6, y + 0.8, r * 0.64, '#8291ab') +
  circle(x, y, r * 0.6, '#f2f7fd') +
  Array.from({ length: 5 }, (_, n) => {
    const turn = (n * Math.PI * 2) / 5 - 0.3;
    return circle(x + Math.cos(turn) * r * 0.36, y + Math.sin(turn) * r * 0.36, r * 0.12, '#5d6b86');
  }).join('') +
  circle(x, y, r * 0.16, GOLD) +
  path(`M${x - r * 0.74} ${y - r * 0.1}A${r * 0.76} ${r * 0.76} 0 0 1 ${x - r * 0.1} ${y - r * 0.74}`, 'none', {
    stroke: '#ffffff',
    'stroke-width': 2.4,
    'stroke-linecap': 'round',
    'stroke-opacity': 0.5,
  });

/**
 * Works in the model's coordinates and returns the definitions together with the shapes, so the
 * result can be moved and scaled as one piece, as the auction does with a factor of 1.4.
 */
function sideView({ paint, body, windows, screen, doors, wheels, lamps, stripe, behind = '', extra = '' }: Model): Svg {
  const [rear, front, r] = wheels;
  const [back, nose, y] = lamps;
  const coat = gradient([
    [0, shade(paint, 1.4)],
    [0.5, paint],
    [0.78, shade(paint, 0.9)],
    [1, shade(paint, 0.66)],
  ]);
  const above = gradient([
    [0, shade(paint, 1.6)],
    [0.56, shade(paint, 1.42)],
    [0.72, shade(paint, 0.82)],
    [1, shade(paint, 0.6)],
  ]);
  const glass = gradient([
    [0, GLASS[0]],
    [0.55, GLASS[1]],
    [1, GLASS[2]],
  ]);
  // The centre lies one radius above the ground line at 118, so wheels of all sizes touch it: a
  // radius of 22 gives 96, and 26 gives 92.
  const axle = 118 - r;
  // The depth is the body's outline repeated 17 times, from the farthest copy at (17, -9) to the
  // nearest at about (1, -0.5). The far ones must come first, so that nearer ones cover them.
  // Offset 0 is left out because the body itself is painted there.
  const depth = Array.from({ length: ASIDE }, (_, n) =>
    at(ASIDE - n, -UP * (1 - n / ASIDE), path(body, above.fill)),
  ).join('');
  const [x1, y1, x2, y2] = screen;
  // A lower x of 0 means no windscreen, which is how the open model skips it. Otherwise two
  // corners lie on the near side and two are moved over by `ASIDE` and `UP`. The values 133, 28,
  // 157, 56 give (136, 28), (149, 21), (172, 46) and (159, 54).
  const windscreen = x2
    ? polygon(
        [
          [x1 + 3, y1],
          [x1 + ASIDE - 1, y1 - UP + 2],
          [x2 + ASIDE - 2, y2 - UP - 1],
          [x2 + 2, y2 - 2],
        ],
        GLASS[0],
        { stroke: '#ffffff', 'stroke-width': 1.5, 'stroke-linejoin': 'round' },
      )
    : '';
  // The bands run across the whole picture and are cut to shape later by the clip with `body`;
  // without that clip they would stick out beyond the car. The wheel arches come last so that they
  // cover stripe, sill and door lines.
  const flank =
    (stripe ? rect(0, y + 7, 225, 6, stripe) : '') +
    rect(0, axle + 4, 225, 30, shade(paint, 0.5)) +
    path(`M${back + 14} ${y - 7}H${nose - 22}`, 'none', {
      stroke: '#ffffff',
      'stroke-width': 6,
      'stroke-linecap': 'round',
      'stroke-opacity': 0.75,
    }) +
    doors
      .map((x) => rect(x - 1, y - 22, 2.4, 50, shade(paint, 0.55)) + rect(x + 7, y + 1, 12, 4, shade(paint, 0.5), 2))
      .join('') +
    [rear, front].map((x) => circle(x, axle, r + 5, shade(paint, 0.36))).join('');
  // The glare is one set of slanting streaks in the car's coordinates, clipped to each pane in
  // turn. It therefore runs on from window to window as a single reflection. The clip comes after
  // the pane, which would otherwise hide the streaks.
  const panes = windows
    .map(
      (pane) =>
        path(pane, glass.fill, { stroke: shade(paint, 0.5), 'stroke-width': 2.4, 'stroke-linejoin': 'round' }) +
        clipped(
          path(pane, '#000000'),
          path('M40 0L56 0L30 80L14 80ZM110 0L130 0L104 80L84 80ZM146 0L152 0L126 80L120 80Z', '#ffffff', {
            'fill-opacity': 0.5,
          }),
        ),
    )
    .join('');
  // The parameter `at` is the lamp's y and hides the imported function of that name inside this
  // helper.
  const lamp = (x: number, at: number, rx: number): Svg =>
    ellipse(x, at, rx, 8, '#ffffff') + ellipse(x + 0.5, at + 0.5, rx * 0.7, 5.6, '#ffe36a');
  // The order carries the perspective: far wheels, things behind, depth, windscreen and far lamp,
  // then the near side with its panes, and the near wheels last, over their arches. The shadow
  // stays outside `chunky` and so gets no treatment from it. Its half width follows the body:
  // lamps at 14 and 194 give 90 + 9 = 99.
  return (
    coat.define +
    above.define +
    glass.define +
    ellipse(113, 118, (nose - back) / 2 + 9, 8, '#10203c', { 'fill-opacity': 0.45 }) +
    chunky(
      [rear, front].map((x) => circle(x + ASIDE - 2, axle - 3, r - 1, INK)).join('') +
        behind +
        depth +
        windscreen +
        lamp(nose + 12, y - 3, 4) +
        path(body, coat.fill) +
        clipped(path(body, '#000000'), flank) +
        panes +
        lamp(nose - 3, y + 1, 7) +
        rect(back - 2, y - 6, 8, 14, '#f0283f', 3) +
        path(`M${nose - 12} ${axle + 3}H${nose + 6}L${nose + 16} ${axle - 2}`, 'none', {
          stroke: '#eef4fb',
          'stroke-width': 6,
          'stroke-linecap': 'round',
          'stroke-linejoin': 'round',
        }) +
        extra +
        wheel(rear, axle, r) +
        wheel(front, axle, r),
      4,
      1.4,
    )
  );
}

/** Cars are known by fifty pictures at most: the models, and then the same in other paints. */
export const cars = pictures(
  'Cars',
  numbered(49, (n) => {
    // Numbers count from 1 and go round the eight models, so 1 and 9 share a shape.
    const model = models[(n - 1) % models.length];
    // The first eight keep their own paint. After that the index moves on by one more in each
    // round: the first model takes 9 + 1 = 10 at number 9 and 17 + 2 = 19 at number 17, each
    // wrapped to the list's length. So a shape steps through the paints by nine, not by eight.
    // Changing the number of models or paints gives existing car numbers another look.
    const paint = n <= models.length ? model.paint : paints[(n + Math.floor(n / models.length)) % paints.length];
    return [[`Car${n}_png`, picture(225, 130, () => sideView({ ...model, paint }))]];
  }),
);

const beam = (x: number, spread: number, y: number, opacity = 0.16): Svg => {
  const light = gradient([
    [0, '#ffffff', opacity * 1.6],
    [1, '#ffffff', opacity * 0.3],
  ]);
  // The beam starts 20 wide at the top edge and is twice `spread` wide at `y`. With the usual
  // opacity of 0.16 the gradient runs from 0.256 to 0.048.
  return (
    light.define +
    polygon(
      [
        [x - 10, 0],
        [x + 10, 0],
        [x + spread, y],
        [x - spread, y],
      ],
      light.fill,
    )
  );
};

/** A thick round stage with lamps along its edge, by the middle of its upper side. */
function stage(x: number, y: number, rx: number, high: number, colour: string): Svg {
  const ry = rx * 0.16;
  const side = gradient(
    [
      [0, shade(colour, 1.3)],
      [0.5, colour],
      [1, shade(colour, 0.5)],
    ],
    'right',
  );
  const top = gradient(
    [
      [0, '#ffffff'],
      [0.6, '#d8ecff'],
      [1, '#8fbcec'],
    ],
    'radial',
  );
  const lamps = Array.from({ length: 13 }, (_, n) => {
    // The angles cover only the lower half of the ellipse, which is the edge turned towards us.
    // The added half step keeps lamps off both ends, so the first is at about 7 degrees, the
    // seventh at 90 and the last at about 173.
    const turn = (Math.PI * (n + 0.5)) / 13;
    const [cx, cy] = [x + Math.cos(turn) * rx * 0.99, y + Math.sin(turn) * ry + high * 0.56];
    return circle(cx, cy, high * 0.2, '#ffd23a') + circle(cx - 1, cy - 1, high * 0.1, '#ffffff');
  });
  // The wall closes with a straight line at `y`, which the gold ellipse painted after it hides.
  // The pale top is slightly smaller than that ellipse and leaves a gold rim around it.
  return (
    side.define +
    top.define +
    ellipse(x + 6, y + high + 8, rx * 1.05, ry * 1.1, '#05122c', { 'fill-opacity': 0.5 }) +
    chunky(
      path(`M${x - rx} ${y}V${y + high}A${rx} ${ry} 0 0 0 ${x + rx} ${y + high}V${y}Z`, side.fill) +
        lamps.join('') +
        ellipse(x, y, rx, ry, '#ffc93a') +
        ellipse(x, y - 1, rx * 0.95, ry * 0.92, top.fill),
      4,
    )
  );
}

const curtain = (x: number, wide: number, high: number): Svg => {
  const folds = 4;
  const fold = gradient(
    [
      [0, '#8f1230'],
      [0.4, '#f0425c'],
      [1, '#8f1230'],
    ],
    'right',
  );
  return (
    fold.define +
    Array.from({ length: folds }, (_, n) => {
      const step = wide / folds;
      // The hem starts 12 above `high` and sags in the middle of each fold. The control point is
      // 16 lower, so the curve itself drops by 8: a height of 330 has its lowest points at 326.
      return path(`M${x + n * step} 0H${x + (n + 1) * step}V${high - 12}q${-step / 2} 16 ${-step} 0Z`, fold.fill);
    }).join('')
  );
};

/** The car in the light, and who calls the bids. */
const calling = picture(572, 210, () =>
  framed(
    572,
    210,
    faced('#3b6fc4', 'right', (fill) => rect(0, 0, 572, 210, fill)) +
      Array.from({ length: 13 }, (_, n) => rect(n * 47, 0, 13, 168, '#12285a', 0, { 'fill-opacity': 0.22 })).join('') +
      beams([370, -30], 330, 16, '#fff3c4', 0.3) +
      shine(370, 110, 170, '#ffeaa8', 0.85) +
      faced('#b9783f', 'down', (fill) => rect(0, 164, 572, 50, fill)) +
      rect(0, 164, 572, 4, '#ffdca0') +
      ellipse(372, 186, 176, 20, '#3a2010', { 'fill-opacity': 0.5 }) +
      faced('#ffc53d', 'right', (fill) => ellipse(372, 181, 176, 20, fill)) +
      ellipse(372, 177, 170, 17, '#f4fbff') +
      at(216, 12, sideView(models[5]), 1.4) +
      at(-18, 14, person({ ...hosts.Showman.who, gesture: 'explains' }), 0.56),
  ),
);

export const showroom = pictures('FCar', {
  FCar_Calling_png: calling,
  FCar_Showroom_png: picture(658, 470, () => {
    const wall = gradient([
      [0, '#152a6e'],
      [0.6, '#2a6fd8'],
      [1, '#6ac4ff'],
    ]);
    const floor = gradient([
      [0, '#3f7ed0'],
      [0.3, '#1f4f9c'],
      [1, '#10285a'],
    ]);
    const bench = gradient([
      [0, '#b01c3a'],
      [1, '#5c0c24'],
    ]);
    // The beams reach down to y = 330, and the floor, painted after them from 288 on, cuts them
    // off at the wall's foot. Both curtains begin or end 14 outside the picture and rely on the
    // clip to trim them.
    return clipped(
      rect(0, 0, 658, 470, '#000000', 18),
      wall.define +
        floor.define +
        bench.define +
        rect(0, 0, 658, 292, wall.fill) +
        sunburst(329, 250, 420, '#ffffff', 0.42, 18) +
        halo(329, 250, 230, '#ffffff', 0.75) +
        beam(150, 110, 330) +
        beam(508, 110, 330) +
        rect(0, 288, 658, 184, floor.fill) +
        rect(0, 286, 658, 5, '#a9dcff') +
        chunky(curtain(-14, 84, 330) + curtain(588, 84, 330), 5) +
        stage(329, 326, 262, 22, '#e8364f') +
        rect(0, 438, 658, 40, bench.fill) +
        rect(0, 436, 658, 5, '#ffb84a'),
    );
  }),
});

/** A lit place in a garage, down to the dark foot for some words. */
function bay(width: number, height: number, foot: number, inside: Svg, wall = '#2f86e0'): Svg {
  const light = gradient([
    [0, shade(wall, 0.5)],
    [1, shade(wall, 1.12)],
  ]);
  const floor = gradient([
    [0, '#7f93b8'],
    [1, '#3c4c76'],
  ]);
  // The floor begins a fifth of the height above the foot: 196 - 53.6 = 142.4 in a bay 268 high,
  // and 208 when both height and foot are 260.
  const low = foot - height * 0.2;
  // The divisor is the number of ribs, so the last one stays a full step above the floor.
  const ribs = Array.from({ length: 7 }, (_, n) =>
    rect(0, 14 + (n * (low - 14)) / 7, width, 3, shade(wall, 0.42), 0, { 'fill-opacity': 0.3 }),
  );
  // The foot is painted after `inside`, so light that reaches lower ends at its edge. A foot equal
  // to the height leaves out the dark panel, and the floor then fills the picture to the bottom.
  return clipped(
    rect(0, 0, width, height, '#000000', 16),
    light.define +
      floor.define +
      rect(0, 0, width, low, light.fill) +
      ribs.join('') +
      rect(0, low, width, height - low, floor.fill) +
      rect(0, low - 4, width, 7, '#ffc93a') +
      Array.from({ length: 12 }, (_, n) =>
        polygon(
          [
            [n * 32, low - 4],
            [n * 32 + 14, low - 4],
            [n * 32 + 7, low + 3],
            [n * 32 - 7, low + 3],
          ],
          '#2a2433',
        ),
      ).join('') +
      inside +
      (foot < height ? rect(0, foot, width, height - foot, '#14284f') + rect(0, foot, width, 3, '#4f8fd8') : ''),
  );
}

/** White lines on the floor that run towards us. */
const marks = (x: number, half: number, from: number, to: number): Svg =>
  [-1, 1]
    .map((side) =>
      polygon(
        [
          [x + side * half, from],
          [x + side * (half + 6), from],
          [x + side * (half * 1.16 + 9), to],
          [x + side * half * 1.16, to],
        ],
        '#ffffff',
        { 'fill-opacity': 0.85 },
      ),
    )
    .join('');

/**
 * The starts given to `marks` must follow the bay's floor line. The yellow band ends 3 below that
 * line, at 145.4 or 211, and the marks begin just under it at 146 or 212. Their distance from the
 * middle grows by 1.16 towards the viewer: a half width of 124 about x = 161 puts the right inner
 * edge at 285 above and about 305 below.
 */
export const carport = pictures('FMainRole_Car', {
  FMainRole_CarBg1_png: picture(322, 268, () =>
    bay(322, 268, 196, halo(161, 130, 150, '#ffffff', 0.6) + beam(161, 140, 190, 0.2) + marks(161, 124, 146, 196)),
  ),
  FMainRole_CarBg2_png: picture(322, 268, () =>
    bay(322, 268, 196, beam(161, 110, 190, 0.12) + marks(161, 106, 146, 196), '#5a7fae'),
  ),
  /** Behind a car in a list. */
  FMainRole_CarStand_png: picture(384, 260, () =>
    bay(384, 260, 260, halo(192, 120, 170, '#ffffff', 0.6) + beam(192, 170, 208, 0.2) + marks(192, 160, 212, 260)),
  ),
  FMainRole_SpecialCar_png: picture(52, 52, () => icon('crown', 0, 0, 52)),
  FMainRole_SpecialCar_Gray_png: picture(52, 52, () => tinted(icon('crown', 0, 0, 52), '#7d93a6')),
});
