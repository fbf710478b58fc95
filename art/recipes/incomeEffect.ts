import { palette } from '../paint/colour.ts';
import { hosts } from '../paint/hosts.ts';
import { icon } from '../paint/icon.ts';
import { moulded, raised } from '../paint/moulded.ts';
import { person } from '../paint/person.ts';
import { halo, sunburst } from '../paint/sunburst.ts';
import { at, clipped, gradient, path, rect, type Svg, times } from '../paint/svg.ts';
import { arrow, coinFace, darkPlate } from '../paint/widgets.ts';
import { picture, pictures } from '../recipe.ts';

const [WIDTH, HEIGHT] = [690, 300];
/** Of the plate, over which he rises. */
const TOP = 84;

/** A blue field in gold, lit about a point. */
function plate(light: readonly [x: number, y: number]): Svg {
  const night = gradient([
    [0, '#2f8fe0'],
    [1, '#123f86'],
  ]);
  const high = HEIGHT - TOP;
  return (
    night.define +
    rect(4, TOP + 8, WIDTH - 8, high - 12, '#5a2a04', 36, { 'fill-opacity': 0.6 }) +
    moulded(rect(4, TOP, WIDTH - 8, high - 10, '#ffc53d', 36), 7, '#8a4a00') +
    clipped(
      rect(14, TOP + 10, WIDTH - 28, high - 32, '#ffffff', 27),
      rect(0, 0, WIDTH, HEIGHT, night.fill) +
        sunburst(...light, 560, '#8fe0ff', 0.4, 20) +
        halo(...light, 190, '#fff6cf', 0.7),
    )
  );
}

const coins = (left: number): Svg =>
  times(3, (row) => times(4 + row, (n) => coinFace(left + n * 37 - row * 18, 214 + row * 20, 50, '#ffc53d', '')));

/** A banker looks over the edge of the plate and beams at the heap that grows beside him. */
const rise = (): Svg =>
  plate([124, 190]) +
  clipped(
    path(`M-10 0H${WIDTH}V${HEIGHT - 24}H41a27 27 0 0 1 -27 -27V0Z`, '#ffffff'),
    raised(at(-4, -12, person({ ...hosts.Investor.who, holds: undefined, gesture: 'agrees' }), 0.68), 7, '#0a1c4a') +
      raised(coins(30), 5, '#4a2000'),
  ) +
  raised(icon('money-bag', 128, 158, 112) + at(202, 214, arrow(54, palette.green, 'up').draw()), 7, '#0a1c4a');

export const incomeEffect = pictures(
  'FIncomeEffect',
  { FIncomeEffect_Plate_png: picture(WIDTH, HEIGHT, rise) },
  { gray: false },
);

/** By itself and small, for a purchase is shown at once. */
export const bargain = pictures(
  'FStockEffect',
  { FStockEffect_Plate_png: darkPlate('#1f63b4', '#ffc53d', 32) },
  { gray: false },
);
