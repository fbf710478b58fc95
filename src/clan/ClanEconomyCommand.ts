import { FeatureCommand } from '../core/FeatureCommand.ts';
import { ClanSkillType } from '../core/shared/clanTypes.ts';
import { note, text } from '../core/words.ts';
import { lumo } from '../lumo.ts';
import type { ClanLogEntry, GResClanGroupBuyingView } from '../net/messages.ts';
import type { BagWish } from './donation/ClanDonationBagView.ts';
import { inClan } from './inClan.ts';
import type { ClanMemberRecord } from './model/records.ts';

const TITLE = {
  clan: 300000,
  skillLog: 300627,
  item: 730103,
  investment: 360000,
  exchange: 307000,
  district: 321400,
  welfare: 322700,
};
const TAB = {
  skills: 300003,
  cash: 300512,
  drawings: 300513,
  cars: 321300,
  invested: 360100,
  invest: 360200,
  investLog: 360300,
  items: 305100,
  warehouseCars: 305200,
  putIn: 305300,
  allotted: 305400,
  allotItems: 302008,
  allotCars: 305250,
  markets: 321601,
  team: 307900,
  seats: 321701,
  clanScores: 311200,
  memberScores: 311300,
  district: 321401,
  districtRanks: 400722,
  districtMembers: 321501,
  welfare: 322701,
};
const TEAM_TAB = 1;

type Rid = number | string;

const texts = (...keys: number[]): string[] => keys.map((key) => text(key));

/** The share of `ClanCommand` that opens the clan's economy. */
export class ClanEconomyCommand extends FeatureCommand {
  static readonly ClanSkillView = this.answers(
    'ClanSkillView',
    inClan(() => lumo.UpManager.tabOneView(text(TITLE.clan), text(TAB.skills), 'ClanSkillSubView')),
  );
  static readonly ClanSkillLog = this.answers(
    'ClanSkillLog',
    inClan((type: ClanSkillType) => lumo.UpManager.popSmallView(new lumo.ClanSkillLog(type), text(TITLE.skillLog))),
  );

  static readonly ClanGoldDonationView = this.answers('ClanGoldDonationView', inClan(showDonations));
  static readonly ClanDrawingDonationView = this.answers('ClanDrawingDonationView', inClan(showDrawings));
  static readonly ClanDonationBagView = this.answers('ClanDonationBagView', inClan(showBag));
  static readonly ClanSilverExchangeView = this.answers(
    'ClanSilverExchangeView',
    inClan(() => lumo.UpManager.popSmallView(new lumo.ClanSilverExchangeView(), text(TITLE.exchange))),
  );

  static readonly ClanInvestSelect = this.answers('ClanInvestSelect', inClan(showInvestments));
  static readonly INVESTED_SELECTED = this.answers(
    'ClanSelectedView',
    inClan(() => lumo.UpManager.tabOneView(text(TITLE.investment), text(TAB.invest), 'ClanInvestSelect')),
  );
  static readonly ClanInvestIntroView = this.answers(
    'ClanInvestIntroView',
    inClan((member: ClanMemberRecord) =>
      lumo.UpManager.tabOneView(text(TITLE.investment), text(TAB.invest), 'ClanInvestIntroView', member),
    ),
  );

  static readonly ClanWarehouseItemListView = this.answers('ClanWarehouseItemListView', inClan(showWarehouse));
  static readonly ClanWarehouseAllotView = this.answers(
    'ClanWarehouseAllotView',
    inClan((rid: Rid) =>
      lumo.UpManager.tabOneView(text(TITLE.clan), text(TAB.items), 'ClanWarehouseAllotView', Number(rid)),
    ),
  );
  static readonly ClanWarehouseAllotItemView = this.answers('ClanWarehouseAllotItemView', allotment(TAB.allotItems, 0));
  static readonly ClanWarehouseAllotCarView = this.answers('ClanWarehouseAllotCarView', allotment(TAB.allotItems, 1));
  static readonly ClanDistribute = this.answers('ClanDistribute', allotment(TAB.items, 0));

  static readonly ClanPurchaseView = this.answers('ClanPurchaseView', inClan(showMarkets));
  static readonly ClanPurchaseMessageSub = this.answers('ClanPurchaseMessageSub', inClan(showSeats));
  static readonly ClanAreaView = this.answers('ClanAreaView', inClan(showDistrict));
  static readonly ClanOfficialWelfare = this.answers(
    'ClanOfficialWelfare',
    inClan(() => lumo.UpManager.tabOneView(text(TITLE.welfare), text(TAB.welfare), 'ClanOfficialWelfare')),
  );

  /** An investment in a skill was accepted. */
  static readonly refresh_ClanSkillUI = note('refresh_ClanSkillUI');
  static readonly refresh_ClanGoldDonationView = note<ClanLogEntry[]>('refresh_ClanGoldDonationView');
  static readonly refresh_ClanDrawingDonationView = note<ClanLogEntry[] | undefined>('refresh_ClanDrawingDonationView');
  static readonly refresh_ClanCarDonationView = note('refresh_ClanCarDonationView');
  static readonly refresh_ClanSilverExchangeView = note('refresh_ClanSilverExchangeView');
  static readonly refresh_ClanInvestSelect = note('refresh_ClanInvestSelect');
  static readonly refresh_ClanInvestedList = note('refresh_ClanInvestedList');
  static readonly refresh_ClanInvestedLog = note('refresh_ClanInvestedLog');
  /** With a body, the warehouse is asked for anew. */
  static readonly refresh_ClanWarehouseItemListView = note<true | undefined>('refresh_ClanWarehouseItemListView');
  static readonly refresh_ClanWarehouseAllotView = note('refresh_ClanWarehouseAllotView');
  static readonly refresh_ClanWarehouseCarList = note('refresh_ClanWarehouseCarList');
  static readonly refresh_ClanWarehouseAllotCarView = note('refresh_ClanWarehouseAllotCarView');
  static readonly refresh_ClanWarehousePutInLogView = note<ClanLogEntry[]>('refresh_ClanWarehousePutInLogView');
  static readonly refresh_ClanWarehouseAllotLogView = note<ClanLogEntry[]>('refresh_ClanWarehouseAllotLogView');
  /** So many items were allotted. */
  static readonly allowSucceed = note<number>('allowSucceed');
  static readonly refresh_ClanPurchasePanel = note<GResClanGroupBuyingView>('refresh_ClanPurchasePanel');
  /** With the number of a seat, that seat is to be taken. */
  static readonly refresh_ClanPurchaseMessageSub = note<number | undefined>('refresh_ClanPurchaseMessageSub');
  static readonly refresh_ClanOfficialWelfare = note('refresh_ClanOfficialWelfare');
}

function showDonations(tab: number | undefined): void {
  const views = ['ClanGoldDonationView', 'ClanDrawingDonationView', 'ClanCarDonationView'] as const;
  lumo.UpManager.tabView(text(TITLE.clan), texts(TAB.cash, TAB.drawings, TAB.cars), [...views], Number(tab) || 0);
}

function showDrawings(): void {
  lumo.UpManager.tabOneView(text(TITLE.clan), text(TAB.drawings), 'ClanDrawingDonationView');
}

/** The advice for a lack of honour names no item: he is to choose one. */
function showBag(wish: BagWish | undefined): void {
  if (wish?.data) lumo.UpManager.popSmallView(new lumo.ClanDonationBagView(wish), text(TITLE.item));
  else showDrawings();
}

function showInvestments(): void {
  lumo.UpManager.tabView(text(TITLE.investment), texts(TAB.invested, TAB.investLog), [
    'ClanInvestedList',
    'ClanInvestedLog',
  ]);
}

function showWarehouse(): void {
  lumo.UpManager.tabView(text(TITLE.clan), texts(TAB.items, TAB.warehouseCars, TAB.putIn, TAB.allotted), [
    'ClanWarehouseItemListView',
    'ClanWarehouseCarList',
    'ClanWarehousePutInLogView',
    'ClanWarehouseAllotLogView',
  ]);
}

function allotment(itemsTab: number, chosen: number): (rid: Rid) => void {
  return inClan((rid: Rid) => {
    const tabs = texts(itemsTab, TAB.allotCars);
    lumo.UpManager.tabView(
      text(TITLE.clan),
      tabs,
      ['ClanWarehouseAllotView', 'ClanWarehouseAllotCarView'],
      chosen,
      Number(rid),
    );
  });
}

function showMarkets(wanted: number | undefined): void {
  const tab = Number(wanted) === TEAM_TAB ? TEAM_TAB : 0;
  lumo.ClanData.curr_activity = lumo.ClanCommand.ClanPurchaseView;
  if (tab !== TEAM_TAB) lumo.ClanUtil.showTeamCheck(TEAM_TAB);
  lumo.UpManager.tabView(text(TITLE.clan), texts(TAB.markets, TAB.team), ['ClanPurchasePanel', 'EditTeamSubView'], tab);
}

function showSeats(type: number): void {
  lumo.ClanData.purchase_type_id = type;
  const views = ['ClanPurchaseMessageSub', 'ClanPurchaseRankSub', 'ClanPurchaseRoleRankSub'] as const;
  lumo.UpManager.tabView(text(TITLE.clan), texts(TAB.seats, TAB.clanScores, TAB.memberScores), views, 0, type);
}

function showDistrict(): void {
  lumo.UpManager.tabView(text(TITLE.district), texts(TAB.district, TAB.districtRanks, TAB.districtMembers), [
    'ClanAreaView',
    'ClanAreaRankView',
    'ClanAreaMemView',
  ]);
}
