/*
 * Draws the pictures of a poker game as SVG text: table, dealer, card parts, court figures, card
 * back and the small signs for each kind of hand. The suits are drawn once, in a box of 100, and
 * scaled into card corners, fans and the ghosts on the felt. Small tables of data (SUITS, FIGURES,
 * COURT) are turned into named recipes at the end, so their keys become part of the picture names.
 * Within a scene, whatever is added later to the string lies on top, so the order of the terms is
 * the order of depth.
 */
import { fist, sleeved } from '../people/arms.ts';
import type { Clothes } from '../people/clothes.ts';
import { mirrored } from '../paint/form.ts';
import { lettering } from '../paint/letters.ts';
import { icon } from '../paint/icon.ts';
import { person, type Person } from '../people/person.ts';
import { goldDrift } from '../scenery/treasure.ts';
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
import { field, token } from '../paint/widgets.ts';
import { picture, pictures, type Recipe } from '../recipe.ts';

/**
 * The suits and both sets of ranks take these, so a card's letter and its sign keep the same
 * colour.
 */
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
    // Leaf and stem are one outline, closed along the foot from 66 to 34.
    draw: (fill) =>
      path(
        'M50 4C76 28 94 44 94 62C94 76 84 83 74 83C64 83 57 78 53 70C54 82 58 90 66 96H34C42 90 46 82 47 70C43 78 36 83 26 83C16 83 6 76 6 62C6 44 24 28 50 4Z',
        fill,
      ),
  },
  MeiHua: {
    colour: BLACK,
    // The two lower circles stop 2 short of each other (27 + 22 = 49, 73 - 22 = 51), so the rect
    // fills the hole between the three before the stem is added.
    draw: (fill) =>
      circle(50, 27, 22, fill) +
      circle(27, 58, 22, fill) +
      circle(73, 58, 22, fill) +
      rect(40, 34, 20, 26, fill) +
      path('M47 54H53C53 78 58 90 66 96H34C42 90 47 78 47 54Z', fill),
  },
};

/**
 * The size is a share of the box of 100: 48 gives scale(0.48). A name that SUITS lacks throws
 * here, while the recipes are being built.
 */
const suit = (name: string, size: number): Recipe => {
  const { colour, draw } = SUITS[name];
  return picture(size, size, () => group(draw(colour), `scale(${size / 100})`));
};

/** "10" takes the room of one letter. */
function rank(num: number, colour: string): Recipe {
  // Numbers without a letter fall through to their digits. The letters are set around x 0 and
  // squeezed before they are moved to 28, so "10" narrows towards the middle of the 56 instead of
  // sliding aside.
  const sign = { 11: 'J', 12: 'Q', 13: 'K', 14: 'A' }[num] ?? String(num);
  return picture(56, 68, () =>
    group(lettering(sign, 0, 34, 60, colour), `translate(28 0) scale(${num === 10 ? 0.7 : 1} 1)`),
  );
}

/**
 * From 2 to 14, the ace being the highest and not 1.
 */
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
/**
 * Each sign used in FIGURES needs its colour here, or that card gets no valid fill.
 */
const PAINTS: Record<string, string> = { a: '#ffc53d', b: '#5fc3f5', c: '#ff7d8e', d: '#9df08a', '.': '#8fb0a2' };

/**
 * Cards are 8 wide and stand 9 apart, so the fifth ends at 1 + 36 + 8 = 45 of 46 and a sixth would
 * fall outside. In a rising row their tops go from 24 up to 24 - 4 * 4.5 = 6; otherwise all stand
 * at 13.
 */
const figure = ({ colours, rises }: (typeof FIGURES)[number]): Recipe =>
  picture(46, 46, () =>
    [...colours]
      .map((paint, n) => rect(1 + n * 9, rises ? 24 - n * 4.5 : 13, 8, 21, PAINTS[paint], 2, { stroke: '#0d3f2c' }))
      .join(''),
  );

/**
 * Both person() and sleeved() read this, so the separately drawn arms match the body.
 */
const DEALER: Person & Clothes = {
  woman: false,
  shirt: '#ffffff',
  skin: '#e8b48c',
  hair: '#3a2a24',
  cut: 'swept',
  beard: 'moustache',
  suit: '#a8243c',
  wear: 'vest',
  tie: '#ffc53d',
  mood: 'smiles',
};

/**
 * Top edge of the rail before the dealer. Body and hands are cut off at RAIL + 8, and the rail, 18
 * high and drawn after them, hides the cut.
 */
const RAIL = 236;

/** Three cards, held together where they stand. */
const fan = (x: number, y: number, turn: number): Svg =>
  times(3, (n) => {
    const { colour, draw } = SUITS[['HongTao', 'HeiTao', 'FangKuai'][n]];
    // The foot of the card is at the origin, its middle at x 0, so that rotating swings it around
    // the point where it is held.
    const face =
      rect(-41, -116, 82, 116, '#2b1626', 13) +
      rect(-37, -112, 74, 108, '#ffffff', 10) +
      group(draw(colour), 'translate(-24 -84) scale(0.48)');
    // Cards turn by 17 degrees from one to the next: turn -9 gives -26, -9 and 8. Each foot also
    // moves 20 to the right, so a fan takes up x to x + 40; the dealer's right fan starts at 486 =
    // 630 - 104 - 40 to match the left one.
    return group(face, `translate(${x + n * 20} ${y}) rotate(${turn + (n - 1) * 17})`);
  });

/** He waits for somebody to play, behind the day's stakes. */
const dealer = (): Svg => {
  // Only the left hand is drawn, cut at 315, the middle of the picture; the right one is its
  // mirror image.
  const hand = clipped(
    rect(0, 0, 315, RAIL + 8, '#000000'),
    at(
      172,
      206,
      group(fist(DEALER.skin), 'rotate(14)') +
        sleeved(DEALER, [
          [96, 70],
          [40, 62],
          [2, 4],
        ]),
      0.8,
    ),
  );
  // From back to front: light, body, cards and hands, gold, single treasures, rail. The curve
  // given to the gold is -6 in the middle and 48 at both ends, which leaves the dealer free.
  return clipped(
    rect(0, 0, 630, 262, '#000000', 0),
    group(halo(0, 0, 118, '#f2ffc0', 0.75), 'translate(315 118) scale(2.2 1)') +
      raised(clipped(rect(0, 0, 630, RAIL + 8, '#000000'), at(175, -20, person(DEALER), 0.78)), 7, '#04201a') +
      raised(fan(104, 222, -9) + fan(486, 222, 9) + hand + mirrored(630, hand), 6, '#04201a') +
      raised(
        goldDrift(630, RAIL + 6, 14, (x) => 54 * (Math.abs(x - 315) / 315) ** 1.5 - 6),
        5,
        '#04201a',
      ) +
      raised(icon('gem-stone', 196, 192, 48) + icon('coin', 392, 186, 54), 5, '#04201a') +
      raised(moulded(rect(2, RAIL, 626, 18, '#c9783a', 9), 5, '#3a1400'), 6, '#04201a') +
      rect(12, RAIL + 3, 606, 4, '#ffd08a', 2),
  );
};

/** The crown of the day lies there for whoever comes first. */
const freeCrown = (): Svg =>
  clipped(
    rect(0, 0, 400, 92, '#000000'),
    group(halo(0, 0, 46, '#fff3b0', 0.7), 'translate(200 46) scale(4 1)') +
      raised(
        icon('glowing-star', 44, 40, 36) +
          icon('glowing-star', 92, 24, 50) +
          icon('crown', 154, -4, 92) +
          icon('glowing-star', 258, 24, 50) +
          icon('glowing-star', 320, 40, 36),
        5,
        '#04201a',
      ),
  );

/**
 * The keys are the numbers that rank() writes as J, Q and K. The crown is a width in the person's
 * own units; without one nothing is put on the head.
 */
const COURT: Record<number, { who: Person; light: string; deep: string; crown?: number }> = {
  11: {
    who: { skin: '#ffdcc0', hair: '#c8642a', cut: 'swept', hat: 'beret', hatColour: '#7a3fc0', suit: '#7a3fc0' },
    light: '#e6d2ff',
    deep: '#9a62dc',
  },
  12: {
    who: { woman: true, skin: '#ffe0cc', hair: '#5a2a1c', cut: 'curls', suit: '#d8405a', has: ['pearls'] },
    light: '#ffd9e0',
    deep: '#f07a92',
    crown: 104,
  },
  13: {
    who: { skin: '#f0be96', hair: '#6b4a34', cut: 'swept', beard: 'full', suit: '#2a64b8' },
    light: '#cfeaff',
    deep: '#4a9ae6',
    crown: 128,
  },
};

/** Jack, queen and king look out of a window in their card. */
const court = ({ who, light, deep, crown }: (typeof COURT)[number]): Svg => {
  const wall = gradient([
    [0, light],
    [1, deep],
  ]);
  // The smile comes before who and could be replaced by it; turn and tilt come after and are the
  // same for all. The person's middle is at x 180, which lands at 180 * 0.305 - 18 = 36.9, half
  // the card's 74. The crown is centred there too: 104 wide, it starts at 128.
  return (
    wall.define +
    clipped(
      rect(0, 0, 74, 88, '#ffffff', 12),
      rect(0, 0, 74, 88, wall.fill) +
        at(
          -18,
          11,
          person({ mood: 'smiles', ...who, turn: -0.6, tilt: 0 }) +
            (crown ? icon('crown', 180 - crown / 2, 58 - crown * 0.62, crown) : ''),
          0.305,
        ),
    ) +
    rect(1.5, 1.5, 71, 85, 'none', 11, { stroke: '#e0a03a', 'stroke-width': 3 })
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
  // The four suits stand at x 60, 210, 360 and 510, alternately at 560 and 612. At 120 wide the
  // last ends at 630, so a fifth would run over the table's edge.
  const ghosts = Object.values(SUITS)
    .map(({ draw }, n) => group(draw('#ffffff'), `translate(${60 + 150 * n} ${n % 2 ? 612 : 560}) scale(1.2)`))
    .join('');
  // Each layer leaves a rim of the one below: 14 of wood, then 4 of dark groove, then felt. The
  // definition of the gradient has to be in the same picture as the fill that refers to it.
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
  // Odd rows are shifted by 9, half a step, so the stars interlock. The outermost ones reach over
  // the edge of the blue panel, and the clip in the return cuts them there.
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

/**
 * Names must be unique over all the spreads, since a later entry silently replaces an earlier one.
 * The first two pokerType pictures are drawn by hand, 3 to 10 come from FIGURES.
 */
export const poker = pictures('FPoker', {
  FPoker_Table_png: picture(690, 900, table),
  FPoker_Free_png: picture(400, 92, freeCrown),
  FPoker_Dealer_png: picture(630, 262, dealer),
  FPoker_Stakes_png: picture(
    150,
    134,
    () => raised(at(16, 2, fan(68, 132, 0), 0.72), 6) + raised(icon('coin', 4, 76, 56) + icon('trophy', 66, 48, 84), 5),
  ),
  ...Object.fromEntries(
    Object.entries(COURT).map(([num, one]) => [`FPoker_Court${num}_png`, picture(74, 88, () => court(one))]),
  ),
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

export const pokerButton = pictures('FActivityPoker', { FActivity_Icon74_png: token('joker', 'violet') });
