/*
 * Turns a message of the public chat into a row: `dataChanged` maps it to a Speech for the base
 * class, then lays a red packet over the bubble if it is one. Taps on the head build a menu that
 * depends on the speaker and on the player's rights. Taps on a packet work on the record shared
 * through `RedPacketData`, found by the packet type in the message.
 */
import { notify, text } from '../../core/words.ts';
import { lumo } from '../../lumo.ts';
import { ChatConfig, ChatContentConfig, ChatTypeConfig } from '../ChatConfig.ts';
import { ChatBubbleRow, type Speech } from './ChatBubbleRow.ts';
import type { ChatMessage } from './records.ts';

const TEXT = { otherServer: 742056, system: 743903, eventIsOver: 744599 };
/**
 * Counted in characters: a wish of 9 is shown whole, one of 10 as its first 8 and three dots.
 */
const LONGEST_WISH = 9;

/** A line of the public chat. */
export class ChatItemRender extends ChatBubbleRow<ChatMessage> {
  protected override childrenCreated(): void {
    super.childrenCreated();
    this.tap(this.grpRedPacket, this.openRedPacket, { spring: true });
  }

  protected override dataChanged(): void {
    const line = this.data;
    if (!line) return;
    const { content_type, chat_role, chat_msg } = line;
    // Red packets, too, come under the secretary's head.
    const isSystem = content_type === ChatContentConfig.System || content_type === ChatContentConfig.RedPacket;
    // A role with neither nick nor rid gives way to the system's name; one of the two is enough to
    // keep it.
    this.speak({
      isOwn: content_type === ChatContentConfig.Self,
      speaker: chat_role?.nick || chat_role?.rid ? chat_role : { nick: text(TEXT.system) },
      said: chat_msg.chat_data,
      tag: tagOf(line),
      picture: isSystem ? 'FRoleHead_SecretaryHead99_png' : undefined,
    });
    // Must follow `speak`, which shows the text bubble and hides the packet.
    if (content_type === ChatContentConfig.RedPacket) this.refreshRedPacketState();
  }

  protected override headClick(): void {
    const { UIMenu, UIMenuType } = lumo;
    // Lines of one's own and of the system open no menu.
    if (this.data?.content_type !== ChatContentConfig.Other) return;
    const { rid: id, level, gm, officialIds = [], server_name } = this.data.chat_role ?? {};
    // Speakers from another server get a message in place of the menu; without a server name they
    // count as being from this one.
    if (server_name && server_name !== lumo.AppConfig.Server.name) {
      return lumo.MessageTip.AddMessageInfo(text(TEXT.otherServer));
    }
    // A missing id becomes NaN, so the test below catches it together with 0.
    const rid = Number(id);
    const write = UIMenu.getMenuItem(UIMenuType.SendEmail, rid, level, gm);
    // The game master without a company has no card, and cannot be visited, befriended or robbed.
    if (!rid) return this.showMenu([write]);
    const entries = [UIMenu.getMenuItem(UIMenuType.OtherRoleInfo, rid, level, gm), write];
    if (gm !== 1 && lumo.DataUserOfficialInfo.checkCanForbid()) {
      entries.push(UIMenu.getMenuItem(UIMenuType.ForbidChat, rid, officialIds));
    }
    if (lumo.CrossWarData.isLeader()) entries.push(UIMenu.getMenuItem(UIMenuType.InviteMember, rid));
    this.showMenu(entries, true);
  }

  // ── Red packets ────────────────────────────────────────────────────────────────────────────────────────────────

  private get packetType(): number {
    return Number(this.data?.chat_msg.redPacketType);
  }

  private refreshRedPacketState(): void {
    const packet = lumo.RedPacketData.chatRedPacketData[this.packetType];
    // Splitting by code points keeps a character made of two UTF-16 units, such as an emoji, from
    // being cut in half.
    const wish = Array.from(packet?.item.word ?? '');
    this.grpChat.visible = false;
    this.grpRedPacket.visible = true;
    this.lbl_redPacketWord.text =
      wish.length > LONGEST_WISH ? `${wish.slice(0, LONGEST_WISH - 1).join('')}...` : wish.join('');
    // The two looks exclude each other, and an unknown packet counts as shut.
    this.grpRedPacketClick.visible = Boolean(packet?.click);
    this.grpRedPacketnoClick.visible = !packet?.click;
    this.lblRedPacketState.text = text(packet?.click ? 'chat.packetOpened' : 'chat.packetShut');
  }

  private openRedPacket(): void {
    const { RedPacketData } = lumo;
    // The event may have ended while the line still stands in the chat; the tap then also removes
    // the event's button.
    if (!RedPacketData.isOpen()) {
      lumo.MessageTip.AddMessageInfo(text(TEXT.eventIsOver));
      return lumo.MenuBtnData.RemoveBtn('RedPacketBtn');
    }
    const packet = RedPacketData.chatRedPacketData[this.packetType];
    if (!packet) return;
    const isTaken = packet.item.is_reward;
    // The mark is set on the shared record, so the packet still looks opened when the row is drawn
    // again.
    packet.click = true;
    this.refreshRedPacketState();
    // A reward already taken leads straight to the result; otherwise it is asked for first.
    if (isTaken) notify(lumo.ActivityCommand.RedPacketResultView_Open, { packet: packet.item });
    else RedPacketData.GReqGetRedPackReward(packet.item);
  }
}

/** Between servers it names the speaker's. What is for the player alone has no channel to name. */
function tagOf({ chat_type, chat_role }: ChatMessage): Speech['tag'] {
  if (!chat_type || !ChatConfig.ChatContentText[chat_type]) return undefined;
  // Yields false or a missing name outside the cross channel, and the channel's own text is used
  // then.
  const server = chat_type === ChatTypeConfig.Cross && chat_role?.server_name;
  return {
    name: server || text(ChatConfig.ChatContentText[chat_type]),
    colour: ChatConfig.ChatContentColor[chat_type],
  };
}
