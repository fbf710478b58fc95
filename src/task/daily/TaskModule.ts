import { atMidnight } from '../../core/atMidnight.ts';
import { notify } from '../../core/words.ts';
import { lumo } from '../../lumo.ts';
import type { GResTaskAchievementList, GResTaskDailyList } from '../../net/messages.ts';
import { isWaiting, query, request } from '../../net/request.ts';
import type { CentrePage } from './TaskCommand.ts';

/** Asks for daily tasks and achievements, and takes their rewards. */
export class TaskModule {
  static {
    atMidnight(() => this.ReqTaskDailyList());
  }

  static ReqTaskDailyList(answer?: GResTaskDailyList): void {
    if (answer) this.takeDailyList(answer);
    else query(lumo.ConfigProto.GReqTaskDailyList, {}, (list) => this.takeDailyList(list));
  }

  static ReqTaskDailyReward(type: number) {
    const answered = (): void => {
      const { TaskData } = lumo;
      // The new list is still a while away, and the row must not offer its reward till then.
      TaskData.TaskDailyList = TaskData.TaskDailyList.map((task) =>
        task.Index === type ? { ...task, RewardState: 1 } : task,
      );
      notify(lumo.TaskCommand.TASK_DAILY_REFRESH);
      this.ReqTaskDailyList();
    };
    return request(lumo.ConfigProto.GReqTaskDailyReward, { type }, { answered, reads: () => this.ReqTaskDailyList() });
  }

  /** The box counts as opened at once; should the server not agree, the list that follows shuts it again. */
  static ReqDailyActiveReward(box: number) {
    const mark = (state: number): number => (lumo.TaskData.ActivityRewardStateList[box - 1] = state);
    const change = () => {
      mark(1);
      return () => mark(0);
    };
    const reads = (): void => this.ReqTaskDailyList();
    return request(lumo.ConfigProto.GReqDailyActiveReward, { type: box }, { change, reads });
  }

  static ReqTaskAchievementList(answer?: GResTaskAchievementList): void {
    if (answer) this.takeAchievements(answer);
    else query(lumo.ConfigProto.GReqTaskAchievementList, {}, (list) => this.takeAchievements(list));
  }

  static ReqTaskAchievementReward(type: number, _reward?: unknown) {
    // The entry of this moment: a list that comes in between has the new level already.
    const entry = lumo.TaskData.TaskAchievementList[type];
    const answered = (): void => {
      if (entry) entry.level++;
      notify(lumo.TaskCommand.TASK_ACHIEVEMENT_REFRESH);
      this.ReqTaskAchievementList();
    };
    return request(
      lumo.ConfigProto.GReqTaskAchievementReward,
      { type },
      { answered, reads: () => this.ReqTaskAchievementList() },
    );
  }

  /** Sets the dots on the tabs of the task centre. */
  static CheckTips(): void {
    this.markTab('TaskDaily', lumo.TaskData.CheckDailyMessagePop());
    this.markTab('TaskAchievement', lumo.TaskData.CheckAchievementMessagePop());
  }

  /** A young company's centre has one tab only, so the tab is found by its page. */
  static markTab(page: CentrePage, hasDot: boolean): void {
    const { UpManager } = lumo;
    const centre = UpManager.CurrentPanel;
    const tab = centre?.name.split('_').indexOf(page) ?? -1;
    if (tab < 0 || !(centre instanceof lumo.PopTabView)) return;
    if (hasDot) UpManager.showTagTips(centre, page, [tab]);
    else UpManager.hideTagTips(page, tab);
  }

  private static takeDailyList({ list, reward_list }: GResTaskDailyList): void {
    const { TaskData } = lumo;
    // One that is being opened stays open: the list may have left the server before the tap.
    const isOpen = (box: number): boolean =>
      reward_list.some(({ type }) => type === box) || isWaiting(lumo.ConfigProto.GReqDailyActiveReward, { type: box });
    TaskData.ActivityRewardStateList = TaskData.GetActivityRewardList().map((_, at) => Number(isOpen(at + 1)));
    TaskData.TaskDailyList = Object.values(lumo.Config.TaskDaily)
      .map((row) => {
        const told = list.find(({ type }) => type === row.Index);
        const Progress = told?.process ?? 0;
        return { ...row, Progress, RewardState: told?.reward ?? 0, Finished: told && Progress >= row.Value ? 1 : 0 };
      })
      .sort((a, b) => a.RewardState - b.RewardState || b.Finished - a.Finished || a.Order - b.Order);
    notify(lumo.TaskCommand.TASK_DAILY_REFRESH);
    this.tellToolBar();
  }

  private static takeAchievements({ list }: GResTaskAchievementList): void {
    lumo.TaskData.TaskAchievementList = Object.fromEntries(
      list.map(({ type, progress, level }) => [type, { type, progress, level }]),
    );
    notify(lumo.TaskCommand.TASK_ACHIEVEMENT_REFRESH);
    this.tellToolBar();
  }

  private static tellToolBar(): void {
    notify(lumo.ToolBarCommand.RefreshDailyButton);
    notify(lumo.ToolBarCommand.UpdateToolBarTaskInfo);
  }
}
