/*
 * Shows how long the day card lasts and when its next reward is due, and lets the player take that
 * reward or buy the card. The state is the shared record PrivilegeCardInfo.Day, from which wait
 * and isUsedUp are worked out at each use. onrefresh and act both ask isUsedUp first, so the words
 * on the button agree with what a tap does. Between two lists from the server, countDown lowers
 * the remaining time in that record and redraws.
 */
import { CARDTYPE } from '../../../core/shared/paidGoods.ts';
import { markup, rich, text } from '../../../core/words.ts';
import type { Group } from '../../../engine/display/Group.ts';
import { lumo } from '../../../lumo.ts';
import { ConfigProto } from '../../../net/ConfigProto.ts';
import { request } from '../../../net/request.ts';
import type { ComButton } from '../../../ui/controls/ComButton.ts';
import type { ItemIcon } from '../../../ui/icons/ItemIcon.ts';
import { BasePanel } from '../../../ui/panel/BasePanel.ts';
import type { Rich } from '../../../ui/pieces/Rich.ts';
import { FirstGift } from '../offers/first/FirstGift.ts';

/** The day card's `Idx`, on every platform. */
const GOODS = 153;
const TEXT = {
  none: 710404,
  lines: 710420,
  values: 710430,
  price: 710441,
  wait: 710442,
  ready: 710443,
  left: 710444,
  buy: 710451,
  take: 710452,
};

/** The day card: its reward comes again after a while, as long as the card lasts. */
export class DayCard extends BasePanel {
  declare cardIcon: ItemIcon;
  declare group_describe: Group;
  declare cb_getBtn: ComButton;
  declare lbl_surplusTip: Rich;
  declare lbl_title: Rich;

  constructor(viewData?: unknown) {
    super(viewData);
    this.initApp('activity/Card/DayCardSkin');
  }

  /** Not every platform sells it. */
  static get goods() {
    return lumo.GameConfig.selectOne('BuyGold', { Idx: GOODS });
  }

  private get card() {
    return lumo.PrivilegeCardData.PrivilegeCardInfo.Day;
  }

  /** Seconds until the next reward. */
  private get wait(): number {
    // No reward taken yet means no wait, so the first one is ready at once.
    const last = this.card?.card_reward_time;
    if (!last) return 0;
    const pause = Number(lumo.Config.System.Day_Card_Reward_CD?.Value ?? 0);
    // With a pause of 3600 and the last reward 1000 seconds ago, 2600 remain; once the pause is
    // over it stays at 0.
    return Math.max(pause - (lumo.Utils.getTime() - last), 0);
  }

  /** There is no card, or it ends before the next reward. */
  private get isUsedUp(): boolean {
    const left = this.card?.card_time ?? 0;
    // With 2000 seconds left and 3000 to wait, no further reward can be reached, so the card is
    // offered again although it still runs. If both are equal it still counts as usable.
    return left === 0 || this.wait > left;
  }

  override onCreate(): void {
    super.onCreate();
    this.cardIcon.setBgVisible(false);
    this.cardIcon.setItemId('dayCard');
    for (let line = 1; lumo.Language.IsExist(TEXT.lines + line); line++) {
      this.group_describe
        .addChild(new lumo.DayCardItem())
        .init(text(TEXT.lines + line), text(TEXT.values + line), line);
    }
    this.tap(this.cb_getBtn, this.act);
    this.hear(lumo.ActivityCommand.DayCard_Refresh, () => this.onrefresh());
    this.hear(lumo.ActivityCommand.YearOrMonthCard_Refresh, () => this.onrefresh());
    this.countSeconds(this.countDown);
    // The answer arrives later and is announced as YearOrMonthCard_Refresh; until then the
    // onrefresh below shows what is already known.
    lumo.PrivilegeCardData.GetPrivilegeCardInfo();
    this.onrefresh();
  }

  private countDown(passed: number): void {
    if (!this.card?.card_time) return;
    // This writes to the shared record, so haveCard('Day') turns false as well when the time runs
    // out. The step that reaches 0 still redraws, which turns the button to buying; after it the
    // check above stops the counting.
    this.card.card_time = Math.max(0, this.card.card_time - passed);
    this.onrefresh();
  }

  override onrefresh(): void {
    const { card, cb_getBtn: button, isUsedUp, wait } = this;
    const clock = (seconds: number, colour: string) =>
      markup(`<color=${colour}>${lumo.Utils.formatTime(seconds)}</color>`);
    this.lbl_title.text = card?.card_time
      ? rich(TEXT.left) + String(clock(card.card_time, '#FFFC00'))
      : rich(TEXT.none);
    if (isUsedUp) {
      this.lbl_surplusTip.text = rich(TEXT.price, DayCard.goods?.Money ?? 0);
    } else this.lbl_surplusTip.text = wait ? rich(TEXT.wait, clock(wait, '#B06000')) : rich(TEXT.ready);
    // A used up card may still have a wait, but that must not block the button, which then buys.
    button.whyNot = !isUsedUp && wait ? text('cards.wait') : null;
    button.text = text(isUsedUp ? TEXT.buy : TEXT.take);
  }

  private act(): void {
    if (!this.isUsedUp) lumo.PrivilegeCardData.takeCardReward(CARDTYPE.DAYCARD);
    else if (lumo.NativeHelper.isNative() || lumo.AppConfig.Pay) lumo.BuyGoldData.recharge(GOODS);
    else this.buyDirectly();
  }

  /** A page without a cashier leaves the payment to the game server. */
  private buyDirectly(): void {
    // The answer is passed on under the number of the recharge message, so its listeners hear of
    // it. Then the cards are asked for again. The first gift moves on only from `open`; in any
    // other state it stays as it is.
    const answered = (booked: object): void => {
      // It may be the news of the booking itself, which has the same number.
      lumo.PushNotify.nofify(ConfigProto.PRO_RES_RECHANGE, booked);
      lumo.PrivilegeCardData.GetPrivilegeCardInfo();
      if (lumo.RoleData.FirstRechargeGifted === FirstGift.open) lumo.RoleData.FirstRechargeGifted = FirstGift.waiting;
    };
    const reads = () => lumo.PrivilegeCardData.GetPrivilegeCardInfo();
    request(ConfigProto.PRO_REQ_RECHANGE, { index: GOODS }, { answered, reads });
  }
}
