/*
 * Lists the login gifts, one row for each row of the config table. The panel keeps no record of
 * its own: `onrefresh` rebuilds everything from `LoginRewardData`, once on creation and again at
 * each `SevenDays_Refresh`.
 */
import { markup, rich } from '../../core/words.ts';
import { lumo } from '../../lumo.ts';
import { BasePanel } from '../../ui/panel/BasePanel.ts';
import type { ListBox } from '../../ui/pieces/ListBox.tsx';
import type { Rich } from '../../ui/pieces/Rich.ts';
import type { LoginDay } from './SevenDaysItem.ts';

const TEXT = { title: 7900001, today: 7900002 };

/** A gift for each of the first seven login days; only today's can be taken. */
export class SevenDays extends BasePanel {
  declare lblTitle: Rich;
  declare lblDay: Rich;
  declare days: ListBox<LoginDay>;

  constructor(viewData?: unknown) {
    super(viewData);
    this.initApp('activity/SevenDaysSkin');
  }

  override onCreate(): void {
    super.onCreate();
    this.days.hasSky = false;
    this.hear(lumo.ActivityCommand.SevenDays_Refresh, () => this.onrefresh());
    lumo.ActivityReItem.explainIn(this, this.days);
    this.onrefresh();
  }

  override onrefresh(): void {
    const week = lumo.LoginRewardData.SevenDaysData;
    // Until the server has answered there is no record, and day 1 is shown.
    const today = week?.day ?? 1;
    this.lblTitle.text = rich(TEXT.title);
    this.lblDay.text = rich(TEXT.today, markup`<color=#F7E080>${today}</color>`);
    // Days count from 1 and the record from 0, so day 3 reads `record[2]`.
    this.days.items = Object.values(lumo.Config.SevenDayLogin).map(({ Day, Award }) => {
      return { day: Day, reward: Award, getType: week?.record[Day - 1] };
    });
  }
}
