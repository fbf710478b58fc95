import type { Corners } from './kit/corner.ts';
import { sayLater, type Side, watch } from './kit/deed.ts';
import type { Language } from './kit/texts.ts';
import { Trouble } from './Trouble.ts';
import { findPush, type PushFields, type PushName } from './rule.ts';
import type { Account, RoleRecord, World } from './world.ts';
import { copyOf } from './merge.ts';

/** Where a player's messages go while it is connected. */
export interface Line {
  readonly language: Language;
  /** Inside a rule, an early push goes before the answer and any other after it. */
  push(id: number, name: string, fields: object, isEarly?: boolean): void;
  /** The player goes; the line itself stays open. */
  leave(): void;
  /** Cuts the line as a lost network would. */
  drop(): void;
}

/** Each of these says all there is to say, so a deed sends only its last. */
const BALANCES: readonly PushName[] = ['GResMoneyInfo', 'GResPersonalCash'];

/** A player or rival as the rules meet it: what is kept of it, and a way to tell it something. */
export class Player {
  line: Line | undefined;
  /** What a test does to this player's messages. */
  readonly trouble = new Trouble();
  /** The names of its last requests, for tests that follow them. */
  readonly requests: string[] = [];
  /** Milliseconds by which this player's server clock runs ahead, for tests that play at another hour. */
  clockOffset = 0;
  /** When each thing that comes again and again last came in this visit. */
  readonly habits = new Map<string, number>();

  constructor(
    readonly account: Account,
    readonly world: World,
  ) {}

  get role(): RoleRecord {
    return watch(this.account.role);
  }

  get corners(): Corners {
    return this.account.corners;
  }

  /** The game's time for this player, in milliseconds; the messages mostly want `seconds`. */
  now(): number {
    return this.world.now() + this.clockOffset;
  }

  get seconds(): number {
    return Math.floor(this.now() / 1000);
  }

  /** Tells the player something unasked; inside a rule it goes out after the answer. Who is away hears nothing. */
  push<N extends PushName>(push: N, fields: PushFields<N>): void {
    this.tell('after', push, fields as object);
  }

  /** The same, but before the answer. */
  pushFirst<N extends PushName>(push: N, fields: PushFields<N>): void {
    this.tell('before', push, fields as object);
  }

  private tell(side: Side, push: PushName, fields: object): void {
    if (!this.line) return;
    const [id, name] = findPush(push);
    const asItIsNow = copyOf(fields);
    const topic = BALANCES.includes(push) ? `${this.account.name} ${push}` : undefined;
    sayLater({ side, topic, say: (isEarly) => this.line?.push(id, name, asItIsNow, isEarly) });
  }
}
