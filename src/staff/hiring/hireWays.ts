import { MoneyEvent } from '../../core/MoneyEvent.ts';
import { MoneyTypeConfig } from '../../core/MoneyTypeConfig.ts';
import { Config, type Row } from '../../core/tables/Config.ts';
import { text } from '../../core/words.ts';
import { lumo } from '../../lumo.ts';
import type { Price } from '../../ui/pieces/Cost.tsx';
import { hireTicketOf } from '../model/formulas.ts';

export type HireWay = Row<'StaffRecruitCost'>;

/** A ticket in the bag stands for the money. */
export function priceOf({ TypeId, NeedCash, NeedGold }: HireWay): Price {
  const ticket = hireTicketOf(TypeId);
  const have = lumo.BagData.GetNum(ticket);
  if (have > 0) return { icon: lumo.IconHelper.getItemIcon(ticket), amount: 1 };
  const reason = MoneyEvent.StaffHire;
  if (NeedGold > 0) return { money: MoneyTypeConfig.MTC_GOLD, amount: NeedGold, reason };
  return { money: MoneyTypeConfig.MTC_CASH, amount: NeedCash, reason };
}

export const whyClosed = ({ NeedLevel }: HireWay): string =>
  lumo.RoleData.CompanyLevel < NeedLevel ? text('staff.opensAtLevel', NeedLevel) : '';

/** How likely each talent is, in percent. */
export function oddsOf(way: HireWay): { savvy: number; percent: number }[] {
  const rows = Config.StaffRecruit.filter(({ TypeId }) => TypeId === way.TypeId);
  const all = rows.reduce((sum, { GetChance }) => sum + GetChance, 0);
  return rows
    .filter(({ GetChance }) => GetChance > 0)
    .map(({ SavvyId, GetChance }) => ({ savvy: SavvyId, percent: Math.round((1000 * GetChance) / all) / 10 }));
}
