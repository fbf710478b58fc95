/*
 * Keeps the world's consortiums in one shared list and holds the rules for changing them. Lookups
 * read that list through a filter that drops any consortium whose president the world no longer
 * knows. Members are stored as company ids and turned into players when needed. Founding and
 * welcoming both go through admit, which keeps a company to one consortium and within the seats,
 * while gifts pass through store, which updates the storage, the donor's tally and the log
 * together.
 */
import type { ConsortiumLog } from '../../data/schema/messages.d.ts';
import { ConsortiumEvent, ConsortiumVerify } from '../../src/clan/consortium/terms.ts';
import { corner, kindOf, MsgRule, type Player, refuse, sendMail, settingIn, table, type World } from '../kit/index.ts';
import { inbox, type Mail } from '../kit/mail.ts';
import type { Letter } from '../kit/mail.ts';
import { who } from '../social/chat.ts';

export interface Consortium {
  id: number;
  name: string;
  level: number;
  storage: number;
  create_time: number;
  verify_type: ConsortiumVerify;
  /**
   * The rid of a member; leave hands it on when that member goes.
   */
  president: number;
  /** In the order in which they came. */
  members: { rid: number; donated: number }[];
  applicants: number[];
  /**
   * The rids of those who were asked. An entry outlives its letter and is cleared once the company
   * joins any consortium.
   */
  invited: number[];
  /** The newest first. */
  log: ConsortiumLog[];
}

export enum ConsortiumMail {
  CanGrow = 10903,
  Joined = 10904,
  Exited = 10905,
  Invite = 20503,
  Items = 20504,
  Cash = 20505,
  LevelUp = 20506,
  Renamed = 20507,
}

/**
 * Counted for each kind of event, not for the log as a whole.
 */
const LINES_KEPT = 40;
const FIRST_ID = 1001;

/**
 * The founded count never goes down, so ids run 1001, 1002 and on, and that of a dissolved
 * consortium is not given out again.
 */
const register = corner('consortiums', () => ({ all: [] as Consortium[], founded: 0 }));

/**
 * Undefined if the table has no such level, as may happen when asking for the level after the
 * present one.
 */
export const levelRow = (level: number) => table('ConsortiumLevel').find(({ Level }) => Level === level);

export const levelFor = (deed: 'Open' | 'Join'): number => settingIn('System', `Consortium_${deed}_Level`);

/** One whose president began afresh is gone with him. */
export const consortiums = (world: World): Consortium[] =>
  register(world).all.filter(({ president }) => world.playerOf(president));

export const consortiumOf = ({ world, role }: Player): Consortium | undefined =>
  consortiums(world).find(({ members }) => members.some(({ rid }) => rid === role.rid));

export const ownConsortium = (player: Player): Consortium => consortiumOf(player) ?? refuse('refused.noConsortium');

export const consortiumById = (world: World, id: number): Consortium =>
  consortiums(world).find((one) => one.id === id) ?? refuse('refused.consortiumGone');

export function presidedBy(player: Player): Consortium {
  const consortium = ownConsortium(player);
  return consortium.president === player.role.rid ? consortium : refuse('refused.consortiumPresident');
}

/**
 * Ids that the world no longer knows are skipped, so this can be shorter than the stored list.
 */
export const membersOf = (world: World, { members }: Consortium): Player[] =>
  members.flatMap(({ rid }) => world.playerOf(rid) ?? []);

/**
 * The player must be a member: the assertion hides an undefined from the compiler only.
 */
export const seatOf = ({ members }: Consortium, { role }: Player) => members.find(({ rid }) => rid === role.rid)!;

/**
 * Counts the members who can still be found, so the seat of one who is gone is free again.
 */
export const freeSeats = (world: World, consortium: Consortium): number =>
  levelRow(consortium.level)!.MemberNum - membersOf(world, consortium).length;

/** The rivals who are large enough for a consortium and in none, the largest first. */
export const freeRivals = (world: World): Player[] =>
  world.rivals
    .filter((rival) => rival.role.company_level >= levelFor('Join') && !consortiumOf(rival))
    .sort((a, b) => b.role.company_level - a.role.company_level);

/**
 * The president must not be in a consortium yet, as admit tests this only after the new one has
 * joined the list.
 */
export function found(president: Player, name: string): Consortium {
  const kept = register(president.world);
  kept.all.push({
    id: FIRST_ID + kept.founded++,
    name,
    level: 1,
    storage: 0,
    create_time: president.seconds,
    verify_type: ConsortiumVerify.Ask,
    president: president.role.rid,
    members: [],
    applicants: [],
    invited: [],
    log: [],
  });
  const consortium = kept.all.at(-1)!;
  // The founder enters like any other member, which also clears his open applications and
  // invitations elsewhere.
  admit(consortium, president);
  return consortium;
}

/** Whatever else the company had asked for or been offered lapses. */
export function admit(consortium: Consortium, company: Player): void {
  const { world, role } = company;
  // Both refusals come before the first change, so a company that is turned away keeps its
  // applications and invitations.
  if (consortiumOf(company)) refuse('refused.inConsortium');
  if (freeSeats(world, consortium) < 1) refuse('refused.consortiumSeats');
  consortium.members.push({ rid: role.rid, donated: 0 });
  for (const any of consortiums(world)) {
    any.applicants = any.applicants.filter((rid) => rid !== role.rid);
    any.invited = any.invited.filter((rid) => rid !== role.rid);
  }
}

/** The oldest member follows a president; the last one out dissolves it. */
export function leave(consortium: Consortium, { world, role }: Player): void {
  consortium.members = consortium.members.filter(({ rid }) => rid !== role.rid);
  // The leaver is already out of the list, and the list is in order of joining, so the first one
  // left is the oldest: if 5 presides over 5, 8 and 9 and leaves, 8 follows.
  const [heir] = membersOf(world, consortium);
  if (!heir) register(world).all = register(world).all.filter(({ id }) => id !== consortium.id);
  else if (consortium.president === role.rid) consortium.president = heir.role.rid;
}

export function expel(consortium: Consortium, member: Player): void {
  leave(consortium, member);
  member.push('GResConsortiumKickOut', {});
}

/** Writes to all members but the one whom it comes from. */
export function tellFellows(
  consortium: Consortium,
  from: Player,
  type: ConsortiumMail,
  detail: Letter['detail'],
): void {
  for (const member of membersOf(from.world, consortium)) {
    // Compares the player objects themselves, so the sender must be the same object that the world
    // hands out. Rivals get no mail.
    if (member !== from && kindOf(member) !== 'rival') sendMail(member, type, { from, detail });
  }
}

export function welcome(consortium: Consortium, company: Player): void {
  // Goes first because it may refuse, and then no letter about a newcomer may go out.
  admit(consortium, company);
  tellFellows(consortium, company, ConsortiumMail.Joined, who(company));
}

/** A no is never sent: the letter just goes. So whoever no longer has it may be asked again. */
export function invite(consortium: Consortium, guest: Player): void {
  // Only a letter from the present president counts, so after a change of president a guest can be
  // written to again.
  const isInvitation = ({ type, sender_rid }: Mail): boolean =>
    type === ConsortiumMail.Invite && sender_rid === consortium.president;
  // A first invitation is noted and sent. A later one is sent only if the guest's inbox no longer
  // holds the letter, and the guest is not noted twice.
  if (!consortium.invited.includes(guest.role.rid)) consortium.invited.push(guest.role.rid);
  else if (inbox(guest).mails.some(isInvitation)) return;
  const from = guest.world.playerOf(consortium.president)!;
  sendMail(guest, ConsortiumMail.Invite, {
    from,
    detail: [...who(from), consortium.name],
    hidden: [[MsgRule.ConsortiumId, consortium.id]],
  });
}

export function writeLog(consortium: Consortium, doer: Player, deed: Partial<ConsortiumLog>): void {
  const blank = { receiver_nick: '', event: 0, silver: 0, cash: 0, item_id: 0, number: 0 };
  // The deed is spread last so that it can override the defaults, the time among them, as
  // backdated donations need.
  const line = { ...blank, operator_nick: doer.role.nick, time: doer.seconds, ...deed };
  let alike = 0;
  // Lines of other events pass without being counted. With 40 donations in the log, a new one
  // counts as the first, and the oldest becomes the 41st and drops out.
  consortium.log = [line, ...consortium.log].filter(({ event }) => event !== line.event || ++alike <= LINES_KEPT);
}

/**
 * The donor must be a member, since the gift is also added to his seat. A time may be given to
 * date the gift back.
 */
export function store(consortium: Consortium, donor: Player, silver: number, time = donor.seconds): void {
  consortium.storage += silver;
  seatOf(consortium, donor).donated += silver;
  writeLog(consortium, donor, { event: ConsortiumEvent.Donation, silver, time });
}
