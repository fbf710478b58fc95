/*
 * Exercises the block grid through the numbers left in its cells, the places that `fits` accepts
 * and the order in which `search` tries them, and then the rounding of expansion cards. Within a
 * test the marks build up on one array, so each expectation depends on the calls above it.
 */
import { expect, test } from 'vitest';
import { expansionCards } from './costs.ts';
import { cellIndex, centreCell, fits, freeCells, IBlockBitType, mark, search } from './grid.ts';

const { None, Builded, OneR, TwoR } = IBlockBitType;
const shop = (side: number) => ({ isShop: true, width: side, height: side });
const item = (side: number) => ({ isShop: false, width: side, height: side });
const at = (col: number, row: number) => ({ col, row });

test('shops keep a cell apart and share that margin, in which anything else may stand', () => {
  const cells = freeCells();
  // Reads the first shop's last column, its margin and the column beyond.
  const edge = () => [3, 4, 5].map((col) => cells[cellIndex(col, 2)]);
  mark(cells, shop(4), at(0, 0));
  expect(edge()).toEqual([Builded, OneR, None]);
  expect([at(4, 0), at(5, 0)].map((cell) => fits(cells, shop(4), cell))).toEqual([false, true]);
  expect([at(3, 2), at(4, 2)].map((cell) => fits(cells, item(1), cell))).toEqual([false, true]);
  mark(cells, shop(4), at(5, 0));
  // Two margins overlap in column 4, so 2 + 2 gives `TwoR`; freeing the first shop takes 2 away
  // again and leaves the second shop's margin.
  expect(edge()).toEqual([Builded, TwoR, Builded]);
  mark(cells, shop(4), at(0, 0), None);
  expect(edge()).toEqual([None, OneR, Builded]);
});

// Side 3 from cell 9 ends exactly at 12. From 10 it runs over the edge, which must not wrap into
// the next row.
test.each([
  [at(9, 9), true],
  [at(10, 10), false],
  [at(10, 0), false],
  [at(-1, 0), false],
])('three by three at %o fits: %s', (cell, does) => {
  expect(fits(freeCells(), item(3), cell)).toBe(does);
});

test('the search begins at the back, or goes round its start', () => {
  const cells = freeCells();
  expect(search(cells, shop(2))).toEqual(at(0, 10));
  const found = Array.from({ length: 5 }, () => {
    const cell = search(cells, item(1), at(5, 5))!;
    mark(cells, item(1), cell);
    return cell;
  });
  expect(found).toEqual([at(5, 5), at(5, 4), at(6, 5), at(4, 5), at(5, 6)]);
  // Any place for a side of 9 would cover the cells taken in the middle.
  expect([search(cells, shop(9)), search([], item(1)), centreCell(5, 4)]).toEqual([null, null, at(3, 4)]);
});

// 1.5 × 5 × 1000 is 7500, a fraction of one card, and still costs 1.
test.each([
  { coefficient: 1500, perCell: 1000, Value2: 100_000, cards: 1 },
  // Exactly three cards, which 1.1 × 5 × 6000 / 11000 is not in floating point.
  { coefficient: 1100, perCell: 6000, Value2: 11_000, cards: 3 },
])('five more cells at $perCell cost $cards cards', ({ Value2, cards, ...rest }) => {
  const [from, to] = [2, 3].map((side) => ({ SizeWidth: side, SizeHeight: side }));
  expect(expansionCards({ from, to, rate: { Value1: 1, Value2 }, ...rest })).toBe(cards);
});
