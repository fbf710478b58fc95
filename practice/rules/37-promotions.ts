/*
 * Hands claims for funds, football, membership, gift and New Year promotions to the activity code,
 * which does the checking and paying. Most handlers send no result of their own; grabbing a gift
 * turns its outcome into a number for the client.
 */
import {
  buyFund,
  claimFund,
  grabGift,
  joinFootball,
  leaveGifts,
  rewardMember,
  takeNewYearGift,
} from '../activity/promotions.ts';
import { on } from '../kit/index.ts';

on('GReqBuySuperFoundation', ({ type }, player) => {
  buyFund(player, type);
});
on('GReqRewardSuperFoundation', ({ type, day }, player) => {
  claimFund(player, type, day);
});
on('GReqSuperFootballFestivalReward', (_, player) => {
  joinFootball(player);
});
on('GReqSuperMemberReward', (_, player) => {
  rewardMember(player);
});
on('GReqJonGiftReward', (_, player) => ({ is_success: Number(grabGift(player)) }));
on('GReqJonGiftLeave', (_, player) => {
  leaveGifts(player);
});
on('GReqCountDownReward', (_, player) => {
  takeNewYearGift(player);
});
