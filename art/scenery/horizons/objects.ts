// What stands in the scenes at the foot of pages: few large shapes, lit from the upper left, each by the middle of its foot.
import { shade } from '../../paint/colour.ts';
import { chunky } from '../../paint/moulded.ts';
import { faced, shine } from '../../paint/sceneParts.ts';
import {
  at,
  circle,
  ellipse,
  group,
  path,
  polygon,
  rect,
  starPoints,
  stroke,
  times,
  type Point,
  type Svg,
} from '../../paint/svg.ts';
import { shadow } from './ground.ts';

/**
 * Pairs up a flat list of x and y by turns: 0, 5, 10, 7 becomes [0, 5] and [10, 7]. Numbers have
 * to come in twos, because a last one without a partner is dropped: Array.from cuts a length of
 * 2.5 down to 2.
 */
const points = (numbers: number[]): Point[] =>
  Array.from({ length: numbers.length / 2 }, (_, n) => [numbers[2 * n], numbers[2 * n + 1]]);
/** So many corners, x and y by turns. */
const facet = (fill: string, ...corners: number[]): Svg => polygon(points(corners), vivid(fill));
/**
 * Colour and width come first, then x and y by turns. More than two points give a line with bends,
 * as the zigzag in growth does. Unlike facet, form and block, it hands the colour on without
 * vivid, so the same hex looks a little duller here.
 */
const rod = (colour: string, width: number, ...through: number[]): Svg => stroke(points(through), colour, width);
/** Stronger than it is named: what stands in the open shines. */
function vivid(colour: string): string {
  // Reads two hex digits at a time, so the colour must be written '#rrggbb'. A name or the
  // three-digit form gives NaN, which passes through the clamp below and ends up as text in the
  // fill. Results of shade come through here too and need the same form. The callback's at hides
  // the imported helper of that name.
  const channels = [1, 3, 5].map((at) => parseInt(colour.slice(at, at + 2), 16));
  // The weights add up to 1, so a pure grey or white is its own grey and comes out of vivid
  // unchanged.
  const grey = 0.3 * channels[0] + 0.59 * channels[1] + 0.11 * channels[2];
  // Moves each channel a fifth further from the grey, then clamps it, as a channel past 255 would
  // need a third hex digit. '#f0425c' is 240, 66, 92 with a grey near 121; that gives 264, cut to
  // 255, then 55 and 86, so '#ff3756'. Running a colour through twice strengthens it again.
  const strong = channels.map((channel) => Math.max(0, Math.min(255, Math.round(grey + 1.2 * (channel - grey)))));
  return `#${strong.map((channel) => channel.toString(16).padStart(2, '0')).join('')}`;
}
/** An outline in the light from the left. */
const form = (colour: string, outline: string, depth = 0.74): Svg =>
  faced(vivid(colour), 'right', (fill) => path(outline, fill), depth);
/**
 * The counterpart of form for boxes: x and y are the upper left corner, and y grows downward, so a
 * box on the ground has y at about minus its height. The corner radius stands before depth, so a
 * caller that sets depth must give a radius as well, even if it is 0.
 */
const block = (colour: string, x: number, y: number, wide: number, high: number, r = 0, depth = 0.8): Svg =>
  faced(vivid(colour), 'right', (fill) => rect(x, y, wide, high, fill, r), depth);
/**
 * A see-through white spot, centred on x and y, with strength as its opacity from 0 to 1. It has
 * to be joined on after the shape it lies on, since later SVG paints over earlier.
 */
const gleam = (x: number, y: number, rx: number, ry: number, strength = 0.4): Svg =>
  ellipse(x, y, rx, ry, '#ffffff', { 'fill-opacity': strength });

/** A whole thing, with its shadow on the ground. */
const stand = (x: number, rx: number, body: Svg): Svg => shadow(x, rx) + chunky(body);

/**
 * Paint order does the work: the crown comes after the trunk and hides its top, then a darker
 * shape that reuses the crown's lower edge gives it a shaded underside. Change the lower curve of
 * the crown and that second outline must change with it. The four fruits are added only when a
 * colour is given.
 */
export const tree = (colour: string, fruit = ''): Svg =>
  stand(
    4,
    34,
    form('#a5673a', 'M-8 1Q-4 -16 -7 -40H8Q4 -16 10 1Z', 0.6) +
      form(
        colour,
        'M-34 -38C-54 -48 -50 -76 -30 -80C-28 -108 8 -112 20 -94C44 -96 54 -70 39 -58C48 -38 24 -24 6 -32C-6 -22 -26 -26 -34 -38Z',
        0.7,
      ) +
      path(
        'M39 -58C48 -38 24 -24 6 -32C-6 -22 -26 -26 -34 -38C-14 -34 -2 -44 4 -50C14 -42 30 -46 39 -58Z',
        shade(colour, 0.62),
        {
          'fill-opacity': 0.6,
        },
      ) +
      path('M-40 -62C-36 -74 -26 -76 -20 -74M2 -96C10 -98 16 -92 18 -86', 'none', {
        stroke: shade(colour, 1.5),
        'stroke-width': 5,
        'stroke-linecap': 'round',
        'stroke-opacity': 0.8,
      }) +
      (fruit &&
        [
          [-22, -58],
          [0, -76],
          [22, -66],
          [4, -48],
        ]
          .map(([x, y]) => circle(x, y, 5.4, fruit) + circle(x - 1.6, y - 1.8, 1.6, '#ffffff'))
          .join('')),
  );

/**
 * Tiers are built from the top down and then reversed, so the widest is painted first and the
 * upper ones overlap it. Each snow cap stays joined to its own tier; painted after all the tiers,
 * the lower caps would lie across the branches above them.
 */
export const fir = (colour: string, snow = false): Svg =>
  stand(
    4,
    26,
    rect(-4, -12, 8, 13, '#8a5a3c', 2) +
      [0, 1, 2]
        .map((n) => {
          // The top tier runs from -112 to -60 with a half width of 19, the lowest from -64 to -10
          // with 35. A tier starts 28 or 29 above the foot of the one over it, which closes the
          // tree into one shape.
          const [top, foot, half] = [-112 + n * 24, -60 + n * 25, 19 + n * 8];
          // Runs down the right side from the tip, along a sagging foot and up the left. The left
          // half repeats the right with half negated, so a change to one side needs the same
          // change on the other.
          const tier = `M0 ${top}Q${half * 0.5} ${foot - 14} ${half} ${foot - 3}Q${half * 0.5} ${foot + 6} 0 ${foot + 5}Q${-half * 0.5} ${foot + 6} ${-half} ${foot - 3}Q${-half * 0.5} ${foot - 14} 0 ${top}Z`;
          // Shares the tier's tip but is only 0.56 as wide and stops 16 above its foot, so green
          // shows below. The lower edge is uneven on purpose of its numbers: its control points
          // differ left and right, at -8 and -10 from the foot.
          const cap = `M0 ${top}Q${half * 0.4} ${foot - 24} ${half * 0.56} ${foot - 16}Q${half * 0.2} ${foot - 10} 0 ${foot - 16}Q${-half * 0.3} ${foot - 8} ${-half * 0.56} ${foot - 16}Q${-half * 0.4} ${foot - 24} 0 ${top}Z`;
          return { tier: form(colour, tier, 0.62), cap: snow ? path(cap, '#ffffff') : '' };
        })
        .reverse()
        .map(({ tier, cap }) => tier + cap)
        .join(''),
  );

/**
 * Goes through chunky without stand, so it has no shadow on the ground, unlike tree and fir.
 */
export const bush = (colour: string): Svg =>
  chunky(
    form(colour, 'M-34 2C-44 -14 -28 -26 -18 -22C-12 -38 14 -38 18 -24C32 -28 42 -12 34 2Z', 0.72) +
      gleam(-10, -25, 9, 4),
  );

/** A gable towards us, and the long side of the roof, with smoke from the chimney. */
export const house = (wall: string, roof: string, door = shade(roof, 0.7)): Svg => {
  // Three rows of four short arcs, drawn as strokes without a fill so the roof colour shows
  // through. They are joined on after the roof's facet, which would otherwise cover them.
  const tiles = times(3, (row) =>
    times(4, (n) => {
      // Each row starts 9 further right and 11 lower, to follow the slant of the roof: the first
      // begins at -8, -75 and the second at 1, -64.
      const [x, y] = [-8 + row * 9 + n * 13.4, -75 + row * 11];
      return path(`M${x} ${y}a6 5 0 0 0 12 0`, 'none', {
        stroke: shade(roof, 0.66),
        'stroke-width': 2.2,
        'stroke-linecap': 'round',
      });
    }),
  );
  // Called with radii 5, 7 and 9 while moving up and to the right, so the smoke spreads as it
  // drifts.
  const puff = (x: number, y: number, r: number): Svg => circle(x, y, r, '#ffffff', { 'fill-opacity': 0.8 });
  // The puffs stay outside stand, so chunky does not touch them, and the building is painted over
  // them. Inside, the order is back to front: chimney, long wall, gable, plinth, then the roof,
  // which hides the chimney's foot. Doors and windows follow, as white frames with a smaller
  // coloured box on top.
  return (
    puff(37, -104, 5) +
    puff(43, -114, 7) +
    puff(53, -123, 9) +
    stand(
      6,
      62,
      block('#c2665a', 28, -96, 15, 30, 3) +
        block('#ffb39a', 25.5, -99, 20, 7, 3) +
        block(shade(wall, 0.86), 4, -46, 52, 47, 2, 0.86) +
        form(wall, 'M-48 1V-46L-22 -78L6 -46V1Z', 0.94) +
        block('#b9a08c', -49, -6, 106, 8, 2, 0.8) +
        facet(shade(roof, 0.94), -22, -87, 37, -87, 66, -41, 9, -41) +
        tiles +
        facet(shade(roof, 1.26), -22, -87, 37, -87, 39.5, -83, -19, -83) +
        rod(shade(roof, 1.18), 9, -54, -44, -22, -84, 9, -44) +
        rect(-34, -30, 24, 31, '#ffffff', 7) +
        block(door, -31, -27, 18, 28, 5) +
        circle(-17, -12, 2, '#ffe08a') +
        circle(-22, -53, 8, '#ffffff') +
        circle(-22, -53, 5.6, '#ffd23a') +
        rect(17, -36, 28, 22, '#ffffff', 4) +
        rect(20, -33, 22, 16, '#ffd23a', 2) +
        rect(29.7, -34, 2.6, 18, '#ffffff') +
        block('#a8653a', 15, -15, 32, 6, 2) +
        [19, 27, 35, 43].map((x, n) => circle(x, -16.5, 4, n % 2 ? '#ffffff' : '#ff5f86')).join(''),
    )
  );
};

/**
 * Legs first, then the two slats of the back, then the seat. The seat spans -24 to -16 and so
 * hides the tops of the legs at -22.
 */
export const bench = (): Svg =>
  stand(
    4,
    44,
    [-30, 28].map((x) => rect(x - 2, -22, 5, 23, '#4a5a70', 2)).join('') +
      [-46, -36].map((y) => block('#d98f4e', -42, y, 84, 7, 3, 0.8)).join('') +
      block('#e8a562', -46, -24, 92, 8, 3, 0.8),
  );

/**
 * The glow comes before the post and outside chunky, so it lies behind the lamp and keeps its soft
 * edge out of that treatment. There is no stand here, hence no shadow.
 */
export const lamp = (): Svg =>
  shine(0, -104, 40, '#fff2b8') +
  chunky(
    rect(-2.5, -92, 5, 93, '#41566f', 2) +
      rect(-8, -7, 16, 8, '#41566f', 3) +
      form('#fff3c0', 'M-9 -112H9L6 -92H-6Z', 0.9) +
      path('M-13 -112Q0 -126 13 -112Z', '#41566f'),
  );

/** A shop with its awning out. */
export const shop = (wall: string, cloth: string): Svg =>
  stand(
    6,
    88,
    block(wall, -78, -122, 156, 123, 6, 0.82) +
      block(shade(wall, 1.2), -84, -130, 168, 14, 6, 0.84) +
      [-44, 0, 44]
        .map((x) => rect(x - 15, -108, 30, 26, '#ffffff', 5) + block('#8fd0f2', x - 12, -105, 24, 20, 3, 0.8))
        .join('') +
      rect(-66, -52, 78, 42, '#ffffff', 5) +
      faced('#ffd98a', 'down', (fill) => rect(-62, -48, 70, 34, fill, 3), 0.84) +
      circle(-44, -24, 10, '#f0647a') +
      rect(-30, -36, 15, 22, '#3aa0e8', 3) +
      form('#4cc38a', 'M-8 -14L-1 -38L6 -14Z') +
      rect(24, -56, 38, 57, '#ffffff', 5) +
      block(shade(cloth, 0.72), 28, -52, 30, 53, 3) +
      circle(52, -24, 2.5, '#ffe08a') +
      times(8, (n) => {
        // Eight strips 22 apart run from -88 to 88, which puts the awning 10 beyond the wall on
        // either side. Even strips take the cloth and odd ones white, so it begins with cloth and
        // ends with white.
        const [x, colour] = [-88 + n * 22, n % 2 ? '#ffffff' : cloth];
        return faced(
          colour,
          'down',
          (fill) => path(`M${x + 4} -80H${x + 20}L${x + 22} -52A11 10 0 0 1 ${x} -52Z`, fill),
          0.84,
        );
      }) +
      rect(-84, -83, 168, 6, shade(cloth, 1.2), 3),
  );

/** An office tower, with its side in the shade. */
export const tower = (colour: string, wide: number, high: number): Svg => {
  // The front takes 68 parts in a hundred of the width and the side the rest. For a width of 50
  // the front runs from -25 to 9 and the side on to 25.
  const [left, front] = [-wide / 2, wide * 0.68];
  // The side is painted first and starts 2 inside the front, which then covers the overlap and
  // leaves no gap. Rows of windows are 17 apart: a height of 100 gives floor(86 / 17) = 5, the
  // last ending 9 above the ground. However the division falls, at least 8 stays free below them;
  // heights from 14 up to just under 31 give no windows.
  return stand(
    6,
    wide * 0.62,
    facet(shade(colour, 0.66), left + front - 2, -high, wide / 2, -high + 9, wide / 2, 0, left + front - 2, 1) +
      block(colour, left, -high, front, high + 1, 3, 0.86) +
      rect(left, -high, front, 5, shade(colour, 1.5), 2) +
      times(Math.floor((high - 14) / 17), (row) =>
        [0.14, 0.56]
          .map((part) => rect(left + front * part, -high + 13 + row * 17, front * 0.3, 10, '#fff3c4', 2))
          .join(''),
      ),
  );
};

/** A golden arrow over towers that rise. */
export const growth = (): Svg =>
  chunky(
    rod('#ffc22e', 13, -148, -74, -62, -100, 2, -127, 38, -142) + facet('#ffc22e', 24, -166, 66, -160, 44, -122),
    4,
  );

/**
 * Both top and foot are y values, not heights, and top must be the smaller: hall passes -72 and
 * -12 for a shaft of 60. The capital is painted last, 3 wider on both sides, and covers the
 * shaft's upper end.
 */
const column = (x: number, top: number, foot: number): Svg =>
  block('#fffaf0', x - 6, top, 12, foot - top, 3, 0.78) + rect(x - 9, top - 2, 18, 5, '#ffffff', 2);

/** A house of the state, with steps and a dome. */
export const hall = (dome: string): Svg =>
  stand(
    8,
    122,
    block('#f2e0c2', -96, -78, 192, 66, 4, 0.86) +
      [-72, -43, 43, 72].map((x) => rect(x - 8, -64, 16, 40, '#7fa9d2', 8)).join('') +
      rect(-16, -64, 32, 54, '#96573c', 14) +
      [-86, -57, -28, 28, 57, 86].map((x) => column(x, -72, -12)).join('') +
      block('#fffaf0', -102, -86, 204, 13, 4, 0.86) +
      form('#fff4e0', 'M-52 -85L0 -112L52 -85Z', 0.84) +
      block('#f6e8cd', -32, -118, 64, 16, 3, 0.84) +
      form(dome, 'M-34 -116A34 36 0 0 1 34 -116Z', 0.66) +
      gleam(-14, -135, 7, 11, 0.35) +
      rect(-37, -119, 74, 6, '#ffd45c', 3) +
      rect(-1.5, -176, 3, 28, '#8a6a54') +
      facet('#f0425c', 1, -176, 32, -167, 1, -158) +
      [0, 1].map((n) => block('#fff4e2', -106 - n * 10, -13 + n * 7, 212 + n * 20, 8, 3, 0.88)).join(''),
  );

/**
 * The roof colour goes to the middle turret alone, and second to the pair at the sides.
 */
export const castle = (stone: string, roof: string, second: string): Svg => {
  // Roof, pole and flag are measured from the width: at 46 wide and 96 high the cone's tip is at
  // about -158.6 and the pole ends 14 above it. The cone reaches 0.68 of the width from the middle
  // and the collar half the width plus 4, so on a turret narrower than about 22 the collar would
  // stick out past the roof.
  const turret = (x: number, wide: number, high: number, tip: string): Svg =>
    block(stone, x - wide / 2, -high, wide, high, 3, 0.74) +
    block(shade(stone, 1.3), x - wide / 2 - 4, -high - 4, wide + 8, 10, 4, 0.84) +
    form(
      tip,
      `M${x} ${-high - wide * 1.36}L${x + wide * 0.68} ${-high - 2}Q${x} ${-high + 6} ${x - wide * 0.68} ${-high - 2}Z`,
      0.62,
    ) +
    rect(x - 5, -high + 16, 10, 18, shade(stone, 0.5), 5) +
    rod('#ffb52e', 2.5, x, -high - wide * 1.3, x, -high - wide * 1.36 - 14) +
    facet('#ffb52e', x, -high - wide * 1.36 - 15, x + 17, -high - wide * 1.36 - 9, x, -high - wide * 1.36 - 3);
  // The battlements come first and reach 5 down behind the wall, which leaves 9 showing and no
  // seam. As many fit as there are whole steps of 18: a wall of 200 has 11, one of 76 has 4, with
  // the remainder left at the right end.
  const wall = (x: number, wide: number, high: number): Svg =>
    times(Math.floor(wide / 18), (n) => rect(x - wide / 2 + 3 + n * 18, -high - 9, 12, 14, shade(stone, 1.24), 2)) +
    block(stone, x - wide / 2, -high, wide, high, 2, 0.86);
  // Back to front: the tall middle turret, the long wall, the side turrets over its ends, then a
  // short higher wall before the middle one. The gate is a dark arch of radius 23 with a lit one
  // of 17 upon it, so a dark rim of 6 remains.
  return stand(
    8,
    118,
    turret(0, 46, 96, roof) +
      wall(0, 200, 46) +
      turret(-92, 42, 66, second) +
      turret(92, 42, 66, second) +
      wall(0, 76, 60) +
      path('M-23 1V-24A23 23 0 0 1 23 -24V1Z', shade(stone, 0.5)) +
      path('M-17 1V-23A17 17 0 0 1 17 -23V1Z', '#ffd98a'),
  );
};

/** A camp's tent, open and lit inside. */
export const tent = (cloth: string): Svg =>
  stand(
    8,
    74,
    facet(shade(cloth, 0.66), 0, -92, 76, -1, 30, 1) +
      form(cloth, 'M0 -92Q-24 -34 -66 1H34Z', 0.82) +
      path('M-4 -74Q-12 -28 -34 1H12Z', shade(cloth, 0.4)) +
      path('M-6 -52Q-14 -20 -28 1H5Z', '#ffd98a') +
      rod('#8a6a54', 4, 0, -90, 0, -104) +
      gleam(-27, -28, 5, 14, 0.25),
  );

/** A striped one, as fairs have. */
export const marquee = (cloth: string, second = '#ffffff'): Svg => {
  // Walls and roof both ask here with the same n, so the colour of a roof panel matches that of
  // the wall strip below it.
  const stripe = (n: number): string => (n % 2 ? second : cloth);
  // Wall strips are 20 apart but 20.5 wide; the half unit of overlap keeps hairline gaps from
  // showing between them. The roof is painted after the opening and covers both its tip and the
  // tops of the walls.
  return stand(
    8,
    96,
    times(8, (n) => block(stripe(n), -80 + n * 20, -58, 20.5, 59, 0, 0.86)) +
      path('M-20 1Q-18 -38 0 -52Q18 -38 20 1Z', shade(cloth, 0.45)) +
      path('M-11 1Q-10 -28 0 -40Q10 -28 11 1Z', '#ffd98a') +
      times(8, (n) => {
        // Eight panels of 23 run from -92 to 92, about 12 wider than the walls on either side. The
        // right end of one is the left end of the next.
        const [a, b] = [-92 + n * 23, -69 + n * 23];
        // Both long edges bend through a point at 0.36 of their end's x, which makes the roof sag
        // inward. Neighbours use the same curve for their common edge, so they meet exactly. The
        // arc hangs 10 below -58. The shade falls from 1.06 to 1 over the left four panels and
        // from 0.95 to 0.8 over the right four.
        const edge = `M0 -128Q${a * 0.36} -84 ${a} -58A11.5 10 0 0 0 ${b} -58Q${b * 0.36} -84 0 -128Z`;
        return path(edge, shade(stripe(n), n < 4 ? 1.06 - n * 0.02 : 1 - (n - 3) * 0.05));
      }) +
      rod('#8a6a54', 3, 0, -126, 0, -152) +
      facet('#f0425c', 1, -152, 32, -143, 1, -134),
  );
};

/**
 * Needs at least one cabin colour; with an empty list the index below is NaN and the cabins get
 * undefined as their fill.
 */
export const bigWheel = (colour: string, cabins: readonly string[]): Svg => {
  // The hub's height and the wheel's radius belong together: the lowest cabin hangs 14 below its
  // point on the rim, at -84 + 66 + 14 = -4, just clear of the ground.
  const [y, r] = [-84, 66];
  // A point on the rim, counted in eighths of a turn from the right. Since y grows downward the
  // count goes clockwise: 0 is at 66, -84, 2 at the bottom and 4 at the left.
  const place = (n: number): Point => [Math.cos((n * Math.PI) / 4) * r, y + Math.sin((n * Math.PI) / 4) * r];
  // The legs come first, behind the wheel. Four strokes make eight spokes, because each runs
  // through the hub from place(n) to the point opposite, n + 4.
  return chunky(
    rod(shade(colour, 0.86), 7, -38, 1, 0, y, 38, 1) +
      times(4, (n) => stroke([place(n), place(n + 4)], colour, 3)) +
      circle(0, y, r, 'none', { stroke: colour, 'stroke-width': 6 }) +
      circle(0, y, 9, '#ffffff') +
      times(8, (n) => {
        // Only the cabin's position is worked out on the circle and its outline is not turned, so
        // the cabins hang upright all the way round.
        const [cx, cy] = place(n);
        // Starts over when there are fewer colours than cabins: with three, the fourth cabin has
        // the first colour again.
        const cabin = cabins[n % cabins.length];
        return (
          path(
            `M${cx - 11} ${cy + 3}A11 10 0 0 1 ${cx + 11} ${cy + 3}V${cy + 7}A8 8 0 0 1 ${cx + 3} ${cy + 14}H${cx - 3}A8 8 0 0 1 ${cx - 11} ${cy + 7}Z`,
            cabin,
          ) + rect(cx - 7, cy - 2, 14, 6, '#ffffff', 3)
        );
      }),
  );
};

/** A building crane with a load. */
export const crane = (colour: string): Svg => {
  // For the braces and the rails away from the light: the right one of the mast and the lower one
  // of the arm.
  const dark = shade(colour, 0.72);
  // The braces zigzag, one starting where the last ended: the first goes from 6, -8 to -6, -28 and
  // the next from there to 6, -48. Those of the arm do the same between -126 and -136. The rails
  // are painted after them and cover their ends. Rope, sling and load share the middle x of -82,
  // so they must be moved together.
  return stand(
    4,
    26,
    block('#8a98a8', -20, -8, 40, 9, 3) +
      times(6, (n) => rod(dark, 3, n % 2 ? -6 : 6, -8 - n * 20, n % 2 ? 6 : -6, -28 - n * 20)) +
      rect(-9, -132, 5, 126, colour, 1) +
      rect(4, -132, 5, 126, dark, 1) +
      rod('#7a6a5c', 2, 44, -136, 0, -168, -104, -136) +
      times(9, (n) => rod(dark, 2.5, -112 + n * 17, n % 2 ? -136 : -126, -95 + n * 17, n % 2 ? -126 : -136)) +
      rect(-116, -139, 168, 5, colour, 2) +
      rect(-116, -128, 168, 4, dark, 2) +
      facet(colour, -7, -138, 0, -170, 7, -138) +
      block('#7d8a98', 34, -134, 22, 22, 4) +
      block(colour, -14, -128, 27, 25, 5) +
      rect(-11, -124, 14, 13, '#bfe9fa', 3) +
      rod('#7a6a5c', 2.5, -82, -126, -82, -92) +
      rod('#7a6a5c', 2, -102, -74, -82, -92, -62, -74) +
      block('#e2683f', -106, -76, 48, 18, 3),
  );
};

/** The frame of a new house. */
export const shell = (): Svg =>
  stand(
    6,
    66,
    times(
      3,
      (n) =>
        block('#ffdfae', -46, -32 - n * 32, 92, 27, 0, 0.86) +
        [-24, 22].map((x) => rect(x - 10, -29 - n * 32, 20, 21, '#a9785a', 3)).join(''),
    ) +
      times(4, (n) => block('#f09a4a', -56, -6 - n * 32, 112, 8, 3, 0.84)) +
      [-56, 50].map((x) => rect(x, -112, 6, 113, '#7d93a8', 2)).join(''),
  );

/**
 * Fins and nozzle come before the hull, which hides where they join. The right fin is the left one
 * mirrored and darkened, as it is turned from the light. The nose starts from the same tip as the
 * hull, at 0, -164, so the two outlines have to be changed together.
 */
export const rocket = (colour: string): Svg =>
  stand(
    6,
    52,
    block('#90a2b6', -48, -10, 96, 11, 5) +
      form(colour, 'M-20 -66Q-48 -46 -46 -10Q-34 -24 -18 -24Z') +
      form(shade(colour, 0.72), 'M20 -66Q48 -46 46 -10Q34 -24 18 -24Z') +
      block('#5d6f86', -14, -26, 28, 14, 4) +
      form('#ffffff', 'M-22 -24Q-40 -96 0 -164Q40 -96 22 -24Z', 0.76) +
      form(colour, 'M-23 -116Q-14 -142 0 -164Q14 -142 23 -116Q0 -108 -23 -116Z', 0.7) +
      circle(0, -86, 15, colour) +
      circle(0, -86, 10.5, '#8fdcf8') +
      gleam(-3.5, -90, 4, 3, 0.85) +
      path('M-6 -20V-52Q0 -60 6 -52V-20Z', shade(colour, 0.86)) +
      gleam(-15, -68, 4, 22, 0.7),
  );

/**
 * Three shapes upon one another, of half widths 52, 29 and 11, give five stripes: the first
 * colour, second, first, second, first. They all close at -40. The basket is painted after the
 * ropes and covers their lower ends. No shadow is drawn, since stand is not used.
 */
export const balloon = (colour: string, second: string): Svg =>
  chunky(
    rod('#8a6a54', 2, -22, -46, -9, -20) +
      rod('#8a6a54', 2, 22, -46, 9, -20) +
      form(colour, 'M-52 -98A52 54 0 0 1 52 -98Q48 -66 18 -40H-18Q-48 -66 -52 -98Z', 0.7) +
      path('M-29 -98Q-27 -148 0 -152Q27 -148 29 -98Q26 -62 9 -40H-9Q-26 -62 -29 -98Z', second) +
      path('M-11 -98Q-9 -148 0 -152Q9 -148 11 -98Q9 -62 4 -40H-4Q-9 -62 -11 -98Z', colour) +
      gleam(-30, -118, 9, 16, 0.45) +
      block('#c98a4c', -12, -21, 24, 21, 5, 0.66) +
      rect(-14, -23, 28, 6, '#f2cb92', 3),
  );

/**
 * The tail fins start at -70, well inside the hull, which is painted over them and hides the
 * joint. The cabin comes after the hull and overlaps its belly by 2, so that it does not hang
 * loose. The hull uses faced directly, shaded downward, and its colour does not go through vivid.
 */
export const airship = (colour: string): Svg =>
  chunky(
    facet(shade(colour, 0.7), -70, -66, -112, -104, -100, -62) +
      facet(shade(colour, 0.56), -70, -58, -112, -22, -100, -62) +
      faced(colour, 'down', (fill) => ellipse(0, -62, 96, 38, fill), 0.6) +
      path('M-92 -72Q0 -92 92 -72L95 -58Q0 -74 -95 -58Z', '#ffffff', { 'fill-opacity': 0.85 }) +
      gleam(-26, -86, 42, 6, 0.45) +
      block('#b9744a', -32, -26, 64, 20, 9, 0.7) +
      [-18, 0, 18].map((x) => circle(x, -17, 4.5, '#ffe9a0')).join(''),
  );

/**
 * The red bands follow the tower's taper but stand up to about 1 out on both sides, so no white
 * shows at their edges. Change the slope of the tower and their corners need new numbers. The
 * gallery hides the tower's top, and the roof the top of the lamp.
 */
export const lighthouse = (): Svg =>
  stand(
    4,
    26,
    form('#ffffff', 'M-14 -96L-20 1H20L14 -96Z', 0.78) +
      form('#f0564f', 'M-16 -76L-18 -48H18L16 -76Z', 0.78) +
      form('#f0564f', 'M-19.4 -24L-20.6 1H20.6L19.4 -24Z', 0.78) +
      rect(-19, -101, 38, 7, '#41566f', 3) +
      block('#ffe08a', -10, -119, 20, 18, 3, 0.9) +
      path('M-15 -118Q0 -138 15 -118Z', '#f0564f'),
  );

/**
 * Only the sail on the left takes the sail colour; the right one is fixed, and the band across the
 * left sail repeats the hull's. The hull reaches 6 below y 0, so the boat sits in its water rather
 * than upon it.
 */
export const sailboat = (hull: string, sail = '#ffffff'): Svg =>
  chunky(
    rect(-3, -82, 5, 70, '#a5673a', 2) +
      facet('#f0324c', 2, -82, 20, -76, 2, -70) +
      form(sail, 'M-3 -72Q-30 -40 -38 -17Q-20 -13 -3 -17Z', 0.84) +
      path('M-15 -52L-3 -52V-38L-25 -38Z', hull, { 'fill-opacity': 0.9 }) +
      form('#ffc92e', 'M3 -64Q30 -42 35 -18Q20 -14 3 -17Z', 0.84) +
      form(hull, 'M-46 -15Q0 -8 46 -15Q42 6 26 6H-26Q-42 6 -46 -15Z', 0.66) +
      path('M-46 -15Q0 -8 46 -15L45 -9Q0 -2 -45 -9Z', '#ffffff'),
  );

/** A freighter with a few large boxes. */
export const freighter = (): Svg =>
  chunky(
    [
      [-86, -62, '#e2683f'],
      [-42, -62, '#ffb52e'],
      [2, -62, '#3aa0e8'],
      [-64, -88, '#35a585'],
      [-20, -88, '#e2683f'],
    ]
      .map(
        ([x, y, colour]) =>
          block(colour as string, Number(x), Number(y), 42, 25, 3, 0.84) +
          times(3, (n) => rect(Number(x) + 9 + n * 11, Number(y) + 5, 3, 15, '#ffffff', 1, { 'fill-opacity': 0.35 })),
      )
      .join('') +
      block('#ffffff', 54, -98, 42, 62, 5, 0.84) +
      rect(59, -88, 32, 10, '#4f9fd0', 3) +
      block('#e2523f', 66, -118, 18, 21, 3) +
      form('#2b5b94', 'M-122 -40H116Q110 -2 96 4H-92Q-112 -8 -122 -40Z', 0.78) +
      rect(-120, -40, 236, 5, '#ffffff', 2) +
      path('M-101 -8H105Q101 1 96 4H-92Q-97 1 -101 -8Z', '#e2523f'),
  );

/**
 * The trunk leans, so the crown is at x 14 while the shadow stays near the foot.
 */
export const palm = (): Svg => {
  // The leaf is drawn lying to the right with its base at 0, 0. SVG applies the rotation first and
  // the move after it, so it turns about its base and every leaf springs from 14, -106. A turn of
  // -90 points up and -200 points left and downward.
  const leaf = (turn: number, fill: string): Svg =>
    group(path('M0 0Q26 -22 58 0Q30 -8 0 4Z', fill), `translate(14 -106) rotate(${turn})`);
  // The three darker leaves are painted first and show behind the four lighter ones; the nuts come
  // last and cover the point where the leaves meet.
  return stand(
    2,
    22,
    form('#b98252', 'M-6 1Q-4 -62 10 -108L17 -106Q8 -60 8 1Z', 0.66) +
      [-168, -128, 24].map((turn) => leaf(turn, '#2f9c78')).join('') +
      [-200, -90, -50, -12].map((turn) => leaf(turn, '#4cc08a')).join('') +
      circle(12, -100, 5, '#8a5a3c') +
      circle(20, -101, 5, '#9a6a45'),
  );
};

/** Things that stand on a table. */
export const cup = (colour: string, steam = true): Svg =>
  (steam
    ? [-9, 9]
        .map((x) =>
          path(`M${x} -60q-9 -9 0 -18t0 -18`, 'none', {
            stroke: '#ffffff',
            'stroke-width': 6,
            'stroke-linecap': 'round',
            'stroke-opacity': 0.85,
          }),
        )
        .join('')
    : '') +
  stand(
    4,
    38,
    circle(29, -28, 13, 'none', { stroke: shade(colour, 0.86), 'stroke-width': 9 }) +
      form(colour, 'M-30 -52H30V-16Q30 1 12 1H-12Q-30 1 -30 -16Z', 0.76) +
      path('M-30 -34H30V-24H-30Z', colour === '#ffffff' ? '#ff7a4a' : '#ffffff', { 'fill-opacity': 0.9 }) +
      ellipse(0, -52, 30, 8, shade(colour, 1.4)) +
      ellipse(0, -51, 25, 5.6, '#7a3f24') +
      ellipse(-6, -50, 11, 2.2, '#b8703f') +
      gleam(-20, -26, 4, 16, 0.6),
  );

/**
 * The leaves grow from a point at -38, the height of the pot's opening.
 */
export const plant = (pot: string, leaf = '#3fb573'): Svg => {
  // Drawn upright from 0, 0 and then turned about that base. The width follows the length, and the
  // pale vein ends at 0.8 of it: a leaf of 88 has a vein of about 70.
  const blade = (turn: number, long: number, fill: string): Svg =>
    group(
      path(`M0 0Q${-long * 0.3} ${-long * 0.5} 0 ${-long}Q${long * 0.3} ${-long * 0.5} 0 0Z`, fill) +
        stroke(
          [
            [0, 0],
            [0, -long * 0.8],
          ],
          '#ffffff',
          1.8,
          { 'stroke-opacity': 0.35 },
        ),
      `translate(0 -38) rotate(${turn})`,
    );
  // The leaves go from the outermost and shortest to the middle one, so the longest is in front.
  // Of the middle pair the left, with a negative turn, is lighter because the light comes from
  // there. Pot and rim come last and hide the bases.
  return stand(
    4,
    36,
    [-62, 58].map((turn) => blade(turn, 62, shade(leaf, 0.76))).join('') +
      [-34, 32].map((turn) => blade(turn, 78, turn < 0 ? shade(leaf, 1.14) : shade(leaf, 0.88))).join('') +
      blade(-2, 88, leaf) +
      form(pot, 'M-27 -38H27L20 1H-20Z', 0.74) +
      block(shade(pot, 1.14), -31, -46, 62, 13, 5, 0.8),
  );
};

/**
 * Colours run from the bottom of the pile upward.
 */
export const books = (...colours: string[]): Svg =>
  stand(
    4,
    50,
    colours
      .map((colour, n) => {
        // The pile looks careless but comes out the same each time: (n * 7) % 5 gives 0, 2, 4, 1,
        // 3, so x is -46, -42, -38, -44, -40 and then starts over. Steps of 17 under a height of
        // 18 let each book overlap the one below by 1.
        const [x, y] = [-46 + ((n * 7) % 5) * 2, -17 - n * 17];
        return (
          block(colour, x, y, 88, 18, 5, 0.8) +
          rect(x + 62, y + 4, 26, 10, '#fff6e0', 2) +
          rect(x + 10, y + 4, 5, 10, '#ffffff', 2, { 'fill-opacity': 0.6 })
        );
      })
      .join(''),
  );

/** A cake of some tiers, or a tart with one. */
export const cake = (icing: string, tiers = 3): Svg =>
  stand(
    4,
    64,
    block('#ffffff', -58, -8, 116, 9, 4, 0.82) +
      times(tiers, (n) => {
        // Half widths are 46, 32 and 18 for three tiers. A fourth would have 4 and a fifth would
        // fall below zero, so four is the most these numbers carry. The cherry's height is worked
        // out from tiers with the same step of 32, and the two must stay alike.
        const [half, y] = [46 - n * 14, -8 - n * 32];
        // Four drops side by side fill the width exactly: at a half width of 46 they have radius
        // 11.5 and stand at -34.5, -11.5, 11.5 and 34.5. They darken from left to right, from 1.06
        // to 0.85.
        const drops = times(4, (drop) =>
          circle(-half + (half / 4) * (2 * drop + 1), y - 19, half / 4, shade(icing, 1.06 - drop * 0.07)),
        );
        // The drops come after the icing and hang below its edge, which makes it seem to run. The
        // next tier is painted later and sinks 2 into this icing.
        return (
          block('#fff1d6', -half, y - 31, half * 2, 32, 5, 0.8) +
          block(icing, -half, y - 33, half * 2, 15, 6, 0.86) +
          drops
        );
      }) +
      circle(0, -14 - tiers * 32, 8, '#f0425c') +
      gleam(-2.5, -17 - tiers * 32, 2.5, 2, 0.8),
  );

/**
 * Handle and spout are painted before the belly, which covers their ends. The spout is on the lit
 * side and lighter than the pot, the handle on the other and darker. Of the three dots the middle
 * one sits 9 higher.
 */
export const teapot = (colour: string): Svg =>
  stand(
    4,
    52,
    path('M38 -46Q66 -56 62 -32Q58 -12 34 -14', 'none', {
      stroke: shade(colour, 0.78),
      'stroke-width': 8,
      'stroke-linecap': 'round',
    }) +
      form(shade(colour, 1.1), 'M-34 -40Q-56 -40 -66 -64L-56 -66Q-46 -22 -24 -12Z', 0.9) +
      form(colour, 'M-42 -30A42 34 0 0 1 42 -30Q42 1 22 1H-22Q-42 1 -42 -30Z', 0.68) +
      block(shade(colour, 1.2), -24, -66, 48, 7, 3, 0.8) +
      circle(0, -72, 7, '#ffd05f') +
      gleam(-20, -42, 8, 12, 0.45) +
      [-8, 4, 12].map((x, n) => circle(x, -22 - (n % 2) * 9, 5, '#ffffff', { 'fill-opacity': 0.8 })).join(''),
  );

/**
 * The blooms are drawn before the vase, so its neck hides the lower ends of their stems, which all
 * start at 0, -44.
 */
export const vase = (colour: string, flower: string): Svg => {
  // The x and y are the middle of the flower. Five petals stand 1.257 apart, a fifth of a full
  // turn in radians. The last two, at the left and at the top, are the lighter ones, as they face
  // the light. Petals reach 1.14 times r from the middle, which matters when placing blooms side
  // by side.
  const bloom = (x: number, y: number, r: number): Svg =>
    rod('#3f9c68', 3, 0, -44, x, y) +
    times(5, (n) =>
      circle(
        x + Math.cos(n * 1.257 - 0.3) * r * 0.62,
        y + Math.sin(n * 1.257 - 0.3) * r * 0.62,
        r * 0.52,
        shade(flower, n > 2 ? 1.25 : 1),
      ),
    ) +
    circle(x, y, r * 0.36, '#ffd97a');
  // The two side blooms come first and the larger middle one after them, so it stands in front
  // where they touch.
  return stand(
    4,
    26,
    bloom(-26, -80, 15) +
      bloom(24, -84, 15) +
      bloom(0, -102, 18) +
      form(colour, 'M-10 -52H10Q8 -40 18 -28Q26 -12 14 1H-14Q-26 -12 -18 -28Q-8 -40 -10 -52Z', 0.7) +
      gleam(-11, -20, 4, 9, 0.5),
  );
};

/**
 * Nearly all measures follow the size; line ends, corner radii and the shadow's offset aside, a
 * larger crate is the same picture. At 50 the boards leave a field from -40 to -9, and the brace
 * crosses it from -16, -38 to 16, -11.
 */
export const crate = (size: number, colour = '#dca160'): Svg =>
  stand(
    4,
    size * 0.56,
    block(colour, -size / 2, -size, size, size + 1, 5, 0.8) +
      rod(shade(colour, 0.8), size * 0.12, -size * 0.32, -size * 0.76, size * 0.32, -size * 0.22) +
      block(shade(colour, 1.26), -size / 2, -size, size, size * 0.2, 4, 0.84) +
      block(shade(colour, 0.9), -size / 2, -size * 0.18, size, size * 0.2, 4, 0.84),
  );

/** A hall with a round roof and an open gate. */
export const warehouse = (wall: string, roof: string): Svg =>
  stand(
    8,
    122,
    block(wall, -108, -78, 216, 79, 4, 0.84) +
      form(roof, 'M-118 -74Q0 -150 118 -74Z', 0.74) +
      path('M-92 -84Q-46 -108 6 -108Q-40 -98 -70 -82Z', '#ffffff', { 'fill-opacity': 0.28 }) +
      rect(-118, -79, 236, 9, shade(roof, 1.28), 4) +
      [-52, 52]
        .map(
          (x) =>
            rect(x - 40, -60, 80, 61, '#ffffff', 5) +
            faced('#ffd38a', 'down', (fill) => rect(x - 35, -55, 70, 56, fill, 3), 0.7) +
            times(2, (n) => rect(x - 35, -55 + n * 8, 70, 6, ['#dfe8f0', '#c3d0dc'][n], 1)),
        )
        .join(''),
  );

/**
 * The glow lies behind everything and outside chunky. Flames follow from the largest and darkest
 * to the small pale heart, and the logs last, so that they cross in front of the fire's foot.
 */
export const bonfire = (): Svg =>
  shine(0, -40, 120, '#ffd08a', 1) +
  chunky(
    form('#ff8a3c', 'M-28 -6Q-40 -38 -16 -58Q-16 -44 -8 -42Q-14 -74 12 -96Q8 -70 24 -56Q44 -34 26 -6Z', 0.84) +
      path('M-17 -6Q-24 -28 -8 -42Q-2 -34 4 -38Q2 -52 10 -62Q12 -46 18 -36Q26 -20 16 -6Z', '#ffc53d') +
      path('M-8 -6Q-12 -18 0 -32Q12 -18 8 -6Z', '#fff0b8') +
      rod('#7a4a34', 11, -36, 0, 30, -10) +
      rod('#a06a45', 11, 36, 0, -30, -10),
  );

/** A mast of floodlights. */
export const floodlight = (): Svg =>
  shine(0, -134, 64, '#ffffff', 1) +
  chunky(
    rect(-4, -120, 8, 121, '#7a74ae', 2) +
      block('#5d5792', -34, -156, 68, 42, 8, 0.8) +
      times(6, (n) => circle(-21 + (n % 3) * 21, -145 + Math.floor(n / 3) * 20, 8, '#fffbe0')),
  );

/**
 * One path serves both handles: side is -1 or 1 and mirrors every x. The left one is paler because
 * it is nearer the light. The bowl is painted after them and hides where they are fixed.
 */
export const cupOfHonour = (): Svg =>
  stand(
    4,
    44,
    [-1, 1]
      .map((side) =>
        path(`M${side * 26} -92Q${side * 56} -94 ${side * 50} -70Q${side * 42} -52 ${side * 20} -52`, 'none', {
          stroke: side < 0 ? '#ffd45c' : '#d9921a',
          'stroke-width': 8,
        }),
      )
      .join('') +
      form('#ffc53d', 'M-32 -104H32Q34 -56 10 -44V-28H-10V-44Q-34 -56 -32 -104Z', 0.7) +
      rect(-36, -109, 72, 10, '#ffe79a', 5) +
      gleam(-18, -78, 5, 16, 0.6) +
      block('#6f4fc0', -28, -28, 56, 29, 5, 0.7) +
      rect(-17, -18, 34, 9, '#ffd97a', 3) +
      polygon(starPoints(0, -76, 16, 7.6), '#fff6c8'),
  );

/** A gate with lanterns. */
export const gate = (red: string): Svg =>
  chunky(
    [-74, 74].map((x) => block(red, x - 8, -96, 16, 97, 3, 0.7) + block('#b9a48a', x - 13, -10, 26, 11, 3)).join('') +
      block(shade(red, 0.86), -82, -84, 164, 13, 3, 0.8) +
      form('#2f8f8a', 'M-112 -92Q-84 -100 -66 -124H66Q84 -100 112 -92Q112 -86 104 -86H-104Q-112 -86 -112 -92Z', 0.72) +
      block('#ffd05f', -70, -130, 140, 10, 5, 0.8) +
      rect(-100, -92, 200, 5, '#ffd05f', 2.5) +
      [-36, 36].map((x) => rod('#b5803a', 2, x, -72, x, -60)).join(''),
  );

/**
 * The tassel reaches 14 below y 0, so the lantern needs room beneath its origin. The narrow ring
 * inside, as high as the body, makes the flat ellipse look round.
 */
export const lantern = (red: string): Svg =>
  shine(0, -24, 46, '#ffe08a') +
  chunky(
    faced(red, 'right', (fill) => ellipse(0, -24, 25, 20, fill), 0.74) +
      ellipse(0, -24, 12, 20, 'none', { stroke: '#ffd97a', 'stroke-width': 2, 'stroke-opacity': 0.75 }) +
      rect(-11, -47, 22, 6, '#ffd05f', 3) +
      rect(-11, -7, 22, 6, '#ffd05f', 3) +
      rod('#ffb52e', 3, 0, 0, 0, 14),
  );

/** A burst of fireworks about its middle. */
export const burst = (colour: string, r = 48): Svg =>
  shine(0, 0, r * 1.3, shade(colour, 1.2), 0.9) +
  times(16, (n) => {
    // Sixteen directions, an eighth of a half turn apart. The extra 0.2 turns the whole burst a
    // little, so that no ray lies exactly level or upright.
    const [c, s] = [Math.cos((n * Math.PI) / 8 + 0.2), Math.sin((n * Math.PI) / 8 + 0.2)];
    // Odd rays are long and in the given colour, even ones reach 0.7 as far and are yellow.
    const [far, own] = n % 2 ? [1, colour] : [0.7, '#ffe36a'];
    // The ray stops at 0.8 of its reach and a spark sits at the end. With r at 48 a long ray runs
    // from 14.4 to 38.4 with its spark at 48, a short one from 14.4 to about 26.9 with its spark
    // at 33.6.
    return (
      rod(own, r * 0.11, c * r * 0.3, s * r * 0.3, c * r * far * 0.8, s * r * far * 0.8) +
      circle(c * r * far, s * r * far, r * 0.1, own) +
      circle(c * r * far, s * r * far, r * 0.05, '#ffffff')
    );
  }) +
  circle(0, 0, r * 0.2, '#fff6c8');

/**
 * The pole comes first, so the cloth covers its top.
 */
export const parasol = (cloth: string): Svg =>
  chunky(
    rect(-2.5, -112, 5, 113, '#b98252', 2) +
      times(5, (n) => {
        // Five panels of 28 run from -70 to 70, with the middle one from -14 to 14. One panel's b
        // is the next one's a, and as both bend that edge alike, no gap opens.
        const [a, b] = [-70 + n * 28, -42 + n * 28];
        // The lower edge curves upward between the ribs, since its control point is 8 above their
        // ends. Odd panels are white; the coloured ones go from 1.12 through 1 to 0.88, darker
        // away from the light.
        return path(
          `M0 -134Q${a * 0.7} -126 ${a} -88Q${(a + b) / 2} -96 ${b} -88Q${b * 0.7} -126 0 -134Z`,
          n % 2 ? '#ffffff' : shade(cloth, 1.12 - n * 0.06),
        );
      }),
  );

/**
 * The legs lean the same way, 16 over their height, and end at -36 behind the table top, which is
 * painted later and spans -44 to -33.
 */
export const picnicTable = (): Svg =>
  stand(
    4,
    62,
    [-36, 36].map((x) => rod('#a9713f', 7, x - 8, 0, x + 8, -36)).join('') +
      block('#e8a562', -62, -44, 124, 11, 5, 0.82),
  );

/**
 * The x and y are the point between the eyes, and apart is the distance from there to one eye, so
 * half of that between them. The white glint is not mirrored by side: it sits at the upper left of
 * both eyes, where the light is.
 */
const face = (x: number, y: number, apart: number): Svg =>
  [-1, 1]
    .map(
      (side) => circle(x + side * apart, y, 3.6, '#2c2440') + circle(x + side * apart - 1.1, y - 1.3, 1.3, '#ffffff'),
    )
    .join('');

/**
 * The balls overlap by 8, and the scarf is laid over that joint. The lower ball reaches 4 below
 * the ground line, so it rests on a broader foot than a single point. The hat comes last and
 * covers the top of the head.
 */
export const snowman = (): Svg =>
  stand(
    4,
    42,
    faced('#f7fbff', 'across', (fill) => circle(0, -30, 34, fill), 0.82) +
      faced('#f7fbff', 'across', (fill) => circle(0, -82, 26, fill), 0.84) +
      face(0, -88, 9) +
      facet('#ff9a3c', -2, -82, 22, -77, -2, -75) +
      block('#f0425c', -25, -66, 50, 12, 6, 0.8) +
      block('#d83a52', 8, -60, 12, 28, 4, 0.8) +
      block('#41566f', -19, -132, 38, 28, 5) +
      rect(-28, -109, 56, 8, '#41566f', 4) +
      rect(-19, -116, 38, 7, '#ffc53d'),
  );

/**
 * The tail is behind the body, and the ears are laid over the head. Eyes, nose and mouth come
 * after the muzzle, which would otherwise cover part of them. The collar is near the end because
 * it hides the seam between head and body.
 */
export const dog = (): Svg =>
  stand(
    2,
    30,
    path('M22 -14Q48 -20 40 -42Q34 -30 20 -26Z', '#8a5a3c') +
      form('#a8714c', 'M-22 1Q-26 -44 0 -46Q28 -44 26 1Z', 0.8) +
      path('M-12 1Q-16 -34 0 -38Q12 -34 10 1Z', '#fff1dc') +
      faced('#a8714c', 'across', (fill) => ellipse(0, -58, 29, 24, fill), 0.82) +
      ellipse(0, -50, 17, 13, '#fff1dc') +
      path('M-16 -80Q-44 -80 -38 -42Q-26 -38 -22 -56ZM16 -80Q44 -80 38 -42Q26 -38 22 -56Z', '#6f452e') +
      face(0, -62, 12) +
      ellipse(0, -54, 5, 3.6, '#2c2440') +
      path('M-6 -47Q0 -41 6 -47', 'none', { stroke: '#2c2440', 'stroke-width': 2, 'stroke-linecap': 'round' }) +
      rect(-17, -38, 34, 6, '#f0425c', 3) +
      circle(0, -32, 4, '#ffd05f'),
  );

/**
 * The head is at the left, over the fleece, with a tuft laid across its top. The eyes are not made
 * with face, whose nearly black discs would hardly show on this dark head: they are white with a
 * dark pupil, set slightly left and down, the way the sheep is looking.
 */
export const sheep = (): Svg =>
  stand(
    2,
    38,
    [-16, 14].map((x) => rect(x - 3, -16, 7, 17, '#5a4a5c', 3)).join('') +
      form(
        '#fffaf2',
        'M-34 -20C-46 -34 -32 -50 -20 -46C-14 -60 10 -60 14 -48C30 -54 44 -36 34 -22C30 -8 10 -10 4 -12C-8 -6 -28 -8 -34 -20Z',
        0.86,
      ) +
      faced('#6a586c', 'across', (fill) => ellipse(-30, -44, 14, 16, fill), 0.86) +
      path('M-44 -54C-44 -68 -18 -68 -16 -54C-24 -50 -36 -50 -44 -54Z', '#fffaf2') +
      [-36, -25].map((x) => circle(x, -45, 3.4, '#ffffff') + circle(x - 0.6, -44.6, 1.9, '#2c2440')).join(''),
  );

/** On its post. */
export const gull = (): Svg =>
  chunky(
    at(2, 0, block('#a9713f', -11, -2, 22, 34, 4, 0.6) + ellipse(0, -2, 11, 4, '#d9a066')) +
      [-4, 5].map((x) => rect(x, -12, 3, 13, '#ff9a3c', 1)).join('') +
      form('#ffffff', 'M-20 -50Q-18 -66 -4 -64Q8 -62 6 -46Q30 -40 46 -18Q20 -4 -4 -10Q-24 -18 -20 -50Z', 0.84) +
      path('M4 -36Q28 -36 46 -18Q22 -12 6 -20Q-2 -28 4 -36Z', '#9fb2c8') +
      facet('#ffb52e', -18, -54, -34, -48, -18, -46) +
      circle(-10, -55, 3.2, '#2c2440') +
      circle(-11, -56, 1.1, '#ffffff'),
  );
