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

/** The names under which the object and what holds it are known to their owners, the outermost first. */
export function partNames(object: DisplayObject): string[] {
  const line = lineage(object);
  const named = (part: DisplayObject, depth: number): string | string[] => {
    for (const owner of line.slice(depth + 1)) {
      if (!(owner instanceof Component)) continue;
      const found = Object.entries(owner).find(([key, value]) => value === part && !key.startsWith('_'));
      if (found) return found[0];
    }
    // What code has made may bear a name of its own; a number in it is only there to tell it from others.
    return /^\D+$/.test(part.name) && depth < line.length - 4 ? part.name : [];
  };
  return line.flatMap(named).reverse();
}

/** What a developer would call the object: "list.btnBuy", or else by its class. */
export function nameOf(object: DisplayObject): string {
  return partNames(object).slice(-3).join('.') || classNameOf(object);
}
