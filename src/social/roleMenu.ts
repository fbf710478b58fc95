import type { DisplayObject } from '../engine/display/DisplayObject.ts';
import { lumo } from '../lumo.ts';
import type { MenuEntry } from '../ui/menu/UIMenu.ts';
import { UIMenuType } from '../ui/menu/UIMenuType.ts';

/** A player's card, and a private word with him; the menu adds visits, friendship, rivalry and blocking by itself. */
export function roleMenu(rid: number | string, level: number): MenuEntry[] {
  return [
    [UIMenuType.OtherRoleInfo, [Number(rid), level]],
    [UIMenuType.SendEmail, [Number(rid), level]],
  ];
}

/** Opens the menu at `x` of a row. While a menu shows, a tap on any row only puts it away. */
export function toggleMenu(row: DisplayObject, entries: readonly MenuEntry[], x: number, withInvitation = false): void {
  const menus = lumo.UIMenuManager.Instance;
  if (menus.isShow()) menus.HiddenMenu();
  else menus.ShowMenu(entries, row.localToGlobal(x, row.height / 2), withInvitation);
}

export function hideMenu(): void {
  lumo.UIMenuManager.Instance.HiddenMenu();
}
