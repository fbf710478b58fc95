import { lumo } from '../../../../lumo.ts';
import { type TaskJump, taskJump } from '../../../tiers/goals.ts';

/** What the models of all events have in common whose tasks count what is done all over the game. */
export class TaskEventData {
  static startTime = 0;
  static endTime = 0;
  /** Its button on the bar, and what a tap says once the event has ended. */
  protected static readonly button: string = '';
  protected static readonly over: number = 744599;

  static isOpen(): boolean {
    return this.endTime > lumo.Utils.getServerTime();
  }

  /** Where a task's counter grows. */
  static getTaskCommand(key: string): TaskJump {
    return taskJump(key);
  }

  /** An event that ended while its screens were open says so, closes them, and takes its button along. */
  static leaveIfOver(): boolean {
    if (this.isOpen()) return false;
    lumo.MessageTip.AddMessageInfo2Tag(this.over);
    lumo.UpManager.close();
    lumo.MenuBtnData.RemoveBtn(this.button);
    return true;
  }
}
