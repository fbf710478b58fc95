import { Collection } from '../../engine/kit/Collection.ts';
import type { List } from '../../engine/kit/List.ts';
import { lumo } from '../../lumo.ts';
import { BasePanel } from '../../ui/panel/BasePanel.ts';

/** The goals of a new server that can still be reached. */
export class NSActivityNotice extends BasePanel {
  declare label_list: List;

  constructor(viewData?: unknown) {
    super(viewData);
    this.initApp('activity/NSActivityNoticeSkin');
  }

  override onCreate(): void {
    super.onCreate();
    this.label_list.rowClass = lumo.NSActivityNoticeItem;
    this.initData();
  }

  override onrefresh(): void {
    this.initData();
  }

  initData(): void {
    const sinceOpening = lumo.Utils.getServerTimeMill() / 1000 - lumo.ActivityData.ServerStartTime;
    const goals = Object.values(lumo.Config.NewServerGoalTaskNotice).filter((goal) => sinceOpening <= goal.Time);
    this.label_list.dataSource = new Collection(goals.map((goal) => ({ index: goal.Index })));
  }
}
