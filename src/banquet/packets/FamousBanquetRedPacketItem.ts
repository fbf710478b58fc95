/*
 * Draws one kind of red packet as a tile in the list for sending: its gold, what it adds and how
 * many may still be sent. The constructor only names the skin; the texts are written when the
 * row's data changes.
 */
import { ListItemRenderer } from '../../core/ListItemRenderer.ts';
import { text } from '../../core/words.ts';
import type { Label } from '../../engine/kit/Label.ts';
import { lumo } from '../../lumo.ts';
import type { PacketCount } from '../FamousBanquetData.ts';

const TEXT = { shares: 725350, atmosphere: 725351, social: 725352, left: 725357 };

export class FamousBanquetRedPacketItem extends ListItemRenderer<PacketCount> {
  declare lbl_value: Label;
  declare lbl_shares: Label;
  declare lbl_atmosphere: Label;
  declare lbl_social: Label;
  declare lbl_left: Label;

  constructor() {
    super();
    this.skinName = lumo.Utils.getAppSkin('FamousBanquet', 'FamousBanquetRedPacketItemSkin');
  }

  protected override dataChanged(): void {
    if (!this.data) return;
    const { Gold, GiveOthersNum, AtmosphereAdd, SocialPointAdd, BuyLimit, times } = this.data;
    this.lbl_value.text = Gold;
    this.lbl_shares.text = text(TEXT.shares) + GiveOthersNum;
    this.lbl_atmosphere.text = text(TEXT.atmosphere) + AtmosphereAdd;
    this.lbl_social.text = text(TEXT.social) + SocialPointAdd;
    // Sends left are the limit less those made: a BuyLimit of 5 with times at 2 shows 3.
    this.lbl_left.text = text(TEXT.left) + (BuyLimit - times);
  }
}
