import { MoneyEvent } from '../../core/MoneyEvent.ts';
import { MoneyTypeConfig } from '../../core/MoneyTypeConfig.ts';
import { markup, notify, rich } from '../../core/words.ts';
import { lumo } from '../../lumo.ts';
import { type Closable, isWaiting } from '../../net/request.ts';

const PROMPT = 290286;

export const goldMark = () => markup(lumo.Utils.getRichGold());

/** Ends a department's cooldown for gold, at once. The view is told of that, and again should the server not agree. */
export function speedUp(view: Closable, department: number, gold: number, changed: () => void): void {
  if (isWaiting(lumo.ConfigProto.PRO_REQ_DepartmentCleanCd, { type: department })) return;
  const prompt = rich(PROMPT, goldMark(), lumo.Utils.currencyForamt(gold));
  const end = (): void => {
    lumo.DepartmentData.DepartmentCleanCdReq(department).for(view, { failed: changed });
    notify(lumo.ShopCommand.refresh_purchase_panel, undefined);
    changed();
  };
  lumo.MoneyManager.MoneyCheck(MoneyTypeConfig.MTC_GOLD, gold, MoneyEvent.DepartmentCleanCd, end, prompt);
}
