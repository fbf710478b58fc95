/*
 * Shows the black market's sea chart and keeps its boats and harbour tips current. Opening centres
 * on the home port and starts two short delays and a repeating poll; the later delay wires the
 * closing buttons, refreshes the chart and asks for the other boats, which are redrawn when
 * LOAD_OTHER_BOAT arrives. State that belongs on the chart is passed to each entry of maps, so the
 * copies stay alike. A cargo handed in with isSelect turns the chart to choosing a harbour, and
 * showChoice then hides the boat's own line.
 */
import type { Stop } from '../../../core/chores.ts';
import { whereabouts } from '../../../core/whereabouts.ts';
import { notify } from '../../../core/words.ts';
import type { Group } from '../../../engine/display/Group.ts';
import type { Image } from '../../../engine/kit/Image.ts';
import type { Notification } from '../../../engine/notify.ts';
import { lumo } from '../../../lumo.ts';
import type { ComButton } from '../../../ui/controls/ComButton.ts';
import { HOME_PORT } from '../../sea/chart.ts';
import { SeaView } from '../../sea/SeaView.ts';
import { TradeData } from '../../TradeData.ts';
import { TradeMapState } from '../../tradeTypes.ts';
import { BlackMarketCommand, type ChosenCargo } from '../BlackMarketCommand.ts';
import { BlackMarketData as Data } from '../BlackMarketData.ts';
import { BlackMarketModel } from '../BlackMarketModel.ts';
import { VoyageLeg } from '../voyage.ts';
import type { TradeBmMap } from './TradeBmMap.ts';
import { TradeBmMapViewMediator } from './TradeBmMapViewMediator.ts';

const POLL = 60_000;

/** The smugglers' chart: who sails where; and, with a cargo chosen, where to take it. */
export class TradeBmMapView extends SeaView<TradeBmMap, ChosenCargo | undefined> {
  declare Group_Cancel: Group;
  declare Btn_Cancel: ComButton;
  declare Img_Back: Image;
  declare Img_Close: Image;

  step1_timer: Stop | null = null;
  step2_timer: Stop | null = null;
  updateTimer: Stop | null = null;

  constructor(cargo?: ChosenCargo) {
    super(cargo);
    this.initApp('BlackMarket/TradeBmMapViewSkin');
  }

  override mediator(): TradeBmMapViewMediator {
    return new TradeBmMapViewMediator(this);
  }

  override regNotification(): string[] {
    return [BlackMarketCommand.LOAD_OTHER_BOAT, BlackMarketCommand.CHECK_BOAT_POS];
  }

  /**
   * Only the two names from regNotification are expected, so the else branch stands for
   * LOAD_OTHER_BOAT. A third name added there would land in it too and rebuild the boats.
   */
  override handleNotification({ name }: Notification): void {
    for (const map of this.maps) {
      if (name === BlackMarketCommand.CHECK_BOAT_POS) map.refreshPortTips();
      else {
        // Each is known by its place in the list, and the list is another.
        map.clearOtherBoats();
        map.loadOtherBoats();
      }
    }
  }

  override onCreate(): void {
    super.onCreate();
    TradeData.map_state = 0;
    this.Img_Close.visible = !lumo.AppConfig.IsWxGame;
    // In two steps, so that the view is there before its painting and its boats.
    this.step1_timer = this.after(10, this.createMapBg);
    this.step2_timer = this.after(50, this.load);
    // An empty event log sends nothing, though the timer keeps running and looks again at the next
    // turn.
    this.updateTimer = this.every(POLL, () => Data.eventLog.length && BlackMarketModel.GReqBtTradeMain());
    this.location2Port(HOME_PORT);
    this.showChoice();
    // Which harbours it can reach.
    this.hear(BlackMarketCommand.REFRESH_BOAT_EQUIP, this.showChoice);
    // The listener above is already in place when this request goes out.
    if (!Data.boatData) BlackMarketModel.GReqBtBoatInfo();
    this.atEnd(() => {
      notify(lumo.ToolBarCommand.HideRedPoint, lumo.RedPointType.Travel);
      // The choice lives in shared data and outlasts the view, so it is cleared here; otherwise
      // the next chart could open with the cancel bar showing for an old cargo.
      Data.selectGoodsId = Data.selectGoodsLvl = 0;
    });
  }

  private load(): void {
    for (const way of [this.Img_Back, this.Img_Close, this.Btn_Cancel]) {
      this.tap(way, () => lumo.UpManager.close(true, true));
    }
    this.map_state = TradeMapState.COMMON;
    this.onrefresh();
    BlackMarketModel.GReqGetAllOtherTradeDetail();
  }

  override onrefresh(): void {
    for (const map of this.maps) map.refreshPortTips();
    // While a renewal is under way the chart stays where the player has dragged it; only the tips
    // and the choice are brought up to date.
    if (!whereabouts.isRenewing) {
      this.location2Boat();
      this.location2Port(HOME_PORT);
    }
    // Last, because location2Boat may just have drawn the boat's line, and a chart opened for
    // choosing has to hide it again.
    this.showChoice();
  }

  /** Those who were at sea have come home, and others have left. */
  override beginDay(): void {
    this.onrefresh();
    BlackMarketModel.GReqGetAllOtherTradeDetail();
  }

  private showChoice(): void {
    this.Group_Cancel.visible = Data.isEnd() && Data.selectGoodsId !== 0;
    // The cancel bar above follows shared data, while the harbours' travel state follows what the
    // view was opened with. Without a cargo viewData may be undefined, and the boat's line is left
    // as it was.
    if (!this.viewData?.isSelect) return;
    for (const map of this.maps) map.showPortTravelState(HOME_PORT);
    this.hideBoatLineAndTips();
  }

  location2Boat(): void {
    this.centreOn(this.getShowMap().getBoatView());
    if (Data.mainData.trade_status === VoyageLeg.Home) this.hideBoatLineAndTips();
    else this.onShowBoatLineAndTips(true);
  }

  onShowBoatLineAndTips(force: boolean): void {
    for (const map of this.maps) map.onShowBoatLineAndTips(force);
  }

  onShowOtherTips(position: number): void {
    for (const map of this.maps) map.onShowOtherTips(position);
  }

  hideBoatLineAndTips(): void {
    for (const map of this.maps) map.hideBoatLineAndTips();
  }
}
