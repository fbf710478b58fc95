import { CREW_SLOTS } from '../../src/trade/blackMarket/voyage.ts';
import { HOUR, type Player, share, table } from '../kit/index.ts';
import { employAt, postOf, StaffPostKind } from '../staff/roster.ts';
import { seasoned, staffShare } from '../staff/share.ts';
import { smuggler, smugglingSetting } from './boat.ts';
import { notePurchase } from './store.ts';

/** A boat with room to grow, a full crew, and coins to spend. */
function fitOut(player: Player, level: number, dice = player.world.dice): void {
  Object.assign(smuggler(player), { level: 3, parts: [6, 6, 6, 6, 5], coins: 1500 });
  for (const slot of CREW_SLOTS) employAt(player, postOf(StaffPostKind.Crew, slot), seasoned(dice, level), { dice });
}

/** Lets a small company into the black market: it logs in far sooner than the tycoon with all its shops. */
export function makeSmuggler(player: Player): void {
  player.role.company_level = smugglingSetting('Open_Level');
  fitOut(player, player.role.company_level);
}

/** Rivals have the boat of their level. */
export const smugglingShare = share('smuggling', [staffShare], (player, { kind, level, dice }) => {
  if (kind === 'tycoon') fitOut(player, level, dice);
  else if (kind === 'rival') {
    const boat = table('NavigationTradeBoat').findLast(({ NeedCompanyLevel }) => NeedCompanyLevel <= level);
    if (!boat) return;
    Object.assign(smuggler(player), { level: boat.Level, parts: Array(5).fill(boat.NeedPartsLevel) });
    const { Item, Num } = dice.pick(table('NavigationShop'));
    if (dice.chance(0.4)) notePurchase(player, Item, Num, player.seconds - dice.between(1, 72) * HOUR);
  }
});
