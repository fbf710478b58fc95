// What a block costs a company, and whether it may have one more.
import { MoneyTypeConfig } from '../../src/core/MoneyTypeConfig.ts';
import { company, TOWN } from '../company.ts';
import { island, ISLAND } from '../islands/islands.ts';
import { DubaiSecretaryType, secretaryAddition } from '../islands/secretaries.ts';
import { exchangeRate, type Goods, type Player, refuse, roleInfo, settingIn, table } from '../kit/index.ts';
import { DISTRICTS } from './district.ts';
import { CLAN_DISTRICT, districtRow, type Place } from './ground.ts';
import { townCounts } from './share.ts';
import { priceOf } from './surroundings.ts';

const [CLOSED_TO_YOU, COMPANY_FULL, AREA_FULL] = [16004, 599049, 599050];
/**
 * Names the field of the role's details that holds extra blocks for a map. A map that is not
 * listed here gets no extra.
 */
const PERMITS = {
  2: 'map_empolder_limit_upper',
  3: 'map_develop_limit_upper',
  4: 'map_business_limit_upper',
  5: 'map_cbd_limit_upper',
  [CLAN_DISTRICT]: 'map_clan_limit_upper',
} as const;

const countOn = (player: Player, mapType: number): number =>
  company(player).lands.filter((land) => land.map_type === mapType).length;

/**
 * Turns count from 1, and a turn beyond the end of the table is refused, which also caps how many
 * blocks can be had this way.
 */
const townSilver = (turn: number): Goods => ({
  silver: (table('DreamOpenPrice').find(({ OpenLandNum }) => OpenLandNum === turn) ?? refuse('refused.noLand'))
    .NeedSilver,
});

export function buyingPrice(player: Player, place: Place): Goods {
  if (place.map_type === ISLAND) {
    // The price is that of the next block: a company with two on the island pays for turn 3.
    const turn = countOn(player, ISLAND) + 1;
    return table('MapDubaiOpenPrice').find(({ OpenLandNum }) => OpenLandNum === turn)?.Cost ?? refuse('refused.noLand');
  }
  const { dream_island_cash_buy_count: forCash, dream_island_silver_buy_count: forSilver } = townCounts(player);
  const mostForCash = settingIn('System', 'Dream_Cash_Buy_Land');
  // Town blocks cost cash until the cash count reaches its maximum. After that silver is due, with
  // a turn of its own: the first block for silver is turn 1, however many were bought for cash.
  return place.map_type === TOWN && forCash >= mostForCash ? townSilver(forSilver + 1) : { cash: priceOf(place) };
}

export function unlockingPrice(player: Player, place: Place): Goods {
  if (place.map_type === TOWN) return townSilver(townCounts(player).dream_island_unlocked_count + 1);
  const { Value1, Value2 } = exchangeRate('OpenLandSilver_Cash');
  // Part of a silver coin is rounded up. With values of 1 and 1000, a price of 2500 gives 2.5 and
  // so costs 3.
  return { silver: Math.ceil((Value1 * priceOf(place)) / Value2) };
}

/** The player pays what was shown, or nothing. */
export function requireMoney(price: Goods, moneyType: number): void {
  // A price whose cash is absent or zero is taken as one in silver.
  if (moneyType !== (price.cash ? MoneyTypeConfig.MTC_CASH : MoneyTypeConfig.MTC_SILVER)) refuse('refused.landMoney');
}

/** Refuses unless the company may hold one more block on that map. */
export function requireRoom(player: Player, mapType: number): void {
  const { company_level } = player.role;
  const district = districtRow(mapType);
  // Rows are found by position, so the table must run by level from 1 without gaps.
  const { Land, ClanLand } = table('CompanyLevel')[company_level - 1];
  if (DISTRICTS.includes(mapType) && company_level < district.CompanyNeedLevel) refuse(CLOSED_TO_YOU);
  // The sum starts from the town blocks bought for cash and adds those in the four districts. With
  // 3 in town and 2 and 1 in two districts, 6 are held. Island and clan blocks do not count.
  const held = DISTRICTS.reduce(
    (sum, map) => sum + countOn(player, map),
    townCounts(player).dream_island_cash_buy_count,
  );
  if (district.IsCompanyBuyLand && held >= Land + secretaryAddition(player, DubaiSecretaryType.TypeFour))
    refuse(COMPANY_FULL);

  const hotel = table('MapDubaiHotel').find(({ HotelLevel }) => HotelLevel === island(player).hotel_level);
  const basic = mapType === ISLAND ? hotel?.BuyLandLimit : mapType === CLAN_DISTRICT ? ClanLand : district.BuyLandLimit;
  const permits = roleInfo(player).role_detail?.[PERMITS[mapType as keyof typeof PERMITS]];
  const limit = (basic ?? 0) + (permits ?? 0);
  // A limit of zero means that none is set, except in the clan's district, where it refuses even
  // the first block.
  if ((limit || mapType === CLAN_DISTRICT) && countOn(player, mapType) >= limit) refuse(AREA_FULL);
}
