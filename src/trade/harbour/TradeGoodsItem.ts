/*
 * Draws one row of the harbour's or warehouse's list, either a heading or goods with a slider and
 * a button, and carries out the deal the button asks for. The slider holds the chosen count, and
 * each change of it rewrites the total. A tap gathers row, boat, count and icon position into one
 * Deal, which goes to one of four functions that check it and send the request. Two fields carry
 * state between fills: the time of the last delivery tap, and a key telling whether the slider
 * still stands for the same offer.
 */
import { ListItemRenderer } from '../../core/ListItemRenderer.ts';
import { ActivityTyps } from '../../core/shared/activityTypes.ts';
import { SecretarySkill } from '../../core/shared/secretaryTypes.ts';
import { Config } from '../../core/tables/Config.ts';
import { GameConfig } from '../../core/tables/GameConfig.ts';
import { Utils } from '../../core/Utils.ts';
import { notify, text } from '../../core/words.ts';
import type { Group } from '../../engine/display/Group.ts';
import type { TouchEvent } from '../../engine/events.ts';
import type { Point } from '../../engine/geometry.ts';
import type { Image } from '../../engine/kit/Image.ts';
import type { Label } from '../../engine/kit/Label.ts';
import { clock } from '../../engine/time/Clock.ts';
import { lumo } from '../../lumo.ts';
import { ConfigProto } from '../../net/ConfigProto.ts';
import { isWaiting } from '../../net/request.ts';
import type { YSilder } from '../../ui/bars/YSilder.ts';
import type { ComButton } from '../../ui/controls/ComButton.ts';
import { type FlyingGoods, TradeCommand } from '../TradeCommand.ts';
import { TradeData } from '../TradeData.ts';
import { TradeModule } from '../TradeModule.ts';
import { type BoatRecord, GOODS_NAME, TradeGoodsType } from '../tradeTypes.ts';
import { type GoodsRow, type PortRow, TradeGoodsItemType } from './goodsRows.ts';
import { TradeGoodsHeading } from './TradeGoodsHeading.ts';

/**
 * Named from the harbour's side: a sell row is what the player purchases, a buy row what the
 * player delivers. The table in act makes that turn.
 */
const { split, buy, sell, store, load } = TradeGoodsItemType;

/** By kind of row: its button, and what that says while no quantity is chosen. */
const WORDS = {
  [buy]: { button: 104252, nothing: 104284, look: 'SYellow' },
  [sell]: { button: 104251, nothing: 104283, look: 'SGreen' },
  [store]: { button: 104351, nothing: 104385, look: 'SGreen' },
  [load]: { button: 104352, nothing: 104385, look: 'SGreen' },
};
/**
 * Reasons for a row with a quantity of 0, picked by whyDisabled.
 */
const WHY_NOT = { noCash: 720205, holdFull: 104286, otherCargo: 104287, notOnBoard: 104291, noRoom: 104387 };
const NO_VOYAGE_LEFT = 104292;
/** So many goods delivered ease the harbour's inspections by one per cent. */
const GOODS_PER_PERCENT = 500;
/** A sale puts the harbour's own goods under the finger: so long a second tap is not meant for those. */
const DOUBLE_TAP = 400;

/** A beginner's first trade is at a tenth of the listed prices. */
const shownPrice = (price: number): number =>
  lumo.TaskGuidanceUtil.isInGuide(lumo.TaskKey.shipIncome) ? price / 10 : price;

/**
 * The share added to the proceeds of a delivery. The config counts in thousandths, so a Value of
 * 50 gives 0.05. Without the open skill or its config row it is 0.
 */
function secretaryBonus(): number {
  if (!lumo.SecretaryData.isOpenSkill(SecretarySkill.Trade)) return 0;
  return (GameConfig.selectOne('SecretarySkill', { Type: SecretarySkill.Trade })?.Value ?? 0) / 1000;
}

/**
 * Asked only when goods_num is 0, and the order of the checks decides the answer. For an unlocked
 * sell row, cash below the price of a single unit is the reason named first: at a price of 200,
 * 150 cash gives noCash, while 200 or more gives holdFull.
 */
function whyDisabled({ itemType, is_unlock, price = 0 }: GoodsRow): number {
  if (itemType === buy) return WHY_NOT.notOnBoard;
  if (!is_unlock) return WHY_NOT.otherCargo;
  if (itemType !== sell) return WHY_NOT.noRoom;
  return lumo.RoleData.Cash < price ? WHY_NOT.noCash : WHY_NOT.holdFull;
}

/**
 * The end time itself already counts as over. A boat owned for good has no end.
 */
const leaseIsOver = (boat: BoatRecord): boolean => !boat.is_forever && boat.hold_time_end <= Utils.getServerTime();

/** What a tap on a row's button asks for. It is taken at once: a dialog that closes fills the rows anew. */
interface Deal {
  row: GoodsRow;
  boat: BoatRecord;
  /**
   * The slider's value at the tap, kept as a plain number, so a refilled slider does not alter the
   * deal.
   */
  count: number;
  flight: FlyingGoods;
}

/** A row of the harbour's or the warehouse's goods, or the heading of such rows. */
export class TradeGoodsItem extends ListItemRenderer<PortRow> {
  declare grp_content: Group;
  declare img_bg: Image;
  declare Img_GoodsIcon: Image;
  declare name_label: Label;
  declare imgPriceIcon: Image;
  declare Lbl_SinglePrice: Label;
  declare Group_Smuggling: Group;
  declare Lbl_Smuggling: Label;
  declare m_pSlider: YSilder;
  declare Group_NumTips: Group;
  declare Lbl_NumberText: Label;
  declare Lbl_Number: Label;
  declare Lbl_TotalPriceText: Label;
  declare Lbl_TotalPrice: Label;
  declare lblTimes: Label;
  declare Img_CashIcon: Image;
  declare m_pButton: ComButton;

  heading: TradeGoodsHeading | null = null;
  /**
   * Time of the last tap on a buy row. The starting value makes the difference infinite, so a
   * first tap on another row passes the double tap check.
   */
  private soldAt = -Infinity;
  /** Which goods the slider stands for, until they are dealt in. */
  private offered = '';

  constructor() {
    super();
    this.skinName = Utils.getAppSkin('trade', 'PortInfo/TradeGoodsItemSkin');
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    this.tap(this.m_pButton, this.act);
  }

  getSlider(): YSilder {
    return this.m_pSlider;
  }

  getButton(): ComButton {
    return this.m_pButton;
  }

  /** The icon's middle, on the stage. */
  getGoodsIconPostion(): Point {
    const icon = this.Img_GoodsIcon;
    return icon.localToGlobal(icon.width / 2, icon.height / 2);
  }

  // ── Showing ────────────────────────────────────────────────────────────────────────────────────────────────────

  private get goods(): GoodsRow | null {
    // Null for a heading and for a renderer without data, so callers need a single check.
    return this.data?.itemType === split ? null : this.data;
  }

  protected override dataChanged(): void {
    const row = this.data;
    if (!row) return;
    this.grp_content.visible = row.itemType !== split;
    // The heading is built for the first split row this renderer gets; later ones only hand it new
    // data.
    if (row.itemType === split) (this.heading ??= this.addChild(new TradeGoodsHeading())).data = row;
    else this.showGoods(row);
    // Hides a heading left from earlier use when the renderer now shows goods.
    if (this.heading) this.heading.visible = row.itemType === split;
  }

  private showGoods(row: GoodsRow): void {
    const { itemType, goods_id, goods_num, is_unlock } = row;
    const isTrade = itemType === buy || itemType === sell;

    this.img_bg.source = itemType === buy && is_unlock ? 'FCommon_ListItemBg2_png' : 'FCommon_ListItemBg_png';
    this.Img_GoodsIcon.source = lumo.IconHelper.getTradeGoodsIcon(goods_id);
    this.name_label.text = text(GOODS_NAME + goods_id);
    this.imgPriceIcon.source = isTrade ? 'FCommon_Cash_png' : 'FHarbour_Crate_png';
    this.imgPriceIcon.visible = this.Lbl_SinglePrice.visible = itemType !== store;
    // A max_num takes the place of the price, even when it is 0, since only null or undefined
    // falls through to the price.
    this.Lbl_SinglePrice.text = Utils.ConvertNumberCommon(row.max_num ?? shownPrice(row.price ?? 0));
    const boat = TradeData.boat_list[row.boat_id];
    // On a buy row the goods are those in the hold, so the boat's own goods_type decides whether
    // they are marked as smuggled. If the boat carries something else, the row's type is used.
    const kind = itemType === buy && boat?.goods_id === goods_id ? boat.goods_type : row.goods_type;
    this.Group_Smuggling.visible = kind === TradeGoodsType.TGT_SELLSMUGGLED;
    for (const part of [this.Lbl_TotalPriceText, this.Img_CashIcon, this.Lbl_TotalPrice]) part.visible = isTrade;

    const why = goods_num ? null : text(whyDisabled(row));
    const button = this.m_pButton;
    button.visible = is_unlock;
    button.currentState = WORDS[itemType].look;
    button.text = text(WORDS[itemType].button);
    button.whyNot = why;

    const slider = this.m_pSlider;
    // Names the offer by boat, kind of row, goods and type. The quantity is left out on purpose of
    // the comparison: a change in amount alone is still the same offer.
    const offered = `${row.boat_id} ${itemType} ${goods_id} ${row.goods_type}`;
    // News of the harbour leave what the player has chosen.
    const count = offered === this.offered && slider.value < slider.maximum ? slider.value : goods_num;
    if (offered !== this.offered) slider.isSet = false;
    this.offered = offered;
    slider.addChangeListener(this.showQuantity, this);
    slider.setDisabled(!goods_num, why ?? '');
    slider.alpha = goods_num ? 1 : 0.4;
    slider.parentScroll = row.scroll_view ?? null;
    // The old value and maximum had to be read for count above, before this overwrites them.
    slider.maximum = goods_num;
    // For the same offer, a slider at 30 of 100 stays at 30 when 80 are on offer and drops to 20
    // when 20 are. A slider at its full 100 moves to the new full amount of 80.
    slider.value = Math.min(count, goods_num);
  }

  /** The cash allows more or less of what the harbour sells. An amount that the player has set stays. */
  followCash(rows: readonly PortRow[]): void {
    const row = this.data;
    if (row?.itemType !== sell) return;
    // Matched by goods and type together, as the type is part of what tells two offers apart.
    const offer = rows.find(
      (one): one is GoodsRow =>
        one.itemType === sell && one.goods_id === row.goods_id && one.goods_type === row.goods_type,
    );
    // An offer that is gone or unchanged leaves row and slider alone.
    if (!offer || offer.goods_num === row.goods_num) return;
    // Read before showGoods sets the slider anew. The row is then changed in place, so whoever
    // else holds this object sees the new amount too.
    const { value, maximum } = this.m_pSlider;
    row.goods_num = offer.goods_num;
    this.showGoods(row);
    // Puts a partial choice back even when act has cleared the offer key and showGoods therefore
    // began at the full amount. With 40 of 100 chosen and 30 now on offer it becomes 30; a full
    // slider is left at the new full amount.
    if (value < maximum) this.m_pSlider.value = Math.min(value, row.goods_num);
  }

  private showQuantity(): void {
    const row = this.goods;
    if (!row) return;
    const count = this.m_pSlider.value;
    // Only deliveries earn the bonus: 100 goods at 20 with a bonus of 0.05 come to 2100.
    const total = count * shownPrice(row.price ?? 0) * (row.itemType === buy ? 1 + secretaryBonus() : 1);
    this.Group_NumTips.visible = count > 0;
    this.Lbl_Number.text = String(count);
    // The beginner's tenth and the bonus can both leave fractions, hence the rounding.
    this.Lbl_TotalPrice.text = Utils.ConvertNumberCommon(Math.round(total), 0);
    // This factor is shown beside the total and is not multiplied into it.
    const times = row.itemType === buy ? lumo.LanternAndLoverData.incomeTimes(ActivityTyps.TradeAddition) : 1;
    this.lblTimes.visible = count > 0 && times !== 1;
    this.lblTimes.text = `×${times}`;
  }

  // ── Dealing ────────────────────────────────────────────────────────────────────────────────────────────────────

  private act({ at }: TouchEvent): void {
    const row = this.goods;
    const boat = row && TradeData.boat_list[row.boat_id];
    if (!row || !boat) return;
    // A tap on a buy row is noted but not held back. After one at 1000, a tap at 1300 on another
    // kind of row is dropped and one at 1400 goes through. The time belongs to this renderer, so
    // the guard works when the same renderer is filled with other goods.
    if (row.itemType === buy) this.soldAt = clock.now();
    else if (at - this.soldAt < DOUBLE_TAP) return;
    const flight = { goods_pos: this.getGoodsIconPostion(), goods_id: row.goods_id };
    // With the key cleared, the next fill treats the goods as a new offer and starts the slider at
    // the full amount.
    this.offered = '';
    const deal = { [buy]: deliver, [sell]: purchase, [store]: unload, [load]: takeOnBoard }[row.itemType];
    deal({ row, boat, flight, count: this.m_pSlider.value });
  }
}

/**
 * Not a plain test: with nothing chosen it also shows a message. The deal functions therefore ask
 * it last, after the checks that stop silently.
 */
function isChosen({ row, count }: Deal): boolean {
  if (!count) lumo.MessageTip.AddMessageInfo2Tag(WORDS[row.itemType].nothing);
  return count > 0;
}

function purchase(deal: Deal): void {
  const { row, boat, count, flight } = deal;
  if (isWaiting(ConfigProto.GReqTradeBoatBuyGoods, { boat_id: boat.boat_id })) return;
  if (leaseIsOver(boat)) return void lumo.FailGuideUtil.Instance.Show(lumo.FailGuideType.ReletBoat, boat);
  // What is already on board counts: with a capacity of 500 and 450 loaded, 50 more fit, while 60
  // would make 510 and nothing is sent.
  if (count + boat.goods_num > Config.TradeBoat[boat.boat_id].Capacity || !isChosen(deal)) return;
  // Wrapped in a function so that it can run at once or wait for the player's yes.
  const send = (): void =>
    TradeModule.ReqTradeBoatBuyGoods(boat.boat_id, row.goods_id, row.goods_type, row.price ?? 0, count, () =>
      notify(TradeCommand.Anim_Buy_Goods, flight),
    );
  // A boat with no voyages left can still be loaded, but only once the player has confirmed.
  if (TradeData.voyagesLeft(boat)) send();
  else lumo.UpManager.dialog(text(NO_VOYAGE_LEFT), (ok) => ok && send());
}

function deliver(deal: Deal): void {
  if (isWaiting(ConfigProto.GReqTradeBoatDeliverGoods, { boat_id: deal.boat.boat_id }) || !isChosen(deal)) return;
  // Noted before sending, because the player may be at another harbour when the answer comes, and
  // the eased inspection belongs to the one delivered to.
  const harbour = TradeData.cur_port_id;
  TradeModule.ReqTradeBoatDeliverGoods(deal.boat.boat_id, deal.count, () => {
    const port = TradeData.port_list[harbour];
    // Only full lots of 500 count: 1250 goods take off 2, and from 1 the result stops at 0. The
    // figure is changed before the notice below, so listeners that redraw find the new one.
    if (port) port.investigate = Math.max(0, port.investigate - Math.floor(deal.count / GOODS_PER_PERCENT));
    notify(TradeCommand.REFRESH_TRADE_PORT_DELIVERY);
  });
}

function unload(deal: Deal): void {
  const { row, boat, count, flight } = deal;
  // Until the goods have landed, the row still offers what has left the boat.
  if (
    isWaiting(ConfigProto.GReqTradeBoatUnloadGoods, { boat_id: boat.boat_id }) ||
    count > boat.goods_num ||
    !isChosen(deal)
  )
    return;
  // The flight uses the icon position measured at the tap, since the rows may have been refilled
  // by the time the answer starts the animation.
  TradeModule.ReqTradeBoatUnloadGoods(boat.boat_id, count, row.goods_id, row.goods_type, () =>
    notify(TradeCommand.Anim_Save_Goods, flight),
  );
}

function takeOnBoard(deal: Deal): void {
  const { row, boat, count } = deal;
  // An ended lease stops loading here as it stops a purchase, and points the player to renewal.
  // The functions deliver and unload make no such check, so cargo can still leave the boat.
  if (leaseIsOver(boat)) return void lumo.FailGuideUtil.Instance.Show(lumo.FailGuideType.ReletBoat2, boat);
  if (isWaiting(ConfigProto.GReqTradeBoatLoadGoods, { boat_id: boat.boat_id }) || !isChosen(deal)) return;
  // No goods fly here, so the deal's flight goes unused and the answer only refreshes the
  // warehouse details.
  TradeModule.ReqTradeBoatLoadGoods(boat.boat_id, row.goods_id, row.goods_type, count, () =>
    notify(TradeCommand.REFRESH_TRADE_STORE_DETAIL),
  );
}
