/*
 * Handles public channels, private talk and the muting of one player by another. A public line
 * first meets the ban, then admit, which checks the channel's terms and charges for the
 * cross-server one, and is then posted and reported. A private line is kept in the player's own
 * conversations and afterwards either whispered to the partner or answered by a rival or the game
 * master.
 */
import { RedPointType } from '../../src/boot/main/RedPointType.ts';
import { happened, itemCount, MoneyEvent, on, pay, type Player, refuse, settingIn } from '../kit/index.ts';
import { clearRedPoint } from '../redPoints.ts';
import {
  ban,
  ChatServerTypeConfig,
  circleOf,
  conversations,
  gameMaster,
  hears,
  insignia,
  mute,
  postLine,
  publicLog,
  remember,
  speakerOf,
  whisper,
} from '../social/chat.ts';
import { answerInPrivate, beginTalk } from '../social/talk.ts';

declare module '../kit/happenings.ts' {
  interface Happenings {
    chat: { channel: ChatServerTypeConfig; said: string };
    /** A feature has posted a line for the player. */
    posted: { channel: ChatServerTypeConfig; said: string };
  }
}

const { World, Clan, Group, Cross } = ChatServerTypeConfig;
const [NO_CLAN, NO_CONSORTIUM, WORLD_FROM, CROSS_FROM] = [742018, 742019, 742034, 742040];
const TICKET = 9441;
const LONGEST = 1000;

const setting = (key: string): number => settingIn('System', key);
/**
 * Longer text is cut to 1000 characters, while null and empty text are refused.
 */
const wordsOf = (said: string | null): string => said?.slice(0, LONGEST) || refuse('refused.chatEmpty');

/**
 * Charges last, so a player turned away for the channel, membership or level has not paid.
 */
function admit(player: Player, channel: ChatServerTypeConfig): void {
  if (!(channel in ChatServerTypeConfig)) refuse('refused.chatNoChannel');
  const level = setting('Chat_Limit_Level');
  // Clan and group ask for membership in place of a company level.
  if (channel === Clan || channel === Group) {
    if (!circleOf(player, channel)) refuse(channel === Clan ? NO_CLAN : NO_CONSORTIUM);
  } else if (player.role.company_level < level) {
    refuse(channel === World ? WORLD_FROM : CROSS_FROM, level);
  }
  if (channel !== Cross) return;
  const gold = setting('Chat_All_Sever_Message_Need_Gold');
  // A ticket goes first; gold is charged when the player has none.
  const price = itemCount(player, TICKET) ? { item: [{ id: TICKET, num: 1 }] } : { bindingGold: gold };
  pay(player, price, MoneyEvent.CrossServerChat);
}

on('GReqGroupChat', ({ type, chat_data, is_pushing }, player) => {
  const channel = Number(type);
  const { end_time } = ban(player);
  // A ban silences the world channel alone, and the answer is its end time instead of a refusal.
  if (channel === World && end_time > player.seconds) return { shut_up_time: end_time };
  admit(player, channel);
  const line = postLine(player, channel, wordsOf(chat_data), true);
  // Lines posted by a feature are reported apart, so they do not count as the player's own
  // chatting.
  if (is_pushing) happened(player, 'posted', { channel, said: String(chat_data) });
  else happened(player, 'chat', { channel, said: String(chat_data) });
  return line;
});

on('GReqChatLog', (_, player, world) => {
  beginTalk(world, player);
  const heard = publicLog(world).lines.filter((line) => hears(player, line));
  return { chat_msgs: heard.map(({ type, chat_msg, chat_role }) => ({ type, chat_msg, chat_role })) };
});

/** Null for the game master. */
const partnerOf = (player: Player, rid: number | null): Player | null =>
  rid ? (player.world.playerOf(rid) ?? refuse('refused.noSuchCompany')) : null;

on('GReqPrivateChat', ({ rid, chat_data }, player, world) => {
  const partner = partnerOf(player, rid);
  const chat_msg = { rid: player.role.rid, chat_data: wordsOf(chat_data), time: player.seconds };
  // A null rid becomes 0, the key of the talk with the game master. The private log reads with the
  // same conversion.
  remember(player, Number(rid), chat_msg);
  // The game master and rivals answer after a short delay, and only in a lively world. A message
  // to oneself is merely remembered.
  if (!partner || world.rivals.includes(partner)) {
    if (world.isLively) answerInPrivate.after(player, world.dice.between(2, 5), { rid: Number(rid) });
  } else if (partner !== player) {
    whisper(player, partner, chat_msg.chat_data);
  }
  return { chat_msg, chat_role: speakerOf(player) };
});

on('GReqPrivateChatLog', ({ rid }, player) => {
  const partner = partnerOf(player, rid);
  if (!partner) clearRedPoint(player, RedPointType.GMChat);
  return {
    chat_role: partner ? speakerOf(partner) : gameMaster(),
    chat_msgs: conversations(player).with[Number(rid)] ?? [],
  };
});

on('GReqShutUpEndTime', (_, player) => ({ ...ban(player) }));

/** Of a company's highest post: 1 to 3, and 4 for a president. */
const gradeOf = (player: Player): number =>
  Math.max(...insignia(player).officialIds.map((post) => (post && post % 1000 === 0 ? 4 : post % 10)));

on('GReqOfficialShutUp', ({ rid }, player) => {
  // The game master has no company and so cannot be muted.
  const other = partnerOf(player, rid) ?? refuse('refused.chatNoPost');
  // Takes grade 3 at least and a higher grade than the other: a 3 can mute a 2 but not another 3,
  // and a 4 can mute a 3.
  if (gradeOf(player) < 3 || gradeOf(player) <= gradeOf(other)) refuse('refused.chatNoPost');
  mute(other, player);
  return {};
});
