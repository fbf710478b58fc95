import type { Samples } from '../../../tests/tour/sample.ts';
import { text } from '../../core/words.ts';
import { lumo } from '../../lumo.ts';

export const samples: Samples = {
  FailGuideViewNew: () => lumo.FailGuideUtil.Instance.Show(lumo.FailGuideType.Silver),
  TalkFailTipView: () => lumo.UpManager.tabOneView(text('tip'), text('tip'), 'TalkFailTipView'),
};
