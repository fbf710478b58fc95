import { departmentTypes } from '../../src/core/shared/departments.ts';
import { share } from '../kit/index.ts';
import { staffDepartment } from './departments.ts';

/** Every other department is ready to rise, and the rest have their newest post to fill. Of a rival one sees only the heads. */
export const departmentShare = share('departments', [], (player, { kind, level: companyLevel, dice }) => {
  for (const type of departmentTypes) {
    const isAhead = type % 2 === 0;
    const level = Math.min(companyLevel, Math.ceil(companyLevel / 6) + Number(isAhead));
    staffDepartment(player, type, level, kind === 'rival' ? 1 : level - Number(isAhead), dice);
  }
});
