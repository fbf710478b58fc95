import { lumo } from '../lumo.ts';
import type { UIMsg } from '../ui/tips/UIMsg.ts';
import { askForWord, isAsking } from './request.ts';

/** So many seconds without an answer to the heartbeat, and the player reads of it; so many, and the line has gone. */
const WORD = 4;
const END = 56;
/** The network has just come back: a living line would have spoken by then. */
const END_ONLINE = 10;

/**
 * A phone in a tunnel hears nothing for a while, and then all of it. Whoever has left his network keeps a line that
 * neither speaks nor closes: that one ends here.
 */
export class LineWatch {
  private silence = 0;
  private left = END;
  /** Lies over the window that waits. */
  private notice: UIMsg | null = null;
  private hasAsked = false;

  constructor(private readonly end: () => void) {}

  /** Once a second, as long as anybody is awake to hear an answer. */
  tick(isSilent: boolean): void {
    if (!isSilent) return this.hear();
    this.hasAsked = isAsking();
    if (++this.silence === WORD) this.notice = lumo.MessageTip.stay('lineSilent');
    if (--this.left === 0) this.end();
  }

  hurry(): void {
    this.left = END_ONLINE;
    askForWord();
  }

  stop(): void {
    this.notice?.removeFromParent();
    this.notice = null;
    this.silence = 0;
    this.left = END;
  }

  private hear(): void {
    if (this.notice && this.hasAsked) lumo.MessageTip.AddMessageInfo2Tag('lineIsBack');
    this.stop();
  }
}
