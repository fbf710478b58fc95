import type { Samples } from '../../../tests/tour/sample.ts';
import { lumo } from '../../lumo.ts';

export const samples: Samples = {
  VideoSkipSkin: {
    open: () => lumo.UpManager.popView(new lumo.VideoSkipSkin(), '', lumo.UpManager.STYLE_FULL),
    stays: 'The video under it closes it.',
  },
};
