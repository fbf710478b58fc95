/*
 * Sells shares of treasures in numbered rounds and shows who holds them and who won. A treasure's
 * holders are a plain list with one entry per share, and that list serves the count of shares
 * sold, a player's own part and the limit. A purchase adds to it once the gold is paid.
 */
import {
  holdersOf,
  runningRound,
  serverName,
  sharesOf,
  spentIn,
  type Treasure,
  treasureDraw,
  treasuresOf,
  winnerOf,
} from '../activity/drawsTreasure.ts';
import { MoneyEvent, on, pay, refuse } from '../kit/index.ts';

const OUTCOME = { bought: 1, notRunning: 2, soldOut: 3 };
const SHARES = [1, 5];

const find = (round: number, key: number): Treasure =>
  treasuresOf(round).find((one) => one.key === key) ?? refuse('refused.drawPrize');

on('GReqRoundMoneyInfo', (_, player) => ({
  roundMoneyDetailInfos: [1, 2, 3, 4, 5, 6]
    .map((round) => ({ round, useMoney: spentIn(player, round) }))
    .filter(({ useMoney }) => useMoney > 0),
}));

on('GReqItemDetailInfo', ({ round, key }, player, world) => {
  const treasure = find(round, key);
  const holders = holdersOf(world, key);
  const winner = winnerOf(world, key);
  return {
    ...treasure,
    round,
    snatchTime: sharesOf(holders, player.role.rid),
    allTime: holders.length,
    isGet: Number(winner !== undefined),
    getServer: winner === undefined ? '' : serverName(),
    getName: winner === undefined ? '' : world.playerOf(winner)!.role.nick,
  };
});

on('GReqSnatchTreasureBuy', ({ round, key, time }, player, world) => {
  treasureDraw.require(player);
  const { onePrice, timeLimit } = find(round, key);
  // Only 1 or 5 shares pass, which also keeps zero and negative amounts out of the price.
  if (!SHARES.includes(time)) refuse('refused.drawPrize');
  if (runningRound(world) !== round) return { isSuccess: OUTCOME.notRunning, useMoney: 0 };
  const holders = holdersOf(world, key);
  // Never sells part of an order: with a limit of 10 and 8 held, an order for 5 is turned down
  // whole and costs nothing.
  if (holders.length + time > timeLimit) return { isSuccess: OUTCOME.soldOut, useMoney: 0 };
  const useMoney = time * onePrice;
  pay(player, { gold: useMoney }, MoneyEvent.SnatchTreasureSpend);
  // The same rid goes in once per share, because the length of the list is the number sold.
  for (let n = 0; n < time; n++) holders.push(player.role.rid);
  return { isSuccess: OUTCOME.bought, useMoney };
});
