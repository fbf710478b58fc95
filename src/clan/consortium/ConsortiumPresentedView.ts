/*
 * Lets the player give personal cash to one member by means of a slider. setUp() takes the range
 * from the player's cash and from the record's remaining allowance, and showTip() puts the chosen
 * amount into words; both serve the base class ConsortiumLedger. give() checks the amount, takes
 * the cash, sends the request and then brings the page up to date, while the log line waits for
 * the answer.
 */
import { MoneyEvent } from '../../core/MoneyEvent.ts';
import { MoneyTypeConfig } from '../../core/MoneyTypeConfig.ts';
import { text } from '../../core/words.ts';
import type { Label } from '../../engine/kit/Label.ts';
import { lumo } from '../../lumo.ts';
import type { ComButton } from '../../ui/controls/ComButton.ts';
import { ConsortiumLedger } from './ConsortiumLedger.ts';
import { ConsortiumModule } from './ConsortiumModule.ts';
import { DonateLogItemLong } from './DonateLogItem.ts';
import { ConsortiumEvent } from './terms.ts';

const [TOO_MUCH, TO] = [330402, 330403];
const { MTC_PERSONAL_CASH } = MoneyTypeConfig;
/** Presses of plus from nothing to the most. */
const PRESSES = 100;

export type Receiver = readonly [rid: number | string, nick: string];

/** Personal cash for one member, within the day's allowance. */
export class ConsortiumPresentedView extends ConsortiumLedger<Receiver> {
  declare lblTo: Label;
  declare lblName: Label;
  declare lblAllowance: Label;
  declare btnGive: ComButton;

  readonly rid: number;
  readonly nick: string;
  presented_max = 0;

  protected readonly event = ConsortiumEvent.Gift;

  constructor(receiver: Receiver) {
    super(receiver);
    // The id may come as text, but the request carries a number.
    this.rid = Number(receiver[0]);
    this.nick = receiver[1];
    this.initApp('Consortium/ConsiortiumPresentedSkin');
  }

  get presented_value(): number {
    // Whole units count: a slider standing at 12.7 gives 12.
    return Math.floor(this.slider.getValue());
  }

  override onCreate(): void {
    super.onCreate();
    this.box.rowClass = DonateLogItemLong;
    this.lblTo.text = text(TO, '');
    this.lblName.text = this.nick;
    this.tap(this.btnGive, this.give);
    ConsortiumModule.GReqConsortiumLogList_2().for(this, { shows: ({ list }) => this.showLog(list) });
  }

  protected setUp(): void {
    // A missing record and a negative remainder both give an allowance of 0.
    const allowance = Math.max(0, ConsortiumModule.GetConsortiumData()?.remain_limit ?? 0);
    this.lblAllowance.text = lumo.Utils.ConvertNumberCommon(allowance);
    // With 800,000 in cash and an allowance of 500,000 the most is 500,000.
    this.presented_max = Math.max(0, Math.min(lumo.RoleData.PersonalCash, allowance));
    this.setRange(this.presented_max);
    // A most of 500,000 gives steps of 5,000. A most of 40 would round to 0, so the step is held
    // at 1 or more.
    this.slider.setStepValue(Math.max(1, Math.round(this.presented_max / PRESSES)));
    // The grey button still takes taps; give() then answers that everything is spent.
    this.btnGive.gray = !this.presented_max;
    this.showTip();
  }

  protected showTip(): void {
    this.setTip(lumo.Utils.getRichPersonCach(), this.presented_value);
  }

  private give(): void {
    const { MessageTip, MoneyManager } = lumo;
    const cash = this.presented_value;
    if (cash > this.presented_max) return MessageTip.AddMessageInfo2Tag(TOO_MUCH);
    if (cash <= 0) return MessageTip.AddMessageInfo2Tag('consortium.spent');
    // The check comes before the subtraction, and leaving here means that nothing was taken or
    // sent.
    if (!MoneyManager.MoneyCheck(MTC_PERSONAL_CASH, cash, MoneyEvent.ConsortiumGiving)) return;
    MoneyManager.MoneySub(MTC_PERSONAL_CASH, cash, MoneyEvent.ConsortiumGiving);
    ConsortiumModule.GReqGivingPersonalCashData(this.rid, cash).for(this, () =>
      this.addToLog({ receiver_nick: this.nick, cash }),
    );
    // Has to follow the request, whose booking lowers the remain_limit that setUp() reads.
    this.catchUp();
  }
}
