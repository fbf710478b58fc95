import { randomBytes } from 'node:crypto';
import { existsSync, mkdirSync, readFileSync, renameSync, rmSync, writeFileSync } from 'node:fs';
import { dirname } from 'node:path';
import { Player } from './Player.ts';

/** Raised when the stored form changes so that an old file can no longer be played. */
const FORM = 1;

/** What a rule file keeps of its own, by the name it gave to `corner`. */
export type Corners = Record<string, unknown>;

/** One company, with what several modules read and write. A module's own things stand in its corner. */
export interface RoleRecord {
  /** 0 until the role is created. */
  rid: number;
  nick: string;
  head: number;
  /** 0 until a secretary is chosen. */
  secretary_id: number;
  /** In seconds, like every time in here. */
  create_time: number;
  company_level: number;
  vip_level: number;
  cash: number;
  silver: number;
  gold: number;
  binding_gold: number;
  personal_cash: number;
  /** End of a login ban, 0 for none. */
  forbid_time: number;
}

export interface Account {
  /** The open id without the platform's prefix. */
  name: string;
  /** Hash of the browser session that owns the account; empty for a practice account, which anybody here may use. */
  owner: string;
  role: RoleRecord;
  corners: Corners;
}

interface WorldRecord {
  form: number;
  nextId: number;
  accounts: Record<string, Account>;
  corners: Corners;
}

const newRole = (): RoleRecord => ({
  rid: 0,
  nick: '',
  head: 0,
  secretary_id: 0,
  create_time: 0,
  company_level: 1,
  vip_level: 0,
  cash: 200000,
  silver: 500,
  gold: 100,
  binding_gold: 0,
  personal_cash: 0,
  forbid_time: 0,
});

const emptyWorld = (): WorldRecord => ({ form: FORM, nextId: 100001, accounts: {}, corners: {} });

/**
 * Everything the practice server remembers. Without a file it lives as long as the server does; with one it is
 * written shortly after each change and read again at the next start.
 */
export class World {
  private record: WorldRecord;
  private timer: NodeJS.Timeout | undefined;
  private readonly players = new Map<string, Player>();
  /** Milliseconds by which the game's clock runs ahead of this machine's. */
  clockOffset = 0;

  constructor(
    private readonly file: string | undefined,
    private readonly log: (line: string) => void,
    private readonly date = Date.now,
  ) {
    this.record = this.read() ?? emptyWorld();
  }

  get corners(): Corners {
    return this.record.corners;
  }

  get accounts(): Account[] {
    return Object.values(this.record.accounts);
  }

  /** The player of an account, connected or not. */
  player(account: Account): Player {
    let player = this.players.get(account.name);
    if (!player) this.players.set(account.name, (player = new Player(account, this)));
    return player;
  }

  /** The game's time in milliseconds. */
  now(): number {
    return this.date() + this.clockOffset;
  }

  /** A number that nothing else in this world bears: roles, staff, shops and items all draw from it. */
  newId(): number {
    return this.record.nextId++;
  }

  find(name: string): Account | undefined {
    return Object.hasOwn(this.record.accounts, name) ? this.record.accounts[name] : undefined;
  }

  /** The player whose role bears this id, connected or not. */
  playerOf(rid: number): Player | undefined {
    const account = rid ? this.accounts.find(({ role }) => role.rid === rid) : undefined;
    return account && this.player(account);
  }

  open(owner: string, name = `guest-${randomBytes(6).toString('hex')}`): Account {
    const account: Account = { name, owner, role: newRole(), corners: {} };
    this.record.accounts[name] = account;
    this.changed();
    return account;
  }

  /** Something was changed: write it soon, together with what follows at once. */
  changed(): void {
    if (!this.file || this.timer) return;
    this.timer = setTimeout(() => this.flush(), 200);
    this.timer.unref();
  }

  flush(): void {
    clearTimeout(this.timer);
    this.timer = undefined;
    if (!this.file) return;
    // A crash half-way must leave the old world whole, so the new one is written beside it and then takes its place.
    const next = `${this.file}.${process.pid}.new`;
    try {
      mkdirSync(dirname(this.file), { recursive: true });
      writeFileSync(next, JSON.stringify(this.record), { mode: 0o600 });
      renameSync(next, this.file);
    } catch (error) {
      rmSync(next, { force: true });
      this.log(`the world could not be written to ${this.file}: ${(error as Error).message}`);
    }
  }

  private read(): WorldRecord | undefined {
    if (!this.file || !existsSync(this.file)) return undefined;
    try {
      const stored = JSON.parse(readFileSync(this.file, 'utf8')) as WorldRecord;
      if (stored?.form !== FORM) throw new Error(`it has form ${stored?.form}, this server reads form ${FORM}`);
      if (!stored.accounts || !stored.corners || !(stored.nextId > 0)) throw new Error('it is not complete');
      return stored;
    } catch (error) {
      const aside = `${this.file}.broken-${Date.now()}`;
      renameSync(this.file, aside);
      this.log(
        `the stored world cannot be used (${(error as Error).message}); it lies now in ${aside}, a new one begins`,
      );
      return undefined;
    }
  }
}

/**
 * A rule file's own place in a player's record or in the world's:
 *
 *     export const bank = corner('bank', () => ({ loans: [] as Loan[] }));
 *     bank(player).loans.push(loan);
 */
export function corner<T extends object>(name: string, first: () => T): (holder: { corners: Corners }) => T {
  return ({ corners }) => {
    if (!Object.hasOwn(corners, name)) corners[name] = first();
    return corners[name] as T;
  };
}
