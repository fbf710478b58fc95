/*
 * Connects the decoding match to its requests: queueing, turning dials, guessing, chatting and
 * claiming rewards. The handlers keep no state of their own; decode holds the queue and rooms, and
 * decodeSeason the activity and its rewards.
 */
import { asTold, decode, decodeSeason, guessOf, seatName, setting, turnDials } from '../match/decode.ts';
import { on, rivalsAct } from '../kit/index.ts';
import { invite } from '../match/calls.ts';
import { seatOf } from '../match/room.ts';
import { MsgRule } from '../../src/net/MsgRule.ts';

on('GReqActivityDecodeInfo', (_, player) => {
  const room = decode.find(player);
  // A player without a room still gets a join_type, and info then stays empty.
  return { join_type: decode.joinType(player), info: room && asTold(player, room) };
});

on('GReqActivityDecodeMatch', (_, player) => {
  // The activity is checked before queueing, so that a player it turns away never enters the
  // queue.
  decodeSeason.activity.require(player);
  return { result: decode.queue(player) };
});

on('GReqActivityDecodeCancelMatch', (_, player) => ({ result: decode.cancel(player) }));
on('GReqActivityDecodeCheckMatch', (_, player) => ({ join_type: decode.joinType(player) }));

on('GReqActivityDecodeAttemptGuess', ({ value }, player, world) => {
  const room = decode.room(player);
  const own = seatOf(player, room);
  // The value is converted to a number for the dials and again for the reply, so both carry the
  // same figure.
  turnDials(world, room, own, Number(value));
  return { seat: seatName(own), value: Number(value) };
});

on('GReqActivityDecodeGuess', ({ value }, player) => guessOf(player, Number(value)));

on('GReqActivtyDecodeChat', ({ content }, player) => {
  // A message without content is passed on as an empty text.
  decode.hear(player, content ?? '', setting('Decode_Chat_Num'));
  return { sender_seat: seatName(seatOf(player, decode.room(player))), content };
});

on('GReqGetActivityDecodeReward', ({ win_times }, player) => decodeSeason.claim(player, win_times));

rivalsAct('decode-call', 420, (rival, player) =>
  invite(decodeSeason.activity, rival, player, 'decode.call', MsgRule.ActivityDecodeClk),
);
