/*
 * Scratches a ticket by dragging and judges from screenshots whether the foil is gone. Two spots
 * are watched, one under the first stroke and one below all the strokes, and both must show foil
 * before the scratching starts. Afterwards just the first may be bare.
 */
import sharp from 'sharp';
import { expect } from 'vitest';
import { journey } from '../support/journey.ts';
import type { Player, Point } from '../support/player.ts';

/** Foil is of a cold grey; the paper below it is yellow. */
async function isLaidBare(player: Player, { x, y }: Point): Promise<boolean> {
  const { page } = player;
  await player.painted();
  // Screenshots are cut in page pixels, so each holds the page pixels per stage unit: a canvas 375
  // wide on a stage of 750 gives 0.5, and x 200 lies 100 pixels from its left edge.
  const scale = await page.evaluate(() => {
    const { left, top, width } = document.querySelector('canvas')!.getBoundingClientRect();
    return { left, top, each: width / globalThis.lumoTest!.stage.width };
  });
  const clip = { x: scale.left + x * scale.each, y: scale.top + y * scale.each, width: 2, height: 2 };
  // The raw bytes begin with the red, green and blue of the first pixel. Yellow of 230, 200, 120
  // differs by 110 and counts as bare, while a grey has about as much blue as red.
  const [red, , blue] = await sharp(await page.screenshot({ clip }))
    .raw()
    .toBuffer();
  return red - blue > 20;
}

journey('a finger scratches a ticket, and what it lays bare is its prize', async ({ game }) => {
  const { player, page, faults } = await game.visit({ view: 'ScratchTicketView' });
  await player.see('ToolBarPanel');
  await player.caughtUp();
  await player.tap('ScratchTicketView.btn_one');
  await player.see('ScratchCardView.img_mask');
  const { x, y, width, height } = (await page.evaluate(() => lumoTest!.rect('ScratchCardView', 'img_mask')))!;
  const onFoil = (across: number, down: number): Point => ({ x: x + width * across, y: y + height * down });
  const [scratched, untouched] = [onFoil(0.2, 0.2), onFoil(0.2, 0.8)];
  const bare = async () => [await isLaidBare(player, scratched), await isLaidBare(player, untouched)];
  // The foil may still fade in.
  await expect.poll(bare).toEqual([false, false]);

  await player.drag(onFoil(0.1, 0.2), onFoil(0.9, 0.2));
  // These strokes widen the cleared middle but end at 0.55, so the spot at 0.8 keeps its foil.
  for (const down of [0.4, 0.45, 0.5, 0.55]) await player.drag(onFoil(0.3, down), onFoil(0.7, down));
  await player.caughtUp();
  await player.photograph('a scratched ticket');
  expect(await bare()).toEqual([true, false]);
  await player.read('ScratchTicketView', /25/);
  expect(faults).toEqual([]);
});
