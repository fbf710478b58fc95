import { early } from '../../lumo.ts';
import { PopUpComponent } from '../panel/PopUpComponent.ts';
import { isFading, popUpLayer } from './windows.ts';

/** The menu bar keeps to what the windows on view leave of the screen above them. */
export function clearMenuBar(): void {
  const tops = popUpLayer().children.map((panel) =>
    panel.visible && !isFading(panel) ? PopUpComponent.topOf(panel) : Infinity,
  );
  early.MenuPanel?.MainUIView?.keepAbove(Math.min(...tops));
}
