/*
 * Keeps the market's listings and the player's trade records, and sends the requests that change
 * them. Answers are written to the static fields first and announced by a note afterwards, so a
 * view that hears the note reads the new state. Views take their data from here and do not get it
 * from the answers directly.
 */
import { freshAtLogout } from '../../core/atLogout.ts';
import type { ChipTrade, GResChipScan, GResChipScanRecord, OfferedChip } from '../../../data/schema/messages.d.ts';
import { notify, text } from '../../core/words.ts';
import { lumo } from '../../lumo.ts';
import { ConfigProto } from '../../net/ConfigProto.ts';
import { query, request } from '../../net/request.ts';
import { TradeCenterCommand } from './TradeCenterCommand.ts';

/** A chip as the bag keeps it. */
export interface HeldChip {
  item_id: number;
  expire_time?: number | null;
  is_clan?: number | null;
}

/**
 * Titles have consecutive text ids: draw kind 3 is 500300 + 3 = 500303, chip kind 2 is 721292.
 * Value 0 takes `all` instead.
 */
const DRAW_FILTER = { all: 721443, names: 500300, kinds: 33 };
const CHIP_FILTER = { all: 721444, names: 721290, kinds: 7 };
const LISTED = 730139;

/** The market where players trade the chips of public buildings for gold. */
export class TradeCenterData {
  /** Every listing that was ever scanned, by its id; the market tab picks from them. */
  static chip_trade_data = new Map<number, OfferedChip>();
  /** The newest first. */
  static ChipTradeRecordList: ChipTrade[] = [];

  /**
   * Static fields are set up from top to bottom, so those above already hold their starting values
   * when the class is handed over here.
   */
  static readonly clear = freshAtLogout(this);

  static getChipTradeData(): OfferedChip[] {
    return [...this.chip_trade_data.values()];
  }

  static getChipTradeDataByChipId(chipId: number): OfferedChip | undefined {
    return this.chip_trade_data.get(chipId);
  }

  /**
   * An entry's index equals its `value`, so callers can look up a title directly by a filter's
   * number. There is one entry more than there are kinds, for 0.
   */
  static getChipTradeFilterData(kind: 'draw' | 'chip'): { title: string; value: number }[] {
    const { all, names, kinds } = kind === 'draw' ? DRAW_FILTER : CHIP_FILTER;
    return Array.from({ length: kinds + 1 }, (_, value) => ({ title: text(value ? names + value : all), value }));
  }

  /**
   * A scan adds listings or replaces those with the same id, but removes none, whatever the
   * filter. Readers must leave out ended and unwanted ones themselves.
   */
  static getChipScan(draw_type: number, chip_index: number, page: number) {
    const shows = ({ chips }: GResChipScan): void => {
      for (const listing of chips) this.chip_trade_data.set(listing.chip_id, listing);
      notify(TradeCenterCommand.TRADE_CENTER_REFRESH);
    };
    return query(ConfigProto.GReqChipScan, { draw_type, chip_index, page }, shows);
  }

  static getChipScanRecord() {
    const shows = ({ chip_records }: GResChipScanRecord): void => {
      // `toSorted` makes a new array, so the answer keeps its own order.
      this.ChipTradeRecordList = chip_records.toSorted((a, b) => b.time - a.time);
      notify(TradeCenterCommand.Trade_Record_REFRESH);
    };
    return query(ConfigProto.GReqChipScanRecord, {}, shows);
  }

  /** The answer does not name the listing, so only one purchase is on its way at a time. */
  static buyChip(chip_id: number) {
    return request(
      ConfigProto.GReqChipBuy,
      { chip_id },
      {
        answered: () => {
          // The id comes from the call, as the answer lacks it. Without this line the sold listing
          // would stay on show until its end time, for no scan takes it out.
          this.chip_trade_data.delete(chip_id);
          notify(TradeCenterCommand.TRADE_CENTER_REFRESH);
          this.getChipScanRecord();
        },
        reads: () => this.getChipScanRecord(),
      },
    );
  }

  static ChipSellReq({ item_id, expire_time, is_clan }: HeldChip, price: number) {
    // A missing expiry is sent as 0, but the bag is asked with `undefined` in place of null.
    return request(
      ConfigProto.GReqChipSell,
      { item_id, expire_time: expire_time ?? 0, is_clan: is_clan ?? 0, price },
      {
        // Nothing is stored here: the listings are filled by scans, and the record is read anew
        // below.
        answered() {},
        done: () => lumo.MessageTip.AddMessageInfo(text(LISTED)),
        addsTo: () => lumo.BagData.GetNum(item_id, expire_time ?? undefined),
        reads: () => this.getChipScanRecord(),
      },
    );
  }
}
