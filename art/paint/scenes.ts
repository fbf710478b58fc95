import { palette, shade } from './colour.ts';
import { building, project, tile, tree, dice } from './iso.ts';
import { at, circle, ellipse, gradient, path, polygon, rect, type Svg } from './svg.ts';

export const cityColours = ['#e8745a', '#f0b04a', '#4fb38f', '#7a8fe0', '#4f8fd0', '#a97be0', '#5fb4e4', '#e58a9a'];

/** A piece of the living city, seen from above, as wide and high as asked. */
export function city(width: number, height: number, seed = 1, size = 150): Svg {
  const roll = dice(seed);
  const step = size * 1.85;
  const street = tile(step, palette.road) + tile(step * 0.8, palette.kerb) + tile(step * 0.74, palette.grass);
  const places: { x: number; y: number; column: number; row: number }[] = [];
  const reach = Math.ceil((width + height * 2) / step);
  for (let column = -reach; column <= reach; column++) {
    for (let row = -reach; row <= reach; row++) {
      const [x, y] = project(column * step, row * step);
      if (x > -step && x < width + step && y > -step && y < height + size * 3.2) places.push({ x, y, column, row });
    }
  }
  places.sort((a, b) => a.y - b.y);
  const ground = places.map(({ x, y }) => at(x, y, street)).join('');
  const things = places
    .map(({ x, y }) => {
      const kind = roll();
      if (kind < 0.2) {
        const spots = [
          [-0.3, 0],
          [0, -0.16],
          [0.26, 0.02],
          [0, 0.2],
        ];
        return spots.map(([sx, sy]) => at(x + sx * size, y + sy * size, tree(size * 0.3))).join('');
      }
      const floors =
        kind < 0.62 ? 1 + Math.floor(roll() * 2) : kind < 0.9 ? 3 + Math.floor(roll() * 2) : 5 + Math.floor(roll() * 2);
      const colour = cityColours[Math.floor(roll() * cityColours.length)];
      return (
        at(x - size, y, building({ size, floors, colour, seed: Math.ceil(roll() * 999) })) +
        at(x, y + size * 0.8, tree(size * 0.2))
      );
    })
    .join('');
  return ground + things;
}

/** Sky, sun and far houses behind whoever introduces herself. */
export function skyline(width: number, height: number): Svg {
  const sky = gradient([
    [0, '#6fc0ee'],
    [0.6, '#bfe6fa'],
    [1, '#eaf8fd'],
  ]);
  const roll = dice(11);
  let houses = '';
  for (const [layer, colour] of ['#a9d4ec', '#86bfe0', '#5f9fca'].entries()) {
    const ground = height * (0.66 + layer * 0.08);
    for (let x = -20; x < width;) {
      const [w, h] = [50 + roll() * 60, (0.34 - layer * 0.07) * height * (0.45 + roll() * 0.55)];
      houses += rect(x, ground - h, w, height, colour, 6);
      for (let wy = ground - h + 16; wy < ground - 10; wy += 26) {
        for (let wx = x + 10; wx < x + w - 16; wx += 20)
          if (roll() < 0.55) houses += rect(wx, wy, 10, 13, '#ffffff', 2, { 'fill-opacity': 0.32 });
      }
      x += w + 4 + roll() * 14;
    }
  }
  const clouds = [
    [0.2, 0.12, 1],
    [0.78, 0.2, 0.8],
    [0.5, 0.06, 0.6],
  ]
    .map(([x, y, s]) => at(width * x, height * y, cloud(), s * 1.3))
    .join('');
  const lawn =
    polygon(
      [
        [0, height * 0.84],
        [width, height * 0.79],
        [width, height],
        [0, height],
      ],
      palette.grass,
    ) +
    polygon(
      [
        [0, height * 0.9],
        [width, height * 0.86],
        [width, height],
        [0, height],
      ],
      shade(palette.grass, 0.92),
    );
  return (
    sky.define +
    rect(0, 0, width, height, sky.fill) +
    circle(width * 0.82, height * 0.1, 46, '#fff3c4') +
    clouds +
    houses +
    lawn
  );
}

export const cloud = (fill = '#ffffff'): Svg =>
  ellipse(0, 12, 78, 22, fill) + circle(-28, 0, 26, fill) + circle(10, -14, 34, fill) + circle(42, 2, 22, fill);

/** The game's name, set in rounded strokes over a small city of its own. */
export function logo(width: number): Svg {
  const unit = width / 480;
  const stick = (d: string) =>
    ['#163a5c', '#ffffff', palette.yellow].map((colour, i) =>
      path(d, 'none', {
        stroke: colour,
        'stroke-width': [58, 46, 28][i],
        'stroke-linecap': 'round',
        'stroke-linejoin': 'round',
      }),
    );
  const layers = [
    'M52 96 V196 H108',
    'M152 122 V170 Q152 198 180 198 Q208 198 208 170 V122',
    'M254 198 V124 M254 150 Q258 122 284 122 Q306 122 308 150 V198 M308 150 Q312 122 338 122 Q362 122 362 150 V198',
    'M432 122 Q396 122 396 160 Q396 198 432 198 Q468 198 468 160 Q468 122 432 122 Z',
  ].map(stick);
  const town = [
    building({ size: 52, floors: 4, colour: '#4f8fd0', seed: 2 }),
    building({ size: 52, floors: 2, colour: '#e8745a', seed: 3 }),
    building({ size: 52, floors: 3, colour: '#4fb38f', seed: 4 }),
  ];
  const skyline = at(196, 74, town[0]) + at(150, 96, town[1]) + at(250, 96, town[2]);
  return at(0, 0, at(-6, 24, skyline + [0, 1, 2].map((i) => layers.map((layer) => layer[i]).join('')).join('')), unit);
}
