import { type DisplayObject, HIT_ONLY } from '../../../src/engine/display/DisplayObject.ts';
import { TouchEvent } from '../../../src/engine/events.ts';
import { Scroller } from '../../../src/engine/kit/Scroller.ts';
import { device } from './device.ts';
import { describe, lineage, middleOf, scrollTo, shown, textOf } from './looking.ts';

export interface Point {
  x: number;
  y: number;
}

/** An object, a text that is shown (all of a label, or a pattern), or a point of the stage. */
export type Target = DisplayObject | string | RegExp | Point;

/** Where a finger reaches the target, which is scrolled into view for it; or why no finger can. */
export function aim(target: Target | null | undefined): Point | string {
  if (!target) return 'there is no such thing';
  if (typeof target === 'string' || target instanceof RegExp) return aimAtText(target);
  return 'localToGlobal' in target ? aimAt(target) : target;
}

function aimAtText(wanted: string | RegExp): Point | string {
  const says = (text: string) => (typeof wanted === 'string' ? text === wanted : text !== '' && wanted.test(text));
  const labels = shown(device.stage).filter((object) => says(textOf(object)));
  let why = `nothing says ${typeof wanted === 'string' ? `"${wanted}"` : wanted}`;
  // A button often says what its panel's title says, so what listens to a touch goes first.
  const reached: { label: DisplayObject; distance: number }[] = [];
  for (const label of labels) {
    const place = aimAt(label);
    if (typeof place === 'string') why = place;
    else reached.push({ label, distance: lineage(label).findIndex(listens) >>> 0 });
  }
  const [best] = reached.sort((a, b) => a.distance - b.distance);
  return best ? aimAt(best.label) : why;
}

const listens = (object: DisplayObject): boolean => object.has(TouchEvent.TAP) || object.has(TouchEvent.END);

function aimAt(target: DisplayObject): Point | string {
  const line = lineage(target);
  if (!target.stage) return `${describe(target)} is not on the stage`;
  const hidden = line.find((object) => !object.visible || object.alpha === 0);
  if (hidden) return `${describe(target)} is hidden${hidden === target ? '' : ` with ${describe(hidden)}`}`;
  for (const above of line.slice(1)) if (above instanceof Scroller) scrollTo(target, above);
  const { x, y } = middleOf(target);
  const { stage } = device;
  if (x < 0 || y < 0 || x > stage.width || y > stage.height) return `${describe(target)} is off the screen`;
  const hit = stage.touchAt(x, y);
  if (!hit || hit === HIT_ONLY) return `${describe(target)} takes no touches`;
  if (lineage(hit).includes(target)) return { x, y };
  // A caption or an icon leaves its touches to the control around it, or to the picture that it lies on.
  const isSilent = !listens(target);
  if (line.includes(hit)) return isSilent ? { x, y } : `${describe(target)} takes no touches`;
  if (isSilent && hit.parent === target.parent && !listens(hit)) return { x, y };
  return `${describe(target)} is covered by ${describe(hit)}`;
}
