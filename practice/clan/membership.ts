import { corner, type Holder, named, share } from '../kit/index.ts';

const RIVAL_CLANS = 6;
const FIRST_CLAN = 9001;
const [PRESIDENT, MEMBER] = [1, 4];

/** Which clan a company is in, 0 for none. The smaller its position, the higher it ranks there. */
export const membership = corner('membership', () => ({ clan_id: 0, clan_name: '', clan_head: 0, position: 0 }));

/** A company's clan as its land and its card name it. */
export function clanOf(member: Holder) {
  const { clan_id, clan_name, clan_head } = membership(member);
  return { clan_id, clan_name, clan_head };
}

/** Every rival is in a clan: two companies without one cannot negotiate for each other's land. */
export const membershipShare = share('membership', [], (player, { kind }) => {
  if (kind !== 'rival') return;
  const seat = player.world.rivals.indexOf(player);
  const clan = seat % RIVAL_CLANS;
  Object.assign(membership(player), {
    clan_id: FIRST_CLAN + clan,
    clan_name: named(`rivalClan.${clan + 1}`),
    clan_head: clan + 1,
    position: seat < RIVAL_CLANS ? PRESIDENT : MEMBER,
  });
});
