import { expect, test } from 'vitest';
import { campaignClearingGold, campaignGold } from './prices.ts';

const DAY = 86400;

test.each([
  [0, 100, 100],
  [8 * DAY - 1, 100, 100],
  [8 * DAY, 100, 90],
  [9 * DAY, 100, 81],
  [150 * DAY, 100, 10],
  [150 * DAY, 0, 100],
])('after %i seconds away, falling by %i thousandths a day, a campaign costs %i', (away, dailyFall, gold) => {
  const terms = { absence: 7 * DAY, dailyFall, leastGold: 10, rate: { Value1: 5000, Value2: 1 } };
  expect(campaignGold(500_000, away, terms)).toBe(gold);
});

test('its cooldown is paid for by the second', () => {
  expect(campaignClearingGold(61, { Value1: 60, Value2: 5 })).toBe(6);
});
