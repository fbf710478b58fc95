import { ITileAction } from '../../core/shared/mapTypes.ts';
import { notify } from '../../core/words.ts';
import { lumo } from '../../lumo.ts';
import { ConfigProto } from '../../net/ConfigProto.ts';
import type { GResBuildingRelocate, GResBuildingRemove } from '../../net/messages.ts';
import { type Asked, request } from '../../net/request.ts';
import { BuildingRequests } from '../editor/BuildingRequests.ts';
import type { OwnBuilding } from './BlockData.ts';

const RELOCATED = 598853;

/** The requests about buildings, and through its bases those of the editor and those about land. */
export class SceneOperModel extends BuildingRequests {
  /** The building that is on its way to another block. */
  static shop_data: OwnBuilding | null = null;

  // ── Removing and relocating ────────────────────────────────────────────────────────────────────────────────────

  static BuildingRemoveReq(building_type: number, building_id: number, item_id: number): Asked<GResBuildingRemove> {
    const { inBcMap } = lumo.SceneData;
    const kind = lumo.ConfigBuildingShop.GetShopType(building_type);
    const answered = (): void => {
      lumo.SceneData.RemoveBuildingData(kind, building_id);
      if (inBcMap) lumo.ActivityBcData.fleeManager(building_id, kind);
      this.freeStaff(kind, building_id);
    };
    const building = { building_id, building_type };
    return inBcMap
      ? request(ConfigProto.GReqBcRemoveBuilding, { ...this.placeInFile(), remove_elem: building }, answered)
      : request(ConfigProto.PRO_REQ_BUINDINGREMOVE, { ...this.place(), item_id, remove_list: [building] }, answered);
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
      },
    );
  }

  private static showRelocated(before: OwnBuilding, { target_x: x, target_y: y }: GResBuildingRelocate): void {
    const { BlockData, MapCommand, MessageTip } = lumo;
    BlockData.updateMovedBlockData({ x, y }, before);
    MessageTip.AddMessageInfo2Tag(RELOCATED);
    if (!BlockData.isOnShownMap({ mapType: before.map_type, serverId: before.server_id })) return;
    const [newBlock, oldBlock] = [lumo.TileGID.create(y, x), lumo.TileGID.create(before.y, before.x)];
    notify(MapCommand.MAP_TILE_ACTION, { act: ITileAction.BLOCKMOVE, newBlock, oldBlock });
  }
}
