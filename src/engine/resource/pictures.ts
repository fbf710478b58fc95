import type { Placeholder } from './Placeholder.ts';
import type { Texture } from './Texture.ts';

/** Asked whenever the line has lost something once more: whether to wait on. */
export type Patience = () => boolean;

/** Where pictures are found by key or address; the resource manager in the game, a table in a test. */
export interface Pictures {
  /** The picture, when it is loaded. */
  get(key: string): Texture | null;
  /** Hands over the picture, at once when it is loaded, or null when there is none to be had. */
  load(key: string, done: (texture: Texture | null) => void, options?: { patient: Patience }): void;
  /** What to paint meanwhile, if anything can stand for the picture. */
  placeholder?(key: string): Placeholder | null;
  /** Whether some are still being drawn; once they are, whoever asked is laid out again. */
  lack?(whoever: { invalidateBox(): void }): boolean;
}

let current: Pictures = { get: () => null, load: (_key, done) => done(null) };

export function pictures(): Pictures {
  return current;
}

export function usePictures(next: Pictures): void {
  current = next;
}
