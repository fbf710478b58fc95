import type { DisplayObject } from '../../engine/display/DisplayObject.ts';
import { lumo } from '../../lumo.ts';
import { GPanel } from '../../ui/panel/GPanel.ts';

/**
 * Closes the hub that a page lies in, or the page if it lies in none. Whatever lies on top of it stays, and so does a hub
 * that shows another page: there only the tab goes.
 */
export function closeOwnHub(page: GPanel): void {
  for (let at: DisplayObject | null = page.parent; at; at = at.parent) {
    if (!(at instanceof GPanel)) continue;
    if (page.isTabbedAway) return at.onrefresh();
    if (lumo.UpManager.dismiss(at)) return;
  }
  lumo.UpManager.dismiss(page);
}
