import { MoneyTypeConfig } from '../../core/MoneyTypeConfig.ts';
import { ActivityRewardType } from '../../core/shared/ActivityRewardType.ts';
import { lumo } from '../../lumo.ts';

/** How much the player has of what an exchange costs. Gold pays where binding gold is missing. */
export function held(id: number, type: ActivityRewardType = ActivityRewardType.Item): number {
  if (type !== ActivityRewardType.Coin) return lumo.BagData.GetNum(id);
  const { Cash, Silver, Gold, BindingGold, PersonalCash } = lumo.RoleData;
  switch (id) {
    case MoneyTypeConfig.MTC_CASH:
      return Number(Cash);
    case MoneyTypeConfig.MTC_SILVER:
      return Number(Silver);
    case MoneyTypeConfig.MTC_GOLD:
      return Number(Gold);
    case MoneyTypeConfig.MTC_BINDING_GOLD:
      return Number(BindingGold) + Number(Gold);
    case MoneyTypeConfig.MTC_PERSONAL_CASH:
      return Number(PersonalCash);
    default:
      return 0;
  }
}
