/*
 * Answers the delimit requests by passing the asking player to the match object, the season or
 * their helpers, and wraps what comes back as the answer. The handlers hold no state of their own:
 * room, queue and claims live behind those objects. The last statement registers a rival's action
 * that ends in an invitation to the same activity.
 */
import type { Cut } from '../../src/activity/minigame/delimit/land.ts';
import { MsgRule, on, refuse, rivalsAct } from '../kit/index.ts';
import { invite } from '../match/calls.ts';
import { asTold, confirm, delimit, delimitSeason, draw, setting } from '../match/delimit.ts';

on('GReqActivityDelimitInfo', (_, player) => {
  const room = delimit.find(player);
  return { join_type: delimit.joinType(player), info: room && asTold(player, room) };
});

on('GReqActivityDelimitMatch', (_, player) => {
  delimitSeason.activity.require(player);
  return { result: delimit.queue(player) };
});

on('GReqActivityDelimitCancelMatch', (_, player) => ({ result: delimit.cancel(player) }));
on('GReqActivityDelimitCheckMatch', (_, player) => ({ join_type: delimit.joinType(player) }));

on('GReqActivityDelimitDrawLine', ({ cut_a, cut_b }, player) => {
  // An end is an object, so a cut that starts at 0,0 passes; an absent end is refused before its x
  // is read.
  if (!cut_a || !cut_b) return refuse('refused.delimitTurn');
  const cut: Cut = [
    { x: cut_a.x, y: cut_a.y },
    { x: cut_b.x, y: cut_b.y },
  ];
  return { result: draw(player, cut) };
});

on('GReqActivityDelimitConfirm', (_, player) => ({ result: confirm(player) }));

on('GReqActivtyDelimitChat', ({ content }, player) => {
  delimit.hear(player, content ?? '', setting('Chat_Num'));
  return { sender_rid: player.role.rid, content };
});

on('GReqGetActivityDelimitReward', ({ win_times }, player) => delimitSeason.claim(player, win_times));

rivalsAct('delimit-call', 500, (rival, player) =>
  invite(delimitSeason.activity, rival, player, 'delimit.call', MsgRule.ActivityDelimitLandClk),
);
