import { lateScreens } from '../core/lateScreens.ts';
import { report } from '../engine/report.ts';
import { clock } from '../engine/time/Clock.ts';
import { lumo } from '../lumo.ts';
import { type Hold, hold, letGo } from './holds.ts';
import type { Answers, AnyRequest, RequestId, Requests } from './messages.ts';

/** Milliseconds of silence after which a request has failed. */
const PATIENCE = 10_000;
/** So long a failed request may still be answered; a later message of its id is a push. */
const LAST_CALL = 120_000;
/** An answer's id lies so far above its request's. */
const TO_ANSWER = 100_000;

type Some<T> = T extends Uint8Array ? T : T extends (infer Item)[] ? readonly Some<Item>[] : SomeOf<T>;
type SomeOf<T> = { [Name in keyof T]?: Some<T[Name]> };

/** The fields of a request; those that are left out do not travel. */
export type Fields<I extends RequestId> = keyof Requests[I] extends never ? Record<string, never> : SomeOf<Requests[I]>;

/** Why no good answer came. "disconnected" is a lost line or a logout. */
export type Failure = 'refused' | 'silence' | 'disconnected';

export interface Outcomes<Answer> {
  /** The answer has come, be it after `failed`. */
  answered?: (answer: Answer) => void;
  failed?: (why: Failure) => void;
  /** The waiting is over, one way or the other: runs once, before `answered` or `failed`. */
  free?: () => void;
}

export interface RequestOptions<Answer> extends Outcomes<Answer> {
  /** Changes the model ahead of the answer and returns how to undo that. A late answer makes the change again. */
  change?: () => () => unknown;
  /** Held from the sending on, and let go on failure. After an answer that is up to the animation which tells of it. */
  hold?: readonly Hold[];
  /** One at a time: while another of this id is on its way, wait behind it, or do nothing at all. */
  ifBusy?: 'queue' | 'ignore';
}

/** Whatever can close before its answer comes. */
export interface Closable {
  readonly m_bIsClose?: boolean;
}

/** A request on its way. A model returns it, so that the panel that asked can add its own part. */
export interface Asked<Answer> {
  /** Runs after the model's part, and only while the view is open. */
  for(view: Closable, part: Outcomes<Answer> | ((answer: Answer) => void)): void;
}

/** Sends a request and sees it through. An answer that nobody takes with `answered` is handled as a push. */
export function request<I extends RequestId>(
  id: I,
  fields?: NoInfer<Fields<I>>,
  then: NoInfer<RequestOptions<Answers[I]> | ((answer: Answers[I]) => void)> = {},
): Asked<Answers[I]> {
  const options = typeof then === 'function' ? { answered: then } : then;
  const asked = new Errand(build(id, fields), options as RequestOptions<object>);
  const isBusy = isWaiting(id);
  if (!isAbandoning && !(isBusy && options.ifBusy === 'ignore')) {
    if (isBusy && options.ifBusy === 'queue') queued.push(asked);
    else asked.send();
  }
  return asked as Asked<Answers[I]>;
}

/** For a message that gets no answer, or only pushes: nobody waits. */
export function send<I extends RequestId>(id: I, fields?: NoInfer<Fields<I>>): void {
  lumo.CSocket.requestWithCallback(build(id, fields));
}

/** Whether a `request` of this id has neither been answered nor failed yet. */
export function isWaiting(id: RequestId): boolean {
  return [...inFlight, ...queued].some((errand) => errand.id === id);
}

function build(id: RequestId, fields: object = {}): AnyRequest {
  return Object.assign(lumo.ProtoBuilder.newClazz(id), fields);
}

// ── What the connection tells ──────────────────────────────────────────────────────────────────────────────────────

/** Each oldest first. */
let queued: Errand[] = [];
let inFlight: Errand[] = [];
let overdue: { errand: Errand; until: number }[] = [];
let isAbandoning = false;

/** An error answer names no request. The server works in order, so it is taken to mean the oldest. */
export function refuseOldestRequest(): void {
  const [oldest, another] = inFlight;
  if (another) expectLate(oldest);
  oldest?.fail('refused');
}

/** Offers a message for which the connection has no callback left; true when it was a late answer. */
export function answerLate(id: number, message: object): boolean {
  overdue = overdue.filter(({ until }) => clock.now() < until);
  const late = overdue.findLast(({ errand }) => errand.id + TO_ANSWER === id);
  late?.errand.answer(message);
  return late !== undefined;
}

/** The line is gone: all fail, the newest first so that changes are undone in turn, and none is heard of again. */
export function abandonRequests(): void {
  const open = [...inFlight, ...queued].reverse();
  [queued, inFlight, overdue] = [[], [], []];
  // One that is asked again in `failed` would wait on into the next session.
  isAbandoning = true;
  for (const errand of open) errand.fail('disconnected');
  isAbandoning = false;
  session++;
}

function expectLate(errand: Errand): void {
  overdue.push({ errand, until: clock.now() + LAST_CALL });
}

// ── One request ────────────────────────────────────────────────────────────────────────────────────────────────────

let session = 0;

class Errand implements Asked<object> {
  readonly #session = session;
  readonly #parts: { view: Closable; outcomes: Outcomes<object> }[];
  #answer: object | undefined;
  #failure: Failure | undefined;
  #held: readonly Hold[] = [];
  #undo: (() => unknown) | undefined;
  #stopClock: (() => void) | undefined;

  constructor(
    private readonly message: AnyRequest,
    private readonly options: RequestOptions<object>,
  ) {
    this.#parts = [{ view: {}, outcomes: options }];
  }

  get id(): number {
    return this.message.protocol;
  }

  for(view: Closable, part: Outcomes<object> | ((answer: object) => void)): void {
    const outcomes = typeof part === 'function' ? { answered: part } : part;
    this.#parts.push({ view, outcomes });
    // Who joins after the end is told at once.
    if (view.m_bIsClose || !(this.#answer || this.#failure)) return;
    outcomes.free?.();
    if (this.#answer) outcomes.answered?.(this.#answer);
    else if (this.#failure) outcomes.failed?.(this.#failure);
  }

  send(): void {
    // The clock runs first: should anything below throw, silence still frees and undoes.
    inFlight.push(this);
    this.#startClock();
    this.#held = this.options.hold ?? [];
    hold(...this.#held);
    this.#undo = this.options.change?.();
    lumo.CSocket.requestWithCallback(this.message, (answer) => this.answer(answer), this);
  }

  #startClock(): void {
    this.#stopClock = clock.after(PATIENCE, () => {
      // The answer may be here, and wait for its screen.
      if (lateScreens.isAwaited) {
        this.#startClock();
        return;
      }
      expectLate(this);
      this.fail('silence');
    });
  }

  answer(answer: object): void {
    if (this.#session !== session) {
      this.#handAsPush(answer);
      return;
    }
    this.#answer = answer;
    overdue = overdue.filter(({ errand }) => errand !== this);
    if (this.#failure) this.#attempt(() => this.options.change?.());
    else this.#stopWaiting();
    const takers = this.#parts.filter(({ outcomes }) => outcomes.answered);
    const isUnwatched = this.#parts.some(({ view }) => view.m_bIsClose);
    if (takers.length === 0) this.#attempt(() => this.#handAsPush(answer));
    this.#tell((outcomes) => outcomes.answered?.(answer));
    // The view that was to play the animation is gone.
    if (isUnwatched) this.#letGo();
    this.#sendNext();
  }

  fail(why: Failure): void {
    this.#failure = why;
    this.#attempt(() => this.#undo?.());
    this.#letGo();
    this.#stopWaiting();
    this.#tell((outcomes) => outcomes.failed?.(why));
    this.#sendNext();
  }

  #stopWaiting(): void {
    this.#stopClock?.();
    inFlight = inFlight.filter((errand) => errand !== this);
    this.#tell((outcomes) => outcomes.free?.());
  }

  #sendNext(): void {
    const next = queued.find(({ id }) => id === this.id);
    if (!next || inFlight.some(({ id }) => id === this.id)) return;
    queued = queued.filter((errand) => errand !== next);
    next.send();
  }

  #handAsPush(message: object): void {
    lumo.PushNotify.nofify(this.id + TO_ANSWER, message);
  }

  #tell(call: (outcomes: Outcomes<object>) => void): void {
    for (const { view, outcomes } of this.#parts) if (!view.m_bIsClose) this.#attempt(() => call(outcomes));
  }

  /** A part that throws keeps no other from running, and nothing stays held for an animation that it did not start. */
  #attempt(step: () => unknown): void {
    try {
      step();
    } catch (error) {
      report(`request ${this.id}: a callback failed`, error);
      this.#letGo();
    }
  }

  #letGo(): void {
    const held = this.#held;
    this.#held = [];
    for (const name of held) this.#attempt(() => letGo(name));
  }
}
