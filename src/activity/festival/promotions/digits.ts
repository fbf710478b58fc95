const MOST_DIGITS = 15;

/** A number that travels as it was typed: nothing but digits, and not too many for one. */
export const isNumber = (typed: string): boolean => new RegExp(`^\\d{1,${MOST_DIGITS}}$`).test(typed);

/** A mobile number of the mainland. */
export const isMobile = (typed: string): boolean => /^1\d{10}$/.test(typed);
