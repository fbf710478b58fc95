import { palette, shade } from '../paint/colour.ts';
import { icon } from '../paint/icon.ts';
import { poster } from '../paint/poster.ts';
import { polygon, type Svg } from '../paint/svg.ts';
import { pictures } from '../recipe.ts';

/** One large thing in the light, and smaller ones before it. */
const scene = (main: string, ...small: string[]): Svg =>
  icon(main, 486, 26, 132) + small.map((thing, n) => icon(thing, 430 + n * 134, 118 - n * 6, 66)).join('');

/** For words that run up it. */
const ribbon: Svg =
  polygon(
    [
      [-10, 66],
      [420, -10],
      [438, 92],
      [-10, 172],
    ],
    shade(palette.red, 0.86),
  ) +
  polygon(
    [
      [-10, 172],
      [438, 92],
      [440, 102],
      [-10, 183],
    ],
    shade(palette.red, 0.6),
  );

export const tierPosters = pictures('FTiers', {
  FActivity_AccRechargeBg_png: poster(shade(palette.violet, 0.85), () => scene('money-bag', 'coin', 'gem-stone')),
  FActivity_SpendGold_bg_png: poster(shade(palette.red, 0.85), () => scene('shopping-bags', 'coin', 'wrapped-gift')),
  FActivity_recharge_25_png: poster(shade(palette.orange, 0.88), () => scene('sunrise', 'coin', 'wrapped-gift')),
  FActivity_recharge_26_png: poster('#c8503c', () => scene('spiral-calendar', 'fire', 'coin')),
  FActivity_recharge_27_png: poster('#8a5a3a', () => scene('briefcase', 'key', 'sparkles')),
  FActivity_recharge_31_png: poster('#2f8f9a', () => scene('microscope', 'test-tube', 'light-bulb')),
  FActivity_recharge_35_png: poster(shade(palette.blue, 0.8), () =>
    scene('graduation-cap', 'trophy', 'chart-increasing'),
  ),
  FActivity_recharge_61_png: poster(shade(palette.green, 0.8), () => ribbon + scene('books', 'pencil', 'light-bulb')),
  FTiers_Consume_png: poster('#b0458f', () => scene('receipt', 'coin', 'wrapped-gift')),
  FTiers_Single_png: poster('#3b6fc4', () => scene('credit-card', 'coin', 'wrapped-gift')),
  FTiers_Double_png: poster(shade(palette.orange, 0.8), () => scene('coin', 'sparkles', 'money-bag')),
});
