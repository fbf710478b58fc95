import { DisplayObject } from '../engine/display/DisplayObject.ts';
import { early, type lumo } from '../lumo.ts';

/** A window, or the page that the player sees of it. */
export type Page = InstanceType<typeof lumo.GPanel>;

/** The page to which a part of the screen belongs, as far as it belongs to any; a panel within a page is a part of it. */
export function pageOf(part: object | null): Page | null {
  let page: Page | null = null;
  for (let at = part instanceof DisplayObject ? part : null; at; at = at.parent) {
    if (!('pageOnView' in at)) continue;
    const panel = at as Page;
    if (page && panel.pageOnView !== panel) break;
    page = panel.pageOnView;
  }
  return page;
}

/** Whether the player sees its page: he has neither chosen another tab nor opened a window over it. */
export const isOnView = (part: object): boolean => {
  const page = pageOf(part);
  return page !== null && page === early.UpManager?.CurrentPanel?.pageOnView;
};
