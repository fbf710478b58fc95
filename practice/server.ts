import { randomBytes } from 'node:crypto';
import { readFile } from 'node:fs/promises';
import { createServer, type IncomingMessage, type ServerResponse } from 'node:http';
import type { AddressInfo } from 'node:net';
import { text } from 'node:stream/consumers';
import { URL } from 'node:url';
import { promisify } from 'node:util';
import { brotliCompress, constants } from 'node:zlib';
import { WebSocketServer } from 'ws';
import { buildArchive } from '../content/build.ts';
import { openPracticeAccounts } from './accounts.ts';
import { makeControl } from './control.ts';
import { Desk } from './desk/Desk.ts';
import { Files } from './files.ts';
import { Game } from './game.ts';
import { Keeper, keeperOf, WorldIsKept } from './keeper.ts';
import { passTime } from './kit/due.ts';
import type { LateFiles } from './LateFiles.ts';
import type { Language } from './kit/texts.ts';
import { languageOf, PAGE_LANGUAGE } from './language.ts';
import { Platform, type Question } from './platform.ts';
import { type Log, World } from './world.ts';

export interface PracticeOptions {
  /** 0 takes any free port. */
  port?: number;
  /** The built client; without it only the platform and the game answer. */
  clientDir?: string;
  /** What of the client is still being made. */
  lateFiles?: LateFiles;
  /** Where the world is kept; without it, it ends with the server. */
  worldFile?: string;
  /** Stricter: unknown fields are refused, and closing fails when a finished module left a request unanswered. */
  ci?: boolean;
  /** Rivals act and seasons turn by themselves. */
  lively?: boolean;
  /** Answers `/control/`, by which tests read and change every company. */
  controlled?: boolean;
  /** Spoken to everybody, whatever their browsers say. */
  language?: Language;
  /** What the page runs before all else. */
  pageScript?: () => string;
  log?: Log;
}

const LOOPBACK = new Set(['localhost', '127.0.0.1', '[::1]']);
/** What the page is told before the game starts. */
const PAGE_SETTINGS = `globalThis.lumoSetup = (AppConfig) => {
  AppConfig.DefaultLanguage = /^zh\\b/i.test(navigator.language) ? 1 : 3;
  AppConfig.Pay = practiceCashier(() => AppConfig.SERVER_CONFIG);
};
`;
const pack = promisify(brotliCompress);
const SESSION = 'lumo_session';
const TOO_EARLY = 425;
const LONGEST_MESSAGE = 1 << 20;
/** In milliseconds. */
const REFUSALS_NOTED_EVERY = 60_000;

const cashierFile = (name: string): Promise<string> => readFile(new URL(`cashier/${name}`, import.meta.url), 'utf8');

const hostOf = (address: string): string => (URL.canParse(address) ? new URL(address).hostname : '');

/**
 * The name under which the asker reached us, or nothing when a page from elsewhere is behind the request: its own name
 * may lead to this machine, or it may just send requests here from the player's browser. Pictures, frames and links say
 * no origin, but then the browser says that another site is behind them. Such a link may lead to the desk only.
 */
function localHost({ headers, url }: IncomingMessage): string | undefined {
  const { host, origin } = headers;
  const asked = hostOf(`http://${host}`);
  const isLinkToDesk = /^\/desk(\?|$)/.test(url!) && headers['sec-fetch-dest'] === 'document';
  const isFromHere =
    origin === undefined ? headers['sec-fetch-site'] !== 'cross-site' || isLinkToDesk : LOOPBACK.has(hostOf(origin));
  return LOOPBACK.has(asked) && isFromHere ? asked : undefined;
}

const archives = new WeakMap<Uint8Array, Promise<Buffer>>();

/** An archive is sent many times and packed once. */
function packed(archive: Uint8Array): Promise<Buffer> {
  const known = archives.get(archive) ?? pack(archive, { params: { [constants.BROTLI_PARAM_QUALITY]: 6 } });
  archives.set(archive, known);
  return known;
}

/** Starts the practice server on this machine's own address, where nobody else can reach it. */
export async function startPractice(options: PracticeOptions = {}) {
  const { worldFile, log = (line) => console.log(`practice: ${line}`) } = options;
  const elsewhere = worldFile && (await keeperOf(worldFile));
  if (elsewhere) throw new WorldIsKept(elsewhere);

  let open = (): void => {};
  const opened = new Promise<void>((done) => (open = done));
  const server = createServer(async (request, response) => {
    if (request.url === keeper?.path) return void response.writeHead(204).end();
    await opened;
    answer(request, response).catch((error: Error) => {
      log(`${request.method} ${request.url?.split('?')[0]} failed: ${error.message}`);
      if (!response.headersSent) response.writeHead(500);
      response.end();
    });
  });
  await new Promise<void>((done, failed) => {
    server.once('error', failed);
    server.listen(options.port ?? 0, '127.0.0.1', done);
  });
  const { port } = server.address() as AddressInfo;
  const home = `http://127.0.0.1:${port}/`;
  // Signed before the world is read: what another server writes until then is in it.
  const keeper = worldFile ? new Keeper(worldFile, home) : undefined;

  const world = new World(worldFile, log);
  world.mayWrite = () => !keeper?.successor;
  world.isLively = world.opensItself = options.lively ?? false;
  const platform = new Platform(world, (name) => buildArchive(name, log));
  const control = makeControl(world, platform);
  const game = new Game(world, platform, log, options.ci ?? false);
  await game.loadRules();
  openPracticeAccounts(world);
  const desk = new Desk(world);
  const files = options.clientDir ? new Files(options.clientDir) : undefined;

  let lastRefusal = -Infinity;
  /** Any page that the player visits can bring this about as often as it likes, and must not fill the disk with it. */
  function noteRefusal(what: string): void {
    if (Date.now() - lastRefusal < REFUSALS_NOTED_EVERY) return;
    lastRefusal = Date.now();
    log(`refused ${what.slice(0, 100)}: it comes from another site`);
  }

  async function answer(request: IncomingMessage, response: ServerResponse): Promise<void> {
    // Not as a link: "//" would be read as the beginning of another host.
    const url = new URL(`http://localhost${request.url}`);
    const host = localHost(request);
    const { origin } = request.headers;
    if (host && origin) {
      response.setHeader('Access-Control-Allow-Origin', origin);
      response.setHeader('Access-Control-Allow-Credentials', 'true');
      response.setHeader('Access-Control-Allow-Headers', 'Content-Type');
      response.setHeader('Vary', 'Origin');
    }
    if (request.method === 'OPTIONS') return void response.writeHead(204).end();
    if (url.pathname === '/settings.js') {
      response.setHeader('Content-Type', 'text/javascript; charset=utf-8');
      response.setHeader('Cache-Control', 'no-cache');
      const first = options.pageScript?.() ?? '';
      return void response.end(`${first}\n${await cashierFile('cashier.js')}${PAGE_SETTINGS}${PAGE_LANGUAGE}`);
    }
    if (url.pathname === '/cashier.css') {
      response.setHeader('Content-Type', 'text/css; charset=utf-8');
      return void response.end(await cashierFile('cashier.css'));
    }
    // In a frame of another site's page the game would still ask as a page of this machine.
    response.setHeader('Content-Security-Policy', "frame-ancestors 'none'");
    // A question may come to the page's own address: by its action, or as a form.
    const isFile = request.method !== 'POST' && !url.searchParams.has('action');
    const wanted = url.pathname === '/resource/default.res.json' && url.searchParams.get('want');
    if (wanted && options.lateFiles) {
      response.setHeader('Content-Type', 'application/json; charset=utf-8');
      response.setHeader('Cache-Control', 'no-store');
      return void response.end(JSON.stringify(options.lateFiles.listOf(wanted.split(','))));
    }
    const late = isFile ? options.lateFiles?.find(url.pathname.replace('/resource/', '')) : undefined;
    if (late === null) return void response.writeHead(TOO_EARLY).end();
    if (isFile && (await files?.serve(request, response, url, late))) return;
    if (!host) {
      noteRefusal(`${request.method} ${url.pathname}`);
      return void response.writeHead(403).end('This server answers only pages of this machine.');
    }
    response.setHeader('Cache-Control', 'no-store');
    const operation = options.controlled ? /^\/control\/(\w+)$/.exec(url.pathname)?.[1] : undefined;
    if (operation) await command(operation, request, response);
    else if (/^\/desk(\/|$)/.test(url.pathname)) await desk.serve(request, response, url);
    else await ask(url, host, request, response);
  }

  /** The test control. Only a POST counts: a browser says where it comes from, a mere picture address does not. */
  async function command(operation: string, request: IncomingMessage, response: ServerResponse): Promise<void> {
    response.setHeader('Content-Type', 'application/json; charset=utf-8');
    if (request.method !== 'POST' || !Object.hasOwn(control, operation)) {
      return void response.writeHead(404).end('{"error":"There is no such operation"}');
    }
    try {
      const given = JSON.parse((await text(request)) || '{}') as never;
      const result = (control[operation as keyof typeof control] as (given: never) => unknown)(given);
      response.end(JSON.stringify(result ?? {}));
    } catch (error) {
      response.writeHead(400).end(JSON.stringify({ error: (error as Error).message }));
    }
  }

  async function ask(url: URL, host: string, request: IncomingMessage, response: ServerResponse): Promise<void> {
    const query = url.searchParams;
    if (request.method === 'POST') {
      for (const [key, value] of new URLSearchParams(await text(request))) query.append(key, value);
    }
    const action = query.get('action') ?? url.pathname.slice(1);
    const cookie = new RegExp(`(?:^|; )${SESSION}=([0-9a-f]{32})(?:;|$)`).exec(request.headers.cookie ?? '')?.[1];
    // No cookie comes here from a page of another site, or from an app: these say with each question who they are.
    const token = /^[0-9a-f]{32}$/.exec(query.get('token') ?? '')?.[0];
    const session = token ?? cookie ?? randomBytes(16).toString('hex');
    const question: Question = {
      action,
      query,
      session,
      host,
      port,
      language: options.language ?? languageOf(request),
    };
    const reply = await platform.answer(question);
    if (typeof reply === 'number') {
      log(`${action} gets ${reply}`);
      return void response.writeHead(reply).end();
    }
    if (!token && !cookie && action.endsWith('.login')) {
      const value = `${SESSION}=${question.session}; Path=/; HttpOnly; SameSite=Lax; Max-Age=31536000`;
      response.setHeader('Set-Cookie', value);
    }
    const isArchive = reply instanceof Uint8Array;
    response.setHeader('Content-Type', isArchive ? 'application/zip' : 'application/json; charset=utf-8');
    if (isArchive && /\bbr\b/.test(String(request.headers['accept-encoding']))) {
      response.setHeader('Content-Encoding', 'br');
      response.end(await packed(reply));
    } else response.end(isArchive || typeof reply === 'string' ? reply : JSON.stringify(reply));
  }

  const sockets = new WebSocketServer({ noServer: true, maxPayload: LONGEST_MESSAGE });
  server.on('upgrade', (request, socket, head) => {
    if (localHost(request))
      return sockets.handleUpgrade(request, socket, head, (line) =>
        game.connect(line, options.language ?? languageOf(request)),
      );
    // After an upgrade nobody else listens for this socket's errors, and an unheard one ends the process.
    socket.on('error', () => socket.destroy());
    noteRefusal('a game connection');
    socket.end('HTTP/1.1 403 Forbidden\r\nConnection: close\r\n\r\n', () => socket.destroy());
  });

  async function close(): Promise<void> {
    clearInterval(ticking);
    options.lateFiles?.close();
    world.flush();
    for (const line of sockets.clients) line.terminate();
    server.closeAllConnections();
    await new Promise((done) => server.close(done));
  }

  const ticking = setInterval(() => {
    const successor = keeper?.successor;
    if (!successor) return passTime(world);
    log(`Lumo has stopped here: its world is played at ${successor} now`, true);
    void close();
  }, 1000).unref();
  // Two that start at the same moment find nobody; the last to sign goes on.
  if (keeper?.successor) {
    await close();
    throw new WorldIsKept(keeper.successor);
  }
  open();

  return {
    port,
    url: home,
    control,
    world,
    async close(): Promise<void> {
      await close();
      if (options.ci && game.gaps.size) throw new Error(`No practice rule answers ${[...game.gaps].join(', ')}`);
    },
  };
}

export type Practice = Awaited<ReturnType<typeof startPractice>>;
