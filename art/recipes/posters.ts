/*
 * Builds recipes for wide event scenes and smaller posters; the scenes spelled out here pair a
 * size with a function that returns SVG text. That text is joined back to front, so a later piece
 * covers an earlier one. A place that pays is put together by one shared function: backdrop, pale
 * glow, person, then a thing at the lower right. Host records are spread into new objects before a
 * pose is changed, so the shared records stay as they were.
 */
import { coupon } from '../windows/coupon.ts';
import { hosted, eventHosts } from '../scenery/eventHosts.ts';
import { swapping } from '../scenery/eventHeads.ts';
import { icon } from '../paint/icon.ts';
import { moulded, raised } from '../paint/moulded.ts';
import { person, type Person } from '../people/person.ts';
import { framed } from '../paint/sceneParts.ts';
import { cloud } from '../paint/skyline.ts';
import { settingOf } from '../scenery/backdrops.ts';
import { farTown } from '../scenery/showcase.ts';
import { halo, sunburst } from '../paint/sunburst.ts';
import { at, circle, clipped, gradient, path, rect, type Svg } from '../paint/svg.ts';
import { iconPicture } from '../paint/widgets.ts';
import { picture, pictures, type Recipe } from '../recipe.ts';

/** A place that pays more just now, with somebody busy in it; a sign with words stands at its left. */
const income = (draw: () => Svg, who: Person, thing: string): Recipe =>
  picture(658, 262, () =>
    framed(
      658,
      262,
      draw() +
        halo(486, 130, 180, '#fff6cf', 0.85) +
        raised(at(372, 4, person({ ...who, holds: undefined, gesture: 'agrees', turn: -0.8, tilt: -5 }), 0.62), 7) +
        raised(icon(thing, 538, 140, 118), 6),
    ),
  );

/** A harbour in the sun. */
function sea(): Svg {
  // A gradient comes in two halves: its define text has to be in the output, or the fill that
  // refers to it finds nothing. Hence both are put out at the head of the result.
  const [air, water] = [
    gradient([
      [0, '#2f9be8'],
      [1, '#d4f4ff'],
    ]),
    gradient([
      [0, '#2fb6d8'],
      [1, '#0f6fb0'],
    ]),
  ];
  // One repeat moves 64 to the right, a crest and then its mirrored trough, so eleven of them run
  // from -10 to 694, past the right edge at 658. The shape closes at 270, below the picture's 262,
  // so no lower edge shows.
  const wave = (y: number, colour: string): Svg =>
    path(`M-10 ${y}${'q16 -12 32 0t32 0'.repeat(11)}V270H-10Z`, colour, { 'fill-opacity': 0.5 });
  return (
    air.define +
    water.define +
    rect(0, 0, 658, 262, air.fill) +
    sunburst(486, 110, 460, '#ffffff', 0.5, 20) +
    at(352, 52, cloud(), 0.7) +
    rect(0, 158, 658, 110, water.fill) +
    icon('ship', 318, 42, 150) +
    wave(190, '#5fd0ea') +
    wave(226, '#1f86c4')
  );
}

export const incomes = pictures(
  'FIncomes',
  {
    FActivity_StockBg_png: income(() => at(470, 262, settingOf('Bourse')), eventHosts.broker, 'chart-increasing'),
    FActivity_TradeBg_png: income(sea, eventHosts.captain, 'package'),
    FActivity_ClanAreanBg_png: income(() => at(470, 262, settingOf('Arena')), eventHosts.champion, 'trophy'),
    FIncomes_Sign_png: picture(
      120,
      96,
      () =>
        rect(0, 4, 120, 92, '#6a3410', 20) +
        moulded(rect(0, 0, 120, 90, '#e0a052', 20), 4, '#6a3208') +
        rect(8, 8, 104, 73, '#fffaec', 14),
      { grid: [30, 30, 60, 30] },
    ),
  },
  { soft: true },
);

export const posters = pictures('FPosters', {
  FPosters_Date_png: iconPicture('spiral-calendar', 44),
  FPosters_Ranking_png: picture(
    150,
    150,
    () => circle(75, 70, 66, '#fff3b0', { 'fill-opacity': 0.3 }) + icon('trophy', 23, 10, 104),
  ),
  FPosters_Training_png: hosted('#3b78d4', eventHosts.teacher, ['graduation-cap', 'label'], ['school', 'books']),
  FPosters_Market_png: swapping(),
  FActivity_Discount_star_png: coupon('#f0801c', '#ffc83a', ['glowing-star', 'star']),
  FActivity_Discount_skill_png: coupon('#7a4fd8', '#e07cf0', ['open-book', 'light-bulb']),
  FActivity_Discount_lucky_png: coupon('#12946a', '#7fdc5a', ['four-leaf-clover', 'graduation-cap']),
  FActivity_TopNegoScore_jpg: picture(658, 250, () => {
    const ground = gradient(
      [
        [0, '#2b3f78'],
        [1, '#7a5ac8'],
      ],
      'right',
    );
    // Words stand there.
    const calm = gradient(
      [
        [0, '#26386c', 0.96],
        [0.48, '#33417f', 0.9],
        [0.7, '#5a4ca8', 0],
      ],
      'right',
    );
    // The calm layer lies over the far town but under the rays and the broker, so the left stays
    // quiet for words while he keeps his full colours. It has faded out at 0.7 of the width, about
    // 460 of 658.
    return (
      ground.define +
      calm.define +
      clipped(
        rect(0, 0, 658, 250, '#ffffff', 18),
        rect(0, 0, 658, 250, ground.fill) +
          farTown(658, 250, '#6a5ac8', 520) +
          rect(0, 0, 658, 250, calm.fill) +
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
