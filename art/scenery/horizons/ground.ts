import { mix, shade } from '../../paint/colour.ts';
import { dice } from '../../paint/iso.ts';
import { chunky } from '../../paint/moulded.ts';
import {
  blurred,
  circle,
  ellipse,
  gradient,
  path,
  polygon,
  rect,
  times,
  type Point,
  type Svg,
} from '../../paint/svg.ts';

/** What a scene is drawn in: x runs from the middle to both sides, y from its lower edge upwards in negative numbers. */
export interface Air {
  wide: number;
  high: number;
  /** The colour of the page around it. */
  page: string;
  /** What that page has of strong colour. */
  deep: string;
}

/** How an island lies: the middle of its upper side, its half width and half depth, and how thick it is. */
const lie = ({ wide, high }: Air) =>
  high < 150 ? { y: -31, half: wide / 2 - 16, ry: 13, thick: 10 } : { y: -42, half: wide / 2 - 14, ry: 21, thick: 14 };

/** Light behind the things, which runs out into the page, and soft clouds in it. */
export function sky(air: Air, colour = air.deep, strength = 0.6): Svg {
  const { wide, high } = air;
  const light = gradient(
    [
      [0, mix(colour, '#ffffff', 0.35), strength],
      [0.55, mix(colour, '#ffffff', 0.3), strength * 0.62],
      [1, mix(colour, air.page, 0.5), 0],
    ],
    'radial',
  );
  return light.define + ellipse(0, -high * 0.42, wide * 0.5, high * 0.56, light.fill);
}

/** The outline of an island's upper side from its left end along the edge towards us, and of the one behind. */
function edge({ y, half, ry }: ReturnType<typeof lie>, front: boolean): Point[] {
  return Array.from({ length: 61 }, (_, n) => {
    const turn = Math.PI * (1 - n / 60);
    const [c, s] = [Math.cos(turn), Math.sin(turn)];
    const x = half * Math.sign(c) * Math.abs(c) ** 0.72;
    const wave = 2.2 * Math.sin(x / 31) * s;
    return [x, y + (front ? ry * s ** 0.8 + wave : -ry * 0.8 * s ** 0.7 + wave)] as const;
  });
}

interface Soil {
  /** What hangs over the edge, as grass and snow do. */
  hangs?: boolean;
  side?: string;
}

/** A thick piece of land, seen a little from above, with its shadow on the page. */
export function isle(air: Air, colour: string, { hangs = true, side = '#b5713f' }: Soil = {}): Svg {
  const place = lie(air);
  const { y, half, ry, thick } = place;
  const [front, back] = [edge(place, true), edge(place, false).reverse()];
  const low = front.map(([x, at]): Point => [x * 0.985, at + thick + 3 * Math.abs(Math.sin(x / 19))]).reverse();
  const earth = gradient([
    [0, shade(side, 1.12)],
    [1, shade(side, 0.62)],
  ]);
  const top = gradient([
    [0, shade(colour, 1.3)],
    [0.5, colour],
    [1, shade(colour, 0.86)],
  ]);
  const hem = front.map(([x, at]): Point => [x, at + (hangs ? 3 + 4.4 * Math.abs(Math.sin(x / 13 + 1)) : 0)]);
  return (
    blurred(ellipse(0, y + ry + thick + 1, half * 0.9, 7, mix(air.deep, '#10203c', 0.6), { 'fill-opacity': 0.5 }), 4) +
    chunky(
      earth.define +
        top.define +
        polygon([...front, ...low], earth.fill) +
        polygon([...hem, ...back], shade(colour, 0.66)) +
        polygon([...hem.map(([x, at]): Point => [x, at - 3]), ...back], top.fill),
      3,
    )
  );
}

/** A paved place in the middle of the grass. */
export function paving(air: Air, colour: string): Svg {
  const { y, half, ry } = lie(air);
  const stone = gradient([
    [0, shade(colour, 1.3)],
    [1, shade(colour, 0.9)],
  ]);
  return (
    stone.define +
    ellipse(0, y + ry * 0.16, half * 0.84, ry * 0.78, '#2f7a2c', { 'fill-opacity': 0.7 }) +
    ellipse(0, y + ry * 0.06, half * 0.84, ry * 0.74, stone.fill)
  );
}

/** Where a thing stands upon it, by its place from the middle; nearer to us by so much. */
export const upon =
  (air: Air, near = 0) =>
  (x: number): number => {
    const { y, half, ry } = lie(air);
    return y + near * ry - 6 * Math.abs(x / half) ** 3;
  };

/** Round green hills behind the things: each by its middle, half width and height. */
export const hills = (air: Air, colour: string, ...all: (readonly [x: number, half: number, high: number])[]): Svg =>
  all
    .filter(([x, half]) => Math.abs(x) + half < air.wide / 2 - 18)
    .map(([x, half, high]) => {
      const foot = upon(air, -0.6)(x);
      const fall = gradient([
        [0, shade(colour, 1.24)],
        [0.6, colour],
        [1, shade(colour, 0.8)],
      ]);
      return (
        fall.define +
        chunky(
          path(
            `M${x - half} ${foot}C${x - half * 0.8} ${foot - high * 1.3} ${x + half * 0.8} ${foot - high * 1.3} ${x + half} ${foot}Q${x} ${foot + 8} ${x - half} ${foot}Z`,
            fall.fill,
          ),
          8,
          1.4,
        )
      );
    })
    .join('');

/** The town behind: tall in the middle, lower towards both sides, with light in its windows. */
export function town(air: Air, high: number, colour: string, seed = 3): Svg {
  const roll = dice(seed);
  const reach = air.wide * 0.4;
  let houses = '';
  for (let x = -reach; x < reach - 20;) {
    const long = 36 + Math.floor(roll() * 3) * 9;
    const away = Math.abs((x + long / 2) / reach);
    const tall = high * (1 - 0.7 * away * away) * (0.62 + roll() * 0.38);
    const foot = upon(air, -0.5)(x);
    const wall = shade(colour, 0.94 + roll() * 0.22);
    const fall = gradient([
      [0, shade(wall, 1.2)],
      [1, shade(wall, 0.9)],
    ]);
    houses +=
      fall.define +
      rect(x, foot - tall, long, tall, fall.fill, 4) +
      rect(x + long * 0.76, foot - tall, long * 0.24, tall, shade(wall, 0.8), 4) +
      times(Math.floor(tall / 17), (row) =>
        times(2, (column) =>
          rect(x + 6 + column * (long * 0.34), foot - tall + 8 + row * 17, long * 0.2, 9, '#ffffff', 2, {
            'fill-opacity': roll() < 0.5 ? 0.75 : 0.3,
          }),
        ),
      );
    x += long + 3 + roll() * 8;
  }
  return chunky(houses, 4, 1.2);
}

/** Mountains with snow on them, each by its place, height and half width; across, they are shares of the picture. */
export const peaks = (air: Air, colour: string, all: (readonly [number, number, number])[]): Svg =>
  all
    .map(([middle, high, reach]) => {
      const [x, half] = [middle * air.wide, reach * air.wide];
      const foot = upon(air, -0.3)(x);
      const fall = gradient([
        [0, shade(colour, 1.3)],
        [1, shade(colour, 0.9)],
      ]);
      const at = (across: number, down: number): string => `${x + half * across} ${foot - high * (1 - down)}`;
      const top = `L${at(-0.1, 0.04)}Q${at(0, -0.03)} ${at(0.1, 0.04)}L`;
      return (
        fall.define +
        chunky(
          path(
            `M${at(-0.96, 0.94)}${top}${at(0.96, 0.94)}Q${at(1, 1)} ${at(0.9, 1)}L${at(-0.9, 1)}Q${at(-1, 1)} ${at(-0.96, 0.94)}Z`,
            fall.fill,
          ) +
            path(
              `M${at(0.02, 0)}L${at(0.1, 0.04)}L${at(0.96, 0.94)}L${at(0.9, 1)}H${x + half * 0.24}L${at(0.2, 0.55)}L${at(-0.02, 0.3)}Z`,
              shade(colour, 0.7),
            ) +
            path(
              `M${at(-0.34, 0.33)}${top}${at(0.34, 0.33)}L${at(0.2, 0.28)}L${at(0.08, 0.42)}L${at(-0.08, 0.28)}L${at(-0.2, 0.4)}Z`,
              '#ffffff',
            ) +
            path(`M${at(0.02, 0)}L${at(0.1, 0.04)}L${at(0.34, 0.33)}L${at(0.2, 0.28)}L${at(0.08, 0.42)}Z`, '#cfe0f6'),
          5,
          1.4,
        )
      );
    })
    .join('');

/** A piece of the sea, with waves on it. */
export function water(air: Air, colour: string): Svg {
  const { y, half, ry } = lie(air);
  const wave = (x: number, at: number, long: number): Svg =>
    path(`M${x} ${at}q${long / 4} -5 ${long / 2} 0t${long / 2} 0`, 'none', {
      stroke: '#ffffff',
      'stroke-width': 2.6,
      'stroke-linecap': 'round',
      'stroke-opacity': 0.8,
    });
  return (
    isle(air, colour, { hangs: false, side: shade(colour, 0.8) }) +
    times(9, (n) => {
      const x = (n / 8 - 0.5) * half * 1.7;
      return wave(x - 14, y + ry * [0.6, 0.05, 0.75, -0.4][n % 4], 26 + (n % 3) * 8);
    })
  );
}

/** A table across the scene, with things on it. */
export function table(air: Air, colour: string): Svg {
  const { y, half } = lie(air);
  const [top, low] = [y - 14, y + 12];
  const face = gradient([
    [0, shade(colour, 1.34)],
    [1, shade(colour, 1.08)],
  ]);
  const front = gradient([
    [0, colour],
    [1, shade(colour, 0.66)],
  ]);
  return (
    blurred(ellipse(0, low + 20, half * 0.92, 6, mix(air.deep, '#10203c', 0.6), { 'fill-opacity': 0.5 }), 4) +
    chunky(
      face.define +
        front.define +
        path(`M${-half + 22} ${top}H${half - 22}L${half} ${low}H${-half}Z`, face.fill) +
        rect(-half, low - 1, half * 2, 18, front.fill, 7) +
        times(5, (n) =>
          rect(-half + 40 + ((n * 137) % (half * 1.7)), top + 5 + (n % 3) * 6, 46, 2.4, shade(colour, 0.86), 1.2, {
            'fill-opacity': 0.6,
          }),
        ),
      3,
    )
  );
}

/** White and thick, lit from above. */
export function cloud(x: number, y: number, long: number): Svg {
  const r = long / 5;
  const fall = gradient([
    [0, '#ffffff'],
    [0.6, '#ffffff'],
    [1, '#cfe2f8'],
  ]);
  return (
    fall.define +
    path(
      `M${x - long / 2} ${y}a${r * 0.7} ${r * 0.7} 0 0 1 ${r * 0.8} ${-r * 0.66}a${r} ${r} 0 0 1 ${r * 1.7} ${-r * 0.5}a${r * 0.8} ${r * 0.8} 0 0 1 ${r * 1.5} ${r * 0.4}a${r * 0.62} ${r * 0.62} 0 0 1 ${r} ${r * 0.76}Q${x + long / 2} ${y + r * 0.36} ${x + long / 2 - r * 0.4} ${y + r * 0.36}H${x - long / 2 + r * 0.3}Q${x - long / 2} ${y + r * 0.36} ${x - long / 2} ${y}Z`,
      fall.fill,
    )
  );
}

/** Flowers and tufts in the grass, or pebbles. */
export function sprinkled(air: Air, colours: readonly string[]): Svg {
  const roll = dice(5);
  const { half } = lie(air);
  return times(Math.round(air.wide / 44), (n) => {
    const x = (roll() * 2 - 1) * half * 0.88;
    const y = upon(air, 0.3 + roll() * 0.5)(x);
    const colour = colours[n % colours.length];
    return (
      circle(x, y + 1.4, 3, '#1c4a2c', { 'fill-opacity': 0.35 }) +
      circle(x, y, 2.8, colour) +
      circle(x - 0.7, y - 0.8, 1, '#ffffff')
    );
  });
}

export const shadow = (x: number, rx: number): Svg =>
  ellipse(x + rx * 0.16, 1, rx * 1.04, Math.min(8, rx * 0.15), '#12304b', { 'fill-opacity': 0.34 });
