import type { DisplayObject } from '../../../../engine/display/DisplayObject.ts';
import { lumo } from '../../../../lumo.ts';
import { aboutPlayer, openMenu } from '../../../../ui/menu/rowMenu.ts';

interface Ranked {
  rid: number;
  level: number;
  server_id: number;
}

/** Card and mail of a player in a list that spans servers: those of other servers can neither be looked up nor written to. */
export function showHomeMenu(row: DisplayObject, { rid, level, server_id }: Ranked): void {
  if (server_id !== Number(lumo.AppConfig.Server.id) || rid === lumo.RoleData.RoleID) return;
  openMenu(row, aboutPlayer(rid, level), { x: row.width / 2, withInvitation: true });
}
