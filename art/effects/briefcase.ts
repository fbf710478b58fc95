import { icon } from '../paint/icon.ts';
import { chunky } from '../paint/moulded.ts';
import {
  blurred,
  clipped,
  ellipse,
  gradient,
  group,
  path,
  polygon,
  rect,
  stroke,
  times,
  type Svg,
} from '../paint/svg.ts';
import { painted, soft, thick, type Paints } from '../paint/things/toys.ts';
import type { Motion } from './motions.ts';

/** The briefcase on its stand, in a square of that size. */
export const shutCase = (size: number): Svg => icon('briefcase', size * 0.2, size * 0.24, size * 0.6);

// What follows is drawn in the square of 32 that the shut case has, so that the front stays where it was.

const handle = path(
  'M10.4 3V-0.4A3.4 3.4 0 0 1 13.8 -3.8H16.4A3.4 3.4 0 0 1 19.8 -0.4V3',
  'none',
  soft('#6b3216', 3.2),
);

/** The lid as it still hangs before the case. */
const lidOutside = ({ down }: Paints): Svg =>
  path('M1.4 16.8V11.6A3.2 3.2 0 0 1 4.6 8.4H25.2A3.2 3.2 0 0 1 28.4 11.6V16.8Z', down('#f0a05e', '#cf6f32'));

/** The lid as it stands open behind the case: quilted silk in a leather frame. */
const lidInside = ({ across, down }: Paints): Svg => {
  const silk = (fill: string): Svg => path('M4.9 15L4.5 4.6Q4.5 3.4 5.7 3.4H24.1Q25.3 3.4 25.3 4.6L24.9 15Z', fill);
  const seams = times(9, (n) => {
    const x = -9 + n * 4.6;
    const seam = (from: number, to: number): Svg =>
      stroke(
        [
          [from, 3],
          [to, 15],
        ],
        '#8c1433',
        0.35,
      );
    return seam(x, x + 11) + seam(x + 11, x);
  });
  return (
    handle +
    thick(
      (fill) => path('M2.6 15.4L1.9 3.6Q1.8 0.8 4.6 0.8H25.2Q28 0.8 27.9 3.6L27.2 15.4Z', fill),
      across('#f0a05e', '#c2622c', '#96431a'),
      '#6b2c10',
      1.6,
      0.4,
    ) +
    silk('#6b0f26') +
    clipped(silk('#000000'), rect(4, 4.3, 22, 12, down('#b81f45', '#f0566c', '#ffb45c'), 1) + seams)
  );
};

/** The lower half, heaped with gold. */
const tray = ({ across, down }: Paints): Svg =>
  path('M3 13.4H26.8L28.4 17.4H1.4Z', down('#7a1a1a', '#ffcf4d')) +
  [
    [3.2, 11.6, 6.4],
    [20.4, 11.4, 6.6],
    [7.4, 10.4, 7],
    [16, 10.2, 7.2],
    [11.8, 11.2, 7],
  ]
    .map(([x, y, size]) => icon('coin', x, y, size))
    .join('') +
  path('M28 16.4H28.4L30.6 19V26H28Z', '#6b2c10') +
  thick(
    (fill) => path('M1.4 16.4H28.4V24A3.2 3.2 0 0 1 25.2 27.2H4.6A3.2 3.2 0 0 1 1.4 24Z', fill),
    across('#e08a48', '#b85a26', '#96431a'),
    '#6b2c10',
    2.2,
    2.6,
  ) +
  rect(1.4, 16.4, 27, 1.5, down('#ffd98a', '#e8924a'), 0.6) +
  path('M3.6 19.4V23.4Q3.6 25.2 5.4 25.2H24.4Q26.2 25.2 26.2 23.4V19.4', 'none', {
    stroke: '#f3b27a',
    'stroke-width': 0.35,
    'stroke-dasharray': '1 0.7',
  }) +
  path(
    'M1.4 22.4V24A3.2 3.2 0 0 0 4.6 27.2H6.4ZM28.4 22.4V24A3.2 3.2 0 0 1 25.2 27.2H23.4Z',
    '#ffc62e',
    soft('#ffc62e', 1),
  ) +
  thick((fill) => rect(11.4, 16.8, 7, 4.6, fill, 1.4), across('#fff6b0', '#ffcb30'), '#b86a08', 0.6, 1) +
  rect(13.6, 18.2, 2.6, 1.6, '#a85c06', 0.8);

/** Light out of the case, over the lid and past it. */
function light(strength: number): Svg {
  const beam = gradient([
    [0, '#fff3b0', 0],
    [1, '#ffe27a', 0.8 * strength],
  ]);
  const glow = gradient(
    [
      [0, '#fffbe0', strength],
      [0.35, '#ffe07a', 0.65 * strength],
      [1, '#ffc23d', 0],
    ],
    'radial',
  );
  const rays = [-15, -7, 0, 7, 15].map((lean) =>
    polygon(
      [
        [13.6 + lean * 0.6, 14],
        [16.2 + lean * 0.6, 14],
        [17.4 + lean * 1.1, -11],
        [12.4 + lean * 1.1, -11],
      ],
      beam.fill,
    ),
  );
  return beam.define + glow.define + blurred(rays.join(''), 0.6) + ellipse(14.9, 12.4, 15, 9, glow.fill);
}

/** It shakes, its lid swings up by the time that the prize comes, and it stays open in the light that comes out of it. */
export const caseOpens: Motion = (time, { width }) => {
  const opened = Math.min(1, Math.max(0, (time - 0.09) / 0.15));
  const shaking = `rotate(${(Math.sin(time * 60) * 18 * time).toFixed(1)} ${width / 2} ${width * 0.8})`;
  if (opened === 0) return group(shutCase(width), shaking);
  // From hanging down before the case to standing up behind it.
  const swing = Math.cos(opened * Math.PI);
  const lid = (drawing: Svg, hinge: number): Svg =>
    group(
      drawing,
      `translate(0 ${hinge}) scale(1 ${Math.max(0.08, Math.abs(swing)).toFixed(3)}) translate(0 ${-hinge})`,
    );
  const body = chunky(painted('openCase', tray), 1.2, 0.28);
  const drawing =
    swing > 0
      ? body + light(opened) + lid(chunky(painted('caseLid', lidOutside), 1.2, 0.28), 8.4)
      : lid(chunky(painted('caseLid', lidInside), 1.2, 0.28), 15) + light(opened) + body;
  return group(drawing, `translate(${width * 0.2} ${width * 0.24}) scale(${(width * 0.6) / 32})`);
};
