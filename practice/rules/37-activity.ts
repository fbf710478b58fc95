import { on } from '../rule.ts';

/** Old enough that none of the events for young servers is running. */
const OPENED = 1500000000;

on('GReqActivityConfig', () => ({ list: [], server_start_time: OPENED }));
on('GReqActivityCoinSort', () => ({ flex_sort: '', wonder_sort: '' }));
