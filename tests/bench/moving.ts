import { type Measure, median, share } from '../support/bench.ts';
import { frameTimes } from '../support/frames.ts';
import { Game } from '../support/game.ts';

/** The page's own `lumo`, as far as functions that run there need it. */
declare const lumo: {
  UpManager: { CurrentPanel: { uScroller: { scrollY: number } }; closeAll(animate: boolean): void };
  EffectManager: { showCommonTextEffect(text: string): void };
  MoneyEffectManager: { ShowByScreenPos(coin: string, start: object, end: object, count: number): void };
};

/** A list under a quick finger, and everything that can fly over the main screen at once. */
export default async function moving(): Promise<Measure[]> {
  const game = await Game.open();
  try {
    const { page } = await game.visit({ view: 'WidgetsView' });
    await page.waitForFunction(() => globalThis.lumoTest?.rect('WidgetsView'));
    await page.waitForLoadState('networkidle');
    // The main screen comes to rest.
    await page.waitForTimeout(3000);
    const scrolled = await frameTimes(page, 300, () => {
      const { uScroller } = lumo.UpManager.CurrentPanel;
      return (frame) => {
        uScroller.scrollY = frame * 37;
      };
    });
    await page.evaluate(() => lumo.UpManager.closeAll(false));
    const quiet = await frameTimes(page, 160);
    // The first celebration brings its pictures along.
    for (let i = 0; i < 2; i++) await frameTimes(page, 180, celebrate);
    const busy = await frameTimes(page, 160, celebrate);
    return [
      { name: '1,000 rows scrolled, median frame', value: median(scrolled), unit: 'ms', budget: 33 },
      { name: '1,000 rows scrolled, slowest of 20 frames', value: share(scrolled, 0.95), unit: 'ms', budget: 50 },
      { name: '50 coins and a celebration, more a frame', value: mean(busy) - mean(quiet), unit: 'ms', budget: 4 },
    ];
  } finally {
    await game.close();
  }
}

function celebrate(): void {
  lumo.EffectManager.showCommonTextEffect('晨星集团');
  for (let shower = 0; shower < 5; shower++) {
    lumo.MoneyEffectManager.ShowByScreenPos(
      'FCommon_Gold_png',
      { x: 375, y: 700 },
      { x: 80 + shower * 120, y: 30 },
      10,
    );
  }
}

const mean = (values: number[]): number => values.reduce((sum, value) => sum + value, 0) / values.length;
