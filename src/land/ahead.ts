// Land and public buildings: what others need of the classes that are still to come. See docs/ahead.md.
import { unbuilt } from '../core/unbuilt.ts';
import { lumo } from '../lumo.ts';

// ──

export const BlockData = {
  getBlockData: unbuilt.gives<{ buildings: { building_type: number }[] } | null>(null),
  get BlockDataList() {
    return lumo.SceneData.LandList;
  },
  getBlockInServer: (mapType: number, serverId: number) =>
    lumo.SceneData.LandList.filter((land) => land.map_type === mapType && Number(land.server_id) === serverId),
  updateBigPublicBlock: unbuilt.ignore,
};

// ──

export const ConfigBuildingPublic = {
  GetCompanyBuildingAddition: unbuilt.gives(0),
};

// ──

export const PublicCommand = unbuilt.command({
  PublicBuildingInfoPanel: 'PublicBuildingInfoPanel',
});

// ──

export const PublicData = {
  building_id: 0,
  rid: 0,
  get PublicDataList() {
    return lumo.GameData.PublicList;
  },
  GetShopData: (buildingId: number) => lumo.GameData.PublicList[buildingId],
  SetShopBuildingId: unbuilt.ignore,
  GReqBuildingGiftReward: unbuilt.sayMissing,
};

// ──

export const SceneOperCommand = unbuilt.command(
  {
    BLOCK_BUY: 'block_buy',
    BLOCK_INFO: 'block_info',
    BLOCK_UnLock: 'block_UnLock',
  },
  {
    BLOCK_LAND_REFRESH: 'block_LandRefresh',
  },
);

// ──

export const SceneOperModel = {
  tileGid: null as unknown,
  is_req_add_building: false,
};
