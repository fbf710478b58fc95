/*
 * Runs a paged list of stocks for one stock type, from the request to the sorted rows. Opening the
 * page or confirming a filter resets the stored pages, scrolls to the top and asks for page 1;
 * scrolling near the end asks for the next. Subclasses hand the received rows to show, which
 * filters and sorts them here. The pages are kept in BourseData by type and reset when the page
 * closes.
 */
import { Utils } from '../../../core/Utils.ts';
import { notify, text } from '../../../core/words.ts';
import type { Group } from '../../../engine/display/Group.ts';
import type { Label } from '../../../engine/kit/Label.ts';
import { Scroller } from '../../../engine/kit/Scroller.ts';
import { lumo } from '../../../lumo.ts';
import { ConfigProto } from '../../../net/ConfigProto.ts';
import { isWaiting } from '../../../net/request.ts';
import type { ComButton } from '../../../ui/controls/ComButton.ts';
import { SortTools } from '../../../ui/filter/SortTools.ts';
import type { UIOrganizeHelper } from '../../../ui/filter/UIOrganizeHelper.ts';
import type { ListBox } from '../../../ui/pieces/ListBox.tsx';
import { BourseCommand } from '../BourseCommand.ts';
import { BourseData } from '../BourseData.ts';
import { BourseModel } from '../BourseModel.ts';
import { BoursePage } from '../BoursePage.ts';
import { BoursePlateType, type BourseStockRow, BourseStockType } from '../bourseTypes.ts';
import { BourseUtil, sortKeys, sortWays } from '../BourseUtil.ts';
import { openingHours } from '../tables.ts';
import { EquityMarketPriceItem } from './EquityMarketPriceItem.ts';

const OPENING_HOURS = 420104;
/** So near the end of the list the next page is asked for. */
const LOOK_AHEAD = 200;

/** What the market and the holdings have in common: pages of stocks, sorted and filtered, with live prices. */
export abstract class EquityList extends BoursePage {
  declare lblHours: Label;
  declare lblHint: Label;
  declare btnFilter: ComButton;
  declare stocks: ListBox<BourseStockRow>;
  declare groupMine: Group;
  declare lblQuota: Label;
  declare lblLimit: Label;

  choices!: UIOrganizeHelper;

  constructor(private readonly type: BourseStockType) {
    super();
    this.initApp('Bourse/EquityMarketPriceSkin');
  }

  override onCreate(): void {
    super.onCreate();
    const { startTime, endTime } = openingHours();
    this.lblHours.text = text(OPENING_HOURS, ...Utils.dateSpan('hh:mm', startTime, endTime));
    this.stocks.rowClass = EquityMarketPriceItem;
    this.stocks.onItemTap(({ stock_id }) => notify(BourseCommand.EquityMarketTradeView, stock_id));
    this.listen(this.stocks.scroller, Scroller.CHANGE_END, this.askAtEnd);

    // The choices must be ready before startOver runs below, since the request may read its plate
    // from them.
    this.choices = new lumo.UIOrganizeHelper();
    this.choices.setDatas(BourseUtil.getFilterData());
    this.choices.addSureFilterListener(this, this.startOver);
    this.tap(this.btnFilter, () => this.choices.OpenView(this.btnFilter, 8, false));
    this.atEnd(() => {
      this.choices.onDestroy();
      BourseData.pagesOf(this.type).reset();
    });
    this.startOver();
    BourseData.checkIsShowRedSpot();
  }

  private get plate(): BoursePlateType {
    return Number(this.choices.Filter.plate);
  }

  private startOver(): void {
    BourseData.pagesOf(this.type).reset();
    this.stocks.scroller.scrollY = 0;
    this.ask(1);
  }

  private askAtEnd(): void {
    const { scrollY, maxScrollY } = this.stocks.scroller;
    const { page, isComplete } = BourseData.pagesOf(this.type);
    // With maxScrollY 1000 the next page is asked for from 800 on. ask does not raise the page
    // number itself, so without isWaiting a second scroll during the request would ask for the
    // same page again.
    if (scrollY >= maxScrollY - LOOK_AHEAD && !isComplete && !isWaiting(ConfigProto.GReqListingStockInfos))
      this.ask(page + 1);
  }

  /** The holdings come whole, since the limit counts them all. */
  private ask(page: number): void {
    const plate = this.type === BourseStockType.All ? this.plate : BoursePlateType.All;
    Object.assign(BourseData, { operPlate: plate, operStockType: this.type, operPage: page });
    BourseModel.GReqListingStockInfos(plate, this.type, page);
  }

  protected override poll(): void {
    // Once a page is loaded only the changes in price are fetched. Page 0 means that none has
    // come, so the first is asked for unless a request is under way.
    if (BourseData.pagesOf(this.type).page) BourseModel.GReqAllBourseStockVaryInfo(this.type);
    else if (!isWaiting(ConfigProto.GReqListingStockInfos)) this.ask(1);
  }

  protected override catchUp(): void {
    this.ask(BourseData.pagesOf(this.type).page || 1);
  }

  protected show(all: readonly BourseStockRow[]): void {
    // Plate 0 lets every row through. filter also makes a new array, so the sorting below leaves
    // the caller's list in its order.
    const rows = all.filter(({ plate }) => !this.plate || plate === this.plate);
    // A key whose choice has no entry in sortWays drops out; the others keep the order of
    // sortKeys.
    const sorting = sortKeys.flatMap(([key]) => {
      const way = sortWays[Number(this.choices.Sort[key])];
      return way === undefined ? [] : { key, way };
    });
    // Keys and ways are two arrays matched by index. The result is not used, so the sorter has to
    // order rows in place.
    SortTools.MoreKeysSorter(
      rows,
      sorting.map(({ key }) => key),
      sorting.map(({ way }) => way),
    );
    this.stocks.items = rows;
    BourseData.checkIsShowRedSpot();
  }
}
