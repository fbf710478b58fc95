import { MoneyEvent, on, pay, refuse, settingIn, table } from '../kit/index.ts';
import { addVipPoints, nextVipLevel, vip } from '../role/vip.ts';

const TOP_LEVEL = 119619;

const bound = (key: string): number => settingIn('SystemScroll', key);

on('GReqRoleVip', ({ up_process: silver }, player) => {
  if (!nextVipLevel(player)) refuse(TOP_LEVEL);
  const least = bound('Vip_Silver_Min');
  const most = Math.max(least, (player.role.silver * bound('Vip_Silver_Max_Rate')) / 1000);
  if (!(silver >= least && silver <= most)) refuse('refused.vipSilver');
  pay(player, { silver }, MoneyEvent.UpVipGropress);
  const rate = table('ExchangeFloat').find(({ Key }) => Key === 'Silver_VIP')!;
  addVipPoints(player, Math.floor((silver * rate.Value2) / rate.Value1));
});

on('GReqUseVipProcessCode', ({ vip_process_code }, player, world) => {
  if (!nextVipLevel(player)) refuse(TOP_LEVEL);
  const typed = vip_process_code?.toUpperCase();
  const record =
    world.companies.flatMap((owner) => vip(owner).codes).find(({ code }) => code === typed) ??
    refuse('refused.noVipCode');
  if (record.use_rid) refuse('refused.vipCodeUsed');
  Object.assign(record, { use_rid: player.role.rid, user_nick: player.role.nick, use_time: player.seconds });
  addVipPoints(player, record.process);
  return { vip_level: player.role.vip_level, vip_progress: vip(player).progress };
});

on('GReqRoleScanVipCode', (_, player) => {
  const codes = vip(player).codes.map((code) => ({ ...code }));
  for (const code of vip(player).codes) code.read = 1;
  return { codes };
});

on('GReqRoleDeleteVipCode', (request, player) => {
  const own = vip(player);
  if (!own.codes.some(({ id, use_rid }) => id === request.id && use_rid)) refuse('refused.vipCodeKept');
  own.codes = own.codes.filter(({ id }) => id !== request.id);
});
