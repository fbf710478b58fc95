import { cuff, fist, outlined, sleeved } from './arms.ts';
import { type Clothes, isPlain, tones } from './clothes.ts';
import { mix } from '../paint/colour.ts';
import { INK } from '../paint/form.ts';
import { both, line } from '../paint/halves.ts';
import { icon } from '../paint/icon.ts';
import { curve, group, path, type Point, rect, type Svg } from '../paint/svg.ts';

/** A hand of the icon set with its wrist at a place; `root` is that wrist in its square of 32. */
const palm = ({ skin }: Clothes, name: string, root: Point, [x, y]: Point, turn: number, size: number, high = 1): Svg =>
  group(
    outlined(name, skin, size / 32),
    `translate(${x} ${y}) rotate(${turn}) scale(${size / 32} ${(high * size) / 32}) translate(${-root[0]} ${-root[1]})`,
  );
const UP: Point = [16, 30];

/** Fingers around something to the right of the wrist. */
const grip = ({ skin }: Clothes, x: number, y: number, turn: number, size = 1): Svg =>
  group(fist(skin), `translate(${x} ${y}) rotate(${turn}) scale(${-size} ${size})`);

const wrist = (who: Clothes, from: Point, to: Point): Svg =>
  cuff(isPlain(who.wear) ? tones(who.suit).lit : who.shirt, [from, from, to]);

const clothOf = ({ suit, shirt, wear }: Clothes): string => (wear === 'vest' ? shirt : suit);

/** A whole sleeve, bent at the elbow. */
function bentArm(who: Clothes, shoulder: Point, elbow: Point, hand: Point, width = 64): Svg {
  const cloth = clothOf(who);
  const { lit, shaded } = tones(cloth);
  const near = ([x, y]: Point): Point => {
    const part = 30 / Math.hypot(x - elbow[0], y - elbow[1]);
    return [elbow[0] + (x - elbow[0]) * part, elbow[1] + (y - elbow[1]) * part];
  };
  const [from, to] = [near(shoulder), near(hand)];
  const d =
    curve`M${shoulder[0]} ${shoulder[1]}L${from[0]} ${from[1]}Q${elbow[0]} ${elbow[1]} ${to[0]} ${to[1]}` +
    curve`L${hand[0]} ${hand[1]}`;
  const butt = { 'stroke-linecap': 'butt' };
  return (
    line(d, INK, width + 7, butt) +
    line(d, shaded, width, butt) +
    group(line(d, cloth, width * 0.66, butt), `translate(${-width * 0.1} ${-width * 0.1})`) +
    group(
      line(d, mix(lit, '#ffffff', 0.5), 5, { 'stroke-opacity': 0.55 }),
      `translate(${-width * 0.22} ${-width * 0.2})`,
    )
  );
}

/** A slender one with its cuff, whose elbow is seen. */
export const wholeArm = (who: Clothes, shoulder: Point, elbow: Point, hand: Point): Svg =>
  wrist(who, elbow, hand) + bentArm(who, shoulder, elbow, hand, 54);

export interface Attitude {
  /** Behind the head and the shoulders. */
  behind?: (who: Clothes) => Svg;
  before?: (who: Clothes) => Svg;
}

export const attitudes = {
  /** Both hands behind the head. */
  rests: { behind: (who) => both(bentArm(who, [112, 392], [26, 238], [120, 170])) },
  /** On the telephone. */
  phones: {
    before: (who) =>
      group(
        rect(-15, -58, 30, 112, '#2b3350', 10, { stroke: INK, 'stroke-width': 7, 'paint-order': 'stroke' }) +
          line('M-7 -46 V34', '#8fa4e8', 4, { 'stroke-opacity': 0.6 }),
        'translate(86 214) rotate(-8)',
      ) +
      grip(who, 64, 262, -78) +
      sleeved(who, [
        [48, 452],
        [22, 380],
        [56, 282],
      ]),
  },
  /** Holds his lapels. */
  struts: {
    before: (who) =>
      both(
        grip(who, 86, 372, -18, 0.92) +
          sleeved(who, [
            [34, 436],
            [38, 398],
            [86, 376],
          ]),
      ),
  },
  /** A hand at the brow. */
  salutes: {
    behind: (who) => bentArm(who, [124, 380], [34, 338], [45, 204]),
    before: (who) => palm(who, 'rightwards-hand', [5, 16], [50, 190], -30, 112, -1) + wrist(who, [36, 334], [46, 202]),
  },
  /** Both fists in the air. */
  triumphs: {
    before: (who) =>
      both(
        palm(who, 'raised-fist', UP, [42, 292], -6, 90) +
          sleeved(who, [
            [80, 420],
            [40, 384],
            [42, 298],
          ]),
      ),
  },
  /** Calls out beside his hand. */
  calls: {
    before: (who) =>
      palm(who, 'raised-back-of-hand', UP, [80, 326], 26, 112) +
      sleeved(who, [
        [84, 452],
        [44, 408],
        [74, 332],
      ]),
  },
  /** At his computer. */
  types: {
    before: (who) =>
      both(
        sleeved(who, [
          [48, 440],
          [52, 404],
          [104, 408],
        ]),
      ) +
      path('M82 338 Q82 326 94 326 H266 Q278 326 278 338 L286 446 H74 Z', '#c3d2e4', {
        stroke: INK,
        'stroke-width': 7,
      }) +
      line('M98 336 H262', '#ffffff', 5, { 'stroke-opacity': 0.8 }) +
      icon('star', 154, 358, 52),
  },
  /** To what hangs beside him. */
  directs: {
    before: (who) =>
      group(
        palm(who, 'backhand-index-pointing-left', [27, 20], [0, 0], 0, 112),
        'translate(330 336) rotate(-24) scale(-1 1)',
      ) +
      sleeved(who, [
        [262, 440],
        [268, 392],
        [326, 342],
      ]),
  },
} satisfies Record<string, Attitude>;
export type AttitudeName = keyof typeof attitudes;
export const isAttitude = (name?: string): name is AttitudeName => name !== undefined && Object.hasOwn(attitudes, name);

/** How he holds a thing that takes both hands. */
export const grasps = {
  /** In his arms. */
  carries: (who: Clothes, thing: string): Svg =>
    icon(thing, 86, 272, 188) +
    both(
      grip(who, 80, 396, -10) +
        sleeved(who, [
          [58, 424],
          [36, 400],
          [90, 390],
        ]),
    ),
  /** Before his chest, like a cup. */
  clasps: (who: Clothes, thing: string): Svg =>
    icon(thing, 116, 274, 128) +
    both(
      grip(who, 106, 374, -20, 0.92) +
        sleeved(who, [
          [58, 428],
          [50, 404],
          [104, 380],
        ]),
    ),
};
export type GraspName = keyof typeof grasps;

/** Whether one has to see him down to the elbows. */
export const isAtWork = ({ grasp, gesture }: { grasp?: string; gesture?: string }): boolean =>
  grasp !== undefined || gesture === 'folds' || isAttitude(gesture);
