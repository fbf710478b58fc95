// What models and windows call. `Errand.ts` tells what can happen to a request, `queue.ts` decides when it goes out, and
// `endings.ts` what follows from its end.

import { countOnce } from '../engine/display/TouchInput.ts';
import { lumo } from '../lumo.ts';
import { ConfigProto } from './ConfigProto.ts';
import { Errand } from './Errand.ts';
import { hearing } from './hearing.ts';
import type { Answers, AnyRequest, RequestId, Requests } from './messages.ts';
import type { Asked, RequestOptions } from './options.ts';
import { begin, inState, tell, waiting } from './queue.ts';

export type { Asked, Closable, Failure, Outcomes, RequestOptions } from './options.ts';

type Some<T> = T extends Uint8Array ? T : T extends (infer Item)[] ? readonly Some<Item>[] : SomeOf<T>;
type SomeOf<T> = { [Name in keyof T]?: Some<T[Name]> };

/** The fields of a request; those that are left out do not travel. */
export type Fields<I extends RequestId> = keyof Requests[I] extends never ? Record<string, never> : SomeOf<Requests[I]>;

/**
 * Sends a request and sees it through. An answer that nobody takes with `answered` is handled as a push.
 *
 * Those of one id go one after the other, so that each gets its own answer. One that has a twin, as by a double tap, is not
 * sent, and whoever else asked hears the answer to the first.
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
  const twin = findTwin(asked);
  if (!twin) begin(asked);
  return (twin ?? asked).join(asked) as Asked<Answers[I]>;
}

/** Whoever asks for the same already, and gets the answer for both. */
function findTwin({ id, wish, options, isTapped, isRenewal }: Errand): Errand | undefined {
  const find = (some: readonly Errand[]): Errand | undefined => some.find((errand) => errand.wish === wish);
  // Who is back and finds things as they were does it again, though it may have been done.
  const lost = find([...inState('fallen'), ...(isTapped ? inState('lost') : [])]);
  if (lost || options.again) return lost;
  // Of what he pays for he means only one until he knows how that has ended, whatever he does in between.
  if (isTapped && (options.pays || options.addsTo)) return find(waiting());
  // What is asked again for a window knows nothing of a button that waits.
  const last = waiting().findLast((errand) => errand.id === id && (isRenewal || !errand.isRenewal));
  return last?.wish === wish ? last : undefined;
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

/** Whether a `request` of this id, and with these fields, has neither been answered nor failed yet. */
export function isWaiting<I extends RequestId>(id: I, fields: NoInfer<Fields<I>> = {} as Fields<I>): boolean {
  const asked = { protocol: id, ...fields };
  return waiting().some(({ message }) => JSON.stringify({ ...message, ...asked }) === JSON.stringify(message));
}

/** Whether any answer is still to come that somebody wants. */
export const isAsking = (): boolean => waiting().some(({ id }) => id !== ConfigProto.PRO_REQ_HEARTBEAT);

function build(id: RequestId, fields: object = {}): AnyRequest {
  return Object.assign(lumo.ProtoBuilder.newClazz(id), fields);
}

/** Asks the server for a word if an answer takes long, also one since `oldest` without a request of ours. Tells whether. */
export function askAfterAnswers(oldest = Infinity): boolean {
  const answers = inState('sent').filter(({ id }) => id !== ConfigProto.PRO_REQ_HEARTBEAT);
  const isDoubtful = hearing.isDoubtful([oldest, ...answers.map(({ sentAt }) => sentAt)]);
  if (isDoubtful) askForWord();
  return isDoubtful;
}

export const askForWord = (): unknown => request(ConfigProto.PRO_REQ_HEARTBEAT, {}, () => {});
