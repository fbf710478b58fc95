import { ITileAction } from '../../core/shared/mapTypes.ts';
import { notify } from '../../core/words.ts';
import { lumo } from '../../lumo.ts';
import { ConfigProto } from '../../net/ConfigProto.ts';
import type { GResBuildingRelocate, GResBuildingRemove } from '../../net/messages.ts';
import { type Asked, request } from '../../net/request.ts';
import { BuildingRequests } from '../editor/BuildingRequests.ts';
import type { TileGID } from '../../core/TileGID.ts';
import type { OwnBuilding } from './BlockData.ts';
import { inCompetition, placeInFile, placeOf } from './LandRequests.ts';

const RELOCATED = 598853;

/** The requests about buildings, and through its bases those of the editor and those about land. */
export class SceneOperModel extends BuildingRequests {
  /** The building that is on its way to another block. */
  static shop_data: OwnBuilding | null = null;

  // ── Removing and relocating ────────────────────────────────────────────────────────────────────────────────────

  static BuildingRemoveReq(
    tile: TileGID,
    building_type: number,
    building_id: number,
    item_id: number,
  ): Asked<GResBuildingRemove> {
    const building = { building_id, building_type };
    const then = {
      answered: () => this.dropBuilding(tile, building_type, building_id),
      reads: () => this.readAnew(tile, [building]),
      addsTo: () => this.countBuildings(tile),
    };
    return inCompetition(tile)
      ? request(ConfigProto.GReqBcRemoveBuilding, { ...placeInFile(tile), remove_elem: building }, then)
      : request(ConfigProto.PRO_REQ_BUINDINGREMOVE, { ...placeOf(tile), item_id, remove_list: [building] }, then);
  }

  static GReqShopRelocate(shop: OwnBuilding, x: number, y: number) {
    return this.relocate(shop, x, y, (id) => lumo.ShopData.GetShopData(id));
  }

  static GReqPublicRelocate(building: OwnBuilding, x: number, y: number) {
    return this.relocate(building, x, y, (id) => lumo.PublicData.GetShopData(id));
  }

  private static relocate(
    building: OwnBuilding,
    target_x: number,
    target_y: number,
    recordOf: (id: number) => OwnBuilding | null | undefined,
  ) {
    const before = { ...building };
    const { map_type, server_id, x: origin_x, y: origin_y } = building;
    this.shop_data = building;
    return request(
      ConfigProto.GReqBuildingRelocate,
      { map_type, server_id, origin_x, origin_y, target_x, target_y },
      {
        free: () => (this.shop_data = null),
        answered: (answer) => {
          this.showRelocated(before, answer);
          const record = recordOf(before.building_id);
          if (record) Object.assign(record, { x: answer.target_x, y: answer.target_y });
        },
        addsTo: () => {
          const record = recordOf(before.building_id);
          return record && `${record.x}, ${record.y}`;
        },
        reads: () => {
          for (const place of [before, { ...before, x: target_x, y: target_y }]) this.readAnew(lumo.TileGID.at(place));
        },
      },
    );
  }

  private static showRelocated(before: OwnBuilding, { target_x: x, target_y: y }: GResBuildingRelocate): void {
    const { BlockData, MapCommand, MessageTip } = lumo;
    BlockData.updateMovedBlockData({ x, y }, before);
    MessageTip.AddMessageInfo2Tag(RELOCATED);
    const [newBlock, oldBlock] = [lumo.TileGID.at({ ...before, x, y }), lumo.TileGID.at(before)];
    if (!BlockData.isOnShownMap(oldBlock)) return;
    notify(MapCommand.MAP_TILE_ACTION, { act: ITileAction.BLOCKMOVE, newBlock, oldBlock });
  }
}
