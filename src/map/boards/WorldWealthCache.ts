import type { District } from '../../../data/schema/messages.d.ts';
import { freshAtLogout } from '../../core/atLogout.ts';
import { serverOf } from '../../core/TileGID.ts';

function keyOf(place: string): string {
  const [server, map] = place.split('_').map(Number);
  return `${serverOf(map, server)}_${map}`;
}

/** How rich each district is, by "server_map". */
export class WorldWealthCache {
  static wealths: Record<string, number> = {};
  /** Once the server has told, a district of which it says nothing is worth 0. */
  static isKnown = false;

  static take(list: readonly District[]): void {
    for (const { server_id, map_type, wealth_index } of list) this.setWealth(`${server_id}_${map_type}`, wealth_index);
    this.isKnown = true;
  }

  static setWealth(key: string, wealth: number): void {
    this.wealths[keyOf(key)] = wealth;
  }

  /** 0 while nobody has asked the server for it. */
  static getWealth(key: string): number {
    return this.wealths[keyOf(key)] ?? 0;
  }

  static readonly clear = freshAtLogout(this);
}
