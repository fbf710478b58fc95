import { MoneyEvent } from '../../core/MoneyEvent.ts';
import { MoneyManager } from '../../core/MoneyManager.ts';
import { MoneyTypeConfig } from '../../core/MoneyTypeConfig.ts';
import { Config } from '../../core/tables/Config.ts';
import { Utils } from '../../core/Utils.ts';
import { notify, text } from '../../core/words.ts';
import type { Label } from '../../engine/kit/Label.ts';
import { lumo } from '../../lumo.ts';
import type { ComButton } from '../../ui/controls/ComButton.ts';
import { BasePanel } from '../../ui/panel/BasePanel.ts';
import { UpManager } from '../../ui/windows/UpManager.ts';
import { ConfigTradeCourseShortest } from '../ConfigTradeCourseShortest.ts';
import { TradeData } from '../TradeData.ts';
import { type BoatAtPort, type BoatRecord, PORT_NAME } from '../tradeTypes.ts';
import { unitFreight, voyageSeconds } from '../voyage.ts';
import type { TradePortTopBoatInfo } from './TradePortTopBoatInfo.ts';

const [SET_SAIL, VOYAGES_LEFT, NO_VOYAGES, NOT_FULL, NEAR_MIDNIGHT] = [104253, 104507, 104581, 104289, 104293];
const { MTC_CASH } = MoneyTypeConfig;

/** The last word before a voyage: its route, its cost and its time. */
export class PortTravelView extends BasePanel<BoatAtPort> {
  declare m_pButton: ComButton;
  declare m_pPortTopInfo: TradePortTopBoatInfo;
  declare LblStartPort: Label;
  declare LblEndPort: Label;
  declare Lbl_TravelVal: Label;
  declare Lbl_CostVal: Label;
  declare Lbl_CostTime: Label;

  boat_data: BoatRecord;
  /** The route's length. */
  voyage_value = 0;
  boat_cost = 0;
  voyage_time = 0;

  constructor(voyage: BoatAtPort) {
    super(voyage);
    this.boat_data = TradeData.boat_list[voyage.boat_id];
    this.initApp('trade/TradeMap/PortTravelViewSkin');
  }

  private get type() {
    return Config.TradeBoat[this.boat_data.boat_id];
  }

  override onCreate(): void {
    super.onCreate();
    this.m_pButton.text = text(SET_SAIL);
    this.tap(this.m_pButton, this.checkHold);
    this.m_pPortTopInfo.showBoatName(false);
    this.onrefresh();
  }

  override onrefresh(): void {
    const { boat_id, port_id } = this.viewData;
    // The fleet may have been loaded anew.
    const boat = (this.boat_data = TradeData.boat_list[boat_id] ?? this.boat_data);
    const { type } = this;
    this.voyage_value = ConfigTradeCourseShortest.getDistance(boat.end_harbour, port_id);
    this.boat_cost = unitFreight(type, this.voyage_value) * boat.goods_num;
    this.voyage_time = voyageSeconds(type, boat.goods_num, this.voyage_value);
    this.m_pPortTopInfo.onrefresh(boat.boat_id);
    this.LblStartPort.text = text(PORT_NAME + boat.end_harbour);
    this.LblEndPort.text = text(PORT_NAME + port_id);
    this.Lbl_TravelVal.text = text(VOYAGES_LEFT, TradeData.voyagesLeft(boat), type.TradeTimesPerDay);
    this.Lbl_CostVal.text = Utils.ConvertNumberCommon(this.boat_cost);
    this.Lbl_CostTime.text = lumo.TimeUtil.FormatTime5(this.voyage_time, 2);
    this.showGuideWithType(lumo.GuideUI.PortTravelView);
  }

  private checkHold(): void {
    if (!TradeData.voyagesLeft(this.boat_data)) return lumo.MessageTip.AddMessageError2Tag(NO_VOYAGES);
    if (this.boat_data.goods_num >= this.type.Capacity) return this.checkHour();
    UpManager.offer(text(NOT_FULL), '', () => this.checkHour());
  }

  private checkHour(): void {
    const now = new Date(Utils.getServerTimeMill());
    if (now.getHours() < 23 || now.getMinutes() < 50) return this.checkMeans();
    UpManager.dialog(text(NEAR_MIDNIGHT), (ok) => ok && this.checkMeans());
  }

  private checkMeans(): void {
    const boat = this.boat_data;
    if (!boat.is_forever && boat.hold_time_end - Utils.getServerTime() < this.voyage_time) {
      lumo.FailGuideUtil.Instance.Show(lumo.FailGuideType.ReletBoat, boat);
    } else MoneyManager.MoneyCheck(MTC_CASH, this.boat_cost, MoneyEvent.TransportCost, () => this.setSail());
  }

  private setSail(): void {
    const goods_price = this.boat_data.goodsOriginalPrice + unitFreight(this.type, this.voyage_value);
    MoneyManager.MoneySub(MTC_CASH, this.boat_cost, MoneyEvent.TransportCost);
    notify(lumo.TradeCommand.TRADE_MAP_TRAVELSTART, { ...this.viewData, goods_price });
    lumo.TaskGuide.hideArrow();
    UpManager.history();
    lumo.TaskGuide.talkOf(lumo.GuideId.FirstVoyage);
  }
}
