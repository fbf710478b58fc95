import { markup, rich } from '../../core/words.ts';
import { lumo } from '../../lumo.ts';
import type { GResCarOpen } from '../../net/messages.ts';

/** The `round` of the entries that are no bids. */
const CarLogMark = { Opened: -99, Sold: -100, Unsold: -101 } as const;

const TEXT = { opened: 722031, bid: 722032, sold: 722033, unsold: 722034 };
/** With so many bids the server has left out the oldest, and the opening is left out with them. */
const MOST_BIDS = 20;

export interface CarLogEntry {
  round: number;
  time: number;
  car_name: string;
  name?: string | null;
  price?: number;
}

const setting = (key: string): number => Number(lumo.Config.System[key]?.Value);

/** One car's auction as the client has followed it: the server's bids between marks of its own. */
export class CarAuctionLog {
  /** Newest first. */
  entries: CarLogEntry[] = [];
  /** To the start, and from then on to the end. */
  secondsLeft = 0;
  hasEnded = false;

  follow({ car_id, start_time, bid_time, round, price_list }: GResCarOpen): void {
    const now = lumo.Utils.getServerTime();
    const car_name = lumo.IconHelper.getCarName(car_id);
    const mark = (round: number, time: number): CarLogEntry => ({ round, car_name, time, name: price_list[0]?.name });
    const end = Math.max(start_time + setting('Npc_Car_Bid_Limit_Time'), bid_time + setting('Npc_Car_Fianl_Time'));
    this.secondsLeft = Math.max(0, (now < start_time ? start_time : end) - now);
    this.hasEnded = !this.secondsLeft;
    this.entries = price_list.map((bid) => ({ ...bid, car_name, round }));
    if (this.hasEnded) this.entries.unshift(mark(price_list.length ? CarLogMark.Sold : CarLogMark.Unsold, end));
    if (now >= start_time && price_list.length < MOST_BIDS) this.entries.push(mark(CarLogMark.Opened, start_time));
  }
}

/** As mark-up. */
export function wordsOf(entry: CarLogEntry): string {
  const { round, price = 0, car_name } = entry;
  const name = entry.name ?? '';
  if (round === CarLogMark.Opened) return rich(TEXT.opened);
  if (round === CarLogMark.Sold) return rich(TEXT.sold, name, car_name);
  if (round === CarLogMark.Unsold) return rich(TEXT.unsold, car_name);
  return rich(TEXT.bid, name, markup`<font color="#E89543">${lumo.Utils.ConvertNumberCommon(price)}</font>`);
}
