/*
 * Shows the prize goals of the code match, whose rows come from `DecodeModule`, in the shared
 * reward window.
 */
import { lumo } from '../../../lumo.ts';
import { MsgRule } from '../../../net/MsgRule.ts';
import { MatchRewardView } from '../match/MatchRewardView.ts';

const EXPLANATION = 718546;

/** The prizes for broken codes. */
export class DecodeRewardView extends MatchRewardView {
  protected override readonly type = lumo.ActivityTyps.DecodeNumber;

  constructor(viewData?: unknown) {
    super(viewData);
    this.initApp('activity/Decode/DecodeRewardSkin');
  }

  override onCreate(): void {
    const rewarded = Number(lumo.Config.ActivitySystem.Decode_Get_Reward_Times?.Value);
    // The explanation names the number of rewarded matches, so it is read from the settings first.
    this.explain(EXPLANATION, rewarded, MsgRule.ActivityDecodeRewardClk);
    this.hear(lumo.ActivityCommand.DecodeRewardView_Refresh, this.onrefresh);
    super.onCreate();
  }

  protected override goalRows() {
    return lumo.DecodeModule.goalRows();
  }
}
