import { PropUseType } from '../../core/shared/companyTypes.ts';
import { Config } from '../../core/tables/Config.ts';
import { notify, text } from '../../core/words.ts';
import { lumo } from '../../lumo.ts';

/** How many blocks the player holds, and how many may be held. */
export interface Quota {
  count: number;
  limit: number;
}

const DISTRICTS = [2, 3, 4, 5];
/** The secretary whose skill on the island lets the company hold more land. */
const LAND_SECRETARY = 4;
const TEXT = { buyPermit: 599048, go: 720255 };

export const isFull = ({ count, limit }: Quota): boolean => count >= limit;

export function companyQuota(): Quota {
  const { IslandsModel, RoleData, SceneData } = lumo;
  const inTown = RoleData.RoleDetail?.dream_island_cash_buy_count ?? 0;
  const byLevel = Config.CompanyLevel[RoleData.CompanyLevel]?.Land ?? 0;
  return {
    count: DISTRICTS.reduce((sum, map) => sum + SceneData.GetBlockCountWithMap(map), inTown),
    limit: byLevel + IslandsModel.getAdditionBySecretaryType(LAND_SECRETARY),
  };
}

/** A limit of 0 is none. */
export function areaQuota(mapType: number): Quota {
  const { AppConfig, GameConfig, IslandsModel, SceneData } = lumo;
  const count = SceneData.GetBlockCountWithMap(mapType);
  if (mapType !== AppConfig.MAP_ISLAND) return { count, limit: SceneData.GetLandLimit(mapType) };
  const hotel = GameConfig.selectOne('MapDubaiHotel', { HotelLevel: IslandsModel.hotelLevel });
  return { count, limit: hotel?.BuyLandLimit ?? 0 };
}

/** On the island a better hotel raises the limit, elsewhere a permit. */
export function raiseAreaLimit(mapType: number): void {
  const { AppConfig, BagCommand, BagData, IslandsCommand, MallCommand, UpManager } = lumo;
  if (mapType === AppConfig.MAP_ISLAND) return notify(IslandsCommand.MyIslandManagerView);
  const id = BagData.GetBlockNumUpItemId(mapType);
  const permit = BagData.usable(id);
  if (permit) return notify(BagCommand.ITEM_USE, { ...permit, use_type: PropUseType.PUT_BAG });
  UpManager.offer(text(TEXT.buyPermit), text(TEXT.go), () => notify(MallCommand.MALL_BUYTOOL, { id }));
}
