import { FeatureCommand } from '../../core/FeatureCommand.ts';
import { text } from '../../core/words.ts';
import { lumo } from '../../lumo.ts';

const TITLE = 742223;
/** `button` is what the table of levels calls the tab. */
const TABS = [
  { button: 'Daily', title: 742211, page: 'TaskDaily' },
  { button: 'Achievement', title: 742231, page: 'TaskAchievement' },
] as const;

export type CentrePage = (typeof TABS)[number]['page'];

/** Opens the task centre. */
export class TaskCommand extends FeatureCommand {
  static readonly TASK_DAILY = this.answers('task_daily', () => showCentre('TaskDaily'));
  static readonly TASK_ACHIEVEMENT = this.answers('task_achievement', () => showCentre('TaskAchievement'));
  static readonly TASK_REWARD = this.answers('task_reward');
  static readonly TASK_DAILY_REFRESH = this.answers('task_daily_refresh');
  static readonly TASK_ACHIEVEMENT_REFRESH = this.answers('task_achievement_refresh');
  static readonly TASK_REWARD_REFRESH = this.answers('task_reward_refresh');
}

function showCentre(first: CentrePage): void {
  const { ConfigFunctionLimit, RoleData, UpManager } = lumo;
  const tabs = TABS.filter(
    ({ button }) => RoleData.CompanyLevel >= ConfigFunctionLimit.GetBtnVisibleCompanyLevel(button),
  );
  if (!tabs.length) return;
  const titles = tabs.map(({ title }) => text(title));
  const pages = tabs.map(({ page }) => page);
  UpManager.tabView(text(TITLE), titles, pages, Math.max(0, pages.indexOf(first)));
  UpManager.setTitleIcon('Task');
  lumo.TaskModule.CheckTips();
}
