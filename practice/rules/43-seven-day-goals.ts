/*
 * Shows the seven-day goals and gives whatever claimGoal returns for a player's wish.
 */
import { claimGoal, goalsOf } from '../activity/goals.ts';
import { give, MoneyEvent, on } from '../kit/index.ts';

on('GReqActivitySeven', (_, player) => goalsOf(player));

on('GReqSevenReceiveReward', (wish, player) => give(player, claimGoal(player, wish), MoneyEvent.SevenDayGoalReward));
