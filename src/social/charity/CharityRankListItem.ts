/*
 * Draws one donor's row in the charity ranking. Whenever the row receives data, dataChanged sets
 * the plate, the place number, the head, the vote picture and the lucky mark from it.
 */
import { ListItemRenderer } from '../../core/ListItemRenderer.ts';
import type { Group } from '../../engine/display/Group.ts';
import type { Image } from '../../engine/kit/Image.ts';
import type { Label } from '../../engine/kit/Label.ts';
import { lumo } from '../../lumo.ts';
import type { CharityDonor } from '../../net/messages.ts';
import type { RoleHead } from '../../ui/icons/RoleHead.ts';
import { podiumPlate } from '../../ui/skins/look.ts';
import { votePictures } from './terms.ts';

/** The first three cups bear their numbers themselves. */
const NUMBERED_CUPS = 3;

/**
 * A donor with its display values prepared: rank_num stays a number for sorting and comparing,
 * while donation and reward are already formatted text.
 */
export interface DonorRow extends CharityDonor {
  name: string;
  level: number;
  lv: string;
  rank_num: number;
  rank_icon: string;
  donation: string;
  reward: string;
}

export class CharityRankListItem extends ListItemRenderer<DonorRow> {
  declare itemBg: Image;
  declare lbl_rank_num: Label;
  declare roleHead: RoleHead;
  declare lbl_donation: Label;
  declare lbl_reward: Label;
  declare voteImage: Image;
  declare group_lucky_tip: Group;
  declare lbl_lucky_tip: Label;

  constructor() {
    super();
    this.skinName = 'Charity/CharityRankListItemSkin';
  }

  protected override dataChanged(): void {
    const donor = this.data;
    // A row can be without data; it then keeps what it showed.
    if (!donor) return;
    const isMine = donor.rid === lumo.RoleData.RoleID;
    this.itemBg.source = podiumPlate(donor.rank_num, isMine);
    this.lbl_rank_num.text = donor.rank_num;
    // Places 1 to 3 hide the label, and 4 is the first to show it.
    this.lbl_rank_num.visible = donor.rank_num > NUMBERED_CUPS;
    this.roleHead.role = donor;
    // A vote type without a picture leaves the current one in place.
    this.voteImage.source = votePictures[donor.vote_type] ?? this.voteImage.source;
    this.group_lucky_tip.visible = donor.lucky === 1;
  }
}
