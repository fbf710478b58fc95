/*
 * Takes claims for rewards tied to recharging, spending, briefcases and staff upgrades. The common
 * path is to require that the activity is running and then let its ladder check and pay the
 * claimed step. Some claims go to a function of their own instead, and one reports its outcome
 * rather than passing a refusal on.
 */
import * as tiers from '../activity/tiers.ts';
import { on, refuse, tried } from '../kit/index.ts';

on('GReqAccumulateRechargeReward', ({ reward_type }, player) => {
  tiers.accumulated.require(player);
  tiers.accumulatedLadder.claim(player, reward_type);
  return {};
});

on('GReqSingleRechargeGetReward', ({ reward_type }, player) => {
  tiers.claimSingle(player, reward_type);
  return {};
});

on('GReqAccumulateSpendGoldReward', ({ reward_type }, player) => {
  tiers.spending.require(player);
  tiers.spendingLadder.claim(player, reward_type);
  return {};
});

on('GReqCompanyGiftActivityReward', ({ type }, player) => {
  tiers.briefcases.require(player);
  tiers.briefcaseLadder.claim(player, type);
  return {};
});

on('GReqEveryRechargeReward', ({ type }, player) => {
  tiers.everyRecharge.require(player);
  tiers.everyLadder.claim(player, type);
  return {};
});

on('GReqTotalActivityReward', ({ activity_type, type }, player) => {
  // One request serves several activities: the type picks the run together with its ladder, so the
  // two cannot be mixed up.
  const { run, ladder } = tiers.totals.find((one) => one.run.type === activity_type) ?? refuse('refused.tierShort');
  run.require(player);
  ladder.claim(player, type);
  return {};
});

on('GReqNewSerialRechargeReward', ({ flag, day }, player) => {
  tiers.claimSerial(player, flag, day);
  return {};
});

on('GReqStaffUpgradeReward', ({ type }, player) => {
  tiers.staffUpgrade.require(player);
  tiers.claimStaff(player, type);
  return {};
});

// Tells of a refusal in its answer.
on('GReqGetConsumeReward', ({ condition }, player) => {
  // The client sends the goal itself, while the ladder counts steps from 1. The first goal gives
  // 1, an unknown one 0.
  const type = tiers.consumptionLadder.steps.findIndex(([goal]) => goal === condition) + 1;
  // Both calls sit inside tried, so a refusal from either ends up in isSuccess.
  const isSuccess = tried(() => {
    tiers.consumption.require(player);
    tiers.consumptionLadder.claim(player, type);
  });
  return { isSuccess };
});
