/*
 * Settles attacks on island places and sales of protection. An attack passes its checks, counts
 * against the day's limit and is fought; a win moves the attacker's island to the place, shields
 * it for a time and may schedule a strike back for the moment the shield ends. Bought protection
 * extends the same protect_time.
 */
import { protectionPrice, ringOf } from '../../src/secretary/islands/formulas.ts';
import { attackerWon, fight } from '../contest/battle.ts';
import { hotelSide, requireHotel } from '../islands/hotel.ts';
import { areaOf, holderAt, island, moveIsland, ownArea, placeOf, rangeOf } from '../islands/islands.ts';
import { defendersAt, fightsToday, islandSetting, protectionAt, strikeBack, tellOfLoss } from '../islands/seizing.ts';
import { MoneyEvent, on, pay, refuse, table } from '../kit/index.ts';

const RESULT = { fought: 0, notSetUp: 1, isProtected: 3 };

on('GReqIslandReclamationRob', ({ rob_islandX: x, rob_islandY: y }, player, world) => {
  requireHotel(player);
  const place = { x, y };
  // A place out of range or under protection is answered with a result code, before the day's
  // count is touched, so it uses up no fight.
  if (ringOf(x, y) > rangeOf(world)) return { result: RESULT.notSetUp };
  const [area, holder] = [areaOf(place), holderAt(world, place)];
  if (holder?.role.rid === player.role.rid) refuse('refused.ownIsland');
  if (player.role.company_level < area.NeedCompanyLevel) refuse(726324);
  // The target's AreaID may not exceed that of the player's own area: from area 3, areas 3 and 2
  // are open and 4 is not.
  if (area.AreaID > ownArea(player).AreaID) refuse(726325);
  if (protectionAt(world, place) > player.seconds) return { result: RESULT.isProtected };
  if (++fightsToday(player).count > islandSetting('Map_Dubai_Rob_Times_Perday')) refuse('refused.noIslandFights');

  const battles = fight(hotelSide(player), defendersAt(world, place));
  if (!attackerWon(battles)) return { result: RESULT.fought, battles };
  // The holder was looked up before this move, because afterwards the place belongs to the player.
  moveIsland(player, place);
  if (holder) tellOfLoss(holder);
  const protect_time = (island(player).protect_time = player.seconds + area.FightProtectTime);
  // A strike back left from an earlier win is dropped first, so at most one is pending. If the
  // place was empty, rid is 0.
  strikeBack.cancel(player);
  if (world.isLively) strikeBack.at(player, protect_time, { rid: holder?.role.rid ?? 0 });
  return { result: RESULT.fought, battles, protect_time, islandX: x, islandY: y };
});

/** The client says where it believes the island to be and what it has bought there: the price follows from both. */
on('GReqIslandBuyProtectTime', ({ islandX, islandY, buy_times }, player, world) => {
  requireHotel(player);
  const [own, area, { x, y }] = [island(player), ownArea(player), placeOf(world, player.account)];
  // A client with an outdated position or count pays nothing and gets is_success 0.
  if (islandX !== x || islandY !== y || buy_times !== own.protect_buy_times) return { is_success: 0 };
  // The price uses the count before it is raised: at 2 purchases it is worked out with 2, and 3 is
  // stored.
  const gold = protectionPrice(table('MapDubaiProtectBasicCost'), own.protect_buy_times++, area);
  pay(player, { gold }, MoneyEvent.IslandProtection);
  // Time is added to whatever is left. At second 1000 with cover until 1300, buying 600 gives
  // 1900; with expired cover it gives 1600.
  own.protect_time = Math.max(own.protect_time, player.seconds) + area.BuyProtectTime;
  return { is_success: 1, protect_time: own.protect_time };
});
