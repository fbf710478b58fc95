import { palette } from '../paint/colour.ts';
import { hosts } from '../paint/hosts.ts';
import { icon } from '../paint/icon.ts';
import { moulded, raised } from '../paint/moulded.ts';
import { person } from '../paint/person.ts';
import { halo, sunburst } from '../paint/sunburst.ts';
import {
  at,
  circle,
  clipped,
  gradient,
  group,
  path,
  polygon,
  rect,
  starPoints,
  type Svg,
  times,
} from '../paint/svg.ts';
import { arrow, coinFace } from '../paint/widgets.ts';
import { picture, pictures } from '../recipe.ts';

const [WIDTH, HEIGHT] = [690, 300];

/** A blue field in gold, as high as what stands on it. */
function frame(): Svg {
  const night = gradient([
    [0, '#2f8fe0'],
    [1, '#123f86'],
  ]);
  return (
    night.define +
    rect(4, 10, 152, 148, '#5a2a04', 36, { 'fill-opacity': 0.6 }) +
    moulded(rect(4, 2, 152, 150, '#ffc53d', 36), 7, '#8a4a00') +
    rect(14, 12, 132, 128, night.fill, 27)
  );
}

const coins = (left: number): Svg =>
  times(3, (row) => times(4 + row, (n) => coinFace(left + n * 37 - row * 18, 214 + row * 20, 50, '#ffc53d', '')));

/** A banker beams at the heap that grows beside him, in the left lower corner of the frame. */
const rise = (): Svg =>
  clipped(
    path(`M-10 0H${WIDTH - 14}V${HEIGHT - 24}H41a27 27 0 0 1 -27 -27V0Z`, '#ffffff'),
    sunburst(124, 190, 420, '#8fe0ff', 0.4, 20) +
      halo(124, 190, 190, '#fff6cf', 0.7) +
      raised(at(-4, -12, person({ ...hosts.Investor.who, holds: undefined, gesture: 'agrees' }), 0.68), 7, '#0a1c4a') +
      raised(coins(30), 5, '#4a2000'),
  ) + raised(icon('money-bag', 128, 158, 112) + at(202, 214, arrow(54, palette.green, 'up').draw()), 7, '#0a1c4a');

export const incomeEffect = pictures(
  'FIncomeEffect',
  {
    FIncomeEffect_Plate_png: picture(WIDTH, HEIGHT, rise),
    FIncomeEffect_Frame_png: picture(160, 160, frame, { grid: [50, 50, 60, 50] }),
  },
  { gray: false },
);

/** A share certificate; the company's sign lies upon the seal. */
function certificate(): Svg {
  const [width, height, seal] = [600, 300, [124, 132]];
  const [paper, gold] = [
    gradient(
      [
        [0, '#fffdf0'],
        [0.6, '#fff3cf'],
        [1, '#f3dba2'],
      ],
      'across',
    ),
    gradient(
      [
        [0, '#fff0a8'],
        [0.5, '#ffc53d'],
        [1, '#c77a16'],
      ],
      'across',
    ),
  ];
  /** Fine loops along the edge, as on paper that is worth money. */
  const loops = (from: number, to: number, at: (along: number, aside: number) => string): Svg =>
    [0, 1]
      .map((phase) => {
        const points = Array.from({ length: Math.round((to - from) / 4) + 1 }, (_, n) =>
          at(from + n * 4, Math.round(6.5 * Math.sin((n * Math.PI) / 5 + phase * Math.PI) * 10) / 10),
        );
        return path(`M${points.join('L')}`, 'none', { stroke: '#ffffff', 'stroke-width': 2.2, 'stroke-opacity': 0.75 });
      })
      .join('');
  const tail = (turn: number): Svg =>
    group(
      path('M-24 40H24V152L0 132L-24 152Z', '#e2405a', { stroke: '#7a1230', 'stroke-width': 4 }) +
        rect(-24, 40, 10, 100, '#ffffff', 0, { 'fill-opacity': 0.25 }),
      `translate(${seal[0]} ${seal[1]}) rotate(${turn})`,
    );
  return (
    paper.define +
    gold.define +
    rect(6, 12, width - 12, height - 14, '#3a2408', 22, { 'fill-opacity': 0.45 }) +
    rect(2, 2, width - 4, height - 12, '#0f5a4a', 20) +
    rect(7, 7, width - 14, height - 22, '#1f9a78', 16) +
    loops(24, width - 24, (x, aside) => `${x} ${18 + aside}`) +
    loops(24, width - 24, (x, aside) => `${x} ${height - 26 + aside}`) +
    loops(32, height - 40, (y, aside) => `${18 + aside} ${y}`) +
    loops(32, height - 40, (y, aside) => `${width - 18 + aside} ${y}`) +
    rect(30, 30, width - 60, height - 68, gold.fill, 10) +
    rect(34, 34, width - 68, height - 76, paper.fill, 7) +
    rect(214, 146, 338, 3, '#c9a25a', 1, { 'fill-opacity': 0.8 }) +
    tail(16) +
    tail(-16) +
    polygon(starPoints(seal[0], seal[1] + 5, 102, 92, 24), '#7a3c10') +
    polygon(starPoints(seal[0], seal[1], 102, 92, 24), gold.fill) +
    circle(seal[0], seal[1], 80, '#fff6cf', { stroke: '#c77a16', 'stroke-width': 4 })
  );
}

/** By itself and small, for a purchase is shown at once. */
export const bargain = pictures(
  'FStockEffect',
  { FStockEffect_Plate_png: picture(600, 300, certificate) },
  { gray: false },
);
