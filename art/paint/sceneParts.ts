// Lit places for the heads of windows: sky and town in depth, and things that stand in their own light and shadow.
import { picture, type Recipe } from '../recipe.ts';
import { mix, shade } from './colour.ts';
import { icon } from './icon.ts';
import { dice } from './iso.ts';
import { sunburst } from './sunburst.ts';
import { circle, clipped, ellipse, gradient, masked, polygon, rect, type Point, type Svg } from './svg.ts';

/** Light that runs out to nothing. */
export function shine(x: number, y: number, r: number, colour = '#fff1b8', strength = 0.9): Svg {
  const { define, fill } = gradient(
    [
      [0, colour, strength],
      [0.4, colour, strength * 0.5],
      [1, colour, 0],
    ],
    'radial',
  );
  return define + circle(x, y, r, fill);
}

/** A face in the light from the top left. Pale ones take less shade. */
export function faced(
  colour: string,
  direction: 'down' | 'right' | 'across',
  draw: (fill: string) => Svg,
  depth = 0.64,
): Svg {
  const { define, fill } = gradient(
    [
      [0, shade(colour, 1.38)],
      [0.42, colour],
      [1, shade(colour, depth)],
    ],
    direction,
  );
  return define + draw(fill);
}

export const softShadow = (x: number, y: number, rx: number, strength = 0.35, colour = '#10233a'): Svg => {
  const { define, fill } = gradient(
    [
      [0, colour, strength],
      [0.55, colour, strength * 0.6],
      [1, colour, 0],
    ],
    'radial',
  );
  return define + ellipse(x, y, rx, rx * 0.2, fill);
};

/** A thing of the icon set on the ground, by the middle of its foot. */
export const standing = (name: string, middle: number, foot: number, size: number): Svg =>
  softShadow(middle + size * 0.06, foot - size * 0.03, size * 0.56) + icon(name, middle - size / 2, foot - size, size);

/** Beams from a point outwards, that run out to nothing. */
export function beams(from: Point, far: number, count: number, colour: string, strength: number, turn = 0): Svg {
  const all = Array.from({ length: count }, (_, n) => {
    const to = (part: number): Point => {
      const angle = ((n + part) / count + turn) * 2 * Math.PI;
      return [from[0] + far * Math.cos(angle), from[1] + far * Math.sin(angle)];
    };
    return polygon([from, to(0), to(0.42)], colour, { 'fill-opacity': strength });
  });
  const { define, fill } = gradient(
    [
      [0.25, '#ffffff'],
      [1, '#000000'],
    ],
    'radial',
  );
  return masked(define + circle(...from, far, fill), all.join(''));
}

/** What a scene is about: large, in a light of its own. */
export const hero = (thing: string, x: number, y: number, size: number, colour = '#fff6cf'): Svg =>
  beams([x, y], size * 1.3, 12, '#ffffff', 0.45) +
  shine(x, y, size * 0.95, colour, 1) +
  icon(thing, x - size / 2, y - size / 2, size);

/** Sparks and confetti in the air, always the same for a seed. */
export function confetti(width: number, height: number, count: number, seed: number, colours: readonly string[]): Svg {
  const roll = dice(seed);
  return Array.from({ length: count }, () => {
    const [x, y, size, turn] = [roll() * width, roll() * height, 5 + roll() * 6, Math.round(roll() * 180)];
    return rect(x, y, size, size * 0.55, colours[Math.floor(roll() * colours.length)], 1.5, {
      transform: `rotate(${turn} ${Math.round(x)} ${Math.round(y)})`,
      'fill-opacity': 0.55 + roll() * 0.45,
    });
  }).join('');
}

export interface Hour {
  /** From the zenith down to the roofs. */
  sky: readonly [string, string, string];
  /** Where the light stands, in shares of the width and height. */
  sun: Point;
  light: string;
  houses: string;
  /** What the furthest houses fade to. */
  far: string;
  /** The lit windows. */
  lamps: string;
}

export const hours = {
  morning: {
    sky: ['#1f86e8', '#7fd0fa', '#fff0b8'],
    sun: [0.5, 0.62],
    light: '#fff6cf',
    houses: '#3f86d8',
    far: '#9ad4fa',
    lamps: '#fffbe0',
  },
  spring: {
    sky: ['#2f9c93', '#9be0b6', '#fff5c4'],
    sun: [0.72, 0.5],
    light: '#fffbd0',
    houses: '#3f9c86',
    far: '#aae3b8',
    lamps: '#fdffe0',
  },
  sunset: {
    sky: ['#7a1f7a', '#f0604f', '#ffcf6a'],
    sun: [0.5, 0.62],
    light: '#ffe69a',
    houses: '#9a2f78',
    far: '#f08a5a',
    lamps: '#ffe08a',
  },
  night: {
    sky: ['#141c46', '#39397c', '#9a6fb0'],
    sun: [0.5, 0.4],
    light: '#b9c8ff',
    houses: '#2a2f66',
    far: '#8764a6',
    lamps: '#ffd97a',
  },
  noon: {
    sky: ['#1a74dc', '#6cc0fa', '#e4f8ff'],
    sun: [0.3, 0.3],
    light: '#ffffff',
    houses: '#3a7fd4',
    far: '#8fccfa',
    lamps: '#ffffff',
  },
} satisfies Record<string, Hour>;

/** The town from a roof terrace: three rows of houses that grow darker as they come nearer; the nearest have a line. */
export function townAt(hour: Hour, width: number, height: number, ground: number, seed = 7): Svg {
  const sky = gradient([
    [0, hour.sky[0]],
    [0.55, hour.sky[1]],
    [1, hour.sky[2]],
  ]);
  const [sx, sy] = [hour.sun[0] * width, hour.sun[1] * ground];
  const roll = dice(seed);
  const row = (layer: number): Svg => {
    const colour = mix(hour.far, hour.houses, 0.14 + layer * 0.4);
    const wall = gradient(
      [
        [0, shade(colour, 1.25)],
        [0.6, colour],
        [0.7, shade(colour, 0.82)],
        [1, shade(colour, 0.74)],
      ],
      'right',
    );
    const line = layer === 2 ? { stroke: shade(hour.houses, 0.5), 'stroke-width': 3 } : {};
    let houses = wall.define;
    for (let x = -20 - roll() * 30; x < width;) {
      const wide = (42 + roll() * 34) * (0.8 + layer * 0.25);
      const high = ground * (0.66 - layer * 0.16) * (0.45 + roll() * 0.6);
      const top = ground - high;
      houses +=
        rect(x, top, wide, high + 8, wall.fill, 4, line) +
        rect(x + 3, top + 2, wide * 0.62, 3.5, '#ffffff', 1.5, { 'fill-opacity': 0.6 });
      if (layer) {
        for (let wy = top + 13; wy < ground - 8; wy += 18) {
          for (let wx = x + 8; wx < x + wide * 0.6 - 4; wx += 14)
            if (roll() < 0.7) houses += rect(wx, wy, 8, 10, hour.lamps, 1.5, { 'fill-opacity': 0.5 + roll() * 0.5 });
        }
      }
      x += wide + 2 + roll() * 10;
    }
    return houses;
  };
  return (
    sky.define +
    rect(0, 0, width, height, sky.fill) +
    sunburst(sx, sy, width * 0.8, hour.light, 0.6, 22) +
    row(0) +
    shine(sx, sy, ground * 0.9, hour.light, 0.8) +
    row(1) +
    row(2)
  );
}

/** The dark foot of a scene, for a line of text: light along its upper edge. */
export function ledge(y: number, width: number, height: number, colour: string): Svg {
  const face = gradient([
    [0, shade(colour, 1.22)],
    [0.25, colour],
    [1, shade(colour, 0.78)],
  ]);
  return (
    face.define +
    rect(0, y - 5, width, 6, '#10152a', 0, { 'fill-opacity': 0.22 }) +
    rect(0, y, width, height, face.fill) +
    rect(0, y, width, 3, '#ffd27a')
  );
}

export const framed = (width: number, height: number, inside: Svg, r = 18): Svg =>
  clipped(rect(0, 0, width, height, '#000000', r), inside);

/** The head of a list: what lies on the shelf tells what the page is about. */
export const shelf = (wall: string, light: string, ...things: [name: string, middle: number, size: number][]): Recipe =>
  picture(658, 150, () => {
    const [back, wood] = [
      gradient(
        [
          [0, shade(wall, 0.66)],
          [0.5, wall],
          [1, shade(wall, 0.6)],
        ],
        'right',
      ),
      gradient([
        [0, '#f6cd95'],
        [0.25, '#d3935a'],
        [1, '#7a4527'],
      ]),
    ];
    const holes = Array.from({ length: 24 }, (_, n) =>
      rect(8 + (n % 12) * 54, 8 + Math.floor(n / 12) * 54, 48, 48, '#000000', 6, { 'fill-opacity': 0.13 }),
    );
    return framed(
      658,
      150,
      back.define +
        wood.define +
        rect(0, 0, 658, 150, back.fill) +
        holes.join('') +
        beams([329, -40], 420, 18, light, 0.1) +
        shine(329, 66, 210, light, 0.85) +
        rect(0, 122, 658, 28, wood.fill) +
        things.map(([name, middle, size]) => standing(name, middle, 132, size)).join(''),
    );
  });

/** A stack of coins, by the middle of its foot. */
export function coinStack(x: number, bottom: number, count: number, radius = 30): Svg {
  const [tall, flat] = [radius * 0.4, radius * 0.42];
  const edge = gradient(
    [
      [0, '#ffdf7a'],
      [0.3, '#fff3b0'],
      [0.55, '#f0a818'],
      [1, '#a8620a'],
    ],
    'right',
  );
  const top = gradient(
    [
      [0, '#fff6c4'],
      [0.5, '#ffd24a'],
      [1, '#eea31c'],
    ],
    'across',
  );
  const coin = (n: number): Svg => {
    const y = bottom - flat - n * tall;
    const shift = ((n * 7) % 3) - 1;
    return (
      ellipse(x + shift, y, radius, flat, '#8a4f08') +
      rect(x + shift - radius, y - tall * 0.82, radius * 2, tall * 0.82, edge.fill) +
      ellipse(x + shift, y - tall * 0.08, radius, flat, edge.fill) +
      ellipse(x + shift, y - tall * 0.82, radius, flat, top.fill)
    );
  };
  const last = bottom - flat - (count - 1) * tall - tall * 0.82;
  return (
    edge.define +
    top.define +
    softShadow(x + radius * 0.2, bottom - flat * 0.4, radius * 1.5, 0.5) +
    Array.from({ length: count }, (_, n) => coin(n)).join('') +
    ellipse(x, last, radius * 0.68, flat * 0.66, 'none', { stroke: '#d98e12', 'stroke-width': radius * 0.07 }) +
    ellipse(x - radius * 0.2, last - flat * 0.2, radius * 0.3, flat * 0.2, '#ffffff', { 'fill-opacity': 0.7 })
  );
}
