/*
 * Runs the counter where lottery tickets are bought with gold. One of three pools is in view; the
 * kind getter decides which, and the price, prizes, ticket count and slider range all follow from
 * it. Bets, pools and the end of the round live in CharityData, and every refresh draws from there
 * again, so a late answer only needs to raise one of the heard commands. A poll keeps asking for
 * the next round once the current one has ended. A bet passes the money check first and is sent
 * from its callback.
 */
import { MoneyEvent } from '../../core/MoneyEvent.ts';
import { MoneyTypeConfig } from '../../core/MoneyTypeConfig.ts';
import { text } from '../../core/words.ts';
import type { Group } from '../../engine/display/Group.ts';
import type { Image } from '../../engine/kit/Image.ts';
import type { Label } from '../../engine/kit/Label.ts';
import { lumo } from '../../lumo.ts';
import type { SelectProgress } from '../../ui/bars/SelectProgress.ts';
import type { ComButton } from '../../ui/controls/ComButton.ts';
import { BasePanel } from '../../ui/panel/BasePanel.ts';
import { Countdown } from '../../ui/pieces/Countdown.ts';
import { CharityData } from './CharityData.ts';
import { priceTip } from './priceTip.ts';
import { LotteryKind, lotteryKinds, prizesOf } from './terms.ts';

const TEXT = { tickets: 340305, name: 340410 };
const LOOKS = { [LotteryKind.Little]: 'Little', [LotteryKind.Big]: 'Big', [LotteryKind.Super]: 'Super' };
/** How often the next round is asked for while the server draws, and how many times at most. */
const [DRAWING, MOST_ASKS] = [1500, 40];

/** The lottery's counter: three pools, of which one is in view. */
export class TicketBetView extends BasePanel {
  declare group_little: Group;
  declare group_big: Group;
  declare group_super: Group;
  declare img_bg: Image;
  declare lbl_name: Label;
  declare lbl_tickets: Label;
  declare countdown: Countdown;
  /** The first, second and third prize. */
  declare lbl_super_count: Label;
  declare lbl_big_count: Label;
  declare lbl_little_count: Label;
  declare bet_each_label: Label;
  declare m_pSelectProgress: SelectProgress;
  declare cb_bet_btn: ComButton;

  private chosen: LotteryKind | null = null;

  constructor() {
    super();
    this.initApp('Charity/TicketBetViewSkin');
  }

  /** Until the player chooses, the dearest lottery in which he has a stake. */
  get kind(): LotteryKind {
    // The kinds are listed in ascending order, so findLast meets Super first: stakes in Little and
    // Big give Big, and no stake at all gives Super. While chosen is null the answer can change as
    // bets arrive.
    return this.chosen ?? lotteryKinds.findLast((kind) => CharityData.GetTicketBetNum(kind)) ?? LotteryKind.Super;
  }

  override onCreate(): void {
    super.onCreate();
    // The groups must stand in the same order as lotteryKinds, because the shared index ties each
    // one to its kind.
    for (const [index, choice] of [this.group_little, this.group_big, this.group_super].entries()) {
      this.tap(choice, () => this.choose(lotteryKinds[index]), { spring: true });
    }
    this.tap(this.cb_bet_btn, this.onBet);
    this.m_pSelectProgress.canAutoChangeTipText(false);
    this.m_pSelectProgress.addChangeCallBack(this.refreshSelectTip, this);
    this.countdown.format = lumo.Utils.formatTime;
    // Choosing the kind in view pins it. The refresh that follows empties the bets, and without
    // the pin a view that had settled on Little through a stake would jump to Super.
    this.listen(this.countdown, Countdown.END, () => this.choose(this.kind));
    let [round, asks] = [0, 0];
    this.every(DRAWING, () => {
      const end = CharityData.bet_end_time ?? 0;
      // A new end time gives the new round its full number of asks. At 1500 ms apart, 40 asks
      // cover about a minute.
      if (end !== round) [round, asks] = [end, 0];
      // The page may have slept since.
      if (end && end < lumo.Utils.getServerTime() && asks++ < MOST_ASKS) this.fetch();
    });
    const { CharityCommand, MenuCommand } = lumo;
    for (const news of [CharityCommand.CHARITY_TICKET_REFRESH, MenuCommand.UPDATEINFO]) this.hear(news, this.onrefresh);
    // Draws what CharityData already holds, so the page is filled before the answers to fetch
    // arrive.
    this.onrefresh();
    this.fetch();
    lumo.MainTaskModule.ReqTaskFinishByKey('openLotteryView');
  }

  private fetch(): void {
    CharityData.getLotteryScan();
    CharityData.getCharityRoleLottery();
  }

  private choose(kind: LotteryKind): void {
    // The comparison must come before chosen is assigned, since kind reads it. A tap on the pool
    // already in view thus leaves the slider's isSet alone.
    if (kind !== this.kind) this.m_pSelectProgress.isSet = false;
    this.chosen = kind;
    this.onrefresh();
  }

  override onrefresh(): void {
    this.countdown.until = CharityData.bet_end_time ?? null;
    // Once a known end has passed, the bets belong to a finished round. They are dropped before
    // kind is read below, as it depends on them; with no end time known they stay.
    if (this.countdown.until !== null && !this.countdown.secondsLeft) CharityData.ticket_bet_list = {};
    const { kind } = this;
    this.currentState = LOOKS[kind];
    this.img_bg.source = `FCharityCenter_TicketBg${LOOKS[kind]}_png`;
    this.lbl_name.text = text(TEXT.name + kind);
    this.lbl_tickets.text = lumo.Utils.ConvertNumberCommon(CharityData.GetTicketBetNum(kind)) + text(TEXT.tickets);
    this.showPool(kind);
  }

  private showPool(kind: LotteryKind): void {
    const [pool, terms] = [CharityData.GetCurLotteryPoolInfo(kind), lumo.Config.Lottery[kind]];
    // Stays undefined when the pool or its terms are lacking; the labels then show a dash and the
    // button gets a reason not to work.
    const prizes = pool && terms && prizesOf(pool.gold, terms);
    for (const [index, label] of [this.lbl_super_count, this.lbl_big_count, this.lbl_little_count].entries()) {
      label.text = prizes ? lumo.Utils.ConvertNumberCommon(prizes[index]) : '–';
    }
    this.cb_bet_btn.whyNot = prizes ? null : text('lottery.closed');
    this.bet_each_label.text = this.price;
    // A price of 0 means there are no terms, and the test avoids dividing by it.
    const affordable = this.price ? Math.floor(lumo.RoleData.Gold / this.price) : 0;
    // With 7 gold and a price of 2 the slider runs from 1 to 3. With 1 gold it still offers one
    // ticket, whose cost the tip then shows in red.
    this.m_pSelectProgress.offer(1, Math.max(1, affordable), 1);
    this.m_pSelectProgress.setStepValue(1);
    this.refreshSelectTip();
  }

  private get price(): number {
    return lumo.Config.Lottery[this.kind]?.NeedGold ?? 0;
  }

  private refreshSelectTip(): void {
    const count = this.m_pSelectProgress.getValue();
    const cost = count * this.price;
    const canPay = !cost || lumo.MoneyManager.CheckMoney(MoneyTypeConfig.MTC_GOLD, cost, MoneyEvent.LotteryBetting);
    this.m_pSelectProgress.setTipText(
      `${lumo.Utils.ConvertNumberCommon(count)}${text(TEXT.tickets)} ${lumo.Utils.getRichGold()}${priceTip(cost, canPay)}`,
    );
  }

  private onBet(): void {
    if (!CharityData.isCanBetting) return;
    // Kind and count are fixed here because the callback may run only after the player has
    // confirmed, when the view could show something else.
    const [kind, count] = [this.kind, Math.trunc(this.m_pSelectProgress.getValue())];
    const bet = (): void => {
      this.m_pSelectProgress.isSet = false;
      CharityData.GReqLotteryBetting(kind, count);
    };
    lumo.MoneyManager.MoneyCheck(MoneyTypeConfig.MTC_GOLD, count * this.price, MoneyEvent.LotteryBetting, bet);
  }
}
