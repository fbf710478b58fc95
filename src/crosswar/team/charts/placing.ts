import type { Image } from '../../../engine/kit/Image.ts';

/** All lower places stand on the last step. */
const STEPS = 4;

/** The best places stand on steps of their metals. */
export function showPlacing({ plate }: { plate: Image }, place: number): void {
  plate.source = `FWinners_Step${Math.min(place, STEPS)}_png`;
}
