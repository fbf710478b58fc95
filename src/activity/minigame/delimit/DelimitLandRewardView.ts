/*
 * Lists the prizes for wins on the shared prize screen, with rows that come from the activity's
 * data. On creation it sets the explanation and listens for the refresh note before the base class
 * does its own part.
 */
import { lumo } from '../../../lumo.ts';
import { MsgRule } from '../../../net/MsgRule.ts';
import { MatchRewardView } from '../match/MatchRewardView.ts';

const EXPLANATION = 718697;

/** The prizes for won land matches. */
export class DelimitLandRewardView extends MatchRewardView {
  protected override readonly type = lumo.ActivityTyps.DelimitLand;

  constructor(viewData?: unknown) {
    super(viewData);
    this.initApp('activity/DelimitLand/DelimitLandRewardSkin');
  }

  override onCreate(): void {
    // Without the setting this becomes NaN, not 0.
    const rewarded = Number(lumo.Config.SystemStr.Activity_Enclosure_Get_Reward_Times?.Value);
    this.explain(EXPLANATION, rewarded, MsgRule.ActivityDelimitLandRewardClk);
    this.hear(lumo.ActivityCommand.DelimitLandRewardView_Refresh, this.onrefresh);
    super.onCreate();
  }

  protected override goalRows() {
    return lumo.DelimitLandData.goalRows();
  }
}
