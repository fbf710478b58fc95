import { Config, type Row } from '../../core/tables/Config.ts';
import { lumo } from '../../lumo.ts';
import { suggestions } from './suggestions.ts';

/** Whether a suggestion applies, and where it leads. */
export class IncomeGuideFunc {
  /** The suggestion's row, for a company that is far enough for it. */
  static checkLevel(id: number): Row<'GuideIncome'> | false {
    const row = Config.GuideIncome[id];
    return row && lumo.RoleData.CompanyLevel >= row.CompanyLevel ? row : false;
  }

  static applies(id: number): boolean {
    const row = this.checkLevel(id);
    return row && Boolean(suggestions[id]?.applies(row.Value));
  }

  static OnIncomeGuideGoTo(id: number): void {
    suggestions[id]?.go?.();
  }

  static onLinkClick(id: number): void {
    suggestions[id]?.link?.();
  }
}
