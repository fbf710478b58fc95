import { type Clothes, isPlain, tones } from './clothes.ts';
import { mix, shade } from '../paint/colour.ts';
import { contour, INK } from '../paint/form.ts';
import { icon } from '../paint/icon.ts';
import { iconDrawing } from '../paint/iconSet.ts';
import { line, otherSide, scaledAt } from '../paint/halves.ts';
import { curve, gradient, group, path, type Point, type Svg } from '../paint/svg.ts';

/** From the elbow to the wrist. */
type Limb = readonly [elbow: Point, bend: Point, wrist: Point];

/** A shape with the dark line around it that heads have, too. */
const inked = (d: string, fill: string): Svg =>
  path(d, fill, { stroke: INK, 'stroke-width': 7, 'stroke-linejoin': 'round', 'paint-order': 'stroke' });

/** Where a limb's edge runs so far from its middle: 1 is the edge that is turned away from the light. */
function edgeOf([elbow, bend, wrist]: Limb, far: number, [wide, narrow] = SLEEVE): Limb {
  const away = ([a, b]: Point, [x, y]: Point): Point => [
    (y - b) / Math.hypot(x - a, y - b),
    (a - x) / Math.hypot(x - a, y - b),
  ];
  const [across, down] = away(elbow, wrist);
  const out = across + down > 0 ? far : -far;
  const put = ([x, y]: Point, [i, j]: Point, half: number): Point => [x + i * half * out, y + j * half * out];
  return [
    put(elbow, away(elbow, bend), wide),
    put(bend, [across, down], (wide + narrow) / 2),
    put(wrist, away(bend, wrist), narrow),
  ];
}

/** Half of a sleeve's width at the elbow and at the wrist. */
const SLEEVE: readonly [wide: number, narrow: number] = [39, 28];

const along = ([from, bend, to]: readonly Point[]): string =>
  curve`${from[0]} ${from[1]} Q${bend[0]} ${bend[1]} ${to[0]} ${to[1]}`;

/** An arm or a sleeve, round and lit from the top left. */
export function limb(colour: string, arm: Limb, width = SLEEVE, shaded = tones(colour).shaded): Svg {
  const { lit } = tones(colour);
  const [[a, b], [c, d]] = arm;
  const round = (1.2 * width[0]) / Math.hypot(c - a, d - b);
  const between = (from: number, to: number): string =>
    `M${along(edgeOf(arm, from, width))} L${along(edgeOf(arm, to, width).toReversed())} ` +
    curve`Q${a - (c - a) * round} ${b - (d - b) * round} ${edgeOf(arm, from, width)[0][0]} ${edgeOf(arm, from, width)[0][1]} Z`;
  const form = gradient(
    [
      [0, lit],
      [0.55, colour],
      [1, mix(colour, shaded, 0.6)],
    ],
    'across',
  );
  return (
    form.define +
    inked(between(-1, 1), form.fill) +
    path(between(0.34, 1), shaded) +
    line(`M${along(edgeOf(arm, -0.66, width))}`, mix(lit, '#ffffff', 0.5), 5, { 'stroke-opacity': 0.55 })
  );
}

/** A band around a striped sleeve, so far on the way to the wrist. */
const stripe = (arm: Limb, way: number): string =>
  [-0.94, 0.94]
    .map((far) => edgeOf(arm, far))
    .map(([from, bend, to]) =>
      [0, 1].map((n) => (1 - way) ** 2 * from[n] + 2 * way * (1 - way) * bend[n] + way ** 2 * to[n]),
    )
    .map(([x, y], n) => (n ? 'L' : 'M') + curve`${x} ${y}`)
    .join('');

/** What lies around the wrist. */
export function cuff(colour: string, [, [c, d], [x, y]]: Limb): Svg {
  const turn = Math.round((Math.atan2(y - d, x - c) * 180) / Math.PI);
  const half = SLEEVE[1] - 1;
  return group(
    inked(`M-8 ${-half} H12 Q16 0 12 ${half} H-8 Z`, colour) +
      path(`M-8 0 H14 L12 ${half} H-8 Z`, tones(colour).shaded, { 'fill-opacity': 0.7 }),
    `translate(${x} ${y}) rotate(${turn})`,
  );
}

/** A sleeve from the elbow to the cuff, which the hand comes out of. */
export function sleeved({ suit, shirt, tie, wear }: Clothes, arm: Limb): Svg {
  const cloth = wear === 'vest' ? shirt : suit;
  return (
    cuff(isPlain(wear) ? tones(cloth).lit : shirt, arm) +
    limb(cloth, arm) +
    (wear === 'stripes'
      ? line([0.3, 0.55, 0.8].map((way) => stripe(arm, way)).join(''), tie, 12, { 'stroke-linecap': 'butt' })
      : '')
  );
}

/** Fingers around something to the left of the wrist, which lies at 0 0. */
const FIST =
  'M-24 -44 L-60 -47 a8.5 8.5 0 0 0 -4 16 a8.5 8.5 0 0 0 0 16 a8.5 8.5 0 0 0 3 15.5 a8 8 0 0 0 5 15 L-28 24 Q-2 26 2 8 L4 -18 Q-2 -42 -24 -44 Z';

export function fist(skin: string): Svg {
  const dark = mix(shade(skin, 0.7), '#b0402c', 0.28);
  const form = gradient(
    [
      [0, mix(skin, '#fff3e0', 0.4)],
      [0.5, skin],
      [1, mix(skin, dark, 0.5)],
    ],
    'across',
  );
  return (
    form.define +
    inked(FIST, form.fill) +
    line('M-64 -31 L-34 -27 M-64 -15 L-33 -11 M-61 0.5 L-32 4', dark, 3.4) +
    line('M-58 -40 h9 M-61 -24 h9 M-61 -8 h9', mix(skin, '#ffffff', 0.6), 3.4, { 'stroke-opacity': 0.7 })
  );
}

/** What nobody holds in mirror writing. Tools are turned, so that their handles lie in the hand. */
const READ = new Set(['money-bag', 'newspaper', 'bar-chart', 'chart-decreasing', 'scroll', 'clipboard']);

/** From the shoulder to the elbow of an arm that is held up on the left of the picture. */
export function upperArm({ suit, shirt, wear }: Clothes): Svg {
  return limb(wear === 'vest' ? shirt : suit, [
    [236, 446],
    [130, 426],
    [52, 452],
  ]);
}

/**
 * A hand that holds something up before the chest, or by so many degrees aside: the one on the right of the picture, or the
 * other.
 */
export function hand(who: Clothes, thing: string, isOther: boolean, aside: number, size = 126): Svg {
  const { skin } = who;
  const sided = isOther ? otherSide : (drawing: Svg): Svg => drawing;
  const arm: Limb = [
    [312, 486],
    [326, 414],
    [278, 394],
  ];
  const swung = (drawing: Svg): Svg => (aside ? group(drawing, `rotate(${aside} 318 452)`) : drawing);
  // What is held stays upright.
  const turn = (aside * Math.PI) / 180;
  const x = 318 - 105 * Math.cos(turn) + 127 * Math.sin(turn) - size / 2;
  const y = 515 - 105 * Math.sin(turn) - 127 * Math.cos(turn) - size;
  return sided(
    (isOther && READ.has(thing) ? otherSide(icon(thing, 360 - size - x, y, size)) : icon(thing, x, y, size)) +
      swung(
        line('M262 358 Q258 344 244 330', INK, 27) +
          line('M262 358 Q258 344 244 330', skin, 20) +
          line('M246 328 l-4 -4', mix(skin, '#ffffff', 0.5), 6) +
          group(fist(skin), 'translate(276 392) rotate(10)') +
          sleeved(who, arm),
      ),
  );
}

interface Pose {
  /** Of the icon set, by a part of its name. */
  palm: string;
  /** Where its wrist is in its square of 32. */
  root: Point;
  isMirrored?: boolean;
  /** Degrees by which it is turned, and how large it is. */
  turn?: number;
  size?: number;
  arm: Limb;
}

/** Beside the shoulder on the left of the picture. */
const BESIDE: Limb = [
  [84, 462],
  [52, 412],
  [60, 344],
];
const UP: Point = [16, 30];

const GESTURES = {
  waves: { palm: 'hand-with-fingers-splayed', root: UP, turn: -2, size: 116, arm: BESIDE },
  agrees: { palm: 'thumbs-up', root: UP, turn: -4, size: 118, arm: BESIDE },
  praises: { palm: 'ok-hand', root: UP, turn: 2, size: 120, arm: BESIDE },
  explains: { palm: 'index-pointing-up', root: UP, turn: -8, size: 120, arm: BESIDE },
  cheers: { palm: 'victory-hand', root: UP, turn: -4, size: 122, arm: BESIDE },
  fights: { palm: 'raised-fist', root: UP, turn: -8, size: 106, arm: BESIDE },
  /** To what stands on the right, before the shoulder. */
  points: {
    palm: 'backhand-index-pointing-right',
    root: [27, 20],
    isMirrored: true,
    turn: -14,
    size: 126,
    arm: [
      [50, 462],
      [92, 420],
      [172, 374],
    ],
  },
  /** A hand on the heart. */
  pledges: {
    palm: 'rightwards-hand',
    root: [5, 18],
    turn: -26,
    size: 122,
    arm: [
      [50, 470],
      [92, 432],
      [166, 386],
    ],
  },
  /** A finger along the cheek. */
  thinks: {
    palm: 'index-pointing-up',
    root: UP,
    turn: 10,
    size: 104,
    arm: [
      [82, 470],
      [100, 410],
      [128, 346],
    ],
  },
} satisfies Record<string, Pose>;
export type Gesture = keyof typeof GESTURES | 'folds';

const brightness = (colour: string): number =>
  [1, 3, 5].reduce((sum, start, n) => sum + parseInt(colour.slice(start, start + 2), 16) * [0.3, 0.59, 0.11][n], 0);

/** A hand of the icon set in any colour of skin, which the set has only five of. */
function palmOf(name: string, skin: string): Svg {
  const dark = mix(shade(skin, 0.6), '#b0402c', 0.25);
  return (
    iconDrawing(`${name}-medium-light`)
      .replace(/#[0-9a-f]{6}\b/gi, (colour) => {
        const light = brightness(colour) / brightness('#e6b496');
        return light < 1 ? mix(dark, skin, Math.max(0, light * 2 - 1)) : mix(skin, '#ffffff', light - 1);
      })
      // Two people in one picture have each their own.
      .replace(/(\bid="|url\(#)/g, `$1s${skin.slice(1)}`)
      // Soft shades take long to draw, and hard ones are clearer on something so small.
      .replace(/<filter.*?<\/filter>| filter="[^"]*"/gs, '')
  );
}

/** The same with the dark line, as thick as others when it is drawn so many times as large. */
export function outlined(name: string, skin: string, scale: number): Svg {
  const palm = palmOf(name, skin);
  return contour(palm, 7 / scale, 7 / scale) + palm;
}

/** An open hand or a fist in the air, its wrist at 0 0. */
export const handUp = (skin: string, isOpen: boolean): Svg =>
  group(
    outlined(isOpen ? 'hand-with-fingers-splayed' : 'raised-fist', skin, isOpen ? 3.4 : 3),
    `scale(${isOpen ? 3.4 : 3}) translate(-16 -30)`,
  );

/** Both arms before the chest, one hand on the other sleeve. */
function folded(who: Clothes): Svg {
  const size = who.woman ? 0.9 : 1;
  const under: Limb = [
    [310, 416],
    [290, 388],
    [150, 384],
  ];
  const over: Limb = [
    [54, 412],
    [74, 380],
    [244, 356],
  ];
  const hand = group(fist(who.skin), 'translate(248 354) scale(-1 1) rotate(8)');
  return scaledAt(180, 380, size, size, sleeved(who, under) + hand + sleeved(who, over));
}

/** An arm that does something, before the body. What goes to one side follows the head, which may be turned to the left. */
export function raised(who: Clothes, gesture: Gesture, isLeft: boolean): Svg {
  if (gesture === 'folds') return folded(who);
  const { palm, root, isMirrored, turn = 0, size = 126, arm }: Pose = GESTURES[gesture];
  const [x, y] = arm[2];
  const scale = size / 32;
  const drawn =
    group(
      outlined(palm, who.skin, scale),
      `translate(${x} ${y}) rotate(${turn}) scale(${isMirrored ? -scale : scale} ${scale}) translate(${-root[0]} ${-root[1]})`,
    ) + sleeved(who, arm);
  return isLeft && x > 100 ? otherSide(drawn) : drawn;
}
