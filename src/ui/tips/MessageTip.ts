import { text } from '../../core/words.ts';
import { lumo } from '../../lumo.ts';
import { StandingMsg } from './StandingMsg.ts';
import { UIMsg } from './UIMsg.ts';

/** Short messages that float up over everything and fade by themselves. */
export class MessageTip {
  static readonly INFO_COLOR = '0xEBFFFF';
  static readonly ERR_COLOR = '0xFF9B9B';
  static readonly MAX_COUNT = 4;
  /** Where a new message begins. */
  static readonly MSG_START_Y = 320;

  /** What is on the screen, oldest first. */
  static m_pQueue: UIMsg[] = [];

  /** The text may hold colours and links. */
  static AddMessageInfo(text: string): void {
    MessageTip.message(text, false);
  }

  static AddMessageError(text: string): void {
    MessageTip.message(text, true);
  }

  /** The text of that key. */
  static AddMessageInfo2Tag(key: string | number): void {
    MessageTip.message(lumo.Language.getLanguage(key), false);
  }

  /** An error that has no words of its own still says that something failed. */
  static AddMessageError2Tag(key: string | number, ...values: number[]): void {
    MessageTip.message(text(key, ...values) || text('refused.unknown', key), true);
  }

  /** Stays until it is taken off, also over a celebration. */
  static stay(key: string): StandingMsg {
    const notice = lumo.ApplicationMediator.app().coinLevel.addChild(new StandingMsg(text(key)));
    notice.place();
    return notice;
  }

  static message(text: string, isError: boolean): void {
    const toast = new UIMsg();
    toast.setData(text, isError ? MessageTip.ERR_COLOR : MessageTip.INFO_COLOR);
    MessageTip.m_pQueue.push(toast);
    lumo.ApplicationMediator.app().topLevel.addChild(toast);
    MessageTip.needsLayout();
    toast.startTween(MessageTip.MSG_START_Y);
  }

  /** Makes room for the newest: the others move up and go the sooner, the older they are. */
  static needsLayout(): void {
    MessageTip.clearQueue();
    while (MessageTip.m_pQueue.length > MessageTip.MAX_COUNT) {
      const oldest = MessageTip.m_pQueue.shift()!;
      oldest.stopTween();
      oldest.removeFromParent();
    }
    // Each ends where the next newer one begins, whatever their heights; the last still reaches 20 into the newest, which
    // only begins to appear while the others rise.
    const count = MessageTip.m_pQueue.length;
    let bottom = MessageTip.MSG_START_Y + 20;
    for (let i = count - 2; i >= 0; i--) {
      const toast = MessageTip.m_pQueue[i];
      toast.resetTween(bottom - toast.height / 2, (i + 1) / count);
      bottom -= toast.height;
    }
  }

  static clearQueue(): void {
    MessageTip.m_pQueue = MessageTip.m_pQueue.filter((toast) => toast.isActive);
  }
}
