import { resources } from '../../engine/resource/Resources.ts';
import type { LumoWidgets } from '../../lumo.generated.ts';

type Window = keyof LumoWidgets;

/** The pictures with which celebrations open, and the windows whose buttons lead there. */
export const behindWindows: Record<string, readonly Window[]> = {
  FNight_Arena_jpg: [
    'ClanArenaMaching',
    'CrossWarTeam',
    'HoppingStaffPanelView',
    'RecommendPanelView',
    'TargetCompanyPanelView',
  ],
  FNight_Bay_jpg: ['BmBoatEquipUp', 'BmBoatUp', 'PresidentialSuiteView'],
  FNight_City_jpg: ['CompanyInfoPanel'],
  FNight_Classroom_jpg: ['StaffSkillLearn', 'StaffSkillSelectedTrans', 'StaffSkillTrans'],
  FNight_Fortune_jpg: ['FamousBanquetMainView'],
  FNight_Gala_jpg: ['ShopCommissionPanel', 'ShopUpgradeLeft', 'StaffStarUpgrade'],
  FNight_Garden_jpg: ['FamousBanquetMainView', 'SSecretary'],
  FNight_Hall_jpg: ['ClanSkillSubView', 'CreateClanPanel', 'HeadUpgradeView'],
  FNight_Laboratory_jpg: ['DevelopmentCompositePanel'],
  FNight_Office_jpg: [
    'DepartmentStallPanel',
    'DepartmentUpgradeView',
    'ShopCommissionPanel',
    'ShopStaffPanel',
    'ShopUpgradeLeft',
    'StaffAdjustManager',
  ],
  FNight_Site_jpg: ['ClanAreaView', 'DepartmentUpgradeView'],
  FNight_Street_jpg: ['ShopUpgradeLeft', 'SituationPanel'],
  FNight_Theatre_jpg: ['CharityReward', 'RoleInfo', 'RoleSkill'],
  FNight_Vault_jpg: [
    ...(['EmailChatView', 'EquityMarketTitle', 'RoleCardInfo', 'RolePrivilegeChange', 'RolePrivilegeCompose'] as const),
    'RolePrivilegePanel',
  ],
  FNight_Welcome_jpg: ['StaffHireList', 'StaffTrainUp', 'StaffTrainUpStar'],
  FPraise_Level_png: ['SecretaryUpgradeLevelView'],
  FPraise_Star_png: ['SecretaryUpgradeStarView'],
  FSearch_Rival_png: ['CrossWarTeam'],
  FBadgeEffect_Confetti1_png: ['CompanyInfoPanel', 'DepartmentUpgradeView', 'SituationPanel', 'StaffHireList'],
  FCompanyEffect_Emblem_png: ['CompanyInfoPanel'],
  FUpgradeCard_Ribbon_png: ['CompanyInfoPanel'],
  FStaffEffect_CardFoot_png: ['StaffHireList', 'StaffTrainUp', 'StaffTrainUpStar'],
  FStaffEffect_SavvyNewBg0_png: ['StaffHireList', 'StaffTrainUp', 'StaffTrainUpStar'],
};

/** Brings what a button of the window may lead to: after its own pictures, and before those that it covers. */
export function fetchCelebrations(window: string): void {
  if (resources.isLineDear) return;
  for (const [picture, windows] of Object.entries(behindWindows)) {
    if (windows.includes(window as Window)) resources.load(picture, () => {});
  }
}
