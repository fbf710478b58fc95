import { ActivityTyps } from '../../src/core/shared/activityTypes.ts';
import { addsToRole, asRewards, corner, daily, type Goods } from '../kit/index.ts';
import { runs } from './timetable.ts';

export const SHARE_GIFT: Goods = { bindingGold: 10, silver: 100, item: [{ id: 9053, num: 1 }] };

export const shareReward = runs(ActivityTyps.ShareReward, {
  details: (player, tell) =>
    tell('GResShareCheckReward', {
      rewards: asRewards(SHARE_GIFT),
      is_shared: shared(player).isPaid,
      title: 'Lumo',
      desc: 'Build your company in a living city.',
      icon: '',
      link: '',
    }),
});
export const shared = shareReward.progress(() => ({ isPaid: false }));

/** What the hosting platforms pay for. `moments` has 1 for a share that waits to be claimed, and 2 for one that was. */
export const hostGifts = corner('host-gifts', () => ({
  moments: {} as Record<string, number>,
  /** Of the desktop shortcut: 1 made, 2 paid. */
  shortcut: 0,
  isCertified: false,
}));
export const hostGiftOfToday = daily('host-gift-today', () => ({ taken: [] as number[] }));

addsToRole((player) => ({
  role_detail: {
    micro_reward_state: hostGifts(player).shortcut,
    quillon_certification: Number(hostGifts(player).isCertified),
  },
}));
