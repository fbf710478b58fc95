import { ActivityDot } from '../../core/ActivityDot.ts';
import { ActivityTyps } from '../../core/shared/activityTypes.ts';
import { lumo } from '../../lumo.ts';
import { ActivityCenter } from './ActivityCenter.ts';

const USED = 2;

/** The hub of the festivals and of whatever else runs for a short time. */
export class LanternAndLoverPanel extends ActivityCenter {
  override onCreate(): void {
    const { ActivityCommand } = lumo;
    lumo.DotUtils.sendActivityDot(ActivityDot.LanternAndLover, USED);
    this.askSkillsLearnt();
    super.onCreate();
    this.strip.source = 'FActivityHub_Festive_png';
    this.hear(ActivityCommand.LanternAndLoverPanel_Refresh, () => this.onrefresh());
    this.hear(ActivityCommand.LanternAndLoverPanel_JumpToView, (type) => this.setSelectTab(Number(type)));
    this.atEnd(() => (lumo.FruitRollerData.isCurrentView = false));
    this.every(1000, () => this.hasOutlivedTab && this.onrefresh());
  }

  /** Nobody pushes their count. The hub asks while it has no page yet, whose own question this would replace. */
  private askSkillsLearnt(): void {
    const skills = lumo.LanternAndLoverData.othersData[ActivityTyps.LearnSkill];
    if (skills && skills.end_time > lumo.Utils.getServerTime())
      lumo.ActivityData.getActivityDetailedInfo([ActivityTyps.LearnSkill]);
  }

  /** A festival may end before the player's eyes. */
  private get hasOutlivedTab(): boolean {
    const running = this.getOpenActListFuntion().map(({ type }) => type);
    return this.m_pListDataSource.source.some(({ type }) => !running.includes(type));
  }

  override setViewData(): void {
    this.m_pListView.rowClass = lumo.LanternAndLoverItem;
    this.getOpenActListFuntion = () => lumo.LanternAndLoverData.openActList();
    this.updataNoticeFuntion = (tab) => lumo.LanternAndLoverData.updataNotice(tab);
    this.openBtnName = 'LanternAndLoverBtn';
  }

  /** A type that is not listed changes nothing. */
  override setSelectTab(type: number): void {
    if (this.placeOf(type) >= 0) super.setSelectTab(type);
  }

  override selectView(index: number): void {
    const tab = this.m_pListDataSource.getItemAt(index);
    if (!tab) return;
    lumo.LanternAndLoverData.visited.add(tab.type);
    lumo.FruitRollerData.isCurrentView = tab.type === ActivityTyps.FruitRoller;
    super.selectView(index);
    // Its pages bring their own grounds.
    this.bg.visible = false;
  }
}
