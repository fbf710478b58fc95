import { heightToSpare } from '../../core/platform/stageRoom.ts';
import { Container } from '../../engine/display/Container.ts';
import type { DisplayObject } from '../../engine/display/DisplayObject.ts';
import { Group } from '../../engine/display/Group.ts';
import { Component } from '../../engine/kit/Component.ts';
import { Scroller } from '../../engine/kit/Scroller.ts';
import { lumo } from '../../lumo.ts';
import { ROOM, TO_FRAME } from '../pieces/frames.tsx';
import { Ground } from '../pieces/Ground.ts';
import { PagedList } from '../pieces/PagedList.ts';
import type { Room } from '../pieces/Room.ts';
import type { GPanel } from './GPanel.ts';

const isStretched = ({ grow, hasWrittenHeight, top, bottom }: DisplayObject): boolean =>
  !hasWrittenHeight && (!!grow || (top !== null && bottom !== null));

/** Whether a list grows with it, or what else scrolls down. */
function scrolls(ground: DisplayObject): boolean {
  if (ground instanceof PagedList) return !ground.isShort;
  if (ground instanceof Scroller) return ground.horizontalPolicy === 'off';
  return ground instanceof Container && ground.children.some((child) => isStretched(child) && scrolls(child));
}

/** As they are on the screen that they were composed on. Null where they keep that height on all. */
const composed = new WeakMap<GPanel, { height: number; ground?: Ground } | null>();

/**
 * A large page or popup that scrolls shows more on a high screen. None gets higher there than the usual one. The pages of one
 * window all do, whatever they hold: its foot keeps its place from tab to tab.
 */
export function lengthen(panel: GPanel, { least, usual }: { least: number; usual: number }, isTab = false): void {
  const { height } = panel;
  if (!composed.has(panel)) composed.set(panel, height >= least && (isTab || scrolls(panel)) ? { height } : null);
  const before = composed.get(panel);
  if (!before) return;
  panel.height = Math.max(before.height, Math.min(before.height, usual) + heightToSpare());
  const isLonger = panel.height > before.height;
  if (isLonger) before.ground ??= layGround(panel);
  if (before.ground) before.ground.visible = isLonger;
}

const isSpace = (block: DisplayObject): boolean =>
  block instanceof Group && block.touchThrough && !block.numChildren && !!block.grow;

const holdsButton = (row: DisplayObject): boolean =>
  [row, ...((row as Group).children ?? [])].some((one) => one instanceof lumo.ComButton);

/** Where no block of the page can take the height, the land goes on above its buttons, unless a room has things there. */
function layGround(page: Container): Ground | undefined {
  const groups = page.children.filter((child) => child instanceof Group);
  const column = groups.find(({ name }) => name && TO_FRAME[name]);
  if (!column) return groups.map(layGround).find(Boolean);
  const room = page.getChildByName(ROOM) as Room | null;
  return room && !room.isBare ? undefined : layIn(column);
}

function layIn(column: Group): Ground | undefined {
  const { children } = column;
  const blocks = children.filter((child) => isStretched(child) && !isSpace(child));
  if (blocks.length) {
    const inside = blocks[0] instanceof Scroller ? blocks[0].viewport : blocks[0];
    if (blocks.length > 1 || !(inside instanceof Group) || inside instanceof Component) return undefined;
    inside.grow ||= true;
    return layIn(inside);
  }
  if (column.layout !== 'column') return undefined;
  const space = children.findIndex(isSpace);
  const foot = children.findLastIndex((row) => !holdsButton(row)) + 1;
  return column.addChildAt(new Ground(), space < 0 ? foot : space);
}
