import { heightToSpare } from '../../core/platform/stageRoom.ts';
import { Container } from '../../engine/display/Container.ts';
import type { DisplayObject } from '../../engine/display/DisplayObject.ts';
import { PagedList } from '../pieces/PagedList.ts';
import type { GPanel } from './GPanel.ts';

const isStretched = ({ grow, hasWrittenHeight, top, bottom }: DisplayObject): boolean =>
  !hasWrittenHeight && (!!grow || (top !== null && bottom !== null));

/** Whether a list grows with it. */
const lengthensList = (ground: DisplayObject): boolean =>
  ground instanceof Container &&
  ground.children.some(
    (child) => isStretched(child) && (child instanceof PagedList ? !child.isShort : lengthensList(child)),
  );

/** How high they are on the screen that they were composed on. Null where no list grows with them. */
const composed = new WeakMap<GPanel, number | null>();

/** A large page or popup that a list fills shows more of it on a high screen. None gets higher there than the usual one. */
export function lengthen(panel: GPanel, { least, usual }: { least: number; usual: number }): void {
  if (!composed.has(panel)) composed.set(panel, panel.height >= least && lengthensList(panel) ? panel.height : null);
  const height = composed.get(panel);
  if (height) panel.height = Math.max(height, Math.min(height, usual) + heightToSpare());
}
