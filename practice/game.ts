import { readdirSync } from 'node:fs';
import { basename } from 'node:path';
import { fileURLToPath, pathToFileURL } from 'node:url';
import type { WebSocket } from 'ws';
import type { GReqLogin } from '../data/schema/messages.d.ts';
import { joinSchema } from '../data/schema/join.ts';
import { ConfigProto } from '../src/net/ConfigProto.ts';
import { decodeFrame, encodeFrame } from '../src/net/frame.ts';
import { REQUESTS } from '../src/net/protocols.ts';
import { loadSchema, type MessageRecord, type Schema } from '../src/net/Schema.ts';
import { passTime } from './kit/due.ts';
import { type Language, textIn, translated } from './kit/texts.ts';
import { Manners } from './manners/Manners.ts';
import { interrupt } from './manners/news.ts';
import type { Platform } from './platform.ts';
import type { Line, Player } from './Player.ts';
import { PLAIN_MESSAGE, Refusal, type Rule, rules } from './rule.ts';
import type { World } from './world.ts';

const LOGIN = ConfigProto.PRO_REQ_LOGIN;
const ERROR = ConfigProto.PRO_RES_ERROR;
/** Networks on the way drop a line on which nothing is said for minutes; the client may be silent for hours. */
const PING_MS = 30_000;

const NAMES = new Map<number, readonly [string, string | null]>(
  REQUESTS.map(([id, name, answer]) => [id, [name, answer]]),
);

/** Without these an empty answer would set the client's clock to 1970 or have it ask for the next page for ever. */
const NEEDED: Record<string, (player: Player) => unknown> = {
  server_time: (player) => player.now(),
  is_end: () => true,
};

/** Read once: tests begin a world each, by the thousand. */
let strictSchema: Schema | undefined;

const home = fileURLToPath(new URL('./', import.meta.url));

/** The rules and the features' folders. */
function ruleFiles(): string[] {
  const files = readdirSync(home, { recursive: true, encoding: 'utf8' }).sort();
  return files.filter((file) => /^(?!(kit|desk)[/\\])[\w-]+[/\\].*(?<!\.test|\.d)\.ts$/.test(file));
}

const readRule = (file: string): Promise<{ finished?: boolean }> => import(pathToFileURL(home + file).href);

/** Ahead of time, while something else is waited for: at the very first start it takes more than a second. */
export async function readRules(): Promise<void> {
  // What cannot be read is told of by the game.
  for (const file of ruleFiles()) await readRule(file).catch(() => {});
}

/** The game behind the web socket: reads frames, knows who is on which line, and lets the rules answer. */
export class Game {
  readonly schema: Schema;
  /** Requests that a finished module left unanswered; a test run fails on them. */
  readonly gaps = new Set<string>();
  private readonly unanswered = new Set<string>();
  private readonly finished = new Set<string>();

  constructor(
    readonly world: World,
    private readonly platform: Platform,
    readonly log: (line: string) => void,
    private readonly ci: boolean,
    readonly manners = Manners.usual,
  ) {
    this.schema = ci ? (strictSchema ??= loadSchema(joinSchema(), { strict: true })) : loadSchema(joinSchema());
  }

  /** A file that cannot be read costs only what it would have added. */
  async loadRules(): Promise<void> {
    for (const file of ruleFiles()) {
      try {
        if ((await readRule(file)).finished) this.finished.add(basename(file).slice(0, 2));
      } catch (error) {
        if (this.ci) throw error;
        this.log(`${file} cannot be used: ${(error as Error).message}`);
      }
    }
  }

  /** A line over any wire: a socket, or a test in this very process. */
  open(wire: Wire, language: Language = 'Cn'): GameLine {
    return new GameLine(this, wire, language);
  }

  connect(socket: WebSocket, language: Language): void {
    const line = this.open(
      {
        send: (frame) => socket.readyState === socket.OPEN && socket.send(frame),
        cut: () => socket.terminate(),
      },
      language,
    );
    const ping = setInterval(() => socket.ping(), PING_MS);
    socket.on('message', (data, isBinary) => line.receive(isBinary ? data : undefined));
    socket.on('error', (error) => this.log(`a line failed: ${error.message}`));
    socket.on('close', () => {
      clearInterval(ping);
      line.leave();
    });
  }

  /** Who logs in with this request, or nobody when it does not come from a platform login of this server. */
  identify(request: GReqLogin): Player | undefined {
    const account = this.platform.account(request.open_id ?? '', request.platform ?? '');
    const isGenuine = account && this.platform.isSigned(account, request.time, request.sign ?? '');
    return isGenuine ? this.world.player(account) : undefined;
  }

  /** The answer to a request: its message and fields, or the refusal. */
  answer(id: number, request: MessageRecord, player: Player): object | Refusal {
    const [name, answer] = NAMES.get(id)!;
    player.requests.push(name);
    if (player.requests.length > 1000) player.requests.shift();
    const error = player.trouble.takeError(id);
    if (error) return error;
    const rule: Rule | undefined = rules.get(id);
    if (!rule) {
      if (!this.unanswered.has(name)) this.log(`no rule for ${name} (${id}): it gets an empty answer`);
      this.unanswered.add(name);
      if (this.finished.has(String(id).slice(2, 4))) this.gaps.add(name);
    }
    try {
      const fields: MessageRecord = { ...this.world.act(() => rule?.(request as never, player, this.world)) };
      if (rule || !answer) return fields;
      for (const field of this.schema.fieldsOf(answer)) {
        if (Object.hasOwn(NEEDED, field.name)) fields[field.name] = NEEDED[field.name](player);
      }
      return fields;
    } catch (error) {
      if (error instanceof Refusal) return error;
      this.log(`the rule for ${name} failed: ${(error as Error).stack}`);
      return new Refusal(PLAIN_MESSAGE, `${name}: ${(error as Error).message}`);
    }
  }
}

export interface Wire {
  send(frame: Uint8Array): void;
  cut(): void;
}

class GameLine implements Line {
  private player: Player | undefined;
  /** Pushes of the rule that is running, which wait for its answer. */
  private waiting: { before: Uint8Array[]; after: Uint8Array[] } | undefined;
  /** A client may speak JSON; its first message shows it. */
  private isJson: boolean | undefined;

  constructor(
    private readonly game: Game,
    private readonly wire: Wire,
    readonly language: Language,
  ) {}

  receive(data: unknown): void {
    const frame = decodeFrame(data);
    if (typeof frame === 'string') return this.game.log(`dropped a message: ${frame}`);
    const { id, body } = frame;
    const [name] = NAMES.get(id) ?? [];
    if (!name) return this.game.log(`dropped a message: there is no request ${id}`);
    // No binary message begins with a brace: it would open a kind of field that the protocol has not.
    this.isJson ??= body[0] === 0x7b;
    let request: MessageRecord;
    try {
      request = this.isJson
        ? this.game.schema.complete(name, JSON.parse(new TextDecoder().decode(body)) as MessageRecord)
        : this.game.schema.decode(name, body);
    } catch {
      return this.game.log(`dropped a message: ${name} of ${body.length} bytes cannot be read`);
    }
    passTime(this.game.world);
    if (id === LOGIN) this.login(request as unknown as GReqLogin);
    else if (this.player) this.handle(this.player, id, request);
    else this.game.log(`dropped a message: ${name} came before the login`);
  }

  private login(request: GReqLogin): void {
    const player = this.game.identify(request);
    if (!player) {
      this.game.log('refused a login: it was not signed by this server');
      return this.push(ConfigProto.GResLoginForbid, 'GResLoginForbid', {
        forbidReason: textIn(this.language, 'refused.login'),
      });
    }
    const isBanned = player.role.forbid_time > player.seconds;
    if (player.line !== this && !isBanned) {
      player.push('GResDuplicateLogin', {});
      player.line?.leave();
      this.leave();
      this.player = player;
      player.line = this;
      player.habits.clear();
    }
    this.handle(player, LOGIN, request as unknown as MessageRecord);
  }

  private handle(player: Player, id: number, request: MessageRecord): void {
    if (this.game.manners.has('late')) interrupt(player, id);
    const { before, after } = (this.waiting = { before: [], after: [] });
    const answer = this.game.answer(id, request, player);
    this.waiting = undefined;
    // Written now: a test may hold the answer back while the company it tells of changes.
    const frames = this.game.manners.inOrder(before, this.reply(id, answer), after);
    player.trouble.deliver(id, () => frames.forEach((frame) => this.send(frame)));
  }

  push(id: number, name: string, fields: object, isEarly = false): void {
    for (const one of this.game.manners.told(name, fields, isEarly)) {
      const frame = this.write(id, name, one);
      if (this.waiting) this.waiting[isEarly || this.game.manners.hurries(name) ? 'before' : 'after'].push(frame);
      else this.send(frame);
    }
  }

  private reply(id: number, answer: object | Refusal): Uint8Array {
    const [, name] = NAMES.get(id)!;
    const { schema, manners } = this.game;
    if (answer instanceof Refusal) {
      const refusal = answer.answerIn(this.language);
      const isInside = name && manners.has('strict') && schema.fieldsOf(name).some((field) => field.name === 'error');
      if (!isInside) return this.write(ERROR, 'GResError', refusal);
      return this.write(ConfigProto.getResProtocol(id), name, { error: refusal.error });
    }
    // One request has no answer at all.
    return name ? this.write(ConfigProto.getResProtocol(id), name, answer) : new Uint8Array();
  }

  private write(id: number, name: string, fields: object): Uint8Array {
    try {
      const { manners, schema, world } = this.game;
      const told = manners.written(schema, name, translated(fields, this.language), world.seconds);
      return encodeFrame(id, this.isJson ? this.json(name, told) : schema.encode(name, told));
    } catch (error) {
      const { message } = error as Error;
      this.game.log(`${name} cannot be written: ${message}`);
      return this.write(ERROR, 'GResError', { error: PLAIN_MESSAGE, msg: message });
    }
  }

  private send(frame: Uint8Array): void {
    if (frame.length) this.wire.send(frame);
  }

  private json(name: string, fields: object): Uint8Array {
    const record = this.game.schema.complete(name, { ...fields });
    const text = JSON.stringify(record, (_, value: unknown) => (value instanceof Uint8Array ? [...value] : value));
    return new TextEncoder().encode(text);
  }

  leave(): void {
    if (this.player?.line === this) this.player.line = undefined;
    this.player = undefined;
  }

  drop(): void {
    this.wire.cut();
  }
}
