/*
 * Fills the poster of the god of wealth once, on opening: a caption, the dates from the festival
 * record and a rule built from two settings.
 */
import { ActivityTyps } from '../../../core/shared/activityTypes.ts';
import { Config } from '../../../core/tables/Config.ts';
import { rich, text } from '../../../core/words.ts';
import type { Label } from '../../../engine/kit/Label.ts';
import { PosterPage } from './PosterPage.ts';

const TEXT = { time: 744811, rule: 744812 };

/** The god of wealth is on his round. */
export class GodOfWealthPanel extends PosterPage {
  declare lblCaption: Label;

  constructor(viewData?: unknown) {
    super(viewData);
    this.initApp('activity/GodOfWealth/GodOfWealthPanel');
  }

  override onCreate(): void {
    super.onCreate();
    const { God_Of_Wealth_Meeting_Time: visits, God_Of_Wealth_Get_Gold: gold } = Config.ActivitySystem;
    this.lblCaption.text = text(TEXT.time);
    // Written with hours and without the year, unlike the default of period.
    this.lblTime.text = this.period(ActivityTyps.GodOfWealth, ' ~ ', 'MM.dd hh:mm');
    // A missing setting leaves its gap in the text empty rather than printing "undefined".
    this.lblRule.text = rich(TEXT.rule, visits?.Value ?? '', gold?.Value ?? '');
  }
}
