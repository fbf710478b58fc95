/*
 * Handles taking over another player's land, first by talks and then by a forced purchase. Each
 * request finds the block, its owner and the talks between both through targetOf. Negotiating
 * costs a fee and a battle, and once rob_rate reaches AGREED the land can be bought. The purchase
 * then moves block, buildings and capital to the buyer under a time of protection.
 */
import { AGREED, hurryPrice, shareOfValue, TEAM_SIZE } from '../../src/land/forced/prices.ts';
import { company } from '../company.ts';
import { exchangeRate, give, happened, MoneyEvent, on, pay, type Player, refuse } from '../kit/index.ts';
import { blockAt, districtRow, groundOf, isShop, type Place } from '../land/ground.ts';
import { addLand, kept, takeBack } from '../land/holdings.ts';
import { asOwnLand, redraw } from '../land/messages.ts';
import { valueOf } from '../land/surroundings.ts';
import {
  endTalks,
  LOST,
  negotiate,
  recordsOf,
  requireTarget,
  TAKEN_OVER,
  takeoverSetting,
  talksFor,
  warnOwner,
  WON,
} from '../land/takeovers.ts';
import { makeShop } from '../shop/shops.ts';
import { StaffPostKind, teamOf } from '../staff/roster.ts';
import { copyOf } from '../merge.ts';

const VALUE_CHANGED = 2;
const TEXT = { teamTooSmall: 508407, mustWait: 508452 };

/**
 * Refuses if the block is missing, has no owner, is the player's own or has passed to someone
 * other than the rid the client named.
 */
function targetOf(player: Player, { rid, map_type, x, y }: Place & { rid: number }) {
  const block = blockAt(player, { map_type, x, y });
  const owner = block?.owner;
  if (!block || !owner || owner === player || owner.role.rid !== rid) return refuse('refused.ownerChanged');
  return { block, owner, talks: talksFor(player, owner, block) };
}

const stateOf = ({ rob_rate, start_time, result }: ReturnType<typeof talksFor>) => ({ rob_rate, start_time, result });

on('GReqRobLandInfo', (request, player) => stateOf(targetOf(player, request).talks));

on('GReqLandRobList', (place, player) => ({ map_type: place.map_type, data: recordsOf(player, place) }));

on('GReqNegotiateLand', (request, player, world) => {
  const { block, owner, talks } = targetOf(player, request);
  const land_valuation = valueOf(block);
  requireTarget(player, owner, block);
  // Checked before anything is paid, so the player never pays for a value he has not seen; the new
  // value goes back with the answer.
  if (land_valuation !== request.land_valuation) return { result: VALUE_CHANGED, land_valuation };
  if (talks.start_time > player.seconds) refuse(TEXT.mustWait);
  if (teamOf(player, StaffPostKind.Contest).length < TEAM_SIZE) refuse(TEXT.teamTooSmall);
  const fee = shareOfValue(land_valuation, takeoverSetting('Negotiation_Need_Cash'));
  pay(player, { cash: fee }, MoneyEvent.LandRobNegotiate);
  const battle = negotiate(player, owner, block);
  // Rivals get no warning, as only a real player has use for one.
  if (!world.rivals.includes(owner)) warnOwner(owner, player, block);
  return { ...stateOf(talks), land_valuation, battle };
});

on('GReqCleanRobLandCd', (request, player) => {
  const { talks } = targetOf(player, request);
  // start_time is when talks may next begin: at 1000 with the clock at 700, 300 seconds are left
  // to buy off.
  const left = talks.start_time - player.seconds;
  if (left <= 0) return;
  // Only the wait after a lost battle can be shortened with gold.
  if (talks.result !== LOST) refuse(TEXT.mustWait);
  const gold = hurryPrice(left, exchangeRate('Cd_Gold'));
  pay(player, { gold }, MoneyEvent.LandRobClearCD);
  talks.start_time = player.seconds;
});

on('GReqRobLand', (request, player) => {
  const { block, owner, talks } = targetOf(player, request);
  const land_valuation = valueOf(block);
  requireTarget(player, owner, block);
  if (land_valuation !== request.land_valuation) return { result: VALUE_CHANGED, land_valuation };
  if (talks.rob_rate < AGREED) refuse('refused.talksOpen');
  const cash = shareOfValue(land_valuation, takeoverSetting('ForcedBuy_Need_Cash'));
  pay(player, { cash }, MoneyEvent.LandBuy);
  give(owner, { cash }, MoneyEvent.LandRemove);

  // The shop stays, and its staff go with their old company.
  const { buildings, capital = 0 } = copyOf(kept(block));
  // The old holding and the talks are ended before the block is added to the buyer's land.
  takeBack(owner, [block]);
  endTalks(player, owner, block);
  const protect_time = player.seconds + districtRow(block.map_type).ForcedBuyProtectTime;
  const land = Object.assign(addLand(player, company(player), block), {
    buildings,
    capital,
    protect_time,
    state: TAKEN_OVER,
  });
  // All buildings move with the land, but only shops need a new shop record under the buyer's
  // company.
  const shops = buildings.filter(({ building_type }) => isShop(building_type));
  const shop_datas = shops.map((shop) => makeShop(player, company(player), land, shop));
  happened(player, 'land', { place: land });
  redraw(player, land);
  return { result: WON, land_valuation, shop_datas, data: asOwnLand(groundOf(player, land.map_type), land) };
});
