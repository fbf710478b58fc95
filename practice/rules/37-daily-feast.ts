/*
 * Tells which free meal is being served and lets a player eat it once, for leadership and charm
 * experience. Both requests look the meal up anew, so a claim has to name the one that is on now.
 */
import { mealsOf, servedTo } from '../activity/freeFeast.ts';
import { on, refuse } from '../kit/index.ts';
import { standing } from '../role/standing.ts';

on('GReqDailyFeastInfo', (_, player) => {
  const meal = servedTo(player);
  // Between meals the type is 0 and nothing can be taken.
  return { feastType: meal?.Period ?? 0, isCanGet: Boolean(meal && !mealsOf(player).eaten.includes(meal.Period)) };
});

on('GReqGetDailyFeastReward', ({ feastType }, player) => {
  const meal = servedTo(player);
  if (!meal || meal.Period !== feastType) return refuse(723981);
  const { eaten } = mealsOf(player);
  if (eaten.includes(meal.Period)) refuse(723982);
  eaten.push(meal.Period);
  const role = standing(player);
  role.leader_exp += meal.IsLeadership;
  role.charm_exp += meal.IsCharm;
  return { addLeadership: meal.IsLeadership, addCharm: meal.IsCharm };
});
