import { Container } from '../../engine/display/Container.ts';
import type { DisplayObject } from '../../engine/display/DisplayObject.ts';
import { Group } from '../../engine/display/Group.ts';
import { Rect, type Point } from '../../engine/geometry.ts';
import type { Image } from '../../engine/kit/Image.ts';
import type { List } from '../../engine/kit/List.ts';
import { Tween } from '../../engine/time/Tween.ts';

interface ViewState {
  x: number;
  y: number;
  visible: boolean;
  alpha: number;
  scaleX: number;
  scaleY: number;
  width?: number;
  height?: number;
}

/** Where objects were, by hash code. The caller keeps the table between saving and putting back. */
export type ViewStates = Record<number, ViewState>;

/** Buttons of a short row stand this far apart, whatever the caller asks. */
const SHORT_ROW_GAP = 49;

export const layout = {
  saveState2Data(states: ViewStates, object: DisplayObject): void {
    const { x, y, visible, alpha, scaleX, scaleY, width, height } = object;
    const state: ViewState = { x, y, visible, alpha, scaleX, scaleY };
    if (width > 0) state.width = width;
    if (height > 0) state.height = height;
    states[object.hashCode] = state;
  },

  saveViewState(states: ViewStates, container: Container, includeSelf = false): void {
    if (includeSelf) layout.saveState2Data(states, container);
    for (const child of container.children) {
      layout.saveState2Data(states, child);
      if (child instanceof Group) layout.saveViewState(states, child);
    }
  },

  /** Puts everything back where it was saved, and ends its tweens. */
  resetViewState(states: ViewStates, container: Container, includeSelf = false): void {
    if (includeSelf) restore(states, container);
    for (const child of [...container.children]) {
      restore(states, child);
      if (child instanceof Group) layout.resetViewState(states, child);
    }
  },

  removeAllTween(container: Container): void {
    Tween.removeTweens(container);
    for (const child of [...container.children]) {
      if (child instanceof Container) layout.removeAllTween(child);
      else Tween.removeTweens(child);
    }
  },

  removeTweens(object: DisplayObject): void {
    Tween.removeTweens(object);
  },

  setGray(image: Image, gray = true): void {
    if (typeof image.source !== 'string') return;
    const name = image.source.replace('gray_', '');
    image.source = gray ? `gray_${name}` : name;
  },

  /** Moves the anchor to the middle; the object stays where it is. */
  setAnchorCenter(object: DisplayObject): void {
    const [x, y] = [object.width / 2, object.height / 2];
    object.anchorX = x;
    object.anchorY = y;
    object.x += x;
    object.y += y;
  },

  getGlobalCenterPos(object: DisplayObject): Point {
    return object.localToGlobal(object.width / 2, object.height / 2);
  },

  addChildUnder(object: DisplayObject, reference: DisplayObject): void {
    const { parent } = reference;
    parent?.addChildAt(object, parent.getChildIndex(reference));
  },

  followLabel(first: DisplayObject, second: DisplayObject, gap = 0): void {
    second.x = first.x + first.width * first.scaleX + gap;
  },

  lastAutoWidth(parent: DisplayObject, last: DisplayObject): void {
    parent.width = last.x + last.width;
  },

  followLabelAndAutoWith(first: DisplayObject, second: DisplayObject, gap = 0): void {
    second.x = first.x + first.width + gap;
    if (second.parent) layout.lastAutoWidth(second.parent, second);
  },

  /** Spreads objects over their parent's width, the row in the middle. */
  setViewCenter(objects: readonly DisplayObject[], gap = 25, y = -1): void {
    const parent = objects[0]?.parent;
    if (!parent) return;
    const between = objects.length < 4 ? SHORT_ROW_GAP : gap;
    const total = objects.reduce((sum, object) => sum + object.width, 0) + (objects.length - 1) * between;
    let x = (parent.width - total) / 2 + objects[0].width / 2;
    for (const object of objects) {
      object.anchorX = object.width / 2;
      object.anchorY = object.height / 2;
      object.x = x;
      if (y >= 0) object.y = y;
      x += object.width + between;
    }
  },

  getGroupLabel(group: Container, index: number): DisplayObject | null {
    return group.getChildAt(index);
  },

  removeListData(list: List, keepData = false): void {
    if (!keepData) list.dataSource?.removeAll();
    list.dataSource = null;
    list.rowClass = null;
  },

  createRectangle(x: number, y: number, width: number, height: number): Rect {
    return new Rect(x, y, width, height);
  },

  /** Exactly 0 where the sine is, which floating point misses. */
  sin(angle: number): number {
    return angle === Math.PI || angle === 2 * Math.PI ? 0 : Math.sin(angle);
  },

  cos(angle: number): number {
    return angle === Math.PI / 2 || angle === (3 * Math.PI) / 2 ? 0 : Math.cos(angle);
  },
};

function restore(states: ViewStates, object: DisplayObject): void {
  const state = states[object.hashCode];
  if (state) Object.assign(object, state);
  Tween.removeTweens(object);
}
