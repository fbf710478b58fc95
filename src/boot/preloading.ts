/**
 * What the hosting page itself shows until the game has a picture of its own: its element "preloading". Styles and
 * texts are the page's; the class "failed" asks it to offer another try, and "unpainted" to say that the browser has
 * nothing to paint with.
 */
export const preloading = {
  /** The page may show the picture at that address where the game leaves room beside it. */
  hide(backdrop?: string): void {
    const shown = element();
    if (shown && backdrop) {
      const { href } = new URL(backdrop, document.baseURI);
      document.documentElement.style.setProperty('--backdrop', `url(${JSON.stringify(href)})`);
    }
    if (shown) shown.hidden = true;
  },

  fail(why: 'failed' | 'unpainted' = 'failed'): void {
    element()?.classList.add('failed', why);
  },
};

function element(): HTMLElement | null | undefined {
  return globalThis.document?.getElementById('preloading');
}
