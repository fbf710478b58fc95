/*
 * Paints a small standing person as one piece of SVG text, in units where the feet are at y 0 and
 * the hair ends near -96. A number picks a base person from a fixed list, the caller's changes are
 * laid over it, and separate painters for arms, clothes and head do the rest. Their strings are
 * joined from back to front, because in SVG whatever comes later covers what came before.
 */
import { shade } from '../colour.ts';
import { icon } from '../icon.ts';
import { faced } from '../places.ts';
import { at, circle, ellipse, path, rect, stroke, type Point, type Svg } from '../svg.ts';
import { facet, outlined, shape } from './basics.ts';

/**
 * Each name is a key of `hands`; 'in' is also the one way that is painted in front of the body.
 */
type Arm = 'down' | 'up' | 'out' | 'in' | 'hip';

export interface Folk {
  coat: string;
  hair: string;
  skin: string;
  /**
   * Has no effect under a dress, where both legs get one fixed colour.
   */
  legs: string;
  wears: 'suit' | 'dress' | 'apron' | 'vest' | 'plain' | 'scarf';
  cut: 'short' | 'bob' | 'bun' | 'tail' | 'curls';
  hat?: 'cap' | 'helmet' | 'beanie' | 'straw' | 'crown';
  /**
   * Without it the hat is '#f0425c'. A straw hat uses it for the band alone, and a crown not at
   * all.
   */
  hatColour?: string;
  /** The arms as they are seen: first the left one. */
  arms?: readonly [Arm, Arm];
  /** A thing of the icon set in the hand that is seen on the right. */
  holds?: string;
  /** Looks away from us, at what lies behind. */
  away?: boolean;
}

/**
 * Leaves hat, hatColour, holds and away unset, so they come only from `more` in `folk`.
 */
const one = (
  coat: string,
  hair: string,
  skin: string,
  legs: string,
  wears: Folk['wears'],
  cut: Folk['cut'],
  arms: Folk['arms'],
): Folk => ({ coat, hair, skin, legs, wears, cut, arms });

/** Who is met in the streets. */
const townsfolk: readonly Folk[] = [
  one('#3a78d8', '#4a2f22', '#fbd0b0', '#2c3e66', 'suit', 'short', ['down', 'hip']),
  one('#f0647a', '#7a3f22', '#ffd9c0', '#8a3a52', 'dress', 'bob', ['hip', 'down']),
  one('#ffb52e', '#2b2233', '#e0a57c', '#3b5a7c', 'plain', 'curls', ['down', 'out']),
  one('#35b08a', '#d99a3c', '#fbd0b0', '#2f5f58', 'dress', 'tail', ['out', 'down']),
  one('#8a62d8', '#2b2233', '#b97a52', '#3c3263', 'plain', 'short', ['hip', 'down']),
  one('#ffffff', '#b4502a', '#ffd9c0', '#3f78b8', 'plain', 'bun', ['down', 'down']),
  one('#e8743c', '#a9afb8', '#f3c3a0', '#5c4a3c', 'scarf', 'short', ['down', 'hip']),
  one('#2fa5bf', '#2b2233', '#f3c3a0', '#1f5f74', 'dress', 'bun', ['down', 'hip']),
];

/**
 * Shoulder, elbow and hand of the right arm. The hand must stay third, since its circle and the
 * held thing are both placed by that point.
 */
const hands: Record<Arm, readonly Point[]> = {
  down: [
    [13, -57],
    [20, -46],
    [20, -34],
  ],
  up: [
    [13, -57],
    [25, -62],
    [27, -84],
  ],
  out: [
    [13, -57],
    [23, -50],
    [33, -56],
  ],
  in: [
    [13, -56],
    [18, -44],
    [5, -42],
  ],
  hip: [
    [13, -57],
    [25, -46],
    [14, -37],
  ],
};

/**
 * `side` is -1 or 1 and multiplies each x, so a hand at [20, -34] becomes [-20, -34] on the left.
 * The right arm is darker, as if the light came from the left.
 */
function arm(side: number, { coat, skin }: Folk, way: Arm): Svg {
  const line = hands[way].map(([x, y]): Point => [x * side, y]);
  return (
    stroke(line, shade(coat, side < 0 ? 0.98 : 0.8), 9) + circle(...line[2], 5, side < 0 ? skin : shade(skin, 0.9))
  );
}

/**
 * The legs reach up to -32 and the cloth is laid over them afterwards, so that their tops stay
 * hidden.
 */
function clothes({ coat, wears, legs, away }: Folk): Svg {
  const gown = wears === 'dress';
  const cloth = shape(
    coat,
    'right',
    gown
      ? 'M-21 -20Q-13 -42 -13 -57Q-8 -65 0 -65Q8 -65 13 -57Q13 -42 21 -20Q0 -13 -21 -20Z'
      : 'M-15 -28Q-18 -56 -12 -60Q-6 -65 0 -65Q6 -65 12 -60Q18 -56 15 -28Q0 -24 -15 -28Z',
    0.74,
  );
  const front = {
    suit: facet('#ffffff', -6, -65, 6, -65, 0, -46) + path('M-1.6 -63h3.2l1.6 12l-3.2 5l-3.2 -5z', '#e0485e'),
    dress: path('M-13 -44Q0 -39 13 -44L13.6 -40Q0 -35 -13.6 -40Z', shade(coat, 0.72)),
    apron: path('M-8 -56H8L12 -25Q0 -21 -12 -25Z', '#fffaf0') + rect(-13, -45, 26, 3, '#e6d3b4'),
    vest: rect(-15, -50, 30, 4, '#fff6a8') + rect(-15, -39, 30, 4, '#fff6a8'),
    plain: '',
    scarf: rect(-11, -66, 22, 8, '#ffe08a', 4) + rect(4, -62, 7, 18, '#ffd05a', 3),
  }[wears];
  const leg = (x: number, colour: string): Svg =>
    rect(x, -32, 11, 30, gown ? '#5b3a4c' : colour, 4) + ellipse(x + 5, -1.5, 8, 4, '#33283c');
  // From behind, what suit, apron and scarf show in front is dropped; the bands of dress and vest
  // stay.
  const isSeen = !away || wears === 'dress' || wears === 'vest';
  return leg(-12, legs) + leg(1, shade(legs, 0.82)) + cloth + (isSeen ? front : '');
}

function head({ hair, skin, cut, hat, hatColour = '#f0425c', away }: Folk): Svg {
  const [dark, bright] = [shade(hair, 0.8), shade(hair, 1.22)];
  // Curls sit on a circle round the head's middle at -78: for x 15 the root of 350 - 225 is 11.2,
  // giving y -89.2. An x beyond 18.7 would give NaN.
  const behind = {
    short: '',
    bob: path('M-19 -80C-21 -104 21 -104 19 -80Q21 -62 12 -61H-12Q-21 -62 -19 -80Z', dark),
    bun: circle(0, -101, 8, hair) + circle(-2, -103, 3.4, bright),
    tail: path('M12 -94Q32 -92 25 -64Q21 -72 13 -78Z', dark),
    curls: [-15, -7.5, 0, 7.5, 15, 18, -18]
      .map((x) => circle(x, -78 - Math.sqrt(350 - x * x), 7.5, x > 6 ? dark : hair))
      .join(''),
  }[cut];
  const top = hatColour;
  const worn =
    hat &&
    {
      cap: path('M-17 -84C-17 -103 17 -103 17 -84Z', top) + rect(2, -87, 23, 5, shade(top, 0.8), 2.5),
      helmet:
        path('M-19 -84C-19 -106 19 -106 19 -84Z', top) +
        rect(-22, -87, 44, 5, shade(top, 0.86), 2.5) +
        rect(-3, -101, 6, 15, shade(top, 1.4), 3),
      beanie:
        path('M-18 -82C-18 -104 18 -104 18 -82Z', top) +
        rect(-19, -88, 38, 8, '#ffffff', 4) +
        circle(0, -101, 6, '#ffffff'),
      straw:
        ellipse(0, -87, 29, 6, '#e9bd62') +
        path('M-15 -88C-14 -104 14 -104 15 -88Z', '#f6d27c') +
        rect(-15, -92, 30, 5, top),
      crown: facet('#ffcf4a', -14, -90, -16, -106, -7, -99, 0, -109, 7, -99, 16, -106, 14, -90),
    }[hat];
  // No face from behind: one hair-coloured circle, a little larger than the face would be, with
  // the hat still on top.
  if (away) return behind + faced(hair, 'right', (fill) => circle(0, -79, 17.5, fill)) + (worn ?? '');
  return (
    behind +
    faced(skin, 'right', (fill) => circle(0, -78, 16.5, fill), 0.86) +
    path('M-17.5 -78C-20 -102 20 -102 17.5 -78C14 -86 7 -90 -3 -88C-9 -87 -14 -84 -17.5 -78Z', hair) +
    path('M-13 -87C-9 -96 2 -98 8 -95C2 -94 -7 -92 -13 -87Z', bright) +
    circle(-6, -77, 2.2, '#33283c') +
    circle(6, -77, 2.2, '#33283c') +
    circle(-10, -72, 3, '#f58a7a', { 'fill-opacity': 0.5 }) +
    circle(10, -72, 3, '#f58a7a', { 'fill-opacity': 0.5 }) +
    path('M-4.5 -71.5Q0 -66.5 4.5 -71.5Z', '#b8433f') +
    (worn ?? '')
  );
}

/** One of the townsfolk, by the middle of the feet; seen from afar, so without much of a face. */
export function folk(x: number, foot: number, size: number, number: number, more: Partial<Folk> = {}): Svg {
  // The remainder wraps round the eight townsfolk, so 9 gives the one at index 1. It needs a whole
  // number from 0 upwards.
  const who: Folk = { ...townsfolk[number % townsfolk.length], ...more };
  const [left, right] = who.arms ?? ['down', 'down'];
  const [hx, hy] = hands[right][2];
  const behind = (way: Arm): boolean => way !== 'in';
  return at(
    x,
    foot,
    outlined(
      ellipse(6, 0, 26, 5, '#12304b', { 'fill-opacity': 0.2 }) +
        (behind(left) ? arm(-1, who, left) : '') +
        (behind(right) ? arm(1, who, right) : '') +
        clothes(who) +
        head(who) +
        (who.holds ? icon(who.holds, hx - 13, hy - (right === 'down' ? 4 : 20), 26) : '') +
        (behind(left) ? '' : arm(-1, who, left)) +
        (behind(right) ? '' : arm(1, who, right)),
      2.2,
    ),
    size / 100,
  );
}
