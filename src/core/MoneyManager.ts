import { lumo } from '../lumo.ts';
import { ChargeUtil } from './ChargeUtil.ts';
import type { MoneyEvent } from './MoneyEvent.ts';
import { MoneyTypeConfig } from './MoneyTypeConfig.ts';
import { Config, type Row } from './tables/Config.ts';
import { error } from './utils/collections.ts';

type Reason = MoneyEvent | null | undefined;

const { MTC_CASH, MTC_SILVER, MTC_GOLD, MTC_BINDING_GOLD, MTC_PERSONAL_CASH, MTC_ADVANCE } = MoneyTypeConfig;

const BALANCES = {
  [MTC_CASH]: 'Cash',
  [MTC_SILVER]: 'Silver',
  [MTC_GOLD]: 'Gold',
  [MTC_BINDING_GOLD]: 'BindingGold',
  [MTC_PERSONAL_CASH]: 'PersonalCash',
} as const;

/** Which ways to get more are shown when that money is missing. */
const GUIDES = {
  [MTC_CASH]: 'Cash',
  [MTC_SILVER]: 'Silver',
  [MTC_GOLD]: 'Gold',
  [MTC_BINDING_GOLD]: 'Gold',
  [MTC_PERSONAL_CASH]: 'PersonalCash',
} as const;

function balance(type: number): number {
  const name = BALANCES[type as keyof typeof BALANCES];
  // Balances may be held as texts, and texts would be joined instead of added.
  return name ? Number(lumo.RoleData[name]) : 0;
}

/** Binding gold pays first, gold the rest; some costs are for gold alone. */
function goldCovers(gold: number, amount: number, reason?: Reason): boolean {
  const binding = MoneyManager.BindingGoldLimit(reason) ? 0 : balance(MTC_BINDING_GOLD);
  return binding + gold >= amount;
}

/**
 * Whether the player can pay, asked before a paying request is sent. The server alone takes the money; nothing here
 * changes a balance by itself.
 */
export class MoneyManager {
  /** On the map of the business competition its points are the only money. */
  static getMoney(type: number): number {
    if (lumo.SceneData.inBcMap) {
      const { FileData, curVisitFile } = lumo.ActivityBcData;
      return Number(FileData?.[curVisitFile ?? 0]?.game?.bc_points ?? 0);
    }
    return type === MTC_ADVANCE ? Number(lumo.ShopData.ExpIncome) : balance(type);
  }

  /**
   * True when the caller may go on now; `callback` was then called too. False when the player cannot pay and was told
   * so, or while a confirmation is open: `callback` follows if the player agrees, so requests belong there.
   */
  static MoneyCheck(
    type: number,
    amount: number,
    reason?: Reason,
    callback?: ((passed: true) => unknown) | null,
    prompt = '',
    skipPrompt = false,
    target?: unknown,
  ): boolean {
    if (amount < 0) return false;
    if (amount > 0) {
      const isGold = type === MTC_GOLD || type === MTC_BINDING_GOLD;
      const enough = isGold
        ? goldCovers(balance(MTC_GOLD), amount, type === MTC_GOLD ? reason : null)
        : this.CheckMoney(type, amount, reason);
      if (!enough) {
        showShortage(type);
        return false;
      }
      if (type === MTC_GOLD && !skipPrompt && amount >= Number(Config.System.Gold_Cost_Prompt?.Value)) {
        ChargeUtil.ShowGoldCostPrompt(amount, prompt, callback, target);
        return false;
      }
    }
    callback?.call(target, true);
    return true;
  }

  /** Whether the balance covers the amount, without telling the player; views colour prices with it. */
  static MoneyCheckPure(type: number, amount: number, reason?: Reason): [enough: boolean] {
    if (amount <= 0) error('错误 value <= 0');
    switch (type) {
      case MTC_CASH:
      case MTC_SILVER:
      case MTC_PERSONAL_CASH:
        return [this.getMoney(type) >= amount];
      case MTC_GOLD:
        return [goldCovers(this.getMoney(type), amount, reason)];
      default:
        return [false];
    }
  }

  static CheckMoney(type: number, amount: number, reason?: Reason): boolean {
    return this.MoneyCheckPure(type, amount, reason)[0];
  }

  /** The entry that keeps binding gold from paying costs of this reason, or null. */
  static BindingGoldLimit(reason: Reason): Row<'BindingGoldLimit'> | null {
    return (reason && Config.BindingGoldLimit[reason]) || null;
  }

  static MoneyAct(type: number, change: number): void {
    const name = BALANCES[type as keyof typeof BALANCES];
    if (name) lumo.RoleData[name] = balance(type) + Number(change);
  }

  /** The server takes the money; callers say what it will be for. */
  static MoneySub(_type: number, _amount: number, _reason?: Reason): true {
    return true;
  }

  static MoneyAdd(_type: number, _amount: number): void {}
}

/** Points of the business competition cannot be bought, so a toast is all there is to offer there. */
function showShortage(type: number): void {
  const guide = GUIDES[type as keyof typeof GUIDES];
  if (!guide) return;
  const paidInPoints = type === MTC_CASH || type === MTC_SILVER || type === MTC_GOLD;
  if (paidInPoints && lumo.SceneData.inBcMap) lumo.MessageTip.AddMessageInfo2Tag(370383);
  else lumo.FailGuideUtil.Instance.Show(lumo.FailGuideType[guide]);
}
