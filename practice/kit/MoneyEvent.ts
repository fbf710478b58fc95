/*
 * Joins the known reasons for a change of money with further ones, under one name that serves as
 * value and as type.
 */
import { MoneyEvent as Known } from '../../src/core/MoneyEvent.ts';

/** Reasons that the client never names: its money log reads their texts, whose keys are 2000000 more. */
enum Own {
  ClanWelfare = 4901,
  ClanEmblem = 4902,
  ArenaSearches = 4903,
  NeighbourGift = 7901,
  ResidenceVisit = 9901,
  PieceExtension = 11901,
  PrivilegeCard = 15901,
  FriendRivalRob = 23005,
  GiftPackReceive = 27541,
  GroupBuying = 27542,
  EventReward = 27543,
  EventExchange = 27544,
  EventCost = 27545,
  ScratchCard = 27546,
  FruitMachine = 27547,
  TreasuryChest = 27548,
  TeamWarEntry = 30901,
  SevenDayGoalReward = 43901,
  SevenDayGoalGift = 43902,
  QuizAnswer = 47901,
  WorldBossFights = 51901,
  WorldBossReward = 51902,
  Smuggling = 53901,
  IslandHotelUpgrade = 57901,
  IslandProtection = 57902,
  IslandMuseumUpgrade = 57903,
  DecodeReward = 62901,
  DelimitReward = 63901,
}

/**
 * Own comes last, so its number would win silently if a name were in both. The spread also copies
 * the enum's reverse entries: MoneyEvent[4901] is 'ClanWelfare'.
 */
export const MoneyEvent = { ...Known, ...Own };
export type MoneyEvent = Known | Own;
