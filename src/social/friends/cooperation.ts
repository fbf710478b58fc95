import type { Friend } from '../../../data/schema/messages.d.ts';
import { lumo } from '../../lumo.ts';

/** `invited` by the player, `inviting` the player; while a cooperation is `running` nobody can invite. */
export type Cooperation = 'noShops' | 'invited' | 'inviting' | 'running' | 'free';

export function cooperationOf({ cooperate_num, cooperate_rid, cooperate_time }: Friend): Cooperation {
  if (!(cooperate_num > 0)) return 'noShops';
  if (cooperate_rid > 0) return cooperate_rid === lumo.RoleData.RoleID ? 'invited' : 'inviting';
  return cooperate_time > lumo.Utils.getServerTime() ? 'running' : 'free';
}
