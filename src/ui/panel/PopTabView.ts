import type { Group } from '../../engine/display/Group.ts';
import { attempt } from '../../engine/faults.ts';
import { Collection } from '../../engine/kit/Collection.ts';
import { Scroller } from '../../engine/kit/Scroller.ts';
import type { PageStack } from '../../engine/kit/TabBar.ts';
import type { ItemTapEvent } from '../../engine/kit/List.ts';
import { classByName, early, featureOf, lumo } from '../../lumo.ts';
import { windowQuestions } from '../../net/windowQuestions.ts';
import { isSame } from '../../core/isSame.ts';
import { selection } from '../../core/selection.ts';
import { BasePanel } from './BasePanel.ts';
import type { CCButton } from '../controls/CCButton.ts';
import { destroyPages } from './destroyPanel.ts';
import type { GPanel } from './GPanel.ts';
import { lengthen } from './lengthen.ts';
import { PopUpComponent } from './PopUpComponent.ts';
import type { SelectedTab } from './SelectedTab.ts';
import type { YTabBar } from '../controls/YTabBar.ts';
import { viewNamed } from './viewNames.ts';

/** What the tab bar shows for one tab. */
export interface TabData {
  title: string;
  enabled: boolean;
  enabledTips?: string;
}

const BORDER = 15;
/** What the frame takes above and below the page. */
const FRAME_HEIGHT = 192;
/** The usual height of a page, and the least of one that gets longer. */
const LARGE = { least: 900, usual: 900 };

/** Tabs above a stack of pages; a page is made when its tab is first chosen. */
export class PopTabView extends BasePanel {
  declare y_TabBar: YTabBar;
  declare y_ViewStack: PageStack;
  declare y_Scroller: Scroller;
  declare Group_Tips: Group;

  viewStrs: string[] = [];
  /** Pages in the order in which they were made. */
  viewIndexs: string[] = [];
  rightViewIndexs: string[] = [];
  lastIndex = -1;
  private readonly marks = new Map<number, () => boolean>();
  private isTabFitView = false;
  /** As many tabs stand side by side without scrolling. */
  private m_pShowMaxTag = 4;
  private m_pTabWidth = 171;
  private m_pSelectTab: SelectedTab | null = null;

  constructor() {
    super();
    this.initCom('pop/PopTabViewSkin');
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    lumo.EventManager.addEventListener(this.y_TabBar, 'itemTap', this, this.onTabTap);
    this.listen(this.y_Scroller, Scroller.CHANGE, this.placeTagTips);
    const bar = PopUpComponent.getPopUpComponent(this);
    if (bar) bar.popType = 2;
    const marker = new lumo.SelectedTab(true);
    marker.y = 105;
    marker.visible = false;
    this.m_pSelectTab = this.addChild(marker);
  }

  private onTabTap(event: ItemTapEvent): void {
    lumo.Sound.play('BtnClick');
    attempt(this, () => this.selectTab(event.itemIndex));
  }

  /** Its frame and tabs take the tone of what the pages belong to. */
  get feature(): string {
    const page = classByName(this.viewStrs[0]) as GPanel['constructor'] | undefined;
    return page ? featureOf(page.prototype as object) : '';
  }

  setData(tabs: readonly string[], views: readonly string[], data: unknown): void {
    this.y_TabBar.dataSource = new Collection<TabData>(tabs.map((title) => ({ title, enabled: true })));
    this.viewStrs = [...views];
    this.viewData = data;
  }

  /** Pages about something else go, with what they still wait for; new ones are made as they are chosen. */
  turnTo(data: unknown): boolean {
    if (isSame(this.viewData, data)) return true;
    this.selectAgain = selection();
    this.renewPages();
    this.lastIndex = -1;
    return false;
  }

  override get pageOnView(): GPanel {
    return this.pages.find((page) => !page.isTabbedAway)?.pageOnView ?? this;
  }

  /** What the pages have asked for is yesterday's, so they are made anew; where the player is at something, they ask again. */
  override beginDay(): void {
    if (this.pages.some((page) => page.losesWhenRemade)) windowQuestions.loseNews();
    else this.renewPages();
    this.selectTab(this.curViewIndex);
  }

  /** What the old ones deselect as they go stays selected for the new ones. */
  private renewPages(): void {
    this.removePages();
    this.selectAgain();
  }

  private removePages(): void {
    destroyPages(this.y_ViewStack);
    this.viewIndexs = [];
  }

  selectTab(index: number): void {
    early.TaskGuide?.hideArrow();
    this.y_TabBar.selectedIndex = index;
    this.setSelectTabPosition(index);
    const name = this.viewStrs[index];
    const page = this.pageNamed(name);
    for (const other of this.pages) other.isTabbedAway = other !== page;
    if (page) {
      page.viewData = this.viewData;
      page.comeIntoView();
      page.onrefresh(true);
      windowQuestions.renew();
    } else {
      this.addPage(name);
    }
    if (index !== this.lastIndex) {
      this.pageNamed(this.viewStrs[this.lastIndex])?.onGotoOther();
      this.lastIndex = index;
    }
    lumo.UpManager.tellWhatIsMissing();
    lumo.DotUtils.sendClickTabDot(name, index);
    this.y_ViewStack.selectedIndex = this.getViewIndex(name);
    lumo.UpManager.resize(this);
    this.pointAtNextTab(index);
  }

  private addPage(name: string): void {
    const page = lumo.UpManager.newView(viewNamed(name), this.viewData);
    if (!page) return;
    page.name = name;
    page.viewData = this.viewData;
    this.getViewIndex(name);
    this.lengthen(page);
    this.y_ViewStack.addChild(page);
  }

  private pageNamed(name: string | undefined): GPanel | null {
    return name ? (this.y_ViewStack.getChildByName(name) as GPanel | null) : null;
  }

  /** Where the guide goes on in another tab, it points there. */
  private pointAtNextTab(index: number): void {
    const guide = early.TaskGuide;
    if (!guide) return;
    if (guide.IsPopUp) {
      guide.IsPopUp = false;
      return;
    }
    const data = lumo.TaskData;
    if (guide.IsClose || !data.IsGuiding) return;
    const step = lumo.GuideCfg.getGuideConfig(data.CurrTaskGuidanceId, data.CurrTaskGuidanceStep);
    if (!step?.TabBack || step.TabParam === index) return;
    lumo.Utils.callLater(() => guide.ShowArrowInScene(lumo.UpManager.getTabViewWithIndex(step.TabParam ?? 0)));
  }

  replaceTab(index: number, title: string): void {
    const source = this.y_TabBar?.dataSource;
    if (source?.getItemAt(index)) source.replaceItemAt({ title, enabled: true } satisfies TabData, index);
  }

  setTitle(title: string): void {
    PopUpComponent.setTitle(this, title);
  }

  // ── Sizes ──────────────────────────────────────────────────────────────────────────────────────────────────────

  isFitView(fit = false): void {
    this.isTabFitView = fit;
  }

  override resize(): void {
    const page = this.SelectView;
    if (!page) return;
    this.lengthen(page);
    const count = this.viewStrs.length;
    const { isPHX, BangHeight } = lumo.AppConfig;
    const notch = isPHX && this._popType !== lumo.UpManager.STYLE_UP ? BangHeight : 0;
    const fixed = this.isTabFitView ? 137 : 150;
    this.m_pTabWidth = count > this.m_pShowMaxTag ? fixed : page.width / this.m_pShowMaxTag;
    this.width = page.width + 2 * BORDER;
    this.height = page.height + FRAME_HEIGHT - notch;
    this.y_ViewStack.width = page.width;
    this.y_ViewStack.height = page.height;
    this.y_TabBar.width = this.isTabFitView ? page.width : count * this.m_pTabWidth;
    this.y_TabBar.tabWidth = this.y_TabBar.width / count;
    if (this.m_pSelectTab) {
      this.m_pSelectTab.width = this.m_pTabWidth;
      if (count > this.m_pShowMaxTag) this.m_pSelectTab.visible = false;
    }
    this.validateNow();
    // A page may have lit them before the tabs had their width.
    this.placeTagTips();
  }

  private lengthen(page: GPanel): void {
    if (this._popType === lumo.UpManager.STYLE_UP) lengthen(page, LARGE, this.viewStrs.length > 1);
  }

  private setSelectTabPosition(index: number): void {
    const marker = this.m_pSelectTab;
    if (!marker) return;
    marker.data = this.y_TabBar.selectedItem as TabData | null;
    marker.currentState = index === 0 ? 'left' : index === this.m_pShowMaxTag - 1 ? 'right' : 'down';
    marker.width = this.m_pTabWidth;
    marker.x = BORDER + index * marker.width;
  }

  /** Brings the chosen tab into view, where there are more than fit. */
  locationTag2Index(): void {
    if (this.viewStrs.length <= this.m_pShowMaxTag) return;
    const most = Math.max(0, this.y_TabBar.width - this.y_Scroller.width);
    this.y_Scroller.scrollX = Math.min(most, this.curViewIndex * this.m_pTabWidth);
  }

  // ── Pages ──────────────────────────────────────────────────────────────────────────────────────────────────────

  private get pages(): GPanel[] {
    return [...(this.y_ViewStack?.children ?? [])] as GPanel[];
  }

  get SelectView(): GPanel | null {
    return (this.y_ViewStack?.selectedChild ?? null) as GPanel | null;
  }

  get curViewIndex(): number {
    return this.y_TabBar.selectedIndex;
  }

  getContentView(): GPanel | null {
    return this.getContentViewByIndex(this.curViewIndex);
  }

  getContentViewByIndex(index: number): GPanel | null {
    return this.pageNamed(this.viewStrs[index]);
  }

  getTabWithIndex(index: number): ReturnType<YTabBar['rowAt']> {
    return this.y_TabBar.rowAt(index);
  }

  getBackBtn(): CCButton | null {
    return PopUpComponent.getBackBtn(this);
  }

  /** The place of a page in the stack; a new name takes the next one. */
  getViewIndex(name: string): number {
    const at = this.viewIndexs.indexOf(name);
    return at >= 0 ? at : this.viewIndexs.push(name) - 1;
  }

  getRightViewIndex(name: string): number {
    return this.rightViewIndexs.indexOf(name);
  }

  override onrefresh(): void {
    this.SelectView?.onrefresh();
  }

  override comeIntoView(): void {
    this.getContentView()?.comeIntoView();
  }

  override onBack(): void {
    this.SelectView?.onBack();
  }

  // ── Red dots ───────────────────────────────────────────────────────────────────────────────────────────────────

  /** Keeps a dot on the tab for as long as something waits behind it. */
  markTab(index: number, isWaiting: () => boolean): void {
    if (!this.marks.size) this.every(1000, this.showMarks);
    this.marks.set(index, isWaiting);
    this.showMarks();
  }

  private showMarks(): void {
    for (const [index, isWaiting] of this.marks) {
      if (isWaiting()) this.showTagTips([index]);
      else this.hideTagTips(index);
    }
  }

  showTagTips(indexes: readonly number[]): void {
    for (const index of indexes) {
      const dot = this.Group_Tips.getChildAt(index);
      if (!dot) continue;
      dot.visible = true;
      this.setTagTipsPostiton(index);
    }
  }

  hideTagTips(index: number): void {
    const dot = this.Group_Tips?.getChildAt(index);
    if (dot) dot.visible = false;
  }

  private placeTagTips(): void {
    this.Group_Tips.children.forEach((_, index) => this.setTagTipsPostiton(index));
  }

  setTagTipsPostiton(index: number): void {
    const dot = this.Group_Tips.getChildAt(index);
    if (!dot) return;
    dot.x = BORDER + (index + 1) * this.m_pTabWidth - dot.width - 10 - this.y_Scroller.scrollX;
    // It leaves the frame with its tab, and shows only where there is one.
    dot.alpha = index < this.viewStrs.length && dot.x >= 0 && dot.x + dot.width <= this.width ? 1 : 0;
  }

  override onDestroy(): void {
    if (this.y_TabBar) {
      lumo.EventManager.removeEventListener(this.y_TabBar);
      this.y_TabBar.rowClass = null;
    }
    this.viewStrs = [];
    this.rightViewIndexs = [];
    this.y_TabBar?.dataSource?.removeAll();
    if (this.y_TabBar) this.y_TabBar.dataSource = null;
    this.m_pSelectTab?.removeFromParent();
    this.m_pSelectTab = null;
    super.onDestroy();
  }
}
