import { text } from '../../core/words.ts';
import { Resources, resources } from '../../engine/resource/Resources.ts';
import { clock } from '../../engine/time/Clock.ts';
import { lumo } from '../../lumo.ts';
import { offerRetry } from '../../ui/windows/offerRetry.ts';

/** Milliseconds without progress after which the player is told. */
const PATIENCE = 15_000;
/** An error answer names no request: it was one that the login needs if nothing follows within this time. */
const AFTER_REFUSAL = 1500;

/** Watches the way from the login button to the main screen. It stops nothing: a slow login still gets there. */
export class LoginWatch {
  private stopClock: (() => void) | null = null;
  private withdraw: (() => void) | null = null;
  private wasRefused = false;

  constructor(private readonly retry: () => void) {}

  start(): void {
    this.wasRefused = false;
    // On a slow line the tables alone may take minutes.
    resources.on(Resources.ARRIVING, this.progress, this);
    this.wait();
  }

  progress(): void {
    if (this.stopClock) this.wait();
  }

  /** A refusal on one of the newcomer's screens is that screen's business. */
  refused(): void {
    if (!this.stopClock || lumo.UpManager.havePanel) return;
    this.wasRefused = true;
    this.wait();
  }

  stop(): void {
    resources.off(Resources.ARRIVING, this.progress, this);
    this.rest();
    this.stopClock = null;
  }

  private rest(): void {
    this.stopClock?.();
    this.withdraw?.();
    this.withdraw = null;
  }

  private wait(): void {
    this.rest();
    this.stopClock = clock.after(this.wasRefused ? AFTER_REFUSAL : PATIENCE, () => this.tell());
  }

  private tell(): void {
    // With a panel up it is the player's turn: to choose a name, or to answer a dialog that tells of a failure already.
    if (lumo.UpManager.havePanel) this.wait();
    else this.withdraw = offerRetry(text(this.wasRefused ? 'loginRefused' : 'loginStalled'), this.retry);
  }
}
