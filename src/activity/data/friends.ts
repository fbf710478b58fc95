import { unbuilt } from '../../core/unbuilt.ts';

export const freshFriends = () => ({});

/** The share of `ActivityData` for invitations and sharing. They are still to come, and rest. */
export const friends = {
  ...freshFriends(),
  WanBaShowShare: unbuilt.ignore,
  getMyInvite: unbuilt.ignore,
  getWanBaShareCanRewardData: unbuilt.ignore,
  showWechatTip: unbuilt.ignore,
};
