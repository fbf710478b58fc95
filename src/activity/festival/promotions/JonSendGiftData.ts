import { freshAtLogout } from '../../../core/atLogout.ts';

/** When gifts can be grabbed. */
export class JonSendGiftData {
  static startTime = 0;
  static endTime = 0;

  static {
    freshAtLogout(this);
  }
}
