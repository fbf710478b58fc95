/*
 * Fills the Hallowmas poster on opening with the dates and two texts about the witch, both built
 * from the same setting.
 */
import { ActivityTyps } from '../../../core/shared/activityTypes.ts';
import { Config } from '../../../core/tables/Config.ts';
import { rich, text } from '../../../core/words.ts';
import type { Label } from '../../../engine/kit/Label.ts';
import { PosterPage } from './PosterPage.ts';

const TEXT = { witchTime: 724611, witch: 724612 };

/** Ghosts and a witch are about. */
export class Hallowmas extends PosterPage {
  declare lblWitchTime: Label;

  constructor(viewData?: unknown) {
    super(viewData);
    this.initApp('activity/Hallowmas/HallowmasSkin');
  }

  override onCreate(): void {
    super.onCreate();
    // Read once so that both texts name the same number; without the setting it is an empty
    // string, not "undefined".
    const visits = String(Config.SystemStr.Festival_Meet_One_Day?.Value ?? '');
    this.lblWitchTime.text = text(TEXT.witchTime, visits);
    this.lblRule.text = rich(TEXT.witch, visits);
    this.lblTime.text = this.period(ActivityTyps.Hollowmas, '-');
  }
}
