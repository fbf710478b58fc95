/** Null where the platform has none, or keeps it from this page. */
function store(): Storage | null {
  try {
    return globalThis.localStorage ?? null;
  } catch {
    return null;
  }
}

/** Texts that stay on the device between runs. Without a working store, reads give "" and writes are lost. */
export const storage = {
  read(key: string): string {
    try {
      return store()?.getItem(key) ?? '';
    } catch {
      return '';
    }
  },

  /** Whether there was room; without, the game goes on with what it has in memory. */
  write(key: string, text: string): boolean {
    try {
      store()?.setItem(key, text);
      return true;
    } catch {
      return false;
    }
  },

  remove(key: string): void {
    try {
      store()?.removeItem(key);
    } catch {}
  },
};
