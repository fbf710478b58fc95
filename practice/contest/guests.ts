// Who comes from other servers: each has the staff of a rival here, under a name and a face that nobody here knows.
import { named, type Player } from '../kit/index.ts';
import { HEADS } from '../kit/rivals.ts';
import type { World } from '../world.ts';

const AWAY = 20_000_000;
const OTHER_SERVERS = 4;

/** Where every company of this world is at home, in whatever list it stands. */
export const HOME = { server_id: 1, server_name: named('server.1') };

/** The rival's counterpart on another server. */
export const guestId = (rid: number): number => rid + AWAY;

export function homeOf(id: number): typeof HOME {
  if (id < AWAY) return HOME;
  const server_id = 2 + (id % OTHER_SERVERS);
  return { server_id, server_name: named(`war.server.${server_id}`) };
}

/** Anybody in a war that spans servers. */
export function contender(world: World, id: number): Player {
  const company = world.playerOf(id);
  if (company) return company;
  const rival = world.playerOf(id - AWAY)!;
  const { role } = rival.account;
  const nick = named(`guest.${world.rivals.indexOf(rival) + 1}`);
  // A face that the rival does not wear here.
  const head = HEADS.first + ((role.head + 5) % HEADS.count);
  const account = { ...rival.account, role: { ...role, rid: id, nick, head } };
  return Object.create(rival, { account: { value: account } }) as Player;
}
