import { text } from '../core/words.ts';
import { lumo } from '../lumo.ts';
import { offerRetry } from '../ui/windows/offerRetry.ts';

/** A server that says nothing for so many milliseconds is taken to be out of reach. */
const PATIENCE = 10_000;

/**
 * For code that did not load: when the player wants to try again, `load` does, and `goOn` follows. Most browsers remember
 * that a module has failed and never ask for it again, and a release may have taken its file away. Then the game begins
 * anew, in a new page.
 */
export function offerCode(load: () => Promise<void>, goOn: () => void): void {
  const tryAgain = async (): Promise<void> => {
    try {
      await load();
    } catch {
      if (await doesServerAnswer()) beginAnew();
      else offerCode(load, goOn);
      return;
    }
    goOn();
  };
  offerRetry(text('netTip'), () => void tryAgain());
}

/** Asks without the page's parameters: a ticket among them may be good for one visit only. */
async function doesServerAnswer(): Promise<boolean> {
  const signal = AbortSignal.timeout(PATIENCE);
  try {
    const { status } = await fetch(globalThis.location.pathname, { cache: 'no-store', redirect: 'manual', signal });
    return status < 500;
  } catch {
    return false;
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
