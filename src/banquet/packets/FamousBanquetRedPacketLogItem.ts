/*
 * Draws one guest's share of a red packet, with server, name and amount, and marks the first row
 * as the best.
 */
import type { BanquetPacketShare } from '../../../data/schema/messages.d.ts';
import { RedPacketShareRow } from '../../activity/redPacket/RedPacketShareRow.ts';
import { MoneyTypeConfig } from '../../core/MoneyTypeConfig.ts';
import { text } from '../../core/words.ts';
import { lumo } from '../../lumo.ts';

const THIS_SERVER = 690142;
const [OWN, OTHERS] = [65532, 16777215];

export class FamousBanquetRedPacketLogItem extends RedPacketShareRow<BanquetPacketShare> {
  protected override dataChanged(): void {
    if (!this.data) return;
    const { rid, nick, server_name, value } = this.data;
    // An empty server name also falls back to the text for this server; a missing nick leaves just
    // the brackets.
    this.lbl_name.text = `[${server_name || text(THIS_SERVER)}] ${nick ?? ''}`;
    this.lbl_name.textColor = rid === lumo.RoleData.RoleID ? OWN : OTHERS;
    this.img_money.source = lumo.Utils.getCoinIconSrc(MoneyTypeConfig.MTC_BINDING_GOLD);
    this.lbl_value.text = value;
    // Index 0 is the largest share only because the result view sorts by value first.
    this.img_best.visible = this.itemIndex === 0;
  }
}
