/**
 * What the hosting page itself shows until the game has a picture of its own: its element "preloading". Styles and
 * texts are the page's; the class "failed" asks it to offer another try.
 */
export const preloading = {
  hide(): void {
    const shown = element();
    if (shown) shown.hidden = true;
  },

  fail(): void {
    element()?.classList.add('failed');
  },
};

function element(): HTMLElement | null | undefined {
  return globalThis.document?.getElementById('preloading');
}
