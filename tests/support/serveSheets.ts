import { Outage } from '../../src/engine/resource/Loader.ts';
import { resources } from '../../src/engine/resource/Resources.ts';

/** Files for tests: sheets by address, each with its frames; the line loses whatever is not (yet) among them. */
export function serveSheets(sheets: Record<string, string[]>): { loads: string[] } {
  const loads: string[] = [];
  resources.useLoader({
    bytes: async () => new ArrayBuffer(0),
    async text(url) {
      loads.push(url);
      if (!sheets[url]) throw new Outage();
      const frames = Object.fromEntries(sheets[url].map((name) => [name, { x: 0, y: 0, w: 10, h: 20 }]));
      return JSON.stringify({ scale: 0.5, frames });
    },
    async picture(url) {
      // A sheet's own comes with it.
      if (!url.endsWith('.webp')) loads.push(url);
      if (url.includes('broken')) throw new Error('broken');
      return { handle: { destroy() {} }, width: 10, height: 20, alpha: null };
    },
  });
  return { loads };
}

/** Lets loads that are under way come to their end. */
export function settle(): Promise<void> {
  return new Promise((done) => void setImmediate(done));
}
