import type { TextKey } from '../../core/words.ts';
import { lumo } from '../../lumo.ts';

export interface BusinessEntry {
  /** The key of a `plaque`. */
  icon: string;
  /** Its caption. */
  name: TextKey;
  command: { cmd: string; param?: number };
  /** The function whose level shows it, and the name by which the guide finds it. */
  funcName?: string;
  notice?: string;
  isShowNotice?: boolean;
}

export interface BusinessGroup {
  title: number;
  /** The colour of what its entries stand on. */
  ground: 'Blue' | 'Violet' | 'Green' | 'Orange';
  isLarge?: boolean;
  content: BusinessEntry[];
}

const own = (n: number): string => `FDepartment_Function${n}_png`;

/** An entry that has its picture in common with the main screen's menu. */
const shared = (funcName: string, name: number, cmd: string, more: Partial<BusinessEntry> = {}): BusinessEntry => ({
  icon: `FMainUI_${funcName}_png`,
  name,
  funcName,
  command: { cmd },
  ...more,
});

/** All that the launcher can show, in its order. */
export const businessGroups = (): BusinessGroup[] => [
  {
    title: 400,
    ground: 'Blue',
    content: [
      shared('Headhunting', 292113, lumo.HeadhuntingCenterCommand.MAIN, { icon: own(10), notice: 'Headhunting' }),
      { icon: own(16), name: 291116, command: { cmd: lumo.StaffCommand.STAFF_FIRE } },
      {
        icon: own(61),
        name: 729077,
        command: { cmd: lumo.ShopCommand.SHOP_PUBLICIZE_VIEW, param: 1 },
        notice: 'Purchases',
      },
      shared('Land', 244, lumo.BuildingCommand.LandView),
    ],
  },
  {
    title: 403,
    ground: 'Violet',
    content: [
      shared('Consortium', 232, lumo.ConsortiumCommand.CHECK, { icon: 'FMainUI_ConsortiumBtn_png' }),
      shared('Friend', 740687, lumo.SocialFriendsCommand.MAIN, { notice: 'Friend' }),
      shared('Invest', 233, lumo.SocialInvestCommand.INVEST_DIVIDENT),
      shared('Rank', 212, lumo.RankCommand.RANK_INFO),
    ],
  },
  {
    title: 404,
    ground: 'Green',
    content: [
      shared('Official', 229, lumo.OfficialCommand.OFFICIAL_HALL, { notice: 'Official' }),
      shared('Square', 225, lumo.SquareCommand.MAIN, { notice: 'Square' }),
      shared('Charity', 340000, lumo.CharityCommand.CHARITY_TOP, { icon: 'FMainUI_CharityBtn_png', notice: 'Charity' }),
    ],
  },
  {
    title: 405,
    ground: 'Orange',
    content: [
      {
        icon: own(82),
        name: 600820,
        funcName: 'Function82',
        command: { cmd: lumo.DevelopmentCommand.DevelopmentResearchPanel, param: 1 },
      },
      shared('Shop', 231, lumo.PurchaseCommand.PurchaseCenterView),
      shared('Bank', 220, lumo.BankCommand.LOAN_PANEL),
      shared('Car', 223, lumo.CarCommand.CAR_OPEN, { notice: 'Car' }),
      shared('Auction', 227, lumo.AuctionCommand.AUCTION_INIT, { notice: 'Auction' }),
      shared('TradeCenter', 228, lumo.TradeCenterCommand.TRADE_CENTER),
      shared('Financing', 226, lumo.FinanceCenterCommand.FINANCE_CENTER),
      shared('Mall', 216, lumo.MallCommand.MALL_TOOLS),
    ],
  },
];

/** The red points that light an entry's dot. */
export function redPointsOf(notice: string): number[] {
  const { StaffPoach, Purchase, Official, Square, Charity, Auction, Car, Friend, Rival, FriendApply } =
    lumo.RedPointType;
  const types: Record<string, number[] | undefined> = {
    Headhunting: [StaffPoach],
    Purchases: [Purchase],
    Official: [Official],
    Square: [Square],
    Charity: [Charity],
    Auction: [Auction],
    Car: [Car],
    Friend: [Friend, Rival, FriendApply],
  };
  return types[notice] ?? [];
}
