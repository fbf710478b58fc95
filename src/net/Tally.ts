import type { RequestId } from './messages.ts';

/** Of each id the last deed that was carried out, where no record had told of it by then: that one is still to come. */
const untold = new Map<RequestId, Tally>();

/** What a deed adds to: has that moved since it was sent, a record has told of it. */
export class Tally {
  #before: unknown;
  #isAlone = true;

  constructor(
    private readonly id: RequestId,
    private readonly sum: () => unknown,
  ) {}

  begin(): void {
    this.#before = this.sum();
    this.#isAlone = untold.get(this.id)?.isProof ?? true;
  }

  /** It has been carried out, and the models know. */
  end(): void {
    if (this.isProof) untold.delete(this.id);
    else untold.set(this.id, this);
  }

  /** What was not known then, or is no longer, tells nothing. */
  get hasMoved(): boolean {
    const [before, sum] = [this.#before, this.sum()];
    return before != null && sum != null && sum !== before;
  }

  /** Nobody else can have moved it: those of one id go one after the other. */
  get isProof(): boolean {
    return this.#isAlone && this.hasMoved;
  }

  static forgetAll(): void {
    untold.clear();
  }
}
