import type { DisplayObject } from '../../engine/display/DisplayObject.ts';
import type { TouchEvent } from '../../engine/events.ts';
import { attempt } from '../../engine/faults.ts';
import type { CCButton } from '../controls/CCButton.ts';
import { PopUpComponent } from '../panel/PopUpComponent.ts';
import { windows } from './windows.ts';

// For whoever has to do with the current panel without knowing it.

export function refreshCurrentPanel(): void {
  const panel = windows.CurrentPanel;
  if (panel) attempt(panel, () => panel.onrefresh());
}

export function getPopUpComponent(): PopUpComponent | null {
  return PopUpComponent.getPopUpComponent(windows.CurrentPanel);
}

export function getCloseBtn(): CCButton | null {
  return PopUpComponent.getCloseBtn(windows.CurrentPanel);
}

export function getBackBtn(): CCButton | null {
  return PopUpComponent.getBackBtn(windows.CurrentPanel);
}

export function setTitleIcon(icon: string): void {
  PopUpComponent.setTitleIcon(windows.CurrentPanel, icon);
}

export function setBackVisible(visible: boolean): void {
  getBackBtn()!.visible = visible;
}

/** Lays an object exactly over the back button. */
export function setBackPosition(node: DisplayObject): void {
  const { x, y } = getBackBtn()!.localToGlobal();
  Object.assign(node, node.parent!.globalToLocal(x, y));
}

/** Takes an object into the current panel; on the screen it stays where it is. */
export function addToPopView(node: DisplayObject): void {
  const { x, y } = node.localToGlobal(node.anchorX, node.anchorY);
  const panel = windows.CurrentPanel!;
  panel.addChild(node);
  Object.assign(node, panel.globalToLocal(x, y));
}

/** A handler for taps that must not fall through. */
export function onTouchTap(event: TouchEvent): void {
  event.stopImmediatePropagation();
}
