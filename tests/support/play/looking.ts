import { Container } from '../../../src/engine/display/Container.ts';
import type { DisplayObject } from '../../../src/engine/display/DisplayObject.ts';
import { BitmapLabel } from '../../../src/engine/kit/BitmapLabel.ts';
import { Label } from '../../../src/engine/kit/Label.ts';
import { classNameOf } from '../../../src/lumo.ts';

/** The object and all that is visible in it, in the order of painting. */
export function shown(object: DisplayObject): DisplayObject[] {
  if (!object.visible) return [];
  return object instanceof Container ? [object, ...object.children.flatMap(shown)] : [object];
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
