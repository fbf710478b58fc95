import { randomBytes } from 'node:crypto';
import { existsSync, mkdirSync, readFileSync, renameSync, rmSync, writeFileSync } from 'node:fs';
import { dirname } from 'node:path';
import { type Corners, fillIn } from './kit/corner.ts';
import { changesSoFar, deed, recordsBehind, watch } from './kit/deed.ts';
import { Dice } from './kit/Dice.ts';
import { unfinished } from './keeper.ts';
import { Player } from './Player.ts';
import { Refusal } from './rule.ts';

/** Raised when the stored form changes so that an old file can no longer be played. */
const FORM = 2;

/** One company, with what several modules read and write. A module's own things stand in its corner. */
export interface RoleRecord {
  /** 0 until the role is created. */
  rid: number;
  /** The company's name. */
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
  /** Signs the way from the platform login to the game, so that who was in the game finds the way after a restart. */
  key: string;
  /** Milliseconds by which the game's clock runs ahead of this machine's. */
  ahead: number;
  counts: { nextId: number; rolls: number };
  accounts: Record<string, Account>;
  rivals: Account[];
  corners: Corners;
}

/** A world from which others can be made. Its corners are JSON texts. */
export type Copy = Pick<WorldRecord, 'counts' | 'accounts' | 'rivals' | 'corners'>;

const newRole = (): RoleRecord => ({
  rid: 0,
  nick: '',
  head: 0,
  secretary_id: 0,
  create_time: 0,
  company_level: 1,
  vip_level: 0,
  cash: 20000,
  silver: 500,
  gold: 100,
  binding_gold: 0,
  personal_cash: 0,
  forbid_time: 0,
});

const emptyWorld = (): WorldRecord => ({
  form: FORM,
  key: randomBytes(32).toString('hex'),
  ahead: 0,
  counts: { nextId: 100001, rolls: 0 },
  accounts: {},
  rivals: [],
  corners: {},
});

/** Notes what has happened. What is urgent, the player has to hear of. */
export type Log = (line: string, isUrgent?: boolean) => void;

/** Time alone changes figures too, as when a card runs out: that is noticed within so many seconds. */
const LOOK_EVERY = 10;

const closings: ((player: Player) => void)[] = [];

/** Done for everybody who is in the game, as the last part of each deed that may have changed something. */
export function afterEachDeed(closing: (player: Player) => void): void {
  closings.push(closing);
}

/**
 * Everything the practice server remembers. Without a file it lives as long as the server does; with one it is
 * written shortly after each change and read again at the next start.
 */
export class World {
  private record: WorldRecord;
  private timer: NodeJS.Timeout | undefined;
  private readonly players = new Map<Account, Player>();
  /** The moment that the clock shows while something that fell due is made up for. */
  private pinned: number | undefined;
  /** When the closings were last done whatever had changed. */
  private looked = 0;
  /** The records behind what they did for each player, until one of them changes. */
  private readonly behind = new WeakMap<Player, Set<object>>();
  /** Whether the closings wait, because more happens at the same time. */
  private closesLater = false;
  /** Whether something has happened that they still have to follow. */
  private isUnclosed = false;
  /** Whether rivals act and seasons turn by themselves: in the game, but in no test that did not ask for it. */
  isLively = false;
  /** Whether screens may open by themselves: nothing disturbs a test that only wants rivals who act. */
  opensItself = false;
  /** How many attempts have failed. */
  failures = 0;
  /** Whether this server still keeps the file. */
  mayWrite = (): boolean => true;
  /** Why the world was not written when it was last tried. */
  private unwritten = '';
  readonly dice = new Dice(() => watch(this.record.counts).rolls++);

  constructor(
    private readonly file: string | undefined,
    private readonly log: Log,
    private readonly date = Date.now,
  ) {
    this.record = this.read() ?? emptyWorld();
  }

  get key(): string {
    return this.record.key;
  }

  get corners(): Corners {
    return this.record.corners;
  }

  /** Those that somebody can log in to. */
  get accounts(): Account[] {
    const accounts = Object.values(this.record.accounts);
    for (const { role } of accounts) watch(role);
    return accounts;
  }

  /** The companies that nobody here plays. */
  get rivals(): Player[] {
    return this.record.rivals.map((account) => this.player(account));
  }

  /** The players' companies and the rivals. */
  get companies(): Player[] {
    const founded = Object.values(this.record.accounts).filter(({ role }) => role.rid);
    return [...founded.map((account) => this.player(account)), ...this.rivals];
  }

  /** The companies whose players are in the game now. */
  get present(): Player[] {
    return [...this.players.values()].filter(({ line, account }) => line && account.role.rid);
  }

  /** The player of an account, connected or not. */
  player(account: Account): Player {
    let player = this.players.get(account);
    if (!player) this.players.set(account, (player = new Player(account, this)));
    return player;
  }

  /** The game's time in milliseconds. */
  now(): number {
    return this.pinned ?? this.date() + this.record.ahead;
  }

  get seconds(): number {
    return Math.floor(this.now() / 1000);
  }

  /** The time even while the clock shows an earlier one. */
  get trueSeconds(): number {
    return Math.floor((this.date() + this.record.ahead) / 1000);
  }

  /** Only forwards: what has fallen due cannot be taken back. */
  moveClock(seconds: number): void {
    if (!(seconds >= 0 && Number.isFinite(seconds))) throw new Error(`The clock cannot move by ${seconds}`);
    this.record.ahead += seconds * 1000;
    this.changed();
  }

  /** Runs `work` with the clock at that moment. */
  at(milliseconds: number, work: () => void): void {
    const before = this.pinned;
    this.pinned = milliseconds;
    try {
      work();
    } finally {
      this.pinned = before;
    }
  }

  /** Changes the world, whole or not at all: when `work` refuses or throws, nothing has happened and nothing is told. */
  act<T>(work: () => T): T {
    const result = deed(() => {
      const result = work();
      const hasChanged = changesSoFar();
      for (const player of this.present) {
        if ([...(this.behind.get(player) ?? [])].some(hasChanged)) this.behind.delete(player);
      }
      if (this.closesLater) this.isUnclosed = true;
      else this.close();
      return result;
    });
    this.changed();
    return result;
  }

  /** Most requests only ask, and all figures would be derived anew after each: only those are whose grounds changed. */
  private close(): void {
    const moment = Math.floor(this.seconds / LOOK_EVERY);
    for (const player of this.present) {
      if (this.behind.has(player) && moment === this.looked) continue;
      this.behind.set(
        player,
        recordsBehind(() => closings.forEach((closing) => closing(player))),
      );
    }
    this.looked = moment;
  }

  /** Many things may fall due at once, as after a night: the closings follow the last of them, not each. */
  closingOnce(work: () => void): void {
    this.closesLater = true;
    try {
      work();
    } finally {
      this.closesLater = false;
    }
    if (this.isUnclosed) this.attempt('what follows from the time', () => {});
    this.isUnclosed = false;
  }

  /** Acts where nobody waits for an answer: a refusal just ends it, a fault is logged. */
  attempt(what: string, work: () => void): void {
    try {
      this.act(work);
    } catch (error) {
      if (error instanceof Refusal) return;
      this.failures++;
      this.log(`${what} failed: ${(error as Error).stack}`);
    }
  }

  /** A number that nothing else in this world bears: roles, staff, shops and items all draw from it. */
  newId(): number {
    return watch(this.record.counts).nextId++;
  }

  find(name: string): Account | undefined {
    return Object.hasOwn(this.record.accounts, name) ? this.record.accounts[name] : undefined;
  }

  /** The player or rival whose role bears this id, connected or not. */
  playerOf(rid: number): Player | undefined {
    const bears = ({ role }: Account): boolean => role.rid === rid;
    const account = rid
      ? (Object.values(this.record.accounts).find(bears) ?? this.record.rivals.find(bears))
      : undefined;
    return account && this.player(account);
  }

  addRival(role: Partial<RoleRecord>): Player {
    const account = { name: `rival-${role.rid}`, owner: '', role: { ...newRole(), ...role }, corners: {} };
    this.record.rivals.push(account);
    return this.player(account);
  }

  /** Whether nothing has been put into it yet. */
  get isEmpty(): boolean {
    const { accounts, rivals, corners } = this.record;
    return ![accounts, rivals, corners].some((part) => Object.keys(part).length);
  }

  copy(): Copy {
    return copyOf(this.record, packed);
  }

  /** Accounts of the same names stay the same objects, so whoever plays one goes on. */
  become(copy: Copy): void {
    const { accounts, rivals, ...rest } = copyOf(copy, unpacked);
    for (const [name, account] of Object.entries(accounts))
      accounts[name] = Object.assign(this.find(name) ?? {}, account);
    const own = this.record.rivals;
    Object.assign(this.record, rest, {
      accounts,
      rivals: rivals.map((rival, n) => Object.assign(own[n] ?? {}, rival)),
    });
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
    const next = unfinished(this.file);
    try {
      mkdirSync(dirname(this.file), { recursive: true });
      writeFileSync(next, JSON.stringify({ ...this.record, accounts: this.keptAccounts }), { mode: 0o600 });
      if (this.mayWrite()) renameSync(next, this.file);
      else rmSync(next, { force: true });
      this.unwritten = '';
    } catch (error) {
      const { message } = error as Error;
      const isNews = message !== this.unwritten;
      this.unwritten = message;
      this.log(`the world could not be written to ${this.file}: ${message}`, isNews);
    }
  }

  /** Whoever has not founded a company yet loses nothing, and comes as a new guest. */
  private get keptAccounts(): Record<string, Account> {
    const accounts = Object.entries(this.record.accounts);
    return Object.fromEntries(accounts.filter(([, { owner, role }]) => !owner || role.rid));
  }

  private read(): WorldRecord | undefined {
    if (!this.file || !existsSync(this.file)) return undefined;
    // A world that may not be read, as after a start by another user, is not broken: it stays, and the start says why.
    const text = readFileSync(this.file, 'utf8');
    try {
      const stored = JSON.parse(text) as WorldRecord;
      if (stored?.form !== FORM) throw new Error(`it has form ${stored?.form}, this server reads form ${FORM}`);
      if (!stored.accounts || !stored.corners || !(stored.counts?.nextId > 0)) throw new Error('it is not complete');
      fillIn(stored, emptyWorld());
      for (const { role } of [...Object.values(stored.accounts), ...stored.rivals]) fillIn(role, newRole());
      return stored;
    } catch (error) {
      const aside = `${this.file}.broken-${Date.now()}`;
      renameSync(this.file, aside);
      this.log(
        `the stored world cannot be used (${(error as Error).message}); it lies now in ${aside}, a new one begins`,
        true,
      );
      return undefined;
    }
  }
}

function copyOf({ counts, accounts, rivals, corners }: Copy, convert: (corners: Corners) => Corners): Copy {
  const like = (account: Account): Account => ({
    ...account,
    role: { ...account.role },
    corners: convert(account.corners),
  });
  return {
    counts: { ...counts },
    accounts: Object.fromEntries(Object.entries(accounts).map(([name, account]) => [name, like(account)])),
    rivals: rivals.map(like),
    corners: convert(corners),
  };
}

/** The texts of the corners that nobody has asked for yet are taken as they are. */
function packed(corners: Corners): Corners {
  const texts: Corners = {};
  for (const name of Object.keys(corners)) {
    const { get, value } = Object.getOwnPropertyDescriptor(corners, name)!;
    texts[name] = get ? textsOf.get(corners)![name] : JSON.stringify(value);
  }
  return texts;
}

const textsOf = new WeakMap<Corners, Corners>();
const unread = new Map<string, PropertyDescriptor>();

/** Each corner is read when somebody first asks for it: most tests look at few of them. */
function unpacked(texts: Corners): Corners {
  const corners: Corners = {};
  textsOf.set(corners, texts);
  for (const name of Object.keys(texts)) {
    let property = unread.get(name);
    if (!property) unread.set(name, (property = unreadCorner(name)));
    Object.defineProperty(corners, name, property);
  }
  return corners;
}

const glances = new WeakMap<Corners, Corners>();

/** A corner that is only looked at. As long as nobody has asked for it, one reading serves all copies of its world. */
export function glanceAt(corners: Corners, name: string): unknown {
  if (!Object.getOwnPropertyDescriptor(corners, name)?.get) return corners[name];
  const texts = textsOf.get(corners)!;
  let seen = glances.get(texts);
  if (!seen) glances.set(texts, (seen = {}));
  return (seen[name] ??= JSON.parse(texts[name] as string));
}

function unreadCorner(name: string): PropertyDescriptor {
  const put = (corners: Corners, value: unknown): void =>
    void Object.defineProperty(corners, name, { value, enumerable: true, configurable: true, writable: true });
  return {
    enumerable: true,
    configurable: true,
    get(this: Corners) {
      put(this, JSON.parse(textsOf.get(this)![name] as string));
      return this[name];
    },
    set(this: Corners, value: unknown) {
      put(this, value);
    },
  };
}
