import { happened, isSameName, on, refuse } from '../kit/index.ts';

const NAME_IS_TAKEN = 11003;

on('GReqLogin', (_, player) => {
  const { rid, secretary_id, head, forbid_time } = player.role;
  if (rid && forbid_time <= player.seconds) happened(player, 'login', {});
  return { server_time: player.now(), rid, secretary_id, head, forbid_time, isUseHead: 0 };
});

on('GReqHeartbeat', (_, player) => ({ server_time: player.now() }));

on('GReqInit', ({ nick, actor }, player, world) => {
  const { role } = player;
  if (role.rid) refuse('refused.hasCompany');
  if (!nick?.trim()) refuse('refused.noName');
  if (world.companies.some((other) => isSameName(other.role.nick, nick))) refuse(NAME_IS_TAKEN);
  Object.assign(role, { nick, head: actor, rid: world.newId(), create_time: player.seconds });
  happened(player, 'founded', {});
  return { rid: role.rid, create_time: role.create_time };
});

on('GReqInitSecretary', ({ secretary_id }, player) => {
  if (!player.role.rid) refuse('refused.noCompany');
  if (!(secretary_id > 0)) refuse('refused.noSecretary');
  player.role.secretary_id = secretary_id;
  return {};
});
