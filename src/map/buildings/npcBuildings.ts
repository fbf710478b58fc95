import { lumo } from '../../lumo.ts';
import { tell } from '../../neighbours.ts';
import { NpcBuildType } from '../../ui/sharedEnums.ts';

type Opens = (type: number, buildingId: number, col: number, row: number) => void;

const open = (view: string, body?: unknown): void => lumo.ApplicationFacade.sendNotification(view, body);

const seekNpc: Opens = (_type, buildingId, col, row) => {
  const { MapType, serverId } = lumo.SceneData;
  tell('ChristmasData', (data) => data.getSeekNPCData(buildingId, MapType, col, row, serverId));
};

/** What each of the city's own buildings is for. */
const features: { readonly [type: number]: Opens | undefined } = {
  [NpcBuildType.Bank]: () => {
    lumo.DotUtils.sendBckBankDot();
    tell('BankCommand', ({ LOAN_PANEL }) => open(LOAN_PANEL));
  },
  [NpcBuildType.Stock]: () => tell('StockCommand', ({ StockListAll }) => open(StockListAll)),
  [NpcBuildType.Car]: () => tell('CarCommand', ({ CAR_OPEN }) => open(CAR_OPEN)),
  [NpcBuildType.Trade]: () => tell('TradeCommand', ({ TRADE_MAP }) => open(TRADE_MAP)),
  [NpcBuildType.TalentMarket]: () => tell('HeadhuntingCenterCommand', ({ MAIN }) => open(MAIN)),
  [NpcBuildType.TownHall]: () => tell('OfficialCommand', ({ OFFICIAL_HALL }) => open(OFFICIAL_HALL)),
  [NpcBuildType.EntrepreneursSquare]: () => tell('SquareCommand', ({ MAIN }) => open(MAIN)),
  [NpcBuildType.Auction]: () => tell('AuctionCommand', ({ AUCTION_INIT }) => open(AUCTION_INIT)),
  [NpcBuildType.Purchase]: () => tell('PurchaseCommand', ({ PurchaseCenterView }) => open(PurchaseCenterView)),
  [NpcBuildType.Financing]: () => tell('FinanceCenterCommand', ({ FINANCE_CENTER }) => open(FINANCE_CENTER)),
  [NpcBuildType.Charity]: () => tell('CharityCommand', ({ CHARITY_TOP }) => open(CHARITY_TOP)),
  [NpcBuildType.TradeCenter]: () => tell('TradeCenterCommand', ({ TRADE_CENTER }) => open(TRADE_CENTER)),
  [NpcBuildType.LotteryTicket]: () => tell('CharityCommand', ({ CHARITY_TICKET }) => open(CHARITY_TICKET)),
  [NpcBuildType.Bourse]: () => tell('BourseCommand', ({ BourseCenter }) => open(BourseCenter, 3)),
  [NpcBuildType.CompanyBuilding]: () => tell('RoleCommand', ({ ROLE_VIP_VISIT }) => open(ROLE_VIP_VISIT)),
  [NpcBuildType.Activity]: seekNpc,
  [NpcBuildType.Activity2]: seekNpc,
};

export function openNpcBuilding(...building: Parameters<Opens>): void {
  features[building[0]]?.(...building);
}
