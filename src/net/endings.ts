// Decides who is told what, and in which order, when an answer, a refusal or nothing more comes. A deed is done with its good
// answer, also with one that comes up to ten seconds after it was given up, or while the player's state is still being read;
// none comes over another line. Without one it is done if that state shows that what it `addsTo` has moved, and nothing before
// it can have done that. Otherwise nobody knows, and the player is told to look.

import { pageOf } from '../core/pageOf.ts';
import { early, lumo } from '../lumo.ts';
import { Ahead } from './Ahead.ts';
import { ConfigProto } from './ConfigProto.ts';
import type { Errand } from './Errand.ts';
import { hearing } from './hearing.ts';
import type { Failure } from './options.ts';
import { answerable, close, goOn, inState, isOpen, resume, waiting } from './queue.ts';
import { windowQuestions } from './windowQuestions.ts';

/** Offers a message to whoever asked for it; false when nobody did, and it is news. */
export function answerRequest(id: number, message: object): boolean {
  const possible = answerable().filter(
    (errand) => ConfigProto.getResProtocol(errand.id) === id && errand.options.isAnswer?.(message) !== false,
  );
  const asked = possible.at(-1);
  if (asked) hear(asked, message, possible);
  if (asked?.id === ConfigProto.PRO_REQ_HEARTBEAT) {
    hearing.heard(asked.sentAt);
    fail('silence', ...inState('sent').filter(({ sentAt }) => hearing.hasLeftOut(sentAt)));
  }
  settle();
  return asked !== undefined;
}

/** An error answer names no request. The server works in order, so it is taken to mean the oldest. */
export function refuseOldestRequest(): void {
  const oldest = answerable().find(({ isWaiting }) => isWaiting);
  if (oldest) fail('refused', oldest);
  settle();
}

/** The session is over: all fail, and none is heard of again. */
export function abandonRequests(): void {
  hearing.forget();
  close((left) => {
    for (const { state, audience } of left) if (state === 'lost') audience.free();
    fail('disconnected', ...left.filter(({ isWaiting }) => isWaiting));
  });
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
  if (isOpen()) fail('silence', ...inState('fallen'));
  goOn();
  if (isOpen()) settleLost();
  goOn();
}

/**
 * Once the state is here, and the open windows show it, those of each deed go on where it is done. Else the player had better
 * look, and is told so once for all.
 */
function settleLost(): void {
  const lost = inState('lost');
  if (!lost.length || lost.some(({ isReading }) => isReading) || waiting().some(({ isRenewal }) => isRenewal)) return;
  for (const errand of lost) errand.settle();
  for (const { audience } of lost) audience.free();
  for (const { audience, isDone } of lost) if (isDone) audience.tell((outcomes) => outcomes.done?.());
  lumo.UpManager.renewCurrentPanel();
  if (lost.some(({ isDone, isTapped, options }) => !isDone && isTapped && !options.aside))
    lumo.MessageTip.AddMessageInfo2Tag('request.unheard');
}

function hear(errand: Errand, answer: { error?: number | null }, possible: readonly Errand[]): void {
  const { audience, ahead, options, id, place, isWaiting } = errand;
  const [oldest] = answerable();
  errand.hear(possible);
  if (answer.error) {
    if (!isWaiting) return;
    fail('refused', errand);
    return lumo.MessageTip.AddMessageError2Tag(options.refusal ?? answer.error);
  }
  errand.succeed();
  ahead.stay(place, oldest.place);
  const isKnown = errand.isRecorded;
  if (errand.state === 'lost') return;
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

/** All have ended before the first is told: what he asks then is not to wait for the others. */
function fail(why: Failure, ...errands: readonly Errand[]): void {
  for (const errand of errands) errand.fail(why);
  const lost = errands.filter(({ state }) => state === 'lost');
  // What each has changed is undone in turn.
  for (const errand of errands.toReversed()) {
    errand.ahead.takeBack();
    errand.audience.tell((outcomes) => outcomes.failed?.(why), !lost.includes(errand));
    if (why !== 'disconnected') windowQuestions.failed(errand, why);
  }
  if (errands.length) goOn();
  if (!lost.length) return;
  windowQuestions.loseNews();
  lumo.MainTaskModule.checkGuidedTask();
}
