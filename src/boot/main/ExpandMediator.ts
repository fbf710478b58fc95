/*
 * Turns touches on the page of further functions into actions. The mediator listens on the page as
 * a whole, remembers the button under the finger and shrinks it, then looks up the button's name
 * in a table when the press ends. Most actions send a notification that opens another view, while
 * a few call a module directly. It also has the page set up its menu again when the number of
 * unread messages changes.
 */
import { notify } from '../../core/words.ts';
import type { DisplayObject } from '../../engine/display/DisplayObject.ts';
import { TouchEvent } from '../../engine/events.ts';
import { Button } from '../../engine/kit/Button.ts';
import { attempt } from '../../engine/faults.ts';
import type { Notification } from '../../engine/notify.ts';
import { Tween } from '../../engine/time/Tween.ts';
import { lumo } from '../../lumo.ts';
import { BaseMediator } from '../../ui/panel/BaseMediator.ts';
import type { ExpandPanel1 } from './ExpandPanel1.ts';

/**
 * Both events run the same handler, and whichever comes first uses up the press.
 */
const PRESS_ENDS = [TouchEvent.MOVE, TouchEvent.END];

/** Takes the taps on the page of further functions, and knows what each of its buttons does. */
export class ExpandMediator extends BaseMediator<ExpandPanel1> {
  static readonly NAME = 'ExpandMediator';
  /** The number of unread messages of the customer service changed. */
  static readonly NotifyUpdateBtn = 'NotifyUpdateBtn';
  /**
   * The button held down now, or null between presses.
   */
  private pressed: Button | null = null;

  constructor(page: ExpandPanel1) {
    super(page, ExpandMediator.NAME);
  }

  override listNotificationInterests(): string[] {
    return [ExpandMediator.NotifyUpdateBtn];
  }

  /**
   * Only one notification is listened for, so there is no need to look at which one came.
   */
  protected override react(_notification: Notification): void {
    this.viewComponent.initWithMenuLans();
  }

  /**
   * Whatever is added here must be taken off in onRemove with the same handler and the same
   * `this`, or it would stay on the page.
   */
  override onRegister(): void {
    this.viewComponent.on(TouchEvent.BEGIN, this.onPress, this);
    for (const type of PRESS_ENDS) this.viewComponent.on(type, this.onPressEnd, this);
    this.viewComponent.on(TouchEvent.CANCEL, this.onCancel, this);
  }

  override onRemove(): void {
    this.viewComponent.off(TouchEvent.BEGIN, this.onPress, this);
    for (const type of PRESS_ENDS) this.viewComponent.off(type, this.onPressEnd, this);
    this.viewComponent.off(TouchEvent.CANCEL, this.onCancel, this);
  }

  private onPress({ target }: TouchEvent): void {
    // A touch on the page beside the buttons starts no press.
    if (!(target instanceof Button)) return;
    this.pressed = target;
    scale(target, 0.9);
  }

  /** A press acts once: at the first move of the finger, or when it is lifted. */
  private onPressEnd(): void {
    // Kept before onCancel, which sets `pressed` to null. As it is cleared before the action runs,
    // the lift that follows a move finds null and does nothing.
    const button = this.pressed;
    this.onCancel();
    if (button) attempt(this.viewComponent, () => this.execute(button.name));
  }

  /**
   * Gives the button its size back without acting. It also serves as the first half of a press
   * that does act.
   */
  private onCancel(): void {
    if (this.pressed) scale(this.pressed, 1);
    this.pressed = null;
  }

  /**
   * The level check comes first, so a function that is still locked makes no click and opens
   * nothing.
   */
  execute(name: string): void {
    if (!lumo.TaskData.CheckCompanyLevelReached(name)) return;
    lumo.Sound.play('BtnClick');
    // Looks at the table's own entries only, so a name such as 'toString' does not reach an
    // inherited method. A button without an entry clicks and does nothing more.
    if (Object.hasOwn(ACTIONS, name)) ACTIONS[name]();
  }
}

/**
 * The 20 milliseconds are short enough for the change to follow the finger.
 */
function scale(button: DisplayObject, to: number): void {
  Tween.get(button).to({ scaleX: to, scaleY: to }, 20);
}

/** By the names of the buttons. */
const ACTIONS: Record<string, () => void> = {
  // `lumo` is read at the tap and not when the table is built, so these modules may be added to it
  // later.
  Switch: () => lumo.Client.switchAccount(),
  Exchange: () => notify(lumo.SettingCommand.EXCHANGE_CODE),
  Setting: () => notify(lumo.SettingCommand.SETTING),
  Binding: () => notify(lumo.SettingCommand.Binding_Account),
  Rank: () => notify(lumo.RankCommand.RANK_INFO),
  Achievement: () => notify(lumo.TaskCommand.TASK_ACHIEVEMENT),
  Land: () => notify(lumo.BuildingCommand.LandView),
  Mall: () => notify(lumo.MallCommand.MALL_TOOLS),
  Daily: () => notify(lumo.TaskCommand.TASK_DAILY),
  Bank: () => notify(lumo.BankCommand.LOAN_PANEL, { index: 0 }),
  Stock: () => notify(lumo.StockCommand.StockListAll),
  Trade: () => notify(lumo.TradeCommand.TRADE_MAP),
  Car: () => notify(lumo.CarCommand.CAR_OPEN),
  Hunt: () => notify(lumo.HeadhuntingCenterCommand.MAIN),
  Square: () => notify(lumo.SquareCommand.MAIN),
  Financing: () => notify(lumo.FinanceCenterCommand.FINANCE_CENTER),
  Auction: () => notify(lumo.AuctionCommand.AUCTION_INIT),
  TradeCenter: () => notify(lumo.TradeCenterCommand.TRADE_CENTER),
  Official: () => notify(lumo.OfficialCommand.OFFICIAL_HALL),
  Charity: () => notify(lumo.CharityCommand.CHARITY_MAIN),
  Shop: () => notify(lumo.PurchaseCommand.PurchaseCenterView),
  Consortium: () => lumo.ConsortiumModule.OpenConsortium(),
  Invest: () => notify(lumo.SocialInvestCommand.INVEST_DIVIDENT),
  Friend: () => notify(lumo.SocialFriendsCommand.MAIN),
  FAQ: () => notify(lumo.SSecretaryCommand.SSECRETARY_OPEN_FAQ),
  // iOS and one Android platform hand the check to the native side; elsewhere the game opens its
  // own view.
  authentication: () => {
    const { SourceUtils, AppConfig, NativeHelper } = lumo;
    if (SourceUtils.isIOS() || AppConfig.PLATFORM === 'ubxandroid') NativeHelper.authRealName('', '');
    else notify(lumo.SSecretaryCommand.RealNameAuthentication);
  },
  GMChat: () => notify(lumo.ChatCommand.GM_CHAT),
  kefu: () => notify(lumo.ActivityCommand.RaidersPanel, true),
};
