import { clock, serverClock } from './utils/clock.ts';
import * as collections from './utils/collections.ts';
import { dates } from './utils/dates.ts';
import { layout } from './utils/layout.ts';
import * as host from './utils/host.ts';
import * as map from './utils/map.ts';
import * as money from './utils/money.ts';
import * as names from './utils/names.ts';
import { numbers } from './utils/numbers.ts';
import * as paths from './utils/paths.ts';
import { richText } from './utils/richText.ts';
import * as text from './utils/text.ts';

type All<Groups extends object[]> = Groups extends [infer First, ...infer Rest extends object[]]
  ? First & All<Rest>
  : unknown;

/** A class whose static members are the members of all groups. */
function gather<Groups extends object[]>(...groups: Groups): (new () => object) & All<Groups> {
  return Object.assign(class {}, ...groups);
}

/** The everyday operations of the whole client. A new group is one file in `utils/` and one name here. */
export class Utils extends gather(
  clock,
  collections,
  dates,
  host,
  layout,
  map,
  money,
  names,
  numbers,
  paths,
  richText,
  text,
) {
  /** The server's clock in milliseconds, as its last answer gave it. */
  static get ServerTime(): number {
    return serverClock.time;
  }

  static set ServerTime(time: number) {
    serverClock.time = time;
  }

  /** The device's clock when that answer came. */
  static get ServerTimeStamp(): number {
    return serverClock.stamp;
  }

  static set ServerTimeStamp(time: number) {
    serverClock.stamp = time;
  }
}
