/*
 * Shows one banquet of the list with its host, guests, time left and a button to join or enter.
 * Whether it is the player's own is decided by comparing its id with the shared `Data.join_id`,
 * and that answer steers the background, the button and what a tap does.
 */
import { ListItemRenderer } from '../../core/ListItemRenderer.ts';
import { known, notify, text } from '../../core/words.ts';
import type { Image } from '../../engine/kit/Image.ts';
import type { Label } from '../../engine/kit/Label.ts';
import { lumo } from '../../lumo.ts';
import type { ComButton } from '../../ui/controls/ComButton.ts';
import type { RoleHead } from '../../ui/icons/RoleHead.ts';
import { FamousBanquetCommand as Command } from '../FamousBanquetCommand.ts';
import { FamousBanquetData as Data, type ListedBanquet } from '../FamousBanquetData.ts';

const TEXT = { host: 725120, level: 725121, guests: 725122, left: 725123, join: 725124, enter: 725125 };
const PARTY_NAME = 725140;
const AT_ANOTHER = 725442;
/**
 * Outline colours for the name of the kind, by type. A type not listed here takes the colour of
 * type 1.
 */
const EDGES: Record<number, number | undefined> = { 1: 0x31587f, 2: 0x3a7f31, 3: 0x6e317f, 4: 0x7f3131 };

export class FamousBanquetInviteItem extends ListItemRenderer<ListedBanquet> {
  declare img_BG: Image;
  declare roleHead: RoleHead;
  declare lbl_name: Label;
  declare lbl_num: Label;
  declare lbl_time: Label;
  declare lbl_type: Label;
  declare btn_join: ComButton;

  constructor() {
    super();
    this.skinName = lumo.Utils.getAppSkin('FamousBanquet', 'FamousBanquetInviteItemSkin');
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    this.tap(this.btn_join, this.onBtnJoinClick);
  }

  /**
   * Read afresh on each use, so a tap goes by the present `join_id` and not by the one the row was
   * drawn with.
   */
  private get isOwn(): boolean {
    return this.data?.id === Data.join_id;
  }

  protected override dataChanged(): void {
    if (!this.data) return;
    const { type, host_rid, host_name, host_level, host_head, host_hanger, member_num, member_max } = this.data;
    this.img_BG.source = this.isOwn ? 'FCommon_ListItemBg2_png' : 'FCommon_ListItemBg_png';
    this.roleHead.role = { head: host_head, rid: host_rid, hanger_id: host_hanger };
    this.lbl_name.text = known`${text(TEXT.host)}${host_name}${text(TEXT.level)}${host_level}`;
    this.lbl_num.text = `${text(TEXT.guests)}${member_num}/${member_max}`;
    // `remain_time` is worked out by the list view before the rows are set. A banquet that has run
    // over shows zero instead of a negative time.
    this.lbl_time.text = text(TEXT.left) + lumo.TimeUtil.FormatTime2(Math.max(0, this.data.remain_time ?? 0));
    this.lbl_type.text = text(PARTY_NAME + type);
    this.lbl_type.strokeColor = EDGES[type] ?? EDGES[1]!;
    // At 10 of 10 guests a stranger's banquet loses its button, while the player's own can still
    // be entered.
    this.btn_join.visible = this.isOwn || member_num < member_max;
    this.btn_join.changeCurrentState(this.isOwn ? 'MYellow' : 'MBlue');
    this.btn_join.text = text(this.isOwn ? TEXT.enter : TEXT.join);
  }

  private onBtnJoinClick(): void {
    if (!this.data) return;
    // The own banquet must be asked for first: its id is in `join_id`, so the last branch would
    // otherwise turn the player away from it.
    if (this.isOwn) notify(Command.FamousBanquetMainView);
    else if (Data.join_id === 0) notify(Command.FamousBanquetJoinView, this.data);
    else lumo.MessageTip.AddMessageInfo2Tag(AT_ANOTHER);
  }
}
