import { text } from '../../../core/words.ts';
import { lumo } from '../../../lumo.ts';
import { currentRoundEnd, nextRoundStart } from './rounds.ts';

const NO_MATCH = 718556;

/** What a team match tells of the player's season. */
export interface MatchProgress {
  win_times: number;
  /** The numbers of wins whose prize was taken. */
  win_reward: number[];
  /** Matches of today. */
  join_times: number;
}

interface Goal {
  WinTimes: number;
  Reward: unknown;
}

/** What the models of both team matches share: their window, the rounds of a day, and the prizes that wait. */
export abstract class MatchModel {
  static startTime = 0;
  static endTime = 0;
  /** Null until its details have come. */
  static activity_data: MatchProgress | null = null;

  /** The row of `SystemStr` with the day's rounds. */
  protected static readonly roundsKey: string;
  protected static goals(): Goal[] {
    return [];
  }

  private static get rounds(): string {
    return String(lumo.Config.SystemStr[this.roundsKey]?.Value ?? '');
  }

  static isOpen(): boolean {
    return this.endTime > 0 && this.endTime > lumo.Utils.getServerTime();
  }

  /** -1 between rounds. */
  static currentRoundEndTime(): number {
    return currentRoundEnd(this.rounds, lumo.Utils.getServerTime());
  }

  static nextOpenTime(): number {
    return nextRoundStart(this.rounds, lumo.Utils.getServerTime());
  }

  static redSpot(): boolean {
    const data = this.activity_data;
    return (
      data !== null &&
      this.goalRows().some(({ condition, alreadly_reward }) => data.win_times >= condition && !alreadly_reward)
    );
  }

  static goalRows(): GoalData[] {
    return this.goals().map(({ WinTimes, Reward }) => ({
      condition: WinTimes,
      rewards: Reward,
      alreadly_reward: this.activity_data?.win_reward.includes(WinTimes) ?? false,
    }));
  }

  /** Between rounds nobody can ask for a match. */
  protected static mayMatch(): boolean {
    if (this.currentRoundEndTime() > -1) return true;
    lumo.MessageTip.AddMessageError(text(NO_MATCH));
    return false;
  }

  protected static forget(): void {
    this.startTime = this.endTime = 0;
    this.activity_data = null;
  }
}

/** A prize for a number of won matches. */
export interface GoalData {
  condition: number;
  rewards: unknown;
  alreadly_reward: boolean;
}
