import type { Lumo } from '../../src/lumo.generated.ts';
import type { Measure } from '../support/bench.ts';
import { Game } from '../support/game.ts';

/** There in the page. */
declare const lumo: Lumo;
declare global {
  /** Milliseconds from frame to frame, since it was last emptied. */
  var frameTimes: number[];
}

const BUDGET = 50;
const CROWD = 500;

/** A roster of five hundred is opened, sorted, filtered and sent to training, all by real taps. */
export default async function staff(): Promise<Measure[]> {
  const game = await Game.open();
  try {
    const { page, player } = await game.visit({ samples: true });
    await page.evaluate(() => lumoSamples!.enter('StaffList.crowd'));
    const count = await page.evaluate(() => lumo.StaffData.staff_list_count);
    if (count < CROWD) throw new Error(`The crowd is only ${count}`);
    await page.evaluate(timeFrames);

    const measures: Measure[] = [];
    const measure = async (what: string, ...taps: string[]): Promise<void> => {
      await player.frames(20);
      await page.evaluate(() => (frameTimes.length = 0));
      for (const target of taps) await player.tap(target);
      await player.frames(20);
      const value = await page.evaluate(() => Math.max(...frameTimes));
      measures.push({ name: `${CROWD} staff ${what}, slowest frame`, value, unit: 'ms', budget: BUDGET });
    };
    const choose = async (tag: string, entry: number): Promise<void> => {
      await player.tap(`UIOrganizeHelper.${tag}`);
      await player.tap(`UIOrganizeHelper.${tag}.list_SelecTags.${entry}`);
    };
    /** An order or a filter that changes nothing would measure nothing. */
    const apply = async (what: string): Promise<void> => {
      const read = () => page.evaluate(() => lumoTest!.text('StaffList'));
      const before = await read();
      await measure(what, 'UIOrganizeHelper.btnSearch');
      if ((await read()) === before) throw new Error(`The list was not ${what}`);
    };

    await player.tap('ToolBarPanel.StaffBtn');
    await measure('listed', 'StaffCenterContent.Group_Buttons.0');
    // What the renderer needs for this screen while nothing happens.
    await measure('left alone');
    await measure('offered for sorting', 'StaffList.m_pRightView');
    await choose('order.tags.0', 1);
    await apply('sorted');
    await player.tap('StaffList.m_pRightView');
    await choose('filter.tags.0', 1);
    await apply('filtered');
    await measure('offered for training', 'StaffList.Btn_Train');
    return measures;
  } finally {
    await game.close();
  }
}

/** In the page. */
function timeFrames(): void {
  globalThis.frameTimes = [];
  let last = performance.now();
  requestAnimationFrame(function note(now) {
    frameTimes.push(now - last);
    last = now;
    requestAnimationFrame(note);
  });
}
