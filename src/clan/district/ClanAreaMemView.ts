/*
 * Ranks the clan's members by district income, with a podium above the list. onrefresh builds
 * ranked copies of the shared member records on opening and again at refresh_ClanMainView. Podium
 * places and rows both take their menus from menuOf.
 */
import { ClanRight } from '../../core/shared/clanTypes.ts';
import { text } from '../../core/words.ts';
import type { Label } from '../../engine/kit/Label.ts';
import { lumo } from '../../lumo.ts';
import type { MenuEntry } from '../../ui/menu/UIMenu.ts';
import { aboutPlayer } from '../../ui/menu/rowMenu.ts';
import { UIMenuType } from '../../ui/menu/UIMenuType.ts';
import { BasePanel } from '../../ui/panel/BasePanel.ts';
import type { ListBox } from '../../ui/pieces/ListBox.tsx';
import type { Podium } from '../../ui/pieces/Podium.tsx';
import type { RankBadge } from '../../ui/pieces/RankBadge.tsx';
import { figure, isOwn } from '../economy/shown.ts';
import { ClanRoleListItem } from '../members/ClanRoleListItem.ts';
import type { ClanMemberRecord } from '../model/records.ts';

const INCOME = 321502;

type RankedMember = ClanMemberRecord & { rank: number };

/** The members by what they earn in the district. */
export class ClanAreaMemView extends BasePanel {
  declare podium: Podium;
  declare members: ListBox<ClanMemberRecord>;

  constructor() {
    super();
    this.initApp('clanArea/ClanAreaMemSkin');
  }

  override onCreate(): void {
    super.onCreate();
    this.members.rowClass = ClanAreaMemListItem;
    this.podium.onPlaceTap((index, place) => place.head.showMenu(menuOf(this.members.items[index])));
    this.hear(lumo.ClanCommand.refresh_ClanMainView, this.onrefresh);
    this.onrefresh();
  }

  override onrefresh(): void {
    // The spread keeps sort() from reordering the shared ClanInfo list. Equal incomes go by lower
    // position, then higher level: incomes 500, 300, 300 with positions 4, 3, 1 give the last of
    // them rank 2. Ranks follow the index, so full ties still get different ones.
    this.members.items = [...(lumo.ClanInfo.ClanRoles.list ?? [])]
      .sort((a, b) => b.clan_map_income - a.clan_map_income || a.position - b.position || b.level - a.level)
      .map((member, index): RankedMember => ({ ...member, rank: index + 1 }));
    this.podium.honour(this.members, (member) => ({
      role: member,
      name: member.nick,
      score: figure(member.clan_map_income),
    }));
  }
}

export class ClanAreaMemListItem extends ClanRoleListItem {
  declare badge: RankBadge;
  declare lblIncome: Label;

  constructor() {
    super('ClanAreaMemItemSkin');
  }

  protected override showFigures(member: ClanMemberRecord): void {
    // The cast holds because onrefresh puts a rank on each record it lists.
    this.badge.rank = (member as RankedMember).rank;
    this.lblIncome.text = text(INCOME) + figure(member.clan_map_income);
  }

  override onHeadClick(): void {
    const entries = this.data ? menuOf(this.data) : [];
    if (entries.length) this.head.showMenu(entries);
  }
}

/**
 * Others get the usual player menu; the own entry offers AllotCar only with the Allot right and is
 * otherwise empty.
 */
function menuOf({ rid, level }: ClanMemberRecord): MenuEntry[] {
  if (!isOwn(rid)) return aboutPlayer(rid, level);
  return lumo.ClanInfo.may(ClanRight.Allot) ? [[UIMenuType.AllotCar, [rid]]] : [];
}
