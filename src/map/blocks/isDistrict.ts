import { lumo } from '../../lumo.ts';

/** Whether that map is one of the city's districts, which each server has for itself. */
export function isDistrict(mapType: number): boolean {
  return mapType >= lumo.AppConfig.MAP_CITY_A && mapType <= lumo.AppConfig.MAP_CITY_D;
}
