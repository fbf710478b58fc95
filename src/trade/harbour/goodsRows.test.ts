/*
 * Checks which rows the two goods tabs list, in what order and with what quantities. Each case
 * runs a boat through harbourRows or warehouseRows and compares the rows in the short notation of
 * brief.
 */
import { expect, test } from 'vitest';
import {
  harbourRows,
  type Hold,
  type PortRow,
  TradeGoodsItemType,
  TradeGoodsSplitType,
  warehouseRows,
} from './goodsRows.ts';

/**
 * The defaults make an empty boat with room for 1000.
 */
const hold = (goods_id = 0, goods_num = 0, goods_type = 0): Hold => ({
  boat_id: 1,
  capacity: 1000,
  goods_id,
  goods_num,
  goods_type,
});

/**
 * Writes a heading as its name and a colon, and goods as id=quantity, with an s after the id for
 * type 1.
 */
const brief = (rows: PortRow[]): string =>
  rows
    .map((row) =>
      row.itemType === TradeGoodsItemType.split
        ? `${TradeGoodsSplitType[row.splitType]}${row.isEmpty ? ' nothing' : ''}:`
        : `${row.goods_id}${row.goods_type === 1 ? 's' : ''}=${row.is_unlock ? row.goods_num : 'locked'}`,
    )
    .join(' ');

/**
 * Out of order on purpose, with one free offer: a price of 0 must give the full hold, not a
 * division by zero.
 */
const list = [
  { goods_id: 1, type: 1, price: 50 },
  { goods_id: 1, type: 0, price: 100 },
  { goods_id: 2, type: 0, price: 0 },
  { goods_id: 3, type: 2, price: 200 },
  { goods_id: 1, type: 2, price: 150 },
];

// With 30,000 in cash, a price of 50 allows 600 and a price of 100 allows 300.
test.each([
  ['an empty boat', hold(), 30_000, 'sell: 2=1000 1s=600 1=300 buy: 3=locked 1=locked'],
  ['no cash', hold(), 0, 'sell: 2=1000 1=0 1s=0 buy: 3=locked 1=locked'],
  ['debts', hold(), -500, 'sell: 2=1000 1=0 1s=0 buy: 3=locked 1=locked'],
  ['wanted cargo', hold(1, 800), 1e6, 'buy: 1=800 3=locked sell: 1=200 2=locked 1s=locked'],
  ['smuggled cargo', hold(1, 800, 1), 1e6, 'buy: 1=800 3=locked sell: 1s=200 1=locked 2=locked'],
  ['unwanted cargo', hold(9, 10), 1e6, 'sell: 1=locked 2=locked 1s=locked buy: 3=locked 1=locked'],
])('the harbour lists for %s', (_, boat, cash, rows) => {
  expect(brief(harbourRows(boat, { list, investigate: 5 }, cash))).toBe(rows);
});

/**
 * Type 1 stands first here, yet type 0 must be listed first.
 */
const stock = [
  { goods_id: 1, type: 1, number: 50 },
  { goods_id: 1, type: 0, number: 1500 },
];

test.each([
  ['an empty boat', hold(), stock, 300, 'store nothing: load: 1=1000 1s=50'],
  ['little room', hold(1, 800), stock, 300, 'store: 1=300 load: 1=200 1s=locked'],
  ['no room', hold(2, 800), stock, 0, 'store: 2=0 load: 1=locked 1s=locked'],
  ['no stock', hold(2, 800), [], 1000, 'store: 2=800 load nothing:'],
])('the warehouse lists for %s', (_, boat, stored, room, rows) => {
  expect(brief(warehouseRows(boat, stored, room))).toBe(rows);
});
