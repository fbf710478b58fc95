/*
 * Fills the gift page for the day in its viewData, joining the configured gifts with the states
 * that SevenDayGoalData holds. The goal window keeps the page and calls onrefresh after changing
 * viewData, so whatever depends on the day belongs there and not in onCreate.
 */
import type { SDGRewardState } from '../../../core/shared/activityTypes.ts';
import type { Row } from '../../../core/tables/Config.ts';
import { lumo } from '../../../lumo.ts';
import { BasePanel } from '../../../ui/panel/BasePanel.ts';
import type { ListBox } from '../../../ui/pieces/ListBox.tsx';
import type { GoalPage } from './SevenDayGoalCenter.ts';

const SHOWN = 1;
const GIFT = 2;
/** So many cards stand side by side. */
const ACROSS = 3;

export type WeekGift = Row<'ActivitySevenGoalGift'> & { state: SDGRewardState };

/** What a day sells for less than its price. */
export class SevenDayGoalGift extends BasePanel<GoalPage> {
  declare gifts: ListBox<WeekGift>;

  constructor(page: GoalPage) {
    super(page);
    this.initApp('activity/SevenDayGoal/SevenDayGoalGiftSkin');
  }

  override onCreate(): void {
    super.onCreate();
    this.gifts.list.virtual = false;
    this.onrefresh();
  }

  override onrefresh(): void {
    const { day } = this.viewData;
    // Day 3 sends 1304, and it is sent at each refresh.
    lumo.DotUtils.sendActivityDot(1004 + 100 * day, SHOWN);
    const gifts = (lumo.GameConfig.select('ActivitySevenGoalGift', { Day: day }) ?? []).map((row) => {
      return { ...row, state: lumo.SevenDayGoalData.GetSevenDayGoalState(day, GIFT, row.Order) };
    });
    // Two stand in the middle.
    this.gifts.tiles = Math.min(ACROSS, Math.max(1, gifts.length));
    // The number of columns is set before the cards: no gifts give 1, two give 2, five give 3.
    this.gifts.items = gifts;
  }
}
