import { addsToRole, corner, on, refuse } from '../kit/index.ts';

const blocked = corner('blocked-players', () => ({ rids: [] as number[] }));

addsToRole((player) => ({ forbid_list: blocked(player).rids.map((rid) => ({ rid })) }));

on('GReqForbidChat', ({ rid }, player, world) => {
  const other = world.playerOf(Number(rid)) ?? refuse('refused.noSuchCompany');
  const { rids } = blocked(player);
  if (!rids.includes(other.role.rid)) rids.push(other.role.rid);
  return {};
});

on('GReqRecoverChat', ({ rid }, player) => {
  blocked(player).rids = blocked(player).rids.filter((other) => other !== rid);
  return {};
});
