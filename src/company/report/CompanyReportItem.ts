/*
 * Draws one row of the report's list from a ReportRow whose texts and stripe colour
 * CompanyReportPanel has already worked out.
 */
import { ListItemRenderer } from '../../core/ListItemRenderer.ts';
import { lumo } from '../../lumo.ts';

export interface ReportRow {
  fillColor: number;
  ymd: string;
  income: string;
  expense: string;
  profit: string;
  isLoss: boolean;
}

export class CompanyReportItem extends ListItemRenderer<ReportRow> {
  constructor() {
    super();
    this.skinName = lumo.Utils.getAppSkin('company', 'CompanyReportItemSkin');
  }
}
