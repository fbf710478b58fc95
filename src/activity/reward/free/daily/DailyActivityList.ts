import { text } from '../../../../core/words.ts';
import { lumo } from '../../../../lumo.ts';
import { BasePanel } from '../../../../ui/panel/BasePanel.ts';
import type { ListBox } from '../../../../ui/pieces/ListBox.tsx';
import { type DailyActivity, DailyActivityState, dailyRows } from './dailyActivities.ts';

const TEXT = { nothingYet: 723591, opensLater: 723592 };
/** So many rows are in view at the top. */
const IN_VIEW = 3;

/** What happens every day, and the way there. */
export class DailyActivityList extends BasePanel {
  declare list: ListBox<DailyActivity>;

  constructor(viewData?: unknown) {
    super(viewData);
    this.initApp('activity/DailyActivity/DailyActivityListSkin');
  }

  override onCreate(): void {
    super.onCreate();
    this.list.onItemTap((row) => this.openRow(row));
    this.atEnd(() => lumo.MenuBtnData.RefreshBtn('DailyActivityBtn'));
    this.onrefresh();
    const first = this.list.items.findIndex(({ isShowRedPoint }) => isShowRedPoint);
    if (first >= IN_VIEW) this.later(() => this.list.scrollToItem(this.list.items.length - 1));
  }

  override onrefresh(): void {
    this.list.items = dailyRows();
    if (!lumo.DailyFeastData.checkIsHaveRedPoint()) lumo.UpManager.hideTagTips('DailyActivityList', 0);
  }

  private openRow({ activityState, levelLimit, clickCmd }: DailyActivity): void {
    const { MessageTip, RoleData, ApplicationFacade } = lumo;
    if (activityState === DailyActivityState.Empty) MessageTip.AddMessageInfo2Tag(TEXT.nothingYet);
    else if (RoleData.CompanyLevel < levelLimit) {
      MessageTip.AddMessageInfo(text(TEXT.opensLater, levelLimit));
    } else ApplicationFacade.sendNotification(clickCmd);
  }
}
