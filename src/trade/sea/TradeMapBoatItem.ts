/*
 * Shows a boat's picture, load and state, and turns a tap into the notification that fits the
 * state. Drawing comes first: dataChanged works out the state and keeps it both here and in
 * TradeData, and onTap relies on the copy kept here. While a finger is down on the item, a flag in
 * TradeModule keeps the sea map from being dragged along. After a purchase, the landing animation
 * ends by asking for a refresh of the map.
 */
import { NTweenAction } from '../../anim/actions/NTweenAction.ts';
import { ListItemRenderer } from '../../core/ListItemRenderer.ts';
import { Config } from '../../core/tables/Config.ts';
import { notify, text } from '../../core/words.ts';
import type { Group } from '../../engine/display/Group.ts';
import { TouchEvent } from '../../engine/events.ts';
import type { Point } from '../../engine/geometry.ts';
import type { Image } from '../../engine/kit/Image.ts';
import type { Label } from '../../engine/kit/Label.ts';
import { lumo } from '../../lumo.ts';
import { IconHelper } from '../../ui/icons/IconHelper.ts';
import type { Meter } from '../../ui/pieces/Meter.tsx';
import type { Rich } from '../../ui/pieces/Rich.ts';
import { TradeCommand } from '../TradeCommand.ts';
import { TradeData } from '../TradeData.ts';
import { TradeModule } from '../TradeModule.ts';
import { BOAT_NAME, type BoatRecord, TradeBoatState } from '../tradeTypes.ts';
import { comeToRest, hop, isWaitingState, voyageCount } from './badges.ts';

/**
 * Both sets name the same two colours, so that assigning one leaves nothing of the other on a
 * reused item.
 */
const VIP_MET = { textColor: 0x00e142, strokeColor: 0x0d223c };
const VIP_UNMET = { textColor: 0xff0000, strokeColor: 0x0a223f };

/** One boat of the fleet, owned or not. A tap buys it, finds it at sea, or opens its harbour. */
export class TradeMapBoatItem extends ListItemRenderer<BoatRecord> {
  declare ContentGroup: Group;
  declare Lbl_Name: Label;
  declare Img_Icon: Image;
  declare m_pBar: Meter;
  declare Lbl_Count: Rich;
  declare Img_State: Image;
  declare imgVip: Image;
  declare Lbl_VipNeed: Label;

  isEnable = true;
  boat_state = TradeBoatState.NotOwned;
  /**
   * Where the state badge rests, read before it first hops.
   */
  private readonly originY: number;

  constructor() {
    super();
    this.skinName = 'trade/TradeMap/TradeMapBoatItemSkin';
    // Only after skinName is set is there an Img_State to read.
    this.originY = this.Img_State.y;
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    this.tap(this.ContentGroup, this.onTap);
    const freeMap = (): boolean => (TradeModule.m_bCanMoveMap = true);
    // SeaMediator asks this flag before each drag step, so the map stays still under the finger.
    this.listen(this, TouchEvent.BEGIN, () => (TradeModule.m_bCanMoveMap = false));
    for (const type of [TouchEvent.END, TouchEvent.CANCEL, TouchEvent.RELEASE_OUTSIDE])
      this.listen(this, type, freeMap);
    // An item taken away under a finger may not hear the touch end, and the map would stay locked.
    this.atEnd(freeMap);
  }

  protected override dataChanged(): void {
    const boat = this.data;
    if (!boat) return;
    const { boat_id, is_have, goods_num, vip = 0 } = boat;
    // The shared map is written before the notification at the end goes out, so its listeners find
    // the new state.
    const state = (this.boat_state = TradeData.boatStateMap[boat_id] = TradeData.stateOf(boat));
    this.Lbl_Name.text = text(BOAT_NAME + boat_id);
    this.Img_Icon.source = IconHelper.getBigBoatIcon(boat_id, !is_have);
    this.m_pBar.visible = this.Img_State.visible = is_have;
    this.m_pBar.progress = [goods_num, Config.TradeBoat[boat_id].Capacity];
    this.Lbl_Count.text = is_have ? voyageCount(boat) : '';
    // Its green is made for dark ground, its red for light.
    this.imgVip.visible = !is_have && lumo.RoleData.VipLevel >= vip;
    this.Lbl_VipNeed.text = is_have ? '' : `VIP${vip}`;
    Object.assign(this.Lbl_VipNeed, lumo.RoleData.VipLevel >= vip ? VIP_MET : VIP_UNMET);
    // A boat not owned keeps the old picture, which is hidden anyway.
    if (is_have) this.Img_State.source = IconHelper.getTradeBoatStateIcon(state);
    // The item may have been hopping for its former data. The badge goes back to originY first, so
    // that a new hop starts from there and a boat that no longer waits stands still.
    comeToRest(this.Img_State, this.originY);
    if (isWaitingState(state)) hop(this.Img_State);
    // Goes out once for each item drawn, so a list of six boats sends six.
    notify(TradeCommand.REFRESH_TRADE_BOAT_STATE);
  }

  /**
   * Blocks taps only; the look of the item does not change.
   */
  setEnable(isEnable: boolean): void {
    this.isEnable = isEnable;
  }

  getIconCenterPos(): Point {
    return this.Img_Icon.localToGlobal(this.Img_Icon.width / 2, this.Img_Icon.height / 2);
  }

  /** The boat that was bought has landed here. */
  doAniIcon(): void {
    if (this.data) this.Img_Icon.source = IconHelper.getBigBoatIcon(this.data.boat_id);
    // The icon swells to 120 and settles at 100, and only then is the map refreshed.
    NTweenAction.create(this.Img_Icon, 0, 0, true)
      .next(5)
      .scaleTo(120)
      .next(10)
      .scaleTo(100)
      .play(() => notify(TradeCommand.TRADE_MAP_REFRESH));
  }

  private onTap(): void {
    const boat = this.data;
    // Taps count only while TradeData.map_state is unset; this is not the view's own map_state.
    if (!boat || !this.isEnable || TradeData.map_state) return;
    const { boat_id, end_harbour: port_id } = boat;
    // Buying hands over the whole record, the other two only ids. For a boat in harbour,
    // end_harbour is the harbour to open.
    if (this.boat_state === TradeBoatState.NotOwned) notify(TradeCommand.TRADE_BOAT_BUY, boat);
    else if (this.boat_state === TradeBoatState.AtSea) notify(TradeCommand.TRADE_MAP_LOCATION, boat_id);
    else notify(TradeCommand.TRADE_PORT_DETAIL, { port_id, boat_id });
  }
}
