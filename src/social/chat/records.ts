import type { ChatRole } from '../../net/messages.ts';
import type { ChatContentConfig, ChatTypeConfig } from '../ChatConfig.ts';

/** Who speaks. Of the system only an empty nick is known. */
export type ChatRoleInfo = Partial<ChatRole>;

export interface ChatMsgBody {
  /** Mark-up with face codes; a player's has been cleaned. */
  chat_data: string;
  rid?: number;
  /** Only what players say has one. */
  time?: number;
  /** Seconds that the ticker rests after each pass of a bulletin. */
  roll_interval?: number;
  redPacketType?: number;
}

/** One line of the public chat. */
export interface ChatMessage {
  chat_type?: ChatTypeConfig;
  content_type: ChatContentConfig;
  chat_msg: ChatMsgBody;
  chat_role?: ChatRoleInfo;
  /** A bulletin's id, and the seconds it has left when it arrives. */
  id?: number;
  survival_time?: number;
}

/** One line of a private chat, or the marker between its pages. */
export interface PrivateChatMessage {
  type: ChatContentConfig;
  chat_data: string;
  rid?: number;
  time?: number;
  head?: number | null;
  head_url?: number | null;
  hanger_id?: number | null;
}
