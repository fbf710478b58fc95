import { hosted, eventHosts } from '../paint/eventHosts.ts';
import { galleon } from '../paint/galleon.ts';
import { icon } from '../paint/icon.ts';
import { chunky, moulded, raised } from '../paint/moulded.ts';
import { person } from '../paint/person.ts';
import { openPacket } from '../paint/redPacket.ts';
import { farTown, showcase } from '../paint/showcase.ts';
import { halo, sunburst } from '../paint/sunburst.ts';
import { at, circle, clipped, gradient, polygon, rect, type Svg } from '../paint/svg.ts';
import { ghost, godOfWealth, ingot, witch } from '../paint/visitors.ts';
import { iconPicture } from '../paint/widgets.ts';
import { picture, pictures, type Recipe } from '../recipe.ts';

type Thing = readonly [name: string, x: number, y: number, size: number];
const things = (list: readonly Thing[]): Svg =>
  raised(list.map(([name, x, y, size]) => icon(name, x, y, size)).join(''), 8);

/** A page that is mostly picture: a burst of light, and whoever stands in it. The less there is to read, the higher. */
function scene(height: number, top: string, bottom: string, actors: () => Svg): Recipe {
  const width = 658;
  const [x, y] = height > 420 ? [329, height * 0.56] : [430, 240];
  return picture(width, height, () => {
    const ground = gradient([
      [0, top],
      [1, bottom],
    ]);
    const all = [
      rect(0, 0, width, height, ground.fill),
      sunburst(x, y, height * 0.95, '#ffffff', 0.34),
      halo(x, y, height * 0.62, '#fff0c0', 0.6),
      actors(),
    ];
    return ground.define + clipped(rect(0, 0, width, height, '#ffffff', 20), all.join(''));
  });
}

/** A row's ground: what it is about, lit on a stand before the town, and room for words at the left. */
const strip = (colour: string, list: readonly string[]): Recipe =>
  picture(658, 200, () => showcase(658, 200, colour, list));

const sea = (): Svg => {
  const depth = gradient([
    [0, '#3f86b4'],
    [0.25, '#1f5a8a'],
    [1, '#0e2f54'],
  ]);
  return depth.define + rect(0, 246, 658, 314, depth.fill);
};

/** The moon on the water, and swell. */
const nightWaves = (): Svg =>
  Array.from({ length: 9 }, (_, n) =>
    rect(578 - 46 + (n % 3) * 9, 260 + n * 17, 92 - (n % 4) * 18, 5, '#ffe9a6', 2.5, {
      'fill-opacity': 0.5 - n * 0.05,
    }),
  ).join('') +
  Array.from({ length: 12 }, (_, n) =>
    rect((n * 173) % 620, 280 + ((n * 61) % 260), 46, 3, '#8fc6e6', 1.5, { 'fill-opacity': 0.35 }),
  ).join('');

const quay = (): Svg =>
  chunky(
    polygon(
      [
        [-30, 462],
        [290, 500],
        [290, 580],
        [-30, 580],
      ],
      '#7a4424',
    ) +
      Array.from({ length: 5 }, (_, n) =>
        polygon(
          [
            [-30 + n * 64, 456 + n * 7.6],
            [30 + n * 64, 463 + n * 7.6],
            [30 + n * 64, 512 + n * 7.6],
            [-30 + n * 64, 505 + n * 7.6],
          ],
          n % 2 ? '#c98a4a' : '#b8763a',
        ),
      ).join(''),
    6,
  );

export const posters = pictures('FPosters', {
  FPosters_Hallowmas_png: scene(
    420,
    '#2a1c57',
    '#a4527f',
    () =>
      things([
        ['bat', 60, 120, 70],
        ['bat', 220, 90, 46],
        ['full-moon', 520, 26, 96],
        ['jack-o-lantern', 20, 290, 120],
        ['jack-o-lantern', 560, 330, 80],
      ]) +
      raised(moulded(at(270, 396, ghost(0.2, false), 0.58) + at(470, 404, witch(0.1, false), 0.56), 7, '#1a0c3a'), 8),
  ),
  FPosters_Wealth_png: scene(
    630,
    '#e0662f',
    '#8f1626',
    () =>
      things([
        ['red-paper-lantern', 20, 110, 130],
        ['red-paper-lantern', 520, 26, 120],
        ['coin', 24, 480, 110],
        ['coin', 536, 470, 112],
        ['coin', 500, 560, 64],
      ]) +
      raised(moulded(at(329, 600, godOfWealth(0.2, 'waits'), 0.95), 9, '#4a0414'), 12, '#4a0414') +
      raised(moulded(at(106, 420, ingot(1.1)), 5, '#7a3300'), 8),
  ),
  FPosters_RedPack_png: scene(
    630,
    '#f0874a',
    '#b5243a',
    () =>
      raised(at(186, 168, openPacket(1), 4), 12, '#5a0414') +
      things([
        ['coin', 52, 470, 110],
        ['coin', 506, 440, 130],
        ['coin', 120, 540, 66],
        ['sparkles', 530, 110, 90],
      ]),
  ),
  FPosters_BlackMarket_png: scene(
    560,
    '#1d3f66',
    '#2f6d92',
    () =>
      icon('crescent-moon', 530, 30, 96) +
      sea() +
      rect(0, 246, 658, 3, '#8fc6e6', 0, { 'fill-opacity': 0.5 }) +
      nightWaves() +
      at(150, 70, galleon(), 1.06) +
      // What is for sale waits on the quay.
      quay() +
      things([
        ['package', 22, 372, 128],
        ['coin', 128, 446, 58],
        ['gem-stone', 60, 470, 78],
      ]),
  ),
  FPosters_Date_png: iconPicture('spiral-calendar', 44),
  FPosters_Witch_png: picture(56, 56, () => icon('jack-o-lantern', 2, 2, 52)),
  FPosters_Ranking_png: picture(
    150,
    150,
    () => circle(75, 70, 66, '#fff3b0', { 'fill-opacity': 0.3 }) + icon('trophy', 23, 10, 104),
  ),
  FPosters_Training_png: hosted(
    '#3b78d4',
    eventHosts.teacher,
    ['graduation-cap', 'label'],
    ['school', 'books', 'school', 'books'],
  ),
  FPosters_Income_png: hosted(
    '#2fa56c',
    eventHosts.broker,
    ['money-with-wings', 'coin'],
    ['bar-chart', 'ship', 'bar-chart', 'ship'],
  ),
  FPosters_Market_png: hosted(
    '#d87a34',
    eventHosts.gambler,
    ['package', 'wrapped-gift'],
    ['convenience-store', 'circus-tent', 'convenience-store', 'circus-tent'],
  ),
  FActivity_Discount_star_png: strip('#e0962f', ['glowing-star', 'star']),
  FActivity_Discount_skill_png: strip('#8a62c8', ['open-book', 'light-bulb']),
  FActivity_Discount_lucky_png: strip('#3fa56f', ['four-leaf-clover', 'sparkles']),
  FActivity_StockBg_png: strip('#c8503c', ['chart-increasing', 'coin']),
  FActivity_TradeBg_png: strip('#2f86b5', ['ship', 'package']),
  FActivity_ClanAreanBg_png: strip('#8a5a3a', ['crossed-swords', 'trophy']),
  FActivity_TopNegoScore_jpg: picture(658, 250, () => {
    const ground = gradient(
      [
        [0, '#2b3f78'],
        [1, '#7a5ac8'],
      ],
      'right',
    );
    return (
      ground.define +
      clipped(
        rect(0, 0, 658, 250, '#ffffff', 18),
        rect(0, 0, 658, 250, ground.fill) +
          farTown(658, 250, '#6a5ac8', 520) +
          sunburst(520, 110, 300, '#fff0c0', 0.3) +
          at(
            378,
            38,
            person({ ...eventHosts.broker, turn: 1, look: 0.7, gesture: undefined, holds: 'handshake' }),
            0.52,
          ),
      )
    );
  }),
});
