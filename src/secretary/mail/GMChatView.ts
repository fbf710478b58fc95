import { lumo } from '../../lumo.ts';
import { PrivateChatView } from '../../social/chat/PrivateChatView.ts';
import { EmailChatItem } from './EmailChatItem.ts';

/** The talk with the game master. */
export class GMChatView extends PrivateChatView {
  constructor() {
    super();
    this.currentState = 'st3';
    putOutDot();
  }

  override onCreate(): void {
    super.onCreate();
    // What came while he looked elsewhere waits until he is back.
    this.every(1000, this.noteRead);
  }

  protected override choseItemRender(): void {
    this.chatListView.rowClass = EmailChatItem;
  }

  override refreshPanel(hasChanged: boolean): void {
    super.refreshPanel(hasChanged);
    this.noteRead();
  }

  /** A window that is covered, or on its way out, takes no touches. */
  private noteRead(): void {
    const isLookedAt = this.touchEnabled && !lumo.Client.DEACTIVATE_TIME;
    if (!isLookedAt || !lumo.RedPoint.isLit(lumo.RedPointType.GMChat)) return;
    putOutDot();
    lumo.ChatModel.sayRead();
  }
}

function putOutDot(): void {
  lumo.RedPoint.putOut(lumo.RedPointType.GMChat);
  lumo.SecretaryData.CheckMesssagePop();
}
