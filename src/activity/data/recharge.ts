import { unbuilt } from '../../core/unbuilt.ts';

export const freshRecharge = () => ({
  CumulativeReward: false,
  IsShowRushBuyRedPoint: false,
});

/** The share of `ActivityData` for recharge rewards and rush buys. They are still to come, and rest. */
export const recharge = {
  ...freshRecharge(),
  NSSingleRecharge: [] as number[],
  canGetAccRechargeAward: unbuilt.gives(false),
  canGetSpendGoldAward: unbuilt.gives(false),
  hasRenewGiftReward: unbuilt.gives(false),
  isShowActFirstNotice: unbuilt.gives(false),
  autoShowFirstRechargeView: unbuilt.ignore,
  autoShowRenewGiftView: unbuilt.ignore,
  showRenewGift: unbuilt.ignore,
  SetRushBuyActivityIsOpen: unbuilt.ignore,
  reqAccumulateGiftedList: unbuilt.ignore,
  resAccumulateGiftedList: unbuilt.ignore,
  setAccRechargeData: unbuilt.ignore,
  setSpendGoldData: unbuilt.ignore,
  updateNSSingleRecharge: unbuilt.ignore,
  updateRenewGiftRechargeCash: unbuilt.ignore,
};
