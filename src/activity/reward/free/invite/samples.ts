import type { Samples, Visitor } from '../../../../../tests/tour/sample.ts';
import { lumo } from '../../../../lumo.ts';

const openTab = (tab: number) => (game: Visitor) => game.open(lumo.ActivityCommand.Invite_Friends, tab);

export const samples: Samples = {
  MyInviteView: openTab(0),
  FriendNumberRewardView: { like: 'tycoon', open: openTab(1) },
  FriendLevelRewardView: { like: 'tycoon', open: openTab(2) },
  FriendRechargeRewardView: { like: 'tycoon', open: openTab(3) },
  'FriendRechargeRewardView.empty': openTab(3),
};
