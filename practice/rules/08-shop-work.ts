// What the player does for a shop: goods, publicity, supervisors and its name.
import type { Shop } from '../../data/schema/messages.d.ts';
import { MoneyTypeConfig } from '../../src/core/MoneyTypeConfig.ts';
import { PublicizeWay } from '../../src/shop/model/enums.ts';
import * as formulas from '../../src/shop/model/formulas.ts';
import { isSupervisor, slotOfPost } from '../../src/staff/model/posts.ts';
import { company } from '../company.ts';
import * as departments from '../company/departments.ts';
import { DepartmentType } from '../company/departments.ts';
import {
  addsToRole,
  celebrateIncome,
  corner,
  daily,
  happened,
  MoneyEvent,
  on,
  pay,
  type Player,
  refuse,
  table,
  when,
} from '../kit/index.ts';
import { isRestricted } from '../purchase/centres.ts';
import { skillValue } from '../role/standing.ts';
import { capacityOf } from '../shop/figures.ts';
import { buildingSetting, levelRow, premisesOf } from '../shop/premises.ts';
import { shopOf } from '../shop/shops.ts';
import { unitPriceOf } from '../shop/supplies.ts';

/**
 * Merged into the kit's own interface, so that `happened` and its listeners know these names and
 * what they carry.
 */
declare module '../kit/happenings.ts' {
  interface Happenings {
    /** One campaign, and one purchase, for however many shops. */
    publicize: { building_ids: readonly number[] };
    purchase: { building_ids: readonly number[] };
  }
}

const { shopSkills } = formulas;
const SHELVES_FULL = 599377;
const ALL_FAMOUS = 599317;
const LONGEST_NAME = 12;

/**
 * An empty choice is refused, and so is a repeated one: for 4 and 4 the set has size 1, less than
 * 2. Without that a shop would be priced and filled twice in one request. The result keeps the
 * order of `ids`.
 */
function chosenShops(player: Player, ids: readonly number[]): Shop[] {
  if (!ids.length || new Set(ids).size < ids.length) refuse('refused.noShopChosen');
  return ids.map((id) => shopOf(company(player), id));
}

// ── Goods ──────────────────────────────────────────────────────────────────────────────────────────────────────────

/** So many goods for each of the chosen shops. */
interface Offer {
  amounts: number[];
  cash: number;
}

/** A centre that is closed to the player's clan keeps only its own shops waiting. */
const served = (player: Player, shops: readonly Shop[]): Shop[] =>
  shops.filter((shop) => !isRestricted(player, shop.building_type));

/**
 * Joined, these ids tell for which shops a quote was made. The order counts: 3,5 and 5,3 are
 * different quotes.
 */
const idsOf = (shops: readonly Shop[]): number[] => shops.map(({ building_id }) => building_id);

/** The shops sell on while the player makes up his mind, so the offers that he was shown hold until he buys. */
const quoted = corner('purchase-offers', () => ({ shops: '', offers: [] as Offer[] }));

/** One for each ratio. */
function offersFor(player: Player, shops: readonly Shop[]): Offer[] {
  // The department's limit holds for each shop by itself, not for the purchase as a whole.
  const most = departments.yieldOf(player, DepartmentType.Purchase).PurchaseNum;
  const ratios = table('RadioList').filter(({ Key }) => Key === 'Shop_Purchase_Cash');
  const prices = shops.map((shop) => unitPriceOf(player, shop));
  // The sum is rounded up once over all shops, not for each: 3 goods at 1.5 and 1 at 0.2 come to
  // 4.7, so 5 cash.
  return ratios.map(({ Value }) => {
    // `Value` counts thousandths, so 500 is passed on as a ratio of 0.5.
    const wanted = shops.map((shop) => formulas.goodsWanted(capacityOf(player, shop), Value / 1000, shop.inventory));
    const amounts = wanted.map((amount) => Math.min(amount, most));
    return {
      amounts,
      cash: Math.ceil(prices.reduce((sum, price, n) => sum + amounts[n] * price, 0)),
    };
  });
}

on('GReqShopPurchasePrice', ({ building_ids }, player) => {
  const chosen = chosenShops(player, building_ids);
  const shops = served(player, chosen);
  // If the clan's rule leaves no shop, the whole choice is priced, so the player still sees
  // figures, although buying is then refused.
  const offers = offersFor(player, shops.length ? shops : chosen);
  Object.assign(quoted(player), { shops: idsOf(shops).join(), offers });
  return { shopPurchasePrices: offers.map(({ cash }) => cash) };
});

on('GReqShopPurchase', ({ purchase_rate, building_ids }, player) => {
  const shops = served(player, chosenShops(player, building_ids));
  if (!shops.length) refuse('refused.clanRestricted');
  const quote = quoted(player);
  // The offers shown before count only for the same shops in the same order. For any other choice
  // they are worked out afresh from the present stock.
  const offers = quote.shops === idsOf(shops).join() ? quote.offers : offersFor(player, shops);
  // `purchase_rate` counts from 1, so 1 picks the first offer. A 0 or a number past the last finds
  // nothing and is refused.
  const { amounts, cash } = offers[purchase_rate - 1] ?? refuse('refused.noSuchOffer');
  if (!cash) refuse(SHELVES_FULL);
  // The last of the refusals, all of which stand before the payment, so that a refused purchase
  // leaves cash and shelves as they were.
  if (departments.cooldownLeft(player, DepartmentType.Purchase)) refuse('refused.buyersAway');
  pay(player, { cash }, MoneyEvent.ShopPurchase);
  // `amounts` goes by position, in the order of `shops`. The stock may have changed since the
  // quote, so it is held to the capacity: 90 and 20 more with room for 100 ends at 100.
  shops.forEach((shop, n) => (shop.inventory = Math.min(shop.inventory + amounts[n], capacityOf(player, shop))));
  // A quote serves for one purchase. The next one has to be priced from the shelves as they are
  // now. The local `amounts` is not touched, as the quote gets a new array, and the cooldown below
  // still needs it.
  Object.assign(quote, { shops: '', offers: [] });

  const pace = departments.yieldOf(player, DepartmentType.Purchase).PurchaseTimePer;
  const cooldown = formulas.purchaseCooldown(amounts, pace, skillValue(player, shopSkills.purchasing));
  happened(player, 'purchase', { building_ids: idsOf(shops) });
  celebrateIncome(player);
  return {
    list: shops.map(({ building_id, inventory }) => ({ building_id, inventory })),
    purchase_cd_end_time: departments.startCooldown(player, DepartmentType.Purchase, cooldown),
  };
});

// ── Publicity ──────────────────────────────────────────────────────────────────────────────────────────────────────

const campaigns = daily('campaigns', () => ({ byWay: {} as Record<number, number> }));

// Object keys are strings, so each way is turned back into a number before it is told. Ways that
// were not used today are left out.
addsToRole((player) => {
  const ymd = departments.ymdOf(player.seconds);
  const uses = Object.entries(campaigns(player).byWay).map(([way, count]) => ({ type: Number(way), count, ymd }));
  return { role_detail: { publicize_free: uses } };
});

on('GReqShopPublicize', ({ publicize_way, money_type, building_ids }, player, world) => {
  const way = table('PopularityWay').find(({ Id }) => Id === publicize_way) ?? refuse('refused.noSuchOffer');
  // The way decides the currency: ids above `PT_TELEVISION` cost gold, the others cash. The client
  // has to name the same one, or the request is refused.
  const takesGold = way.Id > PublicizeWay.PT_TELEVISION;
  if (money_type !== (takesGold ? MoneyTypeConfig.MTC_GOLD : MoneyTypeConfig.MTC_CASH)) refuse('refused.noSuchOffer');
  const shops = chosenShops(player, building_ids);
  const limit = buildingSetting('Shop_Publicize_Limit');
  // The last row of the table holds the ceiling, so its rows must stay in rising order.
  const top = table('BuildingShopPopularity').at(-1)!.Popularity;
  if (shops.length > limit) refuse('refused.tooManyShops', limit);
  // One shop at the ceiling is enough to refuse the campaign for all of them.
  if (shops.some(({ popularity }) => popularity >= top)) refuse(ALL_FAMOUS);

  const { byWay } = campaigns(player);
  // The use is counted first and compared afterwards. With `FreeTimes` of 2 the first two are
  // free, and the third makes the count 3 and is paid for. A campaign counts once, however many
  // shops it covers.
  byWay[way.Id] = (byWay[way.Id] ?? 0) + 1;
  if (byWay[way.Id] > way.FreeTimes) {
    departments.countOperation(player, DepartmentType.Relations);
    // The price is for each shop, and only the total is rounded up: 3 shops at 2.5 cost 8.
    const amount = Math.ceil(shops.length * (takesGold ? way.NeedGold : way.NeedCash));
    pay(player, takesGold ? { gold: amount } : { cash: amount }, MoneyEvent.ShopPublicize);
  }
  for (const shop of shops) {
    // Each shop draws its own gain, and what goes over the ceiling is lost: with a top of 100, 95
    // and 8 more gives 100.
    shop.popularity = Math.min(top, shop.popularity + world.dice.between(way.PopularityDown, way.PopularityUp));
  }
  happened(player, 'publicize', { building_ids });
  celebrateIncome(player);
  return {
    list: shops.map(({ building_id, popularity }) => ({ building_id, popularity })),
    operate_times: departments.departmentOf(player, DepartmentType.Relations).operation_num,
  };
});

// ── Supervisors and names ──────────────────────────────────────────────────────────────────────────────────────────

when('postAsked', (player, { staff, position, building_id }) => {
  if (!isSupervisor(position)) return;
  const shop = shopOf(company(player), building_id);
  const job = slotOfPost(position);
  // The last open job depends on the shop's level and on the highest level of its size.
  if (job > formulas.lastOpenJob(shop.level, premisesOf(shop).size.MaxLevel)) refuse('refused.noSuchPost');
  // The row asked for is one below the job: job 3 is judged by `levelRow(2)`.
  const asked = levelRow(job - 1);
  if (staff.stars < formulas.starsAsked(asked) || staff.level < asked.SupervisorLevel) refuse('refused.unfitForPost');
});

on('GReqBuildingRename', ({ building_id, name }, player) => {
  // Blanks alone are no name, but a name that passes is kept as it was typed, with its blanks.
  // Twelve characters still pass, thirteen do not.
  if (!name?.trim() || name.length > LONGEST_NAME) return refuse('shopWork.badName');
  const shop = shopOf(company(player), building_id);
  shop.name = name;
  return {};
});
