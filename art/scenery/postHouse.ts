/*
 * Paints a tall house front for ten windows, and separately the pieces that can fill those
 * windows: a frame with a name plate, a lowered blind and an empty chair. The house is one fixed
 * drawing in which only the colours of wall and roof vary, and its sizes hang together through the
 * constants below. Each window piece has its own origin at the upper left and is not placed on the
 * house here. Everything is SVG text joined from back to front, so moving a term in a sum changes
 * what covers what.
 */
import { armchair } from './boardSeats.ts';
import { mix, palette, shade } from '../paint/colour.ts';
import { contour } from '../paint/form.ts';
import { dice } from '../paint/iso.ts';
import { standing } from '../paint/sceneParts.ts';
import { tree } from '../city/plants.ts';
import { cloud } from '../paint/skyline.ts';
import { at, circle, clipped, ellipse, gradient, path, rect, stroke, type Svg, times } from '../paint/svg.ts';

/** The places of ten windows: a row of three, of four and of three. */
const STOREY = 196;
/**
 * The heights depend on each other: with the front at 186 and storeys of 196, the ledges fall at
 * 382 and 578, which leaves 192 for the lowest storey above the street at 770. The remaining 141
 * belong to pavement and road.
 */
export const [HOUSE_WIDTH, HOUSE_HEIGHT] = [690, 911];
/** Where the front begins below the roof, and where it stands on the street. */
const [WIDTH, FRONT, GROUND] = [HOUSE_WIDTH, 186, 770];
const STONE = '#fff8ea';
const INK = { stroke: '#2b1626', 'stroke-width': 5, 'stroke-linejoin': 'round' } as const;

const lantern = (x: number, y: number): Svg => {
  const light = gradient(
    [
      [0, '#fff3b8', 0.85],
      [1, '#fff3b8', 0],
    ],
    'radial',
  );
  const iron = '#33475a';
  // Kept in one string because it is used twice: once to draw the line around the whole lantern,
  // then as the lantern itself on top.
  const body =
    stroke(
      [
        [x, y - 34],
        [x, y - 20],
      ],
      iron,
      6,
    ) +
    path(`M${x - 17} ${y - 14} L${x} ${y - 28} L${x + 17} ${y - 14} Z`, iron) +
    path(`M${x - 14} ${y - 14} H${x + 14} L${x + 9} ${y + 20} H${x - 9} Z`, '#ffe38a') +
    rect(x - 11, y + 18, 22, 7, iron, 3);
  return (
    light.define +
    circle(x, y, 62, light.fill) +
    contour(body, 4, 4) +
    body +
    path(`M${x - 9} ${y - 10} H${x - 2} L${x - 3} ${y + 15} H${x - 6} Z`, '#ffffff', { 'fill-opacity': 0.8 })
  );
};

const tub = (x: number, y: number): Svg => {
  const pot =
    path(`M${x - 24} ${y - 34} H${x + 24} L${x + 18} ${y} H${x - 18} Z`, '#c8643f') +
    rect(x - 28, y - 42, 56, 12, '#df7d54', 5);
  // The plant starts at y - 40, behind the rim of the pot, and is painted first so that the pot
  // covers its foot. One contour goes round both, so no line parts them.
  const plant = at(x, y - 40, tree('plane', 66), 1.45);
  return ellipse(x + 6, y, 34, 8, '#1f2f4c', { 'fill-opacity': 0.2 }) + contour(plant + pot, 4, 4) + plant + pot;
};

/** On the roof: a round sign for the trade, and a board for words. */
function roofSigns(): Svg {
  const bulb = (x: number, y: number): Svg => circle(x, y, 5, '#fff6c4') + circle(x - 1, y - 1, 2.5, '#ffffff');
  const iron = (x: number): Svg => rect(x - 6, 96, 12, 80, '#4b5f7a', 2, INK);
  // The bulbs sit at r - 7, which is 63, about the middle of the red ring between 55 and 70. Those
  // of the board run from 212 to 652, 18 from either end, and at 23 and 131 they lie in the middle
  // of the yellow border.
  const [cx, cy, r] = [102, 84, 70];
  return (
    iron(cx) +
    iron(260) +
    iron(600) +
    circle(cx, cy + 6, r, '#7a1f33', INK) +
    circle(cx, cy, r, '#f2485f', INK) +
    circle(cx, cy, r - 15, '#fffaf0') +
    times(12, (n) => bulb(cx + (r - 7) * Math.cos((n * Math.PI) / 6), cy + (r - 7) * Math.sin((n * Math.PI) / 6))) +
    rect(194, 22, 476, 122, '#8a4a04', 20, INK) +
    rect(194, 16, 476, 122, '#ffc53d', 20, INK) +
    rect(208, 30, 448, 94, '#fffaf0', 12) +
    rect(208, 30, 448, 7, '#d9b98a', 4, { 'fill-opacity': 0.6 }) +
    times(12, (n) => bulb(212 + n * 40, 23) + bulb(212 + n * 40, 131))
  );
}

/** The road before the house, its middle free for the number of a page. */
const street = (): Svg =>
  rect(0, GROUND, WIDTH, 46, '#e9eef2') +
  rect(0, GROUND, WIDTH, 5, '#1f2f4c', 0, { 'fill-opacity': 0.16 }) +
  rect(0, GROUND + 42, WIDTH, 8, '#aebccb') +
  rect(0, GROUND + 50, WIDTH, HOUSE_HEIGHT - GROUND - 50, '#66758c') +
  rect(0, GROUND + 50, WIDTH, 6, '#3d4a60') +
  times(8, (n) => rect(20 + n * 90, GROUND + 98, 48, 7, '#ffffff', 2, { 'fill-opacity': 0.75 })) +
  standing('delivery-truck', 108, HOUSE_HEIGHT - 10, 94) +
  standing('motor-scooter', 590, HOUSE_HEIGHT - 12, 82);

/** A house with room for ten windows, from the signs on its roof down to the street. */
export function postHouse(wall: string, roof: string): Svg {
  const roll = dice(7);
  const front = gradient([
    [0, mix(wall, '#ffffff', 0.25)],
    [0.6, wall],
    [1, shade(wall, 0.88)],
  ]);
  const sky = gradient([
    [0, '#6cc4f5'],
    [1, '#dff4ff'],
  ]);
  const tiles = gradient([
    [0, shade(roof, 1.25)],
    [1, shade(roof, 0.8)],
  ]);
  const brick = shade(wall, 0.87);
  // Rows 0 to 27 start at 192 and end at 744, just above the plinth at 748. Odd rows shift by half
  // a brick: row 3, column 2 lands at x 80 and y 252. Two rolls may hit one place, which only
  // makes that brick stronger in colour.
  const bricks = times(70, () => {
    const row = Math.floor(roll() * 28);
    const x = Math.floor(roll() * 20) * 36 + (row % 2) * 18 - 10;
    return rect(x, FRONT + row * 20 + 6, 30, 12, brick, 4, { 'fill-opacity': 0.55 });
  });
  // The shadow goes first and shows only from 9 to 18 below the given height, where the stone no
  // longer covers it.
  const ledge = (y: number): Svg =>
    rect(0, y + 6, WIDTH, 12, shade(wall, 0.6), 0, { 'fill-opacity': 0.4 }) +
    rect(0, y - 5, WIDTH, 14, shade(STONE, 0.82)) +
    rect(0, y - 5, WIDTH, 9, STONE);
  // The roof signs come before the roof, which hides the feet of their posts: these reach down to
  // 176 and the roof starts at 156. The rounded clip also trims the cloud and the roof where they
  // pass the sides.
  return clipped(
    rect(0, 0, WIDTH, HOUSE_HEIGHT, '#000000', 18),
    front.define +
      sky.define +
      tiles.define +
      rect(0, 0, WIDTH, FRONT, sky.fill) +
      at(24, 120, cloud(), 0.8) +
      at(640, 150, cloud(), 0.7) +
      rect(0, FRONT - 4, WIDTH, GROUND - FRONT + 4, front.fill) +
      bricks +
      roofSigns() +
      rect(-8, FRONT - 30, WIDTH + 16, 30, tiles.fill, 4, INK) +
      times(24, (n) => rect(n * 30, FRONT - 26, 3, 22, shade(roof, 0.6), 0, { 'fill-opacity': 0.5 })) +
      rect(0, FRONT, WIDTH, 8, shade(wall, 0.5), 0, { 'fill-opacity': 0.4 }) +
      ledge(FRONT + STOREY) +
      ledge(FRONT + 2 * STOREY) +
      rect(0, GROUND - 22, WIDTH, 24, shade(wall, 0.62)) +
      rect(0, GROUND - 22, WIDTH, 5, shade(wall, 0.8)) +
      street() +
      lantern(60, FRONT + 96) +
      lantern(WIDTH - 60, FRONT + 96) +
      tub(60, GROUND + 10) +
      tub(WIDTH - 60, GROUND + 10),
  );
}

/** One window of that house: the pane is 130 wide, and a plate below it names who sits there. */
export function postWindow(frame = STONE, plate = '#fffdf6'): Svg {
  const face = gradient([
    [0, mix(frame, '#ffffff', 0.5)],
    [1, shade(frame, 0.94)],
  ]);
  // The dark copy is 5 higher than the face over it and shows as a lower lip. The recess of 136
  // leaves 3 around a pane of 130, and the whole ends at 184, within a storey of 196.
  return (
    face.define +
    rect(3, 8, 148, 176, '#1f2f4c', 16, { 'fill-opacity': 0.24 }) +
    rect(2, 1, 150, 180, shade(frame, 0.62), 18) +
    rect(2, 1, 150, 175, face.fill, 18) +
    rect(9, 9, 136, 136, shade(frame, 0.72), 18) +
    rect(9, 146, 136, 28, plate, 10)
  );
}

/** A blind that is down: nobody works there yet. */
export function blind(): Svg {
  const [top, low] = ['#a9cfe9', '#7fb0d3'];
  const slat = gradient([
    [0, '#c9e4f5'],
    [0.6, top],
    [1, low],
  ]);
  // Slats of 15 at steps of 17 let the dark ground show as gaps of 2. The last ends at 100, just
  // above the bar at 102, and the shade at the top comes last to fall on the slats.
  return clipped(
    rect(0, 0, 116, 116, '#000000', 13),
    slat.define +
      rect(0, 0, 116, 116, '#5b8db3') +
      times(6, (n) => rect(0, n * 17, 116, 15, slat.fill, 3)) +
      rect(0, 102, 116, 14, '#f4fafd') +
      rect(0, 112, 116, 4, '#b8d3e4') +
      rect(44, 105, 28, 6, palette.yellow, 3) +
      rect(0, 0, 116, 10, '#1f3f63', 0, { 'fill-opacity': 0.22 }),
  );
}

/** The chair of a post that waits for somebody. */
export const vacantSeat = (): Svg =>
  at(52, 108, armchair(), 0.42) +
  circle(86, 88, 25, '#1f6b45') +
  circle(86, 85, 25, '#ffffff') +
  circle(86, 85, 21, palette.green) +
  rect(74, 81, 24, 8, '#ffffff', 3) +
  rect(82, 73, 8, 24, '#ffffff', 3);
