import { isDistrict } from '../../core/TileGID.ts';

/** Only the city has its districts once on every server, whatever number other land bears. */
function keyOf(place: string): string {
  const [, map] = place.split('_');
  return isDistrict(Number(map)) ? place : map;
}

/** How rich each district is, by "server_map". */
export class WorldWealthCache {
  static wealths: Record<string, number> = {};

  static setWealth(key: string, wealth: number): void {
    this.wealths[keyOf(key)] = wealth;
  }

  /** 0 while nobody has asked the server for it. */
  static getWealth(key: string): number {
    return this.wealths[keyOf(key)] ?? 0;
  }

  static clear(): void {
    this.wealths = {};
  }
}
