/*
 * Draws a car as flat faces in its own measures: from back to front, across, and up. One function
 * turns these into screen points for the heading, so the shape is described once for all four
 * directions. Just one side and one end are built, those turned to the player, and later faces
 * cover earlier ones, from the body up to the roof. For a scene, the finished drawing is moved to
 * its place and paired with the space it takes up.
 */
import { mix, shade } from '../paint/colour.ts';
import { contour } from '../paint/form.ts';
import { project } from '../paint/iso.ts';
import type { Solid } from '../paint/stack.ts';
import { at, polygon, stroke, type Point, type Svg } from '../paint/svg.ts';

/**
 * On the ground plan Right goes towards higher columns and Left towards lower ones, Up towards
 * higher rows and Down towards lower ones.
 */
export type Heading = 'Up' | 'Right' | 'Down' | 'Left';

export interface Car {
  colour: string;
  body: 'saloon' | 'taxi' | 'van' | 'sport' | 'pickup' | 'bus';
}

/** Length, and where the cabin begins and ends, counted from the back; heights of the bonnet and the roof. */
const bodies: Record<Car['body'], { long: number; cabin: [number, number]; bonnet: number; roof: number }> = {
  saloon: { long: 34, cabin: [4, 26], bonnet: 10, roof: 17.5 },
  taxi: { long: 34, cabin: [4, 26], bonnet: 10, roof: 17.5 },
  van: { long: 36, cabin: [0, 32], bonnet: 10, roof: 18.6 },
  sport: { long: 35, cabin: [7, 24], bonnet: 8.5, roof: 14.5 },
  pickup: { long: 37, cabin: [14, 28], bonnet: 10.5, roof: 18 },
  bus: { long: 54, cabin: [0, 54], bonnet: 13, roof: 25 },
};

/**
 * The same for every body, so `b` runs from 0 to 17 whatever the car.
 */
const WIDE = 17;

/** A car with the middle of its wheels at (0, 0). */
export function car({ colour, body }: Car, heading: Heading): Svg {
  const { long, cabin, bonnet, roof } = bodies[body];
  const alongColumns = heading === 'Right' || heading === 'Left';
  const forward = heading === 'Right' || heading === 'Up';
  // a counts from the back of the car to its front, b across it.
  const point = (a: number, b: number, z: number): Point => {
    // Headings towards lower numbers count from the other end: a saloon, 34 long, has its front at
    // 17 when it heads Right and at -17 when it heads Left.
    const along = (forward ? a : long - a) - long / 2;
    return alongColumns ? project(along, b - WIDE / 2, z) : project(b - WIDE / 2, along, z);
  };
  // A stroke in the fill's own colour closes the hairline gaps between neighbouring faces. `more`
  // replaces it altogether, as the shadow needs.
  const face = (points: [number, number, number][], fill: string, more?: Record<string, number | string>): Svg =>
    polygon(
      points.map(([a, b, z]) => point(a, b, z)),
      fill,
      more ?? { stroke: fill, 'stroke-width': 1.3, 'stroke-linejoin': 'round' },
    );
  const gleam = (points: [number, number, number][], width: number, opacity: number): Svg =>
    stroke(
      points.map(([a, b, z]) => point(a, b, z)),
      '#ffffff',
      width,
      { 'stroke-opacity': opacity },
    );
  // The side and the end that the player sees.
  const side = alongColumns ? 0 : WIDE;
  // Also read as a flag below: 0, for Left and Up, means that the back is seen, any other value
  // the front.
  const end = heading === 'Right' || heading === 'Down' ? long : 0;
  // The wall towards higher columns gets the brighter 0.98, whether that is the side or the end.
  const [sideLight, endLight] = alongColumns ? [0.84, 0.98] : [0.98, 0.84];
  const glass = mix('#7fb7dc', '#ffffff', 0.08);
  const under = 3;
  const wheel = (a: number): Svg => {
    const ring = (r: number): [number, number, number][] =>
      Array.from({ length: 12 }, (_, n) => [
        a + Math.cos((n * Math.PI) / 6) * r,
        side,
        3.6 + Math.sin((n * Math.PI) / 6) * r,
      ]);
    return face(ring(4.2), '#2a2433') + face(ring(2.1), '#eef4fb');
  };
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
  // The roof is shorter than the cabin's foot, which slants the windows: a saloon's 4 to 26
  // becomes 7.5 to 20, the van's 0 to 32 becomes 0.5 to 28.
  const [topBack, topFront] = [back + (body === 'van' ? 0.5 : 3.5), front - (body === 'van' ? 4 : 6)];
  const inset = 1.6;
  // Foot and top of the window at the end that is seen: 26 and 20 for a saloon from the front, 4
  // and 7.5 from behind.
  const farEnd = end ? [front, topFront] : [back, topBack];
  const b1 = side ? WIDE - inset : inset;
  const pillar = (topBack + topFront) / 2;
  const whole =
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
      shade(colour, 1.16),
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
      shade(colour, 1.26),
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
      : '') +
    gleam(
      [
        [4, side, bonnet - 1.4],
        [long - 4, side, bonnet - 1.4],
      ],
      1.3,
      0.7,
    ) +
    gleam(
      [
        [topBack + 1.5, inset + 2.5, roof],
        [topFront - 2, inset + 2.5, roof],
      ],
      1.8,
      0.7,
    );
  // The shadow stays out of `whole`, so that the contour follows the car alone, and comes first to
  // lie beneath both.
  return (
    face(
      [
        [-1, -1, 0],
        [long + 1, -1, 0],
        [long + 1, WIDE + 2, 0],
        [-1, WIDE + 2, 0],
      ],
      '#14304a',
      { 'fill-opacity': 0.4 },
    ) +
    contour(whole, 2, 2) +
    whole
  );
}

export const paints = ['#f0324c', '#ffb81e', '#f4f7f9', '#1f86ec', '#8a55e8', '#22b46a', '#ff8a2e', '#4a5f80'];

export function parked(column: number, row: number, z: number, what: Car, heading: Heading): Solid {
  const { long } = bodies[what.body];
  // Half the extent each way, swapped when the car runs along the rows. A van heading Right
  // reaches 18 along the columns and 8.5 along the rows from its middle.
  const [dc, dr] = heading === 'Right' || heading === 'Left' ? [long / 2, WIDE / 2] : [WIDE / 2, long / 2];
  const [x, y] = project(column, row, z);
  return {
    column: [column - dc, column + dc],
    row: [row - dr, row + dr],
    height: [z, z + 20],
    draw: at(x, y, car(what, heading)),
  };
}
