/*
 * Shows the ranking of the settled day as a podium and a list, with the player's own place in a
 * label. On creation it subscribes to the refresh and then asks CharityData for the ranking; the
 * answer comes back as a notification, and onrefresh turns the stored donors into rows. A tap in
 * the list or on the podium ends in the same player menu.
 */
import { text } from '../../core/words.ts';
import type { DisplayObject } from '../../engine/display/DisplayObject.ts';
import type { Label } from '../../engine/kit/Label.ts';
import type { List } from '../../engine/kit/List.ts';
import { Scroller } from '../../engine/kit/Scroller.ts';
import { lumo } from '../../lumo.ts';
import type { CharityDonor } from '../../net/messages.ts';
import { aboutPlayer, toggleMenu } from '../../ui/menu/rowMenu.ts';
import { BasePanel } from '../../ui/panel/BasePanel.ts';
import type { ListBox } from '../../ui/pieces/ListBox.tsx';
import type { Podium } from '../../ui/pieces/Podium.tsx';
import { rankCup } from '../rank/RankRowItem.ts';
import { CharityData } from './CharityData.ts';
import { CharityRankListItem, type DonorRow } from './CharityRankListItem.ts';

const TEXT = { level: 340202, unranked: 340206 };

/** The donors of the day that was last settled. */
export class CharityRankList extends BasePanel {
  declare podium: Podium;
  declare box: ListBox<DonorRow>;
  declare list_rank: List;
  declare scroller: Scroller;
  declare lbl_empty_tip: Label;
  declare lbl_rank: Label;

  constructor() {
    super();
    this.initApp('Charity/CharityRankListViewSkin');
  }

  override onCreate(): void {
    super.onCreate();
    this.initView();
  }

  initView(): void {
    this.box.rowClass = CharityRankListItem;
    this.box.onItemTap((donor, _place, row) => this.onItemClick(donor, row));
    // The podium reports an index into the box's items, so those must stay sorted by rank for the
    // tap to find the right donor.
    this.podium.onPlaceTap((index, place) => this.onItemClick(this.box.items[index], place));
    this.hear(lumo.CharityCommand.CHARITY_Ranl_REFRESH, this.onrefresh);
    // The day has been settled.
    this.hear(lumo.ToolBarCommand.ShowRedPoint, ({ red_point_type: type }) => {
      if (type === lumo.RedPointType.Charity) CharityData.getCharityYesterdayRank();
    });
    // Asked after the subscription above, so the answer's notification finds a listener.
    CharityData.getCharityYesterdayRank();
  }

  override onrefresh(): void {
    // Donors with rank 0 gave but hold no place, so they are left out; sorted in front, they would
    // take the top rows.
    const ranked = CharityData.last_charity_list.filter(({ rank }) => rank);
    const rows = ranked.map(rowOf).sort((a, b) => a.rank_num - b.rank_num);
    this.box.items = rows;
    this.podium.honour(this.box, (donor) => ({ role: donor, name: donor.name, score: donor.donation }));
    // This page may be the first to open, and then the player's own record has not been fetched.
    const own = rows.find(({ rid }) => rid === lumo.RoleData.RoleID);
    // With || a rank of 0 falls through as well: a player with no row and a stored rank of 0 reads
    // as unranked.
    this.lbl_rank.text = own?.rank_num || CharityData.self_charity_data?.rank || text(TEXT.unranked);
  }

  onItemClick({ rid, level }: DonorRow, row: DisplayObject): void {
    // The player's own row opens no menu. The offset counts from the row's middle: a width of 500
    // gives x = 180.
    if (rid !== lumo.RoleData.RoleID) toggleMenu(row, aboutPlayer(rid, level), { x: row.width / 2 - 70 });
  }
}

/**
 * Adds the display fields to a copy of the donor. The votes come from votesOf by rank, so rank 3
 * shows what the third place wins.
 */
function rowOf(donor: CharityDonor): DonorRow {
  const { Utils } = lumo;
  return {
    ...donor,
    rid: donor.rid,
    name: donor.nick ?? '',
    level: donor.company_level,
    lv: text(TEXT.level, donor.company_level),
    rank_num: donor.rank,
    rank_icon: rankCup(donor.rank),
    donation: Utils.ConvertNumberCommon(donor.yesterday_money, 0),
    reward: Utils.ConvertNumberCommon(CharityData.votesOf(donor.rank)),
  };
}
