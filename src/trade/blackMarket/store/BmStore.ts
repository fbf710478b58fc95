/*
 * Runs the black coin store: it asks for the stock, shows it in the cells and sends purchases and
 * paid renewals to the model. What is on sale and the coins in hand come together in
 * REFRESH_STOREVIEW, and showStock keeps both for the checks in offer. A change to a single item
 * does not touch the cells directly but asks for the whole stock again.
 */
import { MoneyEvent } from '../../../core/MoneyEvent.ts';
import { MoneyTypeConfig } from '../../../core/MoneyTypeConfig.ts';
import { notify, rich, text } from '../../../core/words.ts';
import type { Group } from '../../../engine/display/Group.ts';
import type { Label } from '../../../engine/kit/Label.ts';
import { lumo } from '../../../lumo.ts';
import type { BlackMarketSlot, GResBtOpenShop } from '../../../net/messages.ts';
import type { ComButton } from '../../../ui/controls/ComButton.ts';
import { BasePanel } from '../../../ui/panel/BasePanel.ts';
import { BlackMarketCommand } from '../BlackMarketCommand.ts';
import { BlackMarketData } from '../BlackMarketData.ts';
import { BlackMarketModel } from '../BlackMarketModel.ts';
import { explainRoom } from '../tour.ts';
import type { BmStoreCell } from './BmStoreCell.ts';

const TEXT = { renewal: 690601, question: 690604, coinsShort: 690607 };

/** Nine things for black coins, renewed by the hour or for gold. */
export class BmStore extends BasePanel {
  declare m_pBlackMoney: Label;
  declare m_ItemGroup: Group;
  declare m_pRefreshTime: Label;
  declare m_pRefreshBtn: ComButton;
  declare m_pRecordBtn: ComButton;

  money = 0;
  /**
   * The stock as last told; a cell and its goods share the same index.
   */
  private goods: BlackMarketSlot[] = [];

  constructor() {
    super();
    this.initApp('BlackMarket/BmStoreSkin');
  }

  get cells(): readonly BmStoreCell[] {
    return this.m_ItemGroup.children as readonly BmStoreCell[];
  }

  override onCreate(): void {
    super.onCreate();
    const price = { money: MoneyTypeConfig.MTC_GOLD, amount: BlackMarketData.setting('Shop_Refresh_Need_Gold') };
    // The setting is in seconds and is shown in whole hours, rounded up: 5400 reads as 2.
    this.m_pRefreshTime.text = text(TEXT.renewal, Math.ceil(BlackMarketData.setting('Shop_Refresh_Time') / 3600));
    // The button and the check below use the same price, so what is shown is what is asked for.
    this.m_pRefreshBtn.price = { ...price, reason: MoneyEvent.StaffTrain };
    this.tap(this.m_pRefreshBtn, () =>
      lumo.MoneyManager.MoneyCheck(price.money, price.amount, MoneyEvent.StaffTrain, () =>
        BlackMarketModel.GReqRefreshBtShop(),
      ),
    );
    this.tap(this.m_pRecordBtn, () => notify(BlackMarketCommand.CHANGE_RECORD));
    this.cells.forEach((cell, index) => this.tap(cell, () => this.offer(index), { spring: true }));
    this.hear(BlackMarketCommand.REFRESH_STOREVIEW, this.showStock);
    this.hear(BlackMarketCommand.REFRESH_SHOPITEM, () => BlackMarketModel.GReqBtOpenShop());
    // Sent only after both listeners are in place.
    BlackMarketModel.GReqBtOpenShop();
    explainRoom();
  }

  private showStock({ shop_bean_show, black_money }: GResBtOpenShop): void {
    this.goods = shop_bean_show;
    // An answer may come without black_money; the last known amount then stands.
    this.money = black_money ?? this.money;
    this.m_pBlackMoney.text = lumo.Utils.ConvertNumberCommon(this.money);
    // With fewer goods than cells, the cells left over are given undefined.
    this.cells.forEach((cell, index) => cell.show(this.goods[index], this.money));
  }

  /**
   * Asks before buying. The slot is remembered from the tap, while this.goods may be replaced
   * before the answer, so the two are compared. The model is given the place counted from 1: the
   * first cell, index 0, is sent as 1.
   */
  private offer(index: number): void {
    const slot = this.goods[index];
    // A tap on a cell that has no goods does nothing.
    if (!slot) return;
    const price = lumo.Utils.ConvertNumberCommon(slot.need_coin);
    const question = rich(TEXT.question, price, lumo.IconHelper.getItemName(slot.item_id));
    lumo.UpManager.dialog(question, (agreed) => {
      if (!agreed) return;
      // The stock may have been renewed behind the question: a yes is not for what lies there now.
      if (this.goods[index]?.item_id !== slot.item_id || this.goods[index].need_coin !== slot.need_coin) {
        lumo.MessageTip.AddMessageError2Tag('refused.slotSold');
      } else if (slot.need_coin > this.money) lumo.MessageTip.AddMessageError2Tag(TEXT.coinsShort);
      else BlackMarketModel.GReqBtBuyCommodity(index + 1);
    });
  }
}
