import type { DisplayObject } from '../../../../engine/display/DisplayObject.ts';
import { lumo } from '../../../../lumo.ts';

interface Ranked {
  rid: number;
  level: number;
  server_id: number;
}

/** Card and mail of a player in a list that spans servers: those of other servers can neither be looked up nor written to. */
export function showHomeMenu(row: DisplayObject, { rid, level, server_id }: Ranked): void {
  const { UIMenuManager, UIMenu, UIMenuType } = lumo;
  if (server_id !== Number(lumo.AppConfig.Server.id)) return;
  const menus = UIMenuManager.Instance;
  menus.HiddenMenu();
  if (rid === lumo.RoleData.RoleID) return;
  const entries = [UIMenuType.OtherRoleInfo, UIMenuType.SendEmail].map((type) => UIMenu.getMenuItem(type, rid, level));
  menus.ShowMenu(entries, row.localToGlobal(row.width / 2, row.height / 2));
}
