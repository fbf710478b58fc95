import { IMiniMapType } from '../../core/shared/mapTypes.ts';
import { HOME, serverOf } from '../../core/TileGID.ts';
import { lumo } from '../../lumo.ts';
import { type Asked, query } from '../../net/request.ts';
import type { GResMiniMap } from '../../net/messages.ts';

const keyOf = (serverId: number, mapType: number): string => `${serverOf(mapType, serverId)}_${mapType}`;

/** What stands on each block of the maps, as far as small maps have asked for it. */
export class MiniMapModel {
  /** By "server_map", then by the position hash of the block. */
  private static readonly cells: Record<string, Record<number, IMiniMapType>> = {};
  /** The player's lands by "server_map", then by "row_column". */
  private static lands: Record<string, Record<string, number>> = {};
  /** Maps of a host, by "server_map": none of the player's lands lie there. */
  private static readonly visited = new Set<string>();
  /** What waits for the answer: only the last one who asked. */
  private static answered: (() => void) | null = null;
  /** The parts that views have asked for, under keys of their own. */
  static centerCache: Record<string, Record<string, boolean>> = {};

  /** Asks for `height` columns of `width` blocks each. */
  static MiniMapReq(
    mapType: number,
    serverId: number,
    x: number,
    y: number,
    width: number,
    height: number,
    callback?: () => void,
    owner?: unknown,
  ): Asked<GResMiniMap> {
    const { ConfigProto, SceneData } = lumo;
    const host = mapType === SceneData.MapType ? SceneData.host : HOME;
    const part = { map_type: mapType, server_id: serverId, x, y, width, height, ...host };
    if (host.clan_id || host.other_rid) this.visited.add(keyOf(serverId, mapType));
    this.answered = callback ? () => callback.call(owner) : null;
    return query(ConfigProto.PRO_REQ_MINIMAP, part, (answer) => this.MiniMapRes(answer));
  }

  static MiniMapRes({ server_id, map_type, x, y, width, miniMapDatas }: GResMiniMap): void {
    const cells = (this.cells[keyOf(server_id, map_type)] ??= {});
    // Column by column; bytes, or a list of numbers where messages are JSON.
    (miniMapDatas ?? []).forEach((code, k) => {
      cells[lumo.GameData.GenPosHash(x + Math.floor(k / width), y + (k % width))] = code;
    });
    this.answered?.();
  }

  static getMiniData(serverId: number, mapType: number, row: number, col: number): IMiniMapType {
    return this.cells[keyOf(serverId, mapType)]?.[lumo.GameData.GenPosHash(col, row)] ?? IMiniMapType.None;
  }

  /** Takes the player's lands over as they are now. */
  static MiniBlockList(): void {
    this.lands = {};
    for (const { server_id, map_type, x, y, type } of lumo.SceneData.LandList) {
      (this.lands[keyOf(server_id, map_type)] ??= {})[`${y}_${x}`] = type;
    }
  }

  /** What the player uses that block for; 0 for somebody else's, such as all in the town of a host. */
  static getBlockType(serverId: number, mapType: number, row: number, col: number): number {
    const key = keyOf(serverId, mapType);
    return this.visited.has(key) ? 0 : (this.lands[key]?.[`${row}_${col}`] ?? 0);
  }

  static clearData(): void {
    for (const key of Object.keys(this.cells)) delete this.cells[key];
    this.lands = {};
    this.visited.clear();
    this.centerCache = {};
    this.answered = null;
  }
}
