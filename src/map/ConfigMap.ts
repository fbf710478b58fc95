import { Config } from '../core/tables/Config.ts';

/** What the rules of a map's land allow; a map without rules allows everything. */
export class ConfigMap {
  /** Whether own blocks there count against the land limit. */
  static GetMapIsCountBlockNum(mapType: number): boolean {
    return allows(mapType, 'IsCompanyBuyLand');
  }

  static GetMapIsCouldFouceBuy(mapType: number): boolean {
    return allows(mapType, 'IsForcedBuy');
  }
}

function allows(mapType: number, rule: 'IsCompanyBuyLand' | 'IsForcedBuy'): boolean {
  const district = Config.District[mapType];
  return !district || Number(district[rule]) === 1;
}
