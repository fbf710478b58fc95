import { palette, shade } from '../paint/colour.ts';
import { hosted, eventHosts } from '../paint/eventHosts.ts';
import { icon } from '../paint/icon.ts';
import { raised } from '../paint/moulded.ts';
import { sunburst } from '../paint/sunburst.ts';
import { clipped, gradient, polygon, rect, type Svg } from '../paint/svg.ts';
import { goldDrift, openChest } from '../paint/treasure.ts';
import { picture, pictures } from '../recipe.ts';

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

/** Gold upon gold, with room for what it is multiplied by above it. */
function heap(): Svg {
  const [width, height] = [658, 316];
  const light = gradient(
    [
      [0, '#ffe07a'],
      [0.6, '#f7962a'],
      [1, '#c2501a'],
    ],
    'radial',
  );
  return (
    light.define +
    clipped(
      rect(0, 0, width, height, '#ffffff', 20),
      rect(0, 0, width, height + 160, light.fill) +
        sunburst(329, 250, 560, '#fff6cf', 0.5, 22) +
        raised(
          goldDrift(680, height - 6, 78, (x) => 18 + 60 * (Math.abs(x - 329) / 329) ** 1.5),
          4,
          '#7a2c08',
        ) +
        raised(openChest(10, 162, 0.84) + icon('money-bag', 514, 170, 142), 7, '#7a2c08') +
        goldDrift(680, height + 14, 0, () => 0),
    )
  );
}

export const tierPosters = pictures('FTiers', {
  FTiers_Heap_png: picture(658, 316, heap, { alone: true }),
  FActivity_AccRechargeBg_png: hosted('#7a55d8', eventHosts.banker, ['money-bag', 'coin'], ['bank', 'hotel']),
  FActivity_SpendGold_bg_png: hosted(
    '#e0484e',
    eventHosts.heiress,
    ['shopping-bags', 'wrapped-gift'],
    ['convenience-store', 'department-store'],
  ),
  FActivity_recharge_25_png: hosted(
    '#ee8a1e',
    eventHosts.gardener,
    ['wrapped-gift', 'coin'],
    ['sunrise-over-mountains', 'sunflower'],
  ),
  FActivity_recharge_26_png: hosted('#d8473a', eventHosts.runner, ['spiral-calendar', 'fire'], ['fire', 'fire']),
  FActivity_recharge_27_png: hosted('#9a6238', eventHosts.agent, ['briefcase', 'key'], ['luggage', 'door']),
  FActivity_recharge_31_png: hosted(
    '#1f9fa6',
    eventHosts.professor,
    ['microscope', 'light-bulb'],
    ['test-tube', 'alembic'],
  ),
  FActivity_recharge_35_png: hosted('#3a7fe0', eventHosts.teacher, ['graduation-cap', 'trophy'], ['school', 'books']),
  FActivity_recharge_61_png: hosted(
    '#2fa56a',
    eventHosts.pupil,
    ['books', 'light-bulb'],
    ['school', 'globe-showing-asia-australia'],
    ribbon,
  ),
  FTiers_Consume_png: hosted(
    '#c4489a',
    eventHosts.stylist,
    ['receipt', 'wrapped-gift'],
    ['shopping-cart', 'wrapped-gift'],
  ),
  FTiers_Single_png: hosted('#2f86d8', eventHosts.operator, ['credit-card', 'coin'], ['bank', 'credit-card']),
  FTiers_Double_png: hosted('#e8961c', eventHosts.dealer, ['coin', 'coin'], ['gem-stone', 'crown']),
});
