import { mix, shade } from '../paint/colour.ts';
import { icon, inOneColour } from '../paint/icon.ts';
import { ASIDE, dice, onLeftWall, onRightWall, project, SHADED, SLOPE } from '../paint/iso.ts';
import type { Solid } from '../paint/stack.ts';
import {
  at,
  blurred,
  circle,
  clipped,
  curve,
  ellipse,
  gradient,
  group,
  path,
  polygon,
  rect,
  stroke,
  type Point,
  type Svg,
} from '../paint/svg.ts';

/** The dark line around houses and all that stands in the city. */
export const LINE = '#43263f';

/** A colour in so much of the red, green and blue light. */
const inLight =
  (red: number, green: number, blue: number) =>
  (colour: string): string =>
    '#' +
    [red, green, blue]
      .map((light, n) => Math.min(255, Math.round(parseInt(colour.slice(1 + n * 2, 3 + n * 2), 16) * light)))
      .map((channel) => channel.toString(16).padStart(2, '0'))
      .join('');

/** Shade is no grey: a colour keeps more of itself in it. */
const inShade =
  (red: number, green: number, blue: number, more = 0.45) =>
  (colour: string): string => {
    const channels = [1, 3, 5].map((at) => parseInt(colour.slice(at, at + 2), 16));
    const grey = 0.3 * channels[0] + 0.59 * channels[1] + 0.11 * channels[2];
    const [r, g, b] = channels.map((channel) => Math.max(0, Math.min(255, channel + (channel - grey) * more)));
    return inLight(red, green, blue)(`#${[r, g, b].map((c) => Math.round(c).toString(16).padStart(2, '0')).join('')}`);
  };

/** How things look on one of the two visible walls. The sun stands to the left: that wall is warm, the other cool. */
export interface Side {
  isLeft: boolean;
  tint: (colour: string) => string;
  glass: string;
  shine: string;
  lamp: string;
  frame: string;
}

export const LEFT: Side = {
  isLeft: true,
  tint: inLight(1.08, 1.03, 0.94),
  glass: '#7cc8f6',
  shine: '#b4e4ff',
  lamp: '#ffe694',
  frame: '#fff8ea',
};

export const RIGHT: Side = {
  isLeft: false,
  tint: inShade(0.68, 0.62, 0.78),
  glass: '#3f7ec2',
  shine: '#69a5de',
  lamp: '#ffc85e',
  frame: '#c3c0dc',
};

/** Thickness of a plot's paving. */
export const SLAB = 4;

/** What is drawn with a line around it, like the walls that it stands on. */
export const lined = (drawing: Svg, width = 3.6): Svg =>
  group(inOneColour(drawing, LINE), undefined, {
    stroke: LINE,
    'stroke-width': width,
    'stroke-linejoin': 'round',
  }) + drawing;

/** What is drawn on a wall: x runs along it from its left end, y down from its top. */
export type Wall = (side: Side, length: number, height: number) => Svg;

interface Block {
  column: number;
  row: number;
  width: number;
  depth: number;
  base: number;
  height: number;
  colour: string;
  roof?: string;
  wall?: Wall;
  /** Drawn on the roof from its back corner, as on the ground. */
  top?: Svg;
  /** Stands on another part of the same wall: no line runs between the two. */
  joined?: boolean;
}

const shadeAtFeet = () =>
  gradient([
    [0, LINE, 0],
    [1, LINE, 0.42],
  ]);

/** Lies over all that is on a wall in the shade. */
const dim = { 'fill-opacity': 0.25 };

/** A part of a building: walls with what is on them, and a flat roof. */
export function block({ column, row, width, depth, base, height, colour, roof, wall, top = '', joined }: Block): Solid {
  const z = base + height;
  const corner = (c: number, r: number, h: number): Point => project(column + c, row + r, h);
  const size = Math.min(width, depth, height);
  const around = [
    corner(0, 0, base),
    corner(0, 0, z),
    // Without a roof one looks over the near walls at what is inside.
    roof === 'none' ? corner(width, 0, z) : corner(0, depth, z),
    corner(width, depth, z),
    corner(width, depth, base),
    ...(joined ? [] : [corner(width, 0, base), corner(0, 0, base)]),
  ];
  const foot = (base === 0 || base === SLAB) && size > 14 ? shadeAtFeet() : null;
  const atFeet: Wall = (_side, length) => (foot ? rect(0, height - 16, length, 16, foot.fill) : '');
  const draw =
    stroke(around, LINE, size < 5 ? 1.6 : size < 20 ? 2.4 : 3.6, joined ? { 'stroke-linecap': 'butt' } : {}) +
    polygon([corner(0, 0, base), corner(width, 0, base), corner(width, 0, z), corner(0, 0, z)], LEFT.tint(colour)) +
    polygon(
      [corner(width, 0, base), corner(width, depth, base), corner(width, depth, z), corner(width, 0, z)],
      RIGHT.tint(colour),
    ) +
    (wall
      ? onLeftWall(column, row, z, wall(LEFT, width, height)) +
        onRightWall(column + width, row, z, wall(RIGHT, depth, height) + rect(0, 0, depth, height, SHADED, 0, dim))
      : '') +
    (foot
      ? foot.define +
        onLeftWall(column, row, z, atFeet(LEFT, width, height)) +
        onRightWall(column + width, row, z, atFeet(RIGHT, depth, height))
      : '') +
    (size < 12
      ? ''
      : stroke([corner(width, 0, base + 1), corner(width, 0, z - 1)], '#fff6dc', 1.6, { 'stroke-opacity': 0.6 })) +
    polygon(
      [corner(0, 0, z), corner(width, 0, z), corner(width, depth, z), corner(0, depth, z)],
      roof ?? shade(colour, 1.4),
    ) +
    top;
  return { column: [column, column + width], row: [row, row + depth], height: [base, z], draw };
}

/** A flat roof behind a low wall. */
export function parapetRoof(
  column: number,
  row: number,
  width: number,
  depth: number,
  z: number,
  colour: string,
  { rim = 5, deep = 5, floor = shade(colour, 1.5) }: { rim?: number; deep?: number; floor?: string } = {},
): Svg {
  const [c0, c1, r0, r1] = [column + rim, column + width - rim, row + rim, row + depth - rim];
  const back = project(c0, r1, z);
  const right = project(c1, r1, z);
  const front = project(c1, r0, z);
  const left = project(c0, r0, z);
  // Where the roof behind the wall meets the opening's two nearer edges.
  const sink = deep / 2;
  const aside = sink / SLOPE;
  const shaded = Math.min(8, width * 0.08);
  return (
    polygon([back, right, front, left], floor) +
    // The rim keeps the sun from a strip along it.
    polygon(
      [left, back, [back[0] + shaded, back[1] + deep + shaded * SLOPE], [left[0] + aside + shaded, left[1] + sink]],
      LINE,
      { 'fill-opacity': 0.16 },
    ) +
    polygon([back, right, [right[0] - aside, right[1] + sink], [back[0], back[1] + deep]], LEFT.tint(colour)) +
    polygon([back, left, [left[0] + aside, left[1] + sink], [back[0], back[1] + deep]], RIGHT.tint(colour))
  );
}

/** What the rim of a roof keeps from the sun on the walls right below it. */
export const underEaves = (
  { column, row, width, depth }: Pick<Block, 'column' | 'row' | 'width' | 'depth'>,
  z: number,
): Svg => {
  const strip = (long: number): Svg => rect(0, 0, long, 12, LINE, 0, { 'fill-opacity': 0.34 });
  return onLeftWall(column, row, z, strip(width)) + onRightWall(column + width, row, z, strip(depth));
};

/** A light line along the two nearer edges of a roof: it makes the shape crisp. */
export const edgeLight = (column: number, row: number, width: number, depth: number, z: number): Svg =>
  stroke(
    [project(column, row, z), project(column + width, row, z), project(column + width, row + depth, z)],
    '#ffffff',
    1.4,
    {
      'stroke-opacity': 0.55,
    },
  );

/** A window with a reflection and a sill. */
export function pane(side: Side, x: number, y: number, width: number, height: number, lit = false): Svg {
  const slant = Math.min(width, height) * 0.55;
  return (
    rect(x - 1, y - 1, width + 2, height + 2, side.frame, 1.5) +
    rect(x, y, width, height, lit ? side.lamp : side.glass, 0.8) +
    (lit
      ? ''
      : polygon(
          [
            [x + width * 0.2, y + height],
            [x + width * 0.2 + slant, y],
            [x + width * 0.2 + slant + width * 0.3, y],
            [x + width * 0.5, y + height],
          ].map(([px, py]): Point => [Math.max(x, Math.min(x + width, px)), py]),
          side.shine,
        )) +
    rect(x - 2, y + height + 1, width + 4, 2, side.tint('#ffffff'))
  );
}

/** Windows side by side, with equal gaps. */
export function row(
  length: number,
  count: number,
  share: number,
  draw: (x: number, width: number, n: number) => Svg,
): Svg {
  const pitch = length / count;
  let svg = '';
  for (let n = 0; n < count; n++) svg += draw(n * pitch + (pitch * (1 - share)) / 2, pitch * share, n);
  return svg;
}

/** A striped awning over a stretch of a wall; `from` and `to` count along the wall from its left end. */
export function awning(
  isLeft: boolean,
  wall: { column: number; row: number; z: number },
  from: number,
  to: number,
  colours: readonly [string, string],
  { out = 11, drop = 9, stripe = 8 } = {},
): Solid {
  const point = (along: number, away: number, down: number): Point =>
    isLeft
      ? project(wall.column + along, wall.row - away, wall.z - down)
      : project(wall.column + away, wall.row + along, wall.z - down);
  const count = Math.max(2, Math.round((to - from) / stripe));
  const { tint } = isLeft ? LEFT : RIGHT;
  const under = [
    point(from, 0, drop + 5),
    point(from, out, drop + 5),
    point(to, out, drop + 5),
    point(to, 0, drop + 5),
  ];
  const hem = drop + 3;
  const cloth = [point(from, 0, 0), point(to, 0, 0), point(to, out, hem), point(from, out, hem), point(from, 0, 0)];
  let draw = polygon(under, LINE, { 'fill-opacity': 0.3 }) + stroke(cloth, LINE, 2.8);
  for (let n = 0; n < count; n++) {
    const [a, b] = [from + ((to - from) * n) / count, from + ((to - from) * (n + 1)) / count];
    const colour = tint(colours[n % 2]);
    const [l, r] = [point(a, out, drop), point(b, out, drop)];
    const [dx, dy] = [l[0] - r[0], l[1] - r[1]];
    draw +=
      polygon([point(a, 0, 0), point(b, 0, 0), r, l], colour) +
      path(curve`M${l[0]} ${l[1]}L${r[0]} ${r[1]}v1.5q${dx / 2} ${4 + dy / 2} ${dx} ${dy}z`, shade(colour, 0.86));
  }
  const [low, high] = [wall.z - drop - 5, wall.z];
  return isLeft
    ? { column: [wall.column + from, wall.column + to], row: [wall.row - out, wall.row], height: [low, high], draw }
    : { column: [wall.column, wall.column + out], row: [wall.row + from, wall.row + to], height: [low, high], draw };
}

/** A round sign on two posts, its icon towards the player. */
export function roundSign(x: number, y: number, r: number, colour: string, thing: string): Svg {
  return (
    ellipse(x + r * 0.25, y, r * 0.95, r * 0.34, '#0f2f49', { 'fill-opacity': 0.2 }) +
    rect(x - r * 0.42, y - r * 0.7, 3, r * 0.72, '#8fa3b0') +
    rect(x + r * 0.42 - 3, y - r * 0.7, 3, r * 0.72, '#8fa3b0') +
    circle(x + 1.6, y - r * 1.45 + 1.6, r, shade(colour, 0.6)) +
    circle(x, y - r * 1.45, r, colour) +
    circle(x, y - r * 1.45, r * 0.83, '#ffffff') +
    circle(x, y - r * 1.45, r * 0.74, mix(colour, '#ffffff', 0.82)) +
    icon(thing, x - r * 0.53, y - r * 1.98, r * 1.06)
  );
}

/** Air conditioning on a roof. */
export function airUnit(column: number, row: number, z: number, size = 14): Solid {
  const height = size * 0.62;
  const unit = block({ column, row, width: size, depth: size, base: z, height, colour: '#dfe7ec', roof: '#f3f7f9' });
  const [x, y] = project(column + size / 2, row + size / 2, z + height);
  unit.draw +=
    ellipse(x, y, size * 0.62, size * 0.36, '#b7c5ce') +
    ellipse(x, y, size * 0.5, size * 0.29, '#8fa1ad') +
    stroke(
      [
        [x - size * 0.4, y],
        [x + size * 0.4, y],
      ],
      '#c9d5dc',
      1,
    ) +
    stroke(
      [
        [x, y - size * 0.23],
        [x, y + size * 0.23],
      ],
      '#c9d5dc',
      1,
    );
  return unit;
}

/** A barrel of water on legs, as roofs of old towns have it. */
export function waterTank(column: number, row: number, z: number, r = 9): Solid {
  const [ry, wood] = [r * SLOPE, '#c98a55'];
  const [foot, top] = [-r * 0.9, -r * 2.7];
  const legs = [-0.8, 0.1, 0.8].map((x) => rect(x * r - 1.2, foot, 2.4, r * 0.9 + (x === 0.1 ? ry : 0), '#6b5a70'));
  const barrel = path(curve`M${-r} ${foot}V${top}H${r}V${foot}A${r} ${ry} 0 0 1 ${-r} ${foot}z`, wood);
  const lid = path(
    curve`M${-r * 1.2} ${top}L0 ${top - r * 1.1}L${r * 1.2} ${top}A${r * 1.2} ${ry * 1.2} 0 0 1 ${-r * 1.2} ${top}z`,
    '#e8604c',
  );
  const draw =
    ellipse(r * 0.5, 1, r * 1.2, ry * 1.2, LINE, { 'fill-opacity': 0.2 }) +
    lined(legs.join('') + barrel + lid, 2.6) +
    rect(r * 0.25, top + ry, r * 0.75, foot - top - ry * 0.4, shade(wood, 0.74)) +
    rect(-r * 0.7, top + ry, r * 0.3, foot - top, shade(wood, 1.25)) +
    [0.3, 0.72].map((part) => rect(-r, top + (foot - top) * part + ry * 0.7, 2 * r, 1.4, '#6b5a70')).join('') +
    polygon(
      [
        [0, top - r * 1.1],
        [r * 1.2, top],
        [r * 0.3, top + ry * 1.1],
      ],
      '#b43f45',
    );
  return standing(column, row, z, r, r * 4, draw);
}

/** A small balcony out of a wall, with its rail and some green. */
export function balcony(
  isLeft: boolean,
  wall: { column: number; row: number; z: number },
  from: number,
  to: number,
  colour: string,
): Solid {
  const [out, high] = [7, 8];
  const point = (along: number, away: number, up: number): Point =>
    isLeft
      ? project(wall.column + along, wall.row - away, wall.z + up)
      : project(wall.column + away, wall.row + along, wall.z + up);
  const face = (a: Point, b: Point, tone: string): Svg => polygon([a, b, [b[0], b[1] + 2.5], [a[0], a[1] + 2.5]], tone);
  const [l, r] = [point(from, out, 0), point(to, out, 0)];
  const rail = (up: number, width: number): Svg =>
    stroke([point(from, 0, up), point(from, out, up), point(to, out, up), point(to, 0, up)], '#ffffff', width);
  const bars = Array.from({ length: 5 }, (_, n) => {
    const along = from + ((to - from) * n) / 4;
    return stroke([point(along, out, 0), point(along, out, high)], '#ffffff', 0.9);
  });
  const green = [0.2, 0.42, 0.66].map((part) => {
    const [x, y] = point(from + (to - from) * part, out * 0.6, 4);
    return circle(x, y, 2.8, part === 0.42 ? '#7fcf75' : '#58b25d');
  });
  const draw =
    polygon([point(from, 0, 0), point(to, 0, 0), r, l], shade(colour, 1.2)) +
    face(l, r, isLeft ? LEFT.tint(colour) : RIGHT.tint(colour)) +
    (isLeft ? face(r, point(to, 0, 0), RIGHT.tint(colour)) : face(point(from, 0, 0), l, LEFT.tint(colour))) +
    green.join('') +
    bars.join('') +
    rail(high, 1.5);
  const height = [wall.z - 3, wall.z + high] as const;
  return isLeft
    ? { column: [wall.column + from, wall.column + to], row: [wall.row - out, wall.row], height, draw }
    : { column: [wall.column, wall.column + out], row: [wall.row + from, wall.row + to], height, draw };
}

/** What stands on a plot, and how far its shade reaches. */
type Shading = readonly (readonly [Pick<Solid, 'column' | 'row'>, long: number])[];

/** The shade of things of such ground and reach on a plane: one path, so that it is no darker where two fall on each other. */
const shadeOn = (things: Shading, z: number): Svg => {
  const shades = things.map(([{ column, row }, long]) => {
    const aside = long * ASIDE;
    const corners = [
      project(column[0], row[0], z),
      project(column[1], row[0], z),
      project(column[1] + long, row[0] + aside, z),
      project(column[1] + long, row[1] + aside, z),
      project(column[0] + long, row[1] + aside, z),
      project(column[0], row[1], z),
    ];
    return `M${corners.map((corner) => corner.map((n) => n.toFixed(1)).join(' ')).join('L')}z`;
  });
  return blurred(path(shades.join(''), SHADED, { 'fill-opacity': 0.47 }), 2.5);
};

/** What buildings keep from the sun on the paving of their plot. */
export const castShadows = (buildings: Shading, side: number): Svg =>
  clipped(
    polygon(
      [project(0, 0, SLAB), project(side, 0, SLAB), project(side, side, SLAB), project(0, side, SLAB)],
      '#000000',
    ),
    shadeOn(buildings, SLAB),
  );

/** The shade to the right of a plot on which a house stands, by the plot's left corner. */
export function shadeBeside(side: number, long: number): Svg {
  const house = [side * 0.07, side * 0.93] as const;
  const [near, far] = [side - 3, side + long + 20];
  // What lies under the plot's paving is not painted.
  const beside = [project(near, -20), project(far, -20), project(far, far), project(near, far)];
  return clipped(polygon(beside, '#000000'), shadeOn([[{ column: house, row: house }, long]], 0));
}

/** The dark edge between a house's ground, so long on each side, and the lawn that it stands on. */
export const footShade = (side: number): Svg => {
  const [left, front, right] = [project(0, 0), project(side, 0), project(side, side)];
  const below = (deep: number): Svg =>
    polygon(
      [left, front, right, [right[0], right[1] + deep], [front[0], front[1] + deep], [left[0], left[1] + deep]],
      '#12304a',
      {
        'fill-opacity': 0.17,
      },
    );
  return below(8) + below(5);
};

/** A box of plants along an edge. */
export function planter(column: number, row: number, z: number, width: number, depth: number, flowers?: string): Solid {
  const trough = block({ column, row, width, depth, base: z, height: 4, colour: '#c58f63', roof: '#7c5a3f' });
  const along = Math.max(width, depth);
  const count = Math.max(2, Math.round(along / 5));
  let green = '';
  for (let n = 0; n < count; n++) {
    const part = (n + 0.5) / count;
    const [x, y] =
      width > depth
        ? project(column + width * part, row + depth / 2, z + 5)
        : project(column + width / 2, row + depth * (1 - part), z + 5);
    green +=
      circle(x, y - 1, 3.4, n % 2 ? '#58b25d' : '#74c66c') +
      (flowers && n % 2 === 0 ? circle(x, y - 3, 1.5, flowers) : '');
  }
  trough.draw += green;
  return { ...trough, height: [z, z + 10] };
}

/** Upright things whose drawing starts at the point where they stand. */
export function standing(column: number, row: number, z: number, radius: number, height: number, draw: Svg): Solid {
  const [x, y] = project(column, row, z);
  return {
    column: [column - radius, column + radius],
    row: [row - radius, row + radius],
    height: [z, z + height],
    round: true,
    draw: at(x, y, draw),
  };
}

/** Rows of windows over a whole wall, one for each storey. */
export function storeys(
  count: number,
  options: { pitch?: number; share?: number; ledge?: string; tall?: number; seed?: number; lamps?: number } = {},
): Wall {
  const { pitch = 22, share = 0.62, ledge, tall = 0.56, seed = 1, lamps = 0.12 } = options;
  const roll = dice(seed * 13 + count);
  return (side, length, height) => {
    const high = height / count;
    let svg = '';
    for (let floor = 0; floor < count; floor++) {
      const top = floor * high;
      if (ledge) svg += rect(0, top, length, 2, side.tint(ledge));
      svg += row(length, Math.max(1, Math.round(length / pitch)), share, (x, width) =>
        pane(side, x, top + high * 0.24, width, high * tall, roll() < lamps),
      );
    }
    return svg;
  };
}

/** Glass from top to bottom between thin lines, with the sky in it. */
export const curtain =
  (count: number, { pitch = 16, line = '#ffffff', seed = 1 } = {}): Wall =>
  (side, length, height) => {
    const roll = dice(seed * 7 + count);
    const across = Math.max(1, Math.round(length / pitch / 1.35));
    let svg = rect(0, 0, length, height, side.tint(line));
    for (let floor = 0; floor < count; floor++) {
      for (let n = 0; n < across; n++) {
        const fill = roll() < 0.09 ? side.lamp : side.glass;
        svg += rect(
          (n * length) / across + 0.8,
          (floor * height) / count + 0.8,
          length / across - 1.6,
          height / count - 2.4,
          fill,
        );
      }
    }
    // Runs over all storeys, as a reflection does.
    const sheen = (from: number, wide: number): Svg =>
      polygon(
        [
          [length * from, height],
          [length * (from + 0.34), 0],
          [length * (from + 0.34 + wide), 0],
          [length * (from + wide), height],
        ],
        side.shine,
        { 'fill-opacity': 0.62 },
      );
    return svg + sheen(0.06, 0.24) + sheen(0.4, 0.09);
  };
