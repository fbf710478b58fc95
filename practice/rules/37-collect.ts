/*
 * Passes the claims and exchanges of several collecting events on to the modules that keep their
 * progress. A claim goes through with its task id alone, while an exchange first looks up its
 * price, its goods and its limit here. The remaining requests answer the lovers' ranking and the
 * winners of a koi prize.
 */
import { koi, takeGift, winnerRow, winnersOf } from '../activity/collectKoi.ts';
import { claimWords, PIECE_PRIZES, pieceId, pieces, words } from '../activity/collectItems.ts';
import { lovers, loversRanking } from '../activity/collectLovers.ts';
import { HOME } from '../contest/guests.ts';
import { diceFor, type Goods, on, refuse, table } from '../kit/index.ts';

on('GReqSingleCollectReward', ({ task_id }, player) => pieces.claim(player, task_id));
on('GReqCollectWordReward', ({ task_id }, player) => claimWords(player, task_id));
on('GReqNewSingleCollectReward', ({ task_id }, player) => lovers.claim(player, task_id));
on('GReqKoiCollectReward', ({ task_id }, player) => koi.claim(player, task_id));

on('GReqSingleCollectExchage', ({ type }, player) => {
  // Types count from 1 and the array from 0: type 1 reads place 0, while type 0 reads place -1,
  // finds nothing and is refused.
  const prize = PIECE_PRIZES[type - 1] ?? refuse('refused.noExchange');
  const price = { item: [{ id: pieceId(), num: prize.pieces }] };
  pieces.exchange(player, type, price, prize.goods, prize.limit);
});

on('GReqCollectWordExchage', ({ type }, player) => {
  const row = table('CollectActivity').find(({ Type }) => Type === type) ?? refuse('refused.noExchange');
  words.exchange(player, type, row.ExchangeFormula as Goods, row.ExchangeReward as Goods, row.ExchangeTimes);
});

on('GReqNewSingleCollectTaskRank', (_, player) => {
  lovers.require(player);
  return { rank: loversRanking(player) };
});

on('GReqKoiExchangeReward', ({ id }, player) => takeGift(player, id));

on('GReqKoiRewardWinners', ({ id }, player) => ({
  winners: winnersOf(player, id).map((winner) => {
    const { company_level } = winner.role;
    // No blessing is kept for a winner, so a figure from 4 to 40 is drawn with dice keyed by the
    // prize id and the winner's rid.
    const consume_blessing = diceFor('koi-spent', id, winner.role.rid).between(4, 40);
    return { ...winnerRow(winner), ...HOME, company_level, level: company_level, consume_blessing };
  }),
}));
