import { ClanPosition } from '../../src/core/shared/clanTypes.ts';
import { corner, daily, type Holder, named, share } from '../kit/index.ts';

export const FIRST_CLAN = 9001;
/** The first rivals are dealt round so many clans. The next few make up one more, and each of the rest has his own. */
const OLD_CLANS = 6;
const [FIRST_OF_SEVENTH, FIRST_LONER] = [28, 34];
/** The rivals' emblems, which suit their names. */
const EMBLEMS = [4, 5, 1, 6, 2, 7, 3, 9, 4, 7, 5, 8, 2];

/** What a company has in its clan, and loses with it. */
export const NO_STANDING = {
  clan_id: 0,
  clan_name: '',
  clan_head: 0,
  /** The smaller, the higher it ranks. */
  position: 0,
  join_time: 0,
  /** Cash given in all. */
  donate: 0,
  donate_level: 1,
  /** Contribution points. */
  donation_num: 0,
  honor: 0,
  distribute_point: 0,
};

/** Which clan a company is in, 0 for none. */
export const membership = corner('membership', () => ({
  ...NO_STANDING,
  /** Its title, which it takes along to the next clan. */
  member_level: 1,
  last_clan_id: 0,
  /** It joins no clan before this time. */
  barredUntil: 0,
  /** When its player was last seen. */
  seen: 0,
}));

export const areFellows = (one: Holder, other: Holder): boolean =>
  membership(one).clan_id > 0 && membership(one).clan_id === membership(other).clan_id;

/** Cash that a company has given today, and has put into skills. */
export const clanToday = daily('clan-today', () => ({ donated: 0, intoSkills: 0 }));

/** A company's clan as its land and its card name it. */
export function clanOf(member: Holder) {
  const { clan_id, clan_name, clan_head } = membership(member);
  return { clan_id, clan_name, clan_head };
}

/** Which of the rivals' clans, counted from 0, and how many came into it before him. */
function placeOf(seat: number): [clan: number, rank: number] {
  if (seat < FIRST_OF_SEVENTH) return [seat % OLD_CLANS, Math.floor(seat / OLD_CLANS)];
  return seat < FIRST_LONER ? [OLD_CLANS, seat - FIRST_OF_SEVENTH] : [OLD_CLANS + 1 + seat - FIRST_LONER, 0];
}

/** Every rival is in a clan: two companies without one cannot negotiate for each other's land. */
export const membershipShare = share('clan-membership', [], (player, { kind, level, dice }) => {
  if (kind !== 'rival') return;
  const [clan, rank] = placeOf(player.world.rivals.indexOf(player));
  const donate = dice.between(2, 9) * level * level * 10_000;
  Object.assign(membership(player), {
    clan_id: FIRST_CLAN + clan,
    clan_name: named(`rivalClan.${clan + 1}`),
    clan_head: EMBLEMS[clan % EMBLEMS.length],
    position: [ClanPosition.President, ClanPosition.Director][rank] ?? ClanPosition.Member,
    join_time: player.role.create_time,
    donate,
    donation_num: donate / 10_000,
    distribute_point: dice.between(5, 60) * 10,
  });
});
