import type { DisplayObject } from '../../engine/display/DisplayObject.ts';
import { TouchEvent } from '../../engine/events.ts';
import { lumo } from '../../lumo.ts';
import type { BasePanel } from '../panel/BasePanel.ts';
import type { MenuEntry } from './UIMenu.ts';
import { UIMenuType } from './UIMenuType.ts';

/** A player's card, and a private word with him; the menu adds visits, friendship, rivalry and blocking by itself. */
export function aboutPlayer(rid: number | string, level: number): MenuEntry[] {
  return [
    [UIMenuType.OtherRoleInfo, [Number(rid), level]],
    [UIMenuType.SendEmail, [Number(rid), level]],
  ];
}

/** Opens the menu at `x` of a row. */
export function openMenu(row: DisplayObject, entries: readonly MenuEntry[], x: number, withInvitation = false): void {
  lumo.UIMenuManager.Instance.ShowMenu(entries, row.localToGlobal(x, row.height / 2), withInvitation);
}

/** The same, but while a menu shows, a tap on any row only puts it away. */
export function toggleMenu(...menu: Parameters<typeof openMenu>): void {
  if (lumo.UIMenuManager.Instance.isShow()) hideMenu();
  else openMenu(...menu);
}

export function hideMenu(): void {
  lumo.UIMenuManager.Instance.HiddenMenu();
}

/** For a panel whose parts open the menu: any touch on a popup puts it away, and it goes with the panel. */
export function ownMenu(panel: BasePanel): void {
  panel.listen(lumo.ApplicationMediator.app().popUpLevel, TouchEvent.BEGIN, hideMenu);
  panel.atEnd(() => lumo.UIMenuManager.Instance.removeMenu());
}
