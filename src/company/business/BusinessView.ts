import type { TouchEvent } from '../../engine/events.ts';
import type { List } from '../../engine/kit/List.ts';
import { Scroller } from '../../engine/kit/Scroller.ts';
import { lumo } from '../../lumo.ts';
import { BasePanel, type GuideStep } from '../../ui/panel/BasePanel.ts';
import type { BusinessItemIcon } from './BusinessItemIcon.ts';
import { BusinessItemGroupView } from './BusinessItemGroupView.ts';
import { type BusinessGroup, businessGroups, redPointsOf } from './entries.ts';

/** The launcher behind the tool bar's business button: what the company can do at its level, in four groups. */
export class BusinessView extends BasePanel {
  declare InfoList: List;
  declare m_pScrollView: Scroller;

  constructor() {
    super();
    this.initApp('department/DepartmentBusinessSkin');
  }

  override onCreate(): void {
    super.onCreate();
    this.InfoList.rowClass = BusinessItemGroupView;
    this.listen(this.m_pScrollView, Scroller.CHANGE, () => lumo.TaskGuide.stopGuide(true));
    this.hear(lumo.GameCommand.STAGE_CLICK, this.closeIfBeside);
    this.atEnd(() => lumo.ImageManager.putUI('FDepartment'));
    this.setView();
  }

  override onrefresh(): void {
    this.setView();
  }

  private setView(): void {
    this.InfoList.dataSource = this.setListData(businessGroups());
    this.showGuideWithType(lumo.GuideUI.BusinessView);
  }

  private setListData(groups: BusinessGroup[]): BusinessGroup[] {
    for (const group of groups) {
      group.content = group.content.filter(({ funcName }) => !funcName || this.isShowIcon(funcName));
      for (const entry of group.content) entry.isShowNotice = !!entry.notice && this.isShowNotice(entry.notice);
    }
    const shown = groups.filter(({ content }) => content.length);
    const isYoung = shown.length <= 3 && shown.every(({ content }) => content.length <= 4);
    return shown.map((group) => ({ ...group, isLarge: isYoung }));
  }

  private isShowIcon(funcName: string): boolean {
    return lumo.RoleData.CompanyLevel >= lumo.ConfigFunctionLimit.GetBtnVisibleCompanyLevel(funcName);
  }

  private isShowNotice(notice: string): boolean {
    return redPointsOf(notice).some((type) => lumo.RedPoint.isLit(type));
  }

  private closeIfBeside({ stageX, stageY }: TouchEvent): void {
    const isInside = this.globalBounds.contains(stageX, stageY);
    if (!isInside && this.visible && lumo.UpManager.CurrentPanel === this) this.removeSelf();
  }

  override getGuideNode({ Param }: GuideStep): BusinessItemIcon | null {
    this.validateNow();
    this.m_pScrollView.scrollY = this.m_pScrollView.maxScrollY;
    const groups = this.InfoList.visibleRows.filter((row) => row instanceof BusinessItemGroupView);
    return groups.map((group) => group.getButtonWithName(String(Param))).find(Boolean) ?? null;
  }
}
