import { departmentColumns, departmentTypes } from '../../core/shared/departments.ts';
import { Config } from '../../core/tables/Config.ts';
import { lumo } from '../../lumo.ts';
import { type DepartmentNeed, risenNeeds } from './requirements.ts';

/** What grows with the company's level. */
export enum CompanyAwardItemType {
  LAND = 1,
  STAFFNUM,
  HR,
  STAFFSCOREADDITION,
  LEVELADDITION,
  VISITCUSTOMERLIMIT,
}

/** Beyond this level of a department the player is trusted to find it without a red dot. */
const LAST_HINTED_LEVEL = 5;

const levelOf = (department: number): number => lumo.DepartmentData.getDepartmentItem(department)?.level ?? 0;

/** What each level of the company asks, and what it gives. */
export class ConfigCompanyLevel {
  static readonly CompanyNeedItem = { 1: 'Income', 2: 'StaffNum', 3: 'Hr' } as const;
  static readonly CompanyAwardItemType = CompanyAwardItemType;
  static readonly CompanyAwardItem = {
    1: 'Land',
    2: 'StaffNum',
    3: 'Hr',
    4: 'StaffScoreAddition',
    5: 'LevelAddition',
    6: 'VisitCustomerLimit',
  } as const;
  static readonly departmentSign = Object.fromEntries(departmentColumns.map((column, index) => [index + 1, column]));

  static GetNeedNum(level: number, need: keyof typeof ConfigCompanyLevel.CompanyNeedItem): number {
    return Config.CompanyLevel[level]?.[this.CompanyNeedItem[need]] ?? 0;
  }

  static GetLevelLimit(): number {
    let top = 0;
    while (Config.CompanyLevel[top + 1]) top++;
    return top;
  }

  /** What the level after this one gives, the additions in percent; -1 where there is none. */
  static GetAwardNum(level: number, award: CompanyAwardItemType): number {
    if (level >= this.GetLevelLimit()) return -1;
    if (award === CompanyAwardItemType.HR) return Config.CompanyDepartmentLimit[level + 1]?.Hr ?? 0;
    const value = Config.CompanyLevel[level + 1]?.[this.CompanyAwardItem[award]] ?? 0;
    if (award === CompanyAwardItemType.STAFFSCOREADDITION) return (value - 1000) / 10;
    return award === CompanyAwardItemType.LEVELADDITION ? value / 10 : value;
  }

  static getDepartmentLv(level: number, department: number): number {
    return Config.CompanyLevel[level]?.[this.departmentSign[department]] ?? 0;
  }

  /** What the present level asks of the departments. */
  static departmentNeeds(): (DepartmentNeed & { isMet: boolean })[] {
    const level = lumo.RoleData.CompanyLevel;
    const needs = risenNeeds(Config.CompanyLevel[level], Config.CompanyLevel[level - 1]);
    return needs.map((need) => ({ ...need, isMet: levelOf(need.type) >= need.level }));
  }

  static checkCompanyCanUpgrade(): boolean {
    const { CompanyLevel, Cash } = lumo.RoleData;
    const row = Config.CompanyLevel[CompanyLevel];
    if (!row || CompanyLevel >= this.GetLevelLimit()) return false;
    const isRichEnough = lumo.ShopData.ExpIncome >= row.Income && Cash >= row.RequiredCash;
    return isRichEnough && this.departmentNeeds().every(({ isMet }) => isMet);
  }

  /** The types of the departments that lag behind the company, as texts. */
  static getNeedRedPointDepartments(): string[] {
    const level = lumo.RoleData.CompanyLevel;
    if (level <= 1) return [];
    const lags = (type: number): boolean => {
      const needed = this.getDepartmentLv(level, type);
      return needed <= LAST_HINTED_LEVEL && needed > levelOf(type);
    };
    return departmentTypes.filter(lags).map(String);
  }
}
