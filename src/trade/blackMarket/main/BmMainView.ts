/*
 * Runs the black market's main screen: it shows how far the boat has come, the log and the cargo,
 * and opens the other rooms by sending commands. Requests go out through Model, the answers are
 * read from Data, and commands tell the view when to draw again. A full refresh goes through log,
 * labels, sea and cargo, while a change of the help cooldown redraws just the labels. The view
 * remembers the last leg it drew, since the sea's animation depends on the change of leg and not
 * on the present leg alone.
 */
import { heightBelowNotch } from '../../../core/platform/stageRoom.ts';
import { notify, text } from '../../../core/words.ts';
import type { Group } from '../../../engine/display/Group.ts';
import { TouchEvent } from '../../../engine/events.ts';
import type { Image } from '../../../engine/kit/Image.ts';
import type { Label } from '../../../engine/kit/Label.ts';
import type { List } from '../../../engine/kit/List.ts';
import type { RadioButton } from '../../../engine/kit/RadioButton.ts';
import type { Scroller } from '../../../engine/kit/Scroller.ts';
import { Tween } from '../../../engine/time/Tween.ts';
import { lumo } from '../../../lumo.ts';
import { BasePanel } from '../../../ui/panel/BasePanel.ts';
import type { ListBox } from '../../../ui/pieces/ListBox.tsx';
import type { Meter } from '../../../ui/pieces/Meter.tsx';
import { BlackMarketCommand as Command } from '../BlackMarketCommand.ts';
import { BlackMarketData as Data, type LogEntry } from '../BlackMarketData.ts';
import { BlackMarketModel as Model } from '../BlackMarketModel.ts';
import { smallShipPicture } from '../pictures.ts';
import { type BmMainEffect, ShipState } from '../sea/BmMainEffect.ts';
import { pointToNextRoom } from '../tour.ts';
import { VoyageLeg } from '../voyage.ts';
import { BmMainCargo } from './BmMainCargo.ts';
import { BmPirateSet } from './BmPirateSet.ts';

const TEXT = {
  sail: 690101,
  crewShort: 690181,
  collectFirst: 690182,
  callForHelp: 690200,
  calledLately: 690201,
  joinTitle: 690231,
  joinClan: 690232,
  noClan: 711207,
};
/**
 * These match the values of the two radio buttons in the skin, which selectTab receives as
 * numbers.
 */
const [LOG_TAB, CARGO_TAB] = [0, 1];
const POLL = 60_000;

/** The black market's home: the boat on its sea, the voyage's log and cargo, and the ways to everything else. */
export class BmMainView extends BasePanel<{ selectIdx: number } | undefined> {
  declare mainEffect: BmMainEffect;
  declare label_start: Label;
  declare label_end: Label;
  declare progress: Meter;
  declare img_boat: Image;
  declare radio_tab0: RadioButton;
  declare radio_tab1: RadioButton;
  declare img_redPoint: Image;
  declare viewstack: Group;
  declare logBook: Group;
  declare log: ListBox<LogEntry>;
  declare scroller: Scroller;
  declare list_notice: List;
  declare grp_set: Group;
  declare btn_cargo: Group;
  declare img_go: Image;
  declare label_go: Label;
  declare btn_boat: Group;
  declare img_btnBoat: Image;
  declare btn_sailor: Group;
  declare btn_store: Group;
  declare btn_setPirate: Group;
  declare btn_assist: Group;
  declare btn_map: Group;
  declare btn_loot: Group;
  declare btn_close: Image;
  declare btn_back: Image;

  readonly cargo = new BmMainCargo();
  readonly pirateSet = new BmPirateSet();
  /**
   * The leg seen by the previous updateSea. As it starts at Home, a voyage already under way when
   * the view opens is treated as newly begun, and the sea is set sailing.
   */
  private lastStatus: number = VoyageLeg.Home;
  private isLogFilled = false;
  private stopCountdown: (() => void) | null = null;

  constructor(wish?: { selectIdx: number }) {
    super(wish);
    this.initApp('BlackMarket/BmMainViewSkin');
    this.playMusic('TradeBackgroundMusic');
  }

  override onCreate(): void {
    super.onCreate();
    lumo.TaskGuidanceUtil.checkHeiShiGuide(this);
    this.viewstack.addChild(this.cargo);
    this.grp_set.addChild(this.pirateSet).visible = false;
    // Lines differ in height, and only a list that has them all knows where it ends.
    this.list_notice.virtual = false;
    this.wireButtons();
    this.hear(Command.REFRESH_MAINVIEW, this.refresh);
    this.hear(Command.MAINVIEW_RECV, this.refresh);
    this.hear(Command.UPDATE_ASSIST_CD, this.updateView);
    this.hear(Command.PLAY_TRAVEL_EFFECT, () => this.mainEffect.setCurState(ShipState.SetSail));
    // An empty log asks for nothing here; polling takes effect once there are entries to add to.
    this.every(POLL, () => Data.eventLog.length && Model.GReqBtTradeNewLogs());
    this.atEnd(() => lumo.ImageManager.tradeMapCache.removeAll());

    // The tab and labels are set from what Data already holds, so the view has a state to show
    // before the answers to fetch arrive.
    this.selectTab(this.viewData?.selectIdx ?? LOG_TAB);
    this.updateView();
    this.mainEffect.playHarbourSound();
    this.fetch();
  }

  override resize(): void {
    this.height = heightBelowNotch();
  }

  override onrefresh(): void {
    // An undefined end_time means that the main data has not been answered yet, so there is no
    // voyage to draw.
    if (Data.mainData.end_time !== undefined) this.refresh();
    // A raid has a sea of its own, which silences this one.
    this.mainEffect.playHarbourSound();
    pointToNextRoom(this);
  }

  private fetch(): void {
    Model.GReqBtTradeMain();
    // Boat data is requested just while it is missing, so a repeated fetch asks again for the
    // voyage alone.
    if (!Data.boatData) Model.GReqBtBoatInfo();
  }

  // ── Buttons ────────────────────────────────────────────────────────────────────────────────────────────────────

  private wireButtons(): void {
    for (const radio of [this.radio_tab0, this.radio_tab1]) this.tap(radio, () => this.selectTab(Number(radio.value)));
    this.wireLargeButton(this.btn_cargo, () => this.sailOrCall());
    this.wireLargeButton(this.btn_boat, () => notify(Command.BOAT_VIEW));
    this.wireLargeButton(this.btn_sailor, () => notify(Command.BOATSAILOR_VIEW));
    this.wireLargeButton(this.btn_store, () => notify(Command.STORE_VIEW));
    const spring = { spring: true };
    this.tap(this.btn_setPirate, () => this.pirateSet.open(), spring);
    this.tap(this.btn_assist, this.openAssistList, spring);
    this.tap(this.btn_map, () => notify(Command.CREATE_TRADEMAP), spring);
    this.tap(this.btn_loot, () => notify(Command.ASSISTANDLOOT_VIEW, { showType: 2 }), spring);
    for (const way of [this.btn_close, this.btn_back]) this.tap(way, () => lumo.UpManager.close(true, true), spring);
  }

  /**
   * Swaps the button's background while it is pressed. The plate must be the button's first child
   * in the skin, and its usual picture is read once, at wiring time.
   */
  private wireLargeButton(button: Group, act: () => void): void {
    const plate = button.children[0] as Image;
    const usual = plate.source;
    this.listen(button, TouchEvent.BEGIN, () => (plate.source = 'FBlackMarket_SelectBtn_jpg'));
    // A press can end in three ways, and without the last two the button would keep its pressed
    // picture after the finger slid off or the touch was cancelled.
    for (const type of [TouchEvent.END, TouchEvent.RELEASE_OUTSIDE, TouchEvent.CANCEL]) {
      this.listen(button, type, () => (plate.source = usual));
    }
    this.tap(button, act);
  }

  private selectTab(index: number): void {
    // Any index other than the cargo tab's falls back to the log. The radio button is set here
    // too, because the tab may be chosen by code rather than by a tap.
    (index === CARGO_TAB ? this.radio_tab1 : this.radio_tab0).selected = true;
    this.cargo.visible = index === CARGO_TAB;
    this.logBook.visible = !this.cargo.visible;
  }

  /**
   * The order of the checks decides what the player is told first: missing data, a waiting reward,
   * the crew, and then the leg. At home the button leads to choosing cargo; during a voyage it
   * calls for help, which needs a clan and a cooldown that has run out.
   */
  private sailOrCall(): void {
    const { MessageTip } = lumo;
    // Should an answer have been lost, nothing can be chosen before it has come.
    if (Data.mainData.end_time === undefined || !Data.boatData) return this.fetch();
    if (Data.rewardWaits()) {
      this.refresh();
      this.selectTab(CARGO_TAB);
      MessageTip.AddMessageInfo2Tag(TEXT.collectFirst);
    } else if (!Data.hasFullCrew()) MessageTip.AddMessageInfo2Tag(TEXT.crewShort);
    else if (Data.mainData.trade_status === VoyageLeg.Home) notify(Command.CARGO_ITEM_VIEW);
    else if (!lumo.ClanInfo.ClanId) lumo.UpManager.dialog(text(TEXT.joinClan), findClan, text(TEXT.joinTitle));
    else if (Data.getAssistCd() > 0) MessageTip.AddMessageInfo2Tag(TEXT.calledLately);
    else Model.GReqBtAssistMessageCD();
  }

  private openAssistList(): void {
    if (lumo.ClanInfo.ClanId) notify(Command.ASSIST_VIEW);
    else lumo.MessageTip.AddMessageInfo2Tag(TEXT.noClan);
  }

  // ── Showing the voyage ─────────────────────────────────────────────────────────────────────────────────────────

  private refresh(): void {
    this.fillLog();
    this.updateView();
    this.updateSea();
    this.cargo.setDatas(Data.mainData);
  }

  private updateView(): void {
    const { destination_id, boat_level, trade_status } = Data.mainData;
    // The boat and the bar both use this share of the present leg, which starts again from 0 on
    // the way back.
    const percent = Data.getSailPercent();
    const isHomeward = trade_status === VoyageLeg.Back;
    this.label_start.text = Data.getPortName(Data.DREAM_PORT);
    this.label_end.text = destination_id && !Data.isEnd() ? Data.getPortName(destination_id) : '';
    this.mainEffect.setShipType(boat_level - 1);
    this.img_redPoint.visible = Data.rewardWaits();
    this.img_boat.source = this.img_btnBoat.source = smallShipPicture(boat_level);
    // The negative scale mirrors the picture about its left edge, so an outbound boat lies to the
    // left of its x and a homeward one to the right. That is why the two ranges below differ by
    // 100.
    this.img_boat.scaleX = isHomeward ? 0.5 : -0.5;
    // At 40 percent an outbound boat stands at 170 + 200 = 370, and a homeward one at 570 - 200 =
    // 370, moving the other way.
    this.img_boat.x = isHomeward ? 570 - 5 * percent : 170 + 5 * percent;
    // Mirrored about its middle, the bar fills from the destination's side on the way home.
    this.progress.scaleX = isHomeward ? -1 : 1;
    this.progress.progress = [percent, 100];
    this.img_go.source = trade_status === VoyageLeg.Home ? 'FBlackMarket_Travel_png' : 'FBlackMarket_Help_png';
    // The old timer must stop first, or each redraw during a cooldown would leave one more
    // running.
    this.stopCountdown?.();
    // When the wait reaches zero showGoLabel returns false, so updateView runs once more, stops
    // this timer and starts no other.
    if (this.showGoLabel()) this.stopCountdown = this.every(1000, () => this.showGoLabel() || this.updateView());
    // An open popup is left alone, since setDatas would overwrite a choice that the player has not
    // confirmed.
    if (!this.pirateSet.visible) this.pirateSet.setDatas();
  }

  /** True while it counts down. */
  private showGoLabel(): boolean {
    const isHome = Data.mainData.trade_status === VoyageLeg.Home;
    const wait = isHome ? 0 : Data.getAssistCd();
    this.label_go.text = wait > 0 ? lumo.Utils.formatTime(wait) : text(isHome ? TEXT.sail : TEXT.callForHelp);
    return wait > 0;
  }

  private updateSea(): void {
    const [last, status] = [this.lastStatus, Data.mainData.trade_status];
    // Out followed by Back passes here and then goes on to Reach below, so the order of the two
    // steps matters. Back followed by Back sets no state and leaves the running animation alone.
    if (!Data.isEnd() && last !== VoyageLeg.Back && status !== VoyageLeg.Home)
      this.mainEffect.setCurState(ShipState.Sailing);
    if (last === VoyageLeg.Out && status === VoyageLeg.Back) this.mainEffect.setCurState(ShipState.Reach);
    else if (last !== VoyageLeg.Home && status === VoyageLeg.Home) this.mainEffect.setCurState(ShipState.BackEnd);
    // Kept for the next call; without it the same arrival would be played again at the following
    // refresh.
    this.lastStatus = status;
  }

  /** The log follows its newest line, unless the player is reading further up. */
  private fillLog(): void {
    const { scroller } = this;
    // The first fill and very short logs go straight to the end without a glide.
    const jumps = !this.isLogFilled || Data.eventLog.length <= 2;
    // Measured before the new items go in, because the question is where the player stood in the
    // old list. With last rows of 84 and 100, a reader up to 184 from the end is carried along,
    // and one at 200 stays put.
    const lastTwo = this.list_notice.visibleRows.slice(-2).reduce((sum, { height }) => sum + height, 0);
    const follows = scroller.maxScrollY - scroller.scrollY <= lastTwo;
    this.isLogFilled = true;
    // A glide still running would pull the list towards the former end.
    Tween.removeTweens(scroller);
    this.log.items = [...Data.eventLog];
    this.log.validateNow();
    // The end is read inside the callback, after the new rows are in, so the target includes their
    // height.
    this.later(() => {
      if (jumps) scroller.scrollY = scroller.maxScrollY;
      else if (follows) this.tween(scroller).to({ scrollY: scroller.maxScrollY }, 200);
    });
  }
}

/**
 * Receives the dialog's answer; a refusal leaves the player where they were.
 */
function findClan(agreed: boolean): void {
  if (!agreed) return;
  lumo.UpManager.history(false);
  notify(lumo.ClanCommand.ClanListPanel);
}
