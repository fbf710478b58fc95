/*
 * Supplies the shared tips view with this activity's numbers and prizes, read from the
 * configuration and the activity data at each call.
 */
import { lumo } from '../../../lumo.ts';
import { MatchRewardTipsView } from '../match/MatchRewardTipsView.ts';

/** What a land match can bring. */
export class DelimitLandRewardTipsView extends MatchRewardTipsView {
  protected override get rewarded(): number {
    return Number(lumo.Config.SystemStr.Activity_Enclosure_Get_Reward_Times?.Value);
  }

  protected override get played(): number {
    return lumo.DelimitLandData.activity_data?.join_times ?? 0;
  }

  protected override cells(): unknown[] {
    const { ActivityEnclosureRandomReward, SystemStr } = lumo.Config;
    const { Activity_Enclosure_Win_Reward: won, Activity_Enclosure_Lose_Reward: lost } = SystemStr;
    // The random prizes come first, then the one for winning, then the one for losing; a missing
    // setting leaves undefined in its place.
    return [...Object.values(ActivityEnclosureRandomReward).map(({ Reward }) => Reward), won?.Value, lost?.Value];
  }
}
