import { text } from '../../core/words.ts';
import type { Group } from '../../engine/display/Group.ts';
import { TouchEvent } from '../../engine/events.ts';
import type { Image } from '../../engine/kit/Image.ts';
import { Scroller } from '../../engine/kit/Scroller.ts';
import { lumo } from '../../lumo.ts';
import type { RoleHead } from '../../ui/icons/RoleHead.ts';
import { BaseMediator } from '../../ui/panel/BaseMediator.ts';
import type { PopUpComponent } from '../../ui/panel/PopUpComponent.ts';
import { ChatContentConfig } from '../ChatConfig.ts';
import { ChatWindow } from './ChatWindow.ts';
import type { PrivateChatMessage } from './records.ts';

const TITLE = 742001;
/** How far the list is pulled past its top for older lines, and how much of those then peeps in. */
const [PULL, PEEP] = [80, 50];

/** The model holds one conversation: that of the last of these. */
const windows: PrivateChatView[] = [];

/**
 * The chat with one partner. Heirs choose their rows in `choseItemRender`, and a state of the skin: "st2" is a page
 * without frame and title, for the mailbox; "st3" the game master's window.
 */
export class PrivateChatView extends ChatWindow<PrivateChatMessage> {
  /** Whom the next window is with; 0 is the game master. */
  static friend_id = 0;

  declare bar: PopUpComponent;
  /** Over the talk with the game master. */
  declare grpSupport: Group;
  declare imgSupport: Image;
  /** For two who have never talked. */
  declare grpHello: Group;
  declare headHello: RoleHead;

  readonly partner = PrivateChatView.friend_id;
  /** Where the finger came down; null once it has fetched a page. */
  private pullFrom: number | null = null;
  private m_pIsMove = false;

  constructor() {
    super();
    this.initApp('chat/PrivateChatViewSkin');
  }

  override onCreate(): void {
    super.onCreate();
    this.choseItemRender();
    if (this.partner === 0) {
      this.grpSupport.visible = true;
      this.imgSupport.source = 'FCounter_Support_png';
    }
    this.listen(this.scrView, TouchEvent.BEGIN, ({ stageY }) => (this.pullFrom = stageY));
    this.listen(this.scrView, TouchEvent.MOVE, this.onScrollMove);
    this.listen(this.scrView, Scroller.CHANGE, () => this.scrView.scrollY < -PULL && this.pull());
    windows.push(this);
    this.atEnd(() => this.handOver());
    this.bar.setTitle(text(TITLE));
    this.loadLog();
  }

  protected choseItemRender(): void {
    this.chatListView.rowClass = lumo.PrivateChatItemRender;
  }

  override mediator(): BaseMediator {
    return new BaseMediator(this, 'PrivateChatMediator');
  }

  override regNotification(): string[] {
    return [lumo.ChatCommand.PRIVATE_RECV];
  }

  override refreshPanel(hasChanged: boolean): void {
    if (hasChanged && windows.at(-1) === this) {
      this.RefreshInfo();
      const partner = lumo.ChatModel.GetPrivateFriendData();
      if (partner.nick) this.bar.setTitle(partner.nick);
      this.headHello.role = { ...partner, head: partner.head ?? null };
    }
    this.m_pIsMove = false;
  }

  RefreshInfo(): void {
    const { scrView } = this;
    const before = scrView.contentHeight;
    const lines = lumo.ChatModel.GetSortPrivateChatData().filter((line) => lumo.ChatModel.isInTalk(line));
    this.grpHello.visible = lines.length === 1 && lines[0].type === ChatContentConfig.History;
    if (!this.showLines(lines)) return;
    if (!this.m_pIsMove) return this.slideToEnd();
    scrView.scrollY = Math.max(0, Math.min(scrView.contentHeight - before - PEEP, scrView.maxScrollY));
  }

  private loadLog(): void {
    lumo.ChatModel.PrivateChatLogReq(this.partner);
  }

  /** A window that lay below this one gets its conversation back. */
  private handOver(): void {
    const wasLast = windows.at(-1) === this;
    windows.splice(windows.indexOf(this), 1);
    if (!wasLast) return;
    lumo.ChatModel.ClearPrivateData();
    const below = windows.at(-1);
    below?.later(() => windows.at(-1) === below && below.loadLog());
  }

  /** A list that fits does not scroll: there the finger's way counts. */
  private onScrollMove({ stageY }: TouchEvent): void {
    if (this.scrView.maxScrollY === 0 && stageY - (this.pullFrom ?? stageY) > PULL) this.pull();
  }

  private pull(): void {
    if (this.pullFrom === null || !this.isHeld) return;
    this.pullFrom = null;
    this.m_pIsMove = true;
    lumo.ChatModel.AddPrivateHistoryChatData();
  }

  protected override sendClick(): void {
    if (this.send_ready_time) return;
    const said = this.takeInput();
    if (lumo.ChatModel.PrivateChatReq(this.partner, said, () => this.giveBack(said))) this.StartTimer();
  }

  protected override showSendState(): void {
    this.BtnSend.disabled = this.send_ready_time > 0;
  }
}
