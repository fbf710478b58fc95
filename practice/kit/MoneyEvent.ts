import { MoneyEvent as Known } from '../../src/core/MoneyEvent.ts';

/** Reasons that the client never names: its money log reads their texts, whose keys are 2000000 more. */
enum Own {
  FriendRivalRob = 23005,
  GiftPackReceive = 27541,
  GroupBuying = 27542,
  SevenDayGoalReward = 43901,
  SevenDayGoalGift = 43902,
  QuizAnswer = 47901,
  WorldBossFights = 51901,
  WorldBossReward = 51902,
  IslandHotelUpgrade = 57901,
  IslandProtection = 57902,
  IslandMuseumUpgrade = 57903,
  DecodeReward = 62901,
  DelimitReward = 63901,
}

export const MoneyEvent = { ...Known, ...Own };
export type MoneyEvent = Known | Own;
