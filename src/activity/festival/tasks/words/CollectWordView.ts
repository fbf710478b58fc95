import { notify, text } from '../../../../core/words.ts';
import type { Label } from '../../../../engine/kit/Label.ts';
import type { List } from '../../../../engine/kit/List.ts';
import { lumo } from '../../../../lumo.ts';
import type { ComButton } from '../../../../ui/controls/ComButton.ts';
import type { ListBox } from '../../../../ui/pieces/ListBox.tsx';
import type { Goal } from '../../../tiers/goals.ts';
import { TaskEventView } from '../shared/TaskEventView.ts';

const ABOUT = 734012;

/** The tasks that bring words. */
export class CollectWordView extends TaskEventView {
  declare lbl_time: Label;
  declare lbl_text2: Label;
  declare img_exchange: ComButton;
  declare m_pListView: List;
  declare m_taskListView: ListBox<Goal>;

  constructor() {
    super();
    this.initApp('activity/CollectWord/CollectWordSkin');
  }

  protected get tabList(): List {
    return this.m_pListView;
  }

  protected get taskList(): ListBox<Goal> {
    return this.m_taskListView;
  }

  override onCreate(): void {
    super.onCreate();
    const { startTime, endTime } = lumo.CollectWordData;
    this.lbl_time.text = this.period(startTime, endTime);
    this.lbl_text2.text = text(ABOUT, Number(lumo.Config.ActivitySystem.Collect_Mission_Num?.Value ?? 0));
    this.tap(this.img_exchange, () => {
      if (!lumo.CollectWordData.leaveIfOver()) notify(lumo.ActivityCommand.CollectWordExchangeView_Open);
    });
    this.hear(lumo.ActivityCommand.CollectWordTaskFresh, () => this.rebuild());
    if (lumo.CollectWordData.taskData) this.rebuild();
  }

  protected override showTab(): void {
    super.showTab();
    this.img_exchange.showRedPoint(lumo.CollectWordData.hasExchange());
  }

  protected readGoals(): Goal[] {
    return lumo.CollectWordData.goals();
  }

  protected hasDueTask(target: number): boolean {
    return lumo.CollectWordData.tabHasReward(target);
  }

  protected askDetails(): void {
    lumo.CollectWordData.getCollectWordInfo();
  }
}
