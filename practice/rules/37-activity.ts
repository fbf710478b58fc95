import { ActivityTyps } from '../../src/core/shared/activityTypes.ts';
import { activitiesOf, on, runningFor, seasonOf } from '../kit/index.ts';

const HUB_BUTTONS = ['ActBtn', 'LanternAndLoverBtn'];

on('GReqActivityConfig', (_, player) => {
  for (const { plan } of runningFor(player)) plan.unasked?.(player, player.push.bind(player));
  return { list: activitiesOf(player), server_start_time: seasonOf(player).serverOpened };
});

// Pages redraw on the answer, so the details go ahead of it.
on('GReqActivityConfigDetailed', ({ types }, player) => {
  for (const running of runningFor(player)) if (types.includes(running.type)) running.tell(player);
});

// What only this season has comes first.
on('GReqActivityCoinSort', (_, player) => {
  const running = runningFor(player).sort((a, b) => Number(b.isSeasonal) - Number(a.isSeasonal));
  const buttons = running.flatMap(({ plan, isSeasonal }) => (isSeasonal && plan.button ? [plan.button] : []));
  return {
    flex_sort: [...buttons, ...HUB_BUTTONS].join(),
    wonder_sort: running.map(({ type }) => ActivityTyps[type]).join(),
  };
});
