import { lumo } from '../../lumo.ts';
import { PrivateChatView } from '../../social/chat/PrivateChatView.ts';
import { EmailChatItem } from './EmailChatItem.ts';

/** The talk with the game master. */
export class GMChatView extends PrivateChatView {
  constructor() {
    super();
    this.currentState = 'st3';
    markRead();
    this.atEnd(markRead);
  }

  protected override choseItemRender(): void {
    this.chatListView.rowClass = EmailChatItem;
  }
}

function markRead(): void {
  lumo.RedPoint.putOut(lumo.RedPointType.GMChat);
  lumo.SecretaryData.CheckMesssagePop();
}
