import { rowingBoat, sailingBoat, tourBoat } from '../city/boats.ts';
import { palette, shade } from '../paint/colour.ts';
import { shallows } from '../scenery/districts.ts';
import { dice } from '../paint/iso.ts';
import { cloud } from '../paint/skyline.ts';
import {
  at,
  blurred,
  circle,
  clipped,
  curve,
  gradient,
  group,
  path,
  polygon,
  rect,
  stroke,
  type Point,
  type Svg,
} from '../paint/svg.ts';
import { picture, pictures } from '../recipe.ts';

const [WIDTH, HEIGHT] = [690, 990];

/** Where the districts lie in the sea, and how much larger than their pictures; the ferries leave from the town. */
const places: Record<string, readonly [x: number, y: number, size: number]> = {
  DreamIsland: [345, 502, 1.22],
  BusinessArea: [178, 186, 1.1],
  CBDArea: [512, 186, 1.1],
  DevelopmentArea: [113, 520, 0.95],
  EmpolderArea: [577, 520, 0.95],
  ClanArea: [178, 834, 1.1],
  IslandArea: [512, 834, 1.1],
};

function waves(width: number, height: number, colour: string): Svg {
  const roll = dice(9);
  const across = Math.round(width / 115);
  return Array.from({ length: Math.ceil((across * height) / 78) }, (_, n) => {
    const [x, y, long] = [((n % across) + roll()) * 115, (Math.floor(n / across) + roll()) * 78, 14 + roll() * 14];
    return path(curve`M${x} ${y}q${long / 4} -4 ${long / 2} 0t${long / 2} 0`, 'none', {
      stroke: colour,
      'stroke-width': 2.4,
      'stroke-linecap': 'round',
    });
  }).join('');
}

/** A sea with shallow water around each district, and the lines on which the ferries go. */
function travelMap(): Svg {
  const sea = gradient(
    [
      [0, '#74d3f2'],
      [0.45, '#3fa9e4'],
      [1, '#2c7fcf'],
    ],
    'across',
  );
  const above: Point[] = [
    [30, 26],
    [676, 296],
    [14, 944],
    [668, 968],
  ];
  const clouds = above.map(
    ([x, y]) =>
      group(blurred(at(x + 22, y + 44, cloud('#0d4f86'), 0.8), 7), '', { opacity: 0.22 }) +
      group(at(x, y, cloud(), 0.9), '', { opacity: 0.92 }),
  );
  const [town, ...others] = Object.values(places);
  const ferries = others.map(([x, y]) => {
    const bow: Point = [(x + town[0]) / 2 + (y - town[1]) * 0.12, (y + town[1]) / 2 - (x - town[0]) * 0.12];
    return path(curve`M${x} ${y}Q${bow[0]} ${bow[1]} ${town[0]} ${town[1]}`, 'none', {
      stroke: '#ffffff',
      'stroke-width': 4,
      'stroke-dasharray': '2 13',
      'stroke-linecap': 'round',
      'stroke-opacity': 0.85,
    });
  });
  return (
    sea.define +
    rect(0, 0, WIDTH, HEIGHT, sea.fill) +
    waves(WIDTH, HEIGHT, '#a5e2f8') +
    Object.entries(places)
      .map(([name, [x, y, size]]) => at(x, y, shallows(name), size))
      .join('') +
    ferries.join('') +
    at(345, 236, sailingBoat('#f0647a'), 0.8) +
    at(38, 706, rowingBoat('#ffc53d'), 0.9) +
    at(652, 700, tourBoat('#f0647a'), 0.6) +
    at(345, 716, compass()) +
    clouds.join('')
  );
}

/** The water around a district's small map. Below it is quiet: there the colours are explained. */
function smallMapSea(width: number, height: number): Svg {
  const water = gradient(
    [
      [0, '#5ccdf5'],
      [1, '#1f86dc'],
    ],
    'across',
  );
  /** The land stands on its corner, a little above the water. */
  const square = (size: number, down: number, fill: string, more = {}): Svg =>
    group(rect(-size / 2, -size / 2, size, size, fill, 34, more), `translate(321 ${319 + down}) rotate(45)`);
  return clipped(
    rect(0, 0, width, height, '#ffffff', 18),
    water.define +
      rect(0, 0, width, height, water.fill) +
      waves(width, height - 110, '#9fe0fa') +
      square(530, 16, '#7fdcf6', { 'fill-opacity': 0.35 }) +
      square(500, 18, '#a4f0f0', { 'fill-opacity': 0.55 }) +
      square(470, 13, '#a8683a', { stroke: '#4a2413', 'stroke-width': 4 }) +
      square(470, 6, '#d39a5c') +
      at(56, 84, sailingBoat('#f0647a'), 0.9) +
      at(594, 596, sailingBoat('#ffc53d'), 0.9) +
      at(594, 48, compass()),
  );
}

function compass(): Svg {
  const points = Array.from({ length: 8 }, (_, n): Point => {
    const [angle, r] = [(n * Math.PI) / 4, n % 2 ? 9 : 30];
    return [Math.sin(angle) * r, -Math.cos(angle) * r];
  });
  return (
    circle(0, 0, 36, '#ffffff', { 'fill-opacity': 0.28 }) +
    circle(0, 0, 26, 'none', { stroke: '#ffffff', 'stroke-width': 2.5 }) +
    polygon(points, '#ffffff') +
    polygon([points[7], points[0], points[1], [0, 0]], '#f0647a')
  );
}

export const travelPictures = pictures(
  'MapArea',
  {
    FMap_AreaBg_png: picture(WIDTH, HEIGHT, travelMap, { alone: true }),
    FMap_Sea_png: picture(642, 692, () => smallMapSea(642, 692), { alone: true }),
  },
  { scale: 1.5, soft: true },
);

/** Arrows around the small map: down to the right, and up to the right. */
const turn = (up: boolean): Svg => {
  const y = (down: number): number => (up ? 72 - down : down);
  const line = (points: Point[], colour: string, width: number): Svg =>
    stroke(
      points.map(([px, py]) => [px, y(py)]),
      colour,
      width,
    );
  const [shaft, tip]: [Point[], Point[]] = [
    [
      [25, 25],
      [47, 47],
    ],
    [
      [28, 48],
      [48, 48],
      [48, 28],
    ],
  ];
  return (
    circle(36, 38, 31, shade(palette.yellow, 0.78)) +
    circle(36, 35, 31, palette.yellow) +
    line(shaft, '#ffffff', 8) +
    line(tip, '#ffffff', 8)
  );
};

export const smallMapArrows = pictures('MapArea', {
  FMap_Move1_png: picture(72, 72, () => turn(false)),
  FMap_Move2_png: picture(72, 72, () => turn(true)),
});
