/*
 * Answers ranking requests by passing the player, and the type where there is one, to the ranking
 * code.
 */
import { richPrizes, richRows, royalRows } from '../activity/rankings.ts';
import { on } from '../kit/index.ts';

on('GReqSendWorldRichTop', ({ type }, player) => ({ type, list: richRows(player, type) }));

on('GReqSendWorldRichTopRewardInfo', ({ type }, player) => richPrizes(player, type));

on('GReqIslandIncomeTopRank', (_, player) => ({ list: royalRows(player) }));
