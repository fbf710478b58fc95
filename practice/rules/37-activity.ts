import { ActivityTyps } from '../../src/core/shared/activityTypes.ts';
import { activitiesOf, on, runningFor, seasonal, seasonOf } from '../kit/index.ts';

const HUB_BUTTONS = ['ActBtn', 'LanternAndLoverBtn'];

/** The client learns the dates of events only at its login: what begins later would seem over to it. */
const announced = seasonal('events-announced', () => ({ isDone: false }));

on('GReqActivityConfig', (_, player) => {
  announced(player).isDone = true;
  for (const { plan } of runningFor(player)) plan.unasked?.(player, player.push.bind(player));
  return { list: activitiesOf(player), server_start_time: seasonOf(player).serverOpened };
});

// Pages redraw on the answer, so the details go ahead of it.
on('GReqActivityConfigDetailed', ({ types }, player) => {
  const asked = runningFor(player).filter(({ type }) => types.includes(type));
  for (const one of asked) if (!one.isSeasonal || announced(player).isDone) one.tell(player);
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
