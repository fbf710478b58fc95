import { Trouble } from './Trouble.ts';
import { findPush, type PushFields, type PushName } from './rule.ts';
import type { Account, Corners, RoleRecord, World } from './world.ts';

/** Where a player's messages go while it is connected. */
export interface Line {
  push(id: number, name: string, fields: object): void;
  /** The player goes; the line itself stays open. */
  leave(): void;
  /** Cuts the line as a lost network would. */
  drop(): void;
}

/** A player as the rules meet it: what is kept of it, and a way to tell it something. */
export class Player {
  line: Line | undefined;
  /** What a test does to this player's messages. */
  readonly trouble = new Trouble();
  /** The names of its last requests, for tests that follow them. */
  readonly requests: string[] = [];
  /** Milliseconds by which this player's server clock runs ahead, for tests that play at another hour. */
  clockOffset = 0;

  constructor(
    readonly account: Account,
    private readonly world: World,
  ) {}

  get role(): RoleRecord {
    return this.account.role;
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
    this.line?.push(...findPush(push), fields as object);
  }

  /** Tells the player what is in the company's purse by now. */
  pushMoney(): void {
    const { cash, silver, gold, binding_gold } = this.role;
    this.push('GResMoneyInfo', { cash, silver, gold, binding_gold });
  }
}
