// What moves around the smuggling boat, seen from the side with the sea cut open.
import { dice } from '../paint/iso.ts';
import { circle, curve, ellipse, gradient, path, type Point, polygon, stroke } from '../paint/svg.ts';
import type { Motion } from './motions.ts';

const TURN = 2 * Math.PI;

/** The nearest water: it half hides the hull. */
export const swell: Motion = (time, { width, height, colour }) => {
  const crest = (y: number, rise: number, count: number, phase: number): Point[] =>
    Array.from({ length: 73 }, (_, n) => [(width * n) / 72, y + rise * Math.sin(((n * count) / 72 + phase) * TURN)]);
  const water = gradient([
    [0, '#3db2e8', 0.8],
    [0.4, '#1f7fc0', 0.45],
    [1, '#163a5c', 0],
  ]);
  const surface = crest(14, 4.5, 7, time);
  return water.define + polygon([...surface, [width, height], [0, height]], water.fill) + stroke(surface, colour, 4);
};

export const wake: Motion = (time, { width, height, colour, seed }) => {
  const roll = dice(seed);
  return Array.from({ length: 26 }, (_, n) => {
    const age = (time + n / 26) % 1;
    const [x, y] = [(width - 16) * (1 - age), height * (0.1 + 0.3 * roll()) + 4];
    return ellipse(x, y, 15 - 9 * age, 6 - 4 * age, colour, { 'fill-opacity': 0.9 * (1 - age) });
  }).join('');
};

export const bowSpray: Motion = (time, { colour, seed }) => {
  const roll = dice(seed);
  const drops = Array.from({ length: 22 }, (_, n) => {
    const age = (time + n / 22) % 1;
    const [reach, rise] = [-60 + 95 * roll(), 12 + 24 * roll()];
    const y = 44 - rise * 4 * age * (1 - age);
    return circle(226 + reach * age, y, 5 - 3.5 * age, colour, { 'fill-opacity': 1 - 0.6 * age });
  });
  const lift = 2 * Math.sin(time * TURN);
  return (
    path(curve`M130 46Q195 44 222 ${30 + lift}Q238 ${30 - lift} 244 47Z`, colour, { opacity: 0.85 }) + drops.join('')
  );
};

export const sunbeams: Motion = (time, { width, height, colour }) => {
  const light = gradient([
    [0, colour, 0.5],
    [1, colour, 0],
  ]);
  const beams = [0.35, 0.58, 0.8].map((share, n) => {
    const x = width * share;
    const corners: Point[] = [
      [x, 0],
      [x + 20, 0],
      [x - 24, height],
      [x - 74, height],
    ];
    return polygon(corners, light.fill, { opacity: 0.65 + 0.35 * Math.sin((time + n / 3) * TURN) });
  });
  return light.define + beams.join('');
};

export const gull: Motion = (time, { colour }) => {
  const tip = 36 + 24 * Math.sin(time * TURN);
  const wings = curve`M8 ${tip}Q40 ${tip / 2} 65 46Q90 ${tip / 2} 122 ${tip}`;
  const line = (paint: string, thick: number) =>
    path(wings, 'none', {
      stroke: paint,
      'stroke-width': thick,
      'stroke-linecap': 'round',
      'stroke-linejoin': 'round',
    });
  return line('#5d86a6', 13) + line(colour, 9);
};
