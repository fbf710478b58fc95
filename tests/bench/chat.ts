/*
 * Measures the chat window at rest and then under a steady stream of lines fed straight into the
 * chat model. A first, shorter flood fills the history, so that the longer one is compared with a
 * window already in use. Frame times, the page's own work and the memory kept all come from that
 * second flood, apart from the figure at rest.
 */
import type { Page } from 'playwright-core';
import type { Lumo } from '../../src/lumo.generated.ts';
import { type Measure, median } from '../support/bench.ts';
import { heldBytes } from '../support/browser.ts';
import { frameTimes } from '../support/frames.ts';
import { Game } from '../support/game.ts';

/** There in the page. */
declare const lumo: Lumo;

const LINES_A_SECOND = 20;
const SECONDS = 30;

/** The open chat window under twenty lines a second. */
export default async function chat(): Promise<Measure[]> {
  const game = await Game.open();
  try {
    const { page } = await game.visit({ samples: true });
    await page.evaluate(() => lumoSamples!.enter('ChatMain'));
    const atRest = await frameTimes(page, 90);
    // The history fills, and every picture comes.
    await flood(page, 10);
    await page.waitForTimeout(1000);
    // Taken after the first flood, so the filling of the history does not count as growth.
    const before = await heldBytes(page);
    // The thread's own time does not grow with what else the machine has to do.
    const session = await game.context.newCDPSession(page);
    await session.send('Performance.enable', { timeDomain: 'threadTicks' });
    const frames = await flood(page, SECONDS);
    const { metrics } = await session.send('Performance.getMetrics');
    // The metric is in seconds. Nine seconds of work over 1800 frames would be reported as 5 ms a
    // frame.
    const worked = metrics.find(({ name }) => name === 'TaskDuration')!.value * 1000;
    await page.waitForTimeout(1000);
    const growth = ((await heldBytes(page)) / before - 1) * 100;
    return [
      { name: 'chat at rest, median frame', value: median(atRest), unit: 'ms', budget: 33 },
      { name: `chat at ${LINES_A_SECOND} lines a second, median frame`, value: median(frames), unit: 'ms', budget: 33 },
      { name: "of each frame, the page's own work", value: worked / frames.length, unit: 'ms', budget: 33 },
      { name: `memory left by ${SECONDS} seconds of it`, value: growth, unit: '%', budget: 10 },
    ];
  } finally {
    await game.close();
  }
}

/** The frames' times. Lines come by the clock, however slow the frames are, and no two are alike. */
function flood(page: Page, seconds: number): Promise<number[]> {
  // The function runs in the page and cannot see this module's constants, so both numbers go in as
  // arguments.
  return page.evaluate(
    async ([seconds, rate]) => {
      const speakers = lumo.ChatModel.chat_data.map(({ chat_role }) => chat_role!);
      const times: number[] = [];
      const start = await new Promise(requestAnimationFrame);
      for (let [last, sent] = [start, 0]; last - start < seconds * 1000;) {
        // Sends whatever is due by now: 0.25 seconds after the start, five lines have gone out in
        // all, and a slow frame is followed by several at once.
        for (; sent < ((last - start) / 1000) * rate; sent++) {
          const chat_role = speakers[sent % speakers.length];
          // The length in front keeps the two floods apart, as in 10.5 and 30.5; the text is
          // repeated one to three times, so line heights can vary.
          const chat_data = `${seconds}.${sent} ${'生意兴隆 good trade '.repeat(1 + (sent % 3))}\\${10 + (sent % 15)}`;
          lumo.ChatModel.GroupChatResp({
            type: 1,
            chat_role,
            chat_msg: { rid: chat_role.rid, chat_data, time: sent },
          } as never);
        }
        const now = await new Promise(requestAnimationFrame);
        times.push(now - last);
        last = now;
      }
      return times;
    },
    [seconds, LINES_A_SECOND],
  );
}
