import type { MoneyEvent } from '../../core/MoneyEvent.ts';
import { MoneyTypeConfig } from '../../core/MoneyTypeConfig.ts';
import { Config } from '../../core/tables/Config.ts';
import { markup, rich, text } from '../../core/words.ts';
import { lumo } from '../../lumo.ts';
import type { Closable } from '../../net/request.ts';

interface CallTerms {
  /** An `OnlineMessageType`. */
  kind: number;
  /** The row of `MessagePush` with its price. */
  row: number;
  title: number;
  prompt: number;
  reason: MoneyEvent;
}

/** Asks whether to call the clan for silver. `sent` runs once the server has taken the call. */
export function offerCall(caller: Closable, { kind, row, title, prompt, reason }: CallTerms, sent: () => void): void {
  const { MoneyManager, OnlineMessageModule, PushTypeGReq, Utils } = lumo;
  const price = Config.MessagePush[row].ClanNeedGold;
  const call = (): void => {
    MoneyManager.MoneySub(MoneyTypeConfig.MTC_SILVER, price, reason);
    OnlineMessageModule.GReqPushingMessageData(kind, PushTypeGReq.ClanNeedGold, 0).for(caller, sent);
  };
  const answered = (agreed: boolean) =>
    agreed && MoneyManager.MoneyCheck(MoneyTypeConfig.MTC_SILVER, price, reason, call);
  lumo.UpManager.dialog(rich(prompt, markup(Utils.getRichSilver()), price), answered, text(title));
}
