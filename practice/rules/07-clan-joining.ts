// Finding, founding, joining and leaving a clan.
import { RedPointType } from '../../src/boot/main/RedPointType.ts';
import { ClanAdmission, ClanJoinDelay, ClanPosition, ClanRight } from '../../src/core/shared/clanTypes.ts';
import {
  type Clan,
  clans,
  clanSetting,
  findClan,
  headcountOf,
  holdsRight,
  isFull,
  lastSeen,
  livingClans,
  membersOf,
  newClan,
  placesIn,
  presidentOf,
  requirePost,
  requireRight,
} from '../clan/clans.ts';
import { membership } from '../clan/membership.ts';
import { enrol, leave, relabel, remind, tellChanged } from '../clan/posts.ts';
import { marketValue } from '../company/holders.ts';
import { ItemId } from '../../src/core/shared/itemTypes.ts';
import { SecretaryType } from '../../src/core/shared/SecretaryType.ts';
import { takeNamed } from '../items/uses.ts';
import {
  due,
  HOUR,
  incomeOf,
  incomeToTell,
  isSameName,
  kindOf,
  MINUTE,
  MoneyEvent,
  MsgRule,
  named,
  on,
  pageOf,
  pay,
  type Player,
  refuse,
  rivalsAct,
  type World,
} from '../kit/index.ts';
import { translated } from '../kit/texts.ts';
import { clearRedPoint, raiseRedPoint } from '../redPoints.ts';
import { wornFrame } from '../role/frames.ts';

/**
 * Lists and searches clans, founds and renames them, and moves people in and out. A request to
 * join is turned away by a closed clan and enrolled at once by an open one; otherwise it waits as
 * a rid in clan.applicants. From there an officer's answer or the timer for an absent president
 * leads to admit, which first takes the applicant out of any clan he is in. Rivals come through
 * knock, which applies the same admission settings. Room in the clan is tested again when a
 * waiting applicant is taken, since it may have filled up meanwhile.
 */
const PAGE = 6;
/** From so many clans on, founding another costs the dearer price. */
const CLANS_AT_USUAL_PRICE = 16;
/**
 * Two to sixteen Chinese characters, Latin letters, digits or dots; spaces do not pass.
 */
const NAME = /^[\u4E00-\u9FA5A-Za-z0-9.]{2,16}$/;
const SUGGESTED_NAMES = 8;
const MOST_APPLICANTS = 6;
const [TOO_SMALL_TO_JOIN, TOO_SMALL_TO_FOUND, NO_SUCH_CLAN] = [310014, 300382, 742030];
const ACCEPT = 1;

/**
 * With 15 living clans the usual price still holds; with 16 it does not.
 */
const canCreate = (world: World): boolean => livingClans(world).length < CLANS_AT_USUAL_PRICE;
const byRank = (world: World): Clan[] => livingClans(world).sort((a, b) => b.level - a.level);

function listingOf(world: World, clan: Clan) {
  // The clan must have a president here, which is why the query for a single clan tests for one
  // before calling this.
  const { rid, nick } = presidentOf(world, clan)!.role;
  const { id, head, name, level, verify_type, skills } = clan;
  const size = { num_people: headcountOf(world, clan), member_max: placesIn(clan) };
  return { clan_id: id, head_id: head, clan_name: name, level, verify_type, rid, nick, list: skills, ...size };
}

on('GReqClanList', ({ current_num }, _, world) => {
  const all = byRank(world);
  // The client counts pages from 1, pageOf from 0.
  const list = pageOf(all, current_num - 1, PAGE).list.map((clan) => listingOf(world, clan));
  return { list, total: all.length, can_create: canCreate(world) };
});

on('GReqClanSearch', ({ clan_name }, player, world) => {
  const language = player.line?.language ?? 'Cn';
  const wanted = (clan_name ?? '').toLowerCase();
  // The search runs over the name as the player's language shows it, without regard to case. An
  // empty search matches every living clan.
  const found = byRank(world).filter(({ name }) => translated(name, language).toLowerCase().includes(wanted));
  return { list: found.map((clan) => listingOf(world, clan)) };
});

on('GReqClanQuery', ({ clan_id }, _, world) => {
  const clan = findClan(world, clan_id);
  if (!clan || !presidentOf(world, clan)) return {};
  const { rid, nick, level, num_people, member_max } = listingOf(world, clan);
  const face = { name: clan.name, clan_head: clan.head, out_notice: clan.out_notice };
  return { rid, nick, level, num_people, max_member: member_max, ...face };
});

// ── Founding ──

const isTaken = (world: World, name: string): boolean => livingClans(world).some((one) => isSameName(one.name, name));

function checkedName(world: World, name: string | null): string {
  if (!name || !NAME.test(name)) refuse('refused.oddName');
  // The clan's own present name counts as taken too, so renaming a clan to what it is already
  // called is refused.
  return isTaken(world, name) ? refuse('refused.clanName') : name;
}

on('GReqClanName', (_, __, world) => ({ clan_name: named(`clanName.${world.dice.between(1, SUGGESTED_NAMES)}`) }));

on('GReqCreateClan', ({ clan_name, qq_number, is_expensive }, player, world) => {
  const level = clanSetting('Clan_Found_Need_Level');
  if (membership(player).clan_id) refuse('refused.clanMember');
  if (player.role.company_level < level) refuse(TOO_SMALL_TO_FOUND, level);
  // The dearer price is accepted at any number of clans; only the usual one is closed from the
  // sixteenth on.
  if (!is_expensive && !canCreate(world)) refuse('refused.clanPrice');
  // The name is checked while the clan is being built, before any gold is taken.
  const clan = { ...newClan(world.newId(), checkedName(world, clan_name), world.seconds), qq_number };
  const gold = clanSetting(is_expensive ? 'Build_Clan_Num_Limit_Create_Need_Gold' : 'Create_Gold');
  // Paid before the clan enters the list, so that a failed payment leaves no clan without a
  // founder.
  pay(player, { gold }, MoneyEvent.ClanBuilding);
  clans(world).list.push(clan);
  enrol(player, clan, ClanPosition.President);
  player.pushFirst('GResEIClanCreate', { expected_income_info: { expected_income: incomeToTell(player) } });
  if (world.isLively) firstApplicants.after(player, MINUTE / 4, {});
  return { clan_id: clan.id };
});

on('GReqClanChangeNameCard', ({ item_id, expire_time, nick }, player, world) => {
  if (item_id !== ItemId.ClanRename) refuse('refused.itemNoUse');
  if (membership(player).position !== ClanPosition.President) refuse('refused.headsNothing');
  const clan = requirePost(player, ClanPosition.President);
  // A refused name stops here, before the card is used up.
  clan.name = checkedName(world, nick);
  takeNamed(player, item_id, expire_time, 1);
  relabel(player, clan);
  const others = membersOf(world, clan).filter((member) => member !== player);
  // The one who renamed the clan knows it already, so only the others are reminded.
  for (const member of others) remind(member, SecretaryType.MClanChangeName, [MsgRule.ClanId, clan.id], clan.name);
  return { success: 0 };
});

// ── Joining and leaving ──

/** While no player presides in person, the officers take everybody a minute later. */
const accepted = due('clan-accepts', (player, { clan_id }: { clan_id: number }) => {
  const clan = findClan(player.world, clan_id);
  // A minute has passed since the request: the clan may be gone or full, or an officer may have
  // answered and removed the applicant.
  if (clan?.applicants.includes(player.role.rid) && !isFull(player.world, clan)) admit(player, clan);
});

function admit(applicant: Player, clan: Clan): void {
  // The old clan is left before the new one is entered, so that nobody belongs to two at once.
  if (membership(applicant).clan_id) leave(applicant);
  enrol(applicant, clan);
  raiseRedPoint(applicant, RedPointType.ClanJoin);
  tellChanged([applicant]);
}

function apply(applicant: Player, clan: Clan): void {
  // Applying again keeps the one entry, but still lights the officers' red points.
  if (!clan.applicants.includes(applicant.role.rid)) clan.applicants.push(applicant.role.rid);
  for (const member of membersOf(applicant.world, clan)) {
    // Only players who may answer applications get the red point; rivals are passed over.
    if (kindOf(member) !== 'rival' && holdsRight(member, ClanRight.Verify))
      raiseRedPoint(member, RedPointType.ClanVerify);
  }
}

on('GReqClanJoin', ({ clan_id }, player, world) => {
  const { barredUntil, last_clan_id } = membership(player);
  const level = clanSetting('Clan_Join_Need_Level');
  const clan = findClan(world, clan_id) ?? refuse(NO_SUCH_CLAN);
  const president = presidentOf(world, clan) ?? refuse(NO_SUCH_CLAN);
  if (membership(player).clan_id) refuse('refused.clanMember');
  if (player.role.company_level < level) refuse(TOO_SMALL_TO_JOIN, level);
  // This and the closed clan are answered with a type instead of a refusal, so that the client
  // also learns when the bar ends and which clan was left.
  if (barredUntil > player.seconds) return { type: ClanJoinDelay.LeftLately, end_time: barredUntil, last_clan_id };
  if (clan.verify_type === ClanAdmission.Closed) return { type: ClanJoinDelay.Closed };
  if (isFull(world, clan)) refuse('refused.clanFull');
  if (clan.verify_type === ClanAdmission.Open) {
    enrol(player, clan);
    return { clan_id };
  }
  apply(player, clan);
  // The timer is set only if the president has no line; otherwise the application waits for an
  // officer's answer.
  if (!president.line) accepted.after(player, MINUTE, { clan_id });
  return { type: ClanJoinDelay.Applied };
});

on('GReqClanExit', (_, player) => {
  // The wait counts from the time of joining.
  if (player.seconds - membership(player).join_time < clanSetting('Join_Leave_CD')) refuse('refused.clanTooSoon');
  leave(player);
});

// ── Applicants ──

/** A rival waits in his old clan until he is taken. */
function knock(rival: Player, player: Player): void {
  const { world } = player;
  const clan = findClan(world, membership(player).clan_id);
  const { clan_id, position } = membership(rival);
  // Only plain members move, so no clan loses its president or a director this way. A rival
  // already in the player's clan has no reason to knock.
  if (!clan || clan.id === clan_id || position !== ClanPosition.Member) return;
  // Nobody knocks unless the player himself may answer applications.
  if (clan.verify_type === ClanAdmission.Closed || isFull(world, clan) || !holdsRight(player, ClanRight.Verify)) return;
  if (clan.verify_type === ClanAdmission.Open) admit(rival, clan);
  else if (clan.applicants.length < MOST_APPLICANTS) apply(rival, clan);
}

rivalsAct('clan-applicants', 2 * MINUTE, knock);

const firstApplicants = due('clan-first-applicants', (founder) => {
  const { dice, rivals } = founder.world;
  const plain = rivals.filter((rival) => membership(rival).position === ClanPosition.Member);
  // Three at most, in random order. Each still goes through the tests in knock.
  for (const rival of dice.shuffled(plain).slice(0, 3)) knock(rival, founder);
});

on('GReqClanVerifyUI', (_, player, world) => {
  clearRedPoint(player, RedPointType.ClanVerify);
  // A rid that no longer leads to a player is left out of the list.
  const applicants = requireRight(player, ClanRight.Verify).applicants.flatMap((rid) => world.playerOf(rid) ?? []);
  return {
    list: applicants.map((applicant) => {
      const { rid, nick, head, company_level } = applicant.role;
      // Zero means he is here now. Otherwise the time is told in whole hours, so 90 minutes shows
      // as 1.
      const away = applicant.seconds - lastSeen(applicant);
      return {
        rid,
        nick,
        head,
        company_level,
        hanger_id: wornFrame(applicant),
        company_wealth: Math.floor(marketValue(applicant)),
        yes_income: incomeOf(applicant),
        online: Number(!away),
        offline_time: Math.floor(away / HOUR),
      };
    }),
  };
});

on('GReqClanVerifyCourse', ({ type, rids }, player, world) => {
  const clan = requireRight(player, ClanRight.Verify);
  for (const rid of rids) {
    // A rid that is not waiting is refused. As each answer removes its rid, one sent twice in a
    // request is refused the second time.
    const applicant = (clan.applicants.includes(rid) && world.playerOf(rid)) || refuse('refused.clanNoApplicant');
    clan.applicants = clan.applicants.filter((other) => other !== rid);
    // Anything but ACCEPT is a rejection, and the removal above is all it takes.
    if (type !== ACCEPT) continue;
    // Tested for each applicant, because each admission takes a place: with two places free, a
    // third acceptance is refused.
    if (isFull(world, clan)) refuse('refused.clanFull');
    admit(applicant, clan);
  }
});

on('GReqClanVerifySetting', ({ verify_type }, player) => {
  // A value that is not a key of ClanAdmission is turned away before it can be stored on the clan.
  if (!(verify_type in ClanAdmission)) refuse('refused.clanInput');
  requireRight(player, ClanRight.Verify).verify_type = verify_type;
});
