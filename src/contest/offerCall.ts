import type { MoneyEvent } from '../core/MoneyEvent.ts';
import { MoneyTypeConfig } from '../core/MoneyTypeConfig.ts';
import { Config } from '../core/tables/Config.ts';
import { markup, rich, text } from '../core/words.ts';
import { lumo } from '../lumo.ts';
import type { Closable } from '../net/request.ts';

interface CallTerms {
  /** An `OnlineMessageType`. */
  kind: number;
  /** The row of `MessagePush` with its price. */
  row: number;
  title: number;
  prompt: number;
  reason: MoneyEvent;
  /** What the call is about, where its kind names a place. */
  about?: number;
}

/** Asks whether to call the clan for silver. `sent` runs once the server has taken the call. */
export function offerCall(caller: Closable, terms: CallTerms, sent: () => void): void {
  const { kind, row, title, prompt, reason, about = 0 } = terms;
  const { MoneyManager, OnlineMessageModule, PushTypeGReq, Utils } = lumo;
  const price = Config.MessagePush[row].ClanNeedGold;
  const call = (): void => {
    MoneyManager.MoneySub(MoneyTypeConfig.MTC_SILVER, price, reason);
    OnlineMessageModule.GReqPushingMessageData(kind, PushTypeGReq.ClanNeedGold, about).for(caller, sent);
  };
  const answered = (agreed: boolean) =>
    agreed && MoneyManager.MoneyCheck(MoneyTypeConfig.MTC_SILVER, price, reason, call);
  lumo.UpManager.dialog(rich(prompt, markup(Utils.getRichSilver()), price), answered, text(title));
}
