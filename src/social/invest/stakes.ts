/** What a player can do with a friend's offer; the two investments are sent by these numbers. */
export enum StakeKind {
  Ignore,
  Normal,
  Special,
}

interface Terms {
  NormalInvestment: number;
  NormalRate: number;
  SpecialInvestment: number;
  SpecialRate: number;
}

/** What is put in, and how many per cent of it come back. */
export function stakeOf(terms: Terms, kind: StakeKind): { gold: number; rate: number } {
  if (kind === StakeKind.Normal) return { gold: terms.NormalInvestment, rate: terms.NormalRate };
  if (kind === StakeKind.Special) return { gold: terms.SpecialInvestment, rate: terms.SpecialRate };
  return { gold: 0, rate: 0 };
}
