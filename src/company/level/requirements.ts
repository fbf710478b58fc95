// What a company's level asks before it may rise. The client and the practice server both go by this.
import { departmentColumns, departmentTypes } from '../../core/shared/departments.ts';

type DepartmentLevels = Readonly<Record<(typeof departmentColumns)[number], number>>;

export interface DepartmentNeed {
  type: number;
  level: number;
}

/** Only the departments of which a level asks more than the one before stand in its way. */
export function risenNeeds(row?: DepartmentLevels, before?: DepartmentLevels): DepartmentNeed[] {
  if (!row || !before) return [];
  return departmentTypes.flatMap((type) => {
    const column = departmentColumns[type - 1];
    return row[column] > before[column] ? [{ type, level: row[column] }] : [];
  });
}
