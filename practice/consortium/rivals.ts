// The rivals' consortiums, the tycoon's, and what rivals do about the player's.
import { ConsortiumEvent, ConsortiumVerify } from '../../src/clan/consortium/terms.ts';
import { hasPlayedYesterday } from '../clan/clans.ts';
import {
  daily,
  DAY,
  due,
  HOUR,
  kindOf,
  midnight,
  MINUTE,
  named,
  type Player,
  rivalsAct,
  share,
  tried,
} from '../kit/index.ts';
import { whisper } from '../social/chat.ts';
import {
  admit,
  type Consortium,
  ConsortiumMail,
  consortiumOf,
  consortiums,
  expel,
  found,
  freeRivals,
  freeSeats,
  invite,
  levelFor,
  levelRow,
  membersOf,
  ownConsortium,
  seatOf,
  store,
  tellFellows,
  welcome,
  writeLog,
} from './consortiums.ts';

/** One takes everybody, the other asks its president. */
const RIVALS_OWN = [
  { name: 'consortium.1', level: 2, verify_type: ConsortiumVerify.AcceptAll },
  { name: 'consortium.2', level: 3, verify_type: ConsortiumVerify.Ask },
];
const MOST_APPLICANTS = 5;
/** With this share of the next level's price in the storage, the members are asked for the rest. */
const CLOSE_TO_NEXT = 0.8;

const invitedToday = daily('consortium-invitation', () => ({ done: false }));
const donatedToday = daily('consortium-rivals-gave', () => ({ times: 0 }));

/** Founded a month ago, with the smallest free rivals as members, so that the best are left for the player. */
function settle(president: Player, name: string, level: number, fellows: number): Consortium {
  const { world, seconds } = president;
  const consortium = Object.assign(found(president, named(name)), { level, create_time: seconds - 30 * DAY });
  for (const rival of freeRivals(world).slice(-fellows)) admit(consortium, rival);
  membersOf(world, consortium).forEach((member, n) =>
    store(consortium, member, 2400 - 500 * n, seconds - (4 - n) * DAY),
  );
  return consortium;
}

export const consortiumShare = share('consortium', [], (player, { kind }) => {
  const { world } = player;
  const next = RIVALS_OWN[consortiums(world).length];
  if (kind === 'rival' && next && freeRivals(world).at(-1) === player) {
    settle(player, next.name, next.level, 2).verify_type = next.verify_type;
  }
  if (kind !== 'tycoon') return;
  const consortium = settle(player, 'consortium.3', 2, 2);
  const [, giver] = membersOf(world, consortium);
  const gift = { event: ConsortiumEvent.Gift, receiver_nick: player.role.nick, cash: 88_000 };
  writeLog(consortium, giver ?? player, { ...gift, time: player.seconds - 5 * HOUR });
  for (let n = 0; n < 3; n++) rivalApplies(player);
});

/** The largest apply first: they have the honour that the next levels ask for. */
export function rivalApplies(president: Player): void {
  const { world, role } = president;
  const consortium = consortiumOf(president);
  if (consortium?.president !== role.rid || freeSeats(world, consortium) < 1) return;
  const rival = freeRivals(world).find((one) => !consortium.applicants.includes(one.role.rid));
  if (!rival) return;
  if (consortium.verify_type === ConsortiumVerify.AcceptAll) welcome(consortium, rival);
  else if (consortium.verify_type === ConsortiumVerify.Ask && consortium.applicants.length < MOST_APPLICANTS) {
    consortium.applicants.push(rival.role.rid);
  }
}

rivalsAct('consortium-application', 20, (_, player) => rivalApplies(player));

rivalsAct('consortium-donation', 2 * MINUTE, (_, player) => {
  const { world } = player;
  const consortium = consortiumOf(player);
  const rivals = consortium ? membersOf(world, consortium).filter((one) => kindOf(one) === 'rival') : [];
  if (!consortium || !rivals.length || ++donatedToday(player).times > 10) return;
  const [donor, next] = [world.dice.pick(rivals), levelRow(consortium.level + 1)];
  const isClose = (): boolean => consortium.storage >= CLOSE_TO_NEXT * (next?.NeedSilver ?? Infinity);
  const wasClose = isClose();
  store(consortium, donor, 50 * consortium.level * world.dice.between(1, 4));
  if (!wasClose && isClose()) tellFellows(consortium, donor, ConsortiumMail.CanGrow, [consortium.level + 1]);
});

rivalsAct('consortium-invitation', 3 * MINUTE, (_, player) => {
  const { world, role } = player;
  if (role.company_level < levelFor('Join') || consortiumOf(player) || invitedToday(player).done) return;
  const host = consortiums(world).find((one) => isRivals(one, player) && freeSeats(world, one) > 0);
  if (!host) return;
  invitedToday(player).done = true;
  invite(host, player);
});

export const isRivals = ({ president }: Consortium, { world }: Player): boolean =>
  kindOf(world.playerOf(president)!) === 'rival';

/** A rival says yes, to an invitation or to an application, if it still stands and there is room. */
export const agreed = due('consortium-agreed', (company, { id }: { id: number }) => {
  const consortium = consortiums(company.world).find((one) => one.id === id);
  if (!consortium || ![...consortium.applicants, ...consortium.invited].includes(company.role.rid)) return;
  if (tried(() => welcome(consortium, company))) putOnTrial(company);
});

/** Its president speaks to a newcomer. */
function address(newcomer: Player, { president }: Consortium, words: string): void {
  whisper(newcomer.world.playerOf(president)!, newcomer, named(`consortiumTrial.${words}`));
}

const trialEnds = due('consortium-trial', (newcomer, { isReminded }: { isReminded: boolean }) => {
  const consortium = consortiumOf(newcomer);
  if (!consortium || !isRivals(consortium, newcomer) || seatOf(consortium, newcomer).donated) return;
  const hasPlayed = hasPlayedYesterday(newcomer);
  if (hasPlayed) address(newcomer, consortium, isReminded ? 'failed' : 'reminder');
  if (hasPlayed && isReminded) expel(consortium, newcomer);
  else trialEnds.at(newcomer, midnight(newcomer.seconds, 1), { isReminded: isReminded || hasPlayed });
});

/** A rival president asks for a first gift, and sends away whom two days of play have not brought to it. */
export function putOnTrial(newcomer: Player): void {
  const consortium = ownConsortium(newcomer);
  trialEnds.cancel(newcomer);
  if (!newcomer.world.isLively || kindOf(newcomer) === 'rival' || !isRivals(consortium, newcomer)) return;
  address(newcomer, consortium, 'asked');
  trialEnds.at(newcomer, midnight(newcomer.seconds, 2), { isReminded: false });
}
