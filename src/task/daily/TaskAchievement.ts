import type { Label } from '../../engine/kit/Label.ts';
import { lumo } from '../../lumo.ts';
import { BasePanel } from '../../ui/panel/BasePanel.ts';
import type { ListBox } from '../../ui/pieces/ListBox.tsx';
import type { Meter } from '../../ui/pieces/Meter.tsx';
import { type AchievementInWork, achievementsInWork } from './achievements.ts';

export class TaskAchievement extends BasePanel {
  declare list_achievement: ListBox<AchievementInWork>;
  declare lbl_tips: Label;
  declare levelsWon: Meter;

  constructor() {
    super();
    this.initApp('TaskCenter/TaskAchievementView');
  }

  override onCreate(): void {
    super.onCreate();
    this.list_achievement.list.virtual = false;
    this.levelsWon.progress = [0, lumo.Config.TaskAchievement.length];
    this.hear(lumo.TaskCommand.TASK_ACHIEVEMENT_REFRESH, this.showAchievements);
    lumo.TaskModule.ReqTaskAchievementList();
  }

  override onBack(): void {
    lumo.TaskModule.ReqTaskAchievementList();
  }

  private showAchievements(): void {
    const all = achievementsInWork();
    this.list_achievement.items = all;
    this.levelsWon.value = all.reduce((sum, { level }) => sum + level, 0);
    lumo.TaskModule.markTab('TaskAchievement', lumo.TaskData.CheckAchievementMessagePop());
  }
}
