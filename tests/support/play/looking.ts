import { Container } from '../../../src/engine/display/Container.ts';
import type { DisplayObject } from '../../../src/engine/display/DisplayObject.ts';
import { BitmapLabel } from '../../../src/engine/kit/BitmapLabel.ts';
import { Label } from '../../../src/engine/kit/Label.ts';
import type { Scroller } from '../../../src/engine/kit/Scroller.ts';
import { classNameOf } from '../../../src/lumo.ts';

/** The object and all that is visible in it, in the order of painting. */
export function shown(object: DisplayObject): DisplayObject[] {
  const found: DisplayObject[] = [];
  const visit = (one: DisplayObject): void => {
    if (!one.visible) return;
    found.push(one);
    if (one instanceof Container) one.children.forEach(visit);
  };
  visit(object);
  return found;
}

export function textOf(object: DisplayObject): string {
  return object instanceof Label || object instanceof BitmapLabel ? object.text : '';
}

/** What there is to read in an object, a line for each label. */
export function read(object: DisplayObject): string[] {
  return shown(object).map(textOf).filter(Boolean);
}

/** The object, its parent, and so on up to the stage. */
export function lineage(object: DisplayObject): DisplayObject[] {
  return object.parent ? [object, ...lineage(object.parent)] : [object];
}

/** Names an object for a failing test: `ExchangeCodeView.cb_exchange_btn "Redeem"`. */
export function describe(object: DisplayObject): string {
  const [text] = read(object);
  const says = text ? ` "${text.slice(0, 40)}"` : '';
  for (const host of lineage(object).slice(1)) {
    const part = Object.entries(host).find(([key, value]) => value === object && !key.startsWith('_'))?.[0];
    if (part) return `${classNameOf(host)}.${part}${says}`;
  }
  return `${classNameOf(object)}${says}${object.parent ? ` in ${object.parent.name || classNameOf(object.parent)}` : ''}`;
}

export const middleOf = (object: DisplayObject) => object.localToGlobal(object.width / 2, object.height / 2);

/** Brings the target's middle into view. */
export function scrollTo(target: DisplayObject, scroller: Scroller): void {
  const middle = middleOf(target);
  const { x, y } = scroller.globalToLocal(middle.x, middle.y);
  const within = (value: number, most: number) => Math.max(0, Math.min(most, value));
  if (x <= 0 || x >= scroller.width) {
    scroller.scrollX = within(scroller.scrollX + x - scroller.width / 2, scroller.maxScrollX);
  }
  if (y <= 0 || y >= scroller.height) {
    scroller.scrollY = within(scroller.scrollY + y - scroller.height / 2, scroller.maxScrollY);
  }
}
