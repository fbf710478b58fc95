// Stages for what a member of staff achieves: the classroom on the day of the degrees, and the gala of the stars.
import { icon } from '../paint/icon.ts';
import { dice } from '../paint/iso.ts';
import { moulded, raised } from '../paint/moulded.ts';
import { beam, bothSides, light, HEIGHT, HERO, MIDDLE, rays, vignette, wash, WIDTH } from './celebrationStages.ts';
import {
  at,
  circle,
  ellipse,
  gradient,
  group,
  path,
  polygon,
  rect,
  starPoints,
  stroke,
  type Point,
  type Svg,
  times,
} from '../paint/svg.ts';

const BOOKS = ['#e5485f', '#ffb52e', '#2f9fe8', '#3fb98a', '#9a6ae0', '#ff8a4c'];

/** Books side by side on a board, from its left end. */
function shelf(x: number, foot: number, width: number, turn: number): Svg {
  // Only whole books are set, 24 apart: a width of 190 gives seven.
  const count = Math.floor(width / 24);
  return (
    times(count, (n) => {
      // Heights come from the index and not from chance, so a shelf looks the same each time. As
      // 37 is 3 more than 34, each book is 3 higher than the last until the remainder wraps: 84,
      // 87, 90 with turn 0, and 96, 99, 102 with turn 2. turn must be whole, as it also picks the
      // colour.
      const high = 84 + ((n * 37 + turn * 23) % 34);
      const colour = BOOKS[(n + turn) % BOOKS.length];
      return (
        rect(x + n * 24, foot - high, 21, high, colour, 3) +
        rect(x + n * 24 + 3, foot - high, 4, high, '#ffffff', 0, { 'fill-opacity': 0.28 }) +
        rect(x + n * 24, foot - high + 14, 21, 7, '#fff0c0', 0, { 'fill-opacity': 0.8 })
      );
    }) + moulded(rect(x - 20, foot, width + 30, 18, '#b06a34', 4), 4, '#4a1e06')
  );
}

const chalk = (points: Point[], width = 5): Svg => stroke(points, '#e8fff0', width, { 'stroke-opacity': 0.7 });

/** What stands on the board, beside the middle, where the skill's card is. */
function lesson(): Svg {
  // Four bars on a common foot at 760. No point of the lesson lies between x 196 and 566, which
  // keeps the middle of the board free.
  const bars = [46, 74, 62, 104].map((high, n) =>
    chalk(
      [
        [92 + n * 26, 760],
        [92 + n * 26, 760 - high],
      ],
      15,
    ),
  );
  const curve: Point[] = [
    [566, 720],
    [592, 706],
    [616, 712],
    [656, 640],
  ];
  const bulb = circle(130, 900, 34, 'none', { stroke: '#e8fff0', 'stroke-width': 5, 'stroke-opacity': 0.7 });
  return (
    bars.join('') +
    chalk([
      [78, 768],
      [196, 768],
    ]) +
    chalk(curve, 6) +
    polygon(
      [
        [668, 620],
        [664, 654],
        [640, 634],
      ],
      '#e8fff0',
      { 'fill-opacity': 0.7 },
    ) +
    bulb +
    chalk([
      [118, 944],
      [142, 944],
    ]) +
    times(5, (n) => {
      // The angle goes from the left over the top to the right in steps of 45 degrees, so the
      // third ray runs straight up, from 852 to 836. The lower half stays free for the short line
      // at 944.
      const [x, y] = [Math.cos((n * Math.PI) / 4 - Math.PI), Math.sin((n * Math.PI) / 4 - Math.PI)];
      return chalk([
        [130 + x * 48, 900 + y * 48],
        [130 + x * 64, 900 + y * 64],
      ]);
    }) +
    polygon(starPoints(622, 900, 46, 20), 'none', { stroke: '#ffe9a0', 'stroke-width': 6, 'stroke-opacity': 0.85 })
  );
}

/** Caps in the air over the blackboard, on the day when those who have learned something are praised. */
export function classroom(): Svg {
  const board = gradient([
    [0, '#1f7a5c'],
    [1, '#12523f'],
  ]);
  // The icon is centred on the origin, turned, and only then moved. Drawn at x and y first, it
  // would swing around the corner of the picture instead of its own middle.
  const cap = (x: number, y: number, size: number, turn: number): Svg =>
    group(
      raised(icon('graduation-cap', -size / 2, -size / 2, size), 8, '#3a1a08'),
      `translate(${x} ${y}) rotate(${turn})`,
    );
  const floor = gradient([
    [0, '#e8a25c'],
    [1, '#b8703a'],
  ]);
  // The light on the board comes before the chalk, and the caps after the rays, so neither is
  // veiled. The strip from 1276 to 1292 follows the floor and hides its upper edge at 1290.
  return (
    wash([0, '#ff9d5c'], [0.35, '#ffc47a'], [0.75, '#ffe0a4']) +
    bothSides(
      rect(0, 0, 54, 1290, '#e0854a', 0, { 'fill-opacity': 0.5 }) +
        [204, 392].map((foot, n) => shelf(36, foot, 190, n * 2)).join(''),
    ) +
    raised(moulded(rect(26, 530, 698, 660, '#c47a3c', 20), 8, '#5a2606'), 12, '#7a3a10') +
    board.define +
    rect(50, 554, 650, 612, board.fill, 10) +
    light(MIDDLE, HERO, 330, 330, '#fff6b8', 0.55) +
    lesson() +
    rect(60, 1176, 630, 16, '#e8a25c', 6) +
    rect(180, 1166, 70, 12, '#ffffff', 4) +
    rect(270, 1166, 44, 12, '#ffd1e0', 4) +
    floor.define +
    rect(0, 1290, WIDTH, HEIGHT - 1290, floor.fill) +
    rect(0, 1276, WIDTH, 16, '#a85f2c') +
    light(MIDDLE, 1440, 440, 120, '#fff4c8', 0.85) +
    rays(HERO, '#fffbe0', 0.22) +
    cap(96, 540, 150, -18) +
    cap(654, 560, 160, 20) +
    cap(262, 470, 104, 12) +
    cap(500, 450, 112, -14) +
    vignette('#7a2c08', 0.18)
  );
}

/** The way to a great star, between lamps and golden ropes. */
export function gala(): Svg {
  const roll = dice(1971);
  const carpet = gradient([
    [0, '#ff5470'],
    [1, '#b0143c'],
  ]);
  // Drawn upwards from its foot, so size leaves the foot where it is. The ball is 160 up: for the
  // post at 1340 with 0.9 that is 1196, and the rope's end is set by hand at 1200. A post that
  // moves needs its rope moved with it.
  const post = (x: number, foot: number, size: number): Svg =>
    at(
      x,
      foot,
      moulded(rect(-7, -150, 14, 150, '#ffc83a', 5), 4, '#8a4a00') +
        moulded(circle(0, -160, 17, '#ffe07a'), 5, '#8a4a00') +
        moulded(ellipse(0, 0, 32, 11, '#ffc83a'), 4, '#8a4a00'),
      size,
    );
  // The control point hangs sag below the middle between the ends, and the curve itself drops half
  // as far: 35 for a sag of 70.
  const rope = (from: Point, to: Point, sag: number): Svg =>
    path(`M${from[0]} ${from[1]}Q${(from[0] + to[0]) / 2} ${(from[1] + to[1]) / 2 + sag} ${to[0]} ${to[1]}`, 'none', {
      stroke: '#d81e4a',
      'stroke-width': 15,
      'stroke-linecap': 'round',
    });
  const star = (r: number, colour: string): Svg => polygon(starPoints(MIDDLE, HERO + 10, r, r * 0.52), colour);
  const bulbs = times(10, (n) => {
    const angle = (n * Math.PI) / 5 - Math.PI / 2;
    // Odd bulbs belong in the notches, even ones on the points. Both radii lie on the golden rim
    // between the two stars: 364 between 336 and 388, and 191 between 175 and 202, which are 0.52
    // of those.
    const r = n % 2 ? 191 : 364;
    const [x, y] = [MIDDLE + Math.cos(angle) * r, HERO + 10 + Math.sin(angle) * r];
    return circle(x, y, 26, '#fff3a8', { 'fill-opacity': 0.35 }) + circle(x, y, 12, '#fffbe0');
  });
  return (
    wash([0, '#2a1a86'], [0.4, '#5a2fc4'], [0.72, '#a24ae0']) +
    bothSides(beam(70, 330, 330, 1260, 110, '#d8c4ff', 0.55) + beam(250, 300, 110, 1260, 90, '#ffc4ea', 0.4)) +
    times(34, (n) => {
      // Each star takes three rolls, in the order x, y, size. One more call to roll before or
      // between them would move the stars that follow.
      const [x, y, size] = [roll() * WIDTH, 100 + roll() * 1000, 5 + roll() * 12];
      return polygon(starPoints(x, y, size, size / 3, 4), '#fff6c8', { 'fill-opacity': 0.75 });
    }) +
    raised(moulded(star(388, '#ffb52e'), 12, '#8a3a00'), 14, '#1c0a58') +
    star(336, '#7a34d8') +
    light(MIDDLE, HERO, 330, 330, '#ffe9a0', 0.95) +
    bulbs +
    rect(0, 1270, WIDTH, HEIGHT - 1270, '#3a1c9a') +
    rect(0, 1262, WIDTH, 12, '#ffc83a') +
    carpet.define +
    polygon(
      [
        [MIDDLE - 150, 1274],
        [MIDDLE + 150, 1274],
        [MIDDLE + 330, HEIGHT],
        [MIDDLE - 330, HEIGHT],
      ],
      carpet.fill,
    ) +
    light(MIDDLE, 1420, 360, 110, '#ffe9c8', 0.7) +
    bothSides(rope([174, 1200], [34, 1300], 70) + post(174, 1340, 0.9) + post(34, 1470, 1.15)) +
    vignette('#12064a', 0.25)
  );
}
