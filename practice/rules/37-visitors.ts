/*
 * Pays out for three kinds of visitors: a ghost, a witch and a god of wealth. Each request first
 * ends the visit, which refuses if there is none, and then gives the goods. The ghost's goods
 * depend on the hits reported, the others are fixed.
 */
import { goodsForHits, visits } from '../activity/visitors.ts';
import { asRewards, give, type Goods, MoneyEvent, on, type Player, refuse, settingIn } from '../kit/index.ts';

const BLESSING = settingIn('ActivitySystem', 'God_Of_Wealth_Get_Gold');

/** Each visit pays once. */
function end(player: Player, caller: 'ghost' | 'witch' | 'wealth', meetTime?: number): void {
  const visit = visits(player)[caller];
  // A since of 0 means nobody is visiting. Where a meeting time is given it must match, so a late
  // claim cannot end a newer visit.
  if (!visit.since || (meetTime !== undefined && meetTime !== visit.since)) refuse('refused.noVisitor');
  visit.since = 0;
}

on('GReqExpelGhost', ({ hit_times }, player) => {
  end(player, 'ghost');
  const goods = goodsForHits(player, hit_times);
  give(player, goods, MoneyEvent.EventReward);
  return { rewards: asRewards(goods) };
});

const WITCHES_GIFT: Goods = { silver: 200, item: [{ id: 9053, num: 1 }] };

on('GReqMeetTheWitchReward', ({ meet_time }, player) => {
  end(player, 'witch', meet_time);
  give(player, WITCHES_GIFT, MoneyEvent.EventReward);
});

on('GReqMeetGodOfWealthReward', ({ meet_time }, player) => {
  end(player, 'wealth', meet_time);
  give(player, { bindingGold: BLESSING }, MoneyEvent.EventReward);
});
