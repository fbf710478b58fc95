/*
 * Offers the next step of today's buying quota for silver or gold. The step is looked up from the
 * level in StockData, its two prices are shown in a dialog, and the chosen money is checked before
 * the quota is requested. StockView uses the same lookup to show or hide its add button, and the
 * same colouring of sums in its buy tip.
 */
import { MoneyTypeConfig } from '../../../core/MoneyTypeConfig.ts';
import { Config } from '../../../core/tables/Config.ts';
import { markup, rich, text } from '../../../core/words.ts';
import { lumo } from '../../../lumo.ts';
import { quotaStep } from '../prices.ts';
import { StockData } from '../StockData.ts';
import { StockModule } from '../StockModule.ts';

const [QUESTION, PRICES] = [100063, 100068];
const [PAY_GOLD, PAY_SILVER] = [106355, 106356];
const AT_THE_TOP = 100036;

/** The step above today's quota, if there is one. */
export const nextQuota = () => Config.StockBuyLimit[StockData.ConfigLevel + quotaStep] ?? null;

/** A sum, in red where the player cannot pay it. */
export const priceMark = (amount: number, balance: number) =>
  markup`<color=${balance >= amount ? '286892' : 'FF1C1C'}>${lumo.Utils.ConvertNumberCommon(amount)}</color>`;

/** Asks whether silver or gold shall raise today's quota. */
export function offerQuota(): void {
  const { RoleData, Utils } = lumo;
  const step = nextQuota();
  // Past the last step the table has no entry and the lookup gives null.
  if (!step) return lumo.MessageTip.AddMessageError2Tag(AT_THE_TOP);
  const { BuyMax, NeedSilver, NeedGold } = step;
  const dialog = new lumo.UIDialog();
  dialog.setText(rich(QUESTION, Utils.ConvertNumberCommon(BuyMax)));
  dialog.setCenterRich(
    rich(
      PRICES,
      markup(Utils.getRichSilver()),
      priceMark(NeedSilver, RoleData.Silver),
      markup(Utils.getRichGold()),
      priceMark(NeedGold, RoleData.Gold + RoleData.BindingGold),
    ),
  );
  // The OK button stands for silver and the No button for gold; the callback's flag follows that
  // order.
  dialog.btnOkStr = text(PAY_SILVER);
  dialog.btnNoStr = text(PAY_GOLD);
  dialog.showClose = true;
  dialog.funcCallBack = (withSilver) => {
    const [money, price] = withSilver ? [MoneyTypeConfig.MTC_SILVER, NeedSilver] : [MoneyTypeConfig.MTC_GOLD, NeedGold];
    // The request goes in as a callback of the money check, with the step read when the dialog was
    // opened.
    lumo.MoneyManager.MoneyCheck(money, price, null, () => StockModule.ReqStockBuyQuota(BuyMax, money));
  };
  lumo.UpManager.dialogShow(dialog);
}
