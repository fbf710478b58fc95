/*
 * Marks the base class as one without a scene.
 */
import type { Samples } from '../../tests/tour/sample.ts';

export const samples: Samples = {
  Celebration: { noScreen: 'The base of the celebrations.' },
};
