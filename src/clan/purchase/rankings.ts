/*
 * Shows two rankings for one market: the clans against each other, and the members of the own
 * clan. Both pages read the shared GroupBuying data, number the entries in the order in which they
 * come, and hand the same list to the podium. Each paints what is already held, then asks for the
 * scores, and paints again when the refresh command is heard. A tap on a clan opens its
 * information, a tap on a member opens the menu about that player.
 */
import { ListItemRenderer } from '../../core/ListItemRenderer.ts';
import { ClanPosition } from '../../core/shared/clanTypes.ts';
import { notify, text } from '../../core/words.ts';
import type { Image } from '../../engine/kit/Image.ts';
import type { Label } from '../../engine/kit/Label.ts';
import { lumo } from '../../lumo.ts';
import type { ClanPurchaseStanding } from '../../net/messages.ts';
import type { RoleHead } from '../../ui/icons/RoleHead.ts';
import { aboutPlayer, toggleMenu } from '../../ui/menu/rowMenu.ts';
import { BasePanel } from '../../ui/panel/BasePanel.ts';
import type { ListBox } from '../../ui/pieces/ListBox.tsx';
import type { Meter } from '../../ui/pieces/Meter.tsx';
import type { Podium } from '../../ui/pieces/Podium.tsx';
import type { RankBadge } from '../../ui/pieces/RankBadge.tsx';
import type { DisplayObject } from '../../engine/display/DisplayObject.ts';
import { percentages } from '../economy/formulas.ts';
import type { ClanPurchaseMember } from '../model/records.ts';

const TEXT = { nameAndLevel: 311201, noMembers: 311303, share: 321801 };

/** The first tab has asked for both rankings, but only what a page has asked itself is brought up to date for it. */
const ask = (): unknown => lumo.ClanMudule.GReqGroupBuyingScoreRank(lumo.ClanData.purchase_type_id);

/**
 * Rank and percentage are not in the answer; they are worked out here from the whole list.
 */
type RankedClan = ClanPurchaseStanding & { rank: number; percentage: number };
type RankedMember = ClanPurchaseMember & { rank: number };

/** The clans' scores in one market. */
export class ClanPurchaseRankSub extends BasePanel {
  declare podium: Podium;
  declare ranking: ListBox<RankedClan>;

  constructor() {
    super();
    this.initApp('clanPurchase/ClanPurchaseRankSkin');
  }

  override onCreate(): void {
    super.onCreate();
    this.ranking.rowClass = ClanPurchaseRankItem;
    const open = ({ clan_id }: RankedClan) => notify(lumo.ClanCommand.RoleClanInfoPanel, { clanId: clan_id });
    this.ranking.onItemTap(open);
    // The podium reports an index into the same list, so its first place opens the entry that is
    // ranked first.
    this.podium.onPlaceTap((index) => open(this.ranking.items[index]));
    this.hear(lumo.ClanCommand.refresh_ClanPurchaseMessageSub, () => this.onrefresh());
    // Whatever is held is shown at once, and the request follows. The listener is already set by
    // then, so the answer leads to a second painting.
    this.onrefresh();
    ask();
  }

  override onrefresh(): void {
    const clans = lumo.ClanInfo.GroupBuying.clan_score_rank;
    // The shares are worked out over all clans together and matched by index, so the list must
    // keep its order between this line and the next.
    const shares = percentages(clans ?? []);
    // The entries are not sorted here: the first in the answer gets rank 1. Without an answer the
    // items are null, which keeps "not known yet" apart from an empty ranking.
    this.ranking.items = clans?.map((clan, index) => ({ ...clan, rank: index + 1, percentage: shares[index] })) ?? null;
    // Must follow the line above, since the podium is given the ranking list itself and has to
    // find the new items in it.
    this.podium.honour(this.ranking, ({ clan_head, clan_name, score }) => ({
      picture: lumo.IconHelper.getClanIcon(clan_head),
      name: clan_name,
      score: lumo.Utils.toFixed(score, 1),
    }));
  }
}

export class ClanPurchaseRankItem extends ListItemRenderer<RankedClan> {
  declare imgPlate: Image;
  declare badge: RankBadge;
  declare imgEmblem: Image;
  declare lblName: Label;
  declare lblScore: Label;
  declare share: Meter;

  constructor() {
    super();
    this.skinName = lumo.Utils.getAppSkin('clanPurchase', 'ClanPurchaseRankItemSkin');
  }

  protected override dataChanged(): void {
    if (!this.data) return;
    const { rank, clan_id, clan_head, clan_name, level, score, percentage } = this.data;
    // The own clan's row stands out by a different plate.
    this.imgPlate.source = clan_id === lumo.ClanInfo.ClanId ? 'FCommon_ListItemBg2_png' : 'FCommon_ListItemBg_png';
    this.badge.rank = rank;
    this.imgEmblem.source = lumo.IconHelper.getClanIcon(clan_head);
    this.lblName.text = text(TEXT.nameAndLevel, clan_name ?? '', level);
    this.lblScore.text = lumo.Utils.toFixed(score, 1);
    this.share.caption = text(TEXT.share);
    // The meter takes a value and its maximum, so a share of 25 percent fills a quarter of it.
    this.share.progress = [percentage, 100];
    this.share.figure.text = `${percentage}%`;
  }
}

/** What each of the own clan has scored there. */
export class ClanPurchaseRoleRankSub extends BasePanel {
  declare podium: Podium;
  declare ranking: ListBox<RankedMember>;

  constructor() {
    super();
    this.initApp('clanPurchase/ClanPurchaseRankSkin');
  }

  override onCreate(): void {
    super.onCreate();
    // Words for a ranking without entries, as when nobody in the clan has scored here.
    this.ranking.empty = text(TEXT.noMembers);
    this.ranking.rowClass = ClanPurchaseRankRoleItem;
    // The menu hangs on whatever was tapped, a row or a place on the podium, and its offset
    // follows the width: an opener 600 wide gives 600 / 3 - 60 = 140.
    const open = ({ rid, level }: RankedMember, opener: DisplayObject) =>
      toggleMenu(opener, aboutPlayer(rid, level), { x: opener.width / 3 - 60 });
    this.ranking.onItemTap((member, _place, row) => open(member, row));
    this.podium.onPlaceTap((index, place) => open(this.ranking.items[index], place));
    this.hear(lumo.ClanCommand.refresh_ClanPurchaseMessageSub, () => this.onrefresh());
    this.onrefresh();
    ask();
  }

  override onrefresh(): void {
    const members = lumo.ClanInfo.GroupBuying.clan_role_rank;
    // As with the clans, rank is the place in the answer plus one, and null means that no answer
    // is held.
    this.ranking.items = members?.map((member, index) => ({ ...member, rank: index + 1 })) ?? null;
    this.podium.honour(this.ranking, (member) => ({
      role: member,
      name: member.nick,
      score: lumo.Utils.toFixed(member.score, 1),
    }));
  }
}

export class ClanPurchaseRankRoleItem extends ListItemRenderer<RankedMember> {
  declare badge: RankBadge;
  declare head: RoleHead;
  declare lblName: Label;
  declare lblScore: Label;
  declare imgPost: Image;
  declare lblPost: Label;

  constructor() {
    super();
    this.skinName = lumo.Utils.getAppSkin('clanPurchase', 'ClanPurchaseRankRoleItemSkin');
  }

  protected override dataChanged(): void {
    if (!this.data) return;
    const { rank, nick, level, score, position } = this.data;
    this.badge.rank = rank;
    // The record is passed on whole, since the head draws from the member's own fields.
    this.head.role = this.data;
    this.lblName.text = text(TEXT.nameAndLevel, nick, level);
    this.lblScore.text = lumo.Utils.toFixed(score, 1);
    this.imgPost.visible = position !== ClanPosition.Member;
    // The picture's name is built from the post's number, so post 2 reads FClan_Position2_png. A
    // plain member has no such badge, and the old picture stays behind, hidden.
    if (this.imgPost.visible) this.imgPost.source = `FClan_Position${position}_png`;
    this.lblPost.text = lumo.ClanInfo.getPosition(position);
  }
}
