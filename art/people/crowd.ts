// People who celebrate with the player, at the foot of the stages on which the great moments are held.
import { mix, shade } from '../paint/colour.ts';
import { cuff, handUp, limb, sleeved } from './arms.ts';
import { wholeArm } from './attitudes.ts';
import { mirrored } from '../paint/form.ts';
import { icon } from '../paint/icon.ts';
import { line } from '../paint/halves.ts';
import { person, type Person } from './person.ts';
import { at, circle, gradient, group, path, type Point, polygon, starPoints, type Svg } from '../paint/svg.ts';
import { staff } from './workforce.ts';

const MOODS = ['laughs', 'beams', 'grins', 'laughs', 'beams', 'winks'] as const;

type Hand = 'fist' | 'palm' | 'flag';
/** What somebody waves; a flag has a colour of its own, and other things are of the icon set. */
type Waved = Exclude<Hand, 'flag'> | { flag: string } | { thing: string };

/** On a stick that is held at the origin. */
function flag(colour: string): Svg {
  const cloth = gradient(
    [
      [0, shade(colour, 1.25)],
      [0.4, colour],
      [0.62, shade(colour, 0.72)],
      [1, shade(colour, 1.1)],
    ],
    'right',
  );
  return (
    cloth.define +
    line('M0 40V-190', '#f3d9a0', 9) +
    line('M-2 40V-190', '#fff6dc', 3) +
    path('M4 -188Q52 -214 96 -190T176 -196V-96Q138 -76 96 -92T4 -88Z', cloth.fill) +
    polygon(starPoints(88, -142, 30, 13), '#ffffff', { 'fill-opacity': 0.9 }) +
    circle(0, -194, 9, '#ffd35c')
  );
}

/** The arm on the left of the picture, thrown up from the shoulder. */
function arm(who: Person, waves: Waved): Svg {
  const { suit = '#3b4a7a', shirt = '#ffffff', skin = '#fbd3b8', tie = shirt, wear = 'tie' } = who;
  const isBare = wear === 'tee' || wear === 'polo' || wear === 'dungarees';
  const held = typeof waves === 'string' ? '' : 'flag' in waves ? flag(waves.flag) : icon(waves.thing, -66, -186, 132);
  const hand = group(held + handUp(skin, waves === 'palm'), 'translate(20 128) rotate(-4)');
  const shoulder = [114, 356] as const;
  const forearm = [
    [40, 270],
    [16, 206],
    [20, 134],
  ] as const;
  return isBare
    ? hand +
        limb(skin, forearm, [25, 23], mix(shade(skin, 0.82), '#b0402c', 0.2)) +
        cuff(wear === 'dungarees' ? tie : shirt, forearm) +
        limb(suit, [shoulder, [54, 330], [30, 246]], [42, 33])
    : hand + sleeved({ woman: false, skin, suit, shirt, tie, wear }, [shoulder, [-2, 292], [20, 134]]);
}

/** Somebody from the waist up who throws up both arms, in the middle of 360 by 440. */
export function cheering(who: Person, left?: Waved, right?: Waved): Svg {
  const free = { ...who, holds: undefined, gesture: undefined };
  return (left ? arm(free, left) : '') + (right ? mirrored(360, arm(free, right)) : '') + person({ ...free, lean: 0 });
}

const glad = { holds: undefined, gesture: undefined, lean: 0, mood: 'laughs' } as const;

/** Behind somebody 360 wide: one of his arms, and the other likewise. */
function armsOf(who: Person, elbow: Point, wrist: Point, hand: (skin: string) => Svg): Svg {
  const { suit = '#3b4a7a', shirt = '#ffffff', skin = '#fbd3b8', tie = shirt, wear = 'tie', woman = false } = who;
  const one =
    group(hand(skin), `translate(${wrist[0]} ${wrist[1]})`) +
    wholeArm({ woman, skin, suit, shirt, tie, wear }, [112, 356], elbow, wrist);
  return one + mirrored(360, one);
}

/** Somebody who lifts something above his head, 360 wide; his hands lie behind it. */
export const lifting = (who: Person, elbow: Point = [-6, 214], wrist: Point = [62, 72]): Svg =>
  armsOf(who, elbow, wrist, (skin) => group(handUp(skin, true), 'translate(4 -6) rotate(14)')) +
  person({ ...who, ...glad });

const named = (...numbers: readonly number[]): Person[] => numbers.map((number) => staff[number]);
const clad = (people: readonly Person[], ...outfits: readonly Partial<Person>[]): Person[] =>
  people.map((who, n) => ({ ...who, ...outfits[n % outfits.length] }));

interface Team {
  people: readonly Person[];
  /** The colours of their flags, where they have any. */
  flags?: readonly string[];
  /** What they hold up instead. */
  things?: readonly string[];
  /** They stand in pairs beside one in front, not in a row. */
  inPairs?: boolean;
}

const teams = {
  staff: { people: named(2, 8, 11, 20, 29), flags: ['#ff9440', '#2f9fe8'] },
  students: {
    people: clad(
      named(25, 6, 19, 12, 3),
      { hat: 'mortarboard', hatColour: '#3b3f9a', wear: 'scarf', suit: '#3b3f9a', tie: '#ffc53d' },
      { hat: 'mortarboard', hatColour: '#8f2f5c', wear: 'scarf', suit: '#8f2f5c', tie: '#8fe0d0' },
    ),
    things: ['scroll', 'bouquet'],
    inPairs: true,
  },
  fans: {
    people: clad(
      named(16, 33, 5, 22, 7),
      { hat: undefined, wear: 'hoodie', suit: '#ff6b9a', shirt: '#ffffff' },
      { hat: 'cap', hatColour: '#ffc53d', wear: 'tee', suit: '#37b6f0' },
      { hat: 'hairband', hatColour: '#ffe27a', wear: 'polo', suit: '#5fd08a', shirt: '#ffffff' },
    ),
    things: ['glowing-star', 'camera-with-flash'],
    inPairs: true,
  },
  company: { people: named(4, 9, 14, 21, 10), flags: ['#37b6f0', '#ff9440'] },
  builders: {
    people: clad(
      named(13, 6, 19, 24, 3),
      { hat: 'helmet', hatColour: '#ffc53d', wear: 'dungarees', suit: '#f07a2c', shirt: '#fff2d8' },
      { hat: 'helmet', hatColour: '#f7fbfd', wear: 'dungarees', suit: '#2f7fc0', shirt: '#ffe08a' },
      { hat: 'helmet', hatColour: '#ff7a3c', wear: 'dungarees', suit: '#3a9b72', shirt: '#ffffff' },
    ),
    flags: ['#ffc53d', '#2f9fe8'],
  },
  shopkeepers: {
    people: clad(
      named(0, 17, 12, 23, 26),
      { hat: 'toque', hatColour: '#ffffff', wear: 'apron', suit: '#eef6fa', tie: '#e5384f' },
      { hat: 'kerchief', hatColour: '#1fa58f', wear: 'apron', suit: '#ffe9c4', tie: '#1fa58f' },
      { hat: 'straw', hatColour: '#f2cf7a', wear: 'apron', suit: '#e3f0ff', tie: '#f08a24' },
    ),
    flags: ['#1fa58f', '#ff6b8a'],
  },
  inventors: {
    people: clad(
      named(28, 11, 30, 18, 7),
      { hat: undefined, wear: 'open', suit: '#f4fafd', shirt: '#8fd8e8', has: ['goggles'] },
      { hat: undefined, wear: 'tie', suit: '#f4fafd', tie: '#ff8a3c', glasses: 'round' },
    ),
    flags: ['#ff9440', '#5f7cf0'],
  },
  clan: {
    people: clad(
      named(5, 16, 22, 25, 34),
      { wear: 'tee', suit: '#2f7fe8' },
      { wear: 'hoodie', suit: '#ffb52e', shirt: '#ffffff' },
      { wear: 'polo', suit: '#2f7fe8', shirt: '#ffffff' },
    ),
    flags: ['#2f7fe8', '#2f7fe8'],
  },
  bankers: {
    people: clad(
      named(4, 21, 33, 9, 30),
      { hat: undefined, wear: 'tie', suit: '#2f4a8c', tie: '#ffc53d' },
      { hat: undefined, wear: 'bow', suit: '#2f8f6a', shirt: '#ffffff', tie: '#ffe27a' },
      { hat: undefined, wear: 'vest', suit: '#8a3f6a', shirt: '#fff6dc', tie: '#ffc53d' },
    ),
    things: ['money-bag', 'chart-increasing'],
    inPairs: true,
  },
  sailors: {
    people: clad(
      named(1, 22, 32, 27, 12),
      { hat: 'peaked', hatColour: '#f7fbfd', wear: 'uniform', suit: '#24508e' },
      { hat: 'beanie', hatColour: '#e5384f', wear: 'stripes', suit: '#f7fbfd', tie: '#2f6fc0' },
      { hat: 'kerchief', hatColour: '#2f6fc0', wear: 'stripes', suit: '#f7fbfd', tie: '#e5384f' },
    ),
  },
  guests: {
    people: clad(
      named(31, 33, 14, 35, 10),
      { hat: undefined, wear: 'bow', suit: '#7a2f86', tie: '#ffc53d' },
      { hat: undefined, wear: 'tie', suit: '#1f2a4f', tie: '#ffc53d' },
      { hat: undefined, wear: 'scarf', suit: '#d0568a', tie: '#fff0c0' },
    ),
    things: ['party-popper', 'balloon'],
    inPairs: true,
  },
} satisfies Record<string, Team>;
export type TeamName = keyof typeof teams;

/** How they stand, the hindmost first: middle, depth below the edge, size, and what each hand does. */
type Place = readonly [x: number, drop: number, size: number, left?: Hand, right?: Hand];

const ROW: readonly Place[] = [
  [375, 24, 0.6, 'palm', 'fist'],
  [18, 30, 0.84, undefined, 'palm'],
  [732, 30, 0.84, 'palm', undefined],
  [204, 78, 0.74, 'fist', 'flag'],
  [546, 78, 0.74, 'flag', 'fist'],
];
const PAIRS: readonly Place[] = [
  [268, 6, 0.62, 'palm', 'fist'],
  [482, 6, 0.62, 'fist', 'palm'],
  [70, 74, 0.86, undefined, 'flag'],
  [680, 74, 0.86, 'flag', undefined],
  [375, 124, 0.74],
];
/** The middle is left to a button. */
const ASIDE: readonly Place[] = [
  [14, 80, 0.86, undefined, 'palm'],
  [736, 80, 0.86, 'palm', undefined],
  [122, 102, 0.76, undefined, 'palm'],
  [628, 102, 0.76, 'palm', undefined],
];

/** As high as the hats of the outer ones reach. */
export const CROWD_HEIGHT = 360;

/** People 750 wide who stand on the line y = 0, higher at the sides, so that the middle stays free for words. */
export function cheers(team: TeamName, isAside = false): Svg {
  const { people, flags = [], things = [], inPairs }: Team = teams[team];
  const waved: readonly Waved[] = [...flags.map((flag) => ({ flag })), ...things.map((thing) => ({ thing }))];
  return (isAside ? ASIDE : inPairs ? PAIRS : ROW)
    .map(([x, drop, size, ...hands], n) => {
      const [left, right] = hands.map((hand) => (hand === 'flag' ? (waved.at(n % 2) ?? 'palm') : hand));
      return at(x - 180 * size, drop - 440 * size, cheering({ ...people[n], mood: MOODS[n] }, left, right), size);
    })
    .join('');
}

/** Somebody lifts a prize between two who cheer him; they stand on the line y = 0, some 620 wide. */
export function victors([hero, left, right]: readonly [Person, Person, Person], prize: Svg): Svg {
  const beside = (who: Person, x: number, ...hands: [Waved?, Waved?]): Svg =>
    at(x - 133, -272, cheering({ ...who, mood: 'laughs' }, ...hands), 0.74);
  return (
    beside(left, -216, 'fist') + beside(right, 216, undefined, 'fist') + at(-153, -346, lifting(hero), 0.85) + prize
  );
}

/** Two at either edge, on the line y = 0: the middle is left to buttons. */
export function supporters(width: number): Svg {
  const { people } = teams.clan;
  const [blue, red] = ['#2f9fe8', '#f0647a'];
  const places: readonly (readonly [x: number, drop: number, size: number, left?: Waved, right?: Waved])[] = [
    [166, 84, 0.45, undefined, 'palm'],
    [width - 166, 84, 0.45, 'palm', undefined],
    [54, 72, 0.5, undefined, { flag: blue }],
    [width - 54, 72, 0.5, { flag: red }, undefined],
  ];
  return places
    .map(([x, drop, size, ...hands], n) =>
      at(x - 180 * size, drop - 440 * size, cheering({ ...people[n], mood: MOODS[n] }, ...hands), size),
    )
    .join('');
}

/** The same people when it has come to nothing. */
export function sighs(team: TeamName): Svg {
  const { people, inPairs }: Team = teams[team];
  const stand = ([x, drop, size]: Place, n: number): Svg => {
    const who: Person = {
      ...people[n],
      mood: n % 3 === 1 ? 'wonders' : 'sad',
      tilt: n % 2 ? 7 : -7,
      turn: x < 375 ? 1 : -1,
      holds: undefined,
      gesture: undefined,
    };
    return at(x - 180 * size, drop - 440 * size, person(who), size);
  };
  return (inPairs ? PAIRS : ROW).map(stand).join('');
}
