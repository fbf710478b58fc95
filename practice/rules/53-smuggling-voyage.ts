/*
 * Answers the requests about a player's smuggling voyage: its state and log, setting sail, the
 * orders for meeting pirates, battle replays and collecting the proceeds. The handlers fetch the
 * voyage through voyageOf and judge it by two questions, whether one exists and whether it is
 * still under way. A voyage that exists but is no longer under way waits to be collected, and it
 * blocks a new sailing until then.
 */
import { RedPointType } from '../../src/boot/main/RedPointType.ts';
import { PirateOrders } from '../../src/trade/blackMarket/voyage.ts';
import { give, MoneyEvent, on, refuse, table } from '../kit/index.ts';
import { clearRedPoint } from '../redPoints.ts';
import { requireCrew, requireOpen, smuggler } from '../smuggling/boat.ts';
import { closeLogbook, progressOf, setSail, voyageOf, voyageUnderWay } from '../smuggling/voyages.ts';

on('GReqBtTradeMain', (_, player) => {
  const voyage = voyageOf(player);
  const { level, pirates_setting } = smuggler(player);
  // Without a voyage these all become 0, so the reply keeps the same shape either way.
  const { destination_id = 0, goods_id = 0, start_time = 0, lucky_status = 0, have_lucky_status = 0 } = voyage ?? {};
  return {
    ...progressOf(voyage, player.seconds),
    destination_id,
    goods_id,
    start_time,
    lucky_status,
    have_lucky_status,
    pirates_setting,
    haved_reward: voyage ? 0 : 1,
    boat_level: level,
    assist_request_time: voyage?.calledAt ?? 0,
    logs: voyage?.logs ?? [],
  };
});

// The comparison is strict: with time 100, an entry at 100 is left out and one at 101 is sent.
on('GReqBtTradeNewLogs', ({ time }, player) => {
  const voyage = voyageOf(player);
  return {
    ...progressOf(voyage, player.seconds),
    logs: voyage?.logs.filter(({ event_time }) => event_time > time) ?? [],
  };
});

on('GReqBtTradeMission', () => ({
  missions: table('NavigationMission').map(({ Level, Goods }) => ({ level_id: Level, goods_id: Goods })),
}));

on('GReqBtTradeSail', (order, player) => {
  requireOpen(player);
  // Asked first, so that any voyage found by the next check is a finished one.
  if (voyageUnderWay(player)) refuse('refused.smugglerAtSea');
  if (voyageOf(player)) refuse('refused.collectFirst');
  requireCrew(player);
  setSail(player, order);
});

on('GReqBtPiratesSetting', ({ pirates_setting }, player) => {
  // The pirates who have come already met the old orders.
  voyageOf(player);
  smuggler(player).pirates_setting = pirates_setting === PirateOrders.Fight ? PirateOrders.Fight : PirateOrders.Run;
});

on('GReqBtBattleLog', ({ event_time }, player) => ({
  battle: voyageOf(player)?.battles[event_time] ?? refuse('refused.noSuchBattle'),
}));

on('GReqBtTradeReward', (_, player) => {
  // Kept in a local because the money and finds are read from it after the logbook is closed.
  const voyage = voyageOf(player);
  if (voyageUnderWay(player)) refuse('refused.smugglerAtSea');
  if (!voyage) refuse('refused.nothingToCollect');
  closeLogbook(player);
  smuggler(player).coins += voyage.black_money;
  give(player, voyage.finds, MoneyEvent.Smuggling);
  clearRedPoint(player, RedPointType.BlackModelHaveReward);
});
