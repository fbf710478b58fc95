/*
 * Lists clans by district income, with a podium above the rows. The list is asked for once, when
 * the panel is created, and showClans passes it on in the order received. A tap on a row or on a
 * podium place leads to openMenuOf, so both offer the same entries.
 */
import { ListItemRenderer } from '../../core/ListItemRenderer.ts';
import { known, text } from '../../core/words.ts';
import type { Image } from '../../engine/kit/Image.ts';
import type { Label } from '../../engine/kit/Label.ts';
import { lumo } from '../../lumo.ts';
import type { ClanDistrictRank } from '../../net/messages.ts';
import { openMenu } from '../../ui/menu/rowMenu.ts';
import type { MenuEntry } from '../../ui/menu/UIMenu.ts';
import { UIMenuType } from '../../ui/menu/UIMenuType.ts';
import { BasePanel } from '../../ui/panel/BasePanel.ts';
import type { ListBox } from '../../ui/pieces/ListBox.tsx';
import type { Podium } from '../../ui/pieces/Podium.tsx';
import type { RankBadge } from '../../ui/pieces/RankBadge.tsx';
import type { DisplayObject } from '../../engine/display/DisplayObject.ts';
import { figure } from '../economy/shown.ts';

const INCOME = 322301;

/** The clans by what their districts earn. */
export class ClanAreaRankView extends BasePanel {
  declare podium: Podium;
  declare clans: ListBox<ClanDistrictRank>;

  constructor() {
    super();
    this.initApp('clanArea/ClanAreaRankSkin');
  }

  override onCreate(): void {
    super.onCreate();
    this.clans.rowClass = ClanAreaRankViewItem;
    this.clans.onItemTap((clan, _place, row) => this.openMenuOf(clan, row));
    this.podium.onPlaceTap((index, place) => this.openMenuOf(this.clans.items[index], place));
    lumo.ClanMudule.getTopClanMap().for(this, { shows: ({ list }) => this.showClans(list) });
  }

  private showClans(list: ClanDistrictRank[]): void {
    this.clans.items = list;
    // The podium is given the list box itself, so the items are set before this call.
    this.podium.honour(this.clans, ({ clan_head, clan_name, expect_income }) => ({
      picture: lumo.IconHelper.getClanIcon(clan_head),
      name: clan_name,
      score: figure(expect_income),
    }));
  }

  private openMenuOf({ clan_id, clan_map_level }: ClanDistrictRank, opener: DisplayObject): void {
    // Looking at or visiting the own clan is not offered, so its tap ends here.
    if (clan_id === lumo.ClanInfo.ClanId) return;
    const entries: MenuEntry[] = [
      [UIMenuType.LookClanInfo, [clan_id]],
      [UIMenuType.VisitClanIdMap, [clan_id, clan_map_level]],
    ];
    // Half the opener's width less 70: an opener 600 wide gives 230. It is worked out per tap
    // because both rows and podium places come in as openers.
    openMenu(opener, entries, { x: opener.width / 2 - 70 });
  }
}

export class ClanAreaRankViewItem extends ListItemRenderer<ClanDistrictRank> {
  declare imgPlate: Image;
  declare badge: RankBadge;
  declare imgEmblem: Image;
  declare lblName: Label;
  declare lblIncome: Label;
  declare imgTrend: Image;

  constructor() {
    super();
    this.skinName = lumo.Utils.getAppSkin('clanArea', 'ClanAreaRankItemSkin');
  }

  protected override dataChanged(): void {
    if (!this.data) return;
    const { rank, rank_change, clan_id, clan_head, clan_name, level, expect_income } = this.data;
    // Set in both cases, since a row may be handed another clan later.
    this.imgPlate.source = clan_id === lumo.ClanInfo.ClanId ? 'FCommon_ListItemBg2_png' : 'FCommon_ListItemBg_png';
    this.badge.rank = rank;
    this.imgEmblem.source = lumo.IconHelper.getClanIcon(clan_head);
    this.lblName.text = known`${clan_name} Lv ${level}`;
    this.lblIncome.text = text(INCOME) + figure(expect_income);
    // Only the sign counts: 3 gives the up arrow, -2 the down arrow. For 0 this holds the down
    // arrow too, but the next line then takes the balance picture instead.
    const moved = rank_change > 0 ? 'FCommonEx1_StockArrowUp_png' : 'FCommonEx1_StockArrowDown_png';
    this.imgTrend.source = rank_change ? moved : 'FCommon_ArrowBalance_png';
  }
}
