/*
 * Asks the server about the company's figures, shares and level, and keeps the answers for the
 * panels to read. An answer is stored first and announced by notes afterwards, so that a panel
 * redraws from the new values. Paying a dividend, adding capital and rising a level go further: on
 * the answer the client works out the effect for itself, and a fresh reading then brings the
 * server's own figures. The three fields at the top belong to the shares and are replaced with
 * each list of shareholders.
 */
import { freshAtLogout } from '../core/atLogout.ts';
import { hostPlatform } from '../core/hostPlatform.ts';
import { ITileAction } from '../core/shared/mapTypes.ts';
import { notify } from '../core/words.ts';
import { lumo } from '../lumo.ts';
import { ConfigProto } from '../net/ConfigProto.ts';
import type {
  GResCompanyInfo,
  GResCompanyStockList,
  GResCompanyUp,
  GResIncomeExpenseDayList,
} from '../net/messages.ts';
import { isWaiting, query, request } from '../net/request.ts';
import { datesReported, emptyDay } from './report/dayRecord.ts';
import { CapitalFlag } from './shares/holders.ts';
import { companySetting, hasSystemInvestorId, isOwnHolding } from './shares/terms.ts';

/** How the app's shell and the hosting page each number a risen level. */
const LEVEL_RAISED = { shell: 3, page: 4 } as const;

/** The company's finances and its rise. Most of what it learns is kept in `RoleData`. */
export class CompanyModule {
  /**
   * Both end times are on the scale of `getServerTime` and can be compared with it directly.
   */
  static add_capital_end_time = 0;
  static dividend_end_time = 0;
  static market_wealth = 0;

  static {
    // Stands below the fields because static parts run in order, so all three already hold their
    // starting values when the class is handed over.
    freshAtLogout(this);
  }

  // ── Figures ────────────────────────────────────────────────────────────────────────────────────────────────────

  static ReqCompanyLevelRank() {
    return query(ConfigProto.GReqCompanyInfo, {}, (answer) => this.CompanyLevelRankResp(answer));
  }

  static CompanyLevelRankResp(answer: GResCompanyInfo): void {
    lumo.RoleData.CompanyLevelRank = answer.rank;
    // The whole answer is kept here, not only the rank.
    lumo.RoleData.ProfitRateData = answer;
    notify(lumo.CompanyCommand.refresh_CompanyInfoPanel);
    notify(lumo.ToolBarCommand.UpdateToolBarTaskInfo);
  }

  static ReqSevenDayIncome() {
    return query(ConfigProto.PRO_REQ_INCOMEEXPENSEDAYLIST, {}, (answer) => this.SevenDayIncomeResp(answer));
  }

  static SevenDayIncomeResp({ list }: GResIncomeExpenseDayList): void {
    // Goes by the dates and not by the list, so the result has one entry for each date, in their
    // order. A day that the server left out becomes an empty one instead of a gap.
    lumo.RoleData.IncomeList = datesReported(lumo.Utils.getServerTime()).map(
      (date) => list.find(({ ymd }) => ymd === date) ?? emptyDay(date),
    );
    notify(lumo.CompanyCommand.refresh_CompanyReportPanel);
  }

  static ReqPhylogeny() {
    return request(ConfigProto.GReqPhylogeny, {}, () => {});
  }

  // ── Shares ─────────────────────────────────────────────────────────────────────────────────────────────────────

  static ReqShareholder() {
    return query(ConfigProto.PRO_REQ_COMPANY_STOCK_LIST, {}, (answer) => this.ShareholderResp(answer));
  }

  static ShareholderResp(answer: GResCompanyStockList): void {
    this.add_capital_end_time = answer.add_capital_end_time;
    this.dividend_end_time = answer.dividend_end_time;
    this.market_wealth = answer.market_wealth;
    // Copies, because `addCapital` later changes flags on these holders and the answer should stay
    // as it came.
    lumo.RoleData.Shareholder = answer.list.map((holder) => ({ ...holder }));
    // Two notes, since the one list feeds two panels.
    notify(lumo.CompanyCommand.refresh_CompanyStockPanel);
    notify(lumo.CompanyCommand.refresh_CompanyCapitalPanel);
  }

  /** The server grants the prestige without a word, so the caller says how much it is. */
  static StockConfirmDividend(amount: number, prestige: number, paid?: () => void) {
    const answered = (): void => {
      lumo.RoleData.PrestigeExp += prestige;
      // The wait is reckoned here so that it holds at once: at time 1000 with a setting of 600 it
      // ends at 1600. The reading that follows replaces it with the server's own time.
      this.dividend_end_time = lumo.Utils.getServerTime() + companySetting('Share_Bonus_Cd');
      paid?.();
      lumo.MainTaskModule.CheckFinishTask(lumo.TaskKey.dividend);
    };
    // Fractions are cut off, not rounded, so 1500.9 is sent as 1500.
    const dividend_cash = Math.trunc(amount);
    return request(
      ConfigProto.PRO_REQ_COMPANY_DIVIDEND,
      { dividend_cash },
      { answered, reads: () => this.ReqShareholder() },
    );
  }

  /** Puts the boss's own money into the company. */
  static addCapital(amount: number) {
    const answered = (): void => {
      for (const holder of lumo.RoleData.Shareholder) {
        // The boss's own holding is tested first, so a holder to whom both tests apply counts as
        // joined. The flags of all others stay as they were. The change is made in the shared list
        // itself, which the next reading replaces.
        if (isOwnHolding(holder)) holder.add_money_flag = CapitalFlag.Joined;
        else if (hasSystemInvestorId(holder)) holder.add_money_flag = CapitalFlag.Declined;
      }
      this.add_capital_end_time = lumo.Utils.getServerTime() + companySetting('Add_Capital_Cd');
    };
    // Whole money only, as with a dividend.
    const add_capital_cash = Math.trunc(amount);
    return request(
      ConfigProto.PRO_REQ_COMPANY_ADD_CAPITAL,
      { add_capital_cash },
      { answered, reads: () => this.ReqShareholder() },
    );
  }

  // ── The next level ─────────────────────────────────────────────────────────────────────────────────────────────

  /** Whether an upgrade may be asked for: only one is on its way at a time. */
  static get btn_click_upgrade(): boolean {
    // Taken from the request itself, so no flag has to be set back when one ends.
    return !isWaiting(ConfigProto.PRO_REQ_COMPANY_UPGRADE);
  }

  static CompanyUpgrade(): void {
    // A second tap during the wait is dropped without a message.
    if (!this.btn_click_upgrade) return;
    // Fixed now, so that a late answer does not count again what a reloaded role has already told.
    const level = lumo.RoleData.CompanyLevel + 1;
    request(
      ConfigProto.PRO_REQ_COMPANY_UPGRADE,
      {},
      {
        hold: ['labels'],
        answered: (answer) => this.CompanyUpgradeResp(answer, level),
        // The level is shown once by the answer and again after the role's reload, which may bring
        // newer figures.
        reads: () => lumo.RoleData.updateRoleData(showLevel),
      },
    );
  }

  static CompanyUpgradeResp(answer: GResCompanyUp, level = lumo.RoleData.CompanyLevel + 1): void {
    const { RoleData, MainTaskModule } = lumo;
    // From level 7 the wanted level is 8. If a reload has already brought 8, the greater of the
    // two is still 8 and not 9. Nor can a late answer lower the level.
    RoleData.CompanyLevel = Math.max(RoleData.CompanyLevel, level);
    // Has to follow the line above, as the report reads the level from `RoleData`.
    reportLevel();
    MainTaskModule.CurrCheckKeyType(lumo.TaskKey.companyLevel);
    lumo.EffectsNotify.getInstance().CompanyUpgradeResp(answer);
    this.ReqCompanyLevelRank();
    showLevel();
  }
}

function reportLevel(): void {
  const { RoleData, Utils } = lumo;
  const { RoleID, CompanyLevel, VipLevel, Nick, Gold, ClanName } = RoleData;
  // A host without `upLevel` is passed over, and the reports below still go out. The arguments go
  // by position, so their order matters.
  hostPlatform().upLevel?.(Number(RoleID), CompanyLevel, VipLevel, Nick, Gold, ClanName);
  RoleData.sendGameRoleInfo(LEVEL_RAISED.shell);
  Utils.sendRoleStatusReport(LEVEL_RAISED.page);
  Utils.logRoleUpLevel_Dovrel();
}

/** Also what has opened with it. */
function showLevel(): void {
  const { MenuBtnData } = lumo;
  notify(lumo.CompanyCommand.refresh_CompanyInfoPanel);
  notify(lumo.MenuCommand.UPDATEINFO);
  notify(lumo.ToolBarCommand.UpdateToolBarTaskInfo);
  notify(lumo.ToolBarCommand.ResetBtn);
  MenuBtnData.initBtn('DailyActivityBtn');
  MenuBtnData.initBtn('ActivityBcBtn');
  MenuBtnData.RefreshBtn('ActBtn');
  MenuBtnData.offerAgain();
  // What follows concerns the town's map alone. Steps needed on other screens belong above this
  // line.
  if (!lumo.SceneData.isShown(lumo.AppConfig.MAP_TOWN, 0, {})) return;
  // The company's tower grows, too.
  notify(lumo.MapCommand.MAP_TILE_ACTION, { act: ITileAction.REFRESH });
  if (lumo.BlackMarketData.isOpenBlackMarket()) notify(lumo.MapCommand.MAP_BUILD_BLACK_MARKET);
}
