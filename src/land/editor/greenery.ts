// What the environment items of a block do for its shop.
import { idsOf } from '../../core/shared/idsOf.ts';
import { Config } from '../../core/tables/Config.ts';

const ENVIRONMENT_ADDITION = 101;

/** Per mille. */
export const maxAddition = (): number => Config.BuildingShopAddition[ENVIRONMENT_ADDITION]?.Max ?? 0;

/** The items that a shop's customers like; none for what is no shop. */
export const neededBy = (shopType: number): number[] => idsOf(Config.BuildingShop[shopType]?.NeedEnvironment ?? '#');

export const trafficOf = (type: number): number => Config.BuildingEnvironment[type]?.AddTraffic ?? 0;

export const additionOf = (type: number): number => Config.BuildingEnvironment[type]?.Addition ?? 0;
