import { unbuilt } from '../../core/unbuilt.ts';

export const freshDraws = () => ({
  ScratchTicketTimes: 0,
  ScratchTicketChange: false as boolean | number,
});

/** The share of `ActivityData` for wheels, the lucky shop and scratch tickets. They are still to come, and rest. */
export const draws = {
  ...freshDraws(),
  canGetRollingPay: unbuilt.gives(false),
  canGetRollingRecharge: unbuilt.gives(false),
  checkLuckyRollerIsOpen: unbuilt.gives(false),
  hasGoldWheelChance: unbuilt.gives(false),
  hasItemWheelopen: unbuilt.gives(false),
  hasScratchTimesOrExchange: unbuilt.gives(false),
  haveCoinRollerReward: unbuilt.gives(false),
  haveFestivalReward: unbuilt.gives(false),
  haveItemWheelReward: unbuilt.gives(false),
  GResLuckyShoppingList: unbuilt.ignore,
  GetCoinLuckRollerLog: unbuilt.ignore,
  GetFestivalRollerLog: unbuilt.ignore,
  GetItemWheelLog: unbuilt.ignore,
  GetWheelRewardList: unbuilt.ignore,
  loadRollingActList: unbuilt.ignore,
};
