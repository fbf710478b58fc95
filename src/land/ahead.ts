// Land and public buildings: what others need of the classes that are still to come. See docs/ahead.md.
import { unbuilt } from '../core/unbuilt.ts';
import { lumo } from '../lumo.ts';

// ──

export const BlockFouceBuyTalks = {
  StartFight: unbuilt.sayMissing,
};

// ──

export const ConfigBuildingPublic = {
  GetDirectorConfigWithType: unbuilt.gives<import('../core/tables/Config.ts').Row<'BuildingPublicDirector'> | null>(
    null,
  ),
  GetDirectorListWithType: (type: number) =>
    lumo.GameConfig.select('BuildingPublicDirector', { PublicType: type }) ?? [],
  GetCompanyBuildingAddition: unbuilt.gives(0),
  GetPublicTypeWithChipType: unbuilt.gives(0),
  GetCompanyBuildingAdditionByBuildingId: unbuilt.gives(0),
  GetDefaultMaxDirector: unbuilt.gives(1),
};

// ──

export const PublicCommand = unbuilt.command({
  PublicAddPositionPanel: 'PublicAddPositionPanel',
  PublicStaffPosition: 'PublicStaffPosition',
  PublicBuildingInfoPanel: 'PublicBuildingInfoPanel',
});

// ──

export const PublicData = {
  isHunting: false,
  tmp_data: null as import('../core/tables/Config.ts').Row<'BuildingPublicDirector'> | null,
  StaffSetPositionReq: unbuilt.sayMissing,
  GReqBuildingPublicDirectorHunting: unbuilt.sayMissing,
  building_id: 0,
  rid: 0,
  from_other: false,
  other_data: null as { building_id: number; is_associated: boolean } | null,
  GetPublicAddPolulation: (type: number, _buildingId: number) =>
    lumo.Config.BuildingPublic[type]?.PopulationPerLand ?? 0,
  get PublicDataList() {
    return lumo.GameData.PublicList;
  },
  GetShopData: (buildingId: number) => lumo.GameData.PublicList[buildingId],
  SetShopBuildingId: unbuilt.ignore,
  GReqBuildingGiftReward: unbuilt.sayMissing,
  GetBuildingNum: (type: number) =>
    Object.values(lumo.GameData.PublicList).filter((one) => one.building_type === type).length,
  getMuseumBaseBonus: unbuilt.gives(1),
  CaculatePulicNum: unbuilt.gives(0),
  CaculatePulicWealth: unbuilt.gives(0),
};

// ──

// ──
