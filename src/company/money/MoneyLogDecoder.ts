import { text } from '../../core/words.ts';

/** How the money log names the thing that a change was about. */
export enum MoneyLogRule {
  RoleLevel = 1,
  RoleSkill = 2,
  BuyItem = 3,
  UseItem = 4,
  SuqareReward = 5,
  RechargeAddGold = 6,
  MonthCardAddGold = 7,
  ActivityType = 8,
}

const SKILL_NAMES = 111000;
const ITEM_NAMES = 900000;

/** The value arrives as text, and would be joined to the first key instead of added. */
const textFrom =
  (first: number, cycle = Infinity) =>
  (value: string): string =>
    text(first + (Number(value) % cycle));

export class MoneyLogDecoder {
  static readonly RoleLevelHandler = textFrom(SKILL_NAMES);
  static readonly RoleSkillHandler = textFrom(SKILL_NAMES);
  static readonly BuyItemHandler = textFrom(ITEM_NAMES);
  static readonly UseItemHandler = textFrom(ITEM_NAMES);
  static readonly SuqareRewardHandler = textFrom(721020);
  static readonly RechargeAddGoldHandler = textFrom(2200000, 100);
  static readonly MonthCardAddGoldHandler = textFrom(2200050, 100);
  static readonly ActivityTypeHandler = textFrom(2210000);

  /** An argument is its rule and its value, joined by "_". */
  static DecodeSingleParam(argument: string | null | undefined): string | undefined {
    if (!argument) return undefined;
    const [rule, value] = argument.split('_');
    const name = MoneyLogRule[parseInt(rule, 10)] as keyof typeof MoneyLogRule | undefined;
    return name ? this[`${name}Handler`](value) : 'Func Not Exist';
  }
}
