/*
 * Lays one soft radial gradient for each patch at the highest of the flat levels, so that it tints
 * lawns and streets alike.
 */
import { SLOPE } from '../paint/iso.ts';
import type { Landscape } from '../paint/landscape.ts';
import { LEVEL } from './streets.ts';
import { ellipse, gradient } from '../paint/svg.ts';

export type Patch = readonly [x: number, y: number, reach: number, isSunny: boolean];

/** Broad patches of sun and of the shade of clouds, over all that lies flat. */
export function sunlight(land: Landscape, patches: readonly Patch[]): void {
  for (const [x, y, reach, isSunny] of patches) {
    // Shade is much fainter than sun; both fade to nothing at the rim.
    const [colour, depth] = isSunny ? ['#ffefb0', 0.26] : ['#08304a', 0.07];
    const light = gradient(
      [
        [0, colour, depth],
        [0.45, colour, depth * 0.7],
        [1, colour, 0],
      ],
      'radial',
    );
    // Flattened like the ground itself, so a patch reads as a circle lying on it.
    const [rx, ry] = [reach, reach * SLOPE];
    land.lay(LEVEL.light, [x - rx, y - ry, x + rx, y + ry], light.define + ellipse(x, y, rx, ry, light.fill));
  }
}
