/*
 * Draws a small car from flat polygons and wraps it as a solid for a scene. Corners are given in
 * the car's own measures, lengthwise, across and up; point turns them by the heading and projects
 * them, so one list of faces serves all four headings. The side and the end in sight are chosen
 * first, then the faces are painted from the shadow up to the roof, later ones covering earlier
 * ones. parked moves that drawing to its place and states the box it fills.
 */
import { mix, shade } from './colour.ts';
import { project } from './iso.ts';
import type { Solid } from './stack.ts';
import { at, polygon, type Point, type Svg } from './svg.ts';

export type Heading = 'Up' | 'Right' | 'Down' | 'Left';

export interface Car {
  colour: string;
  body: 'saloon' | 'taxi' | 'van' | 'sport' | 'pickup';
}

/** Length, and where the cabin begins and ends, counted from the back; heights of the bonnet and the roof. */
const bodies: Record<Car['body'], { long: number; cabin: [number, number]; bonnet: number; roof: number }> = {
  saloon: { long: 36, cabin: [5, 27], bonnet: 9, roof: 15 },
  taxi: { long: 36, cabin: [5, 27], bonnet: 9, roof: 15 },
  van: { long: 38, cabin: [0, 34], bonnet: 9.5, roof: 19 },
  sport: { long: 37, cabin: [8, 25], bonnet: 7.5, roof: 12.5 },
  pickup: { long: 39, cabin: [15, 29], bonnet: 9.5, roof: 16 },
};

const WIDE = 17;

/** A car with the middle of its wheels at (0, 0). */
export function car({ colour, body }: Car, heading: Heading): Svg {
  const { long, cabin, bonnet, roof } = bodies[body];
  const alongColumns = heading === 'Right' || heading === 'Left';
  const forward = heading === 'Right' || heading === 'Up';
  // a counts from the back of the car to its front, b across it.
  const point = (a: number, b: number, z: number): Point => {
    // Left and Down mirror the length only: in a saloon of 36, a = 36 gives 18 when forward and
    // -18 otherwise. b is not mirrored, so b = 0 stays on the same side of the plan for either
    // direction.
    const along = (forward ? a : long - a) - long / 2;
    return alongColumns ? project(along, b - WIDE / 2, z) : project(b - WIDE / 2, along, z);
  };
  const face = (points: [number, number, number][], fill: string, more?: Record<string, number>): Svg =>
    polygon(
      points.map(([a, b, z]) => point(a, b, z)),
      fill,
      more,
    );
  // The side and the end that the player sees.
  const side = alongColumns ? 0 : WIDE;
  // Right and Down show the front, Left and Up the back. The tests on end below rely on the back
  // being 0.
  const end = heading === 'Right' || heading === 'Down' ? long : 0;
  // Brightness goes with the direction a face looks in, not with the part of the car: the face at
  // the higher column gets 0.98, be it a side or an end.
  const [sideLight, endLight] = alongColumns ? [0.84, 0.98] : [0.98, 0.84];
  const glass = mix('#7fb7dc', '#ffffff', 0.08);
  const under = 3;
  const wheel = (a: number): Svg => {
    // Twelve corners, 30 degrees apart, pass for a circle. Its middle is 3.6 up, so a tyre of 3.7
    // just reaches the ground.
    const ring = (r: number): [number, number, number][] =>
      Array.from({ length: 12 }, (_, n) => [
        a + Math.cos((n * Math.PI) / 6) * r,
        side,
        3.6 + Math.sin((n * Math.PI) / 6) * r,
      ]);
    return face(ring(3.7), '#2c3a46') + face(ring(1.7), '#c8d3da');
  };
  // The lamps run from 1.2 to 4.6 and from 12.4 to 15.8, which leaves 1.2 at both edges. Their top
  // at 7.4 stays below the lowest bonnet, 7.5.
  const lamps = (b: number): Svg =>
    face(
      [
        [end, b, 5.4],
        [end, b + 3.4, 5.4],
        [end, b + 3.4, 7.4],
        [end, b, 7.4],
      ],
      end ? '#fff3c0' : '#e8394f',
    );
  const [back, front] = cabin;
  // The roof is shorter than the cabin's foot, so the windows lean: a saloon's 5 to 27 becomes 8.5
  // to 21, a van's 0 to 34 becomes 0.5 to 30.
  const [topBack, topFront] = [back + (body === 'van' ? 0.5 : 3.5), front - (body === 'van' ? 4 : 6)];
  const inset = 1.6;
  const farEnd = end ? [front, topFront] : [back, topBack];
  const b1 = side ? WIDE - inset : inset;
  const pillar = (topBack + topFront) / 2;
  return (
    face(
      [
        [-1, -1, 0],
        [long + 1, -1, 0],
        [long + 1, WIDE + 2, 0],
        [-1, WIDE + 2, 0],
      ],
      '#14304a',
      { 'fill-opacity': 0.25 },
    ) +
    face(
      [
        [0, side, under],
        [long, side, under],
        [long, side, bonnet],
        [0, side, bonnet],
      ],
      shade(colour, sideLight),
    ) +
    face(
      [
        [end, 0, under],
        [end, WIDE, under],
        [end, WIDE, bonnet],
        [end, 0, bonnet],
      ],
      shade(colour, endLight),
    ) +
    face(
      [
        [0, 0, bonnet],
        [long, 0, bonnet],
        [long, WIDE, bonnet],
        [0, WIDE, bonnet],
      ],
      shade(colour, 1.22),
    ) +
    (body === 'pickup'
      ? face(
          [
            [2, 2, bonnet],
            [13, 2, bonnet],
            [13, WIDE - 2, bonnet],
            [2, WIDE - 2, bonnet],
          ],
          shade(colour, 0.6),
        )
      : '') +
    wheel(long * 0.2) +
    wheel(long * 0.8) +
    lamps(1.2) +
    lamps(WIDE - 4.6) +
    face(
      [
        [back, b1, bonnet],
        [front, b1, bonnet],
        [topFront, b1, roof],
        [topBack, b1, roof],
      ],
      shade(glass, sideLight),
    ) +
    face(
      [
        [pillar - 0.8, b1, bonnet],
        [pillar + 0.8, b1, bonnet],
        [pillar + 0.8, b1, roof],
        [pillar - 0.8, b1, roof],
      ],
      shade(colour, sideLight),
    ) +
    face(
      [
        [farEnd[0], inset, bonnet],
        [farEnd[0], WIDE - inset, bonnet],
        [farEnd[1], WIDE - inset, roof],
        [farEnd[1], inset, roof],
      ],
      shade('#a9d8f2', endLight),
    ) +
    face(
      [
        [topBack, inset, roof],
        [topFront, inset, roof],
        [topFront, WIDE - inset, roof],
        [topBack, WIDE - inset, roof],
      ],
      shade(colour, 1.38),
    ) +
    (body === 'taxi'
      ? face(
          [
            [pillar - 2, 5, roof + 1],
            [pillar + 2, 5, roof + 1],
            [pillar + 2, WIDE - 5, roof + 1],
            [pillar - 2, WIDE - 5, roof + 1],
          ],
          '#ffffff',
        )
      : '')
  );
}

export const paints = ['#f0647a', '#ffc53d', '#f4f7f9', '#3aa0e8', '#9a7be0', '#4cc38a', '#f59a45', '#5d7488'];

export function parked(column: number, row: number, z: number, what: Car, heading: Heading): Solid {
  const { long } = bodies[what.body];
  // Half sizes, swapped as the car turns: a saloon heading Right at column 100, row 50 takes
  // columns 82 to 118 and rows 41.5 to 58.5.
  const [dc, dr] = heading === 'Right' || heading === 'Left' ? [long / 2, WIDE / 2] : [WIDE / 2, long / 2];
  const [x, y] = project(column, row, z);
  // A height of 20 clears the tallest body, the van with its roof at 19.
  return {
    column: [column - dc, column + dc],
    row: [row - dr, row + dr],
    height: [z, z + 20],
    draw: at(x, y, car(what, heading)),
  };
}
