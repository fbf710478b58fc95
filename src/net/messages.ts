import type { Answers, Requests } from '../../data/schema/messages.d.ts';
import type { jsonData } from './ProtoBuilder.ts';

export type * from '../../data/schema/messages.d.ts';

export type RequestId = keyof Requests;

/** A request as `newClazz` hands it out: the message's fields, and the id it will be sent under. */
export type RequestOf<I extends RequestId> = Requests[I] & jsonData & { protocol: I };

/** A request whose id is only known at run time. */
export type AnyRequest = jsonData & { protocol: number };

/** The answer to a request; for one of unknown id whatever its caller says it is. */
// oxlint-disable-next-line no-explicit-any
export type AnswerTo<M> = M extends { protocol: infer I extends RequestId } ? Answers[I] : any;
