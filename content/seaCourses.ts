import { chartedPorts, coursesFrom } from '../src/trade/sea/chart.ts';

/** Where there are harbours, the shortest route between any two of them is worked out from the chart. */
export function addSeaCourses(entries: { name: string; data: unknown[][] }[]): void {
  if (!entries.some(({ name }) => name === 'TradeHarbour')) return;
  const data = chartedPorts.flatMap(({ id: start }) =>
    [...coursesFrom(start)]
      .filter(([end]) => end > start)
      .map(([end, legs]) => [start, end, legs.map((leg) => leg.join('_')).join('|')]),
  );
  entries.push({ name: 'TradeCourseShortest', data });
}
