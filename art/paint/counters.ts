import { COUNTER_BOARD } from '../../src/ui/pieces/counterBoard.ts';
import { hosts } from './hosts.ts';
import { beam, glowing, ROOMS, type ClanRoom } from './clanRooms.ts';
import { mix, shade } from './colour.ts';
import { contour } from './form.ts';
import { dice } from './iso.ts';
import { armWith, person, type Person, shoulderOf } from './person.ts';
import { coinStack, faced, framed, softShadow, standing } from './places.ts';
import { at, blurred, group, path, rect, times, type Svg } from './svg.ts';

// Somebody at work, who fills the head of a window: behind a counter, with what the window is about on it.

const WIDTH = 658;
/** How high the counter is before him; over a list only its edge is seen. */
const [COUNTER, EDGE] = [60, 26];

/** What stands on the counter, by the middle of its foot. A number is a stack of so many coins. */
export type Ware = readonly [thing: string | number, middle: number, size: number];

export interface Counter {
  room: ClanRoom;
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
  /** Hangs at the right for letters, from the upper edge down to the counter. */
  board?: string;
}

function hangingBoard(height: number, colour: string): Svg {
  const [x, y, width, high] = [
    COUNTER_BOARD.left,
    COUNTER_BOARD.top,
    WIDTH - COUNTER_BOARD.left - COUNTER_BOARD.right,
    height - COUNTER_BOARD.top - COUNTER_BOARD.bottom,
  ];
  const chain = (at: number): Svg =>
    rect(at - 3, -4, 6, y + 8, '#2b1626', 2) + rect(at - 1.5, -4, 3, y + 8, '#ffd97a', 1);
  return (
    chain(x + 40) +
    chain(x + width - 40) +
    blurred(rect(x + 8, y + 12, width, high, '#10082a', 20, { 'fill-opacity': 0.5 }), 7) +
    rect(x - 3, y - 3, width + 6, high + 8, '#2b1626', 23) +
    faced('#f0b03c', 'down', (fill) => rect(x, y, width, high, fill, 20)) +
    rect(x + 8, y + 8, width - 16, high - 16, shade(colour, 0.5), 13) +
    faced(colour, 'down', (fill) => rect(x + 8, y + 11, width - 16, high - 19, fill, 13), 0.8)
  );
}

/** The counter from above its top down to the floor. */
function counter(top: number, colour: string, isWhole: boolean): Svg {
  const panel = (n: number): Svg =>
    faced(shade(colour, 0.82), 'across', (fill) => rect(14 + n * 162, top + 30, 146, COUNTER, fill, 10)) +
    rect(14 + n * 162, top + 30, 146, 4, '#1c0f33', 2, { 'fill-opacity': 0.3 });
  return (
    faced(colour, 'down', (fill) => rect(-4, top, WIDTH + 8, COUNTER + 4, fill)) +
    (isWhole ? times(4, panel) : '') +
    rect(-4, top + 17, WIDTH + 8, 9, '#1c0f33', 0, { 'fill-opacity': 0.34 }) +
    faced(mix(colour, '#ffd9a0', 0.45), 'down', (fill) => rect(-8, top - 12, WIDTH + 16, 30, fill, 6)) +
    rect(-8, top - 12, WIDTH + 16, 4, '#fff3d6', 2, { 'fill-opacity': 0.85 }) +
    faced('#ffc94d', 'right', (fill) => rect(-8, top + 13, WIDTH + 16, 5, fill))
  );
}

/** The room itself, nearer than behind a head with letters, and lit all over. */
function walls(name: ClanRoom, height: number): Svg {
  const { wall, things } = ROOMS[name];
  const near = (height - 30) / 168;
  return (
    faced(wall, 'down', (fill) => rect(0, 0, WIDTH, height, fill), 0.8) +
    blurred(group(things(), `scale(${near})`), 1.4) +
    rect(0, 0, WIDTH, height, shade(wall, 0.55), 0, { 'fill-opacity': 0.16 })
  );
}

export function atCounter(
  height: number,
  { room, who, middle, size = 0.74, beside = [], wares, wood = '#9a5a34', board, low = !!board }: Counter,
): Svg {
  const top = height - (low ? EDGE : COUNTER);
  const roll = dice(height + middle);
  const dust = times(16, () =>
    path(`M${roll() * WIDTH} ${roll() * top}l3 5l5 3l-5 3l-3 5l-3 -5l-5 -3l5 -3z`, '#fff6cf', {
      'fill-opacity': 0.2 + roll() * 0.5,
    }),
  );
  const ware = ([thing, x, wide]: Ware): Svg =>
    typeof thing === 'number'
      ? contour(coinStack(x, top + 12, thing, wide), 6) + coinStack(x, top + 12, thing, wide)
      : standing(thing, x, top + 14, wide);
  const stand = (someone: Person, x: number, large: number): Svg =>
    at(x - 180 * large, top + 44 - 440 * large, person(someone), large);
  return framed(
    WIDTH,
    height,
    walls(room, height) +
      group(beam(WIDTH, height, '#fff0c0'), undefined, { opacity: 0.6 }) +
      glowing(middle, height * 0.45, 250, height * 0.62, '#fff0c0', 0.7) +
      dust +
      beside.map(([someone, x]) => stand(someone, x, size * 0.88)).join('') +
      (who.holds ? at(middle - 186, top - 336, shoulderOf(who), 0.78) : '') +
      stand(who.holds ? { ...who, holds: undefined, gesture: undefined } : who, middle, size) +
      // The counter hides the chest, so what he shows is held up beside his head.
      (who.holds ? at(middle - 186, top - 336, armWith(who, who.holds), 0.78) : '') +
      counter(top, wood, !low) +
      (board ? hangingBoard(height, board) : '') +
      softShadow(middle, top + 2, 150, 0.4) +
      wares.map(ware).join(''),
  );
}

export const keeper = (name: keyof typeof hosts, more: Partial<Person> = {}): Person => ({
  ...hosts[name].who,
  ...more,
});
