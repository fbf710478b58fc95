// The grown companies' past at the centres, and what rival clans do to the player there.
import { membership } from '../clan/membership.ts';
import { clanShare } from '../clan/share.ts';
import { company } from '../company.ts';
import { DAY, daily, HOUR, kindOf, MINUTE, type Player, rivalsAct, share } from '../kit/index.ts';
import {
  centreOf,
  clanRank,
  isRestricted,
  openStake,
  report,
  restrict,
  setting,
  treat,
  treatedUntil,
} from './centres.ts';

/** The tycoon's stakes, in times what the rivals hold together: the first two make his clan the first. */
const TYCOON_HOLDS = { 1001: 1.6, 1005: 1.2, 1007: 0.04, 1009: 0.02, 1020: 0.03 };
const IN_THE_NEWS = [1008, 1003, 1012];
const MOST_A_DAY = { treatments: 2, restrictions: 1 };

const today = daily('purchase-rivals', () => ({ treatments: 0, restrictions: 0 }));

export const purchaseShare = share('purchase-centres', [clanShare], (player, { kind }) => {
  const { world, seconds } = player;
  if (kind === 'rival') return;
  IN_THE_NEWS.forEach((id, n) => {
    const [first] = centreOf(world, id).clans;
    if (first) report(player, first.members[0], id, seconds - (4 - n) * DAY + n * 3 * HOUR);
  });
  if (kind !== 'tycoon') return;
  for (const [id, times] of Object.entries(TYCOON_HOLDS)) {
    const counted = Math.round(centreOf(world, Number(id)).total * times);
    Object.assign(openStake(player, Number(id)), { counted, dividends: Math.round(counted * 0.3) });
  }
  report(player, player, 1001, seconds - DAY);
});

/** The centre of one of the player's shops that a rival leads. Newcomers are left in peace. */
function hostileCentre(player: Player) {
  const { shops } = company(player);
  if (player.role.company_level < setting('Rookie_Protect_Level') || !shops.length) return null;
  const centre = centreOf(player.world, player.world.dice.pick(shops).building_type);
  const leader = centre.clans[0]?.members.find((member) => kindOf(member) === 'rival');
  return leader && clanRank(centre, player) !== 1 ? { id: centre.id, leader } : null;
}

rivalsAct('purchase-treatment', 4 * MINUTE, (_, player) => {
  const centre = hostileCentre(player);
  if (!centre || treatedUntil(player, centre.id) || ++today(player).treatments > MOST_A_DAY.treatments) return;
  treat(player, centre.leader, centre.id);
});

rivalsAct('purchase-restriction', 11 * MINUTE, (_, player) => {
  const centre = membership(player).clan_id ? hostileCentre(player) : null;
  if (!centre || isRestricted(player, centre.id) || ++today(player).restrictions > MOST_A_DAY.restrictions) return;
  restrict(player, centre.id, membership(player));
});
