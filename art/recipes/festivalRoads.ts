import { mix } from '../paint/colour.ts';
import { icon } from '../paint/icon.ts';
import { koi } from '../scenery/koi.ts';
import { moulded, raised } from '../paint/moulded.ts';
import { BEND, LIT, type Outline, stand, WAITING, winding } from '../windows/road.ts';
import { at, circle, ellipse, path, type Point, rect, stroke, type Svg, tag, times } from '../paint/svg.ts';
import { picture, pictures } from '../recipe.ts';

// Each festival's tasks lie in a land of its own. Pictures of a bend are also seen mirrored.

const WIDTH = 658;

const land = (rim: string, ground: string) =>
  picture(
    96,
    96,
    () => rect(0, 0, 96, 96, rim, 20) + rect(0, 4, 96, 92, mix(rim, ground, 0.7), 20) + rect(5, 9, 86, 82, ground, 16),
    { grid: [30, 30, 36, 36] },
  );

const road = (place: string, rim: string, ground: string, way: () => Svg, outline: Outline) =>
  pictures(
    `FRoad${place}`,
    {
      [`FRoad${place}_Land_png`]: land(rim, ground),
      [`FRoad${place}_Bend_png`]: picture(WIDTH, BEND, way),
      [`FRoad${place}_Stand_png`]: stand(WAITING, outline),
      [`FRoad${place}_StandLit_png`]: stand(LIT, outline),
    },
    { soft: true },
  );

// ── Outlines of what prizes stand on ──

/** With round bites out of its corners, as a plate of lacquer has. */
const plaque: Outline = (x, y, width, height, colour) => {
  const bite = 26;
  const [w, h] = [width - 2 * bite, height - 2 * bite];
  return path(
    `M${x + bite} ${y}h${w}a${bite} ${bite} 0 0 0 ${bite} ${bite}v${h}a${bite} ${bite} 0 0 0 ${-bite} ${bite}h${-w}a${bite} ${bite} 0 0 0 ${-bite} ${-bite}v${-h}a${bite} ${bite} 0 0 0 ${bite} ${-bite}Z`,
    colour,
  );
};

/** All round waves, as a cloud has, or a leaf that floats. */
const waved: Outline = (x, y, width, height, colour) => {
  const [r, across, down] = [22, 8, 4];
  const [wide, high] = [width - 2 * r, height - 2 * r];
  const dot = (cx: number, cy: number): Svg => circle(x + r + cx, y + r + cy, r, colour);
  return (
    rect(x + r, y + r / 2, wide, height - r, colour) +
    rect(x + r / 2, y + r, width - r, high, colour) +
    times(across + 1, (n) => dot((n * wide) / across, 0) + dot((n * wide) / across, high)) +
    times(down + 1, (n) => dot(0, (n * high) / down) + dot(wide, (n * high) / down))
  );
};

const crate: Outline = (x, y, width, height, colour) => rect(x, y, width, height, colour, 14);

/** A piece of a puzzle: a knob at its right, and room for one at its left. */
const puzzle: Outline = (x, y, width, height, colour) => {
  const [r, knob, middle] = [16, 17, height / 2];
  const body = width - knob - 6;
  return path(
    `M${x + r} ${y}h${body - 2 * r}a${r} ${r} 0 0 1 ${r} ${r}v${middle - r - 12}a${knob} ${knob} 0 1 1 0 24v${middle - r - 12}a${r} ${r} 0 0 1 ${-r} ${r}h${2 * r - body}a${r} ${r} 0 0 1 ${-r} ${-r}v${r + 12 - middle}a${knob} ${knob} 0 1 0 0 -24v${r + 12 - middle}a${r} ${r} 0 0 1 ${r} ${-r}Z`,
    colour,
  );
};

// ── The lands ──

/** Stones to step on, through a pond with its carps. */
function pond(): Svg {
  const ripple = (x: number, y: number, size: number): Svg =>
    times(2, (n) =>
      ellipse(x, y, size * (1 + n * 0.45), size * (0.42 + n * 0.2), 'none', {
        stroke: '#ffffff',
        'stroke-width': 4,
        'stroke-opacity': 0.6 - n * 0.25,
      }),
    );
  const leaf = (x: number, y: number, size: number): Svg =>
    moulded(
      path(
        `M${x} ${y}L${x + size} ${y - size * 0.2}A${size} ${size * 0.62} 0 1 1 ${x + size * 0.8} ${y - size * 0.42}Z`,
        '#4fc06a',
      ),
      5,
      '#176a4c',
    );
  // Half of the first and of the last lies in the next row.
  const stone = ([x, y]: Point): Svg =>
    ellipse(x, y + 7, 31, 20, '#0b5a78', { 'fill-opacity': 0.45 }) +
    ellipse(x, y + 3, 28, 18, '#8aa0ae') +
    ellipse(x, y - 2, 28, 17, '#dfe9ee');
  const stones: Point[] = [
    [500, 0],
    [424, 66],
    [362, 100],
    [158, BEND],
  ];
  return (
    ripple(70, 26, 44) +
    ripple(596, 22, 40) +
    stones.map(stone).join('') +
    raised(leaf(44, 26, 34) + leaf(606, 26, 30) + koi(216, 28, 0.62, 12) + koi(404, 22, 0.5, 165), 5, '#0b4a68', 0.4) +
    icon('lotus', 14, 0, 52)
  );
}

/** A red carpet with clouds of gold, below strings of lanterns. */
function street(): Svg {
  const cloud = (x: number, y: number, size: number): Svg =>
    at(
      x,
      y,
      tag('path', {
        d: 'M-46 12H40a16 16 0 1 0 -12 -27a22 22 0 0 0 -41 -4a16 16 0 0 0 -24 13a9 9 0 1 0 12 9',
        fill: 'none',
        stroke: '#ffcf5a',
        'stroke-width': 6,
        'stroke-linecap': 'round',
        'stroke-opacity': 0.75,
      }),
      size,
    );
  const lamps = [
    [34, 26],
    [112, 36],
    [190, 38],
    [268, 34],
    [350, 24],
    [424, 34],
    [500, 38],
    [576, 34],
  ] as const;
  return (
    cloud(624, 24, 0.6) +
    cloud(52, 222, 0.6) +
    winding('#8a1420', 84, { 'stroke-opacity': 0.45 }) +
    winding('#ffb52e', 74) +
    winding('#ffe6a0', 56) +
    winding('#ff9a2e', 5, { 'stroke-dasharray': '2 22', 'stroke-linecap': 'round' }) +
    tag('path', { d: 'M-4 2Q150 34 330 6Q500 34 662 2', fill: 'none', stroke: '#ffdc84', 'stroke-width': 5 }) +
    raised(icon('tangerine', 606, 6, 48), 4, '#5a0a14') +
    raised(lamps.map(([x, y]) => icon('red-paper-lantern', x - 29, y - 22, 58)).join(''), 5, '#5a0a14')
  );
}

/** Petals lead past few things, each small enough to be seen whole above its board. */
const roses = (): Svg =>
  winding('#ff9dbf', 62) +
  winding('#ffe3ee', 52) +
  winding('#ff6f9c', 10, { 'stroke-dasharray': '0.1 28', 'stroke-linecap': 'round' }) +
  raised(icon('rose', 24, 1, 36) + icon('swan', 206, 0, 38) + icon('two-hearts', 590, 3, 34), 3, '#8a1f4a', 0.4);

/** A track between fields of grain; pigs look over the crates. */
function farm(): Svg {
  const furrows = times(8, (n) =>
    stroke(
      [
        [0, 14 + n * 29],
        [WIDTH, 14 + n * 29],
      ],
      '#e2a93e',
      5,
      { 'stroke-dasharray': '26 16', 'stroke-opacity': 0.55, 'stroke-linecap': 'round' },
    ),
  );
  return (
    furrows +
    winding('#8a5a24', 78, { 'stroke-opacity': 0.4 }) +
    winding('#c98a4a', 70) +
    winding('#b0733a', 44) +
    winding('#c98a4a', 28) +
    raised(
      icon('sheaf-of-rice', 8, 1, 62) +
        icon('pig-face', 90, 0, 76) +
        icon('pig-face', 190, 4, 66) +
        icon('sheaf-of-rice', 276, 2, 58) +
        icon('baby-chick', 392, 2, 52) +
        icon('ear-of-corn', 586, 2, 54),
      4,
      '#6a3a0a',
      0.4,
    )
  );
}

/** An old map: red dashes lead from find to find, by land and sea. */
function map(): Svg {
  const sea = (d: string): Svg =>
    path(d, '#7fcfe0') + tag('path', { d, fill: 'none', stroke: '#4a9fb8', 'stroke-width': 5, 'stroke-opacity': 0.8 });
  return (
    sea('M28 -10H300Q300 40 230 50Q150 70 110 110Q60 150 26 130Q10 60 28 -10Z') +
    sea('M636 150Q600 140 580 176Q540 204 420 206Q358 208 358 242H630Q650 200 636 150Z') +
    winding('#fff6dc', 22, { 'stroke-opacity': 0.8 }) +
    winding('#d8323c', 10, { 'stroke-dasharray': '24 18', 'stroke-linecap': 'round' }) +
    raised(icon('sailboat', 20, 0, 60) + icon('palm-tree', 300, 1, 60), 4, '#5a3a0a', 0.4)
  );
}

export const pondRoad = road('Pond', '#0f7f9a', '#6fd6dc', pond, waved);
export const streetRoad = road('Street', '#8a1420', '#e2483f', street, plaque);
export const rosesRoad = road('Roses', '#d8508c', '#ffc6da', roses, waved);
export const farmRoad = road('Farm', '#c0822a', '#fbd068', farm, crate);
export const mapRoad = road('Map', '#a8743a', '#f6e0ac', map, puzzle);
