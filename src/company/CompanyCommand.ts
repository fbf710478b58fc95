/*
 * Ties the notes about the company to the windows they open. A note with a handler builds a tabbed
 * or popup window when it is sent, and the plain notes at the end tell panels that new figures
 * have come. Titles are text ids, looked up only when a window opens.
 */
import { FeatureCommand } from '../core/FeatureCommand.ts';
import { note, text } from '../core/words.ts';
import { lumo } from '../lumo.ts';
import type { HistoryWish } from './history/milestones.ts';

const TITLE = {
  company: 410005,
  shares: 410002,
  assets: 402150,
  day: 600908,
  income: 416000,
  incomeTab: 416001,
  land: 400900,
  profit: 402160,
};
/**
 * Titles pair with the panel names in `showCompany` by position, so a tab has to be added, moved
 * or removed in both lists. The same holds for the two lists of tabs below.
 */
const COMPANY_TABS = [402100, 601000, 410002, 410004];
const REPORT_TABS = [410003, 742303];
const SHARE_TABS = [400302, 400303];
/**
 * Counted from 0 in `COMPANY_TABS`, so moving the departments means changing this as well.
 */
const DEPARTMENTS_TAB = 1;

/** `index` is the tab, the departments unless said; `select` the department's type less one. */
interface CompanyWish {
  index?: number;
  select?: number;
}

export class CompanyCommand extends FeatureCommand {
  /**
   * The handler can be named before it is written out, since function declarations are hoisted.
   */
  static readonly COMPANY = this.answers('company', showCompany);

  static readonly COMPANYREPORT = this.answers('companyr_report', (tab: number | undefined) => {
    const { UpManager } = lumo;
    const tabs = UpManager.tabTitles(REPORT_TABS);
    // Without a tab in the note the first one opens.
    UpManager.tabView(text(TITLE.company), tabs, ['CompanyReportPanel', 'RoleMoneyLog'], tab ?? 0);
  });

  static readonly DIVIDEND = this.answers('dividend', (tab: number | undefined) => {
    const { UpManager } = lumo;
    const tabs = UpManager.tabTitles(SHARE_TABS);
    UpManager.tabView(text(TITLE.shares), tabs, ['CompanyDividendPanel', 'CompanyCapitalPanel'], tab ?? 0);
  });

  static readonly ExpectedIncome = this.answers('ExpectedIncome', () =>
    lumo.UpManager.tabOneView(text(TITLE.income), text(TITLE.incomeTab), 'ExpectedIncome'),
  );
  /**
   * The panel is made inside the handler, so each opening gets a new one, and its class need not
   * be there when this module loads.
   */
  static readonly REPORT_DETAIL = this.answers('report_detail', () =>
    lumo.UpManager.popView(new lumo.ReportDetailPanel(), text(TITLE.day)),
  );
  static readonly COMPANY_ASSET = this.answers('company_asset', () =>
    lumo.UpManager.popSmallView(new lumo.CompanyAssetPanel(), text(TITLE.assets)),
  );
  static readonly COMPANY_LAND_INFO = this.answers('company_land_info', () =>
    lumo.UpManager.popSmallView(new lumo.CommpanyLandInfo(), text(TITLE.land)),
  );
  static readonly Company_ProfitRate_Panel = this.answers('Company_PrfitRate_Panel', () =>
    lumo.UpManager.popSmallView(new lumo.CompanyProfitRatePanel(), text(TITLE.profit)),
  );

  static readonly DEPARTMENT = this.answers('department');
  static readonly COMPANY_PHYLOGENY_OPEN = this.answers<HistoryWish>('company_phylogeny_open', () => {});
  static readonly refresh_ExpectedIncome = this.answers('refresh_ExpectedIncome');

  /**
   * `CompanyModule` sends these four once it has stored an answer, so a panel hearing one can read
   * the new figures at once.
   */
  static readonly refresh_CompanyInfoPanel = note('refresh_CompanyInfoPanel');
  static readonly refresh_CompanyStockPanel = note('refresh_CompanyStockPanel');
  static readonly refresh_CompanyReportPanel = note('refresh_CompanyReportPanel');
  static readonly refresh_CompanyCapitalPanel = note('refresh_CompanyCapitalPanel');
}

/**
 * Sent without a wish, the first tab opens. A wish such as `{ select: 2 }`, without an index,
 * opens the departments and is handed on whole.
 */
function showCompany(wish: CompanyWish | undefined): void {
  const { UpManager } = lumo;
  const company = UpManager.tabView(
    text(TITLE.company),
    UpManager.tabTitles(COMPANY_TABS),
    ['CompanyInfoPanel', 'CompanyDepartmentPanel', 'CompanyStockPanel', 'CompanyPhylogenyView'],
    wish ? wish.index || DEPARTMENTS_TAB : 0,
    wish ?? { select: 0 },
  );
  // Comes after the opening because the tip is attached to the window that `tabView` returns.
  if (lumo.ConfigCompanyLevel.getNeedRedPointDepartments().length) {
    UpManager.showTagTips(company, 'CompanyDepartmentPanel', [DEPARTMENTS_TAB]);
  }
}
