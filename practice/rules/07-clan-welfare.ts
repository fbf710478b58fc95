// A clan draws silver for its members in office.
import { RedPointType } from '../../src/boot/main/RedPointType.ts';
import { drawsWelfare } from '../../src/clan/economy/formulas.ts';
import { membersOf, ownClan } from '../clan/clans.ts';
import { membership } from '../clan/membership.ts';
import { corner, due, give, MINUTE, MoneyEvent, on, type Player, refuse, table, when } from '../kit/index.ts';
import { candidaciesOf, highestHolding } from '../official/government.ts';
import { clearRedPoint, raiseRedPoint } from '../redPoints.ts';
import { wornFrame } from '../role/frames.ts';

const WAIT = 30 * MINUTE;
/**
 * Values of the state field in the list; 0 is left for an official to whom neither applies.
 */
const [IMPEACHED, STANDING] = [1, 2];

/**
 * A zero start means that the first draw needs no waiting.
 */
const welfare = corner('clan-welfare', () => ({ nextAt: 0 }));

/**
 * Gives a row for each clan member, also for those without an office, whose office fields are then
 * 0. drawsWelfare picks out of these rows the ones that count.
 */
function officialsAround(player: Player) {
  return membersOf(player.world, ownClan(player)).map((member) => {
    const { rid, nick, head, company_level } = member.role;
    const { official_id = 0, unique_id = 0, end_time = 0, impeach_time = 0 } = highestHolding(member) ?? {};
    const election_id = candidaciesOf(member).at(0)?.official_id ?? 0;
    // An impeachment outranks a candidacy. Without either, election_id is 0 and becomes the state
    // itself.
    const state = impeach_time ? IMPEACHED : election_id && STANDING;
    const card = { rid, nick, head, company_level, hanger_id: wornFrame(member) };
    const office = { official_id, unique_id, end_time, state, election_id };
    return { ...card, clan_position: membership(member).position, ...office };
  });
}

function lightWelfare(player: Player): void {
  // The clan is tested first, because officialsAround asks for the player's own clan and is not to
  // be called without one.
  const isDue = membership(player).clan_id && welfare(player).nextAt <= player.seconds;
  if (isDue && officialsAround(player).some(drawsWelfare)) raiseRedPoint(player, RedPointType.ClanOfficialWelfare);
}

const welfareIsDue = due('clan-welfare', lightWelfare);
when('clanJoined', (player) => void (player.line && lightWelfare(player)));
when('newDay', lightWelfare);
when('seated', ({ world }) => world.present.forEach(lightWelfare));

on('GReqClanOfficialList', (_, player) => ({
  list: officialsAround(player),
  official_welfare_cd: welfare(player).nextAt,
}));

on('GReqClanOfficialAware', (_, player) => {
  const officials = officialsAround(player);
  if (welfare(player).nextAt > player.seconds || !officials.some(drawsWelfare)) refuse('refused.clanWelfare');
  // A member without office has official_id 0; an id with no row adds nothing to the sum.
  const ratioOf = (id: number): number =>
    table('Official').find(({ OfficialId }) => OfficialId === id)?.ClanBenifitRatio ?? 0;
  // Each office pays its ratio times the holder's company level: ratios of 100 and 50 at levels 3
  // and 4 give 300 + 200 = 500 silver.
  const silver = officials.reduce(
    (sum, { official_id, company_level }) => sum + ratioOf(official_id) * company_level,
    0,
  );
  give(player, { silver }, MoneyEvent.ClanWelfare);
  // The timer is set again and its moment kept as nextAt, which the next request, the list and
  // lightWelfare compare or show. When it falls due, lightWelfare raises the red point that is
  // cleared here.
  welfare(player).nextAt = welfareIsDue.after(player, WAIT, {});
  clearRedPoint(player, RedPointType.ClanOfficialWelfare);
  return {};
});
