import { Container } from '../../engine/display/Container.ts';
import type { DisplayObject } from '../../engine/display/DisplayObject.ts';
import { TextInput } from '../../engine/kit/TextInput.ts';

/** Whether somebody is writing there, and would lose it with the part. */
export function holdsText(part: DisplayObject): boolean {
  if (part instanceof TextInput) return part.holdsWriting;
  return part instanceof Container && part.children.some(holdsText);
}
