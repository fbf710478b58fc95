import { Container } from '../../engine/display/Container.ts';
import { DisplayObject } from '../../engine/display/DisplayObject.ts';
import { type Point, Rect } from '../../engine/geometry.ts';
import { Label } from '../../engine/kit/Label.ts';
import { lumo } from '../../lumo.ts';
import { ArrowPos } from './guideTypes.ts';
import type { GuideRow } from './table/rows.ts';

const { TOP, BOTTOM, LEFT, RIGHT } = ArrowPos;

/** By side: the way from the target to the arrow, and how the picture is turned. Left and right say where it points. */
export const SIDES = {
  [TOP]: { x: 0, y: -1, rotation: 0 },
  [BOTTOM]: { x: 0, y: 1, rotation: 180 },
  [RIGHT]: { x: -1, y: 0, rotation: -90 },
  [LEFT]: { x: 1, y: 0, rotation: 90 },
};
/** What the arrow takes up beside its target, with its bobbing. */
const REACH = { along: 90, across: 54 };

/** So near the cross or the back arrow, it would seem to mean them. */
const ELBOW_ROOM = 24;

/** The step's own side, or another one if the arrow would lie on words there, or seem to lead out of the window. */
export function sideFor(target: DisplayObject | Point, row: GuideRow): ArrowPos {
  const own = row.ArrowPos ?? TOP;
  if (!(target instanceof DisplayObject)) return own;
  // Beside a tab lies another one.
  const sides = target instanceof lumo.YTabBarItem ? [own, BOTTOM, TOP] : [own, TOP, RIGHT, LEFT, BOTTOM];
  const isLegible = (side: ArrowPos): boolean => !hidesWords(target, row, side);
  const isClear = (side: ArrowPos): boolean => !seemsToLeadOut(target, row, side) && isLegible(side);
  return sides.find(isClear) ?? sides.find(isLegible) ?? own;
}

/** Whether the arrow lies there on words of the control's window, or reaches over the edge of the screen. */
export function hidesWords(control: DisplayObject, row: GuideRow, side: ArrowPos): boolean {
  const { popUpLevel, stageWidth, stageHeight } = lumo.ApplicationMediator.app();
  let page: DisplayObject | null = control;
  while (page && page.parent !== popUpLevel) page = page.parent;
  if (!page) return false;
  const place = placeOf(control, row, side);
  const isOnScreen = place.x >= 0 && place.y >= 0 && place.right <= stageWidth && place.bottom <= stageHeight;
  return !isOnScreen || hasWords(page, place, control);
}

function seemsToLeadOut(control: DisplayObject, row: GuideRow, side: ArrowPos): boolean {
  const { x, y, width, height } = placeOf(control, row, side);
  const around = new Rect(x - ELBOW_ROOM, y, width + 2 * ELBOW_ROOM, height);
  const exits = [lumo.UpManager.getCloseBtn(), lumo.UpManager.getBackBtn()];
  return exits.some((exit) => exit?.visible && exit !== control && common(exit.globalBounds, around));
}

function placeOf(control: DisplayObject, { offsetX = 0, offsetY = 0 }: GuideRow, side: ArrowPos): Rect {
  const { x, y } = SIDES[side];
  const box = control.globalBounds;
  const [width, height] = x ? [REACH.along, REACH.across] : [REACH.across, REACH.along];
  const left = box.x + offsetX + (box.width - width + x * (box.width + width)) / 2;
  const top = box.y + offsetY + (box.height - height + y * (box.height + height)) / 2;
  return new Rect(left, top, width, height);
}

function hasWords(object: DisplayObject, area: Rect, control: DisplayObject): boolean {
  if (!object.visible || object === control) return false;
  if (object instanceof Label) return object.lineBounds.some((line) => common(line, area));
  if (!(object instanceof Container)) return false;
  const { mask, globalMatrix } = object;
  const inView =
    mask instanceof Rect ? common(globalMatrix.bounds(mask.x, mask.y, mask.width, mask.height), area) : area;
  return inView !== null && object.children.some((child) => hasWords(child, inView, control));
}

function common(a: Rect, b: Rect): Rect | null {
  const [x, y] = [Math.max(a.x, b.x), Math.max(a.y, b.y)];
  const [width, height] = [Math.min(a.right, b.right) - x, Math.min(a.bottom, b.bottom) - y];
  return width > 0 && height > 0 ? new Rect(x, y, width, height) : null;
}
