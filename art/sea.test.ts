/*
 * Checks the sea chart against the heights of the scenery and the join where the world wraps
 * around.
 */
import { expect, test } from 'vitest';
import { chartedPorts, lanes, pointsOf, SEA_HEIGHT, SEA_WIDTH } from '../src/trade/sea/chart.ts';
import { heightAt, inland } from './scenery/seaLands.ts';

test('no lane touches land, and every harbour lies in the water at a coast', () => {
  const points = lanes.flatMap(({ stretches }) => stretches.flatMap(pointsOf));
  // Comparing the filtered list with an empty one makes a failure print the offending points
  // themselves.
  expect(points.filter(({ x, y }) => heightAt(x, y) > -8)).toEqual([]);
  expect(chartedPorts.filter((port) => heightAt(inland(port, 70).x, inland(port, 70).y) < 0)).toEqual([]);
});

test('the right edge of the world continues its left', () => {
  for (let y = 0; y < SEA_HEIGHT; y += 20) expect(heightAt(SEA_WIDTH, y)).toBeCloseTo(heightAt(0, y));
});
