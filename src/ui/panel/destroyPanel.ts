import type { DisplayObject } from '../../engine/display/DisplayObject.ts';
import { attempt } from '../../engine/faults.ts';
import type { PageStack } from '../../engine/kit/TabBar.ts';
import { lumo } from '../../lumo.ts';
import { GPanel } from './GPanel.ts';

const destroyed = new WeakSet<GPanel>();

/** Ends a panel and all panels in it, once. What its own `onDestroy` forgets or does not reach is done all the same. */
export function destroyPanel(panel: GPanel): void {
  if (destroyed.has(panel)) return;
  destroyed.add(panel);
  attempt(null, () => panel.onDestroy());
  panel.m_bIsClose = true;
  panel.endChores();
  lumo.EventManager.removeEventListeners(panel);
  lumo.Utils.removeAllTween(panel);
  const parts: DisplayObject[] = [];
  panel.collect(parts);
  for (const part of parts) if (part instanceof GPanel) destroyPanel(part);
}

/** A hub's pages, all of them. */
export function destroyPages(stack: PageStack): void {
  for (const page of [...stack.children]) destroyPanel(page as GPanel);
  stack.removeChildren();
}
