import { text } from '../core/words.ts';
import { isOutage } from '../engine/resource/Loader.ts';
import { clock } from '../engine/time/Clock.ts';
import { lumo } from '../lumo.ts';
import { offerRetry } from '../ui/windows/offerRetry.ts';

/** A server that says nothing for so many milliseconds is taken to be out of reach. */
const PATIENCE = 10_000;
/** Milliseconds before it is asked again. */
const PAUSE = 2000;

/**
 * For code that did not load: when the player wants to try again, `load` does, and `goOn` follows. Most browsers remember
 * that a module has failed and never ask for it again, and a release may have taken its file away. Then the game begins
 * anew, in a new page.
 */
export async function offerCode(load: () => Promise<void>, goOn: () => void): Promise<void> {
  const tryAgain = async (): Promise<void> => {
    try {
      await load();
    } catch {
      // Without the page's parameters: a ticket among them may be good for one visit only.
      if (await ask(globalThis.location.pathname)) beginAnew();
      else void offerCode(load, goOn);
      return;
    }
    goOn();
  };
  if (!(await isReplaced())) offerRetry(text('netTip'), () => void tryAgain());
  else if (lumo.NativeHelper.isNative()) askToReopen();
  else lumo.UpManager.tell(text('newTip'), () => void tryAgain(), text('sureBtn'));
}

/**
 * Whoever is back at the login, as after the game was stopped, goes on in the page of the newer release if `file` went
 * with his own: with its pictures. While the server is out of reach it is asked again, as long as he `isThere`.
 */
export async function followRelease(file: string, isThere: () => boolean): Promise<void> {
  const isGone = await isReplaced(file);
  if (!isThere()) return;
  if (isGone) beginAnew();
  else if (isGone === null) clock.after(PAUSE, () => void followRelease(file, isThere));
}

/** For whoever has played on meanwhile, and now misses a picture. Tells whether `file` went with it. */
export async function offerRelease(file: string): Promise<boolean> {
  const isGone = (await isReplaced(file)) === true;
  if (isGone) lumo.UpManager.offer(text('newTip'), text('sureBtn'), beginAnew);
  return isGone;
}

/**
 * A release takes away the files of the one before, this one among them. Some hosts then send their page instead. Null
 * when the server is out of reach.
 */
async function isReplaced(file = import.meta.url): Promise<boolean | null> {
  const answer = await ask(file, 'HEAD');
  if (!answer?.ok) return answer && (answer.status === 404 || answer.status === 410);
  return answer.headers.get('content-type')?.includes('html') ?? false;
}

/** Null when the server is out of reach. */
async function ask(url: string, method = 'GET'): Promise<Response | null> {
  const signal = AbortSignal.timeout(PATIENCE);
  try {
    const answer = await fetch(url, { method, cache: 'no-store', redirect: 'manual', signal });
    return isOutage(answer.status) ? null : answer;
  } catch {
    return null;
  }
}

/** Only who opened the page can hand over a login again: the app shell, or a hosting page that offers to. */
function beginAnew(): void {
  const { H5SDKConfig, NativeHelper } = lumo;
  if (NativeHelper.isNative()) askToReopen();
  else if (H5SDKConfig.relogin) H5SDKConfig.relogin();
  else globalThis.location.reload();
}

/** Some shells leave closing to the player, who then finds the question again. */
function askToReopen(): void {
  const quit = (): void => {
    lumo.NativeHelper.quitGame();
    askToReopen();
  };
  lumo.UpManager.tell(text('shell.reopen'), quit, text('sureBtn'));
}
