// What client and practice server agree on.

/** How applications are treated. */
export enum ConsortiumVerify {
  RejectAll = 1,
  AcceptAll,
  Ask,
}

export enum ConsortiumEvent {
  Donation = 1,
  Gift,
}

/** What came of asking to join. */
export enum ConsortiumAdmission {
  Joined = 1,
  Applied,
  Closed,
}

/** In characters. */
export const nameFits = ({ length }: string): boolean => length >= 2 && length <= 16;
