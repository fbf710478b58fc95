import { Collection } from '../../engine/kit/Collection.ts';
import type { Label } from '../../engine/kit/Label.ts';
import type { List } from '../../engine/kit/List.ts';
import { lumo } from '../../lumo.ts';
import { BasePanel } from '../../ui/panel/BasePanel.ts';

/** What a company paid out, and how much of it the player holds now. */
export interface DividendRow {
  company_name: string;
  dividend_money: number;
  dividend_time: number;
  company_rid: number;
  share: number;
}

/** The dividends that the player received. */
export class SocialInvestDividentView extends BasePanel {
  declare contentList: List;
  /** Says that there is nothing yet. */
  declare Empty: Label;

  dataList: DividendRow[] = [];
  private isKnown = false;

  constructor() {
    super();
    this.initApp('SocialInvest/SocialInvestDividentSkin');
  }

  override onCreate(): void {
    super.onCreate();
    this.contentList.virtual = true;
    this.contentList.rowClass = lumo.SocialInvestDividentItem;
    this.hear(lumo.SocialInvestCommand.INVEST_DIVIDENT_REFRESH, this.onrefresh);
    this.onrefresh();
    lumo.InvestData.getInvestAndDividendList().for(this, {
      shows: () => {
        this.isKnown = true;
        this.onrefresh();
      },
    });
  }

  override onrefresh(): void {
    this.dataList = lumo.InvestData.DividendList.map((dividend) => {
      const { company_name, dividend_money, dividend_time, company_rid } = dividend;
      const share = lumo.InvestData.getInvest(company_rid)?.share ?? 0;
      return { company_name: company_name ?? '', dividend_money, dividend_time, company_rid, share };
    });
    this.contentList.dataSource = new Collection(this.dataList);
    this.Empty.visible = this.isKnown && !this.dataList.length;
  }
}
