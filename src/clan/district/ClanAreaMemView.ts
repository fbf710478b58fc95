import { ListItemRenderer } from '../../core/ListItemRenderer.ts';
import { ClanPosition, ClanRight } from '../../core/shared/clanTypes.ts';
import { text } from '../../core/words.ts';
import type { Image } from '../../engine/kit/Image.ts';
import type { Label } from '../../engine/kit/Label.ts';
import { lumo } from '../../lumo.ts';
import type { RoleHead } from '../../ui/icons/RoleHead.ts';
import type { MenuEntry } from '../../ui/menu/UIMenu.ts';
import { UIMenuType } from '../../ui/menu/UIMenuType.ts';
import { BasePanel } from '../../ui/panel/BasePanel.ts';
import type { ListBox } from '../../ui/pieces/ListBox.tsx';
import type { RankBadge } from '../../ui/pieces/RankBadge.tsx';
import { aboutPlayer, RowMenu } from '../economy/RowMenu.ts';
import { figure, isOwn } from '../economy/shown.ts';
import type { ClanMemberRecord } from '../model/records.ts';

const TEXT = { level: 312204, income: 321502 };

type RankedMember = ClanMemberRecord & { rank: number };

/** The members by what they earn in the district. */
export class ClanAreaMemView extends BasePanel {
  declare members: ListBox<RankedMember>;

  constructor() {
    super();
    this.initApp('clanArea/ClanAreaMemSkin');
  }

  override onCreate(): void {
    super.onCreate();
    const { ClanInfo } = lumo;
    const menu = new RowMenu(this, this.members);
    this.members.rowClass = ClanAreaMemListItem;
    this.members.items = [...(ClanInfo.ClanRoles.list ?? [])]
      .sort((a, b) => b.clan_map_income - a.clan_map_income || a.position - b.position || b.level - a.level)
      .map((member, index) => ({ ...member, rank: index + 1 }));
    this.members.onItemTap((member, index) => {
      const own: MenuEntry[] = ClanInfo.may(ClanRight.Allot) ? [[UIMenuType.AllotCar, [member.rid]]] : [];
      menu.open(index, isOwn(member.rid) ? own : aboutPlayer(member), (width) => width / 3);
    });
    this.onrefresh();
  }

  override onrefresh(): void {
    RowMenu.hide();
  }
}

export class ClanAreaMemListItem extends ListItemRenderer<RankedMember> {
  declare imgPlate: Image;
  declare badge: RankBadge;
  declare head: RoleHead;
  declare lblName: Label;
  declare imgPost: Image;
  declare lblPost: Label;
  declare lblIncome: Label;
  declare imgImpeached: Image;

  constructor() {
    super();
    this.skinName = lumo.Utils.getAppSkin('clanArea', 'ClanAreaMemItemSkin');
  }

  protected override dataChanged(): void {
    if (!this.data) return;
    const { ClanInfo } = lumo;
    const { rid, rank, nick, level, position, clan_map_income } = this.data;
    this.imgPlate.source = isOwn(rid) ? 'FCommonEx1_ListItemBg2_png' : 'FCommonEx1_ListItemBg_png';
    this.badge.rank = rank;
    this.head.role = this.data;
    this.lblName.text = `${nick} ${text(TEXT.level, level)}`;
    this.imgPost.visible = position !== ClanPosition.Member;
    if (this.imgPost.visible) this.imgPost.source = `FClan_Position${position}_png`;
    this.lblPost.text = ClanInfo.getPosition(position);
    this.lblIncome.text = text(TEXT.income) + figure(clan_map_income);
    this.imgImpeached.visible = position === ClanPosition.President && ClanInfo.ImpeachmentState === 1;
  }
}
