/** What a won robbery takes of a rival. */
export const lootOf = (expectedIncome: number, rate: number): number => Math.ceil(Number(expectedIncome) / rate);
