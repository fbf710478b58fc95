import { COUNTER_BOARD } from '../../src/ui/pieces/counterBoard.ts';
import { isAtWork } from '../people/attitudes.ts';
import { hosts } from '../people/presenters.ts';
import { mix, shade } from '../paint/colour.ts';
import { contour } from '../paint/form.ts';
import { armWith, carried, person, type Person, shoulderOf } from '../people/person.ts';
import { coinStack, faced, framed, standing } from '../paint/sceneParts.ts';
import { settingOf, PLACES, type PlaceName } from './backdrops.ts';
import { signboard, SIGNS, type Place } from './signboards.ts';
import { at, clipped, ellipse, gradient, rect, times, type Svg } from '../paint/svg.ts';

// Somebody at work, who fills the head of a window: behind a counter, with what the window is about on it.

const WIDTH = 658;
/** How high the counter is before him; over a list only its edge is seen. */
const [COUNTER, EDGE] = [60, 26];

/** What stands on the counter, by the middle of its foot. A number is a stack of so many coins. */
export type Ware = readonly [thing: string | number, middle: number, size: number];

export interface Counter {
  room: PlaceName;
  who: Person;
  /** Where he stands, and how large he is. */
  middle: number;
  size?: number;
  /** Who else sits there, a little further back. */
  beside?: readonly (readonly [who: Person, middle: number])[];
  wares: readonly Ware[];
  wood?: string;
  /** Over a long list, where only the counter's edge is seen. */
  low?: boolean;
  /** Hangs at one side for letters, from the upper edge down to the counter. */
  board?: string;
  isLeft?: boolean;
}

const boardAt = (height: number, isLeft: boolean): Place => ({
  x: isLeft ? COUNTER_BOARD.right : COUNTER_BOARD.left,
  y: COUNTER_BOARD.top,
  wide: WIDTH - COUNTER_BOARD.left - COUNTER_BOARD.right,
  high: height - COUNTER_BOARD.top - COUNTER_BOARD.bottom,
});

/** The counter from above its top down to the floor, in the light that falls on whoever stands there. */
function counter(top: number, middle: number, colour: string, isWhole: boolean): Svg {
  const dark = shade(colour, 0.32);
  const line = { stroke: mix(dark, '#2b1626', 0.5), 'stroke-width': 4 };
  const panel = (n: number): Svg =>
    faced(shade(colour, 0.86), 'across', (fill) => rect(16 + n * 162, top + 31, 140, COUNTER, fill, 10, line)) +
    rect(22 + n * 162, top + 35, 128, 4, '#ffffff', 2, { 'fill-opacity': 0.3 });
  const light = gradient(
    [
      [0, '#fff6cf', 0.95],
      [0.5, '#ffe0a0', 0.45],
      [1, '#ffd08a', 0],
    ],
    'radial',
  );
  return (
    faced(shade(colour, 0.8), 'down', (fill) => rect(-4, top + 14, WIDTH + 8, COUNTER, fill)) +
    (isWhole ? times(4, panel) : '') +
    rect(-4, top + 18, WIDTH + 8, 9, dark, 0, { 'fill-opacity': 0.5 }) +
    faced(mix(colour, '#ffd08a', 0.16), 'right', (fill) => rect(-8, top - 13, WIDTH + 16, 28, fill, 0, line), 0.72) +
    light.define +
    clipped(rect(0, top - 11, WIDTH, 24, '#000000'), ellipse(middle, top - 8, 290, 26, light.fill)) +
    rect(-8, top - 11, WIDTH + 16, 3, '#fff3d6', 0, { 'fill-opacity': 0.8 }) +
    faced('#ffc233', 'right', (fill) => rect(-8, top + 13, WIDTH + 16, 6, fill), 0.7)
  );
}

export function atCounter(
  height: number,
  {
    room,
    who,
    middle,
    size = 0.74,
    beside = [],
    wares,
    wood = PLACES[room].wood,
    board,
    low = !!board,
    isLeft = false,
  }: Counter,
): Svg {
  const top = height - (low ? EDGE : COUNTER);
  const ware = ([thing, x, wide]: Ware): Svg =>
    typeof thing === 'number'
      ? contour(coinStack(x, top + 12, thing, wide), 6) + coinStack(x, top + 12, thing, wide)
      : standing(thing, x, top + 14, wide);
  const put = (someone: Person, x: number, large: number, drawing: Svg): Svg =>
    at(x - 180 * large, top + (isAtWork(someone) ? 8 : 44) - 440 * large, drawing, large);
  const stand = (someone: Person, x: number, large: number): Svg => put(someone, x, large, person(someone));
  // The counter hides the chest, so what he has in one hand is held up beside his head.
  const lifts = who.holds !== undefined && !who.grasp;
  return framed(
    WIDTH,
    height,
    at(middle, top, settingOf(room)) +
      beside.map(([someone, x]) => stand(someone, x, size * 0.88)).join('') +
      (lifts ? at(middle - 186, top - 336, shoulderOf(who), 0.78) : '') +
      put(who, middle, size, person(who.holds ? { ...who, holds: undefined, gesture: undefined } : who)) +
      (lifts ? at(middle - 186, top - 336, armWith(who, who.holds!), 0.78) : '') +
      counter(top, middle, wood, !low) +
      // It stands on the counter with him.
      put(who, middle, size, carried(who)) +
      (board ? signboard(SIGNS[room], boardAt(height, isLeft), board) : '') +
      wares.map(ware).join(''),
  );
}

export const keeper = (name: keyof typeof hosts, more: Partial<Person> = {}): Person => ({
  ...hosts[name].who,
  ...more,
});
