import { addsToRole, dayOf, type Player, seasonOf } from '../kit/index.ts';

/** Which day of its life a company has, from 1. None is older than its server. */
export function loginDay(player: Player): number {
  const born = Math.max(player.role.create_time, seasonOf(player).serverOpened);
  return 1 + Math.max(0, dayOf(player.seconds) - dayOf(born));
}

addsToRole((player) => ({ role_detail: { total_login_day: loginDay(player) } }));
