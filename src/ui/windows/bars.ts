import { Container } from '../../engine/display/Container.ts';
import { early } from '../../lumo.ts';
import { PopUpComponent } from '../panel/PopUpComponent.ts';
import { TITLE_BAR } from '../skins/look.ts';
import { isFading, popUpLayer } from './windows.ts';

/**
 * The menu bar keeps to what the windows on view leave of the screen above them. The title bar of a whole screen below them
 * is there or away.
 */
export function clearBars(): void {
  let top = Infinity;
  for (const panel of [...popUpLayer().children].reverse()) {
    const titleBar = panel instanceof Container ? panel.getChildByName(TITLE_BAR) : null;
    if (titleBar) {
      const { y, height } = titleBar.globalBounds;
      titleBar.visible = top >= y + height;
    }
    if (panel.visible && !isFading(panel)) top = Math.min(top, PopUpComponent.topOf(panel));
  }
  early.MenuPanel?.MainUIView?.keepAbove(top);
}
