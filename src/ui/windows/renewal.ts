import { whereabouts } from '../../core/whereabouts.ts';
import { Container } from '../../engine/display/Container.ts';
import type { DisplayObject } from '../../engine/display/DisplayObject.ts';
import { attempt } from '../../engine/faults.ts';
import { Scroller } from '../../engine/kit/Scroller.ts';
import type { GPanel } from '../panel/GPanel.ts';
import { windows } from './windows.ts';

/**
 * Draws a page anew although nobody has asked for it: nothing that the player has written or ticked is touched, and his
 * lists stay where he has scrolled them.
 */
export function undisturbed(page: GPanel | null, draw: () => unknown): void {
  if (!page) return void draw();
  if (page.holdsWork) return;
  const places = scrollersIn(page).map((scroller) => [scroller, scroller.scrollX, scroller.scrollY] as const);
  draw();
  for (const [scroller, scrollX, scrollY] of places) {
    if (scroller.scrollX !== scrollX || scroller.scrollY !== scrollY) Object.assign(scroller, { scrollX, scrollY });
  }
}

/** What the server has told anew is the client's, and the window on view looks again. */
export function renewCurrentPanel(): void {
  const panel = windows.CurrentPanel;
  if (panel) undisturbed(panel, () => whereabouts.renew(() => attempt(panel, () => panel.onrefresh())));
}

function scrollersIn(part: DisplayObject): Scroller[] {
  if (!(part instanceof Container)) return [];
  return [...(part instanceof Scroller ? [part] : []), ...part.children.flatMap(scrollersIn)];
}
