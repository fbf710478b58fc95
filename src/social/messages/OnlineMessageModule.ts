import { freshAtLogout } from '../../core/atLogout.ts';
import { notify, text, type TextValue } from '../../core/words.ts';
import { lumo } from '../../lumo.ts';
import { ConfigProto } from '../../net/ConfigProto.ts';
import type { GResPushingListen } from '../../net/messages.ts';
import { request } from '../../net/request.ts';
import { ChatServerTypeConfig } from '../ChatConfig.ts';
import { OnlineMessageType } from './OnlineMessageType.ts';

export interface OnlineMessage {
  push_id: number;
  /** Its arguments, each still in the server's form. */
  push_data: readonly string[];
  /** When it arrived, in seconds. */
  time: number;
}

/** The line in the clan's channel that goes with a call. */
const CLAN_LINES: Record<number, number | undefined> = {
  [OnlineMessageType.ClanSea]: 741832,
  [OnlineMessageType.ClanPurchase]: 741834,
  [OnlineMessageType.ClanLandmark]: 741835,
  [OnlineMessageType.ClanTradeWar]: 741833,
  [OnlineMessageType.BlackMarketHelp]: 741839,
};

/** Short calls for whoever is in the game just now. */
export class OnlineMessageModule {
  /** Newest first. */
  static MessageList: OnlineMessage[] = [];

  static readonly clear = freshAtLogout(this);

  /** The caller has checked the price. */
  static GReqPushingMessageData(msg_id: number, target_type: number, parameter = 0, answered = (): void => {}) {
    return request(ConfigProto.GReqPushingMessage, { msg_id, target_type, parameter }, answered);
  }

  static GResPushingListenData({ push_id, parameters }: GResPushingListen): void {
    if (push_id === OnlineMessageType.ClanRecruitment && !canBeRecruited()) return;
    const time = Math.floor(lumo.Utils.getServerTime());
    // They come joined or one by one.
    const push_data = parameters.flatMap((part) => part.split('◎')).filter(Boolean);
    this.MessageList.unshift({ push_id, push_data, time });
    notify(lumo.OnlineMessageCommand.REFRESH);
    notify(lumo.ToolBarCommand.NoticeActive, true);
  }

  /** The player has dealt with it. */
  static DealNoticeBtnActive(handled: OnlineMessage): void {
    this.MessageList = this.MessageList.filter((message) => message !== handled);
    if (!this.MessageList.length) notify(lumo.ToolBarCommand.NoticeActive, false);
    notify(lumo.OnlineMessageCommand.REFRESH);
  }

  /** The last value is the line's link. */
  static pushChatOnClanChannel(kind: number, ...values: TextValue[]): void {
    const line = CLAN_LINES[kind];
    if (line) lumo.ChatModel.GroupChatReq(ChatServerTypeConfig.Clan, text(line, ...values), false, true);
  }
}

const canBeRecruited = (): boolean =>
  !lumo.ClanInfo.ClanId &&
  lumo.RoleData.CompanyLevel >= lumo.ConfigFunctionLimit.GetOpenLevelByViewName('ClanMailView');
