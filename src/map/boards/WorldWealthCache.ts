import { freshAtLogout } from '../../core/atLogout.ts';
import { serverOf } from '../../core/TileGID.ts';

function keyOf(place: string): string {
  const [server, map] = place.split('_').map(Number);
  return `${serverOf(map, server)}_${map}`;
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

  static readonly clear = freshAtLogout(this);
}
