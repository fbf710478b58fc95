import { shade } from '../paint/colour.ts';
import { icon } from '../paint/icon.ts';
import { poster } from '../paint/poster.ts';
import { at, circle, clipped, gradient, type Point, polygon, rect, type Svg } from '../paint/svg.ts';
import { ghost, godOfWealth, ingot, witch } from '../paint/visitors.ts';
import { iconPicture } from '../paint/widgets.ts';
import { picture, pictures, type Recipe } from '../recipe.ts';

type Thing = readonly [name: string, x: number, y: number, size: number];
const things = (list: readonly Thing[]): Svg => list.map(([name, x, y, size]) => icon(name, x, y, size)).join('');

/** A page that is mostly picture: a burst of light, and whoever stands in it. */
function scene(top: string, bottom: string, actors: () => Svg): Recipe {
  const [width, height] = [658, 420];
  return picture(width, height, () => {
    const ground = gradient([
      [0, top],
      [1, bottom],
    ]);
    const far = (turn: number): Point => [
      430 + 800 * Math.cos(turn * 2 * Math.PI),
      240 + 800 * Math.sin(turn * 2 * Math.PI),
    ];
    const rays = Array.from({ length: 16 }, (_, n) =>
      polygon([[430, 240], far(n / 16), far((n + 0.5) / 16)], '#ffffff', { 'fill-opacity': 0.07 }),
    );
    const all = [
      rect(0, 0, width, height, ground.fill),
      ...rays,
      circle(430, 240, 170, '#ffffff', { 'fill-opacity': 0.12 }),
      actors(),
    ];
    return ground.define + clipped(rect(0, 0, width, height, '#ffffff', 20), all.join(''));
  });
}

/** A row's ground: something at the right end, room for words at the left. */
function strip(colour: string, list: readonly Thing[]): Recipe {
  return picture(658, 170, () => {
    const ground = gradient(
      [
        [0, shade(colour, 0.7)],
        [1, colour],
      ],
      'right',
    );
    const light = circle(550, 85, 100, '#ffffff', { 'fill-opacity': 0.18 });
    return (
      ground.define +
      clipped(rect(0, 0, 658, 170, '#ffffff', 18), rect(0, 0, 658, 170, ground.fill) + light + things(list))
    );
  });
}

const main = (name: string): Thing => [name, 486, 18, 132];

export const posters = pictures('FPosters', {
  FPosters_Hallowmas_png: scene(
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
      at(270, 396, ghost(0.2, false), 0.58) +
      at(470, 404, witch(0.1, false), 0.56),
  ),
  FPosters_Wealth_png: scene(
    '#e0662f',
    '#8f1626',
    () =>
      things([
        ['red-paper-lantern', 40, 90, 90],
        ['red-paper-lantern', 570, 20, 80],
        ['coin', 70, 320, 80],
        ['coin', 570, 310, 84],
        ['coin', 170, 350, 60],
      ]) +
      at(380, 400, godOfWealth(0.2, 'waits'), 0.62) +
      at(120, 290, ingot(0.8)),
  ),
  FPosters_RedPack_png: scene('#f0874a', '#b5243a', () =>
    things([
      ['firecracker', 60, 130, 110],
      ['red-envelope', 300, 70, 320],
      ['coin', 250, 300, 84],
      ['coin', 560, 290, 90],
      ['coin', 190, 340, 56],
      ['sparkles', 220, 120, 70],
    ]),
  ),
  FPosters_BlackMarket_png: scene('#1d3f66', '#11233d', () =>
    things([
      ['crescent-moon', 540, 26, 76],
      ['ship', 300, 110, 250],
      ['package', 210, 290, 110],
      ['gem-stone', 140, 330, 70],
      ['coin', 540, 220, 60],
    ]),
  ),
  FPosters_Date_png: iconPicture('spiral-calendar', 44),
  FPosters_Witch_png: picture(56, 56, () => icon('jack-o-lantern', 2, 2, 52)),
  FPosters_Ranking_png: picture(
    150,
    150,
    () => circle(75, 70, 66, '#fff3b0', { 'fill-opacity': 0.3 }) + icon('trophy', 23, 10, 104),
  ),
  FPosters_Training_png: poster('#3b6fc4', () =>
    things([main('graduation-cap'), ['books', 420, 110, 72], ['label', 590, 116, 60]]),
  ),
  FPosters_Income_png: poster('#2f9a6a', () =>
    things([main('money-with-wings'), ['coin', 424, 116, 66], ['chart-increasing', 580, 112, 66]]),
  ),
  FPosters_Market_png: poster('#c8743c', () =>
    things([main('convenience-store'), ['package', 420, 114, 70], ['wrapped-gift', 582, 114, 66]]),
  ),
  FActivity_Discount_star_png: strip('#e0962f', [
    ['glowing-star', 490, 22, 120],
    ['star', 440, 96, 54],
  ]),
  FActivity_Discount_skill_png: strip('#8a62c8', [
    ['open-book', 490, 24, 120],
    ['light-bulb', 440, 92, 60],
  ]),
  FActivity_Discount_lucky_png: strip('#3fa56f', [
    ['four-leaf-clover', 490, 22, 120],
    ['sparkles', 440, 92, 56],
  ]),
  FActivity_StockBg_png: strip('#c8503c', [
    ['chart-increasing', 490, 22, 120],
    ['coin', 440, 96, 54],
  ]),
  FActivity_TradeBg_png: strip('#2f86b5', [
    ['ship', 490, 20, 124],
    ['package', 440, 96, 56],
  ]),
  FActivity_ClanAreanBg_png: strip('#8a5a3a', [
    ['crossed-swords', 490, 22, 120],
    ['trophy', 440, 92, 60],
  ]),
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
          circle(555, 120, 130, '#ffffff', { 'fill-opacity': 0.12 }) +
          icon('handshake', 420, 140, 90),
      )
    );
  }),
});
