/*
 * Fills one row of the clan's member list and opens the menu that belongs to it. A new record runs
 * through dataChanged, which sets the plate, head, name and post and hands the numbers to
 * showFigures. A tap on the row asks menuFor for entries, which depend on the member in the row as
 * well as on the player's own post and rights in ClanInfo. They are worked out anew at each tap,
 * so a post that has changed since the row was drawn already counts.
 */
import { ListItemRenderer } from '../../core/ListItemRenderer.ts';
import { ClanPosition, ClanRight, mayExpel } from '../../core/shared/clanTypes.ts';
import { figure, text } from '../../core/words.ts';
import type { Group } from '../../engine/display/Group.ts';
import type { Image } from '../../engine/kit/Image.ts';
import type { Label } from '../../engine/kit/Label.ts';
import { lumo } from '../../lumo.ts';
import type { RoleHead } from '../../ui/icons/RoleHead.ts';
import { aboutPlayer } from '../../ui/menu/rowMenu.ts';
import { colours } from '../../ui/skins/look.ts';
import { isOwn } from '../economy/shown.ts';
import { percent } from '../model/figures.ts';
import type { ClanMemberRecord } from '../model/records.ts';
import type { MenuEntry } from '../../ui/menu/UIMenu.ts';

const TEXT = { level: 312204, donated: 320201, share: 320202, today: 320203, score: 320204 };

/** The ground of those who hold a post. */
const OFFICERS: Record<number, number> = {
  [ClanPosition.President]: 0xffe3b8,
  [ClanPosition.VicePresident]: 0xe6dbff,
  [ClanPosition.Director]: 0xd8ecff,
};

export class ClanRoleListItem extends ListItemRenderer<ClanMemberRecord> {
  declare imgPlate: Image;
  declare head: RoleHead;
  declare imgOnline: Image;
  declare lblName: Label;
  declare imgPost: Image;
  declare lblPost: Label;
  declare lblScore: Label;
  declare lblShare: Label;
  declare lblDonated: Label;
  declare lblToday: Label;
  declare tagImpeached: Group;

  constructor(skin = 'ClanRoleListItemSkin') {
    super();
    this.skinName = lumo.Utils.getAppSkin('clan', skin);
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    this.tap(this, () => this.onHeadClick());
  }

  protected override dataChanged(): void {
    // Without a record the row keeps what it showed before, and onHeadClick then finds no entries.
    if (!this.data) return;
    const { ClanInfo } = lumo;
    const { rid, nick, level, position } = this.data;
    this.imgPlate.source = isOwn(rid) ? 'FCommonEx1_ListItemBg2_png' : 'FCommonEx1_ListItemBg_png';
    // The player's own row stays white even if he holds a post, since its picture already sets it
    // apart; a post that OFFICERS lacks falls back to white.
    this.imgPlate.tint = isOwn(rid) ? colours.white : (OFFICERS[position] ?? colours.white);
    this.head.role = this.data;
    this.lblName.text = `${nick} ${text(TEXT.level, level)}`;
    // A lower number is a higher post, so whatever lies below Member gets a badge. The picture is
    // named by that number: position 2 shows FClan_Position2_png.
    this.imgPost.visible = position < ClanPosition.Member;
    if (this.imgPost.visible) this.imgPost.source = `FClan_Position${position}_png`;
    this.lblPost.text = ClanInfo.getPosition(position);
    this.tagImpeached.visible = position === ClanPosition.President && ClanInfo.ImpeachmentState === 1;
    this.showFigures(this.data);
  }

  protected showFigures({ position, online, donate, today_donate, nego_score }: ClanMemberRecord): void {
    const { ClanInfo } = lumo;
    this.imgOnline.visible = Boolean(online);
    this.lblScore.text = text(TEXT.score) + figure(nego_score);
    this.lblShare.text = text(TEXT.share) + percent(ClanInfo.additionOf(position));
    this.lblDonated.text = text(TEXT.donated) + figure(donate);
    this.lblToday.text = text(TEXT.today) + figure(today_donate);
  }

  onHeadClick(): void {
    const entries = this.data ? menuFor(this.data) : [];
    if (entries.length) this.head.showMenu(entries);
  }
}

function menuFor(member: ClanMemberRecord): MenuEntry[] {
  const { ClanInfo, UIMenuType: Type } = lumo;
  const { rid, nick, level, vip, position } = member;
  const entries = isOwn(rid) ? [] : aboutPlayer(rid, level);
  // Packs the arguments into one array behind the type: offer(Type.AllotCar, rid, level) adds
  // [Type.AllotCar, [rid, level]].
  const offer = (type: MenuEntry[0], ...data: unknown[]): number => entries.push([type, data]);
  if (ClanInfo.may(ClanRight.Allot)) offer(Type.AllotCar, rid, level);
  // The rest acts on somebody else, so the player's own row ends here with AllotCar at most.
  if (isOwn(rid)) return entries;

  if (ClanInfo.Position === ClanPosition.President) {
    offer(Type.InvestMember, member, level);
    // The president's own row has returned by now, so one who is not vice president can only be
    // raised to that post.
    const changes =
      position === ClanPosition.VicePresident ? [Type.TransferPresident, Type.Dismiss] : [Type.AppointVicePresident];
    for (const change of changes) offer(change, rid, nick, level);
  }
  // The right alone is not enough: mayExpel also compares the two posts.
  if (ClanInfo.may(ClanRight.Expel) && mayExpel(ClanInfo.Position, position)) {
    offer(Type.Expel, rid, nick, member.donate, member.last_offline_time);
  }
  // This asks for no right of the player, so even a plain member finds it on the president's row.
  if (position === ClanPosition.President) {
    offer(ClanInfo.ImpeachmentState === 1 ? Type.ImpeachmentPresident : Type.CheckImpeachment, vip);
  }
  return entries;
}
