/*
 * Gives the shared TaskEventView the lists, goals and requests of the piece event, and adds a
 * button that leads to the trades. The tasks are rebuilt on CollectItem_Refresh, while the title
 * and dates are written once, on opening.
 */
import { notify, text } from '../../../../core/words.ts';
import type { Label } from '../../../../engine/kit/Label.ts';
import type { List } from '../../../../engine/kit/List.ts';
import { lumo } from '../../../../lumo.ts';
import type { ComButton } from '../../../../ui/controls/ComButton.ts';
import type { ListBox } from '../../../../ui/pieces/ListBox.tsx';
import type { Rich } from '../../../../ui/pieces/Rich.ts';
import type { Goal } from '../../../tiers/goals.ts';
import { TaskEventView } from '../shared/TaskEventView.ts';

const TITLE = 734109;

/** The tasks that bring pieces. */
export class CollectItemView extends TaskEventView {
  declare title_lbl: Rich;
  declare time_lbl: Label;
  declare img_exchange: ComButton;
  declare m_pTaskList: List;
  declare m_pListView: ListBox<Goal>;

  constructor() {
    super();
    this.initApp('activity/CollectItem/CollectItemSkin');
  }

  protected get tabList(): List {
    return this.m_pTaskList;
  }

  protected get taskList(): ListBox<Goal> {
    return this.m_pListView;
  }

  override onCreate(): void {
    super.onCreate();
    const { startTime, endTime } = lumo.CollectItemModule;
    this.title_lbl.text = text(TITLE);
    this.time_lbl.text = this.period(startTime, endTime);
    this.tap(this.img_exchange, () => {
      // The window may still be open when the event ends, so the end is checked at the tap and not
      // just on opening.
      if (!lumo.CollectItemModule.leaveIfOver()) notify(lumo.ActivityCommand.CollectItemExchangeView);
    });
    this.hear(lumo.ActivityCommand.CollectItem_Refresh, () => this.rebuild());
  }

  protected override showTab(): void {
    super.showTab();
    // The dot on this button stands for trades alone; finished tasks are asked for group by group
    // through hasDueTask. It is set whenever a tab is shown, after the shared drawing.
    this.img_exchange.showRedPoint(lumo.CollectItemModule.hasItemExchange());
  }

  protected readGoals(): Goal[] {
    return lumo.CollectItemModule.goals();
  }

  protected hasDueTask(target: number): boolean {
    // Passing the target narrows the answer to one group; without it the module would look through
    // all goals.
    return lumo.CollectItemModule.hasCompleteTask(target);
  }

  protected askDetails(): void {
    lumo.CollectItemModule.getCollectItemInfo();
  }
}
