import { whereabouts } from '../core/whereabouts.ts';
import { taps } from '../engine/display/TouchInput.ts';
import { report } from '../engine/report.ts';
import { lumo } from '../lumo.ts';
import { Ahead } from './Ahead.ts';
import { Audience, newAsker } from './Audience.ts';
import type { AnyRequest, RequestId } from './messages.ts';
import type { RequestOptions } from './options.ts';
import { onlyAsks } from './protocols.ts';
import { Tally } from './Tally.ts';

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
  /** Where a window that is brought up to date gets no answer, doing so again would go on for ever. */
  readonly mayHaveChanged: boolean;
  readonly audience: Audience;
  readonly ahead: Ahead;
  readonly tally: Tally;

  constructor(
    readonly message: AnyRequest,
    readonly options: RequestOptions<object>,
    asker = newAsker({ answered: options.reads, ...options }),
  ) {
    this.id = message.protocol as RequestId;
    this.onlyAsks = options.asks || onlyAsks(this.id);
    this.mayHaveChanged = !this.onlyAsks && !this.isRenewal;
    const { change, hold, reads, addsTo } = options;
    const isQuestion = !(change || hold || reads || addsTo);
    this.audience = new Audience(asker, isQuestion, (error) => {
      report(`request ${this.id}: a callback failed`, error);
      // Nothing stays held for an animation that it did not start.
      this.ahead.letGo();
    });
    this.ahead = new Ahead(options, (step) => this.audience.attempt(step));
    this.tally = new Tally(this.id, () => this.audience.attempt(() => addsTo?.()));
    const now = lumo.Utils.getServerTime();
    const wish = JSON.stringify(message, (_, value: unknown) => (value === now ? 'now' : value));
    // Tomorrow a question has another answer.
    this.wish = isQuestion ? `${lumo.Utils.getCurDayTime(24, 0, 1)} ${wish}` : wish;
  }
}
