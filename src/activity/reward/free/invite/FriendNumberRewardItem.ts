/*
 * Shows one step of the friend count and claims it. The page supplies the row with its `state`
 * already worked out; this class turns that into words, icons and a button, and a tap goes to the
 * server or to sharing.
 */
import { text } from '../../../../core/words.ts';
import { lumo } from '../../../../lumo.ts';
import type { Row } from '../../../../core/tables/Config.ts';
import { InviteRow, openShareMenu, STEP } from './InviteRow.ts';

const [TITLE, PROGRESS] = ['free.friendsInvited', 'free.progress'];
const BY_NUMBER = 2;

export interface NumberStep extends Row<'InviteReward'> {
  /** Friends who have come. */
  inviteNum: number;
  /** One of `STEP`. */
  state: number;
}

/** A number of friends, and what it brings. */
export class FriendNumberRewardItem extends InviteRow<NumberStep> {
  constructor() {
    super();
    this.skinName = lumo.Utils.getAppSkin('activity/InviteFriends', 'FriendRewardItemSkin');
  }

  protected override dataChanged(): void {
    if (!this.data) return;
    const { Value, Reward, inviteNum, state } = this.data;
    this.lblTitle.text = text(TITLE, Value);
    // Capped at the goal: 7 friends on a step for 5 read as 5 of 5.
    this.lblProgress.text = text(PROGRESS, Math.min(inviteNum, Value), Value);
    // The skin is shared with `FriendRewardItem`, which does use the note.
    this.lblNote.visible = false;
    this.showRewards(Reward);
    this.showButton(state === STEP.claimed ? 'done' : state === STEP.claimable ? 'claim' : 'invite');
  }

  protected override act(): void {
    // The server is told the step's `Level`, not the number of friends.
    if (this.data?.state === STEP.claimable) lumo.InviteData.getInviteReward(BY_NUMBER, this.data.Level);
    else openShareMenu();
  }
}
