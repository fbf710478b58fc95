// Decides who is told what, and in which order, when an answer, a refusal or nothing more comes. A deed is done with its good
// answer, however late; whether one is that gets none, `doubts.ts` decides.

import { pageOf } from '../core/pageOf.ts';
import { early, lumo } from '../lumo.ts';
import { Ahead } from './Ahead.ts';
import { ConfigProto } from './ConfigProto.ts';
import { believe, doubt, readAfter, settleDoubts } from './doubts.ts';
import type { Errand } from './Errand.ts';
import { hearing } from './hearing.ts';
import type { Failure } from './options.ts';
import { close, fallen, findAsker, giveUp, goOn, isOpen, resume, sent, strike, underWay, waiting } from './queue.ts';
import { windowQuestions } from './windowQuestions.ts';

/** Offers a message to whoever asked for it; false when nobody did, and it is news. */
export function answerRequest(id: number, message: object): boolean {
  const asked = findAsker(id, message);
  if (asked) hear(asked, message);
  if (asked?.id === ConfigProto.PRO_REQ_HEARTBEAT) {
    hearing.heard(asked.sentAt);
    fail('silence', ...underWay().filter(({ sentAt }) => hearing.hasLeftOut(sentAt)));
  }
  settle();
  return asked !== undefined;
}

/** An error answer names no request. The server works in order, so it is taken to mean the oldest. */
export function refuseOldestRequest(): void {
  fail('refused', ...underWay().slice(0, 1));
  settle();
}

/** The session is over: all fail, and none is heard of again. */
export function abandonRequests(): void {
  hearing.forget();
  close((left) => fail('disconnected', ...left));
}

/** The other line stands: reads the player's state, and asks all questions again. */
export function resumeRequests(readAll: () => void, stateIds: ReadonlySet<number>): void {
  hearing.forget();
  resume(readAll, stateIds);
  settle();
  windowQuestions.loseNews();
}

/** After each word from the server: what does it tell, and what may go by now? */
function settle(): void {
  if (isOpen()) fail('silence', ...fallen());
  goOn();
  if (isOpen()) settleDoubts(waiting);
  goOn();
}

function hear(errand: Errand, answer: { error?: number | null }): void {
  const { audience, ahead, options, id, place } = errand;
  const isLate = !waiting.includes(errand);
  const [oldest] = sent;
  strike(errand);
  if (answer.error) {
    if (isLate) return;
    fail('refused', errand);
    return lumo.MessageTip.AddMessageError2Tag(options.refusal ?? answer.error);
  }
  ahead.stay(place, oldest.place);
  const isKnown = errand.isRecorded;
  believe(errand);
  if (isLate && options.reads) {
    doubt(errand, true);
    return readAfter(errand);
  }
  const { parts } = audience;
  const isTaken = parts.some(({ outcomes }) => outcomes.answered || outcomes.shows);
  const isUnwatched = parts.some(({ view }) => view.m_bIsClose);
  const showDeeds = Ahead.hideFrom(id, place);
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
  // Nobody may have been told.
  audience.free();
  const opened = early.UpManager?.CurrentPanel;
  if (opened && opened !== window) audience.first.page = pageOf(opened);
  windowQuestions.answered(errand);
  // The view that was to play the animation is gone.
  if (isUnwatched) ahead.letGo();
}

/** All have left the queue before the first is told: what he asks then is not to wait for the others. */
function fail(why: Failure, ...errands: readonly Errand[]): void {
  if (!errands.length) return;
  giveUp(errands);
  // Whoever is still founding his company is told by the login itself. And where a window that is brought up to date gets no
  // answer, doing so again would go on for ever.
  const isLost = ({ onlyAsks, isRenewal }: Errand): boolean => !onlyAsks && !isRenewal && !lumo.LoadControl.IS_LOADING;
  const unheard = why === 'silence' ? errands.filter(isLost) : [];
  for (const errand of unheard) doubt(errand);
  // What each has changed is undone in turn.
  for (const errand of errands.toReversed()) {
    errand.ahead.takeBack();
    errand.audience.tell((outcomes) => outcomes.failed?.(why), !unheard.includes(errand));
    if (why === 'disconnected') continue;
    windowQuestions.failed(errand, why);
    readAfter(errand);
  }
  goOn();
  if (!unheard.length) return;
  windowQuestions.loseNews();
  lumo.MainTaskModule.checkGuidedTask();
}
