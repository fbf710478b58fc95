// What a member is told of his clan.
import { ClanPosition } from '../../src/core/shared/clanTypes.ts';
import { clanInfoParts, findClan, headcountOf, lastSeen, membersOf, ownClan } from '../clan/clans.ts';
import { clanToday, membership } from '../clan/membership.ts';
import { company } from '../company.ts';
import { sideOf, strengthOfSide } from '../contest/battle.ts';
import { incomeOf, on, type Player } from '../kit/index.ts';
import { CLAN_DISTRICT } from '../land/ground.ts';
import { wornFrame } from '../role/frames.ts';

// The answer mixes two people: rid, nick, head, hanger_id, president_level and last_offline_time
// are the president's, while position, honor, the points and the donations belong to the player
// who asks. A player without a clan gets just clan_id 0.
on('GReqClanInfo', (_, player, world) => {
  const own = membership(player);
  const clan = findClan(world, own.clan_id);
  if (!clan) return { clan_id: 0 };
  // This relies on membersOf putting the president first; another order would show some other
  // member in his place.
  const [president] = membersOf(world, clan);
  const { rid, nick, head, company_level } = president.role;
  const { level, map_level, create_time, inside_notice, out_notice, qq_number, verify_type } = clan;
  const { vice_president_permission, director_permission } = clan;
  const { position, join_time, member_level, donate_level, donation_num, honor, distribute_point } = own;
  const info = {
    clan_id: clan.id,
    clan_name: clan.name,
    clan_head: clan.head,
    change_head_num: clan.headChanges,
    level,
    map_level,
    create_time,
    inside_notice,
    out_notice,
    qq_number,
    verify_type,
    count: headcountOf(world, clan),
    cash_storage: clan.cash,
    state: clan.impeachment ? 1 : 0,
    vice_president_permission,
    director_permission,
    rid,
    nick,
    head,
    hanger_id: wornFrame(president),
    president_level: company_level,
    last_offline_time: lastSeen(president),
    position,
    join_time,
    member_level,
    donate_level,
    donation_num,
    honor,
    distribute_point,
    donate_total: own.donate,
    donation_num_today: clanToday(player).donated,
    skill_donation_today: clanToday(player).intoSkills,
  };
  // Other rules add their fields through clanInfoParts. They are merged in list order, so a part
  // that reuses a name replaces the value set above or by an earlier part.
  for (const part of clanInfoParts) Object.assign(info, part(player, clan));
  return info;
});

/**
 * Today's donation is capped by what this clan has received: with 500 given today but a donate of
 * 200 here, it shows 200. A member counts as online when lastSeen returns the current second, and
 * used_honor carries the balance of points still to be spent.
 */
function recordOf(member: Player) {
  const { rid, nick, head, company_level, vip_level } = member.role;
  const { position, donate, distribute_point } = membership(member);
  // Only shops in the clan's district count towards clan_map_income; with none there the sum is 0.
  const inDistrict = company(member).shops.filter(({ map_type }) => map_type === CLAN_DISTRICT);
  const last_offline_time = lastSeen(member);
  return {
    rid,
    nick,
    head,
    hanger_id: wornFrame(member),
    level: company_level,
    vip: vip_level,
    position,
    donate,
    // Some of it may have gone to the clan that he has left.
    today_donate: Math.min(donate, clanToday(member).donated),
    used_honor: distribute_point,
    online: Number(last_offline_time === member.seconds),
    last_offline_time,
    nego_score: strengthOfSide(sideOf(member)),
    yes_income: incomeOf(member),
    clan_map_income: inDistrict.reduce((sum, shop) => sum + shop.expected_income, 0),
  };
}

on('GReqClanMemberList', (_, player, world) => {
  const clan = ownClan(player);
  const list = membersOf(world, clan).map(recordOf);
  // The posts are counted from the finished list, so the totals agree with the rows sent beside
  // them.
  const holders = (post: ClanPosition): number => list.filter(({ position }) => position === post).length;
  return {
    list,
    vicepresidents: holders(ClanPosition.VicePresident),
    directors: holders(ClanPosition.Director),
    impeachment: clan.impeachment ? 1 : 0,
  };
});

on('GReqClanSkillUI', (_, player) => ({ list: ownClan(player).skills }));
on('GReqClanConsumeLog', (_, player) => ({ list: ownClan(player).cashLog }));
