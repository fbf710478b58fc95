// Who can own a company, and what a dividend comes to. The client and the practice server both go by this.

export enum HolderMemberType {
  COMPANY,
  CLAN,
  INVEST,
}

/** What a holder has done about the running call for capital. */
export enum CapitalFlag {
  Undecided,
  Joined,
  Declined,
}

/** A holder's part of a dividend; the share is in percent, the tax per mille. */
export const dividendOf = (amount: number, share: number, tax = 0): number =>
  Math.floor((amount * Math.round(share * 1000) * (1000 - tax)) / 100_000_000);

export const prestigeFor = (amount: number, rate: { Value1: number; Value2: number }): number =>
  Math.floor((amount * rate.Value1) / rate.Value2);

/** The rate is per mille of the company's cash. */
export const largestDividend = (cash: number, rate: number): number => Math.floor((cash * rate) / 1000);
