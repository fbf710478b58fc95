import { type Clothes, isPlain } from './clothes.ts';
import { mix, shade } from './colour.ts';
import { haze } from './form.ts';
import { icon } from './icon.ts';
import { iconDrawing } from './iconSet.ts';
import { line, mirrored, scaledAt } from './halves.ts';
import { ellipse, gradient, group, path, type Point, type Svg } from './svg.ts';

/** What nobody holds in mirror writing. Tools are turned, so that their handles lie in the hand. */
const READ = new Set(['money-bag', 'newspaper', 'bar-chart', 'chart-decreasing', 'scroll', 'clipboard']);

/**
 * A hand that holds something up before the chest, or by so many degrees aside: the one on the right of the picture, or the
 * other.
 */
export function hand({ suit, shirt, skin, wear }: Clothes, thing: string, isOther: boolean, aside: number): Svg {
  const sided = isOther ? mirrored : (drawing: Svg): Svg => drawing;
  const sleeve = wear === 'vest' ? shirt : suit;
  const cuff = isPlain(wear) ? shade(sleeve, 1.15) : shirt;
  const cloth = gradient(
    [
      [0, shade(sleeve, 1.12)],
      [1, mix(shade(sleeve, 0.72), '#2a1c50', 0.16)],
    ],
    'across',
  );
  const [light, dark] = [mix(skin, '#fff3e0', 0.35), mix(shade(skin, 0.74), '#b0402c', 0.25)];
  // Three fingers before the thing, and the thumb along it.
  const finger = (n: number): Svg => {
    const d = `M${256 - n} ${364 + n * 16} L${222 + n * 3} ${357 + n * 16.5}`;
    return (
      line(d, dark, 21) +
      line(d, mix(skin, dark, n * 0.08), 17.5) +
      line(`M${240 - n} ${356 + n * 16} l-14 -3`, light, 4, { 'stroke-opacity': 0.6 })
    );
  };
  const thumb =
    line('M262 362 Q258 344 244 332', dark, 21.5) +
    line('M262 362 Q258 344 244 332', skin, 18) +
    line('M248 332 l-4 -4', light, 5, { 'stroke-opacity': 0.6 });
  const swung = (drawing: Svg): Svg => (aside ? group(drawing, `rotate(${aside} 318 452)`) : drawing);
  // What is held stays upright.
  const turn = (aside * Math.PI) / 180;
  const x = 318 - 105 * Math.cos(turn) + 127 * Math.sin(turn) - 63;
  const y = 452 - 105 * Math.sin(turn) - 127 * Math.cos(turn) - 63;
  return sided(
    haze(222 + aside, 398, 70, 60, '#24123c', 0.5) +
      cloth.define +
      swung(
        path('M330 480 C336 424 326 402 306 390 L274 370 L244 404 C258 420 264 436 258 490 Z', cloth.fill) +
          line('M300 400 C294 412 284 420 272 424', shade(sleeve, 0.6), 3, { 'stroke-opacity': 0.5 }) +
          path('M272 360 L236 400 L250 412 L286 374 Z', cuff) +
          path('M272 360 L236 400 L241 404 L277 365 Z', '#24123c', { 'fill-opacity': 0.14 }) +
          ellipse(254, 380, 29, 32, mix(skin, dark, 0.2)),
      ) +
      (isOther && READ.has(thing) ? mirrored(icon(thing, 234 - x, y, 126)) : icon(thing, x, y, 126)) +
      swung(thumb + [2, 1, 0].map(finger).join('')),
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
  /** From the elbow to the wrist. */
  arm: readonly [elbow: Point, bend: Point, wrist: Point];
}

/** Beside the shoulder on the left of the picture. */
const BESIDE: Pose['arm'] = [
  [52, 470],
  [44, 410],
  [61, 350],
];
const UP: Point = [16, 30];

const GESTURES = {
  waves: { palm: 'hand-with-fingers-splayed', root: UP, turn: -4, size: 126, arm: BESIDE },
  agrees: { palm: 'thumbs-up', root: UP, turn: -6, arm: BESIDE },
  praises: { palm: 'ok-hand', root: UP, turn: -6, size: 130, arm: BESIDE },
  explains: { palm: 'index-pointing-up', root: UP, turn: -8, size: 120, arm: BESIDE },
  cheers: { palm: 'victory-hand', root: UP, turn: -10, size: 130, arm: BESIDE },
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
        const light = brightness(colour) / brightness('#f3c9a0');
        return light < 1 ? mix(dark, skin, Math.max(0, light * 2 - 1)) : mix(skin, '#ffffff', light - 1);
      })
      // Its shade within a shape would leave ragged edges.
      .replaceAll('0 0 0 127 0', '0 0 0 1 0')
      .replace(/<g filter="[^"]*"><path stroke="url.*?<\/g>/g, '')
  );
}

/** A sleeve along a line that bends once. */
function sleeved(sleeve: string, [[a, b], [c, d], [x, y]]: Pose['arm']): Svg {
  const limb = `M${a} ${b} Q${c} ${d} ${x} ${y}`;
  const flat = { 'stroke-linecap': 'butt' };
  // The side that is turned away from the light.
  const length = Math.hypot(x - a, y - b);
  const [i, j] = [Math.abs(y - b) / length, Math.abs(x - a) / length];
  const side = (far: number, colour: string, width: number, opacity: number): Svg =>
    group(line(limb, colour, width, { ...flat, 'stroke-opacity': opacity }), `translate(${i * far} ${j * far})`);
  const dark = mix(shade(sleeve, 0.56), '#2a1c50', 0.18);
  return (
    line(limb, dark, 61, flat) +
    line(limb, sleeve, 55, flat) +
    [0, 1, 2, 3, 4, 5].map((n) => side(8 + 2.6 * n, dark, 39 - 5.2 * n, 0.075)).join('') +
    [0, 1, 2].map((n) => side(-17, '#ffffff', 16 - 5 * n, 0.08)).join('')
  );
}

function cuffed({ shirt, wear }: Clothes, sleeve: string, [, [c, d], [x, y]]: Pose['arm']): Svg {
  const length = Math.hypot(x - c, y - d);
  const [i, j] = [(x - c) / length, (y - d) / length];
  const cuff = `M${x - 12 * i} ${y - 12 * j} L${x + 5 * i} ${y + 5 * j}`;
  const colour = isPlain(wear) ? shade(sleeve, 1.15) : shirt;
  return (
    line(cuff, shade(colour, 0.72), 62, { 'stroke-linecap': 'butt' }) +
    line(cuff, colour, 57, { 'stroke-linecap': 'butt' })
  );
}

/** What shows of the forearm between the cuff and the hand. */
function wrist(skin: string, [, [c, d], [x, y]]: Pose['arm']): Svg {
  const length = Math.hypot(x - c, y - d);
  const [i, j] = [(x - c) / length, (y - d) / length];
  const shown = `M${x - 6 * i} ${y - 6 * j} L${x + 22 * i} ${y + 22 * j}`;
  const flat = { 'stroke-linecap': 'butt' };
  return line(shown, mix(shade(skin, 0.86), '#b0402c', 0.12), 40, flat) + line(shown, skin, 35, flat);
}

/** Both arms before the chest, one hand on the other sleeve. */
function folded(who: Clothes, sleeve: string): Svg {
  const [light, dark] = [mix(who.skin, '#fff3e0', 0.35), mix(shade(who.skin, 0.7), '#b0402c', 0.25)];
  const under: Pose['arm'] = [
    [318, 476],
    [322, 400],
    [108, 384],
  ];
  const over: Pose['arm'] = [
    [40, 480],
    [54, 418],
    [246, 388],
  ];
  const finger = (n: number): Svg => {
    const d = `M${252 + n * 2} ${366 + n * 13} L${281 - n} ${360 + n * 12.5}`;
    return line(d, dark, 17) + line(d, who.skin, 13.5) + line(`M${262 + n} ${360 + n * 12.6} l12 -2.4`, light, 3.5);
  };
  return (
    haze(180, 366, 110, 36, '#24123c', 0.45) +
    sleeved(sleeve, under) +
    ellipse(254, 386, 22, 27, dark) +
    sleeved(sleeve, over) +
    cuffed(who, sleeve, over) +
    scaledAt(250, 388, 1.16, 1.16, [3, 2, 1, 0].map(finger).join(''))
  );
}

/** An arm that does something, before the body. What goes to one side follows the head, which may be turned to the left. */
export function raised(who: Clothes, gesture: Gesture, isLeft: boolean): Svg {
  const sleeve = who.wear === 'vest' ? who.shirt : who.suit;
  if (gesture === 'folds') return folded(who, sleeve);
  const { palm, root, isMirrored, turn = 0, size = 126, arm }: Pose = GESTURES[gesture];
  const [, [c, d], [x, y]] = arm;
  const scale = size / 32;
  // It stays on the body, whose edge the picture shows.
  const shadow =
    x < 100 ? haze(96, 420, 46, 70, '#24123c', 0.5) : haze((c + x) / 2 + 6, (d + y) / 2 + 10, 70, 56, '#24123c', 0.5);
  const drawn =
    shadow +
    sleeved(sleeve, arm) +
    wrist(who.skin, arm) +
    group(
      palmOf(palm, who.skin),
      `translate(${x} ${y}) rotate(${turn}) scale(${isMirrored ? -scale : scale} ${scale}) translate(${-root[0]} ${-root[1]})`,
    ) +
    cuffed(who, sleeve, arm);
  return isLeft && x > 100 ? mirrored(drawn) : drawn;
}
