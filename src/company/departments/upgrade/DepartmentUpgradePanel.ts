/*
 * Shows the posts of one department in pages of ten, with arrows and a page count. A refresh
 * gathers the department's record, its staff and its vacant posts into one object for the pager,
 * and settles which page to open at. A change of page in the pager brings the arrows and the count
 * into step again.
 */
import { text } from '../../../core/words.ts';
import type { DisplayObject } from '../../../engine/display/DisplayObject.ts';
import type { Image } from '../../../engine/kit/Image.ts';
import type { Label } from '../../../engine/kit/Label.ts';
import { lumo } from '../../../lumo.ts';
import type { UIPage } from '../../../ui/controls/UIPage.ts';
import { BasePanel } from '../../../ui/panel/BasePanel.ts';
import { POSTS_PAGE, POSTS_TAB } from '../DepartmentCommand.ts';
import { type DepartmentPosts, DepartmentUpgradeJobPanel, POSTS_A_PAGE } from './DepartmentUpgradeJobPanel.ts';

const SO_MANY_OF = 740455;
/**
 * Slots 1 to 10 give page 0 and slot 11 gives page 1. Without the minus one, slot 10 would slip on
 * to page 1.
 */
const pageOf = (slot: number): number => Math.floor((slot - 1) / POSTS_A_PAGE);

/** All posts of a department, ten to a page. Opened with the type. */
export class DepartmentUpgradePanel extends BasePanel<number> {
  declare imgDepartment: Image;
  declare lblTip: Label;
  declare pages: UIPage;
  declare btnLeft: Image;
  declare btnRight: Image;
  declare lblPage: Label;

  constructor(type: number) {
    super(type);
    this.initApp('department/departmentUpgradeSkin');
  }

  override onCreate(): void {
    super.onCreate();
    lumo.TaskGuide.hideArrow();
    lumo.UpManager.hideTagTips(POSTS_PAGE, POSTS_TAB);
    this.pages.pageRender = DepartmentUpgradeJobPanel;
    this.pages.addChangeListener(this.showPager, this);
    this.tap(this.btnLeft, () => this.pages.switchPage(this.pages.nowPage - 1), { spring: true });
    this.tap(this.btnRight, () => this.pages.switchPage(this.pages.nowPage + 1), { spring: true });
    this.onrefresh();
  }

  override onrefresh(): void {
    const { DepartmentData } = lumo;
    const type = this.viewData;
    const posts: DepartmentPosts = {
      departmentInfo: DepartmentData.getDepartmentItem(type),
      staff_list: lumo.StaffData.getDepartmentStaff(type),
      cur_need_position: DepartmentData.getVacantPosts(type),
    };
    this.imgDepartment.source = lumo.IconHelper.getDepartmentIcon(type);
    const last = pageOf(posts.departmentInfo.level);
    // A negative page means that none has been shown yet, so the panel opens where the highest
    // post is: page 2 at level 23. Later refreshes keep the page in view, held back to the last
    // one.
    const shown = this.pages.nowPage < 0 ? last : Math.min(last, this.pages.nowPage);
    const neglected = DepartmentData.getNeglectedPost(type);
    // A neglected post wins over the page in view. The last argument is a number of pages, hence
    // one more than the last index.
    this.pages.setDataPrivider(posts, neglected ? pageOf(neglected) : shown, last + 1);
    this.showPager();
    this.showGuideWithType(lumo.GuideUI.DepartmentUpgrade);
  }

  private showPager(): void {
    const { nowPage, pageNum, isLastPage } = this.pages;
    this.btnLeft.visible = nowPage > 0;
    this.btnRight.visible = !isLastPage;
    this.lblPage.text = pageNum > 1 ? text(SO_MANY_OF, nowPage + 1, pageNum) : '';
  }

  override getGuideNode(): DisplayObject | null {
    const page = this.pages.currentPageView as DepartmentUpgradeJobPanel | null;
    // Falls back on the first tab when there is no page view yet or the page has no post to fill.
    return page?.getAppointView() ?? lumo.UpManager.getTabViewWithIndex(0);
  }
}
