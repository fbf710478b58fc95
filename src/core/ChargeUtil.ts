import { lumo } from '../lumo.ts';
import { getRichGold } from './utils/money.ts';
import { numbers } from './utils/numbers.ts';
import { markup, rich, text } from './words.ts';

type Confirmed = (confirmed: true) => unknown;

/** The dialogs around paying. */
export class ChargeUtil {
  /** Calls back when the player agrees; without a `prompt` he is asked about the bare price. */
  static ShowGoldCostPrompt(amount: number, prompt: string, confirmed?: Confirmed | null, target?: unknown): void {
    const question = prompt || rich('GoldCostPrompt', markup(getRichGold()), numbers.currencyForamt(amount));
    lumo.UpManager.dialog(question, onlyWhenAgreed(confirmed, target));
  }

  static ShowNoEnoughGold(): void {
    const dialog = prepare(720451, 720453, 720452, text(720201));
    dialog.showClose = true;
    lumo.UpManager.dialogShow(dialog);
  }

  static ShowNoEnoughCash(amount: number, confirmed?: Confirmed | null): void {
    const price = ['[img]Com_Gold_png[/img]', numbers.ConvertNumberCommon(amount)];
    const dialog = prepare(720152, 720251, 720252, text(720203, ...price));
    dialog.funcCallBack = onlyWhenAgreed(confirmed);
    lumo.UpManager.dialogShow(dialog);
  }
}

function prepare(title: number, ok: number, cancel: number, question: string) {
  const dialog = new lumo.UIDialog();
  dialog.titleStr = text(title);
  dialog.btnOkStr = text(ok);
  dialog.btnNoStr = text(cancel);
  dialog.setText(question);
  return dialog;
}

/** Dialogs also tell when they are cancelled; whoever waits for a payment must not hear that. */
function onlyWhenAgreed(confirmed?: Confirmed | null, target?: unknown): (agreed: boolean) => void {
  return (agreed) => {
    if (agreed) confirmed?.call(target, true);
  };
}
