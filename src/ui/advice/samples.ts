import type { Samples } from '../../../tests/tour/sample.ts';
import { text } from '../../core/words.ts';
import { lumo } from '../../lumo.ts';

export const samples: Samples = {
  FailGuideViewNew: () => lumo.FailGuideUtil.Instance.Show(lumo.FailGuideType.Silver),
  TalkFailTipView: (game) => {
    lumo.UpManager.tabOneView(text('tip'), text('tip'), 'TalkFailTipView');
    for (let n = 1; n <= 4; n++) {
      const staff = { staff_id: n, head: n, family_name: n, savvy: n, position: 104001 };
      game.view('TalkFailTipView').m_pStaffGrp.addChild(new lumo.TalkFailStaffItem()).setStaffData(staff);
    }
  },
};
