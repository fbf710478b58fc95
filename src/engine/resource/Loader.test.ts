import { expect, test, vi } from 'vitest';
import { browserLoader, Outage } from './Loader.ts';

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
