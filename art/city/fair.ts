/*
 * Builds SVG scenes for a fairground and two Christmas plots by handing site a list of solids
 * placed by column and row. Helpers such as tent, booth and gift return a Solid, which joins a
 * drawing to the room it takes up, while wheel returns plain SVG and has its extent written out by
 * hand in wheelPark. Things on the slab start at SLAB, so their heights count from there. Nothing
 * is remembered between calls; the turn of the wheel is the one input that moves anything.
 */
import { plan } from './civic.ts';
import { mix, shade } from '../paint/colour.ts';
import { tree } from './plants.ts';
import { block, lined, standing, type Wall } from './house.ts';
import { contour } from '../paint/form.ts';
import { icon } from '../paint/icon.ts';
import { onLeftWall, project, shadow, SLOPE } from '../paint/iso.ts';
import { lamp, parasol } from './parkThings.ts';
import { green, shrub, site, SLAB, FOUR, ONE } from './site.ts';
import { at, circle, ellipse, path, type Point, polygon, rect, stroke, type Svg } from '../paint/svg.ts';
import * as house from './house.ts';
import type { Solid } from '../paint/stack.ts';

const white = '#ffffff';

/** The fairground around the big wheel; the wheel has turned by a part of the way from one cabin to the next. */
export const wheelPark = (turned: number): Svg =>
  site(
    FOUR,
    'plaza',
    [
      { column: [70, 280], row: [196, 232], height: [SLAB, 300], round: true, draw: wheel(174, 214, 118, turned) },
      tent(78, 100, 44, ['#f0647a', white]),
      tent(262, 92, 52, ['#3aa0e8', '#ffe27a']),
      ...[booth(150, 66, '#4cc38a'), booth(190, 66, '#f59a45'), booth(150, 30, '#9a7be0')],
      ...(
        [
          [24, 320],
          [80, 330],
          [140, 334],
          [210, 334],
          [272, 330],
          [326, 318],
          [332, 236],
          [20, 250],
          [22, 170],
        ] as const
      ).map(([c, r], n) => green(c, r, n % 3 === 1 ? 'cherry' : 'linden', 60)),
      ...[lamp(110, 30), lamp(230, 26), lamp(320, 150), green(26, 26, 'linden', 50), green(326, 26, 'cherry', 50)],
      ...[parasol(206, 34, SLAB, '#f0647a'), parasol(230, 46, SLAB, '#3aa0e8')],
    ],
    circle(174, 134, 60, '#e6d8bc') + rect(56, 240, 240, 24, '#e6d8bc', 12),
  );

/**
 * The hub sits r + 26 above the slab, which keeps the lowest point of the rim 26 clear of it. The
 * parts are gathered in two groups, back and front, because legs stand on both sides of the wheel
 * and the cabins have to lie between them.
 */
export function wheel(column: number, row: number, r: number, turned: number): Svg {
  const middleZ = SLAB + r + 26;
  const cabins = 12;
  // Works in the upright plane of the wheel: cosine shifts the column, sine the height, and the
  // row stays fixed. A radius of 0 gives the hub.
  const on = (angle: number, radius: number): Point => {
    const [x, y] = project(column + Math.cos(angle) * radius, row, middleZ + Math.sin(angle) * radius);
    return [x, y];
  };
  // With turned at 0.5 the first cabin stands at 0.5 / 12 of a round, which is 15 degrees. At 1
  // the cabins fill the same twelve places as at 0, one step further on.
  const angles = Array.from({ length: cabins }, (_, n) => ((n + turned) / cabins) * 2 * Math.PI);
  const ring = (radius: number, width: number, colour: string): Svg =>
    onLeftWall(column, row, middleZ, circle(0, 0, radius, 'none', { stroke: colour, 'stroke-width': width }));
  const colours = ['#f0647a', '#ffc53d', '#4cc38a', '#3aa0e8', '#9a7be0', '#f59a45'];
  // A positive dr puts the foot behind the wheel, a negative one before it. The top keeps 0.35 of
  // dr, so a foot at 18 leans in to 6.3 beside the hub.
  const leg = (dc: number, dr: number): Svg =>
    stroke([project(column + dc, row + dr, SLAB), project(column, row + dr * 0.35, middleZ)], '#e6eef2', 6) +
    stroke([project(column + dc, row + dr, SLAB), project(column, row + dr * 0.35, middleZ)], '#b9cad5', 2);
  const [hx, hy] = project(column, row, middleZ);
  const back =
    leg(-44, 18) +
    leg(44, 18) +
    ring(r, 8, '#fff4de') +
    ring(r, 4, '#f0425c') +
    ring(r * 0.82, 4, '#fff4de') +
    angles.map((angle) => stroke([on(angle, 0), on(angle, r)], '#fff4de', 2.6)).join('');
  const front =
    angles
      .map((angle, n) => {
        // The cabin is laid out in screen units around its point on the rim and is not turned with
        // the spokes, so it hangs level at any angle. Six colours go round twelve cabins, which
        // gives opposite cabins the same one.
        const [x, y] = on(angle, r);
        const colour = colours[n % colours.length];
        return at(
          x,
          y,
          rect(-1, -2, 2, 8, '#9fb0bb') +
            rect(-9.5, 5, 19, 15, shade(colour, 0.84), 5) +
            rect(-7.5, 7.5, 15, 6, '#dff2fb', 2) +
            path('M-10.5 7Q0 -3 10.5 7z', colour),
        );
      })
      .join('') +
    leg(-44, -18) +
    leg(44, -18) +
    circle(hx, hy, 11, white) +
    circle(hx, hy, 8, '#ffc53d');
  // The order is the depth. Each contour goes beneath its own group, and the front one comes after
  // the back group so that it also sets the cabins off from rim and spokes.
  return (
    onShadow(column, row, r) +
    contour(back, 3, 3) +
    back +
    contour(front, 3, 3) +
    front +
    icon('star', hx - 6, hy - 6, 12)
  );
}

const onShadow = (column: number, row: number, r: number): Svg => {
  const [x, y] = project(column + 20, row, SLAB);
  // The rotation names the ellipse's own centre; without it the shadow would swing round the
  // origin of the drawing.
  return ellipse(x, y, r * 0.9, 16, '#163a5c', { 'fill-opacity': 0.14, transform: `rotate(29 ${x} ${y})` });
};

/** A round striped tent. */
export function tent(column: number, row: number, r: number, colours: readonly [string, string]): Solid {
  const ry = r * SLOPE;
  const [wall, top] = [r * 0.5, r * 1.25];
  const slices = 10;
  let cloth = '';
  // The angle runs from half a turn down to 0, where the sine is not negative, so just the half
  // facing the viewer is built, from left to right in slices of 18 degrees.
  for (let n = 0; n < slices; n++) {
    const [a, b] = [Math.PI - (n * Math.PI) / slices, Math.PI - ((n + 1) * Math.PI) / slices];
    const [x1, y1, x2, y2] = [Math.cos(a) * r, Math.sin(a) * ry, Math.cos(b) * r, Math.sin(b) * ry];
    // Falls from 1.04 in the first slice to 0.77 in the last, which makes the tent look round; the
    // wall gets a little less light than the roof.
    const light = 1.04 - (n / slices) * 0.3;
    cloth += polygon(
      [
        [x1, y1],
        [x1, y1 - wall],
        [x2, y2 - wall],
        [x2, y2],
      ],
      shade(colours[n % 2], light * 0.94),
    );
    // The roof's edge lies at 1.1 times the radius and so hangs over the wall. The slices meet at
    // one tip: for r = 44 the wall is 22 and the top 55, so the tip is at -77.
    cloth += polygon(
      [
        [x1 * 1.1, y1 * 1.1 - wall],
        [0, -wall - top],
        [x2 * 1.1, y2 * 1.1 - wall],
      ],
      shade(colours[n % 2], light),
    );
  }
  const draw =
    shadow(6, 3, r * 1.15, ry * 1.15) +
    lined(cloth, Math.min(3, r * 0.1)) +
    stroke(
      [
        [0, -wall - top],
        [0, -wall - top - 14],
      ],
      '#9fb0bb',
      1.6,
    ) +
    polygon(
      [
        [1, -wall - top - 14],
        [15, -wall - top - 9.5],
        [1, -wall - top - 5],
      ],
      '#ffc53d',
    );
  return standing(column, row, SLAB, r * 0.9, wall + top, draw);
}

/** A booth with a striped awning and something to win. */
function booth(column: number, row: number, colour: string): Solid {
  const body = plan(column, row, 28, 20);
  const counter: Wall = (side, length, height) =>
    rect(3, height * 0.36, length - 6, height * 0.34, side.isLeft ? '#f6dfae' : '#fff0cd') +
    icon('teddy-bear', length / 2 - 6, height * 0.38, 12);
  const walls2 = block({
    ...body,
    base: SLAB,
    height: 26,
    colour: mix(colour, white, 0.55),
    wall: counter,
    roof: white,
  });
  const roof = house.awning(true, { column, row, z: SLAB + 27 }, -2, 30, [colour, white], {
    out: 10,
    drop: 8,
    stripe: 6,
  });
  // Spreading the walls keeps their extent for the whole booth; the awning adds to the drawing
  // alone.
  return { ...walls2, draw: walls2.draw + roof.draw };
}

/** The trees that stand in the city at Christmas: in a garden, and on a small market. */
export const activityHouses: Record<number, () => Svg> = {
  6001: () =>
    site(ONE, 'lawn', [
      standing(104, 104, SLAB, 20, 130, festiveTree(120)),
      ...[
        gift(58, 60, 22, '#f0647a', '#ffe27a'),
        gift(88, 44, 17, '#3aa0e8', white),
        gift(60, 34, 15, '#4cc38a', '#ffe27a'),
        gift(118, 50, 20, '#9a7be0', '#ffe27a'),
      ],
      ...[green(24, 140, 'fir', 52), green(150, 28, 'fir', 46), shrub(26, 60, 14, white)],
    ]),
  6002: () =>
    site(ONE, 'plaza', [
      standing(104, 104, SLAB, 20, 130, festiveTree(120)),
      ...[booth(36, 42, '#3aa0e8'), gift(80, 34, 20, '#f0647a', white), gift(132, 40, 20, '#ffc53d', '#f0425c')],
      ...[green(24, 146, 'linden', 52), green(156, 150, 'cherry', 50), lamp(30, 80), lamp(140, 18)],
    ]),
};

function gift(column: number, row: number, size: number, colour: string, ribbon: string): Solid {
  const band: Wall = (side, length, height) => rect(length * 0.4, 0, length * 0.2, height, side.tint(ribbon));
  const box = block({ ...plan(column, row, size), base: SLAB, height: size * 0.72, colour, wall: band });
  // Finds the middle of the lid, half a size along both axes and at the same 0.72 of the size that
  // the box is high. The two factors must change together or the bow floats or sinks.
  const [x, y] = project(column + size / 2, row + size / 2, SLAB + size * 0.72);
  // For size 20 a loop is centred 4.4 to its side and reaches 4.8, so the two just overlap in the
  // middle.
  const loop = (side: number): Svg =>
    ellipse(x + side * size * 0.22, y - size * 0.12, size * 0.24, size * 0.14, 'none', {
      stroke: ribbon,
      'stroke-width': size * 0.1,
    });
  return { ...box, draw: box.draw + loop(-1) + loop(1) };
}

function festiveTree(size: number): Svg {
  const colours = ['#f0425c', '#ffc53d', '#3aa0e8', white, '#f59a45'];
  // The second number is a share of the tree's height, but the first is a fixed width. At size 120
  // the first ball lands at (-16.2, -32); another size moves the balls up or down, not sideways.
  const balls = [
    [-18, 0.2],
    [6, 0.16],
    [20, 0.24],
    [-10, 0.36],
    [12, 0.4],
    [-6, 0.52],
    [9, 0.58],
    [-1, 0.7],
    [-24, 0.16],
  ].map(([x, y], n) => circle(x * 0.9, -y * size - 8, 3.6, colours[n % colours.length]));
  return tree('fir', size) + balls.join('') + icon('glowing-star', -12, -size * 1.02 - 12, 24);
}
