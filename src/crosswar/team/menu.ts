import { TouchEvent } from '../../engine/events.ts';
import { lumo } from '../../lumo.ts';
import type { BasePanel } from '../../ui/panel/BasePanel.ts';

export const hideMenu = (): void => lumo.UIMenuManager.Instance.HiddenMenu();

/** For a panel whose parts open the shared menu: any touch on a popup puts it away, and it goes with the panel. */
export function ownMenu(panel: BasePanel): void {
  panel.listen(lumo.ApplicationMediator.app().popUpLevel, TouchEvent.BEGIN, hideMenu);
  panel.atEnd(() => lumo.UIMenuManager.Instance.removeMenu());
}
