import { atLogout } from '../../core/atLogout.ts';
import { lumo } from '../../lumo.ts';
import type { GResShopCompeteInfo } from '../../net/messages.ts';
import { type Asked, request } from '../../net/request.ts';
import { inCompetition, placeInFile, placeOf } from './LandRequests.ts';
import type { TileGID } from '../../core/TileGID.ts';

/** Which shops compete at the tapped block. */
export class CompeteModel {
  static CompeteData: GResShopCompeteInfo | null = null;
  /** 1 for each type of shop that has a competitor there. */
  static CompeteType: Record<number, number> | null = null;

  static {
    atLogout(() => (this.CompeteData = this.CompeteType = null));
  }

  /** Who asks keeps the answer in `CompeteData`. */
  static getBlockCompetition(tile: TileGID): Asked<GResShopCompeteInfo> {
    const { ConfigProto } = lumo;
    this.CompeteData = this.CompeteType = null;
    return inCompetition(tile)
      ? request(ConfigProto.GReqBcCheckShopCompeteInfo, placeInFile(tile))
      : request(ConfigProto.PRO_REQ_ShopCompeteInfo, placeOf(tile));
  }
}
