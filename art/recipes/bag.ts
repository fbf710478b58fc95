import { shutCase } from '../effects/briefcase.ts';
import { board, cupboard, shelf } from '../windows/boards.ts';
import { palette, shade } from '../paint/colour.ts';
import { badge, icon, inkLine, lit, solid } from '../paint/icon.ts';
import { at, circle, clipped, ellipse, gradient, path, polygon, rect, starPoints, type Svg } from '../paint/svg.ts';
import { litNiche } from '../windows/niche.ts';
import { openChest } from '../scenery/treasure.ts';
import { outskirts } from '../city/outskirts.ts';
import { faced, framed, softShadow, standing } from '../paint/sceneParts.ts';
import { settingOf } from '../scenery/backdrops.ts';
import { halo } from '../paint/sunburst.ts';
import { plasticCard, TIERS } from '../scenery/tiers.ts';
import { iconPicture, item } from '../paint/widgets.ts';
import { picture, pictures, type Recipe } from '../recipe.ts';

const { yellow, blue, green, red, violet, orange } = palette;
const WHITE = '#ffffff';
const PAPER = '#fffaf0';

const drawn = (draw: () => Svg): Recipe =>
  picture(110, 110, () => {
    const thing = draw();
    return inkLine(thing) + lit(thing, 0, 0, 110);
  });

/** A ticket with a stub to tear off. */
const ticket = (colour: string, thing: string): Recipe =>
  drawn(() => {
    const shape = (y: number): string => `M6 ${y} H104 v22 a9 9 0 0 0 0 18 v22 H6 v-22 a9 9 0 0 0 0 -18 Z`;
    const holes = [0, 1, 2, 3, 4].map((n) => rect(78, 28 + 11 * n, 3, 6, WHITE, 1.5));
    return (
      path(shape(28), shade(colour, 0.7)) +
      path(shape(23), colour) +
      holes.join('') +
      circle(46, 54, 26, PAPER) +
      icon(thing, 26, 34, 40)
    );
  });

/** A sheet with a coloured head, and a seal. */
const deed = (colour: string, thing: string): Recipe =>
  drawn(
    () =>
      rect(17, 9, 76, 96, shade(colour, 0.7), 8) +
      rect(17, 5, 76, 96, colour, 8) +
      rect(22, 18, 66, 78, PAPER, 5) +
      icon(thing, 31, 21, 48) +
      rect(29, 75, 38, 4, '#d8cdb8', 2) +
      rect(29, 84, 26, 4, '#d8cdb8', 2) +
      polygon(starPoints(84, 88, 19, 10), red) +
      circle(84, 88, 8, yellow),
  );

const card = (colour: string, thing: string, stars = 0): Recipe => drawn(() => plasticCard(colour, thing, stars));

const fragment = (colour: string, thing: string): Recipe =>
  drawn(() => {
    const shape = (y: number): string => `M20 ${y} H84 l-9 18 l19 13 l-14 17 l9 24 H20 q-8 0 -8 -8 v-56 q0 -8 8 -8 Z`;
    return path(shape(22), shade(colour, 0.68)) + path(shape(17), colour) + icon(thing, 25, 31, 44);
  });

const frame = (colour: string, ornament: string): Recipe =>
  drawn(
    () =>
      rect(14, 14, 82, 82, shade(colour, 1.5), 18, { stroke: colour, 'stroke-width': 9 }) +
      icon('bust-in-silhouette', 27, 32, 56) +
      icon(ornament, 2, 2, 42),
  );

/** The more it holds, the more stars it bears. */
const present = (thing: string, stars: number): Recipe =>
  picture(110, 110, () => {
    const row = Array.from({ length: stars }, (_, n) =>
      polygon(starPoints(55 + 14 * (n - (stars - 1) / 2), 97, 10, 5), yellow),
    ).join('');
    return solid(thing, 9, 0, 92) + inkLine(row) + row;
  });

/** Items whose ids follow each other. */
const from = (first: number, recipes: Recipe[]): Record<string, Recipe> =>
  Object.fromEntries(recipes.map((recipe, n) => [`Item_${first + n}_png`, recipe]));

export const bagItems = pictures('BagItems', {
  ...from(9001, [item('heart-with-ribbon')]),
  ...from(9004, [deed(orange, 'delivery-truck')]),
  ...from(9006, [deed(red, 'broom')]),
  ...from(9008, [
    ticket(blue, 'ballot-box-with-ballot'),
    ticket(red, 'balance-scale'),
    card(blue, 'fountain-pen'),
    item('ledger', 'thumbs-up'),
    item('clipboard', 'raised-fist'),
  ]),
  ...from(9022, [ticket(orange, 'newspaper'), ticket(blue, 'woman-office-worker'), ticket(violet, 'person-in-tuxedo')]),
  ...from(9030, [
    deed('#c98a4b', 'house-with-garden'),
    deed(green, 'national-park'),
    deed(blue, 'building-construction'),
    deed(orange, 'department-store'),
    deed(violet, 'cityscape'),
  ]),
  ...from(9040, [
    deed(red, 'classical-building'),
    ...TIERS.map(([colour, thing], n) => card(colour, thing, n + 1)),
    ...TIERS.map(([colour, thing]) => fragment(colour, thing)),
  ]),
  ...from(9052, [item('key'), item('briefcase', 'locked')]),
  ...from(9056, [item('blue-book', 'sparkles'), item('books', 'light-bulb')]),
  ...from(9060, [
    ticket(orange, 'gem-stone'),
    item('red-envelope', 'dollar-banknote'),
    picture(110, 110, () => solid('purse', 9, 7, 92) + badge('silver-coin', 63, 3, 44)),
    item('wrapped-gift', 'office-worker'),
    item('package', 'red-question-mark'),
  ]),
  ...from(
    9071,
    ['woman-office-worker', 'glowing-star', 'crown'].map((sender) => item('envelope', sender)),
  ),
  ...from(9085, [deed(green, 'handshake'), ticket(orange, 'bullseye'), item('trophy', 'gem-stone')]),
  ...from(9097, [item('brick', 'water-wave')]),
  ...from(9101, [card(red, 'fountain-pen')]),
  ...from(9103, [card(violet, 'fountain-pen')]),
  ...from(
    9411,
    ['gear', 'package', 'oil-drum', 'shield', 'compass'].map((part) => item(part, 'wrench')),
  ),
  ...from(9441, [item('loudspeaker', 'globe-with-meridians')]),
  ...from(9501, [
    frame(red, 'sparkles'),
    frame(yellow, 'cherry-blossom'),
    frame(green, 'snowflake'),
    frame(violet, 'crown'),
    frame(orange, 'four-leaf-clover'),
    frame(blue, 'fire'),
  ]),
  ...from(9861, [item('admission-tickets', 'carousel-horse'), item('coin', 'bullseye')]),
  ...from(9868, [item('red-paper-lantern', 'sparkles')]),
  ...from(
    9901,
    ['green-gift', 'blue-gift', 'blue-gift', 'violet-gift', 'violet-gift', 'wrapped-gift', 'orange-gift'].map(
      (thing, n) => present(thing, n + 1),
    ),
  ),
  ...from(
    9911,
    ['glowing-star', 'money-bag', 'cityscape'].map((thing) => item('military-medal', thing)),
  ),
});

const prize = (light: string, colour: string): Recipe =>
  litNiche({ width: 281, height: 344, wall: 203, focus: [140, 98] }, light, colour);

/** A thing from the bag on its stand before the open vault; what is said of it stands on the light card below, which stretches. */
const showcase = picture(
  572,
  420,
  () => {
    const [middle, top] = [286, 262];
    const line = { stroke: '#2b1626', 'stroke-width': 4 };
    return framed(
      572,
      420,
      at(middle, 250, settingOf('Vault')) +
        halo(middle, 136, 150, '#fff3c4', 0.85) +
        faced('#4a86c8', 'down', (fill) => rect(-6, 238, 584, 70, fill, 0, line)) +
        rect(0, 241, 572, 4, '#c8e6ff') +
        softShadow(middle, top + 14, 176, 0.6) +
        faced('#ffc53d', 'right', (fill) => ellipse(middle, top, 166, 26, fill, line)) +
        faced('#d8405c', 'right', (fill) => ellipse(middle, top - 8, 156, 21, fill, line)) +
        ellipse(middle - 30, top - 14, 84, 8, '#ffffff', { 'fill-opacity': 0.25 }) +
        faced('#eef6fc', 'down', (fill) => rect(0, 298, 572, 122, fill), 0.96) +
        rect(0, 298, 572, 6, '#ffc53d') +
        rect(0, 304, 572, 3, '#ffffff') +
        rect(0, 415, 572, 5, '#8fbfe0'),
    );
  },
  { grid: [20, 320, 532, 70], alone: true },
);

/** The vault's round door, gold to both sides, and a spotlight on a round stand. */
function vault(): Svg {
  const [x, y] = [286, 168];
  const wall = gradient(
    [
      [0, '#4d8fc4'],
      [0.55, '#27598a'],
      [1, '#112f50'],
    ],
    'radial',
  );
  const steel = gradient(
    [
      [0, '#e6f1f8'],
      [0.5, '#8fb0c8'],
      [1, '#4b6f8c'],
    ],
    'across',
  );
  const inside = gradient(
    [
      [0, '#7fb4d8'],
      [1, '#24507a'],
    ],
    'radial',
  );
  const gold = gradient(
    [
      [0, '#fff0a8'],
      [0.35, '#ffcb45'],
      [1, '#b8740f'],
    ],
    'right',
  );
  const velvet = gradient(
    [
      [0, '#ff7d8d'],
      [1, '#a92843'],
    ],
    'radial',
  );
  const beam = gradient([
    [0, '#fff6cf', 0.7],
    [1, '#fff6cf', 0.06],
  ]);
  const bolts = Array.from({ length: 16 }, (_, n) => (n * Math.PI) / 8).map(
    (turn) =>
      circle(x + 152 * Math.cos(turn), y + 152 * Math.sin(turn), 8, '#5d7f99') +
      circle(x + 150 * Math.cos(turn), y - 2 + 152 * Math.sin(turn), 5.5, '#f1f8fc'),
  );
  const spokes = [0, 45, 90, 135].map((turn) =>
    rect(x - 6, y - 128, 12, 256, '#9dc3dd', 6, { transform: `rotate(${turn} ${x} ${y})`, 'fill-opacity': 0.5 }),
  );
  return clipped(
    rect(0, 0, 572, 420, WHITE, 22),
    [wall, steel, inside, gold, velvet, beam].map(({ define }) => define).join('') +
      rect(0, 0, 572, 420, wall.fill) +
      circle(x + 5, y + 9, 176, '#0c2440', { 'fill-opacity': 0.45 }) +
      circle(x, y, 174, steel.fill) +
      circle(x, y, 130, inside.fill) +
      spokes.join('') +
      bolts.join('') +
      rect(0, 322, 572, 98, '#173a5e') +
      rect(0, 322, 572, 4, '#7fb4d8', 0, { 'fill-opacity': 0.5 }) +
      icon('money-bag', 6, 236, 112) +
      icon('coin', 78, 300, 62) +
      icon('gem-stone', 20, 322, 54) +
      icon('money-bag', 456, 240, 108) +
      icon('coin', 430, 302, 60) +
      icon('crown', 500, 314, 62) +
      path('M246 0 H326 L452 336 H120 Z', beam.fill) +
      ellipse(292, 380, 204, 38, '#06182c', { 'fill-opacity': 0.45 }) +
      ellipse(286, 362, 180, 38, gold.fill) +
      rect(106, 338, 360, 24, gold.fill) +
      ellipse(286, 338, 180, 38, '#ffe48a') +
      ellipse(286, 337, 166, 32, velvet.fill) +
      ellipse(292, 336, 118, 16, '#3d0916', { 'fill-opacity': 0.4 }),
  );
}

/** A lawn before the city, for a building that is only a drawing so far. */
/** Where a building is tried: its shadow is there before it, and a street passes at its foot. */
const site = (): Svg =>
  framed(
    572,
    460,
    outskirts(572, 460) +
      softShadow(306, 334, 210, 0.5, '#1f4a1c') +
      faced('#8d94a6', 'down', (fill) => rect(0, 412, 572, 48, fill), 0.8) +
      rect(0, 406, 572, 9, '#f4eee0') +
      rect(0, 415, 572, 4, '#5a6178', 0, { 'fill-opacity': 0.6 }) +
      Array.from({ length: 9 }, (_, n) => rect(n * 68 + 8, 435, 40, 6, '#ffffff', 3)).join('') +
      [40, 118, 470, 540].map((x, n) => standing('sunflower', x, 402, n % 2 ? 40 : 52)).join(''),
  );

const arrow = (tail: number, tip: number): Recipe =>
  picture(26, 40, () => path(`M${tail} 4 L${tip} 20 L${tail} 36 Z`, blue));

export const bag = pictures('FBag', {
  FBag_Bag_png: iconPicture('backpack', 116),
  FBag_Shelf_png: shelf(64, '#e0a566'),
  FBag_Prize_png: prize('#6db4f5', '#2b62bd'),
  FBag_PrizeRare_png: prize('#ffcf4a', '#ea8412'),
  /** Hangs from the shelf's front, with a nail in each corner. */
  FBag_Label_png: picture(
    120,
    72,
    () =>
      rect(1, 6, 118, 66, '#2a1408', 12, { 'fill-opacity': 0.4 }) +
      faced(
        '#ffe4a6',
        'down',
        (fill) => rect(2, 2, 116, 64, fill, 11, { stroke: '#8a5518', 'stroke-width': 3.5 }),
        0.9,
      ) +
      rect(10, 6, 100, 3, '#ffffff', 1.5) +
      [12, 108].map((x) => circle(x, 12, 3.5, '#c98a3b')).join(''),
    { grid: [24, 20, 72, 30] },
  ),
  FBag_Clock_png: iconPicture('hourglass-not-done', 28),
  FBag_Hint_png: iconPicture('light-bulb', 64),
  FBag_Finds_png: iconPicture('trophy', 64),
  FBag_Vault_png: picture(572, 420, vault, { alone: true }),
  FBag_Showcase_png: showcase,
  // The first frame of its opening, so that the one takes the other's place unseen.
  FBag_Briefcase_png: picture(440, 440, () => shutCase(440)),
  FBag_Site_png: picture(572, 460, site, { alone: true }),
  FBag_Luck_png: picture(216, 192, () => openChest(8, 8, 1)),
  FBag_Left_png: arrow(22, 4),
  FBag_Right_png: arrow(4, 22),
});

/** What the bag's things stand in. */
export const closet = pictures(
  'FCloset',
  {
    FRoom_Closet_png: board(cupboard('#b5622a'), [
      ['luggage', 110, 150],
      ['running-shoe', 345, 110],
      ['closed-umbrella', 580, 160],
    ]),
    FRoom_ClosetWalls_png: board(cupboard('#b5622a')),
  },
  { scale: 1 },
);
