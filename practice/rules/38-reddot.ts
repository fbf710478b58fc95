import { on } from '../kit/index.ts';

/** Nothing waits for the player until the views are there in which it could be looked at. */
on('GReqAllRedPoint', () => ({ list: [] }));
