import { type Goods, give, MoneyEvent, on, pay, refuse, seasonal, table } from '../kit/index.ts';

const christmas = seasonal('christmas-gifts', () => ({ made: {} as Record<number, number | undefined> }));

on('GReqConvertCondition', (_, player) => ({
  list: table('FestivalActivity').map(({ Type }) => ({ count: christmas(player).made[Type] ?? 0 })),
}));

on('GReqFestivalConvert', ({ convert_type }, player) => {
  const { made } = christmas(player);
  const row = table('FestivalActivity').find(({ Type }) => Type === convert_type) ?? refuse('refused.noExchange');
  const times = made[convert_type] ?? 0;
  if (times >= row.ExchangeTimes) refuse('refused.noExchange');
  pay(player, row.ExchangeFormula as Goods, MoneyEvent.TaskAward);
  give(player, row.ExchangeReward as Goods, MoneyEvent.TaskAward);
  made[convert_type] = times + 1;
  return {};
});
