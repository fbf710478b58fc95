import type { BourseVaryEntry } from '../../../data/schema/messages.d.ts';
import type { BourseStockRow } from './bourseTypes.ts';
import { BourseUtil } from './BourseUtil.ts';

/** A list of stocks that arrives page by page. */
export class StockPages {
  rows: BourseStockRow[] = [];
  /** The page last appended, from 1. */
  page = 0;
  /** Counted in whole pages. */
  received = 0;
  isComplete = false;
  /** Rises with each reset, so that a page asked for before it can be told from those asked for since. */
  edition = 0;

  /** `again` says what the current page does when it comes once more: it is the whole list, or updates its rows. */
  constructor(
    readonly pageSize: number,
    private readonly again: 'replaces' | 'updates',
  ) {}

  reset(): void {
    Object.assign(this, { rows: [], page: 0, received: 0, isComplete: false, edition: this.edition + 1 });
  }

  take(page: number, rows: BourseStockRow[], total: number): void {
    const fresh = new Map(rows.map((row) => [row.stock_id, row]));
    if (page !== this.page) {
      // A stock that has slipped from one page to the next is listed once.
      this.rows = [...this.rows.filter(({ stock_id }) => !fresh.has(stock_id)), ...rows];
      this.page = page;
      this.received += this.pageSize;
    } else {
      this.rows = this.again === 'replaces' ? rows : this.rows.map((row) => fresh.get(row.stock_id) ?? row);
    }
    if (!rows.length) this.rows = [];
    this.isComplete = this.received >= total;
  }

  vary(entries: readonly BourseVaryEntry[]): void {
    const byId = new Map(entries.map((entry) => [entry.stock_id, entry]));
    this.rows = this.rows.map((row) => {
      const entry = byId.get(row.stock_id);
      if (!entry) return row;
      const stock_price = BourseUtil.ConvertPrice(entry.stock_price);
      return { ...row, ...entry, stock_price, stock_priceDiff: BourseUtil.changeOf(stock_price, row.close_price) };
    });
  }
}
