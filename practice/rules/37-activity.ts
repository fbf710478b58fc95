import { ActivityTyps } from '../../src/core/shared/activityTypes.ts';
import { activitiesOf, on, runningFor, seasonOf } from '../kit/index.ts';

/** The first five stay when the bar is folded: offers come last. */
const LASTING = ['LanternAndLoverBtn', 'ActBtn', 'DailyActivityBtn', 'OLAwardBtn', 'YearCardBtn'];

on('GReqActivityConfig', (_, player) => {
  for (const { plan } of runningFor(player)) plan.unasked?.(player, player.push.bind(player));
  return { list: activitiesOf(player), server_start_time: seasonOf(player).serverOpened };
});

// Pages redraw on the answer, so the details go ahead of it.
on('GReqActivityConfigDetailed', ({ types }, player) => {
  for (const running of runningFor(player)) if (types.includes(running.type)) running.tell(player);
});

/** They reward recharges and spending, so the hub does not open on them. */
const FOR_MONEY = [11, 12, 18, 25, 26, 30, 32, 44];
/** Tabs in which several festivals share a page. */
const SHARED_TABS = [ActivityTyps.DiscountPanel, ActivityTyps.AdditionPanel];

// What only this season has comes first.
on('GReqActivityCoinSort', (_, player) => {
  const running = runningFor(player).sort((a, b) => Number(b.isSeasonal) - Number(a.isSeasonal));
  const buttons = running.flatMap(({ plan, isSeasonal }) => (isSeasonal && plan.button ? [plan.button] : []));
  const [offers, festivals] = [true, false].map((isOffer) =>
    running.filter(({ type }) => FOR_MONEY.includes(type) === isOffer),
  );
  const firstLasting = festivals.findIndex(({ isSeasonal }) => !isSeasonal);
  const tabs = [...festivals, ...offers].map(({ type }) => type).toSpliced(firstLasting, 0, ...SHARED_TABS);
  return {
    flex_sort: [...buttons, ...LASTING].join(),
    wonder_sort: tabs.map((type) => ActivityTyps[type]).join(),
  };
});
