import type { Samples } from '../../../tests/tour/sample.ts';
import { text } from '../../core/words.ts';
import { lumo } from '../../lumo.ts';

export const samples: Samples = {
  EffectExpIncome() {
    const { EffAddLabel, EffLabelType } = lumo;
    EffAddLabel.AddMessage(text(8030001, '12%'));
    EffAddLabel.AddMessage(text(8040002));
    EffAddLabel.AddMessage('128400+15360', EffLabelType.Income);
    EffAddLabel.startEffect();
  },
};
