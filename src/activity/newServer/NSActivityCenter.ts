/*
 * Fills the shared hub with the tabs of a young server. setViewData hands over the row class, the
 * source of the tabs and the test for their dots, and getViews answers with one page for each tab
 * in the same order. While a page is up, ConfigBuyGift knows whether it is the super-gift one.
 */
import { NSActivityType } from '../../core/shared/activityTypes.ts';
import { lumo } from '../../lumo.ts';
import { ActivityCenter } from '../hub/ActivityCenter.ts';
import { newServerTabs, pageOf, tabWaits } from './tabs.ts';

/** The hub of a young server: its goals, rankings and offers. */
export class NSActivityCenter extends ActivityCenter {
  override onCreate(): void {
    super.onCreate();
    this.atEnd(() => {
      const { ConfigBuyGift, LanternAndLoverData, RushBuyData } = lumo;
      // selectView may have left this true, so the end of the hub takes it back.
      ConfigBuyGift.isShowingSuperValue = false;
      RushBuyData.keepDot();
      LanternAndLoverData.refreshButtons();
    });
  }

  override setViewData(): void {
    this.m_pListView.rowClass = lumo.NSActivityItem;
    this.getOpenActListFuntion = newServerTabs;
    this.updataNoticeFuntion = (tab) => (tab.needNotice = tabWaits(tab.type));
    this.openBtnName = 'NoticeBtn';
  }

  override getViews(): (string | undefined)[] {
    return this.m_pListDataSource.source.map(({ type }) => pageOf(type));
  }

  override selectView(index: number): void {
    // A page that is made now already asks.
    const type = this.m_pListDataSource.getItemAt(index)?.type;
    // An index without a tab gives undefined, which counts as false here.
    lumo.ConfigBuyGift.isShowingSuperValue = type === Number(NSActivityType.superGift);
    super.selectView(index);
  }
}
