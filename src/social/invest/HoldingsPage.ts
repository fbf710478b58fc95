import { lumo } from '../../lumo.ts';
import { RoleListPage } from '../friends/RoleListPage.ts';
import { type Investment, LargeInvestInfoItem, SocialInvestInfoItem } from './SocialInvestInfoItem.ts';

/** A tab that lists companies of which the player holds a part; it draws them in `onrefresh`. */
export class HoldingsPage extends RoleListPage<Investment> {
  constructor(skin: string) {
    super(skin, SocialInvestInfoItem);
  }

  override onCreate(): void {
    super.onCreate();
    this.hear(lumo.SocialInvestCommand.INVEST_DIVIDENT_REFRESH, () => this.onrefresh());
    lumo.InvestData.getInvestAndDividendList();
  }

  protected override showRows(rows: readonly Investment[]): void {
    this.box.rowClass = rows.length <= 2 ? LargeInvestInfoItem : SocialInvestInfoItem;
    super.showRows(rows);
  }
}
