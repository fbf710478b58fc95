import { expect, test, vi } from 'vitest';
import { browserLoader, isDear, Outage } from './Loader.ts';

test.each([
  [403, false],
  [404, false],
  [408, true],
  [425, true],
  [429, true],
  [503, true],
])('a file that is refused with %i may come at the next try: %s', async (status, mayCome) => {
  vi.stubGlobal('fetch', async () => new Response(null, { status }));
  const fault = await browserLoader.text('a.json').catch((error: unknown) => error);
  expect(fault instanceof Outage).toBe(mayCome);
  vi.unstubAllGlobals();
});

test.each([
  ['that says nothing', undefined, false],
  ['at home', { type: 'wifi', downlink: 10 }, false],
  ['with a long ping', { effectiveType: '3g', rtt: 300, downlink: 10 }, false],
  ['of a telephone', { type: 'cellular', downlink: 10 }, true],
  ['of somebody who saves data', { saveData: true }, true],
  ['that is slow', { downlink: 0.4 }, true],
])('whether a line is dear %s', (_, line, dear) => {
  expect(isDear(line)).toBe(dear);
});
