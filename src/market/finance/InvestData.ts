import type { DividendRecord, InvestRecord, ShareOffer } from '../../../data/schema/messages.d.ts';
import { freshAtLogout } from '../../core/atLogout.ts';
import { atMidnight } from '../../core/atMidnight.ts';
import { Config } from '../../core/tables/Config.ts';
import { whereabouts } from '../../core/whereabouts.ts';
import { notify } from '../../core/words.ts';
import { lumo } from '../../lumo.ts';
import { ConfigProto } from '../../net/ConfigProto.ts';
import { query, request } from '../../net/request.ts';

/** An offer, with the share of that company which the player holds already. */
export type OfferRow = ShareOffer & { have_invest: number };

/** The `member_type` of a holding that was taken as a friend; it does not count towards the limit. */
const SOCIAL_INVESTOR = 2;
const BOUGHT = 721751;

/** The player's shares in other companies, what they have paid, and the shares that are for sale. */
export class InvestData {
  static InvestList: InvestRecord[] = [];
  static MyInvestList: InvestRecord[] = [];
  static DividendList: DividendRecord[] = [];
  static SellList: ShareOffer[] | null = null;
  static data_list: OfferRow[] | null = null;
  /** The last page of offers that has come, from 0. */
  static sellPage = 0;

  static {
    // Dividends are paid at midnight.
    atMidnight(() => this.InvestList.length && this.getInvestAndDividendList());
  }

  static readonly clear = freshAtLogout(this);

  static getInvestAndDividendList() {
    return query(ConfigProto.GReqInvestAndDividendList, {}, ({ invest_record, dividend_record }) => {
      this.InvestList = invest_record;
      this.DividendList = dividend_record;
      this.MyInvestList = invest_record.filter(({ member_type }) => member_type !== SOCIAL_INVESTOR);
      if (whereabouts.isRenewing) this.renewOffers();
      else this.getSellList(0);
    });
  }

  static getSellList(page: number) {
    return this.askOffers(page, (offers) => {
      if (page === 0) this.takeOffers(page, offers);
      else if (offers.length) this.takeOffers(page, joined(this.SellList ?? [], offers));
    });
  }

  /** The list stays as long as it is: it changes once all of its pages have come. */
  private static renewOffers(page = 0, known: ShareOffer[] = []): void {
    this.askOffers(page, (offers) => {
      const all = joined(known, offers);
      if (page < this.sellPage && offers.length) this.renewOffers(page + 1, all);
      else this.takeOffers(page, all);
    });
  }

  private static askOffers(page: number, answered: (offers: ShareOffer[]) => void) {
    const page_size = Number(Config.System.Load_List_Item_Num.Value);
    return request(
      ConfigProto.GReqCompanyStockSellList,
      { page, page_size },
      { answered: ({ company_stock_sell }) => answered(company_stock_sell) },
    );
  }

  private static takeOffers(page: number, offers: ShareOffer[]): void {
    this.SellList = offers;
    this.sellPage = page;
    this.LoadDataList();
    notify(lumo.FinanceCenterCommand.FINANCE_CENTER_REFRESH);
    notify(lumo.SocialInvestCommand.INVEST_DIVIDENT_REFRESH);
    notify(lumo.CompanyCommand.refresh_CompanyCapitalPanel);
  }

  static LoadDataList(): void {
    this.SellList = (this.SellList ?? []).filter(({ sell_id }) => !this.IsSellExpire(sell_id));
    this.data_list = this.SellList.map((offer) => ({
      ...offer,
      have_invest: this.getInvest(offer.company_rid)?.share ?? 0,
    }));
  }

  static IsSellExpire(sellId: number): boolean {
    const offer = this.SellList?.find(({ sell_id }) => sell_id === sellId);
    return !offer || lumo.Utils.getServerTime() > offer.end_time;
  }

  static getInvest(companyRid: number): InvestRecord | null {
    return this.InvestList.find(({ company_rid }) => company_rid === companyRid) ?? null;
  }

  /** In how many companies the investment department can hold shares. */
  static getInvestLimit(): number {
    const { DepartmentData } = lumo;
    return DepartmentData.getCurrentLevel(DepartmentData.DT_INVESTMENT)?.InvestmentNum ?? 0;
  }

  static buyCompanyStock(sell_id: number) {
    return request(
      ConfigProto.GReqBuyCompanyStock,
      { sell_id },
      {
        answered: () => {
          const { MainTaskModule, TaskKey } = lumo;
          this.getInvestAndDividendList();
          lumo.MessageTip.AddMessageInfo2Tag(BOUGHT);
          MainTaskModule.CheckFinishTask(TaskKey.investorNum);
          MainTaskModule.CheckFinishTask(TaskKey.investCash);
        },
        reads: () => this.getInvestAndDividendList(),
      },
    );
  }
}

/** Offers come and go between two pages, and push others over the edge. */
const joined = (known: ShareOffer[], offers: ShareOffer[]): ShareOffer[] => [
  ...known,
  ...offers.filter(({ sell_id }) => !known.some((one) => one.sell_id === sell_id)),
];
