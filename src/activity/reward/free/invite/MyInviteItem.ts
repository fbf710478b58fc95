/*
 * Draws a row of the first invitation page: a step for sharing, a later step shown in advance, or
 * the host's group page. `dataChanged` works out the goal from the `InviteReward` table and fills
 * all labels from it, then overwrites some for a step ahead. `act` claims a waiting reward first
 * and otherwise opens whatever suits the host.
 */
import { text } from '../../../../core/words.ts';
import { lumo } from '../../../../lumo.ts';
import type { Countdown } from '../../../../ui/pieces/Countdown.ts';
import { HOST_GROUP } from './InviteData.ts';
import { InviteRow } from './InviteRow.ts';

const TEXT = { shares: 731011, friends: 731012, post: 731015, postTip: 731016, rest: 731029 };
const SHARES = 1;

/**
 * Entries marked `isAhead` are made by the page with type and level alone, hence the defaults in
 * `dataChanged`.
 */
export type MyInvite = (typeof lumo.InviteData.myInviteList)[number] & {
  /** A step after the one at which the player stands. */
  isAhead?: boolean;
};

/** A step for sharing the invitation, or the host's group page. */
export class MyInviteItem extends InviteRow<MyInvite> {
  declare cooldown: Countdown;

  constructor() {
    super();
    this.skinName = lumo.Utils.getAppSkin('activity/InviteFriends', 'MyInviteItemSkin');
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    // The `%s` is the place for the remaining time.
    this.cooldown.wording = `${text(TEXT.rest)}%s`;
    this.cooldown.format = lumo.Utils.formatTime;
    this.cooldown.ended = '';
  }

  protected override dataChanged(): void {
    if (!this.data) return;
    const { type, level = 0, count = 0, can_reward, invite_cd_time = 0, isAhead = false } = this.data;
    const isPost = type === HOST_GROUP;
    const steps = lumo.GameConfig.select('InviteReward', { Type: type }) ?? [];
    const last = steps.at(-1)?.Value ?? 0;
    const step = steps.find((row) => row.Level === level);
    const isComplete = (type === SHARES ? level : count) > last;
    // Shares count towards the last step of all, other types towards their own step. After one
    // share of five the row reads "(1/5)".
    const goal = type === SHARES || isComplete ? last : (step?.Value ?? last);

    this.lblNote.text = isPost ? text(TEXT.postTip) : '';
    this.lblNote.visible = isPost;
    const title = type === SHARES ? text(TEXT.shares) : text(TEXT.friends, goal);
    this.lblTitle.text = isPost ? text(TEXT.post) : title;
    this.lblProgress.text = isPost ? '' : `(${isComplete ? last : Math.min(count, goal)}/${goal})`;
    // Null stands for no reward: the host's page has none, and after the last step none is left.
    this.showRewards(isPost || isComplete ? null : step?.Reward);
    this.cooldown.until = type === SHARES && !isComplete ? invite_cd_time : null;
    // Has to follow `until`, from which the seconds are counted.
    this.cooldown.visible = this.cooldown.secondsLeft > 0;
    this.showButton(can_reward ? 'claim' : 'invite');
    // A step ahead cannot be acted upon, so its button goes.
    this.btnAct.visible = !isAhead;
    if (isAhead) {
      // Replaces the title set above, naming the step's own value instead of the common goal.
      this.lblTitle.text = text('free.sharesAhead', step?.Value ?? level);
      this.lblProgress.text = '';
    }
    // Comes last, as the text may be emptied in two places above.
    this.lblProgress.visible = this.lblProgress.text !== '';
  }

  protected override act(): void {
    if (!this.data) return;
    const { AppConfig, Client, InviteData, SourceUtils } = lumo;
    const { type, level = 0, can_reward } = this.data;
    // A waiting reward goes before sharing, whatever the host.
    if (can_reward) InviteData.getInviteReward(type, level);
    else if (type === HOST_GROUP) AppConfig.writeMood?.();
    else if (SourceUtils.isWanBa() && AppConfig.OPEN_DATA) AppConfig.showShareMenu?.();
    else Client.ShareSuccess();
  }
}
