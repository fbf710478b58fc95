/*
 * Shows the shares on sale and keeps the list true while time passes. Opening it asks InvestData
 * for the holdings, whose answer leads on to the offers; when those have come, a refresh
 * notification makes the view read InvestData again. A timer takes out offers that have ended, and
 * scrolling to the bottom asks for the next page.
 */
import type { Stop } from '../../core/chores.ts';
import { Config } from '../../core/tables/Config.ts';
import { rich, text } from '../../core/words.ts';
import type { Label } from '../../engine/kit/Label.ts';
import { Scroller } from '../../engine/kit/Scroller.ts';
import { lumo } from '../../lumo.ts';
import { ConfigProto } from '../../net/ConfigProto.ts';
import { isWaiting } from '../../net/request.ts';
import { BasePanel } from '../../ui/panel/BasePanel.ts';
import type { ListBox } from '../../ui/pieces/ListBox.tsx';
import type { Rich } from '../../ui/pieces/Rich.ts';
import { FinanceCenterCommand } from './FinanceCenterCommand.ts';
import { explainLimit, FinanceCenterInfoItem } from './FinanceCenterInfoItem.ts';
import { InvestData, type OfferRow } from './InvestData.ts';

const HOLDINGS = 721604;
const RULES = 721710;

/** The shares that other companies offer for gold. */
export class FinanceCenterView extends BasePanel {
  declare lbl_explain1: Rich;
  declare lbl_explain2: Rich;
  declare lbl_explain3: Rich;
  declare lbl_explain4: Rich;
  declare lbl_explain5: Rich;
  declare invest_num_tip: Label;
  declare offers: ListBox<OfferRow>;
  declare lbl_empty: Label;

  private stopWatching: Stop | null = null;

  constructor() {
    super();
    this.initApp('FinanceCenter/FinanceCenterViewSkin');
  }

  override onCreate(): void {
    super.onCreate();
    this.offers.rowClass = FinanceCenterInfoItem;
    // Listening starts before the request below, so its notification finds the view ready.
    this.hear(FinanceCenterCommand.FINANCE_CENTER_REFRESH, this.showOffers);
    this.tap(this.invest_num_tip, explainLimit);
    this.listen(this.offers.scroller, Scroller.CHANGE_END, this.fetchAtEnd);
    this.lbl_explain1.text = rich(RULES + 1, Config.CompanySystem.Angel_Sell_Share_Start_Level.Value);
    for (const n of [2, 3, 4, 5] as const) this[`lbl_explain${n}`].text = rich(RULES + n);
    InvestData.getInvestAndDividendList();
    lumo.MainTaskModule.ReqTaskFinishByKey(lumo.TaskKey.openStockCenterView);
  }

  override onrefresh(): void {
    // data_list is null until a first answer has come; drawing then would show an empty list as if
    // nobody sold.
    if (InvestData.data_list) this.showOffers();
  }

  private showOffers(): void {
    this.invest_num_tip.text = text(HOLDINGS, InvestData.MyInvestList.length, InvestData.getInvestLimit());
    this.offers.items = stillOpen(InvestData.data_list ?? []);
    // The old timer has to stop before a new one starts, or each refresh would leave one more
    // running. An empty list needs none.
    this.stopWatching?.();
    this.stopWatching = this.offers.items.length ? this.every(1000, this.dropEnded) : null;
  }

  private dropEnded(): void {
    const { items } = this.offers;
    // Rebuilds the list when something has ended, and otherwise leaves the rows alone.
    if (stillOpen(items).length < items.length) this.showOffers();
  }

  private fetchAtEnd(): void {
    const { scrollY, maxScrollY } = this.offers.scroller;
    // Asks for nothing before the first page has come, more than one unit above the bottom, or
    // while a page is on its way, which would fetch the same page twice.
    if (!InvestData.SellList || scrollY < maxScrollY - 1 || isWaiting(ConfigProto.GReqCompanyStockSellList)) return;
    InvestData.getSellList(InvestData.sellPage + 1);
  }
}

const stillOpen = (offers: readonly OfferRow[]): OfferRow[] =>
  offers.filter(({ end_time }) => end_time > lumo.Utils.getServerTime());
