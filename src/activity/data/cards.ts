import { unbuilt } from '../../core/unbuilt.ts';

export const freshCards = () => ({
  VentureLastTime: 0,
  VentureFundCashMax: 0,
  VentureFundNowReceiveCash: 0,
});

/** The share of `ActivityData` for privilege cards and the venture fund. They are still to come, and rest. */
export const cards = {
  ...freshCards(),
  getVentureFundOnlineSpeed: unbuilt.gives(0),
  getVentureFundProduceCost: unbuilt.gives(0),
  GetPrivilegeCardInfo: unbuilt.ignore,
  getVentureFundNowRecive: unbuilt.ignore,
  isAutoOpenFund: unbuilt.ignore,
};
