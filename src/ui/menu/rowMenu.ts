import type { Container } from '../../engine/display/Container.ts';
import type { DisplayObject } from '../../engine/display/DisplayObject.ts';
import { TouchEvent } from '../../engine/events.ts';
import { Scroller } from '../../engine/kit/Scroller.ts';
import { lumo } from '../../lumo.ts';
import type { MenuEntry } from './UIMenu.ts';
import { UIMenuType } from './UIMenuType.ts';

/** A player's card, and a private word with him; the menu adds visits, friendship, rivalry and blocking by itself. */
export function aboutPlayer(rid: number | string, level: number): MenuEntry[] {
  return [
    [UIMenuType.OtherRoleInfo, [Number(rid), level]],
    [UIMenuType.SendEmail, [Number(rid), level]],
  ];
}

/** The list in which the row lies that has opened the menu. */
let list: Container | null = null;

function listOf(row: DisplayObject): Container | null {
  let at = row.parent;
  while (at && !(at instanceof Scroller)) at = at.parent;
  // Some lists do not scroll.
  return at ?? row.parent;
}

/** Opens the menu at `x` of a row. It goes with a touch beside the list, and when the list moves or closes. */
export function openMenu(row: DisplayObject, entries: readonly MenuEntry[], x: number, withInvitation = false): void {
  lumo.UIMenuManager.Instance.ShowMenu(entries, row.localToGlobal(x, row.height / 2), withInvitation);
  list = listOf(row);
  list?.on(Scroller.CHANGE, hideMenu);
  list?.on(Scroller.REMOVED_FROM_STAGE, hideMenu);
  lumo.ApplicationMediator.app().popUpLevel.on(TouchEvent.BEGIN, hideBeside);
}

/** The same, but while a menu shows, a tap on any row only puts it away. */
export function toggleMenu(...menu: Parameters<typeof openMenu>): void {
  if (lumo.UIMenuManager.Instance.isShow()) hideMenu();
  else openMenu(...menu);
}

export function hideMenu(): void {
  lumo.UIMenuManager.Instance.HiddenMenu();
  lumo.RoleHead.remove();
  lumo.ApplicationMediator.app().popUpLevel.off(TouchEvent.BEGIN, hideBeside);
}

function hideBeside({ target }: TouchEvent): void {
  if (!list?.contains(target)) hideMenu();
}
