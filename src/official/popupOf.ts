import type { DisplayObject } from '../engine/display/DisplayObject.ts';
import { lumo } from '../lumo.ts';
import type { PopTabView } from '../ui/panel/PopTabView.ts';

/** The tabbed popup that a page lies in, which need not be the one on top. */
export function popupOf(page: DisplayObject): PopTabView | null {
  let around = page.parent;
  while (around && !(around instanceof lumo.PopTabView)) around = around.parent;
  return around;
}
