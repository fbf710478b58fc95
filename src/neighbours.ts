import { debug } from './core/debug.ts';
import type { Lumo } from './lumo.generated.ts';
import { classByName, lumo } from './lumo.ts';
import type { OwnLand } from './net/messages.ts';

type Does = (...args: any[]) => void;

/**
 * What the framework says to classes that are still being built. Once a class stands, its own type counts, and its
 * entry here can go.
 */
export interface Neighbours {
  ActivityBcCommand: { BC_CREATE_ADJUST_IN: string };
  ActivityBcData: {
    FileData: any;
    curVisitFile: any;
    lastVisitFile: any;
    roleLandList: any[];
    miniMapData: Record<string, number | undefined>;
    clear: Does;
  };
  ActivityCommand: {
    ExchangeMarket_Refresh: string;
    LimitTimeGift_Refresh: string;
    OnlineAward_Refresh: string;
    OnlineAward_Refresh1: string;
    ActivityFund_Refresh: string;
  };
  ActivityData: {
    ActivityNoticeData: any;
    ServerStartTime: number;
    views: () => Record<number, { panel: string; title: string } | undefined>;
    ParseServerGResRewards: (rewards: any) => any[];
    WanBaShowShare: Does;
    GetRedPacketOpen: () => boolean;
    getMyInvite: Does;
    ActivityIconSort: Does;
    loadActList: Does;
    GetSevenDaysData: Does;
    GetPrivilegeCardInfo: Does;
    SetRushBuyActivityIsOpen: Does;
    resAccumulateGiftedList: Does;
    getActivityNotice: Does;
    getActIconAndTitle: Does;
    getSignInInfoData: Does;
    getActivityDetailedInfo: Does;
    getVentureFundNowRecive: Does;
    clear: Does;
    IsShowRushBuyRedPoint: boolean;
    VentureLastTime: number;
    VentureFundCashMax: number;
    VentureFundNowReceiveCash: number;
    getVentureFundProduceCost: () => number;
    getVentureFundOnlineSpeed: () => number;
  };
  ActivityRechargeData: { clear: Does };
  ActivityShareData: { shareSucceed: Does; clear: Does };
  ActivityTyps: { CumulativeLogin: number };
  BankCommand: { LOAN_PANEL: string };
  BankData: { getCreditList: Does; getMortgageList: Does; getPersonalData: Does; clear: Does };
  BlackMarketData: { mainData: { boat_level: number }; clear: Does };
  BuyGoldData: { good_id: number; rechargeAgain: Does; OSType: () => number };
  CharityData: { onClear: Does };
  ChatCommand: { PRIVATE_CHAT: string };
  ChatModel: { RecvMsg: Does; GReqChatLog: Does; GReqOfficialShutUp: Does; clear: Does };
  ChatNewsTickerView: { clearView: Does };
  ChristmasData: { clear: Does };
  ClanCommand: {
    refresh_ClanArenalRecord: string;
    CheckImpeachmentView: string;
    refresh_ClanCarDonationView: string;
    ImpeachmentView: string;
    RoleClanInfoPanel: string;
    ClanInvestIntroView: string;
    ClanWarehouseAllotView: string;
    ClanWarehouseAllotItemView: string;
  };
  ClanInfo: {
    ClanLevel: number;
    getSkillLevel: (skill: number) => number;
    ClanId: number;
    ClanName: string;
    IsOpenClanView: boolean;
    Position: number;
    ImpeachmentState: number;
    ClanRoles: { vicepresidents: number; directors: number };
    ConfigClanDetail: { VicePresidentNumber: number; DirectorNumber: number };
  };
  ClanMudule: {
    INFO_TAG: number;
    SKILL_SELECT: number;
    CheckJoinClan: Does;
    GetRoleClanInfoRes: Does;
    SendClanUserList: Does;
    SendClanInfo: Does;
    SendClanRoleManager: Does;
    DealReturnData: Does;
    HandleClanCancelInvestment: Does;
    show_info_view: boolean;
    Init_Data: unknown;
  };
  CompanyModule: { ShareholderResp: Does };
  ConfigBuyGift: { requestGifList: Does; claerPack: Does };
  ConsortiumCommand: { GIVECASH: string };
  ConsortiumData: { ConsortiumRid: number; ConsortiumId: number };
  ConsortiumModule: {
    GResConsortiumInfoData: Does;
    GReqConsortiumInvitationData: Does;
    GReqConsortiumKickOutMember: Does;
  };
  CrossWarData: { clear: Does };
  CrossWarModule: {
    reqRecord: Does;
    GReqCSWStageInfo: Does;
    getTeamInfo: Does;
    changeLeader: Does;
    kickMember: Does;
    invite: Does;
    reqCSWTeamMemberBattleDetail: Does;
  };
  CumulativeLoginData: { clear: Does };
  DataUserOfficialInfo: { isCanForbidOther: (official1: number, official2: number) => boolean };
  DailyFeastData: { GReqDailyFeastInfo: Does };
  DevelopmentData: { departmentNegoTeam: any[]; GetDevelopmentNegoTeam: () => any[]; getSynthesisRateList: Does };
  EffectFunctionUnLock: { ButtonList: string[] };
  GVEModule: { GResGveFirstView: Does; GReqGveKickTeamMember: Does };
  GrowthFundData: { clear: Does };
  GuideCfg: { clear: Does; getGuideConfig: (id: number, step: number) => any };
  HeadhuntingModule: { clear: Does };
  IslandsCommand: { MyIslandCenterView: string; OtherIslandCenterView: string };
  MallData: { boughtWeekLimitTimes: Does; clear: Does };
  OfficialModule: { OfficialInfoRes: Does; buildings: Record<number, OfficialHolder | undefined> };
  OfficialModule2: {
    GResOfficialBuildingList: Does;
    GReqIndustryDepartment: Does;
    openMansionPanel: Does;
    clear: Does;
  };
  OnlineAwardData: { updateData: Does; isOpen: () => boolean };
  OnlineMessageModule: { clear: Does };
  PCWData: { getCoinIconSrc: (money: number) => string; clear: Does };
  PCWModel: { GReqIndividualCombatKnockoutRecall: Does };
  PreferentialGiftData: { GReqPreferentialGiftInfos: Does };
  PurchaseModule: { ResPurchaseScan: Does };
  RedPacketData: { clear: Does };
  RobbedModule: { GetRobbedStaffList: () => any[]; GetMarketStaffList: () => any[]; RobbedListResp: Does };
  TaskGuidanceUtil: {
    checkIsGuideWithType: (kind: number) => boolean;
    GetNpcCellPosition: (type: number) => { row: number; col: number };
  };
  GuideType: { Panel: number };
  GuideUI: { UIOrganizeHelper: number; MapArea: number };
  SceneOperModel: { tileGid: unknown };
  SecretaryData: { GetDataWithType: (type: number | undefined) => any[]; clear: Does };
  SecretaryModule: { ResMsgListResp: Does; GReqMsgList: Does };
  ShopCommand: {
    showSituationPanel: Does;
    SHOP_PUBLICIZE_VIEW: string;
    ShopCommissionPanel: string;
    shop_staff_panel2: string;
  };
  ShopData: {
    OtherShopInfoResp: Does;
    OPEN_SITUATION_DATA: unknown;
    ExpIncome: number | string;
    SetShopBuildingId: Does;
    ShopDataList: Record<string, any>;
    getDefalutCommissionChargeId: (shop: any) => number;
    getHotState: (shop: any) => number;
    isShopMaxLv: (shop: any) => boolean;
    isShopCanUpgrade: (shop: any) => boolean;
    CalculatePopularityLevel: (popularity: number) => number;
    hasChargeEmpty: (shop: any) => boolean;
    isRunningByShop: (shop: any) => boolean;
    CalculateCompetition: (buildingId: number) => number;
    GetBaseReceivePopulation: (buildingId: number) => number;
    GetShopSizePopulation: (buildingId: number) => number;
    GetSkillAddPopulation: (buildingId: number) => number;
    GetShopLevelPop: (buildingId: number, level: number) => number;
    building_id: number;
    GetShopData: (buildingId: number) => { building_id: number; building_type: number; level: number } | undefined;
    clear: Does;
  };
  ShopModule: { ShopListRefreshResp: Does };
  SingleRechargeData: { clear: Does };
  SocialData: {
    checkIsFriend: (rid: number) => boolean;
    checkIsSendedApply: (rid: number) => boolean;
    checkIsRival: (rid: number) => boolean;
    isBlack: (rid: number) => boolean;
    RivalList: unknown[];
  };
  SocialFriendsCommand: { FRIEND_PRESENT: string };
  SocialFriendsModule: {
    GResFriendListData: Does;
    GResFriendRivalScan: Does;
    SetFriendSetting: Does;
    GReqFriendAdd: Does;
    GReqFriendDelete: Does;
    GReqFriendDeleteData: Does;
    GResRivalAdd: Does;
    GResRivalDelete: Does;
    GReqAddBlackFriend: Does;
    GReqRemoveBlackFriend: Does;
  };
  SquareModule: { SetSquareData: Does; isSquareReward: () => string | null | undefined };
  StaffData: {
    getType: (position: number) => number[];
    getStaffName: (...familyNameAndHead: number[]) => string;
    GetStaffScore: (staffId: number, stars: number | null, inTeam: boolean) => number;
    GetAthleticsStaff: () => any[];
    GetAthleticsStaffList: () => any[];
    GetBuildStaffList: (buildingId: number, all?: boolean) => any[];
    GetIdleStaffNum: () => number;
    GetShopkeeperData: (buildingId: number) => unknown;
    isShopStaffNotFull: (buildingId: number) => boolean;
    setLeisureByBuildingId: Does;
    addStaffToList: Does;
    SetAllShopKeeperData: Does;
    clear: Does;
  };
  StaffModel: { loadData: Does };
  StockModule: { ResStockList: Does };
  TaskGuide: {
    TaskGuidanceRes: Does;
    clear: Does;
    isFirst: boolean;
    IsClose: boolean;
    IsPopUp: boolean;
    hideArrow: Does;
    ShowArrowInScene: Does;
    stopGuide: Does;
    HandleAllUIClosed: Does;
    isHideArrow: Does;
    isForeGuide: () => boolean;
    MapBlockListResp: Does;
    showShopAdjustTalk: Does;
  };
  TimelimitIndianaData: { clear: Does };
  TradeCenterData: { clear: Does };
  TradeData: { TradeAcrossDay: Does; loadBoatList: Does };
  WorldBossData: { getRewardInfo: Does };
  MallCommand: { MALL_TOOLS: string };
  CompanyCommand: { COMPANY: string };
  StaffCommand: {
    STAFF_HIRE: string;
    STAFF_TRAIN_UP: string;
    STAFF_TRAIN_UP_STAR: string;
    showStaffAdjustIn: Does;
  };
  ConfigCompanyLevel: { GetAwardNum: (level: number, award: number) => number };
  CompanyAwardItemType: { STAFFSCOREADDITION: number };
  DepartmentData: {
    DT_PERSONNEL: number;
    getDepartmentItem: (type: number) => { level: number } | undefined;
    getCfgCompanyDepartment: (type: number, level: number) => { StaffScoreAdd: number } | undefined;
  };
  CrossWarCommand: { RECORD_REFRESH: string };
  BagData: { GetNum: (item: number) => number; GetItemLimit: () => number; GetItemCount: () => number };
  ConfigBuildingShop: {
    getTypeLan: (kind: number, type: number) => string;
    GetShopType: (type: number) => number;
    GetShopStaffUpperLimit: (buildingId: number) => number;
  };
  BlockData: {
    BlockDataList: OwnLand[];
    getBlockInServer: (mapType: number, serverId: number) => OwnLand[];
    updateBigPublicBlock: Does;
  };
  PublicCommand: { PublicBuildingInfoPanel: string };
  PublicData: {
    PublicDataList: Record<string, any>;
    GetShopData: (buildingId: number) => any;
    SetShopBuildingId: Does;
    GReqBuildingGiftReward: Does;
  };
  SceneOperCommand: {
    BLOCK_BUY: string;
    BLOCK_UnLock: string;
    BLOCK_INFO: string;
    BLOCK_LAND_REFRESH: string;
  };
  TaskKey: { shopNum: string; land: string; dreamVisit: string };
  BlackMarketCommand: { CREATE_MAINVIEW: string };
}

/** Who holds an official building. */
interface OfficialHolder {
  head: number;
  rid: number;
  head_url: number | boolean;
  nick: string;
}

/** The text with the name of a building type. */
function nameOf(type: number): number {
  if (type > 6000) return 494800 + type;
  if (type > 5000) return 495700 + type;
  if (type > 4000) return 496600 + type;
  if (type <= 2000 || type > 3000) return 500000 + type;
  return (type > 2100 ? 498400 : 498300) + type;
}

/** Values that are read before their class stands. */
const values: { [K in keyof Neighbours]?: Partial<Neighbours[K]> } = {
  ActivityCommand: {
    ExchangeMarket_Refresh: 'ExchangeMarket_Refresh',
    LimitTimeGift_Refresh: 'LimitTimeGift_Refresh',
    OnlineAward_Refresh: 'OnlineAward_Refresh',
    OnlineAward_Refresh1: 'OnlineAward_Refresh1',
    ActivityFund_Refresh: 'ActivityFund_Refresh',
  },
  ActivityTyps: { CumulativeLogin: 43 },
  ChatCommand: { PRIVATE_CHAT: 'chat_private' },
  ClanCommand: {
    refresh_ClanArenalRecord: 'refresh_ClanArenalRecord',
    CheckImpeachmentView: 'CheckImpeachmentView',
    refresh_ClanCarDonationView: 'refresh_ClanCarDonationView',
    ImpeachmentView: 'ImpeachmentView',
    RoleClanInfoPanel: 'RoleClanInfoPanel',
    ClanInvestIntroView: 'ClanInvestIntroView',
    ClanWarehouseAllotView: 'ClanWarehouseAllotView',
    ClanWarehouseAllotItemView: 'ClanWarehouseAllotItemView',
  },
  ClanInfo: {
    ClanLevel: 0,
    getSkillLevel: () => 0,
    ClanId: 0,
    ClanName: '',
    IsOpenClanView: false,
    Position: 0,
    ImpeachmentState: 0,
  },
  ConsortiumCommand: { GIVECASH: 'consortium_give_cash' },
  ConsortiumData: { ConsortiumRid: 0, ConsortiumId: 0 },
  EffectFunctionUnLock: { ButtonList: [] },
  SocialData: {
    checkIsFriend: () => false,
    checkIsSendedApply: () => false,
    checkIsRival: () => false,
    isBlack: () => false,
    RivalList: [],
  },
  SocialFriendsCommand: { FRIEND_PRESENT: 'FriendPresent' },
  ActivityBcCommand: { BC_CREATE_ADJUST_IN: 'BC_CREATE_ADJUST_IN' },
  ActivityBcData: { FileData: {}, curVisitFile: null, lastVisitFile: null, roleLandList: [], miniMapData: {} },
  BankCommand: { LOAN_PANEL: 'loan_panel' },
  BlockData: {
    get BlockDataList() {
      return lumo.SceneData.LandList;
    },
    getBlockInServer: (mapType, serverId) =>
      lumo.SceneData.LandList.filter((land) => land.map_type === mapType && Number(land.server_id) === serverId),
  },
  IslandsCommand: { MyIslandCenterView: 'myIslandCenterView', OtherIslandCenterView: 'otherIslandCenterView' },
  OfficialModule: { buildings: {} },
  SquareModule: { isSquareReward: () => null },
  PublicCommand: { PublicBuildingInfoPanel: 'PublicBuildingInfoPanel' },
  PublicData: {
    get PublicDataList() {
      return lumo.GameData.PublicList;
    },
    GetShopData: (buildingId) => lumo.GameData.PublicList[buildingId],
  },
  SceneOperCommand: {
    BLOCK_BUY: 'block_buy',
    BLOCK_UnLock: 'block_UnLock',
    BLOCK_INFO: 'block_info',
    BLOCK_LAND_REFRESH: 'block_LandRefresh',
  },
  ShopCommand: {
    SHOP_PUBLICIZE_VIEW: 'shop_publicize_view',
    ShopCommissionPanel: 'ShopCommissionPanel',
    shop_staff_panel2: 'shop_staff_panel2',
  },
  TaskGuidanceUtil: {
    GetNpcCellPosition: (type) => {
      const npc = Object.values(lumo.Config.RoleNpc).find(({ NpcType }) => Number(NpcType) === type);
      return lumo.TileGID.create(npc?.Y ?? -1, npc?.X ?? -1);
    },
  },
  TaskKey: { shopNum: 'shopNum', land: 'land', dreamVisit: 'dreamVisit' },
  BuyGoldData: { good_id: 0, OSType: () => ({ ios: 1, android: 2 })[lumo.AppConfig?.os ?? ''] ?? 3 },
  TaskGuide: { IsClose: true, IsPopUp: false, isForeGuide: () => false },
  GuideType: { Panel: 3 },
  GuideUI: { UIOrganizeHelper: 42, MapArea: 36 },
  ShopData: {
    ExpIncome: 0,
    building_id: 0,
    get ShopDataList() {
      return lumo.GameData.ShopList;
    },
    GetShopData: (buildingId) => lumo.GameData.ShopList[buildingId],
    // Nothing is said of a shop that nobody has worked out.
    getHotState: () => 0,
    isShopMaxLv: () => false,
    isShopCanUpgrade: () => false,
    CalculatePopularityLevel: () => Infinity,
    hasChargeEmpty: () => false,
    isRunningByShop: () => false,
    CalculateCompetition: () => 0,
    GetBaseReceivePopulation: () => NaN,
    GetShopSizePopulation: () => NaN,
    GetSkillAddPopulation: () => NaN,
    GetShopLevelPop: () => NaN,
  },
  ShopModule: {
    ShopListRefreshResp: ({ list }) => {
      for (const shop of list ?? []) lumo.GameData.ShopList[shop.building_id] = shop;
    },
  },
  BlackMarketCommand: { CREATE_MAINVIEW: 'CREATE_MAINVIEW' },
  BlackMarketData: { mainData: { boat_level: 1 } },
  StaffData: {
    getType: (position) => [Math.floor(position / 100000) % 100, Math.floor(position / 1000) % 100, position % 1000],
    getStaffName: () => '',
    GetStaffScore: () => 0,
    GetAthleticsStaff: () => [],
    GetAthleticsStaffList: () => [],
    GetBuildStaffList: () => [],
    GetIdleStaffNum: () => 0,
    GetShopkeeperData: () => true,
    isShopStaffNotFull: () => false,
  },
  RobbedModule: { GetRobbedStaffList: () => [], GetMarketStaffList: () => [] },
  DevelopmentData: { departmentNegoTeam: [] },
  MallCommand: { MALL_TOOLS: 'mall_tools' },
  CompanyCommand: { COMPANY: 'company' },
  StaffCommand: {
    STAFF_HIRE: 'staff_hire',
    STAFF_TRAIN_UP: 'staff_train_up',
    STAFF_TRAIN_UP_STAR: 'staff_train_up_star',
  },
  ConfigCompanyLevel: { GetAwardNum: () => 0 },
  CompanyAwardItemType: { STAFFSCOREADDITION: 4 },
  DepartmentData: { DT_PERSONNEL: 1, getDepartmentItem: () => undefined, getCfgCompanyDepartment: () => undefined },
  SecretaryData: { GetDataWithType: () => [] },
  CrossWarCommand: { RECORD_REFRESH: 'RECORD_REFRESH' },
  ActivityData: {
    GetRedPacketOpen: () => false,
    ActivityNoticeData: null,
    ServerStartTime: 0,
    views: () => ({}),
    ParseServerGResRewards: () => [],
  },
  PCWData: { getCoinIconSrc: () => 'FPersonalCW_Gold_png' },
  BagData: {
    GetNum: () => 0,
    GetItemLimit: () => Number(lumo.Config.System.Bag_Item_Max_Num?.Value ?? 0),
    GetItemCount: () => 0,
  },
  ConfigBuildingShop: {
    getTypeLan: (_kind, type) => lumo.Language.getLanguage(nameOf(type)),
    GetShopType: (type) => Math.ceil(type / 1000) - 1,
    GetShopStaffUpperLimit: () => 0,
  },
};

/** Classes that messages reach and that no feature has brought yet. Take out what stands. */
type Unbuilt =
  | 'ActivityBcData'
  | 'ActivityBcModule'
  | 'ActivityComData'
  | 'ActivityCommand'
  | 'ActivityData'
  | 'ActivityShareData'
  | 'ActivityTyps'
  | 'AuctionCommand'
  | 'AuctionData'
  | 'BagCommand'
  | 'BagData'
  | 'BlackMarketCommand'
  | 'BlackMarketData'
  | 'BourseData'
  | 'BourseModel'
  | 'BuildingCommand'
  | 'BuyGoldData'
  | 'ChatModel'
  | 'ChnValentineData'
  | 'ChristmasData'
  | 'ClanMudule'
  | 'CollectItemModule'
  | 'CollectWordData'
  | 'CompanyCommand'
  | 'ConfigBuildingShop'
  | 'ConfigOfficial'
  | 'ConsortiumData'
  | 'CrossWarModule'
  | 'CumulativeLoginData'
  | 'DecodeModule'
  | 'DelimitLandData'
  | 'DevelopmentData'
  | 'DoubleElevenData'
  | 'ExpeditionItemType'
  | 'ExpeditionModel'
  | 'FamousBanquetCommand'
  | 'FamousBanquetData'
  | 'FestivalLoginData'
  | 'FruitRollerData'
  | 'GVECommand'
  | 'GVEModule'
  | 'GoldDoubleData'
  | 'GrowthFundData'
  | 'HeadhuntingModule'
  | 'LanternAndLoverData'
  | 'MallData'
  | 'OfficialModule'
  | 'OfficialModule2'
  | 'OnlineAwardData'
  | 'OnlineMessageModule'
  | 'PCWModel'
  | 'PokerData'
  | 'PreferentialGiftData'
  | 'PublicData'
  | 'PurchaseData'
  | 'RedPacketData'
  | 'RichForestData'
  | 'RobbedModule'
  | 'RoyalRankData'
  | 'SceneOperModel'
  | 'SecretaryModule'
  | 'ShopCommand'
  | 'ShopData'
  | 'ShopModule'
  | 'SingleRechargeData'
  | 'SocialFriendsModule'
  | 'StaffData'
  | 'StaffModule'
  | 'TaskGuide'
  | 'TimelimitIndianaData'
  | 'TradeCommand'
  | 'TradeData'
  | 'WorldBossData';

/** What is described is checked; the rest of a class that is still to come may be anything. */
type Around = Lumo & {
  [K in Exclude<keyof Neighbours | Unbuilt, keyof Lumo>]: (K extends keyof Neighbours ? Neighbours[K] : unknown) &
    Record<string, any>;
};

const standIns = new Map<string, object>();

/**
 * The game's classes as those see them that cannot wait for all features: `neighbours.TaskGuide` is the class, or, while
 * it is missing, a stand-in that keeps what is written to it and ignores calls. For a class that always stands say
 * `lumo.X`.
 */
export const neighbours = new Proxy({} as Around, { get: (_, name) => find(name as string) });

function find(name: string): object {
  const there = classByName(name);
  if (there) return there;
  let standIn = standIns.get(name);
  if (!standIn) {
    debug(`${name} is not built yet: calls to it are left out`);
    standIn = makeStandIn(
      Object.defineProperties({}, Object.getOwnPropertyDescriptors(values[name as keyof Neighbours] ?? {})),
    );
    standIns.set(name, standIn);
  }
  return standIn;
}

/** Can be called and made with `new`; whatever is not kept in it can be called in turn. */
function makeStandIn(kept: Record<PropertyKey, unknown>): object {
  const standIn: object = new Proxy(function () {}, {
    get: (_, key) => (key in kept ? kept[key] : ignore),
    set: (_, key, value) => {
      kept[key] = value;
      return true;
    },
    construct: () => makeStandIn({}),
  });
  kept.getInstance ??= () => standIn;
  return standIn;
}

const ignore = makeStandIn({});

// ── For screens: the player is told what is missing ──

// oxlint-disable-next-line no-explicit-any -- a class that is not built yet has no type.
type Feature<Name extends string> = Name extends keyof Lumo ? Lumo[Name] : any;

/** What a screen wants to know of a feature. One that is not built yet is closed and has nothing to show. */
export function ask<Name extends string, T>(name: Name, question: (feature: Feature<Name>) => T): T | undefined {
  const feature = classByName(name) as Feature<Name> | undefined;
  return feature && question(feature);
}

/** What a tap wants of a feature. One that is not built yet is told to the player. */
export function tell<Name extends string>(name: Name, order: (feature: Feature<Name>) => unknown): void {
  const feature = classByName(name) as Feature<Name> | undefined;
  if (feature) order(feature);
  else sayMissing();
}

export function sayMissing(): void {
  lumo.MessageTip.AddMessageInfo2Tag('viewMissing');
}
