import type { DisplayObject } from '../../engine/display/DisplayObject.ts';
import { Collection } from '../../engine/kit/Collection.ts';
import type { Image } from '../../engine/kit/Image.ts';
import { List } from '../../engine/kit/List.ts';
import type { Scroller } from '../../engine/kit/Scroller.ts';
import type { PageStack } from '../../engine/kit/TabBar.ts';
import { lumo } from '../../lumo.ts';
import { windowQuestions } from '../../net/windowQuestions.ts';
import { sideArrows } from '../../ui/controls/sideArrows.ts';
import { BasePanel, type GuideStep } from '../../ui/panel/BasePanel.ts';
import { destroyPages } from '../../ui/panel/destroyPanel.ts';
import type { GPanel } from '../../ui/panel/GPanel.ts';
import { lengthen } from '../../ui/panel/lengthen.ts';
import { viewNamed } from '../../ui/panel/viewNames.ts';
import type { ActivityTab } from '../notice/ActivityItem.ts';

/** So many tabs stand side by side. */
const TABS_IN_VIEW = 5;
const SHOWN = 1;
/** The height of a page, and what it takes for the hub to reach as far down as other large windows. */
const LARGE = { least: 900, usual: 812 };
/** What frame and tabs take above and below the page. */
const FRAME_HEIGHT = 280;

/** A page may ask the hub to take its ground away. */
type HubPage = GPanel & { bgVisible?: boolean };

/** A row of the running activities above the page of the chosen one. A page is made when it is first chosen, and kept. */
export class ActivityCenter extends BasePanel {
  declare m_pListView: List;
  declare m_pScroll: Scroller;
  declare m_pViewStack: PageStack;
  declare Img_Left: Image;
  declare Img_Right: Image;
  declare bg: Image;
  /** Behind the tabs. */
  declare strip: Image;

  /** The tab to begin with. */
  m_iActIndex = 0;
  /** -1 until a tab was shown. */
  lastSelectIndex = -1;
  /** The pages in the order in which they were made. */
  viewIndexs: string[] = [];
  m_pListDataSource = new Collection<ActivityTab>();
  getOpenActListFuntion: () => ActivityTab[] = () => [];
  updataNoticeFuntion: (tab: ActivityTab) => void = () => {};
  /** The button of the bar that leads here. */
  openBtnName = '';
  /** Shows the arrows on whose side there are more tabs. */
  onScrollChange = (): void => {};

  constructor(viewData?: unknown) {
    super(viewData);
    this.initApp('activity/ActivityCenter');
  }

  override onCreate(): void {
    super.onCreate();
    this.listen(this.m_pListView, List.ITEM_TAP, () => {
      lumo.Sound.play('BtnClick');
      this.onActivityChange();
    });
    this.onScrollChange = sideArrows(this, {
      scroller: this.m_pScroll,
      left: this.Img_Left,
      right: this.Img_Right,
      scrolls: () => this.m_pListDataSource.length > TABS_IN_VIEW,
    });
    this.setViewData();
    this.onrefresh();
    this.every(1000, this.markTabs);
    this.showGuideWithType(lumo.GuideUI.ActivityCenter);
  }

  /** Says what this hub lists, and how. */
  setViewData(): void {
    this.m_pListView.rowClass = lumo.ActivityItem;
    this.getOpenActListFuntion = () => lumo.ActivityData.openActList();
    this.updataNoticeFuntion = (tab) => lumo.ActivityData.UpdataActivityBtnNotice(tab);
    this.openBtnName = 'ActBtn';
  }

  /** The chosen activity stays chosen, wherever it stands now. */
  override onrefresh(): void {
    const { ActivityData, DotUtils } = lumo;
    const chosen = this.m_pListDataSource.getItemAt(this.lastSelectIndex);
    const tabs = ActivityData.GetActivityListNotice(this.getOpenActListFuntion, this.updataNoticeFuntion);
    if (tabs.length === 0) {
      this.later(() => lumo.UpManager.dismiss(this));
      return;
    }
    this.m_pListView.dataSource = this.m_pListDataSource = new Collection(tabs);
    this.selectView(Math.max(0, chosen ? this.placeOf(chosen.type) : Math.min(this.m_iActIndex, tabs.length - 1)));
    for (const { type } of tabs) DotUtils.sendActivityDot(ActivityData.getIndexByType(type), SHOWN);
  }

  override beginDay(): void {
    if (this.pages.some((page) => page.losesWhenRemade)) windowQuestions.loseNews();
    else this.removePages();
    this.onrefresh();
  }

  onActivityChange(): void {
    this.selectView(this.m_pListView.selectedIndex);
  }

  /** A type that is not listed gives the first tab. */
  setSelectTab(type: number): void {
    this.m_iActIndex = Math.max(0, this.placeOf(type));
    if (this.lastSelectIndex >= 0 && this.lastSelectIndex !== this.m_iActIndex) this.selectView(this.m_iActIndex);
  }

  setViewIndex(type: number): void {
    this.m_pListView.selectedIndex = Math.max(0, this.placeOf(type));
    this.onActivityChange();
  }

  selectView(index: number): void {
    const name = this.getViews()[index];
    if (!name) return;
    // Otherwise the tabs stay as the player has scrolled them.
    const isElsewhere = index !== this.lastSelectIndex;
    this.m_pListView.selectedIndex = this.lastSelectIndex = index;
    for (const [place, tab] of this.m_pListDataSource.source.entries()) {
      // What was bought on one tab may count on another.
      this.updataNoticeFuntion(tab);
      tab.isSelect = place === index;
      this.m_pListDataSource.itemUpdated(tab);
    }
    this.bg.visible = this.showPage(name)?.bgVisible ?? true;
    lumo.UpManager.resize(this);
    this.later(isElsewhere ? this.bringTabIntoView : this.onScrollChange);
  }

  /** Whatever the server tells meanwhile may count on any tab. */
  private markTabs(): void {
    for (const tab of this.m_pListDataSource.source) {
      const { needNotice } = tab;
      this.updataNoticeFuntion(tab);
      if (tab.needNotice !== needNotice) this.m_pListDataSource.itemUpdated(tab);
    }
  }

  /** The class of each tab's page. */
  getViews(): (string | undefined)[] {
    return this.m_pListDataSource.source.map(({ type }) => lumo.ActivityData.views()[type]?.panel);
  }

  /** -1 for a type that has no tab. Before the hub has shown its tabs, it goes by those it will show. */
  protected placeOf(type: number): number {
    const tabs = this.m_pListDataSource.length ? this.m_pListDataSource.source : this.getOpenActListFuntion();
    return tabs.findIndex((tab) => tab.type === type);
  }

  private get pages(): HubPage[] {
    return [...this.m_pViewStack.children] as HubPage[];
  }

  override get pageOnView(): GPanel {
    return this.pages.find((page) => !page.isTabbedAway)?.pageOnView ?? this;
  }

  override resize(): void {
    const page = this.m_pViewStack.selectedChild as GPanel | null;
    if (!page) return;
    lengthen(page, LARGE);
    this.m_pViewStack.height = page.height;
    this.height = page.height + FRAME_HEIGHT;
  }

  private removePages(): void {
    destroyPages(this.m_pViewStack);
    this.viewIndexs = [];
  }

  private showPage(name: string): HubPage | null {
    const known = this.pages.find((one) => one.name === name);
    for (const other of this.pages.filter((one) => one !== known && !one.isTabbedAway)) {
      other.isTabbedAway = true;
      other.onGotoOther();
    }
    const page = known ?? lumo.UpManager.newView(viewNamed(name));
    if (!page) return null;
    Object.assign(page, { name, viewData: this.viewData, isTabbedAway: false });
    if (known) {
      page.comeIntoView();
      page.onrefresh();
      windowQuestions.renew();
    } else {
      this.viewIndexs.push(name);
      this.m_pViewStack.addChild(page);
    }
    this.m_pViewStack.selectedIndex = this.viewIndexs.indexOf(name);
    lumo.UpManager.tellWhatIsMissing();
    return page;
  }

  private bringTabIntoView(): void {
    const [scroller, tab] = [this.m_pScroll, this.m_pListView.rowAt(this.lastSelectIndex)];
    if (tab) scroller.scrollX = Math.max(Math.min(scroller.scrollX, tab.x), tab.x + tab.width - scroller.width);
    this.onScrollChange();
  }

  override getGuideNode({ Param = 0 }: GuideStep): DisplayObject | null {
    return this.m_pListView.rowAt(Param);
  }

  override onDestroy(): void {
    super.onDestroy();
    lumo.MenuBtnData.RefreshBtn(this.openBtnName);
  }
}
