import type { Museum } from '../../data/schema/messages.d.ts';
import { type Side, sideOf } from '../contest/battle.ts';
import { corner, daily, give, MoneyEvent, type Player, refuse, share, table } from '../kit/index.ts';
import { addsCustomers } from '../shop/figures.ts';
import { employAt, postOf, StaffPostKind } from '../staff/roster.ts';
import { seasoned, staffShare } from '../staff/share.ts';
import { island, ISLAND, ownArea } from './islands.ts';
import { DubaiSecretaryType, secretaryAddition, suite } from './secretaries.ts';
import { islandShare } from './share.ts';

export const museum = corner('island-museum', () => ({ exhibits: [] as Museum[] }));
const today = daily('island-hotel', () => ({ hasCollected: false }));

export const hotelRow = (level: number) => table('MapDubaiHotel').find(({ HotelLevel }) => HotelLevel === level);

export function requireHotel(player: Player): void {
  if (!island(player).hotel_level) refuse('refused.noHotel');
}

/** What the area brings each day. The client reads the experience only on its first visit, so it is added then. */
export function collectDailyExperience(player: Player): void {
  if (!island(player).hotel_level || today(player).hasCollected) return;
  today(player).hasCollected = true;
  island(player).hotel_exp += ownArea(player).ExperiencePerDay;
}

addsCustomers('dubai_hotel_add_population', (player, shop) => {
  if (shop.map_type !== ISLAND) return 0;
  const guests = hotelRow(island(player).hotel_level)?.PopulationAddition ?? 0;
  return guests * (1 + secretaryAddition(player, DubaiSecretaryType.TypeThree) / 1000);
});

/** The boss and the hotel team, whose scores the hotel's level and the first secretary raise. */
export function hotelSide(player: Player): Side {
  const byLevel = hotelRow(island(player).hotel_level)?.ManagementTeamAddition ?? 0;
  const bonus = byLevel + secretaryAddition(player, DubaiSecretaryType.TypeOne);
  return sideOf(player, StaffPostKind.Hotel).map((one) =>
    one?.staff_id ? { ...one, score: Math.floor((one.score * (1000 + bonus)) / 1000) } : one,
  );
}

/** The grown company is a meeting and a banquet short of its next level; the tycoon's house is nearly full. */
export const hotelShare = share('island-hotel', [islandShare, staffShare], (player, { kind, level, dice }) => {
  if (kind === 'rival') return;
  if (kind === 'complete') return void (island(player).hotel_exp = 2800);
  Object.assign(island(player), { hotel_level: 7, hotel_exp: 13_400 });
  suite(player).secretaries.push(
    { type: 1, level: 8, star: 3, exp: 1720 },
    { type: 2, level: 3, star: 1, exp: 340 },
    { type: 3, level: 15, star: 5, exp: 4480 },
  );
  museum(player).exhibits.push({ building_type: 2001, level: 1 }, { building_type: 2002, level: 3 });
  const item = Object.entries({ 9571: 6, 9572: 20, 9573: 4, 9581: 12, 9582: 8, 9583: 5, 9584: 3, 9586: 2 });
  give(player, { item: item.map(([id, num]) => ({ id: Number(id), num })) }, MoneyEvent.UseItem);
  for (let slot = 1; slot <= 5; slot++) {
    employAt(player, postOf(StaffPostKind.Hotel, slot), seasoned(dice, level, 1), { dice });
  }
});
