/*
 * Lets the player choose a kind of red packet, add a wish and pay for it in gold. The list is
 * filled from Data.red_packet_times, the selection sets the price shown, and the button checks the
 * limit and the money before the request goes out. Two refresh commands redraw the list with the
 * counts as they then stand.
 */
import { MoneyEvent } from '../../core/MoneyEvent.ts';
import { MoneyTypeConfig } from '../../core/MoneyTypeConfig.ts';
import { text } from '../../core/words.ts';
import { fitAlike, type Label } from '../../engine/kit/Label.ts';
import { List } from '../../engine/kit/List.ts';
import type { TextInput } from '../../engine/kit/TextInput.ts';
import { lumo } from '../../lumo.ts';
import type { ComButton } from '../../ui/controls/ComButton.ts';
import { BasePanel } from '../../ui/panel/BasePanel.ts';
import type { ListBox } from '../../ui/pieces/ListBox.tsx';
import { FamousBanquetCommand } from '../FamousBanquetCommand.ts';
import { FamousBanquetData as Data, type PacketCount } from '../FamousBanquetData.ts';
import type { FamousBanquetRedPacketItem } from './FamousBanquetRedPacketItem.ts';

const TEXT = { wish: 725354, send: 725356, allSent: 59013 };

/** Gold for the other guests, with a wish. */
export class FamousBanquetRedPacketView extends BasePanel {
  declare list_packets: ListBox<PacketCount>;
  declare input_wish: TextInput;
  declare lbl_cost: Label;
  declare btn_send: ComButton;

  /** When the button last acted, in server seconds. */
  private lastTap = 0;

  constructor() {
    super();
    this.initApp('FamousBanquet/FamousBanquetRedPacketViewSkin');
  }

  override onCreate(): void {
    super.onCreate();
    this.btn_send.text = text(TEXT.send);
    this.input_wish.prompt = text(TEXT.wish);
    this.tap(this.btn_send, this.onBtnSendClick, { spring: true });
    this.listen(this.list_packets.list, List.CHANGE, this.onRedPackSelect);
    this.hear(FamousBanquetCommand.FamousBanquetRedPacketView_Refresh, this.updateRedPackList);
    // The hall tells as well what has been sent, as after a lost answer.
    this.hear(FamousBanquetCommand.FamousBanquetMain_Refresh, this.updateRedPackList);
    this.updateRedPackList();
    // The first packet can be selected only once the list has its items.
    this.list_packets.list.selectedIndex = 0;
    // Called directly, so that the first price does not depend on whether setting the index raises
    // CHANGE.
    this.onRedPackSelect();
  }

  private get chosen(): PacketCount | null {
    return this.list_packets.list.selectedItem as PacketCount | null;
  }

  private updateRedPackList(): void {
    this.list_packets.items = [...Data.red_packet_times];
    const packets = this.list_packets.list.visibleRows as FamousBanquetRedPacketItem[];
    // The lines of the visible tiles go in as one group, not tile by tile, so the items have to be
    // set first.
    fitAlike(
      packets.flatMap((packet) => [packet.lbl_shares, packet.lbl_atmosphere, packet.lbl_social, packet.lbl_left]),
    );
  }

  private onRedPackSelect(): void {
    this.lbl_cost.text = this.chosen?.BuyNeedGold ?? 0;
  }

  private onBtnSendClick(): void {
    const now = Math.floor(lumo.Utils.getServerTime());
    const { chosen } = this;
    // Whole seconds are compared: after a tap at 100.4 one at 100.9 is dropped, as both count as
    // 100, while one in second 101 passes.
    if (!chosen || now - this.lastTap < 1) return;
    // Set before the limit is checked, so the message about the limit is held back in the same
    // way.
    this.lastTap = now;
    if (chosen.times >= chosen.BuyLimit) return lumo.MessageTip.AddMessageInfo2Tag(TEXT.allSent);
    // A wish of nothing but spaces gives way to the one shown as the prompt.
    const wish = this.input_wish.text.trim() || text(TEXT.wish);
    const { BuyNeedGold, RedPacketType } = chosen;
    // The request goes out from the callback only, once the money check runs it. A failed request
    // sets lastTap back to 0, so the next tap is not held up.
    lumo.MoneyManager.MoneyCheck(MoneyTypeConfig.MTC_GOLD, BuyNeedGold, MoneyEvent.BanquetSendRedPacket, () =>
      Data.GReqBanquetSendRedPacket(Data.join_id, RedPacketType, wish).for(this, { failed: () => (this.lastTap = 0) }),
    );
  }
}
