import { FirstGift } from '../../src/activity/reward/offers/first/FirstGift.ts';
import { reachedGift } from '../../src/activity/reward/offers/renewal/renewal.ts';
import { addsToRole, corner, type Player, type Row, settingIn, table } from '../kit/index.ts';

/** The gift for the first recharge, and the chain that follows it. `cash` is what was paid towards the next. */
export const rechargeGifts = corner('recharge-gifts', () => ({ first: FirstGift.open, next: 0, cash: 0 }));

const quickFor = (): number => settingIn('System', 'First_Charge_Limit_Time');

/** Only counts: the client counts along by the same rules. */
export function countRecharge(player: Player, { Money, RechargeGold }: Row<'BuyGold'>): void {
  const own = rechargeGifts(player);
  if (own.first === FirstGift.open) {
    const inTime = player.seconds < player.role.create_time + quickFor();
    own.first = inTime ? FirstGift.waitingInTime : FirstGift.waiting;
  }
  if (RechargeGold) own.cash += Money;
  own.next = reachedGift(table('RechargeGift'), own.next, own.cash);
}

addsToRole((player) => {
  const { first, next, cash } = rechargeGifts(player);
  return { role_detail: { first_recharge_gifted: first, recharge_gift_id: next, recharge_gift_cash: cash } };
});
