import { lasting } from '../../core/lasting.ts';
import { MoneyTypeConfig } from '../../core/MoneyTypeConfig.ts';
import { ActivityRewardType } from '../../core/shared/ActivityRewardType.ts';
import { lumo } from '../../lumo.ts';
import type { Rich } from '../../ui/pieces/Rich.ts';
import type { TypedRewardEntry } from '../awards/rewardEntries.ts';
import { hasRoomForCars } from '../awards/room.ts';
import { GOAL, GoalRow } from './GoalRow.ts';

export interface TierReward {
  item?: readonly { id: number; num: number }[];
  car?: readonly { id: number; num?: number; etime?: number }[];
  cash?: number;
  silver?: number;
  gold?: number;
  /** Messages spell it one way, tables the other. */
  binding_gold?: number;
  bindingGold?: number;
  personalCash?: number;
}

export interface TierRow {
  reward: TierReward;
  value: number;
  /** 0 until it is claimed. */
  state: number;
  /** The tier's key. */
  type: number;
  /** What is to be reached. */
  limit: number;
}

/** As rows of tiers show them: items, money, cars. */
export function entriesOf({ item = [], car = [], ...money }: TierReward): TypedRewardEntry[] {
  const { Coin, Item, Car } = ActivityRewardType;
  const amounts = [
    [MoneyTypeConfig.MTC_CASH, money.cash],
    [MoneyTypeConfig.MTC_SILVER, money.silver],
    [MoneyTypeConfig.MTC_BINDING_GOLD, money.binding_gold ?? money.bindingGold],
    [MoneyTypeConfig.MTC_GOLD, money.gold],
    [MoneyTypeConfig.MTC_PERSONAL_CASH, money.personalCash],
  ] as const;
  return [
    ...item.map(({ id, num }) => ({ type: Item, typeId: id, value: num })),
    ...amounts.flatMap(([typeId, value]) => (value ? [{ type: Coin, typeId, value }] : [])),
    ...car.map(({ id, num, etime }) => ({ type: Car, typeId: id, value: num || 1, etime: lasting(etime) })),
  ];
}

/** One tier of an `ActivityBaseView`. */
export class ActivityBaseItem extends GoalRow<TierRow> {
  /** The line that tells how far the player is. */
  declare rechargeNum: Rich;

  constructor() {
    super();
    this.skinName = lumo.Utils.getAppSkin('activity', 'AccRechargeItemSkin');
  }

  // ── For an heir to say ──

  /** Leads a player who is short of the tier to where it can be reached. */
  jumpView(): void {}

  getCurrentValue(): number {
    return 0;
  }

  /** Claims the tier. */
  sendMsgToServer(): void {}

  /** In mark-up. */
  getTipMsg(): string {
    return '';
  }

  /** While the player is short of the tier. */
  getButtonTextForState0(): string {
    return '';
  }

  /** While it can be claimed. */
  getButtonTextForState1(): string {
    return '';
  }

  // ── The row ──

  private get isShort(): boolean {
    return this.getCurrentValue() < (this.data?.limit ?? 0);
  }

  getButtonState(): number {
    if (this.data?.state) return GOAL.taken;
    return this.isShort ? GOAL.short : GOAL.due;
  }

  override setButtonState(state: number): void {
    super.setButtonState(state);
    this.getBtn.text = state === GOAL.due ? this.getButtonTextForState1() : this.getButtonTextForState0();
  }

  protected override dataChanged(): void {
    if (!this.data) return;
    this.rechargeNum.text = this.getTipMsg();
    this.setButtonState(this.getButtonState());
    lumo.ActivityReItem.fill(this.rewardGroup, entriesOf(this.data.reward));
  }

  onClick(): void {
    if (this.isShort) this.jumpView();
    else if (hasRoomForCars(this.data?.reward.car)) this.sendMsgToServer();
  }
}
