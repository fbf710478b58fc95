import type { Container } from '../../src/engine/display/Container.ts';
import { DisplayObject } from '../../src/engine/display/DisplayObject.ts';
import { TouchEvent } from '../../src/engine/events.ts';
import { Component } from '../../src/engine/kit/Component.ts';
import { ItemRenderer } from '../../src/engine/kit/ItemRenderer.ts';
import { List } from '../../src/engine/kit/List.ts';
import { TabBar } from '../../src/engine/kit/TabBar.ts';
import { TextInput } from '../../src/engine/kit/TextInput.ts';
import { classNameOf, lumo } from '../../src/lumo.ts';
import { lineage, middleOf, read, shown } from '../support/play/looking.ts';
import { nameOf } from './sight.ts';

/** Something to tap, in a form that finds it again when the screen has been opened anew. */
export interface Control {
  name: string;
  /** From the view down to it: each one's place among its parent's children. */
  way: number[];
}

export function isControl(object: DisplayObject): boolean {
  if (object instanceof TextInput) return false;
  // Every row tells its list of a tap, whether or not anybody listens there.
  const list = object instanceof ItemRenderer && object.parent instanceof List ? object.parent : null;
  if (list instanceof TabBar || list?.has(List.ITEM_TAP) || list?.has('change')) return true;
  const listeners = object['registrations']?.get(TouchEvent.TAP) ?? [];
  const onRelease = lumo.EventManager.getInstance().m_pEventLists.get(object.hashCode)?.get(TouchEvent.END);
  return listeners.some(({ receiver }) => receiver !== list) || Boolean(onRelease?.listener);
}

/** Whether a touch on `hit` is meant for the control, and not for another one inside it. */
export const isFor = (control: DisplayObject) => (hit: DisplayObject) => lineage(hit).find(isControl) === control;

/** So far from a row's middle a finger may come down that is meant for the row. */
const MISS = 10;

/** What takes a tap into the middle of a row that answers taps itself. */
export function takersOfMiddles(view: DisplayObject): DisplayObject[] {
  return shown(view).flatMap((row) => {
    if (!(row instanceof ItemRenderer) || !isControl(row)) return [];
    const { x, y } = middleOf(row);
    return [-MISS, 0, MISS].flatMap((aside) => {
      const hit = row.stage!.touchAt(x, y + aside);
      const line = hit instanceof DisplayObject ? lineage(hit) : [];
      const taker = line.find(isControl)!;
      return line.includes(row) && taker !== row ? taker : [];
    });
  });
}

/** The controls of a view. Of those that differ only in the row they stand in, the first speaks for all. */
export function controlsOf(view: DisplayObject): Control[] {
  const kinds = new Map<unknown, Control>();
  for (const object of shown(view).filter(isControl)) {
    const line = lineage(object);
    const inside = line.slice(0, line.indexOf(view)).reverse();
    const way = inside.map((step) => step.parent!.children.indexOf(step));
    const isRow = (step: DisplayObject) => step.parent instanceof List && !(step.parent instanceof TabBar);
    const place = inside.map((step, depth) => (isRow(step) ? classNameOf(step) : way[depth]));
    // "Claim" and "Go" in two rows are one part, but two controls.
    const look = object instanceof lumo.ComButton ? [object.gray, object.text?.replace(/[\d.,]+\w?/g, '')] : [];
    const kind = JSON.stringify([place, look, object instanceof Component && object.currentState]);
    const [caption] = read(object);
    const name = caption ? ` "${caption.slice(0, 20)}"` : '';
    if (!kinds.has(kind)) kinds.set(kind, { name: nameOf(object) + name, way });
  }
  return [...kinds.values()];
}

export function findControl(view: DisplayObject, { way }: Control): DisplayObject | undefined {
  const found = way.reduce<DisplayObject | undefined>((at, place) => (at as Container)?.children?.[place], view);
  return found && isControl(found) ? found : undefined;
}
