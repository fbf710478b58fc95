import { ActivityDot } from '../../../../core/ActivityDot.ts';
import { notify } from '../../../../core/words.ts';
import { Collection } from '../../../../engine/kit/Collection.ts';
import type { Image } from '../../../../engine/kit/Image.ts';
import { List } from '../../../../engine/kit/List.ts';
import type { Scroller } from '../../../../engine/kit/Scroller.ts';
import type { PageStack } from '../../../../engine/kit/TabBar.ts';
import { lumo } from '../../../../lumo.ts';
import { sideArrows } from '../../../../ui/controls/sideArrows.ts';
import type { GResItemDetailInfo } from '../../../../net/messages.ts';
import { BasePanel } from '../../../../ui/panel/BasePanel.ts';
import { destroyPages } from '../../../../ui/panel/destroyPanel.ts';
import type { GPanel } from '../../../../ui/panel/GPanel.ts';
import { awaitsDraw, type TreasureTab } from './TimelimitIndianaData.ts';

const TABS_IN_VIEW = 5;
const USED = 2;
/** Milliseconds from the end of a round, and from one look to the next, until its winners are known. */
const DRAW_TAKES = 5000;

/** A page about all rounds, and one for each treasure of the round. */
export class TimelimitIndianaPanel extends BasePanel {
  declare m_pListView: List;
  declare m_pScroll: Scroller;
  declare m_pViewStack: PageStack;
  declare Img_Left: Image;
  declare Img_Right: Image;
  declare bg: Image;

  private tabs = new Collection<TreasureTab>();
  /** Whose treasures the tabs are. */
  private round = 0;
  /** By the treasure's key, which no round shares with another. */
  private readonly pages = new Map<number, GPanel>();
  private shownKey: number | null = null;
  private showArrows = (): void => {};

  constructor(viewData?: unknown) {
    super(viewData);
    this.initApp('activity/ActivityCenter');
  }

  override onCreate(): void {
    super.onCreate();
    this.bg.visible = false;
    lumo.DotUtils.sendActivityDot(ActivityDot.TimelimitIndiana, USED);
    this.m_pListView.rowClass = lumo.TimelimitIndianaItem;
    this.listen(this.m_pListView, List.ITEM_TAP, ({ item }) => this.choose((item as TreasureTab).key));
    this.showArrows = sideArrows(this, {
      scroller: this.m_pScroll,
      left: this.Img_Left,
      right: this.Img_Right,
      scrolls: () => this.tabs.length > TABS_IN_VIEW,
    });
    this.refreshOnChange(() => lumo.TimelimitIndianaData.getCurRound());
    this.hear(lumo.ActivityCommand.IndianaDetailPanel, this.openPage);
    this.hear(lumo.ActivityCommand.ChangeToDetailPanel, (key) => this.choose(key));
    this.onrefresh();
  }

  /** The chosen treasure stays chosen, unless another round has begun. */
  override onrefresh(): void {
    lumo.TimelimitIndianaData.getRoundMoneyInfo();
    const round = lumo.TimelimitIndianaData.getCurRound();
    if (round !== this.round) {
      if (this.shownKey) this.awaitDraw(this.round, this.shownKey);
      this.removePages();
    }
    this.round = round;
    this.tabs = new Collection(lumo.TimelimitIndianaData.getCurRoundItemList());
    this.m_pListView.dataSource = this.tabs;
    this.showKey(this.shownKey ?? 0);
    this.later(this.showArrows);
  }

  /** Whoever holds a share of the treasure that he watches sees who has won it. */
  private awaitDraw(round: number, key: number): void {
    this.after(DRAW_TAKES, () => {
      if (!lumo.UpManager.CurrentPanel?.contains(this)) return this.awaitDraw(round, key);
      lumo.TimelimitIndianaData.loadDetail(round, key).for(this, (detail) => {
        if (!detail.snatchTime) return;
        if (awaitsDraw(detail)) this.awaitDraw(round, key);
        else notify(lumo.ActivityCommand.IndianaResult, detail);
      });
    });
  }

  /** While the window was open, another round may have begun. */
  private choose(key: number): void {
    if (this.round !== lumo.TimelimitIndianaData.getCurRound()) this.onrefresh();
    this.showKey(key);
  }

  private showKey(key: number): void {
    this.showTab(
      Math.max(
        0,
        this.tabs.source.findIndex((tab) => tab.key === key),
      ),
    );
  }

  private showTab(index: number): void {
    const chosen = this.tabs.getItemAt(index);
    if (!chosen) return;
    if (this.shownKey !== null && this.shownKey !== chosen.key) lumo.Sound.play('BtnClick');
    this.shownKey = chosen.key;
    this.m_pListView.selectedIndex = index;
    for (const tab of this.tabs.source) {
      tab.isSelect = tab === chosen;
      this.tabs.itemUpdated(tab);
    }
    const page = this.pages.get(chosen.key);
    if (page) {
      page.onrefresh();
      this.turnTo(page);
      // Others go on buying shares.
      if (chosen.key > 0) lumo.TimelimitIndianaData.getItemDetailInfo(this.round, chosen.key, true);
    } else if (chosen.key === 0) this.addPage(0, new lumo.IndianaInfoPanel());
    else lumo.TimelimitIndianaData.getItemDetailInfo(this.round, chosen.key);
  }

  /** The details of a treasure have come; by now the player may look at another. */
  private openPage(detail: GResItemDetailInfo): void {
    if (this.pages.has(detail.key)) return;
    this.addPage(detail.key, new lumo.IndianaPanel(detail));
  }

  private addPage(key: number, page: GPanel): void {
    this.pages.set(key, page);
    this.m_pViewStack.addChild(page);
    const shown = this.pages.get(this.shownKey ?? 0);
    if (shown) this.turnTo(shown);
  }

  private turnTo(page: GPanel): void {
    this.m_pViewStack.selectedIndex = this.m_pViewStack.children.indexOf(page);
  }

  private removePages(): void {
    destroyPages(this.m_pViewStack);
    this.pages.clear();
  }

  override onDestroy(): void {
    super.onDestroy();
    lumo.MenuBtnData.RefreshBtn('TimelimitIndiana');
  }
}
