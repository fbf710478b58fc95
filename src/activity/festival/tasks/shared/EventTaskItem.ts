import { hasTwoPlaces, rich, type RichValue, text } from '../../../../core/words.ts';
import { lumo } from '../../../../lumo.ts';
import type { Meter } from '../../../../ui/pieces/Meter.tsx';
import type { Rich } from '../../../../ui/pieces/Rich.ts';
import { GOAL, GoalRow } from '../../../tiers/GoalRow.ts';
import { type Goal, goTo, isReached, jumpOpensAt, progressOf } from '../../../tiers/goals.ts';
import type { TaskEventData } from './TaskEventData.ts';

const SENTENCES = 746000;
const [A_GROUP, ITS_SENTENCES] = [1000, 200];
/** Cannot be hurried: there is nowhere to go for it. */
const ONLINE = 'onlineTime';

interface TaskWords {
  go: number;
  claim: number;
  taken: number;
  /** Said when a task only wants more time in the game. */
  wait: number;
}

/** One task of an event: the button leads to where it is done, then claims its reward. */
export abstract class EventTaskItem extends GoalRow<Goal> {
  declare lbl_text: Rich;
  declare bar: Meter;

  protected abstract get event(): typeof TaskEventData;

  abstract claim(taskId: number): void;

  protected override get words(): TaskWords {
    return { go: 734105, claim: 734106, taken: 734107, wait: 734108 };
  }

  /** Both figures, for a sentence that has one place for them. */
  protected together(progress: string, goal: string): RichValue {
    return `(${progress}/${goal})`;
  }

  /** Whether a task can no longer be worked on, which the player is told. */
  protected isTooLate(_goal: Goal): boolean {
    return false;
  }

  protected override dataChanged(): void {
    const goal = this.data;
    if (!goal) return;
    const { isRepeatable, targetValue, task_id, target_id } = goal;
    const progress = isRepeatable ? progressOf(goal) : Math.min(goal.value, targetValue);
    const [done, all] = [progress, targetValue].map((amount) => lumo.Utils.ConvertNumberCommon(amount));
    const sentence = SENTENCES + (task_id % A_GROUP) + ITS_SENTENCES * (target_id - 1);
    this.lbl_text.text = rich(sentence, ...(hasTwoPlaces(sentence) ? [done, all] : [this.together(done, all)]));
    this.bar.progress = [Math.min(progress, targetValue), targetValue];
    lumo.ActivityReItem.fill(this.rewardGroup, goal.reward, lumo.Utils.ConvertNumberCommon2);

    const isShort = !isReached(goal);
    if (isShort) this.setButtonState(GOAL.short, jumpOpensAt(goal.taskKey));
    else this.setButtonState(goal.status && !isRepeatable ? GOAL.taken : GOAL.due);
    const waits = isShort && goal.taskKey === ONLINE;
    if (waits) this.getBtn.text = text(this.words.claim);
    this.getBtn.gray = waits;
  }

  override onClick(): void {
    const goal = this.data;
    if (!goal || this.event.leaveIfOver() || this.isTooLate(goal)) return;
    if (isReached(goal)) this.claim(goal.task_id);
    else if (goal.taskKey === ONLINE) lumo.MessageTip.AddMessageInfo2Tag(this.words.wait);
    else goTo(this.event.getTaskCommand(goal.taskKey), goal.taskKey);
  }
}
