/*
 * Draws a row for either of two rankings. `itemType`, which `RankCompany` stamps on each row as
 * the list arrives, chooses between the clan and the company form; both yield the same fields,
 * from which `describe` makes the finished line.
 */
import { text } from '../../core/words.ts';
import { lumo } from '../../lumo.ts';
import type { ClanRank, CompanyRank } from '../../net/messages.ts';
import { type RankLine, RankRowItem } from './RankRowItem.ts';

const TEXT = { clan: 400732, president: 400736, none: 720001 };

/** A company or a clan, as `itemType` says. */
export type LevelRank = Partial<CompanyRank & ClanRank> & { itemType?: 'company' | 'clanLevel' };

/**
 * Without the test for a positive id, an own id of 0 would match every row whose `clan_id` is
 * null, as `Number(null)` is 0.
 */
export function isOwnClan({ clan_id }: LevelRank): boolean {
  const own = lumo.ClanInfo.ClanId;
  return own > 0 && Number(clan_id) === own;
}

export class RankItem extends RankRowItem<LevelRank> {
  protected override isMine(row: LevelRank): boolean {
    return super.isMine(row) || isOwnClan(row) || Number(row.president_rid) === lumo.RoleData.RoleID;
  }

  protected describe(row: LevelRank): RankLine {
    // A missing change becomes 0 here, so the row shows the balance arrow instead of hiding it.
    const change = row.rank_change ?? 0;
    const { name, level, prefix, postfix } = row.itemType === 'clanLevel' ? this.showClan(row) : this.showCompany(row);
    return { name: name ?? '', level: level ?? 0, prefix: text(prefix), postfix: postfix || text(TEXT.none), change };
  }

  private showClan({ clan_head, clan_name, level, president_nick }: LevelRank) {
    this.roleHead.setHeadwithHanger(lumo.IconHelper.getClanIcon(clan_head || 1));
    return { name: clan_name, level, prefix: TEXT.president, postfix: president_nick };
  }

  private showCompany(row: LevelRank) {
    this.roleHead.role = { ...row, head: row.head ?? null };
    return { name: row.nick, level: row.company_level, prefix: TEXT.clan, postfix: row.clan_name };
  }
}
