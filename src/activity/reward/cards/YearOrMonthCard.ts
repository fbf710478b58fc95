/*
 * Serves as the one panel for the week, month and year cards, each set apart by the name given to
 * the constructor. onCreate fills in what stays the same for a card; onrefresh draws what depends
 * on the days left and on today's reward. Both come from PrivilegeCardData at each reading, and
 * isUsedUp joins them to decide whether the button buys or takes. A new list of cards, such as the
 * one fetched after a reward, redraws the panel.
 */
import { CARDTYPE, IGoldType } from '../../../core/shared/paidGoods.ts';
import { notify, rich, text } from '../../../core/words.ts';
import type { Group } from '../../../engine/display/Group.ts';
import type { Image } from '../../../engine/kit/Image.ts';
import type { Label } from '../../../engine/kit/Label.ts';
import { lumo } from '../../../lumo.ts';
import type { ComButton } from '../../../ui/controls/ComButton.ts';
import type { ItemIcon } from '../../../ui/icons/ItemIcon.ts';
import { BasePanel } from '../../../ui/panel/BasePanel.ts';
import type { ListBox } from '../../../ui/pieces/ListBox.tsx';
import type { CARD_TABS } from './PrivilegeCardData.ts';
import { showDigits } from './digits.ts';

export interface CardLine {
  icon: string;
  words: string;
}

const DAY = 86400;
const ICONS = 4;
const TEXT = { taken: 710210, buy: 710251, take: 710252, lastDay: 710453, buyAgain: 710454 };
/** The lines that describe a card follow the key `lines`. */
const CARDS = {
  Month: { type: CARDTYPE.MONTHCARD, name: 710300, title: 710303, tip: 710308, lines: 710320 },
  Week: { type: CARDTYPE.WEEKCARD, name: 710600, title: 710603, tip: 710609, lines: 710620 },
  Year: { type: CARDTYPE.YEARCARD, name: 710200, title: 710203, tip: 710209, lines: 710220 },
};

/** A card for a week, a month or a year: what it brings, how long it still lasts, and today's reward. */
export class YearOrMonthCard extends BasePanel<(typeof CARD_TABS)[number] | undefined> {
  declare img_card_bg: Image;
  declare img_cardType: Image;
  declare lbl_title: Label;
  declare cardIcon: ItemIcon;
  declare group_describe: ListBox<CardLine>;
  declare lbl_surplusTip: Label;
  declare lbl_surplusCount: Label;
  declare group_num: Group;
  declare group_price: Group;
  /** With its currency. Whoever comes for a reward has paid already. */
  declare price: Group;
  declare cb_getBtn: ComButton;
  /** The way to the smallest card, which has a window of its own. */
  declare grpDayCard: Group;

  /**
   * The name is the key into CARDS and PrivilegeCardInfo and also a part of picture names and of
   * the Expect_Value setting, so its spelling has to fit them all.
   */
  constructor(readonly cardType: (typeof CARD_TABS)[number]) {
    super(cardType);
    this.initApp('activity/Card/YearOrMonthCardSkin');
  }

  private get kind() {
    return CARDS[this.cardType];
  }

  private get goods() {
    // May find nothing; the price is then drawn as 0 and buy does nothing.
    return lumo.ConfigBuyGift.getBuySecConfig(IGoldType.card, this.kind.type);
  }

  private get lines(): CardLine[] {
    const lines: CardLine[] = [];
    // The month card's first line is 710321. Counting stops at the first missing key, and from the
    // fifth line on the fourth icon is repeated.
    for (let line = 1; lumo.Language.IsExist(this.kind.lines + line); line++) {
      lines.push({ icon: `FPrivilege_Line${Math.min(line, ICONS)}_png`, words: rich(this.kind.lines + line) });
    }
    return lines;
  }

  /** A day that has begun counts. */
  private get daysLeft(): number {
    // 86400 seconds make one day and 86401 make two; without a card it is 0.
    return Math.ceil((lumo.PrivilegeCardData.PrivilegeCardInfo[this.cardType]?.card_time ?? 0) / DAY);
  }

  private get isTaken(): boolean {
    return lumo.PrivilegeCardData.PrivilegeCardInfo[this.cardType]?.can_reward === 1;
  }

  /** There is none, or nothing more to come from it. */
  private get isUsedUp(): boolean {
    // On the last day the reward decides: not yet taken, the card is still in use; taken, it can
    // be bought again. With two days left and today's reward taken it is not used up, since
    // tomorrow brings another.
    return this.daysLeft <= 0 || (this.daysLeft === 1 && this.isTaken);
  }

  override onCreate(): void {
    super.onCreate();
    const { kind, cardType } = this;
    this.img_card_bg.source = `FActivity_YearAndMonth_${cardType}Card_png`;
    this.img_cardType.source = `FActivity_YearAndMonth_${cardType}_png`;
    this.cardIcon.setBgVisible(false);
    this.cardIcon.setItemId(cardType);
    this.lbl_title.text = text(kind.title);
    this.lbl_surplusTip.text = text(kind.tip);
    this.group_describe.items = this.lines;
    showDigits(this.group_num, Number(lumo.Config.System[`${cardType}_Expect_Value`]?.Value ?? 0), 53, 67);
    showDigits(this.group_price, this.goods?.Money ?? 0, 40, 52);
    this.tap(this.cb_getBtn, this.act);
    this.grpDayCard.visible = Boolean(lumo.DayCard.goods);
    this.tap(this.grpDayCard, () => notify(lumo.ActivityCommand.DayCard), { spring: true });
    this.hear(lumo.ActivityCommand.YearOrMonthCard_Refresh, () => this.onrefresh());
    // The button's dot depends on whether a reward still waits, which may have changed while the
    // panel was open.
    this.atEnd(() => {
      if (lumo.PrivilegeCardData.haveCard(cardType)) lumo.MenuBtnData.RefreshBtn('YearCardBtn');
    });
    this.onrefresh();
  }

  override onrefresh(): void {
    const { cb_getBtn: button, daysLeft, isTaken, isUsedUp } = this;
    // The remaining days and the price exclude each other: one gives way to the other as soon as
    // the card is used up.
    this.lbl_surplusTip.visible = this.lbl_surplusCount.visible = !isUsedUp;
    this.price.visible = isUsedUp;
    // A day whose reward is taken no longer counts: with 5 days left, 4 are shown after taking.
    // The 0 of a last day already taken is never seen, as the label is hidden then.
    this.lbl_surplusCount.text = String(isTaken ? daysLeft - 1 : daysLeft);
    // A used up card gets no reason, even if today's reward is taken, because the button must be
    // free to buy.
    button.whyNot = isTaken && !isUsedUp ? text('cards.tomorrow') : null;
    button.changeCurrentState(isUsedUp ? 'SBlue' : 'SYellow');
    button.text = text(isUsedUp ? TEXT.buy : isTaken ? TEXT.taken : TEXT.take);
  }

  private act(): void {
    // The same order as in onrefresh. With days left and today's reward taken, a tap does nothing.
    if (this.isUsedUp) this.buy();
    else if (!this.isTaken) this.takeReward();
  }

  private buy(): void {
    if (this.goods) lumo.BuyGoldData.recharge(this.goods.Idx);
  }

  /** With the last day's reward the card ends, so the next one is offered at once. */
  private takeReward(): void {
    // Read before the request, because a new list may have changed the count by the time the
    // callback runs.
    const isLast = this.daysLeft === 1;
    lumo.PrivilegeCardData.takeCardReward(this.kind.type).for(this, () => {
      if (!isLast) return;
      const question = rich(TEXT.lastDay, text(this.kind.name));
      lumo.UpManager.dialog2(question, (yes) => yes && this.buy(), '', text(TEXT.buyAgain));
    });
  }
}
