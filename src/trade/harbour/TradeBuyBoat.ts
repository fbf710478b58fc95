/*
 * Offers a boat to buy, to lease or to lease for longer, and sends the payment in the currency
 * whose button is tapped. The kind of deal is fixed when the panel opens, while each refresh reads
 * the prices from the config again and chooses between a look for cash and one for silver or gold.
 * News of the player's holdings redraws only the prices; the VIP condition is drawn on a full
 * refresh. Both buttons end in pay, which passes the deal to TradeData and leaves the panel and
 * the map to a callback.
 */
import { Config } from '../../core/tables/Config.ts';
import { Utils } from '../../core/Utils.ts';
import { notify, text } from '../../core/words.ts';
import type { DisplayObject } from '../../engine/display/DisplayObject.ts';
import type { Group } from '../../engine/display/Group.ts';
import type { Image } from '../../engine/kit/Image.ts';
import type { Label } from '../../engine/kit/Label.ts';
import { Ease } from '../../engine/time/Tween.ts';
import { lumo } from '../../lumo.ts';
import { ConfigProto } from '../../net/ConfigProto.ts';
import { isWaiting } from '../../net/request.ts';
import type { ComButton } from '../../ui/controls/ComButton.ts';
import { BasePanel } from '../../ui/panel/BasePanel.ts';
import { closeWindow } from '../../ui/panel/closeWindow.ts';
import type { Rich } from '../../ui/pieces/Rich.ts';
import { RichTextEvent } from '../../ui/text/RichTextEvent.ts';
import { TradeCommand } from '../TradeCommand.ts';
import { TradeData } from '../TradeData.ts';
import { BOAT_NAME, type BoatRecord, PORT_NAME, TradeBuyBoatType, TradeDialogButtomType } from '../tradeTypes.ts';
import { TradeUtil } from '../TradeUtil.ts';

const { TBBT_BUY, TBBT_RENT, TBBT_RELET } = TradeBuyBoatType;
const { TDBT_CASH, TDBT_SILVER, TDBT_GOLD } = TradeDialogButtomType;

const TEXT = { cost: 104104, or: 104105, vip: 104172, vipTooLow: 104173, forGood: 106105 };
/**
 * Text ids by kind of deal, then by currency. The left button uses cash or silver, the right one
 * gold.
 */
const BUTTONS = {
  [TBBT_BUY]: { cash: 106157, silver: 106161, gold: 106160 },
  [TBBT_RENT]: { cash: 106158, silver: 106163, gold: 106162 },
  [TBBT_RELET]: { cash: 106159, silver: 106165, gold: 106164 },
};

/** Buys a boat, leases it, or renews its lease. */
export class TradeBuyBoat extends BasePanel<BoatRecord> {
  declare Img_BoatIcon: Image;
  declare Lbl_Name: Label;
  declare vipLine: Group;
  declare imgVip: Image;
  declare Lbl_Vip: Rich;
  declare Lbl_TimeVal: Label;
  declare Lbl_VolumeVal: Label;
  declare Lbl_VelocityVal: Label;
  declare Lbl_Location: Label;
  declare Lbl_Cost: Rich;
  declare Btn_Left: ComButton;
  declare Btn_Right: ComButton;

  /**
   * Follows need_cash on each refresh: a boat with a cash price is sold for cash, even if the
   * config lists other prices too.
   */
  m_sBuyType: 'Cash' | 'GoldAndSilver' = 'Cash';
  /** As it was opened: a lease that is on its way shows in the record already. */
  readonly buy_boat_type = this.viewData.is_forever ? TBBT_BUY : this.viewData.is_have ? TBBT_RELET : TBBT_RENT;
  /**
   * The three prices are 0 until the first onrefresh copies them from the config. The tap handlers
   * read them at the moment of the tap, so they pay what was last shown.
   */
  need_cash = 0;
  need_silver = 0;
  need_gold = 0;

  constructor(boat: BoatRecord) {
    // This has to store the boat as viewData, because buy_boat_type above is worked out from it as
    // soon as this call returns.
    super(boat);
    this.initApp('trade/BoatInfo/TradeBuyBoatSkin');
  }

  override onCreate(): void {
    super.onCreate();
    this.tap(this.Btn_Left, () =>
      this.m_sBuyType === 'Cash' ? this.pay(TDBT_CASH, this.need_cash) : this.pay(TDBT_SILVER, this.need_silver),
    );
    this.tap(this.Btn_Right, () => this.pay(TDBT_GOLD, this.need_gold));
    this.listen(this.Lbl_Vip, RichTextEvent.Link, () => notify(lumo.MallCommand.MALL_RECHARGE));
    // Each price is coloured by what the player holds, so a change in holdings has to redraw it.
    this.hear(lumo.MenuCommand.UPDATEINFO, this.showPrices);
    // The resting height is read before the tween starts. The icon sinks by 6 and comes back, 1200
    // each way and 2400 for the full swing.
    const { y } = this.Img_BoatIcon;
    const swell = this.tween(this.Img_BoatIcon, { loop: true });
    swell.to({ y: y + 6 }, 1200, Ease.sineInOut).to({ y }, 1200, Ease.sineInOut);
    this.onrefresh();
  }

  override onrefresh(): void {
    // These come from the record the panel was opened with, while boat_list holds the current one;
    // the check below compares the two. Closing goes through later because onCreate also calls
    // this method and should finish first.
    const { boat_id, is_forever, is_have } = this.viewData;
    // Bought after all, though no answer has come.
    if (!is_have && TradeData.boat_list[boat_id]?.is_have) return void this.later(() => closeWindow(this));
    const type = Config.TradeBoat[boat_id];
    [this.need_cash, this.need_silver, this.need_gold] = [type.NeedCash, type.NeedSilver, type.NeedGold];
    this.m_sBuyType = this.need_cash ? 'Cash' : 'GoldAndSilver';
    // The skin's state is called Common where m_sBuyType says GoldAndSilver; the two names mean
    // the same case.
    this.currentState = this.need_cash ? 'Cash' : 'Common';

    this.Img_BoatIcon.source = lumo.IconHelper.getBigBoatIcon(boat_id);
    this.Lbl_Name.text = text(BOAT_NAME + boat_id);
    this.Lbl_TimeVal.text = is_forever ? text(TEXT.forGood) : lumo.TimeUtil.FormatTime5(type.HoldTime, 2);
    this.Lbl_VolumeVal.text = Utils.ConvertNumberCommon(type.Capacity);
    this.Lbl_VelocityVal.text = TradeUtil.GetBoatVelocityName(boat_id, 0);
    this.Lbl_Location.text = text(PORT_NAME + type.StartHarbour);
    this.showPrices();
    this.showVip();
    this.showGuideWithType(lumo.GuideUI.TradeBuyBoat);
  }

  private showPrices(): void {
    const { Cash, Silver, Gold, BindingGold } = lumo.RoleData;
    const price = (icon: string, amount: number, held: number): string =>
      `${icon}<color=${amount < held ? '#286892' : '#FF0000'}>${Utils.ConvertNumberCommon(amount)}</color>`;
    // A cash boat shows one price. Otherwise silver and gold stand as alternatives, each coloured
    // on its own, and bound gold counts as gold: 30 Gold and 25 BindingGold make 55 to set against
    // the gold price.
    const prices = this.need_cash
      ? price(Utils.getRichCash(), this.need_cash, Cash)
      : price(Utils.getRichSilver(), this.need_silver, Silver) +
        text(TEXT.or) +
        price(Utils.getRichGold(), this.need_gold, Gold + BindingGold);
    this.Lbl_Cost.text = `<color=#354970>${text(TEXT.cost)}</color>${prices}`;
    const { cash, silver, gold } = BUTTONS[this.buy_boat_type];
    this.Btn_Left.text = text(this.need_cash ? cash : silver);
    this.Btn_Right.text = text(gold);
  }

  private showVip(): void {
    // Without a vip number the boat asks for level 0, which a player at level 0 meets, and the
    // line stays hidden. With vip 3 and a player at level 2, the line turns red and both buttons
    // are barred.
    const { vip = 0 } = this.viewData;
    const isMet = lumo.RoleData.VipLevel >= vip;
    const line = vip ? `(${text(TEXT.vip, vip)})` : '';
    const look = isMet
      ? { textColor: 0x00e142, strokeColor: 0x0d223c }
      : { textColor: 0xff0000, strokeColor: 0x0a223f };
    Object.assign(this.Lbl_Vip.label, look);
    // Its green is made for dark ground, its red for light.
    this.imgVip.visible = isMet;
    this.vipLine.visible = vip > 0;
    // Only the unmet condition is a link; its tap is heard in onCreate and leads to the recharge
    // page.
    this.Lbl_Vip.text = isMet ? line : `<clk=vip_level>${line}</clk>`;
    this.Btn_Left.whyNot = this.Btn_Right.whyNot = isMet ? null : text(TEXT.vipTooLow);
  }

  private pay(money: TradeDialogButtomType, amount: number): void {
    const boat = this.viewData;
    // Drops the tap while a GReqTradeBuyBoat for this same boat is unanswered. One for another
    // boat does not stand in the way.
    if (isWaiting(ConfigProto.GReqTradeBuyBoat, { boat_id: boat.boat_id })) return;
    const isRenewal = this.buy_boat_type === TBBT_RELET;
    // Passed on as the callback of either request. It uses the boat held above, so the map is told
    // of the right one whatever the player is looking at by then.
    const done = (): void => {
      // The answer may come when the player has moved on. The map must not show a new boat before it has flown in.
      if (lumo.UpManager.CurrentPanel === this) lumo.UpManager.history(true, isRenewal);
      notify(TradeCommand.TRADE_MAP_BUYBOAT, { boat_id: boat.boat_id });
      notify(TradeCommand.REFRESH_TRADE_PORT_DELIVERY);
    };
    if (isRenewal) TradeData.ReqTradeContinBuyBoat(boat, money, amount, done);
    else TradeData.ReqTradeBuyBoat(boat, money, amount, done);
  }

  override getGuideNode(): DisplayObject | null {
    // The guide points to the left button only while the player has no boat.
    return TradeData.isHaveBoat() ? null : this.Btn_Left;
  }
}
