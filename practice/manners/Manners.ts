import type { Schema } from '../../src/net/Schema.ts';
import { diceFor } from '../kit/Dice.ts';
import { large } from './large.ts';
import { rude } from './rude.ts';
import { talkative } from './talkative.ts';
import { thrifty } from './thrifty.ts';

/**
 * Habits that a server may have just as well as ours:
 * - thrifty: what is zero, false or empty does not travel, nor what the client has said itself;
 * - late: what comes with an answer follows it, all takes its time, and news come while the client is busy;
 * - talkative: news come twice, or are about something that is not on show;
 * - large: ids beyond 32 bits, longer lists and names than ours, events that go on for another month;
 * - strict: a refusal comes inside the answer, where that has an `error`;
 * - early: what comes with an answer precedes it;
 * - silent: how far the player has come in an event is told only when the client asks;
 * - tunnel: now and then all that it says is held back for up to half a minute, and then comes in order;
 * - app: it is played from inside an app, and not in a browser. Only the client's surroundings differ;
 * - rude: what other players have named and written is blank, endless, or a word that code trips over.
 */
const MANNERS = [
  'thrifty',
  'late',
  'talkative',
  'large',
  'strict',
  'early',
  'silent',
  'tunnel',
  'app',
  'rude',
] as const;
type Manner = (typeof MANNERS)[number];

/** So many milliseconds at most passes before a message leaves. */
const DELAY = 600;
/** So long the country is open before each tunnel: a login is over by then. */
const OPEN_COUNTRY = 4000;
/** Each tunnel begins with one of the next so many messages. */
const TUNNEL_WITHIN = 60;
/** So many milliseconds it lasts. */
const TUNNEL = [5000, 30_000] as const;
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
    return new Manners(chosen, names === 'any' ? `${dice.between(1, 99)}` : seed);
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

  /** For how many milliseconds at most nothing of what it says arrives, over and above the usual. */
  get longestSilence(): number {
    return this.has('tunnel') ? TUNNEL[1] : 0;
  }

  /** How it tells what another player has named or written. */
  heard<T>(said: T): T {
    return this.has('rude') ? rude(said, this.seed) : said;
  }

  /** What of a message travels. `now` is in seconds. */
  written(schema: Schema, name: string, fields: object, now: number): object {
    const heard = this.heard(fields);
    const told = this.has('large') ? large(schema, name, heard, now) : heard;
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
    const pauses = diceFor('late', this.seed);
    const tunnels = diceFor('tunnel', this.seed);
    const waiting: Uint8Array[] = [];
    let untilTunnel = Infinity;
    const sendUpTo = (frame: Uint8Array): void => {
      while (untilTunnel && waiting.includes(frame)) send(waiting.shift()!);
    };
    const travelOn = (): void => {
      untilTunnel = Infinity;
      if (waiting.length) sendUpTo(waiting.at(-1)!);
      later(OPEN_COUNTRY, () => (untilTunnel = tunnels.between(1, TUNNEL_WITHIN)));
    };
    if (this.has('tunnel')) travelOn();
    return (frame) => {
      waiting.push(frame);
      later(this.has('late') ? pauses.between(0, DELAY) : 0, () => sendUpTo(frame));
      if (untilTunnel && --untilTunnel === 0) later(tunnels.between(...TUNNEL), travelOn);
    };
  }
}
