// The auction house's terms, as the tables give them.
import { lumo } from '../../lumo.ts';
import { AuctionType, type RoundState } from './auctionTypes.ts';

export interface LotTerms {
  ItemID: number;
  OriginalPrice: number;
  AddPrice: number;
}

export const auctionSetting = (key: string): number => Number(lumo.Config.AuctionSystem[key]?.Value);

/** Seconds from the start of a luxury round to the end of one of its states. */
export const roundUntil = (state: RoundState): number =>
  ['Bidding_Time', 'Bidding_End_Time', 'Bidding_Next']
    .slice(0, state + 1)
    .reduce((sum, key) => sum + auctionSetting(key), 0);

export const lotsOf = (type: AuctionType): LotTerms[] =>
  type === AuctionType.TraditionAuction
    ? Object.values(lumo.Config.Auction)
    : Object.values(lumo.Config.AuctionBidding);

/** What it takes to bid there. */
export function conditionsOf(type: AuctionType): { companyLv: number; vipLv: number } {
  return type === AuctionType.TraditionAuction
    ? { companyLv: auctionSetting('Join_Level'), vipLv: 0 }
    : { companyLv: auctionSetting('Bidding_Level_Limit'), vipLv: auctionSetting('Bidding_VIP_Limit') };
}

export function isAdmitted(type: AuctionType): boolean {
  const { companyLv, vipLv } = conditionsOf(type);
  return lumo.RoleData.CompanyLevel >= companyLv && lumo.RoleData.VipLevel >= vipLv;
}

/** 570 is "9:30". */
export const ConvertToMinuteDateTime = (minutes: number): string =>
  `${Math.floor(minutes / 60)}:${String(minutes % 60).padStart(2, '0')}`;

/** Start and end of the day's two sales. */
export const openingHours = (): string[] =>
  [1, 2]
    .flatMap((key) => [lumo.Config.AuctionTime[key]?.StartTime, lumo.Config.AuctionTime[key]?.EndTime])
    .map((minutes) => ConvertToMinuteDateTime(minutes ?? 0));
