import type { Lumo } from '../lumo.generated.ts';
import { neighbour } from '../neighbours.ts';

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

/**
 * The game's classes as the network sees them: `lumo`, with a silent stand-in for each class that is still to come.
 * Once all of them stand, `lumo` itself takes its place.
 */
// eslint-disable-next-line @typescript-eslint/no-explicit-any
type Game = Lumo & Omit<Record<Unbuilt, any>, keyof Lumo>;

export const game = new Proxy({} as Game, { get: (_, name) => neighbour(name as never) });

/** The entry class, which stands at the root of all that is drawn. */
interface Entry {
  reloadGame(): void;
  isLogout(): boolean;
}

export function entry(): Entry {
  return game.ApplicationMediator.app().root as unknown as Entry;
}
