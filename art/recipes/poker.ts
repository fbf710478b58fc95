import { lettering } from '../paint/letters.ts';
import { icon } from '../paint/icon.ts';
import { person, type Person } from '../paint/person.ts';
import { goldDrift } from '../paint/treasure.ts';
import {
  at,
  circle,
  clipped,
  ellipse,
  gradient,
  group,
  path,
  polygon,
  rect,
  starPoints,
  type Svg,
  times,
} from '../paint/svg.ts';
import { moulded, raised } from '../paint/moulded.ts';
import { halo } from '../paint/sunburst.ts';
import { field, plaque } from '../paint/widgets.ts';
import { picture, pictures, type Recipe } from '../recipe.ts';

const [RED, BLACK] = ['#d8273c', '#22303c'];
const FELT = '#1c7a55';

/** Each in a box of 100. */
const SUITS: Record<string, { colour: string; draw: (colour: string) => Svg }> = {
  FangKuai: {
    colour: RED,
    draw: (fill) => path('M50 4C60 24 74 40 88 50C74 60 60 76 50 96C40 76 26 60 12 50C26 40 40 24 50 4Z', fill),
  },
  HongTao: {
    colour: RED,
    draw: (fill) =>
      path(
        'M50 94C22 70 6 52 6 32C6 15 18 6 30 6C40 6 47 12 50 22C53 12 60 6 70 6C82 6 94 15 94 32C94 52 78 70 50 94Z',
        fill,
      ),
  },
  HeiTao: {
    colour: BLACK,
    draw: (fill) =>
      path(
        'M50 4C76 28 94 44 94 62C94 76 84 83 74 83C64 83 57 78 53 70C54 82 58 90 66 96H34C42 90 46 82 47 70C43 78 36 83 26 83C16 83 6 76 6 62C6 44 24 28 50 4Z',
        fill,
      ),
  },
  MeiHua: {
    colour: BLACK,
    draw: (fill) =>
      circle(50, 27, 22, fill) +
      circle(27, 58, 22, fill) +
      circle(73, 58, 22, fill) +
      rect(40, 34, 20, 26, fill) +
      path('M47 54H53C53 78 58 90 66 96H34C42 90 47 78 47 54Z', fill),
  },
};

const suit = (name: string, size: number): Recipe => {
  const { colour, draw } = SUITS[name];
  return picture(size, size, () => group(draw(colour), `scale(${size / 100})`));
};

/** "10" takes the room of one letter. */
function rank(num: number, colour: string): Recipe {
  const sign = { 11: 'J', 12: 'Q', 13: 'K', 14: 'A' }[num] ?? String(num);
  return picture(56, 68, () =>
    group(lettering(sign, 0, 34, 60, colour), `translate(28 0) scale(${num === 10 ? 0.7 : 1} 1)`),
  );
}

const ranks = Array.from({ length: 13 }, (_, n) => n + 2);
const both = (name: string, colour: string) =>
  Object.fromEntries(ranks.map((num) => [`${name}_${num}_png`, rank(num, colour)]));

/** What makes a hand, as five small cards: of one rank they have one colour, a row of ranks rises, and grey ones do not count. */
const FIGURES: Record<number, { colours: string; rises?: true }> = {
  3: { colours: 'aaaa.' },
  4: { colours: 'aaabb' },
  5: { colours: 'ccccc' },
  6: { colours: 'ddddd', rises: true },
  7: { colours: 'aaa..' },
  8: { colours: 'aabb.' },
  9: { colours: 'aa...' },
  10: { colours: 'd....' },
};
const PAINTS: Record<string, string> = { a: '#ffc53d', b: '#5fc3f5', c: '#ff7d8e', d: '#9df08a', '.': '#8fb0a2' };

const figure = ({ colours, rises }: (typeof FIGURES)[number]): Recipe =>
  picture(46, 46, () =>
    [...colours]
      .map((paint, n) => rect(1 + n * 9, rises ? 24 - n * 4.5 : 13, 8, 21, PAINTS[paint], 2, { stroke: '#0d3f2c' }))
      .join(''),
  );

const DEALER: Person = {
  skin: '#e8b48c',
  hair: '#3a2a24',
  cut: 'swept',
  beard: 'moustache',
  suit: '#a8243c',
  wear: 'vest',
  tie: '#ffc53d',
  mood: 'smiles',
};

/** He waits for somebody to play, behind the day's stakes. */
const dealer = (): Svg => {
  const fan = (x: number, turn: number): Svg =>
    times(3, (n) => {
      const { colour, draw } = SUITS[['HongTao', 'HeiTao', 'FangKuai'][n]];
      const face =
        rect(-30, -84, 60, 84, '#2b1626', 10) +
        rect(-27, -81, 54, 78, '#ffffff', 8) +
        group(draw(colour), 'translate(-18 -62) scale(0.36)');
      return group(face, `translate(${x + n * 16} 186) rotate(${turn + (n - 1) * 16})`);
    });
  return clipped(
    rect(0, 0, 470, 204, '#000000', 0),
    halo(235, 96, 200, '#e6ffc0', 0.5) +
      raised(at(131, -16, person(DEALER), 0.58), 7, '#04201a') +
      raised(fan(68, -8) + fan(370, 8), 6, '#04201a') +
      raised(
        goldDrift(490, 206, 13, (x) => 30 * (Math.abs(x - 235) / 235) - 4),
        5,
        '#04201a',
      ),
  );
};

const table = (): Svg => {
  const felt = gradient(
    [
      [0, '#2fa173'],
      [0.7, FELT],
      [1, '#11573b'],
    ],
    'radial',
  );
  const ghosts = Object.values(SUITS)
    .map(({ draw }, n) => group(draw('#ffffff'), `translate(${60 + 150 * n} ${n % 2 ? 612 : 560}) scale(1.2)`))
    .join('');
  return (
    felt.define +
    clipped(
      rect(0, 0, 690, 900, '#ffffff', 18),
      rect(0, 0, 690, 900, '#7a3f1d') +
        moulded(rect(0, 0, 690, 900, '#b0662f', 18), 9, '#3a1400') +
        rect(14, 14, 662, 872, '#5a2c12', 30) +
        rect(18, 18, 654, 864, felt.fill, 28) +
        rect(26, 190, 638, 290, 'none', 26, { stroke: '#ffe38a', 'stroke-width': 3, opacity: 0.45 }) +
        group(ghosts, undefined, { opacity: 0.05 }) +
        halo(345, 330, 360, '#d8ffb0', 0.35) +
        ellipse(345, 820, 250, 60, '#0b3a27', { opacity: 0.35 }) +
        raised(
          icon('coin', 30, 784, 80) +
            icon('coin', 72, 822, 60) +
            icon('coin', 584, 790, 76) +
            icon('gem-stone', 560, 838, 50),
          6,
          '#04201a',
          0.6,
        ),
    )
  );
};

const back = (): Svg => {
  const lattice = Array.from({ length: 9 }, (_, row) =>
    Array.from({ length: 6 }, (__, column) => {
      const [x, y] = [14 + column * 18 + (row % 2) * 9, 14 + row * 18];
      return polygon(starPoints(x, y, 8, 3, 4), '#ffffff', { opacity: 0.32 });
    }).join(''),
  ).join('');
  return (
    rect(0, 2, 118, 166, '#0f2b4a', 12) +
    moulded(rect(0, 0, 118, 164, '#ffffff', 12), 3, '#7a8a9a') +
    clipped(rect(7, 7, 104, 151, '#ffffff', 8), rect(7, 7, 104, 151, '#2a64b8') + lattice) +
    raised(moulded(circle(59, 82, 27, '#ffc53d'), 4, '#7a3300'), 4) +
    icon('star', 38, 61, 42)
  );
};

export const poker = pictures('FPoker', {
  FPoker_Table_png: picture(690, 900, table),
  FPoker_Dealer_png: picture(470, 204, dealer),
  FPoker_Plate_png: field('#0b3a27', 22, { border: '#ffe38a', borderWidth: 3, opacity: 0.6 }),
  FPoker_Shade_png: field('#31506a', 6, { opacity: 0.55 }),
  poker_face_png: picture(
    118,
    168,
    () => rect(0, 0, 118, 168, '#8a9aa6', 13) + moulded(rect(0, 0, 118, 164, '#fffdf6', 13), 3, '#b0987a'),
    { grid: [16, 16, 86, 136] },
  ),
  poker_bg_png: picture(118, 168, back),
  ...Object.fromEntries(
    Object.keys(SUITS).flatMap((name) => [
      [`${name}_small_png`, suit(name, 48)],
      [`${name}_big_png`, suit(name, 100)],
    ]),
  ),
  ...both('red', RED),
  ...both('black', BLACK),
  pokerType_1_png: picture(
    114,
    46,
    () => icon('crown', 34, 0, 46) + icon('glowing-star', 0, 8, 32) + icon('glowing-star', 82, 8, 32),
  ),
  pokerType_2_png: picture(69, 46, () => icon('crown', 0, 4, 38) + icon('glowing-star', 36, 12, 32)),
  ...Object.fromEntries(Object.entries(FIGURES).map(([type, one]) => [`pokerType_${type}_png`, figure(one)])),
});

export const pokerButton = pictures('FActivityPoker', { FActivity_Icon74_png: plaque('joker') });
