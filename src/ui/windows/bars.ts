import { Container } from '../../engine/display/Container.ts';
import type { DisplayObject } from '../../engine/display/DisplayObject.ts';
import type { Rect } from '../../engine/geometry.ts';
import { early, lumo } from '../../lumo.ts';
import { PopUpComponent } from '../panel/PopUpComponent.ts';
import { TITLE_BAR } from '../skins/look.ts';
import { isAwaited, isFading, popUpLayer } from './windows.ts';

/** What has this name stands at the foot of a whole screen. */
export const FOOT_BAR = 'footBar';

/**
 * The menu bar keeps to what the windows on view leave of the screen above them, and the tool bar shows no button that they
 * cover by halves. The title bar of whatever lies below them is there or away, and so is what stands at its foot.
 */
export function clearBars(): void {
  let top = Infinity;
  const popups: Rect[] = [];
  for (const panel of [...popUpLayer().children].reverse()) {
    const titleBar =
      panel instanceof Container ? (panel.getChildByName(TITLE_BAR) ?? PopUpComponent.getPopUpComponent(panel)) : null;
    if (titleBar) {
      const { y, height } = titleBar.globalBounds;
      titleBar.visible = top >= y + height;
    }
    const footBar = panel instanceof Container ? panel.getChildByName(FOOT_BAR) : null;
    if (footBar) footBar.alpha = isClear(footBar, popups) ? 1 : 0;
    if (!panel.visible || isFading(panel) || isAwaited(panel)) continue;
    const covered = panel instanceof lumo.GPanel ? panel.covered : null;
    if (covered) popups.push(covered);
    top = Math.min(top, PopUpComponent.topOf(panel));
  }
  early.MenuPanel?.MainUIView?.keepAbove(top);
  early.ToolBarPanel?.keepBeside(popups);
}

export const isClear = (object: DisplayObject, popups: readonly Rect[]): boolean =>
  !popups.some((popup) => popup.overlaps(object.globalBounds));
