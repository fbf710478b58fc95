/*
 * Tells a player about his own shops and those of others, and raises a shop to its next level. The
 * reading handlers find a shop by id or by its block and leave the figures to the status and
 * figures modules. For another's shop, the id in the request must match what stands on the block
 * now. The upgrade checks, takes payment, and only then changes the level and announces it.
 */
import { company } from '../company.ts';
import { ISLAND, landsAt, ownerAt } from '../islands/islands.ts';
import { exchangeRate, happened, MoneyEvent, on, pay, refuse } from '../kit/index.ts';
import { freeBlock, type Ground, groundOf, ownLand } from '../land/ground.ts';
import { redraw } from '../land/messages.ts';
import { houseValue, upgradePrice } from '../../src/shop/model/formulas.ts';
import { figuresOf, popularityLevelOf } from '../shop/figures.ts';
import { shopOn } from '../shop/neighbourhood.ts';
import { buildingSetting, levelRow, premisesOf } from '../shop/premises.ts';
import { drawCrowd, shopOf } from '../shop/shops.ts';
import { otherStatus, ownStatus } from '../shop/status.ts';
import { holderOf, StaffPost } from '../staff/roster.ts';

declare module '../kit/happenings.ts' {
  interface Happenings {
    /** A shop has reached a new level. */
    shopLevelNum: { building_id: number; level: number };
  }
}

on('GReqBuildingInfo', ({ building_id }, player) => ownStatus(player, shopOf(company(player), building_id)));

on(
  'GReqBuildingInfoDetails',
  ({ building_id }, player) => figuresOf(player, shopOf(company(player), building_id)).details,
);

on('GReqShopSalesAddition', ({ building_id }, player) => ({
  building_id,
  list: figuresOf(player, shopOf(company(player), building_id)).additions,
}));

/** A shop that is no longer there gets an empty answer. */
on('GReqOtherShopInfo', ({ building_id, rid, map_type, x, y }, player, world) => {
  // An rid that belongs to no player falls back on the ground of the player who asks.
  const ground = groundOf(world.playerOf(rid) ?? player, map_type);
  const run = shopOn(ground.blockAt(x, y));
  if (run?.shop.building_id !== building_id) return {};
  return { rid: run.owner.role.rid, nick: run.owner.role.nick, ...otherStatus(run, ground) };
});

on('GReqIslandOtherShopInfo', ({ building_id, islandX, islandY, x, y }, _, world) => {
  const place = { x: islandX, y: islandY };
  const { owner: holder, account } = ownerAt(world, place);
  const owner = holder && world.playerOf(holder.rid);
  if (!owner) return {};
  // Makes a block out of the island's land data for a holder without an account. Only the members
  // that Ground needs here are built, and an empty place gives null, so shopOn finds no shop
  // there.
  const blockAt: Ground['blockAt'] = (col, row) => {
    const [taken] = landsAt(world, place, [{ x: col, y: row }]).occupied_datas;
    return taken ? { ...freeBlock({ map_type: ISLAND, x: col, y: row }), owner, buildings: taken.buildings } : null;
  };
  const ground = account ? groundOf(owner, ISLAND) : { map_type: ISLAND, blockAt };
  const run = shopOn(ground.blockAt(x, y));
  if (run?.shop.building_id !== building_id) return {};
  return { rid: owner.role.rid, info: { target_nick: owner.role.nick, ...otherStatus(run, ground) } };
});

/** The client has raised the level already, and celebrates it by itself. */
on('GReqBuildingUpgrade', ({ building_id }, player) => {
  const holdings = company(player);
  const shop = shopOf(holdings, building_id);
  const premises = premisesOf(shop);
  const needed = buildingSetting('Shop_Upgrade_Need_Popularity_Levle');
  if (shop.level >= premises.size.MaxLevel) refuse('refused.shopAtTop');
  if (popularityLevelOf(shop) < needed) refuse('refused.shopUnknown', needed);
  // The posts just after the keeper's must be filled, as many as the shop has levels: a shop at
  // level 3 needs KEEPER + 1 to KEEPER + 3. The keeper's own post is not tested here.
  for (let post = 1; post <= shop.level; post++) {
    if (!holderOf(player, StaffPost.KEEPER + post, building_id)) refuse('refused.shopPostVacant');
  }
  const rate = exchangeRate('ShopUpgradeCash_Silver');
  // The price takes the coefficient of the level to be reached, so it must be worked out before
  // the level is raised; a later call would charge for one level too many.
  pay(
    player,
    upgradePrice(houseValue(premises, levelRow(shop.level + 1).UpgradeCoefficient), rate),
    MoneyEvent.ShopUpgrade,
  );
  shop.level++;
  drawCrowd(player, shop);
  // The level is kept twice, on the shop and on its building on the land. Both must change
  // together, or the redrawn map would show the old level.
  ownLand(holdings, shop).buildings.find((one) => one.building_id === building_id)!.level = shop.level;
  redraw(player, shop);
  // Sent last, so that listeners find the new level in place.
  happened(player, 'shopLevelNum', { building_id, level: shop.level });
  return {};
});
