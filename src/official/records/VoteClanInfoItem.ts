/*
 * Draws one clan's row of summed votes, reusing the parent's label, time and link handling and
 * replacing the sentence, the picture and where the link leads.
 */
import { figure, notify, rich } from '../../core/words.ts';
import { lumo } from '../../lumo.ts';
import { RecordKind, type VoteRow } from './clanSums.ts';
import { BACKED, VoteInfoItem } from './VoteInfoItem.ts';

const BOTH_SIDES = 741223;

export class VoteClanInfoItem extends VoteInfoItem {
  protected override describe({ type, nick, vote_yes = 0, vote_no = 0 }: VoteRow): [picture: string, line: string] {
    const [ayes, noes] = [vote_yes, vote_no].map(figure);
    const line =
      type === RecordKind.Votes ? rich(BOTH_SIDES, 1, nick ?? '', ayes, noes) : rich(BACKED, 1, nick ?? '', ayes);
    return ['FOfficial_Clan_png', line];
  }

  /**
   * The summed rows carry no rid, so the parent's way of opening a person would do nothing here.
   */
  protected override follow({ clan_id }: VoteRow): void {
    notify(lumo.ClanCommand.RoleClanInfoPanel, { clanId: clan_id });
  }
}
