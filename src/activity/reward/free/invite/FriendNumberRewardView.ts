/*
 * Lists the `InviteReward` rows of type 2 with the player's progress. A query fills `InviteData`,
 * its notification calls `onrefresh`, and the rows are rebuilt from there.
 */
import { lumo } from '../../../../lumo.ts';
import { FriendNumberRewardItem, type NumberStep } from './FriendNumberRewardItem.ts';
import { InvitePage } from './InvitePage.ts';
import { STEP } from './InviteRow.ts';

const TIP = 731032;

/** Rewards for the number of friends who came. */
export class FriendNumberRewardView extends InvitePage<NumberStep> {
  override onCreate(): void {
    super.onCreate();
    this.show(TIP, FriendNumberRewardItem);
    this.hear(lumo.ActivityCommand.FriendNumberRewardInfo_Refresh, () => this.onrefresh());
    lumo.InviteData.getFriendNumRewardInfo();
  }

  override onrefresh(): void {
    // Before the first answer the info is null; the defaults then show every step as short.
    const { num = 0, alreadyGetList = [], canGetList = [] } = lumo.InviteData.friendNumberRewardInfo ?? {};
    const stateOf = (level: number): number => {
      // Both lists hold levels, not numbers of friends. A level in both counts as claimable.
      if (canGetList.includes(level)) return STEP.claimable;
      return alreadyGetList.includes(level) ? STEP.claimed : STEP.short;
    };
    this.list.items = (lumo.GameConfig.select('InviteReward', { Type: 2 }) ?? [])
      .map((row) => ({ ...row, inviteNum: num, state: stateOf(row.Level) }))
      .sort((a, b) => a.state - b.state || a.Value - b.Value);
  }
}
