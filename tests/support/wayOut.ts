import { classNameOf, lumo } from '../../src/lumo.ts';
import { isControl } from '../tour/controls.ts';
import { partNames } from '../tour/sight.ts';
import { type Playing, shown } from './play.ts';

const MOST_WINDOWS = 8;
const WAY_OUT = /close|back/i;

/** Leaves whatever is open as a player would: by its cross or arrow, by a button of its own, or by a tap beside it. */
export async function backToCity(game: Playing): Promise<void> {
  for (let windows = 0; lumo.UpManager.CurrentPanel; windows++) {
    const panel = lumo.UpManager.CurrentPanel;
    const own = shown(panel).filter((one) => isControl(one) && WAY_OUT.test(partNames(one).at(-1) ?? ''));
    const exits = [lumo.UpManager.getCloseBtn(), lumo.UpManager.getBackBtn(), ...own];
    const exit = exits.find((one) => one && !game.obstacle(one));
    await game.tap(exit ?? { x: 4, y: game.stage.height / 2 });
    if (windows === MOST_WINDOWS) throw new Error(`${classNameOf(panel)} cannot be left`);
  }
}

/** The page or the screen that is uppermost; nothing when the city shows. */
export function uppermost(): string | undefined {
  const panel = lumo.UpManager.CurrentPanel;
  const page = panel instanceof lumo.PopTabView ? panel.SelectView : panel;
  return page ? classNameOf(page) : undefined;
}
