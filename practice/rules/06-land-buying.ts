/*
 * Answers questions about single blocks of land and carries out buying, unlocking and adding
 * capital. The questions may concern another company's map, while changes are made to the asking
 * player's own. Buying and unlocking follow the same order: check the block, work out the price,
 * check the chosen currency, pay, record the change and redraw. A block has to be open before it
 * can be bought, so unlocking comes first for land that is still closed.
 */
import { town } from '../../src/core/platform/mapLayout.ts';
import { membership } from '../clan/membership.ts';
import { company, TOWN } from '../company.ts';
import { ISLAND, landsAt, ownerAt } from '../islands/islands.ts';
import { happened, MoneyEvent, on, pay, type Player, refuse, settingIn, table } from '../kit/index.ts';
import { buyingPrice, requireMoney, requireRoom, unlockingPrice } from '../land/buying.ts';
import { DISTRICT_SIDE, DISTRICTS } from '../land/district.ts';
import { blockAt, freeBlock, type Ground, groundOf, ownLand, type Place } from '../land/ground.ts';
import { addLand, openLand } from '../land/holdings.ts';
import { asOwnLand, asRefresh, redraw } from '../land/messages.ts';
import { townCounts } from '../land/share.ts';
import { basicPopulation, populationOf, priceOf, valueOf } from '../land/surroundings.ts';

const TAKEN = 16041;

/** The map that a request means: the visited company's, if there is one. */
const groundFor = (player: Player, { map_type, other_rid }: { map_type: number; other_rid: number }): Ground =>
  groundOf(player.world.playerOf(other_rid) ?? player, map_type);

function peopleOf(ground: Ground, place: Place) {
  const { basic, total } = populationOf(ground, place);
  return { basic_population: basic, total_population: total };
}

on('GReqLandBuyInfo', (place, player) => ({
  ...peopleOf(groundFor(player, place), place),
  buy_land_cost: priceOf(place),
}));

on('GReqLandInvestigate', (place, player) => ({
  total_population: populationOf(groundFor(player, place), place).total,
}));

on('GReqLandRefresh', (place, player) =>
  asRefresh(groundFor(player, place).blockAt(place.x, place.y) ?? refuse('refused.noLand'), player),
);

on('GReqLandInfo', (place, player) => {
  const ground = groundFor(player, place);
  // A closed block has no entry on the ground, so a free one stands in, and the answer then has an
  // empty nick and position 0.
  const block = ground.blockAt(place.x, place.y) ?? freeBlock(place);
  const { owner } = block;
  const whose = { nick: owner?.role.nick ?? '', clan_position: owner ? membership(owner).position : 0 };
  return { ...peopleOf(ground, place), land_valuation: valueOf(block), ...whose };
});

on('GReqIslandLandInfo', ({ islandX, islandY, x, y }, _player, world) => {
  const island = { x: islandX, y: islandY };
  const place = { map_type: ISLAND, x, y };
  const [taken] = landsAt(world, island, [place]).occupied_datas;
  // Islands use the basic population for both figures, so the surroundings add nothing here.
  const people = basicPopulation(place);
  const land_valuation = valueOf({ ...place, buildings: taken?.buildings ?? [], land: null });
  const nick = ownerAt(world, island).owner?.nick ?? '';
  return { landInfo: { basic_population: people, total_population: people, land_valuation, nick, clan_position: 0 } };
});

on('GReqLandBuy', ({ map_type, x, y, money_type }, player) => {
  const place = { map_type, x, y };
  // Two different refusals: no block means the land is not open, while a block with an owner is
  // taken.
  if ((blockAt(player, place) ?? refuse('refused.noLand')).owner) refuse(TAKEN);
  requireRoom(player, map_type);
  const price = buyingPrice(player, place);
  requireMoney(price, money_type);
  pay(player, price, MoneyEvent.LandBuy);
  // The town keeps separate counters for purchases by currency; a price without cash, or with cash
  // 0, counts as a silver one.
  if (map_type === TOWN)
    townCounts(player)[price.cash ? 'dream_island_cash_buy_count' : 'dream_island_silver_buy_count']++;
  const land = addLand(player, company(player), place);
  happened(player, 'land', { place });
  redraw(player, place);
  // The answer to a purchase leaves out these three fields of the own-land message; they are named
  // just to keep them out of the rest.
  const {
    type: _type,
    buildings: _none,
    land_valuation: _worth,
    ...bought
  } = asOwnLand(groundOf(player, map_type), land);
  return bought;
});

function canBeOpened({ map_type, x, y }: Place): boolean {
  // A district is a square with coordinates from 0 to DISTRICT_SIDE - 1, so x = -1 or x =
  // DISTRICT_SIDE fails. The town has no such rule: its block must be a vertex of the map layout
  // and not a place listed in RoleNpc.
  if (map_type !== TOWN) return DISTRICTS.includes(map_type) && Math.min(x, y) >= 0 && Math.max(x, y) < DISTRICT_SIDE;
  const isLandmark = table('RoleNpc').some(({ X, Y }) => X === x && Y === y);
  return !isLandmark && town.vertices.some(([column, row]) => column === x && row === y);
}

on('GReqLandUnlock', ({ map_type, x, y, money_type }, player) => {
  const place = { map_type, x, y };
  // Any block found here is already open, whether or not somebody owns it.
  if (blockAt(player, place)) refuse('refused.landOpen');
  if (!canBeOpened(place)) refuse('refused.noLand');
  const price = unlockingPrice(player, place);
  requireMoney(price, money_type);
  pay(player, price, MoneyEvent.LandUnlock);
  if (map_type === TOWN) {
    company(player).openBlocks.push([x, y]);
    townCounts(player).dream_island_unlocked_count++;
  } else openLand(player, place);
  redraw(player, place);
  return place;
});

on('GReqLandCapitalAdd', ({ cash, ...place }, player) => {
  const bound = (key: string): number => settingIn('SystemScroll', key);
  const land = ownLand(company(player), place);
  // Both bounds are allowed. The comparison is negated as a whole so that a missing or NaN amount,
  // which fails every comparison, is refused too.
  if (!(cash >= bound('Land_Capital_Add_Min') && cash <= bound('Land_Capital_Add_Max'))) refuse('refused.landCapital');
  pay(player, { cash }, MoneyEvent.LandCapitalAdd);
  land.capital = (land.capital ?? 0) + cash;
});
