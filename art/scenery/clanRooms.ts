import { company } from '../people/sideBySide.ts';
import { mix, palette, shade } from '../paint/colour.ts';
import type { Person } from '../people/person.ts';
import { confetti } from '../paint/sceneParts.ts';
import { settingOf, PLACES, SIDE, type PlaceName } from './backdrops.ts';
import { at, blurred, circle, clipped, ellipse, gradient, group, path, rect, type Svg, times } from '../paint/svg.ts';

// The rooms of a clan's house. Light falls in from the top left; there, on a round stand, is the place of what a window
// is about. The right half lies in the shade, behind light letters.

export const ROOM = { width: 658, height: 220 } as const;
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
  const one = (left: number, top: number, scale: number, tint: string): Svg =>
    group(
      across(tint, (fill) => path('M0 62C0 36 12 30 26 30S52 36 52 62Q26 72 0 62Z', fill)) +
        across(tint, (fill) => circle(26, 15, 15, fill)),
      `translate(${x + left * size} ${y + top * size}) scale(${(scale * size) / 68})`,
    );
  return one(0.44, 0.1, 0.72, shade(colour, 0.74)) + one(0, 0.16, 0.84, shade(colour, 1.15));
}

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

/** Broad boards that run towards the eye. */
const boards = (width: number, level: number, height: number, wood: string): Svg => {
  const ground = gradient([
    [0, shade(wood, 0.7)],
    [1, shade(wood, 1.15)],
  ]);
  const joints = times(13, (n) => {
    const [top, foot] = [(n / 12) * width, (n / 12 - 0.5) * width * 1.7 + width / 2];
    return path(`M${top} ${level}L${foot} ${height}h4L${top + 2} ${level}z`, shade(wood, 0.3), soft(0.35));
  });
  return (
    ground.define +
    rect(0, level, width, height - level, ground.fill) +
    joints +
    rect(0, level - 5, width, 7, shade(wood, 0.3)) +
    rect(0, level + 2, width, 2, shade(wood, 1.5), 0, soft(0.7))
  );
};

/** One bay of a place in the light, and the next in the shade behind the words. */
function room(width: number, height: number, name: PlaceName): Svg {
  const { deep, wood } = PLACES[name];
  const [level, bay] = [height - (ROOM.height - FLOOR), settingOf(name)];
  const size = level / 236;
  const veil = gradient(
    [
      [0.28, deep, 0],
      [0.42, deep, 0.62],
      [1, deep, 0.5],
    ],
    'right',
  );
  return clipped(
    rect(0, 0, width, height, '#ffffff', 18),
    at(STAND + 2 * SIDE * size, level, bay, size) +
      at(STAND, level, bay, size) +
      boards(width, level, height, wood) +
      glowing(STAND, level + 16, 190, 34, '#ffe9a8', 0.7) +
      veil.define +
      rect(0, 0, width, height, veil.fill),
  );
}

/** A long pennant with the clan's sun on it. */
export const hanging = (x: number, y: number, width: number, height: number, colour: string): Svg => {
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
  return (
    cloth.define +
    path(`M${x} ${y}h${width}v${height}l${-width / 2} ${-width * 0.4}l${-width / 2} ${width * 0.4}z`, cloth.fill) +
    circle(x + width / 2, y + height * 0.42, r, GOLD) +
    circle(x + width / 2 - r * 0.15, y + height * 0.42 - r * 0.15, r * 0.66, shade(GOLD, 1.35)) +
    round(x - 5, y - 5, width + 10, 7, GOLD, 3)
  );
};

/** A room behind the head of a window: what it is about stands at the left, the words at the right. */
export const clanRoom = (name: PlaceName): Svg =>
  room(ROOM.width, ROOM.height, name) + stand(STAND, ROOM.height - 46, 84, shade(PLACES[name].deep, 1.3));

/** The clan's hall, with its emblem's place in the light. */
export const clanHall = (width: number, height: number): Svg =>
  clipped(
    rect(0, 0, width, height, '#ffffff', 18),
    room(width, height, 'Hall') + glowing(100, height * 0.48, 150, 120, '#ffe7a6', 0.85),
  );

/** Those who hold a post look over the hall's balustrade, by the middles of where they stand. */
export function balustrade(width: number, height: number, ...fellows: [who: Person, middle: number][]): Svg {
  const [top, rail] = [34, height - 46];
  const { deep } = PLACES.Hall;
  const stone = shade(deep, 1.7);
  return (
    clipped(
      rect(0, top, width, height - top, '#ffffff', 18),
      at(width * 0.72, rail + 8, settingOf('Hall'), 1.06) + glowing(width * 0.72, rail - 60, 260, 130, '#ffe7a6', 0.6),
    ) +
    clipped(
      path(
        `M0 0H${width}V${height - 18}Q${width} ${height} ${width - 18} ${height}H18Q0 ${height} 0 ${height - 18}Z`,
        '#fff',
      ),
      company(
        rail + 14,
        fellows.map(([who, middle]) => [who, middle, 0.5]),
      ) +
        rect(0, rail - 3, width, 12, '#000000', 0, soft(0.3)) +
        round(0, rail, width, height - rail, stone) +
        rect(0, rail, width, height - rail, deep, 0, soft(0.55)) +
        rect(0, rail, width, 6, GOLD) +
        rect(0, rail + 6, width, 2, shade(GOLD, 0.6)),
    )
  );
}

/** A theatre in the light and confetti about a stand in the middle, for what can rise no further. */
export function triumph(width: number, height: number): Svg {
  const [middle, level] = [width / 2, height - 84];
  const { wood, deep } = PLACES.Stage;
  return clipped(
    rect(0, 0, width, height, '#ffffff', 18),
    at(middle, level, settingOf('Stage'), 1.14) +
      boards(width, level, height, wood) +
      glowing(middle, level - 90, 300, 200, '#ffe7a6', 0.6) +
      confetti(width, level - 20, 44, 9, [GOLD, palette.red, palette.blue, palette.green, '#ffffff']) +
      stand(middle, height - 72, 140, shade(deep, 1.3)),
  );
}
