import { atLogout } from '../../core/atLogout.ts';
import { lateScreens } from '../../core/lateScreens.ts';
import { notify, text } from '../../core/words.ts';
import { lumo } from '../../lumo.ts';
import { ConfigProto } from '../../net/ConfigProto.ts';
import type {
  ChatLogEntry,
  GResBulletinRoll,
  GResChatLog,
  GResCloseBulletinRoll,
  GResGroupChat,
  GResNotice,
  GResPrivateChat,
  GResPrivateChatLog,
  GResShutUpEndTime,
} from '../../net/messages.ts';
import { isWaiting, query, request } from '../../net/request.ts';
import { ChatContentConfig, ChatNoticeConfig, ChatServerTypeConfig, ChatTypeConfig } from '../ChatConfig.ts';
import { noticeArguments } from '../noticeArguments.ts';
import { cleanPrivateLine, cleanPublicLine } from './cleaning.ts';
import type { ChatMessage, ChatMsgBody, ChatRoleInfo, PrivateChatMessage } from './records.ts';

const TEXT = {
  stillBanned: 25003,
  silenced: 741232,
  gameMaster: 742111,
  gameMasterGreets: 742112,
  welcomes: 756100,
  olderLines: 10000007,
  noOlderLines: 10000008,
};
const USUAL_HISTORY = 50;
/** Lines of a private log that are shown at once, and at each pull. */
const [FIRST_PAGE, PAGE] = [2, 5];

const SHOWN_IN: Record<number, ChatTypeConfig | undefined> = {
  [ChatServerTypeConfig.World]: ChatTypeConfig.World,
  [ChatServerTypeConfig.Clan]: ChatTypeConfig.Clan,
  [ChatServerTypeConfig.Group]: ChatTypeConfig.Group,
  [ChatServerTypeConfig.Cross]: ChatTypeConfig.Cross,
};
const NOTICE_IN: Record<number, ChatTypeConfig | undefined> = {
  [ChatNoticeConfig.SystemWorld]: ChatTypeConfig.System,
  [ChatNoticeConfig.SystemSelf]: ChatTypeConfig.Self,
  [ChatNoticeConfig.SystemClan]: ChatTypeConfig.Clan,
  [ChatNoticeConfig.SystemGroup]: ChatTypeConfig.Group,
  [ChatNoticeConfig.SystemCross]: ChatTypeConfig.Cross,
};

/** All that is said in the game: the public channels, notices and bulletins, one private chat, and the player's ban. */
export class ChatModel {
  /** Oldest first. */
  static chat_data: ChatMessage[] = [];
  static private_chat_data: PrivateChatMessage[] = [];
  /** What of the private log is not paged in yet, newest first. */
  static private_history_chat_data: PrivateChatMessage[] = [];
  static private_chat_friend_data: ChatRoleInfo = {};
  static forbid_time = 0;
  static forbid_oper_nick = '';
  /** It stays news for whoever logs in next. */
  static last_boardcast_info: ChatMessage | null = null;

  /** Whose log was asked for last; another's comes too late. */
  private static partner: number | null = null;

  static get Chat_History_Num(): number {
    return Number(lumo.Config.System.Chat_History_Num?.Value) || USUAL_HISTORY;
  }

  static readonly clear = atLogout(() => {
    this.ClearPrivateData();
    this.chat_data = [];
    this.private_history_chat_data = [];
    this.forbid_time = 0;
    this.forbid_oper_nick = '';
  });

  // ── The public channels ────────────────────────────────────────────────────────────────────────────────────────

  /**
   * False when there was nothing to say. Features post with `isPushing`, which no content test holds back. `failed` tells
   * of a line that nobody may have heard.
   */
  static GroupChatReq(
    channel: ChatServerTypeConfig,
    said: string,
    escape = true,
    isPushing = false,
    failed?: () => void,
  ): boolean {
    if (isBlank(said)) return false;
    const chat_data = escape ? withoutTags(said) : said;
    if (isPushing || this.isCanSendToServer(chat_data)) {
      const line = { type: channel, chat_data, is_pushing: isPushing };
      const isHeard = ({ content_type, chat_msg, chat_role }: ChatMessage): boolean =>
        content_type === ChatContentConfig.Self && chat_msg.chat_data === cleanPublicLine(chat_data, chat_role ?? {});
      const timesHeard = (): number => this.chat_data.filter(isHeard).length;
      request(ConfigProto.PRO_REQ_GroupChat, line, sideBySide(ConfigProto.PRO_REQ_GroupChat, line, timesHeard, failed));
      return true;
    }
    // Whoever advertises is not to learn that nobody hears it.
    const chat_role = this.getSelfRoleInfo();
    if (channel === ChatServerTypeConfig.Cross) chat_role.server_name = lumo.AppConfig.Server.name;
    this.RecvMsg({
      chat_type: SHOWN_IN[channel],
      content_type: ChatContentConfig.Self,
      chat_msg: this.getSelfChatInfo(cleanPublicLine(chat_data, chat_role)),
      chat_role,
    });
    return true;
  }

  static isCanSendToServer(said: string): boolean {
    return !this.isExistQQNumber(said) && !this.isExistSpecialSymbol(said);
  }

  static isExistQQNumber(said: string): boolean {
    return /\d{8}/.test(said);
  }

  static isExistSpecialSymbol(said: string): boolean {
    return said.includes('+') && said.includes('=');
  }

  static GroupChatResp(push: GResGroupChat): void {
    const banned = push.shut_up_time - lumo.Utils.getServerTime();
    if (banned > 0) {
      lumo.MessageTip.AddMessageError(text(TEXT.stillBanned, lumo.TimeUtil.FormatTime5(banned)));
    } else if (push.chat_msg) {
      const line = publicLine(push);
      this.RecvMsg(line);
      notify(lumo.GameCommand.MainChatRecv, line);
    }
  }

  static RecvMsg(line: ChatMessage): void {
    if (this.chat_data.length > this.Chat_History_Num) this.chat_data.shift();
    this.chat_data.push(line);
    notify(lumo.ChatCommand.RECV, line);
  }

  static GetChatData(): ChatMessage[] {
    return this.chat_data;
  }

  static GReqChatLog(): void {
    query(ConfigProto.GReqChatLog, {}, (answer) => this.GResChatLog(answer));
    // After a break an open conversation may have gone on, too.
    if (this.partner !== null) this.askPrivateLog(this.partner);
  }

  static GResChatLog({ chat_msgs }: GResChatLog): void {
    // A line that came while the log was on its way is in the log too.
    const keyOf = ({ chat_type, chat_msg }: ChatMessage): string => JSON.stringify([chat_type, chat_msg]);
    const known = new Set(this.chat_data.map(keyOf));
    const logged = chat_msgs.map(publicLine).filter((line) => !known.has(keyOf(line)));
    this.chat_data.unshift(...logged);
    sortByTime(this.chat_data, (line) => line.chat_msg.time);
    notify(lumo.ChatCommand.RECV);
  }

  static getSelfRoleInfo(): ChatRoleInfo {
    const { RoleData, ClanInfo, DataUserOfficialInfo, OfficialType } = lumo;
    return {
      rid: Number(RoleData.RoleID),
      nick: RoleData.Nick,
      head: RoleData.Head,
      head_url: RoleData.Head_img.length,
      vipLevel: RoleData.VipLevel,
      honor: RoleData.Honor,
      gm: RoleData.gm,
      clanHonorLevel: ClanInfo.MemberLevel,
      clan_position: ClanInfo.Position,
      clanName: ClanInfo.ClanName,
      rank: RoleData.CompanyLevelRank,
      level: RoleData.CompanyLevel,
      precious_card: RoleData.preciousCard,
      officialIds: [OfficialType.Trade, OfficialType.Regional].map((tree) => DataUserOfficialInfo.GetMyPosition(tree)),
      title: [],
      clan_land_mark_id: [],
    };
  }

  static getSelfChatInfo(chat_data: string): ChatMsgBody {
    return { chat_data, rid: Number(lumo.RoleData.RoleID), time: lumo.Utils.getServerTime() };
  }

  // ── Notices and bulletins ──────────────────────────────────────────────────────────────────────────────────────

  static NoticeResp({ notice_id, parameters }: GResNotice): void {
    const row = lumo.Config.Chat[notice_id];
    if (!row) return;
    const chat_data = lumo.Utils.stringFormat(
      lumo.Language.getLanguage(row.LanguageId),
      ...noticeArguments(parameters),
    );
    if (row.Type === ChatNoticeConfig.Boardcast) return this.broadcast(broadcastOf({ chat_data }));
    const line: ChatMessage = {
      chat_type: NOTICE_IN[row.Type],
      content_type: ChatContentConfig.System,
      chat_msg: { chat_data },
      chat_role: { nick: '' },
    };
    notify(lumo.GameCommand.MainChatRecv, line);
    this.RecvMsg(line);
  }

  static BulletinRoll({ id, type, end_date, content, roll_interval }: GResBulletinRoll): void {
    if (!type) return;
    this.broadcast({
      ...broadcastOf({ chat_data: content[0] ?? '', roll_interval }),
      id,
      survival_time: end_date - lumo.Utils.getServerTime(),
    });
  }

  static CloseBulletinRoll({ id }: GResCloseBulletinRoll): void {
    lateScreens.whenThere(() => lumo.ChatNewsTickerView.Instance.removeMsg(id));
  }

  private static broadcast(line: ChatMessage): void {
    this.last_boardcast_info = line;
    lateScreens.whenThere(() => lumo.ChatNewsTickerView.Instance.AddMsg(line));
    this.RecvMsg(line);
  }

  static GetLastBoardcastInfo(): ChatMessage {
    return this.last_boardcast_info ?? this.boardcast_load_setting();
  }

  /** Until there is news, each platform has its own welcome. */
  static boardcast_load_setting(): ChatMessage {
    const { AppConfig, Config, SourceUtils } = lumo;
    const row = AppConfig.Reviewing ? undefined : Config.SystemStr[SourceUtils.isApk() ? AppConfig.PLATFORM : 'h5'];
    return broadcastOf({ chat_data: text(TEXT.welcomes + Number(row?.Value ?? 1)) });
  }

  // ── The ban ────────────────────────────────────────────────────────────────────────────────────────────────────

  static GReqForbidTime(): void {
    query(ConfigProto.GReqShutUpEndTime, {}, (answer) => this.GResForbidTime(answer));
  }

  static GResForbidTime({ end_time, oper_nick }: GResShutUpEndTime): void {
    this.forbid_time = end_time;
    this.forbid_oper_nick = oper_nick ?? '';
    notify(lumo.ChatCommand.RECV);
  }

  static isForbid(): boolean {
    return this.forbid_time !== 0 && this.getForbidTime() > 0;
  }

  /** Seconds left; below zero once it is over. */
  static getForbidTime(): number {
    return this.forbid_time - lumo.Utils.getServerTimeMill() / 1000;
  }

  static getForbidOper(): string {
    return this.forbid_oper_nick;
  }

  static clearForbidOper(): void {
    this.forbid_oper_nick = '';
  }

  static GReqOfficialShutUp(rid: number): void {
    request(ConfigProto.GReqOfficialShutUp, { rid }, () => this.GResOfficialShutUp());
  }

  static GResOfficialShutUp(): void {
    lumo.MessageTip.AddMessageInfo(text(TEXT.silenced));
  }

  // ── The private chat ───────────────────────────────────────────────────────────────────────────────────────────

  static PrivateChatReq(rid: number, said: string, failed?: () => void): boolean {
    if (isBlank(said)) return false;
    const line = { rid, chat_data: withoutTags(said) };
    const isHeard = ({ type, chat_data }: PrivateChatMessage): boolean =>
      type === ChatContentConfig.Self && chat_data === cleanPrivateLine(line.chat_data, {});
    const timesHeard = (): number => this.private_chat_data.filter(isHeard).length;
    request(
      ConfigProto.PRO_REQ_PrivateChat,
      line,
      sideBySide(ConfigProto.PRO_REQ_PrivateChat, line, timesHeard, failed),
    );
    return true;
  }

  static PrivateChatResp({ chat_msg, chat_role }: GResPrivateChat): void {
    if (!chat_msg || !chat_role) return;
    if (chat_role.gm === 1) lumo.RedPoint.setData({ red_point_type: lumo.RedPointType.GMChat });
    this.RecvPrivateMesg(privateLine(chat_msg, chat_role));
  }

  /** Where room is short, what others wrote meanwhile goes before the open conversation does. */
  static RecvPrivateMesg(line: PrivateChatMessage): void {
    const lines = this.private_chat_data;
    if (lines.push(line) > this.Chat_History_Num + 1) {
      const hidden = lines.findIndex((one) => !this.isInTalk(one));
      lines.splice(Math.max(0, hidden), 1);
    }
    notify(lumo.ChatCommand.PRIVATE_RECV, true);
  }

  /** The game master is asked for as 0, and may write under a number of his own. */
  static isInTalk({ type, rid }: PrivateChatMessage): boolean {
    return type !== ChatContentConfig.Other || [this.partner, this.private_chat_friend_data.rid].includes(rid!);
  }

  static PrivateChatLogReq(rid: number) {
    // Until the answer is here, nothing of the conversation before may pass for this one's.
    this.ClearPrivateData();
    this.private_history_chat_data = [];
    this.partner = rid;
    return this.askPrivateLog(rid);
  }

  /** The server takes for read what stands in a log that was asked for: so one more is, after each line that was seen. */
  static sayRead(): void {
    if (this.partner !== null) this.askPrivateLog(this.partner, true);
  }

  /** A conversation may be opened anew while what it has missed is on its way: that answer is its first then. */
  private static askPrivateLog(rid: number, again = false) {
    const answered = (answer: GResPrivateChatLog): void => {
      if (this.partner !== rid) return;
      if (this.private_chat_friend_data.rid === undefined) this.GResPrivateChatLogResp(answer);
      else this.addMissed(answer);
    };
    return request(ConfigProto.PRO_REQ_PrivateChatLog, { rid }, { again, answered });
  }

  static GResPrivateChatLogResp({ chat_role, chat_msgs }: GResPrivateChatLog): void {
    const partner: ChatRoleInfo = { ...chat_role };
    const log = this.privateLines(chat_msgs, partner);
    if (partner.gm === 1) {
      partner.nick = text(TEXT.gameMaster);
      const isWhole = log.length < Number(lumo.Config.System.Secretary_Max_Private_Chat_Num?.Value);
      if (isWhole) log.push(privateLine({ chat_data: text(TEXT.gameMasterGreets), rid: 0, time: 0 }, partner));
    }
    this.private_chat_friend_data = partner;
    this.private_history_chat_data = log;
    // What was said while the log was on its way need not be in it.
    const since = this.private_chat_data.filter((line) => !isAmong(log, line));
    this.private_chat_data = [...this.takePage(FIRST_PAGE), this.historyMarker(), ...since];
    notify(lumo.ChatCommand.PRIVATE_RECV, true);
  }

  /** The log begins with the newest line. */
  private static addMissed({ chat_role, chat_msgs }: GResPrivateChatLog): void {
    const known = [...this.private_chat_data, ...this.private_history_chat_data];
    const log = this.privateLines(chat_msgs, { ...chat_role });
    const last = log.findIndex((line) => isAmong(known, line));
    const missed = last < 0 ? log : log.slice(0, last);
    for (const line of missed.reverse()) this.RecvPrivateMesg(line);
  }

  private static privateLines(said: GResPrivateChatLog['chat_msgs'], partner: ChatRoleInfo): PrivateChatMessage[] {
    const own = { ...this.getSelfRoleInfo(), hanger_id: lumo.RoleData.hangerID };
    return said.map((one) => privateLine(one, one.rid === own.rid ? own : partner));
  }

  static AddPrivateHistoryChatData(): void {
    const page = this.takePage(PAGE);
    if (page.length) {
      const shown = this.private_chat_data.filter(({ type }) => type !== ChatContentConfig.History);
      this.private_chat_data = [this.historyMarker(), ...page, ...shown];
    }
    notify(lumo.ChatCommand.PRIVATE_RECV, page.length > 0);
  }

  /** The newest lines of the history, oldest first. */
  private static takePage(size: number): PrivateChatMessage[] {
    return this.private_history_chat_data.splice(0, size).reverse();
  }

  private static historyMarker(): PrivateChatMessage {
    return this.GetHistoryTextData(this.private_history_chat_data.length ? TEXT.olderLines : TEXT.noOlderLines);
  }

  static GetHistoryTextData(key: number): PrivateChatMessage {
    return { type: ChatContentConfig.History, chat_data: text(key) };
  }

  static GetPrivateChatData(): PrivateChatMessage[] {
    return this.private_chat_data;
  }

  static GetSortPrivateChatData(): PrivateChatMessage[] {
    return sortByTime(this.private_chat_data, (line) => line.time);
  }

  static GetPrivateFriendData(): ChatRoleInfo {
    return this.private_chat_friend_data;
  }

  static ClearPrivateData(): void {
    this.private_chat_data = [];
    this.private_chat_friend_data = {};
    this.partner = null;
  }
}

const isBlank = (said: string): boolean => !said.replace('%s', '');
const withoutTags = (said: string): string => said.replaceAll('<', '＜').replaceAll('>', '＞');

const isAmong = (lines: readonly PrivateChatMessage[], { rid, time, chat_data }: PrivateChatMessage): boolean =>
  lines.some((line) => line.rid === rid && line.time === time && line.chat_data === chat_data);

const sideOf = (rid: number | null | undefined): ChatContentConfig =>
  rid === lumo.RoleData.RoleID ? ChatContentConfig.Self : ChatContentConfig.Other;

/** What others say comes under the same id as the answer to one's own line, which is that line, or a ban without one. */
const isOwn = ({ chat_msg }: GResGroupChat | GResPrivateChat): boolean =>
  !chat_msg || sideOf(chat_msg.rid) === ChatContentConfig.Self;

/**
 * No line waits for another: each has its own words for an answer, and words that nobody waits for were altered by the
 * server. After a break the logs have been read again, and tell of a line that was heard although its answer is lost.
 */
function sideBySide(
  id: typeof ConfigProto.PRO_REQ_GroupChat | typeof ConfigProto.PRO_REQ_PrivateChat,
  line: { chat_data: string },
  timesHeard: () => number,
  failed?: () => void,
) {
  const before = timesHeard();
  return {
    again: true,
    atOnce: true,
    isAnswer(message: GResGroupChat | GResPrivateChat): boolean {
      const chat_data = message.chat_msg?.chat_data;
      return isOwn(message) && (chat_data === line.chat_data || !isWaiting(id, { chat_data }));
    },
    failed: () => void (timesHeard() > before || failed?.()),
  };
}

const broadcastOf = (chat_msg: ChatMsgBody): ChatMessage => ({
  chat_type: ChatTypeConfig.Boardcast,
  content_type: ChatContentConfig.Boardcast,
  chat_msg,
});

function publicLine({ type, chat_msg: said, chat_role }: ChatLogEntry): ChatMessage {
  const sender: ChatRoleInfo = chat_role ?? { nick: '' };
  const chat_data = cleanPublicLine(said?.chat_data ?? '', sender);
  return {
    chat_type: SHOWN_IN[type],
    content_type: sideOf(said?.rid),
    chat_msg: { chat_data, rid: Number(said?.rid), time: said?.time ?? undefined },
    chat_role: sender,
  };
}

function privateLine(said: NonNullable<ChatLogEntry['chat_msg']>, sender: ChatRoleInfo): PrivateChatMessage {
  const { head, head_url, hanger_id } = sender;
  const chat_data = cleanPrivateLine(said.chat_data, sender);
  return {
    type: sideOf(sender.rid),
    rid: said.rid,
    time: said.time,
    chat_data,
    head,
    head_url,
    hanger_id,
  };
}

/** In place. Markers and system lines have no time: they stay where they are, and the rest is sorted around them. */
function sortByTime<Line>(lines: Line[], timeOf: (line: Line) => number | undefined): Line[] {
  const isTimed = (line: Line): boolean => timeOf(line) !== undefined;
  const timed = lines.filter(isTimed).sort((a, b) => timeOf(a)! - timeOf(b)!);
  let next = 0;
  for (const [place, line] of lines.entries()) if (isTimed(line)) lines[place] = timed[next++];
  return lines;
}
