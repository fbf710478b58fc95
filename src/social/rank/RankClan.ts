/*
 * Turns the company ranking into one of clans by swapping the request, the row kind and the
 * caption that `RankCompany` reads. Loading the list and jumping to the player's row stay with the
 * parent.
 */
import { lumo } from '../../lumo.ts';
import { ConfigProto } from '../../net/ConfigProto.ts';
import type { MenuEntry } from '../../ui/menu/UIMenu.ts';
import { UIMenuType } from '../../ui/menu/UIMenuType.ts';
import type { Medallist } from '../../ui/pieces/PodiumPlace.tsx';
import { RankCompany } from './RankCompany.ts';
import { isOwnClan, type LevelRank } from './RankItem.ts';

/** The clans by their level; the player's place is that of his clan. */
export class RankClan extends RankCompany {
  protected override readonly scene = 'Clans';

  override protocol = ConfigProto.PRO_REQ_RANK_CLAN_LEVEL;
  override selectName = 'clanLevel' as const;
  protected override caption = 400793;

  /**
   * The parent's `isMine` calls this, so the first row of the player's clan gives his place even
   * where `rid` is not his.
   */
  override getRoleData(row: LevelRank): boolean {
    return super.getRoleData(row) || isOwnClan(row);
  }

  protected override menuOf({ clan_id }: LevelRank): MenuEntry[] {
    return [[UIMenuType.LookClanInfo, [Number(clan_id)]]];
  }

  /**
   * A `clan_head` of 0 or none takes icon 1.
   */
  protected override medallist({ clan_head, clan_name, level }: LevelRank): Medallist {
    const picture = lumo.IconHelper.getClanIcon(clan_head || 1);
    return { picture, name: clan_name ?? '', score: `Lv ${level ?? 0}` };
  }
}
