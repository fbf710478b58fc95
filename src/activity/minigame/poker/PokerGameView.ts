/*
 * Draws the poker table and sends the player's deals, changes and claims. What it shows is read
 * from PokerData: a redraw paints the best hand, then the player's own, and last the time left,
 * which may hide the own hand again. A deal or a change is checked against the record, priced by
 * priceOf and put to the player by ask, while a claim goes out without a price. PokerData.isClick
 * is shared with the cards and bars a further change while one of them turns.
 */
import { MoneyEvent } from '../../../core/MoneyEvent.ts';
import { MoneyTypeConfig } from '../../../core/MoneyTypeConfig.ts';
import { ActivityTyps } from '../../../core/shared/activityTypes.ts';
import { markup, rich, text } from '../../../core/words.ts';
import type { DisplayObject } from '../../../engine/display/DisplayObject.ts';
import type { Group } from '../../../engine/display/Group.ts';
import type { Image } from '../../../engine/kit/Image.ts';
import type { Label } from '../../../engine/kit/Label.ts';
import type { Mediator } from '../../../engine/notify.ts';
import { lumo } from '../../../lumo.ts';
import type { ComButton } from '../../../ui/controls/ComButton.ts';
import { BaseMediator } from '../../../ui/panel/BaseMediator.ts';
import { BasePanel } from '../../../ui/panel/BasePanel.ts';
import type { Rich } from '../../../ui/pieces/Rich.ts';
import { ActivityReItem } from '../../awards/ActivityReItem.ts';
import { rowOfHand, showHandReward } from './handRewards.ts';
import { isCurrent } from '../../data/prices.ts';
import { PokerData } from './PokerData.ts';
import type { PokerItem } from './PokerItem.ts';

const TEXT = {
  over: 722499,
  score: 732701,
  left: 732702,
  nobody: 732703,
  beFirst: 732704,
  deals: 732707,
  changes: 732708,
  deal: 732751,
  claim: 732752,
  changePrice: 732781,
  dealPrice: 732782,
  pay: 732783,
  firstHand: 732850,
};
/**
 * For changes the price stops rising at row 20, which is reached when change_times is -19. Deals
 * have no such limit and go on to the last row of their table.
 */
const MOST_CHANGE_ROWS = 20;
/** The pictures of the best two hands are wider. */
const WIDTHS: Record<number, number | undefined> = { 1: 114, 2: 69 };
const USUAL_WIDTH = 46;

/**
 * Times numbers the paid uses from 1. It must run without gaps up to the last row used, since a
 * row that is not found makes the use free.
 */
type Prices = readonly { Times: number; NeedGold: number }[];

/** Nothing while free ones are left; after that each costs what its row says, and the last row goes on for ever. */
export function priceOf(left: number, prices: Prices, rows = prices.length): number {
  // Below zero, `left` counts the paid uses already made: 0 asks for row 1, -2 for row 3, and -7
  // with five rows for min(8, 5), row 5.
  const use = Math.min(Math.abs(left) + 1, rows);
  return left > 0 ? 0 : (prices.find(({ Times }) => Times === use)?.NeedGold ?? 0);
}

/** The poker table: five cards, changed one by one, and claimed for what they are worth. */
export class PokerGameView extends BasePanel {
  /**
   * These parts are only declared, which emits no field that could overwrite what is set while the
   * base class constructs. Their names have to match the `part` names in the skin.
   */
  declare pokerGroup: Group;
  declare poker1: PokerItem;
  declare poker2: PokerItem;
  declare poker3: PokerItem;
  declare poker4: PokerItem;
  declare poker5: PokerItem;
  declare bestGroup: Group;
  declare bestPoker1: PokerItem;
  declare bestPoker2: PokerItem;
  declare bestPoker3: PokerItem;
  declare bestPoker4: PokerItem;
  declare bestPoker5: PokerItem;
  declare img_pokerType: Image;
  declare lbl_name: Label;
  declare btn_game: ComButton;
  declare lbl_time: Label;
  declare lbl_score: Label;
  declare lbl_playNum: Label;
  declare lbl_changeNum: Label;
  declare cardRewardGroup: DisplayObject;
  declare lbl_hand: Label;
  declare lbl_Cardscore: Label;
  declare rewardGroup: Group;
  declare lbl_noTip: Rich;
  declare freeCrown: Image;
  declare lbl_noTip2: DisplayObject;
  declare lbl_noTip3: DisplayObject;

  /**
   * Stops the running countdown. It is not cleared after use, so it can be called again on a timer
   * that has already stopped, as when a redraw follows the end of the game.
   */
  private stopTimer: (() => void) | null = null;

  constructor(viewData?: unknown) {
    super(viewData);
    this.initApp('activity/PokerGame/PokerGameViewSkin');
  }

  /** Deals and changes cost by the same record. */
  get canRestart(): boolean {
    return isCurrent(PokerData.record);
  }

  get canChangePoker(): boolean {
    // PokerItem.turnPoker sets isClick for the length of a turn, so taps on any card are ignored
    // until then.
    return this.canRestart && !PokerData.isClick;
  }

  /**
   * The order matters: the position here is the `index` of a card in PokerData and the place sent
   * with a change, 0 to 4.
   */
  private get hand(): PokerItem[] {
    return [this.poker1, this.poker2, this.poker3, this.poker4, this.poker5];
  }

  private get bestHand(): PokerItem[] {
    return [this.bestPoker1, this.bestPoker2, this.bestPoker3, this.bestPoker4, this.bestPoker5];
  }

  override onCreate(): void {
    super.onCreate();
    for (const [place, card] of this.hand.entries()) this.tap(card, () => this.change(place));
    this.tap(this.btn_game, this.play);
    ActivityReItem.explainIn(this, this.rewardGroup);
    // The flag lives in PokerData and outlasts this view. If the panel ends in the middle of a
    // turn, the last step of the tween may not come, and a flag left true would block changes at
    // the next opening.
    this.atEnd(() => (PokerData.isClick = false));
    // First what is already known is drawn, then fresh details are asked for.
    this.redraw();
    this.onrefresh();
  }

  override mediator(): Mediator<unknown> {
    return new BaseMediator(this, 'PokerGameView');
  }

  override regNotification(): string[] {
    return [lumo.ActivityCommand.PokerGame_Refresh];
  }

  /** By itself it would ask for the details, which bring it here again. */
  override refreshPanel(): void {
    this.redraw();
  }

  override onrefresh(): void {
    lumo.ActivityData.getActivityDetailedInfo([ActivityTyps.PokerGame]);
  }

  override onGotoOther(): void {
    this.stopTimer?.();
  }

  // ── Drawing ────────────────────────────────────────────────────────────────────────────────────────────────────

  private redraw(): void {
    const { record, score, open_times, change_times } = PokerData;
    // Paid uses drive the counts below zero, but the player reads 0: -2 is shown as 0. Without a
    // record the figure stays blank, so that no false zero appears.
    const figure = (amount: number): string => (record ? lumo.Utils.ConvertNumberCommon(Math.max(0, amount)) : '');
    this.lbl_score.text = text(TEXT.score) + figure(score);
    this.lbl_playNum.text = text(TEXT.deals) + figure(open_times);
    this.lbl_changeNum.text = text(TEXT.changes) + figure(change_times);
    this.showBest();
    this.showHand();
    // The old timer goes first, or each redraw would leave one more running. The new one must be
    // stored before showTimeLeft is called, because that may stop it at once.
    this.stopTimer?.();
    this.stopTimer = this.every(1000, this.showTimeLeft);
    this.showTimeLeft();
  }

  private showBest(): void {
    const { record, best_group: best, nick } = PokerData;
    const cards = best?.cards ?? [];
    this.bestGroup.visible = cards.length > 0;
    // The call to be the first needs a record: before it has come, an empty best hand only means
    // that nothing is known yet.
    this.freeCrown.visible = this.lbl_noTip.visible = record !== null && cards.length === 0;
    this.lbl_noTip.text = `${text(TEXT.nobody)}--<color=#1CCC0A><font u=true>${text(TEXT.beFirst)}</font></color>`;
    if (!best || !cards.length) return;
    for (const { index, tag, num } of cards) this.bestHand[index]?.updatePokerData(tag, num);
    this.img_pokerType.source = `pokerType_${best.card_type}_png`;
    this.img_pokerType.width = WIDTHS[best.card_type] ?? USUAL_WIDTH;
    lumo.Utils.setLineLabel(this.lbl_name, lumo.Utils.escapeRich(nick ?? ''));
  }

  private showHand(): void {
    const { group } = PokerData;
    const cards = group?.cards ?? [];
    const hasHand = cards.length > 0;
    this.pokerGroup.visible = this.cardRewardGroup.visible = hasHand;
    this.lbl_noTip2.visible = !hasHand;
    this.btn_game.text = text(hasHand ? TEXT.claim : TEXT.deal);
    if (!group || !hasHand) return;
    // The faces are set before quickShow, which lays the cards on their backs and turns them up
    // one after another.
    for (const { index, tag, num } of cards) this.hand[index]?.updatePokerData(tag, num);
    if (PokerData.isNew) this.hand.forEach((card, place) => card.quickShow(place));
    // Cleared at once, so that the next refresh redraws the same hand without dealing it again.
    PokerData.isNew = false;
    showHandReward(this.rewardGroup, group.card_type);
    // The names of the hands follow each other by type: type 1 is text 732851, type 10 is 732860.
    this.lbl_hand.text = text(TEXT.firstHand + group.card_type);
    this.lbl_Cardscore.text = `+${lumo.Utils.ConvertNumberCommon(rowOfHand(group.card_type)?.GetPoint)}`;
  }

  private showTimeLeft(): void {
    const left = PokerData.show_time - lumo.Utils.getServerTime();
    const isOver = left <= 0;
    this.btn_game.visible = !isOver;
    // The button and this notice take the same place; while the record is missing the notice stays
    // hidden, whatever show_time says.
    this.lbl_noTip3.visible = isOver && PokerData.record !== null;
    // Until its record has come, nobody knows how long it goes on.
    if (!PokerData.record) return void (this.lbl_time.text = '');
    this.lbl_time.text = isOver ? text(TEXT.over) : text(TEXT.left) + lumo.Utils.formatTime(left);
    if (!isOver) return;
    this.stopTimer?.();
    // This undoes what showHand has just made visible, so it has to run after it. The row of card
    // backs takes the place of the hand.
    this.pokerGroup.visible = this.cardRewardGroup.visible = false;
    this.lbl_noTip2.visible = true;
  }

  // ── Playing ────────────────────────────────────────────────────────────────────────────────────────────────────

  private play(): void {
    if (!this.canRestart) return;
    // One button serves both: with cards on the table it claims, and only an empty table leads on
    // to a deal.
    if (PokerData.group?.cards.length) return void PokerData.GReqPokerReward();
    const price = priceOf(PokerData.open_times, Object.values(lumo.Config.ActivityRichPokerGameTimes));
    this.ask(price, TEXT.dealPrice, MoneyEvent.PokerRestart, () => void PokerData.GReqPokerRestart());
  }

  private change(place: number): void {
    if (!this.canChangePoker) return;
    const { ActivityRichPokerChangeTimes } = lumo.Config;
    const price = priceOf(PokerData.change_times, Object.values(ActivityRichPokerChangeTimes), MOST_CHANGE_ROWS);
    this.ask(price, TEXT.changePrice, MoneyEvent.PokerChange, () => {
      const card = this.hand[place];
      // The face is held before the request leaves, since a refresh with the new card may overtake
      // the answer. turnPoker then shows it halfway through the turn; after a failure showFace
      // lifts the hold and redraws.
      card.keepFace();
      PokerData.GReqPokerChange(place).for(this, {
        answered: () => card.turnPoker(),
        failed: () => card.showFace(),
      });
    });
  }

  private ask(price: number, question: number, reason: MoneyEvent, agreed: () => void): void {
    // MoneyCheck gets the request as a callback, so nothing is sent from here directly. With price
    // 0 it is called without a question; otherwise only the player's consent leads to it.
    const check = (): unknown => lumo.MoneyManager.MoneyCheck(MoneyTypeConfig.MTC_GOLD, price, reason, agreed);
    if (!price) return void check();
    const line = rich(question, markup(`${lumo.Utils.getRichGold()}${price}`));
    lumo.UpManager.offer(line, text(TEXT.pay), check);
  }
}
