import { lumo } from '../../lumo.ts';
import type { FailGuideType } from './FailGuideUtil.ts';
import { FailGuideView } from './FailGuideView.ts';

/** How faint a way is that opens at a later level. */
const NOT_YET = 0.4;

/** The ways stand side by side, each with its picture. */
export class FailGuideViewNew extends FailGuideView {
  constructor(kind: FailGuideType, count = 1) {
    super(kind, count, 'UIFailGuideMutiNewSkin');
  }

  /** What the guide asks for costs more than the player has, and a shop can be pledged for it. */
  private get leadsToLoan(): boolean {
    const { BankData, GuideUI, TaskData, TaskGuidanceUtil } = lumo;
    return TaskData.IsGuiding && BankData.freePledgeSlots > 0 && !!TaskGuidanceUtil.stepIn(GuideUI.BankPledgeLoan);
  }

  protected override showWays(): void {
    const { WayList } = this.row;
    const { ConfigFunctionLimit, RoleData } = lumo;
    if (WayList.length <= 3) {
      this.ItemsGroup.setLayout({ layout: 'row', gap: 50, horizontalAlign: 'center', verticalAlign: 'top' });
    }
    WayList.forEach(([title, name, , icon, badge = false], i) => {
      const item = this.ItemsGroup.addChild(new lumo.RewardItem());
      item.m_pGroup.name = String(i);
      item.setTitle(lumo.Language.getLanguageNum(title));
      item.setIcon(icon ?? '');
      item.setNeedGroup(badge);
      if (RoleData.CompanyLevel < ConfigFunctionLimit.GetOpenLevelByViewName(name)) item.alpha = NOT_YET;
      this.tap(item.m_pGroup, this.OnMutiGoBtnClick, { spring: true });
      if (name === 'loan_panel' && this.leadsToLoan) this.later(() => lumo.TaskGuide.pointAt(item.m_pGroup));
    });
  }
}
