/*
 * Turns a History entry into a divider and each other private line into a bubble, on the own side
 * or the partner's.
 */
import { lumo } from '../../lumo.ts';
import { ChatContentConfig } from '../ChatConfig.ts';
import { ChatBubbleRow } from './ChatBubbleRow.ts';
import type { PrivateChatMessage } from './records.ts';

/** A line between two who know each other: head and bubble, without name or rank. */
export class PrivateChatItemRender extends ChatBubbleRow<PrivateChatMessage> {
  protected override dataChanged(): void {
    if (!this.data) return;
    const { type, chat_data, rid, head, head_url, hanger_id } = this.data;
    if (type === ChatContentConfig.History) return this.divide(chat_data);
    const isOwn = type === ChatContentConfig.Self;
    // Which `gm` counts is not read from the message: it comes from the own role, or from the
    // partner of the one conversation that the model holds.
    const { gm } = isOwn ? lumo.RoleData : lumo.ChatModel.GetPrivateFriendData();
    const looks = { head: head ?? 0, head_url: isOwn ? lumo.RoleData.Head_img.length : (head_url ?? 0) };
    this.speak({ isOwn, said: chat_data, speaker: { ...looks, rid, gm, hanger_id: hanger_id ?? 0 } });
  }
}
