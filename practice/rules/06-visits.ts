import { happened, on, refuse, roleInfo } from '../kit/index.ts';
import { standing } from '../role/standing.ts';
import { hasPrestigeFor, rewardedVisits, visiting, visitSetting } from '../role/visits.ts';

const VISITED_ALREADY = 731498;

on('GReqDreamVisit', ({ other_rid }, player, world) => {
  const host = world.playerOf(Number(other_rid));
  if (!host || host === player) return refuse('refused.noSuchCompany');
  const own = visiting(player);
  if (player.role.company_level < visitSetting('Visit_Level_Limit') || own.waitUntil > player.seconds)
    refuse('refused.noVisitNow');
  const { rid, nick, head, company_level } = host.role;
  own.host = rid;
  own.waitUntil = player.seconds + visitSetting('Visit_Cd');
  happened(player, 'dreamVisit', { host: rid });
  const { special_effects, hanger_id } = roleInfo(host);
  return {
    ...{ other_rid: rid, nick, head, company_level, special_effects, hanger_id },
    greetings: visiting(host).greetings,
    state: Number(hasPrestigeFor(player, rid)),
    dream_prestige_count: rewardedVisits(player).hosts.length,
  };
});

on('GReqDreamVisitReward', ({ other_rid }, player) => {
  const { host } = visiting(player);
  if (!host || host !== other_rid || !hasPrestigeFor(player, host)) refuse(VISITED_ALREADY);
  const prestige = Math.max(1, player.role.vip_level) * player.role.company_level;
  rewardedVisits(player).hosts.push(host);
  standing(player).prestige_exp += prestige;
  return { prestige };
});
