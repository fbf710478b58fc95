import { debug } from './core/debug.ts';
import type { Lumo } from './lumo.generated.ts';
import { lumo } from './lumo.ts';

/* eslint-disable @typescript-eslint/no-explicit-any */
type Does = (...args: any[]) => void;

/**
 * What the framework says to classes that are still being built. Once a class stands, its own type counts, and its
 * entry here can go.
 */
export interface Neighbours {
  ActivityBcData: { FileData: any; curVisitFile: any; lastVisitFile: any; clear: Does };
  ActivityCommand: { OnlineAward_Refresh: string; OnlineAward_Refresh1: string; ActivityFund_Refresh: string };
  ActivityData: {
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
  BankData: { getCreditList: Does; getMortgageList: Does; getPersonalData: Does; clear: Does };
  BlackMarketData: { clear: Does };
  BuyGoldData: { good_id: number; rechargeAgain: Does };
  CharityData: { onClear: Does };
  ChatContentConfig: { System: number };
  ChatModel: { RecvMsg: Does; GReqChatLog: Does; clear: Does };
  ChatNewsTickerView: { clearView: Does };
  ChatTypeConfig: { System: number };
  ChristmasData: { clear: Does };
  ClanInfo: { ClanId: number; ClanName: string; IsOpenClanView: boolean };
  ClanMudule: { GetRoleClanInfoRes: Does; SendClanUserList: Does; show_info_view: boolean };
  Client: { Is_First: boolean };
  CompanyModule: { ShareholderResp: Does };
  ConfigBuyGift: { requestGifList: Does; claerPack: Does };
  ConsortiumModule: { GResConsortiumInfoData: Does };
  CrossWarData: { clear: Does };
  CrossWarModule: { GReqCSWStageInfo: Does; getTeamInfo: Does };
  CumulativeLoginData: { clear: Does };
  DailyFeastData: { GReqDailyFeastInfo: Does };
  DevelopmentData: { getSynthesisRateList: Does };
  DotUtils: { sendDot: Does };
  LoadControl: { IS_LOADING: boolean };
  FailGuideType: { PersonalCash: number; Gold: number; Silver: number; Cash: number };
  FailGuideUtil: { Instance: { Show: Does } };
  GVEModule: { GResGveFirstView: Does };
  GainEffectManager: { clear: Does; getInstance: () => { playOver: Does } };
  GameCommand: { INITIALIZE: string; MainChatRecv: string };
  GroupBuyMudule: { clear: Does };
  GrowthFundData: { clear: Does };
  GuideCfg: { clear: Does; getGuideConfig: (id: number, step: number) => any };
  HeadhuntingModule: { clear: Does };
  IconHelper: { getRoleHead: (head: number) => string; getRoleBodyImg: (head: number) => string };
  ImageEffect: { loadConfig: Does; playMapChangeCloud: Does };
  MapCommand: { MAP_CHANGE: string };
  ImageManager: { removeAll: Does };
  ImageQLoader: { clean: Does };
  IslandsModel: { clear: Does; museum_data: { clear: Does; set: Does } };
  MainTaskModule: { NewTaskListRes: Does; CheckFinishTask: Does };
  MallData: { boughtWeekLimitTimes: Does; clear: Does };
  MapBlockManager: { updateBoard: Does; randomBlockEvent: Does };
  MapModel: { initMapWithGame: Does; isFirstEnterGame: boolean };
  MenuBtnData: { clear: Does };
  MenuCommand: { RefreshActivity: string; VentureFundAni: string; SetMenuToolBarVisible: string; ChangeBcMap: string };
  MenuPanelMediator: { NAME: string };
  MessageTip: { AddMessageInfo: Does; AddMessageError: Does; AddMessageInfo2Tag: Does; AddMessageError2Tag: Does };
  MoneyEffectManager: { clearAnim: Does };
  OfficialModule: { OfficialInfoRes: Does };
  OfficialModule2: { GResOfficialBuildingList: Does; GReqIndustryDepartment: Does; clear: Does };
  OnlineAwardData: { updateData: Does; isOpen: () => boolean };
  OnlineMessageModule: { clear: Does };
  PCWData: { clear: Does };
  PreferentialGiftData: { GReqPreferentialGiftInfos: Does };
  PurchaseModule: { ResPurchaseScan: Does };
  RedPacketData: { clear: Does };
  RobbedModule: { RobbedListResp: Does };
  RoleCommand: { ROLE_CREATE: string };
  TaskData: {
    IsGuiding: boolean;
    IsAfterGuide: boolean;
    CurrTaskGuidanceId: number;
    CurrTaskGuidanceStep: number;
    getDotTaskIndex: (afterClaim?: boolean) => number;
    getCurrentTaskIndex: (family: number) => number;
    hideArrowOnEffectStart: () => boolean;
  };
  TaskGuidanceUtil: { checkIsGuideWithType: (kind: number) => boolean };
  GuideType: { Panel: number };
  RoleData: {
    RoleID: number | string;
    Cash: number | string;
    Silver: number | string;
    Gold: number | string;
    BindingGold: number | string;
    PersonalCash: number | string;
    CompanyLevel: number;
    CompanyName: string;
    isCacheLogin: boolean;
    CumulativeRecharge: number;
    special_effects: number;
    Nick: string;
    Head: number;
    Sex: number;
    VipLevel: number;
    isHead: boolean | number;
    WechatPush: boolean | number;
    RoleDetail: any;
    CompanyLevelRank: number;
    ProfitRateData: any;
    initData: Does;
    sendErrorReport: Does;
    sendGameRoleInfo: Does;
    clear: Does;
  };
  RoleDot: { D_SERVER: number };
  RoleModule: { getRoleTitleList: Does; CarportOpenResp: Does; GResHangerList: Does };
  SceneData: {
    inBcMap: boolean;
    MapType: number;
    serverId: number;
    isOnlyLook: boolean;
    isVisiting: boolean;
    IsChanging: boolean;
    changeMap: Does;
    clear: Does;
    GetCurMapServerFilterData: (mapType: number) => unknown[];
  };
  SecretaryCommand: { SECRETARY_CREATE: string };
  SecretaryData: { clear: Does };
  SecretaryModule: { ResMsgListResp: Does; GReqMsgList: Does };
  ShopData: {
    ExpIncome: number | string;
    building_id: number;
    GetShopData: (buildingId: number) => { building_type: number; level: number } | undefined;
    clear: Does;
  };
  ShopModule: { ShopListRefreshResp: Does };
  SingleRechargeData: { clear: Does };
  SocialFriendsModule: { GResFriendListData: Does; GResFriendRivalScan: Does; SetFriendSetting: Does };
  Sound: {
    loadSound: Does;
    pause: Does;
    resume: Does;
    stopAllEffect: Does;
    curMusic: string | null;
    isLoad: (name: string) => boolean;
    isPlay: () => boolean | undefined;
  };
  SquareModule: { SetSquareData: Does };
  StaffData: { addStaffToList: Does; SetAllShopKeeperData: Does; clear: Does };
  StaffModel: { loadData: Does };
  StockModule: { ResStockList: Does };
  SuperFundModule: { clear: Does };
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
  };
  TimelimitIndianaData: { clear: Does };
  ToolBarCommand: { MapNameChange: string; RefreshOfficialButton: string; ResetBtn: string; ShowChatNotice: string };
  ToolBarMediator: { NAME: string };
  TradeCenterData: { clear: Does };
  TradeData: { TradeAcrossDay: Does; loadBoatList: Does };
  UIDialog: new () => any;
  UpManager: {
    CurrentTagPanel: { name: string } | null;
    m_pMask: unknown;
    close: Does;
    closeAll: Does;
    dialog: Does;
    dialogShow: Does;
    hideTagTips: Does;
  };
  WorldBossData: { getRewardInfo: Does };
  WorldWealthCache: { clear: Does };
}

/** Values that are read before their class stands. */
const values: { [K in keyof Neighbours]?: Partial<Neighbours[K]> } = {
  ActivityCommand: {
    OnlineAward_Refresh: 'OnlineAward_Refresh',
    OnlineAward_Refresh1: 'OnlineAward_Refresh1',
    ActivityFund_Refresh: 'ActivityFund_Refresh',
  },
  ActivityTyps: { CumulativeLogin: 43 },
  ChatContentConfig: { System: 5 },
  ChatTypeConfig: { System: 5 },
  ClanInfo: { ClanId: 0, ClanName: '', IsOpenClanView: false },
  Client: { Is_First: false },
  FailGuideType: { PersonalCash: 1, Gold: 2, Silver: 3, Cash: 4 },
  GameCommand: { INITIALIZE: 'game_init', MainChatRecv: 'main_chat_recv' },
  MapModel: { isFirstEnterGame: true },
  MapCommand: { MAP_CHANGE: 'map_change' },
  MenuCommand: {
    RefreshActivity: 'RefreshActivity',
    VentureFundAni: 'VentureFundAni',
    SetMenuToolBarVisible: 'SetMenuToolBarVisible',
    ChangeBcMap: 'ChangeBcMap',
  },
  MenuPanelMediator: { NAME: 'MenuPanelMediator' },
  RoleCommand: { ROLE_CREATE: 'role_create' },
  RoleDot: { D_SERVER: 5 },
  SecretaryCommand: { SECRETARY_CREATE: 'Secretary_create' },
  Sound: { curMusic: null },
  ToolBarCommand: {
    MapNameChange: 'MapNameChange',
    RefreshOfficialButton: 'RefreshOfficialButton',
    ResetBtn: 'ResetBtn',
    ShowChatNotice: 'ShowChatNotice',
  },
  ToolBarMediator: { NAME: 'ToolBarMediator' },
  UpManager: { CurrentTagPanel: null, m_pMask: null },
  ActivityBcData: { FileData: {}, curVisitFile: null, lastVisitFile: null },
  BuyGoldData: { good_id: 0 },
  TaskGuide: { IsClose: true, IsPopUp: false },
  TaskData: {
    hideArrowOnEffectStart: () => false,
    IsGuiding: false,
    IsAfterGuide: false,
    getDotTaskIndex: () => -1,
    getCurrentTaskIndex: () => -1,
  },
  GuideType: { Panel: 3 },
  RoleData: {
    RoleID: 0,
    Cash: 0,
    Silver: 0,
    Gold: 0,
    BindingGold: 0,
    PersonalCash: 0,
    CompanyLevel: 1,
    CompanyName: '',
    isCacheLogin: false,
    CumulativeRecharge: 0,
    special_effects: 0,
    Nick: '',
    Head: 0,
    Sex: 0,
    VipLevel: 0,
    isHead: false,
    WechatPush: false,
    RoleDetail: null,
  },
  LoadControl: { IS_LOADING: false },
  SceneData: { inBcMap: false, MapType: -1, serverId: 0, isOnlyLook: false, isVisiting: false, IsChanging: false },
  ShopData: { ExpIncome: 0, building_id: 0 },
};

type Neighbour<K extends keyof Neighbours> = K extends keyof Lumo ? Lumo[K] : Neighbours[K];

const standIns = new Map<string, object>();

/** The class of that name; while it is missing a stand-in that keeps what is written to it and ignores calls. */
export function neighbour<K extends keyof Neighbours>(name: K): Neighbour<K> {
  const there = (lumo as unknown as Record<string, unknown>)[name];
  if (there) return there as Neighbour<K>;
  let standIn = standIns.get(name);
  if (!standIn) {
    debug(`${name} is not built yet: calls to it are left out`);
    standIn = makeStandIn({ ...values[name] });
    standIns.set(name, standIn);
  }
  return standIn as Neighbour<K>;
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
