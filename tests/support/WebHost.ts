import { readFile } from 'node:fs/promises';
import { createServer } from 'node:http';
import type { AddressInfo } from 'node:net';
import { extname, join } from 'node:path';

/** What every web host knows by itself. */
const TYPES: Record<string, string> = {
  '.css': 'text/css',
  '.html': 'text/html',
  '.js': 'text/javascript',
  '.json': 'application/json',
  '.png': 'image/png',
  '.webp': 'image/webp',
};
const FOLDER = '/games/lumo/';

/**
 * Somebody's web host: it has the built client as plain files in a sub-folder, with a `settings.js` of its own, and
 * knows nothing of the game. Browsers keep what it sends for a year, other than the page.
 */
export class WebHost {
  private constructor(
    readonly url: string,
    readonly close: () => Promise<void>,
  ) {}

  static async open(clientDir: string, settings: string | (() => string)): Promise<WebHost> {
    const settingsNow = typeof settings === 'string' ? () => settings : settings;
    const server = createServer(async ({ url, method }, response) => {
      const { pathname } = new URL(url!, 'http://localhost');
      const file = pathname.slice(FOLDER.length) || 'index.html';
      try {
        if (method !== 'GET' || !pathname.startsWith(FOLDER) || file.includes('..')) throw new Error('no file');
        const body = file === 'settings.js' ? settingsNow() : await readFile(join(clientDir, file));
        response.writeHead(200, {
          'Content-Type': TYPES[extname(file)] ?? 'application/octet-stream',
          'Cache-Control': file === 'index.html' ? 'no-cache' : 'max-age=31536000',
        });
        response.end(body);
      } catch {
        response.writeHead(404).end();
      }
    });
    await new Promise<void>((done) => server.listen(0, '127.0.0.1', done));
    // Another name as well as another port: to a browser the two are as far apart as any two sites.
    const url = `http://localhost:${(server.address() as AddressInfo).port}${FOLDER}`;
    return new WebHost(url, async () => {
      server.closeAllConnections();
      await new Promise((done) => server.close(done));
    });
  }
}
