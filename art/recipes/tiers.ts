import { palette, shade } from '../paint/colour.ts';
import { solid } from '../paint/icon.ts';
import { poster } from '../paint/poster.ts';
import { circle, ellipse, group, polygon, rect, type Svg } from '../paint/svg.ts';
import { pictures } from '../recipe.ts';

/** One large thing in the light, and smaller ones before it. */
const scene = (main: string, ...small: string[]): Svg =>
  solid(main, 486, 26, 132) + small.map((thing, n) => solid(thing, 430 + n * 134, 118 - n * 6, 66)).join('');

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

/** What stands at the foot of each head, so that none is taken for another. */
const soft = { 'fill-opacity': 0.34 };
const along = (count: number, draw: (n: number) => Svg): Svg =>
  Array.from({ length: count }, (_, n) => draw(n)).join('');
const feet = {
  /** Piles that grow. */
  coins: (ink: string) =>
    along(11, (pile) =>
      along(1 + Math.floor(pile * 0.8), (n) => rect(8 + pile * 60, 184 - n * 15, 50, 12, ink, 6, soft)),
    ),
  hills: (ink: string) =>
    along(4, (n) => ellipse(40 + n * 200, 214, 170, 50 + (n % 2) * 26, ink, soft)) +
    along(9, (n) => circle(60 + n * 70, 30 + (n % 3) * 16, 4, '#fff3c4', soft)),
  /** Day after day. */
  days: (ink: string) =>
    along(8, (n) => rect(14 + n * 82, 138, 66, 56, ink, 10, soft) + rect(14 + n * 82, 138, 66, 14, ink, 6, soft)),
  cards: (ink: string) =>
    along(6, (n) =>
      group(
        rect(0, 0, 104, 66, ink, 10, soft) + rect(0, 14, 104, 12, ink, 0, soft),
        `translate(${8 + n * 112} 148) rotate(-12)`,
      ),
    ),
  awning: (ink: string) => along(14, (n) => rect(n * 48, -20, 48, n % 2 ? 44 : 52, ink, 20, soft)),
  gifts: (ink: string) =>
    along(8, (n) => {
      const [x, high] = [10 + n * 84, 44 + (n % 3) * 20];
      return rect(x, 200 - high, 64, high, ink, 4, soft) + rect(x + 26, 200 - high, 12, high, ink, 0, soft);
    }),
};

export const tierPosters = pictures('FTiers', {
  FActivity_AccRechargeBg_png: poster(
    shade(palette.violet, 0.85),
    () => scene('money-bag', 'coin', 'gem-stone'),
    feet.coins,
  ),
  FActivity_SpendGold_bg_png: poster(
    shade(palette.red, 0.85),
    () => scene('shopping-bags', 'coin', 'wrapped-gift'),
    feet.awning,
  ),
  FActivity_recharge_25_png: poster(
    shade(palette.orange, 0.88),
    () => scene('sunrise', 'coin', 'wrapped-gift'),
    feet.hills,
  ),
  FActivity_recharge_26_png: poster('#c8503c', () => scene('spiral-calendar', 'fire', 'coin'), feet.days),
  FActivity_recharge_27_png: poster('#8a5a3a', () => scene('briefcase', 'key', 'sparkles')),
  FActivity_recharge_31_png: poster('#2f8f9a', () => scene('microscope', 'test-tube', 'light-bulb')),
  FActivity_recharge_35_png: poster(shade(palette.blue, 0.8), () =>
    scene('graduation-cap', 'trophy', 'chart-increasing'),
  ),
  FActivity_recharge_61_png: poster(shade(palette.green, 0.8), () => ribbon + scene('books', 'pencil', 'light-bulb')),
  FTiers_Consume_png: poster('#b0458f', () => scene('receipt', 'coin', 'wrapped-gift'), feet.gifts),
  FTiers_Single_png: poster('#3b6fc4', () => scene('credit-card', 'coin', 'wrapped-gift'), feet.cards),
  FTiers_Double_png: poster(shade(palette.orange, 0.8), () => scene('coin', 'sparkles', 'money-bag')),
});
