/*
 * Lists the `InviteReward` rows of type 3, joined with what the server says of them. The page
 * subscribes first and then asks; the answer lands in `InviteData`, whose notification leads to
 * `onrefresh`.
 */
import { lumo } from '../../../../lumo.ts';
import { FriendRewardItem, type LevelStep } from './FriendRewardItem.ts';
import { InvitePage } from './InvitePage.ts';
import { STEP } from './InviteRow.ts';

const TIP = 731033;

/** Rewards for the levels that invited friends reach. */
export class FriendLevelRewardView extends InvitePage<LevelStep> {
  override onCreate(): void {
    super.onCreate();
    this.show(TIP, FriendRewardItem);
    this.hear(lumo.ActivityCommand.FriendLevelRewardInfos_Refresh, () => this.onrefresh());
    lumo.InviteData.getFriendLevelRewardInfos();
  }

  override onrefresh(): void {
    this.list.items = (lumo.GameConfig.select('InviteReward', { Type: 3 }) ?? [])
      .map((row) => {
        // The server's `quota` matches the row's `Value`; without a match nothing counts as
        // claimed or claimable.
        const info = lumo.InviteData.friendLevelRewardInfos.find(({ quota }) => quota === row.Value);
        const [isCanGet, alreadyGetTime] = [Boolean(info?.isCanGet), info?.alreadyGetTime ?? 0];
        // Being used up comes first: 5 claims of 5 sink the row to the end.
        const order = alreadyGetTime === row.Supplement ? STEP.claimed : isCanGet ? STEP.claimable : STEP.short;
        return { ...row, isCanGet, alreadyGetTime, order };
      })
      .sort((a, b) => a.order - b.order || a.Level - b.Level);
  }
}
