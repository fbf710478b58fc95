/*
 * Checks the sums behind a voyage and the geometry of the lanes without starting the game. The
 * chart is turned into markers, read back and sampled as a map would do it, so writer and reader
 * of the marker names are tested together.
 */
import { expect, test } from 'vitest';
import type { Row } from '../../core/tables/Config.ts';
import { estimatedFreight, speedOf, unitFreight, voyageSeconds } from '../voyage.ts';
import { chartedPorts, coursesFrom, laneMarkers, SEA_WIDTH } from './chart.ts';
import { hotLevel } from './hotPorts.ts';
import { readMarkers, sampleLeg, unwrapped } from './TradeMapData.ts';

const boat = { Capacity: 100, NoGoodsSpeed: 4, AllGoodsSpeed: 3 } as Row<'TradeBoat'>;

// The charge rounds each piece up before it multiplies: 400 * 0.153 is 61.2, so 62 * 50 makes
// 3100. The estimate rounds only the total, 61.2 * 50 = 3060. For 7 far, 1.05 becomes 2 a piece
// and 20 in all, against 10.5 estimated as 11.
test.each([
  [400, 0.15, 50, 3000, 3000],
  [400, 0.153, 50, 3100, 3060],
  [7, 0.15, 10, 20, 11],
])('%i far at %f with %i goods is charged %i and estimated at %i', (far, TransportCost, goods, charged, estimated) => {
  const type = { ...boat, TransportCost };
  expect([unitFreight(type, far) * goods, estimatedFreight(type, goods, far)]).toEqual([charged, estimated]);
});

test('cargo slows a boat down', () => {
  expect([0, 50, 100].map((goods) => speedOf(boat, goods))).toEqual([4, 3.5, 3]);
  // A full boat sails at 3, and 100 / 3 is rounded up to 34 seconds.
  expect(voyageSeconds(boat, 100, 100)).toBe(34);
});

// With 400 as the most a quarter is 100, and each threshold belongs to the higher level. A profit
// above the most counts as none.
test.each([
  [0, 0],
  [1, 1],
  [100, 2],
  [199, 2],
  [200, 3],
  [400, 3],
  [401, 0],
])('a profit of %i where 400 is the most has heat %i', (profit, level) => {
  expect(hotLevel(profit, 400)).toBe(level);
});

test('markers make whole curves, and halves that meet at a shared end', () => {
  const anchor = (port: number) => ({ x: port * 100, y: 0 });
  const legs = readMarkers([
    { name: '1-2_10', x: 150, y: 40 },
    { name: '3-5:*', x: 400, y: 80 },
    { name: '3-5:3_6', x: 350, y: 80 },
    { name: '3-5:5_4', x: 450, y: 80 },
  ]);
  const [whole, halved] = Object.entries(legs).map(([key, leg]) => sampleLeg(key, leg, anchor));
  expect([whole.length, whole[0]]).toEqual([20, anchor(1)]);
  // The number in a name is half the number of points: 6 and 4 give 12 and 8, so index 12 is where
  // the second half begins.
  expect([halved.length, halved[0], halved[12]]).toEqual([20, anchor(3), { x: 400, y: 80 }]);
});

test('every lane of the chart is sailed in even steps, and jumps over the edge only between two dashes', () => {
  for (const [key, leg] of Object.entries(readMarkers(laneMarkers()))) {
    const points = sampleLeg(key, leg, (port) => chartedPorts[port - 1]);
    const way = unwrapped(points, SEA_WIDTH);
    for (let n = 1; n < way.length; n++) {
      const step = Math.hypot(way[n].x - way[n - 1].x, way[n].y - way[n - 1].y);
      expect(step > 5 && step < 17, `${key} steps ${step}`).toBe(true);
      // Points 0 and 1 make a dash, 1 and 2 the gap after it. The raw x may therefore leap across
      // the edge only at an even n.
      if (n % 2) expect(Math.abs(points[n].x - points[n - 1].x), key).toBeLessThan(17);
      expect(way[n].y > 260 && way[n].y < 1150, key).toBe(true);
    }
  }
});

test('every harbour is reached from every other, over the edge where that is shorter', () => {
  for (const { id } of chartedPorts) expect(coursesFrom(id).size).toBe(chartedPorts.length);
  expect(
    coursesFrom(2)
      .get(16)!
      .map(([, to]) => to),
  ).toEqual([1, 17, 16]);
});
