import type { Samples } from '../../../tests/tour/sample.ts';

export const samples: Samples = {
  PurchaseTipsView: { noScreen: 'A bubble over the control of whichever screen borrows it.' },
};
