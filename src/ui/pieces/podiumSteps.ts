/** The scene of a podium, and on it the steps of the first three: the middle of each and where its top lies. */
export const PODIUM = {
  width: 658,
  height: 344,
  stepWidth: 206,
  steps: [
    { middle: 329, top: 168 },
    { middle: 112, top: 204 },
    { middle: 546, top: 220 },
  ],
} as const;

/** Where the steps stand. */
export type PodiumScene = 'Gala' | 'Stadium' | 'Clans' | 'Fair' | 'City' | 'Exchange' | 'Beach';
