import type { LandName } from '../../src/ui/skins/tones.ts';
import { lands as all, type Land } from '../scenery/horizons/lands.ts';
import { at, type Svg } from '../paint/svg.ts';

const WIDTH = 658;

/** By the names that the features know them by; the common one is for windows that belong to none. */
export const lands: Readonly<Record<LandName | 'Common', Land>> = all;

/** So high, on a page of this colour, into which its light runs out on all sides. */
export function horizonScene({ scene, strip }: Land, high: number, page: string, deep: string): Svg {
  const scale = high < 250 ? 1 : 1.5;
  const draw = high < 150 ? strip : scene;
  return at(WIDTH / 2, high, draw({ wide: WIDTH / scale, high: high / scale, page, deep }), scale);
}
