import { activitiesOf, on, seasonOf } from '../kit/index.ts';

on('GReqActivityConfig', (_, player) => ({
  list: activitiesOf(player),
  server_start_time: seasonOf(player).serverOpened,
}));
on('GReqActivityCoinSort', () => ({ flex_sort: '', wonder_sort: '' }));
