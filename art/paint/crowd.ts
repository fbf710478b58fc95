// People who celebrate with the player, at the foot of the stages on which the great moments are held.
import { mix, shade } from './colour.ts';
import { mirrored } from './form.ts';
import { line } from './halves.ts';
import { person, type Person } from './person.ts';
import { at, circle, ellipse, gradient, group, path, polygon, rect, starPoints, type Svg } from './svg.ts';
import { staff } from './workforce.ts';

const MOODS = ['laughs', 'beams', 'grins', 'laughs', 'beams', 'winks'] as const;

type Hand = 'fist' | 'palm' | 'flag';
/** What somebody waves; a flag has a colour of its own. */
type Waved = Exclude<Hand, 'flag'> | { flag: string };

/** A hand in the air about its wrist, its fingers upwards. */
function handUp(skin: string, isOpen: boolean): Svg {
  const dark = mix(shade(skin, 0.7), '#b0402c', 0.25);
  const light = mix(skin, '#fff3e0', 0.4);
  if (!isOpen) {
    return (
      rect(-25, -50, 50, 50, dark, 20) +
      rect(-22, -47, 44, 45, skin, 18) +
      [-13, -1, 11].map((x) => line(`M${x} -45V-26`, dark, 3, { 'stroke-opacity': 0.55 })).join('') +
      line('M-20 -18Q-2 -24 10 -14', dark, 4, { 'stroke-opacity': 0.6 }) +
      line('M-16 -42Q-8 -46 2 -45', light, 4)
    );
  }
  const fingers = [
    [-30, -66],
    [-11, -80],
    [9, -80],
    [28, -66],
  ];
  const thumb = 'M16 -12L40 -34';
  return (
    [dark, skin]
      .map((colour, n) => {
        const width = n ? 13 : 18;
        return (
          fingers.map(([x, y]) => line(`M${x * 0.5} -28L${x} ${y}`, colour, width)).join('') +
          line(thumb, colour, width) +
          ellipse(0, -22, 23 - 2.5 * n, 26 - 2.5 * n, colour)
        );
      })
      .join('') + ellipse(-6, -26, 9, 11, light, { 'fill-opacity': 0.7 })
  );
}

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
function arm({ suit = '#3b4a7a', shirt = '#ffffff', skin = '#fbd3b8', wear }: Person, waves: Waved): Svg {
  const sleeve = wear === 'vest' || wear === 'apron' ? shirt : suit;
  const [elbow, wrist] = [
    [30, 236],
    [18, 124],
  ];
  const isBare = wear === 'tee' || wear === 'polo' || wear === 'dungarees';
  const forearm = `M${elbow[0]} ${elbow[1]}L${wrist[0]} ${wrist[1]}`;
  const limb = `M104 344Q${elbow[0] + 16} 306 ${elbow[0]} ${elbow[1]}`;
  const turn = Math.round((wrist[0] - elbow[0]) * 0.5);
  const held = typeof waves === 'object' ? flag(waves.flag) : '';
  return (
    line(limb, shade(sleeve, 0.62), 62) +
    line(forearm, isBare ? mix(shade(skin, 0.7), '#b0402c', 0.25) : shade(sleeve, 0.62), 49) +
    line(forearm, isBare ? skin : sleeve, 43) +
    line(limb, sleeve, 56) +
    line(`M${elbow[0] - 9} ${elbow[1] + 20}L${wrist[0] - 9} ${wrist[1] + 12}`, '#ffffff', 7, {
      'stroke-opacity': 0.28,
    }) +
    (isBare ? '' : line(`M${wrist[0] - 14} ${wrist[1] + 4}h28`, shirt, 18)) +
    group(held + handUp(skin, waves === 'palm'), `translate(${wrist[0]} ${wrist[1]}) rotate(${turn})`)
  );
}

/** Somebody from the waist up who throws up both arms, in the middle of 360 by 440. */
function cheering(who: Person, left?: Waved, right?: Waved): Svg {
  const free = { ...who, holds: undefined, gesture: undefined };
  return (left ? arm(free, left) : '') + (right ? mirrored(360, arm(free, right)) : '') + person({ ...free, lean: 0 });
}

const named = (...numbers: readonly number[]): Person[] => numbers.map((number) => staff[number]);
const clad = (people: readonly Person[], ...outfits: readonly Partial<Person>[]): Person[] =>
  people.map((who, n) => ({ ...who, ...outfits[n % outfits.length] }));

interface Team {
  people: readonly Person[];
  /** The colours of their flags, where they have any. */
  flags?: readonly string[];
}

const teams = {
  staff: { people: named(2, 8, 15, 20, 29), flags: ['#ff9440', '#2f9fe8'] },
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
  const { people, flags = [] }: Team = teams[team];
  return (isAside ? ASIDE : ROW)
    .map(([x, drop, size, ...hands], n) => {
      const flag = flags.at(n % 2);
      const [left, right] = hands.map((hand) => (hand === 'flag' ? (flag ? { flag } : 'palm') : hand));
      return at(x - 180 * size, drop - 440 * size, cheering({ ...people[n], mood: MOODS[n] }, left, right), size);
    })
    .join('');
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
export const sighs = (team: TeamName): Svg =>
  ROW.map(([x, drop, size], n) => {
    const who: Person = {
      ...teams[team].people[n],
      mood: n % 3 === 1 ? 'wonders' : 'sad',
      tilt: n % 2 ? 7 : -7,
      turn: x < 375 ? 1 : -1,
      holds: undefined,
      gesture: undefined,
    };
    return at(x - 180 * size, drop - 440 * size, person(who), size);
  }).join('');
