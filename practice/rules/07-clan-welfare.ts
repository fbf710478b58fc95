// A clan draws silver for its members in office.
import { RedPointType } from '../../src/boot/main/RedPointType.ts';
import { drawsWelfare } from '../../src/clan/economy/formulas.ts';
import { membersOf, ownClan } from '../clan/clans.ts';
import { membership } from '../clan/membership.ts';
import {
  corner,
  due,
  give,
  midnight,
  MINUTE,
  MoneyEvent,
  on,
  type Player,
  refuse,
  roleInfo,
  table,
  when,
} from '../kit/index.ts';
import { clearRedPoint, raiseRedPoint } from '../redPoints.ts';

const WAIT = 30 * MINUTE;
const [IMPEACHED, STANDING] = [1, 2];
const NO_OFFICE = { official_id: 0, unique_id: 0, end_time: 0, state: 0, election_id: 0 };
/** No elections are held here: the first rivals of each clan hold these offices, and are returned every midnight. */
const OFFICES = [
  { official_id: 1202 },
  { official_id: 2101, state: IMPEACHED },
  { state: STANDING, election_id: 1301 },
];

const welfare = corner('clan-welfare', () => ({ nextAt: 0 }));

function officialsAround(player: Player) {
  const { world } = player;
  const members = membersOf(world, ownClan(player));
  const rivals = world.rivals.filter((rival) => members.includes(rival));
  return members.map((member) => {
    const { rid, nick, head, company_level } = member.role;
    const office = { ...NO_OFFICE, ...OFFICES[rivals.indexOf(member)] };
    const term = office.official_id ? { unique_id: rid, end_time: midnight(player.seconds, 1) } : {};
    const card = { rid, nick, head, company_level, hanger_id: roleInfo(member).hanger_id };
    return { ...card, clan_position: membership(member).position, ...office, ...term };
  });
}

function lightWelfare(player: Player): void {
  const isDue = membership(player).clan_id && welfare(player).nextAt <= player.seconds;
  if (isDue && officialsAround(player).some(drawsWelfare)) raiseRedPoint(player, RedPointType.ClanOfficialWelfare);
}

const welfareIsDue = due('clan-welfare', lightWelfare);
when('clanJoined', (player) => void (player.line && lightWelfare(player)));
when('newDay', lightWelfare);

on('GReqClanOfficialList', (_, player) => ({
  list: officialsAround(player),
  official_welfare_cd: welfare(player).nextAt,
}));

on('GReqClanOfficialAware', (_, player) => {
  const officials = officialsAround(player);
  if (welfare(player).nextAt > player.seconds || !officials.some(drawsWelfare)) refuse('refused.clanWelfare');
  const ratioOf = (id: number): number =>
    table('Official').find(({ OfficialId }) => OfficialId === id)?.ClanBenifitRatio ?? 0;
  const silver = officials.reduce(
    (sum, { official_id, company_level }) => sum + ratioOf(official_id) * company_level,
    0,
  );
  give(player, { silver }, MoneyEvent.ClanSilverExchange);
  welfare(player).nextAt = welfareIsDue.after(player, WAIT, {});
  clearRedPoint(player, RedPointType.ClanOfficialWelfare);
  return {};
});
