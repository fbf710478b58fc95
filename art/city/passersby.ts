/*
 * Draws small figures and their belongings as SVG strings and joins them into scenes of a few
 * people. `anybody` rolls a person's colours and clothes, `passerby` paints that person in a pose,
 * and the scenes in `everybody` set the results along a pavement that may slope. Things that are
 * held are placed by plain numbers matching the hand positions in `passerby`, so both have to
 * change together. Chance comes from the `roll` that is passed in, and the order of the rolls
 * decides who appears.
 */
import { shade } from '../paint/colour.ts';
import { lined } from './house.ts';
import { shadow } from '../paint/iso.ts';
import { at, circle, ellipse, group, path, polygon, rect, stroke, type Svg } from '../paint/svg.ts';

// People who belong to the ground, large enough to be met at a glance. Each stands at (0, 0) and looks to the right.

const INK = '#3a2238';

export interface Passerby {
  top: string;
  legs: string;
  hair: string;
  skin: string;
  /** What they wear over or instead of that. */
  wears?: 'dress' | 'cap' | 'helmet' | 'straw' | 'apron';
  /** Hair that falls on the shoulders. */
  isLong?: boolean;
  /**
   * The figure is built at full size and then scaled by 0.72 about its feet, so outline and shadow
   * shrink with it and 38 becomes some 27.
   */
  isChild?: boolean;
}

/** What the arm at the front does; both do it when somebody cheers. */
export type Pose = 'stands' | 'walks' | 'waves' | 'holds' | 'cheers' | 'sits';

/**
 * The first tone stands here twice, which gives it two chances in five.
 */
const skins = ['#fbd3b2', '#f3bf96', '#d79a6c', '#a86f48', '#fbd3b2'];
const hairs = ['#5a3524', '#2f2430', '#c9833a', '#8a4a2a', '#f0c25a', '#3a2a3a'];
/**
 * White must be spelt exactly like this, because `passerby` compares the string to give a white
 * top a sleeve that shows.
 */
const tops = ['#f0526c', '#2f9fe8', '#ffc02e', '#3fb878', '#9a6fe0', '#ff8a3c', '#ffffff', '#1fa58f', '#ff8fb4'];
const trousers = ['#33508a', '#5a4a6a', '#e8dcc4', '#2f6f9a', '#7a4a3a'];

/** Somebody else at every throw. */
export function anybody(roll: () => number): Passerby {
  // A roll of 0.99 on five entries gives floor(4.95) = 4, the last one. A roll of 1 would reach
  // past the end and give undefined, so rolls have to stay below 1.
  const of = <T>(list: readonly T[]): T => list[Math.floor(roll() * list.length)];
  // Six rolls go to each person: hair, kind, then the four colours in the order of the object
  // below. Reordering them changes who comes out of the same rolls. With even rolls some 30 in 100
  // wear a dress and 10 in 100 a cap.
  const isLong = roll() < 0.5;
  const kind = roll();
  return {
    top: of(tops),
    legs: of(trousers),
    hair: of(hairs),
    skin: of(skins),
    isLong,
    wears: isLong ? (kind < 0.6 ? 'dress' : undefined) : kind < 0.2 ? 'cap' : undefined,
  };
}

/** Some 38 high; a child reaches to the others' shoulders. Who walks has his legs so far apart, from 1 to -1 and back. */
export function passerby(who: Passerby, pose: Pose = 'stands', isSeen = true, stride = 1): Svg {
  // Heights are negative, as y grows downward in SVG: hips at -11, shoulders at -20, the top of
  // the skull at -37.4.
  const { top, legs, hair, skin, wears, isLong, isChild } = who;
  const dark = shade(top, 0.8);
  const isDress = wears === 'dress';
  // At stride 1 the feet are at -6 and 6, at 0 they are at -2.4 and 2.4, and at -1 they have
  // crossed to 1.2 and -1.2.
  const step = pose === 'walks' ? 3.6 * stride : 0;
  const leg = (from: number, to: number): Svg =>
    pose === 'sits'
      ? stroke(
          [
            [from, -11],
            [from + 6, -10],
            [from + 7, -2],
          ],
          isDress ? skin : legs,
          4,
        )
      : stroke(
          [
            [from, -11],
            [to, -2.4],
          ],
          isDress ? skin : legs,
          4,
        ) + ellipse(to + 1, -1.2, 3, 1.7, '#4a3040');
  const arm = (x: number, hand: readonly [number, number], colour: string): Svg =>
    stroke([[x, -20], hand], colour, 3.6) + circle(...hand, 2, skin);
  // Where the front hand ends in each pose. Walking moves it from x 8.4 at stride 1 to 1.6 at -1.
  // Balloon, lead, bags and pram further down are set to meet these points.
  const hands = {
    stands: [6.6, -12],
    walks: [5 + 3.4 * stride, -13.6],
    waves: [12, -29],
    holds: [10, -17],
    cheers: [11, -31],
    sits: [8, -13],
  } as const;
  // This arm swings against the front one: its hand is at -8 when the other is at 8.4. Apart from
  // walking and cheering it simply hangs.
  const back =
    pose === 'cheers'
      ? ([-11, -31] as const)
      : pose === 'walks'
        ? ([-4.6 - 3.4 * stride, -13] as const)
        : ([-6.4, -12] as const);
  const body = isDress
    ? path('M-4.4 -23h8.800l3.800 15q-8.200 3.200 -16.400 0z', top) +
      path('M1 -23h3.400l3.800 15q-2.200 1 -5 1.300z', dark)
    : path('M-5.200 -21q0 -2.400 2.600 -2.400h5.200q2.600 0 2.600 2.400v11.400h-10.400z', top) +
      path('M2 -23.400h.6q2.600 0 2.600 2.400v11.400h-3.200z', dark) +
      (wears === 'apron' ? path('M-2.600 -20h6v11h-6z', '#ffffff') : '');
  const skull = circle(0, -30, 7.4, hair);
  // With the face seen, long hair is a strip of 8 painted before body and skull. Otherwise it is
  // 14.8 wide and painted after them, or they would hide it.
  const locks = isLong ? rect(-7.4, -30, isSeen ? 8 : 14.8, 9.6, hair, 3.4) : '';
  const face = isSeen
    ? circle(1.7, -28.7, 5.9, skin) +
      path(
        'M-5.600 -29.500Q-4 -37.600 2.400 -36.800Q7.800 -35.800 7.600 -30.600Q4.800 -33.400 1.400 -32.800Q-2.600 -32.200 -3.400 -28z',
        hair,
      )
    : '';
  const look = isSeen
    ? circle(1.7, -28.3, 1.05, INK) +
      circle(5.7, -28.3, 1.05, INK) +
      stroke(
        [
          [2.6, -25.5],
          [4, -25],
          [5.2, -25.6],
        ],
        '#b0503c',
        0.9,
      )
    : '';
  // A cap borrows the colour of the legs, so it needs no roll of its own. Its brim juts out to the
  // right when the face is seen and spans the whole head when not.
  const hat =
    wears === 'cap' || wears === 'helmet'
      ? path('M-7.600 -31a7.600 7.400 0 0 1 15.200 0z', wears === 'cap' ? shade(legs, 1.2) : '#ffc52e') +
        rect(isSeen ? 1 : -8, -32.2, isSeen ? 10.4 : 16, 2.4, wears === 'cap' ? legs : '#e8962a', 1.2)
      : wears === 'straw'
        ? ellipse(0.6, -32.6, 11, 3.4, '#e9bf62') + path('M-5.600 -33a6 6.400 0 0 1 12 0z', '#f6d88a')
        : '';
  // Later pieces cover earlier ones, so the order runs from the far arm to the near arm and the
  // hat. A white sleeve turns blue-grey, or it would vanish against the white body.
  const drawing =
    arm(-4.4, back, dark) +
    (isSeen ? locks : '') +
    leg(-2.4, -2.4 - step) +
    leg(2.4, 2.4 + step) +
    body +
    skull +
    face +
    (isSeen ? '' : locks) +
    arm(4.6, hands[pose], top === '#ffffff' ? '#e4ecf4' : shade(top, 1.08)) +
    hat;
  const whole = shadow(3, 0, 10, 4.2, 0.28) + lined(drawing, 2.2) + look;
  return isChild ? group(whole, 'scale(0.72)') : whole;
}

/** Turned to the left. */
export const facingLeft = (drawing: Svg): Svg => group(drawing, 'scale(-1 1)');

// ── What they have with them ─────────────────────────────────────────────────────────────────────────────────────────

export const shoppingBag = (colour: string): Svg =>
  lined(
    stroke(
      [
        [-2, -9],
        [0, -13],
        [2, -9],
      ],
      shade(colour, 0.7),
      1.2,
    ) +
      rect(-4, -9, 8, 9, colour, 1) +
      rect(-4, -6, 8, 2, '#ffffff'),
    1.8,
  );

/**
 * The string begins at (0, 0), the point that is laid into a hand.
 */
const balloon = (colour: string): Svg =>
  stroke(
    [
      [0, 0],
      [1.5, -12],
      [0.5, -20],
    ],
    '#5a4a6a',
    0.9,
  ) +
  lined(ellipse(0.5, -27, 6, 7.2, colour), 1.8) +
  ellipse(-1.6, -30, 1.7, 2.4, '#ffffff', { 'fill-opacity': 0.75 });

const dog = (colour: string): Svg =>
  shadow(1, 0, 9, 3, 0.24) +
  lined(
    stroke(
      [
        [-6, -8],
        [-9.5, -12.5],
      ],
      colour,
      2.4,
    ) +
      [-5, -2.5, 3, 5.5].map((x) => rect(x - 1.1, -5, 2.4, 5, shade(colour, 0.86), 1)).join('') +
      rect(-7, -10, 14, 6.4, colour, 3) +
      circle(8, -11.5, 4.4, colour) +
      rect(9.5, -11.7, 5, 3.4, shade(colour, 1.2), 1.6) +
      ellipse(5.4, -11.5, 1.8, 3.4, shade(colour, 0.66)),
    1.8,
  ) +
  circle(9.2, -12.7, 0.9, INK) +
  circle(14, -11, 1, INK);

const pram = (colour: string): Svg =>
  shadow(2, 0, 12, 4, 0.24) +
  lined(
    stroke(
      [
        [-7, -12],
        [-13, -17],
      ],
      '#6a5a7a',
      1.8,
    ) +
      path('M-8 -13h17q0 8.500 -8.500 8.500t-8.500 -8.500z', colour) +
      path('M0 -13.500v-9q9.500 0 9.500 9z', shade(colour, 0.78)) +
      circle(-4.5, -2.8, 2.8, '#ffffff') +
      circle(5.5, -2.8, 2.8, '#ffffff'),
    1.8,
  );

export const ball = (colour = '#ffffff'): Svg =>
  shadow(1.5, 0, 4.5, 2, 0.24) + lined(circle(0, -3.6, 3.6, colour), 1.6) + circle(-0.6, -4, 1.3, INK);

export const guitar = (): Svg =>
  lined(
    group(
      rect(2, -1.1, 13, 2.2, '#7a4a2a') + ellipse(-1, 0, 4.4, 3.6, '#e0934a') + ellipse(3, 0, 3, 2.6, '#e0934a'),
      'rotate(-24)',
    ),
    1.8,
  );

// ── Who is met on the pavement ───────────────────────────────────────────────────────────────────────────────────────

/** A few people with something to do, some 50 wide; the pavement falls by `slope` from left to right. */
export type Company = (roll: () => number, slope: number) => Svg;

const bright = ['#f0526c', '#ffc02e', '#2f9fe8', '#3fb878', '#9a6fe0'];
const one = (roll: () => number): string => bright[Math.floor(roll() * bright.length)];
/** Each at his place along the pavement, the furthest first. */
const along = (slope: number, ...people: readonly (readonly [x: number, drawing: Svg])[]): Svg =>
  people
    .toSorted((a, b) => (a[0] - b[0]) * slope)
    .map(([x, drawing]) => at(x, x * slope, drawing))
    .join('');

/**
 * `satisfies` checks every entry but keeps the names known, which `walking` relies on. People are
 * rolled in the order written, before `along` sorts them, so the slope changes who is painted
 * first but not who appears.
 */
const everybody = {
  talk: (roll, slope) =>
    along(slope, [-9, passerby(anybody(roll), 'holds')], [10, facingLeft(passerby(anybody(roll)))]),
  // A child's hand is at (10, -17) times 0.72, about (7.2, -12.2), and the string starts close to
  // it at (7, -13).
  family: (roll, slope) =>
    along(
      slope,
      [-16, passerby(anybody(roll), 'walks')],
      [1, at(7, -13, balloon(one(roll))) + passerby({ ...anybody(roll), isChild: true }, 'holds')],
      [17, passerby(anybody(roll), 'walks')],
    ),
  // The lead is drawn with the person and ends 31 to the right, at -12 + 31 = 19. That is 4 past
  // the dog's middle, where its head begins; 26 * slope lets the lead follow the pavement down.
  dogWalk: (roll, slope) =>
    along(
      slope,
      [
        -12,
        passerby(anybody(roll), 'holds') +
          stroke(
            [
              [10, -17],
              [19, -9 + 26 * slope],
              [31, -11 + 26 * slope],
            ],
            '#b0503c',
            1.1,
          ),
      ],
      [15, dog(roll() < 0.5 ? '#d99a5a' : '#f4ead8')],
    ),
  // At the default stride the hand is at (8.4, -13.6), inside the handle that reaches from -12 up
  // to -16.
  shoppers: (roll, slope) =>
    along(
      slope,
      [-11, passerby(anybody(roll), 'walks') + at(9, -3, shoppingBag(one(roll)))],
      [11, passerby(anybody(roll), 'walks') + at(9, -3, shoppingBag(one(roll)))],
    ),
  // The hand is at -12 + 10 = -2 and the handle ends at 13 - 13 = 0, both 17 up on level ground,
  // so they touch.
  pram: (roll, slope) => along(slope, [-12, passerby(anybody(roll), 'holds')], [13, pram(one(roll))]),
  friends: (roll, slope) =>
    along(slope, [-15, passerby(anybody(roll), 'waves')], [16, facingLeft(passerby(anybody(roll), 'waves'))]),
  alone: (roll, slope) => along(slope, [0, passerby(anybody(roll), 'walks')]),
} satisfies Record<string, Company>;

export const companies: readonly Company[] = Object.values(everybody);
/** Those who are on their way. */
export const walking: readonly Company[] = [everybody.family, everybody.shoppers, everybody.dogWalk, everybody.alone];

/** On a blanket around a basket, some 60 wide. */
export function picnic(roll: () => number): Svg {
  const cloth = polygon(
    [
      [-30, 0],
      [0, -17],
      [30, 0],
      [0, 17],
    ],
    one(roll),
  );
  // Three parallel stripes from the upper left edge of the cloth to the lower right one. For n = 0
  // the stripe runs from (-15, -8.5) to (15, 8.5), the middles of both edges.
  const checks = [-0.5, 0, 0.5].flatMap((n) => [
    stroke(
      [
        [-30 + 15 * (n + 1), -8.5 * (n + 1)],
        [15 * (n + 1), 17 - 8.5 * (n + 1)],
      ],
      '#ffffff',
      2.2,
      { 'stroke-opacity': 0.8 },
    ),
  ]);
  const basket = lined(rect(-5, -7, 10, 7, '#c98a4c', 1.5) + rect(-5, -8.5, 10, 3, '#e8b46c', 1), 1.8);
  return (
    lined(cloth, 1.8) +
    checks.join('') +
    at(-15, 0, passerby(anybody(roll), 'sits')) +
    at(2, 3, basket) +
    at(19, 3, facingLeft(passerby(anybody(roll), 'sits')))
  );
}
