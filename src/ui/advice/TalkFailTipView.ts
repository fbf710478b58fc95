import { DepartmentSign } from '../../core/shared/companyTypes.ts';
import { ClanSkillType } from '../../core/shared/clanTypes.ts';
import type { Group } from '../../engine/display/Group.ts';
import { Collection } from '../../engine/kit/Collection.ts';
import type { List } from '../../engine/kit/List.ts';
import { lumo } from '../../lumo.ts';
import { BasePanel } from '../panel/BasePanel.ts';
import type { StaffMember } from './TalkFailStaffItem.ts';
import { FailTip, type TalkFailTip } from './TalkFailTipItem.ts';

/** Which team fought, by the department that sent it. */
const teams: Readonly<Record<number, () => (StaffMember | null | undefined)[]>> = {
  [DepartmentSign.NEGOTIATION_TEAM]: () => lumo.StaffData.GetAthleticsStaff(),
  [DepartmentSign.PUBLICK_DEPARTMENT]: () => lumo.RobbedModule.GetRobbedStaffList(),
  [DepartmentSign.MARKETING_DEPARTMENT]: () => lumo.RobbedModule.GetMarketStaffList(),
  [DepartmentSign.DEVELOPMENT_DEPARTMENT]: () => lumo.DevelopmentData.departmentNegoTeam,
};

/** After a lost negotiation: the team that fought, and what would make it stronger. */
export class TalkFailTipView extends BasePanel {
  declare m_pStaffGrp: Group;
  declare m_pListView: List;

  readonly department_sign: number;
  /** The department once its team is known. */
  sign: number | undefined = undefined;
  m_pListData: TalkFailTip[] = [];

  constructor(sign: number) {
    super(sign);
    this.department_sign = sign;
    this.initApp('common/TalkFailTipSkin');
    lumo.DotUtils.sendActivityDot(lumo.ActivityDot.PkFall, 1);
  }

  override onCreate(): void {
    super.onCreate();
    this.m_pListView.rowClass = lumo.TalkFailTipItem;
    this.initData();
    this.initUpCfg();
  }

  override onrefresh(): void {
    this.initData();
  }

  initData(): void {
    this.m_pStaffGrp.removeChildren();
    const isKnown = Object.hasOwn(teams, this.department_sign);
    if (isKnown) this.sign = this.department_sign;
    const team = teams[isKnown ? this.department_sign : DepartmentSign.NEGOTIATION_TEAM]();
    for (const staff of Object.values(team)) {
      if (staff) this.m_pStaffGrp.addChild(new lumo.TalkFailStaffItem()).setStaffData(staff);
    }
  }

  initUpCfg(): void {
    const { sign } = this;
    const tip = (index: FailTip, icon: string, text: number, more: Partial<TalkFailTip> = {}): TalkFailTip => {
      return { index, icon, tip: text, add: -1, isBtn: true, Dpsign: -1, ...more };
    };
    const own = { Dpsign: sign ?? -1 };
    this.m_pListData = [
      ...(sign ? [tip(FailTip.Mall, 'Item_9091_png', 307417)] : []),
      tip(FailTip.Company, 'FStaffCenter_IconBuilding_png', 307409, { add: companyBonus() }),
      tip(FailTip.Personnel, 'FStaffCenter_IconStaff_png', 307409, { add: personnelBonus() }),
      ...(sign === DepartmentSign.NEGOTIATION_TEAM
        ? [tip(FailTip.ClanSkill, 'Clan_ClanSkill2_png', 307409, { add: clanBonus() })]
        : []),
      tip(FailTip.Train, 'ShopAddition_107_png', 307410, own),
      tip(FailTip.Stars, 'ShopAddition_104_png', 307411, own),
      tip(FailTip.Skills, 'ShopAddition_106_png', 307412, { isBtn: false }),
    ];
    this.m_pListView.dataSource = new Collection(this.m_pListData);
    lumo.DotUtils.sendActivityDot(lumo.ActivityDot.JumpShop, 1);
  }
}

// What each adds to the scores of the staff now, in percent.

function companyBonus(): number {
  const level = lumo.RoleData.CompanyLevel;
  const award = lumo.CompanyAwardItemType.STAFFSCOREADDITION;
  return lumo.ConfigCompanyLevel.GetAwardNum(level - 1, award);
}

function personnelBonus(): number {
  const departments = lumo.DepartmentData;
  const type = departments.DT_PERSONNEL;
  const level = departments.getDepartmentItem(type)?.level ?? 0;
  return (departments.getCfgCompanyDepartment(type, level)?.StaffScoreAdd ?? 0) / 10;
}

function clanBonus(): number {
  const level = lumo.ClanInfo.getSkillLevel(ClanSkillType.TalkFight);
  if (!(level > 0)) return 0;
  const column = lumo.ClanConfig.ClanSkillAddition[ClanSkillType.TalkFight][1];
  return Number(lumo.ConfigClanSkill.GetConfigByKey(ClanSkillType.TalkFight, level)?.[column] ?? 0) / 10;
}
