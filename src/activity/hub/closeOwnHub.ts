import type { DisplayObject } from '../../engine/display/DisplayObject.ts';
import { lumo } from '../../lumo.ts';
import { GPanel } from '../../ui/panel/GPanel.ts';

/**
 * Closes the hub in which a page, or a row of it, lies, or the page if it lies in none. Whatever lies on top of it stays,
 * and so does a hub that shows another page: there only the tab goes.
 */
export function closeOwnHub(part: DisplayObject): void {
  let page: GPanel | null = null;
  for (let at: DisplayObject | null = part; at; at = at.parent) {
    if (!(at instanceof GPanel)) continue;
    if (page?.isTabbedAway) return at.onrefresh();
    if (lumo.UpManager.dismiss(at)) return;
    page ??= at;
  }
}
