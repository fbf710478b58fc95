// The hosting page's part of a payment: a sheet over the game, on which an order is paid with play money or left.
// It is sent with the page's settings, and knows its words from the order.

globalThis.practiceCashier = (platform) => {
  /** Milliseconds of silence after which the buttons are free again. */
  const PATIENCE = 10_000;
  const element = (tag, properties) => Object.assign(document.createElement(tag), properties);
  document.head.append(element('link', { rel: 'stylesheet', href: 'cashier.css' }));

  return ({ order, rid, price, words }) => {
    // A second tap's order is left: it would change the price under the finger, or offer Pay again in mid-payment.
    if (document.querySelector('.cashier[open]')) return;
    const sheet = element('dialog', { className: 'cashier', ariaLabel: words.title, onclose: () => sheet.remove() });
    const trouble = element('p', { className: 'trouble', role: 'alert' });
    const cancel = element('button', { textContent: words.cancel, onclick: () => sheet.close() });
    const pay = element('button', { className: 'main', textContent: words.pay, onclick: book });
    // A payment on its way cannot be called back, by Escape either.
    sheet.oncancel = () => !cancel.disabled;

    async function book() {
      pay.disabled = cancel.disabled = true;
      trouble.textContent = '';
      const body = new URLSearchParams({ action: 'pay.book', rid, order });
      // Out of a tunnel the answer still comes, and closes the sheet.
      const doubt = setTimeout(stay, PATIENCE, words.failed);
      const reply = await fetch(platform(), { method: 'POST', body })
        .then((response) => response.json())
        .catch(() => ({ data: words.failed }));
      clearTimeout(doubt);
      if (reply.error === 0) sheet.close();
      else stay(reply.data);
    }

    function stay(why) {
      trouble.textContent = why;
      pay.disabled = cancel.disabled = false;
    }

    sheet.append(
      element('h1', { textContent: words.title }),
      element('p', { textContent: words.note }),
      element('strong', { textContent: `¥${price}` }),
      trouble,
      cancel,
      pay,
    );
    document.body.append(sheet);
    sheet.showModal();
  };
};
