import { Config } from '../../core/tables/Config.ts';
import { lumo } from '../../lumo.ts';

/** The popularity at which the next level begins; at the top, that at which the last one began. */
export function nextThreshold(popularity: number): number {
  const { ShopData } = lumo;
  const next = Math.min(ShopData.CalculatePopularityLevel(popularity) + 1, ShopData.topPopularityLevel);
  return Config.BuildingShopPopularity[next].Popularity;
}
