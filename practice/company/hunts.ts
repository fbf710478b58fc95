import type { BuildingHunting, ShopHunting } from '../../data/schema/messages.d.ts';
import { huntRebate } from '../../src/core/shared/departments.ts';
import { corner, exchangeRate, give, MoneyEvent, type Player, settingIn, when } from '../kit/index.ts';

/** How often each post of a shop or a public building has been hunted in vain since the last success. */
export const vainHunts = corner('hunts', () => ({ shops: [] as ShopHunting[], buildings: [] as BuildingHunting[] }));

when('login', (player) => {
  const counts = vainHunts(player);
  if (counts.shops.length || counts.buildings.length) player.push('GResAccumulateHuntingCount', counts);
});

/**
 * Rolls a hunt that is paid for; `rate` is per mille. It succeeds at the latest after as many tries as the rate leads
 * one to expect, and a failure brings some cash back for the gold.
 */
export function tryHunt(player: Player, tally: { accumulate_count: number }, rate: number, gold: number): boolean {
  const isFound = ++tally.accumulate_count >= 1000 / rate || player.world.dice.chance(rate / 1000);
  if (isFound) {
    tally.accumulate_count = 0;
  } else {
    const cash = huntRebate(gold, exchangeRate('Cash_Gold'), settingIn('System', 'Hunting_Fail_Rebate_Rate'));
    give(player, { cash }, MoneyEvent.StaffHeadHire);
  }
  return isFound;
}
