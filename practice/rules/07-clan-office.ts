// What a clan's officers decide: posts, rights, words, emblem and level.
import { RedPointType } from '../../src/boot/main/RedPointType.ts';
import { ClanCashEvent, ClanPosition, ClanRight, mayExpel, PostChange } from '../../src/core/shared/clanTypes.ts';
import { SecretaryType } from '../../src/core/shared/SecretaryType.ts';
import {
  bookCash,
  type Clan,
  clanLevelRow,
  clanSetting,
  fellowOf,
  findClan,
  hasPlayedYesterday,
  lastSeen,
  membersOf,
  ownClan,
  presidentOf,
  requirePost,
  requireRight,
  spendCash,
} from '../clan/clans.ts';
import { membership } from '../clan/membership.ts';
import {
  appoint,
  expel,
  Occasion,
  relabel,
  remind,
  remindFellows,
  tellChanged,
  tellFellows,
  writeOn,
  writeTo,
} from '../clan/posts.ts';
import {
  corner,
  dayOf,
  due,
  every,
  give,
  incomeToTell,
  kindOf,
  MINUTE,
  MoneyEvent,
  MsgRule,
  named,
  on,
  pay,
  type Player,
  refuse,
  sendMail,
  table,
  tried,
  when,
} from '../kit/index.ts';
import { clearRedPoint, raiseRedPoint } from '../redPoints.ts';

/**
 * A lower number is a higher post; the comparisons below depend on that order.
 */
const { President, VicePresident, Director, Member } = ClanPosition;
const TEXT = { postTaken: 310006, impeached: 306581, sameEmblem: 300524, topLevel: 300641, topTitle: 300729 };
const COMPANY_TOO_SMALL = 320682;
const EMBLEMS = 9;
const AUTO_MAILS = 4;

const othersIn = (clan: Clan, player: Player): Player[] =>
  membersOf(player.world, clan).filter((member) => member !== player);

// ── Posts ──

function hasRoomAs(post: ClanPosition, clan: Clan, { world }: Player): boolean {
  // Only these two posts are limited by the clan's level. With a DirectorNumber of 3 and three
  // directors in office, a fourth finds no room.
  if (post !== VicePresident && post !== Director) return true;
  const holders = membersOf(world, clan).filter((member) => membership(member).position === post);
  return holders.length < clanLevelRow(clan)[post === Director ? 'DirectorNumber' : 'VicePresidentNumber'];
}

function givePost(member: Player, post: ClanPosition): void {
  // Has to be worked out before appoint, while membership still shows the old post. Being given
  // the same post again counts as a demotion here, since the comparison is strict.
  const news = post < membership(member).position ? SecretaryType.RClanPromoted : SecretaryType.RClanDemoted;
  remind(member, news, [MsgRule.ClanPosition, post]);
  appoint(member, post);
  if (post === VicePresident) remindFellows(member, SecretaryType.RClanViceChairChange);
  writeOn(post === Member ? Occasion.Dismissed : Occasion.Appointed, ownClan(member), member);
  member.push('GResClanSendMessage', { rid: member.role.rid, state: post });
}

/** Who was about lately gets back a part of what he gave. */
function throwOut(officer: Player, member: Player, why?: string): void {
  // Two separate checks: the officer needs the right to expel, and his post must also allow him to
  // expel this particular member.
  const clan = requireRight(officer, ClanRight.Expel);
  if (!mayExpel(membership(officer).position, membership(member).position)) refuse('refused.clanPost');
  const isLongGone = member.seconds - lastSeen(member) > clanSetting('Break_UpperLimit');
  // The setting is in thousandths: with 300, a member who donated 50000 gets back 15000. Fractions
  // are dropped.
  const cash = Math.floor((membership(member).donate * clanSetting('Fire_Member_Need_Storage_Percent')) / 1000);
  // Without a refund to pay, or after too long an absence, the member is still expelled below.
  if (cash && !isLongGone) {
    // The clan is charged before the member is paid, so a charge that fails stops the payment and
    // the expulsion as well.
    spendCash(officer.world, clan, ClanCashEvent.Refund, cash, member.role.nick);
    give(member, { cash }, MoneyEvent.ClanExpelCashback);
    remind(member, SecretaryType.MClanBeKickedCashBack, [MsgRule.ClanId, clan.id], clan.name, cash);
  }
  expel(member, why);
}

on('GReqClanMemberFunction', ({ rid, state }, player) => {
  const member = fellowOf(player, rid);
  const isParting = state === PostChange.President || state === PostChange.Expel;
  // During an impeachment the president can neither hand over his post nor expel anybody. Other
  // officers with the right to expel are not held back by this.
  if (isParting && ownClan(player).impeachment && membership(player).position === President) refuse(TEXT.impeached);
  // Leaves before requirePost, because expelling depends on a right that officers below the
  // president can have.
  if (state === PostChange.Expel) return throwOut(player, member);
  const clan = requirePost(player, President);
  // A numeric enum also has its values as keys, so the test with "in" accepts the number of a
  // post.
  if (member === player || !(state in ClanPosition)) refuse('refused.clanInput');
  if (!hasRoomAs(state, clan, player)) refuse(TEXT.postTaken);
  givePost(member, state);
});

on('GReqSetClanPermission', ({ vice_president_permission, director_permission }, player) => {
  // requirePost is evaluated as the argument, so the check comes before anything is written to the
  // clan.
  Object.assign(requirePost(player, President), { vice_president_permission, director_permission });
  tellFellows(player);
});

// ── Words ──

function limited(words: string | null, setting: string, mayBeEmpty = false): string {
  // Null counts as empty: it becomes '' where empty words are allowed and is refused elsewhere.
  // The result is therefore a string in every case.
  const isFit = (mayBeEmpty || words) && (words ?? '').length <= clanSetting(setting);
  return isFit ? (words ?? '') : refuse('refused.clanInput');
}

on('GReqClanNoticeSetting', ({ inside_notice, out_notice }, player) => {
  const clan = requirePost(player, VicePresident);
  clan.inside_notice = limited(inside_notice, 'Announcement_Content_Num', true);
  clan.out_notice = limited(out_notice, 'Announcement_Content_Num', true);
});

on('GReqEditClanQQNumber', ({ qq_number }, player) => void (requirePost(player, VicePresident).qq_number = qq_number));

on('GReqClanRulesList', (_, player) => {
  clearRedPoint(player, RedPointType.ClanRules);
  return { list: ownClan(player).rules };
});

on('GReqEditClanRules', ({ list }, player) => {
  const clan = requirePost(player, VicePresident);
  if (list.length > clanSetting('Clan_Regulation_Num')) refuse('refused.clanInput');
  // The whole new list is built before it is assigned, so one rule that is empty or too long
  // leaves the old rules in place.
  clan.rules = list.map(({ rule }) => ({ rule: limited(rule, 'Clan_Regulation_Content_Num') }));
  for (const member of othersIn(clan, player)) raiseRedPoint(member, RedPointType.ClanRules);
});

when('clanJoined', (player) => {
  if (ownClan(player).rules.length && player.line) raiseRedPoint(player, RedPointType.ClanRules);
});

on('GReqClanEmail', ({ title, content }, player, world) => {
  // Both texts are checked before the first mail goes out, so a refusal cannot leave some members
  // with a mail and others without.
  const [heading, words] = [limited(title, 'Email_Title_Num'), limited(content, 'Email_Content_Num')];
  for (const member of membersOf(world, requireRight(player, ClanRight.Mail))) writeTo(member, heading, words, player);
});

on('GReqClanAutoMailList', (_, player) => ({ list: requireRight(player, ClanRight.Mail).autoMails }));

on('GReqEditClanAutoMail', ({ list }, player) => {
  // Entries beyond the limit are cut off without a refusal, and before their texts are checked.
  // Among those that stay, an empty or overlong text refuses the whole change.
  requireRight(player, ClanRight.Mail).autoMails = list
    .slice(0, AUTO_MAILS)
    .map(({ type, mail, auto }) => ({ type, auto, mail: limited(mail, 'Email_Content_Num') }));
});

on('GReqChangeClanHead', ({ head_id }, player) => {
  const clan = requirePost(player, President);
  // Written as a negated range so that a value that is not a number fails too.
  if (head_id === clan.head || !(head_id >= 1 && head_id <= EMBLEMS)) refuse(TEXT.sameEmblem);
  // The count is compared before it goes up: with a setting of 1, the first change sees 0 and is
  // free, the second sees 1 and costs gold.
  const isFree = clan.headChanges++ < clanSetting('Icon_Change_Free_Times');
  if (!isFree) pay(player, { gold: clanSetting('Icon_Change_Need_Gold') }, MoneyEvent.ClanEmblem);
  clan.head = head_id;
  relabel(player, clan);
});

// ── Level and title ──

function upgrade(officer: Player): void {
  const clan = requireRight(officer, ClanRight.Upgrade);
  // The level serves directly as the index of the next row: a clan at level 3 reads index 3, the
  // row of level 4. This needs the rows in order from level 1; past the last one the clan is at
  // the top.
  const next = table('ClanLevel')[clan.level] ?? refuse(TEXT.topLevel);
  spendCash(officer.world, clan, ClanCashEvent.Upgrade, next.UpgradeClanCash, officer.role.nick);
  const new_clan_level = ++clan.level;
  // Read after the level has gone up. The officer gets the push with it, the others a reminder
  // instead.
  const expected_income_info = { expected_income: incomeToTell(officer) };
  officer.push('GResEIClanUpgrade', { expected_income_info, new_clan_level });
  for (const member of othersIn(clan, officer)) remind(member, SecretaryType.RClanUpgrade, new_clan_level);
  tellFellows(officer);
}

on('GReqClanUpgrade', (_, player) => upgrade(player));

on('GReqClanUpgradeTitle', (_, player) => {
  ownClan(player);
  // Same indexing as for the clan's level: the current title level points at the row of the next
  // one.
  const next = table('ClanHonorLevel')[membership(player).member_level] ?? refuse(TEXT.topTitle);
  if (player.role.company_level < next.UpgardeCompanyLevel) refuse(COMPANY_TOO_SMALL);
  pay(player, { personalCash: next.UpgradePersonalCash }, MoneyEvent.ClanUpgradeTitle);
  membership(player).member_level++;
});

// ── Rivals who preside ──

const lastGift = corner('clan-last-gift', () => ({ time: 0, reminded: 0 }));

/** His clan, if a rival leads it who cares. */
function watchfulClan(player: Player): Clan | undefined {
  // Undefined here switches off what a rival president does: his thanks, his welcome and his
  // reminders of dues.
  const clan = player.world.isLively ? findClan(player.world, membership(player).clan_id) : undefined;
  return clan && !clan.isNeglected && kindOf(presidentOf(player.world, clan)!) === 'rival' ? clan : undefined;
}

const thanked = due('clan-thanks', (player) => {
  const clan = watchfulClan(player);
  if (!clan) return;
  // An upgrade can be refused, for instance at the top level; tried keeps that from stopping the
  // promotion below.
  tried(() => upgrade(presidentOf(player.world, clan)!));
  // Who is vice president or higher already is left as he is, since a lower number is a higher
  // post.
  if (membership(player).position <= VicePresident) return;
  if (hasRoomAs(VicePresident, clan, player)) givePost(player, VicePresident);
});

when('money', (player, { reason, change }) => {
  if (reason !== MoneyEvent.ClanDonation) return;
  // Any donation counts as a gift for the dues, however small and whoever presides. Only the
  // thanks below depend on the size.
  lastGift(player).time = player.seconds;
  const clan = watchfulClan(player);
  // A donation is a negative change, hence the sign. With a DailyIncomeLimit of 1000, giving 250
  // or more earns thanks.
  if (clan && -change >= clanLevelRow(clan).DailyIncomeLimit / 4) thanked.after(player, MINUTE / 2, {});
});

/**
 * Called at login and then every minute, so the stored time stays close to the last moment the
 * member was there.
 */
const noteSeen = (player: Player): void => void (membership(player).seen = player.seconds);
when('login', noteSeen);
every('clan-seen', MINUTE, noteSeen);

when('clanJoined', (player) => {
  const clan = watchfulClan(player);
  if (clan) writeTo(player, named('clanDues.subject'), named('clanDues.asked'), presidentOf(player.world, clan));
});

// Who has played for a day and given nothing by its end is reminded; the second time running he has to go. Days away do
// not count, nor does the first one.
when('newDay', (player) => {
  const clan = watchfulClan(player);
  if (!clan || !hasPlayedYesterday(player)) return;
  const [gift, president] = [lastGift(player), presidentOf(player.world, clan)!];
  // Who has come to preside by a vote gives everybody a day too.
  const excused = Math.max(gift.time, membership(player).join_time, clan.lastImpeachment);
  // The day after the excuse is still left in full: with the last gift on day 10, nothing happens
  // as day 11 begins, and the reminder comes as day 12 begins.
  if (dayOf(excused) >= dayOf(player.seconds) - 1) return;
  // A reminder older than the last excuse belongs to an earlier lapse. Reminded on day 12 after a
  // gift on day 10, the player goes on day 13 if he still gave nothing; a gift in between starts
  // the count again.
  if (gift.reminded < excused) {
    gift.reminded = player.seconds;
    return writeTo(player, named('clanDues.reminderSubject'), named('clanDues.reminder'), president);
  }
  const why = named('clanDues.missed');
  // throwOut can be refused, for want of the right to expel for example. The member then goes all
  // the same, but without the refund.
  if (!tried(() => throwOut(president, player, why))) expel(player, why);
});

// ── Upkeep: after the dues, so that who has to go is not asked for it any more ──

// Only a clan with a player in it pays, once a day however many there are: the others have nobody to refill it.
when('newDay', (player) => {
  const clan = kindOf(player) !== 'rival' && findClan(player.world, membership(player).clan_id);
  // The day is stored on the clan, so of two players in one clan the first whose day begins brings
  // the upkeep about and the second returns here.
  if (!clan || clan.upkeepDay >= dayOf(player.seconds)) return;
  clan.upkeepDay = dayOf(player.seconds);
  // bookCash takes a signed amount, so the cost is negated.
  bookCash(player.world, clan, ClanCashEvent.Upkeep, -clanLevelRow(clan).MaintenanceCost);
  const detail = [clanLevelRow(clan).MaintenanceCost];
  sendMail(player, SecretaryType.RClanMaintainCost, { detail, replacesUnread: true });
  tellChanged(membersOf(player.world, clan));
});
