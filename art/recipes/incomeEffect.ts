/*
 * Draws two sets of effect pictures as SVG text: a cheering figure with money before rays, a soft
 * dark band, and a medallion before rays. Each function joins its layers in painting order, so a
 * later one covers those before it. The recipes hold functions that draw, not finished drawings.
 */
import { cheering } from '../people/crowd.ts';
import { hosts } from '../people/presenters.ts';
import { tilted } from '../paint/icon.ts';
import { medallion } from '../scenery/medallion.ts';
import { raised } from '../paint/moulded.ts';
import { radiance } from '../paint/sunburst.ts';
import { at, blurred, gradient, rect, type Svg, times } from '../paint/svg.ts';
import { coinFace } from '../paint/widgets.ts';
import { picture, pictures } from '../recipe.ts';

const [WIDTH, HEIGHT] = [750, 740];
const MIDDLE = WIDTH / 2;

/** Letters are read on it before any screen; it has no edge. */
function shade(): Svg {
  // From 0.24 to 0.76 the opacity stays at 0.85, which is 180 to 570 of the 750 width, so the
  // grid's cell at 371 lies where nothing changes sideways.
  const dusk = gradient(
    [
      [0, '#10245c', 0],
      [0.24, '#10245c', 0.85],
      [0.76, '#10245c', 0.85],
      [1, '#10245c', 0],
    ],
    'right',
  );
  return dusk.define + blurred(rect(0, 42, WIDTH, 76, dusk.fill), 14);
}

/**
 * Each further row has one coin more and starts 26 further left, half the step of 52, so its coins
 * fall between those above.
 */
const coins = (): Svg =>
  times(3, (row) => times(8 + row, (n) => coinFace(128 + n * 52 - row * 26, 482 + row * 27, 74, '#ffc53d', '')));

/** A banker cheers the income, up to his chest in money. */
const rise = (): Svg =>
  radiance(MIDDLE, 370, 370) +
  raised(at(MIDDLE - 180, 160, cheering({ ...hosts.Investor.who, mood: 'laughs' }, 'palm', 'fist')), 8, '#2a0a30') +
  raised(tilted('money-bag', 144, 470, 190, -8) + tilted('money-bag', 608, 474, 180, 8), 8, '#2a0a30') +
  raised(coins(), 6, '#4a2000');

/** By themselves and small, for both are shown at once. */
export const incomeEffect = pictures(
  'FIncomeEffect',
  {
    FIncomeEffect_Rise_png: picture(WIDTH, HEIGHT, rise),
    FIncomeEffect_Shade_png: picture(WIDTH, 160, shade, { grid: [371, 76, 8, 8] }),
  },
  { scale: 1.25, soft: true },
);

export const bargain = pictures(
  'FStockEffect',
  {
    FStockEffect_Seal_png: picture(
      700,
      700,
      () => radiance(350, 350, 350) + raised(medallion(350, 350, 178), 10, '#2a0a30'),
    ),
  },
  { scale: 1.25, soft: true },
);
