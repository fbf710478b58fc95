import { company } from '../company.ts';
import { on } from '../rule.ts';

const PAGE = 12;

on('GReqScanStaff', ({ page }, _world, player) => {
  const { staff } = company(player);
  const start = Math.max(0, page ?? 0) * PAGE;
  return { staff_list: staff.slice(start, start + PAGE), is_end: start + PAGE >= staff.length };
});

on('GReqDepartmentNegoInfo', ({ department_type }) => ({ department_type, staffs: [] }));
