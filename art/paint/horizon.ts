import { mix, palette } from './colour.ts';
import { dice } from './iso.ts';
import { cloud } from './scenes.ts';
import { at, circle, ellipse, gradient, path, polygon, rect, stroke, tag, type Point, type Svg } from './svg.ts';

const WIDTH = 658;
const { blue, violet, green, orange, yellow, red } = palette;
const pale = (colour: string, part: number): string => mix('#f4fafd', colour, part);
const leaves = pale(green, 0.5);

const fadingBy = (id: string, { define, fill }: ReturnType<typeof gradient>, height: number, draw: Svg): Svg =>
  define +
  tag('defs', {}, tag('mask', { id }, rect(0, 0, WIDTH, height, fill))) +
  tag('g', { mask: `url(#${id})` }, draw);

/** What stands at the foot of a page runs out into it. */
const fading = (height: number, draw: Svg): Svg => {
  const foot = gradient([
    [0.55, '#ffffff'],
    [1, '#000000'],
  ]);
  return fadingBy('foot', foot, height, draw);
};

/** Above a page that is nearly empty the scene has a sky, with so much room for what stands. */
const LAND = 230;
const underSky = (height: number, draw: (height: number) => Svg): Svg => {
  if (height <= LAND) return draw(height);
  const one = (x: number, y: number, size: number, part: number): Svg => at(x, y, cloud(pale(blue, part)), size);
  const sun = circle(548, 58, 30, pale(yellow, 0.4)) + circle(548, 58, 44, pale(yellow, 0.18));
  return (
    sun + one(130, 66, 0.8, 0.13) + one(330, 34, 0.5, 0.1) + one(500, 92, 0.7, 0.16) + at(0, height - LAND, draw(LAND))
  );
};

const bushes = (height: number, roll: () => number): Svg => {
  let row = '';
  for (let x = 20; x < 640; x += 24 + roll() * 60) {
    const size = 8 + roll() * 6;
    row += ellipse(x, height - 6 - size * 1.4, size, size * 1.4, leaves);
  }
  return row;
};

/** Morning over the far town. */
function town(height: number): Svg {
  const roll = dice(5);
  const [far, lamp] = [pale(blue, 0.14), pale(yellow, 0.75)];
  let houses = '';
  for (let x = 4; x < 620; x += 30) {
    const [width, high] = [Math.min(34 + roll() * 30, 652 - x), (0.5 + roll() * 0.48) * height];
    houses += rect(x, height - high, width, high + 9, far, 6);
    x += width;
  }
  for (let [x, n] = [6, 0]; x < 640; x += 6, n++) {
    const [width, high] = [Math.min(44 + roll() * 40, 652 - x), (0.28 + roll() * 0.42) * height];
    const top = height - high;
    houses += rect(x, top, width, high + 9, pale([blue, violet, blue, orange, blue, green][n % 6], 0.28), 6);
    for (let y = top + 14; y < height - 34; y += 24)
      for (let at = x + 10; at < x + width - 14; at += 18)
        houses += rect(at, y, 8, 11, roll() < 0.25 ? lamp : '#ffffff', 2);
    x += width;
  }
  return fading(height, houses + bushes(height, roll));
}

/** Boats under sail before far islands. */
function sea(height: number): Svg {
  const water = height * 0.56;
  const hill = (x: number, width: number, high: number, colour: string): Svg =>
    path(`M${x} ${water}Q${x + width * 0.3} ${water - high * 2} ${x + width} ${water}v9H${x}Z`, colour);
  const boat = (x: number, y: number, s: number, sail: string): Svg => {
    const at = (...points: Point[]): Point[] => points.map(([dx, dy]) => [x + dx * s, y + dy * s]);
    return (
      polygon(at([2, -8], [2, -62], [34, -8]), pale(sail, 0.42)) +
      polygon(at([-3, -8], [-3, -50], [-24, -8]), pale(sail, 0.26)) +
      polygon(at([-32, -4], [40, -4], [28, 12], [-22, 12]), pale(blue, 0.5))
    );
  };
  const swell = (y: number, from: number, colour: string): Svg => {
    let wave = `M-40 ${height}V${y}`;
    for (let x = from - 80; x < WIDTH + 40; x += 80) wave += `Q${x + 20} ${y - 7} ${x + 40} ${y}T${x + 80} ${y}`;
    return path(`${wave}V${height}Z`, colour);
  };
  const small = height < 120 ? 0.64 : 1;
  const light = (x: number): Svg =>
    polygon(
      [
        [x - 8 * small, water],
        [x - 5 * small, water - 64 * small],
        [x + 5 * small, water - 64 * small],
        [x + 8 * small, water],
      ],
      pale(red, 0.28),
    ) +
    rect(x - 7 * small, water - 76 * small, 14 * small, 12 * small, pale(yellow, 0.75), 3) +
    rect(x - 6.6 * small, water - 46 * small, 13 * small, 11 * small, '#ffffff');
  const sides = gradient(
    [
      [0, '#000000'],
      [0.08, '#ffffff'],
      [0.92, '#ffffff'],
      [1, '#000000'],
    ],
    'right',
  );
  const waters =
    hill(14, 210, 34 * small, pale(blue, 0.16)) +
    hill(110, 170, 24 * small, pale(green, 0.26)) +
    hill(430, 220, 30 * small, pale(blue, 0.16)) +
    hill(500, 150, 22 * small, pale(green, 0.26)) +
    light(560) +
    swell(water, 0, pale(blue, 0.2)) +
    boat(130, water + 10 * small, 0.8 * small, orange) +
    boat(330, water + 16 * small, 1.25 * small, red) +
    swell(water + 22 * small, 30, pale(blue, 0.28)) +
    boat(470, water + 34 * small, 0.95 * small, yellow) +
    swell(water + 44 * small, 60, pale(blue, 0.36));
  return fading(height, fadingBy('sides', sides, height, waters));
}

/** Striped tents and a big wheel, with flags from pole to pole. */
function fair(height: number): Svg {
  const roll = dice(7);
  const small = height < 120 ? 0.67 : 1;
  const ground = height + 6;
  const tent = (x: number, wide: number, high: number, colour: string): Svg => {
    const [half, eaves, top] = [wide / 2, ground - high * 0.55, ground - high];
    const stripes = Array.from({ length: 6 }, (_, n): Svg => {
      const [from, to] = [x - half + (wide * n) / 6, x - half + (wide * (n + 1)) / 6];
      const fill = n % 2 ? '#ffffff' : pale(colour, 0.34);
      const scallop = ellipse((from + to) / 2, eaves, wide / 12, 5 * small, fill);
      return (
        rect(from + wide * 0.02, eaves, wide / 6, high, n % 2 ? pale(colour, 0.08) : pale(colour, 0.2)) +
        scallop +
        polygon(
          [
            [x, top],
            [from, eaves],
            [to, eaves],
          ],
          fill,
        )
      );
    });
    const flag = polygon(
      [
        [x, top - 16 * small],
        [x + 18 * small, top - 10 * small],
        [x, top - 4 * small],
      ],
      pale(colour, 0.5),
    );
    return (
      stripes.join('') +
      stroke(
        [
          [x, top],
          [x, top - 16 * small],
        ],
        pale(colour, 0.5),
        2,
      ) +
      flag
    );
  };
  const wheel = (x: number, r: number): Svg => {
    const y = ground - r - 26 * small;
    const rim = pale(violet, 0.3);
    const spokes = Array.from({ length: 10 }, (_, n) => {
      const turn = (n / 10) * 2 * Math.PI;
      const end: Point = [x + r * Math.cos(turn), y + r * Math.sin(turn)];
      return (
        stroke([[x, y], end], pale(violet, 0.2), 2) +
        circle(end[0], end[1], 8 * small, pale([red, yellow, blue, green, orange][n % 5], 0.42))
      );
    });
    const legs = stroke(
      [
        [x - r * 0.5, ground],
        [x, y],
        [x + r * 0.5, ground],
      ],
      rim,
      4 * small,
    );
    return legs + circle(x, y, r, 'none', { stroke: rim, 'stroke-width': 4 * small }) + spokes.join('');
  };
  return fading(
    height,
    wheel(430, height < 120 ? 34 : 66) +
      tent(90, 120 * small, 96 * small, orange) +
      tent(330, 104 * small, 84 * small, blue) +
      tent(570, 130 * small, 104 * small, red) +
      tent(210, 150 * small, 126 * small, red) +
      tent(478, 100 * small, 74 * small, yellow) +
      bushes(height, roll),
  );
}

export const horizons = {
  town: (height: number): Svg => underSky(height, town),
  sea: (height: number): Svg => underSky(height, sea),
  fair: (height: number): Svg => underSky(height, fair),
};
