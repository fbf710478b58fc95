/*
 * Runs the popup in which one side of a trade is entered, or an open order of that side is
 * cancelled. The side given to the constructor picks the texts, the limits, the rounding and the
 * request. Typing goes through cap() to showTotal(), while a refresh of the stock goes to
 * onrefresh(), which swaps the entry fields for the open order and leaves what was typed alone.
 * Both fields are read as a hundred times what was typed: the price in hundredths, the lots as
 * shares.
 */
import { MoneyEvent } from '../../../core/MoneyEvent.ts';
import { MoneyManager } from '../../../core/MoneyManager.ts';
import { MoneyTypeConfig } from '../../../core/MoneyTypeConfig.ts';
import { Utils } from '../../../core/Utils.ts';
import { text } from '../../../core/words.ts';
import type { Group } from '../../../engine/display/Group.ts';
import type { Label } from '../../../engine/kit/Label.ts';
import { TextInput } from '../../../engine/kit/TextInput.ts';
import type { ComButton } from '../../../ui/controls/ComButton.ts';
import { BasePanel } from '../../../ui/panel/BasePanel.ts';
import type { Rich } from '../../../ui/pieces/Rich.ts';
import { MessageTip } from '../../../ui/tips/MessageTip.ts';
import type { UpgradeCom } from '../../../ui/upgrade/UpgradeCom.ts';
import { BourseCommand } from '../BourseCommand.ts';
import { BourseData } from '../BourseData.ts';
import { BourseModel } from '../BourseModel.ts';
import { BourseTradeType, LOT } from '../bourseTypes.ts';
import { BourseUtil } from '../BourseUtil.ts';
import { bourseSetting } from '../tables.ts';
import { showLines } from '../terms.ts';
import type { BourseStockHeader } from './BourseStockHeader.ts';

const { Buy } = BourseTradeType;
const TEXT = { noQuantity: 56014, total: 420738, cancel: 420752 };
/** By side. The three rules follow the text of their title. */
const SIDES = [
  { rules: 420732, price: 420736, quantity: 420737, worth: 420738, action: 420781, noPrice: 420753 },
  { rules: 420742, price: 420746, quantity: 420747, worth: 420748, action: 420782, noPrice: 420754 },
];

/** A hundred times what was typed. The point is moved in the text, where 0.58 is exactly 58; no number counts as 0. */
const hundredfold = (typed: string): number => Number(`${typed}e2`) || 0;

/**
 * The price is in hundredths, so 1234 for 250 shares comes to 1234 × 250 / 100 = 3085.
 */
const sumLine = (caption: number, price: number, shares: number): string =>
  `${text(caption)}  ${Utils.getColorStr(Utils.ConvertNumberCommon((price * shares) / 100, 2), '#229E0C')}`;

/** Places an order of one side, or cancels the one that is open. */
export class EquityMarketBuy extends BasePanel<BourseTradeType> {
  declare header: BourseStockHeader;
  declare groupEntry: Group;
  declare lblPriceCaption: Label;
  declare inputPrice: TextInput;
  declare lblLotsCaption: Label;
  declare inputLots: TextInput;
  declare lblTotal: Rich;
  declare groupCancel: Group;
  declare lblOrderPrice: Label;
  declare lblOrderLots: Label;
  declare lblOrderWorth: Rich;
  declare rules: UpgradeCom;
  declare btnAction: ComButton;

  private readonly words: (typeof SIDES)[number];

  constructor(private readonly tradeType: BourseTradeType) {
    super(tradeType);
    this.words = SIDES[tradeType];
    this.initApp('Bourse/EquityMarketBuySkin');
  }

  override onCreate(): void {
    super.onCreate();
    const { rules, price, quantity } = this.words;
    showLines(
      this.rules,
      rules,
      [1, 2, 3].map((n) => text(rules + n)),
    );
    this.rules.setItemTextAttr({ size: 22 });
    this.lblPriceCaption.text = text(price);
    this.lblLotsCaption.text = text(quantity);
    // now_price is in whole units already, unlike an order's price, so it goes into the field
    // unconverted.
    this.inputPrice.text = String(BourseData.curStock?.now_price ?? '');
    this.inputLots.text = '0';
    this.listen(this.inputPrice, TextInput.CHANGE, () => this.cap(this.inputPrice, bourseSetting('Max_Buy_Price')));
    // Quota and position count shares while the field counts lots, hence the division. mostShares
    // is read again at each change, as both can move while the popup is open.
    this.listen(this.inputLots, TextInput.CHANGE, () => this.cap(this.inputLots, this.mostShares / LOT));
    this.tap(this.btnAction, this.act);
    this.hear(BourseCommand.StockDetailRefresh, this.onrefresh);
    // No change has reached cap() yet, so the first total is drawn here.
    this.showTotal();
    this.onrefresh();
  }

  override onrefresh(): void {
    if (!BourseData.curStock) return;
    const { words } = this;
    const order = BourseData.getStockOrder(this.tradeType);
    this.header.show(BourseData.curStock);
    this.groupEntry.visible = !order;
    this.groupCancel.visible = Boolean(order);
    this.btnAction.text = text(order ? TEXT.cancel : words.action);
    // Without an order its labels keep their old text, unseen inside the hidden groupCancel.
    if (!order) return;
    this.lblOrderPrice.text = `${text(words.price)}  ${BourseUtil.ConvertPrice(order.price)}`;
    this.lblOrderLots.text = `${text(words.quantity)}  ${BourseUtil.ConvertStockNum(order.num)}`;
    this.lblOrderWorth.text = sumLine(words.worth, order.price, order.num);
  }

  private get mostShares(): number {
    // A buyer is held to the quota left, a seller to the shares held; with no stock loaded a
    // seller can offer none.
    return this.tradeType === Buy ? BourseData.quotaLeft : (BourseData.curStock?.position ?? 0);
  }

  /** In hundredths: a buyer's is cut, a seller's rounded. */
  private get price(): number {
    // 1.239 becomes 123 for a buyer and 124 for a seller.
    return (this.tradeType === Buy ? Math.floor : Math.round)(hundredfold(this.inputPrice.text));
  }

  private get shares(): number {
    // Parts of a share are dropped: 2.505 lots are 250 shares.
    return Math.floor(hundredfold(this.inputLots.text));
  }

  private cap(field: TextInput, most: number): void {
    // Text that is no number compares as false and stays; hundredfold() then counts it as 0.
    if (Number(field.text) > most) field.text = String(most);
    this.showTotal();
  }

  private showTotal(): void {
    this.lblTotal.text = sumLine(TEXT.total, this.price, this.shares);
  }

  private act(): void {
    if (!BourseData.curStock) return;
    const { stock_id } = BourseData.curStock;
    // The getters are read once, so the order goes out with the price and shares that were
    // checked, even if place() runs later.
    const { tradeType, price, shares } = this;
    const order = BourseData.getStockOrder(tradeType);
    // The request takes the price in whole units: 1234 goes out as 12.34.
    const place = () => BourseModel.GReqBuySellStockForClient(stock_id, price / 100, shares, tradeType);
    // Cancelling comes first, so whatever the hidden fields hold cannot block it.
    if (order) BourseModel.GReqCancelOrderForClient(order.order_id, stock_id, tradeType);
    else if (price <= 0) MessageTip.AddMessageInfo(text(this.words.noPrice));
    else if (shares <= 0) MessageTip.AddMessageInfo(text(TEXT.noQuantity));
    else if (tradeType === Buy)
      MoneyManager.MoneyCheck(MoneyTypeConfig.MTC_CASH, (price * shares) / 100, MoneyEvent.BourseBuy, place);
    else place();
  }
}
