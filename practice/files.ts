import { readFile, realpath, stat } from 'node:fs/promises';
import type { IncomingMessage, ServerResponse } from 'node:http';
import { extname, join, sep } from 'node:path';
import { promisify } from 'node:util';
import { brotliCompress, constants, gzip } from 'node:zlib';

const TYPES: Record<string, string> = {
  '.css': 'text/css; charset=utf-8',
  '.gif': 'image/gif',
  '.html': 'text/html; charset=utf-8',
  '.ico': 'image/x-icon',
  '.jpg': 'image/jpeg',
  '.js': 'text/javascript; charset=utf-8',
  '.json': 'application/json; charset=utf-8',
  '.m4a': 'audio/mp4',
  '.map': 'application/json; charset=utf-8',
  '.mp3': 'audio/mpeg',
  '.mp4': 'video/mp4',
  '.ogg': 'audio/ogg',
  '.png': 'image/png',
  '.proto': 'text/plain; charset=utf-8',
  '.svg': 'image/svg+xml',
  '.ttf': 'font/ttf',
  '.txt': 'text/plain; charset=utf-8',
  '.wav': 'audio/wav',
  '.webm': 'video/webm',
  '.webp': 'image/webp',
  '.woff2': 'font/woff2',
};
const PACKED = new Set(['.css', '.html', '.js', '.json', '.map', '.proto', '.svg', '.ttf', '.txt', '.wav']);
/** The program's files, and the pictures and sounds. */
const NAMED_BY_CONTENT = /^\/(assets\/.*-[\w-]{8}|resource\/(sheet|picture|sound)\/.*\b[\da-f]{10})\.\w+$/;
const YEAR = 'public, max-age=31536000, immutable';

interface Body {
  stamp: string;
  bytes: Buffer;
}

/** Serves the files of one folder as any web host would: right types, packed texts, caching by version. */
export class Files {
  private readonly packed = new Map<string, Promise<Body>>();

  constructor(private readonly folder: string) {}

  /** Answers the request, or says false when there is no such file to show. `elsewhere` is one that lies outside the folder. */
  async serve(request: IncomingMessage, response: ServerResponse, url: URL, elsewhere?: string): Promise<boolean> {
    const path = elsewhere ?? (await this.locate(url.pathname));
    if (!path) return false;
    const { size, mtimeMs } = await stat(path);
    const stamp = `${size.toString(36)}-${Math.round(mtimeMs).toString(36)}`;
    const ending = extname(path).toLowerCase();
    const accepted = String(request.headers['accept-encoding'] ?? '');
    const packing =
      !PACKED.has(ending) || request.headers.range
        ? ''
        : /\bbr\b/.test(accepted)
          ? 'br'
          : /\bgzip\b/.test(accepted)
            ? 'gzip'
            : '';

    response.setHeader('Content-Type', TYPES[ending] ?? 'application/octet-stream');
    response.setHeader('ETag', `"${stamp}${packing && `-${packing}`}"`);
    // An address that carries its version never changes its content; every other one is asked about again.
    const versioned = url.searchParams.has('v') || NAMED_BY_CONTENT.test(url.pathname);
    response.setHeader('Cache-Control', versioned && ending !== '.html' ? YEAR : 'no-cache');
    if (PACKED.has(ending)) response.setHeader('Vary', 'Accept-Encoding');
    if (request.headers['if-none-match'] === response.getHeader('ETag')) {
      response.writeHead(304).end();
      return true;
    }
    const bytes = packing ? await this.pack(path, stamp, packing) : await readFile(path);
    if (packing) response.setHeader('Content-Encoding', packing);
    this.send(request, response, bytes);
    return true;
  }

  /** Media players ask for a part of a sound or film first, and some play nothing without it. */
  private send(request: IncomingMessage, response: ServerResponse, bytes: Buffer): void {
    const range = /^bytes=(\d+)-(\d*)$/.exec(String(request.headers.range ?? ''));
    const from = Number(range?.[1]);
    const to = Math.min(range?.[2] ? Number(range[2]) : Infinity, bytes.length - 1);
    if (range && from <= to) {
      response.setHeader('Content-Range', `bytes ${from}-${to}/${bytes.length}`);
      response.statusCode = 206;
      bytes = bytes.subarray(from, to + 1);
    }
    response.setHeader('Content-Length', bytes.length);
    response.end(request.method === 'HEAD' ? undefined : bytes);
  }

  /** The file behind an address. Links and dots that would lead out of the folder find nothing. */
  private async locate(pathname: string): Promise<string | undefined> {
    try {
      const name = decodeURIComponent(pathname);
      if (name.includes('\0') || name.split(/[/\\]/).some((part) => part.startsWith('.'))) return undefined;
      const root = await realpath(this.folder);
      let path = await realpath(join(root, name));
      if ((await stat(path)).isDirectory()) path = await realpath(join(path, 'index.html'));
      return path.startsWith(root + sep) && (await stat(path)).isFile() ? path : undefined;
    } catch {
      return undefined;
    }
  }

  /** Packed once a version: by the build when it left a packed file beside the plain one, else here. */
  private async pack(path: string, stamp: string, packing: 'br' | 'gzip'): Promise<Buffer> {
    const key = `${path}|${packing}`;
    const kept = await this.packed.get(key);
    if (kept?.stamp === stamp) return kept.bytes;
    const work = (async () => {
      const ready = `${path}.${packing === 'br' ? 'br' : 'gz'}`;
      const [plain, done] = await Promise.all([stat(path), stat(ready).catch(() => undefined)]);
      if (done && done.mtimeMs >= plain.mtimeMs) return { stamp, bytes: await readFile(ready) };
      const bytes = await readFile(path);
      const packed =
        packing === 'br'
          ? promisify(brotliCompress)(bytes, { params: { [constants.BROTLI_PARAM_QUALITY]: 6 } })
          : promisify(gzip)(bytes);
      return { stamp, bytes: await packed };
    })();
    this.packed.set(key, work);
    work.catch(() => this.packed.delete(key));
    return (await work).bytes;
  }
}
