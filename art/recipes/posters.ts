import { coupon } from '../paint/coupon.ts';
import { hosted, eventHosts } from '../paint/eventHosts.ts';
import { icon } from '../paint/icon.ts';
import { person } from '../paint/person.ts';
import { farTown, showcase } from '../paint/showcase.ts';
import { sunburst } from '../paint/sunburst.ts';
import { at, circle, clipped, gradient, rect } from '../paint/svg.ts';
import { iconPicture } from '../paint/widgets.ts';
import { picture, pictures, type Recipe } from '../recipe.ts';

/** A row's ground: what it is about, lit on a stand before the town, and room for words at the left. */
const strip = (colour: string, list: readonly string[]): Recipe =>
  picture(658, 200, () => showcase(658, 200, colour, list));

export const posters = pictures('FPosters', {
  FPosters_Date_png: iconPicture('spiral-calendar', 44),
  FPosters_Ranking_png: picture(
    150,
    150,
    () => circle(75, 70, 66, '#fff3b0', { 'fill-opacity': 0.3 }) + icon('trophy', 23, 10, 104),
  ),
  FPosters_Training_png: hosted('#3b78d4', eventHosts.teacher, ['graduation-cap', 'label'], ['school', 'books']),
  FPosters_Income_png: hosted('#2fa56c', eventHosts.broker, ['money-with-wings', 'coin'], ['bar-chart', 'ship']),
  FPosters_Market_png: hosted(
    '#d87a34',
    eventHosts.gambler,
    ['package', 'wrapped-gift'],
    ['convenience-store', 'circus-tent'],
  ),
  FActivity_Discount_star_png: coupon('#f0801c', '#ffc83a', ['glowing-star', 'star']),
  FActivity_Discount_skill_png: coupon('#7a4fd8', '#e07cf0', ['open-book', 'light-bulb']),
  FActivity_Discount_lucky_png: coupon('#12946a', '#7fdc5a', ['four-leaf-clover', 'graduation-cap']),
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
