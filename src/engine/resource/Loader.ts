import { painter, type TextureHandle } from '../painter.ts';
import type { AlphaMask } from './Texture.ts';

export interface LoadedPicture {
  handle: TextureHandle;
  /** In pixels. */
  width: number;
  height: number;
  /** Tells which pixels are opaque, from the loaded file and not from the screen. */
  readAlpha?: () => AlphaMask | null;
}

/** Brings files in. Everything else about resources is the same with and without a browser. */
export interface Loader {
  /** `arriving` is told of every piece. */
  bytes(url: string, arriving?: () => void, options?: RequestInit): Promise<ArrayBuffer>;
  /** `anew` passes over copies that the browser or a server between has kept. */
  text(url: string, anew?: boolean): Promise<string>;
  picture(url: string): Promise<LoadedPicture>;
  /** Brings a file onto the device, where the next load finds it, and keeps nothing in memory. */
  store?(url: string, signal: AbortSignal): Promise<void>;
  /** Whether nothing should come over this line that nobody has asked for. */
  isDear?(): boolean;
  /** Milliseconds that a file was on its way. A busy page hears of it late, the browser does not. */
  travelTime?(url: string): number;
}

/** The line or the server is out of order. That says nothing of the file, which may come at the next try. */
export class Outage extends Error {}

/** With these a server refuses whatever is asked too slowly, too early or too often. */
const NOT_NOW = [408, 425, 429];

export const isOutage = (status: number): boolean => status >= 500 || NOT_NOW.includes(status);

/** Browsers that know no priority pass it over. */
type Options = RequestInit & { priority?: 'low' };

async function receive<T>(url: string, read: (response: Response) => Promise<T>, options?: Options): Promise<T> {
  // To begin a request takes milliseconds, which the frame that asks for many pictures does not have.
  if (!globalThis.document?.hidden) await new Promise((done) => setTimeout(done));
  const response = await fetch(url, options).catch(lineBroke);
  const { ok, status } = response;
  if (!ok) throw new (isOutage(status) ? Outage : Error)(`the server answered ${status}`);
  return read(response).catch(lineBroke);
}

/** Milliseconds: a device that is never idle gets its files as well. */
const LONGEST_BUSY = 200;

/** What nobody waits for yet begins between two frames, when both have all the time they need. */
const idle = (): Promise<void> =>
  new Promise((done) => {
    if ('requestIdleCallback' in globalThis) requestIdleCallback(() => done(), { timeout: LONGEST_BUSY });
    else done();
  });

function lineBroke(cause: unknown): never {
  throw new Outage('the line broke', { cause });
}

async function readPieces({ body }: Response, arriving: () => void): Promise<ArrayBuffer> {
  const reader = body!.getReader();
  const pieces: BlobPart[] = [];
  for (;;) {
    const { done, value } = await reader.read();
    if (done) return new Blob(pieces).arrayBuffer();
    pieces.push(value);
    arriving();
  }
}

/** `blob` fails in Chromium for a file that the page has asked for ahead and that is still on its way. */
async function readPicture(response: Response): Promise<Blob> {
  return new Blob([await response.arrayBuffer()], { type: response.headers.get('content-type') ?? '' });
}

/** What some browsers know of the line. An iPhone's says nothing. */
interface Line {
  saveData?: boolean;
  type?: string;
  /** Megabits a second. */
  downlink?: number;
}

/** Megabits a second. A long way to the server is another matter: it makes each file late, not dear. */
const SLOW = 0.7;

/** The player saves data, may pay by the megabyte, or waits long enough for what he has asked for. */
export const isDear = ({ saveData = false, type, downlink = Infinity }: Line = {}): boolean =>
  saveData || type === 'cellular' || downlink < SLOW;

export const browserLoader: Loader = {
  isDear: () => isDear((globalThis.navigator as { connection?: Line } | undefined)?.connection),
  travelTime(url) {
    const [trip] = performance.getEntriesByName(new URL(url, document.baseURI).href, 'resource');
    return trip?.duration ?? 0;
  },
  bytes: (url, arriving, options) =>
    receive(url, (response) => (arriving ? readPieces(response, arriving) : response.arrayBuffer()), options),
  text: (url, anew) => receive(url, (response) => response.text(), anew ? { cache: 'reload' } : {}),
  async store(url, signal) {
    await idle();
    await receive(url, (response) => response.blob(), { priority: 'low', signal });
  },
  async picture(url) {
    // Decoded beside the game, so that a large sheet does not cost a frame.
    const bitmap = await createImageBitmap(await receive(url, readPicture));
    const { width, height } = bitmap;
    const handle = painter().upload(bitmap, width, height);
    await painter().sendAhead(handle);
    return { handle, width, height, readAlpha: () => alphaOf(bitmap) };
  },
};

/** Half the size is exact enough for a finger, and a quarter of the work. */
export function alphaOf(bitmap: ImageBitmap): AlphaMask | null {
  const [width, height] = [Math.ceil(bitmap.width / 2), Math.ceil(bitmap.height / 2)];
  const canvas = document.createElement('canvas');
  canvas.width = width;
  canvas.height = height;
  const context = canvas.getContext('2d', { willReadFrequently: true });
  if (!context) return null;
  context.drawImage(bitmap, 0, 0, width, height);
  return maskOf(context.getImageData(0, 0, width, height).data, width, height);
}

export function maskOf(rgba: ArrayLike<number>, width: number, height: number): AlphaMask {
  const bits = new Uint8Array(Math.ceil((width * height) / 8));
  for (let i = 0; i < width * height; i++) if (rgba[i * 4 + 3] > 127) bits[i >> 3] |= 1 << (i & 7);
  return { width, height, bits };
}

/** Files from a given function; pictures have their true size but no pixels. For running without a browser. */
export function stillLoader(read: (url: string) => Promise<Uint8Array | string> | Uint8Array | string): Loader {
  const bytes = async (url: string): Promise<Uint8Array> => {
    const content = await read(url);
    return typeof content === 'string' ? new TextEncoder().encode(content) : content;
  };
  return {
    bytes: async (url) => new Uint8Array(await bytes(url)).buffer,
    async text(url) {
      const content = await read(url);
      return typeof content === 'string' ? content : new TextDecoder().decode(content);
    },
    async picture(url) {
      const { width, height } = pictureSize(await bytes(url));
      return { handle: { destroy() {} }, width, height };
    },
  };
}

/** Reads the size out of the first bytes of a PNG, WebP or JPEG file. */
export function pictureSize(file: Uint8Array): { width: number; height: number } {
  const at = new DataView(file.buffer, file.byteOffset, file.byteLength);
  const word = (offset: number) => String.fromCharCode(...file.subarray(offset, offset + 4));
  if (file.length >= 24 && word(0) === '\x89PNG') return { width: at.getUint32(16), height: at.getUint32(20) };
  if (file.length >= 30 && word(0) === 'RIFF' && word(8) === 'WEBP') {
    if (word(12) === 'VP8X') {
      const size = (offset: number) => (at.getUint32(offset, true) & 0xffffff) + 1;
      return { width: size(24), height: size(27) };
    }
    if (word(12) === 'VP8L') {
      const packed = at.getUint32(21, true);
      return { width: (packed & 0x3fff) + 1, height: ((packed >>> 14) & 0x3fff) + 1 };
    }
    return { width: at.getUint16(26, true) & 0x3fff, height: at.getUint16(28, true) & 0x3fff };
  }
  if (file[0] === 0xff && file[1] === 0xd8) {
    for (let offset = 2; offset + 9 < file.length; offset += 2 + at.getUint16(offset + 2)) {
      const mark = file[offset + 1];
      const holdsSize = mark >= 0xc0 && mark <= 0xcf && mark !== 0xc4 && mark !== 0xc8 && mark !== 0xcc;
      if (holdsSize) return { width: at.getUint16(offset + 7), height: at.getUint16(offset + 5) };
    }
  }
  throw new Error('this is no picture');
}
