import { company } from '../company.ts';
import { on, pageOf } from '../kit/index.ts';

const PAGE = 12;

on('GReqScanStaff', ({ page }, player) => {
  const { list, is_end } = pageOf(company(player).staff, page, PAGE);
  return { staff_list: list, is_end };
});

on('GReqDepartmentNegoInfo', ({ department_type }) => ({ department_type, staffs: [] }));
