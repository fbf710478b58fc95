import type { DisplayObject } from '../../engine/display/DisplayObject.ts';
import type { TouchEvent } from '../../engine/events.ts';
import { attempt } from '../../engine/faults.ts';
import { lumo } from '../../lumo.ts';
import type { CCButton } from '../controls/CCButton.ts';
import { PopUpComponent } from '../panel/PopUpComponent.ts';

// For whoever has to do with the current panel without knowing it.

export function refreshCurrentPanel(): void {
  const panel = lumo.UpManager.CurrentPanel;
  if (panel) attempt(panel, () => panel.onrefresh());
}

export function getPopUpComponent(): PopUpComponent | null {
  return PopUpComponent.getPopUpComponent(lumo.UpManager.CurrentPanel);
}

export function getCloseBtn(): CCButton | null {
  return PopUpComponent.getCloseBtn(lumo.UpManager.CurrentPanel);
}

export function getBackBtn(): CCButton | null {
  return PopUpComponent.getBackBtn(lumo.UpManager.CurrentPanel);
}

export function setTitleIcon(icon: string): void {
  PopUpComponent.setTitleIcon(lumo.UpManager.CurrentPanel, icon);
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
  const panel = lumo.UpManager.CurrentPanel!;
  panel.addChild(node);
  Object.assign(node, panel.globalToLocal(x, y));
}

/** A handler for taps that must not fall through. */
export function onTouchTap(event: TouchEvent): void {
  event.stopImmediatePropagation();
}
