import { Container } from '../../engine/display/Container.ts';
import type { Rect } from '../../engine/geometry.ts';
import { early } from '../../lumo.ts';
import { PopUpComponent } from '../panel/PopUpComponent.ts';
import { TITLE_BAR } from '../skins/look.ts';
import { isFading, popUpLayer } from './windows.ts';

/**
 * The menu bar keeps to what the windows on view leave of the screen above them, and the tool bar shows no button that they
 * cover by halves. The title bar of whatever lies below them is there or away.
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
    if (!panel.visible || isFading(panel)) continue;
    const edge = PopUpComponent.topOf(panel);
    if (edge < Infinity) popups.push(panel.globalBounds);
    top = Math.min(top, edge);
  }
  early.MenuPanel?.MainUIView?.keepAbove(top);
  early.ToolBarPanel?.keepBeside(popups);
}
