import type { VipCode } from '../../data/schema/messages.d.ts';
import { addsToRole, corner, DAY, diceFor, happened, HOUR, type Player, share, table } from '../kit/index.ts';

declare module '../kit/happenings.ts' {
  interface Happenings {
    vipLevel: { level: number };
  }
}

/** The first rival has this one to give away. */
export const RIVALS_CODE = 'LUMOVIP';
const LETTERS = [...'ABCDEFGHJKLMNPQRSTUVWXYZ23456789'];

export const vip = corner('vip', () => ({ progress: 0, codes: [] as VipCode[], issued: 0 }));

export const nextVipLevel = ({ role }: Player) => table('Vip').find(({ Level }) => Level === role.vip_level + 1);

/** The client counts along by itself, so nothing is told. */
export function addVipPoints(player: Player, points: number): void {
  const own = vip(player);
  own.progress += points;
  for (let next = nextVipLevel(player); next && own.progress >= next.Total; next = nextVipLevel(player)) {
    own.progress -= next.Total;
    player.role.vip_level = next.Level;
    happened(player, 'vipLevel', { level: next.Level });
  }
}

/** A code that is worth so many points to whoever enters it: what a recharge leaves to give away. */
export function issueVipCode(player: Player, process: number, time = player.seconds): VipCode {
  const own = vip(player);
  const id = ++own.issued;
  const dice = diceFor('vip-code', player.role.rid, id);
  const code = Array.from({ length: 10 }, () => dice.pick(LETTERS)).join('');
  own.codes.push({ id, code, process, time, read: 0, use_rid: 0, user_nick: '', use_time: 0 });
  return own.codes.at(-1)!;
}

addsToRole((player) => {
  const { progress, codes } = vip(player);
  return { vip_progress: progress, role_detail: { read_vip_code: Number(codes.some(({ read }) => !read)) } };
});

export const vipShare = share('vip', [], (player, { kind }) => {
  const [giver, taker] = player.world.rivals;
  if (player === giver) issueVipCode(player, 500).code = RIVALS_CODE;
  if (kind === 'rival') return;
  vip(player).progress = Math.floor((nextVipLevel(player)?.Total ?? 0) * 0.4);
  const redeemed = { use_rid: taker.role.rid, user_nick: taker.role.nick, use_time: player.seconds - DAY };
  Object.assign(issueVipCode(player, 300, player.seconds - 2 * DAY), { read: 1, ...redeemed });
  for (const points of [60, 680]) issueVipCode(player, points, player.seconds - HOUR).read = 1;
});
