// Prices and news follow from the clock alone, so they need no keeping and are the same for everybody.
import type { StockNews, StockPoint } from '../../data/schema/messages.d.ts';
import { idsOf } from '../../src/core/shared/idsOf.ts';
import { wireScale } from '../../src/market/stocks/prices.ts';
import { diceFor, MINUTE, type Row, settingIn, table } from '../kit/index.ts';

export type Stock = Row<'Stock'>;

/** How long a sector goes one way, and its news stand. */
const SPELL = 1.5 * MINUTE;
/** A stock's own waves: their length in seconds, and how far they carry. */
const WAVES = [
  [70, 1.5],
  [22, 0.5],
  [5, 0.16],
];
const SECTOR_PULL = 1.6;
/** Prices are shown with one decimal. */
const TICK = 10;

export const pointSeconds = (): number => settingIn('System', 'Stock_Price_Change_Time');

/** Glides between chance values of −1 to 1, one every `length` seconds. */
export function wave(name: string, length: number, time: number): number {
  const step = Math.floor(time / length);
  const [from, to] = [step, step + 1].map((n) => diceFor(name, length, n).roll() * 2 - 1);
  return from + ((to - from) * (1 - Math.cos(Math.PI * (time / length - step)))) / 2;
}

const sector = (board: number, time: number): number => wave(`sector ${board}`, SPELL, time);

/** The point that holds at that time, at its wire price. */
export function quote(stock: Stock, time: number): StockPoint {
  const date_time = time - (time % pointSeconds());
  const boards = idsOf(stock.BoardId);
  const own = WAVES.reduce(
    (sum, [length, reach]) => sum + reach * wave(`stock ${stock.StockId}`, length, date_time),
    0,
  );
  const pull = boards.reduce((sum, board) => sum + (SECTOR_PULL * sector(board, date_time)) / boards.length, 0);
  const place = (1 + Math.tanh(0.8 * (own + pull))) / 2;
  const shown = stock.PriceMin + place * (stock.PriceMax - stock.PriceMin);
  return { price: Math.round((shown * wireScale) / TICK) * TICK, date_time };
}

/** A sector's news tell truly which way it is going, but not every sector has some. */
export function newsAt(time: number): StockNews[] {
  const date_time = time - (time % SPELL);
  return table('StockBoard').flatMap((board) => {
    const dice = diceFor('news', board.BoardId, date_time);
    if (!dice.chance(board.NewsRate / 1000)) return [];
    const news_content_id =
      sector(board.BoardId, date_time + SPELL) > sector(board.BoardId, date_time)
        ? dice.between(board.UpNewsStart, board.UpNewsEnd)
        : dice.between(board.DownNewsStart, board.DownNewsEnd);
    return { board_id: board.BoardId, news_content_id, date_time };
  });
}
