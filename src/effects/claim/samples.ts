/*
 * Records that the claiming base has no screen to show.
 */
import type { Samples } from '../../../tests/tour/sample.ts';

export const samples: Samples = {
  ClaimScene: { noScreen: 'The base of whatever comes by itself and waits for a tap.' },
};
