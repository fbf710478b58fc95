import { Config, type Row } from '../../core/tables/Config.ts';
import type { StaffModel } from './StaffModel.ts';

export class ConfigStaffLevel {
  static GetLastConfig(): Row<'StaffLevel'> {
    return Config.StaffLevel[Config.StaffLevel.length - 1];
  }

  /** How far training and items can raise this member's three values. */
  static capsOf({ level }: Pick<StaffModel, 'level'>): { loyalty: number; exp: number; ability: number } {
    const last = this.GetLastConfig();
    const loyalty = (Config.StaffLevel[level] ?? last).LoyaltyLimit;
    return { loyalty, exp: last.NeedExperience, ability: last.NeedAbility };
  }

  /** There is a next level, and he has the three values it needs. */
  static canRise({ level, exp, ability, loyalty }: Pick<StaffModel, 'level' | 'exp' | 'ability' | 'loyalty'>): boolean {
    const next = Config.StaffLevel[level + 1];
    return Boolean(next) && exp >= next.NeedExperience && ability >= next.NeedAbility && loyalty >= next.NeedLoyalty;
  }

  static canTrain(staff: StaffModel): boolean {
    const caps = this.capsOf(staff);
    return staff.exp < caps.exp || staff.ability < caps.ability || staff.loyalty < caps.loyalty;
  }
}
