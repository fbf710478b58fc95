/*
 * Ties the names of chat notifications to their answers: three open a window and set its title
 * icon, and two only carry word of received lines to whoever listens. A private partner isn't
 * passed to the view but left in the static `friend_id`.
 */
import { FeatureCommand } from '../../core/FeatureCommand.ts';
import { text } from '../../core/words.ts';
import { lumo } from '../../lumo.ts';
import type { ChatTypeConfig } from '../ChatConfig.ts';
import type { ChatMessage } from './records.ts';

const TITLE = 742001;
const GAME_MASTER = 0;

export class ChatCommand extends FeatureCommand {
  static readonly NAME = 'ChatCommand';

  static readonly CHAT = this.answers('chat_main', (tab: ChatTypeConfig | undefined) => {
    lumo.UpManager.popView(new lumo.ChatMain(tab), text(TITLE), lumo.UpManager.STYLE_UP);
    lumo.UpManager.setTitleIcon('Chat');
  });

  static readonly PRIVATE_CHAT = this.answers('chat_private', (rid: number) => {
    // Written before the view is made, so that it is in place from the constructor on.
    lumo.PrivateChatView.friend_id = Number(rid);
    lumo.UpManager.popSmallView(new lumo.PrivateChatView(), text(TITLE));
    lumo.UpManager.setTitleIcon('Chat');
  });

  static readonly GM_CHAT = this.answers('gm_chat', () => {
    lumo.PrivateChatView.friend_id = GAME_MASTER;
    lumo.UpManager.popView(new lumo.GMChatView());
    lumo.UpManager.setTitleIcon('Chat');
  });

  /** With the new line, where there is one. */
  static readonly RECV = this.answers<ChatMessage | undefined>('chat_recv');
  /** False when a pull has found nothing older. */
  static readonly PRIVATE_RECV = this.answers<boolean>('private_recv');
}
