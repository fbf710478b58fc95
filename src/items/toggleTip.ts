import type { DisplayObject } from '../engine/display/DisplayObject.ts';
import { TouchEvent } from '../engine/events.ts';
import type { BasePanel } from '../ui/panel/BasePanel.ts';

/** The button shows and hides the tip; a tap anywhere else on the panel hides it. */
export function toggleTip(panel: BasePanel, button: DisplayObject, tip: DisplayObject): void {
  panel.listen(panel, TouchEvent.TAP, ({ target }) => (tip.visible = target === button && !tip.visible));
}
