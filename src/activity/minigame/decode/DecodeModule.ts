/*
 * Sends the requests of the code match and passes the answers on as notifications, so that a view
 * listens instead of being called. Queueing and cancelling also hand over the info request as
 * their `reads` callback. What rounds, goals and progress need beyond that is inherited from
 * `MatchModel`, which is fed here by two static overrides.
 */
import { atLogout } from '../../../core/atLogout.ts';
import { notify } from '../../../core/words.ts';
import { lumo } from '../../../lumo.ts';
import { ConfigProto } from '../../../net/ConfigProto.ts';
import { query, request } from '../../../net/request.ts';
import { MatchModel } from '../match/MatchModel.ts';

/** Guess the code: the requests of the match, and how far the player is with its prizes. */
export class DecodeModule extends MatchModel {
  static {
    // The class is used without an instance, so what it holds would otherwise outlast the player
    // who logs out.
    atLogout(() => this.forget());
  }

  protected static override readonly roundsKey = 'Activity_Decode_Rounds_Time';
  /**
   * A function, so the table is read when the goals are asked for and not while the class loads.
   */
  protected static override goals = () => Object.values(lumo.Config.ActivityDecodeGoalReward);

  static GReqActivityDecodeInfo() {
    // Returned so that a caller can attach its own handler besides the notification, as
    // `DecodeView` does with `for`.
    return query(ConfigProto.GReqActivityDecodeInfo, {}, (answer) =>
      notify(lumo.ActivityCommand.DecodeInfo_Update, answer),
    );
  }

  static GReqActivityDecodeMatch(): void {
    // When this refuses, no request goes out and no notification follows.
    if (!this.mayMatch()) return;
    request(
      ConfigProto.GReqActivityDecodeMatch,
      {},
      {
        answered: (answer) => notify(lumo.ActivityCommand.DecodeMatch, answer),
        reads: () => this.GReqActivityDecodeInfo(),
      },
    );
  }

  static GReqActivityDecodeCancelMatch(): void {
    request(
      ConfigProto.GReqActivityDecodeCancelMatch,
      {},
      {
        answered: (answer) => notify(lumo.ActivityCommand.DecodeMatchCancel, answer),
        reads: () => this.GReqActivityDecodeInfo(),
      },
    );
  }

  static GReqActivityDecodeGuess(value: number): void {
    request(ConfigProto.GReqActivityDecodeGuess, { value }, (answer) =>
      notify(lumo.ActivityCommand.DecodeGuessNumber, answer),
    );
  }

  static GReqActivtyDecodeChat(content: string): void {
    request(ConfigProto.GReqActivtyDecodeChat, { content }, (answer) =>
      notify(lumo.ActivityCommand.DecodeChat, answer),
    );
  }

  /** Lets the others of the team watch the dials. Its answer has the number of what they dial, and says nothing. */
  static GReqActivityDecodeAttemptGuess(value: number): void {
    request(ConfigProto.GReqActivityDecodeAttemptGuess, { value }, () => {});
  }

  static GReqGetActivityDecodeReward(win_times: number) {
    return request(
      ConfigProto.GReqGetActivityDecodeReward,
      { win_times },
      { reads: () => lumo.ActivityData.getActivityDetailedInfo([lumo.ActivityTyps.DecodeNumber]) },
    );
  }
}
