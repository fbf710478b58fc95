import { resources } from '../engine/resource/Resources.ts';
import { lumo } from '../lumo.ts';
import type { StandingMsg } from '../ui/tips/StandingMsg.ts';
import { askForWord, isAsking } from './request.ts';

/** So many seconds of waiting, and the player reads that the line is slow. */
const SLOW = 4;
/** So many in which nothing at all has come, and there is no signal; so many, and the line has gone. */
const SILENT = 10;
const END = 56;
/** The network has just come back: a living line would have spoken by then. */
const END_ONLINE = 10;

/**
 * A phone in a tunnel hears nothing for a while, and then all of it. Whoever has left his network keeps a line that
 * neither speaks nor closes: that one ends here.
 */
export class LineWatch {
  private waited = 0;
  private silence = 0;
  private end = END;
  /** Lies over the window that waits. */
  private notice: StandingMsg | null = null;
  private said = '';

  constructor(private readonly onEnd: () => void) {}

  /** Once a second, as long as anybody is awake to hear an answer. */
  tick(isWaiting: boolean): void {
    if (!isWaiting) return this.stop();
    this.waited++;
    this.silence++;
    if (this.silence >= SILENT) this.say('lineSilent');
    else if (this.waited >= SLOW) this.say('lineSlow');
    if (this.silence >= this.end) this.onEnd();
  }

  /** Something has come, though it may not be what is waited for. */
  hear(): void {
    this.silence = 0;
    this.end = END;
    if (this.said !== 'lineSilent') return;
    this.say('');
    resources.lineIsBack();
    if (isAsking()) lumo.MessageTip.AddMessageInfo2Tag('lineIsBack');
  }

  hurry(): void {
    this.silence = 0;
    this.end = END_ONLINE;
    askForWord();
  }

  stop(): void {
    this.say('');
    this.waited = this.silence = 0;
    this.end = END;
  }

  private say(key: string): void {
    if (key === this.said) return;
    this.said = key;
    this.notice?.removeFromParent();
    this.notice = key ? lumo.MessageTip.stay(key) : null;
  }
}
