/*
 * Answers requests about red packets and offers a daily login packet. Share lists and grabbing are
 * left to the activity code; the share reply adds a count and a sum. The login packet takes two
 * steps over one daily record: a recurring check pushes the offer, and a later request pays it
 * out.
 */
import { ActivityTyps } from '../../src/core/shared/activityTypes.ts';
import { grab, sharesOf } from '../activity/packets.ts';
import { mayOpenItself, ON_ENTERING, runs } from '../activity/timetable.ts';
import { daily, every, give, MoneyEvent, on, refuse } from '../kit/index.ts';

on('GReqRedPacketDetail', ({ type }, player) => {
  const logs = sharesOf(player, type);
  return { logs, total_num: logs.length, total_value: logs.reduce((sum, { value }) => sum + value, 0) };
});

on('GReqGetRedPackReward', ({ type }, player) => grab(player, type));

// ── A packet for coming back, once a day ──

/** Until then the tutorial leads. */
const FIRST_LEVEL = 6;

const welcome = runs(ActivityTyps.LoginRedPack);
const today = daily('login-packet', () => ({ isSent: false, isTaken: false }));

every('login-packet', ON_ENTERING, (player) => {
  const own = today(player);
  if (own.isSent || !welcome.isOn(player) || player.role.company_level < FIRST_LEVEL) return;
  if (!mayOpenItself(player, ActivityTyps.LoginRedPack)) return;
  // Set before the push, so the next run of this check returns at its first test and the offer
  // goes out once a day.
  own.isSent = true;
  player.push('GResLoginGiftMessage', { is_reward: 1 });
});

on('GReqLoginGiftReward', (_, player) => {
  const own = today(player);
  // An offer must have gone out first, and a second claim on the same day finds isTaken set.
  if (!own.isSent || own.isTaken) refuse('refused.packetTaken');
  own.isTaken = true;
  give(player, { bindingGold: 10, silver: 100, item: [{ id: 9055, num: 1 }] }, MoneyEvent.GiftPackReceive);
  return {};
});
