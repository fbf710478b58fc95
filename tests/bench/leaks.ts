import type { Page } from 'playwright-core';
import type { Measure } from '../support/bench.ts';
import { heldBytes } from '../support/browser.ts';
import { enterCompany } from '../support/company.ts';
import { Game } from '../support/game.ts';

/** The busiest views there are that need no data of a feature. */
const views = ['WidgetsView', 'ControlsView', 'ServerListPanel'];
const OPENINGS = 200;

/** The page's own `lumo`, as far as functions that run there need it. */
declare const lumo: {
  UpManager: { popView(view: object, title: string): void; closeAll(animate: boolean): void };
  [view: string]: unknown;
};

/** Opens views over the main screen: none may leave anything behind. */
export default async function leaks(): Promise<Measure[]> {
  const game = await Game.open();
  try {
    await game.context.addInitScript(countTextures);
    const { page } = await enterCompany(game);
    await page.waitForLoadState('networkidle');
    // The main screen comes to rest.
    await page.waitForTimeout(3000);
    const [before, after] = [await openOften(page, 20), await openOften(page, OPENINGS)];
    return [
      {
        name: `memory left by ${OPENINGS} panels`,
        value: (after.bytes / before.bytes - 1) * 100,
        unit: '%',
        budget: 10,
      },
      { name: `textures left by ${OPENINGS} panels`, value: after.textures - before.textures, unit: '', budget: 0 },
    ];
  } finally {
    await game.close();
  }
}

/** What is still held when that many panels were opened and closed again. */
async function openOften(page: Page, count: number): Promise<{ bytes: number; textures: number }> {
  await page.evaluate(
    async ([names, openings]) => {
      for (let i = 0; i < openings; i++) {
        const name = names[i % names.length];
        lumo.UpManager.popView(new (lumo[name] as new () => object)(), name);
        for (let frame = 0; frame < 2; frame++) await new Promise(requestAnimationFrame);
        lumo.UpManager.closeAll(false);
        await new Promise(requestAnimationFrame);
      }
    },
    [views, count] as const,
  );
  // Pictures that nobody shows any more are let go a moment later.
  await page.waitForTimeout(1000);
  return {
    bytes: await heldBytes(page),
    textures: await page.evaluate(() => (globalThis as never as Counted).textures),
  };
}

interface Counted {
  textures: number;
}

function countTextures(): void {
  const counted = globalThis as never as Counted;
  counted.textures = 0;
  const { createTexture, deleteTexture } = WebGL2RenderingContext.prototype;
  WebGL2RenderingContext.prototype.createTexture = function () {
    counted.textures++;
    return createTexture.call(this);
  };
  WebGL2RenderingContext.prototype.deleteTexture = function (texture) {
    if (texture) counted.textures--;
    deleteTexture.call(this, texture);
  };
}
