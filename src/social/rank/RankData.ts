import { freshAtLogout } from '../../core/atLogout.ts';
import { type Note, notify } from '../../core/words.ts';
import type { ConfigProto } from '../../net/ConfigProto.ts';
import type { IslandRank, ShopRank, TrafficRank, WorldRank } from '../../net/messages.ts';
import { request } from '../../net/request.ts';

/** A row of the ranking that a host platform keeps. */
export interface PlatformRank {
  rid: number | string;
  rank?: number;
  head: number;
  head_url: string;
  name: string;
  level: number;
  server: string;
}

/** The request that fills each list. */
export interface Sources {
  WorldRoleTopList: typeof ConfigProto.GReqWorldTopRole;
  DreamLandTopList: typeof ConfigProto.GReqTopDreamLand;
  ShopTopList: typeof ConfigProto.GReqTopShop;
  BuildingTopList: typeof ConfigProto.GReqTopPublicTraffic;
}

export type KeptList = keyof Sources;

/** The rankings that change seldom: each is asked for once, and kept until the player leaves. */
export class RankData {
  static WorldRoleTopList: WorldRank[] = [];
  static DreamLandTopList: IslandRank[] = [];
  static ShopTopList: ShopRank[] = [];
  static BuildingTopList: TrafficRank[] = [];
  static QQRankList: PlatformRank[] = [];

  static getRankData<Field extends KeptList>(protocol: Sources[Field], arrived: Note, field: Field) {
    return request(protocol as Sources[KeptList], {}, ({ list }) => {
      Object.assign(this, { [field]: list });
      notify(arrived);
    });
  }

  static readonly clear = freshAtLogout(this);
}
