import { on } from '../kit/index.ts';

on('GReqStockList', () => ({ config_level: 1, left_times: 10, list: [] }));
