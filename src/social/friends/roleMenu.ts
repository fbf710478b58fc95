import type { DisplayObject } from '../../engine/display/DisplayObject.ts';
import { lumo } from '../../lumo.ts';
import type { MenuEntry } from '../../ui/menu/UIMenu.ts';

export const hideMenu = (): void => lumo.UIMenuManager.Instance.HiddenMenu();

/** Card and chat; the menu adds visits, friendship, rivalry and blocking by itself. */
export function roleEntries(rid: number, level: number): MenuEntry[] {
  const { OtherRoleInfo, SendEmail } = lumo.UIMenuType;
  return [OtherRoleInfo, SendEmail].map((type) => [type, [Number(rid), level]]);
}

/** While a menu shows, a tap on any row only puts it away. */
export function toggleMenu(row: DisplayObject, entries: readonly MenuEntry[], withInvitation = false): void {
  const menus = lumo.UIMenuManager.Instance;
  if (menus.isShow()) menus.HiddenMenu();
  else menus.ShowMenu(entries, row.localToGlobal(row.width / 3 - 60, row.height / 2), withInvitation);
}
