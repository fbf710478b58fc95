import type { DisplayObject } from '../../engine/display/DisplayObject.ts';
import { TouchEvent } from '../../engine/events.ts';
import { Button } from '../../engine/kit/Button.ts';
import { attempt } from '../../engine/faults.ts';
import type { Notification } from '../../engine/notify.ts';
import { Tween } from '../../engine/time/Tween.ts';
import { lumo } from '../../lumo.ts';
import { BaseMediator } from '../../ui/panel/BaseMediator.ts';
import type { ExpandPanel1 } from './ExpandPanel1.ts';

const PRESS_ENDS = [TouchEvent.MOVE, TouchEvent.END];

/** Takes the taps on the page of further functions, and knows what each of its buttons does. */
export class ExpandMediator extends BaseMediator<ExpandPanel1> {
  static readonly NAME = 'ExpandMediator';
  /** The number of unread messages of the customer service changed. */
  static readonly NotifyUpdateBtn = 'NotifyUpdateBtn';
  private pressed: Button | null = null;

  constructor(page: ExpandPanel1) {
    super(page, ExpandMediator.NAME);
  }

  override listNotificationInterests(): string[] {
    return [ExpandMediator.NotifyUpdateBtn];
  }

  protected override react(_notification: Notification): void {
    this.viewComponent.initWithMenuLans();
  }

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
    if (!(target instanceof Button)) return;
    this.pressed = target;
    scale(target, 0.9);
  }

  /** A press acts once: at the first move of the finger, or when it is lifted. */
  private onPressEnd(): void {
    const button = this.pressed;
    this.onCancel();
    if (button) attempt(this.viewComponent, () => this.execute(button.name));
  }

  private onCancel(): void {
    if (this.pressed) scale(this.pressed, 1);
    this.pressed = null;
  }

  execute(name: string): void {
    if (!lumo.TaskData.CheckCompanyLevelReached(name)) return;
    lumo.Sound.play('BtnClick');
    const action = Object.hasOwn(ACTIONS, name) ? ACTIONS[name] : undefined;
    if (typeof action === 'string') open(action);
    else action?.();
  }
}

function scale(button: DisplayObject, to: number): void {
  Tween.get(button).to({ scaleX: to, scaleY: to }, 20);
}

function open(view: string, body?: unknown): void {
  lumo.ApplicationFacade.sendNotification(view, body);
}

/** By the names of the buttons: what they open, or do. */
const ACTIONS: Record<string, string | (() => void)> = {
  Switch: () => lumo.Client.switchAccount(),
  Exchange: 'exchange_code',
  Setting: 'setting',
  Binding: 'Binding_Account',
  Rank: 'rank_info',
  Achievement: 'task_achievement',
  Land: 'LandView',
  Mall: 'mall_tools',
  Daily: 'task_daily',
  Bank: () => open('loan_panel', { index: 0 }),
  Stock: 'StockListAll',
  Trade: 'trade_map',
  Car: 'car_open',
  Hunt: 'HeadhuntingCenter_main',
  Square: 'Square_main',
  Financing: 'finance_center',
  Auction: 'auction_init',
  TradeCenter: 'trade_center',
  Official: 'official_hall',
  Charity: 'charity_main',
  Shop: 'PurchaseCenterView',
  Consortium: () => lumo.ConsortiumModule.OpenConsortium(),
  Invest: 'invest_dividen',
  Friend: 'socialFriend_main',
  FAQ: 'ssecretary_open_faq',
  authentication: () => {
    const { SourceUtils, AppConfig, NativeHelper } = lumo;
    if (SourceUtils.isIOS() || AppConfig.PLATFORM === 'ubxandroid') NativeHelper.authRealName('', '');
    else open('RealNameAuthentication');
  },
  GMChat: 'gm_chat',
  kefu: () => open('RaidersPanel', true),
};
