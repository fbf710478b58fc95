import type { Answers, Received, Requests } from '../data/schema/messages.d.ts';
import { PUSHES, REQUESTS } from '../src/net/protocols.ts';
import { type Language, textIn } from './kit/texts.ts';
import type { Player } from './Player.ts';
import type { World } from './world.ts';

type Request = (typeof REQUESTS)[number];
type Push = (typeof PUSHES)[number];
export type RequestName = Request[1];
/** Whatever the server says unasked. Some of it is an answer at other times, as the balances are. */
export type PushName = Push[1] | NonNullable<Request[2]>;
type RequestIds = { [One in Request as One[1]]: One[0] };
type PushIds = { [One in Push as One[1]]: One[0] };
type AnswerIds = { [One in Request as NonNullable<One[2]>]: One[0] };
type RequestId<N> = N extends keyof RequestIds ? RequestIds[N] : N;
/** One entry. `Table[Id & keyof Table]` would have the compiler compare every number with every other. */
type Entry<Table, Id> = Id extends keyof Table ? Table[Id] : never;
type AnswerTo<N> = Entry<Answers, RequestId<N>>;
type PushId<N> = N extends keyof PushIds ? PushIds[N] : never;
type AnsweredId<N> = N extends keyof AnswerIds ? AnswerIds[N] : never;

/** A message as it is written: whatever is left out arrives as absent. */
export type Fields<T> = T extends Uint8Array | string | number | boolean | null
  ? T | null
  : T extends (infer Entry)[]
    ? Fields<Entry>[]
    : { [Key in keyof T]?: Fields<T[Key]> };

/** What a rule gave, if it fits the message: a member that the message lacks, or of another type, becomes `never`. */
export type Fitting<Wanted, Given> = Given extends (infer Entry)[]
  ? Wanted extends (infer One)[]
    ? Fitting<One, Entry>[]
    : never
  : Given extends object
    ? { [Key in keyof Given]: Key extends keyof Wanted ? Fitting<NonNullable<Wanted[Key]>, Given[Key]> : never }
    : Given extends Wanted | null | undefined | void
      ? Given
      : never;

export type Rule = (request: never, player: Player, world: World) => object | void;

/** The same rows with plain types: a loop over all the literal ones costs the type-check seconds. */
const requestRows: readonly (readonly [number, string, string | null, asks?: true])[] = REQUESTS;
const pushRows: readonly (readonly [number, string])[] = PUSHES;

/** Two requests share one message; its name means the first of them, the other is named by its id. */
const idOf = new Map<string, number>([...requestRows].reverse().map(([id, name]) => [name, id]));

export const requestId = (request: string | number): number => {
  const id = typeof request === 'number' ? request : idOf.get(request);
  if (!id) throw new Error(`There is no request ${request}`);
  return id;
};

const pushes = new Map<string | number, readonly [id: number, name: string]>();
for (const [id, , name] of requestRows)
  if (name) pushes.set(name, [id + 100000, name]).set(id + 100000, [id + 100000, name]);
for (const [id, name] of pushRows) pushes.set(name, [id, name]).set(id, [id, name]);

/** Id and name of a message from the server, of which one is given. */
export const findPush = (push: string | number): readonly [id: number, name: string] => {
  const found = pushes.get(push);
  if (!found) throw new Error(`The server has no message ${push}`);
  return found;
};

/** The rules by request id; the files of `rules/` fill it when the server loads them. */
export const rules = new Map<number, Rule>();

/**
 * Says how a request is answered. What the rule changes and pushes counts only if it comes to its end.
 * Without a returned record the answer is empty.
 *
 *     on('GReqStaffFire', ({ staff_id }, player) => { … return { staff_id }; });
 */
export function on<N extends RequestName | keyof Requests, R extends object | void>(
  request: N,
  rule: (request: Entry<Requests, RequestId<N>>, player: Player, world: World) => R & Fitting<AnswerTo<N>, R>,
): void {
  const id = requestId(request);
  if (rules.has(id)) throw new Error(`There are two practice rules for ${request}`);
  rules.set(id, rule as unknown as Rule);
}

export class Refusal extends Error {
  constructor(
    readonly code: number,
    private readonly msg: string | ((language: Language) => string) = '',
  ) {
    super(`refused with ${code} ${typeof msg === 'string' ? msg : msg('En')}`.trim());
  }

  /** The error answer. */
  answerIn(language: Language): { error: number; msg: string } {
    return { error: this.code, msg: typeof this.msg === 'string' ? this.msg : this.msg(language) };
  }
}

/** The client shows the message that comes with this code as it stands; every other code is the key of a text. */
export const PLAIN_MESSAGE = 10001;

/**
 * Ends a rule, undoes all it did, and says why: with an error code that the client knows and at most one value, or with
 * the name of a text of `content/texts`, which the player gets in their language with the values filled in.
 */
export function refuse(why: number | `${string}.${string}`, ...values: (string | number)[]): never {
  if (typeof why === 'number') throw new Refusal(why, String(values[0] ?? ''));
  throw new Refusal(PLAIN_MESSAGE, (language) => textIn(language, why, ...values));
}

export type PushFields<N extends PushName> = N extends Push[1]
  ? Fields<Entry<Received, PushId<N>>>
  : Fields<Entry<Answers, AnsweredId<N>>>;
