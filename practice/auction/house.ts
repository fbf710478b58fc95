// What both salerooms share: their hours, who may come in, and the handing over of a lot.
import { AuctionType } from '../../src/items/auction/auctionTypes.ts';
import { give, happened, MoneyEvent, type Player, refuse, settingIn, table, tried } from '../kit/index.ts';

declare module '../kit/happenings.ts' {
  interface Happenings {
    auctionTimes: object;
    auctionWinCount: object;
  }
}

export const auctionSetting = (key: string): number => settingIn('AuctionSystem', key);

export function isAuctionTime(seconds: number): boolean {
  const date = new Date(seconds * 1000);
  const minute = date.getHours() * 60 + date.getMinutes();
  // Minutes since local midnight, the end excluded: a row from 600 to 660 covers 10:00 to 10:59.
  return table('AuctionTime').some(({ StartTime, EndTime }) => StartTime <= minute && minute < EndTime);
}

/**
 * Returns nothing when the player may come in and refuses otherwise; each saleroom has its own
 * settings.
 */
export function requireStanding({ role }: Player, type: AuctionType): void {
  if (type === AuctionType.TraditionAuction) {
    if (role.company_level < auctionSetting('Join_Level')) refuse('refused.auctionLevel', auctionSetting('Join_Level'));
    return;
  }
  const [level, vip] = [auctionSetting('Bidding_Level_Limit'), auctionSetting('Bidding_VIP_Limit')];
  // Falling short of either is enough to be refused.
  if (role.company_level < level || role.vip_level < vip) refuse('refused.luxuryLevel', level, vip);
}

export function silverIn({ world }: Player, item: number): number {
  const range = table('ItemRangeRandom').find(({ ItemID }) => ItemID === item) ?? refuse('refused.itemNoUse');
  return world.dice.between(range.NumberMin, range.NumberMax);
}

/** A lot that finds no room in the bag is opened on the spot. */
export function handOver(winner: Player, id: number): void {
  // tried turns a refusal by give into a false result, so the sale goes on and the winner gets
  // silver drawn from the item's range instead.
  if (!tried(() => give(winner, { item: [{ id, num: 1 }] }, MoneyEvent.AuctionBid))) {
    give(winner, { silver: silverIn(winner, id) }, MoneyEvent.UseItem);
  }
  // Counts as a win in both cases, bag or silver.
  happened(winner, 'auctionWinCount', {});
}
