/*
 * Shows the standings of one contest on a podium scene and in a list. standingsIn brings an answer
 * into the form that this view needs, both for the first data and for each refresh. The contest of
 * clans differs throughout: other rows, another menu, another score.
 */
import { text } from '../../../core/words.ts';
import { lumo } from '../../../lumo.ts';
import type { GResNewServerRank } from '../../../net/messages.ts';
import { RankBase } from '../../../social/rank/RankBase.ts';
import type { MenuEntry } from '../../../ui/menu/UIMenu.ts';
import { UIMenuType } from '../../../ui/menu/UIMenuType.ts';
import type { Medallist } from '../../../ui/pieces/PodiumPlace.tsx';
import type { PodiumScene } from '../../../ui/pieces/podiumSteps.ts';
import { CLAN_CONTEST } from './contests.ts';
import { type ContestRank, NewServerRankItem } from './NewServerRankItem.ts';

/** Where shops, staff, clans and wealth are honoured. */
const PLACES: Record<number, PodiumScene | undefined> = {
  1: 'Street',
  3: 'Gala',
  [CLAN_CONTEST]: 'Clans',
  5: 'Exchange',
  6: 'Exchange',
};

const TEXT = { nobody: 724285, noClan: 724286, updated: 715155 };

export interface Standings {
  type: number;
  list: ContestRank[];
}

/**
 * The server's answer has separate lists for clans and players. The type is copied onto each row,
 * because the menu, the medallists and the list items see a row alone and must tell a clan from a
 * company.
 */
export function standingsIn({ type, clan_bean, player_bean }: GResNewServerRank): Standings {
  const rows = type === CLAN_CONTEST ? clan_bean : player_bean;
  return { type, list: rows.map((row) => ({ ...row, type })) };
}

/** How a contest stands. */
export class NewServerRank extends RankBase<ContestRank, Standings> {
  /**
   * Field values are set after the base constructor has run, so viewData must be in place by then.
   * Contest 2 has no scene of its own and gets the city.
   */
  protected override readonly scene = PLACES[this.viewData.type] ?? 'City';

  override onCreate(): void {
    super.onCreate();
    const { type, list } = this.viewData;
    const isOfClans = type === CLAN_CONTEST;
    this.initRank(text(isOfClans ? TEXT.noClan : TEXT.nobody), NewServerRankItem, true);
    this.refreshTime_label.text = text(TEXT.updated);
    // Hands over a copy, so the list in viewData keeps its own order.
    this.setData([...list]);
    this.hear(lumo.ActivityCommand.NewServerRankRefresh, (ranking) => this.setData(standingsIn(ranking).list));
    this.setRichVisible(!isOfClans);
  }

  protected override menuOf({ type, rid, company_level, clan_id }: ContestRank): MenuEntry[] {
    if (type === CLAN_CONTEST) return [[UIMenuType.LookClanInfo, [Number(clan_id)]]];
    return [[UIMenuType.OtherRoleInfo, [Number(rid), company_level ?? 0]]];
  }

  protected override medallist(row: ContestRank): Medallist {
    const { type, value = 0, level, clan_head, clan_name, nick } = row;
    if (type === CLAN_CONTEST) {
      // A clan without a head, or with head 0, gets icon 1. Its score is its level, not the value
      // that counts for companies.
      return {
        picture: lumo.IconHelper.getClanIcon(clan_head || 1),
        name: clan_name ?? '',
        score: `Lv ${level ?? 0}`,
      };
    }
    const score = lumo.Utils.ConvertNumberCommon(value);
    return { role: { ...row, head: row.head ?? null }, name: nick ?? '', score };
  }
}
