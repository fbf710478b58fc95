import { DisplayObject } from '../engine/display/DisplayObject.ts';
import type { lumo } from '../lumo.ts';

/** A window, or the page that the player sees of it. */
export type Page = InstanceType<typeof lumo.GPanel>;

/** The page to which a part of the screen belongs, as far as it belongs to any. */
export function pageOf(part: object | null): Page | null {
  for (let at = part instanceof DisplayObject ? part : null; at; at = at.parent) {
    if ('pageOnView' in at) return at.pageOnView as Page;
  }
  return null;
}
