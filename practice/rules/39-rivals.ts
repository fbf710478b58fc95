/*
 * Lets a player keep a list of rivals and raid them for cash. Adding and deleting change the
 * marked list, and a raid is allowed only against someone on it. Raids are recorded on both sides:
 * the raider's list of targets and the rival's count of losses, which together limit further
 * raids.
 */
import { attackerWon, fight, sideOf } from '../contest/battle.ts';
import { give, MoneyEvent, on, pay, type Player, refuse } from '../kit/index.ts';
import { asStranger, companiesOf, friendSetting, limitsOf, mayHaveFriends, otherOf } from '../social/friends.ts';
import { lootFrom, marked, raids } from '../social/rivalry.ts';

const asRival = (player: Player, rival: Player) => ({
  ...asStranger(rival),
  cash: rival.role.cash,
  rob_count: raids(player).made.includes(rival.role.rid) ? 1 : 0,
  robbed_count: raids(rival).suffered,
});

on('GReqFriendRivalScan', (_, player) => ({
  rivals: companiesOf(player, marked(player).rids).map((rival) => asRival(player, rival)),
  today_rob_count: raids(player).made.length,
}));

on('GReqFriendRivalAdd', ({ target_rid }, player) => {
  const rival = otherOf(player, target_rid);
  const { rids } = marked(player);
  if (rids.includes(target_rid)) refuse('refused.alreadyRival');
  if (![player, rival].every(mayHaveFriends)) refuse(740739);
  // Counts the companies the scan would show, not the stored ids.
  if (companiesOf(player, rids).length >= limitsOf(player).FriendRivalNum) refuse(740722);
  rids.push(target_rid);
  return { rival: asRival(player, rival) };
});

on('GReqFriendRivalDelete', ({ target_rid }, player) => {
  // An id that is not on the list changes nothing and is answered the same way.
  marked(player).rids = marked(player).rids.filter((rid) => rid !== target_rid);
  return {};
});

// A lost fight uses up the try as well; the rival counts only what it has lost.
on('GReqFriendRivalRob', ({ target_rid }, player) => {
  const rival = otherOf(player, target_rid);
  const { made } = raids(player);
  // Worked out before the fight, so the check, the payment and the gain below all use the same
  // sum.
  const cash = lootFrom(rival);
  if (!marked(player).rids.includes(target_rid)) refuse('refused.notRival');
  if (made.length >= friendSetting('Friend_Rob_Num')) refuse(740737);
  // The list holds each target once, so the same rival cannot be raided again while it stands
  // there.
  if (made.includes(target_rid)) refuse(740716);
  if (raids(rival).suffered >= friendSetting('Friend_Rob_MaxTime')) refuse(740717);
  if (rival.role.cash < cash) refuse(740736);

  // Comes after all the checks, so a refused raid uses up no try.
  made.push(target_rid);
  const battle = fight(sideOf(player), sideOf(rival));
  if (attackerWon(battle)) {
    raids(rival).suffered++;
    // The rival loses exactly what the player gains; a lost fight moves no cash.
    pay(rival, { cash }, MoneyEvent.FriendRivalRob);
    give(player, { cash }, MoneyEvent.FriendRivalRob);
  }
  return { battle };
});
