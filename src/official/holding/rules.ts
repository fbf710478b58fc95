// What the client and the practice server reckon alike about a vote on a holder.

/** A vote as it is sent, and the side that a referendum's bonus is on. */
export enum Side {
  Agree = 1,
  Oppose = 2,
}

interface Punishment {
  ClanOfficerNumber: number;
  /** In thousandths. */
  Punishment: number;
}

/** A clan that has many officials already pays more. A part of a ticket is a whole one. */
export function referendumTickets(base: number, officers: number, rows: readonly Punishment[]): number {
  const row =
    rows.find(({ ClanOfficerNumber }) => ClanOfficerNumber === officers) ??
    rows.toSorted((a, b) => a.ClanOfficerNumber - b.ClanOfficerNumber).at(-1);
  return Math.ceil((base * (1000 + (row?.Punishment ?? 0))) / 1000);
}

/** The percentage of the bar that is the agreeing side's. Neither side ever vanishes. */
export const agreeShare = (agree: number, oppose: number): number =>
  agree + oppose ? Math.round(Math.min(95, Math.max(5, (100 * agree) / (agree + oppose)))) : 50;
