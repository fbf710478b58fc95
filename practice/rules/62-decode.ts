import { asTold, decode, decodeSeason, guessOf, seatName, setting } from '../match/decode.ts';
import { on, rivalsAct } from '../kit/index.ts';
import { invite } from '../match/calls.ts';
import { MsgRule } from '../../src/net/MsgRule.ts';

on('GReqActivityDecodeInfo', (_, player) => {
  const room = decode.find(player);
  return { join_type: decode.joinType(player), info: room && asTold(player, room) };
});

on('GReqActivityDecodeMatch', (_, player) => {
  decodeSeason.activity.require(player);
  return { result: decode.queue(player) };
});

on('GReqActivityDecodeCancelMatch', (_, player) => ({ result: decode.cancel(player) }));
on('GReqActivityDecodeCheckMatch', (_, player) => ({ join_type: decode.joinType(player) }));

on('GReqActivityDecodeAttemptGuess', ({ value }, player) => ({
  seat: seatName(decode.room(player).own),
  value: Number(value),
}));

on('GReqActivityDecodeGuess', ({ value }, player) => ({ result: 0, trend: guessOf(player, Number(value)) }));

on('GReqActivtyDecodeChat', ({ content }, player) => {
  decode.hear(player, content ?? '', setting('Decode_Chat_Num'));
  return { sender_seat: seatName(decode.room(player).own), content };
});

on('GReqGetActivityDecodeReward', ({ win_times }, player) => decodeSeason.claim(player, win_times));

rivalsAct('decode-call', 420, (rival, player) =>
  invite(decodeSeason.activity, rival, player, 'decode.call', MsgRule.ActivityDecodeClk),
);
