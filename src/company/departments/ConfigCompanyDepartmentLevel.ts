import type { Row } from '../../core/tables/Config.ts';
import { GameConfig } from '../../core/tables/GameConfig.ts';

/** A level of a department: what it costs, what it yields, and whom the post of that number asks for. */
export type DepartmentLevel = Row<'CompanyDepartmentLevel'>;

export class ConfigCompanyDepartmentLevel {
  static GetConfigByKey(Id: number, Level: number): DepartmentLevel | null {
    return GameConfig.selectOne('CompanyDepartmentLevel', { Id, Level });
  }
}
