import { whereabouts } from '../core/whereabouts.ts';
import { taps } from '../engine/display/TouchInput.ts';
import { report } from '../engine/report.ts';
import { clock } from '../engine/time/Clock.ts';
import { lumo } from '../lumo.ts';
import { Ahead } from './Ahead.ts';
import { Audience, newAsker } from './Audience.ts';
import { ConfigProto } from './ConfigProto.ts';
import { PATIENCE } from './hearing.ts';
import type { AnyRequest, RequestId } from './messages.ts';
import type { Asked, Failure, RequestOptions } from './options.ts';
import { onlyAsks } from './protocols.ts';

/**
 * Where a request stands, and what can come next. A **deed** is one that does not only ask. The end of
 * the session ends them all.
 */
export type State =
  /** Waits for its turn, or for a line. Next: `sent`. */
  | 'queued'
  /**
   * Next: `ended`, by its answer or a refusal. If the server leaves it out, a question has `ended` as well, but a deed is
   * `lost`. If the line breaks, a question is `queued` again, and a deed has `fallen`.
   */
  | 'sent'
  /** A deed that went with its line. It may be done, so it is not sent again. Next: `lost`, as soon as another line is open. */
  | 'fallen'
  /** A deed that may be done: the player's state is being read, and will tell. Next: `ended`. */
  | 'lost'
  /**
   * One that was refused still reads what is true. Should the good answer to a deed that has failed come after all, it is
   * `lost` until its effects have been read.
   */
  | 'ended';

/** So often a deed asks what is true, as long as the server says nothing. */
const READINGS = 3;

/** So many have been sent. */
let places = 0;
/** The newest place whose answer has come. */
let heardPlace = -1;
/** The newest that an error was meant for. The server speaks, but has not said what came of those before. */
let refusedPlace = -1;
/** Who asks what is true at this moment. */
let reader: Errand | undefined;

/** One request: what it asks for, where it stands, who waits for its answer, and what shows before that. */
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
  #state: State = 'queued';
  /** For certain. */
  isDone = false;
  /** It has still to ask what is true. */
  #isToRead = false;
  /** What it has asked for that, and how often. */
  #questions: Errand[] = [];
  #readings = 0;
  /** Among all that was ever sent. */
  place = Infinity;
  sentAt = Infinity;
  /** The next answer that it could get tells of the state up to here. */
  #answerPlace = Infinity;
  /** The line over which it went stands, and has brought no answer. */
  #isOnLine = false;
  /** Answered or failed: when, and before which place. */
  #endedAt = Infinity;
  #endedBefore = Infinity;
  /**
   * What it adds to, now and as it was sent. A **record** is what the server says of that beside the answer: of things that
   * have come into the bag, for example.
   */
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
    const { change, hold, reads, addsTo, pays } = options;
    const isQuestion = !(change || hold || reads || addsTo || pays);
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

  // ── What happens to it ─────────────────────────────────────────────────────────────────────────────────────────────

  /** Goes out. `isShared` when one before it may have added to the same, and its record may still come. */
  leave(isShared: boolean): void {
    [this.#state, this.#isOnLine] = ['sent', true];
    [this.place, this.sentAt] = [places++, clock.now()];
    this.#answerPlace = this.place;
    [this.#before, this.#isShared] = [this.#sum(), isShared];
  }

  /** The line has broken. */
  fall(): void {
    this.#isOnLine = false;
    if (this.#state === 'sent') this.#state = this.onlyAsks ? 'queued' : 'fallen';
  }

  /**
   * An answer is here, whatever that says. It may be a late one to another of those that it could be meant for. The server
   * works in order, so it is taken for the oldest after what has been answered or refused.
   */
  hear(possible: readonly Errand[]): void {
    this.#isOnLine = false;
    // A gateway answers heartbeats for a server that is busy.
    if (this.id === ConfigProto.PRO_REQ_HEARTBEAT) return;
    const later = possible.filter((one) => one.#answerPlace > Math.max(heardPlace, refusedPlace));
    const [first = this] = later.toSorted((one, other) => one.#answerPlace - other.#answerPlace);
    heardPlace = Math.max(heardPlace, first.#answerPlace);
    first.#answerPlace = this.#answerPlace;
  }

  /** The answer was good. If that was late, what is true may have been read before it was done. */
  succeed(): void {
    this.#isToRead = !this.isWaiting && !!this.options.reads;
    this.#end(this.#isToRead ? 'lost' : 'ended');
    this.isDone = true;
  }

  fail(why: Failure): void {
    this.#isToRead = why !== 'disconnected';
    if (why === 'refused') refusedPlace = Math.max(refusedPlace, this.place);
    // Whoever is still founding his company is told by the login itself. And where a window that is brought up to date gets no
    // answer, doing so again would go on for ever.
    const isClear = this.onlyAsks || this.isRenewal || lumo.LoadControl.IS_LOADING;
    this.#end(why === 'silence' && !isClear ? 'lost' : 'ended');
  }

  #end(state: State): void {
    this.#state = state;
    [this.#endedAt, this.#endedBefore] = [clock.now(), places];
  }

  /** Asks what is true. */
  read(): void {
    this.#isToRead = false;
    this.#readings++;
    [reader, this.#questions] = [this, []];
    this.audience.attempt(() => this.options.reads?.());
    reader = undefined;
  }

  /** Whoever asks for the same waits for the answer to this: another view, or a deed that asks what is true. */
  join({ audience }: Errand): Asked<object> {
    if (reader && this.onlyAsks) reader.#questions.push(this);
    return this.audience.join(audience.first);
  }

  /** What is true is here. */
  settle(): void {
    this.#state = 'ended';
    this.isDone ||= this.isSeenDone;
  }

  // ── What is known of it ────────────────────────────────────────────────────────────────────────────────────────────

  get state(): State {
    return this.#state;
  }

  /** It has to ask what is true; again while the server says nothing, for it may still be busy with what was before. */
  get isUnread(): boolean {
    const isInVain = this.#questions.length > 0 && !this.#isAsking && this.place > Math.max(heardPlace, refusedPlace);
    return this.#isToRead || (this.#state === 'lost' && isInVain && this.#readings < READINGS);
  }

  get #isAsking(): boolean {
    return this.#questions.some(({ isWaiting }) => isWaiting);
  }

  /** What is true is not here yet. */
  get isReading(): boolean {
    return this.isUnread || this.#isAsking;
  }

  /** Neither answered nor failed. */
  get isWaiting(): boolean {
    return this.#state !== 'lost' && this.#state !== 'ended';
  }

  /**
   * Also when it has failed: an error may have been meant for another, and not every server works in order. What has become of
   * a lost deed is open as long as the state is being read, for the server may only be busy.
   */
  get mayBeAnswered(): boolean {
    const isRecent = clock.now() - this.#endedAt < PATIENCE;
    // The login waits for every answer.
    return this.#isOnLine && (this.#state === 'lost' || isRecent || lumo.LoadControl.IS_LOADING);
  }

  /** Nothing more comes of it. */
  get isOver(): boolean {
    return this.#state === 'ended' && !this.isUnread && !this.mayBeAnswered && !this.#isRecordDue;
  }

  /** The server works in order: what it had to say of this is here once it has answered what was sent after the end. */
  get #isRecordDue(): boolean {
    return !!this.options.addsTo && this.place < Infinity && this.#endedBefore > heardPlace;
  }

  /** What it has added may still show, and would be taken for the work of the next. */
  get isStillAdding(): boolean {
    return this.#isRecordDue && !this.isSeenDone;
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
