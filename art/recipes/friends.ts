import { tones } from '../../src/ui/skins/tones.ts';
import { css, palette } from '../paint/colour.ts';
import { icon } from '../paint/icon.ts';
import { type Person, person } from '../paint/person.ts';
import { skyline } from '../paint/scenes.ts';
import { at, circle, clipped, polygon, rect, starPoints, stroke, type Svg } from '../paint/svg.ts';
import { iconPicture, itemWith } from '../paint/widgets.ts';
import { picture, pictures } from '../recipe.ts';

const [WIDTH, HEIGHT, BAND] = [658, 196, 52];
const GROUND = HEIGHT - BAND;
const MIDDLE = WIDTH / 2;

const FOUNDERS = {
  blue: { mood: 'laughs' },
  coral: { woman: true, cut: 'bob', suit: '#e4677a', hair: '#6b3d25', wear: 'blouse', mood: 'laughs' },
  green: { cut: 'cropped', suit: '#2f8f6b', skin: '#d9a07a', wear: 'open', glasses: 'round', mood: 'laughs' },
  violet: { woman: true, cut: 'ponytail', suit: '#7b5fc7', wear: 'scarf', tie: palette.yellow },
  stern: { cut: 'curls', suit: '#33303f', hair: '#77777f', beard: 'full', tie: '#e0a020' },
} satisfies Record<string, Person>;

/** From the waist up, behind the band. */
const founder = (who: keyof typeof FOUNDERS, middle: number, scale = 0.38): Svg =>
  at(middle - 180 * scale, GROUND + 22 - 440 * scale, person(FOUNDERS[who]), scale);

const halo = (x: number, y: number, radius: number): Svg =>
  circle(x, y, radius + 10, '#ffffff', { 'fill-opacity': 0.35 }) +
  circle(x, y, radius, '#ffffff', { 'fill-opacity': 0.85 });

/** The city in a light of its own, something before it, and a dark band for a line of text. */
const scene = (light: string, strength: number, draw: () => Svg) =>
  picture(WIDTH, HEIGHT, () =>
    clipped(
      rect(0, 0, WIDTH, HEIGHT, '#fff', 18),
      skyline(WIDTH, HEIGHT) +
        rect(0, 0, WIDTH, HEIGHT, light, 0, { 'fill-opacity': strength }) +
        draw() +
        rect(0, GROUND, WIDTH, BAND, css(tones.Wine.frame)),
    ),
  );

const coins = (x: number, count: number): Svg =>
  Array.from({ length: count }, (_, n) =>
    rect(x + (n % 2) * 3, GROUND - 12 * (n + 1), 56, 12, palette.yellow, 5, { stroke: '#d9930d', 'stroke-width': 2 }),
  ).join('');

const growth = (): Svg =>
  ['seedling', 'herb', 'deciduous-tree']
    .map((plant, n) => {
      const [x, height, size] = [250 + 120 * n, 2 + 1.5 * n, 46 + 14 * n];
      return (
        icon(plant, x + 29 - size / 2, GROUND - 12 * Math.floor(height) - size + 4, size) + coins(x, Math.floor(height))
      );
    })
    .join('');

const holdings = (): Svg =>
  ['convenience-store', 'department-store', 'office-building']
    .map((house, n) => icon(house, 190 + 100 * n, GROUND - 76 - 20 * n, 82 + 22 * n))
    .join('') +
  stroke(
    [
      [190, 56],
      [260, 40],
      [300, 44],
      [380, 14],
    ],
    palette.green,
    7,
  ) +
  coins(540, 5) +
  coins(585, 3);

export const friends = pictures('FFriends', {
  FFriends_Friends_png: scene('#fff3c4', 0.2, () =>
    [
      founder('green', 82, 0.33),
      founder('violet', WIDTH - 82, 0.33),
      founder('blue', 196),
      founder('coral', WIDTH - 196),
      halo(MIDDLE, 76, 48),
      icon('handshake', MIDDLE - 40, 36, 80),
    ].join(''),
  ),
  FFriends_Investments_png: scene('#b9f0b0', 0.35, () => founder('coral', 120) + growth()),
  FFriends_Rivals_png: scene('#ff7a59', 0.42, () =>
    [
      founder('blue', 160),
      founder('stern', WIDTH - 160),
      polygon(starPoints(MIDDLE, 74, 72, 52, 12), palette.red),
      icon('money-bag', MIDDLE - 40, 32, 80),
    ].join(''),
  ),
  FFriends_Blacklist_png: scene('#3b3f7a', 0.5, () =>
    [
      founder('violet', 180),
      halo(MIDDLE, 74, 50),
      icon('shield', MIDDLE - 42, 32, 84),
      icon('right-anger-bubble', 420, 24, 62),
      icon('megaphone', 490, 60, 66),
    ].join(''),
  ),
  FFriends_Holdings_png: scene('#fff3c4', 0.3, () => founder('blue', 100) + holdings()),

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
