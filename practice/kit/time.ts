import { type Holder, renewed } from './corner.ts';

/** In seconds, like every time that is kept or sent. */
export const MINUTE = 60;
export const HOUR = 3600;
export const DAY = 86400;

/** A company or the world: whatever has corners and knows the time. */
interface Timed extends Holder {
  readonly seconds: number;
}

/** The start of that moment's day, or of a day so many later. The client counts by this machine's midnight too. */
export function midnight(seconds: number, daysLater = 0): number {
  const date = new Date(seconds * 1000);
  return new Date(date.getFullYear(), date.getMonth(), date.getDate() + daysLater).getTime() / 1000;
}

/** A number that rises by one each midnight. */
export function dayOf(seconds: number): number {
  const date = new Date(seconds * 1000);
  return Date.UTC(date.getFullYear(), date.getMonth(), date.getDate()) / 1000 / DAY;
}

/**
 * A corner that begins anew each midnight.
 *
 *     const today = daily('poaching', () => ({ tries: 0 }));
 *     if (++today(player).tries > 3) refuse(710784);
 */
export const daily = <T extends object>(name: string, first: () => T): ((holder: Timed) => T) =>
  renewed(name, ({ seconds }: Timed) => dayOf(seconds), first);
