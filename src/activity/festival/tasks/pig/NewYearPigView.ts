import { lumo } from '../../../../lumo.ts';
import { BasePanel } from '../../../../ui/panel/BasePanel.ts';
import type { ListBox } from '../../../../ui/pieces/ListBox.tsx';
import { type Goal, goalsInTab } from '../../../tiers/goals.ts';

/** The tasks of the pig's new year: those of the first word. */
export class NewYearPigView extends BasePanel {
  declare m_pListView: ListBox<Goal>;

  constructor() {
    super();
    this.initApp('activity/NewYearPig/NewYearPigSkin');
  }

  override onCreate(): void {
    super.onCreate();
    this.hear(lumo.ActivityCommand.NewYearPig_Refresh, () => this.showTasks());
    // Its details are those of the words.
    this.hear(lumo.ActivityCommand.CollectWordTaskFresh, () => this.showTasks());
    this.showTasks();
    this.onrefresh();
  }

  /** A server may know the tasks only as those of the words. */
  override onrefresh(): void {
    lumo.NewYearPigData.getNewYearPigInfo();
    lumo.CollectWordData.getCollectWordInfo();
  }

  private showTasks(): void {
    const { CollectWordData, CollectWordTarget } = lumo;
    if (!CollectWordData.taskData) return;
    this.m_pListView.items = goalsInTab(CollectWordData.goals(), CollectWordTarget.TaskOne);
  }
}
