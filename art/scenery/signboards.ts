/*
 * Draws hanging signs as SVG strings and pairs places with sign styles. The key that SIGNS gives
 * for a place is what signboard takes: it lays down a shadow, then calls the style of that key
 * with the same Place and colour. The styles build on shared parts, chains first and then frame or
 * cloth, and what is painted later covers what came before, so the order of the terms matters.
 */
import { shade } from '../paint/colour.ts';
import { faced } from '../paint/sceneParts.ts';
import type { PlaceName } from './backdrops.ts';
import { circle, gradient, path, rect, times, type Svg } from '../paint/svg.ts';

// What hangs beside whoever stands at a counter, dark enough for light letters: each place has its own.

export interface Place {
  /**
   * The upper left corner. As the chains start above the picture's edge, y also sets how long they
   * are.
   */
  x: number;
  y: number;
  wide: number;
  high: number;
}

const INK = { stroke: '#2b1626', 'stroke-width': 4, 'stroke-linejoin': 'round' } as const;
const GOLD = '#ffc02e';

const soft = (opacity: number) => ({ 'fill-opacity': opacity });

/** Further from grey. */
const vivid = (colour: string): string => {
  // Needs the form #rrggbb, as the channels are cut out by position. Each is pushed 1.3 times as
  // far from the weighted grey: #804020 has a grey of 79.68, so 128, 64, 32 become 142, 59, 18, or
  // #8e3b12.
  const channels = [1, 3, 5].map((at) => parseInt(colour.slice(at, at + 2), 16));
  const grey = 0.3 * channels[0] + 0.59 * channels[1] + 0.11 * channels[2];
  // Without the limits a strong colour could leave 0 to 255, and its hex would no longer be two
  // digits.
  const strong = channels.map((one) => Math.round(Math.max(0, Math.min(255, grey + 1.3 * (one - grey)))));
  return `#${strong.map((one) => one.toString(16).padStart(2, '0')).join('')}`;
};

/** The ground of the letters, sunk into its frame. */
const face = ({ x, y, wide, high }: Place, colour: string, by: number, r: number): Svg => {
  const { define, fill } = gradient(
    [
      [0, vivid(colour)],
      [1, shade(vivid(colour), 0.62)],
    ],
    'across',
  );
  return (
    define +
    rect(x + by, y + by, wide - 2 * by, high - 2 * by, fill, r, INK) +
    // The frame's shadow.
    rect(x + by + 2, y + by + 2, wide - 2 * by - 4, 8, '#1c0f33', r / 2, soft(0.35))
  );
};

/**
 * They end at y + 4, a little below the sign's upper edge, so that the frame or rod painted next
 * hides their ends.
 */
const chains = ({ x, y, wide }: Place): Svg =>
  [x + 44, x + wide - 44]
    .map((at) => rect(at - 4, -4, 8, y + 8, '#2b1626') + rect(at - 2, -4, 4, y + 8, '#ffd97a'))
    .join('');

const frame = ({ x, y, wide, high }: Place, colour: string, r: number): Svg =>
  faced(colour, 'across', (fill) => rect(x, y, wide, high, fill, r, INK)) +
  rect(x + r * 0.7, y + 3, wide - r * 1.4, 3, '#ffffff', 2, soft(0.7));

/** Points along the middle of a frame, evenly. */
function around({ x, y, wide, high }: Place, by: number, apart: number): Svg {
  // The gaps are rounded to a whole number and then stretched to fit: 300 wide with by 6 and apart
  // 25 gives 288 / 25, so 12 gaps of 24.
  const [across, down] = [Math.round((wide - 2 * by) / apart), Math.round((high - 2 * by) / apart)];
  const bulb = (cx: number, cy: number): Svg =>
    circle(cx, cy, 4.8, '#fff6c0', { stroke: '#8a3a10', 'stroke-width': 2 });
  const [right, foot] = [x + wide - by, y + high - by];
  return (
    times(across + 1, (n) => {
      const at = x + by + (n * (right - x - by)) / across;
      return bulb(at, y + by) + bulb(at, foot);
    }) +
    times(down - 1, (n) => {
      // The rows above and below already hold the corners, so the sides start one step in and have
      // down - 1 bulbs.
      const at = y + by + ((n + 1) * (foot - y - by)) / down;
      return bulb(x + by, at) + bulb(right, at);
    })
  );
}

/**
 * The third argument of face is how far it is inset, which leaves that much frame to see; nails,
 * lamps and rivets sit 6 in, on that strip.
 */
const signs = {
  gilded: (at: Place, colour: string): Svg => chains(at) + frame(at, GOLD, 20) + face(at, colour, 9, 13),
  wooden: (at: Place, colour: string): Svg =>
    chains(at) +
    frame(at, '#d08a44', 12) +
    [at.x + 6, at.x + at.wide - 6]
      .flatMap((x) => [at.y + 6, at.y + at.high - 6].map((y) => circle(x, y, 2.6, '#5a2e14')))
      .join('') +
    face(at, colour, 11, 7),
  /** With lamps all round. */
  lamplit: (at: Place, colour: string): Svg =>
    chains(at) + frame(at, '#f0503f', 22) + face(at, colour, 12, 13) + around(at, 6, 25),
  /** A plate of steel. */
  riveted: (at: Place, colour: string): Svg =>
    chains(at) +
    frame(at, '#c4d4e2', 14) +
    face(at, colour, 11, 8) +
    [at.x + 6, at.x + at.wide / 2, at.x + at.wide - 6]
      .flatMap((x) => [at.y + 6, at.y + at.high - 6].map((y) => circle(x, y, 3.4, '#4a5f78')))
      .join(''),
  /** Cloth on a golden rod, with a fringe. */
  woven(at: Place, colour: string): Svg {
    const { x, y, wide, high } = at;
    const [left, right, foot] = [x, x + wide, y + high - 12];
    // The cloth's outline, drawn in by that amount at the sides and foot but not at the top, where
    // the rod covers it. The point hangs 14 below the foot, so uncut it ends 2 below the Place.
    const cut = (by: number): string =>
      `M${left + by} ${y}H${right - by}V${foot - by}L${x + wide / 2} ${foot + 14 - by}L${left + by} ${foot - by}Z`;
    return (
      chains(at) +
      faced(vivid(colour), 'right', (fill) => path(cut(0), fill, INK), 0.7) +
      path(cut(7), 'none', { stroke: GOLD, 'stroke-width': 4 }) +
      faced(GOLD, 'down', (fill) => rect(x - 6, y - 7, wide + 12, 15, fill, 7, INK)) +
      [x - 5, x + wide + 5].map((end) => circle(end, y, 10, GOLD, INK)).join('')
    );
  },
};

/**
 * The Record type makes a place without a sign a type error.
 */
export const SIGNS: Record<PlaceName, keyof typeof signs> = {
  Hall: 'woven',
  Vault: 'riveted',
  Store: 'wooden',
  Garage: 'riveted',
  Study: 'gilded',
  Office: 'gilded',
  Bourse: 'gilded',
  Academy: 'wooden',
  Stage: 'lamplit',
  Arena: 'lamplit',
  Depot: 'wooden',
  Door: 'gilded',
  Post: 'wooden',
};

export const signboard = (sign: keyof typeof signs, at: Place, colour: string): Svg =>
  [4, 7, 10].map((away) => rect(at.x + away, at.y + away * 1.3, at.wide, at.high, '#10082a', 22, soft(0.2))).join('') +
  signs[sign](at, colour);
