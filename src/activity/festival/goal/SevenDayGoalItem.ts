/*
 * Draws one day in the goal window's row of days. The window changes isSelect on the same GoalDay
 * and reports it to the list, while whether the day has come is read from SevenDayGoalData at each
 * drawing.
 */
import { ListItemRenderer } from '../../../core/ListItemRenderer.ts';
import { text } from '../../../core/words.ts';
import type { Image } from '../../../engine/kit/Image.ts';
import type { Label } from '../../../engine/kit/Label.ts';
import { lumo } from '../../../lumo.ts';

const TITLE = 718201;
const COLOUR = { toCome: 0x60605e, open: 0xc71300 };

export interface GoalDay {
  day: number;
  isSelect: boolean;
  hasReward: boolean;
}

/** One of the first six days. */
export class SevenDayGoalItem extends ListItemRenderer<GoalDay> {
  declare imgBg: Image;
  declare lblDay: Label;
  declare imgDot: Image;

  constructor() {
    super();
    this.skinName = lumo.Utils.getAppSkin('activity', 'SevenDayGoal/SevenDayGoalItemSkin');
  }

  protected override dataChanged(): void {
    if (!this.data) return;
    const { day, isSelect, hasReward } = this.data;
    const isToCome = day > lumo.SevenDayGoalData.SevenDayGoalDay;
    this.lblDay.text = text(TITLE, day);
    this.lblDay.textColor = isToCome ? COLOUR.toCome : COLOUR.open;
    this.imgDot.visible = hasReward;
    // On day 3, day 5 has a background only while chosen, and then the gselected one; day 2 has
    // one in either case.
    this.imgBg.visible = isSelect || !isToCome;
    this.imgBg.source = `FActivity_SevenDayGoal_DateBg_${isToCome ? 'gselected' : isSelect ? 'selected' : 'before'}_jpg`;
  }
}
