import { buildArchive } from '../../../content/build.ts';
import { type Beginning, openPracticeAccount } from '../../../practice/accounts.ts';
import { Game } from '../../../practice/game.ts';
import { passTime } from '../../../practice/kit/due.ts';
import { sharesInOrder } from '../../../practice/kit/shares.ts';
import type { Language } from '../../../practice/kit/texts.ts';
import type { Manners } from '../../../practice/manners/Manners.ts';
import { Platform } from '../../../practice/platform.ts';
import type { Player } from '../../../practice/Player.ts';
import { rules } from '../../../practice/rule.ts';
import { type Copy, World } from '../../../practice/world.ts';
import { clock } from '../../../src/engine/time/Clock.ts';
import type { ManualTime } from '../../../src/engine/time/ManualTime.ts';
import { lumo } from '../../../src/lumo.ts';
import { ConfigProto } from '../../../src/net/ConfigProto.ts';
import { decodeFrame } from '../../../src/net/frame.ts';
import { REQUESTS } from '../../../src/net/protocols.ts';
import { Login } from './Login.ts';
import { proveQuestions } from './questions.ts';

import.meta.glob(['../../../practice/*/**/*.ts', '!**/*.test.*', '!**/practice/desk/**'], { eager: true });
proveQuestions();

const requestRows: readonly (readonly [number, string, string | null, asks?: true])[] = REQUESTS;
const NAMES = new Map(requestRows.map(([id, name]) => [id, name]));
const archives = new Map<string, Uint8Array | undefined>();
/** Growing a company takes as long as its login, and most tests begin with the same few at the same moment. */
const beginnings = new Map<string, Copy>();

/** The client's end of a line, as far as `Transport` uses a web socket. */
interface Socket {
  readyState: number;
  onopen?: () => void;
  onclose?: (event: { wasClean: boolean }) => void;
  onerror?: () => void;
  onmessage?: (event: { data: ArrayBuffer }) => void;
  send(frame: Uint8Array): void;
  close(): void;
}

/** As the browser tells it: the server has closed the line, or it is broken. */
type Cut = 'onclose' | 'onerror';

/** A practice server of one test's own, without a network: what it says takes its turn on the stepped clock. */
export class Backstage {
  readonly world: World;
  platform!: Platform;
  game!: Game;
  /** What the client has sent, oldest first; lost requests too. */
  readonly requests: { id: number; name: string; isAnswered?: boolean }[] = [];
  /** Ids of requests and of answers that will not arrive, each once. */
  readonly losses: number[] = [];
  /** By how many milliseconds the next answer of an id comes later than whatever is said after it. */
  readonly delays = new Map<number, number>();
  /** Platform actions and archives that are not answered until `breakSilence`, each once. */
  readonly silences: string[] = [];
  /** Hears of each request before its fate is known. */
  beforeRequest: ((name: string, frame: Uint8Array) => void) | undefined;
  private readonly silenced: (() => void)[] = [];
  private readonly cuts = new Set<(how?: Cut) => void>();
  /** Lines die without a word: until the next one, the server talks to nobody. */
  isDead = false;
  /** What both sides have said since the line has gone into a tunnel; nothing outside. */
  private tunnel: (() => void)[] | undefined;
  /** From `beginLogin` to `endLogin`. */
  private login: Login | undefined;
  /** To the client, by its last line. */
  private say = (_frame: Uint8Array): void => {};

  /** How many messages are on their way to the client. */
  private underway = 0;
  private lastArrival = 0;

  constructor(
    private readonly complain: (fault: string) => void,
    private readonly manners: Manners,
    private readonly time: ManualTime,
  ) {
    this.world = new World(undefined, complain, () => clock.date());
    const empty = this.world.copy();
    this.world.become({ ...empty, counts: { ...empty.counts, nextId: manners.firstId ?? empty.counts.nextId } });
    this.start();
  }

  /** As after a restart: the world stays, lines are gone. */
  start(): void {
    this.cut();
    this.platform = new Platform(this.world, (name) => {
      if (!archives.has(name)) archives.set(name, buildArchive(name, this.complain));
      return archives.get(name);
    });
    // A request without a rule is told below, where the excuses are known; a stale login is no fault of anybody's.
    const log = (line: string) => void (/^(no rule|refused a login)/.test(line) || this.complain(line));
    this.game = new Game(this.world, this.platform, log, true, this.manners);
  }

  openAccount(like: Beginning): Player {
    const { world } = this;
    const name = world.find(like) ? `${like}-${world.accounts.length}` : like;
    const key = world.isEmpty ? `${like} ${world.now()} ${sharesInOrder().length} ${this.manners.firstId}` : '';
    const known = beginnings.get(key);
    if (known) world.become(known);
    else openPracticeAccount(world, like, name);
    // A share that fails is to be reported in every world.
    if (key && !known && !world.failures) beginnings.set(key, world.copy());
    return world.player(world.find(name)!);
  }

  /** Answers an address of the platform server; fails where a browser would see an error status. */
  async ask(address: string, form = ''): Promise<Uint8Array | string> {
    const url = new URL(address, 'http://localhost/');
    const query = new URLSearchParams(`${url.search}&${form}`);
    const action = query.get('action') ?? url.pathname.slice(1);
    if (take(this.silences, query.get('file') ?? action)) await new Promise<void>((go) => this.silenced.push(go));
    const reply = await this.platform.answer({
      action,
      query,
      session: 'play',
      host: 'localhost',
      port: 1,
      language: language(),
    });
    if (typeof reply === 'number') throw new Error(`the server answered ${reply}`);
    return reply instanceof Uint8Array || typeof reply === 'string' ? reply : JSON.stringify(reply);
  }

  breakSilence(): void {
    for (const go of this.silenced.splice(0)) go();
  }

  /** Until the line comes out again, or the client makes another one, nothing arrives on either side. */
  enterTunnel(): void {
    this.tunnel ??= [];
  }

  leaveTunnel(): void {
    const said = this.tunnel ?? [];
    this.tunnel = undefined;
    for (const arrive of said) this.time.deliver(arrive, 0);
  }

  private carry(arrive: () => void): void {
    if (this.tunnel) this.tunnel.push(arrive);
    else arrive();
  }

  connect(): Socket {
    this.isDead = false;
    this.tunnel = undefined;
    const cut = (how: Cut = 'onclose'): void => {
      socket.close();
      clock.after(0, () => socket[how]?.({ wasClean: true }));
    };
    const deliver = this.manners.paced(
      (frame) => {
        this.underway--;
        this.lastArrival = clock.now();
        this.carry(() => {
          if (socket.readyState !== 1 || this.isDead) return;
          this.noteAnswer(idOf(frame));
          // A `Buffer` is a part of a larger one, which a plain `slice` would hand over.
          socket.onmessage?.({ data: Uint8Array.from(frame).buffer });
        });
      },
      (ms, call) => this.time.deliver(call, ms),
    );
    const leave = (frame: Uint8Array): void => {
      this.underway++;
      deliver(frame);
    };
    const say = (this.say = (frame) => {
      if (take(this.losses, idOf(frame))) return;
      const delay = this.delays.get(idOf(frame)) ?? 0;
      this.delays.delete(idOf(frame));
      if (delay) this.time.deliver(() => leave(frame), delay);
      else leave(frame);
    });
    const send = (frame: Uint8Array): void => void ((this.login?.note(frame) ?? true) && say(frame));
    const line = this.game.open({ send, cut }, language());
    const hear = (request: Uint8Array): void => {
      if (this.login) this.login.hear(line, request, say);
      else line.receive(request);
    };
    const socket: Socket = {
      readyState: 1,
      send: (frame) => {
        const copy = frame.slice();
        if (!this.arrives(copy)) return;
        this.time.deliver(() => this.carry(() => socket.readyState === 1 && hear(copy)), 0);
      },
      close: () => {
        socket.readyState = 3;
        this.cuts.delete(cut);
        line.leave();
      },
    };
    this.cuts.add(cut);
    clock.after(0, () => socket.onopen?.());
    return socket;
  }

  /** What the server does once a second. */
  tick(): void {
    if (this.login) this.login.tick(this.say);
    else passTime(this.world);
  }

  /** For how many milliseconds the client has had all that the server has said. */
  get silence(): number {
    return this.underway ? 0 : clock.now() - this.lastArrival;
  }

  /** Until `endLogin`, the answers to the last login of that name serve again. */
  beginLogin(name: string): void {
    this.login = new Login(name, this.game);
  }

  endLogin(player: Player, isFaultless: boolean): void {
    this.login?.end(player, isFaultless);
    this.login = undefined;
  }

  cut(how?: Cut): void {
    for (const cut of this.cuts) cut(how);
  }

  loseAnswerTo(request: number): void {
    this.losses.push(ConfigProto.getResProtocol(request));
  }

  /** The names of the requests whose answers are still to come, for whoever waits in vain. */
  get unanswered(): string[] {
    const isAwaited = ({ id, isAnswered }: { id: number; isAnswered?: boolean }): boolean =>
      !isAnswered && !!ConfigProto.getProtocol(ConfigProto.getResProtocol(id));
    return this.requests.filter(isAwaited).map(({ name }) => name);
  }

  private noteAnswer(id: number): void {
    const isError = id === ConfigProto.PRO_RES_ERROR;
    const asked = this.requests.find(
      (one) => !one.isAnswered && (isError || ConfigProto.getResProtocol(one.id) === id),
    );
    if (asked) asked.isAnswered = true;
  }

  private arrives(frame: Uint8Array): boolean {
    const id = idOf(frame);
    const name = NAMES.get(id) ?? String(id);
    this.requests.push({ id, name });
    this.beforeRequest?.(name, frame);
    if (!rules.has(id)) this.complain(`no practice rule answers ${name} (${id})`);
    return !take(this.losses, id);
  }
}

/** In a browser a cookie tells it. */
const language = (): Language => (lumo.Language.storedType() === 3 ? 'En' : 'Cn');

function idOf(bytes: Uint8Array): number {
  const frame = decodeFrame(bytes);
  return typeof frame === 'string' ? 0 : frame.id;
}

function take<T>(list: T[], entry: T): boolean {
  return list.includes(entry) && list.splice(list.indexOf(entry), 1).length > 0;
}
