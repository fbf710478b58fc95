// The court's mansions: their holders past and present, declarations and visits.
import { addsToRole, daily, give, MoneyEvent, on, pageOf, refuse, type World } from '../kit/index.ts';
import { holdersOf, holdingsOf, POST_HAS_CHANGED } from '../official/government.ts';
import { mansionRow, mansions, pastHolders } from '../official/mansions.ts';

/**
 * The only mansion that GReqOfficialVisit accepts.
 */
const PALACE = 5010;
const PAGE = 8;
const DECLARATION_LENGTH = 60;
const NOBODY_HOME = 741645;

const visits = daily('official-visits', () => ({ visited_official: [] as number[] }));

addsToRole((player) => visits(player));

/**
 * An unknown mansion and a vacant one end in the same refusal. Where several hold the post, the
 * first stands for the mansion.
 */
function holderOfMansion(world: World, id: number) {
  const { NeedOfficial } = mansionRow(id) ?? refuse(NOBODY_HOME);
  return holdersOf(world, NeedOfficial).at(0) ?? refuse(NOBODY_HOME);
}

on('GReqOfficialBuildingList', (_, _player, world) => ({ buildings: mansions(world) }));

on('GReqOfficialDutyHistory', ({ building_official_id, page }, _, world) => {
  const present = holderOfMansion(world, building_official_id);
  // Rounds are numbered before holders who no longer exist are dropped, so the others keep their
  // numbers. With three past holders the present one is round 4. The reversal below then puts him
  // first; it works on the new array and leaves the stored history alone.
  const all = [...(pastHolders(world).of[present.official_id] ?? []), present].flatMap(({ rid, enounce }, n) => {
    const role = world.playerOf(rid)?.role;
    return role ? [{ rid, enounce, round: n + 1, nick: role.nick, head_id: role.head }] : [];
  });
  return { duty_records: pageOf(all.reverse(), page, PAGE).list };
});

on('GReqOfficialVisit', ({ building_official_id: id }, player, world) => {
  const [{ visited_official }, { company_level, vip_level }] = [visits(player), player.role];
  if (id !== PALACE || !mansions(world).some(({ type, map_type }) => type === id && map_type)) refuse(NOBODY_HOME);
  if (visited_official.includes(id)) refuse('refused.visitedToday');
  visited_official.push(id);
  // A vip_level of 0 counts as 1, or such a player would get nothing: level 40 earns 40 silver at
  // vip 0 and 120 at vip 3.
  give(player, { silver: company_level * (vip_level || 1) }, MoneyEvent.ResidenceVisit);
  return {};
});

on('GReqOfficialUpdateEnounce', ({ official_id, enounce }, player) => {
  const holding = holdingsOf(player).find((own) => own.official_id === official_id) ?? refuse(POST_HAS_CHANGED);
  // Spreading the text counts code points, so a character made of two UTF-16 units counts once.
  if (!enounce || [...enounce].length > DECLARATION_LENGTH) refuse('refused.declaration', DECLARATION_LENGTH);
  holding.enounce = enounce;
  return {};
});
