/*
 * Holds the player's credit loan, pledge loans and purchase counts, and derives from them what the
 * bank's panels show. The lists from the server replace this state whole, while borrowing,
 * pledging, repaying and buying adjust it when their answer arrives. Pledging and repaying a
 * pledge also write the seal time to the shops concerned, so the loans here and the shop records
 * have to change together.
 */
import type {
  CreditLoan,
  GResLoanCreditList,
  GResLoanMortgageList,
  PledgeLoan,
} from '../../../data/schema/messages.d.ts';
import { freshAtLogout } from '../../core/atLogout.ts';
import { atMidnight } from '../../core/atMidnight.ts';
import { Config } from '../../core/tables/Config.ts';
import { figure, notify, text } from '../../core/words.ts';
import { lumo } from '../../lumo.ts';
import { ConfigProto } from '../../net/ConfigProto.ts';
import { query, request } from '../../net/request.ts';
import type { ShopRecord } from '../../shop/model/records.ts';
import { ConfigPersonalBank } from './ConfigPersonalBank.ts';
import { BankGoods, isClosingBooks, LoanType, pledgeValue, RepayType } from './terms.ts';

/**
 * One line of the repayment list. The interest is already formatted text, and the credit loan
 * carries loan_id 0.
 */
export interface RepayRow {
  loan_id: number;
  loan_type: LoanType;
  loan_count: number;
  loan_interest: string;
  /** Only of the credit loan. */
  loan_status?: RepayType;
  /** Only of a pledge loan: when its shops are sealed. */
  repay_time?: string;
  isOverdue?: boolean;
}

export interface PledgedShop {
  building_name: string;
  building_id: number;
  building_icon: string;
  map_type: number;
  x: number;
  y: number;
  serverId: number;
  pledge_time: number;
}

export type ShopOfLoan = PledgedShop & { pledge_num: string };

/**
 * The value is held twice: pledge_value as a number to sort by, pledge_num as the text to show.
 */
export interface PledgeCandidate {
  building_type: number;
  shop_id: number;
  shop_type: string;
  shop_icon: string;
  shop_area: string;
  map_type: number;
  x: number;
  y: number;
  pledge_value: number;
  pledge_num: string;
  isSelect?: boolean;
}

const BUILDING_NAMES = 500000;
const COORDINATES = 740454;
const SMALL_TALK = 740496;
const CLOSING_BOOKS = 740499;
const [BORROWED, REPAID, PLEDGED, HALF_REPAID] = [740402, 740403, 740404, 740490];

/** What the company owes the bank, and what it has bought there today. Kept current from its own answers. */
export class BankData {
  /**
   * Null means that no credit loan is known, either because none is owed or because the list has
   * not arrived.
   */
  static creditInfo: CreditLoan | null = null;
  static mortgageList: PledgeLoan[] = [];
  /**
   * Null until the personal bank has answered or something was bought; it then counts as 0.
   */
  static silverBuyTimes: number | null = null;
  static cashBuyTimes: number | null = null;

  /**
   * Runs once when the class is loaded. At midnight the counts are asked for again only if the
   * bank's main panel is open, recognised by the names of its four tabs.
   */
  static {
    atMidnight(() => {
      if (lumo.UpManager.CurrentTagPanel?.name === 'BankCreditLoan_BankPledgeLoan_BankRepay_BankPersonal') {
        this.getPersonalData();
      }
    });
  }

  /**
   * Static members are set in the order written, so the four fields above already have their
   * starting values when the class is handed over here.
   */
  static readonly clear = freshAtLogout(this);

  /**
   * A missing key reads as 0, which as a debt limit means that nothing at all may be owed.
   */
  static setting(key: string): number {
    return Number(Config.BankSystem[key]?.Value ?? 0);
  }

  // ── The credit loan ────────────────────────────────────────────────────────────────────────────────────────────

  static getCreditList({ credit_info }: GResLoanCreditList): void {
    this.creditInfo = credit_info;
  }

  /**
   * Looked up anew at each call, so the terms follow the honour title as it changes.
   */
  static get creditTerms() {
    return Config.BankCredit[lumo.RoleData.Honor];
  }

  static getLoanCreditNum(): number {
    return this.creditInfo?.cash ?? 0;
  }

  static getLoanCreditStatus(): number | undefined {
    return this.creditInfo?.status;
  }

  static borrow(loan_num: number) {
    return request(
      ConfigProto.PRO_REQ_LOANCREDIT,
      { loan_num },
      {
        answered: ({ new_credit }) => {
          lumo.MessageTip.AddMessageInfo2Tag(BORROWED);
          // A further loan is added to what is owed: 2000 and a new 3000 make 5000, and the status
          // stays. With no loan before, the answer's own object is taken over.
          if (this.creditInfo) this.creditInfo.cash = this.getLoanCreditNum() + (new_credit?.cash ?? 0);
          else this.creditInfo = new_credit;
          lumo.MainTaskModule.CheckFinishTask(lumo.TaskKey.bankCredit);
        },
        reads: () => lumo.GameData.reload(ConfigProto.PRO_REQ_LOANCREDITLIST),
      },
    );
  }

  // ── Pledge loans ───────────────────────────────────────────────────────────────────────────────────────────────

  static getMortgageList({ list }: GResLoanMortgageList): void {
    this.mortgageList = list;
  }

  static getLoanMortgageNum(): number {
    return this.mortgageList.reduce((sum, { cash }) => sum + cash, 0);
  }

  static getMortgageBuildingList(): number[] {
    return this.mortgageList.flatMap(({ list }) => list);
  }

  static getMortgageBuildingNum(): number {
    return this.getMortgageBuildingList().length;
  }

  /** How many shops the finance department can have in pledge at once. */
  static get pledgeSlots(): number {
    // Without a current level of the department there are no slots.
    const { DepartmentData } = lumo;
    return DepartmentData.getCurrentLevel(DepartmentData.DT_FINANCIAL)?.MortgageShopNum ?? 0;
  }

  /**
   * Never negative: four shops in pledge with only three slots give 0, not -1.
   */
  static get freePledgeSlots(): number {
    return Math.max(0, this.pledgeSlots - this.getMortgageBuildingNum());
  }

  private static loanHolding(buildingId: number): PledgeLoan | undefined {
    return this.mortgageList.find(({ list }) => list.some((id) => id === buildingId));
  }

  private static loanOf(loanId: number): PledgeLoan | undefined {
    return this.mortgageList.find(({ mortgage_id }) => mortgage_id === loanId);
  }

  /**
   * 0 stands for a shop that is not in pledge.
   */
  static getLoanIdByBuildingId(buildingId: number): number {
    return this.loanHolding(buildingId)?.mortgage_id ?? 0;
  }

  /**
   * 0 when not in pledge, the same value that repaying writes to the shop.
   */
  static getBuildingSealTime(buildingId: number): number {
    return this.loanHolding(buildingId)?.seal_time ?? 0;
  }

  /**
   * A shop whose size has no entry in the table is worth 0 as a pledge.
   */
  static getMortgageBuildingPrice({ building_type, level, scale_size }: ShopRecord): number {
    const size = lumo.ConfigBuildingSize.GetConfigByKey(building_type, scale_size);
    return size ? pledgeValue(Config.BuildingShop[building_type], Config.BuildingShopLevel[level], size) : 0;
  }

  static getMortgageBuildingListData(): PledgedShop[] {
    return this.mortgageList.flatMap((loan) => this.shopsOf(loan));
  }

  /**
   * An unknown loan gives a seal time of 0 and no shops, so callers can always take the pair
   * apart.
   */
  static getRepayMortgageBuildingList(loanId: number): [sealTime: number, shops: ShopOfLoan[]] {
    const loan = this.loanOf(loanId);
    return loan ? [loan.seal_time, this.shopsOf(loan)] : [0, []];
  }

  private static shopsOf({ list, seal_time }: PledgeLoan): ShopOfLoan[] {
    // Ids without a shop record are dropped, so the result can be shorter than the loan's own
    // list.
    return list
      .flatMap((id) => lumo.ShopData.GetShopData(id) ?? [])
      .map((shop) => ({
        building_name: text(BUILDING_NAMES + shop.building_type),
        building_id: shop.building_id,
        building_icon: lumo.IconHelper.getBuildingIcon(shop.building_type),
        map_type: shop.map_type,
        x: shop.x,
        y: shop.y,
        serverId: shop.server_id,
        pledge_time: seal_time,
        pledge_num: figure(this.getMortgageBuildingPrice(shop)),
      }));
  }

  /** The shops that can still be pledged, the dearest first. */
  static getValidMortgageBuildingsDataBrief(): PledgeCandidate[] {
    // Leaves out shops already held by a loan and those on the map MAP_CITY_E. Shops of equal
    // value are ordered by id, so the list does not depend on the order of the shop records.
    const { AppConfig, GameData, IconHelper } = lumo;
    return Object.values(GameData.ShopList)
      .filter((shop) => !this.loanHolding(shop.building_id) && shop.map_type !== AppConfig.MAP_CITY_E)
      .map((shop) => {
        const { building_type, map_type, x, y } = shop;
        const pledge_value = this.getMortgageBuildingPrice(shop);
        return {
          building_type,
          shop_id: shop.building_id,
          shop_type: text(BUILDING_NAMES + building_type),
          shop_icon: IconHelper.getBuildingIcon(building_type),
          shop_area: IconHelper.getAreaName(map_type, shop.server_id) + text(COORDINATES, x, y),
          map_type,
          x,
          y,
          pledge_value,
          pledge_num: figure(pledge_value),
        };
      })
      .sort((a, b) => b.pledge_value - a.pledge_value || a.shop_id - b.shop_id);
  }

  static pledge(mortgage_shop_id: readonly number[]) {
    return request(
      ConfigProto.PRO_REQ_LOANMORTGAGE,
      { mortgage_shop_id },
      {
        answered: ({ new_mortgage }) => {
          // An answer without a loan changes nothing and shows no message.
          if (!new_mortgage) return;
          for (const id of new_mortgage.list) lumo.ShopData.SetBuildingMortgageInfo(id, new_mortgage.seal_time);
          this.mortgageList.push(new_mortgage);
          lumo.MessageTip.AddMessageInfo2Tag(PLEDGED);
          lumo.MainTaskModule.CheckFinishTask(lumo.TaskKey.loanMortgageNum);
        },
        reads: reloadPledges,
      },
    );
  }

  // ── Repaying ───────────────────────────────────────────────────────────────────────────────────────────────────

  /** Interest is only shown: the server charges it by itself. */
  static getRepayList(): RepayRow[] {
    // The rate is in thousandths: 50000 at a setting of 5 shows 250. A loan counts as overdue from
    // the very second of its seal time.
    const rows = this.mortgageList.map(({ mortgage_id, cash, seal_time }): RepayRow => ({
      loan_id: mortgage_id,
      loan_type: LoanType.Pledge,
      loan_count: cash,
      loan_interest: figure((cash * this.setting('MortgageInteres')) / 1000),
      repay_time: this.formatSealTime(seal_time),
      isOverdue: seal_time <= lumo.Utils.getServerTime(),
    }));
    // Checked before creditTerms is read, which is needed only with a credit loan. That loan then
    // stands first, ahead of the pledges.
    if (!this.creditInfo) return rows;
    const { cash, status } = this.creditInfo;
    const loan_interest = figure((cash * this.creditTerms.Interest) / 1000);
    return [{ loan_id: 0, loan_type: LoanType.Credit, loan_count: cash, loan_status: status, loan_interest }, ...rows];
  }

  static formatSealTime(seconds: number): string {
    return lumo.Utils.dateFormat('yyyy-MM-dd hh:mm:ss', seconds);
  }

  /**
   * The sums owed alone, without interest; both limits below are measured against it.
   */
  static getAllRepayCash(): number {
    return this.getLoanCreditNum() + this.getLoanMortgageNum();
  }

  /**
   * Owing exactly the limit is still allowed.
   */
  static canCharityDonate(): boolean {
    return this.getAllRepayCash() <= this.setting('Loan_Limit_CharityDonation');
  }

  static canCompanyDividend(): boolean {
    return this.getAllRepayCash() <= this.setting('Loan_Limit_CompanyDividend');
  }

  static repayCredit(repay_type: RepayType) {
    return request(
      ConfigProto.PRO_REQ_LOANCREDITREPAY,
      { repay_type },
      {
        answered: () => {
          this.repayLoan(LoanType.Credit, 0, repay_type);
          tellRepaid(repay_type === RepayType.Half ? HALF_REPAID : REPAID);
        },
        reads: () => lumo.GameData.reload(ConfigProto.PRO_REQ_LOANCREDITLIST),
      },
    );
  }

  /** The shops are free only once the bank has taken the money. */
  static repayPledge(mortgage_id: number) {
    return request(
      ConfigProto.PRO_REQ_LOANMORTGAGEREPAY,
      { mortgage_id },
      {
        answered: () => {
          // The shops have to be read from the loan before repayLoan removes it from the list. A
          // seal time of 0 marks them as free, and only then is the map told to redraw its boards.
          for (const id of this.loanOf(mortgage_id)?.list ?? []) lumo.ShopData.SetBuildingMortgageInfo(id, 0);
          notify(lumo.MapCommand.MAP_Update_Board);
          this.repayLoan(LoanType.Pledge, mortgage_id);
          tellRepaid(REPAID);
        },
        reads: reloadPledges,
      },
    );
  }

  /**
   * Changes only the local state, after the server has agreed. The repay type matters for the
   * credit loan alone; a pledge loan is always removed whole.
   */
  static repayLoan(loanType: LoanType, loanId: number, repayType = RepayType.Whole): void {
    if (loanType !== LoanType.Credit) {
      // If the loan is unknown this is undefined, which equals no entry, and the filter keeps them
      // all.
      const repaid = this.loanOf(loanId);
      this.mortgageList = this.mortgageList.filter((loan) => loan !== repaid);
    } else if (repayType !== RepayType.Half) {
      this.creditInfo = null;
    } else if (this.creditInfo) {
      // Half of 10000 leaves 5000, and the status records that the half has been paid.
      this.creditInfo.cash /= 2;
      this.creditInfo.status = RepayType.Half;
    }
  }

  // ── The personal bank ──────────────────────────────────────────────────────────────────────────────────────────

  static getPersonalData() {
    // Both counts are stored before the note goes out, so that a view refreshing on it reads the
    // new ones.
    return query(ConfigProto.PRO_REQ_PERSONALBANK, {}, ({ silver_buy_times, cash_buy_times }) => {
      this.silverBuyTimes = silver_buy_times;
      this.cashBuyTimes = cash_buy_times;
      notify(lumo.BankCommand.Refresh_BankPersonal);
    });
  }

  /** Which step of the day's price ladder the next purchase stands on, from 1. */
  static getPersonalBankValidTimes(type: BankGoods): number {
    const bought = (type === BankGoods.Silver ? this.silverBuyTimes : this.cashBuyTimes) ?? 0;
    // Three bought on a ladder of five steps gives 4; seven bought stays at 5. The outer bound
    // keeps the step at 1 even where the ladder has no steps.
    return Math.max(1, Math.min(bought + 1, ConfigPersonalBank.GetTopByType(type)));
  }

  /** The money display stays held after a good answer, for whoever tells of the multiple. */
  static purchase(buy_type: BankGoods) {
    return request(
      ConfigProto.PRO_REQ_BANKPURCHASE,
      { buy_type },
      {
        pays: true,
        hold: ['coins'],
        // Counts the purchase at once without waiting for a new reading; a count still unknown
        // becomes 1.
        answered: () => {
          const count = buy_type === BankGoods.Silver ? 'silverBuyTimes' : 'cashBuyTimes';
          this[count] = (this[count] ?? 0) + 1;
        },
        reads: () => this.getPersonalData(),
      },
    );
  }

  static get isPaused(): boolean {
    return isClosingBooks(lumo.Utils.getServerTime());
  }

  static getTalkData(): string {
    // Rounding a draw between 0 and 2 gives 0, 1 or 2, so one of three neighbouring texts is
    // shown, the middle one about half the time. The text for closing the books follows directly
    // after them.
    return text(this.isPaused ? CLOSING_BOOKS : SMALL_TALK + Math.round(Math.random() * 2));
  }
}

/** The shops say themselves, too, that they are in pledge. */
function reloadPledges(): void {
  for (const list of [ConfigProto.PRO_REQ_LOANMORTGAGELIST, ConfigProto.PRO_REQ_SHOPLIST]) lumo.GameData.reload(list);
}

function tellRepaid(line: number): void {
  lumo.MessageTip.AddMessageInfo2Tag(line);
  lumo.Sound.loadSound('CollectCash', true);
}
