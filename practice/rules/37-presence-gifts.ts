/*
 * Pays gifts for being present: for time online, for a festival login and for login days. The
 * online gift refuses a bad claim outright, while the two login gifts answer with a result code.
 * Progress is kept by the activity code and moved on here once a gift is given.
 */
import {
  cumulativeLogin,
  FESTIVAL_GIFT,
  festivalGift,
  festivalLogin,
  loginRow,
  loginState,
  onlineGift,
  onlineTime,
  sizedFor,
  stageGift,
  takeLoginRow,
} from '../activity/freePresence.ts';
import { give, MoneyEvent, on, refuse } from '../kit/index.ts';

/** The client counts whole seconds, and may be ahead by one or two. */
const SLACK = 2;
const OUTCOME = { over: 0, granted: 1, short: 2, taken: 3 };

on('GReqOnlineGiftReward', ({ type }, player) => {
  onlineGift.require(player);
  const { own, lack, isEnd } = onlineTime(player);
  // The client names the stage it claims, so a repeated request for a stage already paid no longer
  // matches.
  if (isEnd || type !== own.stage) refuse('refused.giftTaken');
  // A lack of 2 seconds still passes, 3 is refused.
  if (lack > SLACK) refuse('refused.onlineGift');
  give(player, stageGift(player, own.stage), MoneyEvent.EventReward);
  Object.assign(own, { stage: own.stage + 1, spent: 0 });
  // Asked again because the stage has just moved on, and this may have been the last.
  return { is_end: Number(onlineTime(player).isEnd) };
});

on('GReqFestivalLoginReward', (_, player) => {
  if (!festivalLogin.isOn(player)) return { isSuccess: 0 };
  const own = festivalGift(player);
  // A repeated claim gives nothing but gets the same answer, 2.
  if (!own.isTaken) give(player, FESTIVAL_GIFT, MoneyEvent.SignInReward);
  own.isTaken = true;
  return { isSuccess: 2 };
});

on('GReqGetTotalAndContinuationLogin', ({ type, days }, player) => {
  if (!cumulativeLogin.isOn(player)) return { isSuccess: OUTCOME.over };
  const row = loginRow(type ?? 0, days ?? 0);
  if (!row) return { isSuccess: OUTCOME.short };
  const state = loginState(player, row);
  // State 1 can be claimed; 0 is answered as short and any other state as taken.
  if (state !== 1) return { isSuccess: state ? OUTCOME.taken : OUTCOME.short };
  give(player, sizedFor(player, row.gift), MoneyEvent.SignInReward);
  takeLoginRow(player, row);
  return { isSuccess: OUTCOME.granted };
});
