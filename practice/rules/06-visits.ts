/*
 * Lets players visit other companies, collect prestige for it, read their guest list, and set the
 * greeting and effect that visitors meet. A visit stores its host in the player's visiting state,
 * and the later reward request is checked against that host, so the visit has to come first. Rival
 * companies pay visits of their own through the same guest book.
 */
import { company } from '../company.ts';
import { companySetting } from '../company/holders.ts';
import { happened, MINUTE, on, pageOf, type Player, refuse, rivalsAct, roleInfo, table } from '../kit/index.ts';
import { guestBook, hasVisited, receive, visitTraffic } from '../role/guests.ts';
import { wornFrame } from '../role/frames.ts';
import { standing } from '../role/standing.ts';
import { hasPrestigeFor, prestigeOfVisit, rewardedVisits, visiting } from '../role/visits.ts';

const VISITED_ALREADY = 731498;
const VISITORS_PER_PAGE = 10;
/** The limit counts bytes, and an ideograph takes three. */
const BYTES_PER_LETTER = 3;

on('GReqDreamVisit', ({ other_rid }, player, world) => {
  // The id is converted because playerOf looks companies up by number. Visiting oneself is refused
  // like an unknown company.
  const host = world.playerOf(Number(other_rid));
  if (!host || host === player) return refuse('refused.noSuchCompany');
  const own = visiting(player);
  if (player.role.company_level < companySetting('Visit_Level_Limit') || own.waitUntil > player.seconds)
    refuse('refused.noVisitNow');
  const { rid, nick, head, company_level } = host.role;
  // Remembers the host for the reward request and starts the waiting time; a new visit replaces
  // the previous host.
  own.host = rid;
  own.waitUntil = player.seconds + companySetting('Visit_Cd');
  receive(host, player);
  happened(player, 'dreamVisit', { host: rid });
  const { special_effects, hanger_id } = roleInfo(host);
  return {
    other_rid: rid,
    nick,
    head,
    company_level,
    special_effects,
    hanger_id,
    greetings: visiting(host).greetings,
    state: Number(hasPrestigeFor(player, rid)),
    dream_prestige_count: rewardedVisits(player).hosts.length,
  };
});

on('GReqDreamVisitReward', ({ other_rid }, player) => {
  const { host } = visiting(player);
  // The reward must name the company visited last, and prestige must still be open for it. Pushing
  // the host below records the visit as rewarded.
  if (!host || host !== other_rid || !hasPrestigeFor(player, host)) refuse(VISITED_ALREADY);
  const prestige = prestigeOfVisit(player);
  rewardedVisits(player).hosts.push(host);
  standing(player).prestige_exp += prestige;
  return { prestige };
});

on('GReqDreamVisitList', ({ page }, player, world) => {
  // Busiest guests come first, the later visit winning a tie. toSorted returns a new array, so the
  // stored guest book keeps its order.
  const guests = guestBook(player).guests.toSorted((a, b) => b.traffic - a.traffic || b.time - a.time);
  const visit_list = pageOf(guests, page, VISITORS_PER_PAGE).list.flatMap((visit) => {
    const guest = world.playerOf(visit.visitor_rid);
    // Guests who can no longer be found drop out after paging, so a page may hold fewer than ten.
    if (!guest) return [];
    const { nick, head, company_level: level, vip_level } = guest.role;
    return { ...visit, nick, head, level, vip_level, hanger_id: wornFrame(guest), is_visit: hasVisited(player, guest) };
  });
  return { visit_list, visit_traffic: visitTraffic(player), greetings: visiting(player).greetings };
});

rivalsAct('visit', 4 * MINUTE, (rival, player) => {
  if (player.role.company_level >= companySetting('Visit_Level_Limit')) receive(player, rival);
});

on('GReqSetGreetings', ({ greetings }, player) => {
  const words = greetings ?? '';
  // With a limit of 60, twenty letters make exactly 60 and pass, while twenty-one make 63 and are
  // refused. Plain Latin text is charged at three as well.
  if (words.length * BYTES_PER_LETTER > companySetting('Visit_Message_Word_Limit')) refuse('refused.longGreeting');
  visiting(player).greetings = words;
});

/** The plain clouds are everybody's; the others come with a special building. */
function effectsOf(player: Player): number[] {
  const owned = new Set(company(player).publics.map(({ building_type }) => building_type));
  const granting = table('BuildingSpecial').filter(({ Type, CartoonId }) => CartoonId > 0 && owned.has(Type));
  // Effect 0 is in every list, so switching back to it needs no building.
  return [0, ...granting.map(({ CartoonId }) => CartoonId)];
}

on('GReqOwnSpecialEffects', (_, player) => ({ types: effectsOf(player) }));

on('GReqChangeSpecialEffects', ({ type }, player) => {
  if (!effectsOf(player).includes(type)) refuse('refused.effectNotOwned');
  visiting(player).effect = type;
});
