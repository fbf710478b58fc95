import { Container } from '../../engine/display/Container.ts';
import type { DisplayObject } from '../../engine/display/DisplayObject.ts';
import { SelectProgress } from '../bars/SelectProgress.ts';
import { YSilder } from '../bars/YSilder.ts';
import { NumberField } from '../pieces/NumberField.tsx';

/** Whether an amount stands there that the player has set. */
export function holdsAmount(part: DisplayObject): boolean {
  if (!part.visible) return false;
  if (part instanceof SelectProgress || part instanceof YSilder || part instanceof NumberField) return part.isSet;
  return part instanceof Container && part.children.some(holdsAmount);
}
