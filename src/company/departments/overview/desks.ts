import { DepartmentType } from '../../../core/shared/departments.ts';

/** Who speaks for each department, and the colour of his desk. */
export const desks: Record<number, readonly [picture: string, colour: number]> = {
  [DepartmentType.Personnel]: ['FHost_Manager_png', 0x4aa3e6],
  [DepartmentType.Administration]: ['FHost_Teacher_png', 0x9b7ae6],
  [DepartmentType.Relations]: ['FHost_Herald_png', 0xf07088],
  [DepartmentType.Finance]: ['FHost_Treasurer_png', 0x45bd86],
  [DepartmentType.Marketing]: ['FHost_Shopkeeper_png', 0xf59a4a],
  [DepartmentType.Purchase]: ['FHost_Courier_png', 0x3f97dc],
  [DepartmentType.Investment]: ['FHost_Investor_png', 0xe9ac35],
  [DepartmentType.Development]: ['FHost_Architect_png', 0x3fb9a4],
};
