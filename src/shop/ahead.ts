// Shops and shop robbing: what others need of the classes that are still to come. See docs/ahead.md.
import { unbuilt } from '../core/unbuilt.ts';

// ──

// ──

// ──

export const RobbedCommand = unbuilt.command({
  RobbedMarketingView: 'RobbedMarketingView',
  RobbedRelationsView: 'RobbedRelationsView',
  RobbedShopBaseView: 'RobbedShopBaseView',
  StrikeShopPanel: 'StrikeShopPanel',
});

// ──

export const RobbedData = {
  GetOtherRobbedData: unbuilt.gives<{ population: number; end_time: number } | null>(null),
  GetSelfRobbedData: unbuilt.gives<object | undefined>(undefined),
  GetOtherRobbedDataWithType: unbuilt.gives<object | undefined>(undefined),
};

// ──

export const RobbedModule = {
  getNegoStaffByDepartment: unbuilt.none,
  isDepartmentNegoStaff: unbuilt.gives(0),
  GetRobbedStaffList: unbuilt.none,
  GetMarketStaffList: unbuilt.none,
  GetDepartmentNegoInfo: unbuilt.ignore,
  RobbedListResp: unbuilt.ignore,
  RobbedBuildingSuccessResp: unbuilt.ignore,
  RobbedGiveUpResp: unbuilt.ignore,
  RobRemoveBuildingResp: unbuilt.ignore,
  DefandBuildingSuccessResp: unbuilt.ignore,
  DefandRemoveBuildingResp: unbuilt.ignore,
};

// ──

// ──

// ──
