/*
 * Fills the poster of the login red packet on opening and switches its notice off.
 */
import { ActivityTyps } from '../../../core/shared/activityTypes.ts';
import { rich, text } from '../../../core/words.ts';
import { lumo } from '../../../lumo.ts';
import { PosterPage } from './PosterPage.ts';

const TEXT = { time: 744611, rule: 744650 };

/** A red packet comes with the login. */
export class LoginRedPackPanel extends PosterPage {
  constructor(viewData?: unknown) {
    super(viewData);
    this.initApp('activity/LoginRedPack/LoginRedPackPanel');
  }

  override onCreate(): void {
    super.onCreate();
    // Opening the page is enough to clear the shared flag, whether or not a packet is taken.
    lumo.ActivityData.LoginRedPackNotice = false;
    // Without a festival record period gives an empty string, so only the caption's own words
    // remain.
    this.lblTime.text = text(TEXT.time, this.period(ActivityTyps.LoginRedPack, ' - '));
    this.lblRule.text = rich(TEXT.rule);
  }
}
