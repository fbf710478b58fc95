import { gradient, group, path, type Svg } from './svg.ts';

/** Beams of light about a point, which fade as they go out. */
export function sunburst(x: number, y: number, reach: number, colour = '#fff6cf', opacity = 0.5, count = 16): Svg {
  const fade = gradient(
    [
      [0, colour, opacity],
      [0.5, colour, opacity * 0.6],
      [1, colour, 0],
    ],
    'radial',
  );
  const point = (turn: number): string => {
    const angle = (turn / count) * 2 * Math.PI;
    return `${Math.round(x + reach * Math.cos(angle))} ${Math.round(y + reach * Math.sin(angle))}`;
  };
  const beams = Array.from({ length: count }, (_, n) => `M${x} ${y}L${point(n)}L${point(n + 0.5)}Z`);
  return fade.define + path(beams.join(''), fade.fill);
}

/** A round light that fades outwards. */
export function halo(x: number, y: number, reach: number, colour = '#fff6cf', opacity = 0.9): Svg {
  const fade = gradient(
    [
      [0, colour, opacity],
      [0.4, colour, opacity * 0.55],
      [1, colour, 0],
    ],
    'radial',
  );
  return fade.define + path(`M${x - reach} ${y}a${reach} ${reach} 0 1 1 0 0.1Z`, fade.fill);
}

/** Beams of gold upon a dusk of their own, so that they are seen before any screen. Nothing of it has an edge. */
export const radiance = (x: number, y: number, reach: number): Svg =>
  halo(x, y, reach, '#10245c', 1) +
  halo(x, y, reach, '#10245c', 0.7) +
  group(sunburst(0, 0, reach, '#ffd95c', 1, 18), `translate(${x} ${y}) rotate(5)`) +
  halo(x, y, reach * 0.75, '#fff3b8', 0.95);
