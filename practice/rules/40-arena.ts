/*
 * Runs a clan arena in which players hold posts and score for their clans. A search picks a post
 * held by someone outside the clan and remembers it; an attack is accepted only on that remembered
 * post and uses it up. Winning can change the holder, and each attack is recorded. Searches are
 * limited but can be bought, and the clan ranking is summed from the scores of single players.
 */
import { findClan, ownClan, placesIn } from '../clan/clans.ts';
import {
  arena,
  attackPost,
  clanOfHolder,
  defenders,
  handOver,
  isOurs,
  levelRow,
  openRound,
  ownScore,
  postOf,
  record,
  round,
  scoresOn,
  searches,
} from '../contest/arena.ts';
import { attackerWon, fight, keptBattle, sideOf } from '../contest/battle.ts';
import { happened, kindOf, MoneyEvent, on, pay, type Player, refuse, table } from '../kit/index.ts';

/**
 * Adds the event's name to the shared list of happenings, so that the happened call below passes
 * the type check.
 */
declare module '../kit/happenings.ts' {
  interface Happenings {
    joinClanBattle: object;
  }
}

const NOBODY_FOUND = 18073;

const searchesOf = (player: Player) => ({ time: searches(player).left, buy_time: searches(player).purchases });

on('GReqClanArenaView', (_, player) => {
  // Called for its check alone; the clan it returns is not used.
  ownClan(player);
  const info = table('ClanBattleType').map(({ Type: type }) => {
    const posts = round(player).posts.filter((post) => post.type === type);
    return {
      type,
      position: posts.find(({ rid }) => rid === player.role.rid)?.position ?? 0,
      occupy_num: posts.filter((post) => isOurs(player, post)).length,
      score: ownScore(player, type),
    };
  });
  return { info, ...searchesOf(player) };
});

on('GReqClanBattleUI', (_, player) => ({
  battle_end_time: round(player).end,
  self_score: table('ClanBattleType').reduce((sum, { Type }) => sum + ownScore(player, Type), 0),
}));

on('GReqClanArenaSearch', ({ type }, player, world) => {
  ownClan(player);
  levelRow(type);
  const [state, today, side] = [openRound(player), searches(player), sideOf(player)];
  // A null in the side is an empty place, and an incomplete team may not search.
  if (side.includes(null)) refuse('refused.arenaTeam');
  if (postOf(player)) refuse('refused.arenaSeated');
  if (today.left <= 0) refuse('refused.arenaSearches');
  // Posts of the player's own clan are no targets.
  const open = state.posts.filter((post) => post.type === type && !isOurs(player, post));
  if (!open.length) refuse(NOBODY_FOUND);

  // A weaker and a stronger holder in turn, where the level has both.
  const wantsWeaker = today.made % 2 === 0;
  // Every open post is tried in a trial fight that is not recorded. After 0 searches made, the
  // posts the player would beat are kept; after 1, those it would lose to; then the turn changes
  // again.
  const fitting = open.filter((post) => attackerWon(fight(side, defenders(player, post))) === wantsWeaker);
  // If no post fits this turn, any open one may come up, so the search still finds something.
  const { position, rid } = world.dice.pick(fitting.length ? fitting : open);
  today.left--;
  today.made++;
  // This is the permit for the attack. A new search replaces it.
  arena(player).found = { type, position };
  return { position, rid, head: rid ? world.playerOf(rid)?.role.head : 0, head_url: 0 };
});

on('GReqClanArenaRob', ({ type, position }, player, world) => {
  ownClan(player);
  const [{ posts }, own] = [openRound(player), arena(player)];
  if (own.found?.type !== type || own.found.position !== position) refuse('refused.arenaNotFound');
  // Cleared before the fight, so one search is good for one attack, won or lost.
  own.found = null;
  // Can be taken as present, since the remembered type and position came from a post in the round.
  const post = posts.find((one) => one.type === type && one.position === position)!;
  // Kept aside now, because a won fight may hand the post over and the answer should name the
  // former holder.
  const { rid } = post;
  const holder = world.playerOf(rid);
  const isPlayers = holder && kindOf(holder) !== 'rival';
  // A holder who is a real player goes through attackPost; a rival or an unheld post is fought
  // directly.
  const battle = isPlayers ? attackPost(holder, post, player) : fight(sideOf(player), defenders(player, post));
  record(player, type, battle);
  happened(player, 'joinClanBattle', {});
  // Only for posts not held by a real player; that other case is left to attackPost.
  if (!isPlayers && attackerWon(battle)) handOver(player, post, player.role.rid);
  return { state: Number(attackerWon(battle)), battle, ...(rid ? { rid } : {}) };
});

on('GReqClanArenaBuy', (_, player) => {
  ownClan(player);
  openRound(player);
  const [today, prices] = [searches(player), table('ClanBattleTimes')];
  // The old count picks the row: the first purchase takes row 0, the second row 1, and beyond the
  // table the last price and amount apply.
  const { NeedGold, GetTimes } = prices[Math.min(today.purchases++, prices.length - 1)];
  pay(player, { gold: NeedGold }, MoneyEvent.ArenaSearches);
  today.left += GetTimes;
  return searchesOf(player);
});

on('GReqClanArenaRank', ({ type }, player, world) => {
  round(player);
  const totals = new Map<number, number>();
  for (const score of scoresOn(player, type)) {
    const id = clanOfHolder(player, score);
    // Starts a clan at 0 and adds each holder's points, so 30 and 20 from two members make 50.
    totals.set(id, (totals.get(id) ?? 0) + score.points);
  }
  const clan_list = [...totals].flatMap(([clan_id, score]) => {
    const clan = findClan(world, clan_id);
    // A clan that can no longer be found is left out, since flatMap drops the empty array.
    if (!clan) return [];
    return {
      clan_id,
      clan_name: clan.name,
      level: clan.level,
      clan_head: clan.head,
      score,
      max_member: placesIn(clan),
    };
  });
  return { clan_list };
});

on('GReqRoleClanArenaRecordList', (_, player) => ({ records: arena(player).records }));

on('GReqViewRoleClanArenaRecord', ({ record_id }, player, world) => {
  // Checked against the player's own records, so other battles cannot be read by their id.
  if (!arena(player).records.some((entry) => entry.record_id === record_id)) refuse('refused.noSuchBattle');
  return { battle: keptBattle(world, record_id) };
});
