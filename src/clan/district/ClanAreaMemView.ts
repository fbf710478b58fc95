import { ClanRight } from '../../core/shared/clanTypes.ts';
import { text } from '../../core/words.ts';
import type { Label } from '../../engine/kit/Label.ts';
import { lumo } from '../../lumo.ts';
import { aboutPlayer } from '../../ui/menu/rowMenu.ts';
import { UIMenuType } from '../../ui/menu/UIMenuType.ts';
import { BasePanel } from '../../ui/panel/BasePanel.ts';
import type { ListBox } from '../../ui/pieces/ListBox.tsx';
import type { RankBadge } from '../../ui/pieces/RankBadge.tsx';
import { figure, isOwn } from '../economy/shown.ts';
import { ClanRoleListItem } from '../members/ClanRoleListItem.ts';
import type { ClanMemberRecord } from '../model/records.ts';

const INCOME = 321502;

type RankedMember = ClanMemberRecord & { rank: number };

/** The members by what they earn in the district. */
export class ClanAreaMemView extends BasePanel {
  declare members: ListBox<ClanMemberRecord>;

  constructor() {
    super();
    this.initApp('clanArea/ClanAreaMemSkin');
  }

  override onCreate(): void {
    super.onCreate();
    this.members.rowClass = ClanAreaMemListItem;
    this.hear(lumo.ClanCommand.refresh_ClanMainView, this.onrefresh);
    this.onrefresh();
  }

  override onrefresh(): void {
    this.members.items = [...(lumo.ClanInfo.ClanRoles.list ?? [])]
      .sort((a, b) => b.clan_map_income - a.clan_map_income || a.position - b.position || b.level - a.level)
      .map((member, index): RankedMember => ({ ...member, rank: index + 1 }));
  }
}

export class ClanAreaMemListItem extends ClanRoleListItem {
  declare badge: RankBadge;
  declare lblIncome: Label;

  constructor() {
    super('ClanAreaMemItemSkin');
  }

  protected override showFigures(member: ClanMemberRecord): void {
    this.badge.rank = (member as RankedMember).rank;
    this.lblIncome.text = text(INCOME) + figure(member.clan_map_income);
  }

  override onHeadClick(): void {
    const member = this.data;
    if (!member) return;
    if (!isOwn(member.rid)) this.head.showMenu(aboutPlayer(member.rid, member.level));
    else if (lumo.ClanInfo.may(ClanRight.Allot)) this.head.showMenu([[UIMenuType.AllotCar, [member.rid]]]);
  }
}
