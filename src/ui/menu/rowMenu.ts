import { Container } from '../../engine/display/Container.ts';
import { DisplayObject } from '../../engine/display/DisplayObject.ts';
import { TouchEvent } from '../../engine/events.ts';
import { List } from '../../engine/kit/List.ts';
import { Scroller } from '../../engine/kit/Scroller.ts';
import { clock } from '../../engine/time/Clock.ts';
import { lumo } from '../../lumo.ts';
import type { RoleHead } from '../icons/RoleHead.ts';
import type { MenuEntry } from './UIMenu.ts';
import { UIMenuType } from './UIMenuType.ts';

interface Manner {
  /** Where on its opener the menu stands; half-way down unless said. */
  x: number;
  y?: number;
  /** Over that point, not beside it, and with the given entries alone. */
  above?: boolean;
  withInvitation?: boolean;
  /** Told when the menu has gone. */
  gone?: () => void;
}

/** The menu that shows, and what has to be on view for it. */
let open: { on: DisplayObject; gone?: () => void } | null = null;
/** Whether the last touch has put a menu away. */
let hasPutAway = false;

/** A player's card, and a private word with him; the menu adds visits, friendship, rivalry and blocking by itself. */
export function aboutPlayer(rid: number | string, level: number): MenuEntry[] {
  return [
    [UIMenuType.OtherRoleInfo, [Number(rid), level]],
    [UIMenuType.SendEmail, [Number(rid), level]],
  ];
}

/**
 * Opens the menu on a row, a head or whatever was tapped. It goes with any touch or turn of the wheel beside it, and
 * when its opener is closed or covered: nobody has to put it away. It stays when news fill the list anew.
 */
export function openMenu(opener: DisplayObject, entries: readonly MenuEntry[], manner: Manner): void {
  const { x, y = opener.height / 2, above, withInvitation, gone } = manner;
  const { stage } = opener;
  if (!stage) return;
  hideMenu();
  const menus = lumo.UIMenuManager.Instance;
  const point = opener.localToGlobal(x, y);
  menus.ShowMenu(entries, point, withInvitation, above, above);
  if (entries.some(([type]) => type === UIMenuType.OtherRoleInfo)) {
    menus.menuItem.about = headIn(opener);
    // His portrait needs room above the menu.
    menus.menuItem.placeAt(point);
  }
  open = { on: lastingPart(opener), gone };
  clock.addFrame(endInTime);
  // These stay: each counts once.
  stage.on(TouchEvent.BEGIN, hideBeside, undefined, true);
  for (const type of [Scroller.WHEEL, DisplayObject.RESIZE]) stage.on(type, hideMenu);
}

function headIn(part: DisplayObject): RoleHead | null {
  if (!part.visible) return null;
  if (part instanceof lumo.RoleHead) return part;
  for (const child of part instanceof Container ? part.children : []) {
    const head = headIn(child);
    if (head) return head;
  }
  return null;
}

/** The same, but a tap that has put a menu away opens none. */
export function toggleMenu(...menu: Parameters<typeof openMenu>): void {
  if (!hasPutAway) openMenu(...menu);
}

export function hideMenu(): void {
  const last = open;
  open = null;
  clock.removeFrame(endInTime);
  lumo.UIMenuManager.Instance.HiddenMenu();
  last?.gone?.();
}

function hideBeside({ target }: TouchEvent): void {
  const menus = lumo.UIMenuManager.Instance;
  hasPutAway = menus.isShow() && !menus.menuItem.contains(target);
  if (hasPutAway) hideMenu();
}

function endInTime(): void {
  if (!open || !isWithinReach(open.on) || !lumo.UIMenuManager.Instance.isShow()) hideMenu();
}

/** In a list its row may move on, as in a chat, or come to show another: there the list counts. */
function lastingPart(opener: DisplayObject): DisplayObject {
  let part: DisplayObject | null = opener;
  while (part && !(part instanceof List)) part = part.parent;
  return part ?? opener;
}

function isWithinReach({ stage, visible, parent }: DisplayObject): boolean {
  let isReached = Boolean(stage) && visible;
  for (let at = parent; at && isReached; at = at.parent) isReached = at.visible && at.touchChildren;
  return isReached;
}
