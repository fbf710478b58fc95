/** The scene of a podium, and in it the first three: the middle of each, where he stands, and how large his face is. */
export const PODIUM = {
  width: 658,
  height: 344,
  stepWidth: 206,
  steps: [
    { middle: 329, top: 192, face: 160 },
    { middle: 112, top: 210, face: 112 },
    { middle: 546, top: 220, face: 112 },
  ],
} as const;

/** Where the first three stand. */
export type PodiumScene =
  | 'Gala'
  | 'Stadium'
  | 'Clans'
  | 'Fair'
  | 'City'
  | 'World'
  | 'Street'
  | 'Public'
  | 'Exchange'
  | 'Islands';
