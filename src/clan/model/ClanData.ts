import { freshAtLogout } from '../../core/atLogout.ts';

/** Where the player is among the contest screens. */
export class ClanData {
  /** The notification of the contest that was opened last: an incomplete team leads back into it. */
  static curr_activity?: string = undefined;
  static currClan_activity_index?: number = undefined;
  static purchase_type_id = 0;
  /** The seat of the team that is being filled. */
  static team_position_id?: number = 0;

  static {
    freshAtLogout(this);
  }

  static clear(): void {
    this.team_position_id = undefined;
  }
}
