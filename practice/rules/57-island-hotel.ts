/*
 * Lets a player develop the island hotel, the museum's exhibits and the secretaries of the suite.
 * The upgrades share one course: find the table row of the next step, check what it demands, pay,
 * then raise the level or star. For secretaries the steps depend on each other, as gifts bring the
 * experience for levels, levels open the next star, and the star caps the level. A daily record
 * counts the gifts made and the extra allowances bought.
 */
import { hotelRow, hotelSide, museum, requireHotel } from '../islands/hotel.ts';
import { island } from '../islands/islands.ts';
import { levelRow, secretaryOf, starRow, suite } from '../islands/secretaries.ts';
import { daily, MoneyEvent, on, pay, type Player, refuse, table } from '../kit/index.ts';

const TEXT = { notEmployed: 726430, atStarsCap: 726433, littleImpression: 726434, levelTooLow: 726435 };

on('GReqUpgradeDubaiHotel', (_, player) => {
  requireHotel(player);
  const own = island(player);
  const next = hotelRow(own.hotel_level + 1) ?? refuse('islands.hotelAtTop');
  if (own.hotel_exp < next.NeedExperience) refuse('refused.hotelExperience');
  pay(player, { silver: next.NeedSilver }, MoneyEvent.IslandHotelUpgrade);
  // Experience is spent here and the surplus stays: 130 with a need of 100 leaves 30 towards the
  // next level.
  own.hotel_exp -= next.NeedExperience;
  own.hotel_level++;
});

// Empty places, and those without a staff_id, yield an empty array, which flatMap drops from the
// reply.
on('GReqDubaiStaffCapability', (_, player) => ({
  staffCpaInfos: hotelSide(player).flatMap((one) =>
    one?.staff_id ? { staffId: one.staff_id, capability: one.score } : [],
  ),
}));

on('GReqMuseumUpgrade', ({ building_type }, player) => {
  const { exhibits } = museum(player);
  const exhibit = exhibits.find((one) => one.building_type === building_type);
  // An exhibit not yet owned counts as level 0, so its first purchase looks for the row of level
  // 1.
  const level = (exhibit?.level ?? 0) + 1;
  // An unknown building and one at its highest level both lack a row and get the same refusal.
  const { ItemId, NeedItem, NeedSilver } =
    table('MapDubaiBuildingMuseum').find((row) => row.BuildingId === building_type && row.Level === level) ??
    refuse(726841);
  pay(player, { silver: NeedSilver, item: [{ id: ItemId, num: NeedItem }] }, MoneyEvent.IslandMuseumUpgrade);
  // A first purchase adds the exhibit to the museum's own list, which is also what the reply
  // returns.
  if (exhibit) exhibit.level = level;
  else exhibits.push({ building_type, level });
  return { museum_list: exhibits };
});

// ── The suite ──────────────────────────────────────────────────────────────────────────────────────────────────────

const giftsToday = daily('island-gifts', () => ({ gift_times: 0, gift_buy_times: 0 }));
/**
 * Finds the row for exactly this many purchases, and nothing once they go beyond the table. Gifts
 * read it for the day's limit, purchases for their price.
 */
const allowance = (purchases: number) => table('MapDubaiSecretaryGiftAdd').find((row) => row.AddTimes === purchases);
const employed = (player: Player, type: number) => secretaryOf(player, type) ?? refuse(TEXT.notEmployed);

on('GReqIslandSecretary', (_, player) => ({ secretary: suite(player).secretaries, ...giftsToday(player) }));

on('GReqIslandUnlockSecretary', ({ type }, player) => {
  requireHotel(player);
  const terms = table('MapDubaiSecretaryEmploy').find(({ SecretaryType }) => SecretaryType === type);
  // A type that cannot be employed is refused in the same way as one already employed, which keeps
  // each type unique in the suite.
  if (!terms || secretaryOf(player, type)) refuse('refused.secretaryEmployed');
  pay(player, terms.NeedItem, MoneyEvent.UseItem);
  suite(player).secretaries.push({ type, level: 1, star: 1, exp: 0 });
});

on('GReqIslandSecretaryGift', ({ item_id, type }, player) => {
  const [her, today] = [employed(player, type), giftsToday(player)];
  const gift =
    table('MapDubaiSecretaryGift').find((row) => row.SecretaryType === type && row.Gift === item_id) ?? refuse(726431);
  // MaxGiftTimes is the whole day's total at this number of purchases: at 5, the fifth gift passes
  // and the sixth is refused. The table needs a row for 0 purchases, or the first gift of the day
  // would fail.
  if (++today.gift_times > allowance(today.gift_buy_times)!.MaxGiftTimes) refuse('refused.giftLimit');
  pay(player, { item: [{ id: item_id, num: 1 }] }, MoneyEvent.UseItem);
  her.exp += gift.GiftAddition;
});

on('GReqIslandSecretaryBuyGiftTimes', (_, player) => {
  // The count is raised before the lookup, so the day's first purchase is priced by the row with
  // AddTimes 1.
  const { NeedGold } = allowance(++giftsToday(player).gift_buy_times) ?? refuse('refused.giftPurchases');
  pay(player, { gold: NeedGold }, MoneyEvent.IslandSecretaryBuyGiftTime);
});

on('GReqIslandSecretaryLevelUp', ({ type }, player) => {
  const her = employed(player, type);
  const next = levelRow(type, her.level + 1) ?? refuse('islands.topLevel');
  // Unlike the hotel's, this experience is compared but not spent, so NeedImpression works as a
  // running total.
  if (her.exp < next.NeedImpression) refuse(TEXT.littleImpression);
  // The star sets the highest level that can be reached: with UpgradeLevel 10, level 9 may still
  // rise to 10, and then a star must come first.
  if (her.level >= starRow(type, her.star)!.UpgradeLevel) refuse(TEXT.atStarsCap);
  pay(player, next.NeedItem, MoneyEvent.UseItem);
  her.level++;
});

on('GReqIslandSecretaryStarUp', ({ type }, player) => {
  const her = employed(player, type);
  const next = starRow(type, her.star + 1) ?? refuse('islands.topStar');
  if (her.level < next.NeedLevel) refuse(TEXT.levelTooLow);
  pay(player, next.NeedItem, MoneyEvent.UseItem);
  her.star++;
});
