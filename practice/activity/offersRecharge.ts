import { FirstGift } from '../../src/activity/reward/offers/first/FirstGift.ts';
import { ActivityTyps } from '../../src/core/shared/activityTypes.ts';
import { rechargeGifts } from '../cashier/firstRecharge.ts';
import { corner, daily, type Goods, type Player, seasonal, takesTurns, when } from '../kit/index.ts';
import { mayOpenItself, runs } from './timetable.ts';

const shown = daily('recharge-offer', () => ({ isShown: false }));

/**
 * The client opens the gift's screen by itself, once a day; so the gift is not told of when that may not be. Whoever has
 * a VIP level has recharged long ago.
 */
runs(ActivityTyps.Activity_First, {
  listed(player) {
    const isOpen = rechargeGifts(player).first === FirstGift.open;
    if (isOpen && player.world.opensItself && player.role.vip_level > 0) return null;
    const today = shown(player);
    if (!today.isShown) today.isShown = mayOpenItself(player, ActivityTyps.Activity_First);
    return today.isShown || !isOpen ? {} : null;
  },
});

/** How many gifts of the loyalty ladder are taken, one after another. */
export const loyalty = corner('loyalty-gifts', () => ({ taken: 0 }));

// ── The bag for recharging once more ──

interface Bag {
  /** In yuan, within the season. */
  need: number;
  worth: number;
  goods: Goods;
}

const BAGS: Bag[] = [
  { need: 30, worth: 88, goods: { item: [9024, 9052, 9054].map((id) => ({ id, num: 2 })), silver: 500 } },
  { need: 98, worth: 268, goods: { car: [{ id: 4 }], item: [9042, 9057].map((id) => ({ id, num: 1 })), silver: 2000 } },
  { need: 198, worth: 588, goods: { item: [9043, 9073, 9086].map((id) => ({ id, num: 1 })), bindingGold: 300 } },
];

const isBagOnOffer = takesTurns(['sales'], 'ActivityRecharge');
export const bags = seasonal('renewal-bags', () => ({ paid: 0, taken: 0 }));

when('recharge', (player, { count }) => void (bags(player).paid += count));

export function nextBag(player: Player): (Bag & { isEarned: boolean; isLast: boolean; take(): void }) | undefined {
  const own = bags(player);
  const bag = isBagOnOffer(player) ? BAGS.at(own.taken) : undefined;
  if (!bag) return undefined;
  const take = (): void => void Object.assign(own, { paid: 0, taken: own.taken + 1 });
  return { ...bag, isEarned: own.paid >= bag.need, isLast: own.taken === BAGS.length - 1, take };
}
