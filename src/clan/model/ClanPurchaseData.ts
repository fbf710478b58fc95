/*
 * Keeps the index of the player's shop, set back to 0 at logout, and finds his seat among those
 * given; 0 means none.
 */
import { atLogout } from '../../core/atLogout.ts';
import { lumo } from '../../lumo.ts';

/** The player's seat in the clans' purchase contest. */
export class ClanPurchaseData {
  static myOccupyShopIndex = 0;

  static {
    atLogout(() => (this.myOccupyShopIndex = 0));
  }

  static getMyOccupyShopIndex(seats?: readonly ({ rid: number; occupied: number } | undefined)[] | null): number {
    return seats?.find((seat) => seat?.rid === lumo.RoleData.RoleID)?.occupied ?? 0;
  }
}
