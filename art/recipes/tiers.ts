import { palette, shade } from '../paint/colour.ts';
import { hosted, eventHosts } from '../scenery/eventHosts.ts';
import { icon } from '../paint/icon.ts';
import { raised } from '../paint/moulded.ts';
import { eventScene, prizeHead } from '../scenery/eventScenes.ts';
import { sunburst } from '../paint/sunburst.ts';
import { circle, clipped, gradient, polygon, rect, type Svg } from '../paint/svg.ts';
import { goldDrift, openChest } from '../scenery/treasure.ts';
import { picture, pictures, type Recipe } from '../recipe.ts';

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

const stop = (colour: string, rim: string, sign: Svg = ''): Recipe =>
  picture(
    36,
    36,
    () => circle(18, 18, 17, '#1c1238') + circle(18, 18, 14, colour, { stroke: rim, 'stroke-width': 3 }) + sign,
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
  FActivity_AccRechargeBg_png: prizeHead({
    place: 'Vault',
    colour: '#7a55d8',
    who: { ...eventHosts.banker, gesture: 'triumphs', mood: 'laughs' },
    before: openChest(226, 196, 0.62),
  }),
  FActivity_SpendGold_bg_png: prizeHead({
    place: 'Store',
    colour: '#e0484e',
    who: { ...eventHosts.heiress, holds: 'shopping-bags', gesture: undefined },
    before: icon('wrapped-gift', 244, 200, 96),
  }),
  FActivity_recharge_25_png: eventScene({
    place: 'Door',
    colour: '#d8781e',
    who: { ...eventHosts.gardener, gesture: 'triumphs', holds: undefined },
    things: ['wrapped-gift', 'coin', 'sunflower'],
  }),
  FActivity_recharge_26_png: eventScene({
    place: 'Arena',
    colour: '#c8402f',
    who: { ...eventHosts.runner, gesture: 'triumphs', holds: undefined },
    atRight: true,
    things: ['spiral-calendar', 'fire'],
  }),
  FActivity_recharge_27_png: eventScene({
    place: 'Depot',
    colour: '#9a6238',
    who: { ...eventHosts.agent, gesture: undefined, holds: 'key' },
    things: ['briefcase', 'coin'],
  }),
  FActivity_recharge_31_png: eventScene({
    place: 'Study',
    colour: '#1f8f96',
    who: { ...eventHosts.professor, gesture: undefined, holds: 'test-tube' },
    atRight: true,
    things: ['microscope', 'light-bulb'],
  }),
  FActivity_recharge_35_png: eventScene({
    place: 'Academy',
    colour: '#3a7fe0',
    who: { ...eventHosts.teacher, gesture: undefined, holds: 'books' },
    things: ['trophy', 'graduation-cap'],
  }),
  FActivity_recharge_61_png: hosted(
    '#2fa56a',
    eventHosts.pupil,
    ['books', 'light-bulb'],
    ['school', 'globe-showing-asia-australia'],
    ribbon,
  ),
  FTiers_Consume_png: eventScene({
    place: 'Stage',
    colour: '#b03a88',
    who: { ...eventHosts.stylist, gesture: undefined, holds: 'receipt' },
    atRight: true,
    things: ['wrapped-gift', 'shopping-cart'],
  }),
  FTiers_Single_png: prizeHead({
    place: 'Office',
    colour: '#2f86d8',
    who: { ...eventHosts.operator, holds: 'credit-card', gesture: undefined },
    before: icon('money-bag', 250, 196, 100),
  }),
  // The way to the last prize, and its stops.
  FTiers_Way_png: picture(60, 16, () => rect(0, 0, 60, 16, '#120c2e', 8, { 'fill-opacity': 0.75 }), {
    grid: [10, 4, 40, 8],
  }),
  FTiers_WayDone_png: picture(30, 16, () => rect(0, 0, 30, 16, '#ffb52e', 8) + rect(4, 3, 22, 4, '#fff3b0', 2), {
    grid: [10, 0, 10, 16],
  }),
  FTiers_Stop_png: stop('#3b3468', '#8f88c8'),
  FTiers_StopLit_png: stop('#ffb52e', '#fff3b0', icon('check-mark', 9, 9, 18)),
  FTiers_Double_png: hosted('#e8961c', eventHosts.dealer, ['coin', 'coin'], 'Vault'),
});
