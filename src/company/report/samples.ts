/*
 * Tells the tour how to bring up the report's four panels, and in which state of the player, such
 * as one whose money log has no entries.
 */
import { moneyLog } from '../../../practice/kit/index.ts';
import type { Samples, Visitor } from '../../../tests/tour/sample.ts';
import { lumo } from '../../lumo.ts';

const report = (game: Visitor) => game.open(lumo.CompanyCommand.COMPANYREPORT);

export const samples: Samples = {
  CompanyReportPanel: report,
  'CompanyReportPanel.tycoon': { like: 'tycoon', open: report },
  'CompanyReportPanel.empty': { arrange: (player) => void (moneyLog(player).entries = []), open: report },
  ReportDetailPanel: {
    // Goes by way of the report, whose refresh sorts the days that the detail pages through, and
    // then taps the button as a player would.
    async open(game) {
      await report(game);
      await game.tap(game.view('CompanyReportPanel').m_pDetailBtn);
    },
    allow: { aged: { ReportDetailPanel: 'It keeps to the day that was chosen.' } },
  },
  CompanyAssetPanel: { like: 'tycoon', open: (game) => game.open(lumo.CompanyCommand.COMPANY_ASSET) },
  CompanyProfitRatePanel: (game) => game.open(lumo.CompanyCommand.Company_ProfitRate_Panel),
};
