/** What is still being made while the game is played. */
export interface LateFiles {
  /** The resource list, as far as it tells of these names by now. */
  listOf(names: string[]): object;
  /** Where the file of an address lies; null while it is on its way, and undefined for all other addresses. */
  find(address: string): string | null | undefined;
  /** Nobody plays here any more. */
  close(): void;
}
