import { lumo } from '../../lumo.ts';

const AFFORDABLE = '#4d6d7c';

/** An amount over a slider, red when it cannot be paid. */
export function priceTip(amount: number, canPay: boolean): string {
  const colour = canPay ? AFFORDABLE : lumo.UIColorTypeStr.Red;
  return `<font color='${colour}'>${lumo.Utils.ConvertNumberCommon(amount)}</font>`;
}
