/*
 * Shows how much cash the fund will still pay and how much of it can be collected now, with the
 * limits, speeds and links that belong to the three cards. Every refresh reads the numbers anew
 * from VentureFundData, PrivilegeCardData and the config, so the panel holds no amounts itself.
 * What it does keep is m_bIsOver: onrefresh sets it, then showButton and act go by it, so one
 * button collects at first and later leads to a card. The panel redraws when a new fund record or
 * a new list of cards is announced.
 */
import { CARDTYPE } from '../../../core/shared/paidGoods.ts';
import { markup, notify, rich, text } from '../../../core/words.ts';
import type { Group } from '../../../engine/display/Group.ts';
import type { Label } from '../../../engine/kit/Label.ts';
import { lumo } from '../../../lumo.ts';
import type { ComButton } from '../../../ui/controls/ComButton.ts';
import { BasePanel } from '../../../ui/panel/BasePanel.ts';
import type { Rich } from '../../../ui/pieces/Rich.ts';
import { RichTextEvent } from '../../../ui/text/RichTextEvent.ts';
import { CARD_TABS } from './PrivilegeCardData.ts';

type Card = (typeof CARD_TABS)[number];

const TEXT = {
  room: 'cards.room',
  limit: 731213,
  yearLimit: 731214,
  buy: 731215,
  online: 731217,
  offline: 731218,
  speed: 731219,
  renew: 731222,
  collect: 'cards.collect',
  usedUp: 731225,
  suggestion: 731226,
  comeLater: 731251,
  isFull: 731252,
};
/**
 * `name` goes into the lines about limits and `short` into the suggestion; only the week card has
 * a different text for each.
 */
const CARDS: Record<Card, { type: CARDTYPE; name: number; short: number }> = {
  Week: { type: CARDTYPE.WEEKCARD, name: 710600, short: 731224 },
  Month: { type: CARDTYPE.MONTHCARD, name: 731220, short: 731220 },
  Year: { type: CARDTYPE.YEARCARD, name: 731221, short: 731221 },
};
/** In this order the cards are suggested to whoever has emptied the fund. */
const SUGGESTED = ['Month', 'Week', 'Year'] as const;

const short = (amount: number): string => lumo.Utils.ConvertNumberCommon(amount, 0);
const bright = (value: string) => markup`<color=#85f5ff>${value}</color>`;
/**
 * A key that the config lacks counts as 0.
 */
const setting = (key: string): number => Number(lumo.Config.System[key]?.Value ?? 0);
/**
 * The card's name is part of the key, so 'Month' reads Month_Card_Fund_Limit.
 */
const limitOf = (card: Card): number => setting(`${card}_Card_Fund_Limit`);

/** Cash that comes in by the minute, to be collected until the fund is used up. Cards make it larger and faster. */
export class ActivityFund extends BasePanel {
  /** It was opened well filled in this run of the client, so its amount needs no more dots. */
  static isOpen = false;

  declare Lbl_Max: Label;
  declare Lbl_Left: Label;
  declare Lbl_NowRe: Label;
  declare ready: Group;
  declare Btn_Sure: ComButton;
  declare Lbl_WeekCard: Rich;
  declare Lbl_MonthCard: Rich;
  declare Lbl_YearCard: Rich;
  declare Lbl_OffLine: Rich;
  declare Lbl_OnLine: Rich;
  declare m_pTipLbl: Rich;
  declare Lbl_BuyWeek: Rich;
  declare Lbl_BuyMonth: Rich;
  declare Lbl_BuyYear: Rich;

  readonly bgVisible = false;
  /** All that the fund may pay is collected. */
  m_bIsOver = false;

  constructor(viewData?: unknown) {
    super(viewData);
    this.initApp('activity/ActivityFund');
  }

  override onCreate(): void {
    super.onCreate();
    // This has to come before the onrefresh below: that one calls getVentureFundNowRecive, which
    // would light the dot again while isOpen is false. Compared here is the cash the server last
    // told of, without the estimate of what has come in since.
    if (lumo.VentureFundData.VentureFundCash >= setting('Startup_Fund_Red_Dot')) ActivityFund.isOpen = true;
    notify(lumo.ActivityCommand.ActivityFundPoint, false);
    for (const link of [this.Lbl_BuyWeek, this.Lbl_BuyMonth, this.Lbl_BuyYear]) {
      // The event's text is taken for the card name that onrefresh gives to getClickLineStr.
      this.listen(link, RichTextEvent.Link, ({ text: card }) => openCard(card as Card));
    }
    this.tap(this.Btn_Sure, this.act);
    this.hear(lumo.ActivityCommand.ActivityFund_Refresh, () => this.onrefresh());
    // Cards held decide the speeds, the words of the links and the suggestion, so a new list of
    // cards redraws the panel too.
    this.hear(lumo.ActivityCommand.YearOrMonthCard_Refresh, () => this.onrefresh());
    this.showGuideWithType(lumo.GuideUI.ActivityFund);
    this.onrefresh();
  }

  private get suggested(): Card {
    // Whoever holds the month card but no week card is offered the week. With all three held it
    // falls back to the month, and the button then says renew.
    return SUGGESTED.find((card) => !lumo.PrivilegeCardData.haveCard(card)) ?? 'Month';
  }

  override onrefresh(): void {
    const { VentureFundData: fund, Utils } = lumo;
    // VentureFundData caps `now` at this same difference. With a maximum of 1000, 900 collected
    // and 300 waiting, both are 100; once that is collected both are 0 and the fund is over.
    const left = fund.VentureFundCashMax - fund.VentureFundNowReceiveCash;
    const now = fund.getVentureFundNowRecive();
    this.m_bIsOver = now <= 0 && left <= 0;
    this.Lbl_Max.visible = !this.m_bIsOver;
    this.Lbl_Max.text = short(left);
    this.Lbl_Left.text = text(this.m_bIsOver ? TEXT.usedUp : TEXT.room);
    this.Lbl_NowRe.text = short(now);
    this.ready.visible = !this.m_bIsOver;

    const limit = (key: number, card: Card) => rich(key, bright(text(CARDS[card].name)), bright(short(limitOf(card))));
    this.Lbl_WeekCard.text = limit(TEXT.limit, 'Week');
    this.Lbl_MonthCard.text = limit(TEXT.limit, 'Month');
    this.Lbl_YearCard.text = limit(TEXT.yearLimit, 'Year');
    const speed = (amount: number) => rich(TEXT.speed, markup(Utils.getRichCash()), Utils.ConvertNumberCommon(amount));
    this.Lbl_OffLine.text = rich(TEXT.offline) + speed(fund.getVentureFundOfflineSpeed());
    this.Lbl_OnLine.text = rich(TEXT.online) + speed(fund.getVentureFundOnlineSpeed());
    const link = (card: Card) => Utils.getClickLineStr(text(buyOrRenew(card)), card);
    this.Lbl_BuyWeek.text = link('Week');
    this.Lbl_BuyMonth.text = link('Month');
    this.Lbl_BuyYear.text = link('Year');
    this.showButton(now, left);
  }

  private showButton(now: number, left: number): void {
    const { Btn_Sure: button, suggested } = this;
    // Nothing stands against the button once the fund is over, because it then leads to a card
    // instead of collecting.
    button.whyNot = now > 0 || this.m_bIsOver ? null : text(left > 0 ? TEXT.comeLater : TEXT.isFull);
    button.text = text(this.m_bIsOver ? buyOrRenew(suggested) : TEXT.collect);
    this.m_pTipLbl.visible = this.m_bIsOver;
    if (!this.m_bIsOver) return;
    const { type, short: name } = CARDS[suggested];
    // A card without a configured reward is suggested with 0 bound gold.
    const { Reward } = lumo.Config.PrivilegeCard[type] ?? {};
    this.m_pTipLbl.text = rich(
      TEXT.suggestion,
      text(name),
      markup(lumo.Utils.getRichCash()),
      short(limitOf(suggested)),
      markup(lumo.Utils.getRichBingingGold()),
      short(Reward?.bindingGold ?? 0),
    );
  }

  private act(): void {
    // No redraw is asked for here: the answer goes through takeRecord, whose ActivityFund_Refresh
    // this panel hears.
    if (this.m_bIsOver) return openCard(this.suggested);
    lumo.VentureFundData.collectVentureFund().for(this, () => lumo.UpManager.holdLateTaps());
  }
}

const buyOrRenew = (card: Card): number => (lumo.PrivilegeCardData.haveCard(card) ? TEXT.renew : TEXT.buy);

function openCard(card: Card): void {
  // The window is told a place in CARD_TABS: Month 0, Week 1, Year 2. A name that is not among
  // them opens the first tab.
  notify(lumo.ActivityCommand.Privilege_Card, Math.max(0, CARD_TABS.indexOf(card)));
}
