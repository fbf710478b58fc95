import { corner, daily } from '../kit/index.ts';

export const socialToday = daily('island-social', () => ({ meetings: 0, banquets: 0, changes: 0 }));
/** The kinds on offer by their position; a banquet that was joined runs on past midnight. */
export const plaza = corner('island-plaza', () => ({
  offer: [] as number[],
  joined: null as { position: number; time: number } | null,
}));
