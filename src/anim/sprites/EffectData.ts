/** One gain or loss that waits to be shown. */
export class EffectData {
  /** Whether the callback has had its turn. */
  isRunCallback = false;

  constructor(
    /** Kind of money; none where `item_id` is the key of a picture. */
    readonly gain_type: number | null,
    /** Negative for a loss. */
    readonly number: number,
    readonly callback: (() => unknown) | null = null,
    readonly item_id: number | string | null = null,
  ) {}
}
