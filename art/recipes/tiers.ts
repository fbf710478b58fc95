import { palette, shade } from '../paint/colour.ts';
import { hosted, eventHosts } from '../paint/eventHosts.ts';
import { polygon, type Svg } from '../paint/svg.ts';
import { pictures } from '../recipe.ts';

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
  FActivity_AccRechargeBg_png: hosted(
    '#7a55d8',
    eventHosts.banker,
    ['money-bag', 'coin'],
    ['bank', 'hotel', 'bank', 'hotel'],
  ),
  FActivity_SpendGold_bg_png: hosted(
    '#e0484e',
    eventHosts.heiress,
    ['shopping-bags', 'wrapped-gift'],
    ['convenience-store', 'department-store', 'convenience-store', 'department-store'],
  ),
  FActivity_recharge_25_png: hosted(
    '#ee8a1e',
    eventHosts.gardener,
    ['wrapped-gift', 'coin'],
    ['sunrise-over-mountains', 'sunflower', 'house-with-garden', 'sunrise-over-mountains'],
  ),
  FActivity_recharge_26_png: hosted(
    '#d8473a',
    eventHosts.runner,
    ['spiral-calendar', 'fire'],
    ['fire', 'fire', 'fire', 'fire', 'fire'],
  ),
  FActivity_recharge_27_png: hosted(
    '#9a6238',
    eventHosts.agent,
    ['briefcase', 'key'],
    ['luggage', 'door', 'luggage', 'door'],
  ),
  FActivity_recharge_31_png: hosted(
    '#1f9fa6',
    eventHosts.professor,
    ['microscope', 'light-bulb'],
    ['test-tube', 'alembic', 'telescope', 'satellite-antenna'],
  ),
  FActivity_recharge_35_png: hosted(
    '#3a7fe0',
    eventHosts.teacher,
    ['graduation-cap', 'trophy'],
    ['school', 'books', 'school', 'books'],
  ),
  FActivity_recharge_61_png: hosted(
    '#2fa56a',
    eventHosts.pupil,
    ['books', 'light-bulb'],
    ['school', 'globe-showing-asia-australia', 'school', 'books'],
    ribbon,
  ),
  FTiers_Consume_png: hosted(
    '#c4489a',
    eventHosts.stylist,
    ['receipt', 'wrapped-gift'],
    ['shopping-cart', 'wrapped-gift', 'shopping-cart', 'wrapped-gift'],
  ),
  FTiers_Single_png: hosted(
    '#2f86d8',
    eventHosts.operator,
    ['credit-card', 'coin'],
    ['bank', 'credit-card', 'bank', 'hotel'],
  ),
  FTiers_Double_png: hosted(
    '#e8961c',
    eventHosts.dealer,
    ['coin', 'coin'],
    ['gem-stone', 'crown', 'gem-stone', 'crown'],
  ),
});
