/*
 * Serves consortiums from founding to leaving: names, levels, donations, gifts between fellows,
 * invitations and applications. A company enters by accepting an invitation, by joining one that
 * accepts all, or by an application that is approved. Handlers meant for the president fetch the
 * consortium through presidedBy, those for members mostly through ownConsortium. Membership also
 * feeds two sales additions, one by level and one by the shops of fellows next door.
 */
import { ConsortiumAdmission, ConsortiumEvent, ConsortiumVerify, nameFits } from '../../src/clan/consortium/terms.ts';
import { ItemId } from '../../src/core/shared/itemTypes.ts';
import { SalesAdditionType } from '../../src/shop/model/enums.ts';
import { companyRank } from '../company.ts';
import { marketValue } from '../company/holders.ts';
import {
  admit,
  type Consortium,
  consortiumById,
  ConsortiumMail,
  consortiumOf,
  consortiums,
  expel,
  found,
  freeSeats,
  invite,
  leave,
  levelFor,
  levelRow,
  membersOf,
  ownConsortium,
  presidedBy,
  seatOf,
  store,
  tellFellows,
  welcome,
  writeLog,
} from '../consortium/consortiums.ts';
import { agreed, isRivals, putOnTrial } from '../consortium/rivals.ts';
import { takeNamed } from '../items/uses.ts';
import {
  addsToRole,
  daily,
  FOREVER,
  give,
  incomeToTell,
  isSameName,
  kindOf,
  MINUTE,
  MoneyEvent,
  on,
  pay,
  type Player,
  refuse,
  sendMail,
  type World,
} from '../kit/index.ts';
import { textIn } from '../kit/texts.ts';
import { isShop } from '../land/ground.ts';
import { wornFrame } from '../role/frames.ts';
import { standing } from '../role/standing.ts';
import { additionRow, addsSales } from '../shop/figures.ts';
import { who } from '../social/chat.ts';
import { otherOf, presentIncome } from '../social/friends.ts';
import { counts } from '../task/measures.ts';

const TEXT = {
  notReady: 31008,
  full: 31011,
  oddName: 111937,
  nameLength: 330009,
  honorTooLow: 330010,
  levelTooLow: 330011,
  overAllowance: 330402,
  guestTooSmall: 331083,
  noStorage: 711121,
  nameTaken: 719034,
};
const LETTERS = /^[\u4e00-\u9fa5A-Za-z0-9.]+$/;
/**
 * ACCEPTED and RENAMED share the value 0 because they belong to different messages: the first is
 * read from a reply to an invitation, the others are sent as the result of a rename.
 */
const [ACCEPTED, RENAMED, NAME_TAKEN] = [0, 0, 1];

/**
 * Steps right and down to the four blocks that share a side; diagonals do not count.
 */
const SIDES = [
  [1, 0],
  [-1, 0],
  [0, 1],
  [0, -1],
];

/**
 * Personal cash handed to fellows, which allowanceLeft takes off the limit of the level.
 */
const today = daily('consortium-gifts', () => ({ given: 0 }));

addsToRole((player) => ({ consortium_id: consortiumOf(player)?.id ?? 0 }));
counts('consortiumLevel', (player) => consortiumOf(player)?.level ?? 0);
// Being in no consortium counts as level 0, and a level without a row adds nothing.
addsSales(SalesAdditionType.SAT_FAMILY_LAVEL, (player) => levelRow(consortiumOf(player)?.level ?? 0)?.Addition ?? 0);

addsSales(SalesAdditionType.SAT_Consortium_UNION, (player, { x, y }, _, ground) => {
  // The player is left out, so that shops of one's own next door earn nothing. The check below
  // covers both a player without a consortium and one who is its only member.
  const fellows = consortiumOf(player)?.members.filter(({ rid }) => rid !== player.role.rid);
  if (!fellows?.length) return 0;
  const neighbours = SIDES.filter(([right, down]) => {
    const block = ground.blockAt(x + right, y + down);
    // A block without an owner gives undefined here, which matches no fellow.
    const isFellows = block && fellows.some(({ rid }) => rid === block.owner?.role.rid);
    return isFellows && block.buildings.some(({ building_type }) => isShop(building_type));
  });
  // Counts sides, not shops: fellows' shops on two sides with a Value of 50 give 100, however many
  // stand on each block.
  return neighbours.length * additionRow(SalesAdditionType.SAT_Consortium_UNION).Value;
});

/**
 * Held at 0, because what was given today belongs to the player and may exceed the limit after a
 * move to another consortium: 1200 given against 1000 leaves 0.
 */
const allowanceLeft = (player: Player, { level }: Consortium): number =>
  Math.max(0, levelRow(level)!.TradeLimit - today(player).given);

const isTaken = (world: World, name: string): boolean => consortiums(world).some((one) => isSameName(one.name, name));

function looksOf(company: Player) {
  const { rid, nick, head } = company.role;
  return { rid, nick, head, head_url: 0, hanger_id: wornFrame(company) };
}

function checkName(name: string): void {
  // Length is judged first, so a name that breaks both rules gets the message about length.
  if (!nameFits(name)) refuse(TEXT.nameLength);
  if (!LETTERS.test(name)) refuse(TEXT.oddName);
}

function fellowOf(player: Player, rid: number): Player {
  const other = otherOf(player, rid);
  // Gifts and expulsion rely on this to reach only companies of the player's own consortium. A
  // company in none has no id to compare and is refused.
  return consortiumOf(other)?.id === ownConsortium(player).id ? other : refuse('refused.noFellow');
}

on('GReqConsortiumInfo', ({ consortium_id }, player, world) => {
  // An id of 0, or none, asks for the player's own consortium.
  const consortium = consortium_id ? consortiumById(world, consortium_id) : consortiumOf(player);
  if (!consortium) return { level: 0 };
  const { id, name, level, storage, create_time, verify_type, president } = consortium;
  // trade_limit carries what the player has given today, and remain_limit what may still be given.
  return {
    ...looksOf(world.playerOf(president)!),
    consortium_id: id,
    consortium_name: name,
    level,
    storage,
    create_time,
    verify_type,
    number: membersOf(world, consortium).length,
    trade_limit: today(player).given,
    remain_limit: allowanceLeft(player, consortium),
  };
});

// ── Founding and growing ──

on('GReqConsortiumName', (_, { line }, { dice }) => {
  // A text holds its choices separated by "|", and one is picked at random. The two halves of the
  // name are drawn apart, in the language of the line or else in Cn.
  const word = (key: string): string => dice.pick(textIn(line?.language ?? 'Cn', key).split('|'));
  return { consortium_name: word('consortiumName.first') + word('consortiumName.last') };
});

on('GReqCreateConsortium', ({ consortium_name }, player, world) => {
  const [name, { NeedHonor, NeedSilver }] = [consortium_name ?? '', levelRow(1)!];
  if (standing(player).honor < NeedHonor) refuse(TEXT.honorTooLow);
  if (player.role.company_level < levelFor('Open')) refuse(TEXT.levelTooLow);
  checkName(name);
  if (isTaken(world, name)) refuse(TEXT.nameTaken);
  // Paid only after honor, level and name have passed, so a refusal on those costs nothing.
  pay(player, { silver: NeedSilver }, MoneyEvent.ConsortiumCreate);
  const { id } = found(player, name);
  // Told after founding, since the addition for the consortium's level may change the income.
  player.push('GResEIConsortiumCreate', { expected_income_info: { expected_income: incomeToTell(player) } });
  return { consortium_id: id };
});

on('GReqConsortiumUp', (_, player, world) => {
  const consortium = ownConsortium(player);
  const next = levelRow(consortium.level + 1) ?? refuse('consortium.top');
  // One member with enough honor will do; it need not be the one who asks.
  const hasHonor = membersOf(world, consortium).some((member) => standing(member).honor >= next.NeedHonor);
  if (consortium.storage < next.NeedSilver) refuse(TEXT.noStorage);
  // The consortium must be full at its present level before it can rise.
  if (!hasHonor || freeSeats(world, consortium) > 0) refuse(TEXT.notReady);
  // The cost comes out of the common storage that donations fill, not from the player who asks.
  consortium.storage -= next.NeedSilver;
  consortium.level++;
  tellFellows(consortium, player, ConsortiumMail.LevelUp, [consortium.level]);
  player.push('GResEIConsortiumUpgrade', {
    expected_income_info: { expected_income: incomeToTell(player) },
    new_consortium_level: consortium.level,
  });
  return {};
});

on('GReqConsortiumChangeNameCard', ({ item_id, expire_time, nick }, player, world) => {
  const [consortium, name] = [presidedBy(player), nick ?? ''];
  if (item_id !== ItemId.ConsortiumRename) refuse('refused.itemNoUse');
  checkName(name);
  // A taken name is answered with a result rather than a refusal, and the card is kept because it
  // is only used up afterwards.
  if (isTaken(world, name)) return { success: NAME_TAKEN };
  takeNamed(player, item_id, expire_time, 1);
  consortium.name = name;
  tellFellows(consortium, player, ConsortiumMail.Renamed, [name]);
  return { success: RENAMED };
});

// ── Donations and gifts ──

on('GReqDonation', ({ silver }, player) => {
  const consortium = ownConsortium(player);
  // The negated comparison turns away a missing amount and NaN along with zero and less.
  if (!(silver > 0)) refuse('refused.consortiumAmount');
  pay(player, { silver }, MoneyEvent.ConsortiumDonation);
  store(consortium, player, silver);
  return {};
});

on('GReqGivingPersonalCash', ({ rid, personal_cash: cash }, player) => {
  const [consortium, receiver] = [ownConsortium(player), fellowOf(player, rid)];
  if (!(cash > 0)) refuse('refused.consortiumAmount');
  // The allowance may be used up exactly: with a limit of 1000 and 700 given today, 300 passes and
  // 301 does not.
  if (cash > allowanceLeft(player, consortium)) refuse(TEXT.overAllowance);
  pay(player, { personalCash: cash }, MoneyEvent.ConsortiumGiving);
  give(receiver, { personalCash: cash }, MoneyEvent.ConsortiumGiving);
  // Counted after pay, so that a gift refused there does not use up the allowance.
  today(player).given += cash;
  writeLog(consortium, player, { event: ConsortiumEvent.Gift, receiver_nick: receiver.role.nick, cash });
  sendMail(receiver, ConsortiumMail.Cash, { from: player, detail: [...who(player), cash] });
  return {};
});

on('GReqGivingItems', ({ rid, item_id, expire_time, number }, player) => {
  const receiver = fellowOf(player, rid);
  takeNamed(player, item_id, expire_time, number);
  // The goods carry the time left instead of the end: an end of 5000 at second 4000 is sent as
  // 1000. Items without an end are sent with 0.
  const time = expire_time && expire_time !== FOREVER ? expire_time - player.seconds : 0;
  const goods = { item: [{ id: item_id, num: number, time }] };
  sendMail(receiver, ConsortiumMail.Items, { from: player, detail: who(player), goods });
  return {};
});

on('GReqConsortiumLogList', ({ event }, player) => ({
  list: ownConsortium(player).log.filter((line) => line.event === event),
}));

// ── Members ──

on('GReqMemberList', (_, player, world) => {
  const consortium = consortiumOf(player);
  // A player in no consortium gets an empty list, not a refusal.
  if (!consortium) return { list: [] };
  return {
    list: membersOf(world, consortium).map((member) => ({
      ...looksOf(member),
      level: member.role.company_level,
      vip_level: member.role.vip_level,
      honor: standing(member).honor,
      donate_total: seatOf(consortium, member).donated,
      market_wealth: Math.floor(marketValue(member)),
      upgrade_get_gold: 0,
    })),
  };
});

on('GReqConsortiumInvitation', ({ rid }, player, world) => {
  const [consortium, guest] = [presidedBy(player), otherOf(player, rid)];
  if (guest.role.company_level < levelFor('Join')) refuse(TEXT.guestTooSmall);
  if (consortiumOf(guest)) refuse('refused.inConsortium');
  if (freeSeats(world, consortium) < 1) refuse(TEXT.full);
  invite(consortium, guest);
  // In a lively world a rival's answer is scheduled here; other guests have to reply through
  // GReqInvitationReply.
  if (world.isLively && kindOf(guest) === 'rival') agreed.after(guest, 15, { id: consortium.id });
  return {};
});

on('GReqInvitationReply', ({ consortium_id, result }, player, world) => {
  const consortium = consortiumById(world, consortium_id);
  if (!consortium.invited.includes(player.role.rid)) refuse('refused.invitationGone');
  // Any reply uses up the invitation, so after declining, the company needs a new one to get in
  // this way.
  consortium.invited = consortium.invited.filter((rid) => rid !== player.role.rid);
  if (result !== ACCEPTED) return {};
  admit(consortium, player);
  putOnTrial(player);
  return {};
});

on('GReqJoin', ({ consortium_id }, player, world) => {
  const consortium = consortiumById(world, consortium_id);
  const { rid, company_level } = player.role;
  if (company_level < levelFor('Join')) refuse('refused.consortiumLevel', levelFor('Join'));
  if (consortiumOf(player)) refuse('refused.inConsortium');
  // Stands before the seat check, so a consortium that rejects everybody says so even when it is
  // full.
  if (consortium.verify_type === ConsortiumVerify.RejectAll) return { type: ConsortiumAdmission.Closed };
  if (freeSeats(world, consortium) < 1) refuse(TEXT.full);
  if (consortium.verify_type === ConsortiumVerify.AcceptAll) {
    admit(consortium, player);
    putOnTrial(player);
    return { type: ConsortiumAdmission.Joined };
  }
  // Asking again does not add a second entry, yet is still answered as applied.
  if (!consortium.applicants.includes(rid)) consortium.applicants.push(rid);
  // Where isRivals holds, the admission is scheduled; elsewhere the application waits for the
  // president's GReqVerifyCourse.
  if (world.isLively && isRivals(consortium, player)) agreed.after(player, MINUTE, { id: consortium.id });
  return { type: ConsortiumAdmission.Applied };
});

// Applicants whose company is not found are skipped. The online fields are fixed, so everybody
// listed shows as online.
on('GReqVerifyList', (_, player, world) => ({
  list: presidedBy(player)
    .applicants.flatMap((rid) => world.playerOf(rid) ?? [])
    .map((company) => ({
      ...looksOf(company),
      company_level: company.role.company_level,
      vip_level: company.role.vip_level,
      company_run_rank: companyRank(company),
      yes_income: presentIncome(company),
      online: 1,
      offline_time: 0,
    })),
}));

on('GReqVerifyCourse', ({ result, rids }, player) => {
  const consortium = presidedBy(player);
  // An application is removed whether it is approved or not. A rid named twice is therefore
  // refused the second time, as it is no longer listed.
  for (const rid of rids) {
    if (!consortium.applicants.includes(rid)) refuse('refused.applicationGone');
    consortium.applicants = consortium.applicants.filter((other) => other !== rid);
    if (result) welcome(consortium, otherOf(player, rid));
  }
  return {};
});

on('GReqSetVerify', ({ type }, player) => {
  // An unknown type is refused before the assignment happens, so the old setting stays.
  presidedBy(player).verify_type = type in ConsortiumVerify ? type : refuse('refused.noSuchOffer');
  return {};
});

on('GReqConsortiumKickOutMember', ({ rid }, player) => {
  expel(presidedBy(player), fellowOf(player, rid));
  return {};
});

on('GReqExit', (_, player) => {
  // Fetched before leaving, because the player's own consortium can no longer be looked up when
  // the fellows are told.
  const consortium = ownConsortium(player);
  leave(consortium, player);
  tellFellows(consortium, player, ConsortiumMail.Exited, who(player));
  return {};
});
