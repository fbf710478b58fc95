import { Container } from '../../src/engine/display/Container.ts';
import type { DisplayObject } from '../../src/engine/display/DisplayObject.ts';
import { Component } from '../../src/engine/kit/Component.ts';
import { classNameOf, lumo } from '../../src/lumo.ts';
import { lineage } from '../support/play/looking.ts';

/** The object and all that lies in it, hidden or not. */
export function within(object: DisplayObject, found: DisplayObject[] = []): DisplayObject[] {
  found.push(object);
  if (object instanceof Container) for (const child of object.children) within(child, found);
  return found;
}

export const isShown = (object: DisplayObject): boolean =>
  object.stage !== null && lineage(object).every(({ visible }) => visible);

/** The whole window of which a view may be only a page: what lies directly on one of the game's layers. */
export function windowOf(view: DisplayObject): DisplayObject {
  const { root } = lumo.AppMediator.app();
  return lineage(view).find((at) => at.parent?.parent === root) ?? view;
}

/**
 * The names under which the object and what holds it are known to their owners, the outermost first. Of many, only the
 * last `most`.
 */
export function partNames(object: DisplayObject, most = Infinity): string[] {
  const line = lineage(object);
  const names: string[] = [];
  for (let depth = 0; depth < line.length && names.length < most; depth++) {
    const part = line[depth];
    const name = nameByOwner(part, line.slice(depth + 1));
    // What code has made may bear a name of its own; a number in it is only there to tell it from others.
    if (name) names.unshift(name);
    else if (/^\D+$/.test(part.name) && depth < line.length - 4) names.unshift(part.name);
  }
  return names;
}

function nameByOwner(part: DisplayObject, above: DisplayObject[]): string | undefined {
  for (const owner of above) {
    if (!(owner instanceof Component)) continue;
    const name = Object.keys(owner).find((key) => owner[key as keyof Component] === part && !key.startsWith('_'));
    if (name) return name;
  }
  return undefined;
}

/** What a developer would call the object: "list.btnBuy", or else by its class. */
export function nameOf(object: DisplayObject): string {
  return partNames(object, 3).join('.') || classNameOf(object);
}
