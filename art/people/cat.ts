import { mix, shade } from '../paint/colour.ts';
import { haze } from '../paint/form.ts';
import { line } from '../paint/halves.ts';
import { circle, clipped, ellipse, gradient, group, path, type Point, type Svg } from '../paint/svg.ts';

/**
 * The city's cat, who sits where nothing else is: 190 wide and 250 high, on the ground at the origin. It is round, ginger, and
 * always in a tie.
 */

const [FUR, STRIPE, CREAM, SKIN] = ['#ff9f45', '#e2701f', '#fff3e0', '#f79a92'];
const DARK = '#4a2116';

const mirrored = (drawing: Svg): Svg => group(drawing, 'scale(-1 1)');
const both = (drawing: Svg): Svg => drawing + mirrored(drawing);

/** A round thing in the light of the upper left, with a deep lower edge. */
export function solid(d: string, colour: string, edge = 5): Svg {
  const light = gradient(
    [
      [0, mix(colour, '#fff6d8', 0.5)],
      [0.45, colour],
      [1, shade(mix(colour, '#b0304a', 0.12), 0.9)],
    ],
    'across',
  );
  return (
    light.define +
    path(d, shade(mix(colour, '#8a2050', 0.25), 0.72)) +
    clipped(path(d, '#000000'), path(d, light.fill, { transform: `translate(${-edge * 0.7} ${-edge})` }))
  );
}

/** What a limb or a tail is: a thick line, deep at its lower right. */
const limb = (d: string, width: number, colour = FUR): Svg =>
  line(d, shade(mix(colour, '#8a2050', 0.25), 0.74), width, { 'stroke-linejoin': 'round' }) +
  group(line(d, colour, width - 5, { 'stroke-linejoin': 'round' }), 'translate(-1.5 -1.5)') +
  group(line(d, mix(colour, '#fff6d8', 0.45), width * 0.28), `translate(${-width * 0.2} ${-width * 0.2})`);

export const catPaw = ([x, y]: Point, size = 15): Svg =>
  ellipse(x + 1, y + 2, size, size * 0.86, shade(CREAM, 0.76)) +
  ellipse(x, y, size - 1, size * 0.8, CREAM) +
  line(`M${x - 4} ${y + 3} V${y + 9} M${x + 4} ${y + 3} V${y + 9}`, shade(CREAM, 0.66), 2.4);

// ── The head ─────────────────────────────────────────────────────────────────────────────────────────────────────

type CatMood = keyof typeof EYES;

/** How far the pupils are from the middle, to the right and down. */
type Look = Point;

const HEAD =
  'M0 -70 C48 -70 86 -46 92 -4 C94 9 99 19 108 26 C101 30 97 33 94 38 C96 43 98 47 101 52 C91 52 84 54 78 58 ' +
  'C58 74 28 78 0 78 C-28 78 -58 74 -78 58 C-84 54 -91 52 -101 52 C-98 47 -96 43 -94 38 C-97 33 -101 30 -108 26 ' +
  'C-99 19 -94 9 -92 -4 C-86 -46 -48 -70 0 -70 Z';
const EAR = 'M-88 -20 C-96 -58 -94 -92 -86 -101 C-82 -106 -76 -104 -70 -101 C-52 -92 -36 -78 -22 -60 Z';
const INNER_EAR = 'M-78 -40 C-82 -62 -82 -78 -78 -86 C-66 -80 -52 -70 -42 -58 Z';

const openEye = ([x, y]: Look, high = 1): Svg => {
  const iris = gradient([
    [0, '#2f7f4a'],
    [1, '#b5e86a'],
  ]);
  return group(
    iris.define +
      ellipse(0, 0, 21, 24, DARK) +
      ellipse(0, 1.5, 18, 20.5, iris.fill) +
      ellipse(x, y + 0.5, 13.5, 16.5, '#22120f') +
      circle(x * 0.6 - 6, y * 0.6 - 8, 6.6, '#ffffff') +
      circle(x * 0.6 + 6, y * 0.6 + 8, 3.2, '#ffffff', { 'fill-opacity': 0.9 }),
    `scale(1 ${high})`,
  );
};
const lid = (d: string): Svg => line(d, DARK, 5.5, { 'stroke-linejoin': 'round' });

/** Both eyes, each about its own middle; the second is the right one. */
const EYES = {
  looks: (look: Look) => [openEye(look), openEye(look)],
  /** One eye a little shut. */
  wonders: (look: Look) => [
    openEye(look),
    clipped(path('M-30 -9 Q0 -16 30 -9 V40 H-30 Z', '#000000'), openEye(look)) + lid('M-20 -8 Q0 -16 20 -8'),
  ],
  beams: () => [lid('M-18 5 Q0 -19 18 5'), lid('M-18 5 Q0 -19 18 5')],
  sleeps: () => [lid('M-18 -2 Q0 14 18 -2'), lid('M-18 -2 Q0 14 18 -2')],
};

const CALM = 'M0 36 V41 M-15 46 Q-2 54 0 41 Q2 54 15 46';
const openMouth = (): Svg =>
  path('M-13 46 Q0 50 13 46 Q12 66 0 66 Q-12 66 -13 46 Z', '#8c2438') +
  path('M-8 59 Q0 53 8 59 Q5 65 0 65 Q-5 65 -8 59 Z', '#ff8c94');

export interface CatFace {
  mood?: CatMood;
  look?: Look;
  /** The mouth stands open. */
  calls?: boolean;
}

/** Only the head, about its middle: 216 wide and 184 high. */
export function catHead({ mood = 'looks', look = [0, 0], calls }: CatFace = {}): Svg {
  const [left, right] = EYES[mood](look);
  const stripes = (d: string): Svg => path(d, STRIPE);
  const head = path(HEAD, '#000000');
  return (
    solid(EAR, FUR) +
    mirrored(solid(EAR, shade(FUR, 0.96))) +
    both(path(INNER_EAR, SKIN)) +
    solid(HEAD, FUR, 6) +
    clipped(
      head,
      haze(-44, -42, 62, 44, '#fff2c4', 0.65) +
        // The brow's three stripes and two on each cheek.
        stripes('M-7 -74 H7 C7 -50 4 -34 0 -30 C-4 -34 -7 -50 -7 -74 Z') +
        both(
          stripes('M-33 -74 L-18 -74 C-16 -58 -17 -46 -20 -40 C-26 -46 -32 -60 -33 -74 Z') +
            stripes('M-96 -8 C-84 -9 -76 -5 -71 1 C-78 4 -88 5 -98 3 Z') +
            stripes('M-112 24 C-96 16 -84 17 -76 21 C-82 27 -92 30 -112 32 Z'),
        ) +
        path(
          'M0 10 C12 14 22 22 38 26 C54 30 56 50 44 62 C30 76 -30 76 -44 62 C-56 50 -54 30 -38 26 C-22 22 -12 14 0 10 Z',
          CREAM,
        ) +
        both(haze(-68, 37, 24, 16, '#ff5a50', 0.5)) +
        haze(20, 84, 90, 24, '#b0402c', 0.3),
    ) +
    group(left, 'translate(-44 3)') +
    group(right, 'translate(44 3)') +
    (calls ? openMouth() : '') +
    line(CALM, DARK, 3.8, { 'stroke-linejoin': 'round' }) +
    path('M-10 26 Q0 21 10 26 Q9 35 0 38 Q-9 35 -10 26 Z', '#e5606e') +
    ellipse(-3, 27, 3.6, 1.8, '#ffffff', { 'fill-opacity': 0.7 }) +
    both(line('M-56 42 Q-84 38 -116 44 M-55 50 Q-82 52 -110 62', '#ffffff', 2.6, { 'stroke-opacity': 0.85 }))
  );
}

// ── The whole cat ────────────────────────────────────────────────────────────────────────────────────────────────

interface Cat extends CatFace {
  /** Degrees by which the head leans to the right. */
  tilt?: number;
  /** On its head, about the head's middle. */
  hat?: Svg;
  tie?: string;
  /** Where a paw is that is not on the ground; it reaches before what is `held`. */
  left?: Point;
  right?: Point;
  held?: Svg;
  /** The tail lies to the left. */
  tailLeft?: boolean;
}

const BODY = 'M-36 -104 C-62 -84 -74 -34 -66 -12 C-61 3 -32 4 0 4 C32 4 61 3 66 -12 C74 -34 62 -84 36 -104 Z';

const tieOf = (colour: string): Svg =>
  solid('M-9 -72 L9 -72 L15 -40 L0 -24 L-15 -40 Z', colour, 3) +
  clipped(
    path('M-9 -72 L9 -72 L15 -40 L0 -24 L-15 -40 Z', '#000000'),
    line('M-20 -36 L16 -56 M-14 -20 L22 -40', mix(colour, '#ffffff', 0.55), 5),
  ) +
  solid('M-11 -84 H11 L7 -68 H-7 Z', shade(colour, 0.94), 2) +
  both(path('M-2 -74 L-44 -86 L-34 -58 Z', '#c3d0e2') + path('M-2 -76 L-44 -88 L-33 -62 Z', '#ffffff'));

/** From the front. */
export function cat({ tilt = 0, hat = '', tie = '#3c7be0', left, right, held = '', tailLeft, ...face }: Cat = {}): Svg {
  const tail =
    limb('M44 -14 C92 -4 122 -30 110 -62 C104 -80 86 -76 88 -62', 25) +
    line('M97 -74 C90 -76 87 -70 88 -62', CREAM, 19) +
    line('M94 -16 L103 -27 M107 -36 L117 -42', STRIPE, 7);
  const arm = (side: 1 | -1, to: Point | undefined): Svg =>
    to
      ? limb(`M${side * 42} -66 Q${(side * 62 + to[0]) / 2} ${(to[1] - 30) / 2} ${to[0]} ${to[1]}`, 27) + catPaw(to, 16)
      : limb(`M${side * 25} -52 C${side * 27} -36 ${side * 24} -20 ${side * 22} -10`, 27) + catPaw([side * 22, -5], 17);
  return (
    (tailLeft ? mirrored(tail) : tail) +
    both(ellipse(-54, -5, 24, 11, shade(FUR, 0.74)) + ellipse(-55, -7, 22, 9.5, shade(FUR, 0.95))) +
    solid(BODY, FUR, 6) +
    path('M0 -90 C30 -88 38 -50 34 -26 C30 -4 -30 -4 -34 -26 C-38 -50 -30 -88 0 -90 Z', CREAM) +
    (left ? '' : arm(-1, left)) +
    (right ? '' : arm(1, right)) +
    tieOf(tie) +
    haze(4, -88, 60, 16, '#7a2418', 0.45) +
    group(catHead(face) + hat, `translate(0 -150)${tilt ? ` rotate(${tilt})` : ''}`) +
    held +
    (left ? arm(-1, left) : '') +
    (right ? arm(1, right) : '')
  );
}
