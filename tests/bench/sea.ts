import { putFleetToSea } from '../../practice/trade/underSail.ts';
import type { Lumo } from '../../src/lumo.generated.ts';
import { type Measure, median, share } from '../support/bench.ts';
import { enterCompany } from '../support/company.ts';
import { frameTimes } from '../support/frames.ts';
import { Game } from '../support/game.ts';

/** There in the page. */
declare const lumo: Lumo;

/** Two refreshes of the screen. */
const BUDGET = 33.4;

/** The sea map with all boats under sail, dragged over the world's edge and pinched there. */
export default async function sea(): Promise<Measure[]> {
  const game = await Game.open();
  try {
    const { page, player, account } = await enterCompany(game, 'tycoon');
    const { world } = game.practice;
    putFleetToSea(world.player(world.find(account)!));
    await page.evaluate(() => lumo.AppFacade.getInstance().sendNotification('trade_map', { port_id: 23 }));
    await player.read('TradeMapView', /\d\d:\d\d:\d\d/);
    await page.waitForTimeout(3000);
    const rest = await frameTimes(page, 120);
    const dragged = await frameTimes(page, 240, drag);
    // A map that glides takes no fingers.
    await page.waitForTimeout(600);
    const pinched = await frameTimes(page, 240, pinch);
    return [
      { name: 'sea with six boats at rest, median frame', value: median(rest), unit: 'ms', budget: BUDGET },
      { name: 'sea dragged over its edge, median frame', value: median(dragged), unit: 'ms', budget: BUDGET },
      { name: 'sea dragged over its edge, 95% of frames', value: share(dragged, 0.95), unit: 'ms' },
      { name: 'sea pinched, median frame', value: median(pinched), unit: 'ms', budget: BUDGET },
    ];
  } finally {
    await game.close();
  }
}

/** In the page: one finger, across the screen and back. */
function drag(): (frame: number) => void {
  const view = lumo.UpManager.CurrentPanel as InstanceType<Lumo['TradeMapView']>;
  const canvas = document.querySelector('canvas')!;
  const from = view.getMapPosition().x;
  return (frame) => {
    const type = frame === 0 ? 'pointerdown' : frame === 239 ? 'pointerup' : 'pointermove';
    const clientX = 650 - 12 * Math.abs(((frame + 40) % 80) - 40);
    canvas.dispatchEvent(new PointerEvent(type, { pointerId: 1, pointerType: 'touch', clientX, clientY: 660 }));
    if (frame === 40 && view.getMapPosition().x > from - 400) throw new Error('the map does not follow the finger');
  };
}

/** In the page: two fingers that part and close, from the smallest scale to the largest and back. */
function pinch(): (frame: number) => void {
  const view = lumo.UpManager.CurrentPanel as InstanceType<Lumo['TradeMapView']>;
  const canvas = document.querySelector('canvas')!;
  return (frame) => {
    const type = frame === 0 ? 'pointerdown' : frame === 239 ? 'pointerup' : 'pointermove';
    const apart = 100 + 5 * Math.sin((frame * Math.PI) / 24);
    [375 - apart, 375 + apart].forEach((clientX, n) => {
      canvas.dispatchEvent(new PointerEvent(type, { pointerId: n + 1, pointerType: 'touch', clientX, clientY: 660 }));
    });
    if (frame === 120 && view.scale < 1.2) throw new Error('the map does not zoom');
  };
}
