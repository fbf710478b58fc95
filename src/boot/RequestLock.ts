import { clock } from '../engine/time/Clock.ts';
import { lumo } from '../lumo.ts';

/** Milliseconds after which an answer is taken to be lost. */
const PATIENCE = 10_000;

/** Holds a button back while its request is on the way, and gives it free again whatever becomes of the request. */
export class RequestLock {
  private stopClock: (() => void) | null = null;

  get isClosed(): boolean {
    return this.stopClock !== null;
  }

  close(): void {
    this.open();
    this.stopClock = clock.after(PATIENCE, this.open);
    lumo.PushNotify.onRefusal.add(this.open);
  }

  readonly open = (): void => {
    this.stopClock?.();
    this.stopClock = null;
    lumo.PushNotify.onRefusal.delete(this.open);
  };
}
