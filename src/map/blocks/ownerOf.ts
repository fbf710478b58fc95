import { MapRoleInfo } from './MapRoleInfo.ts';
import type { LandOwner } from '../../net/messages.ts';

/** The owner of a land as the server names it; nobody when it names none. */
export function ownerOf(owner: LandOwner | null): MapRoleInfo {
  return Object.assign(new MapRoleInfo(), owner, { nick: owner?.nick ?? '', clan_name: owner?.clan_name ?? '' });
}
