/*
 * Measures the block editor while a building is dragged, once for each screen size and each time
 * in a game of its own. The page function moves a finger in circles and returns the frame times
 * together with proof that the building moved: the cells it touched and the frames in which its
 * place was not right.
 */
import type { Lumo } from '../../src/lumo.generated.ts';
import type { BlockLayout } from '../../src/land/editor/BlockLayout.ts';
import { median, type Measure, share } from '../support/bench.ts';
import { Game } from '../support/game.ts';

/** There in the page. */
declare const lumo: Lumo;

/** Two refreshes of the screen. */
const BUDGET = 33.4;
const SCREENS = { phone: { width: 750, height: 1334 }, tablet: { width: 768, height: 1024 } };

/** A shop is dragged in circles over the zoomed block, and so over its edge, where it turns red. */
export default async function editor(): Promise<Measure[]> {
  const measures: Measure[] = [];
  for (const [name, screen] of Object.entries(SCREENS)) {
    const game = await Game.open({ screen });
    try {
      const { page } = await game.visit({ samples: true });
      await page.evaluate(() => lumoSamples!.enter('BlockLayout'));
      await page.evaluate(() => lumoSamples!.open('BlockLayout'));
      const { frames, cells, red } = await page.evaluate(dragInCircles, 360);
      // A building that stayed put would give fine but worthless times, so the run fails unless it
      // crossed ten cells and was red at least once.
      if (cells < 10 || !red) throw new Error(`The shop did not follow the finger: ${cells} cells, ${red} red frames`);
      measures.push(
        { name: `building dragged on a ${name}, median frame`, value: median(frames), unit: 'ms', budget: BUDGET },
        { name: `building dragged on a ${name}, 95% of frames`, value: share(frames, 0.95), unit: 'ms' },
      );
    } finally {
      await game.close();
    }
  }
  return measures;
}

/** In the page. */
async function dragInCircles(steps: number): Promise<{ frames: number[]; cells: number; red: number }> {
  const sprite = (lumo.UpManager.CurrentPanel as BlockLayout).board.m_pCreateBuilds!;
  const canvas = document.querySelector('canvas')!;
  const box = canvas.getBoundingClientRect();
  // Screen pixels for one stage unit: a canvas 375 wide showing a stage of 750 gives 0.5.
  const unit = box.width / lumoTest!.stage.width;
  // Read once before the drag, because the sprite moves and the circle needs a fixed start.
  const grip = sprite.localToGlobal(sprite.anchorX, sprite.anchorY);
  const touch = (type: string, turn: number): void => {
    // The path starts at the grip, as turn 0 adds nothing, and stays level with it or below: a
    // quarter turn adds 130 and 60, a half turn 0 and 120.
    const [x, y] = [grip.x + 130 * Math.sin(turn), grip.y + 60 * (1 - Math.cos(turn))];
    const at = { clientX: box.left + x * unit, clientY: box.top + y * unit };
    canvas.dispatchEvent(new PointerEvent(type, { pointerId: 1, pointerType: 'touch', ...at }));
  };
  const [frames, cells] = [[] as number[], new Set<string>()];
  let [last, red] = [await new Promise<number>(requestAnimationFrame), 0];
  touch('pointerdown', 0);
  for (let step = 1; step <= steps; step++) {
    // Sixty steps make a circle, so 360 steps make six and end where the finger is lifted.
    touch('pointermove', (step * Math.PI) / 30);
    const now = await new Promise<number>(requestAnimationFrame);
    frames.push(now - last);
    last = now;
    // Kept as text, since a set would tell two objects with the same column and row apart.
    cells.add(`${sprite.chunkGid!.col} ${sprite.chunkGid!.row}`);
    if (!sprite.isRight) red++;
  }
  touch('pointerup', 0);
  return { frames, cells: cells.size, red };
}
