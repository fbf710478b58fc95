/**
 * Whether the page runs on an iPhone or an iPad. That calls itself a Mac, but no Mac has a touch screen. It says nothing of
 * a store, whose rules the hosting page names with `AppConfig.System`.
 */
export function isOnIPhone(browser: Partial<Navigator> = globalThis.navigator ?? {}): boolean {
  const { userAgent = '', maxTouchPoints = 0 } = browser;
  return /iPhone|iPad|iPod/.test(userAgent) || (userAgent.includes('Macintosh') && maxTouchPoints > 1);
}
