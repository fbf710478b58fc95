/*
 * Runs the sea map in three states: COMMON shows the fleet and its harbours, SELECT_BOAT lays the
 * boat picker over them, and TRAVEL turns the harbours into destinations. Soon after opening it
 * asks for three lists, and onrefresh draws nothing until each has been answered once; later
 * answers, notifications and a repeating watch lead back to the same method. The trade records
 * live in TradeData, while map_state, m_iRefreshState and time_datas belong to the view and decide
 * what a refresh may touch. Harbour signs and routes are drawn on every map in maps, so that the
 * copies agree. A bought boat holds the list back until TRADE_MAP_REFRESH arrives.
 */
import { NTweenAction } from '../../anim/actions/NTweenAction.ts';
import type { EImageSprite } from '../../anim/images/EImageSprite.ts';
import { ImageEffect } from '../../anim/sprites/ImageEffect.ts';
import { ImageEffectType } from '../../anim/sprites/ImageEffectType.ts';
import { ActivityDot } from '../../core/ActivityDot.ts';
import type { Stop } from '../../core/chores.ts';
import { DotUtils } from '../../core/DotUtils.ts';
import { Sound } from '../../core/Sound.ts';
import { Utils } from '../../core/Utils.ts';
import { notify, text } from '../../core/words.ts';
import type { DisplayObject } from '../../engine/display/DisplayObject.ts';
import type { Group } from '../../engine/display/Group.ts';
import { Collection } from '../../engine/kit/Collection.ts';
import type { Image } from '../../engine/kit/Image.ts';
import type { Label } from '../../engine/kit/Label.ts';
import type { List } from '../../engine/kit/List.ts';
import type { Notification } from '../../engine/notify.ts';
import { clock } from '../../engine/time/Clock.ts';
import { lumo } from '../../lumo.ts';
import { ConfigProto } from '../../net/ConfigProto.ts';
import type { Answers, RequestId } from '../../net/messages.ts';
import { request } from '../../net/request.ts';
import type { ComButton } from '../../ui/controls/ComButton.ts';
import { IconHelper } from '../../ui/icons/IconHelper.ts';
import { UpManager } from '../../ui/windows/UpManager.ts';
import { TradeCommand } from '../TradeCommand.ts';
import { TradeData } from '../TradeData.ts';
import { TradeModule } from '../TradeModule.ts';
import { BOAT_NAME, type BoatAtPort, type BoatRecord, TradeMapState } from '../tradeTypes.ts';
import { HOME_PORT } from './chart.ts';
import { SeaView } from './SeaView.ts';
import type { TradeMap } from './TradeMap.ts';
import { TradeMapBoatItem } from './TradeMapBoatItem.ts';
import type { TradeMapBoatSelectView } from './TradeMapBoatSelectView.ts';
import { TradeMapViewMediator } from './TradeMapViewMediator.ts';

const CANCEL = 104552;
/** Where a new boat waits, just off the screen. */
const OFFING = { x: 830, y: 667 };

/** The sea map of the trade: the fleet, its harbours and its voyages. */
export class TradeMapView extends SeaView<TradeMap, { port_id?: number } | undefined> {
  /**
   * These fields are only declared, which emits no code, so no field initialiser can overwrite
   * what is assigned to them elsewhere.
   */
  declare Group_BoatList: Group;
  declare m_pListView: List;
  declare Group_Cancel: Group;
  declare Btn_Cancel: ComButton;
  declare Img_Back: Image;
  declare Img_Close: Image;
  declare grp_bm: Group;
  declare img_bmRedPoint: Image;
  declare Layer_Mask: DisplayObject;
  declare Layer_Top: Group;
  declare Layer_View: Group;
  declare m_pBoatSelectView: TradeMapBoatSelectView;
  declare Group_BuyBoat: Group;
  declare Img_BuyBoat: Image;
  declare Group_Halo: Group;
  declare Group_BuyTitle: Group;
  declare Img_BuyTitleBg: Image;
  declare Lbl_BuyTitle: Label;

  /** The voyage that is being prepared, or was last. */
  openViewData: BoatAtPort | null = null;
  /** The boat that left last: its route is shown before any other's. */
  doMovaAniBoatId = 0;
  /** 1 while a new boat flies in: list and harbours must not show it before it has landed. */
  m_iRefreshState = 0;
  /** Boats at sea, whose arrival is to be reported. */
  time_datas = new Map<number, BoatRecord>();
  step1_timer: Stop | null = null;
  step2_timer: Stop | null = null;
  cd_timer: Stop | null = null;
  /** The lists that are still to come. Without all of them nothing is drawn. */
  private readonly awaited = new Set<RequestId>([
    ConfigProto.GReqTradeBoatList,
    ConfigProto.GReqTradeHarbourList,
    ConfigProto.GReqTradeStorehouse,
  ]);
  /**
   * The list's data source. A row's place is its record's place in here, which getListBoatItem
   * relies on.
   */
  private readonly boats = new Collection<BoatRecord>();

  /**
   * The six effects of the new boat's flight. They are unset until createESprites runs at the end
   * of load, and doAniBuyBoat plays them.
   */
  private eRipple!: EImageSprite;
  private eHaloPao!: EImageSprite;
  private eHalo!: EImageSprite;
  private eSmallFire!: EImageSprite;
  private eFireworks!: EImageSprite;
  private eYanhua!: EImageSprite;

  /** What its mediator hears, and what comes of each. */
  private readonly reactions: Record<string, (body: never) => void> = {
    // The one place that sets the state back to 0. It must happen before onrefresh, which
    // otherwise skips the list and the harbours once more.
    [TradeCommand.TRADE_MAP_REFRESH]: () => {
      this.m_iRefreshState = 0;
      this.onrefresh();
    },
    [TradeCommand.TRADE_MAP_LOCATION]: (boat: number) => this.location2Boat(boat),
    [TradeCommand.TRADE_MAP_SHOW_PORTVIEW]: (berth: BoatAtPort) => this.showPortView(berth),
    // The berth is stored first, because switchMapState reads its port_id when the new state is
    // TRAVEL.
    [TradeCommand.TRADE_MAP_SWITCH_STATE]: (body: { map_state: TradeMapState; view_data: BoatAtPort }) => {
      this.openViewData = body.view_data;
      this.location2Port(body.view_data.port_id);
      this.switchMapState(body.map_state);
    },
    [TradeCommand.TRADE_MAP_TRAVELSTART]: (voyage: BoatAtPort) => this.startVoyage(voyage),
    [TradeCommand.TRADE_MAP_BUYBOAT]: (bought: { boat_id: number }) => {
      this.m_iRefreshState = 1;
      // The boats wait for the new one, the guide does not.
      this.onrefresh();
      this.location2Port(TradeData.boat_list[bought.boat_id]?.end_harbour ?? 0);
      this.doAniBuyBoat(bought);
    },
    [TradeCommand.TRADE_MAP_BLACK_POINT]: () => this.showBlackPoint(),
    [TradeCommand.REFRESH_TRADE_BOAT_STATE]: () => this.refreshMaps(),
  };

  constructor(at?: { port_id?: number }) {
    super(at);
    this.initApp('trade/TradeMap/TradeMapViewSkin');
    this.playMusic('TradeBackgroundMusic');
  }

  get BoatSelectView(): TradeMapBoatSelectView {
    return this.m_pBoatSelectView;
  }

  override mediator(): TradeMapViewMediator {
    return new TradeMapViewMediator(this);
  }

  /**
   * The names come from the table itself, so a reaction added there is heard without a second
   * entry here.
   */
  override regNotification(): string[] {
    return Object.keys(this.reactions);
  }

  /**
   * Each reaction has its own body type, which the cast hides from the compiler: the sender must
   * supply the fitting body. A name without a reaction is ignored.
   */
  override handleNotification({ name, body }: Notification): void {
    this.reactions[name]?.(body as never);
  }

  // ── Opening and closing ────────────────────────────────────────────────────────────────────────────────────────

  override onCreate(): void {
    super.onCreate();
    // This is TradeData's own map_state, not the view's. startVoyage sets it to 1, and each
    // opening starts again from 0.
    TradeData.map_state = 0;
    this.Img_Close.visible = !lumo.AppConfig.IsWxGame;
    // With || a port_id of 0 counts as none and opens at HOME_PORT too.
    this.location2Port(this.viewData?.port_id || HOME_PORT);
    // The work is spread, so that the view is there before its painting and its boats are.
    this.step1_timer = this.after(10, this.createMapBg);
    this.step2_timer = this.after(50, this.load);
    // Covered by a harbour's tabs, it catches up when they close.
    this.hear(TradeCommand.REFRESH_TRADE_PORT_DELIVERY, () => {
      // showOffers and not onrefresh, since the latter leaves the harbours alone in TRAVEL, where
      // the destinations need the news as well.
      if (UpManager.CurrentPanel === this) this.showOffers();
    });
    this.atEnd(() => {
      notify(lumo.ToolBarCommand.HideRedPoint, lumo.RedPointType.Travel);
      TradeData.clear();
    });
  }

  private load(): void {
    this.ask(ConfigProto.GReqTradeBoatList, (answer) => TradeData.loadBoatList(answer));
    this.ask(ConfigProto.GReqTradeHarbourList, (answer, isFirst) => {
      // News of some harbours may pass for a list that was never answered.
      if (isFirst) TradeData.loadPortList(answer);
      else TradeData.refreshPortList(answer);
      // This view hears its own notice, and through showOffers also redraws the destinations if a
      // voyage is being prepared.
      notify(TradeCommand.REFRESH_TRADE_PORT_DELIVERY);
    });
    this.ask(ConfigProto.GReqTradeStorehouse, (answer) => TradeData.loadStoreList(answer));
    for (const way of [this.Img_Back, this.Img_Close]) this.tap(way, this.onClose, { spring: true });
    this.grp_bm.visible = lumo.BlackMarketData.isOpenBlackMarket();
    if (this.grp_bm.visible) {
      this.tap(this.grp_bm, this.enterBlackMarket, { spring: true });
      DotUtils.sendActivityDot(ActivityDot.BlackMarketUI, 1);
    }
    this.Btn_Cancel.text = text(CANCEL);
    this.tap(this.Btn_Cancel, this.cancelVoyage);
    Object.assign(this.m_pListView, { rowClass: TradeMapBoatItem, dataSource: this.boats });
    this.map_state = TradeMapState.COMMON;
    this.cd_timer = this.every(1000, this.watchVoyages);
    this.createESprites();
  }

  /** What silence or a broken line has swallowed is asked for again. */
  private ask<Id extends RequestId>(id: Id, load: (answer: Answers[Id], isFirst: boolean) => void): void {
    // Two listeners share isFirst: one stores the answer and sets the flag, the other draws and
    // reads it. The drawing one therefore has to run second.
    const asked = request(id);
    let isFirst = false;
    asked.for(this, {
      shows: (answer) => {
        // Set.delete gives true only if the id was still in the set, so the first answer yields
        // true and each later one false.
        isFirst = this.awaited.delete(id);
        load(answer, isFirst);
      },
    });
    asked.for(this, {
      shows: () => {
        this.onrefresh();
        // Moves the map once, when the last awaited list arrives, and only if the view was not
        // opened for a certain harbour. Say the storehouse comes last: awaited shrinks from one to
        // none and isFirst is true. A later answer has isFirst false, so it does not pull the map
        // away from where the player has dragged it.
        if (isFirst && !this.awaited.size && !this.viewData?.port_id) this.refreshMapPos();
      },
      // A refusal is final; any other failure asks anew after a pause. The id stays in awaited
      // meanwhile, so drawing still waits for it.
      failed: (why) => why !== 'refused' && this.after(1000, () => this.ask(id, load)),
    });
  }

  /** The map opens where there is something to do. */
  private refreshMapPos(): void {
    const boats = TradeData.GetMyBoatList();
    const docked = boats.filter((boat) => !TradeData.isAtSea(boat));
    // A docked boat that passes GetBoatCouldSell wins over an earlier docked one that does not.
    // With the first boat at sea, the second in harbour 3 failing the test and the third in
    // harbour 5 passing it, the map opens at 5.
    const berth = (docked.find(TradeData.GetBoatCouldSell) ?? docked.at(0))?.end_harbour;
    // Without boats the map shows HOME_PORT. If there are boats but no berth was found, it goes to
    // the first boat instead.
    if (berth || !boats.length) this.location2Port(berth ?? HOME_PORT);
    else this.location2Boat(boats[0].boat_id);
  }

  private onClose(): void {
    if (UpManager.CurrentPanel) return UpManager.close(true, true);
    UpManager.removePanel(this, true);
    UpManager.mask(false);
  }

  private enterBlackMarket(): void {
    UpManager.close(false, true);
    // The opening is put off until the closing call has returned. The callback uses nothing of
    // this view, which may be gone by then.
    clock.callLater(() => {
      DotUtils.sendActivityDot(ActivityDot.BlackMarketEntr2, 2);
      notify(lumo.BlackMarketCommand.CREATE_MAINVIEW);
    });
  }

  // ── Showing the fleet ──────────────────────────────────────────────────────────────────────────────────────────

  override onrefresh(): void {
    // Holds back the guide as well as the drawing, so neither works on half-loaded data.
    if (this.awaited.size) return;
    if (!this.m_iRefreshState) {
      // While a destination is being chosen the harbours carry its hints, which an ordinary
      // refresh would paint over.
      if (this.map_state !== TradeMapState.TRAVEL) {
        this.refreshMaps();
        this.onRefreshBoatList();
      }
      for (const boat of TradeData.GetMyBoatList().filter(TradeData.isAtSea)) {
        // Notes a boat only if its travel ends no earlier than its supply: ends of 500 and 400 are
        // noted, 400 and 500 are not. The copy keeps the end time as it was at this refresh, and
        // noting a boat again replaces its entry.
        if (boat.travel_time_end >= boat.supply_time_end) this.time_datas.set(boat.boat_id, { ...boat });
      }
    }
    this.showGuideWithType(lumo.GuideUI.TradeMapView);
    this.showBlackPoint();
  }

  override beginDay(): void {
    this.showOffers();
  }

  /** The ports have new prices, so another may be the best now. */
  private showOffers(): void {
    this.onrefresh();
    // Entering TRAVEL again redraws the destinations. It cannot loop, since that branch of
    // switchMapState does not call onrefresh.
    if (this.map_state === TradeMapState.TRAVEL) this.switchMapState(this.map_state);
  }

  private refreshMaps(): void {
    // The state is tested here again because REFRESH_TRADE_BOAT_STATE calls this method without
    // passing through onrefresh.
    if (this.map_state !== TradeMapState.TRAVEL) for (const map of this.maps) map.refreshPortTips();
  }

  private onRefreshBoatList(): void {
    // Object.values gives integer keys in ascending order, so the rows run by boat id.
    this.boats.source = Object.values(TradeData.boat_list);
    this.m_pListView.validateNow();
  }

  private showBlackPoint(): void {
    this.img_bmRedPoint.visible = lumo.BlackMarketData.haveReward;
  }

  getListBoatItem(id: number): TradeMapBoatItem | null {
    // An id that is not listed gives -1, which becomes 0 and so the first row. With boats 2, 4 and
    // 7 listed, id 4 gives the second row and id 9 the row of boat 2. A result that is not null is
    // thus no proof that the boat is in the list.
    const place = this.boats.source.findIndex(({ boat_id }) => boat_id === id);
    return this.m_pListView.rowAt(Math.max(0, place)) as TradeMapBoatItem | null;
  }

  /** Reports arrivals, and gives each boat the badge of what it waits for now. */
  private watchVoyages(): void {
    for (const [id, { travel_time_end }] of this.time_datas) {
      // The end itself still counts as travelling: with an end of 100 the boat is reported at 101,
      // not at 100.
      if (travel_time_end >= Utils.getServerTime()) continue;
      // Taken out before the request goes off, or the next tick would report the same arrival
      // again. Deleting from a Map during its own loop is allowed.
      this.time_datas.delete(id);
      TradeModule.ReqTradeBoatTravelEnd(id).for(this, () => this.onrefresh());
    }
    // Arrivals are reported in every state, badges are compared only in COMMON.
    if (this.map_state !== TradeMapState.COMMON) return;
    const { boatStateMap, stateOf } = TradeData;
    const changed = TradeData.GetMyBoatList().filter((boat) => boatStateMap[boat.boat_id] !== stateOf(boat));
    // Rows out of the list's sight note nothing themselves.
    for (const boat of changed) boatStateMap[boat.boat_id] = stateOf(boat);
    // One refresh serves all the boats that changed, and a tick without changes draws nothing.
    if (changed.length) this.onrefresh();
  }

  location2Boat(id: number): void {
    const boat = this.getShowMap().getBoatView(id);
    // One whose lease ran out at sea is not drawn.
    if (boat.visible) this.centreOn(boat);
    this.hideBoatSelectView();
    for (const map of this.maps) map.onShowBoatLineAndTips(id, true);
  }

  onShowBoatLineAndTips(id: number): void {
    for (const map of this.maps) map.onShowBoatLineAndTips(id);
  }

  hideBoatLineAndTips(): void {
    for (const map of this.maps) map.hideBoatLineAndTips();
  }

  // ── From a harbour to a voyage ─────────────────────────────────────────────────────────────────────────────────

  showBoatSelectView(port: number, boats: readonly number[]): void {
    // The map has to move first: the harbour's centre is measured on the stage in the next step,
    // and scrolling afterwards would leave the picker beside it.
    this.location2Port(port);
    const { x, y } = this.portInView(port)!.centerPoint;
    this.switchMapState(TradeMapState.SELECT_BOAT);
    this.Layer_Mask.visible = true;
    // The centre is turned from stage coordinates into this view's own. The picker needs at least
    // two ids, as it divides the half circle by their number less one; a single id would give 0 /
    // 0. Object.assign returns the picker, on which the refresh is then called.
    Object.assign(this.m_pBoatSelectView, this.globalToLocal(x, y), { visible: true }).onrefreshView(boats);
  }

  hideBoatSelectView(): void {
    // Set directly and not by switchMapState, so nothing is redrawn. SELECT_BOAT had left the list
    // and the cancel group as they were, and there is nothing to restore.
    this.map_state = TradeMapState.COMMON;
    this.Layer_Mask.visible = this.m_pBoatSelectView.visible = false;
  }

  private showPortView(berth: BoatAtPort): void {
    this.hideBoatSelectView();
    notify(TradeCommand.TRADE_PORT_DETAIL, berth);
  }

  switchMapState(state: TradeMapState): void {
    this.map_state = state;
    // The picker merely lies on top, so the list, the boats and the harbours keep their look.
    if (state === TradeMapState.SELECT_BOAT) return;
    const isChoosing = state === TradeMapState.TRAVEL;
    this.Group_BoatList.visible = !isChoosing;
    this.Group_Cancel.visible = isChoosing;
    for (const map of this.maps) map.showMoveBoat(!isChoosing);
    // map_state is already the new one here, otherwise onrefresh would still take the view to be
    // in TRAVEL and skip the drawing.
    if (!isChoosing) return this.onrefresh();
    for (const map of this.maps) map.showPortTravelState(this.openViewData?.port_id ?? 0);
    this.hideBoatLineAndTips();
  }

  private cancelVoyage(): void {
    // The ordinary look comes back first, then the harbour's details open again with the berth
    // that was being prepared.
    this.switchMapState(TradeMapState.COMMON);
    if (this.openViewData) notify(TradeCommand.TRADE_PORT_DETAIL, this.openViewData);
  }

  private startVoyage({ boat_id, port_id, goods_price }: BoatAtPort & { goods_price?: number }): void {
    this.switchMapState(TradeMapState.COMMON);
    this.doMovaAniBoatId = boat_id;
    // Read before the request is sent, as the answer may change the boat's record while the
    // animation still needs the harbour it leaves from.
    const berth = TradeData.boat_list[boat_id].end_harbour;
    // The destination may have been looked for far away.
    this.location2Port(berth);
    const row = this.getListBoatItem(boat_id);
    // Disabled until the departure on the first map has ended. The answer's callback uses this as
    // its sign: an enabled row means that the animation is over, a disabled one that its refresh
    // is still to come.
    row?.setEnable(false);
    TradeData.map_state = 1;
    TradeModule.ReqTradeBoatTravelStart(boat_id, port_id, goods_price).for(this, () => {
      // The animation's own refresh came too early for this answer.
      if (row?.isEnable) this.onrefresh();
    });
    // Both maps play the departure, but only one gets the callback, so the row is enabled by a
    // single animation.
    this.m_pMap0.doStartTravelAni(berth, () => row?.setEnable(true));
    this.m_pMap1.doStartTravelAni(berth);
  }

  /** First the first boat; once it is laden, the nearest harbour that pays. */
  override getGuideNode(): DisplayObject | null {
    if (!this.boats.length || this.m_pMap0.isMoveAni) return null;
    const boat = TradeData.boat_list[this.openViewData?.boat_id ?? 0];
    // The boat being prepared, or boat 0 if there is none, must exist and carry goods, and
    // haveSellNum must give nothing; otherwise the guide points at the row for boat 1.
    if (!boat?.goods_num || TradeData.haveSellNum()) return this.getListBoatItem(1)?.ContentGroup ?? null;
    const port = this.getShowMap().getNearHotPort();
    // Asking for the guide's node moves the map as well, since the harbour must be in view to be
    // pointed at.
    this.location2Port(port);
    return this.portInView(port)?.ImgGroup ?? null;
  }

  // ── A new boat ─────────────────────────────────────────────────────────────────────────────────────────────────

  private createESprites(): void {
    const { Group_Halo: halo, Group_BuyTitle: title } = this;
    const type = ImageEffectType;
    this.eRipple = this.addSprite(type.Eff_Ripple, this.Img_BuyBoat.parent!, { y: -220, scale: 1.3, below: true });
    this.eHaloPao = this.addSprite(type.Eff_HaloPao, halo, { x: -76.5, y: -80, scale: 1.5 });
    this.eHalo = this.addSprite(type.Eff_HaloBlue, halo, { x: 73.5, y: 65.5 });
    // The anchor shifts the effect's reference point inwards by 150 both ways, and that point is
    // what doAniBuyBoat later puts on the boat's place in the list.
    this.eSmallFire = Object.assign(this.addSprite(type.Eff_SmailYanhua, this.Layer_Top), {
      anchorX: 150,
      anchorY: 150,
    });
    this.eFireworks = this.addSprite(type.Eff_Fireworks, title, { x: -147, y: -153, scale: 2 });
    this.eYanhua = this.addSprite(type.Eff_Yanhua, title, { x: -250, y: -330, scale: 4 });
    // Must follow the sprites added to this group: the last index is the topmost, and the name
    // belongs above them.
    title.setChildIndex(this.Lbl_BuyTitle, title.numChildren - 1);
  }

  /** It sails in from the right, stands under its name for a moment, and shrinks into its place in the list. */
  private doAniBuyBoat({ boat_id }: { boat_id: number }): void {
    const row = this.getListBoatItem(boat_id);
    // Without a row there is nowhere to land, so the refresh is sent at once; m_iRefreshState
    // would otherwise stay 1 and keep the list from being drawn.
    if (!row) return notify(TradeCommand.TRADE_MAP_REFRESH);
    const { Group_BuyBoat: boat, Lbl_BuyTitle: name } = this;
    const { x: stageX, y: stageY } = row.getIconCenterPos();
    const berth = this.globalToLocal(stageX, stageY);
    // Wraps the sprites in a function, so that they start when the chain reaches its call and not
    // while it is being built.
    const run =
      (...sprites: EImageSprite[]) =>
      (): void => {
        for (const sprite of sprites) ImageEffect.runAction(sprite);
      };
    // Sends the boat back to OFFING for the next flight, and lifts the mask that lay over the view
    // during this one.
    const landed = (): void => {
      Object.assign(boat, OFFING, { visible: false });
      this.Layer_Mask.visible = this.Group_BuyTitle.visible = false;
      ImageEffect.runAction(this.eSmallFire);
      row.doAniIcon();
    };
    const showCovering = this.hideCovering();
    this.eRipple.x = boat_id === 4 || boat_id === 5 ? -120 : -147;
    this.Layer_Mask.visible = this.Group_BuyTitle.visible = true;
    name.text = text(BOAT_NAME + boat_id);
    this.Img_BuyBoat.source = IconHelper.getBigBoatIcon(boat_id);
    Object.assign(this.eSmallFire, berth);
    ImageEffect.runAction(this.eRipple);
    Sound.loadSound('TradeBuy1', true);

    const track = (target: DisplayObject): NTweenAction => NTweenAction.create(target).set();
    // prettier-ignore
    {
      // The numbers after wait and next rise along each chain, and the chains meet at common marks
      // such as 31, 180 and 214; moving one of these means moving it in the others too. Here the
      // boat slides in to 355, settles at 375, rises to 590 and shrinks onto its berth.
      track(boat).orderTo(OFFING.x, OFFING.y).scaleTo(70).wait(5).next(25).orderToX(355).scaleTo(150)
        .next(31).orderToX(375).call(run(this.eHalo, this.eHaloPao))
        .wait(180).next(200).orderToY(590).scaleTo(180).next(214).scaleTo(57).orderTo(berth.x, berth.y).play();
      // A second chain on the same boat, for its alpha alone, while the first keeps to place and
      // scale. It has the last mark of all, 219, and therefore carries landed.
      track(boat).alphaTo(0).wait(5).next(12).alphaTo(1)
        .wait(200).call(() => Sound.loadSound('EffXiu', true)).next(219).alphaTo(0).play(landed);
      track(this.Group_Halo).scaleTo(100).alphaTo(0).wait(31).next(51).alphaTo(1).wait(170).next(180).scaleTo(10).play();
      track(this.Img_BuyTitleBg).alphaTo(0).scaleToX(20).wait(46).next(53).alphaTo(1).scaleToX(100)
        .wait(180).next(214).alphaTo(0).play();
      track(name).scaleTo(30).wait(50).next(60).scaleTo(200).call(run(this.eYanhua, this.eFireworks))
        .next(67).scaleTo(80).next(72).scaleTo(100).play();
      // Fades the name while the chain above changes its size. It ends at 214, so the harbour's
      // tabs return just before landed clears up at 219.
      track(name).alphaTo(0).wait(50).next(72).alphaTo(1).wait(180).next(214).alphaTo(0).play(showCovering);
    }
  }

  /** A harbour's tabs step aside for the boat whose lease was renewed from there. Gives the way to bring them back. */
  private hideCovering(): Stop {
    const panel = UpManager.CurrentPanel;
    // With nothing to hide the caller still gets a function, and need not check before passing it
    // on.
    if (!panel || panel === this) return () => {};
    panel.visible = UpManager.IsClickBackClose = false;
    UpManager.mask(false);
    // A covered map takes no touches, and must not let them through to the city.
    UpManager.showTransMask();
    // Registered with atEnd, so the tabs also come back if the view ends in the middle of the
    // flight.
    return this.atEnd(() => {
      UpManager.hideTransMask();
      // If another panel has become current meanwhile, the hidden one and the mask are left alone.
      if (UpManager.CurrentPanel !== panel) return;
      panel.visible = UpManager.IsClickBackClose = true;
      UpManager.mask(true);
    });
  }
}
