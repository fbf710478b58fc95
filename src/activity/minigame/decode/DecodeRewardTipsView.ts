/*
 * Supplies the shared tips window with the code match's limit of rewarded matches, the matches
 * played and the rewards to show.
 */
import { lumo } from '../../../lumo.ts';
import { MatchRewardTipsView } from '../match/MatchRewardTipsView.ts';

/** What a code match can bring. */
export class DecodeRewardTipsView extends MatchRewardTipsView {
  protected override get rewarded(): number {
    return Number(lumo.Config.ActivitySystem.Decode_Get_Reward_Times?.Value);
  }

  protected override get played(): number {
    return lumo.DecodeModule.activity_data?.join_times ?? 0;
  }

  protected override cells(): unknown[] {
    const { ActivityDecodeRandomReward, SystemStr } = lumo.Config;
    const { Activity_Decode_Win_Reward: won, Activity_Decode_Lose_Reward: lost } = SystemStr;
    // The random rewards come first, then the one for winning, then the one for losing.
    return [...Object.values(ActivityDecodeRandomReward).map(({ Reward }) => Reward), won?.Value, lost?.Value];
  }
}
