import { shutCase } from '../effects/briefcase.ts';
import { palette, shade } from '../paint/colour.ts';
import { badge, icon, lit, solid, tinted } from '../paint/icon.ts';
import { skyline } from '../paint/scenes.ts';
import { circle, clipped, ellipse, path, polygon, rect, starPoints, type Svg } from '../paint/svg.ts';
import { plasticCard, TIERS } from '../paint/tiers.ts';
import { iconPicture, item } from '../paint/widgets.ts';
import { picture, pictures, type Recipe } from '../recipe.ts';

const { yellow, blue, green, red, violet, orange } = palette;
const WHITE = '#ffffff';
const PAPER = '#fffaf0';

const drawn = (draw: () => Svg): Recipe => picture(110, 110, () => lit(draw(), 0, 0, 110));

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
const present = (colour: string, stars: number): Recipe =>
  drawn(() => {
    const row = Array.from({ length: stars }, (_, n) => starPoints(55 + 14 * (n - (stars - 1) / 2), 96, 10, 5));
    const edge = { stroke: WHITE, 'stroke-width': 1.5 };
    return tinted(icon('wrapped-gift', 11, 4, 88), colour) + row.map((star) => polygon(star, yellow, edge)).join('');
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
    picture(110, 110, () => solid('purse', 9, 7, 92) + tinted(badge('coin', 63, 3, 44), '#8fa5b5')),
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
    [green, blue, blue, violet, violet, red, orange].map((colour, n) => present(colour, n + 1)),
  ),
  ...from(
    9911,
    ['glowing-star', 'money-bag', 'cityscape'].map((thing) => item('military-medal', thing)),
  ),
});

/** Night-blue velvet, and a spotlight on a round stand. */
function vault(): Svg {
  const stars = [
    [60, 120],
    [130, 190],
    [52, 270],
    [510, 110],
    [452, 170],
    [528, 250],
    [170, 96],
    [410, 90],
  ];
  return (
    rect(0, 0, 572, 420, '#1d4468', 22) +
    path('M0 320 H572 V398 q0 22 -22 22 H22 q-22 0 -22 -22 Z', '#163a5c') +
    path('M236 0 H336 L476 340 H96 Z', '#ffe9a0', { 'fill-opacity': 0.13 }) +
    path('M262 0 H310 L406 340 H166 Z', '#ffe9a0', { 'fill-opacity': 0.13 }) +
    stars
      .map(([x, y], n) => polygon(starPoints(x, y, 7 + 3 * (n % 3), 3), '#ffe9a0', { 'fill-opacity': 0.7 }))
      .join('') +
    ellipse(286, 362, 190, 40, shade(yellow, 0.7)) +
    rect(96, 336, 380, 26, shade(yellow, 0.7)) +
    ellipse(286, 336, 190, 40, yellow) +
    ellipse(286, 334, 174, 33, '#c9425a') +
    ellipse(286, 332, 120, 17, '#000000', { 'fill-opacity': 0.2 })
  );
}

/** A lawn before the city, for a building that is only a drawing so far. */
const site = (): Svg =>
  clipped(
    rect(0, 0, 572, 460, WHITE, 22),
    skyline(572, 260) + rect(0, 250, 572, 210, '#8fd06a') + ellipse(286, 340, 262, 104, '#a5dc82'),
  );

const arrow = (tail: number, tip: number): Recipe =>
  picture(26, 40, () => path(`M${tail} 4 L${tip} 20 L${tail} 36 Z`, blue));

export const bag = pictures('FBag', {
  FBag_Bag_png: iconPicture('backpack', 116),
  FBag_Clock_png: iconPicture('hourglass-not-done', 28),
  FBag_Vault_png: picture(572, 420, vault),
  // The first frame of its opening, so that the one takes the other's place unseen.
  FBag_Briefcase_png: picture(440, 440, () => shutCase(440)),
  FBag_Site_png: picture(572, 460, site),
  FBag_Luck_png: iconPicture('party-popper', 130),
  FBag_Left_png: arrow(22, 4),
  FBag_Right_png: arrow(4, 22),
  FBag_Treasure_png: picture(170, 170, () => icon('briefcase', 10, 6, 146) + icon('key', 92, 92, 74)),
});
