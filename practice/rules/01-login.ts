import { ConfigProto } from '../../src/net/ConfigProto.ts';
import { on, refuse } from '../rule.ts';

on('GReqLogin', (_, _world, player) => {
  const { rid, secretary_id, head, forbid_time } = player.role;
  return { server_time: player.now(), rid, secretary_id, head, forbid_time, isUseHead: 0 };
});

on('GReqHeartbeat', (_, _world, player) => ({ server_time: player.now() }));

on('GReqInit', ({ nick, actor }, world, player) => {
  const { role } = player;
  if (role.rid) refuse('您已经有一家公司了。');
  if (!nick?.trim()) refuse('请输入公司名称。');
  if (world.accounts.some((other) => other.role.nick === nick)) refuse('这个名称已被使用，请换一个。');
  Object.assign(role, { nick, head: actor, rid: world.newId(), create_time: player.seconds });
  return { rid: role.rid, create_time: role.create_time };
});

on('GReqInitSecretary', ({ secretary_id }, _world, player) => {
  if (!player.role.rid) refuse('请先创建公司。');
  if (!(secretary_id > 0)) refuse('请选择一位秘书。');
  player.role.secretary_id = secretary_id;
  return {};
});

on(ConfigProto.GReqSevenDayLogin, (_, _world, player) => {
  const days = Math.floor((player.seconds - player.role.create_time) / 86400);
  return { day: Math.max(1, days + 1), award_record: [] };
});
