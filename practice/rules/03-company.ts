import { company } from '../company.ts';
import { on } from '../rule.ts';

on('GReqDepartmentList', (_, _world, player) => ({ list: company(player).departments }));
