import { IMiniMapType } from '../../core/shared/mapTypes.ts';
import { HOME } from '../../core/TileGID.ts';
import { lumo } from '../../lumo.ts';
import { type Asked, request } from '../../net/request.ts';
import type { GResMiniMap } from '../../net/messages.ts';

/** What stands on each block of the maps, as far as small maps have asked for it. */
export class MiniMapModel {
  /** By "server_map", then by the position hash of the block. */
  private static readonly cells: Record<string, Record<number, IMiniMapType>> = {};
  /** The player's lands by "server_map", then by "row_column". */
  private static lands: Record<string, Record<string, number>> = {};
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
    this.answered = callback ? () => callback.call(owner) : null;
    return request(ConfigProto.PRO_REQ_MINIMAP, part, (answer) => this.MiniMapRes(answer));
  }

  static MiniMapRes({ server_id, map_type, x, y, width, miniMapDatas }: GResMiniMap): void {
    const cells = (this.cells[`${server_id}_${map_type}`] ??= {});
    // Column by column; bytes, or a list of numbers where messages are JSON.
    (miniMapDatas ?? []).forEach((code, k) => {
      cells[lumo.GameData.GenPosHash(x + Math.floor(k / width), y + (k % width))] = code;
    });
    this.answered?.();
  }

  static getMiniData(serverId: number, mapType: number, row: number, col: number): IMiniMapType {
    return this.cells[`${serverId}_${mapType}`]?.[lumo.GameData.GenPosHash(col, row)] ?? IMiniMapType.None;
  }

  /** Takes the player's lands over as they are now. */
  static MiniBlockList(): void {
    this.lands = {};
    for (const { server_id, map_type, x, y, type } of lumo.SceneData.LandList) {
      (this.lands[`${server_id}_${map_type}`] ??= {})[`${y}_${x}`] = type;
    }
  }

  /** What the player uses that block for; 0 for somebody else's, such as all in the town of a host. */
  static getBlockType(serverId: number, mapType: number, row: number, col: number): number {
    if (lumo.SceneData.isOnlyLook && mapType === lumo.SceneData.MapType) return 0;
    return this.lands[`${serverId}_${mapType}`]?.[`${row}_${col}`] ?? 0;
  }

  static clearData(): void {
    for (const key of Object.keys(this.cells)) delete this.cells[key];
    this.lands = {};
    this.centerCache = {};
    this.answered = null;
  }
}
