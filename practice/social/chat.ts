// Who says what to whom. Other features speak through `postLine` and `announce`.
import type { ChatMsg, ChatRole } from '../../data/schema/messages.d.ts';
import { RedPointType } from '../../src/boot/main/RedPointType.ts';
import { ChatServerTypeConfig } from '../../src/social/ChatConfig.ts';
import { SecretaryType } from '../../src/core/shared/SecretaryType.ts';
import { membership } from '../clan/membership.ts';
import {
  corner,
  type Fields,
  MINUTE,
  MsgRule,
  named,
  type Player,
  rankOf,
  roleInfo,
  sendMail,
  type World,
  writeArguments,
} from '../kit/index.ts';
import type { Argument } from '../kit/mail.ts';
import { raiseRedPoint } from '../redPoints.ts';
import { wornFrame } from '../role/frames.ts';
import { shownCard } from '../role/privilege.ts';
import { heldTitles } from '../role/titles.ts';
import { isOnBlacklist } from './friends.ts';

export { ChatServerTypeConfig };
export type Speaker = Fields<ChatRole>;

/** Rows of the table `Chat`. */
export enum Notice {
  LevelForAll = 1,
  Briefcases = 2,
  Loan = 3,
  LevelForClan = 4,
  LevelForConsortium = 5,
  LevelForServers = 6,
  StockProfit = 7,
  Muted = 8,
  ShopsClosed = 9,
  ShopsOpen = 10,
  WarRound = 11,
  LastOfRace = 12,
  StandsForPost = 21,
  Impeached = 22,
  FacesReferendum = 23,
}

interface Line {
  type: ChatServerTypeConfig;
  /** The clan or consortium it is said in. */
  circle: number;
  chat_msg: ChatMsg;
  chat_role: Speaker;
}

const KEPT = 60;
const BAN = 2 * MINUTE;
const QUIZ_TITLES = 1;

export const publicLog = corner('chat-log', () => ({ hasBegun: false, lines: [] as Line[] }));
/** By the partner's id, newest first. */
export const conversations = corner('conversations', () => ({ with: {} as Record<number, ChatMsg[] | undefined> }));
export const ban = corner('chat-ban', () => ({ end_time: 0, oper_nick: '' }));
/** The trade and the regional post that a company holds, and its clan's landmarks. */
export const insignia = corner('insignia', () => ({ officialIds: [0, 0], clan_land_mark_id: [] as number[] }));

export const gameMaster = (): Speaker => ({ rid: 0, gm: 1, nick: named('chat.master'), hanger_id: 0 });

export function speakerOf(player: Player): Speaker {
  const { rid, nick, head, vip_level, company_level } = player.role;
  const { honor } = roleInfo(player);
  const { position, clan_name } = membership(player);
  const titles = heldTitles(player).map(({ type, index }) => ({ type, index }));
  return {
    rid,
    nick,
    head,
    hanger_id: wornFrame(player),
    vipLevel: vip_level,
    honor,
    gm: 0,
    clan_position: position,
    clanName: clan_name,
    rank: rankOf(player, ({ role }) => role.company_level),
    level: company_level,
    precious_card: shownCard(player),
    title: titles.filter(({ type }) => type !== QUIZ_TITLES),
    answer_rank: titles.find(({ type }) => type === QUIZ_TITLES)?.index,
    officialIds: [...insignia(player).officialIds],
    clan_land_mark_id: [...insignia(player).clan_land_mark_id],
  };
}

/** The clan or consortium in which a company speaks on that channel: 0 when it has none, and on the open channels. */
export function circleOf(player: Player, channel: ChatServerTypeConfig): number {
  if (channel === ChatServerTypeConfig.Clan) return membership(player).clan_id;
  return channel === ChatServerTypeConfig.Group ? (roleInfo(player).consortium_id ?? 0) : 0;
}

/** The others of a company's clan or consortium, among these. */
export function fellowsOf(player: Player, channel: ChatServerTypeConfig, among: Player[]): Player[] {
  const circle = circleOf(player, channel);
  return circle ? among.filter((other) => other !== player && circleOf(other, channel) === circle) : [];
}

/** The client filters nobody. */
export const hears = (listener: Player, { type, circle, chat_msg }: Line): boolean =>
  circleOf(listener, type) === circle && !isOnBlacklist(listener, chat_msg.rid);

/** Keeps a line and tells those who hear it, all but the one who gets it as an answer. */
export function record(
  world: World,
  type: ChatServerTypeConfig,
  circle: number,
  chat_role: Speaker,
  said: string,
  asker?: Player,
) {
  const told = {
    type,
    chat_role,
    chat_msg: { rid: Number(chat_role.rid), chat_data: said, time: (asker ?? world).seconds },
  };
  const line = { ...told, circle };
  const log = publicLog(world);
  log.lines = [...log.lines.slice(1 - KEPT), line];
  for (const listener of world.present)
    if (listener !== asker && hears(listener, line)) listener.push('GResGroupChat', told);
  return told;
}

/** A company says something on a channel. `isAnswer` leaves it to the rule to tell the speaker. */
export function postLine(speaker: Player, channel: ChatServerTypeConfig, said: string, isAnswer = false) {
  const role = speakerOf(speaker);
  if (channel === ChatServerTypeConfig.Cross) role.server_name = named('server.1');
  return record(speaker.world, channel, circleOf(speaker, channel), role, said, isAnswer ? speaker : undefined);
}

export function remember(player: Player, partner: number, line: ChatMsg): void {
  const all = conversations(player).with;
  all[partner] = [{ ...line }, ...(all[partner] ?? []).slice(0, KEPT - 1)];
}

/** A private line reaches a company, from another or from the game master; the secretary keeps a note of it. */
export function whisper(from: Player | null, to: Player, said: string): void {
  const chat_role = from ? speakerOf(from) : gameMaster();
  const chat_msg = { rid: Number(chat_role.rid), chat_data: said, time: to.seconds };
  if (isOnBlacklist(to, chat_msg.rid)) return;
  remember(to, chat_msg.rid, chat_msg);
  to.push('GResPrivateChat', { chat_msg, chat_role });
  if (!from) return raiseRedPoint(to, RedPointType.GMChat);
  const hidden = [...who(from), from.role.company_level, from.role.head];
  sendMail(to, SecretaryType.MFriendMail, { from, brief: [said], detail: [said], hidden });
}

/** A company in a text that says `<clk=%s>%s</clk>`. */
export const who = ({ role }: Player): Argument[] => [
  [MsgRule.RoleId, role.rid],
  [MsgRule.Company, role.nick],
];

const asParameters = (values: readonly Argument[]): string[] => values.map((value) => writeArguments([value]));

/** Sends a row of the table `Chat`; its `Type` says whether that is a broadcast or a line of the system, and where. */
export function announce(listeners: readonly Player[], notice_id: number, values: readonly Argument[] = []): void {
  for (const listener of listeners) listener.push('GResNotice', { notice_id, parameters: asParameters(values) });
}

/** Bans a company from the world channel for two minutes. */
export function mute(player: Player, official: Player): void {
  const imposed = { end_time: player.seconds + BAN, oper_nick: official.role.nick };
  Object.assign(ban(player), imposed);
  player.push('GResShutUpEndTime', imposed);
  announce(player.world.present, Notice.Muted, [...who(player), [MsgRule.Company, official.role.nick]]);
}
