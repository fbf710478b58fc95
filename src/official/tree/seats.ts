import type { Election, Official } from '../../net/messages.ts';
import type { OfficialElectionState } from '../model/enums.ts';

/** The key of what a card of the tree reads in place of a countdown. */
export const NO_TIME = 741181;

/** What a card shows: the holder, the election for the seat, or nothing but its post. */
export type Seat = Official | (Partial<Election> & { official_id: number; rid?: undefined });

export interface SeatCountdown {
  label: { text: string | null };
  /** In server seconds. */
  time: number;
  status: OfficialElectionState;
}

/** Who keeps the cards' countdowns. */
export interface SeatOwner {
  pushInTimeArray(entry: SeatCountdown): void;
}

export const vacantSeat = (official_id: number): Seat => ({ people: 0, official_id });

/** The holders come first, then the seats that are being elected; the rest stay vacant. */
export function seatsOf(post: number, count: number, holders: readonly Official[], election?: Election): Seat[] {
  return Array.from(
    { length: count },
    (_, n) => holders[n] ?? (election && n - holders.length < election.people ? election : vacantSeat(post)),
  );
}
