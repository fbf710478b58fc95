/*
 * Lists what a boat can trade in the harbour where it lies, sends it on its way, and plays the
 * effects of a purchase and of smuggled cargo that got through. The view keeps only the ids of
 * boat and port: a refresh looks both up in TradeData, turns them into rows through rowsFor, and
 * hands the rows to the list. Commands heard in prepare start either such a refresh or an effect,
 * and a flight of goods ends in a refresh too. TradeStoreDetail builds on this class by replacing
 * prepare and rowsFor, so the order of calls in onCreate holds for both tabs.
 */
import type { EImageSprite } from '../../anim/images/EImageSprite.ts';
import { Config } from '../../core/tables/Config.ts';
import { Utils } from '../../core/Utils.ts';
import { notify } from '../../core/words.ts';
import type { DisplayObject } from '../../engine/display/DisplayObject.ts';
import type { Group } from '../../engine/display/Group.ts';
import type { Point } from '../../engine/geometry.ts';
import type { Image } from '../../engine/kit/Image.ts';
import type { Scroller } from '../../engine/kit/Scroller.ts';
import { Tween } from '../../engine/time/Tween.ts';
import { lumo } from '../../lumo.ts';
import type { ComButton } from '../../ui/controls/ComButton.ts';
import { BasePanel } from '../../ui/panel/BasePanel.ts';
import type { ListBox } from '../../ui/pieces/ListBox.tsx';
import { type FlyingGoods, TradeCommand } from '../TradeCommand.ts';
import { TradeData } from '../TradeData.ts';
import { type BoatAtPort, type BoatRecord, TradeMapState } from '../tradeTypes.ts';
import { harbourRows, type Hold, type PortRow } from './goodsRows.ts';
import { TradeGoodsItem } from './TradeGoodsItem.ts';

/** Where the smuggler's stamp comes to rest. */
const STAMP_Y = 430;

/**
 * Makes a new object, so adding the capacity leaves the record in TradeData untouched.
 */
const holdOf = (boat: BoatRecord): Hold => ({ ...boat, capacity: Config.TradeBoat[boat.boat_id].Capacity });

/** What a harbour sells to a boat that lies there, and what it buys from it. */
export class TradePortView extends BasePanel<BoatAtPort> {
  declare m_pPortTopInfo: InstanceType<typeof lumo.TradePortTopBoatInfo>;
  declare itemList: ListBox<PortRow>;
  declare m_pScroll: Scroller;
  declare m_pButton: ComButton;
  /** The groups of the effects have no size: what they hold lies around their place. */
  declare Eff_Group_Goods: Group;
  declare Eff_GoodsBg: Image;
  declare Eff_GoodsIcon: Image;
  declare Group_Halo: Group;
  declare grpBurst: Group;
  declare grpLightning: Group;
  declare Lbl_SmugglingNode: Group;

  /**
   * Set in prepare, which a subclass replaces, so each tab must make its own burst there.
   */
  protected m_pSpirte!: EImageSprite;
  /**
   * Made and played by the harbour tab alone; the warehouse tab neither sets it nor hears the
   * command that needs it.
   */
  private lightning!: EImageSprite;

  constructor(berth: BoatAtPort) {
    super(berth);
    // Shared state: TradeData is told the port before the skin is set up, and the warehouse tab
    // inherits this.
    TradeData.cur_port_id = berth.port_id;
    this.initApp('trade/PortInfo/TradePortViewSkin');
  }

  override onCreate(): void {
    super.onCreate();
    this.itemList.list.virtual = false;
    this.itemList.rowClass = TradeGoodsItem;
    this.tap(this.m_pButton, this.setSail);
    // The listeners and sprites are in place before the first filling of the list.
    this.prepare();
    this.onrefresh();
  }

  /** Loads the tab's effects, and listens for what plays them. */
  protected prepare(): void {
    this.m_pSpirte = this.spriteAround(this.grpBurst, lumo.ImageEffectType.Eff_BuyGoods);
    this.lightning = this.spriteAround(this.grpLightning, lumo.ImageEffectType.Eff_lightning);
    this.hear(TradeCommand.REFRESH_TRADE_PORT_DELIVERY, () => this.onrefresh());
    this.hear(lumo.MenuCommand.UPDATEINFO, this.followCash);
    this.hear(TradeCommand.Anim_Buy_Goods, this.playPurchase);
    this.hear(TradeCommand.Anim_Smuggling, this.playSmuggling);
  }

  private get boat(): BoatRecord | undefined {
    // Looked up at each use, because an answer may put another record into the list. It is
    // undefined as long as the list lacks the boat.
    return TradeData.boat_list[this.viewData.boat_id];
  }

  override onrefresh(): void {
    const { boat } = this;
    // Without a record the tab stays as it is, and a later refresh command fills it.
    if (!boat) return;
    this.m_pPortTopInfo.onrefresh(boat.boat_id);
    this.refreshGoodsInfo(holdOf(boat));
    // Comes last, since getGuideNode reads the rows that were just filled in.
    this.showGuideWithType(lumo.GuideUI.TradePortView);
  }

  private refreshGoodsInfo(hold: Hold): void {
    this.itemList.items = this.rowsFor(hold).map((row) => ({ ...row, scroll_view: this.m_pScroll }));
    this.itemList.validateNow();
  }

  /** A sale may be paid for after its answer. The rows keep their places: a finger may be on its way to one. */
  private followCash(): void {
    const { boat } = this;
    // While is_buy is set the rows are left alone.
    if (!boat || TradeData.is_buy) return;
    const rows = this.rowsFor(holdOf(boat));
    // The items get the new figures but are not put in a new order. harbourRows sorts by quantity,
    // so cash alone can swap rows: with no cash, goods at 100 and at 50 both allow 0 and keep
    // their order, while 30,000 allows 300 and 600 and puts the cheaper first.
    for (const item of this.itemList.list.visibleRows as TradeGoodsItem[]) item.followCash(rows);
  }

  /**
   * The one source of rows for onrefresh and followCash; a subclass overrides it to list something
   * else. A port that is not yet in port_list gives an empty list.
   */
  protected rowsFor(hold: Hold): PortRow[] {
    const port = TradeData.port_list[this.viewData.port_id];
    return port ? harbourRows(hold, port, lumo.RoleData.Cash) : [];
  }

  private setSail(): void {
    const { boat } = this;
    lumo.TaskGuide.hideArrow();
    // A boat still taking on supplies opens the countdown instead, and this panel stays open
    // beneath it. An end equal to the server's time counts as over.
    if (boat && boat.supply_time_end > Utils.getServerTime()) return notify(TradeCommand.TRADE_BOAT_SHIPCD, boat);
    // The map gets a copy of the two ids, not the panel's own object.
    notify(TradeCommand.TRADE_MAP_SWITCH_STATE, { map_state: TradeMapState.TRAVEL, view_data: { ...this.viewData } });
    lumo.UpManager.close();
  }

  /**
   * Picks the control that the guide points at: the first goods row's button if there is something
   * to sell, the sail button if the boat is laden, or else the first row's button again. Row 0 is
   * a heading, hence row 1.
   */
  override getGuideNode(): DisplayObject | null {
    const first = this.itemList.list.rowAt(1) as TradeGoodsItem | null;
    if (TradeData.haveSellNum()) return first?.getButton() ?? null;
    if (this.boat?.goods_num) return this.m_pButton;
    const slider = first?.getSlider();
    // Asking for the node has a side effect here: a slider at 0 goes to its maximum, so that the
    // button pointed at has a quantity to buy. An amount already chosen stays.
    if (slider && !slider.value) slider.value = slider.maximum;
    return first?.getButton() ?? null;
  }

  // ── Effects ────────────────────────────────────────────────────────────────────────────────────────────────────

  protected spriteAround(place: Group, effect: string, scale = 1): EImageSprite {
    // Centred on a group without size, the sprite has its middle at the group's own position, so
    // moving the group moves the effect.
    return Object.assign(this.addSprite(effect, place, { scale }), { horizontalCenter: 0, verticalCenter: 0 });
  }

  /** Readies the flying goods, and gives the row's and the boat's place in the tab. */
  protected beginFlight({ goods_id, goods_pos }: FlyingGoods): [row: Point, boat: Point] {
    // All flights share one group, so an earlier one must let go of it before the next moves it.
    Tween.removeTweens(this.Eff_Group_Goods);
    this.Eff_GoodsIcon.source = lumo.IconHelper.getTradeGoodsIcon(goods_id);
    lumo.Sound.loadSound('EffXiu', true);
    const boat = this.m_pPortTopInfo.getBoatIconCenterPos();
    // Both places come in global coordinates, while the effect groups are placed in the tab's own.
    return [this.globalToLocal(goods_pos.x, goods_pos.y), this.globalToLocal(boat.x, boat.y)];
  }

  protected endFlight(): void {
    this.Eff_Group_Goods.visible = false;
    lumo.Sound.loadSound('Good2', true);
    this.onrefresh();
  }

  /** The goods are tossed up from their row, and drop into the boat. */
  private playPurchase(goods: FlyingGoods): void {
    const [row, boat] = this.beginFlight(goods);
    // Object.assign returns its target, so this is the group itself, already moved to the row.
    const flying = Object.assign(this.Eff_Group_Goods, { x: row.x, y: row.y });
    const burst = (): void => {
      // Reads the position when it is called, at the end of the first leg, and not where the
      // flight began.
      Object.assign(this.grpBurst, { x: flying.x, y: flying.y });
      lumo.ImageEffect.runAction(this.m_pSpirte);
    };
    const { NTweenAction } = lumo;
    // Movement and fading run as two tracks on one group, because their steps fall at different
    // times.
    const [track, fade] = [NTweenAction.create(flying, -390, 86), NTweenAction.create(flying)];
    track.set().scaleTo(100).wait(10).next(32).offsetTo(-371, 590).scaleTo(200).call(burst);
    track.next(50).orderTo(boat.x, boat.y).scaleTo(50).play(this.endFlight, this);
    fade.set().alphaTo(1).wait(47).next(50).alphaTo(0).play();
    this.m_pPortTopInfo.doBoatAnim();
  }

  private playSmuggling(): void {
    // Position and alpha are set afresh, so a stamp that interrupts an earlier one starts the same
    // way.
    const stamp = Object.assign(this.Lbl_SmugglingNode, { y: STAMP_Y, alpha: 0 });
    Tween.removeTweens(stamp);
    lumo.Sound.loadSound('Smuggling', true);
    const { NTweenAction } = lumo;
    const [track, fade] = [NTweenAction.create(stamp, 0, 215), NTweenAction.create(stamp)];
    // The last offset equals the 215 given to create, which brings the stamp back to STAMP_Y.
    // Measured from there it starts at 97, swings to -10, then to 8, and settles at 0.
    track.set().offsetToY(312).next(30).offsetToY(205).next(40).offsetToY(223).next(50).offsetToY(215).play();
    fade.set().next(40).alphaTo(1).wait(90).next(100).alphaTo(0);
    fade.play(() => (stamp.visible = false));
    lumo.ImageEffect.runAction(this.lightning);
  }
}
