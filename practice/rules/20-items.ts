import { on, stacksOf } from '../kit/index.ts';

on('GReqItemsList', (_, player) => ({ list: [...stacksOf(player)] }));
