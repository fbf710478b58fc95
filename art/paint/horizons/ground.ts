import { mix, shade } from '../colour.ts';
import { dice } from '../iso.ts';
import { ellipse, gradient, path, polygon, rect, stroke, type Point, type Svg } from '../svg.ts';

/** What a scene is drawn in: x runs from the middle to both sides, y from its lower edge upwards in negative numbers. */
export interface Air {
  wide: number;
  high: number;
  /** The colour of the page around it. */
  page: string;
}

/** So high the ground is at a place. It runs out towards both sides, so that no edge of the picture is ever seen. */
const rise = ({ wide }: Air, x: number, high: number, lean: number): number => {
  const away = Math.min(1, Math.abs((2 * x) / wide));
  return high * (1 - away ** 3) * (1 + lean * Math.sin((5 * x) / wide));
};

const slope = (air: Air, high: number, lean: number): Point[] =>
  Array.from({ length: 81 }, (_, n) => {
    const x = (n / 80 - 0.5) * air.wide;
    return [x, -rise(air, x, high, lean)] as const;
  });

/** Rolling land with the light along its upper edge; further off it has more of the page's colour, and mist at its foot. */
export function hill(air: Air, high: number, colour: string, near = 1, lean = 0): Svg {
  const seen = mix(air.page, colour, near);
  const fall = gradient([
    [0, mix(seen, '#ffffff', 0.22)],
    [0.5, seen],
    near < 1 ? [1, seen, 0] : [1, shade(seen, 0.84)],
  ]);
  const top = slope(air, high, lean);
  const edge = near < 1 ? '' : stroke(top.slice(12, -12), mix(seen, '#ffffff', 0.36), 2.5);
  return fall.define + polygon(top, fall.fill) + edge;
}

/** A thing on such a hill, by its place from the middle. */
export const upon =
  (air: Air, high: number, lean = 0) =>
  (x: number): number =>
    -rise(air, x, high, lean) + 3;

/** A board across the scene, on which things stand at `BOARD`. */
export const BOARD = -17;
export function board({ wide }: Air, colour: string): Svg {
  const [left, long] = [14 - wide / 2, wide - 28];
  const front = gradient([
    [0, colour],
    [1, shade(colour, 0.72)],
  ]);
  return (
    front.define +
    rect(left, -24, long, 20, shade(colour, 0.6), 9) +
    rect(left, -25, long, 18, front.fill, 9) +
    rect(left + 2, -25, long - 4, 10, shade(colour, 1.4), 5)
  );
}

/** The town in the mist: tall in the middle, lower towards both sides. */
export function town(air: Air, foot: number, high: number, colour: string, near: number, seed = 3): Svg {
  const roll = dice(seed);
  const seen = mix(air.page, colour, near);
  const fall = gradient([
    [0, seen],
    [1, seen, 0],
  ]);
  let houses = fall.define;
  for (let x = -air.wide * 0.44; x < air.wide * 0.42;) {
    const long = 34 + roll() * 26;
    const away = Math.abs((2 * (x + long / 2)) / air.wide);
    const tall = high * (1 - away * away) * (0.5 + roll() * 0.5) + 8;
    houses += rect(x, foot - tall, long, tall, fall.fill, 5);
    x += long + 3 + roll() * 12;
  }
  return houses;
}

/** Far mountains with snow on them, each by its place, height and half width; across, they are shares of the picture. */
export const peaks = (
  air: Air,
  foot: number,
  colour: string,
  near: number,
  all: (readonly [number, number, number])[],
): Svg =>
  all
    .map(([middle, high, reach]) => {
      const [x, half] = [middle * air.wide, reach * air.wide];
      const seen = mix(air.page, colour, near);
      const fall = gradient([
        [0, seen],
        [1, seen, 0],
      ]);
      const dark = gradient([
        [0, shade(seen, 0.84)],
        [1, seen, 0],
      ]);
      const at = (across: number, down: number): string => `${x + half * across} ${foot - high * (1 - down)}`;
      return (
        fall.define +
        dark.define +
        path(`M${at(-1, 1)}L${at(-0.08, 0.03)}Q${at(0, -0.03)} ${at(0.08, 0.03)}L${at(1, 1)}Z`, fall.fill) +
        path(
          `M${at(0, 0)}Q${at(0.04, 0)} ${at(0.08, 0.03)}L${at(1, 1)}H${x + half * 0.2}L${at(0.14, 0.5)}L${at(-0.04, 0.3)}Z`,
          dark.fill,
        ) +
        path(
          `M${at(-0.3, 0.3)}L${at(-0.08, 0.03)}Q${at(0, -0.03)} ${at(0.08, 0.03)}L${at(0.3, 0.3)}L${at(0.16, 0.25)}L${at(0.05, 0.37)}L${at(-0.1, 0.25)}L${at(-0.18, 0.34)}Z`,
          mix('#ffffff', air.page, 0.15),
        )
      );
    })
    .join('');

/** Calm water with light on it. */
export function sea(air: Air, high: number, colour: string): Svg {
  const fall = gradient([
    [0, mix(colour, '#ffffff', 0.5)],
    [1, colour],
  ]);
  const glint = (x: number, y: number, long: number): Svg =>
    rect(x - long / 2, -high * y, long, 3, '#ffffff', 1.5, { 'fill-opacity': 0.6 });
  return (
    fall.define +
    path(
      `M${-air.wide / 2} 0C${-air.wide * 0.42} ${-high * 0.6} ${-air.wide * 0.4} ${-high} ${-air.wide * 0.26} ${-high}H${air.wide * 0.26}C${air.wide * 0.4} ${-high} ${air.wide * 0.42} ${-high * 0.6} ${air.wide / 2} 0Z`,
      fall.fill,
    ) +
    [-0.3, -0.12, 0.08, 0.27].map((x, n) => glint(x * air.wide, [0.8, 0.5, 0.72, 0.4][n], [50, 74, 40, 62][n])).join('')
  );
}

/** Soft and wide, in the page's own light. */
export const cloudBank = (x: number, y: number, long: number, strength = 0.75): Svg => {
  const r = long / 5;
  const fall = gradient([
    [0.3, '#ffffff', strength],
    [1, '#ffffff', strength * 0.3],
  ]);
  return (
    fall.define +
    path(
      `M${x - long / 2} ${y}a${r * 0.7} ${r * 0.7} 0 0 1 ${r * 0.8} ${-r * 0.66}a${r} ${r} 0 0 1 ${r * 1.7} ${-r * 0.5}a${r * 0.8} ${r * 0.8} 0 0 1 ${r * 1.5} ${r * 0.4}a${r * 0.62} ${r * 0.62} 0 0 1 ${r} ${r * 0.76}Z`,
      fall.fill,
    )
  );
};

export const shadow = (x: number, rx: number): Svg =>
  ellipse(x + rx * 0.14, 0, rx, Math.min(7, rx * 0.13), '#12304b', { 'fill-opacity': 0.2 });
