import { MoneyTypeConfig } from '../../core/MoneyTypeConfig.ts';
import { ActivityRewardType } from '../../core/shared/ActivityRewardType.ts';
import { lumo } from '../../lumo.ts';

/** How much the player has of what an exchange costs. Gold pays where binding gold is missing. */
export function held(id: number, type: ActivityRewardType = ActivityRewardType.Item): number {
  if (type !== ActivityRewardType.Coin) return lumo.BagData.GetNum(id);
  const { Cash, Silver, Gold, BindingGold, PersonalCash } = lumo.RoleData;
  switch (id) {
    case MoneyTypeConfig.MTC_CASH:
      return Cash;
    case MoneyTypeConfig.MTC_SILVER:
      return Silver;
    case MoneyTypeConfig.MTC_GOLD:
      return Gold;
    case MoneyTypeConfig.MTC_BINDING_GOLD:
      return BindingGold + Gold;
    case MoneyTypeConfig.MTC_PERSONAL_CASH:
      return PersonalCash;
    default:
      return 0;
  }
}
