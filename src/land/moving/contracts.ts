import { lumo } from '../../lumo.ts';

export const MOVE_CONTRACT = 9004;

export const contractsOwned = (): number => lumo.BagData.GetNum(MOVE_CONTRACT);

/** How many it takes to move a building, or to get its cost back. */
export function contractsFor({ building_type, scale_size }: { building_type: number; scale_size: number }): number {
  return lumo.ConfigBuildingSize.GetConfigByKey(building_type, scale_size)?.MoveContract ?? 0;
}
