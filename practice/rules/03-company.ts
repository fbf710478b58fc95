/*
 * Answers a department list request with the departments stored on the company.
 */
import { company } from '../company.ts';
import { on } from '../kit/index.ts';

on('GReqDepartmentList', (_, player) => ({ list: company(player).departments }));
