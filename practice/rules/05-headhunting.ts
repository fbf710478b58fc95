/*
 * Covers the hunt for other companies' staff: finding and surveying companies, showing the lists
 * of people who may be approached, and the attempt to win one of them over. A survey lasts an hour
 * and opens a company's staff list, while the other two lists come from recommendations and from
 * people the player has lost. An attempt passes its checks, is paid for and is then decided by
 * outbids. Rivals act as well, by striking back after a loss and by taking up the player's
 * recommendations.
 */
import { RedPointType } from '../../src/boot/main/RedPointType.ts';
import { SEATS } from '../../src/contest/replay/battle.ts';
import { CompanySearchKind, PoachType } from '../../src/staff/headhunting/poachTypes.ts';
import { clanOf } from '../clan/membership.ts';
import {
  due,
  happened,
  HOUR,
  MINUTE,
  MoneyEvent,
  on,
  pay,
  type Player,
  refuse,
  rivalsAct,
  table,
  isPartOf,
} from '../kit/index.ts';
import { clearRedPoint } from '../redPoints.ts';
import {
  changeEmployer,
  followUp,
  headhunting,
  isProtected,
  type Lead,
  mostRestless,
  outbids,
  poachesToday,
  recommendedTo,
  runningSurveys,
} from '../staff/poaching.ts';
import { requireRoom, staffOf, StaffPostKind, staffSetting, teamOf } from '../staff/roster.ts';

declare module '../kit/happenings.ts' {
  interface Happenings {
    staffPoachTimes: object;
  }
}

/**
 * Numeric answers that go to refuse in place of a message key.
 */
const [GONE, LOST_ENOUGH, TAKEN_ENOUGH] = [15008, 15058, 15059];
const MOST_FOUND = 30;
/**
 * One fewer than the seats of a contest.
 */
const TEAM_SIZE = SEATS.length - 1;

const companyOf = ({ world }: Player, rid: number): Player => world.playerOf(rid) ?? refuse('refused.noSuchEmployer');

// ── Surveys ────────────────────────────────────────────────────────────────────────────────────────────────────────

on('GReqStaffSearchCompany', ({ search_type, name }, player, { companies }) => {
  const nameOf = (one: Player) => (search_type === CompanySearchKind.Clan ? clanOf(one).clan_name : one.role.nick);
  // An empty name finds nobody rather than everybody, and the player's own company is left out.
  const found = name ? companies.filter((one) => one !== player && isPartOf(nameOf(one), name)) : [];
  const list = found.slice(0, MOST_FOUND).map((one) => {
    const { rid, head, nick: company_name, company_level } = one.role;
    const { clan_name } = clanOf(one);
    return { rid, head, company_name, company_level, clan_name, poach_today_for_all: poachesToday(one).lost };
  });
  return { list };
});

on('GReqStaffCompanySurvey', ({ rids }, player) => {
  // The set makes a company that is named twice cost only one survey.
  for (const rid of new Set(rids)) {
    const target = companyOf(player, rid);
    if (target === player || isProtected(player) || isProtected(target)) refuse('refused.notSurveyed');
    pay(player, { gold: staffSetting('Poach_Company_Survey_Gold') }, MoneyEvent.StaffCompanySurvey);
    // A running survey of the same company is replaced, so paying again restarts its hour instead
    // of adding a second entry or a longer time.
    const others = runningSurveys(player).filter((survey) => survey.rid !== rid);
    headhunting(player).surveys = [{ rid, end_time: player.seconds + HOUR }, ...others];
  }
});

on('GReqStaffCompanySurveyList', (_, player, world) => ({
  list: runningSurveys(player).flatMap((survey) => {
    const company_name = world.playerOf(survey.rid)?.role.nick;
    // A surveyed company that can no longer be found is dropped from the answer.
    return company_name ? { ...survey, company_name } : [];
  }),
}));

function requireSurvey(player: Player, rid: number): void {
  if (!runningSurveys(player).some((survey) => survey.rid === rid)) refuse('refused.surveyOver');
}

// ── The three lists ────────────────────────────────────────────────────────────────────────────────────────────────

on('GReqStaffHunterList', (_, player) => ({ staffs: followUp(player, recommendedTo(player)) }));

on('GReqStaffCompanyScan', ({ rid }, player) => {
  requireSurvey(player, rid);
  // toSorted works on a copy, so the employer's own roster keeps its order.
  const best = staffOf(companyOf(player, rid)).toSorted((a, b) => b.score - a.score);
  return { staffs: best.map((staff) => ({ rid, staff })) };
});

on('GReqStaffJobHoppingList', (_, player) => {
  clearRedPoint(player, RedPointType.StaffPoach);
  return { staffs: followUp(player, headhunting(player).lost) };
});

// ── Poaching ───────────────────────────────────────────────────────────────────────────────────────────────────────

/** The player must have been shown him on the page that he names. */
function requireLead(player: Player, type: PoachType, { rid, staff_id }: Lead): void {
  // A survey covers the whole staff of its company, so the person is not checked here. The
  // poaching handler looks him up in the roster afterwards.
  if (type === PoachType.Surveyed) return requireSurvey(player, rid);
  const leads = type === PoachType.Lost ? headhunting(player).lost : recommendedTo(player);
  if (!leads.some((lead) => lead.rid === rid && lead.staff_id === staff_id)) refuse(GONE);
}

on('GReqStaffPoach', ({ poach_type, staff_id, rid }, player, world) => {
  const [employer, today, hunter] = [companyOf(player, rid), poachesToday(player), headhunting(player)];
  if (isProtected(player)) refuse('staff.opensAtLevel', staffSetting('Poach_Protect_Level'));
  requireLead(player, poach_type, { rid, staff_id });
  // A lead can outlive the employment it points to, so the person must still be with the named
  // employer.
  const staff = staffOf(employer).find((one) => one.staff_id === staff_id) ?? refuse(GONE);
  requireRoom(player);
  if (hunter.restsUntil > player.seconds) refuse('poach.resting');
  if (teamOf(player, StaffPostKind.Contest).length < TEAM_SIZE) refuse('refused.poachNeedsTeam');
  // This limit counts what the employer has lost today, whoever took them, while the next one
  // counts the player's own wins from this employer.
  if (poachesToday(employer).lost >= staffSetting('Poach_Protect_For_All')) refuse(LOST_ENOUGH);
  // wonFrom holds a company's rid once for each win, so [7, 9, 7] means two wins from company 7.
  const wonBefore = today.wonFrom.filter((one) => one === rid).length;
  // One's own people may always be asked back.
  if (poach_type !== PoachType.Lost && wonBefore >= staffSetting('Poach_Protect_For_Role')) refuse(TAKEN_ENOUGH);

  const { NeedSilver, NeedTime } = table('StaffPoach').find(({ StaffLevel }) => StaffLevel === staff.level)!;
  // The silver, the rest and the try are spent before the bids are compared, so a failed attempt
  // costs as much as a successful one.
  pay(player, { silver: NeedSilver }, MoneyEvent.StaffPoach);
  hunter.restsUntil = player.seconds + NeedTime;
  today.tries++;
  happened(player, 'staffPoachTimes', {});
  const answer = { old_staff_id: staff_id, rid, old_role_head: employer.role.head, old_role_name: employer.role.nick };
  // A failed attempt is still a normal answer, recognised by the absence of new_staff.
  if (!outbids(player, employer)) return answer;

  today.wonFrom.push(rid);
  // Winning one's own people back ends the feud.
  if (world.isLively && world.rivals.includes(employer) && poach_type !== PoachType.Lost) {
    // Only the rid is carried along; the people involved are looked up when the delay of two to
    // four minutes is over.
    strikesBack.after(player, world.dice.between(2, 4) * MINUTE, { rid });
  }
  return { ...answer, new_staff: changeEmployer(staff, employer, player) };
});

const strikesBack = due('rival-poaches', (player, { rid }: { rid: number }) => {
  const [rival, staff] = [player.world.playerOf(rid), mostRestless(player)];
  // Conditions may have changed since the strike was scheduled. It comes to nothing if the rival
  // is gone, there is nobody to take or the player has reached the day's limit of losses.
  const isSpared = poachesToday(player).lost >= staffSetting('Poach_Protect_For_All');
  if (rival && staff && !isSpared) changeEmployer(staff, player, rival);
});

/** Others read the recommendations too. */
rivalsAct('rivals-headhunt', 30 * MINUTE, (rival, player) => {
  // Reads the recommendations already stored for today without drawing new ones, so a player who
  // has none loses nobody here.
  const last = followUp(player, poachesToday(player).recommended ?? []).at(-1);
  // A rival does not take someone who already works for him.
  if (last && last.rid !== rival.role.rid) changeEmployer(last.staff, companyOf(player, last.rid), rival);
});
