import { atLogout } from '../../core/atLogout.ts';
import { lumo } from '../../lumo.ts';
import type { GResShopCompeteInfo } from '../../net/messages.ts';
import { type Asked, request } from '../../net/request.ts';
import type { BlockAddress } from './BlockData.ts';

/** Which shops compete at the tapped block. */
export class CompeteModel {
  static CompeteData: GResShopCompeteInfo | null = null;
  /** 1 for each type of shop that has a competitor there. */
  static CompeteType: Record<number, number> | null = null;

  static {
    atLogout(() => (this.CompeteData = this.CompeteType = null));
  }

  /** Who asks keeps the answer in `CompeteData`. */
  static getBlockCompetition({ mapType, serverId, col: x, row: y }: BlockAddress): Asked<GResShopCompeteInfo> {
    const { ActivityBcData, ConfigProto, SceneData } = lumo;
    this.CompeteData = null;
    return SceneData.inBcMap
      ? request(ConfigProto.GReqBcCheckShopCompeteInfo, { type: ActivityBcData.curVisitFile ?? 0, x, y })
      : request(ConfigProto.PRO_REQ_ShopCompeteInfo, { map_type: mapType, server_id: serverId, x, y });
  }
}
