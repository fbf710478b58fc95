// Staff who change companies: surveys, the day's recommendations, and who has lost whom.
import type { Staff } from '../../data/schema/messages.d.ts';
import { RedPointType } from '../../src/boot/main/RedPointType.ts';
import { isOnShopFloor } from '../../src/staff/model/posts.ts';
import { SecretaryType } from '../../src/core/shared/SecretaryType.ts';
import { attackerWon, fight, sideOf } from '../contest/battle.ts';
import { addsToRole, corner, daily, diceFor, dayOf, MsgRule, type Player, sendMail, share } from '../kit/index.ts';
import { raiseRedPoint } from '../redPoints.ts';
import { dismiss, employ, employAt, staffOf, StaffPost, staffSetting } from './roster.ts';
import { seasoned, staffShare } from './share.ts';

/** Somebody in another company. */
export interface Lead {
  rid: number;
  staff_id: number;
}

const KEPT_LEAVERS = 20;
/** So many of the day's recommendations work for weaker companies, and so many for stronger ones. */
const RECOMMENDED = { weaker: 5, stronger: 3 };

export const headhunting = corner('headhunting', () => ({
  restsUntil: 0,
  surveys: [] as { rid: number; end_time: number }[],
  /** The newest first. */
  lost: [] as Lead[],
}));

export const poachesToday = daily('poaches', () => ({
  tries: 0,
  /** The company of each whom it has won. */
  wonFrom: [] as number[],
  lost: 0,
  recommended: null as Lead[] | null,
}));

addsToRole((player) => ({
  role_detail: { poach_time: headhunting(player).restsUntil, poach_count: poachesToday(player).tries },
}));

export const runningSurveys = (player: Player) =>
  headhunting(player).surveys.filter(({ end_time }) => end_time > player.seconds);

export const isProtected = ({ role }: Player): boolean => role.company_level < staffSetting('Poach_Protect_Level');

/** The two contest teams decide it. */
export const outbids = (poacher: Player, employer: Player): boolean =>
  attackerWon(fight(sideOf(poacher), sideOf(employer)));

/** Those of them who still work there, as a list tells of them. */
export const followUp = ({ world }: Player, leads: readonly Lead[]) =>
  leads.flatMap(({ rid, staff_id }) => {
    const employer = world.playerOf(rid);
    const staff = employer && staffOf(employer).find((one) => one.staff_id === staff_id);
    return staff ? { rid, staff } : [];
  });

/** One each from the companies nearest to the player's level; the same all day. */
export function recommendedTo(player: Player): Lead[] {
  const today = poachesToday(player);
  if (today.recommended) return today.recommended;
  const dice = diceFor('recommended', player.role.rid, dayOf(player.seconds));
  const distance = ({ role }: Player): number => Math.abs(role.company_level - player.role.company_level);
  const nearest = player.world.rivals.filter((rival) => !isProtected(rival)).sort((a, b) => distance(a) - distance(b));
  const weaker = nearest.filter((rival) => outbids(player, rival));
  const stronger = nearest.filter((rival) => !weaker.includes(rival));
  const employers = [...weaker.slice(0, RECOMMENDED.weaker), ...stronger.slice(0, RECOMMENDED.stronger)];
  return (today.recommended = dice.shuffled(employers).map((rival) => ({
    rid: rival.role.rid,
    staff_id: dice.pick(staffOf(rival), ({ savvy }) => savvy ** 2 + 1).staff_id,
  })));
}

/** He starts idle at his new company, under a new id. A rival fills the post that he leaves; a player is told. */
export function changeEmployer(staff: Staff, from: Player, to: Player): Staff {
  const { world } = from;
  const post = { ...staff };
  dismiss(from, staff);
  const newcomer = employ(to, { ...staff, staff_id: world.newId() });
  poachesToday(from).lost++;
  if (!world.rivals.includes(from)) tellOfLoss(from, post, { rid: to.role.rid, staff_id: newcomer.staff_id }, to);
  else employAt(from, post.position, seasoned(world.dice, from.role.company_level, 1), { at: post });
  return newcomer;
}

function tellOfLoss(player: Player, { staff_id, family_name, head }: Staff, lead: Lead, { role }: Player): void {
  const record = headhunting(player);
  record.lost = [lead, ...record.lost].slice(0, KEPT_LEAVERS);
  player.push('GResStaffPoachDelete', { staff_id });
  raiseRedPoint(player, RedPointType.StaffPoach);
  sendMail(player, SecretaryType.RStaffPoached, {
    detail: [[MsgRule.StaffName, family_name, head], [MsgRule.RoleId, role.rid], role.nick],
  });
}

/** Whom a rival finds easiest to lure: the least loyal of those in the shops or without a post. */
export const mostRestless = (player: Player): Staff | undefined =>
  staffOf(player)
    .filter(({ position }) => position === StaffPost.IDLE || isOnShopFloor(position))
    .sort((a, b) => a.loyalty_ratio - b.loyalty_ratio)
    .at(0);

/** The tycoon has lost a few people in his time. */
export const poachingShare = share('poaching', [staffShare], (player, { kind, dice }) => {
  if (kind !== 'tycoon') return;
  const poachers = dice.shuffled(player.world.rivals.filter((rival) => !isProtected(rival))).slice(0, 3);
  headhunting(player).lost = poachers.map((rival) => ({
    rid: rival.role.rid,
    staff_id: dice.pick(staffOf(rival)).staff_id,
  }));
});
