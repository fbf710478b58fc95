/*
 * Lists achievements and pays out the next level reached, which is recorded so that the following
 * one comes up.
 */
import { give, MoneyEvent, on, refuse } from '../kit/index.ts';
import { achieved, achievementsOf } from '../task/centre.ts';

on('GReqTaskAchievementList', (_, player) => ({
  list: achievementsOf(player).map(({ type, progress, level }) => ({ type, progress, level })),
}));

on('GReqTaskAchievementReward', ({ type }, player) => {
  // The empty object sends an unknown type into the same refusal below.
  const { next, isReached } = achievementsOf(player).find((one) => one.type === type) ?? {};
  if (!next || !isReached) refuse('refused.taskOpen');
  achieved(player).levels[type] = next.Level;
  // This table counts its items by id, where the others list them.
  const { item: counts = {}, ...money } = next.Reward;
  // Turns { 12: 3 } into [{ id: 12, num: 3 }].
  const item = Object.entries(counts).map(([id, num]) => ({ id: Number(id), num: Number(num) }));
  give(player, { ...money, item }, MoneyEvent.TaskAchievement);
});
