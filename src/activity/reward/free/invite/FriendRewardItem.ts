/*
 * Shows one friend level and how often its reward has been claimed. `FriendLevelRewardView`
 * supplies the counts and the `order`; a tap claims or leads to sharing.
 */
import { text } from '../../../../core/words.ts';
import { lumo } from '../../../../lumo.ts';
import type { Row } from '../../../../core/tables/Config.ts';
import { InviteRow, openShareMenu, STEP } from './InviteRow.ts';

const TEXT = { title: 731013, note: 731014 };

export interface LevelStep extends Row<'InviteReward'> {
  isCanGet: boolean;
  alreadyGetTime: number;
  /** One of `STEP`. */
  order: number;
}

/** A level that invited friends reach, each of whom brings the reward anew. */
export class FriendRewardItem extends InviteRow<LevelStep> {
  constructor() {
    super();
    this.skinName = lumo.Utils.getAppSkin('activity/InviteFriends', 'FriendRewardItemSkin');
  }

  protected override dataChanged(): void {
    if (!this.data) return;
    const { Value, Supplement, Reward, isCanGet, alreadyGetTime, order } = this.data;
    this.lblTitle.text = text(TEXT.title, Value);
    this.lblNote.text = text(TEXT.note);
    // Claims made against claims possible: 2 of 5 reads "2/5".
    this.lblProgress.text = `${alreadyGetTime}/${Supplement}`;
    this.showRewards(Reward);
    // `order` is asked first, so a step that is used up stays done even if `isCanGet` is set.
    this.showButton(order === STEP.claimed ? 'done' : isCanGet ? 'claim' : 'invite');
  }

  protected override act(): void {
    // This request goes by the level itself, `Value`, which the server calls `quota`.
    if (this.data?.isCanGet) lumo.InviteData.getFriendLevelReward(this.data.Value);
    else openShareMenu();
  }
}
