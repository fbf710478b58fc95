const STORES = ['itms-apps:', 'itms-appss:', 'market:'];
const LOOPBACK = ['localhost', '127.0.0.1', '[::1]'];

export function parseLink(address: unknown, base?: string): URL | null {
  if (typeof address !== 'string') return null;
  try {
    return new URL(address, base);
  } catch {
    return null;
  }
}

/** An address a browser may open: never a script or a made-up document. */
export function isWebLink(address: unknown): address is string {
  return ['https:', 'http:'].includes(parseLink(address)?.protocol ?? '');
}

/** Where an app update may come from: a store, or a page in the form that nobody can exchange on the way. */
export function updateLink(address: unknown): string | null {
  const url = parseLink(address);
  if (url?.protocol === 'http:' && !LOOPBACK.includes(url.hostname)) url.protocol = 'https:';
  return url && ['https:', 'http:', ...STORES].includes(url.protocol) ? url.href : null;
}

/** Opens a page beside the game, without giving it a hold on the game's own window. */
export function openInNewWindow(address: unknown): boolean {
  if (!isWebLink(address)) return false;
  globalThis.open?.(address, '_blank', 'noopener');
  return true;
}
