import { ConfigSystem } from '../../core/tables/ConfigSystem.ts';
import { lumo } from '../../lumo.ts';

/** Either of the two lets the player skip a replay. */
export function skipRights(): { byLevel: boolean; byVip: boolean; vipLevel: number } {
  const { CompanyLevel, VipLevel } = lumo.RoleData;
  const vipLevel = Number(ConfigSystem.getValue('PVP_Skip_Vip_Limit'));
  const byLevel = CompanyLevel >= Number(ConfigSystem.getValue('PVP_Skip_Level_Limit'));
  return { byLevel, byVip: VipLevel >= vipLevel, vipLevel };
}
