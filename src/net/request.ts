import { pageOf } from '../core/pageOf.ts';
import { whereabouts } from '../core/whereabouts.ts';
import type { DisplayObject } from '../engine/display/DisplayObject.ts';
import { countOnce, taps } from '../engine/display/TouchInput.ts';
import { actFor, whoActs } from '../engine/faults.ts';
import { report } from '../engine/report.ts';
import { clock } from '../engine/time/Clock.ts';
import { early, lumo } from '../lumo.ts';
import { ConfigProto } from './ConfigProto.ts';
import { hearing, PATIENCE } from './hearing.ts';
import { type Hold, hold, letGo } from './holds.ts';
import type { Answers, AnyRequest, RequestId, Requests } from './messages.ts';
import { onlyAsks } from './protocols.ts';
import { windowQuestions } from './windowQuestions.ts';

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
  /**
   * Shows what the server says, and does nothing else: stores it, draws it. It may run at any time and any number of
   * times, for what an open window shows is asked again when news has been lost.
   */
  shows?: (answer: Answer) => void;
  /**
   * Goes on from here, after `shows`: once, for whoever has asked. With `isKnown` a record has told of what it `addsTo`
   * before: count nothing twice.
   */
  answered?: (answer: Answer, isKnown: boolean) => void;
  failed?: (why: Failure) => void;
  /** It has been carried out: runs after `answered`, and after a lost answer once the state shows what it `addsTo`. */
  done?: () => void;
  /**
   * The waiting is over, one way or the other: runs once, before this part's `answered` or `failed`. After a lost answer it
   * comes last, with the word to the player.
   */
  free?: () => void;
}

export interface RequestOptions<Answer> extends Outcomes<Answer> {
  /** Changes the model ahead of the answer and returns how to undo that. A late answer makes the change again. */
  change?: () => () => unknown;
  /**
   * The questions that tell of what `change` writes. One that was sent before the answer to this may bring the old state
   * back: once that is stored the change is made again, even if this has been answered meanwhile. So it has to set a state
   * that was fixed at the tap, and may neither count nor pay.
   */
  toldBy?: readonly RequestId[];
  /** Held from the tap on, and let go on failure. After an answer that is up to the animation which tells of it. */
  hold?: readonly Hold[];
  /** Key of what the player reads when the answer carries an error; otherwise the error is the key. */
  refusal?: number;
  /**
   * Loads the state that this changes, in place of `answered`, and on failure: nobody knows for certain what the server
   * did, and who is refused often saw something old.
   */
  reads?: () => unknown;
  /**
   * What the answer will add to. Has it moved since the request was sent, a record was quicker, and `isKnown` is true. After
   * a lost answer, the same tells that it is done.
   */
  addsTo?: () => unknown;
  /** Asked again on purpose: one like the last that is still on its way is no double tap. */
  again?: boolean;
  /** Only asks, though others of its id change something. */
  asks?: boolean;
  /** Goes along with what the player does, such as the mark of what he has read: he is not told when its answer is lost. */
  aside?: boolean;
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
  // What is asked again for a window knows nothing of a button that waits.
  const kin = waiting.filter((errand) => errand.id === id && (asked.isRenewal || !errand.isRenewal));
  const last = options.again ? undefined : kin.at(-1);
  // Who is back and finds things as they were does it again, though it may have been done.
  const isTwin = ({ wish }: Errand): boolean => wish === asked.wish;
  const twin =
    kin.find((errand) => isTwin(errand) && (errand.state === 'fallen' || errand === last)) ??
    (asked.isTapped && unheard.find(isTwin));
  if (twin) return twin.joined(asked);
  if (road !== 'closed' && !goesInCircles(asked)) asked.begin();
  return asked as Asked<Answers[I]>;
}

/** What the client has done by itself, and the server has refused: when, by what it asked for. */
const refused = new Map<string, number>();

/** News leads to a deed, it is refused, what is read then brings the same news: it ends here, until the player does it. */
function goesInCircles({ wish, onlyAsks, isTapped }: Errand): boolean {
  return isHearingNews && !onlyAsks && !isTapped && clock.now() - (refused.get(wish) ?? -Infinity) < PATIENCE;
}

let isHearingNews = false;

/** Takes in what the server tells unasked. */
export function hearNews(take: () => unknown): void {
  const before = isHearingNews;
  isHearingNews = true;
  try {
    take();
  } finally {
    isHearingNews = before;
  }
}

/** Asks for what is to be seen: `shows` may run at any time, and any number of times. */
export function query<I extends RequestId>(
  id: I,
  fields: NoInfer<Fields<I>>,
  shows: (answer: NoInfer<Answers[I]>) => void,
): Asked<Answers[I]> {
  return request(id, fields, { shows });
}

/** For a message that gets no answer, or only pushes. Whether it has been heard, the next heartbeat tells. */
export function send<I extends RequestId>(id: I, fields?: NoInfer<Fields<I>>): void {
  tell(build(id, fields));
}

function tell(message: AnyRequest): void {
  if (road === 'broken') return void untold.push(message);
  lumo.CSocket.requestWithCallback(message);
  hearing.told();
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

/** What may go out. */
let road:
  | 'open'
  /** Nothing, until another line stands. */
  | 'broken'
  /** Over a new line the player's state is read before he changes it: only questions. */
  | 'reading'
  /** The session ends. One that is asked again in `failed` would wait on into the next. */
  | 'closed' = 'open';
/** Who has neither been answered nor failed, in the order they asked. */
let waiting: Errand[] = [];
/** Whose answer may still come, in the order they were sent. Some have failed meanwhile. */
let sent: Errand[] = [];
/** Gets no answer, and waits for a line. */
let untold: AnyRequest[] = [];
/** Deeds whose answer has been given up, until the state has been read that may tell how they have ended. */
let unheard: Errand[] = [];
/** The ids of the requests whose answers tell the player's state. */
let stateIds: ReadonlySet<number> = new Set();

/** Offers a message to whoever asked for it; false when nobody did, and it is news. */
export function answerRequest(id: number, message: object): boolean {
  sent = sent.filter((errand) => errand.mayBeAnswered);
  const asked = sent.findLast((errand) => errand.isAnsweredBy(id, message));
  asked?.answer(message);
  if (asked?.id === HEARTBEAT) {
    hearing.heard(asked.sentAt);
    const leftOut = waiting.filter(({ sentAt }) => hearing.hasLeftOut(sentAt));
    // A deed asks how it has ended, and is not to wait for the answer to a question that has failed with it.
    for (const errand of leftOut.toSorted((a, b) => Number(b.onlyAsks) - Number(a.onlyAsks))) errand.fail('silence');
    if (leftOut.some(({ mayHaveChanged }) => mayHaveChanged)) windowQuestions.loseNews();
  }
  settle();
  return asked !== undefined;
}

/** Also for whoever waits since `oldest` without a request of ours. */
export function askAfterAnswers(oldest = Infinity): void {
  if (hearing.isDoubtful([oldest, ...waiting.map(({ sentAt }) => sentAt)])) askForWord();
}

export const askForWord = (): unknown => request(HEARTBEAT, {}, () => {});

/** An error answer names no request. The server works in order, so it is taken to mean the oldest. */
export function refuseOldestRequest(): void {
  sent.find((errand) => waiting.includes(errand))?.fail('refused');
  settle();
}

/** The state has been read: where it shows what they have done, their windows go on. Else the player had better look. */
function tellOfUnheard(): void {
  if (unheard.map((errand) => errand.isBeingRead()).includes(true)) return;
  const ended = unheard.splice(0);
  if (!ended.length) return;
  for (const errand of ended) errand.free();
  const doubtful = ended.filter((errand) => !errand.isSeenDone());
  lumo.UpManager.renewCurrentPanel();
  if (doubtful.some(({ isTapped, options }) => isTapped && !options.aside))
    lumo.MessageTip.AddMessageInfo2Tag('request.unheard');
}

/** The session is over: all fail, the newest first so that changes are undone in turn, and none is heard of again. */
export function abandonRequests(): void {
  const [ending, silent] = [waiting.toReversed(), unheard];
  [waiting, sent, untold, unheard] = [[], [], [], []];
  hearing.forget();
  refused.clear();
  road = 'closed';
  for (const errand of silent) errand.free();
  for (const errand of ending) errand.fail('disconnected');
  road = 'open';
}

// ── A line that takes the place of another ─────────────────────────────────────────────────────────────────────────

/** The line has broken, and another is to take its place. */
export function interruptRequests(): void {
  [road, sent] = ['broken', []];
  for (const errand of waiting) errand.fall();
}

/** The other line stands: reads the player's state, and asks all questions again. */
export function resumeRequests(readState: () => void, ids: ReadonlySet<number>): void {
  hearing.forget();
  // What comes now knows of no change that was made ahead of its answer.
  for (const errand of waiting.toReversed()) if (!errand.onlyAsks) errand.takeBack();
  [road, stateIds] = ['reading', ids];
  for (const message of untold.splice(0)) tell(message);
  readState();
  sendWaiting();
  windowQuestions.loseNews();
  settle();
}

function settle(): void {
  if (road === 'reading' && !waiting.some(({ id }) => stateIds.has(id))) openRoad();
  tellOfUnheard();
}

/** The state has been read, and tells how each deed has ended that had fallen. The others go out now. */
function openRoad(): void {
  road = 'open';
  const fallen = waiting.filter((errand) => errand.state === 'fallen');
  waiting = waiting.filter((errand) => !fallen.includes(errand));
  for (const errand of waiting) if (!errand.onlyAsks) errand.showAhead();
  for (const errand of fallen) errand.fail('silence');
  sendWaiting();
}

function sendWaiting(): void {
  for (const errand of [...waiting]) errand.send();
}

// ── One request ────────────────────────────────────────────────────────────────────────────────────────────────────

/** What is to be done for one of those who asked. */
interface Part {
  view: Closable;
  outcomes: Outcomes<object>;
  /** The tap with which he asked: a window opens only while the player is still there. */
  moment: number;
  /** With whom he asked: one that has only been joined may be another page's. */
  asker: Errand;
}

/** What was not known, or is no longer, tells nothing. */
const hasMoved = (before: unknown, now: unknown): boolean => before != null && now != null && now !== before;

/** `answer` and `fail` say what happens at its end, and in which order; the headings below, how. */
class Errand implements Asked<object> {
  /** What it asks for. Two that differ only in the moment of asking, which some of them tell, ask for the same. */
  readonly wish: string;
  /** Where it stands. */
  state:
    /** It waits for its turn, for a line, or until the player's state is known. */
    | 'queued'
    | 'sent'
    /** A deed whose answer fell with its line: whether it has been carried out, only the player's state can tell. */
    | 'fallen' = 'queued';
  sentAt = Infinity;

  /** The model's comes first, for whoever asked last. */
  #parts: Part[];
  /** What he touched. */
  #tapped = taps.isHeard ? taps.on : null;
  /** His own deeds he remembers; what the client does by itself he knows nothing of. */
  readonly isTapped = taps.isHeard;
  /** Nobody has asked for it: it brings up to date what is open. */
  readonly isRenewal = whereabouts.isRenewing;
  /** Where the answer shows. */
  page = pageOf(whoActs());
  /** What he has touched on that page, which stood already. */
  #askedOn = this.isTapped && this.page?.contains(taps.on as DisplayObject | null) ? (taps.on as DisplayObject) : null;
  /** What others have asked meanwhile, and this answers as well. */
  #joined: Errand[] = [];
  #sum: unknown;
  /** Others of its id that went out, or had not been heard of, meanwhile. */
  #rivals: Errand[] = [];
  #failedAt = Infinity;
  /** A late answer or the state has said so; its windows go on once all of the state has been read. */
  #isDone = false;
  /** Whoever asked may ask again. */
  #isFree = false;
  /** Tells a part how it has ended. */
  #end: ((outcomes: Outcomes<object>) => void) | undefined;
  #held: readonly Hold[] = [];
  #undo: (() => unknown) | undefined;
  /** Deeds that were sent after this and answered before it: it may tell how things stood before them. */
  #overtakenBy: Errand[] = [];
  /** Whose state is to be read after the last of this id, whose change would be overwritten. */
  #unsure: Errand[] = [];
  /** What was on its way when its state began to be read. */
  #readBy: Errand[] | undefined;

  constructor(
    private readonly message: AnyRequest,
    readonly options: RequestOptions<object>,
  ) {
    const outcomes = { answered: options.reads, ...options };
    this.#parts = [{ view: {}, outcomes, moment: whereabouts.now(), asker: this }];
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

  get onlyAsks(): boolean {
    return this.options.asks || onlyAsks(this.id);
  }

  /** Where a window that is brought up to date gets no answer, doing so again would go on for ever. */
  get mayHaveChanged(): boolean {
    return !this.onlyAsks && !this.isRenewal;
  }

  get #mayGoOut(): boolean {
    return this.state !== 'fallen' && (road === 'open' || (road === 'reading' && this.onlyAsks));
  }

  /** As soon as it may: those of one id go one after the other. */
  send(): void {
    if (this.state !== 'queued' || !this.#mayGoOut) return;
    const first = waiting.find((errand) => errand.id === this.id && errand.#mayGoOut);
    if (first !== this && !this.options.atOnce) return;
    [this.state, this.sentAt] = ['sent', clock.now()];
    sent.push(this);
    this.#attempt(() => (this.#sum = this.options.addsTo?.()));
    if (!this.onlyAsks) for (const errand of unheard) if (errand.id === this.id) this.#follows(errand);
    lumo.CSocket.requestWithCallback(this.message);
  }

  /** Its line has broken. */
  fall(): void {
    if (this.state !== 'sent') return;
    [this.state, this.sentAt] = [this.onlyAsks ? 'queued' : 'fallen', Infinity];
    this.#overtakenBy = [];
  }

  answer(answer: object): void {
    const isLate = this.#failedAt < Infinity;
    const before = sent.slice(0, sent.indexOf(this));
    sent = sent.filter((errand) => errand !== this);
    const { error } = answer as { error?: number | null };
    if (error && !isLate) {
      this.fail('refused');
      lumo.MessageTip.AddMessageError2Tag(this.options.refusal ?? error);
    }
    if (error) return;
    for (const question of before) if (this.#isToldBy(question)) question.#overtakenBy.push(this);
    if (isLate) this.#change();
    if (isLate) unheard = unheard.filter((errand) => errand !== this);
    if (isLate && this.options.reads) {
      this.#isDone = true;
      unheard.push(this);
      return this.#becomeUnsure();
    }
    let isKnown = false;
    this.#attempt(() => (isKnown = hasMoved(this.#sum, this.options.addsTo?.())));
    this.#stopWaiting();
    const isTaken = this.#parts.some(({ outcomes }) => outcomes.answered || outcomes.shows);
    const isUnwatched = this.#parts.some(({ view }) => view.m_bIsClose);
    const showDeeds = this.#hideDeeds();
    if (!isTaken) this.#attempt(() => lumo.PushNotify.nofify(ConfigProto.getResProtocol(this.id), answer));
    const window = early.UpManager?.CurrentPanel;
    const tell = (): void =>
      this.#tell((outcomes) => {
        outcomes.shows?.(answer);
        outcomes.answered?.(answer, isKnown);
        outcomes.done?.();
        // Whoever takes it first has stored it; the others draw.
        if (outcomes.shows || outcomes.answered) showDeeds();
      });
    if (!this.isRenewal || !this.page) tell();
    else if (!this.#isOutdone) lumo.UpManager.undisturbed(this.page, tell);
    showDeeds();
    // Nobody may have been told.
    this.free();
    const opened = early.UpManager?.CurrentPanel;
    if (opened && opened !== window) this.page = pageOf(opened);
    if (this.onlyAsks) for (const question of this.#ofEachPage) windowQuestions.answered(question);
    // The view that was to play the animation is gone.
    if (isUnwatched) this.#letGo();
    this.#goOn();
  }

  // ── For a window that shows the answer ────────────────────────────────────────────────────────────────────────────

  /** Its own page first, and then any other that has asked the same. */
  get #ofEachPage(): Errand[] {
    return [this, ...this.#joined.filter(({ page }) => page !== this.page)];
  }

  get isForShow(): boolean {
    return this.onlyAsks && this.#parts.some(({ outcomes }) => outcomes.shows);
  }

  /** What the player asks himself takes its place. */
  get #isOutdone(): boolean {
    return waiting.some(({ id, page, isRenewal }) => id === this.id && page === this.page && !isRenewal);
  }

  /** What its own views want: another page that has asked the same asks again for itself. */
  get #ofItsPage(): Part[] {
    const others = this.#ofEachPage.slice(1).map(({ page }) => page);
    return this.#parts.slice(1).filter(({ view, asker }) => !others.includes(pageOf(view) ?? asker.page));
  }

  /** Its page waits for that already. */
  get #isAskedAgain(): boolean {
    return waiting.some(({ wish, page }) => wish === this.wish && page === this.page);
  }

  renew(): void {
    if (this.#isOutdone || this.#isAskedAgain) return;
    const { isAnswer, atOnce, asks } = this.options;
    const again = new Errand(this.message, { isAnswer, atOnce, asks });
    again.page = this.page;
    again.#parts = [this.#parts[0], ...this.#ofItsPage].map(({ view, outcomes: { shows } }) => ({
      view,
      outcomes: { shows },
      moment: whereabouts.now(),
      asker: again,
    }));
    again.begin();
  }

  retry(): void {
    if (this.#isOutdone || this.#isAskedAgain) return;
    const again = new Errand(this.message, this.options);
    again.page = this.page;
    again.#askedOn = this.#askedOn;
    // Whoever tapped elsewhere to go on from there is no longer there.
    const [latest] = this.#parts;
    const [model] = latest.asker.page === this.page ? [latest] : again.#parts;
    again.#parts = [model, ...this.#ofItsPage].map((part) => ({ ...part, moment: whereabouts.now(), asker: again }));
    again.begin();
  }

  fail(why: Failure): void {
    this.#failedAt = clock.now();
    if (why === 'refused' && !this.isTapped) refused.set(this.wish, this.#failedAt);
    // It has added to nothing.
    if (why === 'refused')
      for (const rival of this.#rivals) rival.#rivals = rival.#rivals.filter((one) => one !== this);
    this.#undoChange();
    this.#letGo();
    this.#stopWaiting();
    // Those that still wait keep their hold.
    hold(...waiting.flatMap((errand) => errand.#held));
    // Whoever is still founding his company is told by the login itself.
    const isUnheard = why === 'silence' && this.mayHaveChanged && !lumo.LoadControl.IS_LOADING;
    if (isUnheard) unheard.push(this);
    this.#tell((outcomes) => outcomes.failed?.(why), !isUnheard);
    if (why !== 'disconnected') this.#tellWhatIsMissing(why);
    if (why !== 'disconnected') this.#becomeUnsure();
    if (isUnheard) lumo.MainTaskModule.checkGuidedTask();
  }

  /** The window says what it lacks. Elsewhere the player is told if he has asked, unless somebody has his own word for it. */
  #tellWhatIsMissing(why: Failure): void {
    if (!this.onlyAsks || this.isRenewal) return;
    const isToldOf = !this.isForShow && this.#parts.some(({ outcomes }) => outcomes.failed);
    if (isToldOf) return;
    const questions = this.#ofEachPage.filter((question) => question.page && !question.#isOutdone);
    for (const question of questions) {
      if (why === 'refused' && question.#isStillThere) windowQuestions.refused(question);
      else windowQuestions.failed(question);
    }
    if (!questions.length && !this.#isOutdone && this.isTapped && why === 'silence')
      lumo.MessageTip.AddMessageInfo2Tag('request.unanswered');
  }

  /** He sees what he saw as he asked, and a refusal is his answer. Else the page has turned to what it lacks now. */
  get #isStillThere(): boolean {
    let at = this.#askedOn;
    while (at && at !== this.page && at.visible) at = at.parent;
    return at !== null && at === this.page;
  }

  /** A button that is free before the player has been told how it stands would be tapped again. */
  free(): void {
    if (this.#isFree) return;
    this.#isFree = true;
    for (const part of this.#parts) this.#free(part);
  }

  /** Whether something is still on its way that may tell. What is asked for later, as the prices are time and again, is not. */
  isBeingRead(): boolean {
    this.#readBy ??= waiting.filter(({ id }) => id !== HEARTBEAT);
    return this.#readBy.some((errand) => waiting.includes(errand));
  }

  /** Tells the windows if the state shows that it has been carried out. */
  isSeenDone(): boolean {
    this.#noteWhetherDone();
    if (this.#isDone) this.#tell((outcomes) => outcomes.done?.());
    return this.#isDone;
  }

  /** What another may have added to as well tells of neither. */
  #noteWhetherDone(): void {
    this.#attempt(() => {
      const sum = this.options.addsTo?.();
      this.#isDone ||= hasMoved(this.#sum, sum) && !this.#rivals.some(({ options }) => options.addsTo?.() === sum);
    });
  }

  /** Goes out while nobody knows yet how that one has ended. */
  #follows(errand: Errand): void {
    errand.#noteWhetherDone();
    if (errand.#isDone) return;
    errand.#rivals.push(this);
    this.#rivals.push(errand);
  }

  #becomeUnsure(): void {
    this.#unsure.push(this);
    this.#goOn();
  }

  #stopWaiting(): void {
    waiting = waiting.filter((errand) => errand !== this);
  }

  /** The next of this id is sent. After the last, whatever silence has left open is read. */
  #goOn(): void {
    const unsure = this.#unsure.splice(0);
    const next = waiting.find(({ id }) => id === this.id);
    if (next) next.#unsure.push(...unsure);
    else for (const errand of unsure) errand.#read();
    sendWaiting();
  }

  #read(): void {
    this.#readBy = undefined;
    this.#attempt(() => this.options.reads?.());
  }

  // ── Ahead of the answer ───────────────────────────────────────────────────────────────────────────────────────────

  /** The player sees at once what he has done, however long the request has to wait for its turn. */
  begin(): void {
    waiting.push(this);
    if (road !== 'reading' || this.onlyAsks) this.showAhead();
    this.send();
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

  #isToldBy({ id }: Errand): boolean {
    const questions: readonly number[] = this.options.toldBy ?? [];
    return questions.includes(id);
  }

  /** Takes back what this answer may know nothing of, while it is stored. Gives how to show that again. */
  #hideDeeds(): () => void {
    const deeds = [...this.#overtakenBy, ...waiting.filter((deed) => deed.#undo && deed.#isToldBy(this))];
    for (const deed of deeds.toReversed()) deed.#attempt(() => deed.#undo?.());
    return () => {
      for (const deed of deeds.splice(0)) deed.#change();
    };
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
      const [{ outcomes: before }] = this.#parts;
      const [latest] = other.#parts;
      // What is to be seen is stored all the same, and before a view draws it.
      this.#parts[0] = { ...latest, outcomes: { shows: before.shows, ...latest.outcomes } };
      this.#tapped = other.#tapped;
    } else this.#waitsHere(this.#parts[0]);
    const ofItsPage = this.#joined.find(({ page }) => page && page === other.page);
    const question = ofItsPage?.joined<object>(other) ?? other;
    if (!ofItsPage) this.#joined.push(other);
    const before = [...this.#parts];
    return {
      for: (view, part) => {
        question.for(view, part as Outcomes<object>);
        const known = before.find((one) => one.view === view);
        if (known) this.#waitsHere(known);
        else this.for(view, part as Outcomes<object>, other);
      },
    };
  }

  /** Wherever the player has been in between, his tap says that he waits for the answer here. */
  #waitsHere(part: Part): void {
    if (taps.isHeard) part.moment = whereabouts.now();
  }

  // ── Windows ───────────────────────────────────────────────────────────────────────────────────────────────────────

  for(view: Closable, part: Outcomes<object> | ((answer: object) => void), asker: Errand = this): void {
    const outcomes = typeof part === 'function' ? { answered: part } : part;
    this.page ??= pageOf(view);
    this.#parts.push({ view, outcomes, moment: whereabouts.now(), asker });
    // Who joins after the end is told at once.
    if (view.m_bIsClose || !this.#end) return;
    if (this.#isFree) outcomes.free?.();
    this.#end(outcomes);
  }

  /** One part after the other, the model's first: a view that is free again finds the answer there. */
  #tell(end: (outcomes: Outcomes<object>) => void, frees = !this.#isFree): void {
    this.#end = end;
    this.#isFree ||= frees;
    for (const part of this.#parts) {
      if (frees) this.#free(part);
      if (!part.view.m_bIsClose) this.#attempt(() => end(part.outcomes), part.moment);
    }
  }

  #free({ view, outcomes, moment }: Part): void {
    if (!view.m_bIsClose) this.#attempt(() => outcomes.free?.(), moment);
  }

  /** A part that throws keeps no other from running, and nothing stays held for an animation that it did not start. */
  #attempt(step: () => unknown, moment = this.#parts[0].moment): void {
    try {
      actFor(this.page, () => whereabouts.onBehalfOf(moment, step));
    } catch (error) {
      report(`request ${this.id}: a callback failed`, error);
      this.#letGo();
    }
  }
}
