// What the rivals have said before the player came, and go on saying.
import type { ChatMsg } from '../../data/schema/messages.d.ts';
import { diceFor, due, MINUTE, named, type Player, ranking, rivalsAct, share, when, type World } from '../kit/index.ts';
import { grantTitle } from '../role/titles.ts';
import {
  ChatServerTypeConfig,
  conversations,
  fellowsOf,
  gameMaster,
  insignia,
  postLine,
  publicLog,
  record,
  remember,
  type Speaker,
  speakerOf,
  whisper,
} from './chat.ts';
import { unsaid } from './unsaid.ts';

const { World: WORLD, Clan, Group, Cross } = ChatServerTypeConfig;
/**
 * How many texts each kind has, numbered from 1 under `chat.<kind>`. A count above the texts that
 * exist would ask for a missing name.
 */
const SAYINGS = { line: 60, clan: 12, consortium: 12, far: 7, reply: 4, puzzled: 8, past: 12 };

type Turn = [channel: ChatServerTypeConfig, speaker: Speaker, saying: string];

const wordsOf = ({ chat_msg }: { chat_msg: ChatMsg }) => chat_msg.chat_data;

/**
 * `heard` must run from oldest to newest, as `unsaid` bars only the latest sayings: with 8 puzzled
 * ones, the last 5 heard.
 */
function saying(world: World, kind: keyof typeof SAYINGS, heard = publicLog(world).lines.map(wordsOf)): string {
  return unsaid(world.dice, `chat.${kind}`, SAYINGS[kind], heard);
}

export const stranger = (): Speaker => ({
  rid: 20_000_001,
  nick: named('chat.stranger'),
  head: 4,
  hanger_id: 0,
  level: 24,
  rank: 31,
  server_name: named('chat.otherServer'),
});

/** The first rivals wear something; the very first has had a long talk with every grown company. */
export const talkShare = share('talk', [], (player, { kind }) => {
  const { rivals } = player.world;
  if (kind !== 'rival') return haveTalked(player, rivals[0]);
  const seat = rivals.indexOf(player);
  // Seats 2, 8, 14 and so on wear the insignia; seats 3, 7 and 11 get titles numbered 1, 2 and 3.
  if (seat % 6 === 2) insignia(player).clan_land_mark_id = [1, 3];
  if (seat % 4 === 3) grantTitle(player, 2, 1 + (seat % 3));
});

/**
 * Odd lines come from the rival and even ones from the player, but all are filed under the rival's
 * id. They run a minute apart, from 59 minutes ago to 48.
 */
function haveTalked(player: Player, rival: Player): void {
  for (let n = 1; n <= SAYINGS.past; n++) {
    const { rid } = (n % 2 ? rival : player).role;
    remember(player, rival.role.rid, {
      rid,
      chat_data: named(`chat.past.${n}`),
      time: player.seconds - (60 - n) * MINUTE,
    });
  }
}

/** The first to ask for the log finds the last half hour in it. */
export function beginTalk(world: World, asker: Player): void {
  const log = publicLog(world);
  if (log.hasBegun) return;
  // Set once and for all, so later calls don't put the same half hour in again.
  log.hasBegun = true;
  const best = ranking(world, (one) => (world.rivals.includes(one) ? one.role.company_level : null));
  const others = diceFor('talk').shuffled(world.rivals.slice(8));
  const speakers = [
    ...others.slice(0, 10),
    ...world.rivals.slice(0, 4),
    best[4].player,
    world.rivals[6],
    best[0].player,
  ];
  const turns = speakers.map((rival, n): Turn => [WORLD, speakerOf(rival), `line.${1 + (n % SAYINGS.line)}`]);
  // These three go in by ascending index, so 6, 12 and 16 are also their places in the finished
  // list.
  turns.splice(6, 0, [Cross, { ...speakerOf(speakers[0]), server_name: named('server.1') }, 'far.2']);
  turns.splice(12, 0, [Cross, stranger(), 'far.1']);
  turns.splice(16, 0, [WORLD, gameMaster(), 'masterSays']);
  const earlier = turns.map(([type, chat_role, key], n) => {
    // Turns are 90 seconds apart: with 20 of them the first is 1800 seconds old and the last 90.
    const time = asker.seconds - (turns.length - n) * 90;
    return {
      type,
      circle: 0,
      chat_role,
      chat_msg: { rid: Number(chat_role.rid), chat_data: named(`chat.${key}`), time },
    };
  });
  // Older lines go in front, which keeps the log in the order that `saying` relies on.
  log.lines = [...earlier, ...log.lines];
}

rivalsAct('small-talk', 90, (rival, player) => {
  const { world } = player;
  // World stands in three of the six places, so half the picks fall on it.
  const channel = world.dice.pick([WORLD, WORLD, WORLD, Clan, Group, Cross]);
  const fellows = fellowsOf(player, channel, world.rivals);
  // A clan or group without fellows falls through to the last branch, where the acting rival
  // speaks to the world instead.
  if (fellows.length) {
    postLine(world.dice.pick(fellows), channel, saying(world, channel === Clan ? 'clan' : 'consortium'));
  } else if (channel === Cross) record(world, Cross, 0, stranger(), saying(world, 'far'));
  else postLine(rival, WORLD, saying(world, 'line'));
});

/** A question mark, or the words that ask without one. */
const ASKS = /[?？]|吗|呢|怎么|什么|哪|为何|几点|多少|谁|^(how|where|what|why|who|when|which)\b/i;

/** Nobody here knows much, but a question is never taken for a remark. */
export const replyTo = (said: string): 'puzzled' | 'reply' => (ASKS.test(said) ? 'puzzled' : 'reply');

/**
 * What has to be kept until the delayed answer: where to speak, and the words that decide its
 * kind.
 */
interface Remark {
  channel: ChatServerTypeConfig;
  said: string;
}

const answerInPublic = due('chat-answer', (player, { channel, said }: Remark) => {
  const { world } = player;
  // Any rival may answer in the world and cross channels, elsewhere only fellows. With no
  // listeners, the remark stays unanswered.
  const listeners = channel === WORLD || channel === Cross ? world.rivals : fellowsOf(player, channel, world.rivals);
  if (listeners.length) postLine(world.dice.pick(listeners), channel, saying(world, replyTo(said)));
});

when('chat', (player, { channel, said }) => {
  if (player.world.isLively) answerInPublic.after(player, player.world.dice.between(2, 5), { channel, said });
});

/**
 * Replies in the private talk with `rid`; when no company has that id, a fixed line without a
 * sender goes out instead.
 */
export const answerInPrivate = due('private-answer', (player, { rid }: { rid: number }) => {
  const rival = player.world.playerOf(rid) ?? null;
  if (!rival) return whisper(null, player, named('chat.masterAnswers'));
  const talk = conversations(player).with[rid] ?? [];
  // The talk is read newest first, so this finds the player's latest message.
  const asked = talk.find((line) => line.rid === player.role.rid)?.chat_data ?? '';
  // Turned round because `unsaid` wants the oldest first; `map` has made a copy, so the stored
  // talk keeps its order.
  const heard = talk.map(({ chat_data }) => chat_data).reverse();
  whisper(rival, player, saying(player.world, replyTo(asked), heard));
});
