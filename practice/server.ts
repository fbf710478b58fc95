import { randomBytes } from 'node:crypto';
import { createServer, type IncomingMessage, type ServerResponse } from 'node:http';
import type { AddressInfo } from 'node:net';
import { resolve } from 'node:path';
import { pathToFileURL } from 'node:url';
import { Files } from './files.ts';
import { Platform, type Question } from './platform.ts';
import { World } from './world.ts';

export interface PracticeOptions {
  /** 0 takes any free port. */
  port?: number;
  /** The built client; without it only the platform and the game answer. */
  clientDir?: string;
  /** Where the world is kept; without it, it ends with the server. */
  worldFile?: string;
  log?: (line: string) => void;
}

const LOOPBACK = new Set(['localhost', '127.0.0.1', '[::1]']);
const SESSION = 'lumo_session';

const hostOf = (address: string): string => (URL.canParse(address) ? new URL(address).hostname : '');

/** The name under which the asker reached us, or nothing when it came by a name that is not this machine's own. */
function localHost(request: IncomingMessage): string | undefined {
  const { host, origin } = request.headers;
  const asked = hostOf(`http://${host}`);
  if (!LOOPBACK.has(asked)) return undefined;
  return origin === undefined || LOOPBACK.has(hostOf(origin)) ? asked : undefined;
}

/** Starts the practice server on this machine's own address, where nobody else can reach it. */
export async function startPractice(options: PracticeOptions = {}) {
  const log = options.log ?? ((line: string) => console.log(`practice: ${line}`));
  const world = new World(options.worldFile, log);
  const platform = new Platform(world, async () => new Uint8Array());
  const files = options.clientDir ? new Files(options.clientDir) : undefined;
  let port = 0;

  async function answer(request: IncomingMessage, response: ServerResponse): Promise<void> {
    const url = new URL(request.url ?? '/', 'http://localhost');
    const path = url.pathname.slice(1);
    const action = url.searchParams.get('action') ?? path;
    const host = localHost(request);
    const { origin } = request.headers;
    if (host && origin) {
      response.setHeader('Access-Control-Allow-Origin', origin);
      response.setHeader('Access-Control-Allow-Credentials', 'true');
      response.setHeader('Vary', 'Origin');
    }
    if (request.method === 'OPTIONS') return void response.writeHead(204).end();
    if (!url.searchParams.has('action') && files && (await files.serve(request, response, url))) return;
    if (!host) {
      log(`refused ${request.method} ${url.pathname}: it comes from another site`);
      return void response.writeHead(403).end('This server answers only pages of this machine.');
    }
    const cookie = new RegExp(`(?:^|; )${SESSION}=([0-9a-f]{32})(?:;|$)`).exec(request.headers.cookie ?? '')?.[1];
    const session = cookie ?? randomBytes(16).toString('hex');
    const question: Question = { action, query: url.searchParams, session, host, port };
    const reply = await platform.answer(question);
    if (reply === undefined) {
      log(`nothing at ${url.pathname}${url.searchParams.has('action') ? ` for ${action}` : ''}`);
      return void response.writeHead(404).end('Not found');
    }
    if (!cookie && action.endsWith('.login')) {
      response.setHeader('Set-Cookie', `${SESSION}=${session}; Path=/; HttpOnly; SameSite=Lax; Max-Age=31536000`);
    }
    response.setHeader('Cache-Control', 'no-store');
    if (reply instanceof Uint8Array) return void response.setHeader('Content-Type', 'application/zip').end(reply);
    response.setHeader('Content-Type', 'application/json; charset=utf-8');
    response.end(typeof reply === 'string' ? reply : JSON.stringify(reply));
  }

  const server = createServer((request, response) => {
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
  port = (server.address() as AddressInfo).port;

  return {
    port,
    url: `http://127.0.0.1:${port}/`,
    async close(): Promise<void> {
      world.flush();
      server.closeAllConnections();
      await new Promise((done) => server.close(done));
    },
  };
}

export type Practice = Awaited<ReturnType<typeof startPractice>>;

if (process.argv[1] && import.meta.url === pathToFileURL(resolve(process.argv[1])).href) {
  const { url } = await startPractice({
    port: Number(process.env.PORT ?? 0),
    clientDir: 'dist',
    worldFile: '.practice/world.json',
  });
  console.log(url);
}
