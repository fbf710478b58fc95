// The government that a new world finds in office, and what a post adds to its holder's sales.
import { OfficialType } from '../../src/official/model/enums.ts';
import { groupOf, isPresident } from '../../src/official/model/posts.ts';
import { SalesAdditionType } from '../../src/shop/model/enums.ts';
import { clanShare } from '../clan/share.ts';
import { MINUTE, type Player, share, table, type World } from '../kit/index.ts';
import { addsSales } from '../shop/figures.ts';
import { holdingIn, News, postRow, putOnBoard, seat } from './government.ts';
import { bind, callElection, declare } from './polls.ts';

/** For each post its holders, by their places among the rivals from the strongest on. */
const HOLDERS: Record<number, number[]> = {
  1000: [0],
  1103: [2],
  1203: [3],
  1303: [4],
  1102: [5, 6],
  1202: [9],
  1302: [7],
  1402: [8],
  1101: [10, 11],
  1301: [12],
  2000: [1],
  2103: [5],
  2203: [6],
  2303: [7],
  2102: [10],
  2202: [11],
  2302: [12],
  2101: [13, 15],
  2301: [14],
};
/** For each post that is being elected, how many seats. The entry posts without a holder are those the hall suggests. */
const SEATS: Record<number, number> = {
  1403: 1,
  1102: 1,
  1302: 1,
  1101: 2,
  1201: 3,
  1301: 2,
  1401: 3,
  2403: 1,
  2202: 1,
  2101: 2,
  2201: 3,
  2301: 2,
  2401: 3,
};
const [BEING_COUNTED, DECLARED] = [1301, 1302];
const IN_THE_NEWS = [1203, 2000, 1000];

function formGovernment(world: World): void {
  const strongest = world.rivals.toSorted((a, b) => b.role.company_level - a.role.company_level);
  for (const [post, places] of Object.entries(HOLDERS)) for (const n of places) seat(strongest[n], Number(post));
  for (const post of IN_THE_NEWS) putOnBoard(News.Elected, strongest[HOLDERS[post][0]], post);
  for (const [post, seats] of Object.entries(SEATS)) {
    const poll = callElection(world, Number(post), seats)!;
    if (poll.official_id === BEING_COUNTED) bind(world, poll, world.seconds - MINUTE, 31 * MINUTE);
    if (poll.official_id === DECLARED) declare(world, poll, 30 * MINUTE);
  }
}

/** Formed once, when the last rival has grown. Players begin without a post. */
export const governmentShare = share('government', [clanShare], (company) => {
  if (company === company.world.rivals.at(-1)) formGovernment(company.world);
});

/** In thousandths: a president's counts for every shop, another's for those of his own group. */
function additionOf(holder: Player, tree: OfficialType, groupOfShop: () => number): number {
  const post = holdingIn(holder, tree)?.official_id;
  return post && (isPresident(post) || groupOf(post) === groupOfShop()) ? postRow(post).Addition : 0;
}

const industryOf = (type: number): number =>
  table('BuildingShop').find(({ ShopType }) => ShopType === type)?.IndustryId ?? 0;

addsSales(SalesAdditionType.SAT_INDUSTRY_REPRESENT, (holder, shop) =>
  additionOf(holder, OfficialType.Trade, () => industryOf(shop.building_type)),
);
// The four districts are the maps that follow the town.
addsSales(SalesAdditionType.SAT_AREA_PEPRESENT, (holder, shop) =>
  additionOf(holder, OfficialType.Regional, () => shop.map_type - 1),
);
