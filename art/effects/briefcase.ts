import { icon } from '../paint/icon.ts';
import { blurred, ellipse, gradient, group, path, polygon, rect, type Svg } from '../paint/svg.ts';
import type { Motion } from './motions.ts';

/** The briefcase on its stand, in a square of that size. */
export const shutCase = (size: number): Svg => icon('briefcase', size * 0.2, size * 0.24, size * 0.6);

/** It shakes, its flap swings up, and it stays open in the light that comes out of it. */
export const caseOpens: Motion = (time, { width }) => {
  const opened = Math.min(1, Math.max(0, (time - 0.2) / 0.25));
  const shaking = `rotate(${(Math.sin(time * 60) * 18 * time).toFixed(1)} ${width / 2} ${width * 0.8})`;
  if (opened === 0) return group(shutCase(width), shaking);
  const shine = gradient([
    [0, '#fff3b0', 0],
    [1, '#ffd867', 0.85 * opened],
  ]);
  const halo = gradient(
    [
      [0, '#fff8d8', 0.95 * opened],
      [0.4, '#ffd867', 0.5 * opened],
      [1, '#ffd867', 0],
    ],
    'radial',
  );
  // From hanging down before the case to standing up behind it.
  const flap = Math.cos(opened * Math.PI);
  const turned = `translate(0 9) scale(1 ${flap.toFixed(3)}) translate(0 -9)`;
  const leather = path('M2 9H30V15a4 4 0 0 1-4 4H6a4 4 0 0 1-4-4Z', flap > 0 ? '#6d4534' : '#a06a52');
  const lining = flap > 0 ? '' : path('M4 9H28V14.5a2.6 2.6 0 0 1-2.6 2.6H6.6A2.6 2.6 0 0 1 4 14.5Z', '#c23f57');
  const handle = path('M11.1 9a5 5 0 0 1 9.8 0h-2.07a3 3 0 0 0-5.66 0Z', '#6d4534');
  const body =
    path('M2 9H30V28a2 2 0 0 1-2 2H4a2 2 0 0 1-2-2Z', '#8c5543') +
    rect(3.4, 9.6, 25.2, 3.6, '#4a2c20', 1.6) +
    ellipse(16, 11.6, 12, 1.6, '#ffe9a0', { 'fill-opacity': opened }) +
    path('m13 19l3-1l3 1v2a1 1 0 0 1-1 1h-4a1 1 0 0 1-1-1z', '#d3883e');
  const beam = polygon(
    [
      [5, 11.4],
      [27, 11.4],
      [34, -10],
      [-2, -10],
    ],
    shine.fill,
  );
  const hanging = group(leather + lining, turned);
  return (
    shine.define +
    halo.define +
    group(
      (flap > 0 ? handle + body + hanging : hanging + body) + blurred(beam, 0.9) + ellipse(16, 11.4, 17, 9, halo.fill),
      `translate(${width * 0.2} ${width * 0.24}) scale(${(width * 0.6) / 32})`,
    )
  );
};
