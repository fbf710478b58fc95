/*
 * Lists the open main tasks and fills the list again whenever the refresh command is heard. For a
 * company that GuideCondition still counts as low in level, each refresh also marks a guide as
 * running and shows it. The guide then asks getGuideNode which button to point at.
 */
import type { DisplayObject } from '../../engine/display/DisplayObject.ts';
import type { Label } from '../../engine/kit/Label.ts';
import { lumo } from '../../lumo.ts';
import { BasePanel } from '../../ui/panel/BasePanel.ts';
import type { ListBox } from '../../ui/pieces/ListBox.tsx';
import { GuideUI, SpecialGuide } from '../guide/guideTypes.ts';
import type { MainTaskEntry } from '../TaskData.ts';
import { TaskState } from '../TaskState.ts';
import type { TaskItem } from './TaskItem.ts';

/** The main tasks that are open now. */
export class TaskMainView extends BasePanel {
  declare m_pListView: ListBox<MainTaskEntry>;
  declare lbl_tips: Label;

  constructor() {
    super();
    this.initApp('MainTask/TaskMainSkin');
  }

  override onCreate(): void {
    super.onCreate();
    lumo.DotUtils.sendDot(lumo.RoleDot.D_ON_TASK);
    this.hear(lumo.MainTaskCommand.refresh_TaskMainView, this.onrefresh);
    this.onrefresh();
  }

  override onrefresh(): void {
    const { TaskData } = lumo;
    // The list box gets a new array on each refresh and does not hold TaskData's own.
    this.m_pListView.items = [...TaskData.MainTaskList];
    if (!lumo.GuideCondition.isLow3Level()) return;
    TaskData.setGuideId(SpecialGuide.TaskMainView);
    TaskData.IsGuiding = true;
    this.showGuideWithType(GuideUI.TaskMainView, null, true, true);
  }

  /** A beginner is shown any task's button; later on only a reward is pointed out. */
  override getGuideNode(): DisplayObject | null {
    // At company level 1 the test holds for the first entry, so the index is 0. Later it is the
    // first finished task whose AutoPop is a number other than 0; without one the index is -1, and
    // the lookup is expected to end in null.
    const index = this.m_pListView.items.findIndex(
      ({ task_id, state }) =>
        lumo.RoleData.CompanyLevel === 1 ||
        (state === TaskState.TS_COMPLETE && Number(lumo.ConfigTaskNew.getConfigByTaskId(task_id)?.AutoPop)),
    );
    return (this.m_pListView.list.rowAt(index) as TaskItem | null)?.m_pBtn ?? null;
  }
}
