import { lumo } from '../lumo.ts';
import { request } from '../net/request.ts';
import type { GResTaskNewList } from '../net/messages.ts';
import type { MainTaskEntry } from './TaskData.ts';

/** A step behind all of a guide's own: the reward is taken. */
const CLAIMED = 100;

/** Keeps the main tasks fresh, and takes their rewards. */
export class MainTaskModule {
  /** The next list opens the view of the main tasks. */
  static isOpenTaskMainView = false;

  static openTaskMainView(): void {
    this.isOpenTaskMainView = true;
    this.ReqTaskList();
  }

  static ReqTaskList(): void {
    request(lumo.ConfigProto.GReqTaskNewList, {}, (answer) => this.NewTaskListRes(answer));
  }

  /** Features call it with the key of a task that they may have advanced. */
  static CheckFinishTask(_key = '', _keepKeys = false): void {
    this.ReqTaskList();
  }

  static CurrCheckKeyType(key: string): void {
    this.CheckFinishTask(key);
  }

  /** Takes the reward of a complete task; what the guide still has to say about it comes with the answer. */
  static GReqTaskNewGetAward(task: number): void {
    const { TaskData, DotUtils, RoleDot, ConfigProto } = lumo;
    DotUtils.sendDot(RoleDot[`D_TASK${TaskData.getDotTaskIndex(true)}` as keyof typeof RoleDot]);
    request(
      ConfigProto.GReqTaskNewGetAward,
      { task_id: task },
      {
        change() {
          const { CurrTaskGuidanceId, CurrTaskGuidanceStep } = TaskData;
          TaskData.CurrTaskGuidanceId = task;
          TaskData.CurrTaskGuidanceStep = CLAIMED;
          return () => Object.assign(TaskData, { CurrTaskGuidanceId, CurrTaskGuidanceStep });
        },
        answered: () => this.onClaimed(),
      },
    );
    this.ReqTaskList();
  }

  private static onClaimed(): void {
    const talksOn = !lumo.TaskGuidanceUtil.isSpecial() && lumo.TaskGuidanceUtil.haveNextTalk(true);
    if (talksOn) {
      lumo.TaskGuide.startGuide();
    } else {
      lumo.TaskData.CurrTaskGuidanceId = 0;
      lumo.TaskData.CurrTaskGuidanceStep = 0;
    }
    notify(lumo.ToolBarCommand.UpdateToolBarTaskInfo);
  }

  static NewTaskListRes({ list }: GResTaskNewList): void {
    const { TaskData, TaskState, ConfigTaskNew } = lumo;
    const earlier = new Set(TaskData.MainTaskList.map(({ task_id }) => task_id));
    const tasks: MainTaskEntry[] = [];
    let companyLevel: MainTaskEntry | undefined;
    for (const { task_id, progress, state } of list) {
      const row = ConfigTaskNew.getConfigByTaskId(task_id);
      if (!row) continue;
      const task = { task_id, progress: Number(progress), state: Number(state), Order: Number(row.Order) };
      if (row.Key === 'companyLevel' && lumo.TaskGuidanceUtil.isCompanyCanUpgrade()) companyLevel = task;
      else tasks.push(task);
    }
    tasks.sort((a, b) => b.state - a.state || a.Order - b.Order || a.task_id - b.task_id);
    // A company that could rise now should see so right after what it can claim.
    const claimable = tasks.filter(
      ({ task_id, state }) =>
        state === TaskState.TS_COMPLETE && ConfigTaskNew.getConfigByTaskId(task_id)?.Key !== 'companyLevel',
    );
    if (companyLevel) tasks.splice(claimable.length, 0, companyLevel);
    TaskData.MainTaskList = tasks;
    this.tellViews(earlier.size > 0 && tasks.some(({ task_id }) => !earlier.has(task_id)));
  }

  private static tellViews(hasNew: boolean): void {
    const { ToolBarCommand, TaskData } = lumo;
    const opens = this.isOpenTaskMainView;
    this.isOpenTaskMainView = false;
    if (opens && TaskData.MainTaskList.length > 0) {
      notify(lumo.MainTaskCommand.TaskMainView);
    } else {
      if (opens) notify(ToolBarCommand.RefreshTaskButton);
      notify(lumo.MainTaskCommand.refresh_TaskMainView);
    }
    notify(ToolBarCommand.ShowTaskAni, hasNew);
    notify(ToolBarCommand.UpdateToolBarTaskInfo);
  }
}

function notify(name: string, body?: unknown): void {
  lumo.ApplicationFacade.sendNotification(name, body);
}
