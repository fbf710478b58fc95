import { lumo } from '../../lumo.ts';
import { NpcBuildType } from '../../ui/sharedEnums.ts';

type Opens = (type: number, buildingId: number, col: number, row: number) => void;

const open = (view: string, body?: unknown): void => lumo.ApplicationFacade.sendNotification(view, body);

const seekNpc: Opens = (_type, buildingId, col, row) => {
  const { MapType, serverId } = lumo.SceneData;
  lumo.ChristmasData.getSeekNPCData(buildingId, MapType, col, row, serverId);
};

/** What each of the city's own buildings is for. */
const features: { readonly [type: number]: Opens | undefined } = {
  [NpcBuildType.Bank]: () => {
    lumo.DotUtils.sendBckBankDot();
    open(lumo.BankCommand.LOAN_PANEL);
  },
  [NpcBuildType.Stock]: () => open(lumo.StockCommand.StockListAll),
  [NpcBuildType.Car]: () => open(lumo.CarCommand.CAR_OPEN),
  [NpcBuildType.Trade]: () => open(lumo.TradeCommand.TRADE_MAP),
  [NpcBuildType.TalentMarket]: () => open(lumo.HeadhuntingCenterCommand.MAIN),
  [NpcBuildType.TownHall]: () => open(lumo.OfficialCommand.OFFICIAL_HALL),
  [NpcBuildType.EntrepreneursSquare]: () => open(lumo.SquareCommand.MAIN),
  [NpcBuildType.Auction]: () => open(lumo.AuctionCommand.AUCTION_INIT),
  [NpcBuildType.Purchase]: () => open(lumo.PurchaseCommand.PurchaseCenterView),
  [NpcBuildType.Financing]: () => open(lumo.FinanceCenterCommand.FINANCE_CENTER),
  [NpcBuildType.Charity]: () => open(lumo.CharityCommand.CHARITY_TOP),
  [NpcBuildType.TradeCenter]: () => open(lumo.TradeCenterCommand.TRADE_CENTER),
  [NpcBuildType.LotteryTicket]: () => open(lumo.CharityCommand.CHARITY_TICKET),
  [NpcBuildType.Bourse]: () => open(lumo.BourseCommand.BourseCenter, 3),
  [NpcBuildType.CompanyBuilding]: () => open(lumo.RoleCommand.ROLE_VIP_VISIT),
  [NpcBuildType.Activity]: seekNpc,
  [NpcBuildType.Activity2]: seekNpc,
};

export function openNpcBuilding(...building: Parameters<Opens>): void {
  features[building[0]]?.(...building);
}
