import { lumo } from '../lumo.ts';
import type { Answers, RequestId } from '../net/messages.ts';
import { AppConfig } from './platform/AppConfig.ts';
import { SettingData } from './SettingData.ts';
import { DepartmentType } from './shared/departments.ts';
import { type Dictionary, dictionary } from './tables/KeyedTable.ts';
import { Utils } from './Utils.ts';
import { notify } from './words.ts';

interface InitialRequest {
  id: RequestId;
  /** Gives the answer to the model that owns it. */
  receive: (answer: never) => void;
  /** What is kept instead of the answer. */
  convert?: (answer: never) => unknown;
}

function ask<I extends RequestId>(
  id: I,
  receive: (answer: Answers[I]) => void = () => {},
  convert?: (answer: Answers[I]) => unknown,
): InitialRequest {
  return { id, receive, convert };
}

export interface PublicBuildingRecord {
  building_id: number;
  map_type: number;
  server_id: number;
  x: number;
  y: number;
  building_type: number;
  level: number;
  scale_size: number;
  create_time: number;
  max_director_num: number;
  director_num: number;
  is_associated: boolean;
}

/** Everything the client asks for between login and main screen, in this order. */
export const initialRequests: readonly InitialRequest[] = [
  ask(1102001, receiveRole),
  ask(1106014), // map sizes
  ask(
    1108001, // the shops are merged into the kept table, which stays the same object
    (answer) => lumo.ShopModule.ShopListRefreshResp(answer),
    () => lumo.GameData.ShopList,
  ),
  ask(1108015, receiveMuseum, publicBuildings),
  ask(1111001, (answer) => lumo.SecretaryModule.receiveNewest(answer)),
  ask(1103010), // departments
  ask(1102003), // role skills
  ask(1149001, (answer) => lumo.RoleModule.getRoleTitleList(answer)),
  ask(1120001), // items
  ask(1107001, (answer) => lumo.ClanMudule.GetRoleClanInfoRes(answer)),
  ask(1116001, (answer) => lumo.BankData.getCreditList(answer)),
  ask(1116002, (answer) => lumo.BankData.getMortgageList(answer)),
  ask(1102016, (answer) => {
    lumo.RoleData.CompanyLevelRank = answer.rank;
    lumo.RoleData.ProfitRateData = answer;
  }),
  ask(1127002, (answer) => lumo.PurchaseModule.ResPurchaseScan(answer)),
  ask(1134001, (answer) => lumo.RobbedModule.RobbedListResp(answer)),
  ask(1103015, (answer) => lumo.CompanyModule.ShareholderResp(answer)),
  ask(1112022, (answer) => lumo.OfficialModule2.GResOfficialBuildingList(answer)),
  ask(1112006, (answer) => lumo.OfficialModule.OfficialInfoRes(answer)),
  ask(1126005, (answer) => lumo.TaskGuide.TaskGuidanceRes(answer)),
  ask(1125001, (answer) => lumo.ConsortiumModule.GResConsortiumInfoData(answer)),
  ask(1137080, (answer) => lumo.ActivityData.ActivityIconSort(answer)),
  ask(1137001, (answer) => lumo.ActivityData.loadActList(answer)),
  ask(1101010, (answer) => lumo.LoginRewardData.GetSevenDaysData(answer)),
  ask(1122001, (answer) => lumo.SquareModule.SetSquareData(answer)),
  ask(1131004, (answer) => lumo.RoleModule.CarportOpenResp(answer)),
  ask(1123009, (answer) => lumo.PrivilegeCardData.GetPrivilegeCardInfo(answer)),
  ask(1109001, (answer) => lumo.SocialFriendsModule.GResFriendListData(answer)),
  ask(1139001, (answer) => lumo.SocialFriendsModule.GResFriendRivalScan(answer)),
  ask(1123012, (answer) => {
    lumo.RushBuyData.IsShowRushBuyRedPoint = true;
    lumo.RushBuyData.SetRushBuyActivityIsOpen(answer);
  }),
  ask(1123006, (answer) => lumo.RechargeGiftData.resAccumulateGiftedList(answer)),
  ask(1126008, (answer) => lumo.MainTaskModule.NewTaskListRes(answer)),
  ask(1148001, (answer) => lumo.GVEModule.GResGveFirstView(answer)),
  ask(1106009), // the player's land
  ask(1158001, (answer) => lumo.RoleModule.GResHangerList(answer)),
  ask(1115002, (answer) => lumo.TradeData.loadBoatList(answer)),
  ask(1104001, (answer) => lumo.StockModule.ResStockList(answer)),
];

/** They come last, page by page. */
export const STAFF = 1105037;

/** The login waits for the answers to all of these. */
export const stateIds: ReadonlySet<number> = new Set([...initialRequests.map(({ id }) => id), STAFF]);

/** What the main screen shows later, or at once where it is there in time. */
export const laterRequests: readonly (() => unknown)[] = [
  () => lumo.RedPoint.load(),
  () => lumo.RobbedModule.GetDepartmentNegoInfo(DepartmentType.Relations),
  () => lumo.RobbedModule.GetDepartmentNegoInfo(DepartmentType.Marketing),
  () => lumo.DailyFeastData.GReqDailyFeastInfo(),
  () => lumo.MallData.boughtWeekLimitTimes(),
  () => lumo.LoginRewardData.getSignInInfoData(),
  () => lumo.DevelopmentData.getSynthesisRateList(),
  () => lumo.OfficialModule2.GReqIndustryDepartment(),
  () => lumo.CrossWarModule.GReqCSWStageInfo(),
  () => lumo.CrossWarModule.getTeamInfo(),
  () => lumo.WorldBossData.getRewardInfo(),
  () => lumo.ChatModel.GReqChatLog(),
  () => lumo.ConfigBuyGift.requestGifList(),
  () => lumo.PreferentialGiftData.GReqPreferentialGiftInfos(),
  () => lumo.ActivityRechargeData.GReqRenevalBagInfos(),
];

/** Only over a new line: what the player looks at, and of which the server tells him only then. */
export const sightRequests: readonly (() => unknown)[] = [
  () => lumo.PCWModel.watchOn(),
  () => lumo.IslandsModel.readOverview(),
];

/** How a running session reads what at the login also greets the player, or begins from nothing. */
export const quietRequests: { readonly [Id in RequestId]?: () => unknown } = {
  1102001: () => lumo.RoleData.updateRoleData(() => notify(lumo.MenuCommand.UPDATEINFO)),
  1107001: () => lumo.ClanMudule.readAnew(),
  1108001: () => lumo.ShopModule.readAnew(),
  1120001: () => lumo.BagData.readAnew(),
  1123012: () => lumo.RushBuyData.GReqAllPanicBuyingGift(),
  1127002: () => lumo.PurchaseModule.ReqPurchaseScan(),
  1137001: () => lumo.ActivityData.renewActList(),
};

function receiveRole(answer: Answers[1102001]): void {
  const role = lumo.RoleData;
  role.initData(answer);
  SettingData.setFriendPushState(!role.RoleDetail?.friend_to_follow, true);
  if (lumo.SourceUtils.isSarnet()) AppConfig.reportLogin?.(AppConfig.Server.id, role.Nick, role.CompanyLevel);
  Utils.sendRoleStatusReport(3);
  Utils.logEnterGame_Dovrel();
}

function publicBuildings({ list }: Answers[1108015]): Dictionary<PublicBuildingRecord> {
  const buildings = dictionary<PublicBuildingRecord>();
  for (const { public_id, ...building } of list) {
    buildings[public_id] = { ...building, building_id: public_id };
  }
  return buildings;
}

function receiveMuseum({ museum_list }: Answers[1108015]): void {
  const museum = lumo.IslandsModel.museum_data;
  museum.clear();
  for (const building of museum_list) museum.set(building.building_type, building);
}
