/*
 * Answers requests for ranked lists by company level, clan level, best shop, traffic and island
 * income. A handler passes ranking a score function, then joins rowOf's common fields with those
 * of its own list. Two of the score functions give null where a company has nothing to show.
 */
import { clanLevelOf } from '../clan/clans.ts';
import { clanOf, membership } from '../clan/membership.ts';
import { company } from '../company.ts';
import { islandIncomeOf } from '../islands/income.ts';
import { HOME } from '../contest/guests.ts';
import { dayOf, diceFor, on, type Player, ranking } from '../kit/index.ts';
import { trafficOf } from '../public/buildings.ts';
import { wornFrame } from '../role/frames.ts';
import { deriveShops } from '../shop/shops.ts';

/** Yesterday's places are not kept: each day has its own risers and fallers. */
function rowOf(player: Player, rank: number, list: string) {
  const { rid, nick } = player.role;
  // The dice are keyed by list, company and day, so repeated requests on one day show the same
  // change.
  const change = diceFor('rank', list, rid, dayOf(player.seconds)).between(-2, 2);
  // The lower bound keeps rank + change from pointing above first place: a change of -2 becomes 0
  // at rank 1 and -1 at rank 2.
  return { rid, nick, rank, rank_change: Math.max(change, 1 - rank) };
}

function faceOf(player: Player) {
  const { company_level, head } = player.role;
  return { company_level, head, hanger_id: wornFrame(player) };
}

on('GReqWorldTopRole', (_, __, world) => ({
  list: ranking(world, ({ role }) => role.company_level).map(({ player, rank }) => {
    // This list sends the earlier place instead of the change: rank 5 with -2 gives last_rank 3.
    const { rank_change, ...row } = rowOf(player, rank, 'world');
    return {
      ...row,
      ...faceOf(player),
      last_rank: rank + rank_change,
      server_name: HOME.server_name,
    };
  }),
}));

on('GReqTopCompanyLevel', (_, __, world) => ({
  list: ranking(world, ({ role }) => role.company_level).map(({ player, rank }) => ({
    ...rowOf(player, rank, 'companies'),
    ...faceOf(player),
    clan_name: membership(player).clan_name,
  })),
}));

on('GReqTopClan', (_, __, world) => ({
  list: ranking(world, clanLevelOf).map(({ player, rank, score: level }) => {
    // The ranked player goes out as the clan's president, so rid and nick are renamed rather than
    // spread. Setting level after clanOf makes the ranked score win.
    const { rid, nick, ...row } = rowOf(player, rank, 'clans');
    return { ...row, ...clanOf(player), level, president_rid: rid, president_nick: nick };
  }),
}));

/**
 * Sorts a copy, so the company keeps its own shop order. Without shops the result is undefined.
 */
const bestShopOf = (player: Player) =>
  company(player).shops.toSorted((a, b) => b.expected_income - a.expected_income)[0];

on('GReqTopShop', (_, __, world) => {
  // Must run for all companies before ranking, which compares the expected_income of their shops.
  world.companies.forEach((player) => deriveShops(player));
  return {
    list: ranking(world, (player) => bestShopOf(player)?.expected_income ?? null).map(({ player, rank, score }) => {
      // Relies on ranking leaving out companies with a null score, as they have no shop to take
      // apart here.
      const { building_id, building_type, scale_size, name, level, map_type, server_id, x, y } = bestShopOf(player);
      const shop = { building_id, building_type, scale_size, name, level, map_type, server_id, x, y };
      return { ...rowOf(player, rank, 'shops'), ...shop, expect_income: score };
    }),
  };
});

on('GReqTopPublicTraffic', (_, __, world) => ({
  list: ranking(world, (player) => trafficOf(player) || null).map(({ player, rank, score }) => ({
    ...rowOf(player, rank, 'traffic'),
    ...faceOf(player),
    traffic: score,
  })),
}));

on('GReqTopDreamLand', (_, __, world) => ({
  list: ranking(world, islandIncomeOf).map(({ player, rank, score }) => ({
    ...rowOf(player, rank, 'islands'),
    ...faceOf(player),
    expect_income: score,
  })),
}));
