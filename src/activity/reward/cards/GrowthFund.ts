/*
 * Lets the player look through three growth funds by tab, see the entries of the chosen one and
 * buy it for gold. The selected tab is the only choice kept here; the fund itself is looked up in
 * GrowthFundData each time. Buying passes through a question and a money check before the request
 * is sent, and GrowthFundRefresh then redraws the panel. On opening and on each change of tab the
 * list scrolls to the first entry that is due.
 */
import { MoneyEvent } from '../../../core/MoneyEvent.ts';
import { MoneyTypeConfig } from '../../../core/MoneyTypeConfig.ts';
import { rich, text } from '../../../core/words.ts';
import { Collection } from '../../../engine/kit/Collection.ts';
import { List } from '../../../engine/kit/List.ts';
import { lumo } from '../../../lumo.ts';
import type { ComButton } from '../../../ui/controls/ComButton.ts';
import { BasePanel } from '../../../ui/panel/BasePanel.ts';
import type { ListBox } from '../../../ui/pieces/ListBox.tsx';
import type { Rich } from '../../../ui/pieces/Rich.ts';
import type { Fund, FundEntry } from './GrowthFundData.ts';

const TEXT = { funds: 724500, buy: 724521, bought: 724522, reallyBuy: 724523 };
/**
 * The types must run from 1 without gaps, since a tab's place plus 1 is used as its type.
 */
const FUNDS = [1, 2, 3];

export interface FundTab {
  type: number;
  select: boolean;
}

/** Three funds that are bought once and pay as the company grows. */
export class GrowthFund extends BasePanel {
  declare tb_types: List;
  declare list_level: ListBox<FundEntry>;
  declare lbl_price: Rich;
  declare cb_buy: ComButton;

  readonly bgVisible = false;
  private readonly tabs = new Collection<FundTab>(FUNDS.map((type) => ({ type, select: false })));

  constructor(viewData?: unknown) {
    super(viewData);
    this.initApp('activity/GrowthFund/GrowthFundSkin');
  }

  private get fund(): Fund | undefined {
    // Undefined until the server's list has come; onrefresh then updates just the tabs.
    return lumo.GrowthFundData.FundList?.[this.tb_types.selectedIndex + 1];
  }

  override onCreate(): void {
    super.onCreate();
    this.tb_types.dataSource = this.tabs;
    const due = lumo.GrowthFundData.getRewardTypeAndIndex();
    // Set before the first onrefresh, which takes both the marked tab and the fund from it.
    this.tb_types.selectedIndex = due.type;
    this.listen(this.tb_types, List.ITEM_TAP, this.chooseFund);
    lumo.ActivityReItem.explainIn(this, this.list_level);
    this.tap(this.cb_buy, this.buy);
    this.hear(lumo.ActivityCommand.GrowthFundRefresh, () => this.onrefresh());
    this.onrefresh();
    this.scrollTo(due.index);
  }

  private chooseFund(): void {
    this.onrefresh();
    this.scrollTo(lumo.GrowthFundData.getRewardTypeAndIndex(this.tb_types.selectedIndex + 1).index);
  }

  private scrollTo(place: number): void {
    // Put off, because the callers have only just given the list its items.
    this.later(() => this.list_level.scrollToItem(place));
  }

  override onrefresh(): void {
    for (const [place, tab] of this.tabs.source.entries()) {
      tab.select = place === this.tb_types.selectedIndex;
      // The tab objects are changed in place, so the collection has to be told of it.
      this.tabs.itemUpdated(tab);
    }
    const { fund } = this;
    if (!fund) return;
    // A claimed entry is marked in place, within the same array; the copy gives the list a new one
    // at each refresh.
    this.list_level.items = [...fund.index];
    this.lbl_price.text = lumo.Utils.getRichGold() + lumo.Utils.ConvertNumberCommon(fund.price);
    this.cb_buy.whyNot = fund.bought ? text('cards.fundIsYours') : null;
    this.cb_buy.text = text(fund.bought ? TEXT.bought : TEXT.buy);
  }

  private buy(): void {
    const { fund } = this;
    if (!fund || fund.bought) return;
    // Type and price are fixed before the question appears, so the answer applies to the fund that
    // was asked about, whichever tab is selected by then.
    const { type, price } = fund;
    const pay = (): unknown =>
      lumo.MoneyManager.MoneyCheck(
        MoneyTypeConfig.MTC_GOLD,
        price,
        MoneyEvent.GrowthFundBuy,
        () => lumo.GrowthFundData.GReqBuyFund(type),
        '',
        true,
      );
    // Fund 2 takes its name from key 724502.
    const question = rich(TEXT.reallyBuy, price, text(TEXT.funds + type));
    lumo.UpManager.dialog(question, (yes) => yes && pay());
  }
}
