/*
 * Fills the parent's list page with one row per clan by swapping the row class and the rows.
 */
import { type ClanSum, clanSums } from './clanSums.ts';
import { VoteClanInfoItem } from './VoteClanInfoItem.ts';
import { VoteInfoView } from './VoteInfoView.ts';

/** The same records, summed by clan. */
export class VoteClanInfoView extends VoteInfoView {
  protected override get rowClass(): new () => VoteClanInfoItem {
    return VoteClanInfoItem;
  }

  /**
   * Records with no clan_id are dropped in the summing, so this list can be empty although votes
   * exist.
   */
  protected override getRecordList(): ClanSum[] {
    return clanSums(this.records, this.voteType);
  }
}
