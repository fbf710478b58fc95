/*
 * Fills the box for three kinds of boat: one of the trade fleet, found by its id, the player's own
 * smuggler, and somebody else's. The two smuggler paths meet in showSmuggling, and each path ends
 * in showVoyage for the harbours and the clock and in showCargo for the load and the height of the
 * box. The countdown is the one thing that outlives a call: a new voyage replaces it, and when
 * time is up it stops itself and hides the box. Nothing here makes the box visible again, so the
 * caller has to do that.
 */
import type { Stop } from '../../core/chores.ts';
import { Utils } from '../../core/Utils.ts';
import { text } from '../../core/words.ts';
import type { Group } from '../../engine/display/Group.ts';
import type { Image } from '../../engine/kit/Image.ts';
import type { Label } from '../../engine/kit/Label.ts';
import type { AnySkin } from '../../engine/skin/skin.ts';
import { lumo } from '../../lumo.ts';
import type { OtherSmuggler } from '../../net/messages.ts';
import { IconHelper } from '../../ui/icons/IconHelper.ts';
import type { RoleHead } from '../../ui/icons/RoleHead.ts';
import { CComponent2 } from '../../ui/panel/CComponent.ts';
import type { MainRecord } from '../blackMarket/BlackMarketData.ts';
import { VoyageLeg } from '../blackMarket/voyage.ts';
import { TradeData } from '../TradeData.ts';
import { BOAT_NAME, PORT_NAME } from '../tradeTypes.ts';
import { HOME_PORT } from './chart.ts';

const AMOUNT = 106305;
const [EMPTY_HEIGHT, LADEN_HEIGHT] = [176, 210];

const amountOf = (goods: number): string => `(${text(AMOUNT, Utils.ConvertNumberCommon(goods))})`;

/** The box that follows a boat: where it sails, how long still, and with what. */
export class TradeBoatTips extends CComponent2 {
  declare Group_Main: Group;
  declare m_pTipTitle: Label;
  declare LblStartPort: Label;
  declare LblEndPort: Label;
  declare LblEndTime: Label;
  declare GroupGoods: Group;
  declare Img_GoodsIcon: Image;
  declare LblGoodsNum: Label;
  declare grp_roleInfo: Group;
  declare roleHead: RoleHead;
  declare label_nick: Label;
  declare label_server: Label;

  end_time = 0;
  /**
   * Stops the running countdown; null while there is none.
   */
  private cd_timer: Stop | null = null;

  protected override usualSkin(): AnySkin {
    return lumo.TradeBoatTipsSkin;
  }

  onrefreshView(boat_id: number): void {
    const boat = TradeData.boat_list[boat_id];
    // An unknown id leaves the box as it was, with the old countdown still running.
    if (!boat) return;
    this.m_pTipTitle.text = text(BOAT_NAME + boat_id);
    this.showVoyage(boat.start_harbour, boat.end_harbour, boat.travel_time_end);
    // An empty hold passes an empty icon, which hides the goods row and makes the box 176 high
    // instead of 210.
    if (boat.goods_num) this.showCargo(IconHelper.getTradeGoodsIcon(boat.goods_id), amountOf(boat.goods_num));
    else this.showCargo('', '');
  }

  /** The player's own smuggling boat. */
  onrefreshBlackView(): void {
    const { mainData } = lumo.BlackMarketData;
    this.grp_roleInfo.visible = false;
    this.m_pTipTitle.visible = true;
    this.showSmuggling(mainData, mainData.trade_status === VoyageLeg.Back);
  }

  onrefreshOtherView(other: OtherSmuggler): void {
    this.grp_roleInfo.visible = true;
    this.m_pTipTitle.visible = false;
    this.roleHead.role = other;
    this.label_nick.text = other.nick ?? '';
    this.label_server.text = `(${other.server_name ?? ''})`;
    const { start_time, end_time } = other;
    // No leg comes with another player's record, so the clock decides: less than half the voyage
    // left means homeward. From 1000 to 5000, at 3500, 1500 are left, under 2000, so the boat is
    // coming back; at exactly 3000 it still counts as outward.
    this.showSmuggling(other, end_time - Utils.getServerTime() < (end_time - start_time) / 2);
  }

  /**
   * Ends only the countdown. The tick calls it too, so a later call from outside finds null and
   * does nothing.
   */
  onDestroy(): void {
    this.cd_timer?.();
    this.cd_timer = null;
  }

  /** A smuggler goes out with goods and comes home with coins. */
  private showSmuggling(voyage: MainRecord | OtherSmuggler, isHomeward: boolean): void {
    // Without an end_time the clock stands at zero and the first tick hides the box.
    const { destination_id: port, end_time = 0, black_money, goods_id, capacity } = voyage;
    if (isHomeward) {
      this.showVoyage(port, HOME_PORT, end_time);
      this.showCargo('FBlackMarket_Gold_png', Utils.ConvertNumberCommon(black_money));
    } else {
      this.showVoyage(HOME_PORT, port, end_time);
      this.showCargo(IconHelper.getTradeGoodsIcon(goods_id), amountOf(capacity));
    }
  }

  private showVoyage(from: number, to: number, end: number): void {
    this.LblStartPort.text = text(PORT_NAME + from);
    this.LblEndPort.text = text(PORT_NAME + to);
    // Set before showTime, which reads the field, as does each later tick.
    this.end_time = end;
    this.showTime();
    // Without this the former countdown would tick on beside the new one, with no handle left to
    // stop it.
    this.cd_timer?.();
    this.cd_timer = this.every(1000, () => {
      this.showTime();
      if (Utils.getServerTime() < this.end_time) return;
      this.onDestroy();
      this.visible = false;
    });
  }

  private showTime(): void {
    // The last tick can come after the end, and the clock must not run below zero.
    this.LblEndTime.text = Utils.diffTimeFormat('hh:mm:ss', Math.max(0, this.end_time - Utils.getServerTime()));
  }

  /** The box hangs from the middle of its lower edge, however high it is. */
  private showCargo(icon: string, amount: string): void {
    this.GroupGoods.visible = icon !== '';
    this.Img_GoodsIcon.source = icon;
    this.LblGoodsNum.text = amount;
    // Height and anchor change together: going from 176 to 210 lifts the top edge by 34 and leaves
    // the lower edge in place.
    this.anchorY = this.Group_Main.height = icon ? LADEN_HEIGHT : EMPTY_HEIGHT;
    this.anchorX = this.width / 2;
  }
}
