/*
 * Turns the name of a view, as tables give it, into the command that opens it and the data that
 * goes along. operationOf looks the name up in one table of small functions and passes them the
 * whole jump, which only a few of them read. Several names may lead to the same command. Sending
 * the command is left to the caller.
 */
import { lumo } from '../lumo.ts';

/** A view as tables name it. `param` is a tab, counted from 1; `tab` is a page of the training. */
export interface ViewJump {
  ui?: string;
  param?: number;
  tab?: number;
}

export interface TaskOperation {
  command?: string;
  data?: unknown;
}

/** The first tab is where a view opens anyway. */
const tabOf = ({ param = 1 }: ViewJump): number | undefined => param - 1 || undefined;

/**
 * Pages are counted from 1, so tab 2 picks index 1, STAFF_TRAIN_BASE, and opens it with the whole
 * staff list. A missing tab gives index -1 and a tab of 5 gives index 4; both find no page and
 * fall back to STAFF_TRAIN_UP with a filter.
 */
function training({ tab = 0 }: ViewJump): TaskOperation {
  const { STAFF_TRAIN_UP, STAFF_TRAIN_BASE, STAFF_TRAIN_STUDY, STAFF_TRAIN_EXCHANGE } = lumo.StaffCommand;
  const page = [STAFF_TRAIN_UP, STAFF_TRAIN_BASE, STAFF_TRAIN_STUDY, STAFF_TRAIN_EXCHANGE][tab - 1];
  if (page) return { command: page, data: { list: lumo.StaffData.m_pStaffList } };
  return { command: STAFF_TRAIN_UP, data: { filter: { train: 2 } } };
}

/**
 * The entries are functions so that lumo's commands are read when a jump is made and not while
 * this module loads.
 */
const OPERATIONS: Record<string, (jump: ViewJump) => TaskOperation> = {
  AthleticsMainView: () => ({ command: lumo.ClanCommand.AthleticsSubView }),
  AuctionMainView: () => ({ command: lumo.AuctionCommand.AUCTION_INIT }),
  BankLoanView: () => ({ command: lumo.BankCommand.LOAN_PANEL, data: { index: 3 } }),
  CarMainView: () => ({ command: lumo.CarCommand.CAR_OPEN }),
  CharityRankView: () => ({ command: lumo.CharityCommand.CHARITY_TOP }),
  ChatMainView: () => ({ command: lumo.ChatCommand.CHAT, data: lumo.ChatTypeConfig.World }),
  ClanLandmarkView: () => ({ command: lumo.ClanCommand.ClanLandmarkView }),
  ClanPurchaseView: () => ({ command: lumo.ClanCommand.ClanPurchaseView }),
  ClanPveView: () => ({ command: lumo.ClanCommand.AthleticsSubView }),
  ClanSilverExchangeView: () => ({ command: lumo.ClanCommand.ClanSilverExchangeView }),
  CompanyMainView: () => ({ command: lumo.CompanyCommand.COMPANY }),
  CompanyStockMainView: () => ({ command: lumo.CompanyCommand.COMPANY, data: { index: 2 } }),
  DevelopmentCompositePanel: () => ({ command: lumo.DevelopmentCommand.DevelopmentResearchPanel }),
  DevelopmentView: () => ({ command: lumo.DevelopmentCommand.DevelopmentResearchPanel }),
  DividendView: () => ({ command: lumo.CompanyCommand.DIVIDEND }),
  EditTeamSubView: () => ({ command: lumo.ClanCommand.EditTeamSubView }),
  FinanceCenterView: () => ({ command: lumo.FinanceCenterCommand.FINANCE_CENTER }),
  HeadUpgradeView: () => ({ command: lumo.ClanCommand.HeadUpgradeView }),
  // A param of 3 is sent as 2, since the command counts tabs from 0; a param of 1 sends no data.
  MainRoleView: (jump) => ({ command: lumo.RoleCommand.ROLE_INFO, data: tabOf(jump) }),
  MallView: () => ({ command: lumo.MallCommand.MALL_RECHARGE }),
  OfficialGuildHallView: () => ({ command: lumo.OfficialCommand.OFFICIAL_HALL }),
  RoleInfoView: () => ({ command: lumo.RoleCommand.ROLE_INFO }),
  RoleSkillView: () => ({ command: lumo.RoleCommand.ROLE_SKILL }),
  ShopListView: (jump) => ({ command: lumo.BuildingCommand.BUILDING_VIEW, data: tabOf(jump) }),
  StaffTrainView: training,
  StockListView: () => ({ command: lumo.StockCommand.StockListAll }),
  TradeMapView: () => ({ command: lumo.TradeCommand.TRADE_MAP }),
  VipView: () => ({ command: lumo.RoleCommand.ROLE_VIP }),
};

export function operationOf(jump: ViewJump): TaskOperation {
  const { ui = '' } = jump;
  // Asking for own keys keeps inherited names such as "toString" from being called as entries. A
  // name that is not listed, or none at all, gives an operation without a command, so callers must
  // expect that.
  return Object.hasOwn(OPERATIONS, ui) ? OPERATIONS[ui](jump) : {};
}
