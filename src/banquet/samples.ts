import type { Samples } from '../../tests/tour/sample.ts';
import { text } from '../core/words.ts';
import { lumo } from '../lumo.ts';

export const samples: Samples = {
  FamousBanquetDanceResultView: () => {
    const result = { type: 2, atmosphere: 1_250, max_combo: 48, social_point: 320 };
    lumo.UpManager.popSmallView(new lumo.FamousBanquetDanceResultView(result), text('tip'));
  },
};
