import { heightToSpare } from '../../core/platform/stageRoom.ts';
import { Container } from '../../engine/display/Container.ts';
import type { DisplayObject } from '../../engine/display/DisplayObject.ts';
import { PagedList } from '../pieces/PagedList.ts';
import type { GPanel } from './GPanel.ts';

const isStretched = ({ grow, hasWrittenHeight, top, bottom }: DisplayObject): boolean =>
  !hasWrittenHeight && (!!grow || (top !== null && bottom !== null));

/** The list that grows with it. */
function growingList(ground: DisplayObject): PagedList | undefined {
  if (!(ground instanceof Container)) return undefined;
  for (const child of ground.children.filter(isStretched)) {
    const list = child instanceof PagedList ? child : growingList(child);
    if (list && !list.isShort) return list;
  }
  return undefined;
}

/** How high they are on the screen that they were composed on, and by what steps they grow. Null where no list does. */
const composed = new WeakMap<GPanel, { height: number; step: number } | null>();

/** A large page or popup that a list fills shows more of it on a high screen. None gets higher there than the usual one. */
export function lengthen(panel: GPanel, { least, usual }: { least: number; usual: number }): void {
  if (!composed.has(panel)) {
    const list = panel.height >= least ? growingList(panel) : undefined;
    composed.set(panel, list ? { height: panel.height, step: list.wholeRows || 1 } : null);
  }
  const grows = composed.get(panel);
  if (!grows) return;
  const { height, step } = grows;
  const room = Math.max(0, Math.min(height, usual) + heightToSpare() - height);
  panel.height = height + room - (room % step);
}
