/*
 * Previews the trip for the chosen cargo and port, with load, pay, duration, distance and pirate
 * risk, and starts it. The cargo comes from the selection stored in BlackMarketData, the port from
 * viewData. What needs no boat attributes is filled in on creation; the rest waits in showTrip,
 * which runs again when boat news arrives. A successful start, or news that the boat is no longer
 * at home, closes the whole chain of choosing panels.
 */
import { markup, notify, rich, text } from '../../../core/words.ts';
import type { Image } from '../../../engine/kit/Image.ts';
import type { Label } from '../../../engine/kit/Label.ts';
import { lumo } from '../../../lumo.ts';
import type { ComButton } from '../../../ui/controls/ComButton.ts';
import { BasePanel } from '../../../ui/panel/BasePanel.ts';
import type { Rich } from '../../../ui/pieces/Rich.ts';
import { BlackMarketCommand } from '../BlackMarketCommand.ts';
import { BlackMarketData as Data } from '../BlackMarketData.ts';
import { BlackMarketModel } from '../BlackMarketModel.ts';
import { shipPicture } from '../pictures.ts';
import { coinsFor, secondsFor, VoyageLeg } from '../voyage.ts';
import { cargoName, missionRow, pirateRisk } from './missions.ts';

const TEXT = { miles: 690332, load: 690552, takings: 690553, distance: 690557, outOfRange: 690559 };

/** The voyage as it would be, and the button that begins it. */
export class BmSailStart extends BasePanel<{ endPort: number }> {
  declare img_boat: Image;
  declare img_icon: Image;
  declare label_name: Label;
  declare label_num: Label;
  declare label_start: Label;
  declare label_end: Label;
  declare label_need: Rich;
  declare label_time: Label;
  declare label_rate: Label;
  declare label_reward: Rich;
  declare btn_start: ComButton;

  constructor(trip: { endPort: number }) {
    super(trip);
    this.initApp('BlackMarket/BmSailStartSkin');
  }

  override onCreate(): void {
    super.onCreate();
    const { IconHelper } = lumo;
    const { endPort } = this.viewData;
    // Until the boat data is there, showTrip may not have judged the range, so the tap is ignored.
    this.tap(this.btn_start, () => Data.boatData && this.start());
    this.hear(BlackMarketCommand.REFRESH_MAINVIEW, ({ trade_status }) => {
      // It has left, though no answer has come.
      if (trade_status !== VoyageLeg.Home) closeChoice();
    });
    // This level comes from the main data, so the picture does not have to wait for the boat
    // request below.
    this.img_boat.source = shipPicture(Data.mainData.boat_level);
    this.img_icon.source = IconHelper.getTradeGoodsIcon(Data.selectGoodsId);
    this.label_name.text = cargoName(Data.selectGoodsId);
    this.label_start.text = Data.getPortName(Data.DREAM_PORT);
    this.label_end.text = Data.getPortName(endPort);
    // Listening starts before the request goes out, so that its answer finds a listener.
    this.hear(BlackMarketCommand.REFRESH_BOAT_EQUIP, this.showTrip);
    if (!Data.boatData) BlackMarketModel.GReqBtBoatInfo();
    this.showTrip();
  }

  /** How far the boat goes, how fast and with how much, is to be known first. */
  private showTrip(): void {
    const { IslandsModel, Utils } = lumo;
    const mission = missionRow(Data.selectGoodsLvl, Data.selectGoodsId);
    const course = lumo.Config.NavigationCourse[this.viewData.endPort];
    const boat = Data.getBoatAttr();
    // If the mission, the course or the boat is missing, the fields stay as they are until the
    // next boat news.
    if (!mission || !course || !boat) return;
    const bonus = IslandsModel.getAdditionBySecretaryType(lumo.DubaiSecretaryType.TypeTwo);
    const distance = Utils.ConvertNumberCommon(course.Distance) + text(TEXT.miles);
    this.label_rate.text = pirateRisk(mission);
    this.label_num.text = text(TEXT.load) + Utils.ConvertNumberCommon(boat.Capacity);
    // The pay is worked out for a full hold: the boat's whole Capacity goes in, not a chosen
    // amount.
    const takings = coinsFor(boat.Capacity, mission.UnitCoin, course, bonus);
    this.label_reward.text = rich(TEXT.takings, Utils.ConvertNumberCommon(takings));
    this.label_need.text = text(TEXT.distance) + String(markup`<color=#ce6c6b>${distance}</color>`);
    // The distance is doubled because the boat also comes back: a course of 300 is timed as 600.
    // Fractions of a second are dropped.
    this.label_time.text = lumo.Utils.formatTime(Math.floor(secondsFor(2 * course.Distance, boat.Speed)));
    // Range is measured one way, unlike the time. With Voyage at 400, a course of 400 may start
    // and one of 401 may not.
    this.btn_start.whyNot = course.Distance > boat.Voyage ? text(TEXT.outOfRange) : null;
  }

  private start(): void {
    // The boat leaves even if this popup has been closed meanwhile, so the answer is not tied to it.
    BlackMarketModel.GReqBtTradeSail(Data.selectGoodsLvl, Data.selectGoodsId, this.viewData.endPort).for({}, castOff);
  }
}

/**
 * Runs on the answer to the sail request. The panels go first, and then the travel effect is
 * announced.
 */
function castOff(): void {
  closeChoice();
  notify(BlackMarketCommand.PLAY_TRAVEL_EFFECT);
}

/** Cargo, chart and this popup. */
function closeChoice(): void {
  // The panel classes are reached through lumo, and are read when the function runs, not when the
  // module loads.
  const { UpManager, BmCargo, TradeBmMapView } = lumo;
  // The search runs over a new array, so dismissing a panel cannot disturb it. CurrentPanel is
  // added in case it is not among the panels; an empty one does no harm, since instanceof is false
  // for null.
  const open = [...UpManager.panels, UpManager.CurrentPanel];
  for (const step of [BmCargo, TradeBmMapView, BmSailStart]) {
    const panel = open.find((one) => one instanceof step);
    // A step that is not open is passed over, so the function can run twice, once for the news and
    // once for the answer.
    if (panel) UpManager.dismiss(panel);
  }
}
