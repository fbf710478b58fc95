/*
 * Draws one task and passes its claim on to ChnValentineData, which is also the event it names to
 * its base class. It adds the colours of this event and the rule that closes unfinished tasks
 * before the event ends.
 */
import { markup, type RichValue } from '../../../../core/words.ts';
import { lumo } from '../../../../lumo.ts';
import { type Goal, isReached } from '../../../tiers/goals.ts';
import { RepeatableTaskItem } from '../shared/RepeatableTaskItem.ts';

const TASKS_ARE_OVER = 734205;

/** A task of lovers' day. */
export class ChnValentine_ItemRender extends RepeatableTaskItem {
  protected override readonly colour = 0xd8508c;
  constructor() {
    super();
    this.skinName = lumo.Utils.getAppSkin('activity/ChnValentine', 'ChnValentine_ItemSkin');
  }

  protected get event() {
    return lumo.ChnValentineData;
  }

  claim(taskId: number): void {
    lumo.ChnValentineData.GReqSingleCollectReward(taskId);
  }

  protected override together(progress: string, goal: string): RichValue {
    return markup`<color=#B06000>(${progress}/${goal})</color>`;
  }

  /** Before the end there are days in which finished tasks can still be claimed, and nothing else. */
  protected override isTooLate(goal: Goal): boolean {
    const { showtimeData, endTime } = lumo.ChnValentineData;
    const now = lumo.Utils.getServerTime();
    // Both bounds are exclusive. With a showtimeData of 500 and an endTime of 800, an unreached
    // goal is too late from 501 to 799, and a reached one is not.
    const isTooLate = showtimeData < now && now < endTime && !isReached(goal);
    // The test also tells the player, so calling it while drawing would show the message for every
    // closed task.
    if (isTooLate) lumo.MessageTip.AddMessageInfo2Tag(TASKS_ARE_OVER);
    return isTooLate;
  }
}
