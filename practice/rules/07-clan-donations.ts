// Cash into the clan, and from there into its skills; contribution back out as silver.
import { RedPointType } from '../../src/boot/main/RedPointType.ts';
import { CASH_UNIT, dailyDonationLimit, donationPoints, silverOf } from '../../src/clan/economy/formulas.ts';
import { ClanConfig } from '../../src/clan/model/ClanConfig.ts';
import {
  ClanCashEvent,
  ClanDonationLogType,
  ClanPosition,
  ClanRight,
  ClanSkillType,
  PostChange,
} from '../../src/core/shared/clanTypes.ts';
import {
  bookCash,
  type Clan,
  clanLevelRow,
  clanSetting,
  findClan,
  membersOf,
  ownClan,
  requireRight,
  skillRow,
  spendCash,
} from '../clan/clans.ts';
import { lastExchange } from '../clan/exchange.ts';
import { clanToday, membership } from '../clan/membership.ts';
import { clanShare } from '../clan/share.ts';
import { treasury, withLine, writeLog } from '../clan/treasury.ts';
import { cooldownLeft, departmentOf, DepartmentType, startCooldown, yieldOf } from '../company/departments.ts';
import {
  daily,
  give,
  happened,
  MINUTE,
  MoneyEvent,
  on,
  pay,
  type Player,
  refuse,
  rivalsAct,
  settingIn,
  share,
  table,
  when,
} from '../kit/index.ts';
import { clearRedPoint, raiseRedPoint } from '../redPoints.ts';
import { skillValue } from '../role/standing.ts';
import { addsStaffScore } from '../staff/roster.ts';

/**
 * Takes members' cash into the clan and turns it into contribution, spends the clan's cash on
 * skills, and changes contribution into silver. A donation is checked, paid and then credited;
 * promote comes last because it reads the totals and the level that credit has just set. Rivals'
 * timed gifts enter at credit, past the checks and the payment. The silver side rests on
 * canExchange, which decides both whether the request is granted and whether the red point is lit.
 */
declare module '../kit/happenings.ts' {
  interface Happenings {
    /** `count` is the contribution earned. */
    clanDonation: { count: number; cash: number };
    exchangeSilverNum: object;
  }
}

const REFUSED = {
  limit: 'refused.clanDonationLimit',
  amount: 'refused.clanAmount',
  skill: 'refused.clanSkillCapped',
} as const;
const SILVER_MANAGEMENT = 9;
const EXCHANGES_A_DAY = 2;
/** The least contribution that can be exchanged. */
const LEAST_EXCHANGED = 10;

// ── Cash ─────────────────────────────────────────────────────────────────────────────────────────────────────────

/** Gives the contribution earned. A member's level goes by how much he has given of his part of the clan's next level. */
function credit(giver: Player, clan: Clan, cash: number): number {
  const [own, row] = [membership(giver), clanLevelRow(clan)];
  const points = donationPoints(cash, row.DonateRate);
  own.donate += cash;
  own.donation_num += points;
  // This daily sum is what the next donation's limit is reduced by.
  clanToday(giver).donated += cash;
  // The row at index clan.level is the next level's; at the last level the clan's own row stands
  // in. With 1,000,000 to raise and 20 places, a part is 50,000.
  const part = (table('ClanLevel')[clan.level] ?? row).UpgradeClanCash / row.MemberNumber;
  // DonatePercent is in thousandths of a part: with a part of 50,000, a row of 500 is reached at
  // 25,000 given. The last row that fits wins, so the table must rise, and its first row must fit
  // even the smallest gift or there is no type to read.
  own.donate_level = table('ClanDonateAddition').findLast(
    ({ DonatePercent }) => 1000 * own.donate >= DonatePercent * part,
  )!.type;
  bookCash(giver.world, clan, ClanCashEvent.Donation, cash, giver.role.nick);
  writeLog(clan, ClanDonationLogType.LOG_TYPE_GOLD, giver, 0, cash);
  return points;
}

/** A member at the top level takes a free director's place, or that of the director who has given least. */
function promote(giver: Player, clan: Clan): { promote_director: number; demote_rid: number } {
  const own = membership(giver);
  // Sorted from the greatest giver to the least, so that the last entry is the one who may have to
  // yield.
  const directors = membersOf(giver.world, clan)
    .filter((member) => membership(member).position === ClanPosition.Director)
    .sort((a, b) => membership(b).donate - membership(a).donate);
  // Somebody has to yield only when the directors' places are full; otherwise last stays undefined
  // and a free place is taken.
  const last = directors.length >= clanLevelRow(clan).DirectorNumber ? directors.at(-1) : undefined;
  const isTop = own.donate_level === table('ClanDonateAddition').at(-1)!.type;
  // A tie leaves the director in his place: the member must have given strictly more. Two zeros
  // tell the client that no post has changed.
  if (own.position !== ClanPosition.Member || !isTop || (last && membership(last).donate >= own.donate)) {
    return { promote_director: 0, demote_rid: 0 };
  }
  own.position = ClanPosition.Director;
  if (last) membership(last).position = ClanPosition.Member;
  last?.push('GResClanSendMessage', { rid: last.role.rid, state: PostChange.Dismiss });
  return { promote_director: 1, demote_rid: last?.role.rid ?? 0 };
}

on('GReqClanDonation', ({ number }, player) => {
  const clan = ownClan(player);
  const cash = number * CASH_UNIT;
  const { DailyIncomeLimit, DonateMinPerTimes } = clanLevelRow(clan);
  const raise = skillRow(clan, ClanSkillType.ClanDonate).DonateLimitAdd;
  // What is left of today's limit, once the skill's raise is added and today's gifts are taken
  // off.
  const left = dailyDonationLimit(DailyIncomeLimit, raise, ClanConfig.ClanDonateSubNumber) - clanToday(player).donated;
  if (cash > left) refuse(REFUSED.limit);
  // The rate is in thousandths: at 500, a member with 1,000,000 may give 500,000 and one CASH_UNIT
  // more.
  const rate = settingIn('SystemScroll', 'Clan_Donate_Max_Rate');
  // The client rounds up to a whole unit.
  const most = (player.role.cash * rate) / 1000 + CASH_UNIT;
  // The lower bound gives way to a small remainder: with 30,000 left of the day's limit and a
  // minimum of 50,000, a gift of 30,000 still passes.
  if (cash <= 0 || cash < Math.min(left, DonateMinPerTimes) || cash > most) refuse(REFUSED.amount);
  // Payment comes before credit, so that a payment that fails leaves no contribution behind.
  pay(player, { cash }, MoneyEvent.ClanDonation);
  happened(player, 'clanDonation', { count: credit(player, clan, cash), cash });
  lightExchange(player);
  return { number, donate_level: membership(player).donate_level, ...promote(player, clan) };
});

on('GReqClanAllLog', ({ type }, player, world) => ({
  type,
  log: treasury(world, ownClan(player)).logs[type as ClanDonationLogType] ?? [],
}));

share('clan-donations', [clanShare], (player, { kind, dice }) => {
  if (kind === 'complete') return;
  const clan = ownClan(player);
  // The seeded gift is taken as a part of what the member has already given in all, so it cannot
  // exceed donate, and donate is not raised again.
  const cash = Math.min(membership(player).donate, dice.between(5, 90) * CASH_UNIT);
  clanToday(player).donated += cash;
  bookCash(player.world, clan, ClanCashEvent.Donation, cash, player.role.nick);
  writeLog(clan, ClanDonationLogType.LOG_TYPE_GOLD, player, 0, cash);
  if (membership(player).position === ClanPosition.President) logSkill(player, ClanSkillType.TalkFight, 300_000);
});

rivalsAct('clan-donations', 3 * MINUTE, (_, player) => {
  const { world } = player;
  const clan = findClan(world, membership(player).clan_id);
  // Only rivals are drawn, so no gift is ever booked in the name of a player who did not make it.
  // The list may be empty, and then nothing is picked.
  const givers = clan ? membersOf(world, clan).filter((member) => world.rivals.includes(member)) : [];
  // The gift grows with the clan: at level 3 it lies between 6 and 18 units. Nothing is taken from
  // the rival's own cash.
  if (clan && givers.length) credit(world.dice.pick(givers), clan, world.dice.between(2, 6) * clan.level * CASH_UNIT);
});

// ── Skills ───────────────────────────────────────────────────────────────────────────────────────────────────────

function logSkill(player: Player, type: number, donate_num: number): void {
  const { skillLogs } = treasury(player.world, ownClan(player));
  const { rid, nick } = player.role;
  skillLogs[type] = withLine(skillLogs[type] ?? [], { rid, nick, time: player.seconds, donate_num });
}

on('GReqClanSkillUP', ({ type, money }, player, world) => {
  const clan = requireRight(player, ClanRight.Skills);
  // Skill types count from 1 and the list from 0, so type 1 is at index 0. A type with no entry is
  // refused.
  const skill = clan.skills[type - 1] ?? refuse(REFUSED.skill);
  const next = table('ClanSkill').find(({ Type, Level }) => Type === type && Level === skill.skill_level + 1);
  if (!next || next.NeedClanLevel > clan.level) refuse(REFUSED.skill);
  // Money may not overshoot the level's cost: with progress 700 of 1,000, at most 300 is taken.
  // Progress therefore lands exactly on the cost, which the equality test below relies on.
  if (money < 1 || skill.progress + money > next.UpgradeCost) refuse(REFUSED.amount);
  // The clan's cash is spent before the skill moves, so that a failed spending leaves progress as
  // it was.
  spendCash(world, clan, ClanCashEvent.Skill, money, player.role.nick, type);
  skill.progress += money;
  // Progress starts again from zero, so one request raises a skill by one level at most.
  if (skill.progress === next.UpgradeCost) Object.assign(skill, { skill_level: next.Level, progress: 0 });
  clanToday(player).intoSkills += money;
  logSkill(player, type, money);
  return {};
});

on('GReqClanSkillDonateLog', ({ type }, player, world) => ({
  log: treasury(world, ownClan(player)).skillLogs[type] ?? [],
}));

addsStaffScore((player, inContest) => {
  // Outside a contest, or without a clan, this is falsy and the score added is 0.
  const clan = inContest && findClan(player.world, membership(player).clan_id);
  return clan ? skillRow(clan, ClanSkillType.TalkFight).PkTeamAdd : 0;
});

// ── Silver ───────────────────────────────────────────────────────────────────────────────────────────────────────

const exchangesToday = daily('silver-exchanges', () => ({ count: 0 }));

/** A clan's cap holds for a day, and for all its members together. */
const silverToday = daily('clan-silver', () => ({ silver: 0 }));

/**
 * Silver is counted per member and summed over those who belong to the clan now, so the total
 * shifts when somebody joins or leaves during the day.
 */
const handedOut = (player: Player): number =>
  membersOf(player.world, ownClan(player)).reduce((sum, member) => sum + silverToday(member).silver, 0);

/**
 * With a skill value of 1 and two exchanges made, 2 + 1 - 2 leaves one.
 */
const exchangesLeft = (player: Player): number =>
  EXCHANGES_A_DAY + skillValue(player, SILVER_MANAGEMENT) - exchangesToday(player).count;

const capacityFor = (player: Player): number =>
  Math.max(0, clanLevelRow(ownClan(player)).SilverNum - handedOut(player));

/**
 * The cooldown is not part of this test; the exchange request checks it separately.
 */
const canExchange = (player: Player): boolean =>
  membership(player).donation_num >= LEAST_EXCHANGED && exchangesLeft(player) > 0 && capacityFor(player) > 0;

function lightExchange(player: Player): void {
  // Membership is tested first because canExchange looks up the player's own clan, and this also
  // runs at each new day for players who may have none.
  if (membership(player).clan_id && canExchange(player)) raiseRedPoint(player, RedPointType.ClanSilverExchange);
}

when('newDay', lightExchange);

on('GReqClanSilverExchangeUI', (_, player) => ({
  number: exchangesLeft(player),
  donation_num: LEAST_EXCHANGED,
  silver_num: handedOut(player),
  residue_donation: membership(player).donation_num,
  operation_time: departmentOf(player, DepartmentType.Finance).operation_time,
}));

on('GReqClanSilverExchange', (_, player) => {
  ownClan(player);
  if (!canExchange(player) || cooldownLeft(player, DepartmentType.Finance)) refuse('refused.clanExchange');
  const own = membership(player);
  const { total: silver } = silverOf({
    donation: own.donation_num,
    proportion: clanSetting('Silver_Exchange_Proportion'),
    departmentSilver: yieldOf(player, DepartmentType.Finance).GetSilverNum,
    coefficient: clanSetting('Silver_Exchange_Coefficient'),
    capacity: capacityFor(player),
  });
  // The contribution used is worked back from the silver granted and rounded up: at a proportion
  // of 300, 100 silver uses 334. Should that come to more than the member has, the next line stops
  // at zero.
  const used = Math.ceil((silver * 1000) / clanSetting('Silver_Exchange_Proportion'));
  own.donation_num = Math.max(0, own.donation_num - used);
  give(player, { silver }, MoneyEvent.ClanSilverExchange);
  lastExchange(player).silver = silver;
  // The silver and the count are booked before the tests below, which read both to decide on the
  // cooldown and the red point.
  silverToday(player).silver += silver;
  exchangesToday(player).count++;
  // After the day's last exchange no cooldown is started, as there is nothing left for it to hold
  // back.
  if (exchangesLeft(player) > 0) startCooldown(player, DepartmentType.Finance, clanSetting('Silver_Exchange_CD'));
  if (!canExchange(player)) clearRedPoint(player, RedPointType.ClanSilverExchange);
  happened(player, 'exchangeSilverNum', {});
  return {};
});
