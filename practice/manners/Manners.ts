import type { Schema } from '../../src/net/Schema.ts';
import { diceFor } from '../kit/Dice.ts';
import { large } from './large.ts';
import { talkative } from './talkative.ts';
import { thrifty } from './thrifty.ts';

/**
 * Habits that a server may have just as well as ours:
 * - thrifty: what is zero, false or empty does not travel;
 * - late: what comes with an answer follows it, all takes its time, and news come while the client is busy;
 * - talkative: news come twice, or are about something that is not on show;
 * - large: ids beyond 32 bits, longer lists and names than ours, events that go on for another month;
 * - strict: a refusal comes inside the answer, where that has an `error`;
 * - early: what comes with an answer precedes it;
 * - silent: how far the player has come in an event is told only when the client asks.
 */
const MANNERS = ['thrifty', 'late', 'talkative', 'large', 'strict', 'early', 'silent'] as const;
type Manner = (typeof MANNERS)[number];

/** So many milliseconds at most passes before a message leaves. */
const DELAY = 600;
/** These only add to what the answer has told. */
const SUPPLEMENTS = new Set(['GResPurchaseRestrictListen']);
/** Our rules also tell these as soon as they change; asked for, they go before the answer. */
const PROGRESS = new Set(['GResConsumeInfo', 'GResEveryRecharge', 'GResNewSerialRecharge', 'GResTotalActivity']);
const FIRST_LARGE_ID = 5_000_000_001;

/** How this server speaks. Only what writes its messages asks; a rule knows nothing of it. */
export class Manners {
  private constructor(
    private readonly chosen: readonly Manner[],
    private readonly seed: string,
  ) {}

  static readonly usual = new Manners([], '');

  /**
   * "late", "late+large", "late/7" with a seed for what is left to chance, or "all". "any" is a mixture, and another one
   * for each seed and occasion.
   */
  static of(order: string, occasion = ''): Manners {
    if (!order) return Manners.usual;
    const [names, seed = '1'] = order.split('/');
    const dice = diceFor('manners', seed, occasion);
    const isChosen: (one: Manner) => boolean =
      names === 'any' ? () => dice.chance(0.5) : (one) => names === 'all' || names.split('+').includes(one);
    const chosen = MANNERS.filter(isChosen);
    if (!chosen.length && names !== 'any')
      throw new Error(`"${names}" are no manners; there are ${MANNERS.join(', ')}`);
    return new Manners(chosen, seed);
  }

  has(manner: Manner): boolean {
    return this.chosen.includes(manner);
  }

  /** Each of them alone, as `of` reads it. */
  get single(): string[] {
    return this.chosen.map((one) => `${one}/${this.seed}`);
  }

  /** As `of` reads it; empty for the usual ones. */
  toString(): string {
    return this.chosen.length ? `${this.chosen.join('+')}/${this.seed}` : '';
  }

  get firstId(): number | undefined {
    return this.has('large') ? FIRST_LARGE_ID : undefined;
  }

  /** What of a message travels. `now` is in seconds. */
  written(schema: Schema, name: string, fields: object, now: number): object {
    const told = this.has('large') ? large(schema, name, fields, now) : fields;
    return this.has('thrifty') ? thrifty(schema, name, told) : told;
  }

  /** A push may become several, or none. */
  told(name: string, fields: object, isEarly: boolean): object[] {
    if (this.has('silent') && PROGRESS.has(name) && !isEarly) return [];
    return this.has('talkative') ? talkative(name, fields) : [fields];
  }

  /** Whether a push that our rules let follow their answer goes before it. */
  hurries(push: string): boolean {
    return this.has('early') && !SUPPLEMENTS.has(push);
  }

  /** In which order an answer and what comes with it leave. */
  inOrder<T>(before: T[], answer: T, after: T[]): T[] {
    return this.has('late') ? [answer, ...before, ...after] : [...before, answer, ...after];
  }

  /** Sends at once or some time later, one after the other. */
  paced(send: (frame: Uint8Array) => void, later: (ms: number, call: () => void) => void): typeof send {
    if (!this.has('late')) return (frame) => later(0, () => send(frame));
    const dice = diceFor('late', this.seed);
    const waiting: Uint8Array[] = [];
    return (frame) => {
      waiting.push(frame);
      later(dice.between(0, DELAY), () => {
        while (waiting.includes(frame)) send(waiting.shift()!);
      });
    };
  }
}
