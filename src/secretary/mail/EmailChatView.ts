import { lumo } from '../../lumo.ts';
import { PrivateChatView } from '../../social/chat/PrivateChatView.ts';
import { EmailChatItem } from './EmailChatItem.ts';

/** A friend's mail opens as the talk with that friend, inside the mailbox. */
export class EmailChatView extends PrivateChatView {
  readonly WIDTH_ACTION = lumo.ApplicationMediator.app().stageWidth;

  constructor() {
    super();
    this.currentState = 'st2';
  }

  protected override choseItemRender(): void {
    this.chatListView.rowClass = EmailChatItem;
  }

  /** Beside the list, from where it slides in. */
  Reset(): void {
    this.x = this.WIDTH_ACTION;
  }
}
