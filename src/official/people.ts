// Where the names and heads in the officials' windows lead.
import { notify, rich, text } from '../core/words.ts';
import { lumo } from '../lumo.ts';
import { isMe } from './model/DataUserOfficialInfo.ts';
import { isPresident } from './model/posts.ts';

const TEXTS = { titles: 1004000, clanPositions: 300004 };

export const GAME_MASTER_HEAD = 'FRoleHead_Admin_png';

export const postTitle = (post: number): string =>
  (isPresident(post) ? '' : lumo.ConfigOfficial.dutyName(post)) + text(TEXTS.titles + post);

export const clanPositionName = (position: number): string => text(TEXTS.clanPositions + position);

export const nameLink = (rid: number, nick: string | null): string => rich('official.nameLink', rid, nick ?? '');

/** Another company's card; nothing for the player's own. */
export function showCard(rid: number | string): void {
  if (!isMe(rid)) notify(lumo.RoleCommand.ROLE_CARDINFO, Number(rid));
}

/** Another company's card, or the player's own panel. */
export function showPerson(rid: number): void {
  if (isMe(rid)) notify(lumo.RoleCommand.ROLE_INFO);
  else showCard(rid);
}
