import type { Group } from '../../../engine/display/Group.ts';
import { Collection } from '../../../engine/kit/Collection.ts';
import type { Image } from '../../../engine/kit/Image.ts';
import { List } from '../../../engine/kit/List.ts';
import type { PageStack } from '../../../engine/kit/TabBar.ts';
import type { Mediator } from '../../../engine/notify.ts';
import { text } from '../../../core/words.ts';
import { lumo } from '../../../lumo.ts';
import type { YTabBar } from '../../../ui/controls/YTabBar.ts';
import { BaseMediator } from '../../../ui/panel/BaseMediator.ts';
import { BasePanel } from '../../../ui/panel/BasePanel.ts';
import type { GPanel } from '../../../ui/panel/GPanel.ts';
import { lengthen } from '../../../ui/panel/lengthen.ts';
import type { TabData } from '../../../ui/panel/PopTabView.ts';
import type { GoalDay } from './SevenDayGoalItem.ts';

const TEXT = { login: 718210, gifts: 718221, tasks: 40_000_000 };
const PUBLIC_BUILDINGS = 2000;
/** A drawing's id is that many times the building's place among them. */
const DRAWING = 100;

/** What a page shows: a day, and for the tasks one of its two groups. */
export interface GoalPage {
  day: number;
  subType: number | null;
}

/** The page of each tab. Both groups of tasks share one. */
const PAGES = ['SevenDayGoalLogin', 'SevenDayGoalTask', 'SevenDayGoalTask', 'SevenDayGoalGift'] as const;
const GROUPS = [null, 1, 2, null];
/** The height of a page, with which the window is as high as large ones usually are. */
const LARGE = { least: 600, usual: 600 };

/** The goals of a company's first week: six days in a row, and the seventh with the building that it promises. */
export class SevenDayGoalCenter extends BasePanel {
  declare listDays: List;
  declare groupLastDay: Group;
  declare imgLastDay: Image;
  declare imgBuilding: Image;
  declare dotLastDay: Image;
  declare tabs: YTabBar;
  declare tabDots: Group;
  declare pages: PageStack;

  readonly lastDay = 7;
  isSelectLastDay = false;
  /** 0 until a day was shown. */
  lastSelectDay = 0;
  /** The pages in the order in which they were first shown. */
  viewIndexs: string[] = [];

  constructor(viewData?: unknown) {
    super(viewData);
    this.initApp('activity/SevenDayGoal/SevenDayGoalCenterSkin');
  }

  override onCreate(): void {
    super.onCreate();
    this.listen(this.listDays, List.ITEM_TAP, ({ item }) => {
      lumo.Sound.play('BtnClick');
      this.selectDay((item as GoalDay).day);
    });
    this.listen(this.tabs, List.ITEM_TAP, () => {
      lumo.Sound.play('BtnClick');
      // Until the server has told which day it is, there is no page to turn to.
      if (this.lastSelectDay) this.showTab();
    });
    this.tap(this.groupLastDay, () => this.selectDay(this.lastDay));
    this.tabs.tabWidth = 160;
    this.imgBuilding.source = `Building_${this.promisedBuilding()}_png`;
    if (lumo.SevenDayGoalData.SevenDayGoalDay) this.showDays();
    else this.buildTabs(1);
    lumo.SevenDayGoalData.GReqActivitySeven();
  }

  override mediator(): Mediator<unknown> {
    return new BaseMediator(this, 'SevenDayGoalCenter_Refresh');
  }

  override regNotification(): string[] {
    return [lumo.ActivityCommand.SevenDayGoalCenter_Refresh];
  }

  override refreshPanel(): void {
    this.showDays();
  }

  override onrefresh(): void {
    lumo.SevenDayGoalData.GReqActivitySeven();
  }

  /** Midnight opens the next day's goals. */
  override beginDay(): void {
    this.lastSelectDay = 0;
    this.onrefresh();
  }

  /** The last thing that the seventh login brings is its drawing. */
  private promisedBuilding(): number {
    const row = lumo.Config.ActivitySevenGoalLogin[this.lastDay];
    const items = (row?.Reward as { item?: { id: number }[] } | undefined)?.item ?? [];
    return PUBLIC_BUILDINGS + Number(items.at(-1)?.id ?? 0) / DRAWING;
  }

  // ── The days ───────────────────────────────────────────────────────────────────────────────────────────────────

  private showDays(): void {
    const { MenuBtnData, RedPoint, RedPointType, SevenDayGoalData } = lumo;
    const days = Array.from({ length: this.lastDay - 1 }, (_, n): GoalDay => {
      return { day: n + 1, isSelect: false, hasReward: SevenDayGoalData.canReceiveSevenDay(n + 1) };
    });
    const hasReward = days.some((day) => day.hasReward);
    RedPoint.setData({ red_point_type: RedPointType.ActivitySevenDayGoal, red_point_id: Number(hasReward) });
    MenuBtnData.RefreshBtn('SevenDayGoalBtn');
    this.listDays.dataSource = new Collection(days);
    this.dotLastDay.visible = SevenDayGoalData.canReceiveSevenDay(this.lastDay);
    this.selectDay(this.lastSelectDay || SevenDayGoalData.SevenDayGoalDay || 1);
  }

  selectDay(wanted: number): void {
    const day = Math.min(wanted, this.lastDay);
    this.lastSelectDay = day;
    this.isSelectLastDay = day === this.lastDay;
    const days = this.listDays.dataSource as Collection<GoalDay> | null;
    for (const one of days?.source ?? []) {
      one.isSelect = one.day === day;
      days!.itemUpdated(one);
    }
    this.showLastDay();
    this.buildTabs(day);
    this.showTab();
  }

  private showLastDay(): void {
    const hasCome = lumo.SevenDayGoalData.SevenDayGoalDay >= this.lastDay;
    const look = hasCome ? (this.isSelectLastDay ? 'selected' : 'before') : 'gselected';
    this.imgLastDay.source = `FActivity_SevenDayGoal_LastDay_${look}_jpg`;
    this.imgLastDay.visible = hasCome || this.isSelectLastDay;
  }

  // ── The pages ──────────────────────────────────────────────────────────────────────────────────────────────────

  private buildTabs(day: number): void {
    const chosen = Math.max(0, this.tabs.selectedIndex);
    const group = (n: number): string => text(TEXT.tasks + 1000 * day + 100 * n);
    const titles = [text(TEXT.login), group(1), group(2), text(TEXT.gifts)];
    this.tabs.dataSource = new Collection<TabData>(titles.map((title) => ({ title, enabled: true })));
    this.tabs.selectedIndex = chosen;
  }

  private showTab(): void {
    const tab = Math.max(0, this.tabs.selectedIndex);
    const day = this.lastSelectDay;
    for (const [place, isDue] of lumo.SevenDayGoalData.getSevenDayRedPointStates(day).entries())
      this.tabDots.getChildAt(place)!.visible = isDue;
    this.showPage(PAGES[tab], { day, subType: GROUPS[tab] });
  }

  private showPage(name: (typeof PAGES)[number], viewData: GoalPage): void {
    const known = this.pages.getChildByName(name) as GPanel | null;
    if (known) {
      known.viewData = viewData;
      known.onrefresh();
    } else {
      const page = lumo.UpManager.newView(name, viewData);
      if (!page) return;
      page.name = name;
      this.viewIndexs.push(name);
      this.pages.addChild(page);
    }
    this.pages.selectedIndex = this.viewIndexs.indexOf(name);
    lumo.UpManager.resize(this);
  }

  override resize(): void {
    const page = this.pages.selectedChild as GPanel | null;
    if (!page) return;
    lengthen(page, LARGE, true);
    this.pages.height = page.height;
    this.validateNow();
  }
}
