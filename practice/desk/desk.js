// The game logs in as whoever this browser played last, so choosing a company is a note in its storage.
const PLAYED = 'lumo.openid';
const CACHED = 'lumo.fopenid';
/** The company that this browser began as a guest: without its name it could not be found again. */
const OWN = 'lumo.desk.own';

function keepOwn() {
  const played = localStorage.getItem(PLAYED) ?? '';
  if (played.includes('guest-')) localStorage.setItem(OWN, played);
}
keepOwn();

const own = document.getElementById('own');
own.dataset.account = localStorage.getItem(OWN) ?? '';
own.hidden = !own.dataset.account;

for (const button of document.querySelectorAll('[data-account]')) {
  button.addEventListener('click', () => {
    keepOwn();
    localStorage.setItem(PLAYED, button.dataset.account);
    localStorage.removeItem(CACHED);
    location.assign('/');
  });
}
