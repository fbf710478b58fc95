import { company } from '../company.ts';
import { share } from '../kit/index.ts';

export const departmentShare = share('departments', [], (player, { level }) => {
  company(player).departments.forEach((department, n) => {
    department.level = Math.min(level, Math.ceil(level / 6) + (n % 2));
  });
});
