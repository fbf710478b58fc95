/*
 * Paints the backgrounds of windows as strings of SVG, from small parts such as pillars, notes, a
 * vault door and screens up to whole rooms. A room function gets the page's width, the height at
 * which its foot begins and whether it is calm; room wraps it into a recipe, clips it to the page
 * and names the band that stretches. Strings are joined from back to front, so the order of the
 * terms decides what covers what. Calm rooms return early with little more than their walls and
 * light.
 */
import { picture, type Recipe } from '../recipe.ts';
import { bull } from '../city/bull.ts';
import { palette, shade } from '../paint/colour.ts';
import { icon, inkLine } from '../paint/icon.ts';
import { dice } from '../paint/iso.ts';
import { page } from './pageGround.ts';
import { sunburst } from '../paint/sunburst.ts';
import {
  at,
  blurred,
  circle,
  clipped,
  ellipse,
  gradient,
  path,
  type Point,
  polygon,
  rect,
  stroke,
  type Svg,
} from '../paint/svg.ts';

// The rooms that windows look into. Light falls from the top left. What is worth seeing stands at the foot, where short
// pages end; the wall between foot and ceiling is calm, and stretches with the window.

const soft = (opacity: number) => ({ 'fill-opacity': opacity });

/** The foot of a room: so high that a page with two rows still shows all of it. */
const FOOT = 330;
/** The wall stretches here. */
const BAND = [230, 320] as const;

/**
 * The third part is the opacity of a stop. Two stops of one colour that end at opacity 0 make a
 * glow that fades out without an edge, as the lamps and beams here do.
 */
type Shades = readonly (readonly [offset: number, colour: string, opacity?: number])[];

/**
 * Puts the gradient's definition in front of whatever draw returns, so a fill never goes out
 * without it. Everything drawn inside one call shares that one definition.
 */
const filled = (stops: Shades, direction: 'down' | 'right' | 'across' | 'radial', draw: (fill: string) => Svg): Svg => {
  const { define, fill } = gradient(stops, direction);
  return define + draw(fill);
};

/**
 * The blur follows ry, so a flat shadow keeps a fairly sharp edge and a tall one grows softer. It
 * has to be joined before the thing that casts it, or it would lie on top.
 */
const shadow = (x: number, y: number, rx: number, ry: number, opacity = 0.28): Svg =>
  blurred(ellipse(x, y, rx, ry, '#0b1c33', soft(opacity)), ry * 0.45);

/** A thing of the icon set on the floor. */
const thing = (name: string, x: number, foot: number, size: number): Svg =>
  shadow(x + size * 0.54, foot - size * 0.05, size * 0.42, size * 0.09) + icon(name, x, foot - size, size);

/** A calm one shows only its walls: for pages with letters down to their foot. */
type Room = (width: number, foot: number, isCalm: boolean) => Svg;

/**
 * The room is drawn inside the callback, not when the recipe is made. The clip with its rounded
 * corners lets rooms paint past the edges: pillars start left of 0 and the carpet of the town hall
 * runs below the page. A room's foot is the page's height less FOOT, so details placed from it
 * keep their distance to the bottom.
 */
export const room = (draw: Room, isCalm = false): Recipe =>
  picture(
    page.width,
    page.height,
    () => clipped(rect(0, 0, page.width, page.height, '#ffffff', 18), draw(page.width, page.height - FOOT, isCalm)),
    { alone: true, grid: [0, BAND[0], page.width, BAND[1]] },
  );

/** Broad beams of daylight through the room. */
const beams = (width: number, colour: string, opacity: number): Svg =>
  filled(
    [
      [0, colour, opacity],
      [1, colour, 0],
    ],
    'down',
    (fill) =>
      [0.02, 0.3, 0.62]
        .map((from) =>
          polygon(
            [
              [width * from, 0],
              [width * (from + 0.16), 0],
              [width * (from + 0.42), 640],
              [width * (from + 0.12), 640],
            ],
            fill,
          ),
        )
        .join(''),
  );

/** Boards or flags that run towards the eye. */
const floor = (width: number, y: number, height: number, near: string, far: string, lines: string): Svg =>
  filled(
    [
      [0, far],
      [1, near],
    ],
    'down',
    (fill) => rect(0, y, width, height, fill),
  ) +
  clipped(
    rect(0, y, width, height, '#ffffff'),
    Array.from({ length: 13 }, (_, n): Svg => {
      // Thirteen seams run from the far edge to the near one, spread by 0.1 of the width at the
      // top and 0.24 at the bottom. Seam 6 is upright in the middle; seam 7 goes from 0.6 to 0.74
      // of the width. The outer ones leave the floor, which is why the whole set is clipped.
      const [top, bottom] = [width / 2 + (n - 6) * width * 0.1, width / 2 + (n - 6) * width * 0.24];
      return stroke(
        [
          [top, y],
          [bottom, y + height],
        ],
        lines,
        2,
        { 'stroke-opacity': 0.5 },
      );
    }).join('') + [0.16, 0.42, 0.76].map((part) => rect(0, y + height * part, width, 2, lines, 0, soft(0.5))).join(''),
  );

/**
 * The shaft starts at the ceiling, so high is also the y at which the pillar stands; its lower
 * plate ends 2 below that. The plates jut out by 7 and 12 on both sides, and the faint strip to
 * the right is the shade on the wall, as light comes from the left.
 */
const pillar = (x: number, wide: number, high: number, stone: string): Svg =>
  rect(x + wide, 0, 16, high, '#0b1c33', 0, soft(0.07)) +
  filled(
    [
      [0, shade(stone, 0.95)],
      [0.25, shade(stone, 1.7)],
      [0.62, stone],
      [1, shade(stone, 0.78)],
    ],
    'right',
    (fill) =>
      rect(x, 0, wide, high, fill) +
      rect(x - 7, high - 26, wide + 14, 12, fill, 3) +
      rect(x - 12, high - 14, wide + 24, 16, fill, 3),
  );

/** A bundle of notes that lies lengthways, in its paper band; its face is turned to the light. */
const bundle = (x: number, y: number, size: number): Svg => {
  // Turns shares of the size into points on the page, so the faces below are written for a bundle
  // 1 wide. The slanted side reaches to 1.1: at size 56 a bundle is 61.6 across.
  const to = (...points: Point[]): Point[] => points.map(([dx, dy]) => [x + dx * size, y + dy * size]);
  const edge = (part: number): Svg => stroke(to([0.02, part], [0.98, part]), '#1f7a4a', 1.5, { 'stroke-opacity': 0.6 });
  return (
    polygon(to([0, 0.14], [1, 0.14], [1, 0.44], [0, 0.44]), '#4fc47c') +
    [0.22, 0.3, 0.38].map(edge).join('') +
    polygon(to([0, 0.14], [0.12, 0], [1.1, 0], [1, 0.14]), '#b8f0b4') +
    polygon(to([1, 0.14], [1.1, 0], [1.1, 0.3], [1, 0.44]), '#238a52') +
    polygon(to([0.36, 0.14], [0.64, 0.14], [0.64, 0.44], [0.36, 0.44]), '#fff6e0') +
    polygon(to([0.36, 0.14], [0.47, 0], [0.75, 0], [0.64, 0.14]), '#ffffff')
  );
};

/**
 * Piles bundles into a pyramid: with 3 rows there are 3, 2 and 1. The step sideways of 0.53 is
 * half the spacing of 1.06, so a bundle lies over the joint of two below. Rows rise by 0.4 while a
 * bundle is 0.44 high, which sets the front of the upper one on the lower one's top face. Lower
 * rows must come first to be covered rightly.
 */
const notes = (x: number, foot: number, size: number, rows: number): Svg => {
  const bundles = (): Svg =>
    Array.from({ length: rows }, (_, row) =>
      Array.from({ length: rows - row }, (__, n) =>
        bundle(x + row * size * 0.53 + n * size * 1.06, foot - size * 0.42 - row * size * 0.4, size),
      ).join(''),
    ).join('');
  // The pile goes in twice, first through inkLine and then plain on top, so that the faces keep
  // their own colours whatever the first pass lays down.
  return (
    shadow(x + (rows * size) / 2, foot, (rows * size) / 1.9, size * 0.16) + inkLine(bundles(), size * 0.06) + bundles()
  );
};

/** A round steel door, so wide, with its wheel. */
const vaultDoor = (x: number, y: number, r: number): Svg => {
  const steel: Shades = [
    [0, '#f4f9fd'],
    [0.45, '#a9bccb'],
    [1, '#5c7388'],
  ];
  // Twelve bolts, 30 degrees apart, at 0.83 of the radius: between the dark ring at 0.7 and the
  // edge of the face at 0.94. Each lies on a darker copy moved right and down by a fixed amount,
  // which gives it its shade.
  const bolts = Array.from({ length: 12 }, (_, n) => {
    const turn = (n * Math.PI) / 6;
    const [bx, by] = [x + r * 0.83 * Math.cos(turn), y + r * 0.83 * Math.sin(turn)];
    return circle(bx + 1.5, by + 2, r * 0.055, '#3f5468') + circle(bx, by, r * 0.05, '#eaf3f9');
  });
  // Three bars through the centre make six arms, 60 degrees apart. The start of 0.3 radians, about
  // 17 degrees, tilts the wheel so that no arm is level or upright.
  const spokes = Array.from({ length: 3 }, (_, n) => {
    const turn = 0.3 + (n * Math.PI) / 3;
    const [dx, dy] = [r * 0.4 * Math.cos(turn), r * 0.4 * Math.sin(turn)];
    // The dark bar is wider and the golden one lies 2 higher, so the dark shows mostly along the
    // lower side, like the shaded edge of a round rod.
    return (
      stroke(
        [
          [x - dx, y - dy],
          [x + dx, y + dy],
        ],
        '#8a5a10',
        r * 0.1,
      ) +
      stroke(
        [
          [x - dx, y - dy - 2],
          [x + dx, y + dy - 2],
        ],
        '#ffc94a',
        r * 0.07,
      )
    );
  });
  // Circles go from the widest to the narrowest, each covering the middle of the one before; the
  // bolts have to follow the face at 0.94 or it would hide them. The plate in the centre runs from
  // dark to light, against the steel around it, so it looks sunken.
  return (
    blurred(circle(x + r * 0.08, y + r * 0.1, r * 1.08, '#0b1c33', soft(0.35)), r * 0.06) +
    filled(steel, 'across', (fill) => circle(x, y, r * 1.1, fill)) +
    circle(x, y, r * 0.97, '#4c6479') +
    filled(steel, 'across', (fill) => circle(x, y, r * 0.94, fill)) +
    bolts.join('') +
    circle(x, y, r * 0.7, '#587087') +
    filled(
      [
        [0, '#8fa7b9'],
        [1, '#dfeaf2'],
      ],
      'across',
      (fill) => circle(x, y, r * 0.67, fill),
    ) +
    spokes.join('') +
    circle(x, y, r * 0.29, 'none', { stroke: '#8a5a10', 'stroke-width': r * 0.09 }) +
    circle(x, y - 1.5, r * 0.29, 'none', { stroke: '#ffc94a', 'stroke-width': r * 0.06 }) +
    circle(x, y, r * 0.12, '#ffe08a') +
    path(`M${x - r * 0.8} ${y - r * 0.24}A${r * 0.84} ${r * 0.84} 0 0 1 ${x - r * 0.1} ${y - r * 0.83}`, 'none', {
      stroke: '#ffffff',
      'stroke-opacity': 0.6,
      'stroke-width': r * 0.05,
      'stroke-linecap': 'round',
    })
  );
};

/** The floor of the bank begins here. */
const VAULT_FLOOR = page.height - 92;

/**
 * The wall fills the full height of the page, and the floor is laid over its lower part. Each
 * pillar lets 32 show: the left one spans -14 to 32, the right one begins at width - 32. The
 * deposit boxes start at that same 32, so the two numbers belong together.
 */
const bankWalls = (width: number): Svg => {
  const stone = '#ecdcb8';
  return (
    filled(
      [
        [0, '#fdf6e4'],
        [0.6, '#f8ebcd'],
        [1, '#ecd6a6'],
      ],
      'down',
      (fill) => rect(0, 0, width, page.height, fill),
    ) +
    beams(width, '#ffffff', 0.75) +
    pillar(-14, 46, VAULT_FLOOR, stone) +
    pillar(width - 32, 46, VAULT_FLOOR, stone)
  );
};

/**
 * The pale panels stand at fixed places, from 70 to 620, and do not follow the width. With the
 * foot that room passes they end 48 above the floor.
 */
const bankFloor = (width: number, foot: number): Svg =>
  [0, 1, 2, 3].map((n) => rect(70 + n * 150, foot + 20, 100, 170, '#ffffff', 12, soft(0.28))).join('') +
  floor(width, VAULT_FLOOR, 92, '#c9a56a', '#efdcae', '#fff4d8');

/**
 * A pile of three rows at size 56 is about 180 across, so starting the right one at width - 236
 * leaves the same margin of 56 as on the left.
 */
const bankNotes = (width: number): Svg =>
  notes(56, VAULT_FLOOR + 34, 56, 3) + notes(width - 236, VAULT_FLOOR + 34, 56, 3);

/** The bank's hall with notes on either side of a button, and nothing behind it. */
export const bankHall: Room = (width, foot) => bankWalls(width) + bankFloor(width, foot) + bankNotes(width);

/** Deposit boxes from wall to wall, each with its lock. */
const depositBoxes = (width: number, top: number, bottom: number): Svg => {
  // Nine columns share the width between the pillars, and four rows share the height below the 14
  // kept for the golden ledge. In the vault, 190 high, a row takes (190 - 14) / 4 = 44, and its
  // box is 38 after the gaps.
  const [left, wide, high] = [32, (width - 64) / 9, (bottom - top - 14) / 4];
  const steel = filled(
    [
      [0, '#a9c6dc'],
      [1, '#56799a'],
    ],
    'down',
    (fill) =>
      Array.from({ length: 36 }, (_, n) => {
        // Counts along the rows: box 13 is in column 4 of row 1. The 36 boxes are nine times four,
        // so a change to either divisor above needs the count and the 9 here changed too.
        const [x, y] = [left + (n % 9) * wide, top + 14 + Math.floor(n / 9) * high];
        return rect(x + 3, y + 3, wide - 6, high - 6, fill, 7) + circle(x + wide / 2, y + high / 2, 5.5, '#ffcf5c');
      }).join(''),
  );
  // The dark plate and the ledge come first and the boxes last, since the plate would otherwise
  // cover them. Plate and ledge reach a little over the pillars' edges, which hides the joint.
  return (
    rect(left - 6, top, width - 2 * left + 12, bottom - top, '#2a4560', 8) +
    rect(left - 12, top - 4, width - 2 * left + 24, 16, '#a8741f', 7) +
    rect(left - 9, top - 2, width - 2 * left + 18, 8, '#ffd97a', 4) +
    steel
  );
};

/** The bank: marble, daylight, and the door of the vault among the deposit boxes. */
export const vaultRoom: Room = (width, foot, isCalm) => {
  if (isCalm) return bankWalls(width);
  const [ground, middle] = [VAULT_FLOOR, width / 2];
  // It ends at the floor, on which a page's button stands.
  const centre = ground - 114;
  // The door follows the boxes and covers those in the middle. Its frame narrows from 118 over 113
  // to 102, and the door's own rim ends at 89 * 1.1 = 97.9, so a thin dark gap stays around it.
  // The notes come last and stand in front.
  return (
    bankWalls(width) +
    bankFloor(width, foot) +
    depositBoxes(width, ground - 190, ground) +
    shadow(middle, ground + 6, 130, 12, 0.5) +
    circle(middle, centre, 118, '#22354c') +
    filled(
      [
        [0, '#ffe59a'],
        [1, '#b9760f'],
      ],
      'across',
      (fill) => circle(middle, centre, 113, fill),
    ) +
    circle(middle, centre, 102, '#22354c') +
    vaultDoor(middle, centre, 89) +
    bankNotes(width)
  );
};

/** A wall of screens: prices that rise by and by. */
const screen = (x: number, y: number, wide: number, high: number, seed: number): Svg => {
  const roll = dice(seed);
  // Candles are 15 apart and start 14 from the left: a screen 190 wide holds 11, the last ending
  // 17 before the edge.
  const count = Math.floor((wide - 24) / 15);
  let level = 0.2;
  const candles = Array.from({ length: count }, (_, n): Svg => {
    // A roll above 0.36 moves the price up and one below it down; a roll of 0.86 adds 0.1.
    const move = (roll() - 0.36) * 0.2;
    // Each candle opens where the last one closed, so they have to be made in order. The limits of
    // 0.1 and 0.86 keep the prices within the glass.
    const [from, to] = [level, Math.min(0.86, Math.max(0.1, level + move))];
    level = to;
    // Prices grow upwards but y grows downwards, so the higher price gives the smaller y. On a
    // screen 112 high, a price of 0.2 lies about 86 below the top.
    const [top, bottom] = [Math.max(from, to), Math.min(from, to)].map((part) => y + high * (0.94 - part * 0.84));
    const [left, colour] = [x + 14 + n * 15, to >= from ? '#4ff0b4' : '#ff7d8e'];
    // The body gets 4 more than the move, so a price that stands still can be seen too. The thin
    // wick shows 7 above the body and 5 below it.
    return rect(left + 3.5, top - 7, 2, bottom - top + 16, colour) + rect(left, top, 9, bottom - top + 4, colour, 1.5);
  });
  return (
    rect(x - 5, y - 5, wide + 10, high + 12, '#081a2e', 12) +
    filled(
      [
        [0, '#17456f'],
        [1, '#0c2845'],
      ],
      'across',
      (fill) => rect(x, y, wide, high, fill, 8),
    ) +
    [0.25, 0.5, 0.75].map((part) => rect(x + 8, y + high * part, wide - 16, 1.5, '#ffffff', 0, soft(0.12))).join('') +
    candles.join('') +
    polygon(
      [
        [x + 8, y + 4],
        [x + wide * 0.45, y + 4],
        [x + wide * 0.2, y + high - 4],
        [x + 8, y + high - 4],
      ],
      '#ffffff',
      soft(0.06),
    )
  );
};

/** The trading floor at night: screens above the desks, and the bull in gold. */
export const tradingRoom: Room = (width, _, isCalm) => {
  // So low that four rows still leave room for all of it.
  const [ground, top] = [page.height - 92, page.height - 236];
  // The line style drawnIn is declared further down in this module. That works because it is read
  // only when the room is drawn; a call of tradingRoom while the module still loads would throw.
  const desk = (x: number, wide: number): Svg =>
    shadow(x + wide / 2, ground + 58, wide * 0.55, 12, 0.5) +
    filled(
      [
        [0, '#3f7fb4'],
        [1, '#1d4a75'],
      ],
      'down',
      (fill) => rect(x, ground + 4, wide, 54, fill, 8, drawnIn),
    ) +
    rect(x - 7, ground - 8, wide + 14, 16, '#7cc0ea', 6, drawnIn) +
    rect(x - 2, ground - 5, wide + 4, 4, '#ffffff', 2, soft(0.5));
  const walls =
    filled(
      [
        [0, '#1d4f7c'],
        [0.5, '#153b62'],
        [1, '#0c2442'],
      ],
      'down',
      (fill) => rect(0, 0, width, page.height, fill),
    ) + beams(width, '#5fc4ff', 0.16);
  if (isCalm) return walls;
  // The side screens keep 24 from the edges and the middle one takes what remains from 232 to
  // width - 232, so the page has to be well over 464 wide. The screens end above the floor, and
  // the bull comes last, with its foot just at the top of the pedestal.
  return (
    walls +
    filled(
      [
        [0, '#39a8f0', 0.5],
        [1, '#39a8f0', 0],
      ],
      'radial',
      (fill) => ellipse(width / 2, top + 70, width * 0.6, 190, fill),
    ) +
    screen(24, top + 22, 190, 112, 3) +
    screen(width - 214, top + 22, 190, 112, 8) +
    screen(232, top + 6, width - 464, 130, 21) +
    floor(width, ground, 92, '#0a1e38', '#24578a', '#6cc0ee') +
    desk(26, 190) +
    desk(width - 216, 190) +
    thing('laptop', 56, ground - 2, 70) +
    thing('briefcase', 142, ground - 2, 52) +
    thing('laptop', width - 130, ground - 2, 70) +
    thing('hot-beverage', width - 196, ground - 2, 46) +
    filled(
      [
        [0, '#ffe08a', 0.7],
        [1, '#ffe08a', 0],
      ],
      'radial',
      (fill) => circle(width / 2, ground - 70, 190, fill),
    ) +
    shadow(width / 2, ground + 56, 116, 13, 0.6) +
    filled(
      [
        [0, '#fff0b8'],
        [0.4, '#f6bd3a'],
        [1, '#b9730e'],
      ],
      'right',
      (fill) =>
        rect(width / 2 - 106, ground + 16, 212, 40, fill, 8, drawnIn) +
        rect(width / 2 - 92, ground - 2, 184, 20, fill, 6, drawnIn),
    ) +
    at(width / 2, ground - 3, bull())
  );
};

/** The dark line around what stands in the town hall. */
const drawnIn = { stroke: '#24344e', 'stroke-width': 4, 'stroke-linejoin': 'round' } as const;

/**
 * The cloth starts at the right edge of the pole and flies to the right for either colour. That is
 * why marbleHall does not mirror the poles, but sets one 262 left of the middle and the other 186
 * right of it.
 */
const flag = (x: number, foot: number, colour: string): Svg =>
  shadow(x, foot, 34, 7, 0.4) +
  rect(x - 5, foot - 190, 10, 190, '#f0a92a', 4, drawnIn) +
  rect(x - 2.5, foot - 184, 3, 180, '#fff0b0', 1.5) +
  circle(x, foot - 194, 12, '#ffc53d', drawnIn) +
  filled(
    [
      [0, shade(colour, 1.3)],
      [0.45, colour],
      [1, shade(colour, 0.7)],
    ],
    'right',
    (fill) => path(`M${x + 5} ${foot - 176}q40 18 82 -2q-9 54 5 108q-44 20 -87 -4z`, fill, drawnIn),
  ) +
  icon('glowing-star', x + 24, foot - 146, 44) +
  rect(x - 24, foot - 10, 48, 13, '#c9821c', 6, drawnIn);

/** The town hall: steps under a red carpet, between flags. */
export const marbleHall: Room = (width, foot, isCalm) => {
  const ground = page.height - 60;
  // Steps widen from 0.56 to 0.95 of the width and lie 26 apart, but are 30 high, so each next one
  // covers the foot of the one above. This holds only while the upper steps are drawn first.
  const steps = Array.from({ length: 4 }, (_, n): Svg => {
    const [wide, y] = [width * (0.56 + n * 0.13), ground - 84 + n * 26];
    return (
      rect((width - wide) / 2, y, wide, 30, shade('#e3ebf2', 1 - n * 0.02), 5, drawnIn) +
      rect((width - wide) / 2, y, wide, 7, '#ffffff', 3) +
      rect((width - wide) / 2, y + 24, wide, 3, '#9fb3c4', 0, soft(0.6))
    );
  });
  // An arch whose outline grows by the given amount to the sides and the top, while its foot stays
  // on the same line. Drawn at 14, 10 and 0 and clipped at -4, it leaves a golden band 10 wide
  // between dark lines of 4.
  const niche = (by: number): string =>
    `M${width / 2 - 148 - by} ${ground - 80}V${ground - 178}a${148 + by} ${102 + by} 0 0 1 ${296 + 2 * by} 0V${ground - 80}Z`;
  const light = (x: number, y: number): Svg =>
    sunburst(x, y, 210, '#ffe9a8', 0.5, 16) +
    filled(
      [
        [0, '#fff3c4', 0.95],
        [1, '#fff3c4', 0],
      ],
      'radial',
      (fill) => circle(x, y, 130, fill),
    );
  const walls =
    filled(
      [
        [0, '#f3f8fc'],
        [0.6, '#e2edf6'],
        [1, '#c4d7e6'],
      ],
      'down',
      (fill) => rect(0, 0, width, page.height, fill),
    ) + beams(width, '#ffffff', 0.85);
  if (isCalm)
    return walls + pillar(-24, 40, page.height - 20, '#cfdde8') + pillar(width - 16, 40, page.height - 20, '#cfdde8');
  // The niche must come before the steps, whose top edge hides its foot, and the steps before the
  // carpet. The carpet ends 8 below the page, so its lower outline is clipped away. Its creases
  // keep the 26 of the steps and widen by 18 each to follow its slant.
  return (
    walls +
    filled(
      [
        [0, '#fff3cf', 0.95],
        [1, '#fff3cf', 0],
      ],
      'radial',
      (fill) => ellipse(width / 2, foot + 130, 260, 200, fill),
    ) +
    pillar(-14, 48, ground - 30, '#cfdde8') +
    pillar(112, 40, ground - 60, '#dbe6ee') +
    pillar(width - 152, 40, ground - 60, '#dbe6ee') +
    pillar(width - 34, 48, ground - 30, '#cfdde8') +
    floor(width, ground - 20, 80, '#9db8cc', '#d7e4ee', '#ffffff') +
    filled(
      [
        [0, '#4d8fe0'],
        [1, '#1f4a94'],
      ],
      'down',
      (fill) =>
        path(niche(14), '#24344e') +
        path(niche(10), '#ffc94d') +
        path(niche(0), '#24344e') +
        clipped(path(niche(-4), '#000000'), rect(0, 0, width, page.height, fill) + light(width / 2, ground - 190)),
    ) +
    steps.join('') +
    filled(
      [
        [0, '#f0647a'],
        [0.5, '#d63a55'],
        [1, '#a82440'],
      ],
      'right',
      (fill) =>
        polygon(
          [
            [width / 2 - 62, ground - 84],
            [width / 2 + 62, ground - 84],
            [width / 2 + 120, page.height + 8],
            [width / 2 - 120, page.height + 8],
          ],
          fill,
          drawnIn,
        ),
    ) +
    [0, 1, 2]
      .map((n) => rect(width / 2 - 74 - n * 9, ground - 60 + n * 26, 148 + n * 18, 4, '#6d1228', 0, soft(0.35)))
      .join('') +
    flag(width / 2 - 262, ground - 14, palette.blue) +
    flag(width / 2 + 186, ground - 14, palette.red) +
    shadow(width / 2, ground - 82, 84, 10) +
    filled(
      [
        [0, '#ffffff'],
        [1, '#b9cbd9'],
      ],
      'right',
      (fill) =>
        rect(width / 2 - 56, ground - 122, 112, 40, fill, 5, drawnIn) +
        rect(width / 2 - 68, ground - 134, 136, 18, fill, 6, drawnIn),
    ) +
    icon('balance-scale', width / 2 - 70, ground - 270, 140)
  );
};

/** The office on the top floor: the town lies in the morning light, the desk is set. */
export const topFloor: Room = (width, foot, isCalm) => {
  // One run of rolls decides widths, heights, windows and gaps in turn. A roll added or dropped
  // inside the loops changes whatever is drawn after it.
  const roll = dice(23);
  const sill = page.height - 128;
  let town = '';
  for (const [layer, [light, dark]] of [
    ['#c5e4f6', '#b4d8ef'],
    ['#a3cdea', '#8dbfe2'],
    ['#7fb4dc', '#6aa3d0'],
  ].entries()) {
    // Rows of houses go from the pale, tall ones far away to the darker, lower ones in front, with
    // starts moved by 14 so their edges differ. The first house begins left of the page or near
    // its edge, and the last may run over the right side.
    for (let x = -20 + layer * 14; x < width;) {
      const wide = 46 + roll() * 40;
      // The nearer the layer, the lower its houses: in layer 1 the base is 210 - 58 = 152, and a
      // roll of 0.5 gives a house 0.87 of that, about 132 high.
      const top = sill - (210 - layer * 58) * (0.62 + roll() * 0.5);
      town +=
        rect(x, top, wide, sill - top, light, 4) +
        rect(x + wide * 0.66, top, wide * 0.34, sill - top, dark, 2) +
        rect(x, top, wide, 5, '#ffffff', 2, soft(0.6));
      // Windows begin only in the left 60 percent of a house, as its right third is the shaded
      // side. The first roll decides whether there is a window, the second, taken only then, its
      // colour. Inside this loop the name at is a number and hides the imported function.
      for (let y = top + 16; y < sill - 12; y += 20)
        for (let at = x + 8; at < x + wide * 0.6; at += 14)
          if (roll() < 0.6) town += rect(at, y, 7, 10, roll() < 0.3 ? '#ffe9a8' : '#ffffff', 1.5, soft(0.75));
      // Moves past the house and a gap; the loop has no other step, so without this it would not
      // end.
      x += wide + 6 + roll() * 12;
    }
  }
  const frames = [0.25, 0.5, 0.75].map((part) => rect(width * part - 4, 0, 8, sill, '#ffffff', 0, soft(0.5)));
  const sky = filled(
    [
      [0, '#dff1fb'],
      [0.55, '#e9f5fb'],
      [0.8, '#fdf1d8'],
      [1, '#ffe7bd'],
    ],
    'down',
    (fill) => rect(0, 0, width, page.height, fill),
  );
  if (isCalm) return sky + beams(width, '#ffffff', 0.55);
  // The sun lies behind the town and the window bars in front of it. The desk comes after both and
  // covers their lower ends at the sill.
  return (
    sky +
    filled(
      [
        [0, '#fff6d6'],
        [0.25, '#ffeeb5', 0.8],
        [1, '#ffeeb5', 0],
      ],
      'radial',
      (fill) => circle(width * 0.24, foot + 56, 150, fill),
    ) +
    town +
    frames.join('') +
    beams(width, '#ffffff', 0.55) +
    filled(
      [
        [0, '#e3a566'],
        [0.2, '#c98548'],
        [1, '#8d5526'],
      ],
      'down',
      (fill) => rect(0, sill, width, 128, fill),
    ) +
    rect(0, sill, width, 6, '#ffd9a3') +
    [34, 66, 98].map((y) => rect(0, sill + y, width, 1.5, '#6d3d16', 0, soft(0.25))).join('') +
    // At the back of the desk: the buttons of a page lie on its front.
    thing('potted-plant', 18, sill + 20, 118) +
    thing('laptop', 148, sill + 26, 116) +
    thing('hot-beverage', 272, sill + 28, 64) +
    thing('briefcase', width - 226, sill + 26, 104) +
    thing('trophy', width - 116, sill + 22, 92)
  );
};
