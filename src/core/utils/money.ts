import { lumo } from '../../lumo.ts';
import { Language } from '../Language.ts';
import type { MoneyEvent } from '../MoneyEvent.ts';
import { MoneyTypeConfig } from '../MoneyTypeConfig.ts';
import { Config } from '../tables/Config.ts';

const { MTC_CASH, MTC_SILVER, MTC_GOLD, MTC_BINDING_GOLD, MTC_PERSONAL_CASH, MTC_ADVANCE } = MoneyTypeConfig;

const PICTURES: { [type: number]: string } = {
  [MTC_CASH]: 'FCommon_Cash_png',
  [MTC_SILVER]: 'FCommon_Silver_png',
  [MTC_GOLD]: 'FCommon_Gold_png',
  [MTC_BINDING_GOLD]: 'FCommon_BindingGold_png',
  [MTC_PERSONAL_CASH]: 'FCommon_PersonalCash_png',
  [MTC_ADVANCE]: 'FCommon_PreIncome_png',
};

/** The names that reward records use. */
const REWARDS: { [key: string]: number | undefined } = {
  __proto__: null as never,
  cash: MTC_CASH,
  silver: MTC_SILVER,
  gold: MTC_GOLD,
  bindingGold: MTC_BINDING_GOLD,
  personalCash: MTC_PERSONAL_CASH,
};

function mark(type: number, space = false): string {
  return `[img]${PICTURES[type]}[/img]${space ? ' ' : ''}`;
}

/** The business competition is paid in points, whatever money a text speaks of. */
function markOrPoint(type: number, space?: boolean): string {
  return lumo.SceneData.inBcMap ? getBcPoint() : mark(type, space);
}

export function getCashType(type: number): string {
  return type >= MTC_CASH && type <= MTC_PERSONAL_CASH ? Language.getLanguageNum(710010 + type) : '';
}

export function getCoinIconSrc(type: number): string {
  return PICTURES[type] ?? '';
}

export function getCoinIcon(type: number): string {
  if (lumo.SceneData.inBcMap) return getBcPoint();
  return PICTURES[type] && type !== MTC_ADVANCE ? mark(type) : '';
}

export function getRichCash(space?: boolean): string {
  return markOrPoint(MTC_CASH, space);
}

export function getRichGold(space?: boolean): string {
  return markOrPoint(MTC_GOLD, space);
}

export function getRichSilver(space?: boolean): string {
  return markOrPoint(MTC_SILVER, space);
}

export function getRichPersonCach(space?: boolean): string {
  return mark(MTC_PERSONAL_CASH, space);
}

export function getRichBingingGold(space?: boolean): string {
  return mark(MTC_BINDING_GOLD, space);
}

export function getBcPoint(): string {
  return '[img]FActivity_BcConsumePoint_png[/img]';
}

export function getRichGold2Cost(_reason?: MoneyEvent | null, _amount?: number): string {
  return getRichGold();
}

export function getGoldSrc2Cost(_reason?: MoneyEvent | null, _amount?: number): string {
  return PICTURES[MTC_GOLD];
}

/** Whether binding gold alone pays a cost of that reason. */
export function isUseBinding(reason: MoneyEvent | null | undefined, amount: number): boolean {
  if (reason && Config.BindingGoldLimit[reason]) return false;
  return Number(lumo.RoleData.BindingGold) >= amount;
}

/** Red when the player has less than the cost. */
export function setMoneyColor(type: number, label: { textColor: number }, cost: number): void {
  const { Cash, Silver, Gold, BindingGold } = lumo.RoleData;
  const balances: { [type: number]: number } = {
    [MTC_CASH]: Number(Cash),
    [MTC_SILVER]: Number(Silver),
    [MTC_GOLD]: Number(Gold),
    [MTC_BINDING_GOLD]: Number(Gold) + Number(BindingGold),
  };
  label.textColor = cost > (balances[type] ?? 0) ? 0xff0000 : 0xffffff;
}

export function getRewardMoneyType(reward: string): number | undefined {
  return REWARDS[reward];
}

export function getRewardImage(reward: string): string | undefined {
  return isPlainReward(reward) ? PICTURES[REWARDS[reward]!] : undefined;
}

export function getRewardName(reward: string): string | undefined {
  return isPlainReward(reward) ? getCashType(REWARDS[reward]!) : undefined;
}

function isPlainReward(reward: string): boolean {
  return reward === 'bindingGold' || reward === 'cash' || reward === 'silver';
}
