import { whereabouts } from '../core/whereabouts.ts';
import { countOnce, taps } from '../engine/display/TouchInput.ts';
import { report } from '../engine/report.ts';
import { resources } from '../engine/resource/Resources.ts';
import { clock } from '../engine/time/Clock.ts';
import { early, lumo } from '../lumo.ts';
import { ConfigProto } from './ConfigProto.ts';
import { type Hold, hold, letGo } from './holds.ts';
import type { Answers, AnyRequest, RequestId, Requests } from './messages.ts';
import { onlyAsks } from './protocols.ts';

/** After so many milliseconds without an answer the server is asked whether it hears us at all. */
const DOUBT = 1000;
/** After so many it is asked whether there is still an answer to come. */
const PATIENCE = 10_000;
const HEARTBEAT = ConfigProto.PRO_REQ_HEARTBEAT;

type Some<T> = T extends Uint8Array ? T : T extends (infer Item)[] ? readonly Some<Item>[] : SomeOf<T>;
type SomeOf<T> = { [Name in keyof T]?: Some<T[Name]> };

/** The fields of a request; those that are left out do not travel. */
export type Fields<I extends RequestId> = keyof Requests[I] extends never ? Record<string, never> : SomeOf<Requests[I]>;

/**
 * Why no good answer came. After "silence" there is none to come: the server has left it out, or it fell with a line that
 * has been replaced since. "disconnected" is the end of the session.
 */
export type Failure = 'refused' | 'silence' | 'disconnected';

export interface Outcomes<Answer> {
  /** The answer has come. With `isKnown` a record has told of what it `addsTo` before: count nothing twice. */
  answered?: (answer: Answer, isKnown: boolean) => void;
  failed?: (why: Failure) => void;
  /** The waiting is over, one way or the other: runs once, before this part's `answered` or `failed`. */
  free?: () => void;
}

export interface RequestOptions<Answer> extends Outcomes<Answer> {
  /** Changes the model ahead of the answer and returns how to undo that. A late answer makes the change again. */
  change?: () => () => unknown;
  /** Held from the tap on, and let go on failure. After an answer that is up to the animation which tells of it. */
  hold?: readonly Hold[];
  /** Key of what the player reads when the answer carries an error; otherwise the error is the key. */
  refusal?: number;
  /**
   * Loads the state that this changes, in place of `answered`, and on failure: nobody knows for certain what the server
   * did, and who is refused often saw something old.
   */
  reads?: () => unknown;
  /** What the answer will add to. Has it moved since the request was sent, a record was quicker, and `isKnown` is true. */
  addsTo?: () => unknown;
  /** Asked again on purpose: one like the last that is still on its way is no double tap. */
  again?: boolean;
  /** Its answer goes on where another ended: an open window does not ask for it once more over a new line. */
  once?: boolean;
  /** Goes out whatever of its id is still on its way: `isAnswer` tells their answers apart. */
  atOnce?: boolean;
  /** Tells the answer from news that come under the same id. */
  isAnswer?: (message: Answer) => boolean;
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

/**
 * Sends a request and sees it through. An answer that nobody takes with `answered` is handled as a push.
 *
 * Those of one id go one after the other, so that each gets its own answer. One that only repeats the last is a double
 * tap: it is not sent, and whoever else asked hears the answer to the first.
 */
export function request<I extends RequestId>(
  id: I,
  fields?: NoInfer<Fields<I>>,
  then: NoInfer<RequestOptions<Answers[I]> | ((answer: Answers[I]) => void)> = {},
): Asked<Answers[I]> {
  const options = typeof then === 'function' ? { answered: then } : then;
  // The answer may be here before the second tap, and the news that lock the button after it.
  if (!options.again) countOnce();
  const asked = new Errand(build(id, fields), options as RequestOptions<object>);
  const last = waiting.findLast((errand) => errand.id === id);
  // Who is back and finds things as they were does it again, though it may have been done.
  const twin = waiting.find((errand) => errand.hasFallen && errand.id === id && errand.wish === asked.wish);
  if (twin) return twin.joined(asked);
  if (last?.wish === asked.wish && !options.again) return last.joined(asked);
  if (!isAbandoning) {
    asked.begin();
    if (!last || options.atOnce) asked.send();
  }
  return asked as Asked<Answers[I]>;
}

/** For a message that gets no answer, or only pushes. Whether it has been heard, the next heartbeat tells. */
export function send<I extends RequestId>(id: I, fields?: NoInfer<Fields<I>>): void {
  tell(build(id, fields));
}

function tell(message: AnyRequest): void {
  if (lumo.CSocket.isMending) return void untold.push(message);
  lumo.CSocket.requestWithCallback(message);
  toldAt = clock.now();
}

/** Whether a `request` of this id, and with these fields, has neither been answered nor failed yet. */
export function isWaiting<I extends RequestId>(id: I, fields: NoInfer<Fields<I>> = {} as Fields<I>): boolean {
  return waiting.some((errand) => errand.id === id && errand.asksFor(fields));
}

/** Whether any answer is still to come that somebody wants. */
export const isAsking = (): boolean => waiting.some(({ id }) => id !== HEARTBEAT);

function build(id: RequestId, fields: object = {}): AnyRequest {
  return Object.assign(lumo.ProtoBuilder.newClazz(id), fields);
}

// ── What the connection tells ──────────────────────────────────────────────────────────────────────────────────────

/** Who has neither been answered nor failed, in the order they asked. Only the first of an id has been sent. */
let waiting: Errand[] = [];
/** Whose answer may still come, in the order they were sent. */
let sent: Errand[] = [];
/** When the newest heartbeat was sent that has been answered. */
let heardOf = -Infinity;
/** When something was last sent that gets no answer. */
let toldAt = -Infinity;
/** Waits for a line, and gets no answer. */
let untold: AnyRequest[] = [];
/** Over a new line the player's state is read before he changes it: whose answers that takes. */
let reading: readonly Errand[] | null = null;
/** Whose state is to be read again, once none of the same id waits: what it changed would be overwritten. */
const unsure = new Set<Errand>();
let isAbandoning = false;
/** What was asked for an open window, by its wish. */
const behind = new WeakMap<object, Map<string, Errand>>();

/** Offers a message to whoever asked for it; false when nobody did, and it is news. */
export function answerRequest(id: number, message: object): boolean {
  sent = sent.filter((errand) => errand.mayBeAnswered);
  const asked = sent.findLast((errand) => errand.isAnsweredBy(id, message));
  asked?.answer(message);
  if (asked?.id === HEARTBEAT) {
    heardOf = asked.sentAt;
    const isLeftOut = (errand: Errand): boolean => waiting.includes(errand) && isUnanswered(errand.sentAt);
    for (const errand of sent.filter(isLeftOut)) errand.fail('silence');
  }
  settle();
  return asked !== undefined;
}

/** The server works in order: what it has not answered before a heartbeat that was sent so much later, it never will. */
export const isUnanswered = (sentAt: number): boolean => heardOf - sentAt >= PATIENCE;

/** Silence alone says nothing, as in a tunnel: only a word that the server was asked for tells what it means. */
export function askAfterAnswers(oldest = Infinity): void {
  const isDue = (since: number): boolean => clock.now() - since >= (heardOf > since ? PATIENCE : DOUBT);
  const isUnheard = toldAt > heardOf && isDue(toldAt);
  // A celebration that waits for its pictures locks the screen, and has asked for nothing yet.
  const isLocked = early.EffectManager?.m_bIsPlaying && resources.isLoading && clock.now() - heardOf >= PATIENCE;
  if (isUnheard || isLocked || [oldest, ...waiting.map(({ sentAt }) => sentAt)].some(isDue)) askForWord();
}

export const askForWord = (): unknown => request(HEARTBEAT, {}, () => {});

/**
 * An error answer names no request. The server works in order, so it is taken to mean the oldest; before a new line stands,
 * none but the login.
 */
export function refuseOldestRequest(): void {
  if (lumo.CSocket.isMending) return;
  sent.find((errand) => waiting.includes(errand))?.fail('refused');
  settle();
}

/** The session is over: all fail, the newest first so that changes are undone in turn, and none is heard of again. */
export function abandonRequests(): void {
  const fallen = waiting.toReversed();
  [waiting, sent, untold, reading, heardOf, toldAt] = [[], [], [], null, -Infinity, -Infinity];
  unsure.clear();
  // One that is asked again in `failed` would wait on into the next session.
  isAbandoning = true;
  for (const errand of fallen) errand.fail('disconnected');
  isAbandoning = false;
}

// ── A line that takes the place of another ─────────────────────────────────────────────────────────────────────────

/** Without a line nothing goes out, and over a new one no deed before the state has been read. */
const mayGoOut = (id: number): boolean => !lumo.CSocket.isMending && (!reading || onlyAsks(id));

/** Reads the player's state, and asks all questions again. */
export function resumeRequests(readState: () => void): void {
  [sent, heardOf, toldAt] = [[], -Infinity, -Infinity];
  // What comes now knows of no change that was made ahead of its answer.
  for (const errand of waiting.toReversed()) if (!onlyAsks(errand.id)) errand.takeBack();
  for (const message of untold.splice(0)) tell(message);
  reading = [];
  readState();
  sendWaiting();
  reading = [...sent];
  renewWindows();
  settle();
}

/** What was news for an open window has been lost: its questions are asked again, and the same parts hear the answers. */
function renewWindows(): void {
  const questions = lumo.UpManager.allPanels.flatMap((window) => [...(behind.get(window)?.values() ?? [])]);
  whereabouts.renew(() => questions.forEach((errand) => errand.askAgain()));
}

/** The state has been read, and tells how each deed has ended that had been sent. The others go out now. */
function settle(): void {
  if (!reading || waiting.some((errand) => reading!.includes(errand))) return;
  const fallen = waiting.filter(({ hasFallen }) => hasFallen);
  // Together: one that still waited would be sent again when another of its id has failed.
  waiting = waiting.filter((errand) => !fallen.includes(errand));
  const deeds = waiting.filter(({ id }) => !onlyAsks(id));
  reading = null;
  for (const errand of deeds) errand.showAhead();
  for (const errand of fallen) errand.fail('silence');
  sendWaiting();
}

function sendWaiting(): void {
  for (const errand of [...waiting]) {
    const isFirst = errand === waiting.find(({ id }) => id === errand.id);
    if ((isFirst || errand.options.atOnce) && !sent.includes(errand)) errand.send();
  }
}

// ── One request ────────────────────────────────────────────────────────────────────────────────────────────────────

/** What is to be done for one of those who asked. */
interface Part {
  view: Closable;
  outcomes: Outcomes<object>;
  /** The tap with which he asked: a window opens only while the player is still there. */
  moment: number;
}

/** `answer` and `fail` say what happens at its end, and in which order; the headings below, how. */
class Errand implements Asked<object> {
  /** What it asks for. Two that differ only in the moment of asking, which some of them tell, ask for the same. */
  readonly wish: string;
  /** By the clock, once its turn has come. */
  sentAt = Infinity;

  /** The model's comes first, for whoever asked last. */
  #parts: Part[];
  /** What he touched. */
  #tapped = taps.isHeard ? taps.on : null;
  #sum: unknown;
  #failedAt = Infinity;
  /** Tells a part how it has ended. */
  #end: ((outcomes: Outcomes<object>) => void) | undefined;
  #held: readonly Hold[] = [];
  #undo: (() => unknown) | undefined;

  constructor(
    private readonly message: AnyRequest,
    readonly options: RequestOptions<object>,
  ) {
    this.#parts = [{ view: {}, outcomes: { answered: options.reads, ...options }, moment: whereabouts.now() }];
    const now = lumo.Utils.getServerTime();
    const wish = JSON.stringify(message, (_, value: unknown) => (value === now ? 'now' : value));
    // Tomorrow a question has another answer.
    this.wish = this.#changesState ? wish : `${lumo.Utils.getCurDayTime(24, 0, 1)} ${wish}`;
  }

  get id(): number {
    return this.message.protocol;
  }

  /** An error may have been meant for another, and not every server works in order. The login waits for every answer. */
  get mayBeAnswered(): boolean {
    return clock.now() - this.#failedAt < PATIENCE || lumo.LoadControl.IS_LOADING;
  }

  isAnsweredBy(id: number, message: object): boolean {
    return ConfigProto.getResProtocol(this.id) === id && this.options.isAnswer?.(message) !== false;
  }

  asksFor(fields: object): boolean {
    return JSON.stringify({ ...this.message, ...fields }) === JSON.stringify(this.message);
  }

  /** Its answer fell with the line: whether it has been carried out, only the player's state can tell. */
  get hasFallen(): boolean {
    return this.sentAt < Infinity && !onlyAsks(this.id) && !mayGoOut(this.id);
  }

  send(): void {
    if (!mayGoOut(this.id)) return;
    sent.push(this);
    this.sentAt = clock.now();
    this.#attempt(() => (this.#sum = this.options.addsTo?.()));
    lumo.CSocket.requestWithCallback(this.message);
  }

  answer(answer: object): void {
    const isLate = this.#failedAt < Infinity;
    sent = sent.filter((errand) => errand !== this);
    const { error } = answer as { error?: number | null };
    if (error && !isLate) {
      this.fail('refused');
      lumo.MessageTip.AddMessageError2Tag(this.options.refusal ?? error);
    }
    if (error) return;
    if (isLate) this.#attempt(() => this.options.change?.());
    if (isLate && this.options.reads) return this.#becomeUnsure();
    let isKnown = false;
    this.#attempt(() => (isKnown = this.options.addsTo?.() !== this.#sum));
    this.#stopWaiting();
    const isTaken = this.#parts.some(({ outcomes }) => outcomes.answered);
    const isUnwatched = this.#parts.some(({ view }) => view.m_bIsClose);
    if (!isTaken) this.#attempt(() => lumo.PushNotify.nofify(ConfigProto.getResProtocol(this.id), answer));
    this.#tell(!isLate, (outcomes) => outcomes.answered?.(answer, isKnown));
    this.#noteWindow();
    // The view that was to play the animation is gone.
    if (isUnwatched) this.#letGo();
    this.#goOn();
  }

  /** The answer may have opened the window that shows it. */
  #noteWindow(): void {
    const window = lumo.UpManager.CurrentPanel;
    if (!window || !onlyAsks(this.id) || this.options.once || this.id === HEARTBEAT) return;
    const questions = behind.get(window) ?? new Map<string, Errand>();
    // The newest goes last, as it was asked.
    questions.delete(this.wish);
    behind.set(window, questions.set(this.wish, this));
  }

  askAgain(): void {
    if (waiting.some(({ wish }) => wish === this.wish)) return;
    const { isAnswer, atOnce } = this.options;
    const again = new Errand(this.message, { isAnswer, atOnce });
    again.#parts = this.#parts.map(({ view, outcomes: { answered } }) => ({
      view,
      outcomes: { answered },
      moment: whereabouts.now(),
    }));
    const isFirst = !waiting.some(({ id }) => id === this.id);
    waiting.push(again);
    if (isFirst || atOnce) again.send();
  }

  fail(why: Failure): void {
    this.#failedAt = clock.now();
    this.#undoChange();
    this.#letGo();
    this.#stopWaiting();
    // Those that still wait keep their hold.
    hold(...waiting.flatMap((errand) => errand.#held));
    this.#tell(true, (outcomes) => outcomes.failed?.(why));
    if (why !== 'disconnected') this.#becomeUnsure();
  }

  #becomeUnsure(): void {
    unsure.add(this);
    this.#goOn();
  }

  read(): void {
    this.#attempt(() => this.options.reads?.());
  }

  #stopWaiting(): void {
    waiting = waiting.filter((errand) => errand !== this);
  }

  /** The next of this id is sent. After the last, whatever silence has left open is read. */
  #goOn(): void {
    const isKin = ({ id }: Errand): boolean => id === this.id;
    const next = waiting.find(isKin);
    if (next) {
      if (!sent.includes(next)) next.send();
      return;
    }
    const open = [...unsure].filter(isKin);
    for (const errand of open) unsure.delete(errand);
    for (const errand of open) errand.read();
  }

  // ── Ahead of the answer ───────────────────────────────────────────────────────────────────────────────────────────

  /** The player sees at once what he has done, however long the request has to wait for its turn. */
  begin(): void {
    waiting.push(this);
    if (!reading || onlyAsks(this.id)) this.showAhead();
  }

  showAhead(): void {
    this.#held = this.options.hold ?? [];
    hold(...this.#held);
    this.#change();
  }

  takeBack(): void {
    this.#attempt(() => this.#undo?.());
    this.#undo = undefined;
    this.#letGo();
  }

  #change(): void {
    this.#attempt(() => (this.#undo = this.options.change?.()));
  }

  /** Later changes rest on this one: they are taken back before it, and made again after it. */
  #undoChange(): void {
    if (!this.#undo) return;
    const later = waiting.slice(waiting.indexOf(this) + 1);
    for (const errand of [this, ...later].toReversed()) errand.#attempt(() => errand.#undo?.());
    for (const errand of later) errand.#change();
  }

  #letGo(): void {
    const held = this.#held;
    this.#held = [];
    for (const name of held) this.#attempt(() => letGo(name));
  }

  // ── Double taps ───────────────────────────────────────────────────────────────────────────────────────────────────

  get #changesState(): boolean {
    const { change, hold, reads, addsTo } = this.options;
    return !!(change || hold || reads || addsTo);
  }

  /** For whoever asks the same meanwhile; a view that waits already has only tapped twice. */
  joined<Answer>(other: Errand): Asked<Answer> {
    // A tap on something else wants the answer to a question for itself.
    if (taps.isHeard && taps.on !== this.#tapped && !this.#changesState) {
      this.#parts[0] = other.#parts[0];
      this.#tapped = other.#tapped;
    } else this.#waitsHere(this.#parts[0]);
    const before = [...this.#parts];
    return {
      for: (view, part) => {
        const known = before.find((one) => one.view === view);
        if (known) this.#waitsHere(known);
        else this.for(view, part as Outcomes<object>);
      },
    };
  }

  /** Wherever the player has been in between, his tap says that he waits for the answer here. */
  #waitsHere(part: Part): void {
    if (taps.isHeard) part.moment = whereabouts.now();
  }

  // ── Windows ───────────────────────────────────────────────────────────────────────────────────────────────────────

  for(view: Closable, part: Outcomes<object> | ((answer: object) => void)): void {
    const outcomes = typeof part === 'function' ? { answered: part } : part;
    this.#parts.push({ view, outcomes, moment: whereabouts.now() });
    // Who joins after the end is told at once.
    if (view.m_bIsClose || !this.#end) return;
    outcomes.free?.();
    this.#end(outcomes);
  }

  /** One part after the other, the model's first: a view that is free again finds the answer there. */
  #tell(frees: boolean, end: (outcomes: Outcomes<object>) => void): void {
    this.#end = end;
    for (const { view, outcomes, moment } of this.#parts) {
      if (frees && !view.m_bIsClose) this.#attempt(() => outcomes.free?.(), moment);
      if (!view.m_bIsClose) this.#attempt(() => end(outcomes), moment);
    }
  }

  /** A part that throws keeps no other from running, and nothing stays held for an animation that it did not start. */
  #attempt(step: () => unknown, moment = this.#parts[0].moment): void {
    try {
      whereabouts.onBehalfOf(moment, step);
    } catch (error) {
      report(`request ${this.id}: a callback failed`, error);
      this.#letGo();
    }
  }
}
