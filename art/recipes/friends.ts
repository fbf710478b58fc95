import { tones } from '../../src/ui/skins/tones.ts';
import { css, palette } from '../paint/colour.ts';
import { icon, tinted } from '../paint/icon.ts';
import { type Person, person } from '../paint/person.ts';
import { coinStack, framed, hero, type Hour, hours, ledge, standing, townAt } from '../paint/places.ts';
import { at, stroke, type Svg } from '../paint/svg.ts';
import { iconPicture, itemWith } from '../paint/widgets.ts';
import { picture, pictures } from '../recipe.ts';

const [WIDTH, BAND] = [658, 52];
const MIDDLE = WIDTH / 2;

const FOUNDERS = {
  blue: { mood: 'laughs' },
  coral: { woman: true, cut: 'bob', suit: '#e4677a', hair: '#6b3d25', wear: 'blouse', mood: 'laughs' },
  green: { cut: 'cropped', suit: '#2f8f6b', skin: '#d9a07a', wear: 'open', glasses: 'round', mood: 'laughs' },
  violet: { woman: true, cut: 'ponytail', suit: '#7b5fc7', wear: 'scarf', tie: palette.yellow },
  stern: { cut: 'curls', suit: '#33303f', hair: '#77777f', beard: 'full', tie: '#e0a020' },
} satisfies Record<string, Person>;

/** The town at an hour of its own, something before it, and a dark ledge for a line of text. */
const scene = (height: number, hour: Hour, draw: (ground: number) => Svg) =>
  picture(WIDTH, height, () => {
    const ground = height - BAND;
    return framed(
      WIDTH,
      height,
      townAt(hour, WIDTH, height, ground) + draw(ground) + ledge(ground, WIDTH, BAND, css(tones.Wine.frame)),
    );
  });

/** From the waist up, behind the ledge. */
const founder = (who: keyof typeof FOUNDERS, middle: number, ground: number, scale = 0.38): Svg =>
  at(middle - 180 * scale, ground + 22 - 440 * scale, person(FOUNDERS[who]), scale);

const coins = (x: number, ground: number, count: number): Svg => coinStack(x + 31, ground + 2, count, 31);

const growth = (ground: number): Svg =>
  ['seedling', 'herb', 'deciduous-tree']
    .map((plant, n) => {
      const [x, height, size] = [262 + 128 * n, 2 + 2 * n, 74 + 24 * n];
      return coins(x, ground, height) + icon(plant, x + 31 - size / 2, ground - 12 * height - size + 6, size);
    })
    .join('');

const holdings = (ground: number): Svg =>
  ['convenience-store', 'department-store', 'office-building']
    .map((house, n) => standing(house, 246 + 116 * n, ground + 4, 108 + 30 * n))
    .join('') +
  coins(560, ground, 7) +
  coins(598, ground, 4) +
  stroke(
    [
      [196, 92],
      [282, 66],
      [334, 74],
      [452, 24],
    ],
    '#ffffff',
    13,
  ) +
  stroke(
    [
      [196, 92],
      [282, 66],
      [334, 74],
      [452, 24],
    ],
    '#1fae6a',
    7,
  );

/** Apart from the small pictures, of which some are also shown in grey. */
export const friendsScenes = pictures(
  'FFriendsScenes',
  {
    FFriends_Friends_png: scene(216, hours.morning, (ground) =>
      [
        hero('handshake', MIDDLE, 84, 128),
        founder('green', 78, ground, 0.38),
        founder('violet', WIDTH - 78, ground, 0.38),
        founder('blue', 194, ground, 0.43),
        founder('coral', WIDTH - 194, ground, 0.43),
      ].join(''),
    ),
    FFriends_Investments_png: scene(
      300,
      hours.spring,
      (ground) => founder('coral', 130, ground, 0.58) + growth(ground),
    ),
    FFriends_Rivals_png: scene(216, hours.sunset, (ground) =>
      [
        hero('money-bag', MIDDLE, 82, 132, '#ffe08a'),
        icon('crossed-swords', MIDDLE + 26, 84, 76),
        founder('blue', 130, ground, 0.46),
        founder('stern', WIDTH - 130, ground, 0.46),
      ].join(''),
    ),
    FFriends_Blacklist_png: scene(300, hours.night, (ground) =>
      [
        founder('violet', 140, ground, 0.58),
        hero('shield', 350, 124, 168, '#8fb6ff'),
        tinted(icon('right-anger-bubble', 470, 36, 96), '#ff7d8e'),
        icon('megaphone', 530, 110, 104),
      ].join(''),
    ),
    FFriends_Holdings_png: scene(300, hours.noon, (ground) => founder('blue', 106, ground, 0.56) + holdings(ground)),
  },
  { scale: 1.5, gray: false, soft: true },
);

export const friends = pictures('FFriends', {
  FFriends_Cooperate_png: iconPicture('handshake', 64),
  FFriends_Running_png: itemWith('handshake', 'sparkles'),
  FFriends_Waiting_png: iconPicture('hourglass-not-done', 64),
  FFriends_Invitation_png: iconPicture('love-letter', 116),
  FFriends_Shop_png: iconPicture('convenience-store', 40),
  FFriends_Wave_png: iconPicture('waving-hand', 116),
  FFriends_Sprout_png: iconPicture('seedling', 116),
  FFriends_Tree_png: iconPicture('deciduous-tree', 116),
  FFriends_Glove_png: iconPicture('boxing-glove', 116),
  FFriends_Dove_png: iconPicture('dove', 116),
  FFriends_Search_png: iconPicture('magnifying-glass-tilted-left', 116),
  FFriends_Present_png: iconPicture('wrapped-gift', 116),
  FFriends_Dividend_png: iconPicture('money-bag', 64),
  FFriends_Offer_png: picture(130, 130, () => icon('rocket', 14, 0, 112) + icon('coin', 76, 76, 54)),
});
