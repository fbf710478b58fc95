/*
 * Shows how one red packet was shared out among the guests. On creation it puts a general title in
 * place, listens for the result and then asks for the log by the two ids of its PacketLink. The
 * answer replaces the title and fills in the sender, the wish, the totals and the shares.
 */
import type { BanquetPacketShare, GResBanquetRedPacketLog } from '../../../data/schema/messages.d.ts';
import { RedPacketPage } from '../../activity/redPacket/RedPacketPage.ts';
import { MoneyTypeConfig } from '../../core/MoneyTypeConfig.ts';
import { text } from '../../core/words.ts';
import { lumo } from '../../lumo.ts';
import { FamousBanquetCommand } from '../FamousBanquetCommand.ts';
import { FamousBanquetData } from '../FamousBanquetData.ts';
import { FamousBanquetRedPacketLogItem } from './FamousBanquetRedPacketLogItem.ts';

const TEXT = { packetOf: 717907, stranger: 743903, taken: 725371 };

export interface PacketLink {
  /** The banquet's. */
  id: number;
  red_packet_id: number;
}

export class FamousBanquetRedPacketResultView extends RedPacketPage<PacketLink, BanquetPacketShare> {
  constructor(packet: PacketLink) {
    super(packet);
    this.initApp('activity/RedPacket/RedPacketResultPanelSkin');
  }

  override onCreate(): void {
    super.onCreate();
    this.m_LogsList.rowClass = FamousBanquetRedPacketLogItem;
    this.lbl_name.text = text(TEXT.packetOf, text(TEXT.stranger));
    this.img_money.source = lumo.Utils.getCoinIconSrc(MoneyTypeConfig.MTC_GOLD);
    // A tap on the packet leaves the page: history() while RedPacketData says it is open, close()
    // otherwise.
    this.tap(this.grpRedPacket, () =>
      lumo.RedPacketData.isOpen() ? lumo.UpManager.history() : lumo.UpManager.close(),
    );
    this.hear(FamousBanquetCommand.FamousBanquetRedPacket_Result, this.refreshViewData);
    const { id, red_packet_id } = this.viewData;
    FamousBanquetData.GReqBanquetRedPacketLog(id, red_packet_id);
  }

  private refreshViewData({ redPacket, total_value, total_num, logs }: GResBanquetRedPacketLog): void {
    // Without a packet, or a table row for its type, nothing is drawn and the general title stays.
    const row = redPacket && lumo.Config.PartyRedPacket[redPacket.type];
    if (!row) return;
    this.roleHead.role = redPacket;
    this.lbl_name.text = redPacket.nick;
    this.lbl_word.text = redPacket.blessings;
    // Taken so far over the packet's whole: 300 of 1000 gold reads 300/1000.
    this.lbl_value.text = `${total_value}/${row.Gold}`;
    this.lbl_num.text = `${text(TEXT.taken)}${total_num}/${row.GiveOthersNum}`;
    // The log rows mark index 0 as best, so the largest value must come first; toSorted leaves the
    // answer's own array as it was.
    this.showShares(logs.toSorted((a, b) => b.value - a.value));
  }
}
