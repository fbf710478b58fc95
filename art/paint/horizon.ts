import type { Tone } from '../../src/ui/skins/tones.ts';
import { mix, palette, shade } from './colour.ts';
import { icon } from './icon.ts';
import { dice } from './iso.ts';
import { cloud } from './scenes.ts';
import {
  at,
  circle,
  clipped,
  ellipse,
  gradient,
  group,
  masked,
  path,
  polygon,
  rect,
  stroke,
  type Point,
  type Svg,
} from './svg.ts';

// What lies at the foot of short pages: a land in three planes under a sky that is the page itself. The further off, the
// more of the page's own colour is in it. Lands stand on y = 0 and reach 170 up.

const WIDTH = 658;
const { blue, violet, green, orange, yellow, red } = palette;

interface Air {
  wide: number;
  roll: () => number;
  /** A colour as it looks from here: 1 is near, 0 is lost in the haze. */
  seen: (colour: string, near: number) => string;
}

type Land = (air: Air) => Svg;

/** Light from the left over whatever is drawn in its box. */
function sunOver(x: number, y: number, width: number, height: number, r = 0): Svg {
  const light = gradient(
    [
      [0, '#ffffff', 0.34],
      [0.55, '#ffffff', 0],
      [1, '#12304b', 0.16],
    ],
    'right',
  );
  return light.define + rect(x, y, width, height, light.fill, r);
}

const tree = (x: number, foot: number, size: number, crown: string): Svg => {
  const leaf = (dx: number, dy: number, r: number, colour: string): Svg =>
    circle(x + dx * size, foot + dy * size, r * size, colour);
  return (
    ellipse(x + size * 0.12, foot, size * 0.42, size * 0.07, '#12304b', { 'fill-opacity': 0.14 }) +
    rect(x - size * 0.05, foot - size * 0.4, size * 0.1, size * 0.4, '#a97c54') +
    leaf(0.14, -0.5, 0.26, shade(crown, 0.82)) +
    leaf(-0.16, -0.5, 0.25, shade(crown, 0.92)) +
    leaf(0, -0.72, 0.29, crown) +
    leaf(-0.07, -0.79, 0.16, shade(crown, 1.3))
  );
};

const fir = (x: number, foot: number, size: number, colour: string): Svg =>
  rect(x - size * 0.04, foot - size * 0.16, size * 0.08, size * 0.16, '#9a7350') +
  [0.14, 0.4, 0.64]
    .map((from, n) => {
      const [half, low, top] = [size * (0.26 - n * 0.055), foot - size * from, foot - size * (from + 0.38)];
      const side = (to: number, fill: string): Svg =>
        polygon(
          [
            [x, top],
            [x, low],
            [x + to, low],
          ],
          fill,
        );
      return side(-half, shade(colour, 1.16)) + side(half, shade(colour, 0.88));
    })
    .join('');

/** A lawn that swells, with light along its top. */
function lawn(wide: number, high: number, colour: string, swell = 8, step = 180): Svg {
  let edge = `M-20 ${-high}`;
  for (let x = -20; x < wide + step; x += step) edge += `q${step / 4} ${-swell} ${step / 2} 0t${step / 2} 0`;
  const ground = gradient([
    [0, shade(colour, 1.25)],
    [1, shade(colour, 0.94)],
  ]);
  return ground.define + path(`${edge}V60H-20Z`, ground.fill);
}

function hedge({ wide, roll }: Air, foot: number, colour: string, blossom?: string): Svg {
  let row = '';
  for (let x = 12; x < wide; x += 26 + roll() * 70) {
    const size = 9 + roll() * 7;
    row +=
      ellipse(x, foot - size * 0.7, size * 1.3, size, shade(colour, 0.9)) +
      ellipse(x - size * 0.25, foot - size * 0.95, size * 0.85, size * 0.6, shade(colour, 1.22));
    if (blossom)
      for (let n = 0; n < 4; n++)
        row += circle(x + (roll() - 0.5) * size * 2, foot - size * (0.4 + roll() * 0.8), 2.4, blossom);
  }
  return row;
}

/** Houses side by side, lit from the left, with lamps in some of their windows. */
function houses(
  { wide, roll, seen }: Air,
  foot: number,
  low: number,
  high: number,
  near: number,
  colours: string[],
): Svg {
  let row = '';
  for (let [x, n] = [-14, 0]; x < wide; n++) {
    const [width, tall] = [38 + roll() * 34, low + roll() * (high - low)];
    const [top, colour] = [foot - tall, seen(colours[n % colours.length], near)];
    row += rect(x, top, width, tall + 9, colour, 4) + rect(x - 1, top - 3, width + 2, 6, shade(colour, 1.35), 3);
    if (near > 0.4) {
      row += sunOver(x, top + 3, width, tall + 6);
      if (roll() < 0.4) row += rect(x + width * 0.3, top - 12, width * 0.24, 10, shade(colour, 0.94), 2);
      const columns = Math.floor((width - 10) / 13);
      const from = x + (width - columns * 13 + 5) / 2;
      for (let y = top + 12; y < foot - 16; y += 17)
        for (let k = 0; k < columns; k++)
          row += rect(from + k * 13, y, 8, 10, roll() < 0.35 ? '#ffe28a' : '#ffffff', 1.5, { 'fill-opacity': 0.85 });
    }
    x += width + (near > 0.4 ? 3 + roll() * 12 : 2);
  }
  return row;
}

/** Morning in the town, before the park. */
const town: Land = (air) => {
  const { wide, roll, seen } = air;
  const grass = seen('#86cf62', 0.8);
  let trees = '';
  for (let x = 24; x < wide; x += 70 + roll() * 90)
    trees += tree(x, -16 - roll() * 4, 46 + roll() * 16, seen('#55b668', 0.85));
  return (
    houses(air, -24, 70, 158, 0.22, [blue, violet]) +
    houses(air, -22, 44, 112, 0.62, ['#6db5ea', '#f4a76a', '#8f9df0', '#62c6b4', '#f2c14e', '#ee8896']) +
    lawn(wide, 22, grass, 5) +
    trees +
    hedge(air, -4, seen('#4fae5f', 0.85))
  );
};

/** Hills with a garden house, and a fountain among the trees. */
const park: Land = (air) => {
  const { wide, roll, seen } = air;
  let woods = '';
  for (let x = 8; x < wide; x += 20 + roll() * 46)
    woods += fir(x, -54 - 8 * Math.sin(x / 60), 38 + roll() * 22, seen('#3f9d74', 0.5));
  const things = [
    [0.22, 'house-with-garden', 82],
    [0.66, 'fountain', 74],
  ] as const;
  let trees = '';
  for (let x = 40; x < wide; x += 96 + roll() * 50) {
    const size = 66 + roll() * 22;
    const isFree = things.every(([part, , side]) => Math.abs(x - wide * part - side / 2) > side * 0.5 + size * 0.3);
    if (isFree) trees += tree(x, -17, size, seen(roll() < 0.25 ? '#f0b04c' : '#4fb565', 0.9));
  }
  return (
    lawn(wide, 88, seen('#7cc7a0', 0.3), 26, 330) +
    lawn(wide, 54, seen('#7fce85', 0.5), 18, 250) +
    woods +
    lawn(wide, 26, seen('#86d067', 0.82), 7, 210) +
    things.map(([part, thing, size]) => icon(thing, wide * part, -size - 12, size)).join('') +
    trees +
    hedge(air, -2, seen('#4cab5c', 0.9), '#ffffff')
  );
};

/** Boats under sail, off the islands. */
const sea: Land = ({ wide, seen }) => {
  const island = (x: number, width: number, high: number, near: number): Svg =>
    path(`M${x} -66Q${x + width * 0.3} ${-66 - high * 2} ${x + width} -66Z`, seen('#58b98c', near));
  const water = (y: number, colour: string): Svg => lawn(wide, y, colour, 4, 90);
  /** The water that it sits in covers what the icon has of its own. */
  const boat = (x: number, line: number, size: number): Svg => icon('sailboat', x, -line + 3 - size * 0.72, size);
  const glints = Array.from({ length: Math.round(wide / 40) }, (_, n) =>
    rect((n * 97) % wide, -56 + ((n * 31) % 52), 14 + ((n * 13) % 22), 2, '#ffffff', 1, { 'fill-opacity': 0.5 }),
  );
  const lighthouse = (x: number): Svg =>
    ellipse(x + 11, -62, 44, 9, seen('#58b98c', 0.7)) +
    polygon(
      [
        [x, -64],
        [x + 4, -128],
        [x + 18, -128],
        [x + 22, -64],
      ],
      '#ffffff',
    ) +
    rect(x + 2.6, -108, 16.8, 14, seen(red, 0.8)) +
    rect(x + 1.2, -82, 19.6, 14, seen(red, 0.8)) +
    sunOver(x, -128, 22, 64) +
    rect(x + 4, -141, 14, 13, '#ffdf7a', 2) +
    path(`M${x + 1} -140L${x + 11} -152L${x + 21} -140Z`, seen(red, 0.8));
  return (
    island(wide * 0.04, 240, 32, 0.3) +
    island(wide * 0.62, 260, 26, 0.3) +
    island(wide * 0.22, 150, 17, 0.5) +
    lighthouse(wide * 0.84) +
    water(64, seen('#4bb7d8', 0.45)) +
    boat(wide * 0.34, 44, 44) +
    water(44, seen('#35a5d2', 0.6)) +
    boat(wide * 0.1, 22, 84) +
    boat(wide * 0.58, 20, 108) +
    water(20, seen('#2891c6', 0.74)) +
    glints.join('')
  );
};

/** The clan's castle on its hill, and banners along the way. */
const castle: Land = (air) => {
  const { wide, roll, seen } = air;
  let woods = '';
  for (let x = 6; x < wide; x += 18 + roll() * 40)
    woods += fir(x, -32 - roll() * 10, 44 + roll() * 26, seen('#6a6fc4', 0.5));
  const banner = (x: number, colour: string): Svg =>
    rect(x, -92, 3.5, 82, seen('#5b4690', 0.9), 1.5) +
    circle(x + 1.7, -93, 4, '#ffd45c') +
    path(`M${x + 3.5} -88h30v42l-15 -10l-15 10z`, seen(colour, 0.9)) +
    sunOver(x + 3.5, -88, 30, 34) +
    circle(x + 18.5, -72, 6, '#ffffff', { 'fill-opacity': 0.8 });
  const banners: Svg[] = [];
  for (let [x, n] = [26, 0]; x < wide - 40; x += 132, n++)
    if (Math.abs(x + 18 - wide / 2) > 84) banners.push(banner(x, [violet, '#f08a5c', '#4fb3e0'][n % 3]));
  return (
    lawn(wide, 84, seen('#9a8ae0', 0.28), 30, 380) +
    lawn(wide, 52, seen('#8f86dc', 0.42), 14, 260) +
    woods +
    ellipse(wide / 2, -8, 170, 42, seen('#8fce8a', 0.72)) +
    icon('castle', wide / 2 - 66, -164, 132) +
    lawn(wide, 18, seen('#86c98a', 0.8), 6, 230) +
    banners.join('') +
    hedge(air, -2, seen('#5aa978', 0.85))
  );
};

/** A garden made ready for the evening's guests. */
const garden: Land = (air) => {
  const { wide, roll, seen } = air;
  const span = wide / Math.max(2, Math.round(wide / 220));
  let lamps = '';
  for (let x = 0; x < wide + 1; x += span) {
    if (x > 0) {
      const hang = (part: number): number => -128 + 104 * part * (1 - part);
      lamps += path(`M${x - span} -128Q${x - span / 2} -76 ${x} -128`, 'none', {
        stroke: seen('#8a4a5e', 0.7),
        'stroke-width': 2,
      });
      for (let n = 1; n < 8; n++) {
        const [bx, by] = [x - span + (span * n) / 8, hang(n / 8) + 5];
        lamps +=
          circle(bx, by, 10, '#ffd56a', { 'fill-opacity': 0.28 }) +
          circle(bx, by, 4.6, ['#ffd056', '#ff9f8a', '#ffffff'][n % 3]);
      }
    }
    lamps += rect(x - 2.5, -130, 5, 122, seen('#8a4a5e', 0.75), 2) + circle(x, -132, 5, '#ffd45c');
  }
  let trees = '';
  for (let x = span * 0.3; x < wide; x += span * 0.5)
    trees += tree(x, -24, 60 + roll() * 18, seen(['#e98aa4', '#6fbf86', '#f2a9b8'][Math.floor(roll() * 3)], 0.75));
  const table = (x: number): Svg =>
    ellipse(x, -5, 36, 6, '#481d2c', { 'fill-opacity': 0.14 }) +
    path(`M${x - 30} -32L${x - 35} -7Q${x} 1 ${x + 35} -7L${x + 30} -32Z`, '#ffffff') +
    sunOver(x - 33, -31, 66, 24) +
    ellipse(x, -32, 30, 7, '#fff7f4') +
    icon('bouquet', x - 15, -62, 31);
  const tables = Array.from({ length: Math.round(wide / span) }, (_, n) => table(span * (n + 0.5)));
  return (
    houses(air, -34, 40, 96, 0.2, [red, violet]) +
    lawn(wide, 40, seen('#d99ab0', 0.4), 12, 260) +
    trees +
    lawn(wide, 22, seen('#93c98a', 0.72), 6, 230) +
    lamps +
    tables.join('') +
    hedge(air, 2, seen('#5fae74', 0.85), '#ff8fa6')
  );
};

/** Tents and a big wheel, with flags from pole to pole. */
const fair: Land = (air) => {
  const { wide, roll, seen } = air;
  const flags: Svg[] = [];
  const span = wide / Math.max(2, Math.round(wide / 240));
  for (let x = 0; x < wide - 1; x += span) {
    const line: Point[] = Array.from({ length: 13 }, (_, n) => [
      x + (span * n) / 12,
      -138 + 110 * (n / 12) * (1 - n / 12),
    ]);
    flags.push(stroke(line, seen('#b8742a', 0.6), 2));
    for (const [n, [fx, fy]] of line.entries())
      if (n % 2)
        flags.push(
          polygon(
            [
              [fx - 8, fy],
              [fx + 8, fy],
              [fx, fy + 17],
            ],
            seen([red, yellow, blue, green, violet][((n - 1) / 2) % 5], 0.85),
          ),
        );
  }
  let trees = '';
  for (let x = 10; x < wide; x += 60 + roll() * 60) trees += tree(x, -26, 44 + roll() * 18, seen('#8cc46a', 0.6));
  const things: Svg[] = [];
  // The wheel turns in the middle, with tents at either side of it.
  const apart = Math.min(220, wide / 2 - 66);
  for (let [n, most] = [-Math.floor(wide / 2 / apart), Math.floor(wide / 2 / apart)]; n <= most; n++) {
    const x = wide / 2 + n * apart;
    things.push(n % 2 ? icon('circus-tent', x - 58, -122, 116) : icon('ferris-wheel', x - 70, -148, 140));
  }
  return (
    lawn(wide, 58, seen(orange, 0.24), 20, 300) +
    trees +
    lawn(wide, 22, seen('#b9d468', 0.7), 6, 230) +
    things.join('') +
    flags.join('') +
    hedge(air, -1, seen('#7fba5a', 0.85), '#ffffff')
  );
};

const lands: Record<Tone['horizon'], { land: Land; sky: string }> = {
  town: { land: town, sky: '#8fd0f7' },
  park: { land: park, sky: '#9adcf0' },
  sea: { land: sea, sky: '#86d8ee' },
  castle: { land: castle, sky: '#b7a4f5' },
  garden: { land: garden, sky: '#ffab9a' },
  fair: { land: fair, sky: '#ffc56b' },
};

/** So high, on a page of this colour. Its sky runs out into the page; above a page that is nearly empty it has clouds. */
export function horizonScene(kind: Tone['horizon'], height: number, page: string): Svg {
  const scale = height < 120 ? 0.52 : height < 250 ? 1.08 : 1.5;
  const { land, sky } = lands[kind];
  const heaven = gradient([
    [0, sky, 0],
    [0.45, sky, 0.5],
    [0.85, '#ffffff', 0.8],
  ]);
  const air: Air = { wide: WIDTH / scale, roll: dice(5), seen: (colour, near) => mix(page, colour, near) };
  const one = (x: number, y: number, size: number): Svg => at(x, y, cloud('#ffffff'), size);
  const above =
    height < 250
      ? ''
      : circle(540, 66, 58, '#ffe08a', { 'fill-opacity': 0.25 }) +
        circle(540, 66, 36, '#ffd766', { 'fill-opacity': 0.9 }) +
        group(one(120, 84, 0.9) + one(340, 46, 0.6) + one(486, 104, 0.8), '', { opacity: 0.85 });
  const ground = at(0, height, land(air), scale);
  const soft = gradient([
    [0, '#000000'],
    [0.16, '#ffffff'],
  ]);
  return clipped(
    rect(0, -40, WIDTH, height + 40, '#ffffff', 18),
    heaven.define +
      soft.define +
      masked(rect(0, 0, WIDTH, height, soft.fill), rect(0, 0, WIDTH, height, heaven.fill) + above + ground),
  );
}
