// The features as the unit tests of the framework, the bars and the map meet them: at rest, and the same whether they
// are built or not. A test that wants more says `standIn`; `play()` has the real ones.
import { lumo } from '../../src/lumo.ts';
import type { GResShopList } from '../../src/net/messages.ts';
import type { ShopRecord } from '../../src/shop/model/records.ts';

const giving =
  (result: unknown) =>
  (...names: string[]): object =>
    Object.fromEntries(names.flatMap((line) => line.split(' ')).map((name) => [name, () => result]));
const quiet = giving(undefined);
const no = giving(false);

Object.assign(lumo, {
  ActivityBcData: { curVisitFile: null, ...no('BcIsOpen') },
  ActivityData: {
    FirstChargeData: null,
    ServerStartTime: 0,
    openActList: () => [],
    presellData: null,
    ...quiet('ActivityIconSort WanBaShowShare getActIconAndTitle getActivityNotice loadActList'),
    ...no('IsShowDailyActivity hasNewServerNotice hesNewServerRankNotice'),
  },
  ActivityRechargeData: { ...quiet('GReqRenevalBagInfos'), ...no('isOpen') },
  BankData: quiet('getCreditList getMortgageList'),
  BlackMarketCommand: { CREATE_MAINVIEW: 'CREATE_MAINVIEW' },
  BlockData: { BlockDataList: [] },
  BuyGoldData: {
    OSType: () => ({ ios: 1, android: 2 })[lumo.AppConfig?.os ?? ''] ?? 3,
    good_id: 0,
    ...quiet('rechargeAgain'),
  },
  CharityData: no('isLotteryWin'),
  ChatModel: quiet('GReqChatLog'),
  ChatNewsTickerView: quiet('clearView'),
  ChatUtil: { ConvertFaceStr: (said: string) => said },
  ChristmasData: { isOpen: false },
  ClanInfo: {
    ClanId: 0,
    ClanName: '',
    belongTo: (ClanId: number, ClanName: string) => Object.assign(lumo.ClanInfo, { ClanId, ClanName }),
  },
  ClanMudule: { show_info_view: false, ...quiet('GetRoleClanInfoRes') },
  CompanyAwardItemType: { STAFFSCOREADDITION: 4 },
  CompanyModule: quiet('ShareholderResp'),
  ConfigBuildingShop: { GetShopType: (type: number) => Math.ceil(type / 1000) - 1 },
  ConfigBuyGift: quiet('requestGifList'),
  ConfigCompanyLevel: { GetAwardNum: () => 0, getNeedRedPointDepartments: () => [], ...no('checkCompanyCanUpgrade') },
  ConsortiumData: { ConsortiumId: 0, ConsortiumRid: 0 },
  ConsortiumModule: quiet('GResConsortiumInfoData'),
  CrossWarModule: quiet('GReqCSWStageInfo getTeamInfo'),
  DailyFeastData: quiet('GReqDailyFeastInfo'),
  DepartmentData: { DT_PERSONNEL: 1, getCfgCompanyDepartment: () => null, getDepartmentItem: () => null },
  DevelopmentData: quiet('getSynthesisRateList'),
  DoubleElevenData: no('isOpen'),
  GVEModule: quiet('GResGveFirstView'),
  GuideUI: { ActBtn: 76, MapArea: 36, UIOrganizeHelper: 42 },
  LanternAndLoverData: { openActList: () => [] },
  LoginRewardData: quiet('GetSevenDaysData getSignInInfoData'),
  MallData: no('isOpenLimitShop'),
  OfficialModule: quiet('OfficialInfoRes'),
  OfficialModule2: quiet('GReqIndustryDepartment GResOfficialBuildingList'),
  OnlineAwardData: no('isOpen'),
  OnlineMessageModule: { MessageList: [] },
  PCWModel: quiet('watchOn'),
  PreferentialGiftData: quiet('GReqPreferentialGiftInfos'),
  PrivilegeCardData: quiet('GetPrivilegeCardInfo'),
  PurchaseModule: quiet('ResPurchaseScan'),
  RechargeGiftData: quiet('resAccumulateGiftedList'),
  RedWarsData: no('isOpen'),
  RobbedModule: quiet('GetDepartmentNegoInfo RobbedListResp'),
  RushBuyData: quiet('SetRushBuyActivityIsOpen'),
  SecretaryData: quiet('CheckMesssagePop'),
  SecretaryModule: quiet('receiveNewest'),
  ShopData: {
    ExpIncome: 0,
    GetShopData: (id: number) => lumo.GameData.ShopList[id],
    shopsOn: () => lumo.GameData.ShopList,
    get ShopDataList() {
      return lumo.GameData.ShopList;
    },
  },
  ShopModule: {
    ShopListRefreshResp({ list = [] }: Partial<GResShopList>) {
      for (const shop of list) lumo.GameData.ShopList[shop.building_id] = shop as ShopRecord;
    },
  },
  SocialFriendsModule: quiet('GResFriendListData GResFriendRivalScan'),
  SquareModule: { isSquareReward: () => null, ...quiet('SetSquareData') },
  StockData: { LeftTimes: 0 },
  StockModule: quiet('ResStockList'),
  TaskGuidanceUtil: {
    GetNpcCellPosition(type: number) {
      const npc = Object.values(lumo.Config.RoleNpc).find(({ NpcType }) => Number(NpcType) === type);
      return lumo.TileGID.create(npc?.Y ?? -1, npc?.X ?? -1);
    },
  },
  TaskGuide: {
    IsClose: true,
    IsPopUp: false,
    ...quiet(
      'HandleAllUIClosed MapBlockListResp TaskGuidanceRes clear',
      'hideArrow isHideArrow showArrowAgain showShopAdjustTalk stepBack stopGuide',
    ),
    ...no('isForeGuide'),
    meantBy: (x: number, y: number) => ({ x, y }),
  },
  TaskKey: { dreamVisit: 'dreamVisit', shopNum: 'shopNum' },
  TradeData: { ...quiet('loadBoatList'), ...no('isBoatHaveLeftTimes') },
  WorldBossData: quiet('getRewardInfo'),
});
