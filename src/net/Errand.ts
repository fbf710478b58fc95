import { whereabouts } from '../core/whereabouts.ts';
import { taps } from '../engine/display/TouchInput.ts';
import { report } from '../engine/report.ts';
import { clock } from '../engine/time/Clock.ts';
import { lumo } from '../lumo.ts';
import { Ahead } from './Ahead.ts';
import { Audience, newAsker } from './Audience.ts';
import type { AnyRequest, RequestId } from './messages.ts';
import type { RequestOptions } from './options.ts';
import { onlyAsks } from './protocols.ts';

let places = 0;

/** One request: what it asks for, who waits for its answer, and what shows before that. */
export class Errand {
  readonly id: RequestId;
  readonly onlyAsks: boolean;
  /** What it asks for. Two that differ only in the moment of asking, which some of them tell, ask for the same. */
  readonly wish: string;
  /** His own deeds the player remembers; what the client does by itself he knows nothing of. */
  readonly isTapped = taps.isHeard;
  /** Nobody has asked for it: it brings up to date what is open. */
  readonly isRenewal = whereabouts.isRenewing;
  readonly audience: Audience;
  readonly ahead: Ahead;
  /** Among all that was ever sent. */
  place = Infinity;
  sentAt = Infinity;
  /** Answered or failed: when, and before which place. */
  endedAt = Infinity;
  endedBefore = Infinity;
  /** What it adds to, now and as it was sent. */
  readonly #sum = (): unknown => this.audience.attempt(() => this.options.addsTo?.());
  #before: unknown;
  /** The record of the one before it was still to come, and would be taken for its own. */
  #isShared = false;

  constructor(
    readonly message: AnyRequest,
    readonly options: RequestOptions<object>,
    asker = newAsker({ answered: options.reads, ...options }),
  ) {
    this.id = message.protocol as RequestId;
    this.onlyAsks = options.asks || onlyAsks(this.id);
    const { change, hold, reads, addsTo } = options;
    const isQuestion = !(change || hold || reads || addsTo);
    this.audience = new Audience(asker, isQuestion, (error) => {
      report(`request ${this.id}: a callback failed`, error);
      // Nothing stays held for an animation that it did not start.
      this.ahead.letGo();
    });
    this.ahead = new Ahead(options, (step) => this.audience.attempt(step));
    const now = lumo.Utils.getServerTime();
    const wish = JSON.stringify(message, (_, value: unknown) => (value === now ? 'now' : value));
    // Tomorrow a question has another answer.
    this.wish = isQuestion ? `${lumo.Utils.getCurDayTime(24, 0, 1)} ${wish}` : wish;
  }

  /** Goes out. `last` is one before it that may have added to the same, and whose record may still come. */
  leave(last?: Errand): void {
    this.place = places++;
    this.sentAt = clock.now();
    this.#before = this.#sum();
    this.#isShared = !!last && !last.isSeenDone;
  }

  end(): void {
    [this.endedAt, this.endedBefore] = [clock.now(), places];
  }

  /** A record has told of it: what it adds to has moved. What was not known then, or is no longer, tells nothing. */
  get isRecorded(): boolean {
    const [before, sum] = [this.#before, this.#sum()];
    return before != null && sum != null && sum !== before;
  }

  /** And the record was its own. */
  get isSeenDone(): boolean {
    return this.isRecorded && !this.#isShared;
  }
}
