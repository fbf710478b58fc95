/*
 * Sends the player's requests in this match and passes each answer on as a notification, so that
 * the views listen for commands and never handle the net themselves. Joining and leaving the queue
 * also name the question for the player's place as their way to read the state again. What is
 * common to such matches, like the check before joining, comes from the base class.
 */
import { atLogout } from '../../../core/atLogout.ts';
import { notify } from '../../../core/words.ts';
import { lumo } from '../../../lumo.ts';
import { ConfigProto } from '../../../net/ConfigProto.ts';
import { query, request } from '../../../net/request.ts';
import { MatchModel } from '../match/MatchModel.ts';

/** Cut up the land: the requests of the match, and how far the player is with its prizes. */
export class DelimitLandData extends MatchModel {
  /**
   * The arrow function keeps this bound to the class, so the state of one player is dropped before
   * another logs in.
   */
  static {
    atLogout(() => this.forget());
  }

  protected static override readonly roundsKey = 'Activity_Enclosure_Time';
  /**
   * A function, so the table is read when the goals are asked for and not while the class is being
   * loaded.
   */
  protected static override goals = () => Object.values(lumo.Config.ActivityEnclosureGoalReward);

  static GReqActivityDelimitInfo(): void {
    query(ConfigProto.GReqActivityDelimitInfo, {}, (answer) =>
      notify(lumo.ActivityCommand.DelimitLandInfo_Update, answer),
    );
  }

  static GReqActivityDelimitMatch(): void {
    // Nothing is sent, and no notification follows, when the check refuses.
    if (!this.mayMatch()) return;
    request(
      ConfigProto.GReqActivityDelimitMatch,
      {},
      {
        answered: (answer) => notify(lumo.ActivityCommand.DelimitLandMatch, answer),
        reads: () => this.GReqActivityDelimitInfo(),
      },
    );
  }

  static GReqActivityDelimitCancelMatch(): void {
    request(
      ConfigProto.GReqActivityDelimitCancelMatch,
      {},
      {
        answered: (answer) => notify(lumo.ActivityCommand.DelimitLandMatchCancel, answer),
        reads: () => this.GReqActivityDelimitInfo(),
      },
    );
  }

  /**
   * The cut runs between two points: 1, 2, 3, 4 becomes cut_a (1, 2) and cut_b (3, 4). The request
   * is returned so that the caller can follow its outcome.
   */
  static GReqActivityDelimitDrawLine(ax: number, ay: number, bx: number, by: number) {
    return request(
      ConfigProto.GReqActivityDelimitDrawLine,
      { cut_a: { x: ax, y: ay }, cut_b: { x: bx, y: by } },
      (answer) => notify(lumo.ActivityCommand.DelimitLand, answer),
    );
  }

  static GReqActivityDelimitConfirm(): void {
    // Listeners get the bare result here, not the whole answer as with the other commands.
    request(ConfigProto.GReqActivityDelimitConfirm, {}, ({ result }) =>
      notify(lumo.ActivityCommand.DelimitLandConfirm, result),
    );
  }

  static GReqActivtyDelimitChat(content: string): void {
    request(ConfigProto.GReqActivtyDelimitChat, { content }, (answer) =>
      notify(lumo.ActivityCommand.DelimitLandChat, answer),
    );
  }

  /**
   * No notification of its own: the claimed prize shows through the details of the activity, which
   * are read again.
   */
  static GReqGetActivityDelimitReward(win_times: number): void {
    request(
      ConfigProto.GReqGetActivityDelimitReward,
      { win_times },
      { reads: () => lumo.ActivityData.getActivityDetailedInfo([lumo.ActivityTyps.DelimitLand]) },
    );
  }
}
