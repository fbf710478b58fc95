const STORES = ['itms-apps:', 'itms-appss:', 'market:'];
const LOOPBACK = ['localhost', '127.0.0.1', '[::1]'];

function parse(address: unknown): URL | null {
  return typeof address === 'string' && URL.canParse(address) ? new URL(address) : null;
}

/** An address a browser may open: never a script or a made-up document. */
export function isWebLink(address: unknown): address is string {
  return ['https:', 'http:'].includes(parse(address)?.protocol ?? '');
}

/** An address an app update may come from: a store, or a page nobody can exchange on the way. */
export function isUpdateLink(address: unknown): address is string {
  const url = parse(address);
  if (!url) return false;
  if (url.protocol === 'http:') return LOOPBACK.includes(url.hostname);
  return url.protocol === 'https:' || STORES.includes(url.protocol);
}

/** Opens a page beside the game, without giving it a hold on the game's own window. */
export function openInNewWindow(address: unknown): boolean {
  if (!isWebLink(address)) return false;
  globalThis.open?.(address, '_blank', 'noopener');
  return true;
}
