import type { DisplayObject } from '../../engine/display/DisplayObject.ts';
import { lumo } from '../../lumo.ts';
import type { MenuEntry } from '../../ui/menu/UIMenu.ts';
import { UIMenuType } from '../../ui/menu/UIMenuType.ts';

const LEFT_OF_MIDDLE = 70;

/** A player's card, and a private word with him. */
export function roleMenu(rid: number | string, level: number): MenuEntry[] {
  return [
    [UIMenuType.OtherRoleInfo, [Number(rid), level]],
    [UIMenuType.SendEmail, [Number(rid), level]],
  ];
}

/** While a menu shows, a tap on any row only puts it away. */
export function toggleMenu(row: DisplayObject, entries: readonly MenuEntry[]): void {
  const menus = lumo.UIMenuManager.Instance;
  if (menus.isShow()) menus.HiddenMenu();
  else menus.ShowMenu(entries, row.localToGlobal(row.width / 2 - LEFT_OF_MIDDLE, row.height / 2));
}

export function hideMenu(): void {
  lumo.UIMenuManager.Instance.HiddenMenu();
}
