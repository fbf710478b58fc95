/*
 * Runs the public chat window, where the tab being read and the channel being spoken in are two
 * separate choices. `RefreshInfo` redraws everything from `ChatModel`: broadcast, lines, ban timer
 * and send button. Choosing a tab also chooses its channel where it has one, but choosing a
 * channel leaves the tab alone. Sending checks the button's reason first, then takes the input and
 * may ask for payment before the line goes to the model. Both choices outlive the window in static
 * fields until logout.
 */
import { atLogout } from '../../core/atLogout.ts';
import type { Stop } from '../../core/chores.ts';
import { hostPlatform } from '../../core/hostPlatform.ts';
import { rich, text } from '../../core/words.ts';
import type { DisplayObject } from '../../engine/display/DisplayObject.ts';
import type { Group } from '../../engine/display/Group.ts';
import type { Image } from '../../engine/kit/Image.ts';
import type { Label } from '../../engine/kit/Label.ts';
import { Tween } from '../../engine/time/Tween.ts';
import { lumo } from '../../lumo.ts';
import { BaseMediator } from '../../ui/panel/BaseMediator.ts';
import type { Rich } from '../../ui/pieces/Rich.ts';
import { RichTextEvent } from '../../ui/text/RichTextEvent.ts';
import { ChatConfig, ChatServerTypeConfig, ChatTypeConfig } from '../ChatConfig.ts';
import { ChatWindow } from './ChatWindow.ts';
import type { ChatMessage } from './records.ts';

const TEXT = {
  notice: 720153,
  bannedBy: 741235,
  tooFast: 742016,
  writeSomething: 742017,
  noClan: 742018,
  noConsortium: 742019,
  broadcast: 742022,
  worldFrom: 742034,
  crossFrom: 742040,
  useTicket: 742052,
  payGold: 742053,
  send: 742054,
  notNow: 742055,
  gameMaster: 742111,
  inDebt: 90056003,
};
/**
 * Milliseconds for the channel panel to fold or unfold.
 */
const FOLDING = 200;

/** The tabs that are also a channel to speak in. */
const CHANNEL_OF: Partial<Record<ChatTypeConfig, ChatServerTypeConfig>> = {
  [ChatTypeConfig.World]: ChatServerTypeConfig.World,
  [ChatTypeConfig.Clan]: ChatServerTypeConfig.Clan,
  [ChatTypeConfig.Group]: ChatServerTypeConfig.Group,
  [ChatTypeConfig.Cross]: ChatServerTypeConfig.Cross,
};
/**
 * Keyed by the names of the buttons in `grpChannelBtns`; any other name means World.
 */
const CHANNEL_NAMED: Record<string, ChatServerTypeConfig | undefined> = {
  Consortium: ChatServerTypeConfig.Group,
  Clan: ChatServerTypeConfig.Clan,
  Cross: ChatServerTypeConfig.Cross,
};

/** The public chat: the last broadcast, a tab for each channel, and the rules of who may speak where. */
export class ChatMain extends ChatWindow<ChatMessage, ChatTypeConfig | undefined> {
  /** As the window was left. */
  static lastChatType: ChatTypeConfig | null = null;
  /**
   * Kept apart from the tab, since a tab such as All has no channel to derive it from.
   */
  static lastSendChatType: ChatServerTypeConfig | null = null;

  declare lblBoardcast: Rich;
  /** Each is named by the number of its channel. */
  declare grpChannelTypes: Group;
  declare lblWarn: Label;
  declare BtnChannelSel: Group;
  declare lblChannel: Label;
  declare Img_Arrow: Image;
  declare grpChannelPanel: Group;
  declare grpChannelBtns: Group;

  show_chat_type: ChatTypeConfig;
  send_chat_type = ChatMain.lastSendChatType ?? ChatServerTypeConfig.World;
  /** The ticket for a line between servers. */
  readonly chatCrossItem = 9441;
  readonly partner = null;
  /**
   * Stops the timer that waits for the ban's end; null until the first ban is seen.
   */
  private stopAwaitingBan: Stop | null = null;

  constructor(tab?: ChatTypeConfig) {
    super(tab);
    // The tab asked for comes first, then the last one read, then All.
    this.show_chat_type = tab || (ChatMain.lastChatType ?? ChatTypeConfig.All);
    this.initApp('chat/ChatMainSkin');
  }

  override onCreate(): void {
    super.onCreate();
    this.tap(this.BtnChannelSel, this.channelSelClick, { spring: true });
    this.addEventOnGroupChild(this.grpChannelBtns, this.channelSelect);
    this.addEventOnGroupChild(this.grpChannelTypes, this.channelTypesSel);
    this.listen(this.lblBoardcast, RichTextEvent.Link, this.boardcastLink);
    // Saved when the window ends, so the next one opens as this one was left.
    this.atEnd(() => {
      ChatMain.lastChatType = this.show_chat_type;
      ChatMain.lastSendChatType = this.send_chat_type;
    });
    // Asked only while no ban is known; the answer arrives as a RECV notification.
    if (!lumo.ChatModel.isForbid()) lumo.ChatModel.GReqForbidTime();
    this.RefreshInfo();
    this.jumpToEnd();
  }

  override mediator(): BaseMediator {
    return new BaseMediator(this, 'ChatMainMediator');
  }

  override regNotification(): string[] {
    // RECV is also sent after a log or an answer about the ban, so those redraw the window as well
    // as a new line does.
    return [lumo.ChatCommand.RECV];
  }

  override onrefresh(): void {
    this.RefreshInfo();
  }

  RefreshInfo(): void {
    this.RefreshTopPanel();
    this.RefreshMidPanel();
    this.setSendBtnState();
    // Comes after the ban has been looked at, and works out the send button's reason anew.
    this.SetSendType(this.send_chat_type);
  }

  private RefreshTopPanel(): void {
    const news = lumo.ChatModel.GetLastBoardcastInfo().chat_msg.chat_data;
    this.lblBoardcast.text = `<color=#CC6565>${text(TEXT.broadcast)}</color>${news}`;
  }

  private boardcastLink(link: RichTextEvent): void {
    lumo.ChatUtil.HandleItemClick(link.text);
  }

  // ── Tabs ───────────────────────────────────────────────────────────────────────────────────────────────────────

  private channelTypesSel(name: string): void {
    this.HandleChatTabChg(Number(name));
  }

  HandleChatTabChg(tab: ChatTypeConfig): void {
    this.show_chat_type = tab;
    this.RefreshMidPanel(true);
    // A tab without a channel, such as All or System, keeps the channel chosen before.
    this.SetSendType(CHANNEL_OF[tab] ?? this.send_chat_type);
    this.hiddenAll();
  }

  private RefreshMidPanel(jumps = false): void {
    const shown = this.show_chat_type;
    this.currentState = `tab${shown}`;
    const warning = whyClosed(shown);
    this.lblWarn.text = text(warning ?? 'chat.quiet');
    // Must be read before the lines are replaced, because new lines move the end.
    const follows = this.isAtEnd;
    const hasChanged = this.showLines(
      warning ? [] : lumo.ChatModel.GetChatData().filter((line) => isUnder(shown, line)),
    );
    // A change of tab goes to the end at once. Otherwise the list slides there only if something
    // changed and the reader was already at the end, so nobody reading older lines is pulled away.
    if (jumps) this.jumpToEnd();
    else if (hasChanged && follows) this.slideToEnd();
  }

  // ── The channel to speak in ────────────────────────────────────────────────────────────────────────────────────

  private channelSelClick(): void {
    this.showFaces(false);
    // `touchChildren` serves as the open state: it flips at once, while `visible` lags until the
    // folding is over. A second tap midway therefore turns the movement round.
    this.showChannels(!this.grpChannelPanel.touchChildren);
  }

  private channelSelect(name: string): void {
    this.SetSendType(CHANNEL_NAMED[name] ?? ChatServerTypeConfig.World);
    this.showChannels(false);
  }

  private showChannels(isShown: boolean): void {
    const { grpChannelPanel: panel, Img_Arrow: arrow } = this;
    if (isShown === panel.touchChildren) return;
    // Without this, the end of an earlier folding could hide a panel that has just been opened
    // again.
    for (const moving of [panel, arrow]) Tween.removeTweens(moving);
    panel.touchChildren = isShown;
    // Visible during both movements; only the last step of a folding hides it.
    panel.visible = true;
    this.tween(arrow).to({ rotation: isShown ? 180 : 0 }, FOLDING);
    this.tween(panel)
      .to({ scaleY: isShown ? 1 : 0.01 }, FOLDING)
      .call(() => (panel.visible = isShown));
  }

  protected override faceShowClick(): void {
    this.showChannels(false);
    super.faceShowClick();
  }

  protected override panelClick(target: DisplayObject): void {
    super.panelClick(target);
    // The button is left out because its own tap toggles the panel; closing it here as well would
    // work against that.
    if (!this.grpChannelPanel.contains(target) && !this.BtnChannelSel.contains(target)) this.showChannels(false);
  }

  private hiddenAll(): void {
    this.showChannels(false);
    this.showFaces(false);
  }

  SetSendType(channel: ChatServerTypeConfig): void {
    this.send_chat_type = channel;
    this.lblChannel.text = text(ChatConfig.ChatServerContentText[channel]);
    this.showSendState();
  }

  protected override showSendState(): void {
    // A running wait after the last line goes before any other reason. Null leaves the button
    // free, and any text is what `sendClick` shows.
    this.BtnSend.whyNot = this.send_ready_time ? text(TEXT.tooFast) : whyMute(this.send_chat_type);
  }

  /** When a ban has run out, the server has the last word on it. */
  private setSendBtnState(): void {
    const { ChatModel } = lumo;
    // Every refresh comes through here, so the old timer is dropped before a new one is set.
    this.stopAwaitingBan?.();
    if (!ChatModel.isForbid()) return ChatModel.clearForbidOper();
    // Rounded up so that the ban is over when the timer fires: 12.3 seconds left give 13000 ms.
    this.stopAwaitingBan = this.after(Math.ceil(ChatModel.getForbidTime()) * 1000, () => {
      this.showSendState();
      ChatModel.GReqForbidTime();
    });
  }

  // ── Sending ────────────────────────────────────────────────────────────────────────────────────────────────────

  protected override sendClick(): void {
    const { AppConfig, MessageTip, SourceUtils } = lumo;
    // Checked before the input is taken, so a refused tap leaves the field as it was.
    if (this.BtnSend.whyNot !== null) return MessageTip.AddMessageError(this.BtnSend.whyNot);
    const said = this.takeInput();
    // Fixed at the tap: the answer to a dialog comes later, when another channel may have been
    // chosen.
    const channel = this.send_chat_type;
    const sendIt = (): void => this.sendMsg(said, channel);
    if (!said) MessageTip.AddMessageError(text(TEXT.writeSomething));
    else if (channel === ChatServerTypeConfig.Cross) this.askForCrossLine(said, sendIt);
    else if (AppConfig.IsWxGame && SourceUtils.isReViewing()) hostPlatform().checkAppletMsg?.(said, this, sendIt);
    else sendIt();
  }

  /** The server takes the ticket or the gold. A line that is not sent goes back into the field. */
  private askForCrossLine(said: string, sendIt: () => void): void {
    const { MoneyManager, MoneyTypeConfig, MoneyEvent } = lumo;
    const hasTicket = lumo.BagData.GetNum(this.chatCrossItem) > 0;
    // A ticket makes the price 0, yet the money check still runs, as it is what receives `sendIt`.
    const price = hasTicket ? 0 : Number(lumo.Config.System.Chat_All_Sever_Message_Need_Gold?.Value);
    const answered = (agrees: boolean): void => {
      const isPaid =
        agrees && MoneyManager.MoneyCheck(MoneyTypeConfig.MTC_BINDING_GOLD, price, MoneyEvent.CrossServerChat, sendIt);
      // The window may have been closed before the answer, and then there is no field to fill.
      if (!isPaid && this.stage) this.InputContent.text = said;
    };
    const question = hasTicket ? text(TEXT.useTicket) : text(TEXT.payGold, '', price);
    this.InputContent.blur();
    lumo.UpManager.dialog2(question, answered, text(TEXT.notice), text(TEXT.send), text(TEXT.notNow), true, true);
  }

  private sendMsg(said: string, channel: ChatServerTypeConfig): void {
    // False only for a blank line. A failure after that is told through the callback, which hands
    // the text back.
    const isSent = lumo.ChatModel.GroupChatReq(channel, said, true, false, () => this.giveBack(said));
    // Once the window is gone there is nothing left to time or scroll.
    if (!isSent || !this.stage) return;
    this.StartTimer();
    this.jumpToEnd();
  }
}

// Whoever logs in next may have no clan to read from.
atLogout(() => {
  ChatMain.lastChatType = null;
  ChatMain.lastSendChatType = null;
});

function isUnder(tab: ChatTypeConfig, { chat_type, chat_msg }: ChatMessage): boolean {
  // Broadcasts stand in the strip at the top and come under no tab, not even All.
  if (chat_type === ChatTypeConfig.Boardcast) return false;
  if (tab === ChatTypeConfig.All) return true;
  // System lines need some text. A tab that is no channel, apart from All and System, stays empty.
  return chat_type === tab && (tab === ChatTypeConfig.System ? chat_msg.chat_data !== '' : tab in CHANNEL_OF);
}

/** The text that stands in the place of a tab's lines. */
function whyClosed(tab: ChatTypeConfig): number | null {
  // Only clan and group tabs can be closed; a missing id and 0 both mean that the player belongs
  // to none.
  if (tab === ChatTypeConfig.Clan && !lumo.ClanInfo.ClanId) return TEXT.noClan;
  if (tab === ChatTypeConfig.Group && !lumo.RoleData.ConsortiumId) return TEXT.noConsortium;
  return null;
}

/** Null where the player may speak. */
function whyMute(channel: ChatServerTypeConfig): string | null {
  const { RoleData, ChatModel } = lumo;
  const level = Number(lumo.Config.System.Chat_Limit_Level?.Value);
  // With a limit of 10, level 9 gets the reason and level 10 gets null. If the setting is missing,
  // the limit is NaN, the comparison fails and nobody is held back.
  const untilLevel = (why: number) => (RoleData.CompanyLevel < level ? text(why, level) : null);
  // Stands before the switch, so it closes every channel.
  if (RoleData.CumulativeRecharge < 0) return text(TEXT.inDebt);
  switch (channel) {
    case ChatServerTypeConfig.Clan:
      return lumo.ClanInfo.ClanId ? null : text(TEXT.noClan);
    case ChatServerTypeConfig.Group:
      return lumo.ConsortiumModule.isJoinConsotium() ? null : text(TEXT.noConsortium);
    case ChatServerTypeConfig.World:
      // Only World heeds the ban. While it lasts, the ban is the reason given and the level isn't
      // looked at.
      if (!ChatModel.isForbid()) return untilLevel(TEXT.worldFrom);
      // Without a known nick, the ban is put down to the game master.
      return rich(TEXT.bannedBy, ChatModel.getForbidOper() || text(TEXT.gameMaster));
    case ChatServerTypeConfig.Cross:
      return untilLevel(TEXT.crossFrom);
  }
}
