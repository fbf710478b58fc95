import { notify } from '../../core/words.ts';
import { lumo } from '../../lumo.ts';
import { NpcBuildType } from '../../ui/sharedEnums.ts';

type Opens = (type: number, buildingId: number, col: number, row: number) => void;

const seekNpc: Opens = (_type, buildingId, col, row) => {
  const { MapType, serverId } = lumo.SceneData;
  lumo.ChristmasData.getSeekNPCData(buildingId, MapType, col, row, serverId);
};

/** What each of the city's own buildings is for. */
const features: { readonly [type: number]: Opens | undefined } = {
  [NpcBuildType.Bank]: () => {
    lumo.DotUtils.sendBckBankDot();
    notify(lumo.BankCommand.LOAN_PANEL);
  },
  [NpcBuildType.Stock]: () => notify(lumo.StockCommand.StockListAll),
  [NpcBuildType.Car]: () => notify(lumo.CarCommand.CAR_OPEN),
  [NpcBuildType.Trade]: () => notify(lumo.TradeCommand.TRADE_MAP),
  [NpcBuildType.TalentMarket]: () => notify(lumo.HeadhuntingCenterCommand.MAIN),
  [NpcBuildType.TownHall]: () => notify(lumo.OfficialCommand.OFFICIAL_HALL),
  [NpcBuildType.EntrepreneursSquare]: () => notify(lumo.SquareCommand.MAIN),
  [NpcBuildType.Auction]: () => notify(lumo.AuctionCommand.AUCTION_INIT),
  [NpcBuildType.Purchase]: () => notify(lumo.PurchaseCommand.PurchaseCenterView),
  [NpcBuildType.Financing]: () => notify(lumo.FinanceCenterCommand.FINANCE_CENTER),
  [NpcBuildType.Charity]: () => notify(lumo.CharityCommand.CHARITY_TOP),
  [NpcBuildType.TradeCenter]: () => notify(lumo.TradeCenterCommand.TRADE_CENTER),
  [NpcBuildType.LotteryTicket]: () => notify(lumo.CharityCommand.CHARITY_TICKET),
  [NpcBuildType.Bourse]: () => notify(lumo.BourseCommand.BourseCenter, 3),
  [NpcBuildType.CompanyBuilding]: () => notify(lumo.RoleCommand.ROLE_VIP_VISIT),
  [NpcBuildType.Activity]: seekNpc,
  [NpcBuildType.Activity2]: seekNpc,
};

export function openNpcBuilding(...building: Parameters<Opens>): void {
  features[building[0]]?.(...building);
}
