import { unbuilt } from '../../core/unbuilt.ts';

export const freshEvents = () => ({
  presellData: null as unknown,
  BuildingAdvertisementData: null as unknown,
  LanternFestivalData: null as unknown,
  NewYearCountDownRewards: unbuilt.none(),
  LoginRedPackNotice: false,
  StaffDiscount: {} as Record<number, { type: number; rate: number } | undefined>,
});

/** The share of `ActivityData` for single events. They are still to come, and rest. */
export const events = {
  ...freshEvents(),
  GetRedPacketOpen: unbuilt.gives(false),
  LanternNotice: unbuilt.gives(false),
  isClickedDiscount: unbuilt.gives(false),
  isClickedHallowmas: unbuilt.gives(false),
  // With no discounts there is nothing to wait for.
  GReqStaffDiscount: (callback: () => void, target?: unknown): void => callback.call(target),
};
