import { pageOf } from '../core/pageOf.ts';
import { clock } from '../engine/time/Clock.ts';
import { early, lumo } from '../lumo.ts';
import { ConfigProto } from './ConfigProto.ts';
import { awaitToo, believe, doubt, forgetDoubts, readAfter } from './doubts.ts';
import type { Errand } from './Errand.ts';
import { hearing, PATIENCE } from './hearing.ts';
import type { Failure } from './options.ts';
import { close, findAsker, goOn, leave, resume, settle, underWay, waiting } from './queue.ts';
import { windowQuestions } from './windowQuestions.ts';

/** Offers a message to whoever asked for it; false when nobody did, and it is news. */
export function answerRequest(id: number, message: object): boolean {
  const { asked, oldest } = findAsker(id, message);
  if (asked) hear(asked.errand, message, oldest);
  if (asked?.errand.id === ConfigProto.PRO_REQ_HEARTBEAT) {
    hearing.heard(asked.at);
    const leftOut = underWay().flatMap(({ errand, at }) => (hearing.hasLeftOut(at) ? errand : []));
    fail(leftOut, 'silence');
    if (leftOut.some(({ mayHaveChanged }) => mayHaveChanged)) windowQuestions.loseNews();
  }
  settle();
  return asked !== undefined;
}

/** An error answer names no request. The server works in order, so it is taken to mean the oldest. */
export function refuseOldestRequest(): void {
  const [oldest] = underWay();
  if (oldest) fail([oldest.errand], 'refused');
  settle();
}

/** The session is over: all fail, and none is heard of again. */
export function abandonRequests(): void {
  hearing.forget();
  refused.clear();
  close((left) => {
    forgetDoubts();
    fail(left, 'disconnected');
  });
}

/** The other line stands: reads the player's state, and asks all questions again. */
export function resumeRequests(readAll: () => void, stateIds: ReadonlySet<number>): void {
  hearing.forget();
  fail(resume(readAll, stateIds), 'silence');
  windowQuestions.loseNews();
  settle();
}

function hear(errand: Errand, answer: { error?: number | null }, oldest = errand): void {
  const { audience, ahead, tally, options, id } = errand;
  const isLate = !waiting.includes(errand);
  if (answer.error) {
    if (isLate) return;
    fail([errand], 'refused');
    return lumo.MessageTip.AddMessageError2Tag(options.refusal ?? answer.error);
  }
  ahead.stay(oldest.ahead);
  const isKnown = tally.hasMoved;
  leave([errand]);
  believe(errand);
  if (isLate && options.reads) {
    doubt(errand, true);
    return readAfter(errand);
  }
  const before = waiting;
  const { parts } = audience;
  const isTaken = parts.some(({ outcomes }) => outcomes.answered || outcomes.shows);
  const isUnwatched = parts.some(({ view }) => view.m_bIsClose);
  const showDeeds = ahead.hideUnknown(id);
  if (!isTaken) audience.attempt(() => lumo.PushNotify.nofify(ConfigProto.getResProtocol(id), answer));
  const window = early.UpManager?.CurrentPanel;
  windowQuestions.show(errand, () =>
    audience.tell((outcomes) => {
      outcomes.shows?.(answer);
      outcomes.answered?.(answer, isKnown);
      outcomes.done?.();
      // Whoever takes it first has stored it; the others draw.
      if (outcomes.shows || outcomes.answered) showDeeds();
    }),
  );
  showDeeds();
  tally.end();
  // Nobody may have been told.
  audience.free();
  const opened = early.UpManager?.CurrentPanel;
  if (opened && opened !== window) audience.first.page = pageOf(opened);
  windowQuestions.answered(errand);
  // The view that was to play the animation is gone.
  if (isUnwatched) ahead.letGo();
  awaitToo(
    errand,
    waiting.filter((one) => !before.includes(one)),
  );
}

/** All have left the queue before the first is told: what he asks then is not to wait for the others. */
function fail(errands: readonly Errand[], why: Failure): void {
  leave(errands);
  for (const { ahead } of errands.toReversed()) ahead.takeBack();
  for (const errand of errands) {
    const { audience, mayHaveChanged, wish } = errand;
    if (why === 'refused' && !errand.isTapped) refused.set(wish, clock.now());
    // Whoever is still founding his company is told by the login itself.
    const isUnheard = why === 'silence' && mayHaveChanged && !lumo.LoadControl.IS_LOADING;
    if (isUnheard) doubt(errand);
    audience.tell((outcomes) => outcomes.failed?.(why), !isUnheard);
    if (why === 'disconnected') continue;
    windowQuestions.failed(errand, why);
    readAfter(errand);
    if (isUnheard) lumo.MainTaskModule.checkGuidedTask();
  }
  goOn();
}

/** What the client has done by itself, and the server has refused: when, by what it asked for. */
const refused = new Map<string, number>();
let isHearingNews = false;

/** News leads to a deed, it is refused, what is read then brings the same news: it ends here, until the player does it. */
export function goesInCircles({ wish, onlyAsks, isTapped }: Errand): boolean {
  return isHearingNews && !onlyAsks && !isTapped && clock.now() - (refused.get(wish) ?? -Infinity) < PATIENCE;
}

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
