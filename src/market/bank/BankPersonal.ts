/*
 * Shows what the next purchase of silver and of cash gives and costs, and buys it with gold. The
 * display and the purchase both find their price row through tierOf, so the price on the label and
 * the price that is checked follow the same purchase count. A purchase must pass the gold check
 * and then the pause check before it goes to BankData. The multiple in the answer decides whether
 * a celebration starts or the panel is redrawn at once.
 */
import { IEffectType } from '../../anim/celebration/IEffectType.ts';
import { MoneyEvent } from '../../core/MoneyEvent.ts';
import { MoneyTypeConfig } from '../../core/MoneyTypeConfig.ts';
import { text } from '../../core/words.ts';
import type { Label } from '../../engine/kit/Label.ts';
import { lumo } from '../../lumo.ts';
import { letGo } from '../../net/holds.ts';
import type { ComButton } from '../../ui/controls/ComButton.ts';
import { BasePanel } from '../../ui/panel/BasePanel.ts';
import { BankCommand } from './BankCommand.ts';
import { BankData } from './BankData.ts';
import { ConfigBankPurchase } from './ConfigBankPurchase.ts';
import { BankGoods } from './terms.ts';

const MULTIPLES = 740484;
const CLOSED_FOR_NOW = 740500;
const [AFFORDABLE, TOO_DEAR] = [0x8a7452, 0xfe0000];

/**
 * Gives undefined when the table has no row for the count, so both callers have to cope with a
 * missing tier.
 */
const tierOf = (goods: BankGoods) =>
  ConfigBankPurchase.GetConfigByKey(goods, BankData.getPersonalBankValidTimes(goods));

/** Changes gold into silver or cash, dearer with each purchase of the day and sometimes many times over. */
export class BankPersonal extends BasePanel {
  declare m_pTalkLbl: Label;
  declare silverChangeNum: Label;
  declare silverCost: Label;
  declare silverRateInfo0: Label;
  declare buy_silver_btn: ComButton;
  declare cashChangeNum: Label;
  declare cashCost: Label;
  declare cashRateInfo0: Label;
  declare buy_cash_btn: ComButton;

  constructor() {
    super();
    this.initApp('bank/bankPersonalSkin');
  }

  override onCreate(): void {
    super.onCreate();
    this.hear(BankCommand.Refresh_BankPersonal, this.onrefresh);
    // The colour of a price depends on the gold the player holds, so a change there needs a redraw
    // as well.
    this.hear(lumo.MenuCommand.UPDATEINFO, this.onrefresh);
    this.tap(this.buy_silver_btn, () => this.buy(BankGoods.Silver, MoneyEvent.PersonalBankBuySilver));
    this.tap(this.buy_cash_btn, () => this.buy(BankGoods.Cash, MoneyEvent.PersonalBankCostGold));
    this.atEnd(() => lumo.Sound.stopAllEffect());
    this.m_pTalkLbl.text = BankData.getTalkData();
    this.onrefresh();
    BankData.getPersonalData();
  }

  override onrefresh(): void {
    showTier(BankGoods.Silver, this.silverChangeNum, this.silverCost);
    showTier(BankGoods.Cash, this.cashChangeNum, this.cashCost);
    this.silverRateInfo0.text = multiplesText('BankPurchaseSilverMultipleA', 'BankPurchaseSilverMultipleB');
    this.cashRateInfo0.text = multiplesText('BankPurchaseCashMultipleA', 'BankPurchaseCashMultipleB');
  }

  private buy(goods: BankGoods, reason: MoneyEvent): void {
    const tier = tierOf(goods);
    // Without a tier there is no price, so nothing is sent. The gold check comes before the pause
    // check, so a player short of gold does not see the closing message.
    if (!tier || !lumo.MoneyManager.MoneyCheck(MoneyTypeConfig.MTC_GOLD, tier.CostGold, reason, null, '', true)) return;
    if (BankData.isPaused) {
      lumo.MessageTip.AddMessageInfo2Tag(CLOSED_FOR_NOW);
      this.m_pTalkLbl.text = BankData.getTalkData();
      return;
    }
    BankData.purchase(goods).for(this, ({ multiple_rate }) => this.showLuck(multiple_rate));
  }

  /** After a multiple, the celebration frees the money display and the queue refreshes the prices. */
  private showLuck(multiple: number): void {
    if (multiple > 1) {
      // The settings of both goods are compared, whichever was bought. With settings of 2 and 3, a
      // multiple of 3 gets size 1 and a multiple of 5 gets size 2.
      const small = ['BankPurchaseSilverMultipleA', 'BankPurchaseCashMultipleA'].map((key) => BankData.setting(key));
      lumo.EffectManager.startupEffect(IEffectType.BankMultiple, { multiple, size: small.includes(multiple) ? 1 : 2 });
    } else {
      // A multiple of 1 or less starts no celebration, so the hold has to end here.
      letGo('coins');
      this.onrefresh();
    }
  }
}

function showTier(goods: BankGoods, received: Label, price: Label): void {
  // A missing tier is shown as 0 received for 0 gold.
  const { Value = 0, CostGold = 0 } = tierOf(goods) ?? {};
  received.text = lumo.Utils.ConvertNumberCommon(Value);
  price.text = lumo.Utils.ConvertNumberCommon(CostGold);
  // Gold equal to the price is enough: at a price of 20, a player with 20 sees the normal colour
  // and one with 19 the warning colour.
  price.textColor = lumo.RoleData.Gold < CostGold ? TOO_DEAR : AFFORDABLE;
}

const multiplesText = (...keys: string[]): string => text(MULTIPLES, ...keys.map((key) => BankData.setting(key)));
