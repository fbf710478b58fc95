import { SDGRewardState } from '../../../core/shared/activityTypes.ts';
import { lumo } from '../../../lumo.ts';
import { BasePanel } from '../../../ui/panel/BasePanel.ts';
import type { ListBox } from '../../../ui/pieces/ListBox.tsx';
import type { GoalPage } from './SevenDayGoalCenter.ts';
import type { WeekTask } from './SevenDayGoalTaskItem.ts';

const SHOWN = 1;
const TASK = 1;

/** What can be claimed comes first, and what is taken last. */
function weight({ state }: WeekTask): number {
  if (state === SDGRewardState.CanGet) return 100;
  return state === SDGRewardState.HaveGot ? 0 : 50;
}

/** One of a day's two groups of tasks. */
export class SevenDayGoalTask extends BasePanel<GoalPage> {
  declare tasks: ListBox<WeekTask>;

  constructor(page: GoalPage) {
    super(page);
    this.initApp('activity/SevenDayGoal/SevenDayGoalTaskSkin');
  }

  override onCreate(): void {
    super.onCreate();
    const { day, subType } = this.viewData;
    lumo.DotUtils.sendActivityDot(1000 + 100 * day + Number(subType) + 1, SHOWN);
    this.tasks.list.virtual = false;
    this.onrefresh();
  }

  override onrefresh(): void {
    const { day, subType } = this.viewData;
    const rows = lumo.GameConfig.select('ActivitySevenGoalTask', { Day: day, Type: Number(subType) }) ?? [];
    this.tasks.items = rows
      .map((row) => ({ ...row, state: lumo.SevenDayGoalData.GetSevenDayGoalState(day, TASK, row.Order) }))
      .sort((a, b) => weight(b) - weight(a) || a.Order - b.Order);
  }
}
