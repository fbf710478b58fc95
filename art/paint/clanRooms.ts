/*
 * Paints the backdrops of the clan's windows as SVG strings, layer over layer. Small helpers shade
 * boxes, columns and cloth with gradients; each entry of ROOMS arranges them along a wall, and
 * room adds floor, light and a dark veil for the words. clanRoom puts the stand on top of that,
 * clanHall adds a board below the hall, and triumph builds a scene of its own from the same
 * helpers. Wherever a gradient is used, its define has to be put out together with the shapes that
 * take its fill.
 */
import { mix, palette, shade } from './colour.ts';
import { icon } from './icon.ts';
import { dice } from './iso.ts';
import {
  blurred,
  circle,
  clipped,
  ellipse,
  gradient,
  group,
  path,
  polygon,
  rect,
  starPoints,
  type Svg,
  times,
} from './svg.ts';

// The rooms of a clan's house. Light falls in from the top left; there, on a round stand, is the place of what a window
// is about. The right half lies in the shade, behind light letters.

export const ROOM = { width: 658, height: 220 } as const;
/**
 * Where the wall meets the floor in a room of the standard height, leaving 52 for the floor. The
 * things in ROOMS are placed by this number, while room works out its own level from the height it
 * is given.
 */
const FLOOR = 168;
/** Where a thing stands, by its middle. */
const STAND = 108;
const GOLD = '#ffc94d';

const soft = (opacity: number) => ({ 'fill-opacity': opacity });

/** A box, lighter where the light comes from. */
export function body(x: number, y: number, width: number, height: number, colour: string, r = 3): Svg {
  const paint = gradient(
    [
      [0, shade(colour, 1.28)],
      [0.5, colour],
      [1, shade(colour, 0.68)],
    ],
    'across',
  );
  return paint.define + rect(x, y, width, height, paint.fill, r);
}

/** Something round and upright, as a column is. */
export function round(x: number, y: number, width: number, height: number, colour: string, r = 0): Svg {
  // The brightest stop lies at 28 percent from the left and the right edge is the darkest, which
  // makes a flat rectangle look curved.
  const paint = gradient(
    [
      [0, shade(colour, 0.92)],
      [0.28, shade(colour, 1.4)],
      [0.6, colour],
      [1, shade(colour, 0.58)],
    ],
    'right',
  );
  return paint.define + rect(x, y, width, height, paint.fill, r);
}

/** Any shape in a colour with the light at its upper left. */
export function across(colour: string, draw: (fill: string) => Svg, light = 1.5, dark = 0.62): Svg {
  // The definition is put out here once, so draw may use the fill for as many shapes as it likes.
  const paint = gradient(
    [
      [0, shade(colour, light)],
      [0.5, colour],
      [1, shade(colour, dark)],
    ],
    'across',
  );
  return paint.define + draw(paint.fill);
}

/** A coin's rim of one colour about a field of another. */
export function ring(size: number, colour: string, inside: string): Svg {
  const [middle, width] = [size / 2, size * 0.055];
  const field = gradient([
    [0, inside],
    [1, mix(inside, colour, 0.4)],
  ]);
  // Five discs, each over the last. For a size of 100 the radii are 50, 48.5, 41.75 and 40.75:
  // dark edge, lit rim, dark groove and field. The rim sits 1 higher and the field 1 lower, which
  // gives the coin its thickness.
  return (
    field.define +
    circle(middle, middle, middle, shade(colour, 0.6)) +
    across(colour, (fill) => circle(middle, middle - 1, middle - 1.5, fill), 1.6) +
    circle(middle, middle, middle - width * 1.5, shade(colour, 0.72)) +
    circle(middle, middle + 1, middle - width * 1.5 - 1, field.fill)
  );
}

/** Two members, one before the other, in a square. */
export function members(x: number, y: number, size: number, colour: string): Svg {
  // The figure is drawn about 52 wide and 67 high, and dividing by 68 brings it to a share of
  // size. left and top are shares of size too.
  const one = (left: number, top: number, scale: number, tint: string): Svg =>
    group(
      across(tint, (fill) => path('M0 62C0 36 12 30 26 30S52 36 52 62Q26 72 0 62Z', fill)) +
        across(tint, (fill) => circle(26, 15, 15, fill)),
      `translate(${x + left * size} ${y + top * size}) scale(${(scale * size) / 68})`,
    );
  // The darker member is painted first and stands behind. The one in front is 0.84 of the size
  // from 0.16 down, so its foot ends just inside the square.
  return one(0.44, 0.1, 0.72, shade(colour, 0.74)) + one(0, 0.16, 0.84, shade(colour, 1.15));
}

/**
 * A patch of light without an outline: strength is the opacity in the middle, 0.4 of it is left
 * half way out, and nothing at the rim.
 */
export function glowing(x: number, y: number, rx: number, ry: number, colour: string, strength: number): Svg {
  const light = gradient(
    [
      [0, colour, strength],
      [0.5, colour, strength * 0.4],
      [1, colour, 0],
    ],
    'radial',
  );
  return light.define + ellipse(x, y, rx, ry, light.fill);
}

/** A low round stand with a golden rim. */
export const stand = (x: number, y: number, reach: number, colour: string): Svg =>
  blurred(ellipse(x + 10, y + 30, reach * 1.08, 12, '#000000', soft(0.45)), 6) +
  round(x - reach, y, reach * 2, 22, shade(colour, 0.9)) +
  ellipse(x, y + 22, reach, reach * 0.17, shade(colour, 0.6)) +
  round(x - reach, y, reach * 2, 7, GOLD) +
  ellipse(x, y + 7, reach, reach * 0.17, shade(GOLD, 0.72)) +
  ellipse(x, y, reach, reach * 0.17, shade(GOLD, 1.3)) +
  ellipse(x, y, reach * 0.92, reach * 0.145, shade(colour, 1.25));

/**
 * What room needs to know of a place. things is a function, so its drawing is made only when the
 * room is painted, and it gets no size: its coordinates are fixed. Without a lamp the light takes
 * the warm white that room sets by default.
 */
interface Room {
  wall: string;
  floor: string;
  lamp?: string;
  /** What stands along the wall. */
  things: () => Svg;
}

/** Broad light from a window high at the left. */
export function beam(width: number, height: number, colour: string): Svg {
  const light = gradient(
    [
      [0, colour, 0.5],
      [1, colour, 0],
    ],
    'across',
  );
  // A ray starts 6 above the picture and widens on its way down, because its left edge leans only
  // 0.7 as far as its right. At a width of 658 the first is 130 broad at the top and about 189 at
  // the foot.
  const ray = (from: number, to: number, lean: number): Svg =>
    polygon(
      [
        [from, -6],
        [to, -6],
        [to + lean, height],
        [from + lean * 0.7, height],
      ],
      light.fill,
    );
  return light.define + blurred(ray(-90, 40, width * 0.3) + ray(66, 104, width * 0.32), 5);
}

/**
 * Layers a whole room in a fixed order: wall, things, floor, skirting, light, veil. The floor
 * comes after the things, so whatever reaches below the level is hidden and seems to stand behind
 * its edge. The veil comes last and darkens everything under the words; what must stay bright has
 * to be added after this call.
 */
export function room(width: number, height: number, { wall, floor, lamp = '#fff0c0', things }: Room): Svg {
  const back = gradient([
    [0, shade(wall, 0.72)],
    [1, shade(wall, 1.12)],
  ]);
  const ground = gradient([
    [0, shade(floor, 0.78)],
    [1, shade(floor, 1.2)],
  ]);
  const dark = shade(wall, 0.6);
  // Clear up to 23 percent of the width and dark from 35 percent on: at 658 that is from about 151
  // to 230, so the left with the stand's place keeps its light.
  const veil = gradient(
    [
      [0.23, dark, 0],
      [0.35, dark, 0.78],
      [0.7, dark, 0.8],
      [1, dark, 0.66],
    ],
    'right',
  );
  // The floor keeps its depth of 52 at any height. A height of 220 gives 168, the same as FLOOR.
  const level = height - (ROOM.height - FLOOR);
  const boards = Array.from({ length: 13 }, (_, n) => {
    // The joints spread towards the viewer from the middle. At a width of 658 the first runs from
    // 0 to about -230, the seventh stays at 329 and the last runs from 658 to about 888; the clip
    // cuts off what lies outside.
    const [top, foot] = [(n / 12) * width, (n / 12 - 0.5) * width * 1.7 + width / 2];
    return path(`M${top} ${level}L${foot} ${height}h3L${top + 1.5} ${level}z`, '#000000', soft(0.14));
  });
  return clipped(
    rect(0, 0, width, height, '#ffffff', 18),
    back.define +
      ground.define +
      veil.define +
      rect(0, 0, width, height, back.fill) +
      things() +
      rect(0, level, width, height - level, ground.fill) +
      boards.join('') +
      rect(0, level - 5, width, 6, shade(floor, 0.55)) +
      rect(0, level - 5, width, 1.5, shade(floor, 1.3), 0, soft(0.6)) +
      beam(width, height, lamp) +
      glowing(STAND, level - 62, 170, 130, lamp, 0.5) +
      rect(0, 0, width, height, veil.fill),
  );
}

/**
 * The shaft goes first, so that the wider blocks at head and foot cover its ends. The foot reaches
 * 2 below the given height.
 */
const column = (x: number, height: number, colour: string, width = 30): Svg =>
  round(x, 14, width, height - 14, colour) +
  body(x - 6, 8, width + 12, 12, colour) +
  body(x - 6, height - 12, width + 12, 14, colour);

/** A long pennant with the clan's sun on it. */
export const hanging = (x: number, y: number, width: number, height: number, colour: string): Svg => {
  // Five stops, light and dark by turns, suggest a fold in the cloth.
  const cloth = gradient(
    [
      [0, shade(colour, 1.2)],
      [0.3, colour],
      [0.45, shade(colour, 1.12)],
      [0.75, shade(colour, 0.82)],
      [1, shade(colour, 0.6)],
    ],
    'right',
  );
  const r = width * 0.22;
  // The lower edge is cut into two points by a notch of 0.4 of the width, 14.4 for a width of 36.
  // The golden rod is painted last to cover the upper edge, and stands out by 5 on both sides.
  return (
    cloth.define +
    path(`M${x} ${y}h${width}v${height}l${-width / 2} ${-width * 0.4}l${-width / 2} ${width * 0.4}z`, cloth.fill) +
    circle(x + width / 2, y + height * 0.42, r, GOLD) +
    circle(x + width / 2 - r * 0.15, y + height * 0.42 - r * 0.15, r * 0.66, shade(GOLD, 1.35)) +
    round(x - 5, y - 5, width + 10, 7, GOLD, 3)
  );
};

const window = (x: number, y: number, width: number, height: number, pane: string, frame: string): Svg => {
  const sky = gradient([
    [0, shade(pane, 1.1)],
    [1, shade(pane, 1.6)],
  ]);
  // An outline with a round top, drawn in by the given amount on all sides. The arcs share one
  // centre: a width of 62 gives radii of 31, 28 and 23 for 0, 3 and 8. The width must be more than
  // twice the largest amount, and the height more than half the width.
  const arch = (by: number): string =>
    `M${x + by} ${y + height - by}V${y + width / 2}a${width / 2 - by} ${width / 2 - by} 0 0 1 ${width - 2 * by} 0V${y + height - by}z`;
  return (
    sky.define +
    path(arch(0), shade(frame, 0.6)) +
    path(arch(3), frame) +
    path(arch(8), sky.fill) +
    rect(x + width / 2 - 2, y + 6, 4, height - 14, frame) +
    rect(x + 6, y + height * 0.55, width - 12, 4, frame)
  );
};

const shelf = (x: number, y: number, width: number, colour: string): Svg =>
  rect(x, y + 6, width, 6, '#000000', 0, soft(0.25)) + body(x, y, width, 7, colour, 2);

/**
 * y is where the cord from the ceiling ends and the shade begins; the bright opening lies 18 below
 * it. The glow is painted before the shade, so it stays behind it.
 */
const hangingLamp = (x: number, y: number, colour: string): Svg =>
  rect(x - 1, 0, 2, y, '#1a1430') +
  glowing(x, y + 30, 70, 60, '#ffe6a0', 0.55) +
  path(`M${x - 22} ${y + 18}q4 -20 22 -20t22 20z`, colour) +
  path(`M${x - 16} ${y + 12}q4 -11 14 -12`, 'none', { stroke: '#ffffff', 'stroke-width': 3, opacity: 0.5 }) +
  ellipse(x, y + 18, 22, 5, '#fff3c4');

const curtain = (x: number, width: number, height: number, colour: string): Svg => {
  // Folds are about 22 wide, but never fewer than two: a curtain of 448 gets 20 of 22.4, one of 22
  // gets two of 11.
  const folds = Math.max(2, Math.round(width / 22));
  // Each fold is 0.6 wider than its step, so that no gap shows between neighbours.
  return times(folds, (n) => round(x + (n * width) / folds, 0, width / folds + 0.6, height, colour));
};

/**
 * Coordinates in here are meant for a picture of 658 by 220 with the stand's middle at 108. The
 * keys make up the type ClanRoom, so an entry added here becomes a valid name at once, and
 * satisfies checks its shape without widening the keys to string.
 */
export const ROOMS = {
  /** Columns, pennants and tall windows. */
  Hall: {
    wall: '#6a4fc0',
    floor: '#8a62c8',
    // Pennants are 8 wider than the columns and start 4 further left, so each hangs centred over
    // one. The sixth pair begins beyond 658 and shows only in a wider hall.
    things: () =>
      times(5, (n) => window(34 + n * 150, 30, 62, 118, '#9fc4ff', '#4a3493')) +
      times(6, (n) => column(-20 + n * 150, FLOOR, '#a08ae0', 28)) +
      times(6, (n) => hanging(-24 + n * 150, 30, 36, 84, n % 2 ? '#f0647a' : '#e08a2c')),
  },
  /** Shelves full of what members have given. */
  Store: {
    wall: '#96623a',
    floor: '#b57a44',
    things: () => {
      // Steps of 3 through a list of 8 reach every entry before one repeats. The upper row begins
      // with entries 0, 3, 6, 1, the lower with 5, so the two rows do not match.
      const kinds = ['package', 'wrapped-gift', 'scroll', 'amphora', 'package', 'toolbox', 'card-file-box', 'package'];
      return (
        [0, 1]
          .map((row) => times(14, (n) => icon(kinds[(n * 3 + row * 5) % 8], n * 50 - 8, 14 + row * 76, 48)))
          .join('') +
        shelf(0, 61, 658, '#c98d52') +
        shelf(0, 137, 658, '#c98d52') +
        times(5, (n) => round(n * 168 - 16, 0, 12, FLOOR, '#a9703c')) +
        hangingLamp(250, 22, '#d8505f')
      );
    },
  },
  /** A workshop for cars. */
  Garage: {
    wall: '#2f8590',
    floor: '#6e8f9a',
    // The eight slats end at 10 + 7 * 20 + 18 = 168, right on the floor line.
    things: () =>
      times(8, (n) => body(0, 10 + n * 20, 200, 18, '#c9dde4')) +
      round(200, 0, 14, FLOOR, '#ffc94d') +
      icon('toolbox', 236, 104, 62) +
      shelf(230, 92, 220, '#e8a53f') +
      icon('wrench', 238, 34, 54) +
      icon('nut-and-bolt', 300, 40, 48) +
      icon('wheel', 352, 34, 56) +
      icon('wheel', 420, 96, 70) +
      icon('wheel', 474, 96, 70) +
      icon('fuel-pump', 570, 84, 82),
  },
  /** Lessons for everybody. */
  Academy: {
    wall: '#3b6fc4',
    floor: '#b57f4c',
    // The chalk drawing is one group with a single opacity, so the board shines through evenly.
    things: () =>
      body(14, 18, 300, 122, '#c98d52', 6) +
      rect(22, 26, 284, 106, '#1f5a4c', 4) +
      group(
        path('M34 112C80 108 96 60 140 70S200 40 214 38', 'none', { stroke: '#ffffff', 'stroke-width': 4 }) +
          path('M200 36l16 0l-4 15', 'none', { stroke: '#ffffff', 'stroke-width': 4 }) +
          circle(262, 62, 20, 'none', { stroke: '#ffe27a', 'stroke-width': 4 }) +
          path('M252 96h20M256 104h12', 'none', { stroke: '#ffe27a', 'stroke-width': 4 }),
        undefined,
        { opacity: 0.75 },
      ) +
      icon('globe-showing-europe-africa', 340, 84, 82) +
      icon('books', 440, 88, 80) +
      icon('graduation-cap', 548, 80, 84),
  },
  /** The curtain is up, and the lamps are on. */
  Stage: {
    wall: '#5a2a78',
    floor: '#b0713f',
    lamp: '#ffe08a',
    // The spots of light come from remainders, not from chance, so they fall in the same places
    // each time. The curtains leave 22 to 210 open, room for the stand, which spans 24 to 192. The
    // golden hems are a second pass, painted over all the scallops.
    things: () =>
      glowing(110, 70, 240, 150, '#ff9f7a', 0.8) +
      times(26, (n) => circle((n * 97) % 640, 20 + ((n * 53) % 120), 2 + (n % 3), '#ffe27a', soft(0.55))) +
      curtain(210, 448, FLOOR, '#c22f4e') +
      curtain(0, 22, FLOOR, '#c22f4e') +
      times(11, (n) => path(`M${n * 62 - 12} 0h62q-8 34 -31 34t-31 -34z`, n % 2 ? '#d83a58' : '#b92a48')) +
      times(11, (n) => path(`M${n * 62 - 12} 0q8 34 31 34t31 -34`, 'none', { stroke: GOLD, 'stroke-width': 4 })),
  },
  /** The open door, for whoever wants to come in. */
  Door: {
    wall: '#4a63b8',
    floor: '#c2a27a',
    // Odd rows of bricks move left by 28, half a step of 56. The doorway is 132 wide from 42, so
    // its middle is at 108, behind the stand; its foot at 172 disappears under the floor.
    things: () =>
      times(10, (row) =>
        times(13, (n) => body(n * 56 - (row % 2) * 28, row * 17, 53, 15, row % 3 ? '#6479c4' : '#6f84cc', 3)),
      ) +
      window(42, 8, 132, 164, '#ffd58a', '#8a5a34') +
      icon('potted-plant', 196, 94, 78) +
      hangingLamp(234, 20, '#e08a2c') +
      hanging(300, 24, 44, 96, palette.red) +
      hanging(420, 24, 44, 96, palette.violet) +
      hanging(540, 24, 44, 96, palette.red),
  },
  /** A loading bay, with its gate open to the street. */
  Depot: {
    wall: '#3c74b4',
    floor: '#8fa0b0',
    things: () => {
      const sky = gradient([
        [0, '#8fd3fb'],
        [1, '#eefaff'],
      ]);
      // Sky, wall, gate frame and opening go from back to front, with the three slats of the
      // raised gate over the opening. The upper two packages are shifted by 30, about half a step,
      // to rest across the joints of those below.
      return (
        sky.define +
        times(9, (n) => body(n * 80 - 30, 0, 78, FLOOR, '#4a82c0', 0)) +
        body(10, 14, 196, 160, '#e8a53f', 4) +
        rect(20, 24, 176, 150, sky.fill) +
        times(6, (n) => rect(24 + n * 30, 110 - ((n * 37) % 50), 27, 70, '#a9d4ee', 2)) +
        times(3, (n) => body(20, 22 + n * 11, 176, 10, '#d9e5ec', 1)) +
        times(3, (n) => icon('package', 240 + n * 62, 106, 66)) +
        times(2, (n) => icon('package', 270 + n * 62, 54, 66)) +
        times(3, (n) => icon('package', 470 + n * 62, 106, 66)) +
        hangingLamp(236, 20, '#d8505f')
      );
    },
  },
  /** Under the seats, before a fight. */
  Arena: {
    wall: '#8a3f58',
    floor: '#d7a567',
    lamp: '#ffd98a',
    // Openings of 92 and columns of 26 share a step of 136, so they never overlap.
    things: () =>
      times(5, (n) => window(14 + n * 136, 26, 92, 142, '#ff9f5c', '#c98a72')) +
      times(5, (n) => column(112 + n * 136, FLOOR, '#d39a80', 26)) +
      times(3, (n) => hanging(240 + n * 136, 12, 40, 72, n % 2 ? '#3a86d8' : '#d83a58')),
  },
} as const satisfies Record<string, Room>;

export type ClanRoom = keyof typeof ROOMS;

/** A room behind the head of a window: what it is about stands at the left, the words at the right. */
export const clanRoom = (name: ClanRoom): Svg =>
  room(ROOM.width, ROOM.height, ROOMS[name]) + stand(STAND, ROOM.height - 46, 84, shade(ROOMS[name].wall, 0.9));

/** The clan's hall, with its emblem's place over a dark board for figures. */
export function clanHall(width: number, height: number, foot: number): Svg {
  const top = height - foot;
  const board = gradient([
    [0, '#3b2a86'],
    [1, '#1f1550'],
  ]);
  // The hall is made 20 taller than the part in view. Its own rounded corners of 18 then fall
  // behind the board, and only the outer clip shapes the picture's corners.
  return clipped(
    rect(0, 0, width, height, '#ffffff', 18),
    room(width, top + 20, ROOMS.Hall) +
      glowing(94, 86, 130, 110, '#ffe7a6', 0.8) +
      board.define +
      rect(0, top, width, foot, board.fill) +
      rect(0, top, width, 4, GOLD) +
      rect(0, top + 4, width, 8, '#000000', 0, soft(0.2)),
  );
}

/** Curtains, lamps and confetti about a stand in the middle, for what can rise no further. */
export function triumph(width: number, height: number): Svg {
  const [middle, level] = [width / 2, height - 84];
  const back = gradient([
    [0, '#33247c'],
    [1, '#9a5ccc'],
  ]);
  const roll = dice(9);
  const colours = [GOLD, palette.red, palette.blue, palette.green, '#ffffff'];
  // Two rolls are taken for each piece, first x and then y, so another roll in between would shift
  // all that follow. A roll from 0 to 1 keeps x at least 70 from the sides, clear of the curtains,
  // which are 62 wide.
  const confetti = times(44, (n) => {
    const [x, y] = [70 + roll() * (width - 140), roll() * (level - 30)];
    return group(
      rect(-6, -3, 12, 6, colours[n % 5], 2),
      `translate(${Math.round(x)} ${Math.round(y)}) rotate(${n * 47})`,
    );
  });
  // Confetti lies behind the stage and the curtains, and the stand is painted last, over
  // everything. The eleven scallops do not follow the width: they end at 670, which limits how
  // wide the picture can be.
  return clipped(
    rect(0, 0, width, height, '#ffffff', 18),
    back.define +
      rect(0, 0, width, height, back.fill) +
      polygon(starPoints(middle, level - 90, 560, 60, 14), '#ffffff', soft(0.1)) +
      glowing(middle, level - 90, 300, 230, '#ffe7a6', 0.95) +
      confetti +
      body(-10, level - 4, width + 20, height, '#6a3f8f', 0) +
      rect(0, level - 6, width, 4, GOLD) +
      curtain(0, 62, height, '#c22f4e') +
      curtain(width - 62, 62, height, '#c22f4e') +
      times(11, (n) => path(`M${n * 62 - 12} 0h62q-8 34 -31 34t-31 -34z`, n % 2 ? '#d83a58' : '#b92a48')) +
      times(11, (n) => path(`M${n * 62 - 12} 0q8 34 31 34t31 -34`, 'none', { stroke: GOLD, 'stroke-width': 4 })) +
      stand(middle, height - 72, 140, '#7450cc'),
  );
}
