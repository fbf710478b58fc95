import type { Page } from 'playwright-core';

/**
 * Milliseconds from frame to frame, beginning with the one in which `act` runs. It is called in the page; what it
 * returns goes on being called before every frame.
 */
export async function frameTimes(
  page: Page,
  count: number,
  act: () => void | ((frame: number) => void) = () => {},
): Promise<number[]> {
  const measure = `(async (act, count) => {
    const next = () => new Promise(requestAnimationFrame);
    // What was still going on comes to rest first.
    for (let i = 0; i < 5; i++) await next();
    const times = [];
    let last = await next();
    const step = act();
    for (let frame = 0; frame < count; frame++) {
      step?.(frame);
      const now = await next();
      times.push(now - last);
      last = now;
    }
    return times;
  })(${String(act)}, ${count})`;
  return (await page.evaluate(measure)) as number[];
}
