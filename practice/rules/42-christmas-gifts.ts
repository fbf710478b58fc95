/*
 * Trades a player's goods for festival gifts, each row of the table a limited number of times,
 * with the tally kept per player under the row's Type.
 */
import { christmas } from '../activity/christmasTrees.ts';
import { type Goods, give, MoneyEvent, on, pay, refuse, seasonal, table } from '../kit/index.ts';

const gifts = seasonal('christmas-gifts', () => ({ made: {} as Record<number, number | undefined> }));

on('GReqConvertCondition', (_, player) => ({
  list: table('FestivalActivity').map(({ Type }) => ({ count: gifts(player).made[Type] ?? 0 })),
}));

on('GReqFestivalConvert', ({ convert_type }, player) => {
  christmas.require(player);
  const { made } = gifts(player);
  const row = table('FestivalActivity').find(({ Type }) => Type === convert_type) ?? refuse('refused.noExchange');
  const times = made[convert_type] ?? 0;
  // Tested before payment: with ExchangeTimes at 3, tallies of 0, 1 and 2 pass and the fourth try
  // costs nothing.
  if (times >= row.ExchangeTimes) refuse('refused.noExchange');
  pay(player, row.ExchangeFormula as Goods, MoneyEvent.EventExchange);
  give(player, row.ExchangeReward as Goods, MoneyEvent.EventExchange);
  made[convert_type] = times + 1;
  return {};
});
